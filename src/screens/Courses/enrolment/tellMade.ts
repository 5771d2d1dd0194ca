import { showDialog } from '#/contexts/dialogs';
import { changeParticipant, participantOf, useEnrolment } from '#/screens/Courses/enrolment/enrolment';

export const notKnownText = {
  title: 'Ainda não sabemos se a inscrição foi feita',
  messageDescription:
    'O Tolv ainda não respondeu. Veja se o celular está conectado à internet, espere um minuto e tente de novo: a inscrição não será feita duas vezes. Se já foi feita, ela aparece em "Meus pedidos".',
};

const inscriptionOf = (name: string | undefined) => (name ? `A inscrição de ${name}` : 'Esta inscrição');

/** Called when the person leaves an enrolment and it is not known yet whether the subscription was made. */
export const tellOpen = (name?: string) =>
  showDialog({
    title: notKnownText.title,
    messageDescription: `${inscriptionOf(name)} ainda pode ser confirmada. Veja em "Meus pedidos", "Cursos e oficinas", daqui a alguns minutos: lá dá para pagar ou cancelar.`,
  });

/** Called when the person goes back to choose somebody else: tells, once, that the first subscription stays. */
export function tellMade(name?: string) {
  const { made, isOpen, isTold } = participantOf(useEnrolment.getState()!);
  if ((!made && !isOpen) || isTold) return;
  changeParticipant({ isTold: true });
  if (!made) return void tellOpen(name);
  showDialog({
    title: 'Esta inscrição já está feita',
    messageDescription: `${inscriptionOf(name)} continua valendo, mesmo se você escolher outra pessoa agora. Para garantir a vaga, pague em Pagamentos, "Próximos vencimentos". Para cancelar, abra "Meus pedidos", "Cursos e oficinas" e toque em "CANCELAR".`,
  });
}
