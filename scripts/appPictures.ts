/** Draws the app's own pictures from src/assets/app/mark.svg. After changing it: `npm run icons`. */
import { readFileSync } from 'node:fs';
import { chromium } from 'playwright-core';
import { chromiumPath } from '../e2e/chromium.ts';

const folder = 'src/assets/app';
const mark = readFileSync(`${folder}/mark.svg`, 'utf8');
const yellow = '#F3C019';

const pictures = [
  { name: 'icon.png', size: 1024, background: yellow, scale: 1.25 },
  // Android brings its own background, and cuts off what lies outside a circle of two thirds.
  { name: 'foreground.png', size: 1024, scale: 0.88 },
  { name: 'opening.png', size: 512, scale: 1.6 },
  { name: 'favicon.png', size: 64, background: yellow, scale: 1.5 },
];

const browser = await chromium.launch({ executablePath: chromiumPath });
for (const { name, size, background = 'transparent', scale } of pictures) {
  const page = await browser.newPage({ viewport: { width: size, height: size } });
  await page.setContent(
    `<body style="margin:0;overflow:hidden;background:${background}"><div style="transform:scale(${scale})">${mark.replace('<svg', `<svg width="${size}" height="${size}"`)}</div>`,
  );
  await page.screenshot({ path: `${folder}/${name}`, omitBackground: true });
  await page.close();
}
await browser.close();
