/*
 * Sends two records through `masked` as one JSON text and compares the parsed result.
 */
import { expect, test } from 'vitest';
import { masked } from './masked.ts';

test('passwords and bank cards are masked, and nothing else', () => {
  const seen = { possuiSenha: true, senha: null, credencial: 123456, telefones: [{ numero: '11987654321' }] };
  // The quote in the password becomes an escape in the text, so this also covers masking by parsed
  // value.
  const typed = {
    senha: 'Minha"1',
    novaSenha: 'Outra@12',
    cartao: { numero: '4111111111111111', cvv: '123' },
  };
  expect(JSON.parse(masked(JSON.stringify([seen, typed])))).toEqual([
    seen,
    { senha: '***', novaSenha: '***', cartao: { numero: '***', cvv: '***' } },
  ]);
});
