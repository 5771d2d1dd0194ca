/*
 * Lets somebody tick tickets of a purchase, one by one or all at once. The parent owns the list of
 * ticked codes: both components take it as `chosen` and answer a tick with a whole new list
 * through `onChange`. `validCodes` decides for both which tickets can have a box, so the box for
 * all never ticks a ticket that has none itself.
 */
import { StyleSheet, View } from 'react-native';
import { CheckBox } from '#/components/form/CheckBox';
import { Rows } from '#/components/Rows';
import { TolvText } from '#/components/tolvText';
import { categoryDescription, type PurchasedTicket } from '#/services/ticketRecords';
import { price } from '#/utils/money';
import { theme } from '#/utils/theme';

type Props = {
  tickets: PurchasedTicket[];
  /** The codes of the ticked ones. */
  chosen: string[];
  /**
   * Gets the complete new list, not the difference.
   */
  onChange: (chosen: string[]) => void;
};

/** The codes of the tickets that somebody can still use. */
export const validCodes = (tickets: PurchasedTicket[]) =>
  tickets.flatMap(({ status, qrCodeIngresso }) =>
    status === 'VENDIDO' && qrCodeIngresso ? [qrCodeIngresso] : [],
  );

/**
 * A sold ticket has no entry, so no line about its state appears.
 */
const states: Partial<Record<PurchasedTicket['status'], string>> = {
  MARCADO: 'Aguardando o pagamento',
  CANCELADO: 'Devolvido',
};

/** Ticks all of them at once. */
export function AllTickets({ label, tickets, chosen, onChange }: Props & { label: string }) {
  const codes = validCodes(tickets);
  // Codes ticked elsewhere must survive. With A and X chosen and the tickets A and B here, ticking
  // gives X, A, B and unticking leaves X.
  const others = chosen.filter((code) => !codes.includes(code));
  // `every` is true for an empty list, so without this line a ticked box would stand above
  // nothing.
  if (!codes.length) return null;
  return (
    <CheckBox
      label={label}
      strong
      checked={codes.every((code) => chosen.includes(code))}
      onChange={(checked) => onChange(checked ? [...others, ...codes] : others)}
    />
  );
}

/** Tickets to be ticked; those that are not valid stand there without a box. */
export function TicketPicker({ tickets, chosen, onChange }: Props) {
  const codes = validCodes(tickets);
  return (
    <Rows>
      {tickets.map((ticket, i) => {
        // A ticket without a code gets an empty one, which `validCodes` never contains: it is
        // shown without a box, and its place in the list becomes its key.
        const { qrCodeIngresso: code = '', categoriaPreco = '', cadeiraCodigo, valor } = ticket;
        const cost = <TolvText style={styles.cost}>{price(valor)}</TolvText>;
        return (
          <View key={code || i} style={styles.ticket}>
            {codes.includes(code) ? (
              <CheckBox
                label={`1x ${categoriaPreco}`}
                checked={chosen.includes(code)}
                onChange={(checked) =>
                  onChange(checked ? [...chosen, code] : chosen.filter((one) => one !== code))
                }
              >
                {cost}
              </CheckBox>
            ) : (
              <View style={styles.line}>
                <TolvText style={styles.muted}>{`1x ${categoriaPreco}`}</TolvText>
                {cost}
              </View>
            )}
            {[cadeiraCodigo, categoryDescription(ticket), states[ticket.status]].map(
              (words) =>
                !!words && (
                  <TolvText key={words} style={styles.words}>
                    {words}
                  </TolvText>
                ),
            )}
          </View>
        );
      })}
    </Rows>
  );
}

/** Puts text without a box in line with the labels of the boxes. */
const INDENT = 40;

const styles = StyleSheet.create({
  ticket: { paddingTop: theme.space.xs, paddingBottom: theme.gap },
  line: { flexDirection: 'row', alignItems: 'center', minHeight: theme.touch, paddingLeft: INDENT },
  muted: { color: theme.colors.muted },
  cost: { ...theme.text.strong, marginLeft: 'auto' },
  words: { ...theme.text.small, color: theme.colors.muted, paddingLeft: INDENT },
});
