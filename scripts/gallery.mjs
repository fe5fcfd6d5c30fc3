/*
 * Serves the gallery through Vite's development server, which is imported only after the packages
 * are installed.
 */
import { installPackages } from './machine.mjs';

await installPackages();

const { createServer } = await import('vite');

const server = await createServer({ server: { open: false } });
await server.listen();
console.log(`The gallery of components: ${new URL('gallery.html', server.resolvedUrls?.local[0])}`);
