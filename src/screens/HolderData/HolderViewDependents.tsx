/*
 * Lists the members from the local credential list while `useFamilySync` reports how fetching them
 * went. Pressing a card hands that member's `user` to the detail screen as `dependent`.
 */
import { useNavigation } from '@react-navigation/native';
import { Unanswered } from '#/components/Answered';
import { Card } from '#/components/Card';
import { Outdated } from '#/components/Outdated';
import { Screen } from '#/components/Screen';
import { featureFlags } from '#/config';
import { useFamilySync } from '#/contexts/familySync';
import { useRealm } from '#/contexts/RealmContext';
import { MemberHead } from '#/screens/HolderData/MemberHead';
import { MoreOptions } from '#/screens/HolderData/MoreOptions';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';

/** The family, a card for each member. A card opens their registered data. */
export default function HolderViewDependents() {
  const navigation = useNavigation();
  const { credentialList } = useRealm();
  const family = useFamilySync();
  // A failed sync doesn't hide members that are already there: they stay, with `Outdated` above
  // them offering another try. With an empty or absent list, `Unanswered` takes the place of the
  // cards and shows the state of the query.
  return (
    <Screen ground left="drawer" title={strings.holderView.titleHeader}>
      {!!credentialList?.length && family.error && <Outdated retry={family.refetch} />}
      {credentialList?.map((member) => (
        <Card
          key={member.user.credencial}
          onPress={() => navigation.navigate(routesName.holderViewDetail, { dependent: member.user })}
        >
          <MemberHead member={member} />
        </Card>
      ))}
      {!credentialList?.length && <Unanswered query={family} />}
      {featureFlags.ATIVAR_FLUXO_EDICAO && <MoreOptions />}
    </Screen>
  );
}
