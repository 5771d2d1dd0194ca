import { useRef, useState } from 'react';
import type { TextInputInstance } from 'react-native';

type Rules<Values> = { [K in keyof Values]?: (value: Values[K], values: Values) => string | undefined };

/**
 * The values of a form and what is wrong with them. A field tells its error once it was left, and every field
 * does after an attempt to send; that leads to the first one that is wrong.
 */
export function useForm<Values extends object>(initial: Values, rules: Rules<Values>) {
  const [values, setValues] = useState(initial);
  const [left, setLeft] = useState<Partial<Record<keyof Values, boolean>>>({});
  const inputs = useRef<Partial<Record<keyof Values, TextInputInstance | null>>>({});

  const errorOf = (name: keyof Values) => rules[name]?.(values[name], values) || undefined;
  const names = Object.keys(initial) as (keyof Values)[];
  const set = <K extends keyof Values>(name: K, value: Values[K]) =>
    setValues((current) => ({ ...current, [name]: value }));

  return {
    values,
    set,
    valid: !names.some(errorOf),
    error: (name: keyof Values) => (left[name] ? errorOf(name) : undefined),

    /** What a text field of the form is given. */
    field: <K extends keyof Values>(name: K) => ({
      value: values[name] as string,
      error: left[name] ? errorOf(name) : undefined,
      onChangeText: (text: string) => set(name, text as Values[K]),
      onBlur: () => setLeft((current) => ({ ...current, [name]: true })),
      ref: (input: TextInputInstance | null) => {
        inputs.current[name] = input;
      },
    }),

    /** Gives whether the form may be sent. */
    check: () => {
      setLeft(Object.fromEntries(names.map((name) => [name, true])) as typeof left);
      const wrong = names.find(errorOf);
      if (wrong !== undefined) inputs.current[wrong]?.focus();
      return wrong === undefined;
    },
  };
}
