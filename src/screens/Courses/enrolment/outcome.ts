import { UNPAID } from '#/screens/Courses/codes';
import type { Participant } from '#/screens/Courses/enrolment/enrolment';
import { isConfirmed } from '#/screens/Courses/subscriptions/situations';

const DONE = 'COD_INSCRICAO_FINALIZACAO';

/** The code of the text for a payment, by what its own code says. */
const payments: [said: RegExp, text: string][] = [
  [/BOLETO/, `${DONE}_PAGAMENTO_BOLETO`],
  [/NEGADO/, UNPAID],
  [/APROVADO/, `${DONE}_PAGAMENTO_CARTAO_APROVADO`],
];

/** The code of the text that tells what became of an enrolment. */
export function outcomeOf({ course, made, payment }: Pick<Participant, 'course' | 'made' | 'payment'>) {
  if (payment) {
    const [, text] = payments.find(([said]) => said.test(payment.cod ?? '')) ?? [];
    return text ?? 'COD_INSCRICOES_ONLINE_PAGAMENTO_AGUARDANDO_CONFIRMACAO';
  }
  if (made && isConfirmed(made)) return DONE;
  const isPending = made?.cod === 'INSCRICAO_CURSO_PENDENTE_PAGAMENTO';
  const isForTheDesk =
    course.permiteCompletarPreRequisitosOnline === false && (!isPending || !!course.possuiPreRequisitos);
  return isForTheDesk ? `${DONE}_NAO_PERMITE_PRE_REQUISITO_ONLINE` : DONE;
}
