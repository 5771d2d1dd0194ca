import { useRoute } from '@react-navigation/native';
import { type SetStateAction, useEffect, useRef } from 'react';
import { keepToo, useLastingState } from '#/contexts/keptWork';
import type { Whom } from '#/screens/Requests/files/readRefusal';
import { useFilling } from '#/screens/Requests/filling';
import { useFlow } from '#/screens/Requests/flows';
import { dependentsOf } from '#/screens/Requests/people/kinship';
import type { Sent } from '#/screens/Requests/uploadToOrder';
import type { CredentialRequest } from '#/services/requestRecords';
import { on } from '#/utils/events';

/** What a page adds to the request. */
export type Page = {
  /** Files of whom the page is about. */
  upload?: () => Promise<Sent>;
  /** The request with what else the page holds; the one that it is given stays as it is. */
  fill?: (order: CredentialRequest, isChecked: boolean) => CredentialRequest;
  /** The dependent whom the page is about. */
  of?: Whom;
};

/** What was typed and chosen on each page since it was saved last. */
const unsaved = new Map<string, unknown>();
keepToo(unsaved);
/** The pages that hold something of it. */
const pages = new Map<string, Page>();
on('sessionEnded', () => {
  unsaved.clear();
  pages.clear();
});

/** The page of a step, or of one dependent. */
function usePage() {
  const { navigator } = useFlow();
  const { order } = useFilling();
  const { name, params } = useRoute();
  const { id } = (params ?? {}) as { id?: number };
  const request = `${navigator}/${order.id}/`;
  return { request, page: `${request}${name}/${id ?? ''}/` };
}

/**
 * What somebody has typed or chosen on a page of a request. It is there again when they went back without saving, and
 * when the phone has ended the app.
 */
export function useStepState<T>(what: string, first: T) {
  const { navigator } = useFlow();
  const name = usePage().page + what;
  const [value, setValue] = useLastingState(
    navigator,
    name.slice(navigator.length + 1),
    (unsaved.get(name) as T | undefined) ?? first,
  );
  const latest = useRef(value);
  const keep = (now: T) => (now === first ? unsaved.delete(name) : unsaved.set(name, now));
  // A file may have been sent, or an address found, when the page is left already.
  const change = (next: SetStateAction<T>) => {
    latest.current = next instanceof Function ? next(latest.current) : next;
    keep(latest.current);
    setValue(latest.current);
  };
  // What the phone has brought back was typed too.
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is there from the start
  useEffect(() => void keep(value), []);
  return [value, change] as [T, typeof change];
}

const isUnsent = (file: any) => (typeof file === 'string' ? file.startsWith('data:') : !!file?.filePath);

/** Once a page is saved, the request itself holds what was typed there. `waits`: the page where unsent files stay. */
function forget(page: string, waits?: string) {
  pages.delete(page);
  for (const [name, value] of [...unsaved]) {
    if (!name.startsWith(page)) continue;
    unsaved.delete(name);
    const files = Object.values(value ?? {}).flat();
    if (waits && files.some(isUnsent)) unsaved.set(name.replace(page, waits), value);
  }
}

/** For the page that is in front: how it is saved, and the others that were left with something unsaved. */
export function usePages(own: Page) {
  const { order } = useFilling();
  const { request, page } = usePage();
  useEffect(() => {
    if ([...unsaved.keys()].some((name) => name.startsWith(page))) pages.set(page, own);
  });
  /** Nobody who was taken out comes back with what was typed before. */
  const isThere = (other: string) =>
    !/\d\/$/.test(other) || dependentsOf(order).some(({ id }) => other.endsWith(`/${id}/`));
  return {
    all: () => {
      const others = [...pages].filter(
        ([other]) => other !== page && other.startsWith(request) && isThere(other),
      );
      return new Map([...others, [page, own]]);
    },
    forget: () => forget(page),
    /** Files that did not get through wait on their page; that of somebody new has a number by now. */
    forgetAll: (saved: Map<string, Page>, now = order) => {
      const before = order.pedido.dependentes.map(({ id }) => id);
      const added = now.pedido.dependentes.find(({ id }) => !before.includes(id));
      for (const [one, { of }] of saved) {
        forget(one, of ? one.replace(/\d*\/$/, `${of.id ?? added?.id ?? ''}/`) : one);
      }
    },
  };
}
