import { StyleSheet, View } from 'react-native';
import { PersonRow } from '#/components/PersonRow';
import { TolvText } from '#/components/tolvText';
import type { credentialListItem } from '#/database/schemas';
import { dateUtils } from '#/utils/dateUtils';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

const { holderView: words, credentialDetails: kinds } = strings;

/** Whose data these are: photo, name, and what the credential says. */
export function MemberHead({ member }: { member: credentialListItem }) {
  const { nomeDoCredenciado = '', ehTitular, credencial, dataDeValidade } = member.user;
  return (
    <View style={styles.head}>
      <PersonRow
        photo={member}
        size={80}
        name={nomeDoCredenciado}
        detail={ehTitular ? kinds.holder : kinds.dependent}
      />
      <TolvText>{`${words.numberCredencial}: ${credencial}`}</TolvText>
      <TolvText>{`${words.nationalValidity}: ${dateUtils.getDateFormattedISO(dataDeValidade)}`}</TolvText>
    </View>
  );
}

const styles = StyleSheet.create({
  // The row brings the room that it needs among others.
  head: { marginTop: -theme.gap },
});
