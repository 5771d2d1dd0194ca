/*
 * Enrols somebody in a free course, from the search to the booking it leaves behind, and reloads
 * on the way.
 */
import { test } from 'vitest';
import { onPhone } from './phone.ts';

test('somebody finds a class, enrols and sees it among what is booked', () =>
  onPhone(async (phone) => {
    await phone.logIn('123457');
    await phone.tap('Cursos e oficinas');
    await phone.tap('Pesquisar');
    await phone.type('Qual atividade você procura?', 'Violão');
    // A pattern matches part of a name; `tap` with a string wants the whole.
    await phone.page.getByRole('button', { name: /Vila Aurora/ }).click();
    await phone.tap('FAZER INSCRIÇÃO');
    await phone.sees('Verifique se o endereço do participante está atualizado:');
    await phone.type('Complemento', 'Casa dos fundos');
    await phone.tap('Finalizar');
    await phone.tap('SIM');
    await phone.sees('Inscrição feita');
    await phone.page.waitForTimeout(300);
    // The reload drops what was in memory, so the confirmation must come back from what outlived
    // the page.
    await phone.page.reload();
    await phone.sees('Inscrição feita');
    await phone.tap('VER INSCRIÇÃO');
    await phone.sees('Gratuito');
    await phone.page.goBack();
    await phone.sees(/Nº pedido/);
  }));
