import { Unanswered } from '#/components/Answered';
import { Screen } from '#/components/Screen';
import { useFamilySync } from '#/contexts/familySync';

/** A whole screen, for one that needs the family's records before they have been read, as after the first log-in. */
export function FamilyToCome({ title }: { title?: string }) {
  const family = useFamilySync();
  return (
    <Screen title={title}>
      <Unanswered query={family} />
    </Screen>
  );
}
