/*
 * Fills a remote text with the request's data, or with an invitation if there is no request, and
 * shows it above a button named after the request's status.
 */
import { Card } from '#/components/Card';
import { RichText } from '#/components/RichText';
import { TolvButton } from '#/components/TolvButton';
import { fill } from '#/store/displayForm';
import { useScreenText } from '#/store/texts';
import { orderName, orderStatus, type RequestSummary, sentOrSaved } from '#/utils/orderStatus';

/** Invites the member to renew, or shows how their request stands. */
export function RenewBox({
  order,
  onTapped,
}: {
  order: RequestSummary | undefined;
  onTapped: () => unknown;
}) {
  const { text: words } = useScreenText(
    order ? 'COD_CREDENCIAL_NOTIFICACAO_PEDIDO_EM_ABERTO' : 'COD_CREDENCIAL_NOTIFICACAO_RENOVAR',
    'general',
  );
  const time = order ? sentOrSaved(order) : '';
  // When `time` is empty, `time && label` is empty too and 'Envio:' disappears. Otherwise the
  // label says whether the time is that of sending or of the last change.
  const label = order?.tsEnviadoAnalise ? 'Envio:' : 'Última atualização:';
  // Labels without a value are taken out.
  const text = words('texto1')
    .replace(order ? '' : 'Protocolo:', '')
    .replace('Envio:', time && label);
  // `trim` removes the blanks left at the ends by labels that were taken out.
  return (
    <Card title={order && orderName(order)}>
      <RichText>{fill(text, { $PROTOCOLO: order?.id, $DATA_ENVIO: time }).trim()}</RichText>
      <TolvButton title={orderStatus(order?.situacao).label} onPress={onTapped} />
    </Card>
  );
}
