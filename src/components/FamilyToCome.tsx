import { Unanswered } from '#/components/Answered';
import { Screen } from '#/components/Screen';
import { useFamilySync } from '#/contexts/familySync';

/** In the place of what needs the family's records, for as long as there are none, as after a first log-in. */
export function FamilyToCome({ title }: { title?: string }) {
  const family = useFamilySync();
  return (
    <Screen title={title}>
      <Unanswered query={family} />
    </Screen>
  );
}
