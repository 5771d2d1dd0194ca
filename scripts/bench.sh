#!/usr/bin/env bash
source "$(dirname "$0")/prepare.sh"
source scripts/chromium.sh
node scripts/bench.ts
