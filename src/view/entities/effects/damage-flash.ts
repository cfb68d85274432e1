/** How fast the red of a flash fades, for its whole time. */
const FADING = 8.5;

/** The time that has passed since a flash began; null until it has been seen. */
export interface DamageFlash {
  elapsedMs: number | null;
}

/**
 * Lets a flash go on. Gives how red it is now, from 0 to 1; null when it is over. However long the first frame takes,
 * it shows the flash at its brightest.
 */
export function advanceFlash(flash: DamageFlash, stepSeconds: number, durationMs: number): number | null {
  flash.elapsedMs = flash.elapsedMs === null ? 0 : flash.elapsedMs + 1000 * stepSeconds;
  return flash.elapsedMs < durationMs ? Math.exp((-FADING * flash.elapsedMs) / durationMs) : null;
}
