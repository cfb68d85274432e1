/*
 * Tests the way from glyph tables to finished atlas, partly on the real tilesets and partly on a
 * tiny handmade one. The plans are checked for gaps and for what is cut out, the lit drawings for
 * contrast, and the composed atlas for how each kind of background meets a figure. Tile numbers
 * and counts written out here belong to the layouts of the builds, so a change of layout or of the
 * plan has to be followed here.
 */
import { describe, expect, it, test } from 'vitest';
import { GAME_BUILDS } from '../../games/tables/game-build';
import { glyphMeaning, glyphRange, glyphTile, maxGlyph, monsterTile } from '../../games/tables/glyph-layout';
import { mapSymbolIndex } from '../../games/tables/map-symbols';
import { monsterIndex } from '../../games/tables/monsters';
import { PALE_JADE } from '../terrain/theme';
import { composeAtlas } from './compose';
import { encodePng } from './image-files';
import { drawLayer, planWork, tileBytes } from './layers';
import { planTiles } from './tile-plan';
import { type Background, TILESETS, type Tileset } from './tilesets';

const tilesetOf = (path: string) => {
  const found = TILESETS.find((tileset) => tileset.path === path);
  if (!found) throw new Error(`no ${path}`);
  return found;
};

describe('tile plans', () => {
  it.each(GAME_BUILDS)('show something for every glyph of %s', (build) => {
    const { theme, columns, rows } = TILESETS.find((tileset) => tileset.build === build) as Tileset;
    const plan = planTiles(build, theme, columns * rows);
    const empty = Array.from({ length: maxGlyph(build) }, (_, glyph) => glyphTile(build, glyph)).filter(
      (tile) => !plan[tile],
    );
    expect(empty).toEqual([]);
    // An assignment beyond the last place would silently lengthen the array, which this catches.
    expect(plan).toHaveLength(columns * rows);
  });

  it('stand figures free and paint the floor beneath everything flat', () => {
    const { build, theme } = tilesetOf('3.6/Nevanda.png');
    const plan = planTiles(build, theme, 1480);
    // A planned tile without a ground is one that the client cuts out; places without any picture
    // are left out as well.
    const cutOut = plan.flatMap((tile, index) => (tile && !tile.ground ? [index] : []));
    // The upper limit is the end of the further walls, 1038 + 44.
    const symbols = cutOut.filter((tile) => tile >= 850 && tile < 1082);
    // Iron bars, tree, stairs and ladder up, altar, grave, throne, sink, fountain.
    const features = [867, 868, 873, 875, 877, 878, 879, 880, 881];
    const warnings = [1032, 1033, 1034, 1035, 1036, 1037];
    expect(symbols).toEqual([...features, ...warnings]);
    // Monsters, the unseen one, objects, and what another build brings along.
    expect(cutOut.filter((tile) => tile < 850).length).toBe(381 + 1 + 453 + 2);
    // No glyph, wall or guest uses the last four of the 40 by 37 places.
    expect(plan.slice(1476)).toEqual(Array(4).fill(undefined));
  });
});

test('in every tileset a brown jackal stands out from the lit floor by its line or its back', () => {
  const { layers, tiles } = planWork();
  const luminance = ([red, green, blue]: Uint8ClampedArray) => red * 0.3 + green * 0.59 + blue * 0.11;
  // An empty list gives NaN, which fails the comparison at the end, so a jackal without any
  // outline pixels can't pass.
  const average = (values: number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;
  const contrasts = TILESETS.map((tileset, set) => {
    const { build, tileSize } = tileset;
    const draw = (tile: number, part: 'ground' | 'thing') => {
      // A layer that the set doesn't use gives undefined here, and a tile without this part has
      // -1, so neither can match by accident.
      const layer = layers.find(({ places }) => places.get(set) === tiles[set][tile][part]);
      if (!layer) throw new Error(`no tile ${tile}`);
      const pixels = new Uint8ClampedArray(tileBytes(tileset));
      // drawLayer passes over sets without a store, so the layer is scaled for this set alone.
      const store = TILESETS.map((_, i) => (i === set ? pixels : undefined));
      // The buffer holds a single tile, hence place 0. The copy leaves the shared layer with its
      // real places.
      drawLayer({ ...layer, places: new Map([[set, 0]]) }, store);
      return Array.from({ length: tileSize * tileSize }, (_, i) => pixels.subarray(i * 4, i * 4 + 4));
    };
    const jackal = draw(monsterTile(build, monsterIndex(build, 'JACKAL')), 'thing');
    const { start, endExclusive } = glyphRange(build, 'cmap');
    const symbols = Array.from({ length: endExclusive - start }, (_, i) => start + i);
    const room = symbols.find((glyph) => glyphMeaning(build, glyph)?.index === mapSymbolIndex(build, 'room'));
    const floor = draw(glyphTile(build, room ?? -1), 'ground');
    // What one meets first from above, and beneath it.
    const line = jackal.flatMap((pixel, i) => (pixel[3] > 127 && jackal[i - tileSize]?.[3] < 128 ? [i] : []));
    // One and a half pixels of a 32-pixel tile, in whole rows: 1 row at 16 pixels, 2 at 32, 3 at
    // 64. Pixels in the top row of the tile never count as line, because they have no neighbour
    // above.
    const back = line.map((i) => jackal[i + Math.round((1.5 * tileSize) / 32) * tileSize]);
    return [line.map((i) => jackal[i]), back].map((part) =>
      Math.abs(average(part.map(luminance)) - average(floor.map(luminance))),
    );
  });
  // Either the line or the back may carry the contrast, so the better one counts for each set, and
  // then the worst set. Contrasts of 55 and 10 in one set and 20 and 48 in another give 48.
  expect(Math.min(...contrasts.map((parts) => Math.max(...parts)))).toBeGreaterThan(40);
});

describe('atlas composition', () => {
  // Ochre is within 10 of the floor in every channel, too near for a distance of 40; shadow is 100
  // away in red.
  const OCHRE = [200, 150, 90] as const;
  const FLOOR = [190, 140, 100] as const;
  const SHADOW = [90, 60, 50] as const;

  /** A row of a floor tile, a figure of ochre over shadow in the two left columns, and an empty place. */
  function compose(background: Background) {
    const tileset: Tileset = {
      ...tilesetOf('3.6/Nevanda.png'),
      tileSize: 4,
      columns: 3,
      rows: 1,
      background,
    };
    // Two tiles of 4 by 4 pixels with 4 bytes each: the floor at place 0, the figure at place 1.
    const store = new Uint8ClampedArray(2 * 64);
    for (let i = 0; i < 16; i++) {
      store.set([...FLOOR, 255], i * 4);
      const paint = i < 4 ? OCHRE : SHADOW;
      // The left column is opaque and the second one half covered; the other two keep alpha 0.
      if (i % 4 < 2) store.set([...paint, i % 4 === 0 ? 255 : 120], 64 + i * 4);
    }
    const image = composeAtlas(
      tileset,
      [
        { ground: 0, thing: -1, everyday: true },
        { ground: -1, thing: 1, everyday: false },
        { ground: -1, thing: -1, everyday: false },
      ],
      store,
    );
    // Just the top row of pixels: 0 to 3 are the floor, 4 to 7 the figure, 8 to 11 the empty
    // place.
    return Array.from({ length: 12 }, (_, x) => image.palette[image.indices[x]]);
  }

  it('puts the exact key colour behind a figure and nowhere into it', () => {
    const row = compose({ kind: 'colour', colour: OCHRE });
    // The half covered pixel at 5 turns into background too, since this kind has no soft edges.
    expect(row.slice(5)).toEqual(Array(7).fill([...OCHRE, 255]));
    // The figure is painted in the key colour itself, which clearOf moves by 2 in blue, from 90 to
    // 92.
    expect(row[4]).not.toEqual([...OCHRE, 255]);
    expect(row.every((colour) => colour[3] === 255)).toBe(true);
  });

  it('keeps a figure apart from the floor tile that is taken away behind it', () => {
    const row = compose({ kind: 'tile', tile: 0, distance: 40 });
    // The background follows the floor pixel by pixel: 5 to 7 repeat its columns 1 to 3, and the
    // empty place repeats all four.
    expect(row.slice(5)).toEqual(row.slice(1, 4).concat(row.slice(0, 4)));
    const difference = Math.max(...[0, 1, 2].map((channel) => Math.abs(row[4][channel] - row[0][channel])));
    expect(difference).toBeGreaterThanOrEqual(40);
  });

  it('leaves soft edges only where the background is clear', () => {
    const row = compose({ kind: 'clear' });
    expect(row.slice(4).map((colour) => colour[3])).toEqual([255, expect.any(Number), 0, 0, 0, 0, 0, 0]);
    // An alpha of 120 rounds to step 3 of 6, whose palette entry has alpha 128.
    expect(row[5][3]).toBeGreaterThan(80);
    expect(row[5][3]).toBeLessThan(170);
  });

  it('has mostly the colour on the floor that the client removes after it', () => {
    const path = '5.0/PixelHack.png';
    const set = TILESETS.findIndex((tileset) => tileset.path === path);
    const { layers, tiles, placeCounts } = planWork();
    const pixels = new Uint8ClampedArray(placeCounts[set] * tileBytes(tilesetOf(path)));
    const common = new Set(tiles[set].flatMap(({ ground, everyday }) => (everyday ? [ground] : [])));
    const store = TILESETS.map((tileset) => (tileset.path === path ? pixels : undefined));
    // Drawing only the everyday grounds saves time. The other layers stay zero, and pixels with
    // alpha 0 neither claim palette entries nor cover a ground.
    for (const layer of layers) if (common.has(layer.places.get(set) ?? -1)) drawLayer(layer, store);
    const image = composeAtlas(tilesetOf(path), tiles[set], pixels);
    const readTile = (tile: number) =>
      Array.from({ length: 32 * 32 }, (_, i) => {
        // Tile 1291 is in column 11 of row 32, so its pixels start at x 352 and y 1024.
        const x = (tile % 40) * 32 + (i % 32);
        const y = Math.floor(tile / 40) * 32 + Math.floor(i / 32);
        return image.palette[image.indices[y * image.width + x]].slice(0, 3).join();
      });
    const floor = readTile(2304);
    expect(floor).toEqual(readTile(1291));
    const counts = new Map<string, number>();
    for (const colour of floor) counts.set(colour, (counts.get(colour) ?? 0) + 1);
    const [[commonest]] = [...counts].sort(([, a], [, b]) => b - a);
    // Floor shades less than 9 away from this colour are drawn in to palette entry 0, which holds
    // it exactly.
    expect(commonest).toBe(PALE_JADE.join());
  });

  it('writes PNG files without a colour profile, which would shift the key colour', () => {
    const file = encodePng({
      width: 1,
      height: 1,
      indices: new Uint8Array(1),
      palette: [[70, 109, 108, 255]],
    });
    const chunks = [];
    // Starts after the signature of 8 bytes; a chunk is its data and 12 bytes for length, name and
    // checksum.
    for (let at = 8; at < file.length; at += file.readUInt32BE(at) + 12)
      chunks.push(file.toString('latin1', at + 4, at + 8));
    // The one colour is opaque, so there is no tRNS chunk either.
    expect(chunks).toEqual(['IHDR', 'PLTE', 'IDAT', 'IEND']);
  });
});
