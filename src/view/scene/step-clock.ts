const STEP_DURATION_MS = 92;
const RUN_STEP_DURATION_MS = 46;
/** So long after the player's input the hero counts as running. */
const RUN_INPUT_WINDOW_MS = 220;
/** Steps that follow each other quickly take this share of the time between them. */
const SHARE_OF_QUICK_STEP = 0.75;
export const SHORTEST_STEP_MS = 28;

/**
 * How long it takes to see one step: the same for the hero, his eye and all who move when he does. In milliseconds,
 * on the clock of the frames.
 */
export class StepClock {
  private lastSharedStepMotionStartedAtMs: number | null = null;
  lastSharedStepMotionDurationMs = STEP_DURATION_MS;
  /** Wall clock; `ActionNotes` tells of it. */
  lastRunLikeInputAtMs = 0;

  /** Once for each step of the hero. */
  reserveSharedStepMotionDurationMs(): number {
    this.lastSharedStepMotionDurationMs = this.computeSharedStepMotionDurationMs();
    this.lastSharedStepMotionStartedAtMs = performance.now();
    return this.lastSharedStepMotionDurationMs;
  }

  /** For all others: as long as the step of the hero that they answer. */
  getPreferredEntityMoveDurationMs(): number {
    const durationMs = this.lastSharedStepMotionDurationMs;
    const isAnswer = this.resolveGapMs() <= Math.max(RUN_INPUT_WINDOW_MS, 3 * durationMs);
    return isAnswer ? durationMs : this.computeSharedStepMotionDurationMs();
  }

  private computeSharedStepMotionDurationMs(): number {
    const isRunning = Date.now() - this.lastRunLikeInputAtMs <= RUN_INPUT_WINDOW_MS;
    const durationMs = isRunning ? RUN_STEP_DURATION_MS : STEP_DURATION_MS;
    const gapMs = this.resolveGapMs();
    if (gapMs <= 0 || gapMs >= STEP_DURATION_MS) return durationMs;
    return Math.min(durationMs, Math.max(SHORTEST_STEP_MS, SHARE_OF_QUICK_STEP * gapMs));
  }

  private resolveGapMs(): number {
    const startedAtMs = this.lastSharedStepMotionStartedAtMs;
    return startedAtMs === null ? Number.POSITIVE_INFINITY : performance.now() - startedAtMs;
  }
}
