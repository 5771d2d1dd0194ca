# Read by the other scripts: installs the packages if they are not those of package-lock.json, and puts the
# project's own Node and tools first on the path. An interrupted install is begun again.
set -euo pipefail
cd "$(dirname "${BASH_SOURCE[0]}")/.."
export PATH="$PWD/node_modules/.bin:$PATH"
export EXPO_NO_TELEMETRY=1

exec 9< package-lock.json
if command -v flock > /dev/null; then flock 9; fi # one install at a time
lock=$(cksum < package-lock.json)
if [ "$(cat node_modules/.installed 2> /dev/null)" != "$lock" ]; then
  echo 'Installing the packages…'
  npm ci --no-audit --no-fund --loglevel=error 9<&-
  echo "$lock" > node_modules/.installed
fi
exec 9<&-
