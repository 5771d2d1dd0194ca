import { setStringAsync } from 'expo-clipboard';

/** Keeps a text to be pasted elsewhere. Gives false where that is not allowed. */
export const copyText = (text: string): Promise<boolean> => setStringAsync(text).catch(() => false);
