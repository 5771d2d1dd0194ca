/*
 * Runs the courses flow in a browser against a sandbox server, from the catalogue through queue,
 * enrolment and payment to the list of subscriptions. Tests act through what the person sees, and
 * check both the screen and what the sandbox received or stored. They prepare failures with
 * servers.answer or by changing sandbox.state directly, and this has to happen before the tap that
 * triggers the request. The helpers below carry the steps that many tests share.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { enrolmentClock } from '#/screens/Courses/enrolment/enrolment';
import { routesName } from '#/utils/routesName';
import { PASSWORD } from '../../../sandbox/people.ts';
import {
  comeBack,
  endApp,
  go,
  logIn,
  openApp,
  openAppAs,
  type Servers,
  see,
  startSandbox,
  tap,
  type,
} from '../../../test/app';
import { choose } from '../../../test/device';
import { accessProblems, cutWords, largeLetters } from '../../../test/usable';

const dialog = page.getByRole('dialog');
const field = (name: string) => page.getByRole('textbox', { name, exact: true });
const courses = routesName.activityInscriptionNavigator;

/**
 * Waits for the line that counts the classes. The pattern fits both "atividade disponível" and
 * "atividades disponíveis", so it holds for one result as well as for several.
 */
const openCatalogue = async () => {
  await tap('Cursos e oficinas');
  await expect.element(see(/^atividades? dispon/)).toBeVisible();
};

async function search(text: string) {
  await tap('Pesquisar');
  await page.getByRole('textbox').fill(text);
}

/** Asks for a place in the queue of a class. */
async function enrolIn(name: string) {
  // Starts from the menu and ends right after the request for a place, so answers to that request
  // must be prepared before this is called. The first matching card is taken because a name can
  // fit several classes.
  await openCatalogue();
  await search(name);
  await page
    .getByRole('button', { name: new RegExp(name) })
    .first()
    .click();
  await tap('FAZER INSCRIÇÃO');
}

/** The queue is looked at each second. */
const hurry = ({ answer }: Servers) =>
  answer({
    path: 'inscricao-online-parametrizacao',
    body: [
      {
        cod: 'COD_INSCRICAO_PARAMETRIZACAO_FILA_CONSULTA',
        parametrizacao: [{ id: 'intervaloConsultaFila', numero: 1 }],
      },
    ],
  });

/** Nobody is left before those who wait. */
const callNext = ({ sandbox }: Servers) => {
  // Moves the start of each wait one minute back. It changes just the places that exist already,
  // so a test first waits until the position is on the screen.
  for (const place of sandbox.state.courses.queue) place.since -= 60_000;
};

/**
 * Collects the requests of a method and filters them here, so a path can be matched by its end:
 * /inscricao$/ leaves out what goes on behind that word.
 */
const sent = async (servers: Servers, method: string, path: RegExp) =>
  (await servers.requests(method, '')).filter((request) => path.test(request.path));

// Follows one search through count, held back classes, units and category, and counts the requests
// at each stage.
test('the catalogue shows what is looked for, and full classes when somebody asks for them', async () => {
  const servers = await openAppAs({ credencial: 123457 });
  await openCatalogue();
  const asked = async () =>
    (await servers.requests('GET', 'inscricoes-online/cursos')).map(({ query }) => query.cursoTitulo);
  await search('ce');
  await page.getByRole('textbox').fill('cer');
  // The count is 1 although two cards show: both classes are open, but total takes only those with
  // a place free now, not those whose places are still to be released.
  await expect.element(see('1')).toBeVisible();
  const cards = page.getByRole('button', { name: /Cerâmica/ });
  await expect.element(cards).toHaveLength(2);
  // The third card is the full class that the listing kept in next. It is shown from there, which
  // is why no further request appears below.
  await tap('Ver mais');
  await expect.element(cards).toHaveLength(3);
  await expect.element(page.getByRole('button', { name: 'Ver mais' })).not.toBeInTheDocument();
  // One request for the open catalogue and one for the finished text: "ce" was replaced by "cer"
  // before it was sent.
  expect(await asked()).toEqual(['', 'cer']);

  await tap('Todas as unidades');
  for (const name of ['Vila Aurora', 'Alto da Colina', 'Várzea Verde', 'Interior e Litoral'])
    await page.getByRole('checkbox', { name, exact: true }).click();
  // Everything in the region was chosen a moment ago, so this click takes one unit away, and the
  // region may no longer count as chosen.
  await page.getByRole('checkbox', { name: 'Marisquel' }).click();
  await expect.element(page.getByRole('checkbox', { name: 'Interior e Litoral' })).not.toBeChecked();
  // Still the two requests from before: choosing units asks the server nothing until the person is
  // back at the list.
  expect(await asked()).toHaveLength(2);
  await tap('Voltar');
  // Two names are written out and the rest is given as a number.
  await expect.element(see(/^Águas Frias, Alto da Colina, \+ \d+ unidades$/)).toBeVisible();
  await expect.element(cards).toHaveLength(1);
  // Five changes in the picker cost one request, the third in all.
  expect(await asked()).toHaveLength(3);
  await page.getByRole('tab', { name: 'Música' }).click();
  await expect.element(cards).not.toBeInTheDocument();
});

// Each body has only one of the two parameters, so each case also covers the absence of the other
// one.
test.each([
  ['a region without its units', { 'unidades-grupos': [{ id: 1, nome: 'CAPITAL' }] }],
  ['a category whose name is none', { 'categorias-subcategorias': [{ id: 1, descricao: {} }] }],
])('the catalogue is there whatever it can be narrowed by: %s', async (_, body) => {
  const servers = await openAppAs({ credencial: 123456 });
  // Has to stand before the catalogue is opened, as the screen asks for its parameters then.
  await servers.answer({ path: 'parametros-filtros', body });
  await tap('Cursos e oficinas');
  await expect.element(see(/Cerâmica/)).toBeVisible();
});

const answer = (question: RegExp, value: string) =>
  page.getByRole('radiogroup', { name: question }).getByRole('radio', { name: value }).click();

// The longest way through an enrolment: queue, data, observation, three questionnaires, payment by
// slip. Along the way it goes back, leaves answers out and lets a request fail, and at the end it
// checks that nothing was sent twice without need.
test('a member waits, answers, agrees and pays, and is subscribed once', async () => {
  const servers = await openAppAs({ credencial: 123457 });
  // Comes before the queue is joined, so that the short interval is known when the waiting begins.
  await hurry(servers);
  await enrolIn('Natação');
  // The position proves that the sandbox has a place in its queue. Without this wait callNext
  // could find nothing to move.
  await expect.element(see(/Sua posição/)).toBeVisible();
  callNext(servers);
  await expect.element(field('Email')).toHaveValue('joao.silva@exemplo.com');

  // There is nobody else to choose, so back only asks whether to leave.
  await type('Complemento', 'Fundos');
  await tap('Voltar');
  await expect.element(dialog).toHaveTextContent('Deseja sair da fila?');
  // Escape closes the question without leaving, and the field must still hold what was typed.
  await userEvent.keyboard('{Escape}');
  await expect.element(field('Complemento')).toHaveValue('Fundos');
  await page.getByRole('radio', { name: /Duas vezes/ }).click();
  // What was written and not saved is no observation yet, but not lost either.
  const question = 'O que a equipe da piscina precisa saber?';
  await tap('Toque para escrever');
  await type(question, 'Tenho medo de água funda.');
  await tap('Voltar');
  await tap('Toque para escrever');
  await expect.element(field(question)).toHaveValue('Tenho medo de água funda.');
  await tap('Salvar');
  await expect.element(see('Tenho medo de água funda.')).toBeVisible();
  await tap('Continuar');

  // Only one of the required questions is answered, so the step must not let the person go on.
  await answer(/leves/, 'Não');
  await tap('Continuar');
  await expect.element(dialog).toHaveTextContent('Preencha todos os campos obrigatórios');
  await tap('Ok, entendi');
  await answer(/remédio/, 'Sim');
  await type('Qual é o cuidado ou o remédio?', 'Losartana');
  await page.getByLabelText('Quando foi a última consulta?').fill('2026-01-15');
  for (const name of ['Boiar', 'Nadar crawl']) await page.getByRole('checkbox', { name }).click();
  await answer(/touca/, 'Não');
  for (const name of ['laudo médico', 'exame']) {
    // The file is made ready before the taps that ask for one.
    choose(new File(['%PDF'], `${name}.pdf`, { type: 'application/pdf' }));
    await tap('+ ADICIONAR');
    await tap('Documento');
    // Looks for the first five letters only, because the name changes on its way: "laudo médico"
    // is stored as "laudo-medico.pdf".
    await expect.element(see(new RegExp(name.slice(0, 5)))).toBeVisible();
  }
  // The second questionnaire fails at first. Of what the server has already, only a corrected answer is sent again.
  await servers.answer({ path: 'pre-requisitos/32$', status: 500, times: 1 });
  await tap('Continuar');
  await expect.element(see('Não foi possível atualizar dados, tente novamente')).toBeVisible();
  await type('Qual é o cuidado ou o remédio?', 'Losartana e insulina');
  await tap('Continuar');
  const consent = page.getByRole('checkbox', { name: 'Li e aceito o termo de adesão' });
  await expect.element(consent).toBeVisible();
  // Without the consent the step stays and says what is missing.
  await tap('Continuar');
  await expect.element(see('É necessário aceitar o termo')).toBeVisible();
  await consent.click();
  await tap('Continuar');

  await expect.element(see('R$ 80,00')).toBeVisible();
  // Back from the payment and forward again must not subscribe a second time; the list of others
  // further down proves it.
  await tap('Voltar');
  await tap('Continuar');
  await page.getByRole('radio', { name: /BOLETO/ }).click();
  await tap('Ok, entendi');
  await tap('Finalizar');
  // "Finalizar" only opens the question. Nothing may be paid before the yes.
  expect(await sent(servers, 'POST', /pagar$/)).toEqual([]);
  await tap('SIM');
  await expect.element(page.getByRole('button', { name: '2ª VIA DO BOLETO' })).toBeVisible();

  const answers = (await sent(servers, 'POST', /pre-requisitos/)).filter(({ body }) => body.conteudoResposta);
  // Number 31 is there twice because its answer was corrected after the failure; 32 and 33 are
  // there once.
  expect(answers.map(({ path }) => path.slice(-2))).toEqual(['31', '31', '32', '33']);
  // The acceptance of the term is the last answer and carries the address it was given from.
  expect(answers.at(-1)!.body.ipAceite).toBe('203.0.113.7');
  const { courses } = servers.sandbox.state;
  // Shows the form in which answers are stored: the date 2026-01-15 becomes 15/01/2026, and
  // several choices or files are joined by a comma and a space.
  expect(courses.answers.map(({ given }) => given)).toEqual([
    { esforco: 'Não', remedio: 'Sim', detalhes: 'Losartana e insulina', consulta: '15/01/2026' },
    { nado: 'Boiar, Nadar crawl', touca: 'Não', atestado: 'laudo-medico.pdf, exame.pdf' },
    { aceite: true },
  ]);
  // Destructuring splits off the first request, so others must be empty if the subscription was
  // sent once.
  const [subscription, ...others] = await sent(servers, 'POST', /inscricao$/);
  expect(subscription!.body.endereco).toMatchObject({ complemento: 'Fundos', uf: 'SP' });
  expect(others).toEqual([]);
  expect(courses.subscriptions.at(-1)).toMatchObject({ valor: 80, observacoes: 'Tenho medo de água funda.' });
  // The place has served: there is nothing to give back.
  await tap('VER INSCRIÇÃO');
  await expect.element(page.getByRole('button', { name: 'GERAR SEGUNDA VIA BOLETO' })).toBeVisible();
  expect(await sent(servers, 'DELETE', /fila$/)).toEqual([]);
});

// Says yes three times: the first request gets lost on its way, the second loses its answer, and
// the third yes has to end with a single subscription.
test('a subscription whose answer got lost is there once, also when nobody could say so at first', async () => {
  const servers = await openAppAs({ credencial: 123457 });
  const cancelled = servers.sandbox.state.courses.subscriptions.find(({ removedAt }) => removedAt)!;
  // Turns a cancelled subscription into one for the same class and person, the one most easily
  // mistaken for the new one.
  Object.assign(cancelled, { course: 101, owner: 'credencial:123457' });
  await enrolIn('Violão');
  // The request never arrives. Neither another class nor a subscription that was cancelled is taken for this one.
  await servers.answer({ path: 'inscricao$', drop: true, times: 1 });
  await tap('Finalizar');
  await tap('SIM');
  // The pattern ignores case because the button is written both "Ok, entendi" and "OK, entendi".
  await tap(/entendi/i);
  await servers.answer({ path: 'inscricao$', lost: true, times: 1 });
  // What there was before can be read.
  await servers.answer({ path: 'inscricoes$', delayMs: 1, times: 1 });
  // Used after the delayed answer above, since each serves once: the look before the request
  // succeeds and the one after it fails, so the app can't tell what happened.
  await servers.answer({ path: 'inscricoes$', drop: true, times: 1 });
  await tap('Finalizar');
  await tap('SIM');
  await expect.element(dialog).toHaveTextContent('Ainda não sabemos se a inscrição foi feita');
  await tap('Ok, entendi');
  await tap('Finalizar');
  await tap('SIM');
  await expect.element(see('Inscrição feita')).toBeVisible();
  // Three confirmations, but only two requests for a subscription.
  expect(await sent(servers, 'POST', /inscricao$/)).toHaveLength(2);
});

// Enrols as a holder with dependants, so a person has to be chosen first. What was typed for one
// person must not turn up with another.
test('everybody of the family has an address and a step of their own', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await enrolIn('Tai chi');
  await tap('Continuar');
  await expect.element(see('Escolha um credenciado para esta inscrição.')).toBeVisible();
  // A person outside the age limit can be touched, but the touch explains the limit instead of
  // choosing.
  await tap(/ANA CLARA/);
  await expect.element(dialog).toHaveTextContent('Esta turma é para quem tem 14 anos ou mais.');
  await tap('OK, entendi');
  await page.getByRole('checkbox', { name: 'JOÃO SILVA' }).click();
  await tap('Continuar');
  await expect.element(field('Email')).toHaveValue('joao.silva@exemplo.com');
  await type('Número', '99');
  // The phone ends the app meanwhile: the place in the queue is still theirs, and so is what was typed.
  await endApp();
  await openApp();
  await expect.element(field('Número')).toHaveValue('99');
  // Here there are others to choose from, so back leads to the choice of person and not to the
  // question about leaving.
  await tap('Voltar');
  await page.getByRole('checkbox', { name: 'MARIA SILVA' }).click();
  await tap('Continuar');
  await expect.element(field('Email')).toHaveValue('maria.silva@exemplo.com');
  // 119 is Maria's own number. The 99 typed for João belongs to his part of the enrolment.
  await expect.element(field('Número')).toHaveValue('119');

  // Somebody else takes the last place at the very end.
  await tap('Finalizar');
  await tap('SIM');
  await expect.element(dialog).toHaveTextContent('Vagas esgotadas');
  await tap('Ok, entendi');
  await expect.element(see(/^atividades? dispon/)).toBeVisible();
  // The sold out class sends the person back to the catalogue, and the place in the queue is given
  // back exactly once. It is polled because the request may arrive after the screen has changed.
  await expect.poll(() => sent(servers, 'DELETE', /fila$/)).toHaveLength(1);
});

// A visitor has no credential to take the date of birth from, so it is asked for before the queue
// is joined.
test('a visitor tells the date of birth before there is a place to wait in', async () => {
  const servers = await openAppAs({ cpf: '90010078991' });
  await enrolIn('Violão');
  await tap('Continuar');
  await expect.element(see('É necessário preencher a data de nascimento.')).toBeVisible();
  // Has the right shape, but February has no 31st day, so a check of the pattern alone would let
  // it through.
  await type('Data de nascimento', '31/02/2015');
  await tap('Continuar');
  await expect.element(see('Preencha sua data de nascimento corretamente, por favor.')).toBeVisible();
  await type('Data de nascimento', '05/03/2015');
  await tap('Continuar');
  await expect.element(field('CEP')).toHaveValue('04101-300');
  // The list must have exactly this one entry, so neither the empty nor the impossible date was
  // sent. 05/03/2015 is read with the day first and sent as 2015-03-05.
  expect(await sent(servers, 'POST', /participar/)).toMatchObject([
    { body: { dataNascimento: '2015-03-05' } },
  ]);

  // Some servers write a visitor's missing number as 0.
  await servers.answer({ path: 'inscricao$', lost: true, times: 1 });
  // With the answer to the subscription lost, this list is what the app can go by. It must see the
  // visitor's own entry in it despite the credencial of 0.
  await servers.answer({
    path: 'inscricoes$',
    body: [{ id: 7, turmaId: 101, credencial: 0, situacao: 'inscrito' }],
  });
  await tap('Finalizar');
  await tap('SIM');
  await expect.element(see('Inscrição feita')).toBeVisible();
  expect(servers.sandbox.state.courses.subscriptions.at(-1)).toMatchObject({ owner: 'visitante:9001' });
});

// Subscribes João, goes back and begins again with Maria. Both the notice about João and the
// refusal for Maria must speak of the right person.
test('whoever enrols one and then another reads that the first subscription stays', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await enrolIn('Capoeira');
  await page.getByRole('checkbox', { name: 'JOÃO SILVA' }).click();
  await tap('Continuar');
  await page.getByRole('radio', { name: /Mensalidade/ }).click();
  await tap('Continuar');
  // The payment step comes after the subscription was made, so from here on João's subscription
  // exists and its price is fixed.
  await expect.element(see('Escolha a forma de pagamento.')).toBeVisible();
  await tap('Voltar');
  await expect.element(see(/Para trocar de preço, cancele em "Meus pedidos"/)).toBeVisible();
  await tap('Voltar');
  await expect.element(dialog).toHaveTextContent('A inscrição de JOÃO SILVA continua valendo');
  await tap('Ok, entendi');
  await page.getByRole('checkbox', { name: 'MARIA SILVA' }).click();
  await tap('Continuar');
  await expect.element(field('Email')).toHaveValue('maria.silva@exemplo.com');
  // What is said of the second one is not about the first.
  await servers.answer({
    path: 'inscricao$',
    status: 409,
    body: { cod: 'COD_INSCRICAO_FILA_VAGAS_ESGOTADAS' },
  });
  await tap('Continuar');
  await expect.element(dialog).toHaveTextContent('Vagas esgotadas');
});

// With the free price the enrolment ends without a payment step. The credential is checked when
// the subscription is sent, so it can still fail at that point.
test('one of the prices is free: nothing is owed, unless the credential has expired meanwhile', async () => {
  const { sandbox } = await openAppAs({ credencial: 123457 });
  await enrolIn('Capoeira');
  // This is the object the sandbox itself works with, so a change to validadeExpirada counts from
  // the next request on.
  const { credenciado } = sandbox.state.people.find(({ credencial }) => credencial === 123457)!;
  credenciado!.validadeExpirada = true;
  await tap('Continuar');
  await expect.element(dialog).toHaveTextContent('Credencial expirada.');
  await tap('Ok, entendi');
  credenciado!.validadeExpirada = false;
  await tap('Continuar');
  await expect.element(see('Inscrição feita')).toBeVisible();
});

// Uses one subscription in two states: still unpaid, it leads to the payments; confirmed, it only
// says that the person is in already.
test('whoever is subscribed already reads what is missing, or that nothing is', async () => {
  const servers = await openAppAs({ credencial: 123457 });
  const subscription = servers.sandbox.state.courses.subscriptions.find(({ course }) => course === 203)!;
  // Moves an existing subscription to the class that is about to be chosen and takes its charge
  // away.
  Object.assign(subscription, { course: 111, charge: undefined });
  await enrolIn('Capoeira');
  await tap('Continuar');
  await expect.element(dialog).toHaveTextContent('Para garantir a vaga, pague em Pagamentos');
  await tap('Ok, entendi');
  subscription.situacao = 'confirmada';
  await tap('Continuar');
  await expect.element(dialog).toHaveTextContent('Esta pessoa já está inscrita nesta turma.');
  await tap('Ok, entendi');
  // The state is the same as before, but without an answer to read the app must take the existing
  // subscription for the one it asked for.
  await servers.answer({ path: 'inscricao$', lost: true, times: 1 });
  await tap('Continuar');
  await expect.element(see('Inscrição feita')).toBeVisible();
});

test('whoever gets no place in the queue reads why, whatever the status of the answer', async () => {
  const servers = await openAppAs({ credencial: 123457 });
  // Prepares a refusal for the next request for a place. It serves once, so each case below needs
  // a call of its own before the tap.
  const refuse = (status: number, cod: string) =>
    servers.answer({
      path: 'participar',
      status,
      body: { cod, mensagem: 'Só para quem mora no bairro.' },
      times: 1,
    });
  // The code has a text of its own, and that text is shown rather than the message in the body,
  // even with a 503.
  await refuse(503, 'COD_INSCRICAO_FILA_BLOQUEADO');
  await enrolIn('Violão');
  await expect.element(dialog).toHaveTextContent('Inscrições encerradas');
  await tap('Ok, entendi');
  // A 200 with a code is a refusal too. This code has no text, so the server's own message is
  // shown.
  await refuse(200, 'COD_SEM_TEXTO');
  await tap('FAZER INSCRIÇÃO');
  await expect.element(dialog).toHaveTextContent('Só para quem mora no bairro.');
});

// Misses a turn, joins again, leaves on purpose and joins once more. Each time the old place must
// be gone before the new one counts.
test('whoever was away when the turn came may wait for another', async () => {
  const servers = await openAppAs({ credencial: 123457 });
  await hurry(servers);
  await enrolIn('Natação');
  await tap('Sair da fila');
  await expect.element(dialog).toHaveTextContent('você perde o seu lugar');
  // Closing the question is no yes: the person stays in the queue.
  await userEvent.keyboard('{Escape}');
  await expect.element(dialog).not.toBeInTheDocument();
  // The app has to have seen its place at least once before the clock is moved, otherwise there
  // would be no turn to miss.
  await expect.poll(() => sent(servers, 'GET', /fila$/)).not.toHaveLength(0);
  // An hour back puts the turn and its end in the past. comeBack then makes the app look again.
  servers.sandbox.state.courses.queue[0]!.since -= 3_600_000;
  comeBack();
  await tap('Entrar na fila de novo');
  await expect.poll(() => sent(servers, 'POST', /participar/)).toHaveLength(2);
  await tap('Sair da fila');
  // Searched inside the dialog, because the button behind it has the same name.
  await dialog.getByRole('button', { name: 'Sair da fila' }).click();
  await expect.poll(() => servers.sandbox.state.courses.queue).toEqual([]);
  await tap(/Natação/);
  await tap('FAZER INSCRIÇÃO');
  await expect.element(see(/Sua posição/)).toBeVisible();
  callNext(servers);
  await expect.element(field('Email')).toBeVisible();
});

// The person is present the whole time, so the dialog must name what happened to the class and not
// offer a new place as after a missed turn.
test.each([
  { end: 'closes', name: 'Natação', says: 'Inscrições encerradas' },
  { end: 'is sold out', name: 'Teatro', says: 'Vagas esgotadas' },
])('whoever watches while the class $end has missed no turn', async ({ name, says }) => {
  const servers = await openAppAs({ credencial: 123457 });
  await hurry(servers);
  await enrolIn(name);
  await expect.element(see(/Sua posição/)).toBeVisible();
  // The two ends are made differently: in Teatro the turn comes and there is no place left, while
  // in Natação the queue itself disappears.
  if (name === 'Teatro') callNext(servers);
  else servers.sandbox.state.courses.queue = [];
  await expect.element(dialog).toHaveTextContent(says);
});

// Builds the sandbox by hand instead of using openAppAs, so that the people can be changed before
// anyone logs in.
test('somebody who may not take part reads why in words; whoever has no e-mail and no CPF goes by the holder’s', async () => {
  const servers = startSandbox();
  const { people } = servers.sandbox.state;
  const joao = people.find(({ credencial }) => credencial === 123457)!;
  Object.assign(joao, { cpf: '' });
  const [home] = joao.credenciado!.enderecos;
  // The business address comes first on purpose. The number checked at the end is that of the home
  // address, so taking the first entry would give 7 and fail.
  const enderecos = [{ ...home!, tipoEndereco: 'COMERCIAL', numero: '7' }, home!];
  Object.assign(joao.credenciado!, { cpf: '', credenciadoEmail: '', enderecos });
  await logIn({ credencial: 123456 });
  await openApp();
  // Covers two shapes of the message: an object with the words in conteudo, which are shown, and a
  // bare code without a text, for which a general sentence is shown.
  await servers.answer({
    path: 'listar-dependentes',
    body: [
      { mat_codigo: 123456, permiteInscricao: false, mensagem: { conteudo: 'Só até 12 anos.' } },
      { mat_codigo: 123457, permiteInscricao: true },
      { mat_codigo: 123459, permiteInscricao: false, mensagem: 'COD_SEM_TEXTO' },
    ],
  });
  await enrolIn('Violão');
  await tap(/MARIA/);
  await expect.element(dialog).toHaveTextContent('Só até 12 anos.');
  await tap('OK, entendi');
  await tap(/ANA CLARA/);
  await expect.element(dialog).toHaveTextContent('Inscrição não permitida');
  await tap('OK, entendi');
  await page.getByRole('checkbox', { name: 'JOÃO SILVA' }).click();
  await tap('Continuar');
  // João has no address for mail here, so the field falls back to Maria's, the holder who is
  // logged in.
  await expect.element(field('Email')).toHaveValue('maria.silva@exemplo.com');
  await expect.element(field('Número')).toHaveValue(home!.numero);
  await tap('Finalizar');
  await tap('SIM');
  await expect.element(see('Inscrição feita')).toBeVisible();
});

test('a class that only has something to read asks for no answers', async () => {
  await openAppAs({ credencial: 123457 });
  await enrolIn('Judô');
  await tap('Continuar');
  await expect.element(see(/traga o quimono/)).toBeVisible();
  await expect.element(see('Pré-requisitos')).toBeVisible();
  // query() looks once and doesn't wait, so it has to come after the two lines that wait for the
  // page.
  expect(see(/Responda às perguntas/).query()).toBeNull();
});

test('whoever took the last place reads what is due, also when the phone repeats the request', async () => {
  const { sandbox } = await openAppAs({ credencial: 123457 });
  await enrolIn('Costura');
  // Keeps the real handler before it is replaced, as the new one still calls it.
  const { handle } = sandbox;
  sandbox.handle = async (request) => {
    // The sandbox really makes the subscription first, and only the answer is exchanged. That is
    // the state after a repeated request: the place is taken, by this very person.
    const answer = await handle(request);
    const isSubscribed = request.method === 'POST' && request.url.endsWith('/inscricao');
    return isSubscribed
      ? Response.json({ cod: 'COD_INSCRICAO_FILA_VAGAS_ESGOTADAS' }, { status: 406 })
      : answer;
  };
  await tap('Continuar');
  // The person must read about the payment, not that the class is sold out.
  await expect.element(dialog).toHaveTextContent(/pendente|pagamento/i);
});

test('an access that expires takes nothing away from whoever logs in again', async () => {
  const { sandbox } = await openAppAs({ credencial: 123457 });
  await enrolIn('Costura');
  await tap('Continuar');
  await expect.element(see('Escolha a forma de pagamento.')).toBeVisible();
  // Without tokens the sandbox no longer knows the login, so the next request that needs it is
  // turned down.
  sandbox.state.member.tokens = [];
  await page.getByRole('radio', { name: /BOLETO/ }).click();
  await tap('Ok, entendi');
  await tap('Finalizar');
  await tap('SIM');
  await tap('Entrar de novo');
  await page.getByRole('textbox', { name: 'Senha' }).fill(PASSWORD);
  await tap('Continuar');
  // The login returns to the same step, with the subscription still waiting for its payment.
  await expect.element(see('Escolha a forma de pagamento.')).toBeVisible();
});

// The subscription exists as soon as the payment step shows, so leaving keeps it while the place
// in the queue is given back.
test('whoever leaves with a subscription that is not paid reads where to pay it', async () => {
  const servers = await openAppAs({ credencial: 123457 });
  await enrolIn('Costura');
  await tap('Continuar');
  await expect.element(see('Escolha a forma de pagamento.')).toBeVisible();
  await tap('Voltar');
  // The data has been sent with the subscription and can only be read now.
  await expect.element(field('CEP')).toHaveAttribute('readonly');
  await tap('Voltar');
  await tap('Sim');
  await expect.element(dialog).toHaveTextContent('Para garantir a vaga, pague em Pagamentos');
  await tap('Ok, entendi');
  await expect.element(see(/^atividades? dispon/)).toBeVisible();
  // The catalogue lies below the enrolment and was never closed, so its search text is still
  // there.
  await expect.element(page.getByRole('textbox')).toHaveValue('Costura');
  await expect.poll(() => sent(servers, 'DELETE', /fila$/)).toHaveLength(1);

  await tap('Abrir menu');
  await tap('Meus pedidos');
  await page.getByRole('tab', { name: 'Cursos e oficinas' }).click();
  await tap('PAGAR');
  await expect.element(page.getByRole('heading', { name: 'Próximos vencimentos' })).toBeVisible();
});

// Lets the time run out while the question about confirming is open. The question must go away
// with it.
test('the last question is over with the time: nothing is paid by a late yes', async () => {
  const servers = await openAppAs({ credencial: 123457 });
  await enrolIn('Costura');
  await tap('Continuar');
  await page.getByRole('radio', { name: /BOLETO/ }).click();
  await tap('Ok, entendi');
  await tap('Finalizar');
  await expect.element(dialog).toHaveTextContent('Deseja confirmar sua inscrição?');
  // Ends the time at this moment. One extension is left, yet none may be offered once the time is
  // over.
  enrolmentClock.start({ endsAt: Date.now(), extensionsLeft: 1, warning: 60_000 });
  await expect.element(see('Falta o pagamento')).toBeVisible();
  expect(page.getByRole('button', { name: 'Mais tempo' }).query()).toBeNull();
  await tap('Ok, entendi');
  await expect.element(see(/^atividades? dispon/)).toBeVisible();
  await expect.element(dialog).not.toBeInTheDocument();
  // Neither the open question nor its disappearance may have sent a payment.
  expect(await sent(servers, 'POST', /pagar$/)).toEqual([]);
});

test('a fee that was paid confirms its subscription in the list', async () => {
  await openAppAs({ credencial: 123456 });
  // A function, because the list is opened twice: before the payment and again afterwards to see
  // its effect.
  const orders = () => go(routesName.ordersNavigator, { showMyCourses: true });
  orders();
  await tap('PAGAR');
  await page.getByRole('checkbox', { name: /MUSCULAÇÃO/ }).click();
  await tap('Pagar');
  await tap('Escolher forma de pagamento');
  await page.getByRole('radio', { name: /CRÉDITO/ }).click();
  await tap('Finalizar pagamento');
  await dialog.getByRole('textbox', { name: 'CVV' }).fill('123');
  await tap('Continuar');
  await expect.element(see('PAGAMENTO APROVADO')).toBeVisible();
  orders();
  await expect.element(see('Musculação')).toBeVisible();
  // The subscription is still listed, but no longer asks for money.
  await expect.element(page.getByRole('button', { name: 'PAGAR' })).not.toBeInTheDocument();
});

test('the slip of a subscription is offered until it is paid', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  go(routesName.ordersNavigator, { showMyCourses: true });
  await tap('Saiba mais');
  await expect.element(dialog).toHaveTextContent('pague o boleto até o vencimento');
  await tap('Ok, entendi');
  const open = () => tap(/Nº pedido 4002/);
  await open();
  const slip = page.getByRole('button', { name: 'GERAR SEGUNDA VIA BOLETO' });
  await expect.element(slip).toBeVisible();
  // Marks the order behind the charge as paid on the server alone. The open app learns of it when
  // the subscription is opened again.
  servers.sandbox.state.payments.orders.find(({ charges }) => charges.includes(8012))!.situacao = 'PAGO';
  await tap('Voltar');
  await open();
  await expect.element(see('Forma de pagamento: BOLETO')).toBeVisible();
  await expect.element(slip).not.toBeInTheDocument();
});

// The same slip is looked at after each return to the app: present, unknown, present, paid.
test('a slip is no longer offered once it was paid in another app, nor while nobody can say', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  go(routesName.ordersNavigator, { showMyCourses: true });
  const open = () => page.getByRole('button', { name: 'VER DETALHES' }).nth(1).click();
  const slip = page.getByRole('button', { name: 'GERAR SEGUNDA VIA BOLETO' });
  await open();
  await expect.element(slip).toBeVisible();
  // One failed look is enough to hide the slip, because nobody can say whether it is still due.
  // The next return finds the answer and shows it again.
  await servers.answer({ path: 'pedidos/8102', status: 503, times: 1 });
  comeBack();
  await expect.element(slip).not.toBeInTheDocument();
  comeBack();
  await expect.element(slip).toBeVisible();
  servers.sandbox.state.payments.orders.find(({ charges }) => charges.includes(8012))!.situacao = 'PAGO';
  comeBack();
  await expect.element(slip).not.toBeInTheDocument();
});

// Goes through a refused card, a subscription cancelled elsewhere and an authorisation at the bank
// that is interrupted and taken up again later.
test('the page of the bank opens again from a subscription that waits for it', async () => {
  // Keeps the browser from opening a real window and records the address, which is needed below to
  // authorise the payment.
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  const { sandbox } = await openAppAs({ credencial: 123457 });
  const pay = async (number: string) => {
    await page.getByRole('radio', { name: /DÉBITO/ }).click();
    await type('Número do cartão', number);
    await type('Validade', '03/30');
    await type('CVV', '123');
    await type('Nome do titular', 'JOAO SILVA');
    await tap('Finalizar');
  };
  await enrolIn('Costura');
  await tap('Continuar');
  // The sandbox refuses this card number, while the one used later leads to the page of the bank.
  await pay('4111 1111 1117 0000');
  await expect.element(dialog).toHaveTextContent('O banco recusou o pagamento.');
  await tap('Ok, entendi');
  // What was cancelled elsewhere can't be paid any more, but made again.
  sandbox.state.courses.subscriptions.at(-1)!.removedAt = '2026-01-01T12:00:00';
  await tap('Finalizar');
  await expect.element(dialog).toHaveTextContent('Esta inscrição não existe mais');
  await tap('Ok, entendi');
  await tap('Continuar');
  await pay('4111 1111 1111 1111');
  await expect.element(see('Autenticação do pagamento')).toBeVisible();
  // Nothing was authorised yet, so going on must end in a notice and not in an approved payment.
  await tap('Prosseguir');
  await expect.element(see(/Falta a sua autorização no banco/)).toBeVisible();
  await tap('VER INSCRIÇÃO');
  await tap('Abrir a página do banco');
  await expect.element(see('Autenticação do pagamento')).toBeVisible();
  await tap('Abrir a página do banco');
  // Plays the part of the bank: the authorisation reaches the sandbox by the recorded address,
  // without the app knowing of it until "Prosseguir".
  await fetch(`${open.mock.calls[0]![0]}/autorizado`, { method: 'POST' });
  await tap('Prosseguir');
  await expect.element(see('PAGAMENTO APROVADO')).toBeVisible();
});

// First a refusal, which must be shown as one, then a cancellation that was done although its
// answer never came.
test('a cancellation whose answer got lost is done, and the list goes back as far as it can', async () => {
  const servers = await openAppAs({ credencial: 123457 });
  go(routesName.ordersNavigator, { showMyCourses: true });
  await expect.element(see('Dança de salão')).toBeVisible();
  const refusal = { cod: 'COD_INSCRICAO_CANCELAMENTO_NAO_PERMITIDO', mensagem: 'Só na unidade.' };
  await servers.answer({ method: 'DELETE', body: refusal, times: 1 });
  await tap('CANCELAR');
  await tap('SIM');
  await expect.element(dialog).toHaveTextContent('Só na unidade.');
  await tap('Ok, entendi');
  await servers.answer({ method: 'DELETE', lost: true, times: 1 });
  await tap('CANCELAR');
  // The question names both class and person, so that the right subscription is cancelled.
  await expect.element(dialog).toHaveTextContent(/Dança de salão\s+JOÃO SILVA/);
  await tap('SIM');
  await expect.element(dialog).toHaveTextContent('Inscrição cancelada');
  await tap('Ok, entendi');
  await expect.element(see('Cancelada')).toBeVisible();
  await tap('Ver mais');
  await expect.element(see('Percussão')).toBeVisible();
  await expect.element(see(/Exibimos o histórico dos últimos 60 dias/)).toBeVisible();
});

// The cancellation is done on the server, but neither its answer nor the list can be read, so the
// app has to admit that it doesn't know.
test('a cancellation of which nobody could say anything is looked for before it is sent again', async () => {
  const servers = await openAppAs({ credencial: 123457 });
  go(routesName.ordersNavigator, { showMyCourses: true });
  await tap('CANCELAR');
  await expect.element(dialog).toBeVisible();
  await userEvent.keyboard('{Escape}');
  await expect.element(dialog).not.toBeInTheDocument();
  await servers.answer({ method: 'DELETE', lost: true, times: 1 });
  // Has no limit of times, so all reading fails until repair() is called.
  await servers.answer({ method: 'GET', status: 503 });
  await tap('CANCELAR');
  await tap('SIM');
  await expect.element(dialog).toHaveTextContent('Não conseguimos confirmar o cancelamento.');
  await tap('Ok, entendi');
  await servers.repair();
  await tap('CANCELAR');
  await tap('SIM');
  await expect.element(dialog).toHaveTextContent('Inscrição cancelada');
  // The second yes finds the cancellation done already. A second DELETE would show up here.
  expect(await sent(servers, 'DELETE', /inscricoes\/4002$/)).toHaveLength(1);
});

test('the filter narrows the list of subscriptions', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  // Opens the filter for subscriptions directly, so the list has not been asked for before and the
  // first request below already carries the choice.
  go(courses, { screen: 'filter', params: { isMySubscriptions: true } });
  await page.getByRole('checkbox', { name: 'Inscrição pendente' }).click();
  await page.getByRole('checkbox', { name: 'Vila Aurora' }).click();
  await page.getByRole('checkbox', { name: 'ARTES VISUAIS' }).click();
  await tap('Gratuito');
  await page.getByRole('radio', { name: 'Últimos 3 meses' }).click();
  await tap('Filtrar');
  await expect.element(see('Desenho')).toBeVisible();
  await expect.element(page.getByRole('button', { name: 'VER DETALHES' })).toHaveLength(1);
  const [asked] = await servers.requests('GET', 'inscricoes-online/inscricoes');
  // Only two parts of the query are checked. The chosen names arrive as the values the server
  // knows: "Inscrição pendente" as pendente, "ARTES VISUAIS" as 1.
  expect(asked!.query).toMatchObject({ situacao: 'pendente', categorias: '1' });
});

test('every screen fits a narrow phone with large letters, and is free of barriers', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await page.viewport(320, 568);
  // Enlarges the letters and returns the function that undoes it, which is called at the end
  // together with the usual viewport.
  const back = largeLetters();
  // Waits for a text that proves the screen is there, then looks for barriers and cut words. The
  // soft check lets the walk go on, so one run can report several screens.
  const check = async (text: string | RegExp) => {
    await expect.element(see(text)).toBeVisible();
    expect.soft(await accessProblems(), String(text)).toEqual([]);
    await expect.poll(cutWords, { message: String(text) }).toEqual([]);
  };
  await hurry(servers);
  await tap('Cursos e oficinas');
  await check('Violão');
  await tap('Todas as unidades');
  await check('Limpar seleção');
  await tap('Voltar');
  await search('Natação');
  await page.getByRole('button', { name: /Natação/ }).click();
  await check('CREDENCIAL TOLV');
  await tap('FAZER INSCRIÇÃO');
  await check(/Sua posição/);
  callNext(servers);
  await check('Escolha quem vai fazer a atividade.');
  await page.getByRole('checkbox', { name: 'JOÃO SILVA' }).click();
  await tap('Continuar');
  await check('CEP');
  await tap('Toque para escrever');
  await check(/Restam 200/);
  await tap('Salvar');
  await tap('Continuar');
  await answer(/remédio/, 'Sim');
  await check('Qual é o cuidado ou o remédio?');

  go(routesName.ordersNavigator, { showMyCourses: true });
  await check('Libras');
  await tap('VER DETALHES');
  await check('LER TODA DESCRIÇÃO');
  // Letters and viewport belong to the page and not to this test, so both are put back for
  // whatever runs next.
  back();
  await page.viewport(390, 844);
});
