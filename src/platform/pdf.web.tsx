import { createElement, useEffect, useState } from 'react';
import type { Pdf as Native } from './pdf';

export const Pdf: typeof Native = ({ content, onFailed }) => {
  const [address, setAddress] = useState<string>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a document opens once
  useEffect(() => {
    let made: string | undefined;
    fetch(content)
      .then((response) => response.blob())
      .then((blob) => {
        // Whatever it is, it must not run as a page of the app.
        made = URL.createObjectURL(new Blob([blob], { type: 'application/pdf' }));
        setAddress(made);
      })
      .catch(onFailed);
    return () => {
      if (made) URL.revokeObjectURL(made);
    };
  }, [content]);
  return address
    ? createElement('iframe', { src: address, title: 'PDF', style: { flex: 1, border: 0 } })
    : null;
};
