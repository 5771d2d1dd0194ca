/*
 * Lets the person choose a day and a time for the offer picked before. The days are fetched first;
 * if one is free, `Times` fetches the times of the chosen day. A chosen time passes the kind's own
 * check, is written into the shared choice and leads to the terms or to the confirmation. The
 * kind's flow decides which of these steps there are.
 */
import { Answered } from '#/components/Answered';
import { DayPicker, dayInWords } from '#/components/DayPicker';
import { IconLine } from '#/components/IconLine';
import { Intro } from '#/components/Intro';
import { Screen } from '#/components/Screen';
import { hasTimes, TimesOfDay } from '#/components/TimesOfDay';
import { bookingStack } from '#/screens/Booking/bookingStack';
import { useChoice } from '#/screens/Booking/choice';
import { type Days, isYes } from '#/screens/Booking/flow';
import { daysOf, timesOf } from '#/screens/Booking/freeTimes';
import { flowOf } from '#/screens/Booking/kinds';
import { NothingThere } from '#/screens/Booking/NothingThere';
import { useNextDay } from '#/screens/Booking/nextDay';
import { tellTimeRefused } from '#/screens/Booking/tellRefused';
import { useDay } from '#/screens/Booking/useDay';
import { useFreshAnswer } from '#/screens/Booking/useFreshAnswer';
import type { TimeSlot } from '#/services/scheduling';
import { fill } from '#/store/displayForm';
import { useScreenText } from '#/store/texts';
import { unitName } from '#/utils/unitName';

/** When: a day, and one of its times. */
export default function BookingDates() {
  // Needs a choice: `BookingUnits` stores one before it navigates here.
  const { kind, offer } = useChoice()!;
  const { noDays } = flowOf(kind);
  const days = useFreshAnswer(daysOf, { body: { kind, offer } });
  return (
    <Screen title={unitName(offer.name ?? offer.unit)}>
      {!!offer.name && <IconLine icon="map-pin">{unitName(offer.unit)}</IconLine>}
      <Answered
        query={days}
        empty={<NothingThere words={days.data?.why ? { ...noDays, cod: days.data.why } : noDays} />}
      >
        {({ days: all }) => all.some(({ state }) => state === 'free') && <Times days={all} />}
      </Answered>
    </Screen>
  );
}

/**
 * Rendered only when a day is free, so `free` is not empty here.
 */
function Times({ days }: Days) {
  const navigation = bookingStack.useNavigation();
  const booking = useChoice()!;
  const { kind, offer, people } = booking;
  const flow = flowOf(kind);
  const free = days.filter(({ state }) => state === 'free').map(({ day }) => day);
  const next = useNextDay(free);
  const chosen = useDay(free);
  // Both hooks run in any case, as React demands the same hooks at each render; the flow then
  // picks one result.
  const day = flow.nextDayOnly ? next : chosen.day;
  const onlyTime = useScreenText(flow.onlyTime ?? '', 'schedulesMessages');
  const times = useFreshAnswer(timesOf, { body: { kind, offer, day } });

  const choose = async (slot: TimeSlot) => {
    const answer = await flow.check?.({ ...booking, day, slot });
    // A kind without a check gives no answer and goes on. A refusal is told and nothing is stored,
    // so another time can be chosen.
    if (answer && !isYes(answer)) return tellTimeRefused(kind, answer);
    // Merges into the choice, which keeps the offer and the people. A party of three takes three
    // places; otherwise the number starts at one.
    useChoice.setState({ day, slot, places: flow.party ? people.length : 1 });
    navigation.navigate(flow.term ? 'bookingTerm' : 'confirmBooking');
  };
  return (
    <>
      {flow.nextDayOnly ? (
        <PoolHead day={day} people={people.length} />
      ) : (
        <DayPicker {...chosen} days={days} yellow={flow.yellow} />
      )}
      <Answered
        query={times}
        empty={<NothingThere words={{ ...(flow.noTimes ?? flow.noDays), title: dayInWords(day) }} />}
      >
        {(all) =>
          (hasTimes(all) || (!!flow.partWithoutTimes && Object.keys(all).length > 0)) && (
            <TimesOfDay
              times={all}
              partWithoutTimes={flow.partWithoutTimes}
              onChoose={choose}
              startsFrom={flow.startsFrom}
              onlyTime={onlyTime.text('texto1')}
            />
          )
        }
      </Answered>
    </>
  );
}

/**
 * For kinds that book only the next day: a heading in place of the day picker.
 */
function PoolHead({ day, people }: { day: string; people: number }) {
  const { text } = useScreenText('COD_PISCINA_ESCOLHA_HORARIO_CABECALHO', 'schedulesMessages');
  return <Intro title={dayInWords(day)} text={fill(text('texto1'), { $QTDE_AGENDADOS: people })} />;
}
