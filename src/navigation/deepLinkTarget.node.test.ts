/*
 * Checks the screen and params that `deepLinkTarget` makes of a link; the navigator is not
 * compared.
 */
import { expect, test } from 'vitest';
import { deepLinkTarget } from './deepLinkTarget';

/**
 * The unit is text when the link names it and the number 59 when it doesn't.
 */
const event = (id: string, unidade: number | string) => ({ event: { id, unidade: { id: unidade } } });

// The first link holds two known words: 'odonto' wins because it comes first in `kinds`, not
// because it comes first in the address.
test.each([
  ['odonto/bilheteria', 'odontologyInitial', undefined],
  ['bilheteria?idUo=52;60', 'tickets', { showMyTickets: false, filter: 'idUo=52;60' }],
  ['bilheteria', 'tickets', { showMyTickets: false }],
  ['detalhes-atividade?id=123&unidade=45', 'eventSessions', event('123', '45')],
  ['detalhes-atividade?id=123', 'eventSessions', event('123', 59)],
  ['detalhes-atividade?unidade=45', 'tickets', { showMyTickets: false }],
  ['lista-atividades?turmaId=77', 'listActivities', { classId: '77' }],
  ['lista-atividades', 'listActivities', {}],
])('%s leads to %s', (link, screen, params) => {
  expect(deepLinkTarget(`https://tolv.exemplo.com.br/${link}`)?.params).toEqual({ screen, params });
});

test('any other link leads nowhere', () => {
  expect(deepLinkTarget('https://tolv.exemplo.com.br/')).toBeUndefined();
});
