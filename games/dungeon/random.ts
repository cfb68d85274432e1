// All chance in the game comes from one stream, so that a seed gives the same dungeon and the same fights.

let state: u32 = 1;

export function seedRandom(seed: u32): void {
  state = seed == 0 ? 0x9e3779b9 : seed;
  for (let i = 0; i < 8; i++) next();
}

export function getRandomState(): i32 {
  return <i32>state;
}

export function setRandomState(saved: i32): void {
  state = <u32>saved;
}

function next(): u32 {
  state ^= state << 13;
  state ^= state >> 17;
  state ^= state << 5;
  return state;
}

/** 0 to `limit` - 1. */
export function below(limit: i32): i32 {
  if (limit <= 1) return 0;
  return <i32>((<u64>next() * <u64>limit) >> 32);
}

/** `first` to `last`, both included. */
export function between(first: i32, last: i32): i32 {
  return first + below(last - first + 1);
}

export function dice(count: i32, sides: i32): i32 {
  let sum = 0;
  for (let i = 0; i < count; i++) sum += 1 + below(sides);
  return sum;
}

export function oneIn(chance: i32): bool {
  return below(chance) == 0;
}

export function percent(chance: i32): bool {
  return below(100) < chance;
}
