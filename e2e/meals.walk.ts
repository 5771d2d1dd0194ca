/*
 * Books a meal for two and returns to the start screen.
 */
import { test } from 'vitest';
import { onPhone } from './phone.ts';

test('a mother and her daughter book a meal', () =>
  onPhone(async (phone) => {
    await phone.logIn('123456');
    await phone.tap('Agendamento');
    await phone.tap('Tabernil com Restaurante');
    await phone.tap('Continuar');
    // This one tick is enough for the 2 places counted below.
    await phone.page.getByRole('checkbox', { name: /ANA CLARA/ }).click();
    await phone.tap('Continuar');
    await phone.tap('Parque dos Ipês');
    await phone.sees('Estes são os horários com 2 lugares disponíveis');
    await phone.tap('12:30');
    await phone.tap('Sim');
    await phone.sees('Agendamento feito corretamente');
    await phone.sees(/Nº pedido/);
    // One step back passes over the whole booking and lands on the greeting.
    await phone.page.goBack();
    await phone.sees(/^Olá, MARIA/);
  }));
