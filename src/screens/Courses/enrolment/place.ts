import { type QueueAnswer, queuePlace } from '#/contexts/queuePlace';
import { BLOCKED, SOLD_OUT, UNREADABLE } from '#/screens/Courses/codes';
import { type Answer, isExpired, isUnanswered } from '#/services/call';
import {
  type ActivityItem,
  type SubscriptionQueueStatus,
  onlineSubscriptionsService as service,
} from '#/services/onlineSubscriptions';
import type { Parameters } from '#/store/builtIn/parameters';
import { refresh } from '#/store/store';
import { contentOf, inTime } from '#/store/texts';

type Heard = QueueAnswer<SubscriptionQueueStatus>;

let parameters: Parameters = [];

/** A number that the organisation sets for enrolments. */
export const setting = (record: string, id: string) =>
  parameters
    .find(({ cod }) => cod === `COD_INSCRICAO_PARAMETRIZACAO_${record}`)
    ?.parametrizacao.find((entry) => entry.id === id)?.numero;

export async function readSettings() {
  await inTime(refresh('onlineSubscriptionParameters'));
  parameters = await contentOf('onlineSubscriptionParameters').catch(() => []);
}

/** Every answer of the queue, to the entry and to each look at the place. */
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

/** A place in the queue of a class. Visitors tell when they were born. */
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
      // Nobody loses a place by a failure of the server.
      const heard: Heard = isUnanswered(answer) ? { step: 'odd', answer } : understand(answer);
      const { step, data: known } = place.store.getState();
      if (heard.step === 'waiting' || heard.step === 'released') {
        // Not every answer tells the number of the place.
        const filaDeInscricao = { ...known?.filaDeInscricao, ...heard.data.filaDeInscricao };
        return { ...heard, data: { ...heard.data, filaDeInscricao } };
      }
      // The entry had no answer, and made no place: that is no refusal.
      const isOut = step === 'entering' && heard.step === 'refused' && heard.cod === BLOCKED;
      return isOut ? { step: 'odd', answer: entry } : heard;
    },
    leave: () => service.deleteQueueOrder({ path }),
    interval: () => (setting('FILA_CONSULTA', 'intervaloConsultaFila') ?? 20) * 1000,
    mostOdd: () => setting('FILA_CONSULTA', 'qtdeTentativasErro') ?? 5,
  });
  return place;
}
