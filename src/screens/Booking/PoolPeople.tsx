/*
 * Asks who goes to the pool and passes their credential numbers on to `poolUnits`. The list bars
 * single people through `faultOf`, while the check for an adult waits until the button is pressed,
 * because it depends on the whole group.
 */
import { useState } from 'react';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { useRealm } from '#/contexts/RealmContext';
import { toast } from '#/platform/toast';
import { bookingStack } from '#/screens/Booking/bookingStack';
import { PeopleChoice } from '#/screens/Booking/PeopleChoice';
import { faultOf, lacksAdult } from '#/screens/Booking/poolRules';
import { tellMore } from '#/screens/Booking/tellMore';
import { useScreenText } from '#/store/texts';

/** Who goes to the pool: the whole family group may. */
export function PoolPeople() {
  const navigation = bookingStack.useNavigation();
  const { credentialList } = useRealm();
  const { title, text } = useScreenText('COD_PISCINA_ESCOLHA_DEPENDENTES', 'schedulesMessages');
  const [chosen, setChosen] = useState<number[]>([]);
  const family = credentialList ?? [];

  const goOn = () => {
    // Filtering the family keeps its order, not that of the ticks. A missing credential counts as
    // 0, here and in the params.
    const people = family.map(({ user }) => user).filter(({ credencial = 0 }) => chosen.includes(credencial));
    if (!people.length) return toast('Escolha uma pessoa para continuar.');
    // Tested after the empty case, so that nobody chosen gets the toast and not the message about
    // minors.
    if (lacksAdult(people)) return tellMore('COD_PISCINA_AGENDAMENTO_MENOR_NAO_PERMITIDO', 'Ok, entendi');
    navigation.navigate('poolUnits', { people: people.map(({ credencial = 0 }) => credencial) });
  };
  return (
    <Screen title={title} foot={<TolvButton title="Continuar" onPress={goOn} />}>
      <TolvText>{text('texto1')}</TolvText>
      <PeopleChoice people={family} chosen={chosen} onChange={setChosen} barred={faultOf} />
    </Screen>
  );
}
