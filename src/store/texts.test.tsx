/*
 * Checks the words a person ends up reading, from the look-up of a code through `displayForm` and
 * `fill` to `explain` and `useScreenText`. The built-in texts are the real ones, so the expected
 * words change with them. Requests go to `ask`, which passes them to the current `answer`; that
 * fails unless a test replaces it. The store is shared by the tests and cleared after each.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import type { Answer } from '#/services/call';
import { strings } from '#/utils/strings';
import { displayForm, fill } from './displayForm';
import { explain } from './explain';
import { dispatch } from './store';
import { getBlobGeneral, getBlobMessage, getMenuList, getText, useScreenText } from './texts';

/**
 * Puts the payload straight into the state, past the request and the check by `fileContent`. It
 * fits only files whose action follows this pattern.
 */
const setFile = (action: string, payload: unknown) =>
  dispatch({ type: `SET_BLOB_MESSAGES_GET_${action}`, payload });

let answer: (address: string) => Promise<Response>;
/**
 * Reads `answer` at the time of the call, so a test can change the reply halfway without stubbing
 * `fetch` again.
 */
const ask = vi.fn((address: string) => answer(address));

beforeEach(() => {
  answer = () => Promise.reject(new TypeError('Failed to fetch'));
  ask.mockClear();
  vi.stubGlobal('fetch', ask);
});

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
  dispatch({ type: 'CLEAR_DATA' });
});

test('a look-up takes the organisation’s text, then the built-in one, without asking', async () => {
  expect((await getBlobGeneral('COD_CPF_INVALIDO')).messageDescription).toBe('CPF inválido');
  setFile('GENERAL', [{ cod: 'COD_CPF_INVALIDO', titulo: 'Confira<BR />o CPF' }]);
  expect(await getBlobGeneral('COD_CPF_INVALIDO')).toMatchObject({ title: 'Confira\no CPF' });
  expect((await getBlobGeneral('COD_CPF_NAO_ENCONTRADO')).title).toBe('CPF não encontrado');
  expect(ask).not.toHaveBeenCalled();
});

test('an unknown code is looked for in the file once more, for all who ask at the same time', async () => {
  answer = async () => Response.json([{ cod: 'COD_NOVO', titulo: 'Novidade' }]);
  // Neither call finds the code, so both reach `refresh`; the second is given the promise that the
  // first left in `onTheirWay`.
  const [first, second] = await Promise.all([getBlobGeneral('COD_NOVO'), getBlobGeneral('COD_NOVO')]);
  expect([first.title, second.title]).toEqual(['Novidade', 'Novidade']);
  expect(ask).toHaveBeenCalledTimes(1);

  const fallback = { cod: 'MEU', titulo: 'Meu<br>texto' };
  // `toBe` holds because a fallback is returned as it was passed, without `displayForm`: its
  // `<br>` is still there.
  expect(await getBlobGeneral('COD_DE_NINGUEM', fallback)).toBe(fallback);
  expect(await getBlobMessage('COD_DE_NINGUEM')).toMatchObject({ cod: 'ERR', title: 'Erro' });
});

test('nobody waits longer than five seconds for a text', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  let end = () => {};
  // The first request hangs until `end` is called. It also swaps `answer`, so that any later
  // request gets an empty list at once.
  answer = () =>
    new Promise((_, reject) => {
      end = () => reject(new TypeError('Failed to fetch'));
      answer = async () => Response.json([]);
    });
  const text = getBlobGeneral('COD_DE_NINGUEM');
  // The built-in file loads in real time before the request goes out, so this waits by animation
  // frames, which are not faked. Once `ask` has been called, the limit's timer is set too;
  // advancing the clock earlier would miss it.
  while (!ask.mock.calls.length) await new Promise(requestAnimationFrame);
  await vi.advanceTimersByTimeAsync(5000);
  expect((await text).cod).toBe('ERR');
  // Settles the hanging request, so that it leaves `onTheirWay` and no later look-up in the same
  // file is handed it.
  end();
  await vi.runAllTimersAsync();
});

test('the display form leaves the record as it is, and a second pass loses nothing', () => {
  const record = {
    cod: 'A',
    titulo: 'Um<br/>dois',
    conteudo: 'Veja',
  };
  const before = structuredClone(record);
  const once = displayForm(record);
  expect(record).toEqual(before);
  expect(displayForm(once)).toEqual(once);
  // A record without `conteudo` takes its description from the entry `texto1`.
  expect(
    displayForm({ cod: 'B', conteudos: [{ id: 'texto1', conteudo: 'Só<br>lista' }] }).messageDescription,
  ).toBe('Só\nlista');
  // Content with a paragraph tag counts as a page and keeps its `<br>`, unlike the plain texts
  // above.
  const page = '<p>Rua A, 10<br>Centro</p>';
  expect(displayForm({ cod: 'C', conteudo: page }).messageDescription).toBe(page);
});

// The columns are the name, the text, the values, whether the text is HTML, and the result. `$&`
// and `$1` mean something to `String.replace` when given as a replacement string, hence the first
// row. In the second, filling `$DATA` first would turn `$DATA_ENVIO` into 'a_ENVIO'. In the last,
// the space before the missing `$A` goes with it.
test.each([
  ['literally', 'Empresa $NOME', { $NOME: "$& $1 $' Ltda" }, false, "Empresa $& $1 $' Ltda"],
  ['longest name first', '$DATA_ENVIO $DATA', { $DATA: 'a', $DATA_ENVIO: 'b' }, false, 'b a'],
  ['never twice', '$A', { $A: '$B', $B: 'x' }, false, '$B'],
  ['escaped in HTML', '<b>$A</b>', { $A: '<i>"&' }, true, '<b>&lt;i&gt;&quot;&amp;</b>'],
  ['missing as nothing', 'Envio: $A', { $A: undefined }, false, 'Envio: '],
  ['missing without a gap', 'a empresa $A, CNPJ $B', { $A: undefined, $B: 12 }, false, 'a empresa, CNPJ 12'],
])('placeholders are filled %s', (_, text, values, html, result) => {
  expect(fill(text, values, html)).toBe(result);
});

test('a refusal with a known code reads as that code, everything else as the general text', async () => {
  const refused = (cod?: string) => ({ kind: 'refused', status: 400, cod }) as const;
  expect(await explain(refused('COD_EXAME_VIGENTE'))).toMatchObject({
    title: 'Atenção',
    messageDescription: 'O seu exame ainda está válido. Não é preciso fazer outro agora.',
    actionButtonText: 'Ok, entendi',
  });
  const general = { title: 'Ocorreu um erro!', messageDescription: strings.requestError.unavailableService };
  expect(await explain(refused())).toMatchObject(general);
  expect(await explain({ kind: 'noAnswer', reason: 'timeout' })).toMatchObject(general);
  expect(ask).not.toHaveBeenCalled();

  answer = async () => Response.json([]);
  // The fallback replaces only the fields it names: the title becomes 'Ops', the description stays
  // the general one.
  expect(await explain(refused('COD_DE_NINGUEM'), { fallback: { title: 'Ops' } })).toMatchObject({
    ...general,
    title: 'Ops',
  });
});

/**
 * `data` is spread last, so a status in it replaces the 400: the row with 201 is still a refusal,
 * but with that status.
 */
const said = (from: string, data: object) =>
  ({ kind: 'refused', status: 400, data, from, ...data }) as Answer;

// `from` decides whose words count. The same code gives the feature's text for the member api, but
// the server's own message for the request api.
test.each([
  [
    'in the words of its feature',
    said('member api/agendamento/validar', { cod: 'COD_VALIDADE_EXPIRADA' }),
    'A validade da sua credencial expirou. Renove para voltar a agendar.',
  ],
  [
    'in the words of a server that writes for members',
    said('request api/credenciamento/pedidos', { cod: 'COD_VALIDADE_EXPIRADA', message: 'Já foi enviado.' }),
    'Já foi enviado.',
  ],
  [
    'in its words, whatever the status',
    said('request api/credenciamento/pedidos', { status: 201, message: 'O arquivo tem senha.' }),
    'O arquivo tem senha.',
  ],
  [
    'in the general words when that server fails',
    said('request api/credenciamento/pedidos', { status: 500, message: 'could not execute statement' }),
    strings.requestError.unavailableService,
  ],
  [
    'in the general words when its framework refuses',
    said('request api/credenciamento/pedidos', { error: 'Bad Request', message: 'JSON parse error' }),
    strings.requestError.unavailableService,
  ],
  [
    'never in those of a technician',
    said('member api/agendamento/agendar/', { message: 'could not extract ResultSet; SQL [n/a]' }),
    strings.requestError.unavailableService,
  ],
])('a refusal is told %s', async (_, answer, words) => {
  expect(await explain(answer)).toMatchObject({ messageDescription: words });
});

test('a reason that the organisation has added since the start is fetched with the file of its feature', async () => {
  const added = { cod: 'COD_NOVO', titulo: 'Novo', conteudo: 'Traga um documento.' };
  // Other files answer with an empty list, so the new text can only come from a scheduling file,
  // although the refusal came from `diningHall`.
  answer = async (address) => Response.json(address.includes('agendamento.json') ? [added] : []);
  expect(await explain(said('diningHall api/agendamento-uo/agendar', { cod: 'COD_NOVO' }))).toMatchObject({
    title: 'Novo',
    messageDescription: 'Traga um documento.',
  });
});

function Words() {
  const { title, text, button } = useScreenText('TELA_LOGIN_BOAS_VINDAS');
  // No record has the id 'nada'; its empty text shows as the closing bar in the expected strings.
  return [title, text('texto1'), button('comecar'), text('nada')].join('|');
}

test('a screen reads either form of a record, and the built-in words for what the record lacks', async () => {
  const { container } = await render(<Words />);
  expect(container.textContent).toMatch(
    /^Agora a Credencial do Tolv também é digital\|[^|]*Saiba mais.*\|Começar\|$/s,
  );

  // `texto1` is a plain field here, not an entry of `conteudos`. The record has no button, so
  // 'Começar' still comes from the built-in one.
  setFile('SCREENS', [{ cod: 'TELA_LOGIN_BOAS_VINDAS', titulo: 'Olá', texto1: 'Bem<br>vindo' }]);
  await expect.poll(() => container.textContent).toBe('Olá|Bem\nvindo|Começar|');
});

const TICKET = 'TELA_BILHETERIA_MEUS_INGRESSOS_ACESSAR_INGRESSO';

function TicketWords() {
  const { title, text } = useScreenText(TICKET, 'ticketScreens');
  return [title, text('texto3')].join('|');
}

test('a file that the start does not ask for is asked for when its texts are needed', async () => {
  answer = async () => Response.json([{ cod: TICKET, titulo: 'Seu ingresso' }]);
  const { container } = await render(<TicketWords />);
  // The title is the fetched one; `texto3` is missing from that record and is filled from the
  // built-in file.
  await expect.poll(() => container.textContent).toBe('Seu ingresso|Aguardando confirmação do pagamento');

  answer = async () => Response.json([{ cod: 'EM TRATAMENTO', titulo: 'Em cuidado' }]);
  // The first look-up answers with the built-in text and starts the request without waiting for
  // it. Polling repeats the look-up until the fetched file is in the store.
  expect((await getText('odontoMessages', 'EM TRATAMENTO')).title).toBe('Em tratamento');
  await expect.poll(async () => (await getText('odontoMessages', 'EM TRATAMENTO')).title).toBe('Em cuidado');
});

test('a person without a credential gets the visitors’ menu', async () => {
  // `fetch` fails here, so the single entry comes from the built-in visitors' menu.
  expect((await getMenuList()).map(({ id }) => id)).toEqual(['ATENDIMENTO']);
});
