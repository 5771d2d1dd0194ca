import { create } from 'zustand';
import { on } from '#/utils/events';

type Steps = {
  /** A verified change of contacts: the answer of the check, and the contacts that it holds for. */
  validationContact: {
    response: object;
    userDataChanged: { email?: string; telefones?: { numero?: string }[] };
  } | null;
};

const initial: Steps = { validationContact: null };

/** What the check of new contacts hands to the screen that asked for it. */
export const useSteps = create<Steps>(() => initial);

on('sessionEnded', () => useSteps.setState(initial, true));
