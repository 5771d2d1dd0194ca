import { config } from '#/config';
import { type Answer, operation } from '#/services/call';
import { question } from '#/services/query';
import { TicketService } from '#/services/ticketOffice';
import { isSame, type SeatMapIndex, type TicketPriceCategory } from '#/services/ticketRecords';

type Hall = {
  prices: TicketPriceCategory[];
  /** An SVG text; a venue may have none. */
  drawing?: string;
};

/** The addresses of all venues' drawings. */
const seatMapIndex = operation<SeatMapIndex>('static', 'GET lusquena/static/bilheteria/mapas.json', {
  record: true,
});

/** Of several drawings of a venue the first one counts. */
function addressOf({ local = [] }: SeatMapIndex, venue: unknown) {
  const map = local.find(({ id }) => isSame(id, venue as string))?.mapas?.[0]?.sgvMapa;
  return map && (/^https?:\/\//.test(map) ? map : `${config.BLOB_IMAGE_BASE_URL}${map}`);
}

async function readDrawing(venue: unknown, signal?: AbortSignal): Promise<Answer<string | undefined>> {
  const index = await seatMapIndex({ signal });
  if (index.kind !== 'accepted') return index;
  const address = addressOf(index.data, venue);
  if (!address) return { ...index, data: undefined };
  try {
    const response = await fetch(address, { signal });
    const data = await response.text();
    const { ok, status } = response;
    return ok && data.includes('<svg')
      ? { kind: 'accepted', status, data }
      : { kind: 'refused', status, data: {} };
  } catch {
    return { kind: 'noAnswer', reason: 'connection' };
  }
}

/** The drawing of a venue (`path.venue`), and the prices of a session (`path.session`). */
export const hallOf = question('hall', async ({ path, signal }): Promise<Answer<Hall>> => {
  const [prices, drawing] = await Promise.all([
    TicketService.getTicketCategoryValue({ path, signal }),
    readDrawing(path?.venue, signal),
  ]);
  if (prices.kind !== 'accepted') return prices;
  if (drawing.kind !== 'accepted') return drawing;
  return { ...prices, data: { prices: prices.data, drawing: drawing.data } };
});
