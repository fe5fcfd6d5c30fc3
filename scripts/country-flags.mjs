import { readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const PACKAGE_FOLDER = fileURLToPath(new URL('../node_modules/flag-icons/flags/1x1', import.meta.url));
const FALLBACK_FLAG = fileURLToPath(new URL('../src/components/flags/fallback-flag.svg', import.meta.url));

/** The package also has flags of regions and organisations; their names are longer. */
const flagFiles = readdirSync(PACKAGE_FOLDER)
  .filter((name) => /^[a-z]{2}\.svg$/.test(name))
  .map((name) => join(PACKAGE_FOLDER, name))
  .concat(FALLBACK_FLAG);

/**
 * Gives the page its flags at `/flags/fr.svg`: the development server reads them from the package, the build copies them.
 * @returns {import('vite').Plugin}
 */
export function countryFlags() {
  return {
    name: 'country-flags',
    configureServer(server) {
      server.middlewares.use('/flags', (request, response) => {
        const file = flagFiles.find((flagFile) => request.url === `/${basename(flagFile)}`);
        if (!file) return void response.writeHead(404).end();
        response.writeHead(200, { 'content-type': 'image/svg+xml' }).end(readFileSync(file));
      });
    },
    generateBundle() {
      for (const file of flagFiles) {
        const fileName = `flags/${basename(file)}`;
        this.emitFile({ type: 'asset', fileName, originalFileName: file, source: readFileSync(file) });
      }
    },
  };
}
