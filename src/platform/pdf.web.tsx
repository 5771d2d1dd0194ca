import { createElement, useEffect, useState } from 'react';
import { hasMouse } from '#/platform/mouse';
import type { Pdf as Native } from './pdf';

export const Pdf: typeof Native = ({ content, onFailed, children }) => {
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
  if (!address) return null;
  // In a frame, phones draw the first page or none.
  return hasMouse
    ? createElement('iframe', { src: address, title: 'PDF', style: { flex: 1, border: 0 } })
    : children(() => window.open(address, '_blank', 'noopener'));
};
