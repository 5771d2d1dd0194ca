import type { Applicant, FileGroup } from '#/services/requestRecords';

/** A change of data takes over what a renewal has stored, under its own name. */
export const isSameGroup = (one: string, other: string) =>
  one.replace('RENOVACAO', 'EDICAO') === other.replace('RENOVACAO', 'EDICAO');

/** Whether a group holds what proves where somebody works. */
export const isOfWork = (grupo: string) => /_(EMPREGADO|ESTAGIARIO|TEMPORARIO)_/.test(grupo);

/** Groups without those that prove another kind of work or kinship than the one that asks for these `codes`. */
export const withoutOthers = (held: FileGroup[] = [], codes: string[] = []) =>
  held.filter(
    ({ grupo }) =>
      !(isOfWork(grupo) || grupo.includes('_DEPENDENTE_')) || codes.some((cod) => isSameGroup(cod, grupo)),
  );

/** Somebody as a server has them, without groups that have no name and files that have no address. */
export const withReadableFiles = <Person extends Applicant>(person: Person): Person => ({
  ...person,
  anexos: person.anexos
    ?.filter(({ grupo }) => grupo)
    .map(({ grupo, arquivos }) => ({ grupo, arquivos: (arquivos ?? []).filter(({ url }) => url) })),
});

/** Groups in the place of those with their codes; groups that a step does not show stay. */
export const mergeGroups = (held: FileGroup[] | undefined, shown: FileGroup[]): FileGroup[] => [
  ...(held ?? []).filter(({ grupo }) => !shown.some((group) => isSameGroup(group.grupo, grupo))),
  ...shown,
];
