import { suggestionRules } from '#/utils/validations';
import type { newPassword as native } from './newPassword';

export const newPassword: typeof native = {
  // `TextInput` hands on no attribute that it doesn't know.
  ref: (frame: HTMLElement | null) =>
    frame?.querySelector('input')?.setAttribute('passwordrules', suggestionRules),
};
