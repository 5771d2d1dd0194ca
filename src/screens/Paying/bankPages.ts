import { RealmHelper } from '#/database/RealmHelper';
import { SchemaType } from '#/database/schemas';
import type { Id, PaymentResult } from '#/services/payments';

type BankPage = { order: string; address: string };

const without = (all: BankPage[], number: Id | undefined) =>
  all.filter(({ order }) => order !== String(number));

/**
 * The bank's pages for payments by debit card, by the number of the order. Only the answer to the payment holds the
 * address, so it is stored until the bank has decided.
 */
export const bankPages = {
  keep: async ({ pedido_id, debito }: PaymentResult) => {
    const address = debito?.url;
    if (!address) return;
    await RealmHelper.changeList<BankPage>(SchemaType.bankPage, (all) => [
      ...without(all, pedido_id),
      { order: String(pedido_id), address },
    ]);
  },

  find: async (number: Id | undefined) => {
    const all = await RealmHelper.getList<BankPage>(SchemaType.bankPage);
    return all.find(({ order }) => order === String(number))?.address;
  },

  forget: (number: Id | undefined) =>
    RealmHelper.changeList<BankPage>(SchemaType.bankPage, (all) => without(all, number)),
};
