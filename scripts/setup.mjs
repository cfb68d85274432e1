import { copyFileSync, existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import { connect } from 'node:net';
import { join, relative } from 'node:path';
import { pathToFileURL } from 'node:url';
import { installPackages } from './packages.mjs';
import { PROJECT_ROOT, run } from './run-command.mjs';
import { ASSET_STEPS, PACKAGES_STEP } from './setup-steps.mjs';
import { checkFolder, nameShortage } from './shortages.mjs';
import { digestOf } from './step-inputs.mjs';

// Uses nothing but Node.js: it has to work before the packages are installed.

const CACHE = join(PROJECT_ROOT, '.cache');
/** Of each step that is done a file with the digest of what it was made of. */
const DONE_FOLDER = join(CACHE, 'done');
/** What all steps take together, in bytes. */
const MEMORY_FOR_ALL = 6 * 2 ** 30;

/**
 * Installs the packages and makes what is missing or out of date.
 * @param {import('./setup-steps.mjs').SetupStep[]} furtherSteps
 */
export async function setUp(furtherSteps = []) {
  // The bundler reads paths as addresses.
  const [character] = /[#?]/.exec(PROJECT_ROOT) ?? [];
  if (character) {
    throw new Error(`A folder with "${character}" in its name stops the client from being built: rename it.`);
  }
  // Each tool chooses for itself.
  delete process.env.NODE_ENV;
  const lock = await lockFolder();
  try {
    await runStepIfNeeded(PACKAGES_STEP, installPackages);
    await runSteps([...ASSET_STEPS, ...furtherSteps]);
  } finally {
    lock.close();
    lock.closeAllConnections();
  }
}

/**
 * Waits while another set-up makes the same files. Who is killed leaves his socket, but answers no more. Where there
 * can be no socket, nobody waits.
 */
function lockFolder() {
  if (!existsSync(CACHE)) {
    checkFolder(PROJECT_ROOT);
    mkdirSync(CACHE, { recursive: true });
  }
  // Relative, because the path of a socket has to be short.
  const path = relative('', join(CACHE, 'set-up.lock'));
  const server = createServer();
  return new Promise((resolve) => {
    server.on('listening', () => resolve(server));
    server.on('error', ({ code }) => {
      if (code !== 'EADDRINUSE') return resolve(server);
      const other = connect(path, () => console.log('Waiting for another start in this folder ...'));
      other.on('error', () => rmSync(path, { force: true }));
      other.on('close', () => server.listen(path)).resume();
    });
    server.listen(path);
  });
}

/** @param {import('./setup-steps.mjs').SetupStep[]} steps */
async function runSteps(steps) {
  const isMemoryShort = process.availableMemory() < MEMORY_FOR_ALL;
  const runs = new Map();
  for (const step of steps) {
    const earlier = isMemoryShort ? [...runs.values()] : (step.after ?? []).map((name) => runs.get(name));
    const made = Promise.all(earlier).then(() => runStepIfNeeded(step, () => runProgram(step)));
    const mayFail = step.standIn && !process.env.CI;
    runs.set(step.name, mayFail ? made.catch((error) => replaceGame(error, step, runs)) : made);
  }
  const results = await Promise.allSettled(runs.values());
  const failure = results.find((result) => result.status === 'rejected');
  if (failure) throw failure.reason;
}

/**
 * The step counts as not done, so the next start tries again.
 * @param {import('./setup-steps.mjs').SetupStep} step
 */
async function replaceGame(error, { name, outputs, standIn }, runs) {
  const reason = nameShortage(error.message) ?? String(error.cause).split('\n')[0];
  // Its licence comes only with a real game.
  if (outputs.every((output) => existsSync(join(PROJECT_ROOT, output)))) {
    console.log(`${name} could not be made anew, and the one from before stays. ${reason}`);
    return;
  }
  await runs.get(standIn.step);
  copyFileSync(join(PROJECT_ROOT, standIn.file), join(PROJECT_ROOT, outputs[0]));
  console.log(`${name} is missing, and the ${standIn.step} takes its place. ${reason}`);
}

/**
 * @param {import('./setup-steps.mjs').SetupStep} step
 * @param {() => Promise<void>} make
 */
async function runStepIfNeeded(step, make) {
  const digest = digestOf(step);
  const done = join(DONE_FOLDER, step.name);
  const isMade = [done, ...step.outputs.map((output) => join(PROJECT_ROOT, output))].every(existsSync);
  if (isMade && readFileSync(done, 'utf8') === digest) return;

  checkFolder(PROJECT_ROOT);
  const startedAt = Date.now();
  console.log(`Making ${step.name} ...`);
  // Whatever ends it halfway, it runs again.
  rmSync(done, { force: true });
  await make();
  mkdirSync(DONE_FOLDER, { recursive: true });
  writeFileSync(done, digest);
  console.log(`Made ${step.name} in ${((Date.now() - startedAt) / 1000).toFixed(1)} s.`);
}

function runProgram({ name, program, says }) {
  const loader = program[0].endsWith('.ts') ? ['node_modules/tsx/dist/cli.mjs'] : [];
  const hear = says ? (line) => console.log(`${name}: ${line} ...`) : undefined;
  return run([process.execPath, ...loader, ...program], hear);
}

/** Runs a main function and ends with its failure's message, without a stack of this script. */
export function runMain(main) {
  main().catch((error) => {
    const message = error instanceof Error ? error.message : String(error);
    console.error(nameShortage(message) ?? message);
    process.exitCode = 1;
  });
}

if (import.meta.url === pathToFileURL(process.argv[1]).href) runMain(() => setUp());
