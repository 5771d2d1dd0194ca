import { useEffect, useState } from 'react';
import { Loading } from '#/components/Loading';
import { Notice } from '#/components/Notice';
import { followOrder } from '#/screens/TicketPayment/orderEnd';
import { toEvents } from '#/screens/TicketPayment/ticketsStack';

/** In the place of an order that is not open any more, while the person is led to what became of it. */
export function NoOrder() {
  const [isAsked, setIsAsked] = useState(false);
  useEffect(() => {
    followOrder().then(() => setIsAsked(true));
  }, []);
  if (!isAsked) return <Loading />;
  return (
    <Notice
      feature="tickets"
      text="Não há ingressos para pagar."
      action={{ title: 'Ver eventos', onPress: toEvents }}
    />
  );
}
