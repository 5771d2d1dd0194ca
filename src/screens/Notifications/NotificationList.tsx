/*
 * Shows the notifications page by page, narrowed to the subjects in the filter store, with a note
 * on the consent at the foot. The server knows nothing of the filter: it is applied to the rows
 * loaded so far, so further pages are asked for by scrolling and also by an effect when few rows
 * are left. Getting the focus starts the list again from its first page, except right after a
 * filter was applied.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { Answered } from '#/components/Answered';
import { Loading } from '#/components/Loading';
import { Notice } from '#/components/Notice';
import { Plate } from '#/components/Plate';
import { RichText } from '#/components/RichText';
import { Screen } from '#/components/Screen';
import { TolvTextButton } from '#/components/TolvTextButton';
import { TolvText } from '#/components/tolvText';
import { useRealm } from '#/contexts/RealmContext';
import { FlatList } from '#/platform/FlatList';
import { filterBySubject, subjects, useNotificationFilter } from '#/screens/Notifications/subjects';
import { PAGE, useNotifications } from '#/screens/Notifications/useNotifications';
import type { NotificationItem } from '#/services/notifications';
import { colors } from '#/utils/colors';
import { dateUtils } from '#/utils/dateUtils';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

const { notification: words } = strings;

export default function NotificationList() {
  const navigation = useNavigation();
  const { items, error, reload, hasNextPage, isFetching, isFetchNextPageError, fetchNextPage } =
    useNotifications();
  const { chosen } = useNotificationFilter();
  const shown = items && filterBySubject(items, chosen);

  // An effect event sees the latest `reload` without being a dependency. As a dependency, `reload`
  // is a new function on each render, so the focus effect would run again after each one and keep
  // reloading.
  const arrive = useEffectEvent(() => {
    // Coming back from the filter shows what is there already. Otherwise the list is read anew.
    const { applied } = useNotificationFilter.getState();
    // Taken back at once, so that it counts for one return; the next focus reloads again.
    if (applied) useNotificationFilter.setState({ applied: false });
    else reload();
  });
  useFocusEffect(useCallback(() => arrive(), []));

  // The list calls this again whenever its foot changes. After a failure only "Tentar novamente" reads on.
  const more = () => {
    // `isFetching` matters because `fetchNextPage` by default cancels a fetch that is under way,
    // and the effect below may call this after any render.
    if (hasNextPage && !isFetching && !error) fetchNextPage();
  };
  // A filter may leave too few rows to scroll to the end, which would load more.
  const isShort = !!shown && shown.length < PAGE;
  // Without a dependency list this runs after each render, so a page that adds no fitting row
  // leads on to the next. If a filter leaves 2 of 10 rows, 2 < 10 asks for another page, until 10
  // rows fit or no page is left.
  useEffect(() => {
    if (isShort) more();
  });

  // An empty list is handed on only when no page remains; before that `data` is undefined, so the
  // notice for an empty list does not come too early. After a failed further page, trying again
  // asks for that page and keeps the rows; after other failures it reloads.
  return (
    <Screen left="drawer" title={words.title} fixed foot={<ConsentNote />}>
      <View style={styles.filter}>
        <TolvTextButton
          text={words.filter + (chosen.length ? ` (${chosen.length})` : '')}
          onPress={() => navigation.navigate(routesName.notificationFilter)}
        />
      </View>
      <Answered
        query={{
          data: shown?.length || !hasNextPage ? shown : undefined,
          error,
          isFetching,
          refetch: isFetchNextPageError ? fetchNextPage : reload,
        }}
        empty={<Notice icon="bell" text="Nenhuma notificação por aqui." />}
      >
        {(all) => (
          <FlatList
            // After another choice in the filter the list begins at the top.
            key={chosen.join()}
            tabIndex={0}
            data={all}
            keyExtractor={({ id }) => String(id)}
            renderItem={({ item }) => <Row item={item} />}
            onEndReached={more}
            onEndReachedThreshold={0.2}
            ListFooterComponent={isFetching ? <Loading /> : undefined}
          />
        )}
      </Answered>
    </Screen>
  );
}

function Row({ item }: { item: NotificationItem }) {
  // A code that belongs to no subject gets the bell and the title "Aviso". `visualizada` is as the
  // server sent it, before the page was marked as read, so the dot for unread stays until the page
  // is read again.
  const subject = subjects.find(({ codes }) => codes.includes(item.tipoDeNotificacao));
  return (
    <View style={styles.row}>
      <View style={styles.head}>
        <Plate size={40} feature={subject?.feature} icon={subject ? undefined : 'bell'} />
        <View style={styles.title}>
          <TolvText style={!item.visualizada && theme.text.strong}>{subject?.title ?? 'Aviso'}</TolvText>
          <TolvText style={styles.date}>{dateUtils.getDateMillis(item.dataDeCriacaoEmMillis)}</TolvText>
        </View>
        {!item.visualizada && <View style={styles.unread} role="img" aria-label="Não lida" />}
      </View>
      <RichText>{item.conteudo}</RichText>
    </View>
  );
}

/** Says whether the person has allowed notifications. */
function ConsentNote() {
  const navigation = useNavigation();
  const consents = useRealm().mainUserLogged?.autorizacaoContato;
  const changed = dateUtils.getDateFormattedWithHour(consents?.dataAtualizacao);
  if (consents?.push) return <TolvText style={theme.text.small}>{words.footerNotificationEnabled}</TolvText>;
  // Without a date the sentence below would lack its end, so nothing is shown.
  if (!changed) return null;
  return (
    <View>
      <TolvText style={theme.text.small}>{`${words.footerNotificationDisabled}${changed}`}</TolvText>
      <TolvTextButton
        text={words.footerNotificationDisabledLink}
        onPress={() => navigation.navigate(routesName.notificationSetup)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  filter: { alignItems: 'flex-end', paddingHorizontal: theme.space.m },
  row: { gap: theme.space.s, padding: theme.space.m, borderBottomWidth: 1, borderColor: theme.colors.line },
  head: { flexDirection: 'row', alignItems: 'center', gap: theme.gap },
  title: { flex: 1 },
  date: { ...theme.text.small, color: theme.colors.muted },
  unread: { width: 12, height: 12, borderRadius: 6, backgroundColor: colors.badge },
});
