import { RealmHelper } from '#/database/RealmHelper';
import { personKey, SchemaType, type Session } from '#/database/schemas';

const AN_HOUR = 3_600_000;

type Sent = { at: number; person: string };

/** For so long a payment of which nobody can say anything is of use. */
export const isYoung = ({ at }: Sent) => Math.abs(Date.now() - at) < AN_HOUR;

/** Deletes what the device still holds of older ones, whoever has made them. */
export async function forgetOldPayments() {
  const all = await RealmHelper.getList<Sent>(SchemaType.openPayment);
  if (all.every((sent) => isYoung(sent))) return;
  await RealmHelper.changeList<Sent>(SchemaType.openPayment, (now) => now.filter((sent) => isYoung(sent)));
}

/** The visitor who has become the member here still has the payments that are on their way. */
export async function inheritPayments(visitor: Session) {
  const member = await RealmHelper.getSession();
  const person = member ? personKey(member) : '';
  await RealmHelper.changeList<Sent>(SchemaType.openPayment, (all) =>
    all.map((sent) => (sent.person === personKey(visitor) ? { ...sent, person } : sent)),
  );
}
