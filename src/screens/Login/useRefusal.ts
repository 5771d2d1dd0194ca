import { useState } from 'react';

/** What the server has against a value. It is said as long as that value stands in the field, however late it comes. */
export function useRefusal(value: string) {
  const [refusal, setRefusal] = useState({ value: '', text: '' });
  const refuse = (text: string) => setRefusal({ value, text });
  return [refusal.value === value ? refusal.text : '', refuse] as const;
}
