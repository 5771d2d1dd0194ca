import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RadioGroup } from '#/components/form/RadioGroup';
import { SelectPicker } from '#/components/form/SelectPicker';
import { TextField } from '#/components/form/TextField';
import { Section } from '#/components/Section';
import { TolvTextButton } from '#/components/TolvTextButton';
import { useFilling } from '#/screens/Requests/filling';
import { optionsOf } from '#/screens/Requests/people/choices';
import { NameDialog } from '#/screens/Requests/people/NameDialog';
import { fieldOf, ownFields, type PersonField, parentFields } from '#/screens/Requests/people/personFields';
import type { PersonFormHandle } from '#/screens/Requests/people/personForm';
import type { Role } from '#/screens/Requests/people/personRules';

type Props = {
  whom: Role;
  form: PersonFormHandle;
  /** The organisation's record has the CPF: it can't be changed here. */
  hasCPF: boolean;
  /** Offers "Nome afetivo", the name that a child uses in the family before an adoption. */
  canBeAffective?: boolean;
};

/** The fields of a person, one for each row of `personFields`. */
export function PersonInputs({ whom, form, hasCPF, canBeAffective }: Props) {
  const { forms } = useFilling();
  const [naming, setNaming] = useState<'social' | 'affective'>();

  const input = (name: PersonField) => {
    const { label, mask, list, add, goesBy } = fieldOf(name);
    if (goesBy) return;
    if (add) return <Second key={name} form={form} name={name} />;
    if (!list) {
      const disabled = name === 'cpf' && hasCPF;
      return <TextField key={name} {...form.field(name)} label={label} mask={mask} disabled={disabled} />;
    }
    const field = { ...form.choice(name), label, options: optionsOf(forms, list) };
    return list === 'sexo' ? (
      <Fragment key={name}>
        <RadioGroup {...field} showLabel />
        {otherNames}
      </Fragment>
    ) : (
      <SelectPicker key={name} {...field} />
    );
  };
  const otherNames = (
    <>
      <TolvTextButton text="Nome social" onPress={() => setNaming('social')} />
      <OtherName form={form} kind="social" />
      {canBeAffective && <TolvTextButton text="Nome afetivo" onPress={() => setNaming('affective')} />}
      {whom === 'dependent' && <OtherName form={form} kind="affective" />}
    </>
  );
  return (
    <>
      {ownFields.map(input)}
      <Section title="Filiação">{parentFields.map(input)}</Section>
      {naming && <NameDialog kind={naming} form={form} onClose={() => setNaming(undefined)} />}
    </>
  );
}

/** The name that somebody goes by. Its fields stay once they show: it may be deleted only to be written anew. */
function OtherName({ form, kind }: { form: PersonFormHandle; kind: 'social' | 'affective' }) {
  const names = ownFields.filter((name) => fieldOf(name).goesBy === kind);
  const isThere = names.some((name) => form.values[name]);
  const [open, setOpen] = useState(isThere);
  if (isThere && !open) setOpen(true);
  return (
    open && names.map((name) => <TextField key={name} {...form.field(name)} label={fieldOf(name).label} />)
  );
}

/** A second mother or father. */
function Second({ form, name }: { form: PersonFormHandle; name: PersonField }) {
  const { label, add = '' } = fieldOf(name);
  const [open, setOpen] = useState(!!form.values[name]);
  const toggle = () => {
    if (open) form.set(name, '');
    setOpen(!open);
  };
  return (
    <>
      {open && <TextField {...form.field(name)} label={label} />}
      <View style={styles.end}>
        <TolvTextButton text={open ? 'Remover' : add} onPress={toggle} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ end: { alignItems: 'flex-end' } });
