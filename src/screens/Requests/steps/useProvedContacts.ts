import { useEffect, useState } from 'react';
import { useSteps } from '#/contexts/steps';
import { keyValue } from '#/platform/keyValue';
import { keyStorage } from '#/utils/keyStorage';
import { StringUtils } from '#/utils/StringUtils';

const { getNumbers } = StringUtils;

/** A short number in place of the contact, so that no phone and no address is stored in the clear. */
const mark = (text: string) =>
  String([...text].reduce((sum, char) => (sum * 31 + char.codePointAt(0)!) % 65521, 7));

/**
 * Returns a function that says whether a phone (its digits) or an e-mail was confirmed with a code for this request. It is
 * stored, so that nobody has to confirm it again after the app was closed.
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
