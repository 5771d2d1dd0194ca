import type { credentialListItem } from '#/database/schemas';
import { type Id, type PendingCourse, paymentService } from '#/services/payments';
import { useAnswer } from '#/services/query';

/** One member's fees. Somebody whom the device does not know has no `member`. */
type MemberFees = { credential: string; member?: credentialListItem; fees: PendingCourse[] };

/** As text; visitors have none. */
const credentialOf = ({ credencial }: { credencial?: Id }) => String(credencial ?? '');

/** By character codes, as the lists of the other back ends are. */
const compare = (a = '', b = '') => (a < b ? -1 : a > b ? 1 : 0);

const byDate = (a: PendingCourse, b: PendingCourse) =>
  compare(a.dt_vencimento, b.dt_vencimento) || compare(a.nome, b.nome);

/** The logged-in person's fees first, then the family's by name, each member's by their date. */
export function familyFees(fees: PendingCourse[], family: credentialListItem[]): MemberFees[] {
  const place = ({ member }: MemberFees) => (member?.user.ehPrincipal ? 0 : member ? 1 : 2);
  const name = ({ member }: MemberFees) => member?.user.nomeDoCredenciado ?? '';
  return [...new Set(fees.map(credentialOf))]
    .map((credential) => ({
      credential,
      member: family.find(({ user }) => credentialOf(user) === credential),
      fees: fees.filter((fee) => credentialOf(fee) === credential).sort(byDate),
    }))
    .sort((a, b) => place(a) - place(b) || compare(name(a), name(b)));
}

/** What the family has to pay, as it was read when the first screen of the payment opened. */
export const usePendingFees = () =>
  useAnswer(
    paymentService.fetchPendingPaymentCourses,
    {},
    { gcTime: 0, staleTime: Number.POSITIVE_INFINITY },
  );

/** Those of them that were chosen. */
export const chosenOf = (fees: PendingCourse[], chosen: Id[]) => fees.filter(({ id }) => chosen.includes(id));
