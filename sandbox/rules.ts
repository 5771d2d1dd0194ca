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
  /** Closes the connection before the request is dealt with. */
  drop?: boolean;
  /** Deals with the request and loses the answer on its way. */
  lost?: boolean;
};

/** The connection ends without an answer, as a failed `fetch` does. */
export class Dropped extends TypeError {}

/** The request was dealt with; of its answer only the beginning arrives. */
export class Lost extends TypeError {}

/** Answers with the first rule that fits, or deals with the request as usual. */
export async function applyRules(
  rules: Rule[],
  { method, api, path }: { method: string; api: string; path: string },
  deal: () => Promise<Reply>,
) {
  const rule = rules.find(
    (one) =>
      (one.times ?? 1) > 0 &&
      (one.api ?? api) === api &&
      (one.method ?? method) === method &&
      new RegExp(one.path ?? '').test(path),
  );
  if (!rule) return deal();
  if (rule.times !== undefined) rule.times -= 1;

  const { delayMs, drop, lost, html, status, body } = rule;
  if (delayMs) await new Promise((resolve) => setTimeout(resolve, delayMs));
  if (drop) throw new Dropped('The connection was dropped by a rule');
  if (html !== undefined) return new Reply(status ?? 200, html, 'text/html; charset=utf-8');
  if (status !== undefined || body !== undefined) return new Reply(status ?? 200, body);
  const reply = await deal();
  // What makes no sense is told all the same, so that nobody overlooks it.
  const isSenseless = (reply.body as { cod?: string } | undefined)?.cod === 'COD_REQUISICAO_INVALIDA';
  if (lost && !isSenseless) throw new Lost('The answer was lost by a rule');
  return reply;
}
