/*
 * Groups fees by family member and draws a card for each, headed by photo and name. `familyFees`
 * matches the fees with the credentials from the Realm context; what stands in each fee's row is
 * left to the caller's `children` function. `FeeWords` gives the usual text for such a row and can
 * be used on its own.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MemberPhoto } from '#/components/MemberPhoto';
import { Rows } from '#/components/Rows';
import { TolvText } from '#/components/tolvText';
import { useRealm } from '#/contexts/RealmContext';
import { familyFees } from '#/screens/Payments/familyFees';
import type { PendingCourse } from '#/services/payments';
import { dateUtils } from '#/utils/dateUtils';
import { money } from '#/utils/money';
import { theme } from '#/utils/theme';

type Props = { fees: PendingCourse[]; children: (fee: PendingCourse) => ReactNode };

/** The fees, with a card for each member of the family. */
export function FeesByMember({ fees, children }: Props) {
  const { credentialList } = useRealm();
  // `member` may be missing for a group. Its fees are still shown then, with an empty object for
  // the photo and no name in the heading.
  return familyFees(fees, credentialList ?? []).map(({ credential, member, fees: own }) => (
    <Rows key={credential} card>
      <View style={styles.head}>
        <MemberPhoto member={member ?? {}} size={56} />
        <TolvText heading style={styles.name}>
          {member?.user.nomeDoCredenciado ?? member?.user.nome}
        </TolvText>
      </View>
      {own.map((fee) => (
        <View key={fee.id}>{children(fee)}</View>
      ))}
    </Rows>
  ));
}

/**
 * A fee without `nome` leaves that line empty, as `?.` skips the upper-casing; the other lines are
 * still drawn.
 */
export function FeeWords({ fee }: { fee: PendingCourse }) {
  return (
    <View style={styles.words}>
      <TolvText style={theme.text.strong}>{fee.nome?.toUpperCase()}</TolvText>
      <TolvText>{fee.uo_nome}</TolvText>
      <TolvText>{`Valor: ${money(fee.valor)}`}</TolvText>
      <TolvText>{`Vencimento: ${dateUtils.getDateStringFormatted(fee.dt_vencimento, 'dd MMM yyy')}`}</TolvText>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: theme.gap, paddingVertical: theme.gap },
  name: { ...theme.text.name, flex: 1 },
  words: { flexGrow: 1, flexShrink: 1 },
});
