import type { Applicant, FileGroup } from '#/services/requestRecords';

/** Whether two codes name the same documents. A change of data has its own codes for what a renewal has stored. */
export const isSameGroup = (one: string, other: string) =>
  one.replace('RENOVACAO', 'EDICAO') === other.replace('RENOVACAO', 'EDICAO');

/** Whether its documents are about somebody's job. */
export const isOfWork = (grupo: string) => /_(EMPREGADO|ESTAGIARIO|TEMPORARIO)_/.test(grupo);

/** After a change of job or kinship: drops the documents about the old one. The new one asks for `codes`. */
export const withoutOthers = (held: FileGroup[] = [], codes: string[] = []) =>
  held.filter(
    ({ grupo }) =>
      !(isOfWork(grupo) || grupo.includes('_DEPENDENTE_')) || codes.some((cod) => isSameGroup(cod, grupo)),
  );

/** Drops groups without a code and files without an address, which nothing here could show. */
export const withReadableFiles = <Person extends Applicant>(person: Person): Person => ({
  ...person,
  anexos: person.anexos
    ?.filter(({ grupo }) => grupo)
    .map(({ grupo, arquivos }) => ({ grupo, arquivos: (arquivos ?? []).filter(({ url }) => url) })),
});

/** Puts groups in place of those with the same codes. All others stay. */
export const mergeGroups = (held: FileGroup[] | undefined, shown: FileGroup[]): FileGroup[] => [
  ...(held ?? []).filter(({ grupo }) => !shown.some((group) => isSameGroup(group.grupo, grupo))),
  ...shown,
];
