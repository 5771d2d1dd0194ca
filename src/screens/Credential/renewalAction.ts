import { CommonActions, type NavigationProp } from '@react-navigation/native';
import { showDialog } from '#/components/dialogs';
import { tell } from '#/components/tell';
import type { Person } from '#/database/schemas';
import { keyValue } from '#/platform/keyValue';
import { getBlobCod } from '#/screens/Credential/analysisText';
import { credentialRequest } from '#/services/credentialRequest';
import { fill } from '#/store/displayForm';
import { getBlobGeneral, getBlobRenewAccreditationMessage } from '#/store/texts';
import { dateUtils } from '#/utils/dateUtils';
import { global } from '#/utils/global';
import { keyStorage } from '#/utils/keyStorage';
import { type OpenOrder, orderStatus } from '#/utils/orderStatus';
import { routesName } from '#/utils/routesName';

export const orderTime = (time: string | undefined) =>
  time ? dateUtils.getDateStringFormatted(time, "dd/MM/yyyy 'às' HH:mm") : '';

/** What the texts about a request say of it. */
export const orderValues = (order: OpenOrder | undefined) => ({
  $PROTOCOLO: order?.id,
  $DATA_ENVIO: orderTime(order?.tsAtualizacao ?? order?.tsAceiteTermo),
  $DATA_ANALISE: orderTime(order?.parecer?.tsResposta),
  $PARECER: order?.parecer?.detalhe,
});

/** The texts about a renewal also name their values without the "$". */
const withSigns = (text: string) =>
  ['PROTOCOLO', 'PARECER', 'DATA_ENVIO'].reduce(
    (filled, name) => (filled.includes(`$${name}`) ? filled : filled.replace(name, `$$${name}`)),
    text,
  );

type Card = {
  user: Person;
  order: OpenOrder | undefined;
  /** Opens the term that waits for this member's acceptance, where one does. */
  openTerm?: () => void;
  navigation: Pick<NavigationProp<ReactNavigation.RootParamList>, 'dispatch'>;
};

/** What the renewal box and the expiry stripe lead to, by the state of the member's request. */
export async function renewalAction({ user, order, openTerm, navigation }: Card) {
  const { renewal, next } = orderStatus(order?.situacao);
  const go = (name: string, params?: object) => {
    global.validateRouteRenewCredential = true;
    navigation.dispatch(CommonActions.navigate(name, params));
  };

  if (renewal) {
    const cod =
      renewal === 'COD_RENOVACAO_EM_ANALISE'
        ? await getBlobCod(`${renewal}_TERCA_QUINTA`, `${renewal}_SEXTA_SEGUNDA`)
        : renewal;
    const text = await getBlobRenewAccreditationMessage(cod);
    const choice = await showDialog({
      title: text.titulo ?? '',
      messageDescription: fill(withSigns(text.messageDescription ?? ''), orderValues(order), true),
      actionButtonText: text.botao || String(text.botao2 ?? '') || text.actionButtonText,
      closeButton: String(text.botao1 ?? '') || undefined,
    });
    if (choice !== 'action') return;
  }
  if (next === 'fill') return go(routesName.renewCredentialNavigator.navigatorName);
  if (next === 'wait') return;

  const answer = await credentialRequest.canRenew();
  const isEmployee = user.descricaoDaCredencial?.trim() === 'Titular - Funcionário Tolv';
  const cod = answer.kind === 'refused' ? answer.cod : undefined;
  if (answer.kind === 'accepted' || (isEmployee && cod === 'COD_CREDENCIADO_PRORROGADO')) {
    return go(routesName.renovateCredential, { user });
  }
  if (openTerm && cod === 'COD_PRORROGACAO_CREDENCIAL_NAO_PERMITIDA_DEPENDENTE') return openTerm();
  if (answer.kind === 'refused' && (await keyValue.get(keyStorage.orderTermAccepted))) {
    const { titulo = '', messageDescription = '' } = await getBlobGeneral(
      'COD_CREDENCIADO_RENOVACAO_TERMO_ACEITO',
    );
    await showDialog({ title: titulo, messageDescription });
    return;
  }
  await tell(answer);
}
