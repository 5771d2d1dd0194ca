import { global } from '#/utils/global';
import { routesName } from '#/utils/routesName';

/** The paths of the member site that texts link to, and the screens that stand for them here. */
const screens: Record<string, string> = {
  '/': routesName.homePage,
  '/agendamentos': routesName.scheduling,
  '/meus-agendamentos': routesName.mySchedules,
  '/agendamento-exame-dermato': routesName.dermatologicalExamination,
  '/agendamentos-exame-dermato': routesName.dermatologicalExamination,
};

/** Leads from a link in a text to a screen; a path without one leads nowhere. */
export function openAppPath(path: string) {
  if (path === '/credencial-tolv') return global.navigation?.navigate(routesName.credentialDetails);
  const screen = screens[path];
  if (screen) global.navigation?.navigate(routesName.drawerNavigation, { screen });
}
