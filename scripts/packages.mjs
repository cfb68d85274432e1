import { run } from './run-command.mjs';
import { nameShortage } from './shortages.mjs';

const NPM = process.platform === 'win32' ? 'npm.cmd' : 'npm';

/** Installs the packages; without a network those that npm has kept. */
export async function installPackages() {
  const isOnline = await hasRegistry();
  // The tools are among the dev packages, which npm may have been told to leave out.
  const install = [NPM, 'ci', '--include=dev', '--no-fund', '--no-audit'];
  const printed = await run(isOnline ? install : [...install, '--offline']).catch((error) => {
    if (isOnline || nameShortage(error.message)) throw error;
    throw new Error(
      'The npm registry does not answer, and the first start needs its packages: connect this machine to the network, then start again.',
    );
  });
  // npm only warns of files that it could not write.
  if (/TAR_ENTRY_ERROR/.test(printed)) throw new Error(printed);
}

/** `npm ci` alone would wait for minutes. */
async function hasRegistry() {
  try {
    await run([NPM, 'ping', '--fetch-retries=0', '--fetch-timeout=10000']);
    return true;
  } catch (error) {
    // Some registries know no ping, but they do answer.
    return /code E\d{3}\b/.test(error.message);
  }
}
