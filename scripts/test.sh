#!/usr/bin/env bash
source "$(dirname "$0")/prepare.sh"
source scripts/chromium.sh

# Some disks do not tell capitals apart, and find the wrong one of two such files. Tests stand beside what they test.
alike=$(find src sandbox e2e test scripts -type f ! -name '*.test.*' | sed 's/\..*//' | sort -u | sort -f | uniq -di)
if [ -n "$alike" ]; then
  printf 'These names differ only in capitals:\n%s\n' "$alike" >&2
  exit 1
fi
tsc --noEmit
biome ci .
vitest run "$@"
