import { RealmHelper } from '#/database/RealmHelper';
import { personKey, SchemaType, type Session } from '#/database/schemas';

const AN_HOUR = 3_600_000;

type Sent = { at: number; person: string };

/** After an hour a payment without any sign of it is no longer looked for. */
export const isYoung = ({ at }: Sent) => Math.abs(Date.now() - at) < AN_HOUR;

/** Deletes older payments from the device, whoever made them. */
export async function forgetOldPayments() {
  const all = await RealmHelper.getList<Sent>(SchemaType.openPayment);
  if (all.every((sent) => isYoung(sent))) return;
  await RealmHelper.changeList<Sent>(SchemaType.openPayment, (now) => now.filter((sent) => isYoung(sent)));
}

/** Called when a visitor has become a member: the open payments go on under the member's name. */
export async function inheritPayments(visitor: Session) {
  const member = await RealmHelper.getSession();
  const person = member ? personKey(member) : '';
  await RealmHelper.changeList<Sent>(SchemaType.openPayment, (all) =>
    all.map((sent) => (sent.person === personKey(visitor) ? { ...sent, person } : sent)),
  );
}
