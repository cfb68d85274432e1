// Asks each game build about all of its glyphs and writes the answers as source: npx tsx games/build-catalogues.ts
import { createHash } from 'node:crypto';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import type { GlyphCatalogEntry, GlyphCatalogMeta } from '../src/glyphs/glyph-catalog';
import { packCatalog } from '../src/glyphs/packed-catalog';
import type { GameHelpers } from '../src/runtime/worker/game/game-bridge';
import { GAME_FILE_NAMES, PUBLIC_FOLDER } from './game-files';
import { openGame } from './open-game';
import { GAME_BUILDS, type GameBuild } from './tables/game-build';
import { GLYPH_RANGES, maxGlyph } from './tables/glyph-layout';

const OUTPUT_FOLDER = new URL('../src/glyphs/generated/', import.meta.url);
/**
 * Part of each generated file's name: build 3.6.7 ends up in glyph-catalog.367.generated.ts.
 */
const CATALOGUE_NAMES: Record<GameBuild, string> = { '3.6.7': '367', '5.0': '5', slashem: 'slashem' };
const NO_COLOR = 8;

/**
 * Walks the ranges in table order with their ends excluded: a range from 10 to 13 yields glyphs
 * 10, 11 and 12, each with the kind of its range.
 */
function describeGlyphs(build: GameBuild, helpers: GameHelpers): GlyphCatalogEntry[] {
  return GLYPH_RANGES[build].flatMap(({ kind, start, endExclusive }) =>
    Array.from({ length: endExclusive - start }, (_, offset) => {
      const glyph = start + offset;
      // Build 5.0 answers through a different helper from the others. If the helper is missing,
      // the call gives undefined, and the check below stops the run before this build's file is
      // written.
      const shown =
        build === '5.0'
          ? helpers.mapGlyphInfoHelper?.(glyph, 0, 0, 0)
          : helpers.mapglyphHelper?.(glyph, 0, 0, 0);
      if (!shown) throw new Error(`${build} can't describe its glyphs`);
      // Taken out by name so that `rest`, which only 5.0 entries keep, holds none of these raw
      // values.
      const { ch, ttychar, color, tileIdx, tileidx, special, ...rest } = shown;
      const code = Number(build === '5.0' ? ttychar : ch);
      const common = {
        glyph,
        kind,
        asciiChar: String.fromCharCode(code),
        tileIndex: Number(tileIdx),
        mgflags: 0,
      };
      // `common` follows `rest` so that its values win, such as `mgflags` 0 over whatever the
      // helper reported.
      return build === '5.0'
        ? { ...rest, ...common, ch: 0, ttychar: code, color: Number(color) }
        : // Their colours come with each map cell.
          { ...common, ch: code, color: NO_COLOR, special };
    }),
  );
}

function describeSource(build: GameBuild): GlyphCatalogMeta {
  // Hashes the bytes now in the public folder, so both files must be there first. Once either is
  // rebuilt with other contents, the recorded digest no longer matches until this runs again.
  const digest = (extension: string): string =>
    createHash('sha256')
      .update(readFileSync(new URL(GAME_FILE_NAMES[build] + extension, PUBLIC_FOLDER)))
      .digest('hex');
  return {
    sourceJsPath: `public/${GAME_FILE_NAMES[build]}.js`,
    sourceWasmPath: `public/${GAME_FILE_NAMES[build]}.wasm`,
    sourceJsSha256: digest('.js'),
    sourceWasmSha256: digest('.wasm'),
    maxGlyph: maxGlyph(build),
    noGlyph: maxGlyph(build),
  };
}

/**
 * JSON is valid as TypeScript literals, so values go in as they are; the records stay packed until
 * the written module is imported.
 */
function writeCatalogue(build: GameBuild, records: readonly GlyphCatalogEntry[]): void {
  const source = `// Made by games/build-catalogues.ts from the game build.
import type { GlyphCatalogMeta, GlyphCatalogRange } from '../glyph-catalog';
import { unpackCatalog } from '../packed-catalog';

export const GLYPH_CATALOG_META: GlyphCatalogMeta = ${JSON.stringify(describeSource(build))};
export const GLYPH_CATALOG_RANGES: readonly GlyphCatalogRange[] = ${JSON.stringify(GLYPH_RANGES[build])};
export const GLYPH_CATALOG = unpackCatalog(GLYPH_CATALOG_RANGES, ${JSON.stringify(packCatalog(records))});
`;
  writeFileSync(new URL(`glyph-catalog.${CATALOGUE_NAMES[build]}.generated.ts`, OUTPUT_FOLDER), source);
}

mkdirSync(OUTPUT_FOLDER, { recursive: true });
// Builds go one after another; if one throws, catalogues already written stay.
for (const build of GAME_BUILDS) {
  const { helpers = {} } = await openGame(build);
  writeCatalogue(build, describeGlyphs(build, helpers));
}
