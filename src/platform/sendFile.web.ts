/*
 * Reads the picked file back from its address, posts it as a form and wraps the answer in a
 * Response.
 */
import type { sendFile as native } from './sendFile';

/** Only this old way of asking tells how much has been sent. */
export const sendFile: typeof native = async (
  address,
  { field, name, mime, filePath },
  { headers, signal, onProgress },
) => {
  const content = await (await fetch(filePath)).blob();
  const form = new FormData();
  form.append(field, new File([content], name, { type: mime }));
  // A signal aborted during the reading fires no further event, so the listener below would miss
  // it.
  signal.throwIfAborted();
  const request = new XMLHttpRequest();
  request.open('POST', address);
  for (const [header, value] of Object.entries(headers)) request.setRequestHeader(header, value);
  request.upload.onprogress = onProgress;
  signal.addEventListener('abort', () => request.abort());
  // Any HTTP status resolves; only a broken line or an abort rejects.
  await new Promise((resolve, reject) => {
    request.onload = resolve;
    request.onerror = reject;
    request.onabort = reject;
    request.send(form);
  });
  return new Response(request.responseText, { status: request.status });
};
