import { beforeEach, expect, test, vi } from 'vitest';
import { saveFile } from './giveFile';

/**
 * Hoisted, because the `vi.mock` factories below run before ordinary constants of the module
 * exist.
 */
const phone = vi.hoisted(() => ({
  pick: vi.fn(),
  share: vi.fn(async () => {}),
  toast: vi.fn(),
  write: vi.fn(async () => {}),
}));
vi.mock('expo-file-system', () => ({
  Directory: { pickDirectoryAsync: phone.pick },
  File: class {
    uri = 'file:///cache/passing/1/Show.pdf';
    write = phone.write;
  },
}));
vi.mock('expo-sharing', () => ({ shareAsync: phone.share }));
vi.mock('#/platform/passingFiles', () => ({ passingFolder: async () => 'file:///cache/passing/1' }));
vi.mock('#/platform/toast', () => ({ toast: phone.toast }));

const ticket = { name: 'Show.pdf', content: 'data:application/pdf;base64,JVBERi0=' };
// The cases share these spies, so calls counted in one would spoil the next.
beforeEach(() => void vi.clearAllMocks());

test('a saved file is written as it is, and the person is told', async () => {
  const createFile = vi.fn(() => ({ write: phone.write }));
  phone.pick.mockResolvedValue({ createFile });
  await saveFile(ticket);
  expect(createFile).toHaveBeenCalledWith('Show.pdf', 'application/pdf');
  expect(phone.write).toHaveBeenCalledWith('JVBERi0=', { encoding: 'base64' });
  expect(phone.toast).toHaveBeenCalledWith('Arquivo salvo no celular.');
});

test.each([
  [
    'a phone without a choice of folders hands the file to another app',
    'No Activity found to handle Intent',
    1,
  ],
  ['who gives up the choice of a folder is left alone', 'The file picker was cancelled by the user', 0],
])('%s', async (_what, reason, shared) => {
  // Only a reason that matches `/cancel/i` ends quietly; the other one falls through to
  // `shareFile`, which shows no toast when it succeeds.
  phone.pick.mockRejectedValue(new Error(reason));
  await saveFile(ticket);
  expect(phone.share).toHaveBeenCalledTimes(shared);
  expect(phone.toast).not.toHaveBeenCalled();
});
