import { Answered } from '#/components/Answered';
import { showDialog } from '#/components/dialogs';
import { Notice } from '#/components/Notice';
import { Screen, useLeaveDrawerScreen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { useRealm } from '#/contexts/RealmContext';
import { useReadOnFocus } from '#/contexts/useReadOnFocus';
import { toast } from '#/platform/toast';
import { bookingStack } from '#/screens/Booking/bookingStack';
import { FamilyToCome } from '#/screens/Booking/FamilyToCome';
import { poolDetails } from '#/screens/Booking/poolDetails';
import { tellFound } from '#/screens/Booking/tellFound';
import { BookingFacts } from '#/screens/Orders/BookingFacts';
import { type Booking, myBookings } from '#/screens/Orders/bookings';
import { cancelBooking } from '#/screens/Orders/cancelBooking';
import { useAnswer } from '#/services/query';
import { type PoolDetails, PoolService } from '#/services/scheduling';
import { getBlobMessage, useScreenText } from '#/store/texts';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

/** A pool that was booked: who goes, and the ways to change or cancel it. */
export default function AppointmentDetails() {
  const { id } = bookingStack.useParams('appointmentDetails');
  const { mainUserLogged } = useRealm();
  const bookings = useAnswer(myBookings);
  const booking = bookings.data?.find((one) => one.tipo === 'PISCINA' && one.id === id);
  const leave = useLeaveDrawerScreen();
  if (!mainUserLogged) return <FamilyToCome title={strings.schedulingList.pool} />;
  if (booking) return <Details booking={booking} />;
  return (
    <Screen title={strings.schedulingList.pool} onBack={leave}>
      <Answered query={bookings}>
        {() => <Notice feature="bookings" text="Este agendamento não está mais na sua lista." />}
      </Answered>
    </Screen>
  );
}

function Details({ booking }: { booking: Booking }) {
  const navigation = bookingStack.useNavigation();
  const leave = useLeaveDrawerScreen();
  const { mainUserLogged } = useRealm();
  const { title, text, button } = useScreenText('COD_PISCINA_AGENDAMENTO_DETALHES', 'schedulesMessages');
  const who = { credencial: mainUserLogged?.credencial, cpf: mainUserLogged?.cpf };
  const request = { body: { who, uo: booking.uo, start: booking.dataInicio } };
  const details = useAnswer(poolDetails, request, { gcTime: 0 });
  useReadOnFocus(details);
  const people = details.data?.agendados ?? [];

  const cancel = async () => {
    const words = await getBlobMessage('COD_PISCINA_AGENDAMENTO_EXCLUIR_CONFIRMACAO');
    const choice = await showDialog({
      title: words.title ?? '',
      messageDescription: words.messageDescription ?? '',
      actionButtonText: String(words.botao || words.botao1 || 'Sim, excluir'),
      closeButton: String(words.botao2 || 'Não'),
    });
    if (choice !== 'action') return;
    const ids = people.map(({ idAgendamento }) => idAgendamento).join(',');
    const outcome = await cancelBooking(booking, () =>
      PoolService.deleteSchedule({ query: { ids, credencial: who.credencial, CPF: who.cpf } }),
    );
    if (outcome.step === 'refused') return toast('Não foi possível excluir o agendamento.');
    if (outcome.step !== 'made') return tellFound(outcome, 'excluído');
    leave();
    const done = await getBlobMessage('COD_PISCINA_AGENDAMENTO_EXCLUIR_SUCESSO');
    toast(done.conteudo ?? '');
  };
  const edit = () => navigation.navigate('editDependents', { id: booking.id });
  return (
    <Screen
      title={strings.schedulingList.pool}
      onBack={leave}
      foot={
        details.data && (
          <>
            <TolvButton title={button('botao1') || 'Editar pessoas'} onPress={edit} />
            {people.length > 0 && (
              <TolvButton title={button('botao2') || 'Excluir agendamento'} look="plain" onPress={cancel} />
            )}
          </>
        )
      }
    >
      <TolvText style={theme.text.strong}>{title}</TolvText>
      <TolvText>{text('texto1')}</TolvText>
      <Answered query={details}>
        {() => <BookingFacts booking={booking} people={people.map(asPerson)} />}
      </Answered>
    </Screen>
  );
}

const asPerson = ({ credencial, nome, ehTitular }: NonNullable<PoolDetails['agendados']>[number]) => ({
  credencial: Number(credencial),
  nomeDoCredenciado: nome,
  descricaoDaCredencial: ehTitular ? 'Titular' : 'Dependente',
});
