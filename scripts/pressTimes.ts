import type { Page } from 'playwright-core';
import { Phone } from '../e2e/phone.ts';

type Road = {
  name: string;
  from: 'welcome' | 'home';
  /** The last press is timed. */
  presses: (string | RegExp)[];
  /** Words of the screen that it leads to, and of no other on the way. */
  leadsTo: string;
  /** Accepted, compared with the fixed piece of work. */
  most: number;
};

/** The roads that most people go, to words that wait for no server. */
const roads: Road[] = [
  { name: 'log-in', from: 'welcome', presses: ['Começar'], leadsTo: 'Continuar', most: 0.7 },
  { name: 'credential', from: 'home', presses: ['Credencial'], leadsTo: '123456-3', most: 1.3 },
  { name: 'menu', from: 'home', presses: ['Abrir menu'], leadsTo: 'Sair do app', most: 0.9 },
  { name: 'my orders', from: 'home', presses: ['Meus pedidos'], leadsTo: 'Agendamentos', most: 1 },
  { name: 'bookings', from: 'home', presses: ['Agendamento'], leadsTo: 'Meus agendamentos', most: 1.2 },
  { name: 'courses', from: 'home', presses: ['Cursos e oficinas'], leadsTo: 'Todas as unidades', most: 0.8 },
  { name: 'dental care', from: 'home', presses: ['Odontologia'], leadsTo: 'Inscrição', most: 1.8 },
  { name: 'payments', from: 'home', presses: ['Pagamentos'], leadsTo: 'MEUS CARTÕES', most: 0.7 },
  {
    name: 'notifications',
    from: 'home',
    presses: ['Abrir menu', 'Notificações'],
    leadsTo: 'Filtrar',
    most: 0.8,
  },
  {
    name: "a person's data",
    from: 'home',
    presses: ['Abrir menu', 'Dados do credenciado', /MARIA SILVA/],
    leadsTo: 'Data de nascimento',
    most: 1.3,
  },
];

const rounds = 8;

/** Ends when the page has asked for nothing for a while: every screen has been loaded. */
async function allLoaded(page: Page) {
  let last = Date.now();
  const asked = () => {
    last = Date.now();
  };
  page.on('request', asked);
  while (Date.now() - last < 1000) await page.waitForTimeout(100);
  page.off('request', asked);
}

/** The milliseconds from the next press to the change that shows the words, laid out. */
const pressToScreen = (words: string) =>
  new Promise<number>((done) => {
    const shown = () =>
      [...document.querySelectorAll('*')].some(
        (element) => !element.childElementCount && element.textContent === words && element.checkVisibility(),
      );
    addEventListener(
      'click',
      ({ timeStamp }) =>
        new MutationObserver((_, observer) => {
          if (!shown()) return;
          observer.disconnect();
          document.body.getBoundingClientRect();
          done(performance.now() - timeStamp);
        }).observe(document, { subtree: true, childList: true, characterData: true, attributes: true }),
      { capture: true, once: true },
    );
  });

/**
 * The milliseconds that a fixed piece of work takes. It only counts: how long a browser lays out the same page changes
 * with how busy the other cores are.
 */
const fixedWork = () => {
  const begun = performance.now();
  let sum = 0;
  for (let i = 0; i < 5_000_000; i++) sum = (sum * 31 + i) | 0;
  return performance.now() - begun;
};

/**
 * How long a press takes to the next screen, where that opens for the first time since the start, compared with a
 * fixed piece of work. They take turns, and the best of each counts: whatever else the computer does only adds. The
 * processor is not slowed down, as that makes the times swing more.
 */
export async function pressTimes(address: string, phones: Record<Road['from'], Page>) {
  const times = roads.map((road) => ({ ...road, press: [] as number[], work: [] as number[] }));
  for (let round = 0; round < rounds; round++) {
    for (const [from, page] of Object.entries(phones)) {
      const phone = new Phone(page);
      const fromHere = times.filter((road) => road.from === from);
      await page.goto(address);
      await phone.button(fromHere[0]!.presses[0]!).waitFor();
      await allLoaded(page);
      for (const { presses, leadsTo, press, work } of fromHere) {
        for (const button of presses.slice(0, -1)) await phone.tap(button);
        const last = phone.button(presses.at(-1)!).first();
        await last.waitFor();
        await page.waitForTimeout(500);
        work.push(await page.evaluate(fixedWork));
        const time = page.evaluate(pressToScreen, leadsTo);
        await last.click();
        press.push(await time);
        // Back to where it began.
        for (const _ of presses) {
          await page.waitForTimeout(300);
          await page.keyboard.press('Escape');
        }
      }
    }
  }
  return times.map(({ name, most, press, work }) => ({
    name: `press to ${name}`,
    most,
    figure: Math.min(...press) / Math.min(...work),
  }));
}
