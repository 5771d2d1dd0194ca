#!/usr/bin/env bash
source "$(dirname "$0")/prepare.sh"
exec node scripts/start.ts "$@"
