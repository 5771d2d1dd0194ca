/*
 * Drives the app in a real browser against a sandboxed server and checks that papers are demanded,
 * sent, kept and deleted for the right person. Each test signs in, then changes the sandbox's
 * order, and only then goes to the flow, so that its pages start from the prepared request. From
 * there it works through visible texts, and waiting for a text of the next page keeps a tap from
 * landing on the page before. Results are read from the screen and from the sandbox's state.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { routesName } from '#/utils/routesName';
import { portraits } from '../../../../sandbox/portraits.ts';
import { go, openAppAs, type Servers, see, tap } from '../../../../test/app';
import { choose } from '../../../../test/device';

const edit = routesName.editNavigator;

/**
 * Adds a PDF through the last add button on the page, so with several slots it fills the bottom
 * one. The file is chosen before the button is pressed, and the wait for its name keeps a later
 * tap from overtaking it.
 */
async function attach(name: string) {
  choose(new File(['%PDF'], name, { type: 'application/pdf' }));
  await page.getByRole('button', { name: '+ ADICIONAR' }).last().click();
  await tap('Documento');
  await expect.element(see(name)).toBeVisible();
}

/** Dalva's change of data, with a daughter who has all but her papers. */
async function includeDaughter({ sandbox }: Servers) {
  const { form, token } = sandbox.state.request.orders.find(({ id }) => id === 133)!;
  sandbox.state.request.files[400] = { type: 'image/jpeg', content: portraits[15]!, token };
  const [husband] = form!.pedido.dependentes!;
  const url = '/credenciamento/arquivos/400.jpg';
  // The photo is looked up by its exact group code, so this one has to name the flow, EDICAO, as
  // well as the cut.
  const face = {
    grupo: 'ANEXO_EDICAO_FOTO_CROPADA',
    arquivos: [{ name: 'foto', filename: 'foto.jpg', url }],
  };
  // The husband only lends his fields and leaves the list. Without a `credencial` she counts as
  // new, so `readRefusal` considers her even with no changed fields, and `parentesco` decides
  // which papers she lacks.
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
  go(edit);
  await tap('Atualizar');
  await tap('CONTINUAR');
  await expect.element(see(/é necessário submeter os seguintes anexos/)).toBeVisible();
  await tap(/entendi/i);

  // The paper is drawn as an image later on, so it needs real JPEG content; the bare `%PDF` text
  // that serves for documents would not do.
  const canvas = new OffscreenCanvas(80, 80);
  canvas.getContext('2d')!.fillRect(0, 0, 80, 80);
  choose(new File([await canvas.convertToBlob({ type: 'image/jpeg' })], 'rg.jpg', { type: 'image/jpeg' }));
  await tap('+ ADICIONAR');
  await tap('Galeria');
  await tap('Usar foto');
  await expect.element(see('rg.jpg')).toBeVisible();
  for (const place of ['Passo 1 de 3', 'Passo 2 de 3', 'Passo 3 de 3', '5. Dependentes']) {
    await expect.element(see(place)).toBeVisible();
    await tap('CONTINUAR');
  }
  await expect.element(see('6. Revisão')).toBeVisible();
  await tap('VER MAIS');
  await expect.element(see('rg.jpg')).toBeVisible();

  const [log] = await servers.requests('POST', 'api/credenciamento/pedidos/log');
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
  // The set folds equal headers into one. A read without the header would add `undefined`, and no
  // reads at all would give an empty list, so both fail here.
  expect([...new Set(read.map(({ headers }) => headers['cache-control']))]).toEqual(['no-store']);
  // Reads the page anew on each call, which lets the poll wait for images that are still loading.
  // A picture drawn twice counts once.
  const drawn = () => [...document.querySelectorAll('img')].map(({ src }) => src);
  // The holder, the daughter and her paper.
  await expect.poll(() => new Set(drawn().filter((src) => src.startsWith('data:image/jpeg'))).size).toBe(3);
  expect(drawn().filter((address) => address.includes('arquivos/'))).toEqual([]);
});

test('each paper is one person’s, and what was given once stays given', async () => {
  const { sandbox } = await openAppAs({ credencial: 600010 });
  const { pedido } = sandbox.state.request.orders.find(({ id }) => id === 133)!.form!;
  // The copy made from him is shallow, so both dependents start with the same `anexos` array. The
  // different `credencial` matters: a refusal may name a dependent by that number.
  const [husband] = pedido.dependentes!;
  // Both lack the paper of their kinship.
  pedido.dependentes!.push({ ...husband, id: 306, credencial: 123458, nome: 'PEDRO' });
  go(edit);
  await expect.element(see('5. Dependentes')).toBeVisible();
  await tap('CONTINUAR');
  await expect.element(see('NILTON RIBEIRO SALDANHA')).toBeVisible();
  // Cancelling brings back what stood here.
  await tap('Excluir documento.pdf');
  await attach('novo.pdf');
  await tap('Cancelar');
  await tap('Sair sem salvar');
  await tap('CONTINUAR');
  await expect.element(see('documento.pdf')).toBeVisible();
  await expect.element(see('novo.pdf')).not.toBeInTheDocument();
  await attach('nilton.pdf');
  await tap('Salvar');
  await expect.element(see('PEDRO RIBEIRO SALDANHA')).toBeVisible();
  // The key of a changed slot leaves out the id of the page's own person, so this guards against
  // one person's pick showing up at the next.
  await expect.element(see('nilton.pdf')).not.toBeInTheDocument();
  await tap('Cancelar');
  await tap('CONTINUAR');
  // Cancelling here does not undo the save before it, so only PEDRO is still asked for.
  await expect.element(see('PEDRO RIBEIRO SALDANHA')).toBeVisible();
  await attach('pedro.pdf');
  await attach('verso.pdf');
  await tap('Salvar');
  await expect.element(see('6. Revisão')).toBeVisible();
  const { dependentes } = sandbox.state.request.orders.find(({ id }) => id === 133)!.form!.pedido;
  // Both of PEDRO's files belong to one group, in the order they were picked, since `upload` puts
  // each stored file in the place of the picked one.
  expect(dependentes!.map(({ anexos }) => anexos!.at(-1)!.arquivos.map(({ filename }) => filename))).toEqual([
    ['nilton.pdf'],
    ['pedro.pdf', 'verso.pdf'],
  ]);
});

test('a paper that was deleted stays deleted, and a new one is not dropped without a question', async () => {
  const servers = await openAppAs({ credencial: 600010 });
  const { pedido } = servers.sandbox.state.request.orders.find(({ id }) => id === 133)!.form!;
  const held = () => servers.sandbox.state.request.orders.find(({ id }) => id === 133)!.form!.pedido.titular!;
  const old = { name: 'velho', filename: 'velho.pdf', url: '/credenciamento/arquivos/1.pdf' };
  const back = { name: 'verso', filename: 'verso.pdf', url: '/credenciamento/arquivos/2.pdf' };
  // In a change of data the holder's papers show only if such a group exists already and `passo`
  // is another step than the one on screen. This line and the group added below provide for both.
  pedido.passo = 'CONTATO';
  pedido.titular!.sobrenome = 'REIS';
  pedido.titular!.anexos!.push({ grupo: 'ANEXO_EDICAO_DOCUMENTO_PESSOAL', arquivos: [old, back] });
  go(edit);
  await tap('VOLTAR ETAPA');
  await tap('Excluir velho.pdf');
  // With both gone the slot holds an empty list, which differs from the two stored files and so
  // counts as a change. Being a list and not `undefined`, it also keeps the stored files from
  // coming back.
  await tap('Excluir verso.pdf');
  await tap('CONTINUAR');
  await expect.element(see('Documento obrigatório')).toBeVisible();
  await expect.element(see('velho.pdf')).not.toBeInTheDocument();
  await attach('novo.pdf');
  // Only the first save fails; the second `Salvar` gets through.
  await servers.answer({ method: 'PUT', status: 500, body: {}, times: 1 });
  await tap('Salvar');
  await tap(/entendi/i);
  await tap('Cancelar');
  await tap('Continuar aqui');
  await tap('Salvar');
  await expect.element(see('3. Contato do titular')).toBeVisible();
  // A single name shows that the deleted papers did not return and that saving twice did not add
  // the new one twice.
  expect(
    held()
      .anexos!.at(-1)!
      .arquivos.map(({ filename }) => filename),
  ).toEqual(['novo.pdf']);
});

test('what proves another kind of work goes with it', async () => {
  const { sandbox } = await openAppAs({ credencial: 600009 });
  const held = () => sandbox.state.request.orders.find(({ id }) => id === 128)!.form!.pedido;
  held().passo = 'VINCULO_EMPREGATICIO';
  await tap('Ok');
  go(routesName.renewCredentialNavigator);
  await tap('Excluir documento.pdf');
  await page.getByRole('radio', { name: 'Sou estagiário(a)' }).click();
  await page.getByRole('radio', { name: 'Contrato de estágio', exact: true }).click();
  await attach('matricula.pdf');
  // `attach` would press the last button again, so the upper slot is filled by hand.
  choose(new File(['%PDF'], 'contrato.pdf', { type: 'application/pdf' }));
  await page.getByRole('button', { name: '+ ADICIONAR' }).first().click();
  await tap('Documento');
  await tap('CONTINUAR');
  await expect.element(see('Contato')).toBeVisible();
  // Compares the codes and their order, not which file went where; a group sent twice would fail
  // too.
  expect(held().titular!.anexos!.map(({ grupo }) => grupo)).toEqual([
    'ANEXO_RENOVACAO_DOCUMENTO_PESSOAL',
    'ANEXO_RENOVACAO_FOTO_ORIGINAL',
    'ANEXO_RENOVACAO_FOTO_CROPADA',
    'ANEXO_RENOVACAO_ESTAGIARIO_CTPS',
    'ANEXO_RENOVACAO_ESTAGIARIO_DECLARACAO',
  ]);
});
