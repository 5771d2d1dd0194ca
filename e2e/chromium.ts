import { execFileSync } from 'node:child_process';

/** Where Chromium is, as `scripts/chromium.sh` finds or installs it. */
export const chromiumPath = execFileSync(
  'bash',
  ['-c', 'set -e; source ../scripts/chromium.sh >&2; echo "$CHROMIUM_PATH"'],
  { cwd: import.meta.dirname, stdio: ['ignore', 'pipe', 'inherit'], encoding: 'utf8' },
).trim();
