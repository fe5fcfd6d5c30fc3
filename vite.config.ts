import { createHash } from 'node:crypto';
import { basename } from 'node:path';
import react from '@vitejs/plugin-react';
import { defineConfig, loadEnv } from 'vite';
import { settingsCheck } from './scripts/check-settings.mjs';
import { contentSecurityPolicy } from './scripts/content-security-policy.mjs';
import { countryFlags } from './scripts/country-flags.mjs';
import { moduleStamps } from './scripts/module-stamps.mjs';
import { thirdPartyNotices } from './scripts/third-party-notices.mjs';

/** `Button_root_1f3a9`: component, class, and five digits that keep equal names of two folders apart. */
function generateScopedName(className: string, file: string): string {
  const component = basename(file).replace(/\.module\.css.*$/, '');
  const digits = createHash('sha256')
    .update(`${file.split('/src/').at(-1)} ${className}`)
    .digest('hex')
    .slice(0, 5);
  return `${component}_${className}_${digits}`;
}

/**
 * What the start needs comes in a few files: each costs some milliseconds, but the browser parses them side by side.
 * A group takes its modules with all that they import, less what a group above it has taken.
 */
const START_FILES = [
  { name: 'react', tags: ['$initial' as const], test: /\/node_modules\/(react|react-dom|react-router)\// },
  { name: 'libraries', tags: ['$initial' as const], test: /\/node_modules\// },
  { name: 'texts', test: /\/translations\/en[./]/ },
  { name: 'main', tags: ['$initial' as const] },
  { name: 'sign-in', test: /\/LoginPage\.tsx$/ },
  {
    name: 'signed-in',
    test: /\/(LiveCalls|LayoutCommon|LayoutSettings|HeaderMenus|CallsPage)\.tsx$|\/phone\/library\.ts$/,
  },
];

const { VITE_ERROR_REPORTER_APPLICATION_KEY: applicationKey = 'zelvo-zivoduzu' } = loadEnv('production', '.', 'VITE_');

export default defineConfig({
  plugins: [
    react(),
    settingsCheck(),
    contentSecurityPolicy(),
    countryFlags(),
    // After all that adds files to the page.
    thirdPartyNotices(),
    moduleStamps(applicationKey),
  ],
  css: { modules: { generateScopedName } },
  build: {
    outDir: 'build',
    emptyOutDir: true,
    target: 'chrome140',
    reportCompressedSize: false,
    // The files are read from the disk; `npm run bench` watches the size of the first script.
    chunkSizeWarningLimit: 4000,
    // Who only starts the program has no use for the times of its build.
    rolldownOptions: {
      checks: { pluginTimings: false },
      output: { codeSplitting: { groups: START_FILES } },
    },
  },
});
