import { playwright } from '@vitest/browser-playwright';
import { defineConfig, mergeConfig } from 'vitest/config';
import { FAKE_MICROPHONE, getLaunchOptions } from './scripts/chromium.mjs';
import { DESKTOP_STAND_INS } from './scripts/desktop-stand-ins.mjs';
import { startLocalService } from './src/testing/serviceCommand.ts';
import viteConfig from './vite.config.ts';

// In UTC, a day taken in the wrong zone is the right one. This zone has an offset and changes its clocks. A thread cannot
// set its own, so it holds for all tests and the browsers that they start.
process.env.TZ = 'Europe/Paris';

// Tests must never speak with the real service that a developer's settings name, in the environment or in `.env`.
for (const name of Object.keys(process.env)) if (name.startsWith('VITE_')) delete process.env[name];

export default mergeConfig(
  viteConfig,
  defineConfig({
    envDir: false,
    test: {
      projects: [
        {
          extends: true,
          test: {
            name: 'node',
            include: ['src/**/*.test.ts', 'standin/service/**/*.test.ts', 'scripts/**/*.test.ts'],
            setupFiles: ['src/testing/storage.ts', 'src/testing/phoneNumberTables.ts'],
            // Starts faster than processes, and these tests touch nothing that threads share.
            pool: 'threads',
            // Some of them start the program's core three times, against the local service.
            testTimeout: 30_000,
            // So they too are at the mercy of a busy machine.
            retry: 1,
          },
        },
        {
          extends: true,
          resolve: { alias: DESKTOP_STAND_INS },
          test: {
            name: 'host',
            include: ['host/**/*.test.ts'],
            globalSetup: ['scripts/build-host.mjs'],
            env: { DISPLAY: '', WAYLAND_DISPLAY: '' },
            testTimeout: 20_000,
            hookTimeout: 30_000,
          },
        },
        {
          extends: true,
          // Packages found only while a test runs would reload it; the search does not follow imports such as #core.
          optimizeDeps: { entries: ['src/**/*.{ts,tsx}'] },
          test: {
            name: 'browser',
            include: ['src/**/*.browser.test.tsx'],
            setupFiles: ['src/testing/browser.ts', 'src/testing/phoneNumberTables.ts'],
            // After the tests in Node, which so many browsers would starve.
            sequence: { groupOrder: 1 },
            // What must happen may take its time on a busy machine.
            expect: { poll: { timeout: 10_000 } },
            testTimeout: 40_000,
            // Sound and focus are at the mercy of a busy machine: what is broken fails twice.
            retry: 1,
            browser: {
              enabled: true,
              headless: true,
              screenshotFailures: false,
              viewport: { width: 1280, height: 800 },
              commands: { startLocalService },
              provider: playwright({ launchOptions: getLaunchOptions(...FAKE_MICROPHONE) }),
              instances: [{ browser: 'chromium' }],
            },
          },
        },
        {
          extends: true,
          resolve: { alias: DESKTOP_STAND_INS },
          test: {
            name: 'journeys',
            include: ['journeys/**/*.test.ts'],
            globalSetup: ['scripts/build-host.mjs', 'journeys/setup.ts'],
            env: { DISPLAY: '', WAYLAND_DISPLAY: '' },
            // Each file has a program, a service and phones of its own: after all other tests, and only a few at once.
            maxWorkers: '50%',
            sequence: { groupOrder: 2 },
            retry: 1,
            // As long as Playwright waits for an element.
            expect: { poll: { timeout: 30_000 } },
            testTimeout: 60_000,
            hookTimeout: 60_000,
          },
        },
      ],
    },
  }),
);
