import { useState } from 'react';

/** The error for a value that the server has refused. It shows only while that value stands in the field. */
export function useRefusal(value: string) {
  const [refusal, setRefusal] = useState({ value: '', text: '' });
  const refuse = (text: string) => setRefusal({ value, text });
  return [refusal.value === value ? refusal.text : '', refuse] as const;
}
