import type { FileGroup } from '#/services/requestRecords';

/** A change of data takes over what a renewal has stored, under its own name. */
export const isSameGroup = (one: string, other: string) =>
  one.replace('RENOVACAO', 'EDICAO') === other.replace('RENOVACAO', 'EDICAO');

/** Groups in the place of those with their codes; groups that a step does not show stay. */
export const mergeGroups = (held: FileGroup[] | undefined, shown: FileGroup[]): FileGroup[] => [
  ...(held ?? []).filter(({ grupo }) => !shown.some((group) => isSameGroup(group.grupo, grupo))),
  ...shown,
];
