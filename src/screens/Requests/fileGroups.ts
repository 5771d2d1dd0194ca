import type { FileGroup } from '#/services/requestRecords';

/** Groups in the place of those with their codes; groups that a step does not show stay. */
export const mergeGroups = (held: FileGroup[] | undefined, shown: FileGroup[]): FileGroup[] => [
  ...(held ?? []).filter(({ grupo }) => !shown.some((group) => group.grupo === grupo)),
  ...shown,
];
