/*
 * Passes an answer to `tell` with a fallback dialog, whose text a caller can replace.
 */
import { tell } from '#/contexts/tell';
import type { Answer } from '#/services/call';

const notSaved = 'Ocorreu algum erro ao enviar a solicitação, favor tente novamente';

export const tellFailure = (answer: Answer, messageDescription = notSaved) =>
  tell(answer, { fallback: { title: 'Atenção', messageDescription } });
