import {
  GLYPH_CATALOG as GLYPH_CATALOG_367,
  GLYPH_CATALOG_RANGES as GLYPH_CATALOG_RANGES_367,
} from '../../glyphs/generated/glyph-catalog.367.generated';
import type { GlyphKind } from '../../glyphs/glyph-catalog';
import { getGlyphCatalogEntry, getGlyphKindRange } from '../../glyphs/glyph-registry';
import { remapLegacyTileIndex } from '../../glyphs/legacy-tile-remap';
import { NETHACK_OBJECT_TILE_NAMES } from './object-tile-names';

/**
 * What a glyph or a tile shows, in the numbers of 3.6.7, after whose lists the pictures are named: its place among the
 * map symbols, the monsters, the objects or whatever its kind is.
 */
export interface TileSubject {
  kind: GlyphKind;
  number: number;
}

/** In the numbers of the game build. Where the game tells both, they show the same. */
interface ShownTile {
  glyph: number;
  tileIndex: number | null;
}

/** Finds out what a game build shows. */
export interface TileSubjects {
  /** `forBillboard`: it stands on a cell, and isn't the cell itself. */
  findSubject(tile: ShownTile, forBillboard: boolean): TileSubject | null;
  resolveCmapIndex(tile: ShownTile): number | null;
  /** The runtime's table of tiles, by the numbers of the objects. */
  setRuntimeObjectTileIndexByObjectId(tileIndices: readonly number[]): void;
}

export function createTileSubjects(runtimeVersion: string): TileSubjects {
  return runtimeVersion === '5.0' ? new TileSubjects50() : new TileSubjects367(runtimeVersion === 'slashem');
}

// --- 3.6.7; SLASH'EM is read like it

const STRANGE_OBJECT: TileSubject = { kind: 'obj', number: 0 };

/** SLASH'EM has more of these than the lists, so their glyphs name the wrong ones. */
const SLASHEM_KINDS_OF_ITS_OWN = new Set<GlyphKind>([
  'mon',
  'pet',
  'detect',
  'ridden',
  'statue',
  'obj',
  'body',
]);

class TileSubjects367 implements TileSubjects {
  private cmapIndexByTileIndex: ReadonlyMap<number, number> | null = null;
  /** Which object had a tile before the game shuffled the looks of all that the hero has to identify. */
  private objectIdByLooks: ReadonlyMap<number, number> | null = null;
  /** The tiles that the game is known to use for objects. */
  private readonly objectIdByTileIndex = new Map<number, number>();

  constructor(private readonly isSlashEm: boolean) {}

  setRuntimeObjectTileIndexByObjectId(tileIndices: readonly number[]): void {
    this.objectIdByTileIndex.clear();
    if (this.isSlashEm) return;
    for (const [objectId, tileIndex] of tileIndices.slice(0, NETHACK_OBJECT_TILE_NAMES.length).entries()) {
      if (tileIndex >= 0 && !this.objectIdByTileIndex.has(tileIndex))
        this.learnObjectTile(tileIndex, objectId);
    }
  }

  /** An object is drawn by its looks: its own picture would tell the player what the hero doesn't know. */
  private learnObjectTile(tileIndex: number, objectId: number): TileSubject {
    this.objectIdByLooks ??= listNumbersByTile('obj');
    const number = this.objectIdByLooks.get(tileIndex) ?? objectId;
    this.objectIdByTileIndex.set(tileIndex, number);
    return { kind: 'obj', number };
  }

  resolveCmapIndex({ glyph, tileIndex }: ShownTile): number | null {
    const cmapIndex = this.findCmapIndexOfTile(tileIndex);
    if (cmapIndex !== null) return cmapIndex;
    const subject = getGlyphSubject(glyph);
    return subject?.kind === 'cmap' ? subject.number : null;
  }

  findSubject({ glyph, tileIndex }: ShownTile, forBillboard: boolean): TileSubject | null {
    const cmapIndex = this.findCmapIndexOfTile(tileIndex);
    if (cmapIndex !== null) return { kind: 'cmap', number: cmapIndex };
    const objectId = tileIndex === null ? undefined : this.objectIdByTileIndex.get(tileIndex);
    if (objectId !== undefined) return { kind: 'obj', number: objectId };
    const subject = getGlyphSubject(glyph);
    if (!subject) return null;
    if (this.isSlashEm && tileIndex !== null && SLASHEM_KINDS_OF_ITS_OWN.has(subject.kind)) return null;
    if (subject.kind !== 'obj' && subject.kind !== 'body') return subject;
    const isNamed = subject.kind === 'obj' && subject.number < NETHACK_OBJECT_TILE_NAMES.length;
    if (!forBillboard || !isNamed || tileIndex === null) return STRANGE_OBJECT;
    // The tile may be asked for again without its glyph.
    return this.learnObjectTile(tileIndex, subject.number);
  }

  private findCmapIndexOfTile(tileIndex: number | null): number | null {
    if (tileIndex === null) return null;
    this.cmapIndexByTileIndex ??= listNumbersByTile('cmap');
    return this.cmapIndexByTileIndex.get(tileIndex) ?? null;
  }
}

function getGlyphSubject(glyph: number): TileSubject | null {
  const entry = getGlyphCatalogEntry(glyph);
  const range = entry && getGlyphKindRange(entry.kind);
  return range && { kind: entry.kind, number: glyph - range.start };
}

function listNumbersByTile(kind: GlyphKind): ReadonlyMap<number, number> {
  const numbers = new Map<number, number>();
  const { start, endExclusive } = getGlyphKindRange(kind) ?? { start: 0, endExclusive: 0 };
  for (let glyph = start; glyph < endExclusive; glyph += 1) {
    const tileIndex = getGlyphCatalogEntry(glyph)?.tileIndex ?? -1;
    if (tileIndex >= 0 && !numbers.has(tileIndex)) numbers.set(tileIndex, glyph - start);
  }
  return numbers;
}

// --- 5.0, which counts everything its own way: only its tiles can be translated

/** After the other tiles of 3.6.7 come the wall pieces of special levels, four sets of them. */
const SPECIAL_WALLS = { firstTile: 1038, endTile: 1082, pieceCount: 11 };

class TileSubjects50 implements TileSubjects {
  private readonly subjectByLegacyTileIndex = listLegacySubjects();

  /** Not needed: here the tiles of objects aren't looked up by the objects' numbers. */
  setRuntimeObjectTileIndexByObjectId(): void {}

  findSubject({ glyph, tileIndex }: ShownTile): TileSubject | null {
    return this.findSubjectOfTile(tileIndex) ?? this.findSubjectOfGlyph(glyph);
  }

  resolveCmapIndex({ glyph, tileIndex }: ShownTile): number | null {
    const subjects = [this.findSubjectOfTile(tileIndex), this.findSubjectOfGlyph(glyph)];
    return subjects.find((subject) => subject?.kind === 'cmap')?.number ?? null;
  }

  private findSubjectOfGlyph(glyph: number): TileSubject | null {
    return this.findSubjectOfTile(getGlyphCatalogEntry(glyph)?.tileIndex ?? null);
  }

  private findSubjectOfTile(tileIndex: number | null): TileSubject | null {
    if (tileIndex === null) return null;
    const legacyTileIndex = remapLegacyTileIndex(tileIndex);
    const { firstTile, endTile, pieceCount } = SPECIAL_WALLS;
    if (legacyTileIndex >= firstTile && legacyTileIndex < endTile) {
      return { kind: 'cmap', number: 1 + ((legacyTileIndex - firstTile) % pieceCount) };
    }
    const subjects = this.subjectByLegacyTileIndex;
    // What 3.6.7 was built without, such as the mail daemon, is drawn like its neighbour.
    return subjects.get(legacyTileIndex) ?? subjects.get(legacyTileIndex - 1) ?? null;
  }
}

function listLegacySubjects(): ReadonlyMap<number, TileSubject> {
  const subjects = new Map<number, TileSubject>();
  for (const { kind, start, endExclusive } of GLYPH_CATALOG_RANGES_367) {
    // Every corpse has the tile of the object "corpse".
    if (kind === 'body') continue;
    for (const { glyph, tileIndex } of GLYPH_CATALOG_367.slice(start, endExclusive)) {
      if (!subjects.has(tileIndex)) subjects.set(tileIndex, { kind, number: glyph - start });
    }
  }
  return subjects;
}
