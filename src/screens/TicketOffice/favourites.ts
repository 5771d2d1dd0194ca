/*
 * Reads the favourite units and brings the server's list in line with a wanted one, a single unit
 * per call. The module-wide `wanted` and `saving` let one running loop serve later calls too.
 */
import { toast } from '#/platform/toast';
import { TicketService } from '#/services/ticketOffice';
import { type Code, isSame } from '#/services/ticketRecords';

/** The person's favourite units; nothing when nobody can say. */
export async function readFavourites() {
  const answer = await TicketService.getListFavoriteUnit();
  return answer.kind === 'accepted' ? (answer.data ?? []).map(({ id }) => id) : undefined;
}

let wanted: Code[] = [];
let saving = false;

/** Makes these units the favourites, one change after the other. What is wanted last, wins. */
export async function saveFavourites(units: Code[]) {
  wanted = units;
  // The running loop compares with `wanted` afresh on each turn, so it picks up this newer list.
  if (saving) return;
  saving = true;
  let held = await readFavourites();
  const without = (list: Code[], unit: Code) => list.filter((one) => !isSame(one, unit));
  const missingIn = (list: Code[] = [], among: Code[]) =>
    among.find((unit) => !list.some((one) => isSame(one, unit)));
  while (held) {
    const added = missingIn(held, wanted);
    // Additions go first: from 1, 2 to 2, 3 it adds 3, then deletes 1, then finds no difference
    // and stops.
    const unit = added ?? missingIn(wanted, held);
    if (unit === undefined) break;
    const change = added === undefined ? TicketService.deleteFavoriteUnit : TicketService.addFavoriteUnit;
    const answer = await change({ path: { unit } });
    if (answer.kind !== 'accepted') held = undefined;
    else held = added === undefined ? without(held, unit) : [...held, unit];
  }
  saving = false;
  if (!held) toast('Não foi possível salvar as suas unidades favoritas.');
}
