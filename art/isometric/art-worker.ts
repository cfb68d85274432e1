import { parentPort } from 'node:worker_threads';
import { nothingDrawn } from './output/drawn-art';
import { planJobs } from './output/jobs';

/** Takes jobs until none is left, and answers with what it has drawn. */
parentPort?.once('message', (taken: SharedArrayBuffer) => {
  const counter = new Int32Array(taken);
  const jobs = planJobs();
  const art = nothingDrawn();
  for (let i = Atomics.add(counter, 0, 1); i < jobs.length; i = Atomics.add(counter, 0, 1)) jobs[i](art);
  parentPort?.postMessage(art);
});
