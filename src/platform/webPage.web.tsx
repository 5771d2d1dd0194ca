import type { WebPage as native } from './webPage';

/** Most pages refuse to stand inside another one, and nothing tells that they did. */
export const WebPage: typeof native = ({ children }) => children;
