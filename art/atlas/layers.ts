import { downsample } from '../drawing/downsample';
import { downsampleCoarse } from '../drawing/downsample-coarse';
import { equaliseTones, posterise } from '../drawing/palette';
import { petrify } from '../drawing/petrify';
import { carveGround, carveThing, type GroundTexture, leaveFlat } from '../drawing/relief';
import type { Finish } from '../terrain/picture';
import { planTiles, type TilePlan } from './tile-plan';
import { type Grade, TILESETS, type Tileset } from './tilesets';

/** One drawing that some tiles of some sets share, and so is lit only once. */
export interface Layer {
  drawing: string;
  texture?: GroundTexture;
  finish: Finish;
  /** Light plays about its edges. */
  isFigure?: boolean;
  /** Set number to the layer's place among the pixels of that set. */
  places: Map<number, number>;
}

export interface LaidTile {
  /** Places of the ground and of the thing on it; -1 for none. */
  ground: number;
  thing: number;
  everyday: boolean;
}

export interface Workload {
  layers: Layer[];
  /** For every set, its tiles in their order. */
  tiles: LaidTile[][];
  /** For every set, how many layers it holds. */
  placeCounts: number[];
}

/** Every worker works this out for itself: it is quicker than sending the drawings round. */
export function planWork(): Workload {
  const layers = new Map<string, Layer>();
  const placeCounts = TILESETS.map(() => 0);
  const plans = new Map<string, TilePlan>();
  const place = (set: number, layer: Omit<Layer, 'places'>): number => {
    const key = `${layer.finish}${layer.isFigure}${JSON.stringify(layer.texture)}${layer.drawing}`;
    const known = layers.get(key) ?? { ...layer, places: new Map() };
    layers.set(key, known);
    let at = known.places.get(set);
    if (at === undefined) {
      at = placeCounts[set]++;
      known.places.set(set, at);
    }
    return at;
  };
  const tiles = TILESETS.map((tileset, set) => {
    const { build, theme, columns, rows } = tileset;
    const planKey = build + isCoarse(tileset) + JSON.stringify(theme);
    const plan = plans.get(planKey) ?? planTiles(build, theme, columns * rows, isCoarse(tileset));
    plans.set(planKey, plan);
    return plan.map((tile) => ({
      ground: tile?.ground ? place(set, { ...tile.ground, finish: 'solid' }) : -1,
      thing: tile?.thing
        ? place(set, {
            drawing: tile.thing,
            finish: tile.finish ?? (tile.ground ? 'open' : 'solid'),
            isFigure: tile.isFigure,
          })
        : -1,
      everyday: tile?.everyday ?? false,
    }));
  });
  return { layers: [...layers.values()], tiles, placeCounts };
}

export function tileBytes({ tileSize }: Tileset): number {
  return tileSize * tileSize * 4;
}

const isCoarse = ({ tileSize }: Tileset) => tileSize <= 16;

const GROUND_COLOURS = 12;
/** Of a ground with a glint: the more there are, the rarer is the glint, which is as common as each of them. */
const GLINTING_TONES = 30;
/** Colours of one drawing that are closer than this become one. */
const CLOSE_COLOURS = 10;

function applyGrade(pixels: Uint8ClampedArray, { saturation, contrast, brightness }: Grade): void {
  if (saturation === 1 && contrast === 1 && brightness === 0) return;
  for (let p = 0; p < pixels.length; p += 4) {
    const grey = pixels[p] * 0.3 + pixels[p + 1] * 0.55 + pixels[p + 2] * 0.15;
    for (let channel = p; channel < p + 3; channel++) {
      const vivid = grey + (pixels[channel] - grey) * saturation;
      pixels[channel] = (vivid - 110) * contrast + 110 + brightness;
    }
  }
}

/** Lights one layer and scales it to the size of every set that shows it and has a store. */
export function drawLayer(layer: Layer, store: readonly (Uint8ClampedArray | undefined)[]): void {
  if (![...layer.places.keys()].some((set) => store[set])) return;
  const master = layer.texture
    ? carveGround(layer.drawing, layer.texture)
    : layer.finish === 'glow'
      ? leaveFlat(layer.drawing)
      : carveThing(layer.drawing, { isOpen: layer.finish === 'open', isFigure: layer.isFigure });
  if (layer.finish === 'stone') petrify(master);
  const glows = layer.finish === 'glow';
  // Sets of one family differ in their floors and backgrounds, not in their figures.
  const made = new Map<string, Uint8ClampedArray>();
  for (const [set, at] of layer.places) {
    const pixelStore = store[set];
    if (!pixelStore) continue;
    const tileset = TILESETS[set];
    const { tileSize, outlineColour, grade, background, figureColours } = tileset;
    const outline = layer.texture || glows ? 0 : tileset.outline;
    const hardEdge = background.kind !== 'clear' && !glows;
    const look = { outline, outlineColour, hardEdge };
    const style = JSON.stringify([tileSize, look, grade, figureColours]);
    let pixels = made.get(style);
    if (!pixels) {
      const resize = isCoarse(tileset) && outline > 0 ? downsampleCoarse : downsample;
      pixels = resize(master, tileSize, look);
      applyGrade(pixels, grade);
      if (layer.texture?.glint) equaliseTones(pixels, GLINTING_TONES, layer.texture.glint);
      else if (!glows) posterise(pixels, layer.texture ? GROUND_COLOURS : figureColours, CLOSE_COLOURS);
      made.set(style, pixels);
    }
    pixelStore.set(pixels, at * tileBytes(tileset));
  }
}
