/*
 * Goes from telling the state of a request to the screen that carries it on, stopping at the first
 * step that settles the matter. The server is asked about a renewal only if the request is neither
 * to be filled in nor waiting.
 */
import { showDialog } from '#/contexts/dialogs';
import { tell } from '#/contexts/tell';
import type { Person } from '#/database/person';
import { keyValue } from '#/platform/keyValue';
import { tellState } from '#/screens/Requests/tellState';
import { navigatorOf } from '#/screens/Requests/wayOf';
import { credentialRequest } from '#/services/credentialRequest';
import { getBlobGeneral } from '#/store/texts';
import { keyStorage } from '#/utils/keyStorage';
import { openScreen } from '#/utils/navigation';
import { orderStatus, type RequestSummary } from '#/utils/orderStatus';
import { routesName } from '#/utils/routesName';

type Card = {
  user: Person;
  order: RequestSummary | undefined;
  /** Opens the term that this member has to accept, if there is one. */
  openTerm?: () => void;
  navigation: { isFocused: () => boolean };
};

/** What the buttons of `RenewBox` and `ExpirationStripe` do, by the state of the member's request. */
export async function renewalAction({ user, order, openTerm, navigation }: Card) {
  const { next } = orderStatus(order?.situacao);
  // A falsy result ends it here, before anything is opened or asked.
  if (!(await tellState(order))) return;
  if (next === 'fill') return openScreen(navigatorOf(order, routesName.renewCredentialNavigator));
  if (next === 'wait') return;

  const answer = await credentialRequest.canRenew();
  // The answer may take a while; whoever has left the screen meanwhile is not pulled away.
  if (!navigation.isFocused()) return;
  const isEmployee = user.descricaoDaCredencial?.trim() === 'Titular - Funcionário Tolv';
  const cod = answer.kind === 'refused' ? answer.cod : undefined;
  // For an employee, having been prolonged already is no obstacle.
  if (answer.kind === 'accepted' || (isEmployee && cod === 'COD_CREDENCIADO_PRORROGADO')) {
    return openScreen(routesName.renovateCredential);
  }
  if (openTerm && cod === 'COD_PRORROGACAO_CREDENCIAL_NAO_PERMITIDA_DEPENDENTE') return openTerm();
  // Only a refusal gets this text; an unanswered question goes on to `tell`.
  if (answer.kind === 'refused' && (await keyValue.get(keyStorage.orderTermAccepted))) {
    const { titulo = '', messageDescription = '' } = await getBlobGeneral(
      'COD_CREDENCIADO_RENOVACAO_TERMO_ACEITO',
    );
    await showDialog({ title: titulo, messageDescription });
    return;
  }
  await tell(answer);
}
