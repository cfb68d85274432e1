import { binOf, COLOUR_BINS, type Colour, ColourHistogram, nearest } from '../drawing/palette';
import { encodeBmp, encodePng, type IndexedImage } from './image-files';
import { type LaidTile, tileBytes } from './layers';
import type { Tileset } from './tilesets';

/** Steps of alpha from nothing to the full line, for the antialiased edges of sets with real transparency. */
const EDGE_STEPS = 6;

/** The most of the palette that floors, walls and corridors may claim, and what other terrain has of the rest. */
const EVERYDAY_SHARE = 0.33;
const TERRAIN_SHARE = 0.3;
/** Closer shades of everyday terrain count as one. */
const SAME_SHADE = 4;
/** Shades this close to the colour that is removed from a floor become that colour. */
const FLOOR_TOLERANCE = 9;

type PaletteEntry = readonly [number, number, number, number];

/** Alpha compositing: lays a thing on its ground. */
function blend(ground: Uint8ClampedArray, thing: Uint8ClampedArray | undefined): Uint8ClampedArray {
  if (!thing) return ground;
  const pixels = ground.slice();
  for (let p = 0; p < pixels.length; p += 4) {
    const cover = thing[p + 3] / 255;
    if (cover === 0) continue;
    for (let channel = p; channel < p + 3; channel++) {
      pixels[channel] = thing[channel] * cover + ground[channel] * (1 - cover);
    }
  }
  return pixels;
}

interface AtlasTile {
  pixels: Uint8ClampedArray | undefined;
  /** Cut out by the client: what isn't painted is the set's background. */
  loose: boolean;
  /** Always on the screen. */
  common: boolean;
}

function gatherTiles(tileset: Tileset, tiles: readonly LaidTile[], store: Uint8ClampedArray): AtlasTile[] {
  const bytes = tileBytes(tileset);
  const read = (place: number) =>
    place < 0 ? undefined : store.subarray(place * bytes, (place + 1) * bytes);
  return tiles.map(({ ground, thing, everyday }) => {
    const square = read(ground);
    return square
      ? { pixels: blend(square, read(thing)), loose: false, common: everyday }
      : { pixels: read(thing), loose: true, common: false };
  });
}

function far(colour: readonly number[], from: readonly number[], distance: number): boolean {
  return (
    Math.max(Math.abs(colour[0] - from[0]), Math.abs(colour[1] - from[1]), Math.abs(colour[2] - from[2])) >=
    distance
  );
}

interface Palette {
  entries: readonly PaletteEntry[];
  /** The entry for a painted pixel; with a test only from those that pass it. */
  match: (
    red: number,
    green: number,
    blue: number,
    allowed?: (colour: readonly number[]) => boolean,
  ) => number;
}

function reservedEntries({ background, outlineColour }: Tileset): PaletteEntry[] {
  switch (background.kind) {
    case 'colour':
      return [[...background.colour, 255]];
    case 'tile':
      return background.alsoNot ? [[...background.alsoNot, 255]] : [];
    case 'clear':
      return Array.from(
        { length: EDGE_STEPS },
        (_, step): PaletteEntry => [...outlineColour, Math.round((step / EDGE_STEPS) * 255)],
      );
  }
}

function choosePalette(tileset: Tileset, tiles: readonly AtlasTile[]): Palette {
  // Terrain fills most of the screen and lives on fine shades, so it has its own share of the palette.
  const terrain = new ColourHistogram();
  const figures = new ColourHistogram();
  const everyday: Colour[] = [];
  for (const { pixels, loose, common } of tiles) {
    if (!pixels) continue;
    const count = loose ? figures : terrain;
    for (let p = 0; p < pixels.length; p += 4) {
      if (pixels[p + 3] < 255) continue;
      const colour: Colour = [pixels[p], pixels[p + 1], pixels[p + 2]];
      if (!common) count.add(...colour);
      else if (everyday.every((kept) => far(kept, colour, SAME_SHADE))) everyday.push(colour);
    }
  }
  const reserved = reservedEntries(tileset);
  const exact = everyday.slice(0, Math.round(tileset.colours * EVERYDAY_SHARE));
  const left = tileset.colours - reserved.length - exact.length;
  const effects = Math.round(left * TERRAIN_SHARE);
  const painted = [...exact, ...terrain.reduce(effects), ...figures.reduce(left - effects)].map((colour) =>
    clearOf(colour, reserved),
  );
  const first = reserved.length;
  const known = new Int16Array(COLOUR_BINS).fill(-1);
  return {
    entries: [...reserved, ...painted.map((colour): PaletteEntry => [...colour, 255])],
    match: (red, green, blue, allowed) => {
      if (allowed) return first + nearest(painted, red, green, blue, allowed);
      const bin = binOf(red, green, blue);
      if (known[bin] < 0) known[bin] = first + nearest(painted, red, green, blue);
      return known[bin];
    },
  };
}

/** Quantises a set's tiles to one palette and puts the exact key colour behind everything that is cut out. */
export function composeAtlas(
  tileset: Tileset,
  laid: readonly LaidTile[],
  store: Uint8ClampedArray,
): IndexedImage {
  const { tileSize, columns, rows, background } = tileset;
  const tiles = gatherTiles(tileset, laid, store);
  const { entries, match } = choosePalette(tileset, tiles);
  const area = tileSize * tileSize;

  const floorColour = background.kind === 'tile' ? background.alsoNot : undefined;
  const matchGround = (r: number, g: number, b: number) =>
    floorColour && !far([r, g, b], floorColour, FLOOR_TOLERANCE) ? 0 : match(r, g, b);
  /** What a cut-out tile shows where nothing is painted; the first entry of the palette unless it is a tile. */
  const behind = new Uint8Array(area);
  if (background.kind === 'tile') {
    const floor = tiles[background.tile].pixels;
    if (!floor) throw new Error(`${tileset.path}: the background tile ${background.tile} is empty.`);
    for (let i = 0; i < area; i++) behind[i] = matchGround(floor[i * 4], floor[i * 4 + 1], floor[i * 4 + 2]);
  }
  /** A painted pixel of a figure must not be taken for the background tile. */
  const matchFigure = (r: number, g: number, b: number, place: number): number => {
    const index = match(r, g, b);
    if (background.kind !== 'tile') return index;
    const allowed = (colour: readonly number[]) => far(colour, entries[behind[place]], background.distance);
    return allowed(entries[index]) ? index : match(r, g, b, allowed);
  };
  const indexAt = ({ pixels, loose }: AtlasTile, place: number): number => {
    if (!pixels) return behind[place];
    const [r, g, b, alpha] = pixels.subarray(place * 4, place * 4 + 4);
    if (!loose) return matchGround(r, g, b);
    if (alpha === 255) return matchFigure(r, g, b, place);
    if (background.kind !== 'clear') return behind[place];
    return Math.min(EDGE_STEPS - 1, Math.round((alpha / 255) * EDGE_STEPS));
  };

  const width = columns * tileSize;
  const indices = new Uint8Array(width * rows * tileSize);
  for (const [tile, content] of tiles.entries()) {
    const left = (tile % columns) * tileSize;
    const top = Math.floor(tile / columns) * tileSize;
    for (let i = 0; i < area; i++) {
      indices[(top + Math.floor(i / tileSize)) * width + left + (i % tileSize)] = indexAt(content, i);
    }
  }
  return { width, height: rows * tileSize, indices, palette: [...entries] };
}

/** The client removes an exact colour, so no painted one may equal it. */
function clearOf(colour: Colour, reserved: readonly PaletteEntry[]): Colour {
  const taken = reserved.some((entry) => entry[3] === 255 && !far(colour, entry, 1));
  return taken ? [colour[0], colour[1], colour[2] < 128 ? colour[2] + 2 : colour[2] - 2] : colour;
}

export function encodeAtlas(path: string, image: IndexedImage): Buffer {
  return path.endsWith('.bmp') ? encodeBmp(image) : encodePng(image);
}
