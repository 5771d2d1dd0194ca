import { StyleSheet, View } from 'react-native';
import { SelectPicker } from '#/components/form/SelectPicker';
import { IconButton } from '#/components/IconButton';
import { Rows } from '#/components/Rows';
import { TolvText } from '#/components/tolvText';
import { categoryOf, type HeldSeat } from '#/screens/TicketOffice/seats/seats';
import { seatName } from '#/screens/Tickets/seatName';
import type { TicketPriceCategory } from '#/services/ticketRecords';
import { price } from '#/utils/money';
import { StringUtils } from '#/utils/StringUtils';
import { theme } from '#/utils/theme';

type Props = {
  seats: HeldSeat[];
  prices: TicketPriceCategory[];
  onChoose: (id: string, category: number) => void;
  onRemove: (id: string) => unknown;
};

/** The seats that somebody holds, each with what it is to cost. */
export function SeatList({ seats, prices, onChoose, onRemove }: Props) {
  const options = prices.map(({ codigoCategoria, nomeCategoria, valor }) => ({
    value: String(codigoCategoria),
    label: `${StringUtils.capitalize(nomeCategoria)} ${price(valor)}`,
  }));
  return (
    <Rows>
      {seats.map((seat) => {
        const id = seat.codigoCadeiraSvg;
        const name = seatName(seat);
        const category = categoryOf(seat);
        return (
          <View key={id} style={styles.seat}>
            <View style={styles.line}>
              <TolvText style={styles.name}>{name}</TolvText>
              <IconButton icon="trash-2" label={`Devolver: ${name}`} onPress={() => onRemove(id)} />
            </View>
            <SelectPicker
              label="Selecione a categoria"
              options={options}
              value={category === undefined ? undefined : String(category)}
              onChange={(chosen) => onChoose(id, Number(chosen))}
            />
          </View>
        );
      })}
    </Rows>
  );
}

const styles = StyleSheet.create({
  seat: { paddingVertical: theme.space.s, paddingBottom: theme.space.m },
  line: { flexDirection: 'row', alignItems: 'center' },
  name: { ...theme.text.name, flex: 1 },
});
