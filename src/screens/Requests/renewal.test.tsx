/*
 * Plays a member's way through the request flows in a real browser, with a sandbox in the place of
 * the server. A test opens the app as one member, enters a flow with `go`, and checks what the
 * screen says, what the sandbox's orders hold or how many calls were made. Failures are arranged
 * with `servers.answer` before the press that makes the call, mostly for a limited number of
 * times. Another phone or page is played by changing the sandbox's order objects directly, so the
 * moment of such a change, after the app has read the request, matters.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { forgetTap } from '#/utils/doubleTap';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';
import { cpfOf } from '../../../sandbox/people.ts';
import { formOf } from '../../../sandbox/request/form.ts';
import { byCredential } from '../../../sandbox/whoIs.ts';
import { comeBack, dismiss, go, openAppAs, type Servers, see, tap, type } from '../../../test/app';
import { choose } from '../../../test/device';
import { accessProblems, cutWords, largeLetters } from '../../../test/usable';

const renewal = routesName.renewCredentialNavigator;
const heading = (name: string | RegExp) => page.getByRole('heading', { name });
/**
 * Serves as a piece of a pattern. With `$` behind it, it stands for the list itself; without, it
 * also takes in what lies below, such as `/500/anexos`.
 */
const orders = 'api/credenciamento/pedidos';

const pdf = () => new File(['%PDF'], 'documento.pdf', { type: 'application/pdf' });

/** A photo that is wider than high. */
async function photo() {
  const canvas = new OffscreenCanvas(200, 100);
  canvas.getContext('2d')!.fillRect(0, 0, 200, 100);
  // A blob has no name, so it is wrapped in a File, as a picked picture would come.
  return new File([await canvas.convertToBlob({ type: 'image/jpeg' })], 'rosto.jpg', { type: 'image/jpeg' });
}

/**
 * The file is put ready before the button that asks for it is pressed. `last()` takes the lowest
 * place for files on the page; `typeGrandson` fills the first one itself.
 */
async function attach() {
  choose(pdf());
  await page.getByRole('button', { name: '+ ADICIONAR' }).last().click();
  await tap('Documento');
}

/**
 * Finds the field by the start of its name, so it works whatever is chosen at the moment. The
 * colon keeps "Estado" from also matching "Estado civil: ". The label goes into a pattern as it
 * is: special characters would need escaping.
 */
async function pick(label: string, option: string | RegExp) {
  await tap(new RegExp(`^${label}: `));
  // The option may lie where the field was pressed a moment ago: that is meant.
  forgetTap();
  await page.getByRole('dialog').getByRole('radio', { name: option }).click();
}

async function choosePhoto() {
  choose(await photo());
  await tap('Definir a foto');
  await tap('CARREGAR FOTO');
  await tap(/entendi/i);
  await tap('Salvar');
}

/**
 * Looked up anew at each call, as the last order of the list. It fits tests that begin an order
 * themselves; those about an order that is there from the start find it by its id.
 */
const held = ({ sandbox }: Servers) => sandbox.state.request.orders.at(-1)!;

test('a renewal begins once, with the family and its photos, and loses nothing on the way', async () => {
  const servers = await openAppAs({ credencial: 600005 });
  await tap('Ok');
  go(renewal);
  // The order is created, but the app never hears of it. `$` ties the failure to this call; files
  // posted below the same path are not touched.
  await servers.answer({ method: 'POST', path: `${orders}$`, lost: true, times: 1 });
  await servers.answer({ method: 'POST', path: 'anexos/foto', status: 503, body: {}, times: 1 });
  await tap('Sim, continuar');
  await tap('Prosseguir');
  // Waiting for the page comes first: the count below is taken once, at that moment, and would be
  // too low while the start is still under way.
  await expect.element(heading('Dados pessoais').first()).toBeVisible();
  // With one photo sent again, and a note of each try.
  expect(await servers.requests('POST', `${orders}`)).toHaveLength(7);
  // `toMatchObject` also compares the length of a list, so a second SOFIA would fail here.
  expect(held(servers).form!.pedido.dependentes).toMatchObject([{ nome: 'SOFIA', credencial: 600006 }]);

  await type('Sobrenome', 'CARDOSO PRADO');
  // This press does not lead on yet: the page asks for the personal document. Its notice has to be
  // closed before the file can be attached.
  await tap('CONTINUAR');
  await expect.element(see('Documento pessoal (Frente e verso)')).toBeVisible();
  await tap(/entendi/i);
  await attach();
  // The file stays sent, and what was typed stays typed.
  await servers.answer({ method: 'PUT', status: 500, body: {}, times: 1 });
  await tap('CONTINUAR');
  await expect.element(see(/Ocorreu algum erro ao enviar a solicitação/)).toBeVisible();
  await tap(/entendi/i);
  // The second of three failures in a row. The 500 before it was an answer from the server; here
  // the connection breaks without one.
  await servers.answer({ method: 'PUT', drop: true, times: 1 });
  await tap('CONTINUAR');
  await tap(/entendi/i);
  // This time the save is done and only its answer is lost. The next page has to come by itself,
  // without another press of the button.
  await servers.answer({ method: 'PUT', lost: true, times: 1 });
  await tap('CONTINUAR');
  await expect.element(heading('Vínculo empregatício')).toBeVisible();
  // Two photos, one of them sent again after the 503, and one document make 4. The three troubled
  // saves have added none.
  expect(await servers.requests('POST', `${orders}/500/anexos`)).toHaveLength(4);
  const { sobrenome, anexos } = held(servers).form!.pedido.titular!;
  expect(sobrenome).toBe('CARDOSO PRADO');
  // One file in each group: the photo that was sent twice is held once.
  expect(anexos!.map(({ grupo, arquivos }) => [grupo, arquivos.length])).toEqual([
    ['ANEXO_RENOVACAO_FOTO_ORIGINAL', 1],
    ['ANEXO_RENOVACAO_FOTO_CROPADA', 1],
    ['ANEXO_RENOVACAO_DOCUMENTO_PESSOAL', 1],
  ]);

  await page.getByRole('radio', { name: 'Sou estagiário(a)' }).click();
  await expect.element(see('Declaração de matrícula')).toBeVisible();
  await pick('Faixa salarial', /^2 a menos/);
  // The salary chosen above starts at 2 and the family's income at 1. A family can't earn less
  // than one of its members, so the page objects.
  await pick('Renda familiar', /^1 a menos/);
  await tap('CONTINUAR');
  await tap(/entendi/i);
  await expect.element(see(/A renda familiar escolhida é menor/)).toBeVisible();

  // Another day.
  await tap('CONTINUAR DEPOIS');
  await tap('Sair');
  await expect.element(see('Olá, RITA')).toBeVisible();
  await tap('Ok');
  go(renewal);
  // The page was left without ever being accepted, and the salary is still there: leaving with
  // CONTINUAR DEPOIS keeps a draft.
  await expect.element(see(/^2 a menos/)).toBeVisible();
  await tap('Voltar');
  await tap('Voltar');
  await expect.element(see('Você ainda trabalha nesta empresa?')).toBeVisible();
});

/**
 * Fills in the first page for a new dependent, with a file in both places, and stops before
 * CONTINUAR, so that a test can first arrange how the save fails.
 */
async function typeGrandson() {
  await tap('Incluir dependente');
  await pick('Parentesco', 'Neto(a) até 20 anos');
  await type('Nome', 'TOMÁS');
  await type('Sobrenome', 'MOREIRA');
  await page.getByRole('radio', { name: 'Masculino' }).click();
  // He is under 18, so the rule for `cpf` lets it stay empty, and no CPF is typed here.
  await type('Data de nascimento', '10/02/2016');
  await type('RG', '123');
  await pick('Emissor', 'SSP-SP');
  await pick('Estado civil', 'Solteiro(a)');
  await pick('Escolaridade', 'Fundamental Incompleto');
  await attach();
  choose(pdf());
  await page.getByRole('button', { name: '+ ADICIONAR' }).first().click();
  await tap('Documento');
}

test('a grandson joins the wife, once, and the request is sent, once', async () => {
  const servers = await openAppAs({ credencial: 600009 });
  await tap('Ok');
  go(renewal);
  await expect.element(see('ZULMIRA MOREIRA')).toBeVisible();
  await typeGrandson();
  // The server has him, and nobody can read it at once: he is not sent again.
  await servers.answer({ method: 'GET', path: `${orders}/\\d+$`, status: 500, body: {}, times: 1 });
  await tap('CONTINUAR');
  await expect.element(see(/O que você preencheu está salvo/)).toBeVisible();
  await tap(/entendi/i);
  await tap('CONTINUAR');
  await expect.element(see('Passo 2 de 3')).toBeVisible();
  // CONTINUAR was pressed twice and there is still one PUT: the second press only had to read back
  // what the first had saved.
  expect(await servers.requests('PUT', orders)).toHaveLength(1);

  // Back to the first page: he is known now, and not included a second time.
  await tap('Voltar');
  await expect.element(see('Passo 1 de 3')).toBeVisible();
  await tap('CONTINUAR');
  // The copied address is recognised further down by its complement, "Apto 42".
  await tap('Copiar endereço do titular');
  await tap('CONTINUAR');
  await expect.element(see('Passo 3 de 3')).toBeVisible();
  await tap('CONTINUAR');
  // The other two steps are done, but without a photo this one does not let go.
  await expect.element(see('Escolha uma foto para continuar.')).toBeVisible();
  await tap(/entendi/i);
  await choosePhoto();
  await tap('CONTINUAR');
  await expect.element(see('TOMÁS MOREIRA')).toBeVisible();
  const { dependentes } = servers.sandbox.state.request.orders.find(({ id }) => id === 128)!.form!.pedido;
  // Two entries and no more: going back to the first page and on again has not added him a second
  // time.
  expect(dependentes).toMatchObject([{ nome: 'ZULMIRA' }, { nome: 'TOMÁS' }]);
  expect(dependentes![1]!.enderecos).toMatchObject([{ complemento: 'Apto 42' }]);
  // Checked only after his name is on the list, as the button would also be absent from a page
  // that has not loaded.
  await expect.element(page.getByRole('button', { name: 'Faltam dados' })).not.toBeInTheDocument();

  await tap('CONTINUAR');
  await expect.element(see('Neto(a) até 20 anos')).toBeVisible();
  await tap('CONTINUAR');
  await tap('CONTINUAR');
  await expect.element(see('É necessário aceitar o termo para enviar o pedido.')).toBeVisible();
  await tap(/entendi/i);
  await page.getByRole('checkbox', { name: 'Li e aceito o termo' }).click();
  await tap('CONTINUAR');
  // It got through, and nobody can say so. The second attempt is refused.
  await servers.answer({ method: 'PUT', lost: true, times: 1 });
  // The app would learn from this call how the request stands. With the answer to the PUT lost and
  // this one dropped, it can only say that it does not know.
  await servers.answer({ path: 'pedido-em-aberto', drop: true, times: 1 });
  await tap('ENVIAR');
  await expect.element(see('Ainda não sabemos se deu certo')).toBeVisible();
  await tap(/entendi/i);
  await tap('CONTINUAR');
  await tap('ENVIAR');
  // The refusal of the second attempt is not shown as a failure: the request had been sent
  // already, so its protocol is the right end.
  await expect.element(heading('Protocolo 128')).toBeVisible();
});

test('what was saved, but could not be read, is not taken back by the next save', async () => {
  const servers = await openAppAs({ credencial: 600009 });
  // The pattern ends in the order's number, so only reads of one whole order fail; saves and the
  // summary still work.
  const failReads = (times: number) =>
    servers.answer({ method: 'GET', path: `${orders}/\\d+$`, status: 500, body: {}, times });
  await tap('Ok');
  go(renewal);
  await tap('Editar');
  await type('Sobrenome', 'MOREIRA PRADO');
  // The reads have to go on failing through the save, the way back and the next CONTINUAR.
  // Otherwise the list would have the new surname before it is checked that nothing is sent
  // without it.
  await failReads(3);
  await tap('CONTINUAR');
  await expect.element(see(/O que você preencheu está salvo/)).toBeVisible();
  await tap(/entendi/i);
  await tap('Voltar');
  await expect.element(page.getByRole('button', { name: 'Tentar novamente' })).toBeVisible();
  await tap('CONTINUAR');
  await tap(/entendi/i);
  // The list still knows the old surname. A PUT from here would write that over the new one, so
  // there must be only the one from the dependent's page.
  expect(await servers.requests('PUT', orders)).toHaveLength(1);
  await tap('Tentar novamente');
  await expect.element(see('ZULMIRA MOREIRA PRADO')).toBeVisible();
  // The page of such a save stays, and goes on once it can.
  await failReads(1);
  await tap('CONTINUAR');
  await tap(/entendi/i);
  await tap('CONTINUAR');
  await expect.element(heading('Revisão').first()).toBeVisible();
  const { dependentes } = servers.sandbox.state.request.orders.find(({ id }) => id === 128)!.form!.pedido;
  expect(dependentes).toMatchObject([{ sobrenome: 'MOREIRA PRADO' }]);
});

// The same deletion in both flows: somebody who is only being included, and somebody who belongs
// to the family already.
test.each([
  ['new', 600009, renewal],
  ['of the family', 600010, routesName.editNavigator],
])(
  'nobody is told that somebody %s was not taken out because the list could not be read',
  async (_, credencial, flow) => {
    const servers = await openAppAs({ credencial });
    if (flow === renewal) await tap('Ok');
    go(flow);
    await expect.element(page.getByRole('button', { name: 'Excluir' })).toBeVisible();
    await servers.answer({ method: 'GET', path: `${orders}/\\d+$`, status: 500, body: {}, times: 2 });
    await tap('Excluir');
    // A loose pattern, as it has to fit the confirmation of both flows.
    await tap(/^sim/i);
    await tap('Tentar novamente');
    // The deletion itself had worked; only reading the list failed. Once it can be read, it is
    // empty and no error is told.
    await expect.element(see('Ainda não há dependentes incluídos.')).toBeVisible();
  },
);

test('what was saved, but could not be read, can be corrected by whoever saved it', async () => {
  const servers = await openAppAs({ credencial: 600009 });
  await tap('Ok');
  go(renewal);
  await typeGrandson();
  await servers.answer({ method: 'GET', path: `${orders}/\\d+$`, status: 500, body: {}, times: 1 });
  await tap('CONTINUAR');
  await tap(/entendi/i);
  // `whoIs` would not match him by this name: "TOME MOREIRA" is not "TOMAS MOREIRA", and no CPF
  // was typed.
  await type('Nome', 'TOMÉ');
  await tap('CONTINUAR');
  await expect.element(see('Passo 2 de 3')).toBeVisible();
  const { dependentes } = servers.sandbox.state.request.orders.find(({ id }) => id === 128)!.form!.pedido;
  // Still two people: the second save has corrected the first one and not added a third.
  expect(dependentes).toMatchObject([{ nome: 'ZULMIRA' }, { nome: 'TOMÉ' }]);
});

// Each row gives the flow, the button that opens the dependent's page there, and what is told when
// the request can't go on.
test.each([
  ['renewal', 600009, renewal, 'Editar', /é necessário completar o cadastro de todos os dependentes/],
  ['change of data', 600010, routesName.editNavigator, 'Atualizar', /^NILTON: Faltam dados/],
])('a correction left half-way does not go out with a %s', async (_, credencial, flow, edit, told) => {
  // Runs twice, the second time after leaving a flow, so it first waits until the menu is back.
  const enter = async () => {
    await expect.element(page.getByRole('button', { name: 'Abrir menu' })).toBeVisible();
    if (flow === renewal) await tap('Ok');
    go(flow);
  };
  await openAppAs({ credencial });
  await enter();
  await tap(edit);
  await type('Sobrenome', '');
  // An incomplete day is held as its digits: "02/10" becomes "0210", and `writtenDay`, finding no
  // hyphen in it, puts the mask back. So the field shows "02/10" again at the end.
  await type('Data de nascimento', '02/10');
  await tap('CONTINUAR DEPOIS');
  await tap(/^(Sair|Sim)$/);
  await enter();
  await tap('CONTINUAR');
  await expect.element(see(told)).toBeVisible();
  await page.getByRole('dialog').getByRole('button').click();
  await tap(edit);
  await expect.element(page.getByRole('textbox', { name: 'Data de nascimento' })).toHaveValue('02/10');
});

test('what another page has saved is shown before anything from here is saved or sent', async () => {
  const servers = await openAppAs({ credencial: 600009 });
  // This is the sandbox's own object, not a copy. Changing it below is what the other page's save
  // amounts to.
  const order = servers.sandbox.state.request.orders.find(({ id }) => id === 128)!;
  const { titular, dependentes } = order.form!.pedido;
  const told = see(/Este pedido foi salvo depois que esta página abriu/);
  await tap('Ok');
  go(renewal);
  await expect.element(see('ZULMIRA MOREIRA')).toBeVisible();
  // The new entry copies ZULMIRA's, so it needs papers of its own: `cpfOwner` finds two people who
  // share a CPF.
  const documentos = [
    { tipo: 'CPF', numero: cpfOf('600302789'), emissor: '' },
    { tipo: 'RG', numero: '302', emissor: 'SSP-SP' },
  ];
  dependentes!.push({ ...dependentes![0]!, id: 302, nome: 'OTTO', parentesco: 'PAI', documentos });
  order.tsAtualizacao = 'later';
  await tap('CONTINUAR');
  await expect.element(told).toBeVisible();
  await tap(/entendi/i);
  await expect.element(see('OTTO MOREIRA')).toBeVisible();
  await tap('CONTINUAR');
  await tap('CONTINUAR');
  await page.getByRole('checkbox', { name: 'Li e aceito o termo' }).click();
  // OTTO is still there after this page has gone on: it worked from the list as the other page had
  // left it.
  expect(order.form!.pedido.dependentes).toHaveLength(2);

  order.form!.sobrenome = 'MOREIRA SÁ';
  // A second change from elsewhere, now of the holder and as late as possible, when only the
  // sending is left.
  order.form!.pedido.titular = { ...titular, sobrenome: 'MOREIRA SÁ' };
  await tap('CONTINUAR');
  await tap('ENVIAR');
  await expect.element(told).toBeVisible();
  // ENVIAR was pressed, but the request is not sent until the member has seen what changed.
  expect(order.situacao).toBe('novo');
  await tap(/entendi/i);
  await tap('CONTINUAR');
  await tap('ENVIAR');
  await expect.element(heading('Protocolo 128')).toBeVisible();
  expect(order.form!.pedido.titular.sobrenome).toBe('MOREIRA SÁ');
});

test('somebody new who is taken out again leaves no trace in the request', async () => {
  const servers = await openAppAs({ credencial: 600009 });
  const order = servers.sandbox.state.request.orders.find(({ id }) => id === 128)!;
  const { dependentes } = order.form!.pedido;
  dependentes!.push({ ...dependentes![0]!, id: 302, nome: 'OTTO' });
  await tap('Ok');
  go(renewal);
  await tap('Excluir');
  // Closing the question without an answer must leave everybody in, so the button is there to be
  // pressed again.
  await dismiss();
  await tap('Excluir');
  await tap('Sim, excluir');
  await expect.element(see('ZULMIRA MOREIRA')).not.toBeInTheDocument();
  // ZULMIRA's entry is gone altogether. One that was merely marked with `excluir` would still
  // count in the length.
  expect(order.form!.pedido.dependentes).toMatchObject([{ nome: 'OTTO' }]);
  await tap('Excluir');
  await tap('Não');
  await tap('Excluir');
  await tap('Sim, excluir');
  await expect.element(see('Ainda não há dependentes incluídos.')).toBeVisible();
  expect(order.form!.pedido.dependentes).toEqual([]);
});

test('whoever works elsewhere now goes on with the same request', async () => {
  const servers = await openAppAs({ credencial: 600009 });
  await tap('Ok');
  go(renewal, { screen: 'checkCompany', params: { kind: 'TRABALHADOR_EMPREGADO' } });
  await type('Digite o CNPJ da empresa', '12.345.678/0001-99');
  await tap('Verificar');
  await tap('Prosseguir');
  await expect.element(heading('Dados pessoais').first()).toBeVisible();
  const order = servers.sandbox.state.request.orders.find(({ id }) => id === 128)!;
  // The request holds the digits alone, without the dots, stroke and hyphen that were typed.
  expect(order.form!.cnpj).toBe('12345678000199');

  // Another day, too, it begins anew: salary and papers are those of the company before.
  showOnly(routesName.homePage);
  await tap('Ok');
  go(renewal);
  await expect.element(heading('Dados pessoais').first()).toBeVisible();
  await tap('Voltar');
  await expect.element(see('12.345.678/0001-99')).toBeVisible();
});

test('the company of a lapsed first credential is not asked about', async () => {
  const servers = await openAppAs({ credencial: 600009 });
  const order = servers.sandbox.state.request.orders.find(({ id }) => id === 128)!;
  Object.assign(order, { tipoPedido: 'CREDENCIAMENTO' });
  // `Object.assign` returns the form itself, so the type of the request is set on the sandbox's
  // order and not on a copy.
  Object.assign(order.form!, { cnpj: '12345678000199' }).pedido.tipo = 'CREDENCIAMENTO';
  await tap('Ok');
  go(renewal);
  // Waits for the question first; until the page is there, the absence of the number would prove
  // nothing.
  await expect.element(see('Você ainda trabalha nesta empresa?')).toBeVisible();
  await expect.element(see('12.345.678/0001-99')).not.toBeInTheDocument();
});

test('somebody in a new street types the address by hand, and what no field shows stays', async () => {
  const servers = await openAppAs({ credencial: 600008 });
  const order = servers.sandbox.state.request.orders.find(({ id }) => id === 127)!;
  // A second address and a second e-mail. The page has fields for the first of each only, so a
  // save must carry these along unseen.
  const [cabin, work] = [{ cep: '11000-000', cidade: 'Santos' }, { email: 'trabalho@exemplo.com' }];
  // Rebuilds the request at the step CONTATO, so the flow opens at the address.
  order.form = formOf(byCredential(servers.sandbox.state, 600008)!, 'RENOVACAO', 'CONTATO');
  const { titular } = order.form.pedido;
  titular!.enderecos = [...titular!.enderecos!, cabin];
  titular!.contato!.push(work);
  await tap('Ok');
  go(renewal);
  // Typed before the CEP, to show that a search which finds nothing does not clear it.
  await type('Complemento', 'casa 2');
  await type('CEP', '99999-999');
  await expect.element(see('CEP não encontrado')).toBeVisible();
  await tap(/entendi/i);
  for (const [field, text] of [
    ['Endereço', 'Rua Nova'],
    ['Número', '5'],
    ['Bairro', 'Centro'],
    ['Cidade', 'Itu'],
    ['Comercial', '0800 123 4567'],
  ] as const) {
    await type(field, text);
  }
  await pick('Estado', /São Paulo/i);
  await tap('CONTINUAR');
  await expect.element(heading('Foto')).toBeVisible();
  // `{}` fits whatever the first e-mail is; what counts is that there are two and that the second
  // is untouched.
  expect(order.form!.pedido.titular).toMatchObject({
    enderecos: [{ cep: '99999-999', cidade: 'Itu', complemento: 'casa 2' }, cabin],
    contato: [{}, work],
  });
});

test('a slow start takes back nothing that was saved meanwhile, nor sends the photos twice', async () => {
  const servers = await openAppAs({ credencial: 600005 });
  await tap('Ok');
  go(renewal);
  // The photos stay unanswered until `arrive`, so the start of the renewal is still running while
  // the member leaves and comes back.
  const photo = servers.holdAnswer('anexos/foto');
  go(renewal, { screen: 'checkCompany', params: { kind: 'TRABALHADOR_EMPREGADO' } });
  await type('Digite o CNPJ da empresa', '12.345.678/0001-99');
  await tap('Verificar');
  await tap('Prosseguir');
  await expect.poll(() => servers.requests('POST', `${orders}/500/anexos`)).toHaveLength(2);
  // A notification leads away, and the member comes back. On another phone the first step is done.
  showOnly(routesName.homePage);
  await tap('Ok');
  go(renewal);
  // The second read belongs to the flow as it was entered again. Only after it is the step
  // changed, so what the app has read is older than what the order holds.
  await expect.poll(() => servers.requests('GET', `${orders}/500`)).toHaveLength(2);
  held(servers).form!.pedido.passo = 'VINCULO_EMPREGATICIO';
  photo.arrive();
  await expect.element(heading('Vínculo empregatício')).toBeVisible();
  expect(await servers.requests('POST', `${orders}/500/anexos`)).toHaveLength(2);
  // Both the company typed here and the step done elsewhere are still there: the late start has
  // not written its older copy over them.
  expect(held(servers).form).toMatchObject({
    cnpj: '12345678000199',
    pedido: { passo: 'VINCULO_EMPREGATICIO' },
  });
});

test.each([
  ['em_analise', 'DEPENDENTE', /Estamos analisando o seu pedido/],
  ['aceito', 'DEPENDENTE', /O seu pedido de renovação já foi aprovado/],
  ['aceito', 'TERMO_CIENCIA', /O seu pedido de renovação já foi aprovado/],
] as const)('a request that is "%s" by now says so at %s, once', async (situacao, passo, text) => {
  const servers = await openAppAs({ credencial: 600009 });
  const order = servers.sandbox.state.request.orders.find(({ id }) => id === 128)!;
  // The step held in the request decides where the flow opens: at the family or at the terms.
  order.form!.pedido.passo = passo;
  await tap('Ok');
  go(renewal);
  const isLast = passo === 'TERMO_CIENCIA';
  // Either branch waits until the page stands. If the state changed earlier, the flow would find
  // the request closed on entering and never reach the refused save.
  if (isLast) await page.getByRole('checkbox', { name: 'Li e aceito o termo' }).click();
  else await expect.element(see('ZULMIRA MOREIRA')).toBeVisible();
  order.situacao = situacao;
  await tap('CONTINUAR');
  if (isLast) await tap('ENVIAR');
  await expect.element(see(text)).toBeVisible();
  await tap(/entendi/i);
  await expect.element(see('Ingressos de hoje')).toBeVisible();
  // Told once: `unlessClosed` turns the refusal into a cancelled answer, so no second dialog
  // speaks of it.
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
});

test('an unsent change of data makes room for a renewal; an unknown employer is asked for', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  go(routesName.editNavigator);
  await tap('Começar');
  await expect.element(see('1. Vínculo empregatício')).toBeVisible();
  const { credenciado } = servers.sandbox.state.people.find(({ credencial }) => credencial === 123456)!;
  // Makes the credential renewable while the change of data is still open, and removes the
  // employer, so that there is no company to ask about.
  Object.assign(credenciado!, {
    validadeExpirada: true,
    permiteRenovacaoCredencial: true,
    vinculoEmpregaticio: null,
  });
  showOnly(routesName.exhibition);
  await tap('Renovar');
  await tap('Renovar agora');
  // The first time the member keeps the change and lands in it again; the second time, below, they
  // give it up.
  await tap('Continuar a alteração');
  await expect.element(see('1. Vínculo empregatício')).toBeVisible();
  go(renewal);
  await tap('Excluir e renovar');
  await tap('Informar a empresa');
  await expect.element(see('Trabalho com carteira assinada')).toBeVisible();
  expect(servers.sandbox.state.request.orders.find(({ id }) => id === 500)).toBeUndefined();
});

test('a renewal that has lapsed is in nobody’s way; one that was begun says so', async () => {
  const servers = await openAppAs({ credencial: 600009 });
  const first = routesName.selfAccreditationNavigator;
  await tap('Ok');
  go(first);
  await expect.element(see('Trabalho com carteira assinada')).toBeVisible();
  const order = servers.sandbox.state.request.orders.find(({ id }) => id === 128)!;
  // Two states of the renewal, each with another way to close the question: by its button, and
  // without an answer. Neither may delete anything, as the order is still needed after the loop.
  for (const [situacao, answer] of [
    ['em_revisao', () => tap('Agora não')],
    ['novo', dismiss],
  ] as const) {
    order.situacao = situacao;
    showOnly(routesName.homePage);
    await tap('Ok');
    go(first);
    // The `s` lets the dot cross line breaks between the sentence and the protocol.
    await expect.element(see(/uma renovação.*Protocolo: 128/s)).toBeVisible();
    await answer();
    await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  }
  go(first);
  await expect.element(see(/Você começou uma renovação.*Protocolo: 128/s)).toBeVisible();
  await tap('Continuar a renovação');
  await expect.element(see('ZULMIRA MOREIRA')).toBeVisible();
  go(first);
  await tap('Excluir e pedir');
  await expect.element(see('Trabalho com carteira assinada')).toBeVisible();
  expect(servers.sandbox.state.request.orders.find(({ id }) => id === 128)).toBeUndefined();
});

test('what came back while the app was away says so once it is in front', async () => {
  const servers = await openAppAs({ credencial: 600001 });
  await tap('Credencial');
  await expect.element(see('Em análise')).toBeVisible();
  servers.sandbox.state.request.orders.find(({ id }) => id === 123)!.situacao = 'em_revisao';
  // Nothing was pressed since the change, so the new state can only come from reading again on
  // return.
  comeBack();
  await expect.element(see('Corrigir')).toBeVisible();
});

const todayIsHoliday = () => {
  const today = new Date();
  const month = String(today.getMonth() + 1).padStart(2, '0');
  // The month is a key of two digits and the day a plain number: 5 March gives "03" and 5.
  // `getMonth` counts from 0, hence the 1 that is added.
  return { path: 'feriados.json', body: [{ [today.getFullYear()]: [{ [month]: [today.getDate()] }] }] };
};

test('a first credential that is asked for on a holiday says when to expect the answer', async () => {
  const servers = await openAppAs({ credencial: 600014 });
  await servers.answer(todayIsHoliday());
  go(routesName.selfAccreditationNavigator, {
    screen: 'submissionDone',
    params: { order: 500 },
  });
  await expect.element(see(/A resposta chega em até 2 dias/)).toBeVisible();
});

test('on a holiday the organisation names the text of an analysis, as its files are now', async () => {
  const servers = await openAppAs({ credencial: 600001 });
  await tap('Credencial');
  await expect.element(see('Em análise')).toBeVisible();
  // Set only once the page has shown the analysis, so the text after the press has to come from
  // files that were read again.
  await servers.answer(todayIsHoliday());
  const resultadoPedidoAnalise = [{ cod: 'COD_RENOVACAO_CREDENCIAL_HABILITADA', feriado: true, dias: [] }];
  await servers.answer({ path: 'formularios.json', body: { anexo: [], resultadoPedidoAnalise } });
  await tap('Em análise');
  await expect.element(see(/A sua nova credencial está habilitada/)).toBeVisible();
});

test('whoever waits for an answer reads so, once the server can say it', async () => {
  const servers = await openAppAs({ credencial: 600001 });
  // Waits until the app has made this call from its start, so that the failure set next meets the
  // flow.
  await expect.poll(() => servers.requests('GET', 'api/termos')).toHaveLength(1);
  // Without `times` this goes on failing until `repair`. The empty body has no code, so
  // `explained` gives it the text for code 500.
  await servers.answer({ path: 'pedido-em-aberto', status: 500, body: {} });
  go(renewal);
  await expect.element(see('Infelizmente ocorreu um erro interno em nossos serviços.')).toBeVisible();
  await servers.repair();
  await tap('Tentar novamente');
  await expect.element(see(/Estamos analisando o seu pedido/)).toBeVisible();
  await tap(/entendi/i);
  await expect.element(see('Ingressos de hoje')).toBeVisible();
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
});

test('every step can be read and used on a narrow phone with large letters', async () => {
  // Returns the function that sets the usual size again.
  const usual = largeLetters(1.3);
  await page.viewport(320, 568);
  await openAppAs({ credencial: 600009 });
  await tap('Ok');
  go(renewal);
  await expect.element(see('ZULMIRA MOREIRA')).toBeVisible();
  // In the order in which Voltar reaches them from the family's page.
  const steps = ['Foto', 'Contato', 'Vínculo empregatício', 'Dados pessoais'];
  for (const step of steps) {
    expect(await accessProblems()).toEqual([]);
    expect(cutWords()).toEqual([]);
    await tap('Voltar');
    await expect.element(heading(step).first()).toBeVisible();
  }
  // Letters and window outlast the test, so both are put back for whatever runs next in the same
  // page.
  usual();
  await page.viewport(390, 844);
});
