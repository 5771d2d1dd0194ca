/*
 * Shows the term, takes the acceptance and sends the request. The term is fetched through
 * useAnswer, and the tick box is drawn together with it. send asks for confirmation, submits, and
 * then either reports the failure or resets the stack to submissionDone with the id of the
 * request. Next does not go through useStepSave here, which supplies just onLater and its busy
 * state.
 */
import { useState } from 'react';
import { Answered } from '#/components/Answered';
import { CheckBox } from '#/components/form/CheckBox';
import { RichText } from '#/components/RichText';
import { useFilling } from '#/screens/Requests/filling';
import { messageOf, useFlow, useFlowText } from '#/screens/Requests/flows';
import { requestStack } from '#/screens/Requests/requestStack';
import { showRequestText, yesOrNo } from '#/screens/Requests/showRequestText';
import { RequestStep } from '#/screens/Requests/steps/RequestStep';
import { sendRequest } from '#/screens/Requests/steps/sendRequest';
import { useStepSave } from '#/screens/Requests/steps/useStepSave';
import { tellFailure } from '#/screens/Requests/tellFailure';
import { publicAddress } from '#/services/publicAddress';
import { useAnswer } from '#/services/query';
import { fetchRenewalTerm } from '#/store/terms';

const step = 'TERMO_CIENCIA';

/** The last step: the holder accepts the term, and the request is sent. */
export default function RequestTerm() {
  const flow = useFlow();
  const { order } = useFilling();
  const navigation = requestStack.useNavigation();
  const { text } = useFlowText(`DADOS_${step}`);
  const agreement = useFlowText(`DADOS_${step}_ACEITE`);
  const term = useAnswer(fetchRenewalTerm);
  // React runs the initialiser once, at the first render, so later renders reuse the result and
  // send awaits it when the request goes out.
  const [address] = useState(publicAddress);
  const [accepted, setAccepted] = useState(false);
  const [sending, setSending] = useState(false);
  const { busy, onLater } = useStepSave({ step });

  const send = async () => {
    const isReady = accepted && !!term.data;
    const text = await messageOf(flow, `DADOS_${step}_${isReady ? 'CONFIRMACAO' : 'NAO_ACEITE'}`);
    const question = isReady ? { ...yesOrNo, ...text } : text;
    // A message is shown in both cases. When not ready, the method ends here whatever is pressed;
    // when ready, it goes on only for 'action', so turning the question down sends nothing.
    if ((await showRequestText(question, order)) !== 'action' || !isReady) return;
    setSending(true);
    const answer = await sendRequest(order, await address);
    setSending(false);
    // After a refusal the stack and the tick stay as they were, so the person can press Next
    // again.
    if (answer.kind !== 'accepted') return tellFailure(answer);
    // Back does not lead into the steps of a request that was sent.
    navigation.reset({
      index: 0,
      routes: [{ name: 'submissionDone', params: { order: order.id! } }],
    });
  };
  return (
    <RequestStep title="Termo de aceite" step={step} busy={busy || sending} onNext={send} onLater={onLater}>
      <RichText>{text('texto1')}</RichText>
      <Answered query={term}>
        {(html) => (
          <>
            <RichText>{html}</RichText>
            <CheckBox label={agreement.text('texto1')} checked={accepted} onChange={setAccepted} />
          </>
        )}
      </Answered>
    </RequestStep>
  );
}
