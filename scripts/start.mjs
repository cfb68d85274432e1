import { PROJECT_ROOT, runMain, setUp } from './setup.mjs';
import { SITE_STEP } from './setup-steps.mjs';

runMain(async () => {
  await setUp([SITE_STEP]);
  const { preview } = await import('vite');
  const server = await preview({ root: PROJECT_ROOT, preview: { port: 4173 } });
  const [address] = [...(server.resolvedUrls?.local ?? []), ...(server.resolvedUrls?.network ?? [])];
  console.log(`Vorlith is served at ${address}`);
});
