/*
 * Lists the units with room for the party and takes a place in the queue of the one that is
 * tapped. The number of people comes from the shared `useMeal` state, and `unitsWithRoom` turns
 * the refusal for lack of room into an empty list. What `enterQueue` reports decides the next
 * screen: the queue, or the times at once if nobody has to wait.
 */
import { Answered } from '#/components/Answered';
import { Notice } from '#/components/Notice';
import { Screen } from '#/components/Screen';
import { UnitList } from '#/components/UnitList';
import { tell } from '#/contexts/tell';
import { tellMore } from '#/contexts/tellMore';
import { useFreshAnswer } from '#/screens/Booking/useFreshAnswer';
import { useMeal } from '#/screens/Meals/meal';
import { mealStack } from '#/screens/Meals/mealStack';
import { enterQueue } from '#/screens/Meals/queue';
import { type Answer, isExpired } from '#/services/call';
import { scheduleFoodsService } from '#/services/diningHall';
import { question } from '#/services/query';
import type { ScheduleUnit } from '#/services/scheduling';
import { strings } from '#/utils/strings';

const FULL = 'COD_TABERNIL_SEM_HORARIOS_DISPONIVEIS';

/** The units with room for so many people. The server refuses if there are none: here that is an empty list. */
const unitsWithRoom = question('unitsWithRoom', async (request): Promise<Answer<ScheduleUnit[]>> => {
  // Only the refusal for lack of room is rewritten, as an accepted empty list, so `Answered` shows
  // the notice. Other refusals and lost connections pass through as they are.
  const answer = await scheduleFoodsService.getUnits(request);
  return answer.kind === 'refused' && answer.cod === FULL
    ? { kind: 'accepted', status: answer.status, data: [] }
    : answer;
});

/** Where to eat. A tap on a unit takes a place in its queue. */
export default function DoScheduleUnits() {
  const navigation = mealStack.useNavigation();
  // The person who books needs a seat too: two companions ask for 3 places.
  const people = useMeal(({ companions }) => companions.length + 1);
  const units = useFreshAnswer(unitsWithRoom, { query: { lugares: people } });

  const enter = async (unit: ScheduleUnit) => {
    // May give nothing, a step of the queue, or an object with the server's answer, so the checks
    // below test for each form before reading it.
    const heard = await enterQueue(unit);
    // An expired answer gets its own message; whatever is left, an empty result included, ends in
    // the general explanation that the queue could not be entered.
    if (heard?.step === 'waiting') navigation.navigate('queueFoods');
    else if (heard?.step === 'released') navigation.navigate('availableTimes');
    else if (heard && 'answer' in heard && isExpired(heard.answer)) await tell(heard.answer);
    else await tellMore('COD_TABERNIL_FILA_ENTRAR_ERRO', 'Ok, entendi');
  };
  return (
    <Screen title={strings.doScheduleUnits.title}>
      <Answered
        query={units}
        empty={
          <Notice
            feature="bookings"
            text="Não há mais unidades disponíveis."
            action={{ title: 'Saiba mais', onPress: () => tellMore(FULL) }}
          />
        }
      >
        {(all) => <UnitList units={all} onChoose={enter} />}
      </Answered>
    </Screen>
  );
}
