import { spawn } from 'node:child_process';
import { dirname } from 'node:path';
import { createInterface } from 'node:readline';
import { fileURLToPath } from 'node:url';

export const PROJECT_ROOT = fileURLToPath(new URL('..', import.meta.url));

/** What a machine may lack, by the words in which programs complain of it, and what helps. */
const SHORTAGES = [
  [
    /ENOSPC|no space left|EDQUOT/i,
    () => 'The disk is full: the client needs 1.2 GB. Make room, then start again.',
  ],
  [
    /SIGKILL|out of memory|could not allocate memory|ENOMEM/i,
    () => 'The memory did not suffice: up to 2 GB are needed. Close other programs, then start again.',
  ],
  [
    /(?:EACCES|EPERM|EROFS): [^,]+, \w+ '([^']+)'/,
    ([, path]) =>
      `You may not write to ${dirname(path)}: make it yours, or copy the client to your own folder.`,
  ],
];

/** One sentence for a failure of which the machine is the reason; else null. */
export function nameShortage(failure) {
  for (const [words, describe] of SHORTAGES) {
    const found = words.exec(failure);
    if (found) return describe(found);
  }
  return null;
}

const running = new Set();
/** The signal that ends the set-up. */
let ending = null;
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.once(signal, end);

/** Its programs end first: whoever starts again at once would find them at work. */
function end(signal) {
  ending = signal;
  for (const child of running) child.kill(signal);
  endWhenIdle();
}

function endWhenIdle() {
  if (running.size === 0) process.kill(process.pid, ending);
}

/**
 * Runs a program in the project's folder. What it prints is the message of its failure, and the cause is what it said
 * of it. `hear` gets the lines of its standard output at once.
 */
export function run([program, ...args], hear) {
  return new Promise((resolve, reject) => {
    const child = spawn(program, args, {
      cwd: PROJECT_ROOT,
      stdio: ['ignore', 'pipe', 'pipe'],
      shell: program.endsWith('.cmd'),
    });
    running.add(child);
    const output = [];
    const complaints = [];
    child.stdout.on('data', (chunk) => output.push(chunk));
    child.stderr.on('data', (chunk) => {
      output.push(chunk);
      complaints.push(chunk);
    });
    if (hear) createInterface(child.stdout).on('line', hear);
    child.on('error', reject);
    child.on('close', (code, signal) => {
      running.delete(child);
      if (ending) return endWhenIdle();
      if (code === 0) return resolve(undefined);
      // The system ends who takes too much memory.
      const reason = signal ?? (code === 137 ? 'SIGKILL' : `status ${code}`);
      const what = `${[program, ...args].join(' ')} ended with ${reason}:\n${Buffer.concat(output)}`;
      reject(new Error(what, { cause: `${Buffer.concat(complaints)}`.trim() || what }));
    });
  });
}
