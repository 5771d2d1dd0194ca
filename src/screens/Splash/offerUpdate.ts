/*
 * Asks for a newer version and, if there is one, lets the person choose. A failed, late or
 * unreadable answer counts as no update, so the start is never stopped by it.
 */
import { config } from '#/config';
import { appStore } from '#/platform/appStore';
import { systemAlert } from '#/platform/systemAlert';

type StoreVersion = { isNeeded?: boolean; storeUrl?: string };

/** Asks the app store for a newer version. Without an answer in time there is none. */
async function askStore(): Promise<StoreVersion> {
  if (!appStore.exists || !config.STORE_VERSION_URL) return {};
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), 5000);
  try {
    // The time limit covers reading the body too. A JSON `null` becomes an empty object, since the
    // caller destructures the answer.
    return (await (await fetch(config.STORE_VERSION_URL, { signal: controller.signal })).json()) ?? {};
  } catch {
    return {};
  } finally {
    clearTimeout(timer);
  }
}

export async function offerUpdate(): Promise<'updating' | 'goOn'> {
  const { isNeeded, storeUrl = '' } = await askStore();
  if (!isNeeded || !/^(https|market):\/\//.test(storeUrl)) return 'goOn';
  const choice = await systemAlert(
    'Atualização disponível',
    'Há uma versão mais recente disponível para atualização. Deseja atualizar o aplicativo agora?',
    ['Agora não', 'Atualizar'],
  );
  if (choice !== 'Atualizar') return 'goOn';
  await appStore.openAndClose(storeUrl);
  return 'updating';
}
