/*
 * Picks one of five views from two sources that load separately, the latest request and the term.
 * Nothing is decided until both have settled; then a term goes before a request, and either goes
 * before a failure. The invitation to ask for a credential comes last, so that it is not shown
 * when a source simply could not be reached. Requests are opened through `askForCredential`, with
 * the order to go on with it or without one to begin.
 */
import { useEffect, useState } from 'react';
import { Failed } from '#/components/Answered';
import { Card } from '#/components/Card';
import { Loading } from '#/components/Loading';
import { Notice } from '#/components/Notice';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { showDialog } from '#/contexts/dialogs';
import { useLatestRequest } from '#/contexts/latestRequest';
import { useRealm } from '#/contexts/RealmContext';
import { useScienceTerm } from '#/contexts/scienceTerm';
import { useParams } from '#/contexts/useParams';
import { checkVisitor } from '#/contexts/visitorManager';
import { TermBox } from '#/screens/Credential/TermBox';
import { useStatusTag } from '#/screens/Credential/useStatusTag';
import { tellState } from '#/screens/Requests/tellState';
import { navigatorOf } from '#/screens/Requests/wayOf';
import { isUnanswered } from '#/services/call';
import { rereadFailed } from '#/services/query';
import { getBlobScreens, useScreenText } from '#/store/texts';
import { openScreen } from '#/utils/navigation';
import {
  isOpenRequest,
  isUnsentOther,
  orderName,
  orderStatus,
  type RequestSummary,
  sentOrSaved,
} from '#/utils/orderStatus';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

declare global {
  // Declaration merging adds this route to the app's list of parameters. The `undefined` lets the
  // screen be opened without any.
  namespace ReactNavigation {
    interface RootParamList {
      /** `orientationShow`: first a dialog says how a request goes on. */
      visitorExhibition: { orientationShow?: boolean } | undefined;
    }
  }
}

/**
 * The title and text come from the remote texts; a missing one becomes an empty string.
 */
async function tellHowItGoesOn() {
  const { titulo = '', messageDescription = '' } = await getBlobScreens(
    'TELA_CREDENCIAL_TOLV_SOLICITACAO_CREDENCIAMENTO',
  );
  await showDialog({ title: titulo, messageDescription });
}

/** Opens the request to be filled in, or begins one. */
const askForCredential = (order?: RequestSummary) =>
  openScreen(navigatorOf(order, routesName.selfAccreditationNavigator));

/** What a visitor sees in place of a credential: a term to accept, their request, or how to get a credential. */
export default function VisitorExhibition() {
  const { order, isPending, error } = useLatestRequest();
  const scienceTerm = useScienceTerm();
  const [termOpen, setTermOpen] = useState(false);
  const { title, text } = useScreenText('TELA_CREDENCIAL_VISITANTE');
  const { orientationShow } = useParams(routesName.visitorExhibition);
  // Runs on opening and again if `orientationShow` changes. Neither call is waited for, so the
  // screen is drawn meanwhile.
  useEffect(() => {
    checkVisitor();
    if (orientationShow) tellHowItGoesOn();
  }, [orientationShow]);

  const { term } = scienceTerm;
  // Takes the first error that `isUnanswered` accepts. Other errors fall through to the
  // invitation, and an error of the term counts only while `isLoadingError` is set.
  const failure = [error, scienceTerm.isLoadingError && scienceTerm.error].find(
    (one) => one && isUnanswered(one),
  );
  // The order of the cases matters: if the request could not be read but a term has come, the term
  // is shown and the failure is not.
  return (
    <Screen ground left="drawer" title="Credencial Tolv">
      {isPending || scienceTerm.isPending ? (
        <Loading />
      ) : term ? (
        <TermBox inVisitor term={term} open={termOpen} setOpen={setTermOpen} />
      ) : order ? (
        <Request order={order} />
      ) : failure ? (
        <Failed error={failure} retry={rereadFailed} />
      ) : (
        <Notice
          feature="credential"
          title={title}
          text={text('texto1')}
          action={{ title: strings.drawerMenu.selfAccreditation, onPress: () => askForCredential() }}
        />
      )}
    </Screen>
  );
}

function Request({ order }: { order: RequestSummary }) {
  const { mainUserLogged: user } = useRealm();
  // The hook returns a function, which is called here with the state of this request.
  const state = useStatusTag()(order.situacao);
  const { text, next } = orderStatus(order.situacao);
  // The dialog offers "Continuar" only if the request is to be filled in. In other states it just
  // explains, and closing it leads nowhere.
  const open = async () => {
    const goesOn = next === 'fill';
    const choice = await tellState(order, goesOn ? { actionButtonText: 'Continuar' } : {});
    if (choice && goesOn) askForCredential(order);
  };
  // A state without a `text` has nothing to explain, so its label is plain text and not a button.
  // The button below the card begins a new request without passing this one on; it appears if this
  // request is no longer open or `isUnsentOther` holds for it.
  return (
    <>
      <Card
        title={orderName(order)}
        lines={[
          user?.nome || user?.nomeDoCredenciado,
          'Titular',
          `Protocolo ${order.id}`,
          `${order.tsEnviadoAnalise ? 'Envio' : 'Última atualização em'} ${sentOrSaved(order)}`,
        ]}
      >
        {text ? (
          <TolvButton title={state} look={next === 'fill' ? 'primary' : 'secondary'} onPress={open} />
        ) : (
          <TolvText style={theme.text.name}>{state}</TolvText>
        )}
      </Card>
      {(!isOpenRequest(order) || isUnsentOther(order, 'CREDENCIAMENTO')) && (
        <TolvButton title={strings.drawerMenu.selfAccreditation} onPress={() => askForCredential()} />
      )}
    </>
  );
}
