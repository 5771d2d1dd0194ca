import { RealmHelper } from '#/database/RealmHelper';
import { SchemaType } from '#/database/schemas';

const AN_HOUR = 3_600_000;

type Sent = { at: number };

/** So long a payment of which nobody can say anything is of use, and keeps others from being made. */
export const isYoung = ({ at }: Sent, age = AN_HOUR) => Math.abs(Date.now() - at) < age;

/** Deletes what the device still holds of older ones, whoever has made them. */
export async function forgetOldPayments() {
  const all = await RealmHelper.getList<Sent>(SchemaType.openPayment);
  if (all.every((sent) => isYoung(sent))) return;
  await RealmHelper.changeList<Sent>(SchemaType.openPayment, (now) => now.filter((sent) => isYoung(sent)));
}
