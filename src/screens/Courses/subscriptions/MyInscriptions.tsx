import { Screen } from '#/components/Screen';
import { SubscriptionList } from '#/screens/Courses/subscriptions/SubscriptionList';

/** The subscriptions that the filter has chosen. */
export default function MyInscriptions() {
  return (
    <Screen title="Minhas inscrições" ground fixed>
      <SubscriptionList />
    </Screen>
  );
}
