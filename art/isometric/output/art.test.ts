/*
 * Checks the art from two sides. The first block leans a test pattern and straightens it again by
 * the profile that the client uses, which shows whether both agree on the corners. The second
 * looks at the folder of finished art: it follows names through the tile configuration to files,
 * compares the manifest with the expected number of entries and adds up the sizes. It reads the
 * configuration as soon as the block is set up, so the art has to be made before these tests
 * start.
 */
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { describe, expect, it } from 'vitest';
import { MONSTERS } from '../../../games/tables/monsters';
import { OBJECTS } from '../../../games/tables/objects';
import { getGlyphCatalogEntry, getGlyphKindRange } from '../../../src/glyphs/glyph-registry';
import { VultureTileLookups } from '../../../src/tilesets/vulture/tile-lookups';
import {
  buildVultureProjectionProfileSignature,
  VULTURE_PROJECTION_PROFILE,
} from '../../../src/view/art/vulture/projection-profile';
import { FLOORS } from '../floors/floors';
import type { Painting } from '../painting/light';
import { CELL, type Family, leanPicture } from '../projection';
import { FLAT_FEATURES } from '../things/flat-features';
import { RAISED_FEATURES } from '../things/raised-features';
import { WALLS } from '../walls/walls';

/** What the client does with a leaning picture: it copies each pixel of the square from where the profile says. */
function straighten({ pixels, height }: Painting, family: Family): Painting {
  const { topLeft, topRight, bottomRight, bottomLeft } = VULTURE_PROJECTION_PROFILE[family];
  const last = CELL - 1;
  const square = new Uint8ClampedArray(CELL * CELL * 4);
  for (let i = 0; i < CELL * CELL; i++) {
    const [x, y] = [(i % CELL) / last, Math.floor(i / CELL) / last];
    // A floor is turned by a quarter: the top left of the square, with x and y at 0, gives u = 1
    // and v = 0 and so reads from the corner topRight.
    const [u, v] = family === 'floor' ? [1 - y, x] : [x, y];
    // Weighs the four corners by u and v. At u = v = 0 topLeft counts alone, and in the middle
    // each corner counts for a quarter. The factor last turns the result into pixels.
    const [column, row] = (['x', 'y'] as const).map((axis) =>
      Math.round(
        last *
          ((1 - u) * (1 - v) * topLeft[axis] +
            u * (1 - v) * topRight[axis] +
            u * v * bottomRight[axis] +
            (1 - u) * v * bottomLeft[axis]),
      ),
    );
    // The leaning picture may be lower than a cell and is taken to lie in the middle of it. If it
    // is 20 pixels lower, row 10 of the cell is its row 0.
    const from = ((row - (CELL - height) / 2) * CELL + column) * 4;
    square.set(pixels.slice(from, from + 4), i * 4);
  }
  return { width: CELL, height: CELL, pixels: square };
}

describe('leaning pictures', () => {
  // Keys that speak of a rotation are left out, because the cast takes all the others for families
  // without checking them.
  const families = Object.keys(VULTURE_PROJECTION_PROFILE).filter(
    (key) => !/rotation/i.test(key),
  ) as Family[];

  it.each(families)('come back upright and whole from %s', (family) => {
    // Red grows to the right and green downwards, so every pixel tells where it was.
    const pixels = Uint8ClampedArray.from({ length: CELL * CELL * 4 }, (_, at) => {
      // Four numbers make a pixel, so at >> 2 is the pixel and at % 4 the channel. Doubling makes
      // a shift of one pixel count as 2, which means that a tolerance of 5 allows two pixels and
      // one of 8 allows four. The doubled values fit into a byte as long as CELL is at most 128.
      const i = at >> 2;
      return [(i % CELL) * 2, Math.floor(i / CELL) * 2, 0, 255][at % 4];
    });
    const seen = straighten(leanPicture({ width: CELL, height: CELL, pixels }, family), family).pixels;
    // A floor lies down to less than half its height.
    const tolerance = family === 'floor' ? 8 : 5;
    // Blue is 0 throughout and tells nothing. Alpha is compared as well, so a transparent hole
    // counts as strayed by 255.
    const strayed = Array.from({ length: CELL * CELL }, (_, i) =>
      Math.max(...[0, 1, 3].map((channel) => Math.abs(seen[i * 4 + channel] - pixels[i * 4 + channel]))),
    );
    // The very corners of a floor may lie a pixel outside its picture.
    expect(strayed.filter((distance) => distance > tolerance).length).toBeLessThanOrEqual(2);
  });

  it('tell the client by which profile they were made', () => {
    expect(buildVultureProjectionProfileSignature()).toHaveLength(1188);
  });
});

/** What the client asks for when the game shows magic, warnings and all that isn't a creature or a thing. */
function listShownEffects(): string[] {
  const lookups = new VultureTileLookups('3.6.7');
  const kinds = ['cmap', 'zap', 'explode', 'swallow', 'warning', 'invis'] as const;
  return kinds.flatMap((kind) => {
    // A kind without a range becomes 0 to 0 and adds no names.
    const { start = 0, endExclusive = 0 } = getGlyphKindRange(kind) ?? {};
    return Array.from({ length: endExclusive - start }, (_, i) => {
      const tileIndex = getGlyphCatalogEntry(start + i)?.tileIndex ?? null;
      const lookup = lookups.resolveLookupForTile({ glyph: start + i, tileIndex, forBillboard: false });
      // A glyph without a lookup isn't dropped but becomes undefined.undefined, so it is asked for
      // like any other name.
      return `${lookup?.category}.${lookup?.name}`;
    });
  });
}

describe('the art that the set-up step has made', () => {
  const folder = fileURLToPath(
    new URL('../../../public/assets/vulture/win/vulture/gamedata', import.meta.url),
  );
  const isFile = (path: string | undefined) => path !== undefined && existsSync(join(folder, path));
  const lines = readFileSync(join(folder, 'config/vulture_tiles.conf'), 'utf8').split('\n');

  function resolve(name: string): string | undefined {
    // Follows a name through at most five lines, so links that run in a circle end with undefined.
    // A line for the name itself comes first, whether it gives a picture or a link; failing that,
    // the default of its category, the part before the dot, is taken.
    for (let wanted = name, step = 0; step < 5; step++) {
      const line =
        lines.find((text) => text.startsWith(`${wanted} =`)) ??
        lines.find((text) => text.startsWith(`${wanted.split('.')[0]}.default =>`));
      // A picture is a quoted path without a # and two whole numbers after it, up to the end of
      // the line. Any other line is treated as a link, and one without an arrow leaves the next
      // name empty.
      const asset = / = "([^"#]+)" -?\d+ -?\d+$/.exec(line ?? '');
      if (asset) return asset[1];
      wanted = line?.split(' => ')[1] ?? '';
    }
  }

  it('has a picture for every name that the client can ask for', () => {
    // Names come from the same tables as the art, so a new floor or wall is asked for without a
    // change here. The last one has no table behind it and is found through object.default unless
    // it has a line of its own.
    const names = [
      ...Object.entries(FLOORS).flatMap(([style, { columns, rows }]) =>
        Array.from(
          { length: columns * rows },
          (_, i) => `floor.FLOOR_${style}_${i % columns}_${Math.floor(i / columns)}`,
        ),
      ),
      ...Object.keys(WALLS).flatMap((style) =>
        ['F_W', 'F_N', 'F_E', 'F_S', 'H_W', 'H_N', 'H_E', 'H_S'].map((face) => `wall.WALL_${style}_${face}`),
      ),
      ...[...Object.keys(FLAT_FEATURES), ...Object.keys(RAISED_FEATURES)].map((name) => `misc.${name}`),
      ...['VDOOR', 'HDOOR'].flatMap((door) => [`misc.${door}_WOOD_OPEN`, `misc.${door}_WOOD_CLOSED`]),
      ...listShownEffects(),
      ...MONSTERS['3.6.7'].flatMap(({ identifier }) => [
        `monster.PM_${identifier}`,
        `statue.PM_${identifier}`,
      ]),
      ...OBJECTS['3.6.7'].map(({ tileName }) => `object.${tileName}`),
      ...OBJECTS['3.6.7'].flatMap((object) => (object.class === 'WEAPON' ? `held.${object.tileName}` : [])),
      'object.SOMETHING_NEW',
    ];
    // With empty tables the next check would pass without looking at anything, so the number of
    // names is checked first.
    expect(names.length).toBeGreaterThan(1450);
    // Comparing lists instead of counting makes a failure show which names have no picture.
    expect(names.filter((name) => !isFile(resolve(name)))).toEqual([]);
  });

  it('has every face of the map ready', () => {
    const manifest = readFileSync(join(folder, 'prebaked/projection-manifest.json'), 'utf8');
    const { entries } = JSON.parse(manifest) as { entries: Record<string, string> };
    expect(Object.keys(entries)).toHaveLength(118 + 88 + 8);
    expect(Object.values(entries).filter((path) => !isFile(path))).toEqual([]);
    expect(entries['wall.WALL_STUCCO_H_N|family:sn|face:north']).toBeDefined();
    // This also fails when both entries are absent, since undefined equals undefined.
    expect(entries['misc.HDOOR_WOOD_OPEN|family:door_open_sn|doorSide:front']).not.toBe(
      entries['misc.HDOOR_WOOD_OPEN|family:door_open_sn|doorSide:back'],
    );
  });

  it('is small enough to be sent round', () => {
    // The listing holds folders as well as files, with paths relative to folder, so each is joined
    // to it again and folders count as 0.
    const size = readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .map((path) => statSync(join(folder, path)))
      .reduce((sum, file) => sum + (file.isFile() ? file.size : 0), 0);
    expect(size).toBeLessThan(4_000_000);
  });
});
