import { useState } from 'react';
import { Answered } from '#/components/Answered';
import { showDialog } from '#/components/dialogs';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { useRealm } from '#/contexts/RealmContext';
import { useReadOnFocus } from '#/contexts/useReadOnFocus';
import type { Person } from '#/database/schemas';
import { flowOf, useBooking } from '#/screens/Booking/booking';
import { bookingStack } from '#/screens/Booking/bookingStack';
import { PeopleChoice } from '#/screens/Booking/PeopleChoice';
import { type Asked, poolDetails } from '#/screens/Booking/poolDetails';
import { tellMore } from '#/screens/Booking/tellMore';
import { useFamily } from '#/screens/Booking/useFamily';
import { useAnswer } from '#/services/query';
import type { PoolDetails } from '#/services/scheduling';
import { fill } from '#/store/displayForm';
import { getBlobMessage, useScreenText } from '#/store/texts';
import { theme } from '#/utils/theme';

const CODE = 'COD_PISCINA_AGENDAMENTO_EDITAR_CREDENCIADOS';

/** Other people in the place of those who were to go to the pool; never more. */
export default function EditDependents() {
  const { booking } = bookingStack.useParams('editDependents');
  const { mainUserLogged } = useRealm();
  const who = { credencial: mainUserLogged?.credencial, cpf: mainUserLogged?.cpf };
  const asked: Asked = { who, uo: booking.uo, start: booking.dataInicio };
  const details = useAnswer(poolDetails, { body: asked });
  useReadOnFocus(details);
  return (
    <Answered query={details}>
      {(now) => (
        // Whoever has given up the place meanwhile is not chosen any more.
        <Choice
          key={JSON.stringify(now.agendados)}
          kind={booking.tipo}
          details={now}
          booker={mainUserLogged ?? {}}
        />
      )}
    </Answered>
  );
}

type Props = { kind: string; details: PoolDetails; booker: Person };

function Choice({ kind, details, booker }: Props) {
  const navigation = bookingStack.useNavigation();
  const { title, text, button } = useScreenText(CODE, 'schedulesMessages');
  const { agendamento, agendados = [] } = details;
  const { faultOf, lackOf } = flowOf(kind).party!;
  const booked = agendados.map(({ credencial }) => Number(credencial));
  const [chosen, setChosen] = useState(booked);
  const able = useFamily(booked).filter(({ user }) => !faultOf(user));
  // Somebody who may go no more is not sent, and so is not counted either.
  const people = able.map(({ user }) => user).filter(({ credencial = 0 }) => chosen.includes(credencial));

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
        kind,
        offer: { uo, cod, unit },
        day,
        slot: { horario, disponivel: true },
        places: people.length,
        people,
        booker,
        changed: true,
      },
      true,
    );
    navigation.navigate('confirmBooking');
  };
  return (
    <Screen title="Edição" foot={<TolvButton title={button('botao') || 'Continuar'} onPress={goOn} />}>
      <TolvText heading style={theme.text.heading}>
        {title}
      </TolvText>
      <TolvText>{fill(text('texto1'), { $QTDE_AGENDADOS: agendados.length })}</TolvText>
      <PeopleChoice
        people={able}
        chosen={chosen}
        onChange={setChosen}
        barred={faultOf}
        detail={({ textoExameDermatologico: text }) =>
          text ? `Exame dermatológico ${String(text).toLowerCase()}` : undefined
        }
      />
    </Screen>
  );
}
