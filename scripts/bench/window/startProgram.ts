import { type ChildProcess, execFileSync, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtemp, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { chromium } from 'playwright-core';
import { startService } from '#standin/service/service.ts';
import { redirectUsualOrigin, USUAL_ORIGIN } from '#standin/service/usualAddress.ts';

export const service = await startService({ port: 0, publicOrigin: USUAL_ORIGIN });
export const [account] = service.state.accounts;

/** It is removed when all benchmarks have ended. */
export const createTemporaryFolder = (): Promise<string> => mkdtemp(join(tmpdir(), 'folder-'));

/** A measure that fails does not quit its program. */
const hosts: ChildProcess[] = [];
process.once('exit', () => {
  for (const host of hosts) host.kill();
});

/** Chromium writes it into its profile as soon as it can be spoken to. */
async function readDevToolsPort(profile: string): Promise<string> {
  for (;;) {
    const text = await readFile(join(profile, 'DevToolsActivePort'), 'utf8').catch(() => '');
    const [port, path] = text.split('\n');
    if (port && path) return port;
    await wait(20);
  }
}

/** Starts the host as a user does. Its page asks the service of this file, whatever else runs at the usual address. */
export async function startProgram(
  pageFolder: string,
  profile: string,
  options: { connectAfter?: Promise<unknown> } = {},
) {
  await rm(join(profile, 'DevToolsActivePort'), { force: true });
  const startedAt = Date.now();
  const host = spawn(process.execPath, ['dist-host/chromium.cjs', `--user-data-dir=${profile}`], {
    stdio: 'inherit',
    env: {
      ...process.env,
      PAGE_FOLDER: pageFolder,
      CHROMIUM_FLAGS: [
        '--remote-debugging-port=0',
        redirectUsualOrigin(service),
        '--use-fake-device-for-media-stream',
        '--accept-lang=en',
      ].join(' '),
    },
  });
  hosts.push(host);
  await options.connectAfter;
  const browser = await chromium.connectOverCDP(`http://127.0.0.1:${await readDevToolsPort(profile)}`);
  const page = browser.contexts()[0]?.pages()[0];
  if (!page) throw new Error('The program has no window');
  await page.waitForURL('https://app.zelvo.localhost/**');
  const devTools = await browser.newBrowserCDPSession();

  return {
    startedAt,
    page,
    devTools,
    /** In order, so that the profile keeps what the page has stored. */
    async quit() {
      await Promise.all([once(host, 'exit'), devTools.send('Browser.close')]);
    },
  };
}

type Program = Awaited<ReturnType<typeof startProgram>>;

/** The moment from which the user can call. */
const waitUntilUsable = ({ page }: Program) =>
  page.getByRole('button', { name: 'Make a call', disabled: false, includeHidden: true }).first().waitFor();

const signedInProfiles = new Map<string, string>();

/** The user has signed in the day before. */
async function signIn(pageFolder: string, email: string): Promise<string> {
  const profile = await createTemporaryFolder();
  const program = await startProgram(pageFolder, profile);
  await program.page.getByLabel('Email address').fill(email);
  await program.page.getByRole('textbox', { name: 'Password' }).fill(account?.password ?? '');
  await program.page.getByRole('button', { name: 'Continue' }).click();
  await waitUntilUsable(program);
  await program.quit();
  return profile;
}

export async function getSignedInProfile(pageFolder: string, email = account?.user.email ?? '') {
  const profile = signedInProfiles.get(email) ?? (await signIn(pageFolder, email));
  signedInProfiles.set(email, profile);
  return profile;
}

export async function startSignedIn(pageFolder: string, email?: string) {
  const program = await startProgram(pageFolder, await getSignedInProfile(pageFolder, email));
  await waitUntilUsable(program);
  return program;
}

/** The memory of the page's process, in MB. */
export async function readRendererMemory({ devTools }: Pick<Program, 'devTools'>): Promise<number> {
  const { processInfo } = await devTools.send('SystemInfo.getProcessInfo');
  const sizes = processInfo
    .filter(({ type }) => type === 'renderer')
    .map(({ id }) => Number(execFileSync('ps', ['-o', 'rss=', '-p', String(id)])));
  return Math.max(...sizes) / 1000;
}
