import { resolve } from 'node:path';
import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import type { Reporter } from 'vitest/node';
import { chromiumPath } from './e2e/chromium.ts';

// Members live in Brazil, and so do the tests.
process.env.TZ = 'America/Sao_Paulo';

/** A busy machine is slow, not broken. Whoever runs `npm run unit` by hand is told of a wrong word at once. */
const isPatient = process.env.CI || process.env.npm_lifecycle_event === 'test';
const patience = isPatient ? { retry: 1, timeout: 30_000 } : { retry: 0, timeout: 10_000 };

const source = resolve(import.meta.dirname, 'src');
const extensions = ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.jsx', '.js', '.json'];

/** Names what passed at the second try only: somebody has to find out why. */
const unsteady: Reporter = {
  onTestRunEnd: (modules) => {
    for (const module of modules) {
      for (const test of module.children.allTests()) {
        if (!test.diagnostic()?.flaky) continue;
        const [error] = test.result().errors ?? [];
        const line = error?.stacks?.find(({ file }) => file.includes('.test.'))?.line;
        console.log(`Passed at the second try only: ${test.fullName} (${module.relativeModuleId}:${line})`);
        console.log(error?.message.split('\n')[0]);
      }
    }
  },
};

export default defineConfig({
  test: {
    silent: 'passed-only',
    // A slow machine needs minutes. Inside a project this has no effect.
    browser: { connectTimeout: 600_000 },
    reporters: ['default', unsteady],
    projects: [
      {
        resolve: { alias: { '#': source } },
        test: {
          name: 'node',
          environment: 'node',
          retry: patience.retry,
          include: ['{src,sandbox,e2e}/**/*.node.test.ts'],
        },
      },
      {
        resolve: {
          extensions,
          alias: [
            { find: /^#\//, replacement: `${source}/` },
            { find: /^react-native$/, replacement: 'react-native-web' },
            {
              find: '@react-native/assets-registry/registry',
              replacement: 'react-native-web/dist/modules/AssetRegistry',
            },
          ],
        },
        define: {
          __DEV__: 'true',
          global: 'globalThis',
          'process.env.EXPO_OS': '"web"',
          'process.env.NODE_ENV': '"test"',
          OTHER_FORMS: JSON.stringify(!!process.env.OTHER_FORMS),
        },
        optimizeDeps: {
          // All at once: a library found later would come with a React of its own.
          include: [
            'react',
            'react-dom/client',
            'react/jsx-runtime',
            'react/jsx-dev-runtime',
            'react-native-web',
            'react-native-safe-area-context',
            '@react-navigation/native',
            '@tanstack/react-query',
            'zustand',
            'zustand/vanilla',
            'qrcode-generator',
            'card-validator',
            'vitest-browser-react',
            'axe-core',
          ],
          rolldownOptions: {
            resolve: { extensions },
            shimMissingExports: true,
            moduleTypes: { '.js': 'jsx' },
          } as object,
        },
        test: {
          name: 'app',
          retry: patience.retry,
          include: ['src/**/*.test.{ts,tsx}'],
          exclude: ['**/*.node.test.ts'],
          setupFiles: ['test/setup.ts'],
          // A screen that opens for the first time is loaded meanwhile.
          testTimeout: 120_000,
          expect: { poll: { timeout: patience.timeout } },
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            viewport: { width: 390, height: 844 },
            provider: playwright({
              actionTimeout: patience.timeout,
              launchOptions: { executablePath: chromiumPath },
              // A page that is larger than the window is drawn smaller, also in its pictures.
              contextOptions: { viewport: { width: 480, height: 2400 } },
            }),
            instances: [{ browser: 'chromium' }],
          },
        },
      },
    ],
  },
});
