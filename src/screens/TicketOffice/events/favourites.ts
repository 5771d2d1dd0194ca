import { isChosen } from '#/components/UnitPicker';
import { toast } from '#/platform/toast';
import { TicketService } from '#/services/ticketOffice';
import type { Code } from '#/services/ticketRecords';

/** The person's favourite units; undefined if the server did not say. */
export async function readFavourites() {
  const answer = await TicketService.getListFavoriteUnit();
  return answer.kind === 'accepted' ? answer.data.map(({ id }) => id) : undefined;
}

/** Units that were ticked (true) or unticked (false), and are not saved yet. */
const changes = new Map<string, boolean>();
let saving = false;

/** Saves what was ticked and unticked since `before`, one unit after the other. All other favourites stay. */
export async function saveFavourites(units: Code[], before: Code[]) {
  for (const unit of before) if (!isChosen(units, unit)) changes.set(String(unit), false);
  for (const unit of units) if (!isChosen(before, unit)) changes.set(String(unit), true);
  if (saving) return;
  saving = true;
  const read = await readFavourites();
  const held = new Set(read?.map(String));
  let isSaved = !!read;
  for (const [unit, isWanted] of changes) {
    changes.delete(unit);
    if (!isSaved || held.has(unit) === isWanted) continue;
    const change = isWanted ? TicketService.addFavoriteUnit : TicketService.deleteFavoriteUnit;
    isSaved = (await change({ path: { unit } })).kind === 'accepted';
    if (isWanted) held.add(unit);
    else held.delete(unit);
  }
  saving = false;
  if (!isSaved) toast('Não foi possível salvar as suas unidades favoritas.');
}
