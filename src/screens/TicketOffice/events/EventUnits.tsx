import { Screen } from '#/components/Screen';
import { UnitPicker } from '#/components/UnitPicker';
import { eventsQuery } from '#/screens/TicketOffice/events/events';
import { saveFavourites } from '#/screens/TicketOffice/events/favourites';
import { useRegions } from '#/screens/TicketOffice/events/useRegions';

/** The units whose events are listed. They become the person's favourites. */
export default function EventUnits() {
  return (
    <Screen title="Unidades">
      <UnitPicker regions={useRegions()} query={eventsQuery} onChange={saveFavourites} />
    </Screen>
  );
}
