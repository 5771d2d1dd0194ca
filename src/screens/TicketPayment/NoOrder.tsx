import { useEffect, useState } from 'react';
import { Loading } from '#/components/Loading';
import { Notice } from '#/components/Notice';
import { tellIfEnded } from '#/screens/TicketPayment/orderEnd';
import { toEvents } from '#/screens/TicketPayment/ticketsStack';

/** Stands where the open order would, when there is none: finds out what became of it, and tells. */
export function NoOrder() {
  const [isAsked, setIsAsked] = useState(false);
  useEffect(() => {
    tellIfEnded().then(() => setIsAsked(true));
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
