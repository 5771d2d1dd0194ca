import { createElement } from 'react';
import type { Svg as Native } from './svg';

/** As a picture, not as elements of the page: a script in it would never run. */
export const Svg: typeof Native = ({ xml, width, height, label, cover }) =>
  createElement('img', {
    src: `data:image/svg+xml,${encodeURIComponent(xml)}`,
    alt: label ?? '',
    style: { width, height, display: 'block', objectFit: cover ? 'cover' : 'contain', flexShrink: 0 },
    draggable: false,
  });
