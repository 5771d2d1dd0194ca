/*
 * Offers an expandable menu for editing, renewing and looking at requests, and a button for adding
 * dependents. What it offers follows from the latest request: its data carries the permissions,
 * and `order` tells of a request that exists. The history is loaded separately and feeds the
 * number shown beside the rows. Renewal has a path of its own, since it may need a further
 * question to the server before the screen opens.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { type HostInstance, View } from 'react-native';
import { Failed } from '#/components/Answered';
import { Row } from '#/components/Row';
import { Rows } from '#/components/Rows';
import { useReveal } from '#/components/ScrollBody';
import { TolvButton } from '#/components/TolvButton';
import { showDialog } from '#/contexts/dialogs';
import { useLatestRequest } from '#/contexts/latestRequest';
import { useRealm } from '#/contexts/RealmContext';
import { tell } from '#/contexts/tell';
import type { Person } from '#/database/person';
import { useHistory } from '#/screens/Requests/tracking/history';
import { mayBeDone } from '#/services/call';
import { credentialRequest } from '#/services/credentialRequest';
import { getBlobGeneral } from '#/store/texts';
import { readDate } from '#/utils/dateUtils';
import { openScreen } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

const DAY = 86_400_000;

/** Some credentials may be renewed early; the server says whether. */
function mayRenewEarly({ ehTitular, descricaoDaCredencial = '', dataDeValidade }: Person) {
  // The text is trimmed but otherwise compared exactly, so a different capital letter already
  // fails.
  const kind = descricaoDaCredencial.trim();
  // A missing or unreadable date counts as infinitely far away, so such a credential doesn't
  // qualify.
  const end = readDate(dataDeValidade)?.getTime() ?? Number.POSITIVE_INFINITY;
  // 'Titular - Mis' also requires the holder, 'Atividades' doesn't. The limit is 90 × 86,400,000 =
  // 7,776,000,000 ms from now: an end in 89 days qualifies, one in 91 days doesn't, and one in the
  // past does.
  return ((ehTitular && kind === 'Titular - Mis') || kind === 'Atividades') && end < Date.now() + 90 * DAY;
}

const cannotRenew = 'Por enquanto você não pode realizar a sua renovação';

const change = () => openScreen(routesName.editNavigator);

/** "Veja mais opções": change data, renew, and see the requests. */
export function MoreOptions() {
  const navigation = useNavigation();
  const { mainUserLogged: user } = useRealm();
  const { data, order, error, refetch } = useLatestRequest();
  const history = useHistory();
  const [open, setOpen] = useState(false);
  const box = useRef<HostInstance>(null);
  const reveal = useReveal();
  const [seen, setSeen] = useState(false);
  const { permiteEdicao, permiteRenovacao } = data || {};
  const past = history.data?.pedidos?.length ?? 0;
  // A single past request shows no number: with `past` 1 the count is undefined, with 3 it is 3.
  // Opening the history clears it until this component is mounted again.
  const count = !seen && past > 1 ? past : undefined;

  // A request under analysis ends this before the server is asked. With `permiteRenovacao` that
  // question is skipped and `allowed` stays undefined, which counts as permission below.
  const renew = async () => {
    if (order?.situacao === 'em_analise') {
      const { titulo, messageDescription } = await getBlobGeneral('COD_CREDENCIADO_RENOVACAO_EM_ANALISE');
      await showDialog({
        title: titulo || 'Atenção',
        messageDescription: messageDescription || cannotRenew,
      });
      return;
    }
    const allowed = permiteRenovacao ? undefined : await credentialRequest.canRenew();
    // The answer can arrive after the person has moved on. Without this check, a dialog or the
    // renewal would open over another screen.
    if (!navigation.isFocused()) return;
    if (allowed && allowed.kind !== 'accepted') {
      const fallback = { title: 'Atenção', messageDescription: cannotRenew };
      // The text about not being able to renew is passed along just when `mayBeDone` is false;
      // otherwise `tell` gets no fallback.
      await tell(allowed, mayBeDone(allowed) ? {} : { fallback });
      return;
    }
    openScreen(routesName.renewCredentialNavigator);
  };
  const showHistory = () => {
    setSeen(true);
    navigation.navigate(routesName.historicRequest);
  };
  const showRequests = () =>
    order
      ? openScreen(routesName.editNavigator, { screen: 'RequestList' })
      : showDialog({ title: 'Atenção', messageDescription: 'Você não possui solicitações em andamento' });

  const toggle = () => {
    setOpen(!open);
    // It opens at the end of the page, out of sight.
    reveal(box.current);
  };

  // Closed, this is `false` and renders nothing. `Failed` appears when there is no data at all;
  // with older data, its permissions still decide the rows. The row for requests goes on any
  // error, because `order` can't be relied on then.
  const more = open && [
    error && !data && <Failed key="failed" error={error} retry={refetch} />,
    permiteEdicao && <Row key="edit" text="EDITAR OS DADOS" onPress={change} />,
    (permiteRenovacao || (user && mayRenewEarly(user))) && (
      <Row key="renew" text="RENOVAR A CREDENCIAL" onPress={renew} />
    ),
    <Row key="history" text="HISTÓRICOS" count={count} onPress={showHistory} />,
    !error && <Row key="requests" text="SOLICITAÇÕES" onPress={showRequests} />,
  ];
  return (
    <>
      <View ref={box}>
        <Rows card>
          <Row text="Veja mais opções" count={count} expanded={open} onPress={toggle} />
          {more}
        </Rows>
      </View>
      {permiteEdicao && <TolvButton title="INCLUIR DEPENDENTES" onPress={change} />}
    </>
  );
}
