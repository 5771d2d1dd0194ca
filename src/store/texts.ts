import { useEffect, useState } from 'react';
import firstGeneral from './builtIn/firstGeneral';
import firstScreens from './builtIn/firstScreens';
import { displayForm, type Text, withLineBreaks } from './displayForm';
import type { TextRecord } from './records';
import { type Content, type FileName, remoteFiles } from './remoteFiles';
import { refresh, scheduleMenu, store, useStore } from './store';

/** How long a look-up waits for the static store before it gives what it has. */
const LIMIT = 5000;

export const inTime = <T>(coming: Promise<T>): Promise<T | null> =>
  Promise.race([coming, new Promise<null>((resolve) => setTimeout(resolve, LIMIT, null))]);

/** The built-in texts of the start and the log-in. All others are loaded when needed. */
const atHand: Partial<Record<FileName, TextRecord[]>> = { general: firstGeneral, screens: firstScreens };

export const builtInOf = async <N extends FileName>(name: N) =>
  (await remoteFiles[name].builtIn()).default as Content<N>;

/** A file as it last came, or as it is built in. */
export async function contentOf<N extends FileName>(name: N): Promise<Content<N>> {
  return (store.getState().blobMessages[name] as Content<N> | undefined) ?? builtInOf(name);
}

/** The first record with a code, in a list or in a file of labels. */
export function findText(content: any, cod: string | number): TextRecord | undefined {
  const list: unknown = content?.etiquetas ?? content;
  return Array.isArray(list) ? list.find((record) => String(record.cod) === String(cod)) : undefined;
}

export const builtInText = async (name: FileName, cod: string) =>
  // In the browser the rest is a file of its own, which a lost connection keeps away.
  findText(atHand[name], cod) ?? findText(await builtInOf(name).catch(() => null), cod);

/**
 * The text of the first of these codes that has one. Looks in the file as it last came, then among the built-in texts:
 * the file may lack what this version needs.
 */
export async function heldText(name: FileName, ...codes: string[]) {
  const stored = store.getState().blobMessages[name];
  let record = codes.map((cod) => findText(stored, cod)).find(Boolean);
  for (const cod of codes) record ??= await builtInText(name, cod);
  if (record) refreshUnlessAtStart(name);
  return record;
}

/** A file that the start does not ask for is asked for whenever it is used; what is held shows meanwhile. */
function refreshUnlessAtStart(name: FileName) {
  if (!remoteFiles[name].atStart) refresh(name);
}

const standardError: Text = {
  cod: 'ERR',
  titulo: 'Erro',
  title: 'Erro',
  conteudo: 'Infelizmente houve um erro ao tentar acessar os servidores',
  messageDescription: 'Infelizmente houve um erro ao tentar acessar os servidores',
};

const emptyText: Text = { cod: '', titulo: '', conteudo: '' };

/**
 * The look-up of one file's texts. It always gives a text to show: a code that the app does not hold is
 * looked for in the file once more, then `fallback` stands in.
 */
const getter =
  (name: FileName, withoutCode?: Text) =>
  async (cod: string | null | undefined, fallback: Text = standardError): Promise<Text> => {
    if (!cod) return withoutCode ?? fallback;
    const record = (await heldText(name, cod)) ?? findText(await inTime(refresh(name)), cod);
    return record ? displayForm(record) : fallback;
  };

/** A text of any file. */
export const getText = (name: FileName, cod: string) => getter(name)(cod);

export const getBlobGeneral = getter('general', emptyText);
export const getBlobScreens = getter('screens', emptyText);
export const getBlobMessage = getter('schedulesMessages');
export const getBlobSelfAccreditationMessage = getter('selfAccreditationMessages');
export const getBlobRenewAccreditationMessage = getter('renewAccreditationMessages', emptyText);

/** The kinds of booking that the logged-in person may choose from. */
export async function getMenuList() {
  const name = await scheduleMenu();
  const menu = await contentOf(name);
  return menu.length ? menu : ((await inTime(refresh(name))) ?? []);
}

/** What to know before a booking at a unit; most units have nothing to say. */
export async function getUnitInstruction(name: 'attendanceCentral' | 'clinicalExam', uo: number | string) {
  return (await contentOf(name)).find((instruction) => String(instruction.uo) === String(uo));
}

const fieldOf = (record: TextRecord | undefined, id: string) => {
  const field = record?.[id];
  return typeof field === 'string' ? field : undefined;
};

const textOf = (record: TextRecord | undefined, id: string) =>
  record?.conteudos?.find((entry) => entry.id === id)?.conteudo ??
  fieldOf(record, id) ??
  (id === 'texto1' ? fieldOf(record, 'conteudo') : undefined);

const buttonOf = (record: TextRecord | undefined, id: string) =>
  record?.botoes?.find((entry) => entry.id === id)?.texto ?? fieldOf(record, id);

/**
 * The words of a screen, there at once and never blank: what the organisation's record lacks comes from the
 * built-in one. `text` and `button` give an empty text for an id that neither has, and for no code.
 */
export function useScreenText(cod: string, file: FileName = 'screens') {
  const stored = useStore(({ blobMessages }) => findText(blobMessages[file], cod));
  const first = findText(atHand[file], cod);
  const [later, setLater] = useState<TextRecord>();
  const isHeld = !!(stored ?? first);
  useEffect(() => {
    if (first || !cod) return;
    refreshUnlessAtStart(file);
    builtInOf(file)
      .then((content) => findText(content, cod))
      .catch(() => undefined)
      .then((record) => {
        setLater(record);
        // The organisation may have added it since the file came.
        if (!record && !isHeld) refresh(file);
      });
  }, [first, cod, file, isHeld]);

  const builtIn = first ?? (later?.cod === cod ? later : undefined);
  return {
    title: withLineBreaks(stored?.titulo ?? builtIn?.titulo ?? ''),
    text: (id: string) => withLineBreaks(textOf(stored, id) ?? textOf(builtIn, id) ?? ''),
    button: (id: string) => buttonOf(stored, id) ?? buttonOf(builtIn, id) ?? '',
    record: stored ?? builtIn,
  };
}
