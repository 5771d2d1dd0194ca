import { useEffect } from 'react';
import { useForm } from '#/components/form/useForm';
import { useAskToStay } from '#/platform/askToStay';
import { on } from '#/utils/events';

const nothing = { cpf: '', values: {} };

/** What was typed last, and the CPF that it belongs to. */
let draft = nothing;
on('sessionEnded', () => {
  draft = nothing;
});

/** A form that remembers what was typed until the person comes back with the same CPF. */
export function useSignUpForm<Values extends object>(
  cpf: string,
  empty: Values,
  rules: Parameters<typeof useForm<Values>>[1],
) {
  const form = useForm({ ...empty, ...(draft.cpf === cpf && draft.values) }, rules);
  const { values } = form;
  useAskToStay();
  useEffect(() => {
    draft = { cpf, values };
  }, [cpf, values]);
  return form;
}
