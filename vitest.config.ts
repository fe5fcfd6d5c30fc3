import { fileURLToPath } from 'node:url';
import { playwright } from '@vitest/browser-playwright';
import { defineConfig, mergeConfig } from 'vitest/config';
import { findChromium } from './scripts/chromium.mjs';
import viteConfig from './vite.config.ts';

const electron = fileURLToPath(new URL('./standin/electron.ts', import.meta.url));

export default mergeConfig(
  viteConfig,
  defineConfig({
    test: {
      projects: [
        {
          extends: true,
          test: {
            name: 'node',
            include: ['src/**/*.test.ts', 'standin/service/**/*.test.ts', 'scripts/**/*.test.ts'],
            setupFiles: ['src/testing/storage.ts'],
          },
        },
        {
          extends: true,
          resolve: { alias: { electron } },
          test: {
            name: 'host',
            include: ['host/**/*.test.ts'],
            env: { DISPLAY: '' },
            testTimeout: 20_000,
            hookTimeout: 30_000,
          },
        },
        {
          extends: true,
          test: {
            name: 'browser',
            include: ['src/**/*.browser.test.tsx'],
            setupFiles: ['src/testing/browser.ts'],
            browser: {
              enabled: true,
              headless: true,
              screenshotFailures: false,
              viewport: { width: 1280, height: 800 },
              provider: playwright({
                launchOptions: {
                  executablePath: findChromium(),
                  args: [
                    '--use-fake-device-for-media-stream',
                    '--use-fake-ui-for-media-stream',
                    '--autoplay-policy=no-user-gesture-required',
                  ],
                },
              }),
              instances: [{ browser: 'chromium' }],
            },
          },
        },
        {
          extends: true,
          resolve: { alias: { electron } },
          test: {
            name: 'journeys',
            include: ['journeys/**/*.test.ts'],
            env: { DISPLAY: '' },
            fileParallelism: false,
            testTimeout: 60_000,
            hookTimeout: 60_000,
          },
        },
      ],
    },
  }),
);
