import { RealmHelper } from '#/database/RealmHelper';
import { SchemaType } from '#/database/schemas';

const AN_HOUR = 3_600_000;

/** `time`: it can be made for so long after `at`. */
type Sent = { at: number; time?: number };

/** For an hour more, a payment of which nobody can say anything is of use, and keeps others from being made. */
export const isYoung = ({ at, time = 0 }: Sent) => Math.abs(Date.now() - at) < time + AN_HOUR;

/** Deletes what the device still holds of older ones, whoever has made them. */
export async function forgetOldPayments() {
  const all = await RealmHelper.getList<Sent>(SchemaType.openPayment);
  if (all.every((sent) => isYoung(sent))) return;
  await RealmHelper.changeList<Sent>(SchemaType.openPayment, (now) => now.filter((sent) => isYoung(sent)));
}
