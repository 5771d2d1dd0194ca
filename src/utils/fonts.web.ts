import type { fonts as native } from './fonts';

/** A browser writes in its own letters until these have come. */
export const fonts: typeof native = {
  MuliBold: 'Mulish_700Bold, sans-serif',
  MuliRegular: 'Mulish_400Regular, sans-serif',
};
