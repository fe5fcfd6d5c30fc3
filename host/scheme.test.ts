import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { expect, test } from 'vitest';
import { resolveSchemeFile } from './scheme.ts';
import { BUILD_FOLDER } from './settings.ts';

test.each([
  { address: 'zelvo://app/', file: 'index.html' },
  { address: 'zelvo://app', file: 'index.html' },
  { address: 'zelvo://app/settings/playbooks/12?tab=a.b#c.d', file: 'index.html' },
  { address: 'zelvo://app/favicons/call.ico', file: 'favicons/call.ico' },
  { address: 'zelvo://app///assets/main%20page.js?v=1', file: 'assets/main page.js' },
  { address: 'zelvo://app/.hidden', file: 'index.html' },
  { address: 'zelvo://app/../package.json', file: 'index.html' },
  { address: 'zelvo://app/assets/..%2f..%2fpackage.json', file: 'index.html' },
  { address: 'zelvo://app/%2e%2e/build-secrets/key.pem', file: 'index.html' },
])('$address is answered with $file', ({ address, file }) => {
  expect(resolveSchemeFile(address)).toBe(pathToFileURL(join(BUILD_FOLDER, file)).href);
});
