/*
 * Follows arrivals at the home page and the use of the drawer in a browser, against a sandbox of
 * the servers. Most checks pair what is visible with the number of requests received, since a
 * repeated or needless request does not show on the screen. Where something must be absent, a test
 * first waits for a sign that the app has got that far.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { usePendingLink } from '#/contexts/pendingLink';
import { openAppAs, see, tap } from '../../../test/app';

test('notifications that were shown count as read, and a filter asks nobody', async () => {
  const servers = await openAppAs({ credencial: 123457 });
  await tap('Abrir menu');
  // A dependent may ask for a credential of their own.
  await expect.element(see('Faça a sua credencial')).toBeVisible();
  await tap('Notificações');
  await expect.element(see(/está quase vencendo/)).toBeVisible();
  // Showing the list is enough to mark it as read; nothing was pressed for it.
  await expect.poll(() => servers.requests('PUT', 'notificacoes/leitura')).toHaveLength(1);

  await tap('Filtrar');
  await page.getByRole('checkbox', { name: 'Agendamento' }).click();
  await tap('Aplicar filtros');
  await expect.element(see('Nenhuma notificação por aqui.')).toBeVisible();
  // Still the one request from opening the list: the filter works on what was already loaded.
  expect(await servers.requests('GET', 'notificacoes')).toHaveLength(1);
});

test('the vaccination term is asked for at every arrival until it is ticked', async () => {
  const servers = await openAppAs({ credencial: 234561 });
  // The locator searches anew at each use, so it also finds the box of a dialog that a later
  // arrival opens.
  const tick = page.getByRole('checkbox');
  const arriveAgain = async () => {
    await tap('Abrir menu');
    await tap('Página Inicial');
  };

  await expect.element(tick).toBeVisible();
  await tap('Continuar');
  await expect.element(tick).not.toBeInTheDocument();
  // Closing without the tick sends nothing, which is why the next arrival asks again.
  expect(await servers.requests('POST', 'api/termos')).toHaveLength(0);

  await arriveAgain();
  await tick.click();
  // Ticking alone neither closes the dialog nor sends anything; Escape then closes it and sends
  // the acceptance like the button would.
  await expect.element(page.getByRole('dialog')).toBeVisible();
  await userEvent.keyboard('{Escape}');
  await expect.poll(() => servers.requests('POST', 'api/termos')).toHaveLength(1);

  await arriveAgain();
  // One reading for each of the three arrivals. Before the third, a missing box would prove
  // nothing, as the dialog could still come.
  await expect.poll(() => servers.requests('GET', 'api/termos')).toHaveLength(3);
  await expect.element(tick).not.toBeInTheDocument();
});

test('an expired credential is told once, also when a link comes meanwhile', async () => {
  await openAppAs({ credencial: 600005 });
  await expect.element(see('Validade expirou')).toBeVisible();
  // The state is the address itself, so `true` has it replaced instead of merged.
  usePendingLink.setState('https://exemplo.org/odonto', true);
  // The link has been taken up once this is null. That change runs the effect of the home page
  // again, which must not tell of the expiry a second time.
  await expect.poll(usePendingLink.getState).toBeNull();
  await expect.element(page.getByRole('dialog')).toBeVisible();
  // One Escape has to be enough; a second copy of the dialog would still show the text.
  await userEvent.keyboard('{Escape}');
  await expect.element(see('Validade expirou')).not.toBeInTheDocument();
  await expect.element(see('Inscrição não disponível')).toBeVisible();
});

test('whose renewal is under analysis is not told to renew', async () => {
  // Waiting for the request about the term works as a signal, because VaccineDialog is mounted
  // only after the step that could have told of the expiry.
  const servers = await openAppAs({ credencial: 600001 });
  // It comes after all that there is to say of the credential.
  await expect.poll(() => servers.requests('GET', 'api/termos')).toHaveLength(1);
  await expect.element(see('Validade expirou')).not.toBeInTheDocument();
});

test('every arrival looks whether the visitor has become a member', async () => {
  const servers = await openAppAs({ cpf: '90010078991' });
  await expect.poll(() => servers.requests('GET', 'visitante')).toHaveLength(1);
  await tap('Abrir menu');
  await tap('Página Inicial');
  await expect.poll(() => servers.requests('GET', 'visitante')).toHaveLength(2);
});

test('the menu offers what the person may do', async () => {
  await openAppAs({ cpf: '90010078991' });
  await tap('Abrir menu');
  await expect.element(see('Sair do app')).toBeVisible();
  const shown = page
    .getByRole('button')
    .elements()
    .map(({ textContent }) => textContent);
  // Buttons of the page behind come earlier in the document, so the last 13 are compared. The
  // comparison covers the order too, and would notice an entry that is not for visitors.
  expect(shown.slice(-13)).toEqual([
    'Página Inicial',
    'Credencial Tolv',
    'Meus pedidos',
    'Agendamento',
    'Cursos e oficinas',
    'Ingressos',
    'Odontologia',
    'Pagamentos',
    'Faça a sua credencial',
    'Dados pessoais',
    'Configurações',
    'Termos e políticas',
    'Sair do app',
  ]);

  await tap('Configurações');
  await expect.element(see('Alterar senha')).toBeVisible();
  // Looked for only after 'Alterar senha' is visible, when the list of settings is there.
  expect(page.getByText('Permissão de visualização').query()).toBeNull();
  await tap('Abrir menu');
  await tap('Termos e políticas');
  await expect.element(see(/regras do aplicativo .* para visitantes/)).toBeVisible();
  await tap('Abrir menu');

  // Hasty fingers: one question, one log-out.
  const leave = page.getByRole('button', { name: 'Sair do app' });
  await leave.dblClick();
  await tap('Não');
  const button = leave.element() as HTMLElement;
  // Clicks on the element itself follow each other at once, without the wait for a button to be
  // free that a locator's click has. So both arrive before a dialog can cover the button.
  button.click();
  button.click();
  await expect.element(page.getByRole('dialog')).toBeVisible();
  await userEvent.keyboard('{Escape}');
  await expect.element(see('Deseja realmente sair?')).not.toBeInTheDocument();
  await leave.click();
  // The second click must neither fail nor start another log-out; the start page has to appear as
  // usual.
  await page.getByRole('button', { name: 'Sim' }).dblClick();
  await expect.element(page.getByRole('button', { name: 'Começar' })).toBeVisible();
});
