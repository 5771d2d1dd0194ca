/*
 * Loads the details of the booking handed over by the route and then offers the family with the
 * booked people already ticked. Going on checks the party, compares its size with the number of
 * booked places and, where they differ, asks or turns back with a dialog. What passes is written
 * whole into the shared `useChoice` store, with the old booking in `changed`, and `confirmBooking`
 * is opened to carry on from there.
 */
import { useEffect, useState } from 'react';
import { Unanswered } from '#/components/Answered';
import { Intro } from '#/components/Intro';
import { PeopleChoice } from '#/components/PeopleChoice';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { showDialog } from '#/contexts/dialogs';
import { useRealm } from '#/contexts/RealmContext';
import { tellMore } from '#/contexts/tellMore';
import { bookingStack } from '#/screens/Booking/bookingStack';
import { forgetChoice, useChoice } from '#/screens/Booking/choice';
import { chosenPeople } from '#/screens/Booking/chosenPeople';
import { flowOf } from '#/screens/Booking/kinds';
import { usePoolDetails } from '#/screens/Booking/poolDetails';
import type { MyScheduleItem, PoolDetails } from '#/services/scheduling';
import { fill } from '#/store/displayForm';
import { getBlobMessage, useScreenText } from '#/store/texts';

const CODE = 'COD_PISCINA_AGENDAMENTO_EDITAR_CREDENCIADOS';

/** Changes who goes to a pool that is booked. There can't be more people than before. */
export default function EditDependents() {
  const { booking } = bookingStack.useParams('editDependents');
  const details = usePoolDetails(booking);
  // `forgetChoice` is the cleanup, not the effect: nothing happens on mount, and the shared choice
  // is dropped when this screen is unmounted.
  useEffect(() => forgetChoice, []);
  if (details.data) {
    // The key begins the choice anew when somebody has given up their place meanwhile.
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
  // The `!` relies on the flow of this kind having a party; without one the destructuring would
  // throw.
  const { whyNot, whyNotTogether } = flowOf(booking.tipo).party!;
  const booked = agendados.map(({ credencial }) => credencial);
  // The initial value is read at the first render alone, so changed details reach this state only
  // through the new key set by the parent.
  const [chosen, setChosen] = useState(booked);
  const able = (credentialList ?? []).filter(({ user }) => !whyNot(user));
  const people = chosenPeople(able, chosen);

  const goOn = async () => {
    const reason = whyNotTogether(people);
    if (reason) return tellMore(reason, 'Ok, entendi');
    const counts = { $QTDE_AGENDADOS: agendados.length, $QTDE_ESCOLHIDOS: people.length };
    // With 3 booked, choosing 4 shows a single button and stops there whatever the answer;
    // choosing 2 warns, and goes on only for 'action'; choosing 3 skips the dialog.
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
    // The `true` replaces the store instead of merging, so no field of an earlier choice survives.
    // Place, day and time come from the booking itself, which is why the slot is simply marked as
    // available.
    useChoice.setState(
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
