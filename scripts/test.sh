#!/usr/bin/env bash
source "$(dirname "$0")/prepare.sh"
source scripts/chromium.sh
tsc --noEmit
biome ci .
vitest run "$@"
