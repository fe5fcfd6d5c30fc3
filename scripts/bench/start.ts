import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Measure } from './measure.ts';
import { createTemporaryFolder, getSignedInProfile, readRendererMemory, startSignedIn } from './window/startProgram.ts';
import { timeStart } from './window/timeStart.ts';

const SIGN_IN_FORM = 'input[type="password"]';
const FIRST_ROW = '[role="list"][aria-label="Calls"] button';
const USABLE_PAGE = `body:has([title="Make a call"]:enabled) ${FIRST_ROW}`;

// Chromium starts more slowly with a new profile, and keeps compiled code from its second start on. So each measure
// uses one profile for all its runs, as a user does; only the very first start has a new one each time.
const emptyPageProfile = await createTemporaryFolder();
const signedOutProfile = await createTemporaryFolder();

const emptyPage = await createTemporaryFolder();
await writeFile(join(emptyPage, 'index.html'), '<!doctype html><p>Empty</p>');

/** What the host and the browser take, whatever the page is. */
const timeEmptyStart = () => timeStart(emptyPage, emptyPageProfile, 'p');

async function measureSignedInStart(pageFolder: string, email?: string) {
  const start = await timeStart(pageFolder, await getSignedInProfile(pageFolder, email), USABLE_PAGE);
  return start.sinceLaunchMs - (await timeEmptyStart()).sinceLaunchMs;
}

async function measureMemory(pageFolder: string) {
  const program = await startSignedIn(pageFolder);
  await program.page.locator(FIRST_ROW).first().waitFor();
  const memory = await readRendererMemory(program);
  await program.quit();
  return memory;
}

export default [
  { name: 'Start to an empty page', unit: 'ms', run: async () => (await timeEmptyStart()).sinceLaunchMs },
  { name: 'Navigation to an empty page', unit: 'ms', run: async () => (await timeEmptyStart()).sinceNavigationMs },
  {
    name: 'Navigation to the sign-in form',
    unit: 'ms',
    run: async ({ pageFolder }) => (await timeStart(pageFolder, signedOutProfile, SIGN_IN_FORM)).sinceNavigationMs,
  },
  {
    name: 'The same at the very first start',
    unit: 'ms',
    run: async ({ pageFolder }) =>
      (await timeStart(pageFolder, await createTemporaryFolder(), SIGN_IN_FORM)).sinceNavigationMs,
  },
  {
    name: 'Start to a usable signed-in page with its first rows, less the start of an empty page',
    unit: 'ms',
    run: ({ pageFolder }) => measureSignedInStart(pageFolder),
  },
  {
    name: 'The same for the busy user',
    unit: 'ms',
    run: ({ pageFolder }) => measureSignedInStart(pageFolder, 'busy@zelvo.example'),
  },
  { name: 'Memory of the signed-in page', unit: 'MB', runs: 3, run: ({ pageFolder }) => measureMemory(pageFolder) },
] satisfies Measure[];
