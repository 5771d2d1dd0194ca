/*
 * Drives `pickFile` and `cropPhoto` in a real browser, with the dialog for cutting on the screen.
 * `choose` sets the file before the pick starts; the pick is left pending while the test presses
 * buttons, and awaited afterwards. Pictures with a red left and a blue right half show by their
 * colours which part survived the cut.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { choose } from '../../test/device';
import { cropPhoto } from './cropPhoto';
import { pickFile } from './pickFile';

/** A picture whose left half is red and whose right half is blue. */
async function twoColours(width = 200, height = 100) {
  const canvas = new OffscreenCanvas(width, height);
  const context = canvas.getContext('2d')!;
  context.fillStyle = 'red';
  context.fillRect(0, 0, width / 2, height);
  context.fillStyle = 'blue';
  context.fillRect(width / 2, 0, width / 2, height);
  return new File([await canvas.convertToBlob()], 'documento.png', { type: 'image/png' });
}

/** Which half of the picture a point of its cut comes from. */
async function colourAt(picture: Blob, x: number, y: number) {
  const image = await createImageBitmap(picture);
  const context = new OffscreenCanvas(image.width, image.height).getContext('2d')!;
  context.drawImage(image, 0, 0);
  // The skipped value is green. The wide limits leave room for the colour shifts of JPEG; a blend
  // at the border counts as `another`.
  const [red, , blue] = context.getImageData(x, y, 1, 1).data;
  return red! > 200 && blue! < 60 ? 'red' : blue! > 200 && red! < 60 ? 'blue' : 'another';
}

test('a photo is cut to what the member frames, and becomes a JPEG', async () => {
  choose(await twoColours());
  // Not awaited yet: it settles only once the dialog has been answered.
  const picked = pickFile('gallery');
  const dialog = page.getByRole('dialog', { name: 'Edição de Imagem' });
  await expect.element(dialog).toBeVisible();
  const photo = dialog.getByRole('presentation');
  const { width } = photo.element().getBoundingClientRect();
  // The drag starts near the upper left corner and goes half the shown width to the right. About
  // 100 of the 200 pixels should remain, all from the blue half.
  await userEvent.dragAndDrop(photo, photo, {
    sourcePosition: { x: 5, y: 5 },
    targetPosition: { x: width / 2 + 5, y: 1 },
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
  // Near the left edge of the cut, where red would show if the frame had not moved.
  expect(await colourAt(content, 5, cut.height - 5)).toBe('blue');
});

test('a portrait is the square under its frame', async () => {
  const photo = URL.createObjectURL(await twoColours());
  onTestFinished(() => URL.revokeObjectURL(photo));
  // The frame spans x from 110 to 190 and y from 20 to 100. Blue starts at 100, so a cut that
  // slipped more than 10 pixels to the left would take in red.
  const cut = await cropPhoto(photo, { x: 110, y: 20, size: 80 }, 40);
  expect(await colourAt(await (await fetch(cut!)).blob(), 2, 38)).toBe('blue');
});

test('a photo with more pixels than an iPhone can cut is made smaller, and nothing of it is lost', async () => {
  // 6000 × 3000 is 18,000,000 pixels, above the limit of 16,777,216. At the same 2:1 shape, about
  // 5792 × 2896 is the most that fits.
  choose(await twoColours(6000, 3000));
  const picked = pickFile('gallery');
  await page.getByRole('button', { name: 'Usar foto' }).click();
  const cut = await createImageBitmap(await (await fetch((await picked)!.base64)).blob());
  expect(cut.width * cut.height).toBeLessThanOrEqual(16_777_216);
  expect(cut.width / cut.height).toBeCloseTo(2, 2);
  // Squeezed into two pixels of four values each: index 0 is the red of the left one, index 6 the
  // blue of the right one. Both must be strong, so both ends of the photo are still there.
  const context = new OffscreenCanvas(2, 1).getContext('2d')!;
  context.drawImage(cut, 0, 0, 2, 1);
  const [red, , , , , , blue] = context.getImageData(0, 0, 2, 1).data;
  expect(red! > 200 && blue! > 200).toBe(true);
});

test('a photo that the browser could not cut is not sent whole', async () => {
  // A null blob is how a canvas reports that it could not encode the picture.
  const toBlob = vi.spyOn(HTMLCanvasElement.prototype, 'toBlob').mockImplementation((give) => give(null));
  onTestFinished(() => toBlob.mockRestore());
  choose(await twoColours());
  const picked = pickFile('gallery');
  await page.getByRole('button', { name: 'Usar foto' }).click();
  expect(await picked).toBeNull();
  await expect.element(page.getByText('Não foi possível cortar a foto')).toBeVisible();
});

test('a photo that the member gives up is not attached', async () => {
  choose(await twoColours());
  const picked = pickFile('gallery');
  await page.getByRole('button', { name: 'Cancelar' }).click();
  expect(await picked).toBeNull();
});

test('an old iPhone that says nothing of a closed window holds nobody up for long', async () => {
  // No window for files opens and no event follows, so only the passing of time can settle the
  // pick.
  const click = vi.spyOn(HTMLInputElement.prototype, 'click').mockImplementation(() => {});
  const { isWellFormed } = String.prototype;
  // A browser without this method stands for the old iPhone; the cleanup puts it back for the
  // tests that follow.
  Reflect.deleteProperty(String.prototype, 'isWellFormed');
  // Only `setTimeout` is faked; promises go on by themselves.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  onTestFinished(() => {
    vi.useRealTimers();
    String.prototype.isWellFormed = isWellFormed;
    click.mockRestore();
  });
  const picked = pickFile('document');
  vi.advanceTimersByTime(1000);
  // A press on the page shows that the member is back from the window; the 20 seconds after it
  // must be enough to give up.
  window.dispatchEvent(new PointerEvent('pointerdown'));
  vi.advanceTimersByTime(20_000);
  expect(await picked).toBeNull();
});

test('a document is kept by its content, and the same one chosen twice is two', async () => {
  choose(new File(['%PDF-1.4'], 'rg.pdf', { type: 'application/pdf' }));
  // The picks run one after the other, as the second starts only when the first is done.
  const [one, other] = [(await pickFile('document'))!, (await pickFile('document'))!];
  const { type, size } = await (await fetch(one.filePath)).blob();
  // The type may carry parameters after a semicolon, so only its first part is compared.
  // `%PDF-1.4` is 8 bytes.
  expect([one.filePath.slice(0, 5), type.split(';')[0], size]).toEqual(['data:', 'application/pdf', 8]);
  // Equal content must still give different addresses, so that an address can tell the two picks
  // apart.
  expect(one.filePath).not.toBe(other.filePath);
});
