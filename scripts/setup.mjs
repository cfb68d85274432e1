import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { ASSET_STEPS } from './setup-steps.mjs';

// Uses nothing but Node.js: it has to work before the packages are installed.

export const PROJECT_ROOT = fileURLToPath(new URL('..', import.meta.url));
const STAMPS_PATH = join(PROJECT_ROOT, '.cache/setup.json');

/**
 * Installs the packages and makes what is missing or out of date.
 * @param {import('./setup-steps.mjs').SetupStep[]} furtherSteps
 */
export async function setUp(furtherSteps = []) {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    throw new Error(`Node.js 20.19 or newer is needed; this is ${process.versions.node}.`);
  }
  await runStepIfNeeded({
    name: 'packages',
    inputs: ['package.json', 'package-lock.json'],
    outputs: ['node_modules/.package-lock.json'],
    command: [process.platform === 'win32' ? 'npm.cmd' : 'npm', 'ci', '--no-fund', '--no-audit'],
  });
  await runSteps([...ASSET_STEPS, ...furtherSteps]);
}

/** @param {import('./setup-steps.mjs').SetupStep[]} steps */
async function runSteps(steps) {
  const runs = new Map();
  for (const step of steps) {
    const earlier = (step.after ?? []).map((name) => runs.get(name));
    runs.set(
      step.name,
      Promise.all(earlier).then(() => runStepIfNeeded(step)),
    );
  }
  const results = await Promise.allSettled(runs.values());
  const failure = results.find((result) => result.status === 'rejected');
  if (failure) throw failure.reason;
}

/** @param {import('./setup-steps.mjs').SetupStep} step */
async function runStepIfNeeded(step) {
  const digest = digestOf(step);
  const isMade = step.outputs.every((output) => existsSync(join(PROJECT_ROOT, output)));
  if (isMade && readStamps()[step.name] === digest) return;

  const startedAt = Date.now();
  console.log(`Making ${step.name} ...`);
  await run(step.command);
  // Read again, since another step may have finished meanwhile.
  writeStamps({ ...readStamps(), [step.name]: digest });
  console.log(`Made ${step.name} in ${((Date.now() - startedAt) / 1000).toFixed(1)} s.`);
}

/** Runs a command in the project's folder; its output is shown only when it fails. */
function run([command, ...args]) {
  return new Promise((resolve, reject) => {
    const child = spawn(command === 'node' ? process.execPath : command, args, {
      cwd: PROJECT_ROOT,
      stdio: ['ignore', 'pipe', 'pipe'],
      shell: command.endsWith('.cmd'),
    });
    const output = [];
    child.stdout.on('data', (chunk) => output.push(chunk));
    child.stderr.on('data', (chunk) => output.push(chunk));
    child.on('error', reject);
    child.on('close', (code) => {
      if (code === 0) return resolve(undefined);
      reject(new Error(`${[command, ...args].join(' ')} failed:\n${Buffer.concat(output)}`));
    });
  });
}

function digestOf(step) {
  const hash = createHash('sha256').update(JSON.stringify(step));
  for (const input of step.inputs) {
    for (const path of filesBelow(join(PROJECT_ROOT, input))) {
      hash.update(path.slice(PROJECT_ROOT.length)).update(readFileSync(path));
    }
  }
  return hash.digest('hex');
}

function filesBelow(path) {
  if (!existsSync(path)) return [];
  if (statSync(path).isFile()) return /\.test\.tsx?$/.test(path) ? [] : [path];
  return readdirSync(path)
    .sort()
    .flatMap((name) => filesBelow(join(path, name)));
}

function readStamps() {
  try {
    return JSON.parse(readFileSync(STAMPS_PATH, 'utf8'));
  } catch {
    return {};
  }
}

function writeStamps(stamps) {
  mkdirSync(dirname(STAMPS_PATH), { recursive: true });
  writeFileSync(STAMPS_PATH, `${JSON.stringify(stamps, null, 2)}\n`);
}

/** Runs a main function and ends with its failure's message, without a stack of this script. */
export function runMain(main) {
  main().catch((error) => {
    console.error(error instanceof Error ? error.message : error);
    process.exitCode = 1;
  });
}

if (import.meta.url === pathToFileURL(process.argv[1]).href) runMain(() => setUp());
