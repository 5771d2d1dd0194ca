/*
 * Builds a modal dialog from plain elements and resolves once it closes. Buttons only note their
 * text and close it; the close event then cleans up and answers.
 */
import type { systemAlert as native } from './systemAlert';

/** The browser's own `<dialog>`: it holds the focus and closes with Escape, as a system alert does. */
export const browserDialog = (title: string, content: string | Node, buttons: string[]) =>
  new Promise<string | null>((resolve) => {
    const alert = document.createElement('dialog');
    alert.ariaLabel = title;
    alert.style.cssText =
      'max-width:300px;padding:24px;border:0;border-radius:16px;font:16px/1.5 Mulish_400Regular,sans-serif';
    // Sets the text as textContent, so markup in it shows as letters.
    const add = (tag: string, text: string, style: string, to: HTMLElement = alert) => {
      const element = document.createElement(tag);
      element.textContent = text;
      element.style.cssText = style;
      to.append(element);
      return element;
    };
    if (title) add('h2', title, 'margin:0 0 8px;font:20px Mulish_700Bold,sans-serif');
    // Here append takes a string as text, or a node as it is.
    add('div', '', 'margin:0 0 16px').append(content);
    const row = add('div', '', 'display:flex;justify-content:flex-end;gap:8px');
    // Stays null when Escape closes the dialog.
    let pressed: string | null = null;
    for (const text of buttons) {
      const look =
        'min-height:48px;padding:0 16px;border:0;background:none;font:16px Mulish_700Bold,sans-serif';
      add('button', text, look, row).onclick = () => {
        pressed = text;
        alert.close();
      };
    }
    alert.onclose = () => {
      alert.remove();
      resolve(pressed);
    };
    // It must stand in the page first: showModal throws for a detached dialog.
    document.body.append(alert);
    alert.showModal();
  });

export const systemAlert: typeof native = browserDialog;
