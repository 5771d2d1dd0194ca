import { tell } from '#/contexts/tell';
import type { Answer } from '#/services/call';
import type { DialogContent } from '#/utils/dialogContent';

const unconfirmed = {
  messageDescription:
    'Não conseguimos confirmar a alteração. Veja se o celular está conectado à internet e tente de novo.',
};

/** Says why something was not saved. `refusal` is said if there is no text for the server's code. */
export const tellNotSaved = (answer: Answer, refusal: Partial<DialogContent>) =>
  tell(answer, { fallback: answer.kind === 'noAnswer' ? unconfirmed : refusal });
