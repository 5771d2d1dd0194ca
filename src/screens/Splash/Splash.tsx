import { useEffect, useEffectEvent } from 'react';
import { onForeground } from '#/platform/appState';
import { Opening } from '#/screens/Splash/Opening';
import { offerUpdate } from '#/screens/Splash/offerUpdate';
import { whereToStart } from '#/screens/Splash/start';
import { startUpLoads } from '#/store/actions';
import { dispatch } from '#/store/store';

/** How long the picture stays once it is known where the start leads. */
const WAIT = 2000;

const decide = async () => ({ name: await whereToStart(), at: Date.now() });

/** The first decision does not wait until the picture is drawn. */
let first: ReturnType<typeof decide> | undefined = decide();

type Props = {
  /** The name of the screen that this start leads to. */
  onDecided: (name: string) => void;
  /** The picture has stood long enough. */
  onOpen: () => void;
};

/** The first thing of every start. */
export default function Splash({ onDecided, onOpen }: Props) {
  const start = useEffectEvent(async (signal: AbortSignal) => {
    const decision = first ?? decide();
    first = undefined;
    // The first screen is made ready while the store is asked, which takes its time on a poor connection.
    const offer = offerUpdate();
    const { name, at } = await decision;
    onDecided(name);
    if ((await offer) === 'updating') {
      // The phone keeps an app that closes: whoever comes back without the newer version starts anew.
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
