import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';
import { runnerImport, type Connect, type Plugin } from 'vite';
import type { Sandbox } from './server';

type SandboxModule = typeof import('./server');

const folder = dirname(fileURLToPath(import.meta.url));
const entry = `${folder}/server.ts`;

/** Serves the shop's stand-in from the origin of the app. */
export function sandboxPlugin(env: Record<string, string>): Plugin {
  /** The sandbox is no part of Vite's configuration, or each change in it would restart the server. */
  function serve(middlewares: Connect.Server, load: () => Promise<SandboxModule>) {
    let sandbox: Promise<Sandbox> | undefined;
    let worlds: Sandbox['worlds'] | undefined;
    const open = async () => {
      const opened = (await load()).createSandbox(env, worlds);
      worlds = opened.worlds;
      return opened;
    };
    middlewares.use((request, response, next) => {
      sandbox ??= open();
      sandbox.then(({ handle }) => handle(request, response, next)).catch(next);
    });
    return () => (sandbox = undefined);
  }

  return {
    name: 'vemra-sandbox',
    configureServer(server) {
      const reload = serve(
        server.middlewares,
        () => server.ssrLoadModule(entry) as Promise<SandboxModule>,
      );
      server.watcher.on('change', (file) => file.startsWith(folder) && reload());
    },
    configurePreviewServer({ middlewares }) {
      serve(middlewares, async () => (await runnerImport<SandboxModule>(entry)).module);
    },
  };
}
