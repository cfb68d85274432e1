import type { RuntimeWorkerCommand } from '../protocol';
import { LocalNetHackSession } from './local-nethack-session';
import { WorkerShell } from './worker-shell';

const shell = new WorkerShell(
  (message) => globalThis.postMessage(message),
  (handler, startupOptions) => new LocalNetHackSession(handler, startupOptions),
);

// The page waits for this lock, to learn of it when the worker closes by itself. A browser that keeps nothing for this
// site refuses locks to both.
navigator.locks?.request(self.name, () => new Promise(() => {})).catch(() => {});

// The game ends by throwing an error, which may arrive here. A normal end must not be reported as a failure.
globalThis.addEventListener('error', (event) => {
  if (shell.reportFailure(event.error ?? event.message)) event.preventDefault();
});
globalThis.addEventListener('unhandledrejection', (event) => {
  if (shell.reportFailure(event.reason)) event.preventDefault();
});
globalThis.addEventListener('message', (event: MessageEvent<RuntimeWorkerCommand>) => {
  void shell.handleCommand(event.data);
});
