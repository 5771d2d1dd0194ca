import { operation } from '#/services/call';

/** Whether one member of the family group may see another's credential. */
export type Permission = {
  credencialDoVisualizador: number;
  credencialDoVisualizavel: number;
  mostrar: boolean;
};

export const ViewingPermissionService = {
  /** By the viewer's credential number. */
  fetchViewingPermission: operation<Record<string, Permission[]>>('member', 'GET visibilidade/configuracao', {
    record: true,
  }),
  updateViewingPermission: operation('member', 'PUT visibilidade'),
};
