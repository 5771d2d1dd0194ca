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
    keyValue.get(keyStorage.provedContacts).then((stored) => {
      const [of, phone, email] = stored?.split(':') ?? [];
      const earlier = of === String(request) ? { phone, email } : {};
      // One may be proved today, and the other another day.
      const number = getNumbers(checked?.telefones?.[0]?.numero);
      const marks = [
        request,
        number ? mark(number) : earlier.phone,
        checked?.email ? mark(checked.email) : earlier.email,
      ].join(':');
      setKnown(marks);
      if (checked) keyValue.set(keyStorage.provedContacts, marks);
    });
  }, [checked, request]);

  const [of, phone, email] = known.split(':');
  const isOpen = of === String(request);
  return {
    isPhone: (digits: string) => isOpen && phone === String(mark(digits)),
    isEmail: (address: string) => isOpen && email === String(mark(address)),
  };
}
