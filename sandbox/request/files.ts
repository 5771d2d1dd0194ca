import { type Call, openRoute, Refusal, Reply, type Route, route } from '../frame.ts';
import { editableOrder, orderOf } from './orders.ts';

const taken = ['image/jpeg', 'image/jpg', 'image/png', 'application/pdf'];

async function attach(call: Call) {
  const { token } = editableOrder(call);
  const { request } = call.state;
  const files = [...(call.body as FormData).entries()].filter(
    (part): part is [string, File] => part[1] instanceof File,
  );
  if (!files.length || files.some(([, { type }]) => !taken.includes(type))) {
    throw new Refusal(400, 'COD_ANEXO_INVALIDO', { message: 'Envie uma imagem ou um PDF.' });
  }
  return Promise.all(
    files.map(async ([name, file]) => {
      const id = request.nextId++;
      const bytes = new Uint8Array(await file.arrayBuffer());
      const content = btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
      request.files[id] = { type: file.type, content, token };
      return { name, filename: file.name, url: `${call.origin}/credenciamento/arquivos/${id}` };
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
    const file = state.request.files[Number(params.file)];
    if (!file || !query.has(file.token)) throw new Refusal(404, 'COD_ANEXO_NAO_ENCONTRADO');
    return new Reply(
      200,
      Uint8Array.from(atob(file.content), (character) => character.charCodeAt(0)),
      file.type,
    );
  }),
];
