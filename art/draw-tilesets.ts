// Draws every tileset under public/assets/. The pictures are lit and scaled by all processors together, then each set is
// put together and written by one of them.

import { fileURLToPath } from 'node:url';
import type { Worker } from 'node:worker_threads';
import { planWork, tileBytes } from './atlas/layers';
import type { WorkerTask } from './atlas/tile-worker';
import { TILESETS } from './atlas/tilesets';
import { startWorkers } from './workers/start-workers';

const OUTPUT = fileURLToPath(new URL('../public/assets', import.meta.url));
const MOST_WORKERS = 8;

function run(worker: Worker, task: WorkerTask): Promise<void> {
  return new Promise((resolve, reject) => {
    worker.once('error', reject);
    worker.once('message', () => {
      worker.off('error', reject);
      resolve();
    });
    worker.postMessage(task);
  });
}

async function drawTilesets(): Promise<void> {
  // The workers load and plan while this thread does the same.
  const workers = startWorkers(new URL('./atlas/tile-worker.ts', import.meta.url), MOST_WORKERS);
  try {
    const { placeCounts } = planWork();
    const pixels = TILESETS.map((set, i) => new SharedArrayBuffer(placeCounts[i] * tileBytes(set)));
    const next = new SharedArrayBuffer(Int32Array.BYTES_PER_ELEMENT);
    await Promise.all(workers.map((worker) => run(worker, { kind: 'draw', pixels, next })));
    const waiting = TILESETS.map((_, set) => set).sort((a, b) => TILESETS[b].tileSize - TILESETS[a].tileSize);
    await Promise.all(
      workers.map(async (worker) => {
        for (let set = waiting.shift(); set !== undefined; set = waiting.shift()) {
          await run(worker, { kind: 'write', set, folder: OUTPUT });
        }
      }),
    );
  } finally {
    await Promise.all(workers.map((worker) => worker.terminate()));
  }
}

const start = performance.now();
await drawTilesets();
console.log(`Drew ${TILESETS.length} tilesets in ${((performance.now() - start) / 1000).toFixed(1)} s.`);
