import { leaveAccount } from '#/contexts/leaveAccount';
import { openAddress } from '#/platform/openAddress';
import type { TextRecord } from '#/store/records';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

/** The routes that buttons in the organisation's texts name. */
const routes: Record<string, () => unknown> = {
  '/home': () => showOnly(routesName.homePage),
  '/agendamentos': () => showOnly(routesName.scheduling),
  '/login': () => leaveAccount(routesName.welcome),
};

/** Follows a button's route, else its address. Gives whether it leads anywhere. */
export function follow({ rota, url }: Partial<NonNullable<TextRecord['botoes']>[number]>) {
  const known = routes[rota ?? ''];
  if (known) known();
  else if (url) openAddress(url);
  return !!(known || url);
}
