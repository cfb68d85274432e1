import type {
  RuntimeEvent,
  RuntimeStartupOptions,
  RuntimeWorkerCommand,
  RuntimeWorkerMessage,
} from '../../src/runtime/protocol';

// A game in its worker with nothing around it: the tests see what the page gets.

let worker: Worker;
/** Everything that this worker has said. */
let messages: RuntimeWorkerMessage[] = [];
/** How many of them the test has been given. */
let takenCount = 0;

function send(command: RuntimeWorkerCommand): void {
  worker.postMessage(command);
}

/** Gives the message when it comes; looks through those that have come since `first`. */
async function waitForMessage(
  isWanted: (message: RuntimeWorkerMessage) => boolean,
  first = 0,
): Promise<RuntimeWorkerMessage> {
  for (;;) {
    const message = messages.slice(first).find(isWanted);
    if (message) return message;
    await new Promise((resolve) => worker.addEventListener('message', resolve, { once: true }));
  }
}

function isEvent(message: RuntimeWorkerMessage, type: RuntimeEvent['type']): boolean {
  return message.type === 'runtime_event' && message.event.type === type;
}

/** The worker answers this request only when the game waits, for the player or for the next step. */
async function settle(): Promise<void> {
  const first = messages.length;
  send({ type: 'request_runtime_globals_snapshot' });
  await waitForMessage((message) => isEvent(message, 'runtime_globals_snapshot'), first);
  if (!messages.slice(first - 1).some((message) => isEvent(message, 'travel_step_delay'))) return;
  await new Promise((resolve) => setTimeout(resolve, 80));
  await settle();
}

function takeEvents(): RuntimeEvent[] {
  const taken = messages.slice(takenCount);
  takenCount = messages.length;
  return taken
    .flatMap((message) => (message.type === 'runtime_event' ? [message.event] : []))
    .filter((event) => event.type !== 'runtime_globals_snapshot');
}

const testWindow = {
  /** Gives the reason when the game can't be started. */
  async start(startupOptions: RuntimeStartupOptions): Promise<string | null> {
    messages = [];
    takenCount = 0;
    worker = new Worker(new URL('../../src/runtime/worker/runtime-worker.ts', import.meta.url), {
      type: 'module',
    });
    worker.onmessage = (event: MessageEvent<RuntimeWorkerMessage>) => messages.push(event.data);
    send({ type: 'start', startupOptions });
    const answer = await waitForMessage(({ type }) => type === 'runtime_ready' || type === 'runtime_error');
    if (answer.type === 'runtime_error') return answer.error;
    await settle();
    return null;
  },

  /** Sends each input when the game has dealt with the one before; gives what the page was told. */
  async play(...inputs: string[]): Promise<RuntimeEvent[]> {
    takeEvents();
    for (const input of inputs) {
      send({ type: 'send_input', input });
      await settle();
    }
    return takeEvents();
  },

  async runCommand(name: string): Promise<RuntimeEvent[]> {
    takeEvents();
    send({ type: 'send_input_sequence', inputs: ['#', ...name, 'Enter'] });
    await settle();
    return takeEvents();
  },

  async waitForEvent(type: RuntimeEvent['type']): Promise<void> {
    await waitForMessage((message) => isEvent(message, type));
  },

  /** As the page does when the player leaves: the worker ends when its files are written. */
  async leave(): Promise<void> {
    send({ type: 'shutdown' });
    await waitForMessage((message) => message.type === 'runtime_files' && !message.writing);
    worker.terminate();
  },
};
export type GameWorkerTestWindow = typeof testWindow;
Object.assign(window, testWindow);
