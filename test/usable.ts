/** Whether what stands on the screen can be used by everybody. */
import axe from 'axe-core';

export async function accessProblems() {
  const { violations } = await axe.run(document.body);
  return violations.map(({ id, nodes }) => `${id}: ${nodes[0]?.html.slice(0, 300)}`);
}

/** Words that are wider than their place. */
export const cutWords = () =>
  [...document.querySelectorAll('[class*="css-"]:not(input, svg *)')]
    .filter((part) => part.checkVisibility() && part.textContent && part.scrollWidth > part.clientWidth + 1)
    .filter((part) => getComputedStyle(part).display !== 'inline')
    // What lies beyond the edge of a row of tabs is a swipe away.
    .filter((part) => getComputedStyle(part).overflowX !== 'auto')
    .map((part) => part.textContent);

/** The phone's setting for people who see less well. Gives how to take it back. */
export function largeLetters(scale = 1.3) {
  const style = document.createElement('style');
  style.textContent = `
    [class*="css-text"] { zoom: ${scale}; }
    [class*="css-text"] [class*="css-text"] { zoom: 1; }
  `;
  document.head.append(style);
  return () => style.remove();
}
