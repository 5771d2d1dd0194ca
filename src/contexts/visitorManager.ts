import { inheritPayments } from '#/contexts/openPayments';
import { RealmHelper } from '#/database/RealmHelper';
import { isMember } from '#/database/schemas';
import { toast } from '#/platform/toast';
import { forgetPerson } from '#/services/endSession';
import { VisitorService } from '#/services/visitor';
import { setBlobMessagesGetScheduleMenuAsyncData } from '#/store/actions';
import { dispatch } from '#/store/store';
import { getBlobSelfAccreditationMessage } from '#/store/texts';
import { global } from '#/utils/global';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

let swapping = false;

/** The visitor's registration has become a credential: goes on with the member's session. One at a time. */
export async function refreshVisitorData() {
  if (swapping) return;
  swapping = true;
  try {
    const visitor = await RealmHelper.getSession();
    const answer = await VisitorService.getVisitorCredentialToken();
    if (!visitor || answer.kind !== 'accepted' || !answer.data?.auth_token) return;
    global.setVisibleGlobalLoading?.(true);
    const member = { credential: answer.data.credencial, token: answer.data.auth_token };
    if (!(await RealmHelper.swapSession(visitor, member))) return;
    await inheritPayments(visitor, member);
    await forgetPerson();
    dispatch(setBlobMessagesGetScheduleMenuAsyncData());
    const text = await getBlobSelfAccreditationMessage('COD_CREDENCIAMENTO_VISITANTE_VIROU_CREDENCIADO', {
      cod: '',
      conteudo: 'Boas notícias: sua credencial está pronta!',
    });
    showOnly(routesName.drawerNavigation);
    toast(text.conteudo ?? '');
  } finally {
    global.setVisibleGlobalLoading?.(false);
    swapping = false;
  }
}

/** Screens that read the visitor's record themselves, or belong to them alone. */
const withoutCheck: string[] = [
  routesName.homePage,
  routesName.visitorExhibition,
  routesName.scheduling,
  routesName.paymentNavigator.navigatorName,
  routesName.visitorData,
  routesName.setup,
  routesName.termsAndPolicies,
];

/** Back in front: a visitor may have been accredited meanwhile. */
export async function checkRouteToValidateVisitor(route: string | undefined) {
  if (!withoutCheck.includes(route ?? '')) await checkVisitor();
}

/** Reads a visitor's record; the answer itself announces that the registration has become a credential. */
export async function checkVisitor() {
  const session = await RealmHelper.getSession();
  if (session && !isMember(session)) await VisitorService.getVisitor();
}
