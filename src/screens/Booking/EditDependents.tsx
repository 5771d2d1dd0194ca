import { useEffect, useState } from 'react';
import { Unanswered } from '#/components/Answered';
import { Intro } from '#/components/Intro';
import { PeopleChoice } from '#/components/PeopleChoice';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { showDialog } from '#/contexts/dialogs';
import { useRealm } from '#/contexts/RealmContext';
import { tellMore } from '#/contexts/tellMore';
import { endBooking, flowOf, useBooking } from '#/screens/Booking/booking';
import { bookingStack } from '#/screens/Booking/bookingStack';
import { usePoolDetails } from '#/screens/Booking/poolDetails';
import { peopleIn } from '#/screens/Booking/useFamily';
import type { MyScheduleItem, PoolDetails } from '#/services/scheduling';
import { fill } from '#/store/displayForm';
import { getBlobMessage, useScreenText } from '#/store/texts';

const CODE = 'COD_PISCINA_AGENDAMENTO_EDITAR_CREDENCIADOS';

/** Other people in the place of those who were to go to the pool; never more. */
export default function EditDependents() {
  const { booking } = bookingStack.useParams('editDependents');
  const details = usePoolDetails(booking);
  useEffect(() => endBooking, []);
  if (details.data) {
    // Whoever has given up the place meanwhile is not chosen any more.
    return <Choice key={JSON.stringify(details.data.agendados)} booking={booking} details={details.data} />;
  }
  return (
    <Screen title="Edição">
      <Unanswered query={details} />
    </Screen>
  );
}

function Choice({ booking, details }: { booking: MyScheduleItem; details: PoolDetails }) {
  const navigation = bookingStack.useNavigation();
  const { mainUserLogged, credentialList } = useRealm();
  const { title, text, button } = useScreenText(CODE, 'schedulesMessages');
  const { agendamento, agendados = [] } = details;
  const { faultOf, lackOf } = flowOf(booking.tipo).party!;
  const booked = agendados.map(({ credencial }) => credencial);
  const [chosen, setChosen] = useState(booked);
  const able = (credentialList ?? []).filter(({ user }) => !faultOf(user));
  const people = peopleIn(able, chosen);

  const goOn = async () => {
    const lack = lackOf(people);
    if (lack) return tellMore(lack, 'Ok, entendi');
    const counts = { $QTDE_AGENDADOS: agendados.length, $QTDE_ESCOLHIDOS: people.length };
    const tooMany = people.length > agendados.length;
    if (tooMany || people.length < agendados.length) {
      const words = await getBlobMessage(`${CODE}_${tooMany ? 'QUANTIDADE_NAO_PERMITIDA' : 'AVISO'}`);
      const choice = await showDialog({
        title: words.title ?? '',
        messageDescription: fill(words.messageDescription ?? '', counts),
        actionButtonText: String(words.botao || (tooMany ? 'Ok, entendi' : 'Continuar')),
        closeButton: tooMany ? undefined : String(words.botao2 || 'Voltar'),
      });
      if (tooMany || choice !== 'action') return;
    }
    const { uoCodigo: uo, codPiscina: cod, data: day, horario, nomeUnidade: unit } = agendamento;
    useBooking.setState(
      {
        kind: booking.tipo,
        offer: { uo, cod, unit },
        day,
        slot: { horario, disponivel: true },
        places: people.length,
        people,
        booker: mainUserLogged!,
        changed: booking,
      },
      true,
    );
    navigation.navigate('confirmBooking');
  };
  return (
    <Screen title="Edição" foot={<TolvButton title={button('botao') || 'Continuar'} onPress={goOn} />}>
      <Intro title={title} text={fill(text('texto1'), { $QTDE_AGENDADOS: agendados.length })} />
      <PeopleChoice
        people={able}
        chosen={chosen}
        onChange={setChosen}
        detail={({ textoExameDermatologico: text }) =>
          text ? `Exame dermatológico ${String(text).toLowerCase()}` : undefined
        }
      />
    </Screen>
  );
}
