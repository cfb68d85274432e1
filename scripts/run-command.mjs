import { spawn } from 'node:child_process';
import { createInterface } from 'node:readline';
import { fileURLToPath } from 'node:url';

export const PROJECT_ROOT = fileURLToPath(new URL('..', import.meta.url));

/** Elsewhere a program that leads a group of its own opens a window. */
const HAS_GROUPS = process.platform !== 'win32';

const running = new Set();
/** The signal that ends the set-up. */
let ending = null;
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.once(signal, end);

/** Its programs end first: whoever starts again at once would find them at work. */
function end(signal) {
  ending = signal;
  if (running.size > 0) console.log('Stopping ...');
  for (const child of running) endProgram(child);
  endWhenIdle();
}

/** At once, with all that it has started: npm would first tidy up for half a minute, and the next start does that. */
function endProgram(child) {
  try {
    if (HAS_GROUPS) process.kill(-child.pid, 'SIGKILL');
    else child.kill();
  } catch {
    // It has just ended by itself.
  }
}

function endWhenIdle() {
  if (running.size === 0) process.kill(process.pid, ending);
}

/**
 * Runs a program in the project's folder, and gives what it prints. That is the message of its failure, too, and the
 * cause is what it said of it. `hear` gets the lines of its standard output at once.
 */
export function run([program, ...args], hear) {
  return new Promise((resolve, reject) => {
    const child = spawn(program, args, {
      cwd: PROJECT_ROOT,
      stdio: ['ignore', 'pipe', 'pipe'],
      shell: program.endsWith('.cmd'),
      detached: HAS_GROUPS,
    });
    if (child.pid) running.add(child);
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
      const printed = `${Buffer.concat(output)}`;
      if (code === 0) return resolve(printed);
      // The system ends who takes too much memory.
      const reason = signal ?? (code === 137 ? 'SIGKILL' : `status ${code}`);
      const what = `${[program, ...args].join(' ')} ended with ${reason}:\n${printed}`;
      reject(new Error(what, { cause: `${Buffer.concat(complaints)}`.trim() || what }));
    });
  });
}
