import { defineConfig } from 'vitest/config';

/** Walks what users get, in `dist/`, with real clicks: `vitest run --config e2e/vitest.config.ts`. */
export default defineConfig({
  test: {
    dir: 'e2e',
    include: ['**/*.walk.ts'],
    globalSetup: 'e2e/servers.ts',
    testTimeout: 60_000,
    fileParallelism: false,
  },
});
