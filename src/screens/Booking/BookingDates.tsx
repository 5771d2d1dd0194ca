import { useState } from 'react';
import { Answered } from '#/components/Answered';
import { DayPicker, dayInWords } from '#/components/DayPicker';
import { IconLine } from '#/components/IconLine';
import { Intro } from '#/components/Intro';
import { Loading } from '#/components/Loading';
import { Screen } from '#/components/Screen';
import { hasTimes, TimesOfDay } from '#/components/TimesOfDay';
import { flowOf, useBooking } from '#/screens/Booking/booking';
import { bookingStack } from '#/screens/Booking/bookingStack';
import { type Days, isYes, type Offer } from '#/screens/Booking/flow';
import { NothingThere } from '#/screens/Booking/NothingThere';
import { useNextDay } from '#/screens/Booking/nextDay';
import { refuseTime } from '#/screens/Booking/refuseBooking';
import { useFreshAnswer } from '#/screens/Booking/useFreshAnswer';
import { unitName } from '#/screens/Orders/unitName';
import type { Answer } from '#/services/call';
import { question } from '#/services/query';
import type { DayTimes, TimeSlot } from '#/services/scheduling';
import { fill } from '#/store/displayForm';
import { useScreenText } from '#/store/texts';

type Asked = { kind: string; offer: Offer; day?: string };

const daysOf = question('bookingDays', ({ body, signal }): Promise<Answer<Days>> => {
  const { kind, offer } = body as Asked;
  return flowOf(kind).days(offer, signal);
});
const timesOf = question('bookingTimes', ({ body, signal }): Promise<Answer<DayTimes>> => {
  const { kind, offer, day } = body as Asked;
  return flowOf(kind).times(offer, day!, signal);
});

/** When: a day, and one of its times. */
export default function BookingDates() {
  const { kind, offer } = useBooking()!;
  const { noDays } = flowOf(kind);
  const days = useFreshAnswer(daysOf, { body: { kind, offer } });
  return (
    <Screen title={unitName(offer.name ?? offer.unit)}>
      {!!offer.name && <IconLine icon="map-pin">{unitName(offer.unit)}</IconLine>}
      <Answered query={days}>
        {(found) =>
          found.days.some(({ state }) => state === 'free') ? (
            <Times {...found} />
          ) : (
            <NothingThere words={found.why ? { ...noDays, cod: found.why } : noDays} />
          )
        }
      </Answered>
    </Screen>
  );
}

function Times({ days }: Days) {
  const navigation = bookingStack.useNavigation();
  const booking = useBooking()!;
  const { kind, offer, people } = booking;
  const flow = flowOf(kind);
  const free = days.filter(({ state }) => state === 'free').map(({ day }) => day);
  const [chosen, setChosen] = useState('');
  const [isChecking, setChecking] = useState(false);
  const next = useNextDay(free);
  const onlyTime = useScreenText(flow.onlyTime ?? '', 'schedulesMessages');
  const first = flow.nextDayOnly ? next : free[0]!;
  // A day that has gone from the list meanwhile is chosen no more.
  const day = free.includes(chosen) ? chosen : first;
  const times = useFreshAnswer(timesOf, { body: { kind, offer, day } });

  const choose = async (slot: TimeSlot) => {
    setChecking(true);
    const answer = await flow.check?.({ ...booking, day, slot });
    setChecking(false);
    if (answer && !isYes(answer)) return refuseTime(kind, answer);
    useBooking.setState({ day, slot, places: 1 });
    navigation.navigate(flow.term ? 'bookingTerm' : 'confirmBooking');
  };
  return (
    <>
      {flow.nextDayOnly ? (
        <PoolHead day={day} people={people.length} />
      ) : (
        <DayPicker day={day} days={days} onChange={setChosen} yellow={flow.yellow} />
      )}
      {/* A time that is being checked stays, and with it the lock on everything else. */}
      {times.isFetching && !isChecking ? (
        <Loading />
      ) : (
        <Answered query={times}>
          {(all) =>
            hasTimes(all) || (flow.partWithoutTimes && Object.keys(all).length) ? (
              <TimesOfDay
                times={all}
                partWithoutTimes={flow.partWithoutTimes}
                onChoose={choose}
                startsFrom={flow.startsFrom}
                onlyTime={onlyTime.text('texto1')}
              />
            ) : (
              <NothingThere words={flow.noTimes ?? flow.noDays} />
            )
          }
        </Answered>
      )}
    </>
  );
}

function PoolHead({ day, people }: { day: string; people: number }) {
  const { text } = useScreenText('COD_PISCINA_ESCOLHA_HORARIO_CABECALHO', 'schedulesMessages');
  return <Intro title={dayInWords(day)} text={fill(text('texto1'), { $QTDE_AGENDADOS: people })} />;
}
