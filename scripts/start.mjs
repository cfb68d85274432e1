import { parseArgs } from 'node:util';
import { PROJECT_ROOT } from './run-command.mjs';
import { runMain, setUp } from './setup.mjs';
import { SITE_STEP } from './setup-steps.mjs';

/** Browsers keep heroes and settings for one address, so it should always be the same. */
const PORT = 4173;
const ADDRESS = `http://localhost:${PORT}/`;

runMain(async () => {
  const { values } = parseArgs({ options: { host: { type: 'boolean' } } });
  await setUp([SITE_STEP]);
  if (await isServedAlready()) {
    console.log(`Vorlith runs already, at ${ADDRESS}`);
    return;
  }
  const { preview } = await import('vite');
  const server = await preview({ root: PROJECT_ROOT, preview: { port: PORT, host: values.host } });
  const { local = [], network = [] } = server.resolvedUrls ?? {};
  for (const address of [...local, ...network]) console.log(`Vorlith is served at ${address}`);
  if (!local.includes(ADDRESS)) {
    console.log(
      `Your heroes and settings belong to ${ADDRESS}, which another program has taken: end it, then start again.`,
    );
  }
});

async function isServedAlready() {
  try {
    const page = await fetch(ADDRESS, { signal: AbortSignal.timeout(5000) });
    return (await page.text()).includes('<title>Vorlith</title>');
  } catch {
    return false;
  }
}
