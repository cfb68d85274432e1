const FIRST_STEP_SECONDS = 1 / 60;

/**
 * Calls `act` with every frame of the page, and with the seconds since the one before, but no more than `longestStep`.
 * Returns what ends that.
 */
export function runEachFrame(act: (stepSeconds: number) => void, longestStep: number): () => void {
  let lastTimeMs: number | null = null;
  const animate = (timeMs: number) => {
    // First, so that a failure costs no more than its frame.
    frameId = requestAnimationFrame(animate);
    const step = lastTimeMs === null ? FIRST_STEP_SECONDS : (timeMs - lastTimeMs) / 1000;
    lastTimeMs = timeMs;
    act(Math.min(Math.max(step, 0), longestStep));
  };
  let frameId = requestAnimationFrame(animate);
  return () => cancelAnimationFrame(frameId);
}
