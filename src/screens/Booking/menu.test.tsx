/*
 * Drives the booking menu in a real browser against a sandbox of the servers, from the tap on
 * "Agendamento" to what the person reads or reaches. The tests replace, drop or hold back single
 * answers, so that a check fails, comes too late, or the family can't be read at first. The order
 * of steps matters: a rule or a hold is set before the tap or the opening whose request it
 * concerns.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import type { Rule } from '../../../sandbox/rules.ts';
import { logIn, openApp, openAppAs, see, startSandbox, tap } from '../../../test/app';

// Each row gives the entry to tap, the answer prepared for one request, the text that must then
// show, and the button that closes it. Afterwards the entry must still be visible, which proves
// that nothing opened behind the dialog.
test.each<[string, Rule, string, string]>([
  [
    'Central de Atendimento',
    { path: 'agendamento-uo/validar', status: 201, body: { cod: 'COD_ATENDIMENTO_IDADE_MAXIMA' } },
    'O atendimento não está disponível para esta idade.',
    'Ok, entendi',
  ],
  [
    'Atividades físico-esportivas',
    { path: 'agendamento/validar', status: 500, body: {} },
    'Ocorreu um erro ao solicitar o seu pedido, Por favor, tente novamente',
    'Ok, entendi',
  ],
  [
    'Exame Clínico',
    { path: 'agendamento-exame-clinico/validar', drop: true },
    'Ocorreu um erro ao tentar validar seu agendamento, Por favor, tente novamente',
    'Continuar',
  ],
  [
    'Tabernil com Restaurante',
    { path: 'verifica-funcionario-sede', body: 'true' },
    'Como funciona',
    'FECHAR',
  ],
  [
    'Tabernil com Restaurante',
    { path: 'verifica-funcionario-sede', drop: true },
    'Ocorreu um erro ao tentar validar seu agendamento, Por favor, tente novamente',
    'Continuar',
  ],
])('who may not book reads why, and stays in the menu: %s', async (entry, rule, reason, button) => {
  const servers = await openAppAs({ credencial: 123456 });
  await tap('Agendamento');
  await servers.answer(rule);
  await tap(entry);
  await expect.element(see(reason)).toBeVisible();
  await tap(button);
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  await expect.element(see(entry)).toBeVisible();
});

// Two checks are left pending in turn. The desk's answer arrives after the menu was closed and
// opened again, while the exam's is still awaited. The exam's arrives once "Mirante", which has no
// check of its own, was tapped. Neither may open a dialog or lead away from the lookout.
test('nobody waits for a check: whoever leaves the menu, or taps something else, hears no more of it', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await tap('Agendamento');
  const desk = servers.holdAnswer('agendamento-uo/validar-agendamento');
  await tap('Central de Atendimento');
  await userEvent.keyboard('{Escape}');
  await tap('Agendamento');
  const exam = servers.holdAnswer('agendamento-exame-clinico/validar-agendamento');
  await tap('Exame Clínico');
  desk.arrive();
  await tap('Mirante');
  exam.arrive();
  await tap('Continuar');
  await expect.element(see(/mirante do morro/i)).toBeVisible();
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
});

test.each([
  ['Atividades físico-esportivas', 'Ginástica'],
  ['Tabernil com Restaurante', 'PEDRO SILVA'],
])('a booking waits for a family that could not be read: %s', async (entry, then) => {
  const servers = startSandbox();
  await logIn({ credencial: 123456 });
  await servers.answer({ path: 'consulta-credenciado', drop: true });
  await openApp();
  await tap('Agendamento');
  await tap(entry);
  await tap('Continuar');
  await expect.element(see(/Não conseguimos falar com o Tolv/)).toBeVisible();
  await servers.repair();
  await tap('Tentar novamente');
  await expect.element(see(then)).toBeVisible();
  // The sports check takes its number from the session, so it must be 123456 even though the
  // family could not be read.
  const checks = await servers.requests('POST', 'api/agendamento/validar-agendamento');
  for (const { body } of checks) expect(body.credencial).toBe(123456);
});
