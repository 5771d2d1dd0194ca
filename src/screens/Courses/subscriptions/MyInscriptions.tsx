/*
 * Shows the subscription list as a screen of its own, searched by `filteredQuery` and so
 * independent of the list's default query.
 */
import { Screen } from '#/components/Screen';
import { SubscriptionList } from '#/screens/Courses/subscriptions/SubscriptionList';
import { filteredQuery } from '#/screens/Courses/subscriptions/subscriptions';

/** The subscriptions that `ClassFilter` leaves. */
export default function MyInscriptions() {
  return (
    <Screen title="Minhas inscrições" ground fixed>
      <SubscriptionList query={filteredQuery} />
    </Screen>
  );
}
