import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { TestProject } from 'vitest/node';
import { buildTestPage } from '../scripts/build-test-page.mjs';

declare module 'vitest' {
  interface ProvidedContext {
    pageFolder: string;
  }
}

/** Builds the page once for all journeys, in a folder of their own: the program may be running from the usual one. */
export default async function setup(project: TestProject) {
  const pageFolder = await mkdtemp(join(tmpdir(), 'journeys-'));
  await buildTestPage(pageFolder);
  project.provide('pageFolder', pageFolder);
  return () => rm(pageFolder, { recursive: true });
}
