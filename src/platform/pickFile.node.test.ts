/*
 * Runs `pickFile` with fake pickers and a fake `expo-file-system` that works on a real temporary
 * folder. The tests can therefore check what is returned and also which files remain in the cache.
 * `chosen` steers the fake pickers from within each test, and the cache is emptied before each
 * one.
 */
import * as fs from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { beforeEach, expect, test, vi } from 'vitest';

const cache = fs.mkdtempSync(join(tmpdir(), 'cache-'));
const jpeg = Buffer.from('the photo as it was cut');

/** The phone's cache folder, on this computer's disk. */
vi.mock('expo-file-system', () => {
  // One class serves as both `Directory` and `File`, since here either is just a joined path.
  // Parts may be strings or other entries, as in `new File(folder, name)`.
  class Entry {
    uri: string;
    constructor(...parts: (string | Entry)[]) {
      this.uri = join(...parts.map((part) => (typeof part === 'string' ? part : part.uri)));
    }
    get exists() {
      return fs.existsSync(this.uri);
    }
    get name() {
      return this.uri.split('/').at(-1);
    }
    get size() {
      return fs.statSync(this.uri).size;
    }
    create = () => fs.mkdirSync(this.uri, { recursive: true });
    delete = () => fs.rmSync(this.uri, { recursive: true });
    write = async (content: string, { encoding }: { encoding: 'base64' }) =>
      fs.writeFileSync(this.uri, content, encoding);
  }
  return { Directory: Entry, File: Entry, Paths: { cache } };
});

const toast = vi.hoisted(() => vi.fn());
vi.mock('#/platform/toast', () => ({ toast }));
vi.mock('#/platform/systemAlert', () => ({}));

/**
 * Shared by the tests and not reset between them, so each test sets the field it depends on.
 */
const chosen = vi.hoisted(() => ({ photo: null as object | null, mayUseCamera: false }));
vi.mock('expo-image-picker', () => ({
  getCameraPermissionsAsync: async () => ({ granted: chosen.mayUseCamera }),
  launchCameraAsync: async () => {
    throw Object.assign(new Error('User rejected permissions'), { code: 'ERR_USER_REJECTED_PERMISSIONS' });
  },
  launchImageLibraryAsync: async () => {
    // Not recursive, so it throws if the folder is still there from an earlier pick.
    fs.mkdirSync(join(cache, 'ImagePicker'));
    fs.writeFileSync(join(cache, 'ImagePicker', 'whole.png'), 'a whole identity card');
    return { assets: chosen.photo && [chosen.photo] };
  },
}));
vi.mock('expo-document-picker', () => ({
  getDocumentAsync: async () => {
    const uri = join(cache, 'DocumentPicker.pdf');
    fs.writeFileSync(uri, '%PDF-');
    return { assets: [{ name: 'foto.JPG.pdf', uri, mimeType: 'application/pdf' }] };
  },
}));

const { pickFile } = await import('./pickFile');
const { deletePassingFiles } = await import('./passingFiles');

beforeEach(() => {
  fs.rmSync(cache, { recursive: true });
  fs.mkdirSync(cache);
});

test('a photo is the JPEG that was cut, and the only file until the session ends', async () => {
  // `fileSize` and `mimeType` are wrong for the cut on purpose: the result must report the 23
  // bytes written and JPEG, not 9 and PNG.
  chosen.photo = { uri: 'whole.png', mimeType: 'image/png', fileSize: 9, base64: jpeg.toString('base64') };
  const file = (await pickFile('gallery'))!;
  expect(file).toMatchObject({ typeFile: 'IMAGE', mime: 'image/jpeg', size: jpeg.length });
  expect(file.base64).toBe(`data:image/jpeg;base64,${jpeg.toString('base64')}`);
  expect(file.filePath.endsWith(`/${file.name}`)).toBe(true);
  expect(fs.readFileSync(file.filePath)).toEqual(jpeg);
  // The picker's folder with `whole.png` is gone already; only the app's own copy is left.
  expect(fs.readdirSync(cache)).toEqual(['passing']);
  for (const kept of ['image_cache', 'http-cache']) fs.mkdirSync(join(cache, kept));
  await deletePassingFiles();
  expect(fs.readdirSync(cache)).toEqual([]);
});

// The picker has written `whole.png` even so; the `finally` in `photo` deletes it although there
// is no result.
test('a photo that is not cut in the end leaves nothing behind', async () => {
  chosen.photo = null;
  expect(await pickFile('gallery')).toBeNull();
  expect(fs.readdirSync(cache)).toEqual([]);
});

// The camera call fails with the same code in both cases; only the granted camera permission tells
// which refusal it was.
test.each([
  ['the camera', false, 'permita a câmera'],
  ['the storage, which old phones ask for too,', true, 'permita o armazenamento'],
])('who has refused %s is told to allow it', async (_, mayUseCamera, words) => {
  chosen.mayUseCamera = mayUseCamera;
  expect(await pickFile('camera')).toBeNull();
  expect(toast).toHaveBeenLastCalledWith(expect.stringContaining(words));
});

// The name contains `.JPG`, yet the type makes it a `FILE`. The size 5 is the length of `%PDF-`,
// read from the disk because the picker gives none.
test('a document is told by its type, not by its name, and weighs what it weighs', async () => {
  expect(await pickFile('document')).toMatchObject({ typeFile: 'FILE', base64: '', size: 5 });
});
