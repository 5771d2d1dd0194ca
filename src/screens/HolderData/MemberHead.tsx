import { StyleSheet, View } from 'react-native';
import { MemberPhoto } from '#/components/MemberPhoto';
import { TolvText } from '#/components/tolvText';
import type { credentialListItem } from '#/database/schemas';
import { splitName } from '#/screens/HolderData/registeredData';
import { theme } from '#/utils/theme';

/** A member's photo, first name and kind. */
export function MemberHead({ member }: { member: credentialListItem }) {
  const { nomeDoCredenciado, descricaoDaCredencial } = member.user;
  return (
    <View style={styles.head}>
      <MemberPhoto member={member} size={80} />
      <View style={styles.name}>
        <TolvText heading style={theme.text.heading}>
          {splitName(nomeDoCredenciado)[0]}
        </TolvText>
        <TolvText>{descricaoDaCredencial?.replace(/ - Funcionário Tolv/i, '')}</TolvText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: theme.space.m },
  name: { flex: 1 },
});
