# Read by the scripts that need a browser: finds Chromium or installs it.
find_chromium() { command -v chromium || command -v chromium-browser || command -v google-chrome || true; }

: "${CHROMIUM_PATH:=$(find_chromium)}"
if [ -z "$CHROMIUM_PATH" ] && command -v apt-get > /dev/null && [ "$(id -u)" = 0 ]; then
  echo 'Installing Chromium…'
  { apt-get update -qq && apt-get install -y -qq chromium; } > /dev/null || true
  CHROMIUM_PATH=$(find_chromium)
fi
if [ -z "$CHROMIUM_PATH" ]; then
  playwright-core install chromium
  CHROMIUM_PATH=$(node -p "require('playwright-core').chromium.executablePath()")
fi
export CHROMIUM_PATH
