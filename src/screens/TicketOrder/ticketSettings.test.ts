/*
 * Pins down that Pix is withheld only by an explicit `ativar: false`: with no record, or a record
 * that lacks the switch, it stays on offer.
 */
import { expect, test } from 'vitest';
import { startSandbox } from '../../../test/app';
import { offersPix } from './ticketSettings';

const PIX = 'COD_BILHETERIA_PARAMETRIZACAO_FILA_TEMPO_ATUALIZACAO_PIX';

test.each([
  ['no record of Pix', true, []],
  ['no switch', true, [{ cod: PIX, parametrizacao: [{ id: 'tempoAtualizacaoPix', numero: 5 }] }]],
  ['a no', false, [{ cod: PIX, parametrizacao: [{ id: 'featureFlag', ativar: false }] }]],
])('with %s in the settings, Pix is offered: %s', async (_, isOffered, records) => {
  const servers = startSandbox();
  // Comes first in the answer, so a lookup that ignored `cod` would fail.
  const other = { cod: 'COD_OUTRO', parametrizacao: [] };
  await servers.answer({ path: 'config/parametrizacao', body: [other, ...records] });
  expect(await offersPix()).toBe(isOffered);
});
