import { once } from 'node:events';
import { appendFile, cp, writeFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { createTemporaryFolder, startProgram } from './startProgram.ts';

/** Times in ms since 1970. */
type Report = { navigatedAt: number; shownAt: number };

/** Runs in the page, and reports the end of the first frame with such an element. */
function probe(selector: string, port: number): void {
  requestAnimationFrame(function look() {
    if (!document.querySelector(selector)) return void requestAnimationFrame(look);
    setTimeout(() => {
      const navigatedAt = performance.timeOrigin;
      const report = { navigatedAt, shownAt: navigatedAt + performance.now() };
      void fetch(`http://127.0.0.1:${port}/${encodeURIComponent(JSON.stringify(report))}`, { mode: 'no-cors' });
    });
  });
}

/**
 * Times a start until the page shows an element, from the launch and from the page's navigation. Playwright would slow
 * the page down, so a copy of the page reports the time itself, and Playwright comes only to close it.
 */
export async function timeStart(pageFolder: string, profile: string, selector: string) {
  const server = createServer((_request, response) => response.end());
  await once(server.listen(0, '127.0.0.1'), 'listening');
  const { port } = server.address() as AddressInfo;

  const copy = await createTemporaryFolder();
  await cp(pageFolder, copy, { recursive: true });
  await writeFile(join(copy, 'probe.js'), `(${probe})(${JSON.stringify(selector)}, ${port})`);
  await appendFile(join(copy, 'index.html'), '<script async src="/probe.js"></script>');

  const request = once(server, 'request');
  const { startedAt, quit } = await startProgram(copy, profile, { connectAfter: request });
  const [{ url }] = await request;
  const { navigatedAt, shownAt }: Report = JSON.parse(decodeURIComponent(url.slice(1)));
  await quit();
  server.close();
  return { sinceLaunchMs: shownAt - startedAt, sinceNavigationMs: shownAt - navigatedAt };
}
