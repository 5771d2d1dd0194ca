/*
 * Lets the person choose units, which narrow the list of events through the shared `eventsQuery`
 * and go to `saveFavourites` when they change. The choice lies in the store, so the button has
 * nothing to hand over and only goes back.
 */
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { UnitPicker } from '#/components/UnitPicker';
import { eventsQuery } from '#/screens/TicketOffice/events/eventList';
import { saveFavourites } from '#/screens/TicketOffice/events/favourites';
import { useRegions } from '#/screens/TicketOffice/events/useRegions';
import { ticketsStack } from '#/screens/TicketPayment/ticketsStack';

/** The units whose events are listed. They become the person's favourites. */
export default function EventUnits() {
  const navigation = ticketsStack.useNavigation();
  return (
    <Screen title="Unidades" foot={<TolvButton title="Ver resultados" onPress={navigation.goBack} />}>
      <UnitPicker regions={useRegions()} query={eventsQuery} onChange={saveFavourites} />
    </Screen>
  );
}
