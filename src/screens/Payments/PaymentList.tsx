/*
 * Draws the menu from the remote file paymentMenu, in the order of that file, and leads from its
 * entries to screens of this stack. The file decides which rows there are, while the table here
 * only adds a route and an icon to the ids it knows. Opening the menu also refreshes the payment
 * options and checks the visitor.
 */
import { useEffect } from 'react';
import type { IconName } from '#/components/Icon';
import { Loading } from '#/components/Loading';
import { Row } from '#/components/Row';
import { Rows } from '#/components/Rows';
import { Screen } from '#/components/Screen';
import { checkVisitor } from '#/contexts/visitorManager';
import { toast } from '#/platform/toast';
import { refreshPaymentOptions } from '#/screens/Paying/paymentOptions';
import { paymentStack } from '#/screens/Payments/paymentStack';
import { useRemoteFile } from '#/store/useRemoteFile';
import { strings } from '#/utils/strings';

/** Where the entries lead that the organisation's menu file lists. */
const places: Record<string, { route: 'nextPayment' | 'allPayments' | 'paymentMethods'; icon: IconName }> = {
  PENDENTE: { route: 'nextPayment', icon: 'calendar-days' },
  TODOS: { route: 'allPayments', icon: 'receipt-text' },
  FORMA_DE_PAGAMENTO: { route: 'paymentMethods', icon: 'credit-card' },
};

/** The menu of "Pagamentos". */
export default function PaymentList() {
  const navigation = paymentStack.useNavigation();
  const menu = useRemoteFile('paymentMenu');
  // The empty list makes this run once per mount and not again when the menu file arrives.
  useEffect(() => {
    refreshPaymentOptions();
    checkVisitor();
  }, []);
  return (
    <Screen left="drawer" title={strings.drawerMenu.payment}>
      {!menu && <Loading />}
      <Rows>
        {menu?.map(({ id, tipo }) => {
          // Undefined for an id that the table lacks. Its row still shows, without an icon, and a
          // tap only toasts its tipo.
          const place = places[id];
          return (
            <Row
              key={id}
              feature="payments"
              icon={place?.icon}
              text={tipo.toUpperCase()}
              onPress={() => (place ? navigation.navigate(place.route) : toast(tipo))}
            />
          );
        })}
      </Rows>
    </Screen>
  );
}
