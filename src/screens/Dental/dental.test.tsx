/*
 * Drives the dental screens in a real browser against a sandbox server and checks both what the
 * person sees and what the server received. A test starts the server, changes its state or fakes
 * some of its answers, presses visible labels, and then reads the sandbox's state or its log of
 * requests. A faked answer has to be in place before the press that causes the request; without
 * `times` it stays until `repair`. Many steps fail on purpose first, to show that trying again
 * neither loses what was filled in nor does a thing twice.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { RealmHelper } from '#/database/RealmHelper';
import { pageId } from '#/platform/pageId';
import { refresh } from '#/store/store';
import { formatDateSendApi } from '#/utils/dateUtils';
import { endApp, go, logIn, openApp, openAppAs, pass, see, startSandbox, tap, type } from '../../../test/app';
import { accessProblems, cutWords, largeLetters } from '../../../test/usable';

/**
 * Used as a pattern, not as a whole address: alone it also covers the paths below it, such as
 * `/programas`. Add `$` where only the inscription itself is meant.
 */
const base = 'api/inscricoes-odonto';
/**
 * A click toggles, so the same call also takes a tick away. `at` picks one of several boxes with
 * the same name, the first by default.
 */
const tick = (name: string | RegExp, at = 0) => page.getByRole('checkbox', { name }).nth(at).click();
/**
 * Compares whole lists with empty ones, so that a failure prints the problems themselves. It
 * judges only what is on the screen at that moment, so it is called again on one screen after
 * another.
 */
const usable = async () => {
  expect(await accessProblems()).toEqual([]);
  expect(cutWords()).toEqual([]);
};

test('what comes back on a lost line is read with one press', async () => {
  const servers = startSandbox();
  await logIn({ credencial: 123456 });
  const routes = [{ name: 'odontologyInitial' }, { name: 'odontology' }];
  // Two nested routes with index 1: the app reopens on the wizard, with the first dental screen
  // behind it.
  const flow = { name: 'odontologyNavigator', params: { state: { index: 1, routes } } };
  const record = { place: { step: 'people', flow: 'creation' }, draft: { people: [], answers: [] } };
  // Has to be kept before `openApp`, because the app takes up this work while it starts.
  await RealmHelper.keepWork(pageId(), JSON.stringify({ at: Date.now(), flow, values: {}, record }));
  // The pattern has no `$`, so the list of programmes is lost along with the inscription. One
  // press must then read again everything that failed.
  await servers.answer({ path: base, drop: true });
  await openApp();
  await expect.element(page.getByRole('button', { name: 'Tentar novamente' })).toBeVisible();
  await servers.repair();
  await tap('Tentar novamente');
  await expect.element(page.getByRole('checkbox', { name: /ANA CLARA/ })).toBeVisible();
});

test('a family is enrolled once, and looks after its inscription', async () => {
  // The keys are the labels of the fields, and their order is the order in which the numbers are
  // expected in the inscription below.
  const phones = { Celular: '11987654321', Residencial: '1133334444', Comercial: '1155556666' };
  const servers = await openAppAs({ credencial: 123456 });
  // Comes before the first screen, so that the later checks for cut words are made with enlarged
  // text.
  await largeLetters();
  // The list of programmes may come later than the period that it speaks of.
  await servers.answer({ path: `${base}/programas`, body: { programas: [] }, times: 1 });
  go('odontologyNavigator');
  await tap(/^Inscrição/);
  await tap(/fazer inscrição/i);
  await expect.element(see(/As inscrições estão encerradas/)).toBeVisible();
  // Going back to the first dental screen makes it read everything again. The empty list was for
  // one request only, so the second try finds the programme open.
  await tap('Voltar');
  await tap('Voltar');
  await tap(/^Inscrição/);
  await tap(/fazer inscrição/i);
  // An expired credential can't be chosen: pressing it explains why, and the family goes on
  // without that person.
  await tap(/PEDRO/);
  await expect.element(see(/vencida/i)).toBeVisible();
  await tap(/entendi/i);
  // Ticked in the opposite order to the list on purpose. The holder still comes first in the next
  // steps and in what is sent.
  await tick(/ANA CLARA/);
  await tick(/MARIA/);
  await usable();
  await tap(/continuar/i);
  // The first press leaves the choice of people. This one is made with no period or unit chosen,
  // so the wizard must stay where it is.
  await tap(/continuar/i);
  await expect.element(see('MARIA SILVA: Selecione, ao menos, um período e uma unidade.')).toBeVisible();
  // `exact` leaves out the message above, which has a name in front of the same words. What
  // remains is one notice for each of the two people.
  const lacks = page.getByText('Selecione, ao menos, um período e uma unidade.', { exact: true });
  await expect.element(lacks).toHaveLength(2);
  for (const [name, period] of [
    ['MARIA SILVA', /Manhã/],
    ['ANA CLARA SILVA', /Tarde/],
  ] as const) {
    await tap(/selecionar/i);
    // Both rounds press the same label, so the heading proves that the second round reached the
    // other person.
    await expect.element(page.getByRole('heading', { name })).toBeVisible();
    await tick(period);
    // Four units are one more than allowed, so saving is refused. Ticking the fourth again below
    // takes it away, and three are left.
    for (const unit of ['Vila Aurora', 'Marisquel', 'Valdrema', 'Alto da Colina']) await tick(unit);
    await tap(/salvar/i);
    await expect.element(see('Selecione até três unidades.')).toBeVisible();
    await tick('Alto da Colina');
    await tap(/salvar/i);
  }
  await expect.element(lacks).not.toBeInTheDocument();
  await usable();
  await tap(/continuar/i);
  // The last button belongs to the second person. Her contacts are changed here, and the holder's
  // stay as they were.
  await page
    .getByRole('button', { name: /editar/i })
    .last()
    .click();
  await tap(/copiar/i);
  for (const [field, number] of Object.entries(phones)) await type(field, number);
  await tick(/SMS/);
  await usable();
  await tap(/salvar/i);
  await tap(/continuar/i);
  await page.getByRole('textbox').fill('3');
  await page.getByRole('radio', { name: 'Há mais de um ano' }).click();
  await usable();
  await tap(/continuar/i);
  // Expects the term to be accepted already, since the question that is answered with yes does not
  // come before that.
  const send = async () => {
    await tap(/enviar inscrição/i);
    await tap(/sim/i);
  };
  await tap(/enviar inscrição/i);
  await expect.element(see('Para continuar é necessário aceitar o termo.')).toBeVisible();
  await tick(/aceito/);
  // No path is given, so the sending and the reading after it both fail. The app can't tell
  // whether the inscription was made, and must say so.
  await servers.answer({ status: 503 });
  await send();
  await expect.element(see('Ainda não sabemos se deu certo')).toBeVisible();
  await tap(/entendi/i);
  await servers.repair();
  // Only the POST is faked now. The inscription can be read again, so the message is a definite no
  // instead of the doubt above.
  await servers.answer({ method: 'POST', path: `${base}$`, body: null, times: 1 });
  await send();
  await expect.element(see('Não foi possível finalizar')).toBeVisible();
  await tap(/entendi/i);
  // The inscription is made, but the answer never comes; nor do those to the questions that follow.
  await servers.answer({ method: 'POST', path: `${base}$`, lost: true, times: 1 });
  await servers.answer({ method: 'GET', path: `${base}$`, status: 503, times: 1 });
  await send();
  await expect.element(see('Ainda não sabemos se deu certo')).toBeVisible();
  await tap(/entendi/i);
  // Whoever looks through the steps again does not enrol the family twice.
  await tap('Voltar');
  await expect.element(page.getByRole('textbox')).toHaveValue('3');
  await tap(/continuar/i);
  // What was answered survives going back, but the acceptance does not. If it did, this click
  // would remove it and nothing would be sent.
  await tick(/aceito/);
  await send();
  await expect.element(see(/Número da inscrição: 7004/)).toBeVisible();
  // `send` ran four times, but there are three POSTs: one press was settled without posting again.
  expect(await servers.requests('POST', base)).toHaveLength(3);
  // This is the sandbox's own object, not a copy. The check after the contacts are edited reads
  // the new e-mail from it.
  const made = servers.sandbox.state.dental.inscriptions.at(-1)!;
  const [maria, ana] = made.inscritos;
  const email = 'maria.silva@exemplo.com';
  expect(maria).toMatchObject({ credencial: 123456, email, aceitaSms: false, periodos: ['M'] });
  expect(ana).toMatchObject({ credencial: 123459, email, aceitaSms: true, periodos: ['T'] });
  // A typed answer shows up as its text and a chosen one as its code: '2' is the option, '3' is
  // what was typed.
  expect(made.questionarioRespostas.map((one) => one.RESP_TEXTO ?? one.RESP_CODIGO)).toEqual(['2', '3']);
  expect(ana!.telefones.map(({ tipo, numero }) => [tipo, numero])).toEqual([
    ['CELULAR', phones.Celular],
    ['RESIDENCIAL', phones.Residencial],
    ['COMERCIAL', phones.Comercial],
  ]);

  await tap(/ver minha inscrição/i);
  await tap(/editar contatos/i);
  await type('E-mail', 'nova@exemplo.com');
  // No text belongs to this code, so the screen has to fall back on its own words. The next save
  // goes through without typing the e-mail again.
  await servers.answer({ path: 'dados-cadastrais', body: { cod: 'COD_SEM_TEXTO' }, times: 1 });
  await tap(/salvar/i);
  await expect.element(see('Não foi possível alterar os seus dados.')).toBeVisible();
  await tap(/entendi/i);
  await tap(/salvar/i);
  // A locator is looked up anew at each use, so it still finds the last person's button after the
  // page has been redrawn.
  const cancel = page.getByRole('button', { name: /^cancelar/i }).last();
  const dialog = page.getByRole('dialog');
  await cancel.click();
  await expect.element(dialog).toBeVisible();
  // Closing the question with Escape counts as no: both people are still enrolled in the check
  // that follows.
  await userEvent.keyboard('{Escape}');
  await expect.element(dialog).not.toBeInTheDocument();
  // The second person's e-mail was copied from the holder, but it does not follow when the
  // holder's changes. The expected `email` is the old address.
  expect(made.inscritos.map(({ email, situacao }) => [email, situacao])).toEqual([
    ['nova@exemplo.com', 'Inscrito'],
    [email, 'Inscrito'],
  ]);
  await servers.answer({ method: 'DELETE', path: base, body: { cod: 'COD_SEM_TEXTO' }, times: 1 });
  await cancel.click();
  await tap(/sim/i);
  await expect.element(see('Não foi possível cancelar a inscrição.')).toBeVisible();
  await tap(/entendi/i);
  // The cancellation is made and only its answer is lost, so the app must find out by reading and
  // show it without another press.
  await servers.answer({ method: 'DELETE', path: base, lost: true, times: 1 });
  await cancel.click();
  await tap(/sim/i);
  await expect.element(see(/^Cancelamento feito em/)).toBeVisible();
  await usable();
  await tap(/editar inscrição/i);
  // Whoever was cancelled stays in the inscription with another `situacao`, and must not come back
  // ticked.
  await expect.element(page.getByRole('checkbox', { name: /ANA CLARA/ })).not.toBeChecked();
});

test('who is called confirms the interest and books an evaluation together', async () => {
  const servers = await openAppAs({ credencial: 234561 });
  await page.getByRole('dialog').getByRole('checkbox').click();
  await tap(/continuar/i);
  go('odontologyNavigator');
  const reminder = see(/^Prazo para confirmar.*Toque em "Inscrição"/);
  await expect.element(reminder).toBeVisible();
  await tap(/^Inscrição/);
  await tap(/confirmar interesse/i);
  await tick(/Manhã/);
  await tick(/Tarde/);
  await tap(/confirmar interesse/i);
  await expect.element(see('ANA MARIA DE SOUZA: Escolha o período.')).toBeVisible();
  await tick(/Noite/);
  await page
    .getByRole('button', { name: /editar unidade/i })
    .nth(1)
    .click();
  const units = ['Ponte Velha', 'Marisquel', 'Vila Aurora'];
  for (const unit of units) await tick(unit);
  await tap(/salvar/i);
  // The code ends in `_NOK`, which `/_OK$/` does not match because of the underscore, so it is not
  // taken for a yes.
  await servers.answer({ path: 'reconfirmacao', body: { cod: 'COD_RECONFIRMACAO_NOK' }, times: 1 });
  await tap(/confirmar interesse/i);
  await expect.element(see(/^Não foi possível fazer a confirmação/)).toBeVisible();
  await tap(/entendi/i);
  await servers.answer({ method: 'POST', path: 'reconfirmacao', lost: true, times: 1 });
  await tap(/confirmar interesse/i);
  await expect.element(see('Confirmação feita corretamente')).toBeVisible();
  const { dental } = servers.sandbox.state;
  const { inscritos } = dental.inscriptions.find(({ family }) => family === 234561)!;
  // A confirmation carries everybody of the inscription. Units were edited for the second person
  // alone, and the other two must keep theirs.
  expect(inscritos.map(({ periodos, unidades }) => [periodos, unidades.map(({ uo }) => uo)])).toEqual([
    [['N'], ['Vila Aurora']],
    [['T'], units],
    [['T'], ['Vila Aurora']],
  ]);
  await expect.element(page.getByRole('button', { name: /^editar$/i })).toBeVisible();

  await tap('Voltar');
  await expect.element(see(/^Interesse confirmado em/)).toBeVisible();
  await expect.element(reminder).not.toBeInTheDocument();
  await tap(/^Agendamento/);
  await tap(/^agendar/i);
  await tap(/continuar/i);
  await expect.element(see('Selecione, ao menos, uma pessoa.')).toBeVisible();
  // Miguel is called to another unit.
  await expect.element(page.getByRole('checkbox')).toHaveLength(2);
  await tick(/ANA MARIA.*Agendamento até : \d\d\/\d\d\/\d{4}\s+Unidade: Vila Aurora/);
  await tick(/CONCEIÇÃO/);
  await tap(/continuar/i);
  await tap('18:30');
  await tap(/sim/i);
  await expect.element(see('Este horário acabou de ser ocupado. Escolha outro.')).toBeVisible();
  await tap(/entendi/i);
  // The booking is made but its answer is lost. It may be reported as done only because both
  // appointments appear when the list is read again.
  await servers.answer({ method: 'POST', path: `${base}/grava-agendamento`, lost: true, times: 1 });
  await tap('14:30');
  await tap(/sim/i);
  await expect.poll(() => page.getByText(/^\d\d\/\d\d\/\d{4},14:30$/).elements()).toHaveLength(2);
  const [asked] = await servers.requests('POST', `${base}/vagas-disponiveis`);
  // The free times are asked for two places at once, as two people were ticked. A time with a
  // single place would not do.
  expect(asked?.body).toMatchObject([{ quantidadeVagas: 2 }]);
  // `slice(11)` cuts the date off, as in '2027-01-10T14:30:00' to '14:30:00', because the day
  // depends on when the test runs. The third person has no appointment.
  expect(dental.called.map(({ at }) => at?.slice(11))).toEqual(['14:30:00', '14:30:00', undefined]);

  await tap(/^alterar/i);
  await tap('08:00');
  await tap(/sim/i);
  await expect.element(page.getByText(/,08:00$/)).toBeVisible();
  await servers.answer({ method: 'DELETE', status: 503, times: 1 });
  await tap(/^cancelar/i);
  await tap(/sim/i);
  await tap(/entendi/i);
  await tap(/^cancelar/i);
  await tap(/sim/i);
  await expect.element(page.getByText(/,08:00$/)).not.toBeInTheDocument();
  // Booked together, but moved and cancelled one by one: the first person's time is gone, and the
  // second still has 14:30.
  expect(dental.called.map(({ at }) => at?.slice(11))).toEqual([undefined, '14:30:00', undefined]);
  await usable();
});

test('nobody is taken for a dependent before the family is known', async () => {
  const servers = startSandbox();
  await servers.answer({ path: '^exibicao/', status: 503 });
  await logIn({ credencial: 123456 });
  await openApp();
  go('odontologyNavigator');
  // What is repaired while the question is on its way is answered, and nobody has to ask again.
  await expect.element(page.getByRole('button', { name: /tentar novamente/i })).toBeVisible();
  await servers.repair();
  await tap(/tentar novamente/i);
  await tap(/^Inscrição/);
  await expect.element(page.getByRole('button', { name: /fazer inscrição/i })).toBeVisible();
});

test('what can not be read closes only what needs it', async () => {
  const servers = await openAppAs({ credencial: 600010 });
  servers.sandbox.state.dental.called.push({ credencial: 600010, unit: 53, until: '2027-01-10' });
  // Matches the inscription and the list of programmes and nothing else, so whether the family may
  // take part can still be read.
  await servers.answer({ path: `${base}(/programas)?$`, status: 503 });
  // Keeps the programmes on their way, so that the button for booking has to show while that
  // answer is still missing.
  const programmes = servers.holdAnswer(`${base}/programas`);
  go('odontologyNavigator');
  await tap(/^Agendamento/);
  await expect.element(page.getByRole('button', { name: 'Agendar' })).toBeVisible();
  programmes.arrive();
  await tap('Voltar');
  await tap(/^Inscrição/);
  await servers.repair();
  // Now the programmes alone fail. The inscription can be shown after the first retry, and its
  // change needs a second one.
  await servers.answer({ path: `${base}/programas`, status: 503 });
  await tap(/tentar novamente/i);
  await tap(/editar inscrição/i);
  await servers.repair();
  await tap(/tentar novamente/i);
  await expect.element(page.getByRole('checkbox', { name: /DALVA/ })).toBeChecked();
});

test('a family whose programme is no longer listed changes its inscription, and keeps its answers and places', async () => {
  const servers = await openAppAs({ credencial: 600010 });
  await servers.answer({
    path: 'clientes-elegiveis',
    body: [
      { credencial: 600010, permiteInscricao: false, motivo: 'INSCRICAO ATIVA' },
      { credencial: 600011, permiteInscricao: false, motivo: 'CREDENCIAL VENCIDA' },
    ],
  });
  go('odontologyNavigator');
  await tap(/^Inscrição/);
  await tap(/editar inscrição/i);
  await tap(/continuar/i);
  await tap(/^editar/i);
  // Nothing was changed yet, so going back asks nothing. After the tick below, the same button
  // first asks whether the change may be lost.
  await tap('Voltar');
  await tap(/^editar/i);
  await tick('Serra Clara');
  await usable();
  await tap('Voltar');
  await tap('Continuar aqui');
  await tap(/salvar/i);
  await tap('Voltar');
  // One step back led to the choice of people, the first of five steps, so three presses reach the
  // fourth, the questions.
  for (let step = 0; step < 3; step++) await tap(/continuar/i);
  await expect.element(see('Não há nada para responder agora.')).toBeVisible();
  await tap(/continuar/i);
  await tick(/aceito/);
  await tap(/enviar inscrição/i);
  await tap(/sim/i);
  await expect.element(see(/^Vila Aurora\s+Serra Clara$/)).toBeVisible();
  const [sent] = await servers.requests('PUT', base);
  // With no programme listed there are no questions to show, so the code of the programme and the
  // earlier answers must come from the saved inscription.
  expect(sent?.body).toMatchObject({
    codigoPrograma: 10,
    inscritos: [{ credencial: 600010 }, { credencial: 600011 }],
    questionarioRespostas: [{ QUEST_CODIGO: '107', RESP_CODIGO: '4' }],
  });
});

test('a family that was cancelled enrols again with what it told before', async () => {
  const servers = await openAppAs({ credencial: 600010 });
  // The text has no button with the id `sim`, so `askDental` takes the one marked `padrao`: the
  // yes reads 'Pode enviar'.
  await servers.answer({
    path: 'odonto/telas\\.json',
    body: [
      {
        cod: 'INSCRICOES_ODONTO_TERMO_ACEITE_CONFIRMACAO',
        botoes: [
          { id: 'nao', texto: 'Ainda não' },
          { id: 'enviar', texto: 'Pode enviar', padrao: true },
        ],
      },
    ],
  });
  // The app is already open, so its texts have to be read again before the faked one counts.
  await refresh('odonto');
  const inscription = servers.sandbox.state.dental.inscriptions.find(({ family }) => family === 600010)!;
  for (const one of inscription.inscritos) one.situacao = 'Cancelado';
  inscription.questionarioRespostas = [
    { QUEST_CODIGO: '208', RESP_CODIGO: '2' },
    { QUEST_CODIGO: '209', RESP_CODIGO: '9', RESP_TEXTO: '3' },
  ];
  const { questionarioRespostas } = inscription;
  go('odontologyNavigator');
  await tap(/^Inscrição/);
  await tap(/fazer inscrição/i);
  for (let step = 0; step < 4; step++) await tap(/continuar/i);
  await tick(/aceito/);
  await tap(/enviar inscrição/i);
  await tap('Pode enviar');
  await expect.element(see(/Número da inscrição: 7002/)).toBeVisible();
  const [sent] = await servers.requests('POST', base);
  // The old inscription's number goes along, but the programme is the open one, since a family
  // without an active inscription is not bound to its former programme.
  expect(sent?.body).toMatchObject({ numeroInscricao: 7000, codigoPrograma: 12, questionarioRespostas });
});

test('nobody who was added elsewhere is dropped without a word', async () => {
  const servers = await openAppAs({ credencial: 600010 });
  const inscription = servers.sandbox.state.dental.inscriptions.find(({ family }) => family === 600010)!;
  const [dalva, nilton] = inscription.inscritos;
  // Takes the second person out for the first reading and puts him back below, as if he had been
  // added on another device meanwhile.
  inscription.inscritos = [dalva!];
  go('odontologyNavigator');
  await tap(/^Inscrição/);
  await expect.element(see(/^DALVA/)).toBeVisible();
  // Before the change begins, and once more before it is sent.
  inscription.inscritos = [dalva!, nilton!];
  await tap(/editar inscrição/i);
  await expect.element(page.getByRole('checkbox', { name: /NILTON/ })).toBeChecked();
  // He was ticked already, so this takes him out, and the question before sending must name him as
  // losing his place.
  await tick(/NILTON/);
  for (let step = 0; step < 4; step++) await tap(/continuar/i);
  await tick(/aceito/);
  await tap(/enviar inscrição/i);
  await expect.element(page.getByRole('dialog')).toHaveTextContent(/NILTON.* sai da lista de espera/);
  await tap(/^não/i);
  // Whoever is ticked again has kept what was told of them.
  for (let step = 0; step < 4; step++) await tap('Voltar');
  await tick(/NILTON/);
  await tap(/continuar/i);
  await expect.element(see(/^NILTON/)).toBeVisible();
  expect(page.getByRole('button', { name: /selecionar/i }).query()).toBeNull();
});

test('a refusal with a status of success is one, and a day that is taken already leaves the calendar open', async () => {
  const servers = await openAppAs({ credencial: 600010 });
  const day = formatDateSendApi(new Date(Date.now() + 2 * 86_400_000));
  // An appointment two days from now. Moving it to the same day must be refused.
  const at = `${day}T14:30:00`;
  servers.sandbox.state.dental.called.push({ credencial: 600010, unit: 53, until: '2027-01-10', at });
  go('odontologyNavigator');
  await tap(/^Agendamento/);
  // No status is given, so the refusal shows in the code alone. It must bring the words about
  // appointments, not those about changing the inscription.
  await servers.answer({
    method: 'DELETE',
    body: { cod: 'COD_INSCRICAO_ODONTO_CLIENTE_NAO_PERMITIDO' },
    times: 1,
  });
  await tap(/^cancelar/i);
  await tap(/sim/i);
  await expect.element(see('Você nao tem permisão para agendar esta consulta')).toBeVisible();
  await tap(/entendi/i);
  await tap(/^alterar/i);
  await tap(/^Dia:/);
  await tap('Confirmar');
  await expect.element(see(/Você ja marcou pra esse dia/)).toBeVisible();
  await expect.element(page.getByRole('button', { name: 'Confirmar' })).toBeVisible();
});

// `way` lists the presses in order, and `says` is what the dialog after the last one must contain.
// `/./` accepts any reason.
test.each([
  {
    who: 'a dependent without an inscription',
    credencial: 123457,
    way: [/^Inscrição/],
    says: /O titular da credencial inscreve/,
  },
  {
    who: 'a dependent who is enrolled',
    credencial: 234563,
    way: [/^Inscrição/, /^editar/i],
    says: /Só o titular .* pode mudar/,
  },
  {
    who: 'a dependent who is asked for the interest',
    credencial: 234563,
    way: [/^Inscrição/, /confirmar interesse/i],
    says: /Só o titular .* pode confirmar/,
  },
  { who: 'somebody who may not take part', credencial: 345678, way: [/^Inscrição/], says: /./ },
])('$who reads why nothing begins', async ({ credencial, way, says }) => {
  await openAppAs({ credencial });
  go('odontologyNavigator');
  for (const one of way) await tap(one);
  await expect.element(page.getByRole('dialog').getByText(says).first()).toBeVisible();
  await usable();
});

test("what one person was given before the phone ended the app is not another's on the next day", async () => {
  // `which` picks whose places are opened, out of the same two people both times.
  const choose = async (which: 'first' | 'last') => {
    go('odontologyNavigator');
    await tap(/^Inscrição/);
    await tap(/fazer inscrição/i);
    await tick(/ANA CLARA/);
    await tick(/MARIA/);
    await tap(/continuar/i);
    await page
      .getByRole('button', { name: /selecionar/i })
      [which]()
      .click();
  };
  const morning = page.getByRole('checkbox', { name: /Manhã/ });
  await openAppAs({ credencial: 123456 });
  await choose('first');
  await morning.click();
  await endApp();
  pass(86_400_000);
  await openApp();
  // The other person is opened after the restart. A morning still ticked here would have come from
  // the first one.
  await choose('last');
  await expect.element(morning).not.toBeChecked();
});
