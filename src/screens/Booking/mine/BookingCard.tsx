import { useNavigation } from '@react-navigation/native';
import { madeAt, OrderCard } from '#/components/OrderCard';
import { kindOf } from '#/screens/Booking/kinds';
import type { Booking } from '#/screens/Booking/mine/bookings';
import { useKind } from '#/screens/Booking/mine/useKind';
import { useWhoComes } from '#/screens/Booking/mine/whoComes';
import { WhoComes } from '#/screens/Booking/WhoComes';
import { routesName } from '#/utils/routesName';

type Props = { booking: Booking; isCredentialHolder?: boolean };

/** A booking in the list; it leads to its details. */
export function BookingCard({ booking, isCredentialHolder }: Props) {
  const navigation = useNavigation();
  const { title, feature } = useKind(booking.tipo);
  const { id, tipo, qrCode, unidade, dataInicio, data } = booking;
  // Without its number nobody can ask more about it, nor cancel it.
  const people = useWhoComes(booking, isCredentialHolder && !!id);
  const isLookout = tipo === 'MIRANTE';
  const buttons = isLookout ? ['Excluir', 'ACESSAR AGENDAMENTO'] : ['Excluir'];
  const open = () =>
    kindOf(tipo)?.changesPeople
      ? navigation.navigate(routesName.poolEditNavigator, {
          screen: 'appointmentDetails',
          params: { booking },
        })
      : navigation.navigate(routesName.myScheduleDetails, { booking, isCredentialHolder });
  return (
    <OrderCard
      onPress={id ? open : undefined}
      feature={feature}
      status="Confirmado"
      number={isLookout ? qrCode : id}
      title={title}
      unit={unidade}
      start={dataInicio}
      time="HH:mm"
      made={data && `Agendamento feito em ${madeAt(data)}`}
      buttons={id ? buttons.map((text) => ({ text, onPress: open })) : []}
    >
      {people.length > 1 && <WhoComes people={people} />}
    </OrderCard>
  );
}
