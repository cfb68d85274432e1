/** The share of the remaining way that a smoothed value goes in one step; it has gone half of it after a half-life. */
export function halfLifeFraction(stepSeconds: number, halfLifeMs: number): number {
  return 1 - Math.exp((-Math.LN2 * Math.max(0, stepSeconds) * 1000) / halfLifeMs);
}
