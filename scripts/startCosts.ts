import type { Page } from 'playwright-core';

const rounds = 5;

type Cost = { time: number; script: number };
type Start = { phone: () => Promise<Page>; address: string; firstWords: string };

/** The moment that shows the words, and the script loaded until then. */
const seen = (words: string) =>
  [...document.querySelectorAll('*')].some(
    (element) => !element.childElementCount && element.textContent === words && element.checkVisibility(),
  ) && {
    time: performance.now(),
    script: (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
      .filter(({ name }) => name.endsWith('.js'))
      .reduce((sum, { decodedBodySize }) => sum + decodedBodySize, 0),
  };

async function start({ phone, address, firstWords }: Start) {
  const page = await phone();
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await page.goto(address, { waitUntil: 'commit' });
  const first = await page.waitForFunction(seen, firstWords);
  const cost = (await first.jsonValue()) as Cost;
  await page.context().close();
  return cost;
}

/**
 * The time to the first screen at the fastest of several starts, as whatever else the computer does only adds, and the
 * script loaded until then.
 */
export async function startCosts<Name extends string>(starts: Record<Name, Start>) {
  const names = Object.keys(starts) as Name[];
  const rows: Record<Name, Cost>[] = [];
  for (let round = 0; round < rounds; round++) {
    const row = {} as Record<Name, Cost>;
    for (const name of names) row[name] = await start(starts[name]);
    rows.push(row);
  }
  const fastest = (name: Name) => rows.map((row) => row[name]).sort((a, b) => a.time - b.time)[0]!;
  return Object.fromEntries(names.map((name) => [name, fastest(name)])) as Record<Name, Cost>;
}
