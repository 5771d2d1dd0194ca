import { leaveAccount } from '#/contexts/leaveAccount';
import { openAddress } from '#/platform/openAddress';
import type { TextRecord } from '#/store/records';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';

/** Buttons in the organisation's texts name these routes. */
const routes: Record<string, () => unknown> = {
  '/home': () => showOnly(routesName.homePage),
  '/agendamentos': () => showOnly(routesName.scheduling),
  '/login': () => leaveAccount(routesName.welcome),
};

/**
 * Opens the route of such a button, or else its address, or the contact page if that can't be opened. Returns whether it
 * has one.
 */
export function followButton({ rota, url }: Partial<NonNullable<TextRecord['botoes']>[number]>) {
  const known = routes[rota ?? ''];
  if (known) known();
  else if (url) openAddress(url).then((isOpen) => isOpen || openAddress(strings.links.talkToUs));
  return !!(known || url);
}
