/*
 * Asks who of the family comes and opens `bookingStart` again with the answer in its params. The
 * ticks are kept here as credential numbers, and the party's own rules decide who is barred and
 * which people can't go together.
 */
import { StackActions } from '@react-navigation/native';
import { useState } from 'react';
import { PeopleChoice } from '#/components/PeopleChoice';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { useRealm } from '#/contexts/RealmContext';
import { tellMore } from '#/contexts/tellMore';
import { toast } from '#/platform/toast';
import { bookingStack } from '#/screens/Booking/bookingStack';
import { chosenPeople, credentialsOf } from '#/screens/Booking/chosenPeople';
import type { Party } from '#/screens/Booking/flow';
import { useScreenText } from '#/store/texts';

/** Who of the family comes, before anything else is chosen. */
export function PartyChoice({ party }: { party: Party }) {
  const params = bookingStack.useParams('bookingStart');
  const navigation = bookingStack.useNavigation();
  const { title, text } = useScreenText(party.question, 'schedulesMessages');
  const { credentialList } = useRealm();
  const [chosen, setChosen] = useState<number[]>([]);

  const goOn = () => {
    // `whyNot` is applied here as well as in the list. An empty result stops before the rule about
    // the group is asked.
    const people = chosenPeople(credentialList, chosen, party.whyNot);
    if (!people.length) return toast('Escolha uma pessoa para continuar.');
    const reason = party.whyNotTogether(people);
    if (reason) return tellMore(reason, 'Ok, entendi');
    // `push` adds a second `bookingStart` on top of this one, so going back returns to this
    // question. The other params are carried over.
    navigation.dispatch(StackActions.push('bookingStart', { ...params, people: credentialsOf(people) }));
  };
  return (
    <Screen title={title} foot={<TolvButton title="Continuar" onPress={goOn} />}>
      <TolvText>{text('texto1')}</TolvText>
      <PeopleChoice people={credentialList} chosen={chosen} onChange={setChosen} barred={party.whyNot} />
    </Screen>
  );
}
