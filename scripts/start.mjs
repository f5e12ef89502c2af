import { installPackages, root } from './install.mjs';

installPackages();

const { createServer } = await import('vite');
const server = await createServer({ root });
await server.listen();

const { port } = server.httpServer.address();
const address = `http://localhost:${port}`;
console.log(`
  Vemra Style is ready:  ${address}

  The sandbox beside it: ${address}/sandbox         switches
                         ${address}/sandbox/events  analytics events as they arrive
`);
