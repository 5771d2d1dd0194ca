/*
 * Takes a subscription from the question "are you sure?" to the message about the result. A no
 * ends it before anything is sent. After that the request goes through `changeOnce`, the lists are
 * read again, and the person is told either why it failed or that it is done. The server's texts
 * are preferred, with fixed ones in reserve.
 */
import { against, changeOnce } from '#/contexts/changeOnce';
import { showDialog } from '#/contexts/dialogs';
import { tell } from '#/contexts/tell';
import { rereadSubscriptions } from '#/screens/Courses/subscriptions/rereadSubscriptions';
import { codeOf, readAs } from '#/services/call';
import { type SubscriptionItem, onlineSubscriptionsService as service } from '#/services/onlineSubscriptions';
import { heldText } from '#/store/texts';

const DONE = 'COD_INSCRICAO_CANCELAR_SUCESSO';

/**
 * The defaults keep the word "undefined" out of the message when the title or the name is missing.
 */
async function isSure({ cursoTitulo = '' }: SubscriptionItem, who = '') {
  const text = await heldText(
    'onlineSubscriptionMessages',
    'COD_INSCRICAO_CONFIRMACAO_CANCELAR',
    'COD_INSCRICAO_CANCELAMENTO_MENSAGEM_CONFIRMAR',
  );
  const answer = await showDialog({
    title: text?.titulo ?? 'ATENÇÃO',
    messageDescription: `${text?.conteudo ?? 'Deseja confirmar o cancelamento da inscrição dessa atividade?'}\n\n${cursoTitulo}\n${who}`,
    actionButtonText: String(text?.botao2 ?? 'Sim'),
    closeButton: String(text?.botao ?? text?.botao1 ?? 'Não'),
  });
  // Just the action button means yes; whatever else the dialog answers leaves the subscription as
  // it is.
  return answer === 'action';
}

const cancel = (id: SubscriptionItem['id']) =>
  changeOnce({
    kind: `cancel subscription ${id}`,
    wish: id,
    send: () => service.cancelSubscriptions({ path: { id } }),
    // An accepted answer is not enough: its code must have "OK" at the start or after an
    // underscore. "X_OK" passes, while "BOOK" or a missing code does not.
    isYes: ({ kind, cod = '' }: any) => kind === 'accepted' && /(^|_)OK/.test(cod),
    // Tells from the subscription itself whether it is cancelled. `every` is true for an empty
    // list, so one that is no longer found counts as cancelled too.
    look: () =>
      readAs(service.getSubscriptionsById({ path: { id } }), (all) =>
        all.every(({ situacao }) => situacao === 'removido'),
      ),
    reread: rereadSubscriptions,
  });

const undone = {
  fallback: { messageDescription: 'Não foi possível cancelar a inscrição. Tente de novo mais tarde.' },
  whenUnknown: {
    messageDescription: 'Não conseguimos confirmar o cancelamento. Confira na lista como está a inscrição.',
  },
};

/** Asks whether the person is sure, cancels the subscription, and tells what became of it. */
export async function cancelSubscription(subscription: SubscriptionItem, who?: string) {
  if (!(await isSure(subscription, who))) return;
  const outcome = await cancel(subscription.id);
  // Runs before the outcome is examined, so the lists are also read again after a refusal or an
  // unclear result.
  rereadSubscriptions();
  const refusal = against(outcome);
  if (refusal) {
    await tell(refusal, undone);
    return;
  }
  // An outcome may come without an answer, and so without a code; the text of `DONE` is then asked
  // for.
  const cod = 'answer' in outcome ? codeOf(outcome.answer) : undefined;
  const text = await heldText('onlineSubscriptionMessages', cod ?? DONE, DONE);
  await showDialog({
    title: text?.titulo ?? 'ATENÇÃO',
    messageDescription: text?.conteudo ?? 'Inscrição cancelada com sucesso, aguarde o contato da unidade.',
    actionButtonText: text?.botao ?? 'Ok',
  });
}
