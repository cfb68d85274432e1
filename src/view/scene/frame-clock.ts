import { updateFrame } from '../frame-loop';
import type { WorldView } from '../world-view';

const FIRST_FRAME_MS = 1000 / 60;
/** After a pause the world goes on from where it was instead of leaping. */
const LONGEST_STEP_MS = 250;

/** Keeps the frames coming. */
export class FrameClock {
  /** Of the requested frame. */
  animationFrameId: number | null = null;
  /** Time stamp of the last frame. */
  lastFrameTimeMs: number | null = null;

  private readonly animateFrameCallback = (time: number) => this.animate(time);

  constructor(private readonly view: WorldView) {}

  animate(time = performance.now()): void {
    if (this.view.core.disposed) return;
    // First, so that a failure below costs one frame and not the loop.
    this.animationFrameId = requestAnimationFrame(this.animateFrameCallback);
    const step = resolveFrameStep(time, this.lastFrameTimeMs);
    this.lastFrameTimeMs = time;
    updateFrame(this.view, time, step);
    this.view.pipeline.render(step);
  }

  stop(): void {
    if (this.animationFrameId !== null) cancelAnimationFrame(this.animationFrameId);
    this.animationFrameId = null;
  }
}

/** In seconds. */
export function resolveFrameStep(timeMs: number, lastTimeMs: number | null): number {
  const passedMs = lastTimeMs === null ? FIRST_FRAME_MS : timeMs - lastTimeMs;
  return Math.min(Math.max(passedMs, 0), LONGEST_STEP_MS) / 1000;
}
