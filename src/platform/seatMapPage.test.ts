/*
 * Runs the seat map's page in a real browser frame and checks what it takes from a drawing, how it
 * tells a drag from a click, and where it scrolls. Each test opens its own frame and removes it at
 * the end. Touched seats come back as window messages, which arrive later, so they are polled for.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { seatMapPage } from './seatMapPage';

/** Its script would take the seat out of the drawing. */
const seat = '<g id="A-1"><path onclick="this.remove()"/></g>';
/**
 * The seat in here inherits the XHTML namespace, so its group and path count as HTML too.
 */
const foreign = `<body xmlns="http://www.w3.org/1999/xhtml">
  <meta http-equiv="refresh" content="9;url=https://example.com/"/><input type="password"/>${seat}</body>`;
const svg = (content: string) => `<svg xmlns="http://www.w3.org/2000/svg">${content}</svg>`;

/**
 * Waits for the load, after which the page's script has run. The frame has no sandbox, so the
 * tests can reach its document.
 */
async function open(drawing: string, width: number) {
  const frame = document.createElement('iframe');
  frame.title = 'Mapa';
  frame.srcdoc = seatMapPage(drawing, width);
  await new Promise((resolve) => {
    frame.onload = resolve;
    document.body.append(frame);
  });
  return frame;
}

// The first keeps foreignObject, itself SVG, but loses the HTML inside; the others have a wrong
// root or can't be parsed, and leave the body empty.
test.each([
  [svg(`${seat}<foreignObject>${foreign}</foreignObject>`), ['svg', 'g', 'path', 'foreignObject']],
  [foreign, []],
  ['<svg', []],
])('of a drawing only what draws is taken over: %s', async (drawing, taken) => {
  const frame = await open(drawing, 90);
  frame.contentDocument!.querySelector('path')?.dispatchEvent(new Event('click'));
  const there = frame.contentDocument!.querySelectorAll('body > :not(script), body > :not(script) *');
  expect([...there].map(({ localName }) => localName)).toEqual(taken);
  frame.remove();
});

const place = (id: string, x: number) => `<g id="${id}"><rect x="${x}" width="10" height="10"/></g>`;
/**
 * Drawn 900 pixels wide, one unit is ten pixels: A-1 begins at 300 and A-2 at 500.
 */
const hall = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 90 10">${place('A-1', 30)}${place('A-2', 50)}</svg>`;

test('a mouse drags the map without taking a seat, and a click takes one, also an unsteady one', async () => {
  const frame = await open(hall, 900);
  const taken: unknown[] = [];
  const listen = ({ source, data }: MessageEvent) => source === frame.contentWindow && taken.push(data);
  addEventListener('message', listen);
  // Even an empty list of paints makes both groups buttons, as their ids look like seats.
  frame.contentWindow!.postMessage('[]', '*');
  const seat = (id: string) => page.frameLocator(page.getByTitle('Mapa')).getByRole('button', { name: id });
  const left = () => frame.contentDocument!.scrollingElement!.scrollLeft;

  frame.contentWindow!.scrollTo(300, 0);
  await userEvent.dragAndDrop(seat('A-1'), seat('A-2'));
  // The mouse went 200 pixels to the right, so the map scrolled from 300 back to 100.
  expect(left()).toBe(100);
  await seat('A-2').click();
  await expect.poll(() => taken).toEqual(['A-2']);

  const mouse = (type: string, clientX: number) =>
    frame
      .contentDocument!.getElementById('A-1')!
      .dispatchEvent(new PointerEvent(type, { bubbles: true, pointerType: 'mouse', buttons: 1, clientX }));
  mouse('pointerdown', 50);
  // Ten moves, but never more than one pixel from the start; a drag needs more than five.
  for (let i = 0; i < 10; i++) mouse('pointermove', 50 + (i % 2));
  mouse('click', 50);
  await expect.poll(() => taken).toEqual(['A-2', 'A-1']);
  removeEventListener('message', listen);
  frame.remove();
});

test('the map shows its middle, however late it gets its width, until somebody touches it', async () => {
  const frame = await open(hall, 900);
  const inside = frame.contentWindow!;
  frame.style.width = '200px';
  // (900 - 200) / 2 = 350.
  await expect.poll(() => inside.scrollX).toBe(350);
  // Ends the centring; a width of 300 would otherwise scroll to 300.
  inside.dispatchEvent(new PointerEvent('pointerdown'));
  frame.style.width = '300px';
  await new Promise((resolve) => inside.addEventListener('resize', resolve));
  await new Promise((resolve) => inside.requestAnimationFrame(resolve));
  expect(inside.scrollX).toBe(350);
  frame.remove();
});
