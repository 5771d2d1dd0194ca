import { type QueueAnswer, queuePlace } from '#/contexts/queuePlace';
import { BLOCKED, SOLD_OUT, UNREADABLE } from '#/screens/Courses/codes';
import { setting } from '#/screens/Courses/enrolment/settings';
import { type Answer, isExpired, isUnanswered } from '#/services/call';
import {
  type ActivityItem,
  type SubscriptionQueueStatus,
  onlineSubscriptionsService as service,
} from '#/services/onlineSubscriptions';

type Heard = QueueAnswer<SubscriptionQueueStatus>;

/** What an answer of the queue's server means. */
function understand(answer: Answer<SubscriptionQueueStatus>): Heard {
  if (answer.kind === 'accepted') {
    const { data } = answer;
    const { status, posicao, cod, filaDeInscricao: place } = data;
    if (status === 'LIBERADO' || (place?.liberado && place.id)) return { step: 'released', data };
    if (status === 'ESPERA') return { step: 'waiting', position: posicao, data };
    return { step: 'refused', cod: status === 'ESGOTADO' ? SOLD_OUT : (cod ?? UNREADABLE), data };
  }
  if (answer.kind === 'refused' && answer.cod && !isExpired(answer)) {
    return { step: 'refused', cod: answer.cod, data: answer.data };
  }
  return { step: 'odd', answer };
}

/** A place in the queue of a class. `birth` is a visitor's birth date. */
export function placeIn(turmaId: ActivityItem['turmaId'], birth: string | undefined) {
  const path = { turmaId };
  let entry: Answer;
  const place = queuePlace<SubscriptionQueueStatus>({
    enter: async (): Promise<Heard> => {
      entry = await service.getQueue({ path, body: birth ? { dataNascimento: birth } : {} });
      const heard = understand(entry);
      return heard.step === 'odd' && isUnanswered(entry) ? { step: 'silent', answer: entry } : heard;
    },
    poll: async (): Promise<Heard> => {
      const answer = await service.getQueueOrder({ path });
      // A failure of the server takes nobody's place away.
      const heard: Heard = isUnanswered(answer) ? { step: 'odd', answer } : understand(answer);
      const { step, data: known } = place.store.getState();
      if (heard.step === 'waiting' || heard.step === 'released') {
        // Not every answer tells the number of the place.
        const filaDeInscricao = { ...known?.filaDeInscricao, ...heard.data.filaDeInscricao };
        return { ...heard, data: { ...heard.data, filaDeInscricao } };
      }
      // The entry got no answer, and now there is no place: it was never made, so this is no refusal.
      const isOut = step === 'entering' && heard.step === 'refused' && heard.cod === BLOCKED;
      return isOut ? { step: 'odd', answer: entry } : heard;
    },
    leave: () => service.deleteQueueOrder({ path }),
    interval: () => (setting('FILA_CONSULTA', 'intervaloConsultaFila') ?? 20) * 1000,
    mostOdd: () => setting('FILA_CONSULTA', 'qtdeTentativasErro') ?? 5,
  });
  return place;
}
