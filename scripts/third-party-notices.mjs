import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { build } from 'esbuild';

const ROOT = fileURLToPath(new URL('..', import.meta.url));
const NOTICES_FILE = 'thirdpartynotices.txt';

/**
 * Gives the page the licences of all that the program ships, at `/thirdpartynotices.txt`. The development server, which
 * ships nothing, lists the packages that we have chosen ourselves.
 * @returns {import('vite').Plugin}
 */
export function thirdPartyNotices() {
  return {
    name: 'third-party-notices',
    configureServer(server) {
      server.middlewares.use(`/${NOTICES_FILE}`, (_request, response) => {
        const { dependencies } = readJson(join(ROOT, 'package.json'));
        const notices = writeNotices(Object.keys(dependencies).map((name) => `node_modules/${name}`));
        response.writeHead(200, { 'content-type': 'text/plain; charset=utf-8' }).end(notices);
      });
    },
    async generateBundle(_options, bundle) {
      const pageFiles = Object.values(bundle).flatMap((file) =>
        file.type === 'asset' ? file.originalFileNames : Object.keys(file.modules),
      );
      const source = writeNotices([...pageFiles, ...(await findHostFiles()), 'node_modules/electron']);
      this.emitFile({ type: 'asset', fileName: NOTICES_FILE, source });
    },
  };
}

/** The files that the desktop host is made of. */
async function findHostFiles() {
  const { metafile } = await build({
    absWorkingDir: ROOT,
    entryPoints: ['host/main.ts', 'host/preload.ts'],
    outdir: 'dist-host',
    bundle: true,
    platform: 'node',
    external: ['electron'],
    write: false,
    metafile: true,
    logLevel: 'silent',
  });
  return Object.values(metafile.outputs).flatMap(({ inputs }) =>
    Object.keys(inputs).filter((file) => inputs[file]?.bytesInOutput),
  );
}

/** Writes the notices of the packages that these files belong to. Our own files belong to none. */
function writeNotices(/** @type {string[]} */ files) {
  const folders = files.flatMap((file) => /^\0?(.*node_modules\/(?:@[^/]+\/)?[^/?]+)/.exec(file)?.[1] ?? []);
  const notices = [...new Set(folders.map((folder) => resolve(ROOT, folder)))].map(readNotice).sort();
  const today = new Date().toISOString().slice(0, 10);
  return [`Last updated: ${today}`, ...notices].join('\n\n');
}

function readNotice(/** @type {string} */ folder) {
  const { name, version } = readJson(join(folder, 'package.json'));
  const ownFiles = readdirSync(folder).filter((file) => /^(licen[cs]e|copying|notice)/i.test(file));
  // For packages that come without their licence, or without those of others whose work they contain.
  const addition = join(ROOT, 'scripts/notices', `${name}.txt`);
  const texts = [...ownFiles.map((file) => join(folder, file)), addition]
    .filter((file) => existsSync(file))
    .map((file) => readFileSync(file, 'utf8').trim());
  if (texts.length === 0) throw new Error(`${name} comes without its licence: write it to ${addition}`);
  const title = `${name} ${version}`;
  return [`${title}\n${'='.repeat(title.length)}`, ...texts, ''].join('\n\n');
}

const readJson = (/** @type {string} */ file) => JSON.parse(readFileSync(file, 'utf8'));
