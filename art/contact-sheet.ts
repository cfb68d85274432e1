/*
 * Draws the chosen tilesets and writes each one as a PNG sheet. The command words pick the sets, a
 * shared plan fills one pixel buffer per chosen set, and each buffer is then composed into an
 * atlas, laid out anew and encoded. The position in TILESETS ties it together: store, placeCounts
 * and tiles are all read with it. All layers have to be drawn before the first atlas is composed,
 * since drawing is what fills the buffers.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { composeAtlas } from './atlas/compose';
import { encodePng, type IndexedImage } from './atlas/image-files';
import { drawLayer, planWork, tileBytes } from './atlas/layers';
import { TILESETS, type Tileset } from './atlas/tilesets';

// Shows a tileset with its tile numbers, to judge the drawings by eye:
//   npm run art:sheet                      the default tileset of each build
//   npm run art:sheet -- DawnHack Vanilla  every tileset whose path has one of these words

const FOLDER = fileURLToPath(new URL('../.cache/art-sheets/', import.meta.url));
const DEFAULT_SETS = ['3.6/Nevanda.png', '5.0/PixelHack.png', 'slashem/Absurd.png'];
const SHEET_COLUMNS = 24;
const TILE_EDGE = 64;
const LABEL_HEIGHT = 9;
const GAP = 4;

/** Digits of three by five pixels, row by row. */
const DIGITS = ['75557', '26227', '71747', '71717', '55711', '74717', '74757', '71111', '75757', '75717'].map(
  (rows) => [...rows].map(Number),
);

/** Tiles side by side with room between them and their numbers below. */
function layOut({ tileSize, columns, rows, background }: Tileset, atlas: IndexedImage): IndexedImage {
  // A whole-number zoom keeps pixels square: 16 gives 4, 32 gives 2, and 48 rounds down to 1.
  // Tiles wider than 128 would round to 0, which the lower bound prevents.
  const zoom = Math.max(1, Math.round(TILE_EDGE / tileSize));
  const edge = tileSize * zoom;
  const tileCount = columns * rows;
  const width = SHEET_COLUMNS * (edge + GAP);
  const rowHeight = edge + LABEL_HEIGHT + GAP;
  const height = Math.ceil(tileCount / SHEET_COLUMNS) * rowHeight;
  // The sheet borrows the atlas palette, so paper and ink can only be the entries that come
  // closest to dark grey and white.
  const paper = nearestTo(atlas, 40);
  const ink = nearestTo(atlas, 255);
  const indices = new Uint8Array(width * height).fill(paper);
  for (let tile = 0; tile < tileCount; tile++) {
    const left = (tile % SHEET_COLUMNS) * (edge + GAP);
    const top = Math.floor(tile / SHEET_COLUMNS) * rowHeight;
    const sourceLeft = (tile % columns) * tileSize;
    const sourceTop = Math.floor(tile / columns) * tileSize;
    for (let y = 0; y < edge; y++) {
      for (let x = 0; x < edge; x++) {
        const source = (sourceTop + Math.floor(y / zoom)) * atlas.width + sourceLeft + Math.floor(x / zoom);
        const index = atlas.indices[source];
        // Pixels with an alpha of 127 or less show the paper, but only in sets with a clear
        // background.
        const seen = background.kind !== 'clear' || atlas.palette[index][3] > 127;
        indices[(top + y) * width + left + x] = seen ? index : paper;
      }
    }
    for (const [place, digit] of [...String(tile)].entries()) {
      for (const [row, bits] of DIGITS[Number(digit)].entries()) {
        for (let bit = 0; bit < 3; bit++) {
          // Bit 4 is the left pixel, so a row of 2 sets only the middle one. Digits start 4 pixels
          // apart, which leaves one column free.
          if (bits & (4 >> bit)) indices[(top + edge + 2 + row) * width + left + place * 4 + bit] = ink;
        }
      }
    }
  }
  return { width, height, indices, palette: atlas.palette };
}

function nearestTo({ palette }: IndexedImage, grey: number): number {
  const distance = ([r, g, b, a]: (typeof palette)[number]) =>
    Math.abs(r - grey) + Math.abs(g - grey) + Math.abs(b - grey) + (255 - a);
  return palette.reduce((best, colour, i) => (distance(colour) < distance(palette[best]) ? i : best), 0);
}

const words = process.argv.slice(2);
const wanted = ({ path }: Tileset) =>
  words.length ? words.some((word) => path.includes(word)) : DEFAULT_SETS.includes(path);
const work = planWork();
/**
 * Unwanted sets keep an undefined slot, so positions still match TILESETS.
 */
const store = TILESETS.map((tileset, set) =>
  wanted(tileset) ? new Uint8ClampedArray(work.placeCounts[set] * tileBytes(tileset)) : undefined,
);
for (const layer of work.layers) drawLayer(layer, store);
mkdirSync(FOLDER, { recursive: true });
for (const [set, pixels] of store.entries()) {
  if (!pixels) continue;
  const tileset = TILESETS[set];
  // '3.6/Nevanda.png' first becomes '3-6-Nevanda-png' and then '3-6-Nevanda.png'.
  const file = join(FOLDER, tileset.path.replace(/\W+/g, '-').replace(/-\w+$/, '.png'));
  writeFileSync(file, encodePng(layOut(tileset, composeAtlas(tileset, work.tiles[set], pixels))));
  console.log(file);
}
