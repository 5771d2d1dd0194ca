import { useEffect, useState } from 'react';
import { useSteps } from '#/contexts/steps';
import { keyValue } from '#/platform/keyValue';
import { keyStorage } from '#/utils/keyStorage';
import { StringUtils } from '#/utils/StringUtils';

const { getNumbers } = StringUtils;

/** Tells one contact from another, and names none: many thousands have the same. */
const mark = (text: string) => [...text].reduce((sum, char) => (sum * 31 + char.codePointAt(0)!) % 65521, 7);

/** The contacts that codes have proved last, as long as the request is open: an app that was closed still knows. */
export function useProvedContacts(request: number | undefined) {
  const checked = useSteps(({ validationContact }) => validationContact?.userDataChanged);
  const [known, setKnown] = useState('');
  useEffect(() => {
    if (!checked) {
      keyValue.get(keyStorage.provedContacts).then((stored) => setKnown(stored ?? ''));
      return;
    }
    const phone = getNumbers(checked.telefones?.[0]?.numero);
    const marks = `${request}:${mark(phone)}:${mark(checked.email ?? '')}`;
    setKnown(marks);
    keyValue.set(keyStorage.provedContacts, marks);
  }, [checked, request]);

  const [of, phone, email] = known.split(':');
  const isOpen = of === String(request);
  return {
    isPhone: (digits: string) => isOpen && phone === String(mark(digits)),
    isEmail: (address: string) => isOpen && email === String(mark(address)),
  };
}
