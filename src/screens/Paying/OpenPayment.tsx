import { useState } from 'react';
import { BackLock } from '#/components/BackLock';
import { Loading } from '#/components/Loading';
import { Notice } from '#/components/Notice';
import { TolvButton } from '#/components/TolvButton';
import { useRepeated } from '#/contexts/useRepeated';
import type { PaymentOutcome, Payments } from '#/screens/Paying/payOnce';

/** The server is asked again after so many seconds. */
const INTERVAL = 5;

export type WhenUnknown = {
  text: string;
  /** Where the payment will show, if it was made. */
  list: { title: string; onPress: () => unknown };
};

type Props<Paid extends object> = WhenUnknown & {
  payments: Payments<Paid>;
  onOutcome: (outcome: PaymentOutcome<Paid>) => unknown;
  /** The payment was sent from this form, which has asked the server once already. */
  isNew: boolean;
  /** The ways back are closed. */
  staysHere?: boolean;
};

/** Stands in place of the payment form until it is known what became of the last payment. */
export function OpenPayment<Paid extends object>(props: Props<Paid>) {
  const { payments, onOutcome, isNew, staysHere, text, list } = props;
  const [asked, setAsked] = useState(isNew);
  const look = useRepeated(async () => {
    const outcome = await payments.settle();
    setAsked(true);
    if (outcome.step !== 'unknown') await onOutcome(outcome);
  }, INTERVAL);
  if (!asked) return <Loading />;
  return (
    <>
      {staysHere && <BackLock />}
      <Notice
        feature="payments"
        icon="hourglass"
        title="Ainda não sabemos se o pagamento foi feito"
        text={`${text}\n\nEsta tela se atualiza sozinha.`}
        action={{ title: 'Consultar de novo', onPress: look }}
      />
      <TolvButton look="plain" {...list} />
    </>
  );
}
