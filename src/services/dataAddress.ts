import { blobAddress } from '#/utils/blobAddress';

/** The body of an answer as a data address, with the type that the server gave it. */
export async function dataAddress(response: Response): Promise<string> {
  // Some networks answer with a page of their own instead of the file.
  if (response.headers.get('content-type')?.startsWith('text/html')) throw new Error('The answer is a page');
  return blobAddress(await response.blob());
}

/** A file's data address as that of a PDF, whatever type the server gave it. Anything but a PDF is a failure. */
export function asPdf(address: string): string {
  const content = address.slice(address.indexOf(',') + 1);
  // The mark may stand anywhere in the first kilobyte.
  if (!atob(content.slice(0, 1368)).includes('%PDF-')) throw new Error('The answer is no PDF');
  return `data:application/pdf;base64,${content}`;
}

/** A stored file by its full address, which opens it without a header. */
export async function fetchFile(address: string, signal?: AbortSignal): Promise<string> {
  // Browsers heed the one, and phones the other.
  const response = await fetch(address, {
    signal,
    cache: 'no-store',
    headers: { 'Cache-Control': 'no-store' },
  });
  if (!response.ok) throw new Error(`The file answered ${response.status}`);
  return dataAddress(response);
}
