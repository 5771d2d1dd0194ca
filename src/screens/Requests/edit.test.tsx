/*
 * Walks through changes of personal data in a real browser, against a sandbox server whose state
 * the tests read and alter directly. A test picks a credential whose record suits the case,
 * prepares the state or a special answer, and only then opens the edit navigator. It finds things
 * by the texts that a user sees, and waits for a heading before the next tap, because the steps
 * save and load in between. The outcome is checked on the page and often also in the sandbox's
 * orders.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import editFields from '#/store/builtIn/editFields';
import { refresh } from '#/store/store';
import { forgetTap } from '#/utils/doubleTap';
import { routesName } from '#/utils/routesName';
import { byCredential } from '../../../sandbox/whoIs.ts';
import { dismiss, go, logIn, openApp, openAppAs, see, startSandbox, tap, type } from '../../../test/app';
import { choose } from '../../../test/device';
import { accessProblems, cutWords, largeLetters } from '../../../test/usable';

const navigatorName = routesName.editNavigator;
const orders = 'api/credenciamento/pedidos';
/**
 * An exact name is needed: "Nome" would otherwise also match "Nome social" and "Nome da mãe".
 */
const box = (name: string) => page.getByRole('textbox', { name, exact: true });

/**
 * The field's accessible name is its label, a colon and the present value, so the pattern fixes
 * only the start and works whatever is chosen.
 */
async function pick(label: string, option: string) {
  await tap(new RegExp(`^${label}: `));
  forgetTap();
  await page.getByRole('dialog').getByRole('radio', { name: option }).click();
}

/**
 * The file has to be lined up before the tap that asks for it. `.last()` takes the lowest of
 * several document groups; a test that needs the upper one clicks it on its own.
 */
async function attach() {
  choose(new File(['%PDF'], 'documento.pdf', { type: 'application/pdf' }));
  await page.getByRole('button', { name: '+ ADICIONAR' }).last().click();
  await tap('Documento');
}

// One long walk through the steps of the holder, since each part builds on what the one before has
// saved.
test('a new surname is proved, and a new phone has to be', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  go(routesName.credentialList);
  await tap(/^Veja mais opções/);
  await tap('SOLICITAÇÕES');
  await expect.element(see('Você não possui solicitações em andamento')).toBeVisible();
  await tap(/entendi/i);
  expect(await accessProblems()).toEqual([]);
  await tap('EDITAR OS DADOS');
  await tap('Começar');
  await expect.element(see('1. Vínculo empregatício')).toBeVisible();
  // Starting makes exactly one order; the steps after it are saved with PUT.
  expect(await servers.requests('POST', orders)).toHaveLength(1);
  const body = { message: 'could not execute statement' };
  // Only the first PUT fails. The page has to stay where it is, and the same button has to work on
  // the second try.
  await servers.answer({ method: 'PUT', status: 500, body, times: 1 });
  await tap('CONTINUAR');
  await expect.element(see(/Ocorreu algum erro ao enviar a solicitação/)).toBeVisible();
  await tap(/entendi/i);
  await tap('CONTINUAR');
  await expect.element(see('2. Dados pessoais')).toBeVisible();
  // From here on the page is shown in large letters, where words that do not fit would be cut.
  largeLetters();
  expect(cutWords()).toEqual([]);

  await tap('Nome social');
  await page.getByRole('dialog').getByRole('textbox', { name: 'Nome', exact: true }).fill('Lia');
  await tap('Salvar');
  // Its field is there for as long as it is written anew.
  for (const name of ['', 'Bia', '']) await type('Nome social', name);
  // A changed surname is what calls for a document. Cancelling that dialog must keep the typed
  // name and save nothing further, so the next tap asks again.
  await type('Sobrenome', 'SILVA REIS');
  await tap('CONTINUAR');
  await expect.element(see('Documento obrigatório')).toBeVisible();
  await tap('Cancelar');
  await expect.element(box('Sobrenome')).toHaveValue('SILVA REIS');
  await tap('CONTINUAR');
  await attach();
  await tap('Salvar');

  await expect.element(see('3. Contato do titular')).toBeVisible();
  // Contacts are locked until "EDITAR CONTATOS" is pressed.
  await expect.element(box('Celular')).toHaveAttribute('readonly');
  await tap('EDITAR CONTATOS');
  await type('Celular', '(11) 98765-4321');
  await tap('CONTINUAR');
  await expect.element(see('Por favor, valide os novos dados de contato alterados.')).toBeVisible();
  await tap(/entendi/i);
  // Leaving for later keeps the new number although it has not been validated; the step itself
  // cannot be passed with it.
  await tap('CONTINUAR DEPOIS');
  await tap('Sim');
  await expect.element(see('Olá, MARIA')).toBeVisible();

  // Another day nobody has proved it yet.
  go(navigatorName);
  // The number comes back from the saved request, and the demand to validate it has to come back
  // too.
  await expect.element(box('Celular')).toHaveValue('(11) 98765-4321');
  await tap('CONTINUAR');
  await expect.element(see('Por favor, valide os novos dados de contato alterados.')).toBeVisible();
  await tap(/entendi/i);
  await tap('EDITAR CONTATOS');
  await type('Residencial', '(11) 3333-4444');
  await tap('CANCELAR');
  // Cancelling goes back to the numbers of the record, not to the last saved ones: 98765-4321 was
  // saved, and yet 98112-3456 returns.
  await expect.element(box('Celular')).toHaveValue('(11) 98112-3456');
  await expect.element(box('Residencial')).toHaveValue('(11) 3212-3456');

  // A code goes only to what is new, and what was proved before stays so.
  for (const [field, contact, heading] of [
    ['Celular', '(11) 98765-4321', 'Confirme o seu número de celular'],
    ['Email', 'nova@exemplo.com', 'Confirme o seu e-mail'],
  ] as const) {
    // The second round changes only the e-mail. It reaches its own heading directly, which shows
    // that the phone validated in the first round is not asked again.
    await tap('EDITAR CONTATOS');
    await type(field, contact);
    await tap('VALIDAR');
    await expect.element(see(heading)).toBeVisible();
    // The code is read from the sandbox, as no message is really sent.
    await type('Código', await servers.nextCode());
    await tap('Continuar');
    await expect.element(see('EDITAR CONTATOS')).toBeVisible();
  }
  await tap('CONTINUAR');
  await expect.element(see('4. Foto do titular')).toBeVisible();
  // The picture is drawn and encoded here, because the app has to decode and crop it; a few
  // made-up bytes would not do.
  const canvas = new OffscreenCanvas(200, 100);
  canvas.getContext('2d')!.fillRect(0, 0, 200, 100);
  choose(new File([await canvas.convertToBlob({ type: 'image/jpeg' })], 'eu.jpg', { type: 'image/jpeg' }));
  await tap('Trocar a foto');
  await tap('CARREGAR FOTO');
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /entendi|continuar/i })
    .click();
  await tap('Salvar');
  await tap('CONTINUAR');
  await expect.element(see('5. Dependentes')).toBeVisible();
  // The last order is the one made in this test. It must hold the paper for the surname, then the
  // cropped and the original photo, in this order.
  const { anexos } = servers.sandbox.state.request.orders.at(-1)!.form!.pedido.titular!;
  expect(anexos!.map(({ grupo, arquivos }) => `${grupo}: ${arquivos[0]!.name}`)).toEqual([
    'ANEXO_EDICAO_DOCUMENTO_PESSOAL: documento.pdf',
    expect.stringContaining('FOTO_CROPADA: foto-cropada'),
    expect.stringContaining('FOTO_ORIGINAL: foto-original'),
  ]);
  // Going back twice shows that each step leads to the one before it.
  await tap('VOLTAR ETAPA');
  await expect.element(see('4. Foto do titular')).toBeVisible();
  await tap('VOLTAR ETAPA');
  await expect.element(see('3. Contato do titular')).toBeVisible();
});

test('whoever has no e-mail can change the rest, unless the organisation wants one', async () => {
  // The sandbox is started apart from the login, so that the record can be altered before the app
  // reads it.
  const servers = startSandbox();
  // Nor are phones new that the record holds with their country code.
  byCredential(servers.sandbox.state, 345678)!.credenciado!.telefones = [
    { numero: '+55 11 98134-5678', tipo: 'CELULAR' },
    { numero: '+55 11 3333-4444', tipo: 'RESIDENCIAL' },
    { numero: '551133335555', tipo: 'COMERCIAL' },
  ];
  await logIn({ credencial: 345678 });
  await openApp();
  // A deep copy, because changing the imported rules would carry over to the other tests.
  const rules = structuredClone(editFields);
  rules.find(({ EMAIL }) => EMAIL)!.EMAIL![0]!.obrigatorio = true;
  await servers.answer({ path: 'edicao-campos', body: rules });
  go(navigatorName);
  await tap('Começar');
  for (const step of ['1. Vínculo empregatício', '2. Dados pessoais', '3. Contato do titular']) {
    await expect.element(see(step)).toBeVisible();
    await tap('CONTINUAR');
  }
  // The country code is dropped for display: "+55 11 3333-4444" becomes "(11) 3333-4444", and
  // "551133335555" becomes "(11) 3333-5555". Nothing counts as changed, so no validation is asked.
  await expect.element(box('Residencial')).toHaveValue('(11) 3333-4444');
  await expect.element(box('Comercial')).toHaveValue('(11) 3333-5555');
  // The `s` flag lets the dot match line breaks too, as the message may run over several lines.
  await expect.element(see(/é preciso informar um e-mail.*Central de Atendimento/s)).toBeVisible();
  await tap(/entendi/i);
  // The special answer is taken away first and the rules are loaded again after it; the other way
  // round the app would keep the strict ones.
  await servers.repair();
  await refresh('editFields');
  await page.getByRole('checkbox', { name: /receber SMS/ }).click();
  await tap('CONTINUAR');
  await expect.element(see('4. Foto do titular')).toBeVisible();
  const { titular } = servers.sandbox.state.request.orders.at(-1)!.form!.pedido;
  // One click turns SMS off, and push must stay as it was.
  expect(titular!.autorizacaoContato).toMatchObject({ sms: false, push: true });
});

test('contacts that were emptied and saved come back with "CANCELAR"', async () => {
  const servers = await openAppAs({ credencial: 600010 });
  const { pedido } = servers.sandbox.state.request.orders.find(({ id }) => id === 133)!.form!;
  // The saved step decides where the request opens, so this leads straight to the contacts.
  pedido.passo = 'CONTATO';
  // Empty entries are put in place of the saved contacts, so the values expected after cancelling
  // can only come from the record.
  Object.assign(pedido.titular!, { telefones: [{ numero: '', tipo: 'CELULAR' }], contato: [{ email: '' }] });
  go(navigatorName);
  await tap('EDITAR CONTATOS');
  await expect.element(box('Celular')).toHaveValue('');
  await tap('CANCELAR');
  await expect.element(box('Celular')).toHaveValue('(11) 98160-0010');
  await expect.element(box('Email')).toHaveValue('dalva.ribeiro@exemplo.com');
});

// Removes a member, types him in again piece by piece, and expects one entry with his old
// credential at the end.
test('whoever was taken out of the family is named, and comes back as the same person', async () => {
  const servers = await openAppAs({ credencial: 600010 });
  go(navigatorName);
  await tap('Excluir');
  await expect.element(see(/NILTON RIBEIRO SALDANHA vai sair da sua família/)).toBeVisible();
  await tap('Sim, excluir');
  await expect.element(see('Ainda não há dependentes incluídos.')).toBeVisible();
  // Nobody is left in the list, so the step asks whether to go on without dependents.
  await tap('CONTINUAR');
  await tap('SIM');
  await expect.element(see('Quem sai da família')).toBeVisible();
  await expect.element(see('NILTON RIBEIRO SALDANHA')).toBeVisible();

  await tap('VOLTAR ETAPA');
  await tap('Incluir dependente');
  // Only a kinship and a first name are given before leaving with a save. That makes an unfinished
  // entry, which is then opened from the list.
  await pick('Parentesco', 'Cônjuge');
  await type('Nome', 'Nilton');
  // His papers are in another room.
  await tap('VOLTAR ETAPA');
  await tap('SALVAR');
  await tap('Atualizar');
  await type('Sobrenome', 'Ribeiro');
  await page.getByRole('radio', { name: 'Masculino' }).click();
  // A year in the future, to be refused before anything else about him is looked at.
  await type('Data de nascimento', '25/01/2096');
  // His own number, taken from the sandbox, so that the entry clashes with the one that was taken
  // out.
  await type('CPF', byCredential(servers.sandbox.state, 600011)!.cpf);
  await type('RG', '123');
  await pick('Emissor', 'SSP-SP');
  await pick('Estado civil', 'Casado(a)');
  await pick('Escolaridade', 'Médio Completo');
  await type('Nome da mãe', 'Conceição Ribeiro');
  await attach();
  choose(new File(['%PDF'], 'documento.pdf', { type: 'application/pdf' }));
  await page.getByRole('button', { name: '+ ADICIONAR' }).first().click();
  await tap('Documento');
  await tap('CONTINUAR');
  await expect.element(see('Data de nascimento inválida')).toBeVisible();
  await tap(/entendi/i);
  await type('Data de nascimento', '25/01/1996');
  // A number alone makes nobody the same person.
  await tap('CONTINUAR');
  await expect.element(see(/Ele é de NILTON RIBEIRO SALDANHA/)).toBeVisible();
  await tap(/entendi/i);
  // With the full surname, name and number agree with the removed member, so he is recognised and
  // no clash is told.
  await type('Sobrenome', 'Ribeiro Saldanha');
  for (const place of ['Passo 1 de 3', 'Passo 2 de 3', 'Passo 3 de 3', '5. Dependentes']) {
    await expect.element(see(place)).toBeVisible();
    await tap('CONTINUAR');
  }
  await expect.element(see('6. Revisão')).toBeVisible();
  // He is no longer among those who leave, and the kinship stays folded away until "VER MAIS" is
  // pressed.
  await expect.element(see('Quem sai da família')).not.toBeInTheDocument();
  await expect.element(see('Cônjuge')).not.toBeInTheDocument();
  await tap('VER MAIS');
  await expect.element(see('Cônjuge')).toBeVisible();
  const { dependentes } = servers.sandbox.state.request.orders.find(({ id }) => id === 133)!.form!.pedido;
  // A list of one also checks the length: the entry typed in anew must be gone, and the old
  // credential kept.
  expect(dependentes).toMatchObject([{ credencial: 600011, nome: 'Nilton', excluir: false }]);
});

// Two entries for one child are written straight into the request, and correcting the name has to
// join them.
test('whoever was saved anew with a slip in the name comes back with all that was given since', async () => {
  const { sandbox } = await openAppAs({ credencial: 600010 });
  const { pedido } = sandbox.state.request.orders.find(({ id }) => id === 133)!.form!;
  const [husband] = pedido.dependentes!;
  // Builds a group of papers with one file, in the shape in which the request keeps them.
  const paper = (grupo: string, name: string) => ({
    grupo: `ANEXO_DEPENDENTE_DOCUMENTO_${grupo}`,
    arquivos: [{ name, filename: `${name}.pdf`, url: `/credenciamento/arquivos/${name}.pdf` }],
  });
  const home = { ...husband!.enderecos![0], numero: '1' };
  // The entry that was taken out. It has the credential, an RG, both phones, an e-mail and one
  // paper.
  const gone = {
    ...husband,
    id: 306,
    credencial: 123458,
    nome: 'PEDRO',
    dataNascimento: '2015-02-10',
    documentos: [{ tipo: 'RG', numero: '123', emissor: 'SSP-SP' }],
    parentesco: 'FILHOS_ATE_20',
    excluir: true,
    enderecos: [home],
    telefones: [
      { numero: '1133334444', tipo: 'RESIDENCIAL' },
      { numero: '11981600010', tipo: 'CELULAR' },
    ],
    contato: [{ email: 'pedro@exemplo.com' }],
    autorizacaoContato: { sms: true, push: false, email: true },
    anexos: [paper('PESSOAL', 'rg')],
  };
  // The same child typed in again as "PERDO", without a credential. Some fields are newer and some
  // are empty, so the result shows for each which side it came from.
  const anew = {
    ...gone,
    id: 307,
    credencial: null,
    nome: 'PERDO',
    documentos: [],
    excluir: false,
    enderecos: [{ ...home, numero: '77' }],
    telefones: [
      { numero: '11987654321', tipo: 'CELULAR' },
      { numero: '', tipo: 'RESIDENCIAL' },
    ],
    contato: [{ email: '' }],
    autorizacaoContato: { sms: false, push: true, email: false },
    anexos: [paper('PESSOAL_MENOR_IDADE', 'certidao')],
  };
  pedido.dependentes = [gone, anew];
  go(navigatorName);
  await tap('Atualizar');
  // The corrected name is what makes the two match; until then they count as different people.
  await type('Nome', 'PEDRO');
  await expect.element(see('certidao.pdf')).toBeVisible();
  await tap('CONTINUAR');
  await expect.element(see('Passo 2 de 3')).toBeVisible();
  await expect.element(box('Número')).toHaveValue('77');
  const { dependentes } = sandbox.state.request.orders.find(({ id }) => id === 133)!.form!.pedido;
  // The older `id` and credential stay. The newer mobile number and permissions win, while the
  // empty home phone and e-mail are filled from the older entry, and the papers of both are kept.
  expect(dependentes).toMatchObject([
    {
      id: 306,
      credencial: 123458,
      excluir: false,
      documentos: [{ numero: '' }, { numero: '123' }],
      telefones: [{ numero: '11987654321' }, { numero: '1133334444' }],
      contato: [{ email: 'pedro@exemplo.com' }],
      autorizacaoContato: { sms: false, push: true, email: false },
      anexos: [{ arquivos: [{ name: 'rg' }] }, { arquivos: [{ name: 'certidao' }] }],
    },
  ]);
});

test('what came back is gone on with, and names whose papers are missing', async () => {
  const servers = await openAppAs({ credencial: 600010 });
  go(navigatorName);
  await expect.element(see('5. Dependentes')).toBeVisible();
  await tap('CONTINUAR');
  await expect.element(see('Documento obrigatório')).toBeVisible();
  await tap('Cancelar');
  await expect.element(see('NILTON RIBEIRO SALDANHA')).toBeVisible();
  await tap('CONTINUAR');
  await attach();
  // The server acts on this PUT but its answer does not arrive, so the app has to find out by
  // itself that the step was saved.
  await servers.answer({ method: 'PUT', lost: true, times: 1 });
  await tap('Salvar');
  await expect.element(see('6. Revisão')).toBeVisible();
  go(navigatorName, { screen: 'RequestDetails' });
  const { tsResposta } = servers.sandbox.state.request.orders.find(({ id }) => id === 133)!.parecer!;
  // Turns the day of the answer into the local form: "2030-05-09" becomes "09/05/2030".
  const deadline = tsResposta.slice(0, 10).split('-').reverse().join('/');
  await expect.element(see(`solicitação revisada até ${deadline}.`)).toBeVisible();
});

test('a dependent is proved and checked; what others lack holds nobody up', async () => {
  const servers = await openAppAs({ credencial: 234561 });
  await page.getByRole('dialog').getByRole('checkbox').click();
  await tap(/continuar/i);
  // Her mother's record holds her own number, which nobody can correct here.
  const [mother, own] = [234563, 234561].map((number) => byCredential(servers.sandbox.state, number)!);
  // Mother and holder now share a number. The holder cannot correct that, so it must not stop her.
  mother!.credenciado!.documentos.find(({ tipo }) => tipo === 'CPF')!.numero = own!.cpf;
  go(navigatorName);
  await tap('Começar');
  for (const step of ['1. Vínculo empregatício', '2. Dados pessoais']) {
    await expect.element(see(step)).toBeVisible();
    await tap('CONTINUAR');
  }
  await type('Endereço', 'Rua da Paz');
  await type('Complemento', 'casa 7');
  // The server has the step, but nobody hears what comes next: that is asked again, and nothing is sent twice.
  await servers.answer({ method: 'GET', path: `${orders}/\\d+$`, status: 500, body: {}, times: 1 });
  // The save succeeds and only the reading after it fails. The next tap has to read again without
  // sending.
  await tap('CONTINUAR');
  await expect.element(see(/Não foi possível saber qual é a próxima etapa/)).toBeVisible();
  await tap(/entendi/i);
  for (const step of ['4. Foto do titular', '5. Dependentes']) {
    await tap('CONTINUAR');
    await expect.element(see(step)).toBeVisible();
  }
  // One PUT for each of the first four steps; a fifth would mean that the contacts were sent
  // twice.
  expect(await servers.requests('PUT', orders)).toHaveLength(4);

  const held = () => servers.sandbox.state.request.orders.at(-1)!.form!.pedido;
  // The address was typed as "Rua da Paz" and is kept in two parts, the kind of street and its
  // name.
  const home = { titulo: 'Rua', logradouro: 'da Paz', complemento: 'casa 7' };
  expect(held().titular!.enderecos).toMatchObject([home]);
  await tap('Atualizar');
  await expect.element(see('Passo 1 de 3')).toBeVisible();
  const cod = 'COD_EDICAO_CREDENCIADO_DOCUMENTO_OBRIGATORIO';
  // Nothing was changed on the page, so here it is the server's refusal that makes the app ask for
  // a document.
  await servers.answer({ method: 'PUT', status: 400, body: { cod, campos: ['NOME'] }, times: 1 });
  await tap('CONTINUAR');
  await attach();
  await tap('Salvar');
  await expect.element(see('Passo 2 de 3')).toBeVisible();
  await tap('VOLTAR ETAPA');
  // Expects the first page of a dependent to be open, and goes through all three without changing
  // anything.
  const toList = async () => {
    for (const place of ['Passo 1 de 3', 'Passo 2 de 3', 'Passo 3 de 3']) {
      await expect.element(see(place)).toBeVisible();
      await tap('CONTINUAR');
    }
    await expect.element(see('5. Dependentes')).toBeVisible();
  };
  // Her son has no photo.
  await toList();
  expect(held().passo).toBe('DEPENDENTE');
  // The paper added after the refusal must still be there once the later pages have been saved.
  expect(held().dependentes![0]!.anexos!.map(({ grupo }) => grupo)).toContain(
    'ANEXO_DEPENDENTE_DOCUMENTO_PESSOAL',
  );

  // The last in the list is the son without a photo. With him gone, the review can be reached.
  await page.getByRole('button', { name: 'Excluir' }).last().click();
  await tap('Sim, excluir');
  await expect.element(see('MIGUEL DE SOUZA')).not.toBeInTheDocument();
  await tap('Atualizar');
  await toList();
  await tap('CONTINUAR');
  await expect.element(see('6. Revisão')).toBeVisible();
});

test('what the organisation says of a change that was sent shows whole', async () => {
  const servers = await openAppAs({ credencial: 600010 });
  servers.sandbox.state.request.orders.find(({ id }) => id === 133)!.situacao = 'em_analise';
  // `$PROTOCOLO` has to be replaced with the number of the order, 133, and both parts of the
  // message have to show.
  const said = { conteudo1: 'Recebemos o pedido $PROTOCOLO.', conteudo2: 'Responderemos em 7 dias.' };
  const body = [{ cod: 'COD_EDICAO_EM_ANALISE', titulo: 'Enviada', ...said }];
  await servers.answer({ path: 'edicao-credenciado/mensagens', body });
  go(navigatorName);
  await expect.element(see('Recebemos o pedido 133.')).toBeVisible();
  await expect.element(see('Responderemos em 7 dias.')).toBeVisible();
});

test('an expired change leaves room for a new one', async () => {
  const servers = await openAppAs({ credencial: 600012 });
  go(routesName.credentialList);
  await tap(/^Veja mais opções/);
  await tap('RENOVAR A CREDENCIAL');
  await tap(/entendi|continuar/i);
  go(navigatorName);
  await tap('Começar');
  await expect.element(see('1. Vínculo empregatício')).toBeVisible();
  // The newest order must be a fresh change of data, not the expired one taken up again.
  expect(servers.sandbox.state.request.orders.at(-1)).toMatchObject({
    situacao: 'novo',
    tipoPedido: 'EDICAO',
  });
});

test('a request can be looked at and taken back; a failure says so', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  go(navigatorName);
  await tap('Começar');
  await expect.element(see('1. Vínculo empregatício')).toBeVisible();
  go(navigatorName, { screen: 'RequestList' });
  await tap('VER DETALHES');
  await expect.element(see('Deseja continuar o preenchimento da sua solicitação?')).toBeVisible();
  await tap('NÃO');
  await tap('EXCLUIR');
  // Closing the question without an answer must not delete anything; the request can still be
  // deleted right after.
  await dismiss();
  await servers.answer({ method: 'DELETE', status: 500, body: {}, times: 1 });
  await tap('EXCLUIR');
  await tap('SIM');
  await expect.element(see(/Não foi possível excluir o pedido/)).toBeVisible();
  await tap(/entendi/i);
  // The order is deleted but the answer is lost. The app must notice that it is gone and must not
  // report a failure.
  await servers.answer({ method: 'DELETE', lost: true, times: 1 });
  await tap('EXCLUIR');
  await tap('SIM');
  await expect.element(see('Veja mais opções')).toBeVisible();
  expect(servers.sandbox.state.request.orders.find(({ id }) => id === 500)).toBeUndefined();
});
