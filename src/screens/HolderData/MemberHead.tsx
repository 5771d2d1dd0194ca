import { StyleSheet, View } from 'react-native';
import { PersonRow } from '#/components/PersonRow';
import { TolvText } from '#/components/tolvText';
import type { credentialListItem } from '#/database/schemas';
import { dateUtils } from '#/utils/dateUtils';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

const { holderView: words } = strings;

/** Photo and name of a member, with the number and the end of their credential. */
export function MemberHead({ member }: { member: credentialListItem }) {
  const { nomeDoCredenciado = '', descricaoDaCredencial, credencial, dataDeValidade } = member.user;
  return (
    <View style={styles.head}>
      <PersonRow photo={member} size={80} name={nomeDoCredenciado} detail={descricaoDaCredencial} />
      <TolvText>{`${words.numberCredencial}: ${credencial}`}</TolvText>
      <TolvText>{`${words.nationalValidity}: ${dateUtils.getDateFormattedISO(dataDeValidade)}`}</TolvText>
    </View>
  );
}

const styles = StyleSheet.create({
  // Takes back the space that `PersonRow` has above it in a list.
  head: { marginTop: -theme.gap },
});
