import { onTestFinished, vi } from 'vitest';

/** The browser's file window, in which somebody chooses this file; without one, it is closed. */
export function choose(file: File | null) {
  const window = vi.spyOn(HTMLInputElement.prototype, 'click').mockImplementation(function (
    this: HTMLInputElement,
  ) {
    if (!file) return void this.dispatchEvent(new Event('cancel'));
    const chosen = new DataTransfer();
    chosen.items.add(file);
    this.files = chosen.files;
    this.dispatchEvent(new Event('change'));
  });
  onTestFinished(() => window.mockRestore());
}

/** What the browser saves as files, from now on. */
export function savedFiles() {
  const saved: { name: string; content: string }[] = [];
  const click = vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (
    this: HTMLAnchorElement,
  ) {
    saved.push({ name: this.download, content: this.href });
  });
  onTestFinished(() => click.mockRestore());
  return saved;
}
