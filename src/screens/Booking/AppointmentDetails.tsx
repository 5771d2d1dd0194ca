/*
 * Shows a booked pool visit with its people, and offers to edit or cancel it. The booking comes
 * from the route and passes through `BookingNow`, then `Details` fetches the people booked for it.
 * The buttons appear once these details are there, since cancelling needs the ids of the places. A
 * cancelled booking closes the screen; a refused cancellation has the details read again.
 */
import { Answered } from '#/components/Answered';
import { FamilyToCome } from '#/components/FamilyToCome';
import { Screen, useLeaveDrawerScreen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { showDialog } from '#/contexts/dialogs';
import { useRealm } from '#/contexts/RealmContext';
import { toast } from '#/platform/toast';
import { bookingStack } from '#/screens/Booking/bookingStack';
import { BookingFacts } from '#/screens/Booking/mine/BookingFacts';
import { BookingNow } from '#/screens/Booking/mine/BookingNow';
import type { Booking } from '#/screens/Booking/mine/bookings';
import { cancelBooking } from '#/screens/Booking/mine/cancelBooking';
import { peopleOf, usePoolDetails } from '#/screens/Booking/poolDetails';
import { tellFound } from '#/screens/Booking/tellFound';
import { plainText } from '#/store/markup';
import { getBlobMessage, useScreenText } from '#/store/texts';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

/** A pool that was booked: who goes, and the ways to change or cancel it. */
export default function AppointmentDetails() {
  const { booking } = bookingStack.useParams('appointmentDetails');
  const { mainUserLogged } = useRealm();
  if (!mainUserLogged) return <FamilyToCome title={strings.schedulingList.pool} />;
  return (
    <BookingNow booking={booking} title={strings.schedulingList.pool}>
      {(now) => <Details booking={now} />}
    </BookingNow>
  );
}

/**
 * Apart from the screen above because its hooks need the booking, which exists only inside the
 * callback of `BookingNow`.
 */
function Details({ booking }: { booking: Booking }) {
  const navigation = bookingStack.useNavigation();
  const leave = useLeaveDrawerScreen();
  const { title, text, button } = useScreenText('COD_PISCINA_AGENDAMENTO_DETALHES', 'schedulesMessages');
  const details = usePoolDetails(booking);
  // Empty until the details arrive, and also when they name nobody; the cancel button is missing
  // in both cases.
  const places = details.data?.agendados ?? [];

  const cancel = async () => {
    const words = await getBlobMessage('COD_PISCINA_AGENDAMENTO_EXCLUIR_CONFIRMACAO');
    // The buttons take the first text that isn't empty, so both have words even if none were
    // loaded.
    const choice = await showDialog({
      title: words.title ?? '',
      messageDescription: words.messageDescription ?? '',
      actionButtonText: String(words.botao || words.botao1 || 'Sim, excluir'),
      closeButton: String(words.botao2 || 'Não'),
    });
    // Anything but the action button leaves the booking as it is.
    if (choice !== 'action') return;
    // Each place has an id of its own, and all of them go: three people give three ids.
    const ids = places.map(({ idAgendamento }) => String(idAgendamento));
    const outcome = await cancelBooking({ ...booking, ids });
    if (outcome.step === 'refused') {
      // Somebody may have given up the place meanwhile.
      details.refetch();
      return toast('Não foi possível excluir o agendamento.');
    }
    // Neither refused nor made: the screen stays, for the booking may still be there.
    if (outcome.step !== 'made') return tellFound(outcome, 'excluído');
    // Leaves before the text is read, so a slow answer does not hold the person on a cancelled
    // booking.
    leave();
    const done = await getBlobMessage('COD_PISCINA_AGENDAMENTO_EXCLUIR_SUCESSO');
    toast(plainText(done.conteudo));
  };
  const edit = () => navigation.navigate('editDependents', { booking });
  return (
    <Screen
      title={strings.schedulingList.pool}
      onBack={leave}
      foot={
        details.data && (
          <>
            <TolvButton title={button('botao1') || 'Editar pessoas'} onPress={edit} />
            {places.length > 0 && (
              <TolvButton title={button('botao2') || 'Excluir agendamento'} look="plain" onPress={cancel} />
            )}
          </>
        )
      }
    >
      <TolvText style={theme.text.strong}>{title}</TolvText>
      <TolvText>{text('texto1')}</TolvText>
      <Answered query={details}>
        {(now) => <BookingFacts booking={booking} people={peopleOf(now)} />}
      </Answered>
    </Screen>
  );
}
