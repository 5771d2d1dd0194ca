import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { SelectPicker } from '#/components/form/SelectPicker';
import { TextField } from '#/components/form/TextField';
import type { useForm } from '#/components/form/useForm';
import { toast } from '#/platform/toast';
import { findByZipcode } from '#/services/postalCode';
import { useRemoteFile } from '#/store/useRemoteFile';
import { masks } from '#/utils/mask';
import { StringUtils } from '#/utils/StringUtils';
import { theme } from '#/utils/theme';

export type Address = {
  cep: string;
  logradouro: string;
  numero: string;
  complemento: string;
  bairro: string;
  cidade: string;
  uf: string;
};

const others = ['logradouro', 'numero', 'complemento', 'bairro', 'cidade', 'uf'] as const;

const needed = (message: string) => (text: string) => (text.trim() ? undefined : message);

/** The rules of these fields, for `useForm`. */
export const addressRules = {
  cep: (text: string) => {
    if (!text.trim()) return 'O CEP não pode ser vazio';
    return StringUtils.getNumbers(text).length === 8 ? undefined : 'O CEP não é válido';
  },
  logradouro: needed('O endereço não pode ser vazio'),
  numero: needed('O número não pode ser vazio'),
  bairro: needed('O bairro não pode ser vazio'),
  cidade: needed('A cidade não pode ser vazia'),
  uf: needed('A estado não pode ser vazio'),
};

type Props = {
  /** A form with these fields among others. */
  form: Pick<ReturnType<typeof useForm<Address>>, 'values' | 'set' | 'field' | 'choice'>;
  disabled?: boolean;
  /** Called when the public list does not know the postal code, as with new streets. Absent: a short notice says so. */
  onUnknown?: () => unknown;
  /** Another postal code leaves the complement as it is. */
  keepsComplement?: boolean;
};

/** Where somebody lives. A postal code fills in what it knows. */
export function AddressFields({ form, disabled, onUnknown, keepsComplement }: Props) {
  const states = useRemoteFile('states')?.estado ?? [];
  const latest = useRef(form.values);
  /** The last complete postal code, to which the typed address belongs. */
  const whole = useRef('');
  useEffect(() => {
    latest.current = form.values;
    const code = StringUtils.getNumbers(form.values.cep);
    if (code.length === 8) whole.current = code;
  });
  const [looking, setLooking] = useState(false);

  const look = async (cep: string) => {
    form.set('cep', cep);
    const code = StringUtils.getNumbers(cep);
    if (code.length !== 8 || code === StringUtils.getNumbers(form.values.cep)) return;
    // The same code again, after a digit was deleted by mistake: its address is still there.
    if (code === whole.current && form.values.logradouro) return;
    Keyboard.dismiss();
    // The answer may come late, or never: the old street must not go out with the new code.
    for (const name of others) if (name !== 'complemento' || !keepsComplement) form.set(name, '');
    setLooking(true);
    const answer = await findByZipcode({ path: { code } });
    setLooking(false);
    const now = latest.current;
    if (StringUtils.getNumbers(now.cep) !== code) return;
    const isUnknown = answer.kind === 'accepted' && !!answer.data.erro;
    if (isUnknown && onUnknown) return onUnknown();
    if (answer.kind !== 'accepted' || isUnknown) return toast('Erro obtendo os dados do CEP');
    const { logradouro = '', bairro = '', localidade: cidade = '', uf = '' } = answer.data;
    // What was typed meanwhile is newer.
    for (const [name, found] of Object.entries({ logradouro, bairro, cidade, uf })) {
      if (!now[name as keyof Address]) form.set(name as keyof Address, found);
    }
  };
  const field = (name: keyof Address, label: string) => (
    <TextField {...form.field(name)} label={label} disabled={disabled} />
  );
  return (
    <>
      <TextField
        {...form.field('cep')}
        label="CEP"
        mask={masks.cep}
        autoComplete="postal-code"
        loading={looking}
        disabled={disabled}
        onChangeText={look}
      />
      {field('logradouro', 'Endereço')}
      <View style={styles.row}>
        <View style={styles.half}>
          <TextField {...form.field('numero')} label="Número" keyboard="number-pad" disabled={disabled} />
        </View>
        <View style={styles.half}>{field('complemento', 'Complemento')}</View>
      </View>
      {field('bairro', 'Bairro')}
      {field('cidade', 'Cidade')}
      <SelectPicker
        {...form.choice('uf')}
        label="Estado"
        options={states.map(({ cod, titulo }) => ({ value: cod, label: titulo }))}
        disabled={disabled}
      />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: theme.space.m },
  half: { flex: 1 },
});
