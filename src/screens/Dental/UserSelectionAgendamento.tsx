/*
 * Chooses which called people go together to one evaluation. The person in the route fixes the
 * unit, and the list offers those of the family who are called to that same unit. The ticks stay
 * in local state until the button hands them to the screen for day and time.
 */
import { useState } from 'react';
import { Answered } from '#/components/Answered';
import { Intro } from '#/components/Intro';
import { PeopleChoice } from '#/components/PeopleChoice';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { useRealm } from '#/contexts/RealmContext';
import type { Person } from '#/database/person';
import { toast } from '#/platform/toast';
import { chosenPeople, credentialsOf } from '#/screens/Booking/chosenPeople';
import { dentalStack } from '#/screens/Dental/dentalStack';
import { useCalled } from '#/screens/Dental/useCalled';
import { untilAndWhere } from '#/screens/Dental/words';
import { fill } from '#/store/displayForm';
import { useScreenText } from '#/store/texts';

/** Who of the family goes to one evaluation together. */
export default function UserSelectionAgendamento() {
  const { person } = dentalStack.useParams('odontologyUserSelectionAgendamento');
  const navigation = dentalStack.useNavigation();
  const { credentialList } = useRealm();
  const called = useCalled();
  // Undefined until the called list is read, so the title and the unit's name appear later.
  const first = called.data?.find(({ numeroCredencial }) => numeroCredencial === person);
  const { title, text } = useScreenText('AGENDA_ODONTO_LISTA_SELECIONADOS_POR_UNIDADE', 'odontoScheduling');
  // The button's words come from the text of the enrolment's people step; the title and
  // description come from this screen's own.
  const { button } = useScreenText('INSCRICOES_ODONTO_SELECAO_NUCLEO_FAMILIAR', 'odonto');
  // Nobody is ticked at first, not even the person the screen was opened for.
  const [ticked, setTicked] = useState<number[]>([]);
  // Unit codes are compared as strings, so 12 and "12" are the same unit. Anybody whose situation
  // isn't Chamado is left out.
  const here = (called.data ?? []).filter(
    ({ situacao, codigoUnidade }) =>
      situacao === 'Chamado' && String(codigoUnidade) === String(first?.codigoUnidade),
  );
  // Somebody who is called but isn't in the realm's family list can't be offered here.
  const family = (credentialList ?? []).filter(({ user }) =>
    here.some(({ numeroCredencial }) => numeroCredencial === user.credencial),
  );
  const detail = ({ credencial, descricaoDaCredencial }: Person) => {
    const one = here.find(({ numeroCredencial }) => numeroCredencial === credencial);
    // Either part may be missing; filtering before the join avoids an empty line.
    return [descricaoDaCredencial, one && untilAndWhere(one)].filter(Boolean).join('\n');
  };
  const people = credentialsOf(chosenPeople(family, ticked));

  const goOn = () => {
    if (!people.length) return toast('Selecione, ao menos, uma pessoa.');
    // Person goes along with people because the next screen takes unit and programme from that
    // record, even if that person wasn't ticked. Without moves it makes a new booking.
    navigation.navigate('odontologySelectionDataAgendamento', { person, people });
  };
  return (
    <Screen
      title={first?.nome}
      foot={<TolvButton title={button('continuar') || 'Continuar'} onPress={goOn} />}
    >
      <Intro title={title} text={fill(text('descricao'), { $UNIDADE_SELECIONADA: first?.nomeUnidade })} />
      <Answered query={called}>
        {() => <PeopleChoice people={family} chosen={ticked} onChange={setTicked} detail={detail} />}
      </Answered>
    </Screen>
  );
}
