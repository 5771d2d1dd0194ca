/*
 * Lists the held seats, each with a picker for its price category and a way to remove it. It keeps
 * no state: choices and removals go up through onChoose and onRemove, and the new seats come back
 * as props.
 */
import { SelectPicker } from '#/components/form/SelectPicker';
import { Rows } from '#/components/Rows';
import { categoryOf, type HeldSeat } from '#/screens/TicketOffice/seats/seats';
import { seatName } from '#/screens/Tickets/seatName';
import { TicketRow } from '#/screens/Tickets/TicketRow';
import type { TicketPriceCategory } from '#/services/ticketRecords';
import { price } from '#/utils/money';
import { StringUtils } from '#/utils/StringUtils';

type Props = {
  seats: HeldSeat[];
  prices: TicketPriceCategory[];
  onChoose: (id: string, category: number) => void;
  onRemove: (id: string) => unknown;
};

/** The seats that the person holds; each needs a price category. */
export function SeatList({ seats, prices, onChoose, onRemove }: Props) {
  // The picker works with texts, so category 2 becomes '2' here and Number turns it back for
  // onChoose. A seat without a category passes an empty text.
  const options = prices.map(({ codigoCategoria, nomeCategoria, valor }) => ({
    value: String(codigoCategoria),
    label: `${StringUtils.capitalize(nomeCategoria)} ${price(valor)}`,
  }));
  return (
    <Rows>
      {seats.map((seat) => {
        // The seat's id in the drawing is the row's key and what both callbacks receive.
        const id = seat.codigoCadeiraSvg;
        return (
          <TicketRow key={id} seat={seatName(seat)} onRemove={() => onRemove(id)}>
            <SelectPicker
              label="Selecione a categoria"
              options={options}
              value={String(categoryOf(seat) ?? '')}
              onChange={(chosen) => onChoose(id, Number(chosen))}
            />
          </TicketRow>
        );
      })}
    </Rows>
  );
}
