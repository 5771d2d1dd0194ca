import type { Browser, Page } from 'playwright-core';
import { Phone } from '../e2e/phone.ts';

type Road = {
  name: string;
  /** The credential of whoever is logged in; without one the road begins at the welcome screen. */
  member?: string;
  /** What is pressed before, and the press that is timed. */
  presses: (string | RegExp)[];
  /** Words of the screen that it leads to, and of no other on the way. */
  leadsTo: string;
};

const member = '123456';

/** The roads that most people go. Each begins anew, so that its screens are drawn for the first time. */
const roads: Road[] = [
  { name: 'welcome → log-in', presses: ['Começar'], leadsTo: 'Continuar' },
  { name: 'home → credential', member, presses: ['Credencial'], leadsTo: '123456-3' },
  { name: 'home → menu', member, presses: ['Abrir menu'], leadsTo: 'Sair do app' },
  { name: 'home → my orders', member, presses: ['Meus pedidos'], leadsTo: 'Agendamentos' },
  { name: 'menu → notifications', member, presses: ['Abrir menu', 'Notificações'], leadsTo: 'Filtrar' },
  {
    name: "people → a person's data",
    member,
    presses: ['Abrir menu', 'Dados do credenciado', /MARIA SILVA/],
    leadsTo: 'Data de nascimento',
  },
];

/** Milliseconds with a processor slowed down this many times. */
const mostTime = 300;
const slowedDown = 6;
const rounds = 5;

/** Ends when the page has asked for nothing any more: the other screens are there. */
async function allLoaded(page: Page) {
  let last = Date.now();
  const asked = () => {
    last = Date.now();
  };
  page.on('request', asked);
  while (Date.now() - last < 1000) await page.waitForTimeout(100);
  page.off('request', asked);
}

/** The milliseconds from the next press to the frame that shows the words. */
const pressToScreen = (words: string) =>
  new Promise<number>((done) => {
    const shown = () =>
      [...document.querySelectorAll('*')].some(
        (element) => !element.childElementCount && element.textContent === words && element.checkVisibility(),
      );
    addEventListener(
      'click',
      ({ timeStamp }) => {
        const look = () => (shown() ? done(performance.now() - timeStamp) : requestAnimationFrame(look));
        requestAnimationFrame(look);
      },
      { capture: true, once: true },
    );
  });

/** How long the last press of each road takes with a slow processor: the best of several, as others may be at work. */
export async function pressTimes(browser: Browser, address: string) {
  const figures: { name: string; most: number; figure: number }[] = [];
  for (const { name, member, presses, leadsTo } of roads) {
    const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true });
    const phone = new Phone(await context.newPage());
    const { page } = phone;
    const session = await context.newCDPSession(page);
    const slowDown = (rate: number) => session.send('Emulation.setCPUThrottlingRate', { rate });
    await page.goto(address);
    if (member) await phone.logIn(member);

    const taken: number[] = [];
    for (let round = 0; round < rounds; round++) {
      await page.reload();
      await (member ? phone.sees(/^Olá, /) : phone.button('Começar').waitFor());
      await allLoaded(page);
      for (const press of presses.slice(0, -1)) await phone.tap(press);
      const last = phone.button(presses.at(-1)!).first();
      await last.waitFor();
      await page.waitForTimeout(500);
      await slowDown(slowedDown);
      const time = page.evaluate(pressToScreen, leadsTo);
      await last.click();
      taken.push(await time);
      await slowDown(1);
    }
    await context.close();
    figures.push({ name: `${name}, ms`, most: mostTime, figure: Math.min(...taken) });
  }
  return figures;
}
