import { useEffect, useEffectEvent } from 'react';
import { onForeground } from '#/platform/appState';
import { Opening } from '#/screens/Splash/Opening';
import { offerUpdate } from '#/screens/Splash/offerUpdate';
import { whereToStart } from '#/screens/Splash/whereToStart';
import { startUpLoads } from '#/store/actions';
import { dispatch } from '#/store/store';

/** How long the picture stays once it is known where the start leads. */
const WAIT = 2000;

const decide = async () => ({ name: await whereToStart(), at: Date.now() });

/** The first decision begins while this file loads, before anything is drawn. */
let first: ReturnType<typeof decide> | undefined = decide();

type Props = {
  /** Called with the name of the first screen, so that it can load behind the picture. */
  onDecided: (name: string) => void;
  /** Called when the picture has stood long enough. */
  onOpen: () => void;
};

/** The opening picture. */
export default function Splash({ onDecided, onOpen }: Props) {
  const start = useEffectEvent(async (signal: AbortSignal) => {
    const decision = first ?? decide();
    first = undefined;
    // Asking the app store takes time on a poor connection: the first screen loads meanwhile.
    const offer = offerUpdate();
    const { name, at } = await decision;
    onDecided(name);
    if ((await offer) === 'updating') {
      // The app may still run in the background. Whoever comes back without having updated starts anew.
      const stop = onForeground(() => {
        stop();
        start(signal);
      });
      signal.addEventListener('abort', stop);
      return;
    }
    const timer = setTimeout(onOpen, at + WAIT - Date.now());
    signal.addEventListener('abort', () => clearTimeout(timer));
  });

  useEffect(() => {
    const controller = new AbortController();
    start(controller.signal);
    for (const load of startUpLoads) dispatch(load());
    return () => controller.abort();
  }, []);

  return <Opening />;
}
