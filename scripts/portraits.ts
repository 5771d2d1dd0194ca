/** Draws the sandbox's people into sandbox/portraits.ts. Run by hand after changing a face: `node scripts/portraits.ts`. */
import { writeFileSync } from 'node:fs';
import { chromium } from 'playwright-core';
import { chromiumPath } from '../e2e/chromium.ts';

type Face = {
  /**
   * Fills the face, the ears and the neck.
   */
  skin: string;
  /**
   * Also colours the beard, and the eyebrows except in the bald style.
   */
  hair: string;
  /**
   * Must be a key of the hair table below; with another one, svg throws when it takes the pair
   * apart.
   */
  style: string;
  shirt: string;
  back: string;
  glasses?: true;
  beard?: true;
};

/**
 * The order here is the order of the written array. A face put in the middle moves all later ones
 * by an index, so add new ones at the end to keep the others in place.
 */
const faces: Face[] = [
  { skin: '#C98B66', hair: '#3B2418', style: 'long', shirt: '#AB4170', back: '#FFE3B8' },
  {
    skin: '#B97A56',
    hair: '#8C8C8C',
    style: 'short',
    shirt: '#264771',
    back: '#D7E6F5',
    glasses: true,
    beard: true,
  },
  { skin: '#C98B66', hair: '#2B1B12', style: 'curly', shirt: '#DE6F2E', back: '#DDEFD9' },
  { skin: '#D59B78', hair: '#4A2C1A', style: 'tails', shirt: '#4397D4', back: '#FBE0EA' },
  { skin: '#8D5A3B', hair: '#1E1310', style: 'curly', shirt: '#1F8012', back: '#FFF0C9' },
  { skin: '#E5B48F', hair: '#E4E0DA', style: 'bald', shirt: '#606060', back: '#E2E7EE', beard: true },
  { skin: '#EBC19F', hair: '#CFC8C2', style: 'bun', shirt: '#6088C1', back: '#F3E3F2', glasses: true },
  { skin: '#7A4B2F', hair: '#17100D', style: 'short', shirt: '#F59A1A', back: '#DCEBF7', beard: true },
  { skin: '#D9A27C', hair: '#A7A7A7', style: 'short', shirt: '#356623', back: '#F7E9D7', glasses: true },
  { skin: '#6B4129', hair: '#2A1C17', style: 'bun', shirt: '#C4326B', back: '#E0F0EC' },
  { skin: '#E8BC98', hair: '#5A3A22', style: 'short', shirt: '#2F4B7C', back: '#FFE9CF' },
  { skin: '#F0C9A8', hair: '#B5652A', style: 'long', shirt: '#3F7F6E', back: '#E9E4F6' },
  { skin: '#A9694A', hair: '#22140E', style: 'long', shirt: '#E98D36', back: '#DDEAF9', glasses: true },
  { skin: '#C58A64', hair: '#33211A', style: 'curly', shirt: '#4A77A0', back: '#F4EBD3', beard: true },
  { skin: '#F2CDB0', hair: '#F1EFEC', style: 'bun', shirt: '#7A5BA6', back: '#E3F1E4', glasses: true },
  { skin: '#B9805E', hair: '#2C1A12', style: 'tails', shirt: '#F2B33D', back: '#DCE9F8' },
  { skin: '#9B6344', hair: '#5B2E1A', style: 'long', shirt: '#2E8B7A', back: '#FBE6D4' },
  { skin: '#7C4C32', hair: '#BDBDBD', style: 'short', shirt: '#8A3B3B', back: '#E6EDDC' },
  { skin: '#E9C3A0', hair: '#8A5A2B', style: 'curly', shirt: '#39507A', back: '#F6E3E3', glasses: true },
  { skin: '#5E3924', hair: '#140D0A', style: 'curly', shirt: '#E0567A', back: '#E4EAF7' },
  { skin: '#8D5A3B', hair: '#D8D2CB', style: 'bun', shirt: '#2E8B7A', back: '#FCE9C8', glasses: true },
  { skin: '#7C4C32', hair: '#E4E0DA', style: 'curly', shirt: '#6088C1', back: '#F7E3EA' },
  { skin: '#DDA883', hair: '#7A3B1E', style: 'long', shirt: '#356623', back: '#E4EAF7' },
  { skin: '#A9694A', hair: '#6E6E6E', style: 'short', shirt: '#7A5BA6', back: '#FFF0C9', beard: true },
  { skin: '#E8BC98', hair: '#A7A7A7', style: 'curly', shirt: '#C4326B', back: '#DCEBF7', glasses: true },
];

/**
 * Each style has two layers, because the head is painted between them. In the short style the back
 * layer reaches up to y = 48 and the face only to y = 60, so a band of hair stays visible above
 * it. The shapes carry no fill of their own and take the colour from the group that svg puts
 * around them. An empty front is allowed, as for bald.
 */
const hair: Record<string, [behind: string, front: string]> = {
  long: [
    '<path d="M56 110c0-44 20-66 44-66s44 22 44 66c0 30 6 46 10 60H46c4-14 10-30 10-60z"/>',
    '<path d="M64 98c2-26 16-40 36-40s34 14 36 40c-14-4-22-12-28-22-8 12-24 20-44 22z"/>',
  ],
  bun: [
    '<circle cx="100" cy="44" r="17"/><path d="M60 106c0-34 16-54 40-54s40 20 40 54l-8 8H68z"/>',
    '<path d="M63 100c0-26 15-42 37-42s37 16 37 42c-10-14-22-22-37-22s-27 8-37 22z"/>',
  ],
  tails: [
    '<ellipse cx="52" cy="122" rx="13" ry="28"/><ellipse cx="148" cy="122" rx="13" ry="28"/><path d="M60 108c0-36 16-56 40-56s40 20 40 56z"/>',
    '<path d="M63 98c0-26 15-40 37-40s37 14 37 40c-12-6-20-12-26-20-10 10-28 18-48 20z"/>',
  ],
  curly: [
    '<circle cx="70" cy="76" r="20"/><circle cx="100" cy="62" r="24"/><circle cx="130" cy="76" r="20"/><circle cx="62" cy="96" r="12"/><circle cx="138" cy="96" r="12"/>',
    '<path d="M66 92c4-20 18-28 34-28s30 8 34 28c-8-8-20-12-34-12s-26 4-34 12z"/>',
  ],
  short: [
    '<path d="M61 104c-2-36 14-56 39-56s41 20 39 56z"/>',
    '<path d="M63 96c0-26 15-42 37-42s37 16 37 42c-6-10-10-16-14-18-14 4-34 4-46 0-6 4-10 10-14 18z"/>',
  ],
  bald: ['<path d="M60 112c-2-18 2-30 8-36l64 0c6 6 10 18 8 36z"/>', ''],
};

/**
 * Later shapes cover earlier ones, so the order matters: the neck lies over the shirt, the front
 * hair over the beard, and the mouth and glasses over everything they touch. Coordinates are in
 * the 200 by 240 viewBox and come out 1.2 times as large: the left eye at x = 85 lands on pixel
 * 102. The namespace is required, since the browser loads this as an image of its own.
 */
const svg = ({ skin, hair: color, style, shirt, back, glasses, beard }: Face) => {
  const [behind, front] = hair[style]!;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="240" height="288" viewBox="0 0 200 240">
<rect width="200" height="240" fill="${back}"/>
<g fill="${color}">${behind}</g>
<path d="M24 240c0-44 28-62 76-62s76 18 76 62z" fill="${shirt}"/>
<path d="M84 150h32v30c0 9-7 16-16 16s-16-7-16-16z" fill="${skin}"/><path d="M84 158c8 8 24 8 32 0v8c-8 8-24 8-32 0z" fill="#0002"/>
<ellipse cx="62" cy="114" rx="8" ry="11" fill="${skin}"/><ellipse cx="138" cy="114" rx="8" ry="11" fill="${skin}"/>
<path d="M64 106c0-30 14-46 36-46s36 16 36 46c0 34-16 56-36 56s-36-22-36-56z" fill="${skin}"/>
${beard ? `<path d="M66 124c4 30 18 40 34 40s30-10 34-40c-8 8-16 10-22 8-8-3-16-3-24 0-6 2-14 0-22-8z" fill="${color}"/>` : ''}
<g fill="${color}">${front}</g>
<circle cx="85" cy="112" r="4" fill="#2A1D18"/><circle cx="115" cy="112" r="4" fill="#2A1D18"/>
<path d="M77 101q8-5 15-1M108 100q8-4 15 1" stroke="${style === 'bald' ? '#9B948C' : color}" stroke-width="3" fill="none" stroke-linecap="round"/>
<path d="M100 116l-4 12h7" stroke="#0004" stroke-width="2.500" fill="none" stroke-linecap="round" stroke-linejoin="round"/>
<path d="M87 138q13 11 26 0" stroke="#8C2F2A" stroke-width="4" fill="none" stroke-linecap="round"/>
${glasses ? '<g fill="none" stroke="#222" stroke-width="2.500"><circle cx="84" cy="112" r="12"/><circle cx="116" cy="112" r="12"/><path d="M96 111q4-3 8 0M72 110l-8-3M128 110l8-3"/></g>' : ''}
</svg>`;
};

/**
 * One page serves all faces; each gets a new image and canvas, so nothing of the last face remains
 * in the next.
 */
const browser = await chromium.launch({ executablePath: chromiumPath });
const page = await browser.newPage();
const drawn: string[] = [];
for (const face of faces) {
  // This function runs inside the page and can't see the script's variables, so the drawing is
  // handed over as an argument.
  const data = await page.evaluate(async (source) => {
    const image = new Image();
    // Without the encoding, the # of the first colour would start a URL fragment and cut off the
    // drawing.
    image.src = `data:image/svg+xml,${encodeURIComponent(source)}`;
    // Drawing before the image is ready would leave the canvas empty. A drawing that can't be
    // decoded rejects here and stops the script before the old portraits are overwritten.
    await image.decode();
    const canvas = document.createElement('canvas');
    // The same size as the SVG's width and height, so the picture is neither scaled nor cropped.
    canvas.width = 240;
    canvas.height = 288;
    canvas.getContext('2d')!.drawImage(image, 0, 0);
    // Keeps only what follows the comma of the data URL. Base64 itself has no commas or quotes, so
    // the result also fits between the single quotes of the written module.
    return canvas.toDataURL('image/jpeg', 0.75).split(',')[1]!;
  }, svg(face));
  drawn.push(data);
}
await browser.close();
// Written in one go after the last face, so a failure on the way leaves the existing module whole.
writeFileSync(
  'sandbox/portraits.ts',
  `/** The faces of the organisation's people, as base64 JPEG; drawn by scripts/portraits.ts. */\nexport const portraits = [\n${drawn.map((data) => `  '${data}',`).join('\n')}\n];\n`,
);
