import { randomBytes } from '#/platform/randomBytes';

/** The ids of some seats, their colour, and what it means. */
export type Paint = { color: string; words: string; seats: string[] };

/** A text for a script, whatever stands in it. */
const quoted = (value: unknown) => JSON.stringify(value).replaceAll('<', '\\u003c');

/**
 * Draws the map, paints its seats as it is told, says which one was touched, and lets two fingers enlarge it. An empty
 * word means that the drawing can't be read; null, which no id can be, that Escape was pressed. A seat is a group whose
 * first child carries the colour; one that nobody speaks of keeps the colour of the drawing.
 */
const script = `
const post = (id) => (window.ReactNativeWebView ?? { postMessage: (text) => parent.postMessage(text, '*') }).postMessage(id);
const read = new DOMParser().parseFromString(drawing, 'image/svg+xml');
if (read.querySelector('parsererror') || read.documentElement.localName !== 'svg') return post('');
// HTML within a drawing could open another page here.
for (const part of read.querySelectorAll('*'))
  if (part.namespaceURI !== 'http://www.w3.org/2000/svg') part.remove();
const map = document.body.appendChild(document.importNode(read.documentElement, true));
if (!map.hasAttribute('viewBox'))
  map.setAttribute('viewBox', '0 0 ' + parseFloat(map.getAttribute('width')) + ' ' + parseFloat(map.getAttribute('height')));
map.removeAttribute('width');
map.removeAttribute('height');

const groups = [...map.querySelectorAll('g[id]')].filter((group) => group.firstElementChild);
const own = new Map(groups.map((group) => [group, group.firstElementChild.style.fill]));
const isSeat = ({ id }) => /^[^-]*-\\d/.test(id) && !/fileira|GERAL|CORREDORES|Group/.test(id);
let painted = new Map();
addEventListener('message', ({ data, source }) => {
  if (source !== window && source !== parent) return;
  painted = new Map(JSON.parse(data).flatMap((paint) => paint.seats.map((id) => [id, paint])));
  for (const group of groups) {
    const paint = painted.get(group.id);
    if (!paint && !isSeat(group)) continue;
    group.firstElementChild.style.fill = paint?.color ?? own.get(group);
    group.setAttribute('role', 'button');
    group.setAttribute('tabindex', '0');
    group.setAttribute('aria-label', 'Assento ' + group.id + ', ' + (paint?.words ?? 'indisponível'));
  }
});

const press = (event) => {
  event.preventDefault();
  const seat = event.target.closest('[role=button]');
  if (seat) post(seat.id);
};

// A mouse drags the map, and where it lets go it takes no seat.
let first;
let from;
let dragged = 0;
addEventListener('pointerdown', (event) => {
  first = from = event;
  dragged = 0;
});
addEventListener('pointermove', (event) => {
  if (event.pointerType !== 'mouse' || event.buttons !== 1) return;
  dragged = Math.max(dragged, apart([first, event]));
  page.scrollBy(from.clientX - event.clientX, from.clientY - event.clientY);
  from = event;
});
addEventListener('click', (event) => (dragged > 5 ? event.preventDefault() : press(event)));

addEventListener('keydown', (event) => ['Enter', ' '].includes(event.key) && press(event));
// On a phone the page lies in no other, and has the phone's own back key.
addEventListener('keyup', ({ key }) => key === 'Escape' && parent !== window && parent.postMessage(null, '*'));

// A wide drawing begins with its middle, where the stage is, and can be made as small as the screen. The page may get
// its size long after it has loaded; once somebody has moved it, it stays where it is.
const page = document.scrollingElement;
const toMiddle = new ResizeObserver(() => page.scrollTo((width - innerWidth) / 2, 0));
toMiddle.observe(page);
for (const type of ['pointerdown', 'wheel', 'keyup']) addEventListener(type, () => toMiddle.disconnect());
let size = 1;
const enlarge = (to, x, y) => {
  const next = Math.min(Math.max(to, Math.min(1, innerWidth / width)), 5);
  const left = ((page.scrollLeft + x) * next) / size - x;
  const top = ((page.scrollTop + y) * next) / size - y;
  size = next;
  map.style.width = width * size + 'px';
  page.scrollTo(left, top);
};
const apart = ([one, other]) => Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY);
let begun;
addEventListener('touchstart', ({ touches }) => {
  begun = touches.length === 2 && { apart: apart(touches), size };
});
addEventListener('touchmove', (event) => {
  const [one, other] = event.touches;
  if (!other || !begun) return;
  event.preventDefault();
  const to = (begun.size * apart(event.touches)) / begun.apart;
  enlarge(to, (one.clientX + other.clientX) / 2, (one.clientY + other.clientY) / 2);
}, { passive: false });
addEventListener('wheel', (event) => {
  if (!event.ctrlKey) return;
  event.preventDefault();
  enlarge(size * Math.exp(-event.deltaY / 100), event.clientX, event.clientY);
}, { passive: false });
`;

/** The page around a venue's drawing, an SVG text. Only our script runs in it, and it is told nothing but `Paint`s. */
export function seatMapPage(drawing: string, width: number) {
  const nonce = [...randomBytes(16)].map((byte) => byte.toString(16)).join('');
  // Were it allowed to become smaller than the screen, Android would let no script move it.
  return `<!doctype html>
<html lang="pt-BR">
<meta charset="utf-8">
<title>Mapa de assentos</title>
<meta name="viewport" content="width=device-width, minimum-scale=1, maximum-scale=1">
<meta http-equiv="Content-Security-Policy" content="default-src 'none'; img-src data:; style-src 'unsafe-inline'; script-src 'nonce-${nonce}'">
<style>
html { touch-action: pan-x pan-y; }
body { margin: 0; background: #FFF; }
svg { display: block; width: ${width}px; height: auto; margin: 0 auto; user-select: none; }
[role=button] { cursor: pointer; }
</style>
<body>
<script nonce="${nonce}">
((drawing, width) => {${script}})(${quoted(drawing)}, ${width});
</script>
</body>
</html>`;
}
