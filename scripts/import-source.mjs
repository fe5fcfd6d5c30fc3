import { readFile } from 'node:fs/promises';
import { pathToFileURL } from 'node:url';
import { build } from 'esbuild';

/**
 * Imports a TypeScript module of this repository into the running script, which Node 20 cannot do by itself.
 * @param {string} file its path from the root
 */
export async function importSource(file) {
  const { devDependencies } = JSON.parse(await readFile('package.json', 'utf8'));
  const outfile = `node_modules/.cache/scripts/${file.replaceAll('/', '-')}.mjs`;
  await build({
    entryPoints: [file],
    outfile,
    bundle: true,
    platform: 'node',
    target: 'node20',
    format: 'esm',
    // As in the page, what ships is part of the bundle.
    external: Object.keys(devDependencies),
    banner: { js: `import { createRequire } from 'node:module'; const require = createRequire(import.meta.url);` },
    define: { 'import.meta.env': '{}', 'process.env.NODE_ENV': '"production"' },
    logLevel: 'warning',
  });
  return import(pathToFileURL(outfile).href);
}
