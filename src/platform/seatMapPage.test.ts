import { expect, test } from 'vitest';
import { seatMapPage } from './seatMapPage';

const seat = '<g id="A-1"><path/></g>';
const foreign = `<body xmlns="http://www.w3.org/1999/xhtml">
  <meta http-equiv="refresh" content="9;url=https://example.com/"/><input type="password"/>${seat}</body>`;
const svg = (content: string) => `<svg xmlns="http://www.w3.org/2000/svg">${content}</svg>`;

test.each([
  [svg(`${seat}<foreignObject>${foreign}</foreignObject>`), ['svg', 'g', 'path', 'foreignObject']],
  [foreign, []],
  ['<svg', []],
])('of a drawing only what draws is taken over: %s', async (drawing, taken) => {
  const frame = document.createElement('iframe');
  frame.srcdoc = seatMapPage(drawing, 90);
  await new Promise((resolve) => {
    frame.onload = resolve;
    document.body.append(frame);
  });
  const there = frame.contentDocument!.querySelectorAll('body > :not(script), body > :not(script) *');
  expect([...there].map(({ localName }) => localName)).toEqual(taken);
  frame.remove();
});
