/*
 * Shows the outcome of a change of data and offers the ways on from it. The latest request decides
 * which of two texts is looked up, and that text is then filled with the request's values and its
 * time of sending. `Result` gets its content only once both the text record and the request are
 * there. Going back leads to the flow's own screen, not to the steps.
 */
import { useEffect } from 'react';
import { Result } from '#/components/Result';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { useLatestRequest } from '#/contexts/latestRequest';
import { useFlow } from '#/screens/Requests/flows';
import { requestStack } from '#/screens/Requests/requestStack';
import { inRequest } from '#/screens/Requests/showRequestText';
import { queryClient } from '#/services/query';
import { displayForm } from '#/store/displayForm';
import { useScreenText } from '#/store/texts';
import { showOnly } from '#/utils/navigation';
import { orderTime } from '#/utils/orderStatus';
import { routesName } from '#/utils/routesName';

/** The end of a change of data: its number, and when it was sent. */
export default function ConfirmSendOrder() {
  const flow = useFlow();
  const navigation = requestStack.useNavigation();
  const { order } = useLatestRequest();
  // Only 'aceito' counts as success. Every other state, and a request that isn't there yet, shows
  // the text for one under analysis.
  const state = order?.situacao === 'aceito' ? 'SUCESSO' : 'EM_ANALISE';
  const { title, text, record } = useScreenText(`${flow.codes}_${state}`, flow.messages);
  // The empty dependency list runs this once after mounting; without it, each render would mark
  // all queries stale again.
  useEffect(() => {
    // The request may have changed anything that was read before.
    queryClient.invalidateQueries();
  }, []);
  // The organisation may write it in two parts.
  const conteudo1 = `<b>${text('conteudo1')}</b><br/>${text('conteudo2')}`;
  // Takes the first time that is known: that of sending, then that of the answer, then the present
  // moment.
  const sentAt = order?.tsEnviadoAnalise ?? order?.parecer?.tsResposta ?? new Date().toISOString();
  return (
    <Screen
      title="Edição e inclusão de credenciados"
      left="close"
      onBack={() => showOnly(flow.shown.name)}
      foot={
        <>
          <TolvButton
            look="secondary"
            title="VER SOLICITAÇÃO"
            onPress={() => navigation.navigate('RequestDetails')}
          />
          <TolvButton
            look="plain"
            title="IR PARA A PÁGINA INICIAL"
            onPress={() => showOnly(routesName.homePage)}
          />
        </>
      }
    >
      <Result feature="requests" title={title}>
        {[
          record &&
            order &&
            inRequest(displayForm({ ...record, conteudo1 }), order, { $DATA_ENVIO: orderTime(sentAt) }),
        ]}
      </Result>
    </Screen>
  );
}
