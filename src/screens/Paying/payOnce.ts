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

/** What became of a payment. */
export type PaymentOutcome<Paid> =
  | { step: 'paid'; paid: Paid }
  /** Nothing was paid. */
  | { step: 'refused'; cod?: string }
  /** Nothing was paid. `answer` or `why` tells the reason. */
  | { step: 'notSent'; answer?: Answer; why?: Partial<DialogContent> }
  /** No sign of it for a minute. A slow bank may still confirm it, but the person may pay something else. */
  | { step: 'unconfirmed' }
  /** Not known yet: until then the person can't pay anything else. */
  | { step: 'unknown' };

/** A payment that was sent, as it is stored until its outcome is known. */
type Sent<Facts> = {
  kind: string;
  person: string;
  facts: Facts;
  at: number;
  /** Until then the server may still make the payment, even if it is not there yet. */
  until: number;
  /** Its answer did not come, or did not say what became of it: the server has to be asked. */
  isLeft?: true;
  /** Its outcome is `unconfirmed`: it blocks no other payment, but is still looked for. */
  isUnconfirmed?: true;
  cod?: string;
};

/** How long an answer is waited for. */
const PATIENCE = 30_000;

type Options<Facts, Paid> = {
  kind: string;
  /** What an answer says of the payment; nothing if it leaves that open. */
  judge: (answer: Answer<Paid>, facts: Facts) => 'paid' | 'refused' | undefined;
  /**
   * Looks for the payment, which was sent `at` that time, and gives the answer that it should have had; nothing if the
   * server does not answer.
   */
  find: (facts: Facts, at: number) => Promise<Answer<Paid> | 'notPaid' | undefined>;
};

/** Who is logged in; nobody once the session has ended. */
async function personHere() {
  const session = await RealmHelper.getSession();
  return session && personKey(session);
}

/** No answer, or one of a gateway that gave up waiting: behind it the payment may still be made. */
const isUnheard = (answer: Answer) =>
  answer.kind === 'noAnswer' || (answer.kind === 'refused' && [502, 504].includes(answer.status));

/**
 * Sends payments of one kind, one at a time. If an answer leaves open whether the money was taken, the server is asked
 * for the payment. Until it is found, or has not shown for a minute, the person can pay nothing else of this kind, also
 * after a restart or a new log-in. Each person's payment is stored for that, encrypted.
 */
export function payOnce<Facts extends object, Paid extends object>({
  kind,
  judge,
  find,
}: Options<Facts, Paid>) {
  const store = createStore<Sent<Facts> | null>(() => null);
  on('sessionEnded', () => store.setState(null, true));
  /** The same payment in memory: a browser may refuse to store it. */
  let sentHere: Sent<Facts> | undefined;

  /** All stored payments but this person's of this kind. */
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
   * The payment whose outcome is not known. It may have been sent from another page of the browser, or before a restart
   * or a log-out, so it is read from the store again.
   */
  const held = async () => {
    const person = await personHere();
    const isOwn = (one: Sent<Facts>) => one.kind === kind && one.person === person && isYoung(one);
    const isHeld = () => !!sentHere && store.getState() === sentHere && isOwn(sentHere);
    if (!isHeld()) {
      const found = (await RealmHelper.getList<Sent<Facts>>(SchemaType.openPayment)).find(isOwn);
      // A payment may have been sent while the store was read: that one counts.
      if (!isHeld()) store.setState(found ? { ...found, isLeft: true } : null, true);
    }
    return store.getState();
  };
  /** The same, if it keeps the person from paying anything else. */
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
    const found = await find(sent.facts, sent.at);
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
    /** Asks the server what became of the payment. */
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
      // The session has ended. After the next log-in the server is asked.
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

/** What the payment form needs to know of them; sending is the caller's part. */
export type Payments<Paid extends object> = Pick<
  ReturnType<typeof payOnce<any, Paid>>,
  'store' | 'open' | 'settle'
>;

/** Whether a payment's outcome has to be asked for before anything else is paid. */
export function useOpenPayment({ store, open }: Payments<any>) {
  useEffect(() => {
    open();
    return onForeground(open);
  }, [open]);
  return useStore(store, (sent) => !!sent?.isLeft && !sent.isUnconfirmed);
}
