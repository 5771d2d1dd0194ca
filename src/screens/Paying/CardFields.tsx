/*
 * Draws the inputs for a new card over a form that the caller owns; it keeps no state itself.
 * Values typed and values read by the scanner end up in the same `form`, so both are marked by the
 * same checks. These checks run at each render and only choose the error text; they hold nothing
 * back.
 */
import { StyleSheet, View } from 'react-native';
import { CheckBox } from '#/components/form/CheckBox';
import { TextField } from '#/components/form/TextField';
import { ScanButton } from '#/screens/Paying/ScanButton';
import type { CardForm } from '#/screens/Paying/useTypedCard';
import { isWrongExpiry, readNumber } from '#/utils/cardNumber';
import { masks } from '#/utils/mask';
import { theme } from '#/utils/theme';

type Props = {
  form: CardForm;
  /** Offers to save the card for the next payments. */
  canSave: boolean;
};

/** The fields of a new card. What looks wrong is marked, but can be sent: the bank decides. */
export function CardFields({ form, canSave }: Props) {
  const { numero, validade } = form.values;
  // Wraps the form's own props so that `onBlur` reaches the form only when the field has a value.
  // With `cvv` at "" the handler stops there; with "12" the form's `onBlur` runs.
  const field = (name: 'numero' | 'validade' | 'cvv' | 'nome_portador') => {
    const props = form.field(name);
    // To leave a field empty is no mistake: one may pay with a saved card.
    return { ...props, onBlur: () => form.values[name] && props.onBlur() };
  };
  // Kept in variables because `error` is set after the spread and falls back to the form's own
  // error, which would otherwise be overwritten.
  const number = field('numero');
  const expiry = field('validade');
  return (
    <View style={styles.fields}>
      <View>
        <TextField
          {...number}
          label="Número do cartão"
          mask="9999 9999 9999 9999 999"
          autoComplete="cc-number"
          error={readNumber(numero).isWrong ? 'Por favor, informe um número de cartão válido.' : number.error}
        />
        <ScanButton
          onRead={(read) => {
            // A scan may find only one of the two. What it did not read is left as typed.
            if (read.numero) form.set('numero', read.numero);
            if (read.validade) form.set('validade', read.validade);
          }}
        />
      </View>
      <View style={styles.row}>
        <View style={styles.half}>
          <TextField
            {...expiry}
            label="Validade"
            mask={masks.expiry}
            autoComplete="cc-exp"
            error={isWrongExpiry(validade) ? 'Confira a validade.' : expiry.error}
          />
        </View>
        <View style={styles.half}>
          <TextField {...field('cvv')} label="CVV" mask="9999" autoComplete="cc-csc" />
        </View>
      </View>
      <TextField {...field('nome_portador')} label="Nome do titular" autoComplete="name" />
      {canSave && (
        <CheckBox {...form.tick('gravar_cartao')} label="Salvar este cartão para os próximos pagamentos" />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fields: { gap: theme.space.m },
  row: { flexDirection: 'row', gap: theme.space.m },
  half: { flex: 1 },
});
