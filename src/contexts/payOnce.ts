import { useEffect } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { keyValue } from '#/platform/keyValue';
import type { Answer } from '#/services/call';
import { on } from '#/utils/events';
import { keyStorage, type StorageKey } from '#/utils/keyStorage';

/**
 * How a payment went. `notSent` and `refused`: nothing was paid. `unknown`: nobody can say yet, so nothing more may be
 * paid.
 */
export type Outcome<Paid> =
  { step: 'paid'; paid: Paid } | { step: 'refused'; cod?: string } | { step: 'notSent' | 'unknown' };

/** A payment from its sending until the server has said how it went. */
type Sent<Facts> = { facts: Facts; at: number; heard?: boolean; cod?: string };

type Options<Facts, Paid> = {
  key: StorageKey;
  /** What an answer says of the payment; nothing when it leaves that open. */
  judge: (answer: Answer<Paid>, facts: Facts) => 'paid' | 'refused' | undefined;
  /** Asks how things stand: the answer that the payment should have had, or none for an unanswered question. */
  find: (facts: Facts) => Promise<Answer<Paid> | 'notPaid' | undefined>;
};

/** So long a request that got no answer may still be on its way. */
const ON_ITS_WAY = 60_000;

/** Gateways that gave up waiting; behind them the payment may go on. */
const isUnheard = (answer: Answer) =>
  answer.kind === 'noAnswer' || (answer.kind === 'refused' && [502, 504].includes(answer.status));

const codeOf = (answer: Answer): string | undefined =>
  answer.kind === 'noAnswer' ? undefined : answer.data?.cod;

/**
 * Payments of one kind, one at a time. An answer that leaves open whether the money was taken is settled by asking how
 * things stand; until the server has said that, nothing else is sent, also after the app was closed and opened again.
 */
export function payOnce<Facts extends object, Paid extends object>({
  key,
  judge,
  find,
}: Options<Facts, Paid>) {
  // Beside the stored one: a browser may refuse its storage.
  const store = createStore<Sent<Facts> | null>(() => null);
  const hold = async (sent: Sent<Facts> | null) => {
    store.setState(sent, true);
    await (sent ? keyValue.set(keyStorage[key], JSON.stringify(sent)) : keyValue.remove(keyStorage[key]));
  };
  on('sessionEnded', () => store.setState(null, true));

  /** What is still open, also from before the app was closed. */
  const open = async () => {
    if (store.getState()) return store.getState();
    try {
      const sent = JSON.parse((await keyValue.get(keyStorage[key])) || 'null');
      if (sent?.facts) store.setState(sent, true);
    } catch {}
    return store.getState();
  };

  const outcomeOf = (answer: Answer<Paid>, facts: Facts): Outcome<Paid> => {
    const step = judge(answer, facts);
    if (step === 'paid' && answer.kind === 'accepted') return { step, paid: answer.data };
    return step === 'refused' ? { step, cod: codeOf(answer) } : { step: 'unknown' };
  };

  async function look(): Promise<Outcome<Paid>> {
    const sent = await open();
    if (!sent) return { step: 'refused' };
    const mayStillCome = !sent.heard && Math.abs(Date.now() - sent.at) < ON_ITS_WAY;
    const found = await find(sent.facts);
    if (!found || (found === 'notPaid' && mayStillCome)) return { step: 'unknown' };
    const outcome: Outcome<Paid> =
      found === 'notPaid' ? { step: 'refused', cod: sent.cod } : outcomeOf(found, sent.facts);
    if (outcome.step !== 'unknown') await hold(null);
    return outcome;
  }
  let looking: Promise<Outcome<Paid>> | undefined;
  const settle = () => {
    looking ??= look().finally(() => {
      looking = undefined;
    });
    return looking;
  };

  return {
    store,
    open,
    /** Asks what became of the payment that is still open. */
    settle,
    /** `facts` are what it takes to find the payment again; without them nothing is sent. */
    pay: async (facts: Facts | undefined, send: () => Promise<Answer<Paid>>): Promise<Outcome<Paid>> => {
      if (await open()) return { step: 'unknown' };
      if (!facts) return { step: 'notSent' };
      const sent = { facts, at: Date.now() };
      await hold(sent);
      const answer = await send();
      // With the session its payments are forgotten too.
      if (!store.getState()) return { step: 'unknown' };
      const outcome = outcomeOf(answer, facts);
      if (outcome.step === 'unknown') {
        await hold({ ...sent, heard: !isUnheard(answer), cod: codeOf(answer) });
        return settle();
      }
      await hold(null);
      return outcome;
    },
  };
}

/** What a form needs of them beside the sending. */
export type Payments<Paid extends object> = Pick<
  ReturnType<typeof payOnce<any, Paid>>,
  'store' | 'open' | 'settle'
>;

/** Whether a payment is still open. */
export function useOpenPayment({ store, open }: Payments<any>) {
  useEffect(() => {
    open();
  }, [open]);
  return !!useStore(store);
}
