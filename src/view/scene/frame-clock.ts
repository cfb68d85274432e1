import type { WorldView } from '../world-view';

const FIRST_FRAME_MS = 1000 / 60;
/** After a pause the world goes on from where it was instead of leaping. */
const LONGEST_STEP_MS = 250;

/** Draws a frame when something changes, and goes on while something moves. At rest nothing is drawn. */
export class FrameClock {
  /** Of the requested frame; null while nothing has to be drawn. */
  animationFrameId: number | null = null;
  /** Time stamp of the last frame; null when the world stood still since. */
  lastFrameTimeMs: number | null = null;

  private readonly animateFrameCallback = (time: number) => this.animate(time);

  /** Brings everything up to date before it is drawn; true while something still moves. */
  updateFrame: (timeMs: number, stepSeconds: number) => boolean = () => false;

  constructor(private readonly view: Pick<WorldView, 'core' | 'frameRateOverlay' | 'pipeline'>) {}

  /** For whoever changes what is seen. Any number of calls make one frame. */
  requestFrame(): void {
    if (this.animationFrameId !== null || this.view.core.disposed) return;
    this.animationFrameId = requestAnimationFrame(this.animateFrameCallback);
  }

  animate(time = performance.now()): void {
    const { core, frameRateOverlay, pipeline } = this.view;
    this.stop();
    if (core.disposed) return;
    if (frameRateOverlay.shouldSkipFrameForFpsDebugOverride(time)) {
      this.requestFrame();
      return;
    }
    const step = resolveFrameStep(time, this.lastFrameTimeMs);
    this.lastFrameTimeMs = time;
    // A failure costs one frame and not what moves.
    let isMoving = true;
    try {
      isMoving = this.updateFrame(time, step);
      const updatedAtMs = performance.now();
      pipeline.render(step);
      frameRateOverlay.updateFpsDebugDisplay(time, performance.now() - updatedAtMs);
    } finally {
      if (isMoving || frameRateOverlay.isVisible) this.requestFrame();
      else this.lastFrameTimeMs = null;
    }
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
