import { StackActions } from '@react-navigation/native';
import { create } from 'zustand';
import { askInWords, showWords } from '#/contexts/askInWords';
import { lastingRecord } from '#/contexts/keptWork';
import { type QueueAnswer, type QueuePlace, queuePlace } from '#/contexts/queuePlace';
import { toast } from '#/platform/toast';
import { purchaseClock } from '#/screens/TicketOrder/purchaseClock';
import { ticketsStack } from '#/screens/TicketPayment/ticketsStack';
import { sessionTime } from '#/screens/Tickets/sessionTime';
import { type Answer, isLeft, isUnanswered, saysYes } from '#/services/call';
import { TicketService } from '#/services/ticketOffice';
import {
  isSame,
  type TicketEvent,
  type TicketQueueStatus,
  type TicketSession,
} from '#/services/ticketRecords';
import { dateUtils } from '#/utils/dateUtils';
import { flowInFront } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';
import { StringUtils } from '#/utils/StringUtils';

export type ChosenSession = {
  event: TicketEvent;
  session: TicketSession;
  /** From one check of its queue to the next. */
  seconds: number;
  /** In its queue. The person keeps it while they choose tickets. */
  place: QueuePlace<TicketQueueStatus>;
};

/** The session that tickets are chosen for. */
export const useChosenSession = create<ChosenSession | null>(() => null);

/** How a queue can end without tickets, and the text that says so. */
const ends: Record<string, string> = {
  ESGOTADO: 'FINALIZADA',
  BLOQUEADO: 'BLOQUEADO',
  BLOQUEADO_LIMITE_INGRESSO_USUARIO: 'BLOQUEADO_LIMITE_INGRESSO_USUARIO',
  BLOQUEADO_SESSAO_CPF: 'BLOQUEADO_SESSAO_CPF',
};

function understand(answer: Answer<TicketQueueStatus>): QueueAnswer<TicketQueueStatus> {
  if (answer.kind === 'accepted') {
    const { data } = answer;
    if (data?.status === 'LIBERADO') return { step: 'released', data };
    if (data?.status === 'FILA_VIRTUAL') return { step: 'waiting', position: data.posicaoAtual, data };
    const cod = ends[data?.status];
    if (cod) return { step: 'refused', cod, data };
  }
  return { step: isUnanswered(answer) ? 'silent' : 'odd', answer };
}

/** A place in a session's queue. */
function placeBefore({ codSessao }: TicketSession, seconds: number) {
  const path = { session: codSessao };
  const enter = async () => understand(await TicketService.getQueueStatus({ path }));
  const place: QueuePlace<TicketQueueStatus> = queuePlace({
    enter,
    poll: async () => {
      const heard = understand(await TicketService.getQueueCheckStatus({ path }));
      // The server may have lost the place. One that it holds stays as it is.
      return heard.step === 'odd' && place.store.getState().step === 'waiting' ? enter() : heard;
    },
    leave: () => TicketService.exitQueueApi({ path }),
    interval: () => seconds * 1000,
  });
  return place;
}

/** If the phone ends the app while somebody waits, the next start goes on with the same place. */
lastingRecord(routesName.ticketsNavigator, {
  stores: [useChosenSession],
  hold: () => {
    const chosen = useChosenSession.getState();
    if (!chosen || flowInFront()?.params.state?.routes.at(-1)?.name !== 'sessionQueue') return;
    const { place, ...held } = chosen;
    return { ...held, standing: place.store.getState() };
  },
  goOn: ({ standing, ...held }) => {
    const place = placeBefore(held.session, held.seconds);
    place.store.setState(standing, true);
    useChosenSession.setState({ ...held, place }, true);
  },
});

/** Chooses a session and takes a place in its queue. Returns what the server says of it. */
export async function enterQueue(event: TicketEvent, session: TicketSession, seconds: number) {
  const last = useChosenSession.getState();
  // An entry that got no answer may still hold a place.
  const unheard = last?.place.store.getState().step === 'entering' ? last : undefined;
  const isAgain = isSame(unheard?.session.codSessao, session.codSessao);
  if (!isAgain) unheard?.place.leave();
  const place = (isAgain && unheard?.place) || placeBefore(session, seconds);
  useChosenSession.setState({ event, session, seconds, place }, true);
  const heard = await place.enter();
  if (heard?.step === 'odd') place.used();
  return heard;
}

/** When it is the person's turn: starts the clock, and opens the screen where seats or tickets are chosen. */
export function useLetIn() {
  const navigation = ticketsStack.useNavigation();
  return async ({ inPlaceOfThis = false } = {}) => {
    await purchaseClock.begin();
    const isNumbered = useChosenSession.getState()?.event.tipoEvento === 'NUMERADO';
    const next = isNumbered ? 'chooseTicketsMap' : 'chooseTickets';
    navigation.dispatch(inPlaceOfThis ? StackActions.replace(next) : StackActions.push(next));
  };
}

type Known = { position?: number; heardAt?: number };

/** Fills the gaps in texts about a session and the place in its queue. */
export function valuesOf(
  { event, session }: ChosenSession,
  { position = 0, heardAt = Date.now() }: Known = {},
) {
  return {
    $NOME_ATIVIDADE: StringUtils.capitalizeAllWords(event.nome),
    $DATA_ATIVIDADE: sessionTime(session.dataEvento),
    $POSICAO_FILA: String(position),
    $DATA_ULTIMA_ATUALIZACAO: dateUtils.getDate(heardAt, 'HH:mm:ss'),
  };
}

/** Asks somebody who is choosing tickets whether they want to leave the session. */
export const wantsToLeave = (chosen: ChosenSession) =>
  askInWords(['ticketScreens', 'TELA_BILHETERIA_FILA_VIRTUAL_TROCAR_SESSAO_CONFIRMACAO'], {
    values: valuesOf(chosen),
  });

/** When the waiting screen closes, in whatever way: gives the place back if the person was still waiting. */
export async function leaveQueue({ place }: ChosenSession) {
  if (place.store.getState().step !== 'waiting') return;
  const answer = await place.leave();
  if (answer && !saysYes(answer) && !isLeft(answer)) toast('Erro ao sair da fila');
}

/** The queue has ended without tickets: gives the place back, and says why. */
export async function tellQueueEnd() {
  const chosen = useChosenSession.getState()!;
  const { cod } = chosen.place.store.getState();
  chosen.place.leave();
  await showWords(['ticketScreens', `TELA_BILHETERIA_FILA_VIRTUAL_${cod}`], valuesOf(chosen));
}
