/*
 * Runs the whole app in a browser and hands it links while it is open. One test has the link
 * followed at once, the other has it held back until the purchase is left.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { usePendingLink } from '#/contexts/pendingLink';
import { TicketService } from '#/services/ticketOffice';
import { go, openAppAs, see, tap } from '../../test/app';

/**
 * Sets the pending link directly, so no link has to come from the platform.
 */
const follow = (address: string) => usePendingLink.setState(`https://tolv.exemplo.com.br/${address}`, true);

test('a link is followed from whatever screen is open', async () => {
  await openAppAs({ credencial: 123456 });
  await expect.element(see('Olá, MARIA')).toBeVisible();
  go('exhibitionPager');
  await expect.element(see('Credencial Plena')).toBeVisible();
  follow('lista-atividades?turmaId=102');
  await expect.element(see('Detalhes')).toBeVisible();
  follow('odonto');
  await expect.element(see('Inscrições abertas')).toBeVisible();
  // Going back shows the course again: the second link was opened on top of the first.
  await userEvent.keyboard('{Escape}');
  await expect.element(see('Detalhes')).toBeVisible();
});

test('a link that comes in the middle of a purchase waits, and is asked about afterwards', async () => {
  await openAppAs({ credencial: 123456 });
  await expect.element(see('Olá, MARIA')).toBeVisible();
  await TicketService.doAddSequentialTickets({
    path: { session: 3070 },
    body: { codigoCategoria: 1, quantidadeDevolucao: 1 },
  });
  // `initial: false` puts the flow's first screen beneath the cart, so that Escape below leaves
  // the cart but not the flow.
  go('ticketsNavigator', { screen: 'selectedTickets', initial: false });
  await expect.element(see('1 Ingresso(s)')).toBeVisible();
  follow('odonto');
  await userEvent.keyboard('{Escape}');
  await expect.element(page.getByRole('dialog')).toHaveTextContent('Abrir o link?');
  // The question comes up over the offer, and only the tap on 'Abrir' follows the link.
  await expect.element(see('atividades disponíveis')).toBeVisible();
  await tap('Abrir');
  await expect.element(see('Inscrições abertas')).toBeVisible();
});
