import { useEffect, useState } from 'react';
import type { Text } from './displayForm';
import { getBlobGeneral } from './texts';

/** The general message of a code; empty until it is found. */
export function useTexts(cod: string): Text {
  const [text, setText] = useState<Text>({ cod: '', titulo: '', conteudo: '' });
  useEffect(() => {
    let current = true;
    getBlobGeneral(cod).then((found) => current && setText(found));
    return () => {
      current = false;
    };
  }, [cod]);
  return text;
}
