import { execFileSync } from 'node:child_process';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { type Browser, chromium, type Page } from 'playwright-core';
import { build } from 'vite';
import { openPhone, type TestPhone } from '#standin/service/phone/openPhone.ts';
import { startService } from '#standin/service/service.ts';
import { FAKE_MICROPHONE, getLaunchOptions } from '../chromium.mjs';
import { servePage } from '../page-server.mjs';
import type { Measure } from './measure.ts';
import { readHeap } from './window/readHeap.ts';

const SAMPLE_MS = 10_000;
const MANY_CALLS = 50;

const startBrowser = () => chromium.launch(getLaunchOptions(...FAKE_MICROPHONE));

interface Line {
  browser: Browser;
  program: Page;
  phone: TestPhone;
  userNumber: string;
}

/** The program and a phone, in browsers of their own, so that the processes of the program can be told. */
async function openLine(pageFolder: string): Promise<Line> {
  const service = await startService({ port: 0 });
  const [account] = service.state.accounts;
  if (!account) throw new Error('The local service has no user');

  process.env.VITE_LOCAL_SERVICE_ORIGIN = service.origin;
  const folder = join(pageFolder, 'calls');
  await build({
    logLevel: 'warn',
    build: { outDir: folder, rolldownOptions: { input: 'scripts/bench/calls/index.html' } },
  });
  const server = await servePage(folder, 0);
  const browser = await startBrowser();
  const program = await browser.newPage();
  await program.goto(`http://127.0.0.1:${(server.address() as AddressInfo).port}/scripts/bench/calls/index.html`);
  await program.evaluate((user) => window.program.signIn(user), {
    email: account.user.email,
    password: account.password,
  });

  const phone = await openPhone(await startBrowser(), service, '+33639980001', { answersItself: true });
  return { browser, program, phone, userNumber: account.categories[0]?.virtualPhoneNumber.number ?? '' };
}

let line: Promise<Line> | undefined;

const withLine =
  (measure: (line: Line) => Promise<number>): Measure['run'] =>
  async ({ pageFolder }) => {
    line ??= openLine(pageFolder);
    return measure(await line);
  };

const PHONE_NUMBER = '+33639980001';

async function callPhone({ program, userNumber }: Line): Promise<number> {
  const timeMs = await program.evaluate(([from, to]) => window.program.call(from, to), [
    userNumber,
    PHONE_NUMBER,
  ] as const);
  await program.evaluate(() => window.program.isTalking());
  return timeMs;
}

const hangUp = ({ program }: Line) => program.evaluate(() => window.program.hangUp());

async function measureInvite(line: Line): Promise<number> {
  const timeMs = await callPhone(line);
  await hangUp(line);
  return timeMs;
}

async function takeCall(line: Line) {
  const { program, phone, userNumber } = line;
  const ringing = program.evaluate(() => window.program.measureRinging());
  await phone.call(userNumber);
  const ringingMs = await ringing;
  const soundMs = await program.evaluate(() => window.program.answer());
  await hangUp(line);
  return { ringingMs, soundMs };
}

async function readProcesses({ browser }: Line) {
  const devTools = await browser.newBrowserCDPSession();
  const { processInfo } = await devTools.send('SystemInfo.getProcessInfo');
  await devTools.detach();
  return processInfo;
}

/** Adds up the processor time of all the browser's processes, the audio process included. */
async function readProcessorTime(line: Line): Promise<number> {
  return (await readProcesses(line)).reduce((sum, { cpuTime }) => sum + cpuTime, 0);
}

async function measureProcessor(line: Line): Promise<number> {
  await callPhone(line);
  const before = await readProcessorTime(line);
  await wait(SAMPLE_MS);
  const after = await readProcessorTime(line);
  await hangUp(line);
  return ((after - before) * 60_000) / SAMPLE_MS;
}

async function measureMemory(line: Line): Promise<number> {
  await callPhone(line);
  const pages = (await readProcesses(line)).filter(({ type }) => type === 'renderer');
  const sizes = pages.map(({ id }) => Number(execFileSync('ps', ['-o', 'rss=', '-p', String(id)])));
  await hangUp(line);
  return Math.max(...sizes) / 1000;
}

async function measureLeftMemory(line: Line): Promise<number> {
  const before = await readHeap(line.program);
  for (let count = 0; count < MANY_CALLS; count += 1) await measureInvite(line);
  return (await readHeap(line.program)) - before;
}

export default [
  { name: 'From the wish to call to the INVITE, less all waits', unit: 'ms', run: withLine(measureInvite) },
  {
    name: 'From the push to the ringing, less all waits',
    unit: 'ms',
    run: withLine(async (line) => (await takeCall(line)).ringingMs),
  },
  {
    name: 'From the answer to the sound, less all waits',
    unit: 'ms',
    run: withLine(async (line) => (await takeCall(line)).soundMs),
  },
  { name: 'Processor time of a call of one minute', unit: 's', runs: 1, run: withLine(measureProcessor) },
  { name: 'Memory of the engine in a call', unit: 'MB', runs: 1, run: withLine(measureMemory) },
  { name: `Memory left taken after ${MANY_CALLS} calls`, unit: 'MB', runs: 1, run: withLine(measureLeftMemory) },
] satisfies Measure[];
