import { forgetTap } from '#/utils/doubleTap';

/** Each test file begins on a new device: what the files before it have stored in this browser is deleted. */
localStorage.clear();
indexedDB.deleteDatabase('tolv');

/** The page as public/index.html makes it: what is drawn fills the screen. */
const style = document.createElement('style');
style.textContent = `
  @font-face { font-family: Mulish_400Regular; src: url(/fonts/Mulish_400Regular.ttf); }
  @font-face { font-family: Mulish_700Bold; src: url(/fonts/Mulish_700Bold.ttf); }
  html, body, body > div { height: 100%; margin: 0; }
  body > div { display: flex; }
`;
document.head.append(style);

/** Tests press faster than people do. Each press counts, except the second one of a `dblClick`. */
window.addEventListener('mousedown', ({ detail }) => detail < 2 && forgetTap(), true);
