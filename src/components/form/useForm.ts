import { type Dispatch, type SetStateAction, useRef, useState } from 'react';
import { Keyboard } from 'react-native';

/** What a form can lead to: a text field, or the frame of a choice. */
export type Focusable = { focus: () => void };

type Rules<Values> = { [K in keyof Values]?: (value: Values[K], values: Values) => string | undefined };

/**
 * The values of a form and their errors. Unchanged fields follow `initial`, so if a record is read again meanwhile, no old
 * values are sent back. A field shows its error after it was left. `check()` shows all errors and leads to the first one.
 * `held` is a state that keeps the changes when the form itself is gone, such as `useLastingState`.
 */
export function useForm<Values extends object>(
  initial: Values,
  rules: Rules<Values>,
  held?: [Partial<Values>, Dispatch<SetStateAction<Partial<Values>>>],
) {
  const own = useState<Partial<Values>>({});
  const [changed, setChanged] = held ?? own;
  const values: Values = { ...initial, ...changed };
  const [left, setLeft] = useState<Partial<Record<keyof Values, boolean>>>({});
  const inputs = useRef<Partial<Record<keyof Values, Focusable | null>>>({});

  const errorOf = (name: keyof Values) => rules[name]?.(values[name], values) || undefined;
  const names = Object.keys(initial) as (keyof Values)[];
  const set = <K extends keyof Values>(name: K, value: Values[K]) =>
    setChanged(
      ({ [name]: _, ...others }) =>
        (value === initial[name] ? others : { ...others, [name]: value }) as Partial<Values>,
    );
  const error = (name: keyof Values) => (left[name] ? errorOf(name) : undefined);
  const shared = (name: keyof Values) => ({
    error: error(name),
    ref: (input: Focusable | null) => {
      inputs.current[name] = input;
    },
  });

  const goOnFrom = (name: keyof Values) => {
    const next = names.slice(names.indexOf(name) + 1).map((later) => inputs.current[later]);
    const input = next.find(Boolean);
    // A choice has no use for the keyboard.
    if (!input || !('isFocused' in input)) Keyboard.dismiss();
    input?.focus();
  };

  return {
    values,
    /** What somebody has typed or chosen, without what stood there. */
    changed,
    set,
    valid: !names.some(errorOf),
    error,
    /** Forgets what was typed. */
    reset: () => {
      setChanged({});
      setLeft({});
    },

    /** What a text field of the form is given. */
    field: <K extends keyof Values>(name: K) => ({
      ...shared(name),
      onNext: name === names.at(-1) ? undefined : () => goOnFrom(name),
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
      // A field that appears later must not show its error at once.
      const shown = names.filter((name) => inputs.current[name] || errorOf(name));
      setLeft(Object.fromEntries(shown.map((name) => [name, true])) as typeof left);
      const wrong = names.find(errorOf);
      if (wrong !== undefined) inputs.current[wrong]?.focus();
      return wrong === undefined;
    },
  };
}
