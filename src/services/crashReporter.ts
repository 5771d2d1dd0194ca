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

export function reportCrash(error: Error) {
  // The message can quote what a person typed or a server sent; the kind and the place are enough.
  send({ kind: error.name, stack: error.stack?.split('\n').slice(1, 12), lines: [...lines] });
}
