/*
 * Checks that a repeated crash is sent once, and that an error's message stays out of the report.
 */
import { expect, test, vi } from 'vitest';
import { config } from '#/config';
import { reportCrash } from './crashReporter';

test('a report tells once where an error came from, and nothing that a person typed', () => {
  config.CRASH_REPORT_URL = 'https://relatos.example/';
  const fetch = vi.fn(async (_address: string, _init: { body: string }) => new Response());
  vi.stubGlobal('fetch', fetch);

  // The message's second line looks like a stack line, `at …:1:2`, so only removing the message
  // first keeps it out.
  const fail = () => new TypeError('João Silva\nat 123.456.789-09:1:2');
  for (let i = 0; i < 3; i++) reportCrash(fail());
  reportCrash('João Silva');

  const reports = fetch.mock.calls.map(([, { body }]) => JSON.parse(body));
  expect(reports.map(({ kind }) => kind)).toEqual(['TypeError', 'string']);
  expect(reports[0].stack[0]).toMatch(/at fail .*crashReporter\.node\.test/);
  expect(JSON.stringify(reports)).not.toMatch(/João|123/);
});
