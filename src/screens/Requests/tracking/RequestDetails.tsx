/*
 * Turns the state of the latest request into lines of rich text and, for some states, a question.
 * The question also decides the foot: with one there are SIM, which opens the navigator for the
 * request, and NÃO; without one there is a single button that leaves. `tell` does the wording and
 * has no state of its own, so the screen follows whatever `useLatestRequest` gives.
 */
import { Answered } from '#/components/Answered';
import { RichText } from '#/components/RichText';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { useLatestRequest } from '#/contexts/latestRequest';
import { useRealm } from '#/contexts/RealmContext';
import { requestStack } from '#/screens/Requests/requestStack';
import { at, kindOfRequest } from '#/screens/Requests/tracking/requestWords';
import { navigatorOf } from '#/screens/Requests/wayOf';
import { escapeHtml } from '#/store/markup';
import { dateUtils } from '#/utils/dateUtils';
import { showOnly } from '#/utils/navigation';
import { orderStrip, type RequestSummary } from '#/utils/orderStatus';
import { routesName } from '#/utils/routesName';
import { theme } from '#/utils/theme';

function tell(order: RequestSummary, name: string): { lines: string[]; question?: string } {
  const { id, tsEnviadoAnalise, tsAtualizacao, tsDevolvido, parecer } = order;
  const number = `<b>Nº do protocolo: ${id}</b>`;
  // Falls back to the last update when no time of sending is recorded.
  const sent = `Enviado em ${at(tsEnviadoAnalise ?? tsAtualizacao, ' , às ')}`;
  // These lines are shown as markup, so the name is escaped; a `<` in it would otherwise be read
  // as a tag.
  const whose = [
    number,
    `Tipo de solicitação: ${kindOfRequest(order)}`,
    `Referente a: ${escapeHtml(name)}`,
    sent,
  ];
  // Built for every state, though only `em_revisao` and `rejeitado` use it. That is why `parecer`
  // needs `?.` here: a request without an opinion passes through too.
  const back = [
    ...(tsDevolvido ? [`Devolvido para revisão em ${at(tsDevolvido, ' às ')}.`] : []),
    `Prazo para entrega da solicitação revisada até ${dateUtils.getDateFormattedISO(parecer?.tsResposta)}.`,
  ];
  switch (order.situacao) {
    case 'novo':
      return {
        lines: [
          'Atenção: 30 dias após a última atualização, caso não seja enviada a solicitação, ela será excluída automaticamente e deve ser criada uma nova.',
        ],
        question: 'Deseja continuar o preenchimento da sua solicitação?',
      };
    case 'em_analise':
      return { lines: [number, sent, 'O prazo para receber a resposta é de até 7 dias.'] };
    // The same `parecer.tsResposta` that `back` words as a deadline is worded here as the time of
    // approval.
    case 'aceito':
      return { lines: [...whose, `Aprovado em: ${at(parecer?.tsResposta, ' , às ')}`] };
    case 'em_revisao':
      return {
        lines: [
          ...whose,
          ...back,
          'Caso não seja revisada e feito um novo envio dentro do prazo a sua solicitação será automaticamente expirada e você deverá criar uma nova.',
          `Motivo da revisão: ${parecer?.detalhe ?? ''}`,
        ],
        question: 'Deseja revisar agora o preenchimento da sua solicitação?',
      };
    case 'rejeitado':
      return { lines: [...whose, ...back, `Motivo da reprovação: ${parecer?.detalhe ?? ''}`] };
    // An unknown or missing state has no lines and no question, so only "OK, ENTENDI" is offered.
    default:
      return { lines: [] };
  }
}

/** How the latest request stands. It can be gone on with from here. */
export default function RequestDetails() {
  const navigation = requestStack.useNavigation();
  const { mainUserLogged } = useRealm();
  const answer = useLatestRequest();
  const { order } = answer;
  // Before there is an order, `{}` stands in for it and falls to the default case.
  const { lines, question } = tell(order ?? {}, mainUserLogged?.nomeDoCredenciado ?? '');
  // With nothing to go back to, it shows the credential list instead, so the button still leads
  // somewhere.
  const back = () => (navigation.canGoBack() ? navigation.goBack() : showOnly(routesName.credentialList));
  const goOn = () => showOnly(navigatorOf(order, routesName.editNavigator));
  // Each line is its own React key, so the lines of one state must differ from each other. An
  // undefined question draws nothing.
  return (
    <Screen
      left="close"
      title={orderStrip(order?.situacao).text || 'Solicitação'}
      onBack={back}
      foot={
        question ? (
          <>
            <TolvButton title="SIM" onPress={goOn} />
            <TolvButton look="plain" title="NÃO" onPress={back} />
          </>
        ) : (
          <TolvButton title="OK, ENTENDI" onPress={back} />
        )
      }
    >
      <Answered query={answer}>
        {() =>
          [...lines, question].map(
            (line) =>
              line && (
                <RichText key={line} style={theme.text.large}>
                  {line}
                </RichText>
              ),
          )
        }
      </Answered>
    </Screen>
  );
}
