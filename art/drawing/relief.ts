import { Resvg } from '@resvg/resvg-js';
import type { Colour } from './palette';

/** Edge of a master picture in pixels: four for every pixel of a 32-pixel tile. A power of two. */
export const MASTER_SIZE = 128;

/** Drawings use a grid of 32 units, so that one unit is one pixel of the usual tile. */
export const GRID_SIZE = 32;

/** Lines inside a drawing have this colour; the relief cuts them in as grooves. */
export const INK = '#140c16';
const INK_RGB = [0x14, 0x0c, 0x16] as const;

/** A lit picture of one thing without its outline, from which every tile size is scaled. */
export interface Master {
  /** Red, green, blue, alpha; straight alpha. */
  pixels: Uint8ClampedArray;
  /** Distance in master pixels from the nearest painted pixel; 0 on the thing itself. */
  distance: Float32Array;
}

/**
 * Two box blurs each way are close to a Gaussian one and cost the same for any radius. The picture wraps
 * round, so that the light on terrain runs on into the next tile; things keep clear of the edge.
 */
function blur(source: Float32Array, size: number, radius: number): Float32Array {
  let from: Float32Array = source;
  let to: Float32Array = new Float32Array(source.length);
  const spare = new Float32Array(source.length);
  const scale = 1 / (2 * radius + 1);
  const mask = size - 1;
  const run = (stepAlong: number, stepAcross: number) => {
    for (let line = 0; line < size; line++) {
      const base = line * stepAcross;
      let sum = 0;
      for (let i = -radius; i <= radius; i++) sum += from[base + (i & mask) * stepAlong];
      for (let i = 0; i < size; i++) {
        to[base + i * stepAlong] = sum * scale;
        sum +=
          from[base + ((i + radius + 1) & mask) * stepAlong] - from[base + ((i - radius) & mask) * stepAlong];
      }
    }
    const written = to;
    to = from === source ? spare : from;
    from = written;
  };
  run(1, size);
  run(size, 1);
  run(1, size);
  run(size, 1);
  return from;
}

/** Seeded random numbers: the same seed gives the same dungeon at every build. */
export function createRandom(seed: number): () => number {
  let state = (seed + 1) * 0x9e3779b1;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let t = Math.imul(state ^ (state >>> 15), state | 1);
    t ^= t + Math.imul(t ^ (t >>> 7), t | 61);
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  };
}

/** Value noise from -1 to 1 that repeats at the edges. */
function valueNoise(size: number, seed: number): Float32Array {
  const field = new Float32Array(size * size);
  const random = createRandom(seed);
  for (const [cells, strength] of [
    [4, 0.3],
    [8, 0.3],
    [16, 0.25],
    [32, 0.3],
  ] as const) {
    const knots = Float32Array.from({ length: cells * cells }, () => random() * 2 - 1);
    const step = size / cells;
    for (let y = 0; y < size; y++) {
      const row = Math.floor(y / step);
      const below = (row + 1) % cells;
      const v = smoothstep(y / step - row);
      for (let x = 0; x < size; x++) {
        const column = Math.floor(x / step);
        const beside = (column + 1) % cells;
        const u = smoothstep(x / step - column);
        const top = knots[row * cells + column] * (1 - u) + knots[row * cells + beside] * u;
        const bottom = knots[below * cells + column] * (1 - u) + knots[below * cells + beside] * u;
        field[y * size + x] += (top * (1 - v) + bottom * v) * strength;
      }
    }
  }
  return field;
}

const smoothstep = (t: number) => t * t * (3 - 2 * t);

/** Chamfer distance to the nearest pixel with at least half coverage. */
function distanceField(pixels: Uint8Array, size: number): Float32Array {
  const far = size * 2;
  const distance = new Float32Array(size * size);
  for (let i = 0; i < distance.length; i++) distance[i] = pixels[i * 4 + 3] >= 128 ? 0 : far;
  const sweep = (start: number, end: number, step: number) => {
    for (let y = start; y !== end; y += step) {
      for (let x = start; x !== end; x += step) {
        const i = y * size + x;
        if (distance[i] === 0) continue;
        const beside = x !== start ? distance[i - step] + 1 : far;
        const before = y !== start ? i - step * size : -1;
        if (before < 0) {
          distance[i] = Math.min(distance[i], beside);
          continue;
        }
        const straight = distance[before] + 1;
        const slanting = Math.min(
          x > 0 ? distance[before - 1] : far,
          x < size - 1 ? distance[before + 1] : far,
        );
        distance[i] = Math.min(distance[i], beside, straight, slanting + Math.SQRT2);
      }
    }
  };
  sweep(0, size, 1);
  sweep(size - 1, -1, -1);
  return distance;
}

/** A drawing that can be measured, or painted in the size of a master. */
export function readDrawing(svgBody: string): Resvg {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${GRID_SIZE} ${GRID_SIZE}" width="${MASTER_SIZE}" height="${MASTER_SIZE}">${svgBody}</svg>`;
  return new Resvg(svg, { font: { loadSystemFonts: false } });
}

const rasterise = (svgBody: string): Uint8Array => readDrawing(svgBody).render().pixels;

/** Warm light on what faces the torch at the upper left, violet shadow on what turns away. */
const LIT = [255, 238, 200] as const;
const SHADED = [24, 12, 40] as const;

interface Lighting {
  /** How strongly slopes catch the light; 1 for things, less for ground. */
  depth: number;
  /** Added everywhere, from -1 (dark) to 1 (bright); falls by `fade` from top to bottom. */
  base: number;
  fade: number;
  /** Shape of a figure, 0 to 1: its upper edges get a rim light from behind. */
  figure?: Float32Array;
}

/** How strongly the rim light shines, and the most that it takes of a colour. */
const RIM_LIGHT = 2.2;
const RIM_LIGHT_LIMIT = 0.5;

/** Bump mapping: the slopes of a height map catch the light or lie in shade. */
function light(flat: Uint8Array, height: Float32Array, lighting: Lighting): Uint8ClampedArray {
  const { depth, base, fade, figure } = lighting;
  const size = MASTER_SIZE;
  const mask = size - 1;
  const fine = blur(height, size, 2);
  const broad = blur(height, size, 7);
  const edge = figure && blur(figure, size, 3);
  const pixels = new Uint8ClampedArray(size * size * 4);
  for (let y = 0; y < size; y++) {
    const up = ((y - 1) & mask) * size;
    const down = ((y + 1) & mask) * size;
    for (let x = 0; x < size; x++) {
      const i = y * size + x;
      const p = i * 4;
      const alpha = flat[p + 3];
      if (alpha === 0) continue;
      const left = y * size + ((x - 1) & mask);
      const right = y * size + ((x + 1) & mask);
      const slopeX = (fine[right] - fine[left]) * 2 + (broad[right] - broad[left]) * 8;
      const slopeY = (fine[down + x] - fine[up + x]) * 2 + (broad[down + x] - broad[up + x]) * 8;
      const lit = Math.max(
        -1,
        Math.min(1, (slopeX * 0.55 + slopeY * 0.85) * depth + base - fade * (y / size)),
      );
      const towards = lit > 0 ? LIT : SHADED;
      const amount = Math.abs(lit) * 0.6;
      const scale = 255 / alpha;
      const upwards = edge ? (edge[right] - edge[left]) * 0.55 + (edge[down + x] - edge[up + x]) * 0.85 : 0;
      const rimLight = Math.max(0, Math.min(RIM_LIGHT_LIMIT, upwards * RIM_LIGHT));
      for (let channel = 0; channel < 3; channel++) {
        const colour = flat[p + channel] * scale;
        const lighted = colour + (towards[channel] - colour) * amount;
        pixels[p + channel] = lighted + (LIT[channel] - lighted) * rimLight;
      }
      pixels[p + 3] = alpha;
    }
  }
  return pixels;
}

/** Closes with ink what a flood fill from outside can't reach, so that no floor shines through a creature's eyes. */
function fillHoles(pixels: Uint8Array): void {
  const size = MASTER_SIZE;
  const outside = new Uint8Array(size * size);
  const stack: number[] = [];
  const reach = (i: number) => {
    if (outside[i] || pixels[i * 4 + 3] >= 128) return;
    outside[i] = 1;
    stack.push(i);
  };
  for (let i = 0; i < size; i++) {
    reach(i);
    reach((size - 1) * size + i);
    reach(i * size);
    reach(i * size + size - 1);
  }
  for (let i = stack.pop(); i !== undefined; i = stack.pop()) {
    if (i % size > 0) reach(i - 1);
    if (i % size < size - 1) reach(i + 1);
    if (i >= size) reach(i - size);
    if (i < size * (size - 1)) reach(i + size);
  }
  for (let i = 0; i < outside.length; i++) {
    if (outside[i]) continue;
    const p = i * 4;
    const missing = 1 - pixels[p + 3] / 255;
    for (let channel = 0; channel < 3; channel++) pixels[p + channel] += INK_RGB[channel] * missing;
    pixels[p + 3] = 255;
  }
}

/** Turns flat colours into a carved and painted figure: ink lines are grooves, edges round off. */
export function carveThing(svgBody: string, { isOpen = false, isFigure = false } = {}): Master {
  const flat = rasterise(svgBody);
  if (!isOpen) fillHoles(flat);
  const height = new Float32Array(MASTER_SIZE * MASTER_SIZE);
  for (let i = 0; i < height.length; i++) {
    const p = i * 4;
    const alpha = flat[p + 3] / 255;
    if (alpha === 0) continue;
    const fromInk = Math.max(
      Math.abs(flat[p] / alpha - INK_RGB[0]),
      Math.abs(flat[p + 1] / alpha - INK_RGB[1]),
      Math.abs(flat[p + 2] / alpha - INK_RGB[2]),
    );
    height[i] = alpha * (0.35 + 0.65 * Math.min(1, fromInk / 40));
  }
  const figure = isFigure ? height.map((_, i) => flat[i * 4 + 3] / 255) : undefined;
  return {
    pixels: light(flat, height, { depth: 1, base: 0.1, fade: 0.25, figure }),
    distance: distanceField(flat, MASTER_SIZE),
  };
}

/** A picture of light: it casts no shadow and has none. */
export function leaveFlat(svgBody: string): Master {
  const flat = rasterise(svgBody);
  const pixels = new Uint8ClampedArray(flat.length);
  for (let p = 0; p < flat.length; p += 4) {
    const alpha = flat[p + 3];
    if (alpha === 0) continue;
    for (let channel = 0; channel < 3; channel++) pixels[p + channel] = (flat[p + channel] * 255) / alpha;
    pixels[p + 3] = alpha;
  }
  return { pixels, distance: new Float32Array(flat.length / 4).fill(MASTER_SIZE) };
}

export interface GroundTexture {
  /** Relief of the drawing: bright parts stand out, dark parts lie deep. */
  depth: number;
  /** Strength of the stone's own grain in colour and relief. */
  grain: number;
  seed: number;
  /** The colour of whatever catches the most light. */
  glint?: Colour;
}

/** Lights a whole square of terrain; drawing and grain run on across every edge. */
export function carveGround(svgBody: string, { depth, grain, seed }: GroundTexture): Master {
  const flat = rasterise(svgBody);
  const noise = valueNoise(MASTER_SIZE, seed);
  const height = new Float32Array(MASTER_SIZE * MASTER_SIZE);
  for (let i = 0; i < height.length; i++) {
    const p = i * 4;
    const shade = 1 + noise[i] * grain;
    for (let channel = 0; channel < 3; channel++)
      flat[p + channel] = Math.min(255, flat[p + channel] * shade);
    height[i] = (flat[p] * 0.4 + flat[p + 1] * 0.4 + flat[p + 2] * 0.2) / 140 + noise[i] * grain * 1.5;
  }
  return {
    pixels: light(flat, height, { depth, base: 0, fade: 0 }),
    distance: new Float32Array(height.length),
  };
}
