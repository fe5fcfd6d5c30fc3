/*
 * Bundles the script and styles of the phone page with esbuild, in memory, and gives them as a map
 * from address to text and content type.
 */
import { extname } from 'node:path';
import { build } from 'esbuild';

const CONTENT_TYPES: Partial<Record<string, string>> = { '.js': 'text/javascript', '.css': 'text/css' };

const buildFiles = async () => {
  const { outputFiles } = await build({
    entryPoints: ['standin/service/phone/page/phone.tsx', 'standin/service/phone/page/tap.ts'],
    outdir: '/phone',
    bundle: true,
    write: false,
    format: 'esm',
    jsx: 'automatic',
    minify: true,
    loader: { '.woff2': 'dataurl' },
    define: { 'process.env.NODE_ENV': '"production"' },
  });
  // Turns an output path into an address: "C:\phone\tap.js" becomes "/phone/tap.js".
  return new Map(
    outputFiles.map(({ path, text }) => [
      path.replaceAll('\\', '/').replace(/^.*(?=\/phone\/)/, ''),
      { text, type: CONTENT_TYPES[extname(path)] ?? '' },
    ]),
  );
};

let files: ReturnType<typeof buildFiles> | undefined;

/** The files of the page, by their address. Built when a phone is first opened. */
export const buildPhonePage = () => {
  // Keeps the promise, not the result, so calls during the build share it.
  files ??= buildFiles();
  return files;
};
