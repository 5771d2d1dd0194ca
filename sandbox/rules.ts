import { Reply } from './frame.ts';

/** What the next matching requests get in place of the normal answer. */
export type Rule = {
  api?: string;
  method?: string;
  /** A regular expression on the path below the prefix. */
  path?: string;
  /** How many requests; all of them when absent. */
  times?: number;
  /** Alone it only delays the normal answer. */
  delayMs?: number;
  status?: number;
  body?: unknown;
  html?: string;
  /** Closes the connection. */
  drop?: boolean;
};

/** The connection ends without an answer, as a failed `fetch` does. */
export class Dropped extends TypeError {}

export async function applyRules(rules: Rule[], method: string, api: string, path: string) {
  const rule = rules.find(
    (one) =>
      (one.times ?? 1) > 0 &&
      (one.api ?? api) === api &&
      (one.method ?? method) === method &&
      new RegExp(one.path ?? '').test(path),
  );
  if (!rule) return undefined;
  if (rule.times !== undefined) rule.times -= 1;

  const { delayMs, drop, html, status, body } = rule;
  if (delayMs) await new Promise((resolve) => setTimeout(resolve, delayMs));
  if (drop) throw new Dropped('The connection was dropped by a rule');
  if (html !== undefined) return new Reply(status ?? 200, html, 'text/html; charset=utf-8');
  if (status !== undefined || body !== undefined) return new Reply(status ?? 200, body);
  return undefined;
}
