/*
 * Checks that a refused clipboard leads to the browser's old copy command, whose own answer, true
 * or false, is what the caller gets.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { copyText } from './clipboard';

test('a text is copied also where a page has no clipboard, and otherwise nobody is told so', async () => {
  const modern = vi.spyOn(navigator.clipboard, 'writeText').mockRejectedValue(new Error('Not allowed'));
  const old = vi.spyOn(document, 'execCommand');
  onTestFinished(() => void vi.restoreAllMocks());
  for (const isCopied of [true, false]) {
    old.mockReturnValueOnce(isCopied);
    expect(await copyText('000201')).toBe(isCopied);
  }
  // Now the clipboard accepts, so no answer of the old command is needed.
  modern.mockResolvedValue();
  expect(await copyText('000201')).toBe(true);
});
