// Where the released source of a game comes from. It is kept, so that it is fetched only once.
import { execFile } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync } from 'node:fs';
import { mkdir, readdir, readFile, rename, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { promisify } from 'node:util';

const run = promisify(execFile);
const KEPT_FOLDER = fileURLToPath(new URL('../../.cache/game-sources/', import.meta.url));
const DEBIAN_KEYS = '/usr/share/keyrings/debian-archive-keyring.gpg';
/** Nobody waits longer for a server that doesn't answer. */
const TIMEOUT_MS = 60_000;

/**
 * - `suite`: the Debian release whose source package `name` has the archive
 * - `download`: the same archive where the game's makers offer it
 * - `setting`: names an archive that the player has
 */
const SOURCES = {
  nethack: {
    suite: 'trixie',
    download: 'https://www.nethack.org/download/3.6.7/nethack-367-src.tgz',
    setting: 'NETHACK_SOURCE',
    sha256: '98cf67df6debf9668a61745aa84c09bcab362e5d33f5b944ec5155d44d2aacb2',
  },
  slashem: {
    suite: 'bookworm',
    download: 'https://downloads.sourceforge.net/project/slashem/slashem-source/0.0.7E7F3/se007e7f3.tar.gz',
    setting: 'SLASHEM_SOURCE',
    sha256: '3b55b7fa6f4a8b703382cdcfb0af6dd25e65fb55a723298b02624af566e36df9',
  },
};

/** Gives the path of the game's archive, which is the released one. Debian's tools work in the given folder. */
export async function getSource(name, folder) {
  const kept = join(KEPT_FOLDER, `${name}.tar.gz`);
  if (existsSync(kept) && isReleased(name, await readFile(kept))) return kept;
  const chosen = process.env[SOURCES[name].setting];
  const archive = chosen ? await readChosen(name, chosen) : await fetchArchive(name, folder);
  await mkdir(KEPT_FOLDER, { recursive: true });
  await writeFile(`${kept}.new`, archive);
  await rename(`${kept}.new`, kept);
  return kept;
}

const isReleased = (name, archive) =>
  createHash('sha256').update(archive).digest('hex') === SOURCES[name].sha256;

async function readChosen(name, path) {
  const archive = await readFile(path).catch(() => null);
  if (archive && isReleased(name, archive)) return archive;
  const { setting, download } = SOURCES[name];
  const what = archive ? 'another file than the released source' : 'no file that can be read';
  throw new Error(`${setting} names ${what}: get ${download} and name that.`);
}

async function fetchArchive(name, folder) {
  for (const fetchFrom of [fetchFromDebian, fetchFromMakers]) {
    const archive = await fetchFrom(name, folder).catch(() => null);
    if (archive && isReleased(name, archive)) return archive;
  }
  const { setting, download } = SOURCES[name];
  throw new Error(
    `Neither a Debian mirror nor ${new URL(download).host} gives its source: connect this machine to the network, ` +
      `or get ${download} elsewhere and name the file in ${setting}.`,
  );
}

/** With lists of its own it needs no rights and changes nothing in the machine's apt. */
async function fetchFromDebian(name, folder) {
  const list = join(folder, 'sources.list');
  await mkdir(join(folder, 'lists/partial'), { recursive: true });
  const { suite } = SOURCES[name];
  await writeFile(list, `deb-src [signed-by=${DEBIAN_KEYS}] ${await findMirror()} ${suite} main\n`);
  const options = [
    `Dir::Etc::SourceList=${list}`,
    'Dir::Etc::SourceParts=/dev/null',
    `Dir::State::Lists=${join(folder, 'lists')}`,
    `Dir::Cache=${folder}`,
    'Acquire::Languages=none',
  ].flatMap((option) => ['-o', option]);
  const runApt = (...args) => run('apt-get', [...options, ...args], { cwd: folder, timeout: TIMEOUT_MS });
  await runApt('update');
  await runApt('source', '--download-only', '--tar-only', name);
  const archive = (await readdir(folder)).find((file) => file.endsWith('.orig.tar.gz'));
  return readFile(join(folder, archive));
}

/** The mirror that this machine uses. */
async function findMirror() {
  const { stdout } = await run('apt-get', ['indextargets', '--format', '$(REPO_URI)']);
  const mirror = stdout.split('\n').find((address) => /\/debian\/?$/.test(address));
  if (!mirror) throw new Error('apt knows no Debian mirror');
  return mirror;
}

async function fetchFromMakers(name) {
  const response = await fetch(SOURCES[name].download, { signal: AbortSignal.timeout(TIMEOUT_MS) });
  return Buffer.from(await response.arrayBuffer());
}
