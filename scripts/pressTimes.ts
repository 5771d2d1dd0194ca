import type { Page } from 'playwright-core';
import { Phone } from '../e2e/phone.ts';

type Road = {
  name: string;
  from: 'welcome' | 'home';
  /** The last press is timed. */
  presses: (string | RegExp)[];
  /** Words of the screen that it leads to, and of no other on the way. */
  leadsTo: string;
};

/** The roads that most people go, to words that wait for no server. */
const roads: Road[] = [
  { name: 'log-in', from: 'welcome', presses: ['Começar'], leadsTo: 'Continuar' },
  { name: 'credential', from: 'home', presses: ['Credencial'], leadsTo: '123456-3' },
  { name: 'menu', from: 'home', presses: ['Abrir menu'], leadsTo: 'Sair do app' },
  { name: 'my orders', from: 'home', presses: ['Meus pedidos'], leadsTo: 'Agendamentos' },
  { name: 'bookings', from: 'home', presses: ['Agendamento'], leadsTo: 'Meus agendamentos' },
  { name: 'courses', from: 'home', presses: ['Cursos e oficinas'], leadsTo: 'Todas as unidades' },
  { name: 'dental care', from: 'home', presses: ['Odontologia'], leadsTo: 'Inscrição' },
  { name: 'payments', from: 'home', presses: ['Pagamentos'], leadsTo: 'MEUS CARTÕES' },
  { name: 'notifications', from: 'home', presses: ['Abrir menu', 'Notificações'], leadsTo: 'Filtrar' },
  {
    name: "a person's data",
    from: 'home',
    presses: ['Abrir menu', 'Dados do credenciado', /MARIA SILVA/],
    leadsTo: 'Data de nascimento',
  },
];

/** Milliseconds with a processor slowed down this many times. */
const most = 300;
const slowedDown = 6;
const rounds = 3;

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

/** The milliseconds from the next press to the frame that shows the words. */
const pressToScreen = (words: string) =>
  new Promise<number>((done) => {
    const shown = () =>
      [...document.querySelectorAll('*')].some(
        (element) => !element.childElementCount && element.textContent === words && element.checkVisibility(),
      );
    const look = (pressed: number) =>
      shown() ? done(performance.now() - pressed) : requestAnimationFrame(() => look(pressed));
    addEventListener('click', ({ timeStamp }) => requestAnimationFrame(() => look(timeStamp)), {
      capture: true,
      once: true,
    });
  });

/**
 * How long a press takes to the next screen, where that opens for the first time since the start. The best of
 * several: whatever else the computer does only adds.
 */
export async function pressTimes(address: string, phones: Record<Road['from'], Page>) {
  const figures: { name: string; most: number; figure: number }[] = [];
  for (const { name, from, presses, leadsTo } of roads) {
    const page = phones[from];
    const phone = new Phone(page);
    const session = await page.context().newCDPSession(page);
    const slowDown = (rate: number) => session.send('Emulation.setCPUThrottlingRate', { rate });
    const taken: number[] = [];
    for (let round = 0; round < rounds; round++) {
      await page.goto(address);
      await phone.button(presses[0]!).waitFor();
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
    figures.push({ name: `press to ${name}, ms`, most, figure: Math.min(...taken) });
  }
  return figures;
}
