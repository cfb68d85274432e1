/**
 * Supplies repeatable random numbers, from 0 up to but excluding `below`, and a pause to await.
 */
export type Random = (below: number) => number;

export function createRandom(seed: number): Random {
  let state = seed * 7919 + 1;
  return (below) => {
    // Seed 1 starts at 7920, so the first state is 382306320, and `below` 100 gives 20.
    state = (state * 48271) % 0x7fffffff;
    return state % below;
  };
}

export const pause = (milliseconds: number) =>
  new Promise<void>((resolve) => setTimeout(resolve, milliseconds));
