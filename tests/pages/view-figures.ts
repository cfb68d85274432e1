import {
  type Material,
  Mesh,
  MeshBasicMaterial,
  Scene,
  Sprite,
  SpriteMaterial,
  type Texture,
  type WebGLRenderer,
} from 'three';
import { updateFrame } from '../../src/view/frame-loop';
import type { WorldView } from '../../src/view/world-view';

const MEASURED_FRAMES = 40;
const STEP_SECONDS = 1 / 60;

// What scripts/bench/view.ts prints.

export interface FrameCost {
  cells: number;
  sprites: number;
  /** Milliseconds of a frame, drawn to its end. */
  view: number;
  bare: number;
}

/** What a frame of the view costs beside a plain scene of as many textured cells and sprites. */
export function measureFrameCost(view: WorldView): FrameCost {
  const { scene, renderer } = view.stage;
  const plain = copyAsPlainScene(scene);
  const times = { view: [] as number[], bare: [] as number[] };
  // In turn, so that a busy machine slows both alike.
  for (let frame = 0; frame < MEASURED_FRAMES; frame += 1) {
    times.view.push(
      measureDrawing(renderer, () => {
        updateFrame(view, performance.now(), STEP_SECONDS);
        view.pipeline.render(STEP_SECONDS);
      }),
    );
    times.bare.push(measureDrawing(renderer, () => renderer.render(plain.scene, view.cameras.camera)));
  }
  return { ...plain.counts, view: findMedian(times.view), bare: findMedian(times.bare) };
}

function copyAsPlainScene(scene: Scene) {
  const copy = new Scene();
  const counts = { cells: 0, sprites: 0 };
  const materials = new Map<Texture | null, Material>();
  const share = (map: Texture | null, make: () => Material) => {
    const known = materials.get(map) ?? make();
    materials.set(map, known);
    return known;
  };
  for (const object of scene.children) {
    if (object instanceof Sprite) {
      counts.sprites += 1;
      const sprite = new Sprite(new SpriteMaterial({ map: object.material.map }));
      sprite.position.copy(object.position);
      sprite.scale.copy(object.scale);
      copy.add(sprite);
    } else if (object instanceof Mesh) {
      counts.cells += 1;
      const [map] = [object.material].flat().map((material: MeshBasicMaterial) => material.map ?? null);
      const mesh = new Mesh(
        object.geometry,
        share(map, () => new MeshBasicMaterial({ map })),
      );
      mesh.position.copy(object.position);
      copy.add(mesh);
    }
  }
  return { scene: copy, counts };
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
