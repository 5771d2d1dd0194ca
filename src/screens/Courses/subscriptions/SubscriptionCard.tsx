/*
 * Turns one subscription into a card with its state, its facts and the buttons that its situation
 * allows. State, reason and price are derived from the subscription at each render, so the card
 * holds no state and follows the list when that is read again. Pressing the card does the same as
 * its first button; the others explain the reason, open the fees or start the cancelling.
 */
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/Card';
import { MemberPhoto } from '#/components/MemberPhoto';
import { madeAt } from '#/components/OrderCard';
import { TolvText } from '#/components/tolvText';
import { showWords } from '#/contexts/askInWords';
import { useRealm } from '#/contexts/RealmContext';
import { ClassTimes } from '#/screens/Courses/ClassTimes';
import { UNPAID } from '#/screens/Courses/codes';
import { coursesStack } from '#/screens/Courses/coursesStack';
import { cancelSubscription } from '#/screens/Courses/subscriptions/cancelSubscription';
import { priceOf } from '#/screens/Courses/subscriptions/history';
import { showFees } from '#/screens/Courses/subscriptions/showPayments';
import { reasonOf, situationOf } from '#/screens/Courses/subscriptions/situations';
import type { SubscriptionItem } from '#/services/onlineSubscriptions';
import { theme } from '#/utils/theme';
import { unitName } from '#/utils/unitName';

export function SubscriptionCard({ subscription }: { subscription: SubscriptionItem }) {
  const navigation = coursesStack.useNavigation();
  const { credentialList } = useRealm();
  const { id, turmaId, credencial, situacao, cursoTitulo, unidadeNome } = subscription;
  const { turmaPeriodo, turmaDias, data, observacoes, permiteCancelamento } = subscription;
  // Stays undefined if no member has this `credencial`. The card then shows no photo or name, and
  // the question before cancelling names nobody.
  const member = credentialList?.find(({ user }) => user.credencial === credencial);
  const name = member?.user.nomeDoCredenciado;
  const price = priceOf(subscription);
  const reason = reasonOf(subscription);
  // Both parts are needed. A 'liberado' subscription without a begun payment has the reason
  // `UNPAID` and gets "PAGAR". With a begun 'BOLETO' the reason is `UNPAID` plus "_BOLETO", so
  // "Saiba mais" stands there instead, since that fee is no longer listed among those to pay. A
  // 'pendente' one gets "Saiba mais" even if its reason is plain `UNPAID`.
  const isPayable = situacao === 'liberado' && reason === UNPAID;
  // The detail screen needs both: `id` to read the subscription and `turmaId` to read its class.
  const open = () => navigation.navigate('myInscriptionDetail', { id, turmaId });
  return (
    <Card
      onPress={open}
      state={situationOf(subscription)}
      number={id ? `Nº pedido ${id}` : undefined}
      title={cursoTitulo}
      lines={[unitName(unidadeNome)]}
      buttons={[
        { text: 'VER DETALHES', onPress: open },
        ...(reason && !isPayable
          ? [{ text: 'Saiba mais', onPress: () => showWords(['onlineSubscriptionMessages', reason]) }]
          : []),
        ...(isPayable ? [{ text: 'PAGAR', onPress: showFees }] : []),
        ...(permiteCancelamento
          ? [{ text: 'CANCELAR', onPress: () => cancelSubscription(subscription, name) }]
          : []),
      ]}
    >
      {!!(turmaPeriodo || turmaDias) && <ClassTimes>{turmaPeriodo || turmaDias}</ClassTimes>}
      {member && (
        <View style={styles.person}>
          <MemberPhoto member={member} size={56} />
          <TolvText style={styles.name}>{name}</TolvText>
        </View>
      )}
      {price && <TolvText>{price}</TolvText>}
      {!!observacoes && <TolvText>{observacoes}</TolvText>}
      {!!data && <TolvText style={styles.made}>{`Compra em ${madeAt(data)}`}</TolvText>}
    </Card>
  );
}

const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: theme.gap },
  name: { ...theme.text.strong, flex: 1 },
  made: { ...theme.text.small, color: theme.colors.muted },
});
