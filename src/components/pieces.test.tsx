/*
 * Mounts interface parts in a browser page and checks them by what a person meets: roles, labels,
 * focus, keys and places on the screen. Small components with state of their own, such as a form
 * or a pair of choices, hold the values that the parts under test are given and hand back. Dialogs
 * and loaded texts live in state shared between tests, so a test that leaves dialogs open
 * dismisses them, and one that dispatches texts clears them. `expect.element` and `expect.poll`
 * try again until the page has settled, while a plain `expect` judges a single moment.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { expect, onTestFinished, test, vi } from 'vitest';
import { type Locator, page, userEvent } from 'vitest/browser';
import { Answered } from '#/components/Answered';
import { CardList } from '#/components/CardList';
import { DayPicker } from '#/components/DayPicker';
import { Dialog } from '#/components/Dialog';
import { type Attachment, FileAttachedForm } from '#/components/FileAttachedForm';
import { CheckBox } from '#/components/form/CheckBox';
import { RadioGroup } from '#/components/form/RadioGroup';
import { SelectPicker } from '#/components/form/SelectPicker';
import { Switch } from '#/components/form/Switch';
import { TextField } from '#/components/form/TextField';
import { useForm } from '#/components/form/useForm';
import { RichText } from '#/components/RichText';
import { ScreenBody } from '#/components/ScreenBody';
import { Tabs } from '#/components/Tabs';
import { TagList } from '#/components/TagChips';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { UnitList } from '#/components/UnitList';
import { ViewPager } from '#/components/ViewPager';
import { askInWords, showWords } from '#/contexts/askInWords';
import { dismissDialogs, showDialog, useDialogs } from '#/contexts/dialogs';
import { requestFile } from '#/contexts/fileRequest';
import { fileContent } from '#/store/fileContent';
import { parseMarkup, plainText } from '#/store/markup';
import { remoteFiles } from '#/store/remoteFiles';
import { dispatch } from '#/store/store';
import { connectNavigation } from '#/utils/navigation';
import { choose } from '../../test/device';
import { show } from '../../test/show';
import { accessProblems } from '../../test/usable';

const kinds = [
  { label: 'Titular', value: 'a' },
  { label: 'Dependente', value: 'b' },
];

/**
 * Starts with the box ticked and 'Titular' chosen, so a key that does nothing can not pass for one
 * that works.
 */
function Choices() {
  const [checked, setChecked] = useState(true);
  const [kind, setKind] = useState('a');
  return (
    <>
      <CheckBox label="Li e aceito" checked={checked} onChange={setChecked} />
      <RadioGroup label="Tipo" options={kinds} value={kind} onChange={setKind} />
    </>
  );
}

function Attachments() {
  const [files, setFiles] = useState<Attachment[]>([]);
  return (
    <FileAttachedForm
      item={{ cod: 'DOC', titulo: 'Comprovante', maximoArquivos: 1, tiposDeUploads: ['arquivo'] }}
      value={files}
      onChange={setFiles}
    />
  );
}

test('a sheet stands still from the first moment, so that no tap on it is lost', async () => {
  await show(<View />);
  requestFile();
  // Looks the button up anew at each call. Until the sheet is there the lookup fails, and the poll
  // below tries again.
  const place = () => page.getByRole('button', { name: 'Documento' }).element().getBoundingClientRect().y;
  await expect.poll(place).toBeGreaterThan(0);
  const first = place();
  // Time enough for an opening movement to show: a sheet still sliding in would have another place
  // by then.
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(place()).toBe(first);
  await page.getByRole('button', { name: 'Fechar' }).click();
});

test('the space bar ticks a box and makes a choice', async () => {
  await show(<Choices />);
  const box = page.getByRole('checkbox', { name: /^Li e aceito/ });
  // Focus is set by script, because a click would tick the box by itself.
  (box.element() as HTMLElement).focus();
  await userEvent.keyboard(' ');
  await expect.element(box).not.toBeChecked();
  const choice = page.getByRole('radio', { name: 'Dependente' });
  (choice.element() as HTMLElement).focus();
  await userEvent.keyboard(' ');
  await expect.element(choice).toBeChecked();
});

test('the arrow keys lead from choice to choice, and choose none', async () => {
  await show(<Choices />);
  const name = (kind: string) => page.getByRole('radio', { name: kind });
  (name('Titular').element() as HTMLElement).focus();
  await userEvent.keyboard('{ArrowDown}');
  await expect.element(name('Dependente')).toHaveFocus();
  await expect.element(name('Titular')).toBeChecked();
  // With two choices, the second press goes round from the last one to the first.
  await userEvent.keyboard('{ArrowDown}');
  await expect.element(name('Titular')).toHaveFocus();
});

test('the camera is offered where the browser can open one', async () => {
  await show(<View />);
  const sources = async () => {
    const answer = requestFile(['foto']);
    // `elements()` does not wait, so the sheet has to be there before the cameras are counted;
    // otherwise 0 could just mean that it was early.
    await expect.element(page.getByRole('button', { name: 'Galeria' })).toBeVisible();
    const camera = page.getByRole('button', { name: 'Câmera' }).elements().length;
    await page.getByRole('button', { name: 'Fechar' }).click();
    // The first request has to be over before the next call opens another.
    await answer;
    return camera;
  };
  expect(await sources()).toBe(0);
  // As phones have it.
  Object.defineProperty(HTMLInputElement.prototype, 'capture', { value: '', configurable: true });
  // Deleting works because the property was defined as `configurable`. If it stayed, later tests
  // would run in a browser that seems to have a camera.
  onTestFinished(() => void Reflect.deleteProperty(HTMLInputElement.prototype, 'capture'));
  expect(await sources()).toBe(1);
});

test('attachments keep to their size and their number', async () => {
  await show(<Attachments />);
  const attach = async (name: string, size: number) => {
    choose(new File([new Uint8Array(size)], name, { type: 'application/pdf' }));
    await page.getByRole('button', { name: '+ ADICIONAR' }).click();
    // The item's `tiposDeUploads` names just `arquivo`, so the gallery is no source here, while
    // 'Documento' is.
    await expect.element(page.getByRole('button', { name: 'Galeria' })).not.toBeInTheDocument();
    await page.getByRole('button', { name: 'Documento' }).click();
  };
  // 10 × 1024 × 1024 = 10,485,760 bytes: a file of exactly this size is refused already, and the
  // one below, a byte smaller, is taken.
  await attach('grande.pdf', 10_485_760);
  await expect.element(page.getByText('Anexo excede o tamanho máximo permitido (10mb).')).toBeVisible();
  await page.getByRole('button', { name: /entendi/i }).click();
  await attach('comprovante_residencia.pdf', 10_485_759);
  // The name is cut after 15 characters, while the label of its delete button keeps it whole.
  await expect.element(page.getByText('comprovante_res...')).toBeVisible();
  await expect.element(page.getByText('Documento', { exact: true })).toBeVisible();
  const add = page.getByRole('button', { name: '+ ADICIONAR' });
  // `maximoArquivos` is 1, so the first file takes the button away and deleting that file brings
  // it back.
  await expect.element(add).not.toBeInTheDocument();
  await page.getByRole('button', { name: 'Excluir comprovante_residencia.pdf' }).click();
  await expect.element(add).toBeVisible();
});

test.each(['Veja %REPLACE_AG% agora', '<p>Veja %REPLACE_AG% agora</p>'])(
  'a link in the dialog "%s" closes it and leads to its screen',
  async (text) => {
    const navigate = vi.fn();
    const nowhere = { index: 0, routeNames: [], routes: [] };
    connectNavigation({ dispatch: navigate, resetRoot: vi.fn(), getRootState: () => nowhere });
    await show(null);
    const rotas = [{ chave: 'AG', rota: '/meus-agendamentos', texto: 'os seus agendamentos' }];
    // The placeholder `%REPLACE_AG%` belongs to the entry whose `chave` is 'AG', and its `texto`
    // becomes the words of the link. The record goes through `fileContent` first, as a loaded text
    // would.
    const [record] = fileContent('general', [{ cod: 'A', conteudo: text, rotas }])!;
    // The dialog's end is noted in the same mock as the navigation, so the list of calls also
    // proves the order: first the dialog is over, then the screen changes.
    showDialog({ title: 'Atenção', messageDescription: record!.conteudo! }).then(() => navigate('before'));
    const link = page.getByRole('link', { name: 'os seus agendamentos' });
    await expect.element(page.getByText('Veja os seus agendamentos agora')).toBeVisible();
    await userEvent.click(link);
    await expect.element(link).not.toBeInTheDocument();
    // The route '/meus-agendamentos' has to arrive as the screen 'mySchedules' inside the drawer.
    await expect
      .poll(() => navigate.mock.calls)
      .toEqual([
        ['before'],
        [
          {
            type: 'NAVIGATE',
            payload: {
              name: 'drawerNavigation',
              params: { screen: 'mySchedules', params: undefined },
              pop: true,
            },
          },
        ],
      ]);
  },
);

test('a dialog that names no buttons has those of its built-in text, else the usual ones', async () => {
  // One name for two things: the type of the action that stores the texts, and the file in which
  // they are looked up.
  const action = 'ticketScreens';
  const built = 'TELA_BILHETERIA_FILA_VIRTUAL_TROCAR_SESSAO_CONFIRMACAO';
  const own = { cod: 'C', botoes: [{ id: 'okEntendi', texto: 'Está bem' }] };
  dispatch({
    type: action,
    payload: [{ cod: built, titulo: 'Trocar?' }, { cod: 'B', titulo: 'Sair?' }, own],
  });
  askInWords([action, built]);
  askInWords([action, 'B']);
  showWords([action, 'C']);
  // The first text brings no buttons, but its code has a built-in text whose buttons are used. 'B'
  // has neither and gets 'Sim' and 'Não'. 'C' has a button of its own and no second one.
  // `arrayContaining` accepts the three in any order.
  await expect
    .poll(() => useDialogs.getState().map(({ content }) => [content.actionButtonText, content.closeButton]))
    .toEqual(
      expect.arrayContaining([
        ['Trocar de sessão', 'Continuar nesta sessão'],
        ['Sim', 'Não'],
        ['Está bem', undefined],
      ]),
    );
  // Nobody answers these dialogs, so they would stay in the shared list and turn up in the next
  // test.
  dismissDialogs();
  dispatch({ type: 'CLEAR_DATA' });
});

test('a question that names its buttons waits for no other text', async () => {
  // This promise never settles: a question that waited for the built-in text would never open, and
  // the poll below would run out of time.
  const loading = vi.spyOn(remoteFiles.ticketScreens, 'builtIn').mockReturnValue(new Promise(() => {}));
  dispatch({ type: 'ticketScreens', payload: [{ cod: 'D', botao1: 'Vou', botao2: 'Fico' }] });
  askInWords(['ticketScreens', 'D']);
  // The list is empty until the question is there; `?.` makes that a mismatch to be tried again,
  // not an error.
  await expect
    .poll(() => useDialogs.getState()[0]?.content)
    .toMatchObject({ actionButtonText: 'Vou', closeButton: 'Fico' });
  dismissDialogs();
  loading.mockRestore();
  dispatch({ type: 'CLEAR_DATA' });
});

test('very many blanks hold nothing up', () => {
  // A search that begins anew at each blank would take about 100,000² / 2, or 5 billion, steps
  // here, far more than the second allowed below.
  const text = `<b>Veja</b>${' '.repeat(100_000)}aqui`;
  const start = performance.now();
  // Two pieces: the bold one, and the string after it.
  expect(parseMarkup(text)).toHaveLength(2);
  expect(plainText(text)).toBe('Veja aqui');
  expect(performance.now() - start).toBeLessThan(1000);
});

// A line break in the source is no more than a blank, and `<br>` ends a line. Cells of one row
// share a line. An `<li>` that is never closed ends where the next one begins. A list inside
// another has its own marks, and the outer one counts on after it: '1.', then '•', then '2.'.
test.each([
  ['Sa&uacute;de &amp; lazer, 2 &times; por semana', ['Saúde & lazer, 2 × por semana']],
  ['Um<br>\n dois\ntrês', ['Um', 'dois três']],
  ['<tr><td>Segunda</td><td>8h</td></tr><tr><td>Terça</td></tr>', ['Segunda 8h', 'Terça']],
  ['<ul>Leve<li>RG<li>CPF</ul>', ['Leve', '•', 'RG', '•', 'CPF']],
  ['<ol><li>Um<ul><li>Dois</li></ul></li><li>Três</li></ol>', ['1.', 'Um', '•', 'Dois', '2.', 'Três']],
])('the text %s is drawn as it is meant', async (html, lines) => {
  // Several line breaks in a row count as one and the ends of lines are trimmed, so the space
  // between blocks plays no part in the comparison.
  const { container } = await show(<RichText>{html}</RichText>);
  // biome-ignore lint/performance/useDomNodeTextContent: the lines as they are seen
  expect((container as HTMLElement).innerText.split(/\n+/).map((line) => line.trim())).toEqual(lines);
});

test('a link is its words, without the blanks around them', async () => {
  // The blank before 'aqui' meets the one after 'Agende', and the two become one. The blank after
  // 'aqui' moves out of the link but is kept, or 'hoje' would stick to it.
  const { container } = await show(
    <RichText>{'Agende <a href="https://exemplo.com.br"> aqui </a>hoje'}</RichText>,
  );
  expect(page.getByRole('link').element().textContent).toBe('aqui');
  expect((container as HTMLElement).textContent).toBe('Agende aqui hoje');
});

// The name of the link is put together from the paragraph and the bold piece inside it.
test('a link around a paragraph is a link', async () => {
  await show(<RichText>{'<a href="https://exemplo.com.br"><p>Veja <b>aqui</b></p></a>'}</RichText>);
  await expect.element(page.getByRole('link', { name: 'Veja aqui' })).toBeVisible();
});

test('a press anywhere on a unit chooses it, but for the links in its description', async () => {
  // No window is really opened; the stub just counts the calls.
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  const units = [
    { nome: 'Ponte Velha', descricao: 'Aberta hoje' },
    {
      nome: 'Vila Aurora',
      descricao: 'Veja <a href="https://exemplo.com.br">o cardápio</a><p>Até as 14h</p>',
    },
  ];
  const chosen: string[] = [];
  // The choice stays open until the test calls `resolve`, which gives it time to press another
  // unit in between.
  const { promise, resolve } = Promise.withResolvers<void>();
  const choose = ({ nome }: { nome: string }) => {
    chosen.push(nome);
    return promise;
  };
  await show(<UnitList units={units} onChoose={choose} />);
  // The buttons hold the names alone, so a link in a description is not nested in a button.
  const buttons = page.getByRole('button').elements();
  expect(buttons.map((button) => button.textContent)).toEqual(['Ponte Velha', 'Vila Aurora']);
  await page.getByRole('link', { name: 'o cardápio' }).click();
  expect(open).toHaveBeenCalledOnce();
  expect(chosen).toEqual([]);
  // This paragraph belongs to the description too but is no link, so pressing it chooses the unit.
  await page.getByText('Até as 14h').click();
  await expect.element(page.getByLabelText('Aguarde')).toBeVisible();
  // Pressed while the first choice is still open: it must be dropped, not queued.
  await page.getByText('Aberta hoje').click();
  expect(chosen).toEqual(['Vila Aurora']);
  resolve();
});

test('in a low window the calendar shows the day that is chosen', async () => {
  await page.viewport(911, 430);
  // Set before anything can fail, so the usual size comes back even if an expectation below does
  // not hold.
  onTestFinished(() => page.viewport(390, 844));
  // The 31st stands in the last row of its month, the part that a low window cuts off first.
  await show(
    <DayPicker day="2026-12-31" days={[{ day: '2026-12-31', state: 'free' }]} onChange={() => {}} />,
  );
  await page.getByRole('button', { name: /^Dia:/ }).click();
  await expect.element(page.getByRole('button', { name: /31 de Dezembro/ })).toBeInViewport({ ratio: 0.99 });
});

/**
 * Throws while it is drawn if the name is not a string, as a number has no `toUpperCase`.
 */
const Name = ({ of }: { of: { name: string } }) => <TolvText>{of.name.toUpperCase()}</TolvText>;

test('one malformed entry of a list leaves the others', async () => {
  const people = [{ name: 'Ana' }, { name: 7 as never }, { name: 'Rui' }];
  // `keyOf` copes with the 7 by way of `String`, so the entry fails when its child is drawn and
  // not before.
  await show(
    <CardList
      items={people}
      keyOf={({ name }) => String(name)}
      empty={<View />}
      refetch={() => Promise.resolve()}
    >
      {(one) => <Name of={one} />}
    </CardList>,
  );
  await expect.element(page.getByText('ANA')).toBeVisible();
  await expect.element(page.getByText('Não foi possível mostrar este item.')).toBeVisible();
  await expect.element(page.getByText('RUI')).toBeVisible();
});

test('a page that is not shown is out of reach', async () => {
  await show(
    <View role="main" style={styles.pager}>
      <ViewPager initialPage={1}>
        <TolvButton title="Um" />
        <TolvText>Dois</TolvText>
        <TolvButton title="Três" />
      </ViewPager>
    </View>,
  );
  // `initialPage` counts from 0, so 1 is the second page; the labels of the page buttons below
  // count from 1.
  await expect.element(page.getByText('Dois')).toBeInViewport();
  expect(await accessProblems()).toEqual([]);
  // A search by role passes over what is hidden from screen readers, so an empty list means that
  // the first page's button is not offered to them.
  expect(page.getByRole('button', { name: 'Um' }).elements()).toEqual([]);
  await page.getByRole('button', { name: 'Página 3 de 3' }).click();
  await expect.element(page.getByRole('button', { name: 'Três' })).toBeInViewport();
  await page.getByRole('button', { name: 'Página anterior' }).click();
  await expect.element(page.getByText('Dois')).toBeInViewport();
});

function Categories() {
  const [chosen, setChosen] = useState(0);
  const options = Array.from({ length: 11 }, (_, value) => ({ value, label: `Categoria ${value}` }));
  return <Tabs label="Categorias" options={options} value={chosen} onChange={setChosen} />;
}

test('a mouse reaches every tab of a row that is wider than the screen', async () => {
  await show(<Categories />);
  // Without `exact`, 'Categoria 1' would also find 'Categoria 10'.
  const tab = (value: number) => page.getByRole('tab', { name: `Categoria ${value}`, exact: true });
  // Where it shows: the test's own click would bring it into sight before.
  (tab(3).element() as HTMLElement).click();
  // The chosen tab has to come fully into sight, with at least a part of its neighbour, which
  // shows that the row goes on.
  await expect.element(tab(3)).toBeInViewport({ ratio: 0.99 });
  await expect.element(tab(4)).toBeInViewport();
  await expect.element(tab(10)).not.toBeInViewport();
  // The wheel turns downwards, and the row has to move sideways.
  await userEvent.wheel(page.getByRole('tablist'), { delta: { y: 1000 } });
  await expect.element(tab(10)).toBeInViewport({ ratio: 0.99 });
});

test('tags that do not fit in a line are counted, the first one always shows', async () => {
  const long = 'Uma etiqueta comprida que não cabe em uma linha de jeito nenhum';
  await show(<TagList isRetractable tagList={[long, 'Teatro', 'Música']} />);
  // Three tags, of which the first is wider than the line: it is shown all the same, and the other
  // two make up the '+ 2'.
  const more = page.getByRole('button', { name: '+ 2, mostrar todos' });
  await expect.element(more).toBeInViewport({ ratio: 0.99 });
  await more.click();
  await expect.element(page.getByText('Música')).toBeInViewport();
});

function Application() {
  // `estado` starts as 'ba' while the option's value is 'BA'; the test below expects 'Bahia' to be
  // shown nonetheless.
  const form = useForm(
    {
      sexo: null as string | null,
      estado: 'ba',
      nome: '',
      rua: '',
      cidade: '',
      historico: '',
      aceito: false,
      documentos: [] as Attachment[],
    },
    {
      // The first rule here belongs to the last part on the screen. The test below is led to
      // `sexo` first, so the order of the rules must not decide.
      documentos: (files) => (files.length ? undefined : 'Anexe um documento'),
      sexo: (sexo) => (sexo ? undefined : 'Escolha uma opção'),
      // A message may hold markup; its link has to work as one.
      nome: (nome) => (nome ? undefined : 'Falta o nome. <a href="https://exemplo.com.br">Por quê?</a>'),
      aceito: (aceito) => (aceito ? undefined : 'Aceite para continuar'),
    },
  );
  // The check box and the switch share `aceito`, so ticking one answers for both. 'Observação' is
  // not tied to the form at all.
  return (
    <ScreenBody foot={<TolvButton title="Enviar" onPress={() => void form.check()} />}>
      <RadioGroup {...form.choice('sexo')} label="Sexo" showLabel options={kinds} />
      <SelectPicker {...form.choice('estado')} label="Estado" options={[{ label: 'Bahia', value: 'BA' }]} />
      <TextField {...form.field('nome')} label="Nome" />
      <TextField {...form.field('rua')} label="Rua" />
      <TextField {...form.field('cidade')} label="Cidade" />
      <TextField {...form.field('historico')} label="Histórico" multiline />
      <TextField label="Observação" value="" multiline />
      <CheckBox {...form.tick('aceito')} label="Li e aceito" />
      <Switch {...form.tick('aceito')} label="Receber avisos" />
      <FileAttachedForm {...form.choice('documentos')} item={{ cod: 'DOC', titulo: 'Documentos' }} />
    </ScreenBody>
  );
}

test('a form leads back to the first answer that is missing, its label included', async () => {
  await show(<Application />);
  await expect.element(page.getByRole('button', { name: 'Estado: Bahia' })).toBeVisible();
  // The first question has to be out of sight, or finding it in sight after the press would prove
  // nothing.
  page.getByRole('checkbox', { name: 'Li e aceito' }).element().scrollIntoView();
  await expect.element(page.getByText('Sexo')).not.toBeInViewport();
  await page.getByRole('button', { name: 'Enviar' }).click();
  await expect.element(page.getByText('Escolha uma opção')).toBeInViewport({ ratio: 0.99 });
  // Bringing just the message or the choices into sight is not enough: without the label nobody
  // knows what is asked.
  await expect.element(page.getByText('Sexo')).toBeInViewport({ ratio: 0.99 });
  await expect.element(page.getByRole('radiogroup')).toHaveFocus();
  expect(await accessProblems()).toEqual([]);
  await page.getByRole('radio', { name: 'Titular' }).click();
  // The message goes with the answer, without another press of 'Enviar'.
  await expect.element(page.getByText('Escolha uma opção')).not.toBeInTheDocument();

  page.getByRole('checkbox', { name: 'Li e aceito' }).element().scrollIntoView();
  await page.getByRole('button', { name: 'Enviar' }).click();
  // Text is matched by part and in either case, so without `exact` this would also find 'Falta o
  // nome.' in the message.
  await expect.element(page.getByText('Nome', { exact: true })).toBeInViewport({ ratio: 0.99 });
  await expect.element(page.getByRole('link', { name: 'Por quê?' })).toBeInViewport({ ratio: 0.99 });
  await page.getByRole('textbox', { name: 'Nome' }).fill('Ana');

  // With this answered, the documents are all that is missing, and the form has to lead downwards
  // from the top instead of up.
  await page.getByRole('checkbox', { name: 'Li e aceito' }).click();
  page.getByText('Sexo').element().scrollIntoView();
  const missing = page.getByText('Anexe um documento');
  await expect.element(missing).not.toBeInViewport();
  await page.getByRole('button', { name: 'Enviar' }).click();
  await expect.element(page.getByRole('group', { name: 'Documentos' })).toHaveFocus();
});

test('the next key leads to the next field, but in a long text it begins a line', async () => {
  await show(<Application />);
  await page.getByRole('textbox', { name: 'Nome' }).click();
  // 'Rua' is the text field that follows 'Nome' on the screen.
  await userEvent.keyboard('Ana{Enter}');
  await expect.element(page.getByRole('textbox', { name: 'Rua' })).toHaveFocus();
  await page.getByRole('textbox', { name: 'Histórico' }).click();
  await userEvent.keyboard('um{Enter}dois');
  await expect.element(page.getByRole('textbox', { name: 'Histórico' })).toHaveValue('um\ndois');
});

/** A keyboard that lies over the page, as Safari's does. */
function layKeyboard(height: number) {
  // `innerHeight` stays as it is and just the visible part shrinks, which is how a page notices a
  // keyboard that lies over it.
  const seen = vi.spyOn(visualViewport!, 'height', 'get').mockReturnValue(innerHeight - height);
  onTestFinished(() => seen.mockRestore());
  // A changed getter tells nobody, so the event that a browser would send is sent by hand.
  visualViewport!.dispatchEvent(new Event('resize'));
}

/**
 * The lower edge in pixels from the top of the window, measured anew at each call so that a poll
 * can follow a movement.
 */
const endOf = (found: Locator) => found.element().getBoundingClientRect().bottom;

test('a keyboard over the page covers neither what is typed nor the buttons', async () => {
  const inDialog = (
    <Dialog visible title="Cartão" buttons={[{ title: 'Continuar', onPress: () => {} }]}>
      <TextField label="CVV" value="" />
    </Dialog>
  );
  // The buttons at the foot of a screen and those of a dialog are held to the same rule.
  for (const [content, label, name] of [
    [<Application key="form" />, 'Cidade', 'Enviar'],
    [inDialog, 'CVV', 'Continuar'],
  ] as const) {
    const { unmount } = await show(content);
    const field = page.getByRole('textbox', { name: label });
    const button = page.getByRole('button', { name });
    await field.click();
    const before = endOf(button);
    layKeyboard(440);
    // In a window 844 high, a keyboard of 440 leaves 844 − 440 = 404: the button has to end above
    // that.
    await expect.poll(() => endOf(button)).toBeLessThan(innerHeight - 440);
    // More than 50 pixels between the two lower edges leave room for the button, so it does not
    // lie over the field.
    await expect.poll(() => endOf(field)).toBeLessThan(endOf(button) - 50);
    const above = endOf(button);
    (field.element() as HTMLElement).blur();
    // A tap on the button begins like this: it must stand still.
    await expect.poll(() => document.activeElement).toBe(document.body);
    expect(endOf(button)).toBe(above);
    layKeyboard(0);
    // Once the keyboard is gone, the button returns to exactly where it was.
    await expect.poll(() => endOf(button)).toBe(before);
    await unmount();
  }
});

function Cpf() {
  const [cpf, setCpf] = useState('');
  return <TextField label="CPF" mask="999.999.999-99" value={cpf} onChangeText={setCpf} />;
}

test('a browser fills in a field that nobody is in', async () => {
  await show(<Cpf />);
  const field = page.getByRole('textbox', { name: 'CPF' });
  // React puts a setter of its own on the input to follow its value. Setting `value` through that
  // one would make the event below look like no change, and `onChange` would not run; the
  // prototype's setter goes around it.
  const { set } = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!;
  set!.call(field.element(), '12345678909');
  // React listens at the root, so the event has to bubble up to it.
  field.element().dispatchEvent(new Event('input', { bubbles: true }));
  await expect.element(field).toHaveValue('123.456.789-09');
});

test('a dialog that is sending something can not be left', async () => {
  let end = () => {};
  // Each press hands its `resolve` to `end`, so the sending lasts until the test ends it.
  const send = () => new Promise<void>((resolve) => (end = resolve));
  const leave = vi.fn();
  await show(
    <Dialog visible title="Envio" buttons={[{ title: 'Enviar', onPress: send }]} onDismiss={leave}>
      <TolvText>Texto</TolvText>
    </Dialog>,
  );
  const button = page.getByRole('button', { name: 'Enviar' });
  // Escape is pressed on whatever has the focus, so the focus has to be inside the dialog first.
  await expect.poll(() => document.activeElement?.closest('[role=dialog]')).not.toBeNull();
  await button.click();
  await userEvent.keyboard('{Escape}');
  expect(leave).not.toHaveBeenCalled();
  end();
  // The button stops being busy when the promise has settled; before that, Escape would still be
  // ignored.
  await expect.element(button).not.toHaveAttribute('aria-busy', 'true');
  await userEvent.keyboard('{Escape}');
  // Once, not twice: the Escape pressed during the sending was dropped, not kept for later.
  expect(leave).toHaveBeenCalledTimes(1);
});

test('neither Enter nor the second half of a double click answers a question that has just opened', async () => {
  const answers: string[] = [];
  await show(
    <TolvButton
      title="Enviar"
      onPress={() =>
        void showDialog({ title: '', messageDescription: 'Enviar agora?' }).then((a) => answers.push(a))
      }
    />,
  );
  // The second click comes when the dialog may already lie under the pointer.
  await page.getByRole('button', { name: 'Enviar' }).dblClick();
  const dialog = page.getByRole('dialog');
  await expect.element(dialog).toBeVisible();
  await expect.poll(() => document.activeElement?.closest('[role=dialog]')).not.toBeNull();
  await userEvent.keyboard('{Enter}');
  // A late answer gets time to arrive before the list is found empty.
  await new Promise((resolve) => setTimeout(resolve, 600));
  expect(answers).toEqual([]);
  // A press outside the dialog does answer it now, so the silence before did not come from a
  // dialog that takes no answers.
  await userEvent.click(document.body, { position: { x: 5, y: 5 } });
  await expect.poll(() => answers).toEqual(['dismiss']);
});

test('a dialog takes the focus, gives it back, and the next one waits', async () => {
  const answers: string[] = [];
  const ask = async (title: string) => answers.push(await showDialog({ title, messageDescription: 'Texto' }));
  // Both questions are asked in the same press; `void` keeps the array from being returned.
  await show(<TolvButton title="Abrir" onPress={() => void [ask('Primeiro'), ask('Segundo')]} />);
  const open = page.getByRole('button', { name: 'Abrir' });
  // The button needs the focus beforehand, or there would be nothing to give it back to.
  (open.element() as HTMLElement).focus();
  await userEvent.keyboard('{Enter}');
  await expect.element(page.getByRole('dialog', { name: 'Primeiro' })).toBeVisible();
  await expect.poll(() => document.activeElement?.closest('[role=dialog]')).not.toBeNull();
  expect(page.getByText('Segundo').elements()).toEqual([]);
  await page.getByRole('button', { name: /entendi/i }).click();
  await expect.element(page.getByRole('dialog', { name: 'Segundo' })).toBeVisible();
  await userEvent.keyboard('{Escape}');
  // The button answers 'action' and Escape answers 'dismiss', in the order in which the questions
  // were asked.
  await expect.poll(() => answers).toEqual(['action', 'dismiss']);
  await expect.element(open).toHaveFocus();
});

/**
 * May stand below the tests that use it, as they run after the whole module has been read.
 */
const styles = StyleSheet.create({
  pager: { height: 300 },
});

test.each<[what: string, more: object, seen: RegExp]>([
  ['as the server has it now', {}, /nothing here/],
  ['while it is asked again', { isFetching: true }, /carregando/i],
  ['while it can not be asked', { error: { kind: 'noAnswer', reason: 'connection' } }, /tentar novamente/i],
])('that there is nothing is only said %s', async (_, more, seen) => {
  // `more` comes last, so that a row's `error` replaces the null.
  const query = { error: null, refetch: async () => {}, ...more };
  for (const data of [[], { days: [] }]) {
    // The child draws nothing in either case: an array has no 'days', and the first of no days is
    // undefined.
    const { unmount } = await show(
      <Answered query={{ ...query, data }} empty={<TolvText>nothing here</TolvText>}>
        {(all) => 'days' in all && all.days[0]}
      </Answered>,
    );
    // The markup holds labels too, so a sign of loading without visible words is found as well.
    await expect.poll(() => document.body.innerHTML).toMatch(seen);
    // `seen` also tells which row this is: it matches 'nothing here' in the first one alone, and
    // in the other two those words must be absent.
    expect(document.body.textContent.includes('nothing here')).toBe(seen.test('nothing here'));
    await unmount();
  }
});
