import { useEffect, useEffectEvent } from 'react';
import { Opening } from '#/screens/Splash/Opening';
import { offerUpdate } from '#/screens/Splash/offerUpdate';
import { rememberBrightness, whereToStart } from '#/screens/Splash/start';
import { startUpLoads } from '#/store/actions';
import { dispatch } from '#/store/store';

/** How long the picture stays once it is known where the start leads. */
const WAIT = 2000;

type Props = {
  /** The name of the screen that this start leads to. */
  onDecided: (name: string) => void;
  /** The picture has stood long enough. */
  onOpen: () => void;
};

/** The first thing of every start. */
export default function Splash({ onDecided, onOpen }: Props) {
  const decide = useEffectEvent(async (signal: AbortSignal) => {
    if ((await offerUpdate()) === 'updating') return;
    onDecided(await whereToStart());
    const timer = setTimeout(onOpen, WAIT);
    signal.addEventListener('abort', () => clearTimeout(timer));
  });

  useEffect(() => {
    const controller = new AbortController();
    for (const load of startUpLoads) dispatch(load());
    rememberBrightness();
    decide(controller.signal);
    return () => controller.abort();
  }, []);

  return <Opening />;
}
