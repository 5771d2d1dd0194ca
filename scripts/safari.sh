# Read by `.ci/run`: installs Safari's engine, and a screen that nobody sees for its window.
if ! { command -v WebKitWebDriver && command -v Xvfb; } > /dev/null && command -v apt-get > /dev/null && [ "$(id -u)" = 0 ]; then
  echo "Installing Safari's engine…"
  { apt-get update -qq && apt-get install -y -qq webkit2gtk-driver xvfb; } > /dev/null || true
fi
