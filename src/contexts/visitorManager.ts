import { beginSession } from '#/contexts/beginSession';
import { inheritPayments } from '#/contexts/openPayments';
import { RealmHelper } from '#/database/RealmHelper';
import { isMember } from '#/database/schemas';
import { toast } from '#/platform/toast';
import { VisitorService } from '#/services/visitor';
import { plainText } from '#/store/markup';
import { getBlobSelfAccreditationMessage } from '#/store/texts';
import { covered } from '#/utils/covered';
import { routesName } from '#/utils/routesName';

let swapping = false;

async function becomeMember() {
  const answer = await VisitorService.getVisitorCredentialToken();
  const visitor = await RealmHelper.getSession();
  // The visitor may have logged out meanwhile.
  if (answer.kind !== 'accepted' || !visitor || !(await beginSession(answer.data))) return false;
  await inheritPayments(visitor);
  return true;
}

/** The visitor's registration has become a credential: goes on with the member's session. One at a time. */
export async function refreshVisitorData() {
  if (swapping) return;
  swapping = true;
  try {
    if (!(await covered(becomeMember()))) return;
    const text = await getBlobSelfAccreditationMessage('COD_CREDENCIAMENTO_VISITANTE_VIROU_CREDENCIADO', {
      cod: '',
      conteudo: 'Boas notícias: sua credencial está pronta!',
    });
    toast(plainText(text.conteudo));
  } finally {
    swapping = false;
  }
}

/** Screens that read the visitor's record themselves, or belong to them alone. */
const withoutCheck: string[] = [
  routesName.homePage,
  routesName.visitorExhibition,
  routesName.scheduling,
  routesName.paymentNavigator,
  routesName.visitorData,
  routesName.setup,
  routesName.termsAndPolicies,
];

/** Called when the app comes back to the front: a visitor may have become a member meanwhile. */
export async function checkRouteToValidateVisitor(route: string | undefined) {
  if (!withoutCheck.includes(route ?? '')) await checkVisitor();
}

/** Reads a visitor's record; the answer itself announces that the registration has become a credential. */
export async function checkVisitor() {
  const session = await RealmHelper.getSession();
  if (session && !isMember(session)) await VisitorService.getVisitor();
}
