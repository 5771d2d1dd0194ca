/*
 * Runs the app in a browser against sandbox servers and follows the notification screens by what
 * is visible and by the requests that arrive. The order of page numbers asked for tells a reload,
 * a further page and a repeated try apart. Answers set with `servers.answer` stand in for the
 * sandbox's own, to bring about failures and special pages.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { routesName } from '#/utils/routesName';
import { go, logIn, openApp, openAppAs, type Servers, see, startSandbox, tap } from '../../../test/app';

const FAILED = 'Não foi possível atualizar agora.';

/** The list of somebody with 25 notifications. */
async function openList() {
  const servers = await openAppAs({ credencial: 123456 });
  await tap('Abrir menu');
  await tap('Notificações');
  await expect.element(see(/hidroginástica/)).toBeVisible();
  return servers;
}

/**
 * Finds the list from one of its rows: the list screen gives its `FlatList` the `tabIndex` 0 that
 * is looked for here.
 */
function scrollToEnd() {
  const list = see(/hidroginástica/)
    .element()
    .closest('[tabindex="0"]')!;
  list.scrollTop = list.scrollHeight;
}

/**
 * In the order of the requests, so another 0 after the start means that the list was reloaded.
 */
const pagesAsked = async (servers: Servers) =>
  (await servers.requests('GET', 'notificacoes')).map(({ query }) => Number(query.page));

test('an applied filter asks nobody, every other way back reads the list anew', async () => {
  const servers = await openList();
  for (const asked of [
    [0, 1],
    [0, 1, 2],
  ]) {
    scrollToEnd();
    await expect.poll(() => pagesAsked(servers)).toEqual(asked);
  }
  // Each page marks the ids of all pages held so far as read, so after 10, 10 and 5 rows there are
  // 25.
  await expect.poll(() => Object.values(servers.sandbox.state.member.read)).toMatchObject([{ length: 25 }]);

  await tap('Filtrar');
  await page.getByRole('checkbox', { name: 'Quorvane' }).click();
  await page.getByRole('checkbox', { name: 'Agendamento' }).click();
  await tap('Aplicar filtros');
  await expect.element(see(/dermatológico está quase/)).not.toBeInTheDocument();
  // Credentials come first in `subjects`, so their rows lead the filtered list, which starts at
  // its top despite the scrolling before.
  await expect.element(see(/vale por mais um ano/)).toBeInViewport();
  for (const ofDependents of [/credencial do seu filho/, /natação da sua filha/])
    await expect.element(see(ofDependents)).toBeInTheDocument();
  expect(await pagesAsked(servers)).toEqual([0, 1, 2]);

  await tap('Filtrar (2)');
  await tap('Limpar filtro');
  await tap('Fechar');
  // Just the fourth request is checked: the filter is still on and may leave fewer than 10 rows of
  // the first page, and then further pages follow by themselves.
  await expect.poll(async () => (await pagesAsked(servers))[3]).toBe(0);
  await expect.element(page.getByRole('button', { name: 'Filtrar (2)' })).toBeVisible();

  await tap('Abrir menu');
  await tap('Notificações');
  await expect.element(see(/dermatológico está quase/)).toBeVisible();
  // Without a filter the 10 rows of the first page are enough, so no further page follows the 0.
  expect((await pagesAsked(servers)).at(-1)).toBe(0);
});

test('a filter that leaves nothing goes on to the further pages', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  const content = Array.from({ length: 10 }, (_, id) => ({
    id,
    tipoDeNotificacao: 'AGENDAMENTO',
    conteudo: `Aviso ${id}`,
    dataDeCriacaoEmMillis: 0,
    visualizada: true,
  }));
  // This first page holds bookings alone, so the filter for exams leaves 0 of 10 rows. As 0 < 10,
  // page 1 is asked for without scrolling, then page 2, and there the three pages end.
  await servers.answer({ method: 'GET', path: 'notificacoes', body: { content, totalPages: 3 }, times: 1 });
  go(routesName.notification);
  await expect.element(see('Aviso 0')).toBeVisible();
  await tap('Filtrar');
  await page.getByRole('checkbox', { name: 'Exame dermatológico' }).click();
  await tap('Aplicar filtros');
  await expect.element(see(/exame dermatológico do seu marido/)).toBeVisible();
  await expect.poll(() => pagesAsked(servers)).toEqual([0, 1, 2]);
});

test('what could not be loaded is asked for again by a press, and only then', async () => {
  const servers = await openList();
  // Four drops for the four requests to come: page 1 by scrolling and by the button, then page 0
  // by the reload and by the button.
  await servers.answer({ method: 'GET', path: 'notificacoes', drop: true, times: 4 });
  scrollToEnd();
  await expect.element(see(FAILED)).toBeVisible();
  await tap('Tentar novamente');
  await expect.element(see(FAILED)).toBeVisible();
  expect(await pagesAsked(servers)).toEqual([0, 1, 1]);

  await tap('Filtrar');
  await tap('Fechar');
  await expect.poll(() => pagesAsked(servers)).toEqual([0, 1, 1, 0]);
  // The last failure was a reload, not a further page, so the button now asks for page 0 instead
  // of 1.
  await tap('Tentar novamente');
  await expect.poll(() => pagesAsked(servers)).toEqual([0, 1, 1, 0, 0]);
});

test('a notification that comes again with the next page shows once', async () => {
  const servers = await openList();
  const item = { tipoDeNotificacao: 'AGENDAMENTO', dataDeCriacaoEmMillis: 0, visualizada: true };
  const content = [
    { ...item, id: 4991, conteudo: 'A última da primeira página' },
    { ...item, id: 4990, conteudo: 'A primeira da segunda' },
  ];
  // Rows are kept by `id`: one that comes again takes over the place of the earlier one, with its
  // newer content. With `totalPages` 2, reading ends after this page.
  await servers.answer({ method: 'GET', path: 'notificacoes', body: { content, totalPages: 2 } });
  scrollToEnd();
  await expect.element(see('A primeira da segunda')).toBeInTheDocument();
  expect(page.getByText('Sua credencial vale por mais um ano').elements()).toHaveLength(1);
});

test('the consent counts once the server has it, and the list tells of it', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  const maria = servers.sandbox.state.people.find(({ credencial }) => credencial === 123456)!.credenciado!;
  // Two numbers share a kind, to show that a change of the consent sends the whole list back as it
  // was.
  const telefones = ['CELULAR', 'RESIDENCIAL', 'RESIDENCIAL', 'RECADO'].map((tipo, i) => ({
    numero: `113333444${i}`,
    tipo,
  }));
  maria.telefones = telefones;
  await tap('Abrir menu');
  await tap('Configurações');
  await tap('Notificações');
  const consent = page.getByRole('switch');
  await expect.element(see(/no balcão da unidade/)).toBeVisible();

  await servers.answer({ method: 'PUT', path: 'exibicao/credenciado', status: 500, body: {}, times: 1 });
  await consent.click();
  await tap('Ok, entendi');
  await expect.element(consent).toBeChecked();

  await consent.click();
  await expect.element(see(/no aplicativo Credencial Tolv/)).toBeVisible();
  await expect.element(consent).not.toBeChecked();
  // The first request is the one that failed with 500, so the second is looked at. `sms` must stay
  // true, as only `push` was changed.
  const [, sent] = await servers.requests('PUT', 'exibicao/credenciado');
  expect(sent!.body.autorizacaoContato).toMatchObject({ push: false, sms: true, canalAtualizacao: 'MOBILE' });
  expect(sent!.body.telefones).toMatchObject(telefones);

  await tap('Voltar');
  await tap('Abrir menu');
  await page.getByRole('button', { name: 'Notificações' }).last().click();
  await expect.element(see(/Você desabilitou o recebimento/)).toBeVisible();
});

test('a consent that is not known yet is neither shown nor changed', async () => {
  const servers = startSandbox();
  // Set before the login, so the user's data is missing when the screen opens. The button must
  // then load it, and the switch appears with the stored value.
  await servers.answer({ path: 'exibicao/consulta-credenciado', drop: true, times: 2 });
  await logIn({ credencial: 123456 });
  await openApp();
  await tap('Abrir menu');
  await tap('Configurações');
  await tap('Notificações');
  await expect.element(page.getByRole('button', { name: 'Tentar novamente' })).toBeVisible();
  await expect.element(page.getByRole('switch')).not.toBeInTheDocument();
  await tap('Tentar novamente');
  await expect.element(page.getByRole('switch')).toBeChecked();
});
