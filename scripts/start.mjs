/*
 * Starts Vite's development server after install.mjs has seen to the packages, and prints its
 * addresses; if it can't listen, it prints the error and exits with 1.
 */
import { root } from './install.mjs';

const { createServer } = await import('vite');
const server = await createServer({ root });
try {
  await server.listen();
} catch (error) {
  console.error(`\n  ${error.message}. To use another: PORT=5174 npm start\n`);
  process.exit(1);
}

const address = `http://localhost:${server.config.server.port}`;
console.log(`
  Vemra Style is ready:  ${address}

  The sandbox beside it: ${address}/sandbox         switches
                         ${address}/sandbox/events  analytics events as they arrive
`);
