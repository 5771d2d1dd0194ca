import { Unanswered } from '#/components/Answered';
import { Screen } from '#/components/Screen';
import { useFamilySync } from '#/contexts/familySync';

/** In the place of a booking for as long as nobody knows who belongs to the family, as after a first log-in. */
export function FamilyToCome({ title }: { title?: string }) {
  const family = useFamilySync();
  return (
    <Screen title={title}>
      <Unanswered query={family} />
    </Screen>
  );
}
