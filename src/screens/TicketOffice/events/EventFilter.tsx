/*
 * Lets the person narrow the list of events by units, categories and period, one tab at a time.
 * The tabs read and write the shared store `eventsQuery`, so there is nothing to submit and the
 * button at the foot only goes back. The favourite units come from the server: they fill in the
 * units when none are chosen, and the units tab can add to them or take from them.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { IconButton } from '#/components/IconButton';
import { ListHead } from '#/components/ListHead';
import { PeriodPicker } from '#/components/PeriodPicker';
import { Screen } from '#/components/Screen';
import { Tabs } from '#/components/Tabs';
import { TagList } from '#/components/TagChips';
import { TolvButton } from '#/components/TolvButton';
import { TolvTextButton } from '#/components/TolvTextButton';
import { isChosen, UnitPicker } from '#/components/UnitPicker';
import { eventsQuery } from '#/screens/TicketOffice/events/eventList';
import { useRegions } from '#/screens/TicketOffice/events/useRegions';
import { ticketsStack } from '#/screens/TicketPayment/ticketsStack';
import { useAnswer } from '#/services/query';
import { TicketService } from '#/services/ticketOffice';
import type { Code } from '#/services/ticketRecords';
import { formatDateSendApi } from '#/utils/dateUtils';

/**
 * A count of 0 leaves the name bare: 3 units give `Unidades (3)`, none give `Unidades`.
 */
const counted = (name: string, count: number) => (count ? `${name} (${count})` : name);

/** Everything that the events can be narrowed by, on one screen. Each choice counts at once. */
export default function EventFilter() {
  const navigation = ticketsStack.useNavigation();
  const { units, period, filters } = useStore(eventsQuery);
  // Held here and not in `Units`, which unmounts when another tab opens: the effect would run
  // again on return and refill units that the person had just cleared.
  const favourites = useFavourites();
  const [tab, setTab] = useState('units');
  return (
    <Screen
      title="Filtros"
      top={
        <ListHead>
          <Tabs
            label="Filtros"
            options={[
              { value: 'units', label: counted('Unidades', units.length) },
              { value: 'categories', label: counted('Categoria', filters.categories?.length ?? 0) },
              { value: 'period', label: 'Período' },
            ]}
            value={tab}
            onChange={setTab}
          />
        </ListHead>
      }
      foot={<TolvButton title="Ver resultados" onPress={navigation.goBack} />}
    >
      {tab === 'units' && <Units {...favourites} />}
      {tab === 'categories' && <Categories />}
      {tab === 'period' && (
        <>
          <Clear onPress={() => eventsQuery.setState({ period: {} })} />
          <PeriodPicker
            period={period}
            onChange={(next) => eventsQuery.setState({ period: next })}
            from={formatDateSendApi(new Date())}
          />
        </>
      )}
    </Screen>
  );
}

const Clear = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.clear}>
    <TolvTextButton text="Limpar" onPress={onPress} />
  </View>
);

/**
 * Adds only ids that aren't chosen yet, behind the present ones: with 1 and 2 chosen, adding 2 and
 * 3 gives 1, 2, 3. The updater form works on the store's latest units, not on those of an earlier
 * render.
 */
const addUnits = (more: Code[]) =>
  eventsQuery.setState(({ units }) => ({ units: [...units, ...more.filter((id) => !isChosen(units, id))] }));

/** The person's favourite units. Whoever has chosen no unit begins with them. */
function useFavourites() {
  const { data, refetch } = useAnswer(TicketService.getListFavoriteUnit);
  const ids = data?.map(({ id }) => id) ?? [];
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when they are known
  useEffect(() => {
    // Reads the units from the store at this moment, because some may have been chosen while the
    // answer was on its way. The effect depends on `!data`, so reading the favourites again after
    // a mark doesn't put them back into an emptied choice.
    if (data && !eventsQuery.getState().units.length) addUnits(ids);
  }, [!data]);
  return { ids, refetch };
}

/** The units, each with a mark that makes it a favourite. */
function Units({ ids, refetch }: ReturnType<typeof useFavourites>) {
  const mark = async (unit: Code, isFavourite: boolean) => {
    const change = isFavourite ? TicketService.deleteFavoriteUnit : TicketService.addFavoriteUnit;
    const answer = await change({ path: { unit } });
    // A failed change leaves the marks and the chosen units as they are.
    if (answer.kind !== 'accepted') return;
    await refetch();
    // A new favourite is chosen as well, but one that is taken off stays among the chosen units.
    if (!isFavourite) addUnits([unit]);
  };
  return (
    <UnitPicker regions={useRegions()} query={eventsQuery}>
      {({ id, nome }) => {
        const isFavourite = isChosen(ids, id);
        return (
          <IconButton
            icon={isFavourite ? 'bookmark' : 'bookmark-plus'}
            label={`${isFavourite ? 'Tirar das favoritas' : 'Tornar favorita'}: ${nome}`}
            onPress={() => mark(id, isFavourite)}
          />
        );
      }}
    </UnitPicker>
  );
}

function Categories() {
  const { data: categories = [] } = useAnswer(TicketService.getCategories);
  const { filters } = useStore(eventsQuery);
  // The tabs in `Events` store an id as a string, so taking one out compares both sides with
  // `String`: otherwise '3' would not match 3 and the tag would stay chosen.
  const chosen = filters.categories ?? [];
  const choose = (ids: Code[]) => eventsQuery.setState({ filters: ids.length ? { categories: ids } : {} });
  return (
    <>
      <Clear onPress={() => choose([])} />
      <TagList
        tagList={categories.map(({ id, nome }) => ({ id, descricao: nome }))}
        selectedTags={categories.map(({ id }) => id).filter((id) => isChosen(chosen, id))}
        onTagPress={(_, id) =>
          choose(isChosen(chosen, id) ? chosen.filter((one) => String(one) !== String(id)) : [...chosen, id])
        }
      />
    </>
  );
}

const styles = StyleSheet.create({ clear: { alignItems: 'flex-end' } });
