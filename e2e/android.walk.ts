import { expect, test } from 'vitest';
import { androidPhone } from './android.ts';

test('the Android app opens, keeps the family for a start without a connection, and forgets it', async () => {
  const phone = androidPhone();
  phone.start();
  await phone.tap('Começar');
  await phone.tap('Credencial');
  await phone.type('Digite o número da credencial, sem o dígito', '123456');
  await phone.tap('Continuar');
  await phone.type('Senha', 'Tolv@2026');
  await phone.tap('Continuar');
  await phone.sees('Olá, MARIA');
  await phone.tap('Meus pedidos');
  await phone.sees('ANA CLARA SILVA');
  phone.back();
  await phone.tap('Credencial');
  await phone.sees('123459-6');

  phone.online = false;
  phone.start();
  await phone.tap('Credencial');
  await phone.sees('123459-6');
  phone.back();
  await phone.sees('Olá, MARIA');
  phone.back();
  expect(phone.timesLeft).toBe(1);

  await phone.tap('Abrir menu');
  await phone.tap('Sair do app');
  await phone.tap('Sim');
  await phone.sees('Começar');
  expect(phone.rows('User') + phone.rows('Session')).toBe(0);
  expect(phone.problems).toEqual([]);
});
