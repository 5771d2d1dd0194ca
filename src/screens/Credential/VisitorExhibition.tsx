import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Failed } from '#/components/Answered';
import { Card } from '#/components/Card';
import { showDialog } from '#/components/dialogs';
import { Loading } from '#/components/Loading';
import { Notice } from '#/components/Notice';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { useOpenOrder, useScienceTerm } from '#/contexts/openOrder';
import { useRealm } from '#/contexts/RealmContext';
import { useParams } from '#/contexts/useParams';
import { checkVisitor } from '#/contexts/visitorManager';
import { TermBox } from '#/screens/Credential/TermBox';
import { useStatusTag } from '#/screens/Credential/useStatusTag';
import { fill } from '#/store/displayForm';
import { getBlobScreens, getBlobSelfAccreditationMessage, useScreenText } from '#/store/texts';
import { type OpenOrder, orderName, orderStatus, orderTime, orderValues } from '#/utils/orderStatus';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** `orientationShow`: tells first how a request goes on. */
      visitorExhibition: { orientationShow?: boolean } | undefined;
    }
  }
}

async function tellHowItGoesOn() {
  const { titulo = '', messageDescription = '' } = await getBlobScreens(
    'TELA_CREDENCIAL_TOLV_SOLICITACAO_CREDENCIAMENTO',
  );
  await showDialog({ title: titulo, messageDescription });
}

/** The way to a credential: the request is begun, or filled in where it was left. */
function useAskForCredential() {
  const navigation = useNavigation();
  return () => navigation.navigate(routesName.selfAccreditationNavigator.navigatorName);
}

/** What a visitor sees in the place of a credential: a term to accept, a request on its way, or how to get one. */
export default function VisitorExhibition() {
  const askForCredential = useAskForCredential();
  const { order, isPending, error, refetch } = useOpenOrder();
  const scienceTerm = useScienceTerm();
  const [termOpen, setTermOpen] = useState(false);
  const { title, text } = useScreenText('TELA_CREDENCIAL_VISITANTE');
  const { orientationShow } = useParams(routesName.visitorExhibition);
  useEffect(() => {
    checkVisitor();
    if (orientationShow) tellHowItGoesOn();
  }, [orientationShow]);

  const { term } = scienceTerm;
  return (
    <Screen ground left="drawer" title="Credencial Tolv">
      {isPending || scienceTerm.isPending ? (
        <Loading />
      ) : term ? (
        <TermBox inVisitor term={term} open={termOpen} setOpen={setTermOpen} />
      ) : order ? (
        <Request order={order} />
      ) : error && (error.kind === 'noAnswer' || error.status >= 500) ? (
        <Failed error={error} retry={refetch} />
      ) : (
        <Notice
          feature="credential"
          title={title}
          text={text('texto1')}
          action={{ title: strings.drawerMenu.selfAccreditation, onPress: askForCredential }}
        />
      )}
    </Screen>
  );
}

function Request({ order }: { order: OpenOrder }) {
  const askForCredential = useAskForCredential();
  const { mainUserLogged: user } = useRealm();
  const state = useStatusTag()(order.situacao);
  const { accreditation, next } = orderStatus(order.situacao);

  const tell = async (cod: string) => {
    const message = await getBlobSelfAccreditationMessage(cod);
    const choice = await showDialog({
      title: message.titulo ?? '',
      messageDescription: fill(message.messageDescription ?? '', orderValues(order), true),
      actionButtonText: 'Continuar',
    });
    if (choice === 'action' && next === 'fill') askForCredential();
  };

  return (
    <Card
      title={orderName(order)}
      lines={[user?.nome, 'Titular', `Protocolo ${order.id}`, `Envio ${orderTime(order.tsAtualizacao)}`]}
    >
      {accreditation ? (
        <TolvButton title={state} onPress={() => tell(accreditation)} />
      ) : (
        <TolvText style={theme.text.name}>{state}</TolvText>
      )}
    </Card>
  );
}
