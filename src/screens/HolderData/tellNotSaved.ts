import { tell } from '#/contexts/tell';
import type { Answer } from '#/services/call';
import type { DialogContent } from '#/utils/dialogContent';

const unconfirmed = {
  messageDescription:
    'Não conseguimos confirmar a alteração. Veja se o celular está conectado à internet e tente de novo.',
};

/** Why a person's data were not saved; `refusal` stands in where the server's code has no text. */
export const tellNotSaved = (answer: Answer, refusal: Partial<DialogContent>) =>
  tell(answer, { fallback: answer.kind === 'noAnswer' ? unconfirmed : refusal });
