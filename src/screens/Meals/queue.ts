import { lastingRecord } from '#/contexts/keptWork';
import { type QueueAnswer, queuePlace } from '#/contexts/queuePlace';
import { turnTime } from '#/contexts/turnTime';
import { RealmHelper } from '#/database/RealmHelper';
import { toast } from '#/platform/toast';
import { mealClock, noMeal, party, useMeal } from '#/screens/Meals/meal';
import { type Answer, saysYes } from '#/services/call';
import { type QueueStatus, scheduleFoodsService } from '#/services/diningHall';
import type { ScheduleUnit } from '#/services/scheduling';
import { refresh, store } from '#/store/store';
import { inTime } from '#/store/texts';
import { routesName } from '#/utils/routesName';

/** What the server's words mean. With `ESGOTADO` no places are left: the list of times says so. */
const steps = {
  LIBERADO: 'released',
  ESGOTADO: 'released',
  ESPERA: 'waiting',
  BLOQUEADO: 'refused',
} as const;

function understand(answer: Answer<QueueStatus>): QueueAnswer<QueueStatus> {
  const data = answer.kind === 'accepted' ? answer.data : undefined;
  const step = data && steps[data.status];
  if (step) return { step, data, position: data.posicao };
  // A refusal without a code does not come from the queue's server, but from a proxy on the way.
  const isOdd =
    answer.kind === 'accepted' || (answer.kind === 'refused' && answer.status < 500 && answer.cod);
  return { step: isOdd ? 'odd' : 'silent', answer };
}

/** A number from the organisation's settings; undefined until their file has arrived. */
export const setting = (record: string, id: string) =>
  store
    .getState()
    .blobMessages.diningHallParameters?.find(({ cod }) => cod === `COD_TABERNIL_PARAMETRIZACAO_${record}`)
    ?.parametrizacao?.find((entry) => entry.id === id)?.numero;

const placeAt = (uo: number) =>
  queuePlace<QueueStatus>({
    enter: async () =>
      understand(
        await scheduleFoodsService.fetchQueue({ body: { unidade: uo, credenciais: await party() } }),
      ),
    poll: async () => understand(await scheduleFoodsService.checkQueue({ query: { uo } })),
    leave: () => scheduleFoodsService.getOutOfQueue({ query: { uo } }),
    interval: () => (setting('FILA_CONSULTA', 'intervaloConsultaFila') ?? 20) * 1000,
    mostOdd: () => setting('FILA_CONSULTA', 'qtdeTentativasErro') ?? 5,
  });

export const placeIsHeld = () => (useMeal.getState().place?.store.getState().step ?? 'left') !== 'left';

/** If the phone ends the app, the next start goes on with the same place, if it is still held. */
lastingRecord(routesName.mealsNavigator, {
  stores: [useMeal, mealClock.store],
  hold: () => {
    const { place, ...meal } = useMeal.getState();
    if (place && placeIsHeld())
      return { ...meal, standing: place.store.getState(), deadline: mealClock.store.getState() };
  },
  goOn: ({ standing, deadline, ...meal }) => {
    const place = placeAt(meal.unit!.uo);
    place.store.setState(standing, true);
    mealClock.store.setState(deadline, true);
    useMeal.setState({ ...meal, place }, true);
  },
});

/** Settles once the last place is given back. No other place is taken before. */
let givenBack: Promise<unknown> = Promise.resolve();

async function leave() {
  const { place, unit } = useMeal.getState();
  const answer = await place?.leave();
  if (!answer || saysYes(answer)) return;
  // No message if the place is gone anyway, or if the person has logged out.
  const now = await scheduleFoodsService.checkQueue({ query: { uo: unit?.uo } });
  if (understand(now).step !== 'odd' && (await RealmHelper.getSession())) toast('Erro ao sair da fila');
}

/** Gives the place in the queue back, if there is one. Callers need not wait for it. */
export function giveBack() {
  if (placeIsHeld()) givenBack = leave();
  mealClock.stop();
  useMeal.setState({ question: undefined, leadsToBookings: undefined });
}

let settings: Promise<unknown> = Promise.resolve();

/** Takes a place in a unit's queue, and returns what the server says. */
export async function enterQueue(unit: ScheduleUnit) {
  settings = inTime(refresh('diningHallParameters'));
  // For the same unit the place is kept: an entry that got no answer may have taken it.
  if (unit.uo !== useMeal.getState().unit?.uo) giveBack();
  await givenBack;
  const place = (placeIsHeld() && useMeal.getState().place) || placeAt(unit.uo);
  useMeal.setState({ unit, place });
  const heard = await place.enter();
  if (heard?.step === 'refused' || heard?.step === 'odd') place.used();
  return heard;
}

/** Called when their turn has come: starts the clock, once for each place. */
export async function beginTurn() {
  const { place } = useMeal.getState();
  await settings;
  // It runs already after the app was started again. Time that was added must not be lost.
  if (mealClock.store.getState()) return;
  const { step, data, heardAt = 0 } = place?.store.getState() ?? {};
  if (step !== 'released' || data?.status !== 'LIBERADO') return;
  const deadline = turnTime((id) => setting('TEMPO_SESSAO', id), heardAt, (data.tempoSessao ?? 0) * 1000);
  if (deadline) mealClock.start(deadline);
}

/** Called when the person leaves the flow. */
export function endMeal() {
  giveBack();
  useMeal.setState(noMeal, true);
}
