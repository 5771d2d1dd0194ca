import { showDialog } from '#/contexts/dialogs';
import { tell } from '#/contexts/tell';
import type { BookingFound } from '#/screens/Booking/bookOnce';
import { dateUtils } from '#/utils/dateUtils';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';

const { myOrders } = strings.drawerMenu;
const buttons = { closeButton: myOrders };

const notKnown = (when: string, done: string, pause: string) => ({
  title: `Ainda não sabemos se o agendamento foi ${done}`,
  messageDescription: `${when} O Tolv ainda não respondeu. Veja se o celular está conectado à internet${pause} e tente de novo: nada será feito duas vezes. O que está agendado aparece em "${myOrders}".`,
  ...buttons,
});
const held = (when: string) => ({
  title: 'Você já tem um agendamento',
  messageDescription: `${when} Veja em "${myOrders}" antes de fazer outro.`,
  ...buttons,
});

const toBookings = () => showOnly(routesName.ordersNavigator);

/**
 * Called when no clear yes came: says that nobody knows yet whether it is `done`, or that there is another booking. Its
 * button leads to the bookings (`lead`). `pause`: what to do before another try.
 */
export async function tellFound(
  found: BookingFound,
  done = 'feito',
  { lead = toBookings, pause = ', espere um minuto' } = {},
) {
  const when = `Ele é para ${dateUtils.getDate(found.wish.at, "dd/MM/yyyy', às 'HH:mm")}.`;
  const choice = await (found.step === 'unknown'
    ? tell(found.answer, { whenUnknown: notKnown(when, done, pause) })
    : showDialog(held(when)));
  if (choice === 'close') lead();
}
