import { globSync, readFileSync } from 'node:fs';
import { stripTypeScriptTypes } from 'node:module';
import { expect, test } from 'vitest';

/** The tests read TypeScript in a way of their own, which takes more than Node does. */
test('Node can read by itself what it runs by itself', () => {
  for (const file of globSync('{scripts,e2e,sandbox}/**/*.ts'))
    expect(() => stripTypeScriptTypes(readFileSync(file, 'utf8')), file).not.toThrow();
});
