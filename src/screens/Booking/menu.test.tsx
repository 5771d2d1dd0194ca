import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import type { Rule } from '../../../sandbox/rules.ts';
import { openAppAs, see, tap } from '../../../test/app';

test.each<[string, Rule, string, string]>([
  [
    'Central de Atendimento',
    { path: 'agendamento-uo/validar', status: 400, body: { cod: 'COD_ATENDIMENTO_IDADE_MAXIMA' } },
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
