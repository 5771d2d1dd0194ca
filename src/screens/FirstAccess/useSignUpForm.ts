import { useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { useForm } from '#/components/form/useForm';
import { useLastingState } from '#/contexts/keptWork';
import { useAskToStay } from '#/platform/askToStay';
import { on } from '#/utils/events';
import type { TopRoute } from '#/utils/routesName';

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
  const first: Partial<Values> = draft.cpf === cpf ? draft.values : {};
  const held = useLastingState(useRoute().name as TopRoute, cpf, first);
  const [values] = held;
  const form = useForm(empty, rules, held);
  useAskToStay();
  useEffect(() => {
    draft = { cpf, values };
  }, [cpf, values]);
  return form;
}
