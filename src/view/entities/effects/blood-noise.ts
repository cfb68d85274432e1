/** Each atlas is a square of random values from 0 to 1 that repeats in both directions. */
export const NOISE_ATLAS_SHIFT = 8;
export const NOISE_ATLAS_MASK = 255;
const NOISE_ATLAS_SIZE = 256;
const ATLAS_SEEDS = [49734321, 85630231, 130347933];

export const FEATHER_STEPS = 256;
const FEATHER_KEYS_PER_POWER = 48;

let atlases: readonly Float32Array[] | null = null;
const feathers = new Map<number, Float32Array>();

/** What gives spilt blood its ragged outline and its grain. The three are made when first needed. */
export function getBloodNoiseAtlases(): readonly Float32Array[] {
  atlases ??= ATLAS_SEEDS.map(createNoiseAtlas);
  return atlases;
}

/** How much a stain still has at each step from its rim to its middle. */
export function getBloodGroundFeatherLut(power: number): Float32Array {
  const key = Math.max(1, Math.round(power * FEATHER_KEYS_PER_POWER));
  let feather = feathers.get(key);
  if (!feather) {
    const exponent = key / FEATHER_KEYS_PER_POWER;
    feather = Float32Array.from(
      { length: FEATHER_STEPS + 1 },
      (_, step) => (step / FEATHER_STEPS) ** exponent,
    );
    feathers.set(key, feather);
  }
  return feather;
}

function createNoiseAtlas(seed: number): Float32Array {
  const atlas = new Float32Array(NOISE_ATLAS_SIZE ** 2);
  for (let index = 0; index < atlas.length; index += 1) {
    atlas[index] = sampleBloodGroundNoise(index & NOISE_ATLAS_MASK, index >> NOISE_ATLAS_SHIFT, seed);
  }
  return atlas;
}

function sampleBloodGroundNoise(x: number, y: number, seed: number): number {
  let hash = Math.imul(x + 1, 374761393) ^ Math.imul(y + 1, 668265263) ^ Math.imul(seed + 1, 2246822519);
  hash = Math.imul(hash ^ (hash >>> 13), 1274126177);
  hash ^= hash >>> 16;
  return (hash >>> 0) / 2 ** 32;
}
