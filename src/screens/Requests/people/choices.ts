import type { Field } from '#/screens/Requests/people/personFields';
import type { Forms } from '#/store/records';

/** A list of the forms file as pickers and radio buttons take it. */
export const choices = (list: { cod: string; titulo: string }[]) =>
  list.map(({ cod, titulo }) => ({ value: cod, label: titulo }));

/** What can be chosen for a field. */
export const optionsOf = (forms: Forms, list: NonNullable<Field['list']>) =>
  choices((forms[list] ?? []).filter((option) => list !== 'sexo' || option.tipo === 'DOCUMENTO'));

const same = (one: string, other: string) => one.toUpperCase() === other.toUpperCase();

/** The option that was chosen. A request may hold its code or its title. */
export const chosenOf = (forms: Forms, list: NonNullable<Field['list']>, held: string) =>
  optionsOf(forms, list).find(({ value, label }) => same(value, held) || same(label, held));
