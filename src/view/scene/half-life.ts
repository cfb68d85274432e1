/** Exponential smoothing: the share of the remaining way that a value goes in one step, half of it in a half-life. */
export function halfLifeFraction(stepSeconds: number, halfLifeMs: number): number {
  return 1 - Math.exp((-Math.LN2 * Math.max(0, stepSeconds) * 1000) / halfLifeMs);
}
