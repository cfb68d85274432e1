import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import {
  copyFileSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { dirname, join } from 'node:path';
import { createInterface } from 'node:readline';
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
    const run = Promise.all(earlier).then(() => runStepIfNeeded(step));
    runs.set(
      step.name,
      step.standIn && !process.env.CI ? run.catch((error) => putStandIn(error, step, runs)) : run,
    );
  }
  const results = await Promise.allSettled(runs.values());
  const failure = results.find((result) => result.status === 'rejected');
  if (failure) throw failure.reason;
}

/** The step counts as not done, so the next start tries again. */
async function putStandIn(error, { name, outputs, standIn }, runs) {
  await runs.get(standIn.step);
  copyFileSync(join(PROJECT_ROOT, standIn.file), join(PROJECT_ROOT, outputs[0]));
  writeStamps({ ...readStamps(), [name]: undefined });
  const [reason] = String(error.cause).trim().split('\n');
  console.log(`${name} is missing, and the ${standIn.step} takes its place. ${reason}`);
}

/** @param {import('./setup-steps.mjs').SetupStep} step */
async function runStepIfNeeded(step) {
  const digest = digestOf(step);
  const isMade = step.outputs.every((output) => existsSync(join(PROJECT_ROOT, output)));
  if (isMade && readStamps()[step.name] === digest) return;

  const startedAt = Date.now();
  console.log(`Making ${step.name} ...`);
  await run(step.command, step.says ? (line) => console.log(`${step.name}: ${line} ...`) : undefined);
  // Read again, since another step may have finished meanwhile.
  writeStamps({ ...readStamps(), [step.name]: digest });
  console.log(`Made ${step.name} in ${((Date.now() - startedAt) / 1000).toFixed(1)} s.`);
}

/**
 * Runs a command in the project's folder. What it prints is shown when it fails; `hear` gets the lines of its standard
 * output at once. The failure's cause is what the command said of it.
 */
function run([command, ...args], hear) {
  return new Promise((resolve, reject) => {
    const child = spawn(command === 'node' ? process.execPath : command, args, {
      cwd: PROJECT_ROOT,
      stdio: ['ignore', 'pipe', 'pipe'],
      shell: command.endsWith('.cmd'),
    });
    const output = [];
    const complaints = [];
    child.stdout.on('data', (chunk) => output.push(chunk));
    child.stderr.on('data', (chunk) => {
      output.push(chunk);
      complaints.push(chunk);
    });
    if (hear) createInterface(child.stdout).on('line', hear);
    child.on('error', reject);
    child.on('close', (code) => {
      if (code === 0) return resolve(undefined);
      const what = `${[command, ...args].join(' ')} failed:\n${Buffer.concat(output)}`;
      reject(new Error(what, { cause: Buffer.concat(complaints) }));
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
