import type { WebGLRenderer } from 'three';
import { updateFrame } from '../../src/view/frame-loop';
import type { WorldView } from '../../src/view/world-view';
import { fight, fillLevel } from './full-level';
import { createMergedScene } from './merged-scene';

const MEASURED_FRAMES = 60;
const STEP_SECONDS = 1 / 60;

// What scripts/bench/view.ts prints.

/** Milliseconds of a frame, drawn to its end. */
export interface FrameTimes {
  view: number;
  /** Of the same picture in merged meshes. */
  merged: number;
}

export interface FrameCost {
  cells: number;
  sprites: number;
  drawCalls: number;
  atRest: FrameTimes;
  /** Monsters move and spells fly. */
  inFight: FrameTimes;
}

/** What a frame of a full level costs. */
export async function measureFrameCost(view: WorldView): Promise<FrameCost> {
  const { renderer } = view.stage;
  fillLevel(view);
  // Until all cells have faded in.
  await new Promise((resolve) => setTimeout(resolve, 1000));
  const merged = createMergedScene(view);
  const drawView = () => {
    updateFrame(view, performance.now(), STEP_SECONDS);
    view.pipeline.render(STEP_SECONDS);
  };
  const drawMerged = () => renderer.render(merged, view.cameras.camera);
  drawView();
  const { calls } = renderer.info.render;
  const atRest = compareDrawing(renderer, drawView, drawMerged);
  const inFight = compareDrawing(
    renderer,
    (frame) => {
      fight(view, frame);
      drawView();
    },
    drawMerged,
  );
  return {
    cells: view.tileRenderer.tileMap.size,
    sprites: view.entityBillboards.monsterBillboards.size,
    drawCalls: calls,
    atRest,
    inFight,
  };
}

/** In turn, so that a busy machine slows both alike. */
function compareDrawing(
  renderer: WebGLRenderer,
  drawView: (frame: number) => void,
  drawMerged: () => void,
): FrameTimes {
  const times = { view: [] as number[], merged: [] as number[] };
  for (let frame = 0; frame < MEASURED_FRAMES; frame += 1) {
    times.view.push(measureDrawing(renderer, () => drawView(frame)));
    times.merged.push(measureDrawing(renderer, drawMerged));
  }
  return { view: findMedian(times.view), merged: findMedian(times.merged) };
}

function measureDrawing(renderer: WebGLRenderer, draw: () => void): number {
  const start = performance.now();
  draw();
  // Reading a pixel waits until all is drawn.
  const context = renderer.getContext();
  context.readPixels(0, 0, 1, 1, context.RGBA, context.UNSIGNED_BYTE, new Uint8Array(4));
  return performance.now() - start;
}

function findMedian(values: number[]): number {
  return values.sort((one, other) => one - other)[values.length >> 1];
}

/** Milliseconds from the old level's end until the last cell of the new one is drawn. */
export async function measureLevelChange(view: WorldView, change: () => Promise<void>): Promise<number> {
  const { tileRenderer } = view;
  let clearedAt = 0;
  let lastCellAt = 0;
  const { clearLevel, updateTile } = tileRenderer;
  tileRenderer.clearLevel = () => {
    clearedAt = performance.now();
    clearLevel.call(tileRenderer);
  };
  tileRenderer.updateTile = (tile) => {
    const cells = tileRenderer.tileMap.size;
    updateTile.call(tileRenderer, tile);
    // Later refreshes of a cell don't count.
    if (tileRenderer.tileMap.size > cells) lastCellAt = performance.now();
  };
  await change();
  while (!clearedAt || lastCellAt < clearedAt || performance.now() - lastCellAt < 300) await nextFrame();
  Object.assign(tileRenderer, { clearLevel, updateTile });
  return lastCellAt - clearedAt;
}

export interface StepDelay {
  /** Milliseconds from the key to the game's answer. */
  answer: number;
  /** Milliseconds from the key until the hero is drawn on the new cell. */
  shown: number;
  /** Frames from the answer to that one. */
  frames: number;
}

/** Null when the hero can't go that way. */
export async function measureStep(view: WorldView, key: string): Promise<StepDelay | null> {
  const { core, tileUpdateQueue, pipeline, entityBillboards } = view;
  const { enqueueTileUpdate } = tileUpdateQueue;
  const { render } = pipeline;
  const from = core.playerPos;
  const hasMoved = () => core.playerPos.x !== from.x || core.playerPos.y !== from.y;
  let answeredAt = 0;
  let shownAt = 0;
  let frames = 0;
  tileUpdateQueue.enqueueTileUpdate = (cell) => {
    enqueueTileUpdate.call(tileUpdateQueue, cell);
    if (hasMoved() && cell.x === core.playerPos.x && cell.y === core.playerPos.y) {
      answeredAt ||= performance.now();
    }
  };
  pipeline.render = (stepSeconds) => {
    render.call(pipeline, stepSeconds);
    if (!answeredAt || shownAt) return;
    frames += 1;
    const { x, y } = core.playerPos;
    if (entityBillboards.monsterBillboards.has(`${x},${y}`)) shownAt = performance.now();
  };
  const start = performance.now();
  view.sendInput(key);
  while (!shownAt && performance.now() - start < 1000) await nextFrame();
  Object.assign(tileUpdateQueue, { enqueueTileUpdate });
  Object.assign(pipeline, { render });
  return shownAt ? { answer: answeredAt - start, shown: shownAt - start, frames } : null;
}

/** The frames that are drawn while the time passes. */
export async function countFrames({ pipeline }: WorldView, milliseconds: number): Promise<number> {
  const { render } = pipeline;
  let frames = 0;
  pipeline.render = (stepSeconds) => {
    frames += 1;
    render.call(pipeline, stepSeconds);
  };
  await new Promise((resolve) => setTimeout(resolve, milliseconds));
  Object.assign(pipeline, { render });
  return frames;
}

function nextFrame(): Promise<number> {
  return new Promise(requestAnimationFrame);
}
