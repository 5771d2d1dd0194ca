/*
 * Runs the phone's sendFile in Node, with real files in a temporary folder and only the upload
 * itself faked. One document is sent twice, first failing and then succeeding, to show that a
 * failed try leaves nothing that hinders the next.
 */
import * as fs from 'node:fs';
import { tmpdir } from 'node:os';
import { basename, join } from 'node:path';
import { expect, test, vi } from 'vitest';
import { sendFile } from './sendFile';

const cache = fs.mkdtempSync(join(tmpdir(), 'cache-'));
/**
 * Hoisted because vi.mock is lifted above the other statements and its factory refers to this.
 */
const upload = vi.hoisted(() => vi.fn());

/** The phone's cache folder, on this computer's disk. */
vi.mock('expo-file-system', () => {
  class Entry {
    uri: string;
    constructor(...parts: (string | Entry)[]) {
      this.uri = join(...parts.map((part) => (typeof part === 'string' ? part : part.uri)));
    }
    get exists() {
      return fs.existsSync(this.uri);
    }
    create = () => fs.mkdirSync(this.uri, { recursive: true });
    delete = () => fs.rmSync(this.uri, { recursive: true });
    copy = async (to: Entry) => fs.copyFileSync(this.uri, to.uri);
    move = async (to: Entry) => fs.renameSync(this.uri, to.uri);
    createUploadTask = () => ({
      // Reads the disk at the moment of sending, so the test sees the name and content that really
      // lie there.
      uploadAsync: async () => upload(basename(this.uri), fs.readFileSync(this.uri, 'utf8')),
    });
  }
  return { Directory: Entry, File: Entry, Paths: { cache }, UploadType: {} };
});

test('a document goes out under its own name, also at a second try after the line broke', async () => {
  const filePath = join(cache, '5f0c.pdf');
  fs.writeFileSync(filePath, '%PDF-');
  const send = () =>
    sendFile(
      'https://servidor.example/arquivos',
      { field: 'file', name: 'RG [frente].pdf', mime: 'application/pdf', filePath },
      { headers: {}, signal: new AbortController().signal, onProgress: () => {} },
    );
  upload.mockRejectedValueOnce(new Error('Software caused connection abort'));
  await expect(send()).rejects.toThrow('connection abort');
  upload.mockResolvedValueOnce({ status: 201, body: '' });
  expect(await send()).toMatchObject({ ok: true, status: 201 });
  // Both brackets became hyphens, and the cache's own name 5f0c.pdf is gone.
  expect(upload).toHaveBeenLastCalledWith('RG -frente-.pdf', '%PDF-');
  // The copies of both tries were deleted, also after the failure.
  expect(fs.readdirSync(join(cache, 'passing'))).toEqual([]);
});
