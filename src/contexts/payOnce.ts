import { useEffect } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { ON_ITS_WAY } from '#/contexts/changeOnce';
import { RealmHelper } from '#/database/RealmHelper';
import { personKey, SchemaType } from '#/database/schemas';
import { type Answer, wasNotDone } from '#/services/call';
import { on } from '#/utils/events';

/**
 * How a payment went. `notSent` and `refused`: nothing was paid. `unknown`: nobody can say yet, so nothing more may be
 * paid.
 */
export type Outcome<Paid> =
  | { step: 'paid'; paid: Paid }
  | { step: 'refused'; cod?: string }
  /** `answer` tells why. */
  | { step: 'notSent'; answer?: Answer }
  | { step: 'unknown' };

/** A payment from its sending until the server has said how it went. */
type Sent<Facts> = {
  kind: string;
  person: string;
  facts: Facts;
  at: number;
  heard?: boolean;
  cod?: string;
};

type Options<Facts, Paid> = {
  kind: string;
  /** What an answer says of the payment; nothing when it leaves that open. */
  judge: (answer: Answer<Paid>, facts: Facts) => 'paid' | 'refused' | undefined;
  /** Asks how things stand: the answer that the payment should have had, or none for an unanswered question. */
  find: (facts: Facts) => Promise<Answer<Paid> | 'notPaid' | undefined>;
};

/** So long a payment of which nobody can say anything keeps others from being made. */
const AN_HOUR = 3_600_000;

const isYoung = ({ at }: Sent<unknown>, age: number) => Math.abs(Date.now() - at) < age;

/** Whose payments are made here; nobody's once the session has ended. */
async function personHere() {
  const session = await RealmHelper.getSession();
  return session && personKey(session);
}

/** Gateways that gave up waiting; behind them the payment may go on. */
const isUnheard = (answer: Answer) =>
  answer.kind === 'noAnswer' || (answer.kind === 'refused' && [502, 504].includes(answer.status));

const codeOf = (answer: Answer): string | undefined =>
  answer.kind === 'noAnswer' ? undefined : answer.data?.cod;

/**
 * Payments of one kind, one at a time. An answer that leaves open whether the money was taken is settled by asking how
 * things stand; until the server has said that, nothing else is sent, also after the app was closed or the person has
 * logged out and in again. What is kept for that is encrypted, and nothing to others who log in here.
 */
export function payOnce<Facts extends object, Paid extends object>({
  kind,
  judge,
  find,
}: Options<Facts, Paid>) {
  // Beside the stored one: a browser may refuse its storage.
  const store = createStore<Sent<Facts> | null>(() => null);
  on('sessionEnded', () => store.setState(null, true));

  /** What is stored beside this person's own, as long as it is of use to anybody. */
  const others = (all: Sent<Facts>[], { person }: Sent<Facts>) =>
    all.filter((one) => isYoung(one, AN_HOUR) && !(one.kind === kind && one.person === person));

  const keep = async (sent: Sent<Facts>) => {
    store.setState(sent, true);
    await RealmHelper.changeList<Sent<Facts>>(SchemaType.openPayment, (all) => [...others(all, sent), sent]);
  };
  const forget = async (sent: Sent<Facts>) => {
    // In this order, or an `open()` meanwhile would find it again.
    await RealmHelper.changeList<Sent<Facts>>(SchemaType.openPayment, (all) => others(all, sent));
    store.setState(null, true);
  };

  /** What is still open, also from before the app was closed or the person has logged out. */
  const open = async () => {
    const person = await personHere();
    const isOwn = (one: Sent<Facts> | null) =>
      one?.kind === kind && one.person === person && isYoung(one, AN_HOUR);
    if (!isOwn(store.getState())) {
      const stored = await RealmHelper.getList<Sent<Facts>>(SchemaType.openPayment);
      // What was sent meanwhile comes first.
      store.setState([store.getState(), ...stored].find(isOwn) ?? null, true);
    }
    return store.getState();
  };

  const outcomeOf = (answer: Answer<Paid>, facts: Facts): Outcome<Paid> => {
    const step = judge(answer, facts);
    if (step === 'paid' && answer.kind === 'accepted') return { step, paid: answer.data };
    return step === 'refused' ? { step, cod: codeOf(answer) } : { step: 'unknown' };
  };

  async function look(): Promise<Outcome<Paid>> {
    const sent = await open();
    if (!sent) return { step: 'unknown' };
    const mayStillCome = !sent.heard && isYoung(sent, ON_ITS_WAY);
    const found = await find(sent.facts);
    if (!found || (found === 'notPaid' && mayStillCome)) return { step: 'unknown' };
    const outcome: Outcome<Paid> =
      found === 'notPaid' ? { step: 'refused', cod: sent.cod } : outcomeOf(found, sent.facts);
    if (outcome.step !== 'unknown') await forget(sent);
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
      const person = await personHere();
      if (!facts || !person) return { step: 'notSent' };
      const sent = { kind, person, facts, at: Date.now() };
      await keep(sent);
      const answer = await send();
      // The session has ended: the next one asks what became of it.
      if (store.getState() !== sent) return { step: 'unknown' };
      if (wasNotDone(answer)) {
        await forget(sent);
        return { step: 'notSent', answer };
      }
      const outcome = outcomeOf(answer, facts);
      if (outcome.step === 'unknown') {
        await keep({ ...sent, heard: !isUnheard(answer), cod: codeOf(answer) });
        return settle();
      }
      await forget(sent);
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
