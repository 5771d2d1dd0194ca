import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RadioGroup } from '#/components/form/RadioGroup';
import { SelectPicker } from '#/components/form/SelectPicker';
import { TextField } from '#/components/form/TextField';
import { Section } from '#/components/Section';
import { TolvTextButton } from '#/components/TolvTextButton';
import { useFilling } from '#/screens/Requests/filling';
import { NameDialog } from '#/screens/Requests/people/NameDialog';
import {
  fieldOf,
  optionsOf,
  type PersonField,
  type PersonFormHandle,
  type Whom,
} from '#/screens/Requests/people/person';

type Props = {
  whom: Whom;
  form: PersonFormHandle;
  /** The tax number is on the organisation's record. */
  hasCPF: boolean;
  /** A name that is used in the family before an adoption can be given. */
  canBeAffective?: boolean;
};

/** Who somebody is: names, documents, parents. */
export function PersonFields({ whom, form, hasCPF, canBeAffective }: Props) {
  const { forms } = useFilling();
  const [naming, setNaming] = useState<'social' | 'affective'>();

  const text = (name: PersonField) => {
    const { label, mask } = fieldOf(name);
    const disabled = name === 'cpf' && hasCPF;
    return <TextField {...form.field(name)} label={label} mask={mask} disabled={disabled} />;
  };
  const picker = (name: PersonField) => {
    const { label, list } = fieldOf(name);
    return <SelectPicker {...form.choice(name)} label={label} options={optionsOf(forms, list!)} />;
  };
  const names = (first: PersonField, last: PersonField) =>
    (form.values[first] || form.values[last]) && (
      <>
        {text(first)}
        {text(last)}
      </>
    );
  return (
    <>
      {text('name')}
      {text('lastname')}
      <RadioGroup {...form.choice('gender')} label="Sexo" showLabel options={optionsOf(forms, 'sexo')} />
      <TolvTextButton text="Nome social" onPress={() => setNaming('social')} />
      {names('socialname', 'sociallastname')}
      {canBeAffective && <TolvTextButton text="Nome afetivo" onPress={() => setNaming('affective')} />}
      {whom === 'dependent' && names('affectivename', 'affectivelastname')}
      {text('birthdate')}
      {text('cpf')}
      {text('rg')}
      {picker('issuer')}
      {picker('maritalstatus')}
      {picker('schooling')}
      <Section title="Filiação">
        {text('mothername')}
        <Second form={form} name="othermother" add="Adicionar outra" />
        {text('fathername')}
        <Second form={form} name="otherfather" add="Adicionar outro" />
      </Section>
      {naming && <NameDialog kind={naming} form={form} onClose={() => setNaming(undefined)} />}
    </>
  );
}

/** A second mother or father. */
function Second({ form, name, add }: { form: PersonFormHandle; name: PersonField; add: string }) {
  const [open, setOpen] = useState(!!form.values[name]);
  const toggle = () => {
    if (open) form.set(name, '');
    setOpen(!open);
  };
  return (
    <>
      {open && <TextField {...form.field(name)} label={fieldOf(name).label} />}
      <View style={styles.end}>
        <TolvTextButton text={open ? 'Remover' : add} onPress={toggle} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ end: { alignItems: 'flex-end' } });
