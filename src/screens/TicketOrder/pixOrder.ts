import { RealmHelper } from '#/database/RealmHelper';
import { SchemaType } from '#/database/schemas';
import type { Code } from '#/services/ticketRecords';

type Shown = { pix?: Code };

/** The order of tickets whose Pix code was shown last: the code may be paid in the bank's app although it is void. */
export const pixOrder = {
  find: async () => (await RealmHelper.getList<Shown>(SchemaType.bankPage)).find(({ pix }) => pix)?.pix,
  /** Without a number it is forgotten. */
  keep: (pix?: Code) =>
    RealmHelper.changeList<Shown>(SchemaType.bankPage, (all) => [
      ...all.filter((one) => !one.pix),
      ...(pix ? [{ pix }] : []),
    ]),
};
