import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { parentPort } from 'node:worker_threads';
import { composeAtlas, encodeAtlas } from './compose';
import { drawLayer, planWork } from './layers';
import { TILESETS } from './tilesets';

/** Tasks come in this order: one share of the drawing, then any number of sets to write. Each is answered when done. */
export type WorkerTask =
  | {
      kind: 'draw';
      /** Pixels of all layers of each set; every worker writes its share and reads all. */
      pixels: SharedArrayBuffer[];
      /** Counts the layers that have been taken. */
      next: SharedArrayBuffer;
    }
  | { kind: 'write'; set: number; folder: string };

const work = planWork();
let store: Uint8ClampedArray[] = [];

parentPort?.on('message', (task: WorkerTask) => {
  if (task.kind === 'draw') {
    store = task.pixels.map((buffer) => new Uint8ClampedArray(buffer));
    const counter = new Int32Array(task.next);
    for (let i = Atomics.add(counter, 0, 1); i < work.layers.length; i = Atomics.add(counter, 0, 1)) {
      drawLayer(work.layers[i], store);
    }
  } else {
    const tileset = TILESETS[task.set];
    const file = join(task.folder, tileset.path);
    const image = composeAtlas(tileset, work.tiles[task.set], store[task.set]);
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, encodeAtlas(tileset.path, image));
  }
  parentPort?.postMessage('done');
});
