import { useEffect, useState } from 'react';
import { createStore } from 'zustand/vanilla';

export type Deadline = {
  /** Milliseconds since 1970. */
  endsAt: number;
  /** How often more time may still be had. */
  extensionsLeft: number;
  /** Milliseconds that each extension adds. */
  extension: number;
  /** From so many milliseconds before the end on, little time is left. */
  warning: number;
};

/**
 * One deadline for several screens, read from the clock: it goes on while the phone sleeps. What is done within it
 * begins it once, and stops it when it is done or given up.
 */
export function sessionClock() {
  const store = createStore<Deadline | null>(() => null);
  return {
    store,
    start: ({
      extensionsLeft = 0,
      extension = 0,
      warning = 0,
      endsAt,
    }: Partial<Deadline> & { endsAt: number }) =>
      store.setState({ endsAt, extensionsLeft, extension, warning }, true),
    extend: () =>
      store.setState((deadline) =>
        deadline && deadline.extensionsLeft > 0
          ? {
              ...deadline,
              endsAt: deadline.endsAt + deadline.extension,
              extensionsLeft: deadline.extensionsLeft - 1,
            }
          : deadline,
      ),
    stop: () => store.setState(null, true),
  };
}

export type SessionClock = ReturnType<typeof sessionClock>;

const secondsUntil = (endsAt = 0) => Math.max(0, Math.ceil((endsAt - Date.now()) / 1000));

/** The whole seconds until a moment, and never less than 0; drawn anew with each of them. */
export function useSecondsUntil(endsAt: number | undefined) {
  const [seconds, setSeconds] = useState(() => secondsUntil(endsAt));
  useEffect(() => {
    const look = () => {
      const left = secondsUntil(endsAt);
      setSeconds(left);
      if (!left) clearInterval(timer);
    };
    const timer = setInterval(look, 250);
    look();
    return () => clearInterval(timer);
  }, [endsAt]);
  return seconds;
}

const twoDigits = (count: number) => String(count).padStart(2, '0');

/** "2:05", "00:45", each with its `unit`; from an hour on "23 h 59 min". */
export function remaining(seconds: number, unit = '') {
  const minutes = Math.floor(seconds / 60);
  return minutes < 60
    ? `${minutes || '00'}:${twoDigits(seconds % 60)}${unit}`
    : `${Math.floor(minutes / 60)} h ${twoDigits(minutes % 60)} min`;
}
