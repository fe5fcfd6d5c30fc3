import { pathToFileURL } from 'node:url';
import { build } from 'esbuild';

/**
 * Imports a TypeScript module of this repository into the running script, which Node 20 cannot do by itself.
 * @param {string} file its path from the root
 */
export async function importSource(file) {
  const outfile = `node_modules/.cache/scripts/${file.replaceAll('/', '-')}.mjs`;
  await build({
    entryPoints: [file],
    outfile,
    bundle: true,
    platform: 'node',
    target: 'node20',
    format: 'esm',
    packages: 'external',
    define: { 'import.meta.env': '{}', 'process.env.NODE_ENV': '"production"' },
    logLevel: 'warning',
  });
  return import(pathToFileURL(outfile).href);
}
