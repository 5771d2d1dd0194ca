/*
 * Edits the search and filters of one of two stores, which the route's parameter picks. Check
 * boxes, tags and the history go through choose, which rewrites one named group and leaves the
 * others. The search field and "Limpar" write to the store directly, and the unit picker is given
 * the store itself. Since nothing is held back in this screen, leaving it by any way keeps what
 * was touched.
 */
import { View } from 'react-native';
import { useStore } from 'zustand';
import { CheckBox } from '#/components/form/CheckBox';
import { RadioGroup } from '#/components/form/RadioGroup';
import { TextField } from '#/components/form/TextField';
import { Screen } from '#/components/Screen';
import { Section } from '#/components/Section';
import { TagList } from '#/components/TagChips';
import { TolvButton } from '#/components/TolvButton';
import { isChosen, UnitPicker } from '#/components/UnitPicker';
import { everything, type Id } from '#/contexts/listQuery';
import { classesQuery } from '#/screens/Courses/classes';
import { coursesStack } from '#/screens/Courses/coursesStack';
import { filteredQuery } from '#/screens/Courses/subscriptions/subscriptions';
import { onlineSubscriptionsService } from '#/services/onlineSubscriptions';
import { useAnswer } from '#/services/query';
import { formatDateSendApi } from '#/utils/dateUtils';

const situations = [
  { id: 'inscrito', label: 'Inscrição confirmada' },
  { id: 'removido', label: 'Inscrição cancelada' },
  { id: 'pendente', label: 'Inscrição pendente' },
  { id: 'pagamento', label: 'Pendente de pagamento' },
];

/**
 * Label and number of months. The filter keeps the day reckoned from it, not the number, so the
 * radio group compares days.
 */
const periods = { 'Últimos 3 meses': 3, 'Últimos 6 meses': 6, 'Último ano': 12 };

/**
 * Months below 0 roll into the year before: 3 months back from 10 February is 10 November.
 */
function monthsAgo(months: number) {
  const day = new Date();
  day.setMonth(day.getMonth() - months);
  return formatDateSendApi(day);
}

/** The filter of the catalogue or of the subscriptions. Every touch counts at once; "Filtrar" only shows the list. */
export default function ClassFilter() {
  const navigation = coursesStack.useNavigation();
  const { isMySubscriptions } = coursesStack.useParams('filter');
  // Both stores must have the same shape, as all that follows reads and writes either one alike.
  const query = isMySubscriptions ? filteredQuery : classesQuery;
  const { search, filters } = useStore(query);
  const { data } = useAnswer(onlineSubscriptionsService.getParamsFilter);
  const categories = data?.['categorias-subcategorias'] ?? [];

  // A group that is absent reads as empty, so callers need no check of their own.
  const chosen = (name: string) => filters[name] ?? [];
  const choose = (name: string, ids: Id[]) => {
    // Reads the store, not the filters of the last render, so a change made to another group
    // meanwhile is kept. An empty group is removed rather than stored: with categorias [1] and
    // refinamentos [4], choosing no categorias leaves only refinamentos. The tab is cleared with
    // each choice.
    const { [name]: _before, ...others } = query.getState().filters;
    query.setState({ tab: undefined, filters: ids.length ? { ...others, [name]: ids } : others });
  };
  // Takes the id out first and puts it back at the end only if it was not chosen: from [1, 2],
  // toggling 2 gives [1] and toggling 3 gives [1, 2, 3].
  const toggle = (name: string, id: Id) => {
    const others = chosen(name).filter((one) => one !== id);
    choose(name, isChosen(chosen(name), id) ? others : [...others, id]);
  };
  const boxes = (name: string, options: { id: Id; label: string }[]) =>
    options.map(({ id, label }) => (
      <CheckBox
        key={id}
        label={label}
        checked={isChosen(chosen(name), id)}
        onChange={() => toggle(name, id)}
      />
    ));
  // For the subscriptions the history is rebuilt with their list on top of the catalogue, so going
  // back from there leads to the catalogue and not to this filter. The catalogue's own filter just
  // closes, as the store already holds the choices.
  const show = () =>
    isMySubscriptions
      ? navigation.reset({ index: 1, routes: [{ name: 'listActivities' }, { name: 'myInscriptions' }] })
      : navigation.goBack();
  return (
    <Screen
      title="Filtro"
      foot={
        <>
          <TolvButton title="Filtrar" onPress={show} />
          <TolvButton look="plain" title="Limpar" onPress={() => query.setState(everything, true)} />
        </>
      }
    >
      <TextField
        label="Qual atividade você procura?"
        value={search}
        onChangeText={(text) => query.setState({ search: text })}
        onSubmit={show}
      />
      {isMySubscriptions && (
        <Section title="Situação">
          <View>{boxes('situacao', situations)}</View>
        </Section>
      )}
      <Section title="Características">
        <TagList
          tagList={data?.refinamentos}
          selectedTags={chosen('refinamentos')}
          onTagPress={(label, id) => toggle('refinamentos', id || label)}
        />
      </Section>
      <Section title="Unidade(s)">
        <UnitPicker regions={data?.['unidades-grupos'] ?? []} query={query} />
      </Section>
      <Section title="Categorias">
        <View>
          <CheckBox
            strong
            label="Todos"
            checked={chosen('categorias').length === categories.length}
            onChange={(all) => choose('categorias', all ? categories.map(({ id }) => id) : [])}
          />
          {boxes(
            'categorias',
            categories.map(({ id, descricao }) => ({ id, label: descricao })),
          )}
        </View>
      </Section>
      {isMySubscriptions && (
        <Section title="Histórico">
          <RadioGroup
            label="Histórico"
            options={Object.entries(periods).map(([label, months]) => ({ label, value: monthsAgo(months) }))}
            value={String(chosen('historico')[0] ?? '')}
            onChange={(day) => choose('historico', [day])}
          />
        </Section>
      )}
    </Screen>
  );
}
