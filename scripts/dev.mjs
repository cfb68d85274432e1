/*
 * Finishes the setup before it loads Vite, then serves the project root.
 */
import { PROJECT_ROOT } from './run-command.mjs';
import { runMain, setUp } from './setup.mjs';

runMain(async () => {
  await setUp();
  const { createServer } = await import('vite');
  const server = await createServer({ root: PROJECT_ROOT });
  await server.listen();
  server.printUrls();
});
