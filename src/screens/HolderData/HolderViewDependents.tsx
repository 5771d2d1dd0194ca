import { useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet } from 'react-native';
import { Failed } from '#/components/Answered';
import { Loading } from '#/components/Loading';
import { Screen } from '#/components/Screen';
import { TolvText } from '#/components/tolvText';
import { useFamilySync } from '#/contexts/familySync';
import { useRealm } from '#/contexts/RealmContext';
import type { credentialListItem } from '#/database/schemas';
import { MemberHead } from '#/screens/HolderData/MemberHead';
import { dateUtils } from '#/utils/dateUtils';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

const words = strings.holderView;

/** The members of the family group; a card leads to the registered data. */
export default function HolderViewDependents() {
  const navigation = useNavigation();
  const { credentialList } = useRealm();
  const family = useFamilySync();
  return (
    <Screen left="drawer" title={words.titleHeader}>
      {credentialList?.map((member) => (
        <AvatarTolvCard
          key={member.user.credencial}
          member={member}
          onPress={() =>
            navigation.navigate(routesName.holderView.holderViewDetail, { dependent: member.user })
          }
        />
      ))}
      {!credentialList?.length &&
        (family.error ? <Failed error={family.error} retry={family.refetch} /> : <Loading />)}
    </Screen>
  );
}

type CardProps = { member: credentialListItem; onPress: () => void };

/** One member: photo, first name, kind, number and validity. */
export function AvatarTolvCard({ member, onPress }: CardProps) {
  const { user } = member;
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <MemberHead member={member} />
      <TolvText>{`${words.numberCredencial}: ${user.credencial}`}</TolvText>
      <TolvText>{`${words.nationalValidity}: ${dateUtils.getDateFormattedISO(user.dataDeValidade)}`}</TolvText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: theme.space.xs,
    padding: theme.space.m,
    borderRadius: theme.radius.card,
    backgroundColor: theme.colors.surface,
  },
  pressed: { opacity: 0.7 },
});
