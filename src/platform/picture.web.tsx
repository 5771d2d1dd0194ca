import { createElement } from 'react';
import type { Picture as Native } from './picture';

/** The browser's own picture: what stands in for `Image` draws itself a second time once it has loaded. */
export const Picture: typeof Native = ({ uri, label }) =>
  createElement('img', {
    src: uri,
    alt: label ?? '',
    style: { width: '100%', height: '100%', display: 'block', objectFit: 'cover' },
    draggable: false,
  });
