import { networkInterfaces } from 'node:os';
import { parseArgs } from 'node:util';
import { PROJECT_ROOT } from './run-command.mjs';
import { serveSite } from './serve-site.mjs';
import { runMain, setUp } from './setup.mjs';
import { SITE_STEP } from './setup-steps.mjs';

/** Browsers keep heroes and settings for one address, so it should always be the same. */
const PORT = 4173;
const ADDRESS = `http://localhost:${PORT}/`;
/** Where a running copy names its folder to those that are started on the same machine. */
const FOLDER_PATH = '/served-from';
const HELP = 'npm start has one option: "npm start -- --host" serves the client to your network, too.';

runMain(async () => {
  const options = readOptions();
  if (options.help) return console.log(HELP);
  const folder = await findServedFolder();
  if (folder !== null && folder !== PROJECT_ROOT) {
    throw new Error(
      `Another copy of Vorlith runs already, from ${folder || 'another folder'}. End that one, then start this one again.`,
    );
  }
  await setUp([SITE_STEP]);
  // The other one may have begun at the same time.
  if ((await findServedFolder()) !== null) return reportRunning(options);
  const { loadEnv, preview } = await import('vite');
  const { VITE_RELEASES_API_URL: releaseCheckAddress } = loadEnv('production', PROJECT_ROOT);
  const server = await preview({
    root: PROJECT_ROOT,
    // Whoever reads the configuration writes files, and a finished client also plays where nobody may.
    configFile: false,
    plugins: [serveSite(releaseCheckAddress), nameFolder],
    preview: { port: PORT, host: options.host },
  });
  const { local = [], network = [] } = server.resolvedUrls ?? {};
  for (const address of [...local, ...network]) console.log(`Vorlith is served at ${address}`);
  if (!local.includes(ADDRESS)) {
    console.log(
      `Your heroes and settings belong to ${ADDRESS}, which another program has taken: end it, then start again.`,
    );
  }
});

async function reportRunning({ host }) {
  const networkAddresses = host ? await findNetworkAddresses() : [];
  if (host && networkAddresses.length === 0) {
    throw new Error(
      `Vorlith runs already, at ${ADDRESS}, but only for this machine. To open it on your phone, end it with Control+C, then start this one again.`,
    );
  }
  for (const address of [ADDRESS, ...networkAddresses]) console.log(`Vorlith runs already, at ${address}`);
}

/** Those at which other machines reach the running copy. */
async function findNetworkAddresses() {
  const addresses = Object.values(networkInterfaces())
    .flat()
    .filter(({ family, internal }) => family === 'IPv4' && !internal)
    .map((network) => `http://${network.address}:${PORT}/`);
  const folders = await Promise.all(addresses.map((address) => findServedFolder(address)));
  return addresses.filter((_address, index) => folders[index] !== null);
}

function readOptions() {
  try {
    return parseArgs({ options: { host: { type: 'boolean' }, help: { type: 'boolean', short: 'h' } } })
      .values;
  } catch {
    throw new Error(HELP);
  }
}

const nameFolder = {
  name: 'name-folder',
  configurePreviewServer({ middlewares }) {
    middlewares.use(FOLDER_PATH, ({ socket }, response, next) => {
      // Nobody else in the network learns of it.
      if (socket.remoteAddress !== socket.localAddress) return next();
      response.end(PROJECT_ROOT);
    });
  },
};

/** Of the copy that runs; empty where it doesn't tell, null without one. */
async function findServedFolder(address = ADDRESS) {
  const read = async (path) => {
    const response = await fetch(new URL(path, address), { signal: AbortSignal.timeout(5000) });
    return response.text();
  };
  try {
    if (!(await read('/')).includes('<title>Vorlith</title>')) return null;
    const folder = await read(FOLDER_PATH);
    return folder.startsWith('<') ? '' : folder;
  } catch {
    return null;
  }
}
