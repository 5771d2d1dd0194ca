import { lastingRecord } from '#/contexts/keptWork';
import { type QueueAnswer, queuePlace } from '#/contexts/queuePlace';
import { turnTime } from '#/contexts/turnTime';
import { RealmHelper } from '#/database/RealmHelper';
import { toast } from '#/platform/toast';
import { mealClock, noMeal, party, useMeal } from '#/screens/Meals/meal';
import type { Answer } from '#/services/call';
import { type QueueStatus, scheduleFoodsService } from '#/services/diningHall';
import type { ScheduleUnit } from '#/services/scheduling';
import { refresh, store } from '#/store/store';
import { inTime } from '#/store/texts';
import { routesName } from '#/utils/routesName';

/** Where no places are left, the list of times says so. */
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
  // A refusal without a code comes from somebody between the queue and the phone.
  const isOdd =
    answer.kind === 'accepted' || (answer.kind === 'refused' && answer.status < 500 && answer.cod);
  return { step: isOdd ? 'odd' : 'silent', answer };
}

/** A number that the organisation sets; nothing while its file has not come. */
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

/** Where the phone has ended the app, the meal goes on with the same place, as long as that is held. */
lastingRecord(routesName.mealsNavigator, {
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

/** Another place is taken only after the last one was given back. */
let givenBack: Promise<unknown> = Promise.resolve();

async function leave() {
  const { place, unit } = useMeal.getState();
  const answer = await place?.leave();
  if (!answer || answer.kind === 'accepted') return;
  // Whoever has no place any more has left all the same; whoever has logged out need not know.
  const now = await scheduleFoodsService.checkQueue({ query: { uo: unit?.uo } });
  if (understand(now).step !== 'odd' && (await RealmHelper.getSession())) toast('Erro ao sair da fila');
}

/** Gives the place back, if there is one. Nobody needs to wait for it. */
export function giveBack() {
  if (placeIsHeld()) givenBack = leave();
  mealClock.stop();
  useMeal.setState({ question: undefined, leadsToBookings: undefined });
}

let settings: Promise<unknown> = Promise.resolve();

/** Takes a place in a unit's queue. Gives what its server says. */
export async function enterQueue(unit: ScheduleUnit) {
  settings = inTime(refresh('diningHallParameters'));
  // An entry without an answer may still hold a place.
  if (unit.uo !== useMeal.getState().unit?.uo) giveBack();
  await givenBack;
  const place = (placeIsHeld() && useMeal.getState().place) || placeAt(unit.uo);
  useMeal.setState({ unit, place });
  const heard = await place.enter();
  if (heard?.step === 'refused' || heard?.step === 'odd') place.used();
  return heard;
}

/** The party has been let through: from then on the clock runs, once for each place. */
export async function beginTurn() {
  const { place } = useMeal.getState();
  await settings;
  // After a restart of the app it runs already, with the time that was added.
  if (mealClock.store.getState()) return;
  const { step, data, heardAt = 0 } = place?.store.getState() ?? {};
  if (step !== 'released' || data?.status !== 'LIBERADO') return;
  const deadline = turnTime((id) => setting('TEMPO_SESSAO', id), heardAt, (data.tempoSessao ?? 0) * 1000);
  if (deadline) mealClock.start(deadline);
}

/** The flow has been left. */
export function endMeal() {
  giveBack();
  useMeal.setState(noMeal, true);
}
