/*
 * Lets the holder fill in address and contacts and saves them as one step of the request.
 * `useContactForm` starts from the holder in the request, and `useStepSave` ties its check and its
 * values to the frame that `RequestStep` draws.
 */
import { RichText } from '#/components/RichText';
import { changeHolder } from '#/screens/Requests/changeRequest';
import { useFilling } from '#/screens/Requests/filling';
import { useFlowText } from '#/screens/Requests/flows';
import { ContactForm } from '#/screens/Requests/steps/ContactForm';
import { RequestStep } from '#/screens/Requests/steps/RequestStep';
import { useContactForm } from '#/screens/Requests/steps/useContactForm';
import { useStepSave } from '#/screens/Requests/steps/useStepSave';

const step = 'CONTATO';

/** Where the holder lives, and how to reach them. */
export default function ContactStep() {
  const { order } = useFilling();
  const { text } = useFlowText('CONTATOS');
  const { form, toPerson } = useContactForm(order.pedido.titular);
  const ways = useStepSave({
    step,
    check: form.check,
    // Builds on the request handed in at saving, not on the `order` of this render.
    fill: (held) => changeHolder(held, toPerson()),
  });
  return (
    <RequestStep title="Contato" step={step} {...ways}>
      <RichText>{text('texto1')}</RichText>
      <ContactForm form={form} />
    </RequestStep>
  );
}
