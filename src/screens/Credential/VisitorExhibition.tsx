import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Failed } from '#/components/Answered';
import { showDialog } from '#/components/dialogs';
import { Loading } from '#/components/Loading';
import { RichText } from '#/components/RichText';
import { Screen } from '#/components/Screen';
import { TolvTextButton } from '#/components/TolvTextButton';
import { TolvText } from '#/components/tolvText';
import { useOpenOrder, useScienceTerm } from '#/contexts/openOrder';
import { useRealm } from '#/contexts/RealmContext';
import { useParams } from '#/contexts/useParams';
import { checkVisitor } from '#/contexts/visitorManager';
import { orderTime, orderValues } from '#/screens/Credential/renewalAction';
import { TermBox } from '#/screens/Credential/TermBox';
import { useStatusTag } from '#/screens/Credential/useStatusTag';
import { fill } from '#/store/displayForm';
import { getBlobScreens, getBlobSelfAccreditationMessage, useScreenText } from '#/store/texts';
import { global } from '#/utils/global';
import { type OpenOrder, orderStatus } from '#/utils/orderStatus';
import { routesName } from '#/utils/routesName';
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

/** What a visitor sees in the place of a credential: a term to accept, a request on its way, or how to get one. */
export default function VisitorExhibition() {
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
    <Screen left="drawer" title="Credencial Tolv">
      {isPending || scienceTerm.isPending ? (
        <Loading />
      ) : term ? (
        <TermBox inVisitor term={term} open={termOpen} setOpen={setTermOpen} />
      ) : order ? (
        <Request order={order} />
      ) : error && (error.kind === 'noAnswer' || error.status >= 500) ? (
        <Failed error={error} retry={refetch} />
      ) : (
        <>
          <TolvText heading style={[theme.text.heading, styles.center]}>
            {title}
          </TolvText>
          <RichText>{text('texto1')}</RichText>
        </>
      )}
    </Screen>
  );
}

function Request({ order }: { order: OpenOrder }) {
  const navigation = useNavigation();
  const { mainUserLogged: user } = useRealm();
  const tag = useStatusTag();
  const { accreditation, next } = orderStatus(order.situacao);

  const tell = async () => {
    if (!accreditation) return;
    const message = await getBlobSelfAccreditationMessage(accreditation);
    const choice = await showDialog({
      title: message.titulo ?? '',
      messageDescription: fill(message.messageDescription ?? '', orderValues(order), true),
      actionButtonText: 'Continuar',
    });
    if (choice !== 'action' || next !== 'fill') return;
    global.validateRouteRenewCredential = true;
    navigation.navigate(routesName.selfAccreditationNavigator.navigatorName);
  };

  return (
    <View style={styles.request}>
      <View style={styles.status}>
        {accreditation ? (
          <TolvTextButton text={tag(order.situacao)} onPress={tell} style={styles.capitals} />
        ) : (
          <TolvText style={styles.capitals}>{tag(order.situacao)}</TolvText>
        )}
      </View>
      <TolvText heading style={theme.text.heading}>
        {user?.nome}
      </TolvText>
      <TolvText>Titular</TolvText>
      <TolvText>{`Protocolo ${order.id}`}</TolvText>
      <TolvText>{`Envio ${orderTime(order.tsAtualizacao)}`}</TolvText>
    </View>
  );
}

const styles = StyleSheet.create({
  center: { textAlign: 'center' },
  request: { padding: theme.space.m, borderRadius: theme.radius.card, backgroundColor: theme.colors.surface },
  status: { alignItems: 'flex-end' },
  capitals: { textTransform: 'uppercase' },
});
