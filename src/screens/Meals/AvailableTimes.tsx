/*
 * Shows the free times for a party whose turn in the queue has come and checks the chosen one
 * before the confirmation. `mealTimes` reads the times and turns "no times left" into an empty
 * answer, so the screen shows a notice instead of an error. The choice goes into the shared
 * `useMeal` state, where the confirmation screen reads it. Whether the place in the queue is still
 * held decides if the queue is polled, how one leaves and whether the times are read again after a
 * refusal.
 */
import { useEffect } from 'react';
import { Answered } from '#/components/Answered';
import { Notice } from '#/components/Notice';
import { Plate } from '#/components/Plate';
import { Screen } from '#/components/Screen';
import { hasTimes, TimesOfDay } from '#/components/TimesOfDay';
import { TolvText } from '#/components/tolvText';
import { tellMore } from '#/contexts/tellMore';
import { useRepeated } from '#/contexts/useRepeated';
import { isYes } from '#/screens/Booking/flow';
import { notChecked } from '#/screens/Booking/tellRefused';
import { useFreshAnswer } from '#/screens/Booking/useFreshAnswer';
import { tellMealRefused } from '#/screens/Meals/bookMeal';
import { LEAVE, party, useMeal } from '#/screens/Meals/meal';
import { mealStack } from '#/screens/Meals/mealStack';
import { beginTurn, giveBack, placeIsHeld, setting } from '#/screens/Meals/queue';
import { Turn } from '#/screens/Meals/Turn';
import { type Answer, readAs } from '#/services/call';
import { type DayOfMeals, scheduleFoodsService, turnIsOver } from '#/services/diningHall';
import { question } from '#/services/query';
import type { TimeSlot } from '#/services/scheduling';
import { useScreenText } from '#/store/texts';
import { dateUtils } from '#/utils/dateUtils';
import { StringUtils } from '#/utils/StringUtils';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';
import { unitName } from '#/utils/unitName';

const { requestError, patternDates } = strings;

/**
 * Two refusals that are not treated as failures: this one becomes an empty answer in `mealTimes`,
 * while the one for age stays a refusal and gets its own notice on the screen.
 */
const FULL = 'COD_TABERNIL_SEM_HORARIOS_DISPONIVEIS';
const TOO_OLD = 'COD_TABERNIL_IDADE_NAO_PERMITIDA_LOTE';

/** The times that are free for everybody who comes. If there are none, the place in the queue is given back. */
const mealTimes = question('mealTimes', async ({ query, signal }): Promise<Answer<DayOfMeals | null>> => {
  // The credentials of the whole party go as one text, separated by commas, and are added here;
  // the screen passes the unit alone.
  const credenciais = (await party()).join();
  const asked = scheduleFoodsService.getAvailableTimes({ query: { ...query, credenciais }, signal });
  const answer = await readAs(asked, (day) => day);
  if (answer.kind !== 'refused') return answer;
  // `null` counts as an accepted answer without content, which makes `Answered` show `NoTimes`.
  if (answer.cod === FULL) {
    giveBack();
    return { kind: 'accepted', status: answer.status, data: null };
  }
  // The dialog is opened without waiting for it, and the refusal is still returned, so the query
  // ends as refused. A refusal may come without a code, hence the empty text.
  if (turnIsOver.includes(answer.cod ?? '')) tellMealRefused(answer);
  return answer;
});

/** Their turn has come: they choose when to eat. */
export default function AvailableTimes() {
  const navigation = mealStack.useNavigation();
  // The unit must be in the shared state before this screen opens, since its `uo` is read at the
  // first render.
  const unit = useMeal((meal) => meal.unit!);
  const times = useFreshAnswer(mealTimes, { query: { uo: unit.uo } });
  const tooOld = useScreenText(TOO_OLD, 'schedulesMessages');
  // With no dependencies this runs when the screen opens and not at later renders.
  useEffect(() => {
    beginTurn();
  }, []);
  // Once the place is no longer held the condition stops before the request, so the queue is not
  // asked about it. The interval is 30 if the setting is missing.
  useRepeated(
    async () => placeIsHeld() && scheduleFoodsService.checkQueue({ query: { uo: unit.uo } }),
    setting('TEMPORIZADOR_VALIDACAO', 'intervaloValidacaoTempo') ?? 30,
  );

  // Makes a handler for one way of leaving. With a place held, it puts the code of a question into
  // the shared state and stays here; without one there is nothing to lose and it goes straight
  // back.
  const leave = (cod: string) => () =>
    placeIsHeld() ? useMeal.setState({ question: cod }) : navigation.goBack();
  // Has the server check the slot for the whole party. A yes opens the confirmation; anything else
  // is explained first, with a different text when no answer came at all.
  const choose = async (slot: TimeSlot) => {
    // Set before the check, which may find that an earlier try has booked another time than this one.
    useMeal.setState({ day: times.data?.data, slot });
    const body = { credenciais: await party(), horarioId: slot.id };
    const answer = await scheduleFoodsService.confirmationValidateFoodsScheduling({ body });
    if (isYes(answer)) return navigation.navigate('foodsConfirmSchedule');
    const failed = { messageDescription: requestError.bookingFailed };
    // Not at the same time: reading the times may open a dialog too, that the turn is over.
    await tellMealRefused(answer, answer.kind === 'noAnswer' ? notChecked : failed);
    // Asked after the dialog, because the place may be gone by then. If it is still held, a fresh
    // list replaces the one that offered the refused time.
    if (placeIsHeld()) await times.refetch();
  };
  return (
    <Screen
      title={unitName(unit.nome)}
      top={<Turn />}
      onLeft={leave('TELA_TABERNIL_FILA_VIRTUAL_CONFIRMACAO_TROCAR_UNIDADE')}
      onBack={leave(LEAVE)}
    >
      {times.error?.kind === 'refused' && times.error.cod === TOO_OLD ? (
        <Notice feature="bookings" icon="users" title={tooOld.title} text={tooOld.text('texto1')} />
      ) : (
        <Answered query={times} empty={<NoTimes />}>
          {(day) => day && hasTimes(day.horarios) && <Day {...day} onChoose={choose} />}
        </Answered>
      )}
    </Screen>
  );
}

type DayProps = DayOfMeals & { onChoose: (slot: TimeSlot) => Promise<unknown> };

/**
 * Counts the person who books along with the companions: two companions make 3 places, and nobody
 * else makes 1, which takes the sentence without a number.
 */
function Day({ data, horarios, onChoose }: DayProps) {
  const people = useMeal(({ companions }) => companions.length + 1);
  const day = StringUtils.capitalize(dateUtils.getDate(data, patternDates.dateScheculeWithoutHour));
  return (
    <>
      <Plate feature="bookings">
        <TolvText heading style={theme.text.heading}>
          {day}
        </TolvText>
        <TolvText>
          {people > 1
            ? `Estes são os horários com ${people} lugares disponíveis`
            : 'Estes são os horários disponíveis'}
        </TolvText>
      </Plate>
      <TimesOfDay times={horarios} onChoose={onChoose} />
    </>
  );
}

/**
 * The title from the screen texts serves as the body of the notice. The same code with a suffix
 * finds the longer explanation.
 */
function NoTimes() {
  const { title } = useScreenText(FULL, 'schedulesMessages');
  return (
    <Notice
      feature="bookings"
      text={title}
      action={{ title: 'Saiba mais', onPress: () => tellMore(`${FULL}_SAIBA_MAIS`) }}
    />
  );
}
