/*
 * Covers the bar code of an expired credential with a notice and, for the member's own, offers the
 * next step. The button's words follow from three things: a term to accept, a stored mark that one
 * was accepted, and the state of the request. The step itself is the caller's `onTapped`.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TolvTextButton } from '#/components/TolvTextButton';
import { TolvText } from '#/components/tolvText';
import type { Person } from '#/database/person';
import { keyValue } from '#/platform/keyValue';
import { useStatusTag } from '#/screens/Credential/useStatusTag';
import { keyStorage } from '#/utils/keyStorage';
import { orderName, orderStatus, type RequestSummary } from '#/utils/orderStatus';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

type Props = {
  user: Person;
  order: RequestSummary | undefined;
  /** Whether the member has a term to accept; undefined until the server has answered. */
  hasTerm: boolean | undefined;
  onTapped: () => unknown;
};

/** The red band over an expired credential. On the member's own it has a button that leads on. */
export function ExpirationStripe({ user, order, hasTerm, onTapped }: Props) {
  const tag = useStatusTag();
  const own = !!user.ehPrincipal;
  const [accepted, setAccepted] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: read again when the term is gone: it may have been accepted
  useEffect(() => {
    // The mark is a date while it is set and an empty string once `CredentialCard` has cleared it,
    // so `!!at` is false for a cleared or missing one. As the reading is asynchronous, the first
    // render counts as not accepted.
    keyValue.get(keyStorage.orderTermAccepted).then((at) => setAccepted(!!at));
  }, [hasTerm]);

  // A request that is 'aceito' is treated like none: neither its name nor its state is shown.
  const open = order?.situacao === 'aceito' ? undefined : order;
  const state = orderStatus(open?.situacao).next === 'renew' ? 'RENOVAR' : open?.situacao;
  // The order of the cases matters. A waiting term comes before an earlier acceptance, and both
  // come before the request's own state. With `hasTerm` true and a mark stored, the action is
  // 'TERMO_PENDENTE'; with `hasTerm` false and the mark stored, it is 'TERMO_ACEITO'.
  const action = hasTerm ? 'TERMO_PENDENTE' : accepted ? 'TERMO_ACEITO' : state;
  // The button waits until `hasTerm` is known, or its words could change under the user's finger.
  // The request's name does not wait, since undefined counts there as no term.
  return (
    <View style={styles.band}>
      <View style={styles.words}>
        <TolvText style={styles.text}>{strings.exhibition.expiredText}</TolvText>
        {own && open && !hasTerm && !accepted && <TolvText style={styles.order}>{orderName(open)}</TolvText>}
      </View>
      {own && hasTerm !== undefined && (
        <TolvTextButton text={tag(action)} onPress={onTapped} style={styles.action} />
      )}
    </View>
  );
}

/**
 * Spread after the text styles below, so that its colour wins over one they may bring.
 */
const white = { color: theme.colors.white };

const styles = StyleSheet.create({
  band: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'space-between',
    columnGap: theme.gap,
    minHeight: theme.touch,
    marginHorizontal: theme.gap,
    paddingHorizontal: theme.gap,
    borderRadius: theme.radius.field,
    backgroundColor: theme.colors.bad,
  },
  words: { flexShrink: 1 },
  text: { ...theme.text.strong, ...white },
  order: { ...theme.text.small, ...white },
  action: { ...theme.text.strong, ...white, textTransform: 'uppercase' },
});
