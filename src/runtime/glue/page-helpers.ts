/*
 * Wraps the game's exported functions as plain JavaScript helpers, with one set for build 5.0 and
 * another for the rest. Results that the game returns through pointers take the same path in both:
 * allocate memory with _malloc, let the game fill it, read the values, then free it.
 */
import type { RuntimeVersion } from '../../config/runtime-version';
import type { GameHelpers, MapGlyphDescription } from '../worker/game/game-bridge';
import type { TypedMemory } from './typed-memory';

// Functions that let the host ask the game about its map at any time, also while the game waits.

type GameFunction = (...args: number[]) => number;

/** The game's functions under their names with a leading underscore. */
export type GameFunctions = Record<`_${string}`, GameFunction>;

interface HelperTools {
  game: GameFunctions;
  memory: TypedMemory;
}

/**
 * The fields read below end at byte 32: the last is the 2 bytes at offset 30.
 */
const GLYPH_RECORD_BYTES = 36;

export function createMapHelpers(build: RuntimeVersion, tools: HelperTools): GameHelpers {
  const { game } = tools;
  return {
    ...(build === '5.0' ? createHelpersOf5(tools) : createOlderHelpers(build, tools)),
    floorGlyphAtHelper: (x, y) => game._floor_glyph_at_position(x, y),
  };
}

function createOlderHelpers(build: RuntimeVersion, { game, memory }: HelperTools): GameHelpers {
  return {
    mapglyphHelper(glyph, x, y, mgflags) {
      const slots = [game._malloc(4), game._malloc(4), game._malloc(4)];
      // The slashem function is called without a flags argument, so its call ends with y.
      const flags = build === 'slashem' ? [] : [mgflags ?? 0];
      game._mapglyph(glyph, ...slots, x, y, ...flags);
      // Has to come before the slots are freed, after which the game may use them again.
      const [ch, color, special] = slots.map((slot) => memory.read(slot, 'i32'));
      for (const slot of slots) game._free(slot);
      return { glyph, ch, color, special, tileIdx: game._glyph_to_tile(glyph), x, y, mgflags };
    },
    tileIndexForGlyph: (glyph) => game._glyph_to_tile(glyph),
    glyphAtHelper: (x, y) => game._vrl_glyph_at(x, y),
  };
}

function createHelpersOf5({ game, memory }: HelperTools): GameHelpers {
  function mapGlyphInfoHelper(glyph: number, x: number, y: number, mgflags = 0): MapGlyphDescription {
    const record = game._malloc(GLYPH_RECORD_BYTES);
    game._map_glyphinfo(x, y, glyph, mgflags, record);
    // Only the low byte becomes ch below: 321 & 0xff is 65, which gives A.
    const ttychar = memory.read(record + 4, 'i32');
    const tileidx = memory.read(record + 30, 'i16');
    const description = {
      glyph: memory.read(record, 'i32'),
      ttychar,
      framecolor: memory.read(record + 8, 'i32'),
      glyphflags: memory.read(record + 12, 'i32'),
      color: memory.read(record + 16, 'i32'),
      symidx: memory.read(record + 20, 'i32'),
      customcolor: memory.read(record + 24, 'i32'),
      color256idx: memory.read(record + 28, 'i16'),
      tileidx,
      x,
      y,
      mgflags,
      ch: String.fromCharCode(ttychar & 0xff),
      tileIdx: tileidx,
    };
    game._free(record);
    return description;
  }
  return {
    mapGlyphInfoHelper,
    // Gives the record in the older helper's form, with glyphflags in the place of special. The
    // glyph is read back from the record the game filled, not copied from the argument.
    mapglyphHelper(glyph, x, y, mgflags = 0) {
      const { glyph: shown, ch, color, glyphflags, tileidx } = mapGlyphInfoHelper(glyph, x, y, mgflags);
      return { glyph: shown, ch, color, special: glyphflags, tileIdx: tileidx, tileidx, x, y, mgflags };
    },
    tileIndexForGlyph: (glyph) => game._glyph_to_tile_index(glyph),
    glyphAtHelper: (x, y) => game._glyph_at_position(x, y),
    displayInventory: () => game._repopulate_perminvent(),
  };
}
