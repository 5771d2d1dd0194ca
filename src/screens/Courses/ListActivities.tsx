/*
 * Shows the catalogue, narrowed by search text, category tab and units, which all live in the
 * shared classesQuery. The server's filter parameters feed the tabs and the regions, and the list
 * works without them. A tap on a card and a link that names a class both end in the same open
 * function.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { FilteredList } from '#/components/FilteredList';
import { MessageBar } from '#/components/MessageBar';
import { Notice } from '#/components/Notice';
import { Screen } from '#/components/Screen';
import { Tabs } from '#/components/Tabs';
import { useFlowEnd } from '#/contexts/keptWork';
import { everything, type Id, searchFor } from '#/contexts/listQuery';
import { ClassCard } from '#/screens/Courses/ClassCard';
import { classesQuery, classList } from '#/screens/Courses/classes';
import { coursesStack } from '#/screens/Courses/coursesStack';
import { forgetEnrolment } from '#/screens/Courses/enrolment/endEnrolment';
import { type ActivityItem, onlineSubscriptionsService } from '#/services/onlineSubscriptions';
import { usePages } from '#/services/pages';
import { useAnswer } from '#/services/query';
import { useScreenText } from '#/store/texts';
import { StringUtils } from '#/utils/StringUtils';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

const ALL = '';
const NOT_FOUND = 'COD_INSCRICAO_BUSCA_ATIVIDADE_NAO_ENCONTRADA';

/**
 * The second argument replaces the whole state instead of merging it, so an optional field such as
 * tab can't outlive the flow.
 */
function forgetCourses() {
  forgetEnrolment();
  classesQuery.setState(everything, true);
}

/** The catalogue of courses and workshops. */
export default function ListActivities() {
  const navigation = coursesStack.useNavigation();
  const { data: parameters } = useAnswer(onlineSubscriptionsService.getParamsFilter);
  const open = (activity: ActivityItem) => navigation.navigate('activityDetail', { activity });
  useLinkedClass(open);
  // This screen lies below all others of the flow, and closes last.
  useFlowEnd(forgetCourses);

  return (
    <Screen
      ground
      fixed
      left="drawer"
      title={strings.drawerMenu.inscription}
      search={searchFor(classesQuery, 'Qual atividade você procura?')}
    >
      <FilteredList
        query={classesQuery}
        of={classList}
        keyOf={({ turmaId }) => String(turmaId)}
        choice={{
          regions: parameters?.['unidades-grupos'] ?? [],
          onPress: () => navigation.navigate('GenericFilterUnits'),
        }}
        tabs={<Categories all={parameters?.['categorias-subcategorias']} />}
        counted={(_, total) => (total === 1 ? 'atividade disponível' : 'atividades disponíveis')}
        empty={<NothingFound />}
      >
        {(activity) => <ClassCard activity={activity} onPress={() => open(activity)} />}
      </FilteredList>
    </Screen>
  );
}

function Categories({ all = [] }: { all?: { id: Id; descricao: string }[] }) {
  // The query holds undefined for no category, but Tabs needs a value, so ALL stands in here and
  // onChange turns it back into undefined. A change of tab also empties the filters.
  const { tab = ALL } = useStore(classesQuery);
  if (!all.length) return null;
  return (
    <Tabs
      label="Categorias"
      options={[
        { value: ALL, label: 'Todos' },
        ...all.map(({ id, descricao }) => ({ value: String(id), label: StringUtils.capitalize(descricao) })),
      ]}
      value={String(tab)}
      onChange={(chosen) => classesQuery.setState({ tab: chosen || undefined, filters: {} })}
    />
  );
}

/** A link may name a class: it opens once the catalogue has come. */
function useLinkedClass(open: (activity: ActivityItem) => void) {
  const navigation = coursesStack.useNavigation();
  const { classId } = coursesStack.useParams('listActivities');
  // Asks with everything, not with the current query, so that a search or a filter can't hide the
  // linked class.
  const { data = [] } = usePages(classList, everything, !!classId);
  // Full classes are held back in next until "Ver mais". They are added here, so a link to a full
  // class is found too.
  const all = data.flatMap(({ items, next }) => [...items, ...((next as ActivityItem[] | undefined) ?? [])]);
  const linked = classId ? all.find(({ turmaId }) => String(turmaId) === classId) : undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when it was found
  useEffect(() => {
    if (!linked) return;
    // Cleared before opening, otherwise the same link would open the class again. The effect then
    // runs once more with nothing linked and stops at its first line.
    navigation.setParams({ classId: undefined });
    open(linked);
  }, [linked]);
}

function NothingFound() {
  const { title, text } = useScreenText(NOT_FOUND, 'onlineSubscriptionMessages');
  // The message bar has a text code of its own and stays away if that text is empty.
  const more = useScreenText(`${NOT_FOUND}_SAIBA_MAIS`, 'onlineSubscriptionMessages');
  const [hidden, setHidden] = useState(false);
  return (
    <View style={styles.nothing}>
      <Notice feature="courses" title={title} text={text('texto1')} />
      <MessageBar
        visible={!hidden && !!more.text('texto1')}
        text={more.text('texto1')}
        action={more.button('botao')}
        duration={null}
        onHide={() => setHidden(true)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ nothing: { flexGrow: 1, marginBottom: -theme.space.m } });
