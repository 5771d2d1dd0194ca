import { useEffect } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { ON_ITS_WAY } from '#/contexts/changeOnce';
import { isYoung } from '#/contexts/openPayments';
import { RealmHelper } from '#/database/RealmHelper';
import { personKey, SchemaType } from '#/database/schemas';
import { onForeground } from '#/platform/appState';
import { type Answer, codeOf, wasNotDone } from '#/services/call';
import { noticeChange } from '#/services/query';
import type { DialogContent } from '#/utils/dialogContent';
import { on } from '#/utils/events';

/**
 * How a payment went. `notSent` and `refused`: nothing was paid. `unknown`: nobody can say yet, so nothing more may be
 * paid.
 */
export type PaymentOutcome<Paid> =
  | { step: 'paid'; paid: Paid }
  | { step: 'refused'; cod?: string }
  /** `answer` tells why, or `why` does. */
  | { step: 'notSent'; answer?: Answer; why?: Partial<DialogContent> }
  /** No confirmation has come in time. A slow bank may still send one, but nothing else waits for that. */
  | { step: 'unconfirmed' }
  | { step: 'unknown' };

/** A payment from its sending until the server has said how it went. */
type Sent<Facts> = {
  kind: string;
  person: string;
  facts: Facts;
  at: number;
  /** Until then it may still be made, whoever has given up waiting for its answer. */
  until: number;
  /** Nobody waits for its answer any more. */
  isLeft?: true;
  /** It keeps nothing else from being paid any more, and is looked for once again. */
  isUnconfirmed?: true;
  cod?: string;
};

/** So long its answer is waited for. */
const PATIENCE = 30_000;

type Options<Facts, Paid> = {
  kind: string;
  /** What an answer says of the payment; nothing when it leaves that open. */
  judge: (answer: Answer<Paid>, facts: Facts) => 'paid' | 'refused' | undefined;
  /** Asks how things stand: the answer that the payment should have had, or none for an unanswered question. */
  find: (facts: Facts) => Promise<Answer<Paid> | 'notPaid' | undefined>;
};

/** Whose payments are made here; nobody's once the session has ended. */
async function personHere() {
  const session = await RealmHelper.getSession();
  return session && personKey(session);
}

/** Gateways that gave up waiting; behind them the payment may go on. */
const isUnheard = (answer: Answer) =>
  answer.kind === 'noAnswer' || (answer.kind === 'refused' && [502, 504].includes(answer.status));

/**
 * Payments of one kind, one at a time. An answer that leaves open whether the money was taken is settled by asking how
 * things stand. Until the server has said that, or shown no sign of the payment for a minute, nothing else is sent, also
 * after the app was closed or the person has logged out and in again. What is kept for that is encrypted, and nothing to
 * others who log in here.
 */
export function payOnce<Facts extends object, Paid extends object>({
  kind,
  judge,
  find,
}: Options<Facts, Paid>) {
  const store = createStore<Sent<Facts> | null>(() => null);
  on('sessionEnded', () => store.setState(null, true));
  /** Held beside the stored one: a browser may refuse its storage. */
  let sentHere: Sent<Facts> | undefined;

  /** What is stored beside this person's own. */
  const others = (all: Sent<Facts>[], { person }: Sent<Facts>) =>
    all.filter((one) => one.kind !== kind || one.person !== person);

  const keep = async (sent: Sent<Facts>) => {
    sentHere = sent;
    store.setState(sent, true);
    await RealmHelper.changeList<Sent<Facts>>(SchemaType.openPayment, (all) => [...others(all, sent), sent]);
  };
  const forget = async (sent: Sent<Facts>) => {
    // In this order, or a `held()` meanwhile would find it again.
    await RealmHelper.changeList<Sent<Facts>>(SchemaType.openPayment, (all) => others(all, sent));
    store.setState(null, true);
  };

  /**
   * What is still open, also from another page, or from before the app was closed or the person has logged out. Whoever
   * has sent it may have heard of it since.
   */
  const held = async () => {
    const person = await personHere();
    const isOwn = (one: Sent<Facts>) => one.kind === kind && one.person === person && isYoung(one);
    const isHeld = () => !!sentHere && store.getState() === sentHere && isOwn(sentHere);
    if (!isHeld()) {
      const found = (await RealmHelper.getList<Sent<Facts>>(SchemaType.openPayment)).find(isOwn);
      // What was sent meanwhile comes first.
      if (!isHeld()) store.setState(found ? { ...found, isLeft: true } : null, true);
    }
    return store.getState();
  };
  /** The same, as long as nothing else may be paid. */
  const open = async () => {
    const sent = await held();
    return sent?.isUnconfirmed ? null : sent;
  };

  const outcomeOf = (answer: Answer<Paid>, facts: Facts): PaymentOutcome<Paid> => {
    const step = judge(answer, facts);
    if (step === 'paid' && answer.kind === 'accepted') return { step, paid: answer.data };
    return step === 'refused' ? { step, cod: codeOf(answer) } : { step: 'unknown' };
  };

  async function look(): Promise<PaymentOutcome<Paid>> {
    const sent = await held();
    if (!sent?.isLeft) return { step: 'unknown' };
    const mayStillCome = Date.now() < sent.until;
    const found = await find(sent.facts);
    if (!found || (found === 'notPaid' && mayStillCome)) return { step: 'unknown' };
    if (found === 'notPaid' && sent.until && !sent.isUnconfirmed) {
      await keep({ ...sent, isUnconfirmed: true });
      return { step: 'unconfirmed' };
    }
    const outcome: PaymentOutcome<Paid> =
      found === 'notPaid' ? { step: 'refused', cod: sent.cod } : outcomeOf(found, sent.facts);
    if (outcome.step !== 'unknown') await forget(sent);
    return outcome;
  }
  let looking: Promise<PaymentOutcome<Paid>> | undefined;
  const settle = () => {
    looking ??= look().finally(() => {
      looking = undefined;
    });
    return looking;
  };

  return {
    store,
    held,
    open,
    /** Asks what became of the payment that is still open. */
    settle,
    /** `facts` are what it takes to find the payment again. */
    pay: async (facts: Facts, send: () => Promise<Answer<Paid>>): Promise<PaymentOutcome<Paid>> => {
      if (await open()) return { step: 'unknown' };
      const person = await personHere();
      if (!person) return { step: 'notSent' };
      const at = Date.now();
      const sent = { kind, person, facts, at, until: at + PATIENCE + ON_ITS_WAY };
      await keep(sent);
      const answer = await send();
      noticeChange();
      // The session has ended: the next one asks what became of it.
      if (store.getState() !== sent) return { step: 'unknown' };
      if (wasNotDone(answer)) {
        await forget(sent);
        return { step: 'notSent', answer };
      }
      const outcome = outcomeOf(answer, facts);
      if (outcome.step === 'unknown') {
        const until = isUnheard(answer) ? Date.now() + ON_ITS_WAY : 0;
        await keep({ ...sent, until, isLeft: true, cod: codeOf(answer) });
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

/** Whether nobody knows yet what became of a payment. One that is being sent from here is waited for. */
export function useOpenPayment({ store, open }: Payments<any>) {
  useEffect(() => {
    open();
    return onForeground(open);
  }, [open]);
  return useStore(store, (sent) => !!sent?.isLeft && !sent.isUnconfirmed);
}
