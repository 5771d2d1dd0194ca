import { CommonActions, type NavigationProp } from '@react-navigation/native';
import { showDialog } from '#/components/dialogs';
import { showRequestText } from '#/components/showRequestText';
import { tell } from '#/components/tell';
import type { Person } from '#/database/schemas';
import { keyValue } from '#/platform/keyValue';
import { credentialRequest } from '#/services/credentialRequest';
import { getBlobCod } from '#/store/analysisText';
import { getBlobGeneral, getBlobRenewAccreditationMessage } from '#/store/texts';
import { global } from '#/utils/global';
import { keyStorage } from '#/utils/keyStorage';
import { type OpenOrder, orderStatus } from '#/utils/orderStatus';
import { routesName } from '#/utils/routesName';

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
    const choice = await showRequestText(await getBlobRenewAccreditationMessage(cod), order);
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
