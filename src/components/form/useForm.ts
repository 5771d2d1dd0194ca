import { useRef, useState } from 'react';

/** What a form can lead to: a text field, or the frame of a choice. */
export type Focusable = { focus: () => void };

type Rules<Values> = { [K in keyof Values]?: (value: Values[K], values: Values) => string | undefined };

/**
 * The values of a form and what is wrong with them. A field tells its error once it was left, and every field
 * does after an attempt to send; that leads to the first one that is wrong.
 */
export function useForm<Values extends object>(initial: Values, rules: Rules<Values>) {
  const [values, setValues] = useState(initial);
  const [left, setLeft] = useState<Partial<Record<keyof Values, boolean>>>({});
  const inputs = useRef<Partial<Record<keyof Values, Focusable | null>>>({});

  const errorOf = (name: keyof Values) => rules[name]?.(values[name], values) || undefined;
  const names = Object.keys(initial) as (keyof Values)[];
  const set = <K extends keyof Values>(name: K, value: Values[K]) =>
    setValues((current) => ({ ...current, [name]: value }));
  const shared = (name: keyof Values) => ({
    error: left[name] ? errorOf(name) : undefined,
    ref: (input: Focusable | null) => {
      inputs.current[name] = input;
    },
  });

  return {
    values,
    set,
    valid: !names.some(errorOf),
    error: (name: keyof Values) => (left[name] ? errorOf(name) : undefined),

    /** What a text field of the form is given. */
    field: <K extends keyof Values>(name: K) => ({
      ...shared(name),
      value: values[name] as string,
      onChangeText: (text: string) => set(name, text as Values[K]),
      onBlur: () => setLeft((current) => ({ ...current, [name]: true })),
    }),
    /** What a group of radio buttons or a picker is given. */
    choice: <K extends keyof Values>(name: K) => ({
      ...shared(name),
      value: values[name],
      onChange: (value: NonNullable<Values[K]>) => set(name, value),
    }),
    /** What a check box or a switch is given. */
    tick: <K extends keyof Values>(name: K) => ({
      ...shared(name),
      checked: !!values[name],
      onChange: (checked: boolean) => set(name, checked as Values[K]),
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
