import { type Code, codes } from './member/codes.ts';
import { family } from './member/family.ts';
import { identification } from './member/identification.ts';
import { logIn } from './member/logIn.ts';
import { notifications } from './member/notifications.ts';
import { passwords } from './member/passwords.ts';
import { type Proof, questions } from './member/questions.ts';
import { terms } from './member/terms.ts';
import { visibility } from './member/visibility.ts';
import { visitors } from './member/visitors.ts';
import type { State } from './state.ts';
import type { Token } from './tokens.ts';

declare module './state.ts' {
  interface State {
    member: {
      tokens: Token[];
      codes: Code[];
      /** Who answered their security questions, on which device. */
      proofs: Proof[];
      /** Who accepted the terms of use, by CPF, and whether a token proved who that was. */
      accepted: { cpf: string; isProved: boolean }[];
      /** How often in a row they were answered wrongly, by credential. */
      wrongAnswers: Record<number, number>;
      /** Photos sent since the first, by credential: what was cut out, and the whole one if it was sent too. */
      photos: Record<number, { foto: string; whole?: string; at: number }>;
      /** Pairs "viewer-seen": the viewer does not see the other one's credential. */
      hidden: string[];
      /** When the newest notification was sent, and which ones somebody has read, by CPF. */
      notifiedAt: number;
      read: Record<string, number[]>;
      nextVisitor: number;
    };
  }
}

export const seedMember = (now: Date): State['member'] => ({
  tokens: [],
  codes: [],
  proofs: [],
  accepted: [],
  wrongAnswers: {},
  photos: {},
  hidden: ['600005-600006', '123457-123458'],
  notifiedAt: now.getTime() - 2 * 60 * 60_000,
  read: {},
  nextVisitor: 9100,
});

/** The member API: who somebody is, and what belongs to the family group. */
export const member = [
  ...identification,
  ...logIn,
  ...codes,
  ...questions,
  ...passwords,
  ...terms,
  ...visitors,
  ...family,
  ...visibility,
  ...notifications,
];
