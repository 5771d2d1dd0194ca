/*
 * Tells the person that the request was sent, with its number and a text about the answer. The
 * number comes from the route parameter that RequestTerm sets. An effect marks the cached queries
 * as stale and looks up the text in two stages: getBlobCod yields a code, getText the text behind
 * it. Until that arrives, Result has the first text alone.
 */
import { useEffect, useState } from 'react';
import { Result } from '#/components/Result';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { getBlobCod } from '#/screens/Requests/analysisText';
import { useFlow } from '#/screens/Requests/flows';
import { requestStack } from '#/screens/Requests/requestStack';
import { inRequest } from '#/screens/Requests/showRequestText';
import { queryClient } from '#/services/query';
import type { Text } from '#/store/displayForm';
import { getText, useScreenText } from '#/store/texts';
import { dateUtils } from '#/utils/dateUtils';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

/** The end of a renewal and of a first request: its number, and when to expect an answer. */
export default function RequestSent() {
  const { codes, messages, shown } = useFlow();
  // Here order is the id of the request, not the request object that useFilling gives to the
  // steps.
  const { order } = requestStack.useParams('submissionDone');
  const { text } = useScreenText('TELA_CREDENCIAL_TOLV_SOLICITACAO_CREDENCIAMENTO');
  const [expected, setExpected] = useState<Text>();
  useEffect(() => {
    // The request may have changed anything that was read before.
    queryClient.invalidateQueries();
    // If codes were 'ABC', the two candidates would be ABC_SUCESSO_TERCA_QUINTA and
    // ABC_SUCESSO_SEXTA_SEGUNDA.
    const code = `${codes}_SUCESSO`;
    getBlobCod(`${code}_TERCA_QUINTA`, `${code}_SEXTA_SEGUNDA`, { justSent: true })
      .then((cod) => getText(messages, cod))
      .then(setExpected);
  }, [codes, messages]);

  // Going back shares this way out with the second button, so it too ends on the home page.
  const home = () => showOnly(routesName.homePage);
  return (
    <Screen
      title="Envio realizado"
      left="none"
      onBack={home}
      foot={
        <>
          <TolvButton title="Ver solicitação" onPress={() => showOnly(shown.name, shown.params)} />
          <TolvButton look="secondary" title="IR PARA PÁGINA INICIAL" onPress={home} />
        </>
      }
    >
      <Result feature="requests" title={`Protocolo ${order}`}>
        {[
          text('texto1'),
          expected &&
            inRequest(expected, { id: order }, { $DATA_ENVIO: dateUtils.getDate(new Date(), 'dd/MM/yyyy') }),
        ]}
      </Result>
    </Screen>
  );
}
