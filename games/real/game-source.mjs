// Where the released source of a game comes from. It is kept, so that it is fetched only once.
import { execFile } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync } from 'node:fs';
import { mkdir, mkdtemp, readdir, readFile, rename, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { promisify } from 'node:util';

const run = promisify(execFile);
const KEPT_FOLDER = fileURLToPath(new URL('../../.cache/game-sources/', import.meta.url));
const DEBIAN_KEYS = '/usr/share/keyrings/debian-archive-keyring.gpg';
/** Nobody waits longer for a server that doesn't answer. */
const PATIENCE_MS = 60_000;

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

/** Gives the path of the game's archive, after a look whether it is the released one. */
export async function getSource(name) {
  const { setting, sha256, download } = SOURCES[name];
  const kept = join(KEPT_FOLDER, `${name}.tar.gz`);
  const chosen = process.env[setting];
  if (chosen) return keep(await readFile(chosen), sha256, kept);
  if (existsSync(kept) && digestOf(await readFile(kept)) === sha256) return kept;

  const failures = [];
  for (const fetchArchive of [fetchFromDebian, fetchFromMakers]) {
    try {
      return await keep(await fetchArchive(name), sha256, kept);
    } catch (error) {
      failures.push(error.message.trim().split('\n').at(-1));
    }
  }
  throw new Error(
    `Its source could not be fetched (${failures.join('; ')}). ` +
      `What helps: get ${download} and name the file in ${setting}.`,
  );
}

const digestOf = (bytes) => createHash('sha256').update(bytes).digest('hex');

async function keep(archive, sha256, path) {
  const digest = digestOf(archive);
  if (digest !== sha256) throw new Error(`This is not the released source: its SHA-256 is ${digest}.`);
  await mkdir(KEPT_FOLDER, { recursive: true });
  await writeFile(`${path}.new`, archive);
  await rename(`${path}.new`, path);
  return path;
}

/** Works in a folder of its own, so that it needs no rights and changes nothing in the machine's apt. */
async function fetchFromDebian(name) {
  const folder = await mkdtemp(join(tmpdir(), 'game-source-'));
  try {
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
    const runApt = (...args) => run('apt-get', [...options, ...args], { cwd: folder, timeout: PATIENCE_MS });
    await runApt('update');
    await runApt('source', '--download-only', '--tar-only', name);
    const archive = (await readdir(folder)).find((file) => file.endsWith('.orig.tar.gz'));
    if (!archive) throw new Error(`Debian's ${suite} has no archive of ${name}`);
    return await readFile(join(folder, archive));
  } finally {
    await rm(folder, { recursive: true, force: true });
  }
}

/** The mirror that this machine uses. */
async function findMirror() {
  const { stdout } = await run('apt-get', ['indextargets', '--format', '$(REPO_URI)']);
  const mirror = stdout.split('\n').find((address) => /\/debian\/?$/.test(address));
  if (!mirror) throw new Error('apt knows no Debian mirror');
  return mirror;
}

async function fetchFromMakers(name) {
  const { download } = SOURCES[name];
  const response = await fetch(download, { signal: AbortSignal.timeout(PATIENCE_MS) }).catch((error) => {
    throw new Error(`${new URL(download).host}: ${error.cause?.message ?? error.message}`);
  });
  if (!response.ok) throw new Error(`${new URL(download).host} answers ${response.status}`);
  return Buffer.from(await response.arrayBuffer());
}
