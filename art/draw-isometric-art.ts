// Draws the isometric art under public/assets/vulture/: pictures, the configuration that names them, and the same
// pictures cut to the faces of the map.

import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { Worker } from 'node:worker_threads';
import { type DrawnArt, mergeArt, nothingDrawn } from './isometric/output/drawn-art';
import { writeConfiguration, writeManifest } from './isometric/output/tables';
import { findSameObjects } from './isometric/things/objects';
import { startWorkers } from './workers/start-workers';

/**
 * Several workers draw parts of the art at once, and the parts are merged in memory. The
 * configuration and manifest are then made from the merged art, and only after that is the folder
 * on disk replaced, so a failure while drawing leaves the old files in place.
 */
const FOLDER = fileURLToPath(new URL('../public/assets/vulture/win/vulture/gamedata', import.meta.url));
/** Each takes more than a second to get going. */
const MOST_WORKERS = 4;

/**
 * Settles on the worker's first message or error, so a worker must send all it drew in one
 * message.
 */
function draw(worker: Worker, taken: SharedArrayBuffer): Promise<DrawnArt> {
  return new Promise((resolve, reject) => {
    worker.once('error', reject);
    worker.once('message', resolve);
    worker.postMessage(taken);
  });
}

async function drawIsometricArt(): Promise<DrawnArt> {
  const workers = startWorkers(new URL('./isometric/art-worker.ts', import.meta.url), MOST_WORKERS);
  // One zeroed 32-bit integer; posting it shares the memory with every worker instead of copying
  // it.
  const taken = new SharedArrayBuffer(Int32Array.BYTES_PER_ELEMENT);
  try {
    const art = nothingDrawn();
    // Parts merge in the order of the workers, whichever finishes first.
    for (const part of await Promise.all(workers.map((worker) => draw(worker, taken)))) mergeArt(art, part);
    return art;
  } finally {
    // Also runs after a failure, when other workers may still be drawing.
    await Promise.all(workers.map((worker) => worker.terminate()));
  }
}

const start = performance.now();
const art = await drawIsometricArt();
art.files.set('config/vulture_tiles.conf', Buffer.from(writeConfiguration(art, findSameObjects())));
art.files.set('prebaked/projection-manifest.json', Buffer.from(writeManifest(art)));
// Clears out files that are no longer drawn; `force` allows for a missing folder.
rmSync(FOLDER, { recursive: true, force: true });
for (const [path, file] of art.files) {
  mkdirSync(dirname(join(FOLDER, path)), { recursive: true });
  writeFileSync(join(FOLDER, path), file);
}
console.log(`Drew ${art.files.size} files in ${((performance.now() - start) / 1000).toFixed(1)} s.`);
