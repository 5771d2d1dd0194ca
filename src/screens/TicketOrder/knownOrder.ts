import { RealmHelper } from '#/database/RealmHelper';
import { SchemaType } from '#/database/schemas';
import type { Code } from '#/services/ticketRecords';
import { on } from '#/utils/events';

/** What the app itself knows of the person's order of tickets, beside what the server lists as open. */
export const knownOrder: {
  /** The order that is being bought: from when it is first seen open until it is known how it ended. */
  current?: Code;
  /** The order that was bought last. The server may go on listing it as open for a while. */
  bought?: Code;
  /** The person has changed the order here, and no open order was seen since: they may have given its last ticket back. */
  isChanged?: boolean;
} = {};
on('sessionEnded', () => {
  knownOrder.current = undefined;
  knownOrder.bought = undefined;
});

type Shown = { pix?: Code };

/** The order whose Pix code was shown last. It is stored: the code may be paid in the bank's app while this one is closed. */
export const pixOrder = {
  find: async () => (await RealmHelper.getList<Shown>(SchemaType.bankPage)).find(({ pix }) => pix)?.pix,
  /** Without a number it is forgotten. */
  keep: (pix?: Code) =>
    RealmHelper.changeList<Shown>(SchemaType.bankPage, (all) => [
      ...all.filter((one) => !one.pix),
      ...(pix ? [{ pix }] : []),
    ]),
};
