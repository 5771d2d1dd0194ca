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
  /** Odd answers in a row. */
  odd: number;
};

type Event<Data> = { heard: QueueAnswer<Data>; at: number; mostOdd: number } | 'leave' | 'again';

export const entering = { step: 'entering', odd: 0 } as const;

function queueReducer<Data>(state: QueueState<Data>, event: Event<Data>): QueueState<Data> {
  if (event === 'again') return { ...state, step: state.heardAt ? 'waiting' : 'entering', odd: 0 };
  if (event === 'leave') return { ...state, step: 'left' };
  const { heard, at, mostOdd } = event;
  // What was on its way when the place was given back, or was settled already, changes nothing.
  if (state.step !== 'entering' && state.step !== 'waiting') return state;
  if (heard.step === 'silent') return state;
  if (heard.step === 'odd') {
    // Whoever has no place yet hears it from `enter`.
    if (state.step === 'entering') return state;
    const odd = state.odd + 1;
    return { ...state, odd, step: odd >= mostOdd ? 'lost' : 'waiting' };
  }
  const { step, data = state.data } = heard;
  const position = 'position' in heard ? heard.position : undefined;
  return { step, data, position, cod: 'cod' in heard ? heard.cod : undefined, heardAt: at, odd: 0 };
}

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
  const send = (event: Event<Data>) => store.setState((state) => queueReducer(state, event), true);
  let asking = false;
  /** An entry got no answer, so the place may be held. */
  let unheard = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let watched = false;

  const waits = () => ['entering', 'waiting'].includes(store.getState().step);

  async function ask(question: () => Promise<QueueAnswer<Data>>) {
    if (asking) return;
    asking = true;
    clearTimeout(timer);
    const heard = await question();
    asking = false;
    send({ heard, at: Date.now(), mostOdd: Math.max(1, options.mostOdd?.() ?? Number.POSITIVE_INFINITY) });
    // Whose access has expired hears nothing more from any server.
    const isExpired = 'answer' in heard && heard.answer.kind === 'refused' && !!heard.answer.expired;
    if (watched && waits() && !isExpired) timer = setTimeout(poll, Math.max(1000, options.interval()));
    return heard;
  }
  const poll = () => {
    if (waits()) ask(options.poll);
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
        clearTimeout(timer);
      };
    },
    /** Goes on waiting in a place that seemed lost. */
    tryAgain: () => {
      send('again');
      poll();
    },
    /** Gives the place back, once. Nothing is sent for a place that was used or given back before. */
    leave: async (): Promise<Answer | undefined> => {
      if (store.getState().step === 'left') return;
      clearTimeout(timer);
      send('leave');
      return options.leave();
    },
    /** What was waited for is done: the place is gone, and there is nothing to give back. */
    used: () => {
      clearTimeout(timer);
      send('leave');
    },
  };
}

export type QueuePlace<Data> = ReturnType<typeof queuePlace<Data>>;
