import * as DEFAULT_CATALOG from './generated/glyph-catalog.367.generated';
import type { GlyphCatalogEntry, GlyphCatalogModule, GlyphCatalogRange, GlyphKind } from './glyph-catalog';

/** What a glyph shows, with what the game itself told taken before the catalogue's record. */
export interface GlyphInfo {
  glyph: number;
  kind: GlyphKind | 'unknown';
  char: string | null;
  /** NetHack's colour number. */
  color: number | null;
  /** In the tile layout of the game build; -1 for none. */
  tileIndex: number;
}

/** How a map cell was last seen. */
export interface TerrainSnapshot {
  glyph: number;
  char: string | null;
  color: number | null;
  tileIndex: number | null;
  /** The map symbol, where the build tells it. */
  symidx: number | null;
  kind?: GlyphKind | null;
  glyphFlags?: number | null;
}

export type GlyphRangeBounds = Pick<GlyphCatalogRange, 'start' | 'endExclusive'>;

// --- the catalogues

/** Catalogues that are fetched when a game or a preview first needs them. */
const SEPARATE_CATALOGS = new Map<string, () => Promise<GlyphCatalogModule>>([
  ['5.0', () => import('./generated/glyph-catalog.5.generated')],
  ['slashem', () => import('./generated/glyph-catalog.slashem.generated')],
]);

/** The fetch of each catalogue, by runtime version. A failed one is removed, to be tried again. */
const catalogLoads = new Map<string, Promise<GlyphCatalogModule>>();

/** The catalogue of the build in use, in which glyph numbers are looked up. */
let activeGlyphCatalog: GlyphCatalogModule = DEFAULT_CATALOG;
let activeKindRanges = indexKindRanges(DEFAULT_CATALOG);
/** Its records, once one is needed: they are read thousands of times a second, and those of the catalogue slowly. */
let activeRecords: readonly GlyphCatalogEntry[] | null = null;
/** From map symbol to glyph, once that is needed. */
let activeCmapGlyphs: ReadonlyMap<number, number> | null = null;
/** The version as the caller named it; an unknown one stands for the default catalogue. */
let activeGlyphCatalogRuntime = '3.6.7';
let latestActivation = 0;

export function loadGlyphCatalogModule(runtime: string): Promise<GlyphCatalogModule> {
  const fetchCatalog = SEPARATE_CATALOGS.get(runtime);
  if (!fetchCatalog) return Promise.resolve(DEFAULT_CATALOG);
  const earlierLoad = catalogLoads.get(runtime);
  if (earlierLoad) return earlierLoad;
  const load = fetchCatalog();
  catalogLoads.set(runtime, load);
  load.catch(() => catalogLoads.delete(runtime));
  return load;
}

/** Of several calls the last one counts, in whatever order the catalogues arrive. */
export async function setActiveGlyphCatalog(runtime: string): Promise<void> {
  latestActivation += 1;
  const activation = latestActivation;
  if (runtime === activeGlyphCatalogRuntime) return;
  const catalog = await loadGlyphCatalogModule(runtime);
  if (activation !== latestActivation) return;
  activeGlyphCatalog = catalog;
  activeKindRanges = indexKindRanges(catalog);
  activeRecords = null;
  activeCmapGlyphs = null;
  activeGlyphCatalogRuntime = runtime;
}

export async function loadGlyphCatalogRecords(runtime: string): Promise<readonly GlyphCatalogEntry[]> {
  return (await loadGlyphCatalogModule(runtime)).GLYPH_CATALOG;
}

export function getActiveGlyphCatalogRuntime(): string {
  return activeGlyphCatalogRuntime;
}

export function getGlyphCatalogEntry(glyph: number): GlyphCatalogEntry | null {
  activeRecords ??= [...activeGlyphCatalog.GLYPH_CATALOG];
  return activeRecords[glyph] ?? null;
}

export function getGlyphKindRange(kind: GlyphKind): GlyphRangeBounds | null {
  return activeKindRanges.get(kind) ?? null;
}

/** The first range of each kind. */
function indexKindRanges({ GLYPH_CATALOG_RANGES: ranges }: GlyphCatalogModule) {
  return new Map(
    ranges.toReversed().map(({ kind, start, endExclusive }) => [kind, { start, endExclusive }] as const),
  );
}

// --- what a glyph is

/** Null for what the build has no glyphs of. */
function normalizeGlyphKind(value: string | null | undefined): GlyphKind | null {
  return activeKindRanges.has(value as GlyphKind) ? (value as GlyphKind) : null;
}

/** A place in a table, such as a tile or a map symbol: whole and not negative. Anything else gives null. */
export function toTableIndex(value: number | null | undefined): number | null {
  const index = Math.trunc(value ?? -1);
  return Number.isFinite(index) && index >= 0 ? index : null;
}

export function getGlyphInfo(
  glyph: number,
  runtimeChar?: string | null,
  runtimeColor?: number | null,
  runtimeTileIndex?: number | null,
  runtimeKind?: string | null,
): GlyphInfo {
  const entry = getGlyphCatalogEntry(glyph);
  return {
    glyph,
    kind: normalizeGlyphKind(runtimeKind) ?? entry?.kind ?? 'unknown',
    char: runtimeChar?.charAt(0) || (entry && String.fromCodePoint(entry.ch)),
    color: Number.isFinite(runtimeColor) ? (runtimeColor as number) : (entry?.color ?? null),
    tileIndex: toTableIndex(runtimeTileIndex) ?? entry?.tileIndex ?? -1,
  };
}

/** The first character, unless it is one of the two that show nothing. */
export function printableCharOrNull(text: string | null | undefined): string | null {
  const character = text?.charAt(0);
  return !character || character === '\0' || character === '\x7f' ? null : character;
}

// --- map symbols

/** Places in the order of map symbols that all builds share. */
const CMAP = {
  stone: 0,
  doorway: 12,
  verticalOpenDoor: 13,
  horizontalOpenDoor: 14,
  verticalClosedDoor: 15,
  horizontalClosedDoor: 16,
  ironBars: 17,
  tree: 18,
  roomFloor: 19,
  /** But for SLASH'EM, which has none. */
  darkRoomFloor: 20,
} as const;

const CORRIDOR_CMAP_INDEX = 21;
const CORRIDOR_CMAP_INDEX_BY_RUNTIME = new Map([
  ['5.0', 22],
  ['slashem', 20],
]);

export function getCorridorCmapIndex(): number {
  return CORRIDOR_CMAP_INDEX_BY_RUNTIME.get(activeGlyphCatalogRuntime) ?? CORRIDOR_CMAP_INDEX;
}

/** The cell's map symbol as the game told it, now or when the same glyph was last seen there. */
export function resolveCellSymidx(
  glyph: number,
  runtimeSymidx?: number | null,
  priorTerrain?: TerrainSnapshot | null,
): number | null {
  const rememberedSymidx = priorTerrain?.glyph === glyph ? priorTerrain.symidx : null;
  return toTableIndex(runtimeSymidx) ?? toTableIndex(rememberedSymidx);
}

/** Which map symbol a glyph is, or null for a glyph that is none. */
export function getCmapIndex(glyph: number, symidx?: number | null): number | null {
  const entry = getGlyphCatalogEntry(glyph);
  if (entry?.kind !== 'cmap') return null;
  return (
    toTableIndex(symidx) ?? toTableIndex(entry.symidx) ?? glyph - (getGlyphKindRange('cmap')?.start ?? 0)
  );
}

export function getGlyphForCmapIndex(index: number): number | null {
  activeCmapGlyphs ??= getCmapGlyphMap();
  return activeCmapGlyphs.get(Math.trunc(index)) ?? null;
}

/** Some builds have several glyphs for one symbol; the first one stands for it, and so is set last. */
function getCmapGlyphMap(): ReadonlyMap<number, number> {
  const { start, endExclusive } = getGlyphKindRange('cmap') ?? { start: 0, endExclusive: 0 };
  const glyphs = new Map<number, number>();
  for (let glyph = endExclusive - 1; glyph >= start; glyph -= 1) glyphs.set(getCmapIndex(glyph) ?? -1, glyph);
  return glyphs;
}

export function getRoomFloorGlyph(): number {
  return getGlyphForCmapIndex(CMAP.roomFloor) ?? 0;
}

export function getCorridorGlyph(): number {
  return getGlyphForCmapIndex(getCorridorCmapIndex()) ?? getRoomFloorGlyph();
}

export function getStoneGlyph(): number {
  return getGlyphForCmapIndex(CMAP.stone) ?? getCorridorGlyph();
}

/** The same door opened; null for a glyph that is no door or has nothing to open. */
export function getOpenDoorGlyph(glyph: number): number | null {
  switch (getCmapIndex(glyph)) {
    case CMAP.verticalOpenDoor:
    case CMAP.horizontalOpenDoor:
      return glyph;
    case CMAP.verticalClosedDoor:
      return getGlyphForCmapIndex(CMAP.verticalOpenDoor);
    case CMAP.horizontalClosedDoor:
      return getGlyphForCmapIndex(CMAP.horizontalOpenDoor);
    default:
      return null;
  }
}

/** Null for everything but an open door. */
export function getClosedDoorGlyph(openDoor: number): number | null {
  const index = getCmapIndex(openDoor);
  if (index === CMAP.verticalOpenDoor) return getGlyphForCmapIndex(CMAP.verticalClosedDoor);
  return index === CMAP.horizontalOpenDoor ? getGlyphForCmapIndex(CMAP.horizontalClosedDoor) : null;
}

/** A doorway without a door counts too. */
export function isDoorGlyph(glyph: number): boolean {
  const index = getCmapIndex(glyph);
  return index !== null && index >= CMAP.doorway && index <= CMAP.horizontalClosedDoor;
}

/** A door in a wall that runs north and south. */
export function isVerticalDoorGlyph(glyph: number): boolean {
  const index = getCmapIndex(glyph);
  return index === CMAP.verticalOpenDoor || index === CMAP.verticalClosedDoor;
}

export function isCorridorGlyph(glyph: number): boolean {
  return getCmapIndex(glyph) === getCorridorCmapIndex();
}

/** The floor of a room that is dark, or out of sight. */
export function isDarkRoomFloorGlyph(glyph: number): boolean {
  return getCmapIndex(glyph) === CMAP.darkRoomFloor && !isCorridorGlyph(glyph);
}

export function isIronBarsGlyph(glyph: number): boolean {
  return getCmapIndex(glyph) === CMAP.ironBars;
}

export function isTreeGlyph(glyph: number): boolean {
  return getCmapIndex(glyph) === CMAP.tree;
}
