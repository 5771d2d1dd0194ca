import { createStore } from 'zustand/vanilla';
import type { Answer } from '#/services/call';

/** What an answer of a queue's server means; each caller translates its own server's words. */
export type QueueAnswer<Data> =
  | { step: 'waiting'; position?: number; data: Data }
  | { step: 'released'; position?: number; data: Data }
  | { step: 'refused'; cod?: string; data?: Data }
  /** No answer, or a server's failure: the place is still held, and is asked for again. */
  | { step: 'silent'; answer: Answer }
  /** An answer that says nothing known. */
  | { step: 'odd'; answer: Answer };

export type QueueState<Data> = {
  /** `lost`: too many answers that said nothing; the place may still be held. `left`: given back or used. */
  step: 'entering' | 'waiting' | 'released' | 'refused' | 'lost' | 'left';
  position?: number;
  /** Why it was refused. */
  cod?: string;
  /** What the server last said of the place. */
  data?: Data;
  /** When it said so, in milliseconds. */
  heardAt?: number;
  /** Nobody was there to hear all that happened between this answer and the one before. */
  wasAway?: boolean;
  /** Odd answers in a row. */
  odd: number;
};

const entering = { step: 'entering', odd: 0 } as const;

const waits = ({ step }: QueueState<unknown>) => step === 'entering' || step === 'waiting';

/** How a place stands after an answer. */
function after<Data>(
  state: QueueState<Data>,
  heard: QueueAnswer<Data>,
  mostOdd: number,
  wasAway: boolean,
): QueueState<Data> {
  // An answer that comes after the waiting has ended changes nothing.
  if (!waits(state) || heard.step === 'silent') return state;
  if (heard.step === 'odd') {
    // Without a place yet, `enter` tells its caller.
    if (state.step === 'entering') return state;
    const odd = state.odd + 1;
    return { ...state, odd, step: odd >= mostOdd ? 'lost' : 'waiting' };
  }
  return { ...heard, data: heard.data ?? state.data, heardAt: Date.now(), odd: 0, wasAway };
}

/** So long without an answer, a turn may have come and passed. */
const SHORTEST_TURN = 60_000;

type QueueOptions<Data> = {
  enter: () => Promise<QueueAnswer<Data>>;
  /** How the place stands. */
  poll: () => Promise<QueueAnswer<Data>>;
  /** Gives the place back. */
  leave: () => Promise<Answer>;
  /** Milliseconds from an answer to the next question; never less than a second. */
  interval: () => number;
  /** How many odd answers in a row end the waiting. */
  mostOdd?: () => number;
};

/**
 * A place in a virtual queue, from the entry until it is given back or used. It outlives the waiting screen: the
 * screens behind it hold the same place. One request at a time.
 */
export function queuePlace<Data>(options: QueueOptions<Data>) {
  const store = createStore<QueueState<Data>>(() => entering);
  let asking = false;
  /** Entering got no answer, so the server may hold a place for this person. */
  let unheard = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let watched = false;
  /** Whether the watching was interrupted since the last answer. After a restart of the app it was. */
  let away = true;

  async function ask(question: () => Promise<QueueAnswer<Data>>) {
    if (asking) return;
    asking = true;
    clearTimeout(timer);
    const { heardAt = 0 } = store.getState();
    const wasAway = away || Date.now() - heardAt > SHORTEST_TURN;
    away = false;
    const heard = await question();
    asking = false;
    if ('answer' in heard) away ||= wasAway;
    const mostOdd = Math.max(1, options.mostOdd?.() ?? Number.POSITIVE_INFINITY);
    store.setState((state) => after(state, heard, mostOdd, wasAway), true);
    // With an expired access every further question would be refused too.
    const isExpired = 'answer' in heard && heard.answer.kind === 'refused' && !!heard.answer.expired;
    if (watched && waits(store.getState()) && !isExpired)
      timer = setTimeout(poll, Math.max(1000, options.interval()));
    return heard;
  }
  const poll = () => {
    if (waits(store.getState())) ask(options.poll);
  };
  /** What was waited for is done: the place is gone, and there is nothing to give back. */
  const used = () => {
    clearTimeout(timer);
    store.setState({ step: 'left' });
  };

  return {
    store,
    /**
     * Takes a place, and gives what the server says of it. After an entry without an answer it is asked first how the
     * place stands, now and before another one is taken.
     */
    enter: async () => {
      const held = unheard ? await ask(options.poll) : undefined;
      if (held && held.step !== 'odd') return held;
      const heard = await ask(options.enter);
      unheard = heard?.step === 'silent';
      return unheard ? ask(options.poll) : heard;
    },
    /** Asks how the place stands, at once and then again and again, until the returned function is called. */
    watch: () => {
      watched = true;
      poll();
      return () => {
        watched = false;
        away = true;
        clearTimeout(timer);
      };
    },
    /** Goes on waiting in a place that seemed lost. */
    tryAgain: () => {
      store.setState(({ heardAt }) => ({ step: heardAt ? 'waiting' : 'entering', odd: 0 }));
      poll();
    },
    /** Gives the place back, once. Nothing is sent for a place that was used or given back before. */
    leave: async (): Promise<Answer | undefined> => {
      if (store.getState().step === 'left') return;
      used();
      return options.leave();
    },
    used,
  };
}

export type QueuePlace<Data> = ReturnType<typeof queuePlace<Data>>;
