/*
 * Lists five ways on from a purchase. Three lead to screens about the order and pass its number
 * along; two open the guide with the code of the text to read. Which rows there are and their
 * order is fixed here, and the loaded record gives them their words.
 */
import { Row } from '#/components/Row';
import { Rows } from '#/components/Rows';
import { Screen } from '#/components/Screen';
import { purchaseStack } from '#/screens/Tickets/purchaseStack';
import { useScreenText } from '#/store/texts';

type Option = { id: string; texto: string };

/** What can be done with a purchase, and what one should know about it. */
export default function Help() {
  const navigation = purchaseStack.useNavigation();
  const { order } = purchaseStack.useParams('help');
  const { record } = useScreenText('TELA_BILHETERIA_MEUS_INGRESSOS_MENU_AJUDA', 'ticketScreens');
  const options = (record?.opcoes ?? []) as Option[];
  // The id must match one in `opcoes`. Without a match, or before the record is there, the row
  // stays and works but its text is empty.
  const row = (id: string, onPress: () => void) => (
    <Row key={id} text={options.find((option) => option.id === id)?.texto ?? ''} onPress={onPress} />
  );
  const explain = (cod: string) => () => navigation.navigate('ticketGuide', { cod });
  return (
    <Screen left="close" title="Ajuda" onBack={navigation.goBack}>
      <Rows>
        {row('detalheCompra', () => navigation.navigate('PurchaseDetailsScreen', { order }))}
        {row('baixarIngressos', () => navigation.navigate('DownloadTicketsScreen', { order }))}
        {row('devolucaoIngressos', () => navigation.navigate('ReturnOfTicketsScreen', { order }))}
        {row('restricaoRevenda', explain('TELA_BILHETERIA_MEUS_INGRESSOS_RESTRICAO_REVENDA'))}
        {row('usoEticket', explain('TELA_BILHETERIA_MEUS_INGRESSOS_USO_E_TICKET'))}
      </Rows>
    </Screen>
  );
}
