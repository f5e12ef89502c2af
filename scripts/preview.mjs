import { preview } from 'vite';
import { root } from './install.mjs';

// Serves the built app with the sandbox beside it, as the journeys and the measurements need it.
const server = await preview({ root, preview: { port: Number(process.env.PORT) || 5173 } });
server.printUrls();
