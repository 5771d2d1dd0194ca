import { useSyncExternalStore } from 'react';
import { View } from 'react-native';
import type { AboveKeyboard as Native } from './AboveKeyboard';

const sight = window.visualViewport;

/** In less height a dialog's buttons leave no room for its field. */
const LEAST = 350;

const onKeyboard = (listener: (event: Event) => void) => {
  sight?.addEventListener('resize', listener);
  sight?.addEventListener('scroll', listener);
  return () => {
    sight?.removeEventListener('resize', listener);
    sight?.removeEventListener('scroll', listener);
  };
};

/**
 * How much of the page's lower end lies under the keyboard. It changes with the keyboard, not with the focus: a tap on a
 * button first takes that from the field, and the button must not move away meanwhile.
 */
let covered = 0;
let settled = 0;

onKeyboard(({ type }) => {
  const isResized = type === 'resize';
  if (isResized) clearTimeout(settled);
  covered = 0;
  const field = document.activeElement;
  // Whoever has enlarged the page moves it about.
  if (sight!.scale !== 1 || !field?.matches('input, textarea')) return;
  const height = document.documentElement.clientHeight;
  covered = Math.min(Math.floor(height - sight!.offsetTop - sight!.height), height - LEAST);
  // With the border around it.
  const show = () => field.parentElement?.scrollIntoView({ block: 'nearest' });
  // Whoever moves the page looks for something else.
  if (covered > 0 && isResized) settled = window.setTimeout(show, 100);
});

/** Most browsers on phones lay the keyboard over the page. The others make the page smaller. */
export const AboveKeyboard: typeof Native = ({ under = 0, style, ...view }) => {
  const keyboard = useSyncExternalStore(onKeyboard, () => covered);
  return <View {...view} style={[style, { paddingBottom: Math.max(keyboard - under, 0) }]} />;
};
