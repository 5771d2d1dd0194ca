/*
 * Keeps the images and PDFs sent for a request that can be filled in, and serves them by number.
 * An upload goes into the shared table of files as Base64 with the request's token, and its answer
 * holds an address ending in that number. A later GET reads the number back from the address and
 * compares tokens.
 */
import { type Call, incomplete, openRoute, Refusal, Reply, type Route, route } from '../frame.ts';
import { editableOrder, orderOf } from './orders.ts';

const endings: Record<string, string> = {
  'image/jpeg': 'jpg',
  'image/jpg': 'jpg',
  'image/png': 'png',
  'application/pdf': 'pdf',
};

async function attach(call: Call) {
  const { token } = editableOrder(call);
  const { request } = call.state;
  // Text parts of the form are dropped, so a body with nothing but text is refused below like an
  // empty one.
  const files = [...(call.body as FormData).entries()].filter(
    (part): part is [string, File] => part[1] instanceof File,
  );
  const isPhoto = call.path.endsWith('foto');
  if (isPhoto && files.some(([, { type }]) => type === 'application/pdf')) throw incomplete();
  if (!files.length || files.some(([, { type }]) => !endings[type])) {
    throw new Refusal(400, 'COD_ANEXO_INVALIDO', { message: 'Envie uma imagem ou um PDF.' });
  }
  return Promise.all(
    files.map(async ([name, file]) => {
      // Taken before the first await, so the numbers follow the order of the parts.
      const id = request.nextId++;
      const bytes = new Uint8Array(await file.arrayBuffer());
      const content = btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
      request.files[id] = { type: file.type, content, token };
      return {
        name,
        filename: file.name,
        url: `${call.origin}/credenciamento/arquivos/${id}.${endings[file.type]}`,
      };
    }),
  );
}

/** The files of a request; whoever has its token can read them. */
export const files: Route[] = [
  route('POST', 'api/credenciamento/pedidos/{id}/anexos', attach),
  route('POST', 'api/credenciamento/pedidos/{id}/anexos/foto', attach),
  route('POST', 'api/credenciamento/pedidos/log/{id}', (call) => {
    orderOf(call);
    return { cod: 'COD_SUCESSO' };
  }),
  openRoute('GET', 'arquivos/{file}', ({ state, params, query }) => {
    // parseInt stops at the dot: "500.jpg" gives 500. A name without a leading number gives NaN,
    // which finds nothing and ends in the 404.
    const file = state.request.files[Number.parseInt(params.file!, 10)];
    // The token is the name of a query parameter, not its value.
    if (!file || !query.has(file.token)) throw new Refusal(404, 'COD_ANEXO_NAO_ENCONTRADO');
    return new Reply(
      200,
      Uint8Array.from(atob(file.content), (character) => character.charCodeAt(0)),
      file.type,
    );
  }),
];
