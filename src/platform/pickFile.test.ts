import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { choose } from '../../test/device';
import { pickFile } from './pickFile';

/** A picture whose left half is red and whose right half is blue. */
async function twoColours() {
  const canvas = new OffscreenCanvas(200, 100);
  const context = canvas.getContext('2d')!;
  context.fillStyle = 'red';
  context.fillRect(0, 0, 100, 100);
  context.fillStyle = 'blue';
  context.fillRect(100, 0, 100, 100);
  return new File([await canvas.convertToBlob()], 'documento.png', { type: 'image/png' });
}

test('a photo is cut to what the member frames, and becomes a JPEG', async () => {
  choose(await twoColours());
  const picked = pickFile('gallery');
  const dialog = page.getByRole('dialog', { name: 'Edição de Imagem' });
  await expect.element(dialog).toBeVisible();
  const photo = dialog.getByRole('presentation');
  const { width, height } = photo.element().getBoundingClientRect();
  await userEvent.dragAndDrop(photo, photo, {
    sourcePosition: { x: width - 5, y: height - 5 },
    targetPosition: { x: width / 2 - 5, y: height - 1 },
    force: true,
  } as object);
  await page.getByRole('button', { name: 'Usar foto' }).click();
  const file = (await picked)!;
  expect(file).toMatchObject({ name: 'documento.jpg', mime: 'image/jpeg', typeFile: 'IMAGE' });
  const content = await (await fetch(file.base64)).blob();
  expect(content.size).toBe(file.size);
  const cut = await createImageBitmap(content);
  expect(cut.width).toBeGreaterThan(80);
  expect(cut.width).toBeLessThan(100);
  const context = new OffscreenCanvas(cut.width, cut.height).getContext('2d')!;
  context.drawImage(cut, 0, 0);
  const [red, , blue] = context.getImageData(cut.width - 5, 50, 1, 1).data;
  expect(red! > 200 && blue! < 60).toBe(true);
});

test('a photo that the member gives up is not attached', async () => {
  choose(await twoColours());
  const picked = pickFile('gallery');
  await page.getByRole('button', { name: 'Cancelar' }).click();
  expect(await picked).toBeNull();
});
