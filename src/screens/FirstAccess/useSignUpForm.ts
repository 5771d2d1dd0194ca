import { useEffect } from 'react';
import { useForm } from '#/components/form/useForm';
import { on } from '#/utils/events';

const nothing = { cpf: '', values: {} };

/** What was typed last, and for which CPF. */
let draft = nothing;
on('sessionEnded', () => {
  draft = nothing;
});

/** A form that keeps what was typed: who leaves it and comes back with the same CPF finds it again. */
export function useSignUpForm<Values extends object>(
  cpf: string,
  empty: Values,
  rules: Parameters<typeof useForm<Values>>[1],
) {
  const form = useForm({ ...empty, ...(draft.cpf === cpf && draft.values) }, rules);
  const { values } = form;
  useEffect(() => {
    draft = { cpf, values };
  }, [cpf, values]);
  return form;
}
