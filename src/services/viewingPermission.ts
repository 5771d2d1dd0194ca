import { operation, record } from '#/services/call';

/** Whether one member of the family group may see another's credential. */
export type Permission = {
  credencialDoVisualizador: number;
  credencialDoVisualizavel: number;
  mostrar: boolean;
};

/** By the viewer's credential number. */
export type Permissions = Record<string, Permission[]>;

export const ViewingPermissionService = {
  fetchViewingPermission: operation<Permissions>('member', 'GET visibilidade/configuracao', record),
  updateViewingPermission: operation('member', 'PUT visibilidade'),
};
