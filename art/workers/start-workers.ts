import { availableParallelism } from 'node:os';
import { Worker } from 'node:worker_threads';

/** A pool of workers with that script, one for every processor, up to so many. */
export function startWorkers(script: URL, most: number): Worker[] {
  const loader = new URL('./load-worker.mjs', import.meta.url);
  return Array.from(
    { length: Math.min(most, availableParallelism()) },
    () => new Worker(loader, { workerData: { script: script.href } }),
  );
}
