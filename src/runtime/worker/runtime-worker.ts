import type { RuntimeWorkerCommand } from '../protocol';
import { LocalNetHackSession } from './local-nethack-session';
import { WorkerShell } from './worker-shell';

const shell = new WorkerShell(
  (message) => globalThis.postMessage(message),
  (handler, startupOptions) => new LocalNetHackSession(handler, startupOptions),
);

// A game that ends throws through whatever has resumed it. That is no fault, so nobody else hears of it.
globalThis.addEventListener('error', (event) => {
  if (shell.reportFailure(event.error ?? event.message)) event.preventDefault();
});
globalThis.addEventListener('unhandledrejection', (event) => {
  if (shell.reportFailure(event.reason)) event.preventDefault();
});
globalThis.addEventListener('message', (event: MessageEvent<RuntimeWorkerCommand>) => {
  void shell.handleCommand(event.data);
});
