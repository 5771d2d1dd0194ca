import { showDialog } from '#/components/dialogs';
import { tell } from '#/components/tell';
import { readAnew } from '#/screens/Courses/subscriptions/readAnew';
import { type Answer, mayBeDone } from '#/services/call';
import { type SubscriptionItem, onlineSubscriptionsService as service } from '#/services/onlineSubscriptions';
import { heldText } from '#/store/texts';

const DONE = 'COD_INSCRICAO_CANCELAR_SUCESSO';

/** The first of these codes that has a text. */
async function textOf(...codes: string[]) {
  const texts = await Promise.all(codes.map((cod) => heldText('onlineSubscriptionMessages', cod)));
  return texts.find((text) => text);
}

async function isMeant({ cursoTitulo = '' }: SubscriptionItem) {
  const text = await textOf(
    'COD_INSCRICAO_CONFIRMACAO_CANCELAR',
    'COD_INSCRICAO_CANCELAMENTO_MENSAGEM_CONFIRMAR',
  );
  const answer = await showDialog({
    title: text?.titulo ?? 'ATENÇÃO',
    messageDescription: `${text?.conteudo ?? 'Deseja confirmar o cancelamento da inscrição dessa atividade?'}\n\n${cursoTitulo}`,
    actionButtonText: String(text?.botao2 ?? 'Sim'),
    closeButton: text?.botao ?? 'Não',
  });
  return answer === 'action';
}

async function isGone(id: SubscriptionItem['id']) {
  const answer = await service.getSubscriptionsById({ path: { id } });
  return answer.kind === 'accepted' && answer.data[0]?.situacao === 'removido';
}

/** Gives the code of a cancellation that was made, or the answer that says why not. */
async function cancel(id: SubscriptionItem['id']): Promise<string | Answer> {
  const answer = await service.cancelSubscriptions({ path: { id } });
  if (mayBeDone(answer)) return (await isGone(id)) ? DONE : answer;
  if (answer.kind !== 'accepted') return answer;
  const { status, data } = answer;
  return data?.cod?.includes('OK') ? data.cod : { kind: 'refused', status, data };
}

const notCancelled = 'Não foi possível cancelar a inscrição. Tente de novo mais tarde.';
const notKnown = 'Não conseguimos confirmar o cancelamento. Confira na lista como está a inscrição.';

/** Asks whether it is meant, cancels a subscription, and says what became of it. */
export async function cancelSubscription(subscription: SubscriptionItem) {
  if (!(await isMeant(subscription))) return;
  const done = await cancel(subscription.id);
  readAnew();
  if (typeof done !== 'string') {
    const messageDescription = mayBeDone(done) ? notKnown : notCancelled;
    await tell(done, { fallback: { messageDescription } });
    return;
  }
  const text = await textOf(done, DONE);
  await showDialog({
    title: text?.titulo ?? 'ATENÇÃO',
    messageDescription: text?.conteudo ?? 'Inscrição cancelada com sucesso, aguarde o contato da unidade.',
    actionButtonText: text?.botao ?? 'Ok',
  });
}
