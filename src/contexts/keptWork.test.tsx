/*
 * Drives the whole app in a browser to check that half-finished work comes back after a restart,
 * and only to the person and page it belongs to. Most tests bring a flow to a point where it holds
 * something, wait until the row for this page's id contains it, and then reload or end the app and
 * open it again. Others write that row themselves, to start from work that the screens would not
 * easily produce.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { cleanup } from 'vitest-browser-react';
import { usePendingLink } from '#/contexts/pendingLink';
import { RealmHelper } from '#/database/RealmHelper';
import { pageId } from '#/platform/pageId';
import { emit } from '#/utils/events';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';
import {
  endApp,
  logIn,
  openApp,
  openAppAs,
  pass,
  type Servers,
  see,
  startSandbox,
  tap,
  type,
} from '../../test/app';
import { choose } from '../../test/device';

/**
 * Exact, because otherwise a name such as "Nome" would also match longer labels that contain it.
 */
const box = (name: string) => page.getByRole('textbox', { name, exact: true });

const work = async () => (await RealmHelper.getWork(pageId()))?.text;

/** Until what has changed is stored, while the app is in front. */
const stored = (what: string) => expect.poll(async () => `${await work()}`).toContain(what);

/** Somebody reloads the page. */
async function reload() {
  await cleanup();
  await openApp();
}

/**
 * Gives the spy, so that the caller can bring the page back to the front with mockRestore.
 */
const isHidden = () => vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');

async function toMeal() {
  await tap('Agendamento');
  await tap('Tabernil com Restaurante');
  await tap('Continuar');
  await tap('Continuar');
  await tap('Parque dos Ipês');
  await tap('12:30');
  await expect.element(see('Tem certeza que deseja agendar?')).toBeVisible();
}
/**
 * Counts what the server has booked, whatever the app shows or knows of it.
 */
const mealsOf = ({ sandbox }: Servers) =>
  sandbox.state.booking.bookings.filter(({ tipo, owner }) => tipo === 'TABERNIL' && owner.endsWith('123456'));

test('a meal that was booked while another app was in front is not asked about again', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await toMeal();
  const answer = servers.holdAnswer('agendar/');
  await tap('Sim');
  await expect.poll(() => servers.requests('POST', 'api/agendamento-tabernil/agendar')).toHaveLength(1);
  const state = isHidden();
  // The mocked value alone tells nobody; listeners read it when this event comes. From then on a
  // change is stored at once, without the timer of a second.
  document.dispatchEvent(new Event('visibilitychange'));
  // Proves that there was a row, so that its absence further down means it was deleted.
  await stored('12:30');
  answer.arrive();
  await expect.poll(work).toBeUndefined();
  state.mockRestore();
  await reload();
  await expect.element(see('Olá, MARIA')).toBeVisible();
});

test.each([
  ['at once', 0],
  ['when the time is up', 3_600_000 / 2],
])(
  'whoever comes back %s is told of a meal that was booked when the phone ended the app',
  async (_, later) => {
    const servers = await openAppAs({ credencial: 123456 });
    await toMeal();
    const before = mealsOf(servers).length;
    // Held before the tap, so that the server books the meal while the app never hears of it.
    servers.holdAnswer('agendar/');
    await tap('Sim');
    await expect.poll(() => mealsOf(servers).length).toBe(before + 1);
    await endApp();
    // Half an hour is still below the hour after which openKept no longer opens a flow by itself.
    pass(later);
    await openApp();
    await expect.element(see('Agendamento feito corretamente')).toBeVisible();
    expect(mealsOf(servers)).toHaveLength(before + 1);
  },
);

test('a reload keeps what was typed and attached, and a paper is not stored again with each letter', async () => {
  const servers = await openAppAs({ credencial: 600002 });
  await tap('Ok');
  await tap('Credencial');
  await tap('Corrigir');
  await page.getByRole('dialog').getByRole('button', { name: 'Corrigir' }).click();
  for (const side of ['frente', 'verso']) {
    choose(new File([`%PDF ${side}`], `${side}.pdf`, { type: 'application/pdf' }));
    await page.getByRole('button', { name: '+ ADICIONAR' }).last().click();
    await tap('Documento');
    // Both files must be stored before the spy starts, or a late write of the second would count
    // as one caused by typing.
    await stored(`${side}.pdf`);
  }
  const put = vi.spyOn(IDBObjectStore.prototype, 'put');
  await type('Sobrenome', 'SOUZA LIMA');
  await stored('SOUZA LIMA');
  // The second argument of put is the key, here the table's name. While the files are equal,
  // storeWork hands over the same FileSet, so only the text has to be written again.
  expect(put.mock.calls.map(([, table]) => table)).not.toContain('WorkFile');
  put.mockRestore();
  // Two in a row, since a second reload may come before each screen has taken its part back.
  await reload();
  await reload();
  await expect.element(see('frente.pdf')).toBeVisible();
  await expect.element(box('Sobrenome')).toHaveValue('SOUZA LIMA');
  await tap('CONTINUAR');
  const sent = async () =>
    (await servers.requests('POST', '')).filter(({ path }) => path.endsWith('/anexos'));
  await expect.poll(sent).toHaveLength(2);
  // The stored text holds only a mark and a number for each file, so the content in these bodies
  // shows that the files were put back, each under its own name.
  expect((await sent()).map(({ body }) => body)).toEqual([
    expect.stringMatching(/frente\.pdf[\s\S]*%PDF frente/),
    expect.stringMatching(/verso\.pdf[\s\S]*%PDF verso/),
  ]);
});

const toSignUp = async (cpf: string) => {
  await tap('Começar');
  await tap('CPF');
  await page.getByRole('textbox').fill(cpf);
  await tap('Continuar');
  await tap('Não tenho');
};

test('a sign-up is there again after the phone has ended the app, but not for the next person', async () => {
  const visit = vi.spyOn(performance, 'getEntriesByType');
  onTestFinished(() => visit.mockRestore());
  const comesBy = (type: string) => visit.mockReturnValue([{ type } as PerformanceNavigationTiming]);
  comesBy('reload');
  startSandbox();
  await openApp();
  // It may stand in a saved address, which somebody else opens.
  const saved = pageId();
  await toSignUp('529.982.247-25');
  await type('Nome', 'Nina');
  await page.getByRole('checkbox').first().click();
  await endApp();
  // The first store of a page renews its id, so the row stands under another one than the address
  // that was saved before.
  expect(await RealmHelper.getWork(saved)).toBeUndefined();
  await openApp();
  await expect.element(box('Nome')).toHaveValue('Nina');
  await expect.element(page.getByRole('checkbox').first()).toBeChecked();
  await tap(/página inicial/i);
  await toSignUp('111.444.777-35');
  await expect.element(box('Nome')).toHaveValue('');
  await expect.element(page.getByRole('checkbox').first()).not.toBeChecked();
  await type('Nome', 'Rosa');
  await endApp();
  // A reload is taken for the same person, but a new visit may be somebody else's: openKept then
  // drops the sign-up values through forgetSignUp.
  comesBy('navigate');
  await openApp();
  // It is deleted just before it would open.
  await expect.poll(work).toBeUndefined();
  await expect.element(see('Começar')).toBeVisible();
});

test('on a full phone what was left does not come back', async () => {
  await openAppAs({ credencial: 123456 });
  await toMeal();
  await stored('12:30');
  // Deleting fails too, as the stored row is still there at the end.
  const full = vi.spyOn(IDBObjectStore.prototype, 'put').mockImplementation(() => {
    throw new DOMException('There is no room', 'QuotaExceededError');
  });
  onTestFinished(() => full.mockRestore());
  await tap('Não');
  await userEvent.keyboard('{Escape}');
  await tap('Sair da fila');
  // Nothing is held any more, so storeWork tries to delete the row and then renews the page's id.
  // The next start looks under the new id and finds nothing.
  showOnly(routesName.homePage);
  await expect.element(see('Olá, MARIA')).toBeVisible();
  await endApp();
  await openApp();
  await expect.element(see('Olá, MARIA')).toBeVisible();
  expect(await RealmHelper.getList('Work')).toHaveLength(1);
  full.mockRestore();
});

test('a link that opens the app is asked about over what comes back', async () => {
  startSandbox();
  await logIn({ credencial: 123456 });
  const flow = { name: routesName.odontologyNavigator };
  // The log-in has to come first: without a session, openKept drops work of any flow but the
  // welcome one.
  await RealmHelper.keepWork(pageId(), JSON.stringify({ at: Date.now(), flow, values: {} }));
  usePendingLink.setState('https://tolv.exemplo.com.br/bilheteria', true);
  await openApp();
  await expect.element(page.getByRole('dialog')).toHaveTextContent('Abrir o link?');
  await tap('Agora não');
  await expect.element(see('Inscrições abertas')).toBeVisible();
});

test('a screen that can’t be drawn is not opened again and again', async () => {
  startSandbox();
  await logIn({ credencial: 123456 });
  const flow = { name: routesName.setup, params: { subMenuList: 1 } };
  const values = { 'setup/name': 'Nina' };
  await RealmHelper.keepWork(pageId(), JSON.stringify({ at: Date.now(), flow, values }));
  await openApp();
  // The starts find tries at 0, 1 and 2 and open the screen each time; the third also deletes the
  // row. The fourth, after the last reload, finds nothing and shows the home page.
  for (const _ of ['as many reload a slow page', 'once more', 'and no more']) {
    await expect.element(see('Não conseguimos abrir esta tela')).toBeVisible();
    // Longer than the second after which a change is stored. If the broken screen stored anything,
    // tries would begin again at 0 and the screen would open without end.
    await new Promise((resolve) => setTimeout(resolve, 1500));
    await reload();
  }
  await expect.element(see('Olá, MARIA')).toBeVisible();
});

test('after the whole browser was closed, the address tells whose page it is, but not at other times', async () => {
  await openAppAs({ credencial: 123456 });
  await expect.element(see('Olá, MARIA')).toBeVisible();
  expect(location.hash).toBe('');
  await toMeal();
  await stored('12:30');
  expect(location.hash).toBe(`#p${pageId()}`);
  sessionStorage.clear();
  // With the session storage empty and the modules loaded afresh, only the address can still tell
  // the id. The pageId on the right is the one imported before.
  vi.resetModules();
  expect((await import('#/platform/pageId')).pageId()).toBe(pageId());
  showOnly(routesName.homePage);
  await expect.poll(() => location.hash).toBe('');
});

test('what was open when an error has ended the app does not end it again', async () => {
  await openAppAs({ credencial: 123456 });
  await toMeal();
  await stored('12:30');
  // The row must go at this moment, since the next start would otherwise open the same flow again.
  emit('crashed');
  await reload();
  await expect.element(see('Olá, MARIA')).toBeVisible();
});

test('each page of the browser keeps its own work and papers, also one that was duplicated', async () => {
  const kept = (one: string) => RealmHelper.getWork(one);
  await RealmHelper.keepWork('another', 'the sister', { id: 'a', files: ['her paper'] });
  // A duplicated page has the same name.
  for (const who of ['the daughter', 'the brother', 'the daughter']) {
    const attached = { id: who, files: [`of ${who}`] };
    // The third round brings back an id whose files the brother's have replaced meanwhile, so they
    // must be written again and not be taken as still stored.
    await RealmHelper.keepWork('this', who, attached);
    expect(await kept('this')).toEqual({ text: who, attached });
  }
  expect((await kept('another'))?.attached?.files).toEqual(['her paper']);
  pass(3_600_000);
  // Storing nothing for one page also clears what another page left more than an hour ago, both
  // its text and its files.
  await RealmHelper.keepWork('this', null);
  expect(await RealmHelper.getList('Work')).toEqual([]);
  expect(await RealmHelper.getList('WorkFile')).toEqual([]);
});
