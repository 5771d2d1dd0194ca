import { useEffect, useState } from 'react';
import { useSteps } from '#/contexts/steps';
import { keyValue } from '#/platform/keyValue';
import { keyStorage } from '#/utils/keyStorage';
import { StringUtils } from '#/utils/StringUtils';

const { getNumbers } = StringUtils;

/** Tells one contact from another, and names none: many thousands have the same. */
const mark = (text: string) =>
  String([...text].reduce((sum, char) => (sum * 31 + char.codePointAt(0)!) % 65521, 7));

/**
 * Whether codes have proved a contact, digits or an address, as long as the request is open: an app that was closed still
 * knows.
 */
export function useProvedContacts(request: number | undefined) {
  const checked = useSteps(({ validationContact }) => validationContact?.userDataChanged);
  const [proved, setProved] = useState<string[]>([]);
  useEffect(() => {
    keyValue.get(keyStorage.provedContacts).then((stored) => {
      const [of, ...earlier] = stored?.split(':') ?? [];
      const now = [getNumbers(checked?.telefones?.[0]?.numero), checked?.email ?? '']
        .filter(Boolean)
        .map(mark);
      const all = [...new Set([...(of === String(request) ? earlier : []), ...now])];
      setProved(all);
      if (checked) keyValue.set(keyStorage.provedContacts, [request, ...all].join(':'));
    });
  }, [checked, request]);
  return (contact: string) => proved.includes(mark(contact));
}
