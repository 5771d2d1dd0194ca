import { config } from '#/config';
import { log } from '#/utils/log';

/**
 * Reports what went wrong and the way of screens that led there: names only, never parameters, tokens or
 * personal data.
 */
const lines: string[] = [];

function send(report: object) {
  if (!config.CRASH_REPORT_URL) return log('crash report', report);
  fetch(config.CRASH_REPORT_URL, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(report),
  }).catch(() => {});
}

/** Keeps a line for the next report. It must name nobody. */
export function logRecord(record: object) {
  const line = JSON.stringify(record);
  lines.push(line);
  if (lines.length > 50) lines.shift();
  log(line);
}

/** One line for each change of the screen in front. */
export const logScreen = (name: string, previous: string) =>
  logRecord({ screen_name: name, screen_class: name, screen_previous: previous, params: null });

/**
 * The lines of a stack that name a place in the code, as every engine writes them. Without the message, which can
 * quote what a person typed or a server sent.
 */
const places = ({ message, stack = '' }: Error) =>
  stack
    .replace(message, '')
    .split('\n')
    .filter((line) => /(^\s*at |@).*:\d+:\d+\)?$/.test(line));

const reported = new Set<string>();

/** The same error counts once: what happens again and again would fill a poor connection. */
export function reportCrash(error: unknown) {
  const report =
    error instanceof Error
      ? { kind: error.name, stack: places(error).slice(0, 11) }
      : { kind: typeof error, stack: [] };
  const key = JSON.stringify(report);
  if (reported.has(key)) return;
  reported.add(key);
  send({ ...report, lines: [...lines] });
}
