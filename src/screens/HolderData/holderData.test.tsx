import { expect, test } from 'vitest';
import { logIn, openApp, see, startSandbox, tap, type } from '../../../test/app';

test('changed contacts are sent, and a lost connection loses nothing that was typed', async () => {
  const servers = startSandbox();
  await logIn({ credencial: 123456 });
  await openApp();
  await tap('Abrir menu');
  await tap('Dados do credenciado');
  await tap(/^MARIA/);
  await tap('EDITAR CONTATOS');
  await type('E-mail', 'abc');
  await tap('SALVAR');
  await expect.element(see('E-mail inválido')).toBeVisible();

  await type('E-mail', 'maria@exemplo.com');
  await type('Telefone celular', '(11) 98765-4321');
  await servers.answer({ path: 'exibicao/credenciado', times: 1, drop: true });
  await tap('SALVAR');
  await expect.element(see(/Ocorreu um erro ao tentar salvar/)).toBeVisible();
  await tap(/entendi/i);

  await tap('SALVAR');
  await expect.element(see('Dados atualizados com sucesso!')).toBeVisible();
  const [, saved] = await servers.requests('PUT', 'exibicao/credenciado');
  expect(saved!.body).toMatchObject({
    email: 'maria@exemplo.com',
    telefones: expect.arrayContaining([{ numero: '11987654321', tipo: 'CELULAR' }]),
    endereco: [{ estado: 'SP', tipoEndereco: 'PRINCIPAL' }],
  });
});
