/*
 * Walks through a change of data in a browser, against sandbox servers whose state the test alters
 * first. A new daughter lacks her papers, so the app has to ask for them, accept a picture and
 * still show it in the final step. Afterwards the recorded requests and the drawn images are
 * examined.
 */
import { expect, test } from 'vitest';
import { routesName } from '#/utils/routesName';
import { portraits } from '../../../../sandbox/portraits.ts';
import { go, openAppAs, type Servers, see, tap } from '../../../../test/app';
import { choose } from '../../../../test/device';

const edit = routesName.editNavigator;

/** Dalva's change of data, with a daughter who has all but her papers. */
async function includeDaughter({ sandbox }: Servers) {
  // Runs between `openAppAs`, which supplies the servers, and `go`, so that the flow starts with
  // the altered family.
  const { form, token } = sandbox.state.request.orders.find(({ id }) => id === 133)!;
  // Puts a portrait behind the address used below, under the order's own token.
  sandbox.state.request.files[400] = { type: 'image/jpeg', content: portraits[15]!, token };
  const [husband] = form!.pedido.dependentes!;
  const url = '/credenciamento/arquivos/400.jpg';
  const face = {
    grupo: 'ANEXO_EDICAO_FOTO_CROPADA',
    arquivos: [{ name: 'foto', filename: 'foto.jpg', url }],
  };
  // The daughter replaces the whole list. The husband only lends the fields not overridden here,
  // and `camposEditados` is cleared so that his edits don't pass for hers. Her photo group is no
  // proof of kinship, so papers are still missing.
  form!.pedido.dependentes = [
    {
      ...husband,
      id: 306,
      credencial: null,
      nome: 'LARA',
      sobrenome: 'RIBEIRO',
      dataNascimento: '2015-02-10',
      parentesco: 'FILHOS_ATE_20',
      camposEditados: undefined,
      // A group may come without a name and without files.
      anexos: [face, {} as typeof face],
    },
  ];
}

test('somebody new is asked for papers until they are there, and nothing of them stays in a cache', async () => {
  const servers = await openAppAs({ credencial: 600010 });
  await includeDaughter(servers);
  go(edit.navigatorName);
  await tap('Atualizar');
  await tap('CONTINUAR');
  await expect.element(see(/é necessário submeter os seguintes anexos/)).toBeVisible();
  await tap(/entendi/i);

  // Draws a real JPEG, as the picture has to pass through the app's photo screen.
  const canvas = new OffscreenCanvas(80, 80);
  canvas.getContext('2d')!.fillRect(0, 0, 80, 80);
  // The file is laid ready before the taps that lead to the gallery.
  choose(new File([await canvas.convertToBlob({ type: 'image/jpeg' })], 'rg.jpg', { type: 'image/jpeg' }));
  await tap('+ ADICIONAR');
  await tap('Galeria');
  await tap('Usar foto');
  await expect.element(see('rg.jpg')).toBeVisible();
  // Waiting for each heading before the tap keeps one step from being continued twice.
  for (const place of ['Passo 1 de 3', 'Passo 2 de 3', 'Passo 3 de 3', '5. Dependentes']) {
    await expect.element(see(place)).toBeVisible();
    await tap('CONTINUAR');
  }
  await expect.element(see('6. Revisão')).toBeVisible();
  await tap('VER MAIS');
  await expect.element(see('rg.jpg')).toBeVisible();

  const [log] = await servers.requests('POST', 'api/credenciamento/pedidos/log');
  // The size depends on the browser's JPEG encoder, so any number will do.
  expect(log!.body.log_data.file).toEqual({
    name: 'rg.jpg',
    typeFile: 'IMAGE',
    mime: 'image/jpeg',
    size: expect.any(Number),
    type: 'ANEXO_DEPENDENTE_DOCUMENTO_PESSOAL_MENOR_IDADE',
  });
  const read = (await servers.requests('GET', 'arquivos/')) as unknown as {
    headers: Record<string, string>;
  }[];
  // The set folds equal headers into one. The check also fails if no file was read, as the list
  // would then be empty.
  expect([...new Set(read.map(({ headers }) => headers['cache-control']))]).toEqual(['no-store']);
  const drawn = [...document.querySelectorAll('img')].map(({ src }) => src);
  // No image may point at a file's server address directly, since the browser would then load it
  // outside the requests made with `no-store`.
  expect(drawn.filter((address) => address.includes('arquivos/'))).toEqual([]);
});
