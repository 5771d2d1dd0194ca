/*
 * Plays the booking of a meal, and the change of its companions, through the whole app in a
 * browser against a sandbox server. Helpers walk to the units or the confirmation; the tests then
 * bend single answers (lost, dropped, held back, refused) or move the time, and look at the
 * screen, the requests and the sandbox's bookings. An answer has to be set before the tap that
 * asks for it, so the order of the lines matters. The meal and its clock are module-wide, which is
 * why one test must not leave them to the next.
 */
import { beforeEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { mealClock, useMeal } from '#/screens/Meals/meal';
import { endMeal } from '#/screens/Meals/queue';
import { comeBack, dismiss, openAppAs, pass, type Servers, see, tap } from '../../../test/app';

// An app that a test closes counts as one that the phone makes anew: its meal goes on.
beforeEach(endMeal);

/**
 * A locator is looked up anew at each use, so this one constant serves whichever dialog is open.
 */
const dialog = page.getByRole('dialog');

/**
 * Without `exact`, "Continuar" would also match "Continuar na fila".
 */
const button = (name: string) => page.getByRole('button', { name, exact: true });

/**
 * The first "Continuar" leads to the choice of companions, the second leaves it. With no names
 * given, the person goes alone.
 */
async function openUnits(...companions: string[]) {
  await tap('Agendamento');
  await tap('Tabernil com Restaurante');
  await tap('Continuar');
  for (const name of companions) await page.getByRole('checkbox', { name }).click();
  await tap('Continuar');
  await expect.element(see('Selecione a unidade')).toBeVisible();
}

/** At Parque dos Ipês nobody waits. */
async function openConfirmation() {
  await openUnits();
  await tap('Parque dos Ipês');
  await tap('12:30');
  await expect.element(see('Confirmação')).toBeVisible();
}

/**
 * Each eater has a booking of their own, so a family of three counts as three.
 */
const meals = (servers: Servers) =>
  servers.sandbox.state.booking.bookings.filter(({ tipo, at }) => tipo === 'TABERNIL' && /12:30/.test(at));
/**
 * Counts requests to give a place back, not places, so a place given back twice would show as 2.
 */
const placesGivenBack = async (servers: Servers) =>
  (await servers.requests('DELETE', 'api/agendamento-tabernil/fila')).length;

/** The turn of those who wait has come so many minutes ago; the queue itself takes 24 seconds. */
const callParty = ({ sandbox }: Servers, minutes = 0.5) => {
  // Moving `since` back makes the wait look longer. By default it is (0.5 + 0.4) * 60 000 = 54 000
  // ms: 24 seconds of queue and 30 seconds of the turn.
  for (const place of sandbox.state.diningHall.queue) place.since -= (minutes + 0.4) * 60_000;
};

test('a family waits for its turn, chooses a time and eats together', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await openUnits('PEDRO SILVA', 'ANA CLARA SILVA');
  await tap('Jardim das Palmeiras');
  await expect.element(see(/Sua posição/)).toBeVisible();
  const [units] = await servers.requests('GET', 'api/agendamento-tabernil/unidades');
  const [place] = await servers.requests('POST', 'api/agendamento-tabernil/fila');
  // Two companions and the person who books make 3. The query carries the number as text, the body
  // carries the credentials themselves.
  expect([units!.query.lugares, place!.body.credenciais.length]).toEqual(['3', 3]);
  // A turn lasts 20 minutes.
  callParty(servers, 12);
  // 12 of the 20 minutes are gone, so a little under 8 are left.
  await expect.element(see(/^7:\d\d min$/)).toBeVisible();
  await expect.element(see('Estes são os horários com 3 lugares disponíveis')).toBeVisible();
  await tap('12:30');
  await tap('Sim');
  await expect.element(see('Agendamento feito corretamente')).toBeVisible();
  await expect
    .element(page.getByRole('button', { name: /Tabernil.*PEDRO SILVA.*ANA CLARA SILVA/ }))
    .toBeVisible();
  // A booked meal uses the place up, so nothing may be given back. The store is empty again
  // because the flow was left.
  expect(await placesGivenBack(servers)).toBe(0);
  expect(useMeal.getState().companions).toEqual([]);
});

test('who already eats that day can not come along, nor who is too old', async () => {
  const { sandbox } = await openAppAs({ credencial: 123456 });
  // Born in 1940, this person is over the limit of 60 whenever the test runs.
  sandbox.state.people.find(({ nome }) => nome === 'PEDRO SILVA')!.dataNascimento = '1940-01-20';
  await tap('Agendamento');
  await tap('Tabernil com Restaurante');
  await tap('Continuar');
  await tap(/JOÃO SILVA/);
  await expect.element(see('JOÃO SILVA já possui agendamento para o dia')).toBeVisible();
  await tap('OK');
  await tap(/PEDRO SILVA/);
  await expect.element(see(/pessoas com mais de 60 anos/)).toBeVisible();
});

test('who gets a meal elsewhere after being ticked is left out', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await tap('Agendamento');
  await tap('Tabernil com Restaurante');
  await tap('Continuar');
  for (const name of ['PEDRO SILVA', 'ANA CLARA SILVA']) await page.getByRole('checkbox', { name }).click();
  const [pedro, ana] = [123458, 123459];
  // `credencial !== pedro` is false for 123458 and true for 123459, so just the first of the two
  // ticked people becomes barred.
  const body = [pedro, ana].map((credencial) => ({ credencial, permiteAgendamento: credencial !== pedro }));
  await servers.answer({ path: 'listar-dependentes', body });
  // Holding the answer back opens a gap in which the screen has asked again but still knows only
  // the old state.
  const asked = servers.holdAnswer('listar-dependentes/123456');
  comeBack();
  // The first request came from opening the screen, the second from coming back to the app.
  // Waiting for it proves that the checks below fall into the gap.
  await expect
    .poll(() => servers.requests('GET', 'api/agendamento-tabernil/listar-dependentes'))
    .toHaveLength(2);
  // What was there stays until the new answer is.
  await expect.element(page.getByRole('checkbox', { name: 'PEDRO SILVA' })).toBeChecked();
  await expect.element(button('Continuar')).toBeVisible();
  asked.arrive();
  await expect.element(page.getByRole('checkbox', { name: 'PEDRO SILVA' })).not.toBeInTheDocument();
  await tap('Continuar');
  await expect.element(see('Selecione a unidade')).toBeVisible();
  // Nobody took the tick of 123458 off; it was dropped when "Continuar" filtered the ticks by the
  // new answer.
  expect(useMeal.getState().companions).toEqual([ana]);
});

/** The meal is booked, but its answer gets lost, and nobody can say so. */
async function loseMeal(servers: Servers) {
  await servers.answer({ path: 'agendar', lost: true, times: 1 });
  // With no `times`, this lasts until `servers.repair()`. Looking for the booking fails as well,
  // so the app can say neither yes nor no.
  await servers.answer({ path: 'meus-agendamentos', drop: true });
  await tap('Sim');
  await expect.element(dialog).toHaveTextContent('Ainda não sabemos se o agendamento foi feito');
  await tap('Ok, entendi');
}

test('a meal whose answer got lost is booked once, also when nobody could say so at first', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  // The sandbox may hold meals at this time from the start, so the test compares with the number
  // before.
  const before = meals(servers).length;
  await openConfirmation();
  await loseMeal(servers);
  await servers.repair();
  // This tap finds the meal of the first try instead of sending again, hence the single POST
  // expected below.
  await tap('Sim');
  await expect.element(see('Agendamento feito corretamente')).toBeVisible();
  await expect.element(dialog).not.toBeInTheDocument();
  expect(meals(servers)).toHaveLength(before + 1);
  expect(await servers.requests('POST', 'api/agendamento-tabernil/agendar')).toHaveLength(1);
});

test('a meal that may have been booked is looked for before its time is said to be up', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await openConfirmation();
  await loseMeal(servers);
  await servers.repair();
  // An end of now runs the clock out at once. `Turn` then calls `settleMeal(true)`, which finds
  // the meal, so the text about the time being up has no reason to open.
  mealClock.start({ endsAt: Date.now() });
  await expect.element(see('Agendamento feito corretamente')).toBeVisible();
  await expect.element(dialog).not.toBeInTheDocument();
});

test('when the time is up the place is given back once, and the units are there again', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  const minutes = (id: string, numero: number) => ({ id, numero });
  // Set before the confirmation is opened, so that the turn starts with these shorter times.
  await servers.answer({
    path: 'agendamento-tabernil-parametrizacao',
    body: [
      {
        cod: 'COD_TABERNIL_PARAMETRIZACAO_TEMPO_SESSAO',
        parametrizacao: [
          minutes('tempoInicioSessao', 5),
          minutes('tempoAdicionar', 5),
          minutes('tempoAvisoAdicionarMaisTempo', 12),
          minutes('quantidadeVezesSolicitarMaisTempo', 1),
        ],
      },
    ],
  });
  await openConfirmation();
  await tap('Mais tempo');
  await dialog.getByRole('button', { name: 'Sim' }).click();
  // More time may be asked for once here, so the button goes after its first use.
  await expect.element(button('Mais tempo')).not.toBeInTheDocument();
  // 5 minutes and 5 added make 10, of which a few seconds have passed.
  await expect.element(page.getByText(/^9:\d\d min$/).last()).toBeVisible();
  // Ten minutes are more than the 9 and some seconds left, so the turn is certainly over.
  pass(10 * 60_000);
  await expect.element(dialog).toHaveTextContent('O tempo acabou');
  await tap('Ok, entendi');
  await expect.element(see('Selecione a unidade')).toBeVisible();
  // The request may go out a little after the screen has changed, so the count is polled.
  await expect.poll(() => placesGivenBack(servers)).toBe(1);
});

// In the first case the refusal concerns only the time slot, and the clock ends the turn while its
// message is open. In the second the refusal itself ends the turn, and the clock runs out on top
// of that. Both must come down to the same single dialog.
test.each([
  ['the clock', 'COD_TABERNIL_HORARIO_INDISPONIVEL'],
  ['the server', 'COD_TABERNIL_TEMPO_LIMITE_AGENDAMENTO_ATINGIDO'],
])('a turn that %s ends during a refusal leaves one dialog and one way: to the units', async (_, cod) => {
  const servers = await openAppAs({ credencial: 123456 });
  await openConfirmation();
  await servers.answer({ path: 'agendar/$', status: 409, body: { cod } });
  await tap('Sim');
  await expect.element(dialog).toBeVisible();
  const { store, start } = mealClock;
  // Spreading the state keeps the clock's other values and moves only its end.
  start({ ...store.getState(), endsAt: Date.now() });
  await expect.element(dialog).toHaveTextContent('O tempo acabou');
  // That button belongs to the question of a turn that still runs; here staying is no longer a
  // choice.
  await expect.element(button('Continuar na fila')).not.toBeInTheDocument();
  await tap('Ok, entendi');
  await expect.element(dialog).not.toBeInTheDocument();
  await expect.element(see('Selecione a unidade')).toBeVisible();
});

test('when the last time is taken, refusals with a status of success end it too', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await openConfirmation();
  // The status says success and only `cod` in the body tells of the refusal, so the app has to
  // read the body.
  const refuse = (path: string, cod: string) => servers.answer({ path, status: 201, body: { cod } });
  await refuse('agendar/$', 'COD_TABERNIL_HORARIO_INDISPONIVEL');
  // Set before "Sim", as the times are asked for again once the refusal has been read.
  await refuse('unidades-horarios', 'COD_TABERNIL_SEM_HORARIOS_DISPONIVEIS');
  await tap('Sim');
  await dialog.getByRole('button', { name: 'Continuar' }).click();
  await expect.element(button('Saiba mais')).toBeVisible();
  await expect.poll(() => placesGivenBack(servers)).toBe(1);
});

test('a queue that closes, or a turn that ends while a time is checked, leads back to the units', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await openUnits();
  // The units of the sandbox end differently: this one turns the person away at once, the next
  // closes while they wait, and the third releases them but has no time left.
  await tap('Várzea Verde');
  await tap('Ok, entendi');
  await tap('Santa Ifigência');
  await expect.element(see(/Sua posição/)).toBeVisible();
  callParty(servers);
  await expect.element(dialog).toHaveTextContent('Agendamento encerrado');
  await tap('Ok, entendi');
  await tap('Santa Rita do Campo');
  await expect.element(see(/Sua posição/)).toBeVisible();
  callParty(servers);
  await expect.element(see('Horário indisponível para o dia')).toBeVisible();
  await tap('Voltar');
  await tap('Parque dos Ipês');
  await expect.element(button('12:30')).toBeVisible();
  await tap('Voltar');
  // Closing the question without an answer keeps the place, so the time can still be tapped below.
  await dismiss('Trocar de unidade?');
  const cod = 'COD_TABERNIL_TEMPO_LIMITE_AGENDAMENTO_ATINGIDO';
  // Here the server ends the turn while a time is being checked, although the clock has not run
  // out.
  await servers.answer({ path: 'validar-confirmacao-agendamento', status: 201, body: { cod } });
  await tap('12:30');
  await tap('Ok, entendi');
  await expect.element(see('Selecione a unidade')).toBeVisible();
});

test('a release that comes after the queue was left changes nothing', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await openUnits();
  await tap('Jardim das Palmeiras');
  await tap('Sair da fila');
  // Dismissing the question means staying, so the position is still shown and the place is still
  // held.
  await dismiss('Sair da fila');
  await expect.element(see(/Sua posição/)).toBeVisible();
  callParty(servers);
  const checks = async () => (await servers.requests('GET', 'api/agendamento-tabernil/fila')).length;
  const before = await checks();
  const release = servers.holdAnswer('/fila');
  // One more check than before must have gone out after the hold, so that a release is really
  // under way when the person leaves.
  await expect.poll(checks).toBeGreaterThan(before);
  await tap('Sair da fila');
  await dialog.getByRole('button', { name: 'Sair da fila' }).click();
  release.arrive();
  await expect.element(see('Selecione a unidade')).toBeVisible();
  await expect.poll(() => placesGivenBack(servers)).toBe(1);
  // The late release must not open the times, since the place it speaks of was already given up.
  await expect.element(see(/Estes são os horários/)).not.toBeInTheDocument();
});

test('who comes along to a booked meal can be changed', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await tap('Meus pedidos');
  await page.getByRole('button', { name: /Tabernil/ }).click();
  await tap('Editar Acompanhantes');
  // Emptying the choice first lets the rounds below pass through 0, 1 and 2 of the 2 places, each
  // with its own question.
  await tap('LIMPAR');
  for (const [question, next] of [
    ['Tem certeza que deseja ir só?', 'ANA CLARA SILVA'],
    ['Você tinha 2 acompanhante(s) selecionado(s) e escolheu apenas 1.', 'PEDRO SILVA'],
    ['Tem certeza que deseja alterar quem vai com você?'],
  ] as const) {
    await tap('Continuar');
    // A dismissed question stops `save` before it sends anything, and the ticks stay for the next
    // round.
    await dismiss(question);
    if (next) await page.getByRole('checkbox', { name: next }).click();
  }
  await tap('Continuar');
  const cod = 'COD_TABERNIL_ALTERACAO_NAO_PERMITIDA';
  // Refused once only, again with a status of success. The screen stays open, so the same choice
  // can be sent again.
  await servers.answer({ method: 'PUT', status: 201, body: { cod }, times: 1 });
  await tap('Sim');
  await dialog.getByRole('button', { name: 'Continuar' }).click();
  await tap('Continuar');
  // Both the change and the look for it fail now, which leaves the outcome unknown rather than
  // refused.
  await servers.answer({ path: 'agendamento-tabernil', drop: true });
  await tap('Sim');
  await expect.element(see('Ainda não sabemos se o agendamento foi alterado')).toBeVisible();
  await tap('Ok, entendi');
  await servers.repair();
  await tap('Continuar');
  // This time the change is carried out but its answer is lost, so the success below can only come
  // from looking at the group.
  await servers.answer({ method: 'PUT', lost: true, times: 1 });
  // Once both tries were looked for, nobody says any more who comes.
  const group = { method: 'GET', path: 'agendamento-tabernil/meus-agendamentos' };
  await servers.answer({ ...group, times: 2 });
  await servers.answer({ ...group, drop: true });
  await tap('Sim');
  await expect.element(see('Acompanhantes editados')).toBeVisible();
  await expect.element(page.getByRole('button', { name: /Tabernil.*PEDRO SILVA/ })).toBeVisible();
  await expect.element(page.getByRole('button', { name: /Tabernil.*JOÃO SILVA/ })).not.toBeInTheDocument();
  const maria = 'credencial:123456';
  const eaters = meals(servers).filter(({ madeBy }) => madeBy === maria);
  // Whoever booked comes first, then the companions in the order they were ticked: 123459 before
  // 123458. The former companion has no booking left in this group.
  expect(eaters.map(({ owner }) => owner)).toEqual([maria, 'credencial:123459', 'credencial:123458']);
});
