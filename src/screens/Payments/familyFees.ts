import type { credentialListItem } from '#/database/schemas';
import { type Id, type PendingCourse, paymentService } from '#/services/payments';
import { useAnswer } from '#/services/query';

/** One person's fees. `member` is missing if the family's records do not hold that person. */
type MemberFees = { credential: string; member?: credentialListItem; fees: PendingCourse[] };

/** Visitors have no credential number: theirs is an empty text. */
const credentialOf = ({ credencial }: { credencial?: Id }) => String(credencial ?? '');

/** Sorts by character codes, as the servers do. */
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

/** What the family has to pay. */
export const usePendingFees = () =>
  useAnswer(
    paymentService.fetchPendingPaymentCourses,
    {},
    { gcTime: 0, staleTime: Number.POSITIVE_INFINITY },
  );
