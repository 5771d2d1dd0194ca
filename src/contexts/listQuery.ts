import { createStore } from 'zustand/vanilla';
import { dateUtils } from '#/utils/dateUtils';
import { on } from '#/utils/events';

export type Id = number | string;

/** What a list is narrowed to. */
export type ListQuery = {
  search: string;
  /** Absent: everything. */
  tab?: Id;
  units: Id[];
  /** Its first and its last day, "yyyy-MM-dd". */
  period: { from?: string; to?: string };
  /** Whatever else this list can be narrowed by. */
  filters: Record<string, Id[]>;
};

export const everything: ListQuery = { search: '', units: [], period: {}, filters: {} };

/** The query of one list, to be read with `useStore`. It stands outside the screens: a picker over the list writes it. */
export function listQuery() {
  const query = createStore<ListQuery>(() => everything);
  on('sessionEnded', () => query.setState(everything, true));
  return query;
}

export type ListQueryStore = ReturnType<typeof listQuery>;

/** For a screen's `search`. A shorter text leaves the list as it is; an emptied one gives all of it again. */
export const searchFor = (query: ListQueryStore, placeholder: string, leastLetters = 3) => ({
  placeholder,
  onChangeText: (search: string) => {
    if (!search || search.length >= leastLetters) query.setState({ search });
  },
});

/** "para o período filtrado de 01/03/2024 a 31/03/2024", once both days are chosen. */
export const periodInWords = ({ period: { from, to } }: ListQuery) =>
  from && to
    ? `para o período filtrado de ${dateUtils.getDate(from, 'dd/MM/yyyy')} a ${dateUtils.getDate(to, 'dd/MM/yyyy')}`
    : undefined;
