/*
 * Lays out the body of a booking's details from the booking, the row of its kind and the people
 * that the caller has already read. `MealTime` and `Notes` are components of their own because
 * they ask for more data: they are mounted just for the kinds that need it, so the others send no
 * such request.
 */
import { IconLine } from '#/components/IconLine';
import { Leaf } from '#/components/Leaf';
import { Plate } from '#/components/Plate';
import { RichText } from '#/components/RichText';
import { TolvText } from '#/components/tolvText';
import type { Person } from '#/database/person';
import { BookingPeople } from '#/screens/Booking/BookingPeople';
import { kindOf } from '#/screens/Booking/kinds';
import type { Booking } from '#/screens/Booking/mine/bookings';
import { useKind } from '#/screens/Booking/mine/useKind';
import { scheduleFoodsService } from '#/services/diningHall';
import { useAnswer } from '#/services/query';
import { useScreenText } from '#/store/texts';
import { dateUtils } from '#/utils/dateUtils';
import type { FeatureName } from '#/utils/features';
import { StringUtils } from '#/utils/StringUtils';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';
import { unitName } from '#/utils/unitName';

const { patternDates } = strings;

/** What is booked, where, when and for whom. */
export function BookingFacts({ booking, people }: { booking: Booking; people: Person[] }) {
  // `numbers` stands in when `people` is empty, and only from two places on: [7, 8] reads "2
  // lugares", while [7], or the empty list of a booking just made, shows no line.
  const { tipo, nome, unidade, dataInicio, numbers } = booking;
  const { feature } = useKind(tipo);
  // Only the two exams have notes. For other kinds, known or not, this is undefined and `Notes`
  // stays out.
  const notes = kindOf(tipo)?.notes;
  return (
    <>
      <TolvText heading style={theme.text.title}>
        {StringUtils.capitalize(nome)}
      </TolvText>
      <IconLine icon="map-pin">{unitName(unidade)}</IconLine>
      <Leaf feature={feature} date={dataInicio}>
        {tipo === 'TABERNIL' ? (
          <MealTime booking={booking} />
        ) : (
          <TolvText style={theme.text.strong}>
            {dateUtils.getDateStringFormatted(dataInicio, patternDates.dateSchecule)}
          </TolvText>
        )}
      </Leaf>
      {people.length > 0 ? (
        <BookingPeople people={people} />
      ) : (
        numbers.length > 1 && <IconLine icon="users">{`${numbers.length} lugares`}</IconLine>
      )}
      {notes && <Notes {...notes} feature={feature} />}
    </>
  );
}

/** The time of a meal, with what the dining hall says about its times. */
function MealTime({ booking: { unidade, dataInicio } }: { booking: Booking }) {
  const units = useAnswer(scheduleFoodsService.getUnits, { query: { lugares: 1 } });
  // The hall is matched by its name, and the last one wins if several share it. Until the units
  // arrive, or if no name matches, `hall` is undefined and the hour stands alone.
  const hall = units.data?.findLast(({ nome }) => nome === unidade);
  return (
    <>
      <TolvText>
        {dateUtils.getDateStringFormatted(dataInicio, patternDates.dateScheculeWithoutHour)}
      </TolvText>
      <RichText>{`<b>${dateUtils.getHourFromDate(dataInicio)}</b> ${hall?.descricao ?? ''}`}</RichText>
    </>
  );
}

function Notes({ price, details, feature }: { price: string; details: string; feature: FeatureName }) {
  // Both texts are asked for before anything is decided, as hooks must run in the same order each
  // time. An empty price leaves out the whole plate.
  const cost = useScreenText(price, 'schedulesMessages').text('texto1');
  const advice = useScreenText(details, 'schedulesMessages').text('texto1');
  return (
    <>
      {!!cost && (
        <Plate feature={feature} icon="credit-card">
          <TolvText>{cost}</TolvText>
        </Plate>
      )}
      <RichText>{advice}</RichText>
    </>
  );
}
