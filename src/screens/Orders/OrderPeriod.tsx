import { PeriodScreen } from '#/components/PeriodScreen';
import { ordersStack } from '#/screens/Orders/ordersStack';
import { queries } from '#/screens/Orders/queries';

/** The days whose tickets or courses are listed. */
export default function OrderPeriod() {
  const { of } = ordersStack.useParams('periodFilterScreen');
  return <PeriodScreen query={queries[of]} />;
}
