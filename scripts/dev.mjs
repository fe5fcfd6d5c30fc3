import { installPackages } from './machine.mjs';

await installPackages();

const { createServer } = await import('vite');
const { startLocalService } = await import('./local-service.mjs');

await startLocalService();
const server = await createServer();
await server.listen();
server.printUrls();
