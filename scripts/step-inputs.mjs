import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, statSync } from 'node:fs';
import { posix } from 'node:path';
import { PROJECT_ROOT } from './run-command.mjs';

const SCRIPT = /\.[mc]?[jt]sx?$/;
const IGNORED = /(^|\/)node_modules\/|\.test\.tsx?$/;
/** Types leave no trace in what a program makes. */
const TYPE_IMPORTS = /^(im|ex)port type [^;]*;/gm;
const RELATIVE_PATHS = /['"](\.\.?\/[^'"\n]+)['"]/g;

const lookAt = (path) => statSync(PROJECT_ROOT + path, { throwIfNoEntry: false });

/**
 * Changes with everything that a step is made of.
 * @param {import('./setup-steps.mjs').SetupStep} step
 */
export function digestOf(step) {
  const hash = createHash('sha256').update(JSON.stringify(step));
  for (const [path, contents] of readInputs(step)) hash.update(path).update(contents);
  return hash.digest('hex');
}

/** The contents of a step's program and inputs, and of each file that a script among them imports or starts. */
export function readInputs({ program, inputs }) {
  const files = new Map();
  // Any package may change what is made.
  for (const path of ['package-lock.json', ...program, ...inputs]) collect(path, files);
  return new Map([...files].sort(([one], [other]) => (one < other ? -1 : 1)));
}

function collect(path, files) {
  const found = lookAt(path);
  if (!found || files.has(path) || IGNORED.test(path)) return;
  if (found.isDirectory()) {
    for (const name of readdirSync(PROJECT_ROOT + path)) collect(posix.join(path, name), files);
    return;
  }
  const contents = readFileSync(PROJECT_ROOT + path);
  files.set(path, contents);
  if (!SCRIPT.test(path)) return;
  for (const [, named] of contents.toString().replace(TYPE_IMPORTS, '').matchAll(RELATIVE_PATHS)) {
    const candidates = ['', '.ts', '.tsx'].map((ending) => posix.join(posix.dirname(path), named + ending));
    const imported = candidates.find((candidate) => lookAt(candidate)?.isFile());
    if (imported) collect(imported, files);
  }
}
