import { openScreen } from '#/utils/navigation';
import { type FreeRoute, routesName } from '#/utils/routesName';

/** The paths of the member site that texts link to, and the screens that stand for them here. */
const screens: Record<string, FreeRoute> = {
  '/': routesName.homePage,
  '/credencial-tolv': routesName.credentialDetails,
  '/agendamentos': routesName.scheduling,
  '/meus-agendamentos': routesName.mySchedules,
  '/agendamento-exame-dermato': routesName.dermatologicalExamination,
  '/agendamentos-exame-dermato': routesName.dermatologicalExamination,
};

/** Leads from a link in a text to a screen; a path without one leads nowhere. */
export function openAppPath(path: string) {
  const screen = screens[path];
  if (screen) openScreen(screen);
}
