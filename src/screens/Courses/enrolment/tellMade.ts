import { showDialog } from '#/components/dialogs';
import { changePart, partOf, useEnrolment } from '#/screens/Courses/enrolment/enrolment';

/** Whoever goes back to choose somebody else reads, once, that the first subscription stays and is not paid. */
export function tellMade(name = 'esta pessoa') {
  const { made, isTold } = partOf(useEnrolment.getState()!);
  if (!made || isTold) return;
  changePart({ isTold: true });
  showDialog({
    title: 'Esta inscrição já está feita',
    messageDescription: `A inscrição de ${name} continua valendo, mesmo se você escolher outra pessoa agora. Para garantir a vaga, pague em Pagamentos, "Próximos vencimentos". Para cancelar, abra "Meus pedidos", "Cursos e oficinas" e toque em "CANCELAR".`,
    actionButtonText: 'Ok, entendi',
  });
}
