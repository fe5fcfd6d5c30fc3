import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, test, vi } from 'vitest';

const folder = mkdtempSync(join(tmpdir(), 'host-'));
writeFileSync(join(folder, 'index.html'), 'Entry page');
afterAll(() => rmSync(folder, { recursive: true, force: true, maxRetries: 5 }));

/** Starts the built program as an installed one. */
function start(link: string, environment: Record<string, string> = {}) {
  const program = spawn(process.execPath, ['dist-host/chromium.cjs', `--user-data-dir=${folder}/profile`, link], {
    env: { ...process.env, PACKAGED: '1', PAGE_FOLDER: folder, ...environment },
  });
  const output: string[] = [];
  program.stdout.on('data', (text) => output.push(String(text)));
  return { program, readOutput: () => output.join(''), exit: once(program, 'exit').then(([code]) => code) };
}

test('a second start hands its link to the first and ends', async () => {
  const first = start('zelvo://app/?dial=1');
  await vi.waitFor(() => expect(first.readOutput()).toContain("dial: '1'"), { timeout: 10_000 });
  const second = start('tel:+33');
  expect(await second.exit).toBe(0);
  await vi.waitFor(() => expect(first.readOutput()).toContain("link: 'tel:+33'"), { timeout: 10_000 });
  first.program.kill();
  await first.exit;
});

test('a start without a window ends with code 1', async () => {
  const failed = start('', { CHROMIUM: '/no/such/program' });
  expect(await failed.exit).toBe(1);
});
