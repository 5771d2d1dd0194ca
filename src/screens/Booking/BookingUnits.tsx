/*
 * Fetches what a kind of booking has on offer and lists it by unit, under foldable rows or plain
 * sections. Choosing an offer goes past its bar and the unit's instructions, then starts a new
 * shared choice and opens the dates. The kind's flow supplies the reader of the offers and the
 * words for an empty list.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Answered } from '#/components/Answered';
import { Row } from '#/components/Row';
import { Rows } from '#/components/Rows';
import { Screen } from '#/components/Screen';
import { Section } from '#/components/Section';
import { UnitList } from '#/components/UnitList';
import { useRealm } from '#/contexts/RealmContext';
import { showText, tellMore } from '#/contexts/tellMore';
import type { Person } from '#/database/person';
import { bookingStack } from '#/screens/Booking/bookingStack';
import { useChoice } from '#/screens/Booking/choice';
import type { Group, Offer } from '#/screens/Booking/flow';
import { flowOf } from '#/screens/Booking/kinds';
import { NothingThere } from '#/screens/Booking/NothingThere';
import { useFreshAnswer } from '#/screens/Booking/useFreshAnswer';
import type { Answer } from '#/services/call';
import { question } from '#/services/query';
import { displayForm } from '#/store/displayForm';
import { getUnitInstruction } from '#/store/texts';
import { unitName } from '#/utils/unitName';

const offersOf = question('offers', ({ body, signal }): Promise<Answer<Group[]>> => {
  const { kind, who } = body as { kind: string; who: Person };
  return flowOf(kind).offers.read(who, signal);
});

type Props = {
  kind: string;
  /** What the menu calls the kind. */
  title?: string;
  people: Person[];
};

/** Lists what can be booked, by unit. */
export function BookingUnits({ kind, title, people }: Props) {
  const navigation = bookingStack.useNavigation();
  const { mainUserLogged } = useRealm();
  const { offers } = flowOf(kind);
  // Only the first person's credential is asked about, even for a party of three; `offers.read`
  // finds no other field in `who`.
  const who = { credencial: people[0]?.credencial };
  const groups = useFreshAnswer(offersOf, { body: { kind, who } });

  const choose = async (offer: Offer) => {
    // A barred offer is still listed, but a press shows what `barred` holds and goes no further.
    if (offer.barred) return tellMore(offer.barred, 'OK', 'COD_AGENDAMENTO_NAO_PERMITIDO');
    const note = offers.instructions && (await getUnitInstruction(offers.instructions, offer.uo));
    // Somebody who closes the instructions without the action button stays on the list.
    if (note && (await showText(displayForm({ cod: '', ...note }))) !== 'action') return;
    // No time is chosen yet; `BookingDates` stores the slot together with the day.
    const slot = { disponivel: false };
    // The `true` replaces the whole choice instead of merging, so nothing of an earlier one, such
    // as `changed`, is left over.
    useChoice.setState({ kind, offer, day: '', slot, places: 1, people, booker: mainUserLogged! }, true);
    navigation.navigate('bookingDates');
  };
  return (
    <Screen title={offers.title ?? title}>
      <Answered query={groups} empty={<NothingThere words={offers.none} />}>
        {(all) =>
          all.some((group) => group.offers.length) && (
            <Groups groups={all} folded={offers.folded} onChoose={choose} />
          )
        }
      </Answered>
    </Screen>
  );
}

type GroupsProps = { groups: Group[]; folded?: boolean; onChoose: (offer: Offer) => unknown };

function Groups({ groups, folded, onChoose }: GroupsProps) {
  // The name of the one open group. Pressing another name closes it, and pressing the same name
  // leaves none open.
  const [open, setOpen] = useState<string>();
  const list = ({ offers }: Group) => (
    <UnitList
      units={offers.map((offer) => ({ ...offer, nome: unitName(offer.name ?? offer.unit) }))}
      onChoose={onChoose}
    />
  );
  // A group without a name has no row to press, so its list is always open.
  if (folded) {
    return (
      <Rows>
        {groups.map((group) => (
          <View key={group.name}>
            {!!group.name && (
              <Row
                text={group.name}
                expanded={open === group.name}
                onPress={() => setOpen(open === group.name ? undefined : group.name)}
              />
            )}
            {(!group.name || open === group.name) && list(group)}
          </View>
        ))}
      </Rows>
    );
  }
  return groups.map((group, i) => (
    <Section key={i} title={unitName(group.name)}>
      {list(group)}
    </Section>
  ));
}
