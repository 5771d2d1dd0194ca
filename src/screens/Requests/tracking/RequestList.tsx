/*
 * Shows the latest request as one card, or a notice when there is none. The answer of
 * useLatestRequest drives the screen: Answered deals with the query, and once it has data the card
 * is built from the order's state. The button for deleting appears for the state "novo" alone, and
 * its handler deletes, reads the request again and only then may leave. Both the back action and a
 * successful deletion lead to the same place, the credential list.
 */
import { Answered } from '#/components/Answered';
import { Card } from '#/components/Card';
import { Notice } from '#/components/Notice';
import { PersonRow } from '#/components/PersonRow';
import { Screen } from '#/components/Screen';
import { TolvText } from '#/components/tolvText';
import { showDialog } from '#/contexts/dialogs';
import { useLatestRequest } from '#/contexts/latestRequest';
import { useRealm } from '#/contexts/RealmContext';
import { deleteRequest } from '#/screens/Requests/deleteRequest';
import { refreshRequest } from '#/screens/Requests/presentRequest';
import { requestStack } from '#/screens/Requests/requestStack';
import { at, kindOfRequest } from '#/screens/Requests/tracking/requestWords';
import { showOnly } from '#/utils/navigation';
import { orderStrip, type RequestSummary } from '#/utils/orderStatus';
import { routesName } from '#/utils/routesName';

const hub = () => showOnly(routesName.credentialList);

/**
 * The date shown follows the state, since each state has its own time field. For id 130 in
 * "em_analise" the lines are "Nº do protocolo: 130" and "Enviado em 07/05/2024, às 14h03". A
 * "novo" request gets no number, and states not named here get no lines. The lines double as React
 * keys, so they must differ within one card.
 */
function linesOf({ id, situacao, tsAtualizacao, tsEnviadoAnalise, tsDevolvido }: RequestSummary) {
  const number = `Nº do protocolo: ${id}`;
  if (situacao === 'novo') return [`Última atualização em ${at(tsAtualizacao)}`];
  if (situacao === 'em_analise') return [number, `Enviado em ${at(tsEnviadoAnalise)}`];
  if (situacao === 'em_revisao') return [number, `Devolvido para revisão em ${at(tsDevolvido)}`];
  return [];
}

/** "Solicitações": the latest request. It can be deleted here if it was never sent. */
export default function RequestList() {
  const navigation = requestStack.useNavigation();
  const { credentialList } = useRealm();
  const answer = useLatestRequest();
  const { order } = answer;
  // The first entry of the list stands for the person on the card. It is undefined while the list
  // is missing or empty, hence the empty photo and name further down.
  const [member] = credentialList ?? [];

  const remove = async () => {
    const choice = await showDialog({
      title: 'Atenção',
      messageDescription: 'Deseja confirmar a exclusão do pedido?',
      actionButtonText: 'SIM',
      closeButton: 'NÃO',
    });
    if (choice !== 'action') return;
    const isGone = await deleteRequest(order?.id);
    // Reads the request again whether or not the deletion worked, so a failed one leaves the user
    // here with the current state. Leaving comes after it and depends on isGone.
    await refreshRequest();
    if (isGone) hub();
  };
  return (
    <Screen ground title="Solicitações" onBack={hub}>
      <Answered
        query={answer}
        empty={<Notice feature="requests" text="Você não possui solicitações em andamento" />}
      >
        {() =>
          order && (
            <Card
              state={orderStrip(order.situacao)}
              buttons={[
                {
                  text: 'VER DETALHES',
                  onPress: () => navigation.navigate('RequestDetails'),
                },
                ...(order.situacao === 'novo' ? [{ text: 'EXCLUIR', onPress: remove }] : []),
              ]}
            >
              <PersonRow photo={member ?? {}} size={80} name={member?.user.nomeDoCredenciado ?? ''} />
              <TolvText>{`Tipo de solicitação: ${kindOfRequest(order)}`}</TolvText>
              {linesOf(order).map((line) => (
                <TolvText key={line}>{line}</TolvText>
              ))}
            </Card>
          )
        }
      </Answered>
    </Screen>
  );
}
