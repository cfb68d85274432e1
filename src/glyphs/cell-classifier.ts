/*
 * Turns a cell's glyph, what the game said about it and the ground remembered there into material,
 * shape, darkening, character and text colour. The order of steps matters: the glyph is resolved,
 * then it is decided whether it only covers remembered ground, then the one that is drawn gets
 * classified, overrides are laid over the result, and cells that show a dot are flattened last.
 * The active catalogue and the overrides are state kept in other modules, so equal input can give
 * another result once either has changed.
 */
import {
  getCmapTerrainSets,
  getTerrainKindForChar,
  getTerrainKindForGlyph,
  isPassingGlyph,
  type TerrainKind,
} from './cmap-terrain';
import { type GlyphOverride, resolveGlyphOverride } from './glyph-overrides';
import {
  type GlyphInfo,
  getCmapIndex,
  getCorridorCmapIndex,
  getGlyphInfo,
  printableCharOrNull,
  resolveCellSymidx,
  type TerrainSnapshot,
} from './glyph-registry';

/** The look that a renderer gives a cell. */
export type MaterialKind =
  | 'wall'
  | 'dark_wall'
  | 'door'
  | 'floor'
  | 'dark'
  | 'stairs_up'
  | 'stairs_down'
  | 'fountain'
  | 'water'
  | 'lava'
  | 'ice'
  | 'air'
  | 'cloud'
  | 'trap'
  | 'feature'
  | 'item'
  | 'effect_warning'
  | 'effect_zap'
  | 'effect_explode'
  | 'effect_swallow'
  | 'monster_friendly'
  | 'monster_hostile'
  | 'monster_neutral'
  | 'default';

type GlyphDisposition = 'friendly' | 'hostile' | 'neutral' | 'unknown';
export type GlyphEffectKind = 'warning' | 'zap' | 'explode' | 'swallow';

export interface GlyphMaterial {
  /** Only an override gives "player". */
  materialKind: MaterialKind | 'player';
  geometryKind: 'wall' | 'floor';
  isWall: boolean;
  effectKind: GlyphEffectKind | null;
}

/** A cell's glyph with what the game told of it, and how the ground there was last seen. */
export interface GlyphCellInput {
  /**
   * A negative number stands for no glyph and shows as a blank.
   */
  glyph: number;
  runtimeChar?: string | null;
  runtimeColor?: number | null;
  runtimeTileIndex?: number | null;
  runtimeSymidx?: number | null;
  runtimeKind?: string | null;
  /**
   * Used in two ways: as the ground under a thing on a dark cell, and, if it has the same glyph as
   * the cell, as a source for a kind or character that the game did not send.
   */
  priorTerrain?: TerrainSnapshot | null;
}

export interface GlyphCellClassification extends GlyphMaterial {
  /** What the cell's own glyph is. */
  resolved: GlyphInfo;
  /** What the cell is drawn from. */
  effective: GlyphInfo;
  /** From 0, black, to 1, as it is. */
  darkenFactor: number;
  /**
   * Taken from `resolved` even where the look comes from `effective`: a scroll over a remembered
   * fountain still shows "?".
   */
  glyphChar: string;
  /** "#rrggbb". */
  textColor: string;
  disposition: GlyphDisposition;
  /** Textured with the tileset's captured background tile instead of a tile of its own. */
  useBackgroundReferenceTile?: boolean;
}

// --- the look of what a glyph is

const FLOOR = { geometryKind: 'floor', isWall: false, effectKind: null } as const;
const WALL = { geometryKind: 'wall', isWall: true, effectKind: null } as const;

/** As the rays that pass over the ground and whoever stands there. */
const PASSING: Readonly<GlyphMaterial> = { ...FLOOR, materialKind: 'effect_zap', effectKind: 'zap' };

/**
 * Typed as a full record, so a new terrain kind does not compile until it has a material here.
 * Both door kinds share one material and differ only in shape.
 */
const TERRAIN_MATERIALS: Readonly<Record<TerrainKind, Readonly<GlyphMaterial>>> = {
  wall: { materialKind: 'wall', ...WALL },
  dark_wall: { materialKind: 'dark_wall', ...WALL },
  door_closed: { materialKind: 'door', ...WALL },
  door_open: { materialKind: 'door', ...FLOOR },
  stairs_up: { materialKind: 'stairs_up', ...FLOOR },
  stairs_down: { materialKind: 'stairs_down', ...FLOOR },
  floor: { materialKind: 'floor', ...FLOOR },
  dark_floor: { materialKind: 'dark', ...FLOOR },
  fountain: { materialKind: 'fountain', ...FLOOR },
  water: { materialKind: 'water', ...FLOOR },
  lava: { materialKind: 'lava', ...FLOOR },
  ice: { materialKind: 'ice', ...FLOOR },
  air: { materialKind: 'air', ...FLOOR },
  cloud: { materialKind: 'cloud', ...FLOOR },
  trap: { materialKind: 'trap', ...FLOOR },
  feature: { materialKind: 'feature', ...FLOOR },
};

function classifyGlyphMaterial(
  info: GlyphInfo,
  cmapIndex: number | null,
  char: string | null,
): Readonly<GlyphMaterial> {
  const { kind } = info;
  switch (kind) {
    case 'cmap': {
      // A telling character goes before the symbol: "<" on the floor symbol 19 gives stairs up,
      // while "." says nothing and leaves it to the symbol.
      const terrainKind =
        getTerrainKindForChar(cmapIndex, char) ?? getTerrainKindForGlyph(info.glyph, cmapIndex);
      // "feature" is also the answer for symbols that no set contains. In 3.6.7 the traps end at
      // 64, so 65 becomes a passing effect, while the grave at 28 stays a feature.
      if (terrainKind === 'feature' && isPassingGlyph(info.glyph, cmapIndex)) return PASSING;
      // Without a character or symbol that tells the terrain, the cell counts as a feature.
      return TERRAIN_MATERIALS[terrainKind ?? 'feature'];
    }
    case 'obj':
    case 'body':
      return { ...FLOOR, materialKind: 'item' };
    case 'warning':
    case 'zap':
    case 'explode':
    case 'swallow':
      return { ...FLOOR, materialKind: `effect_${kind}`, effectKind: kind };
    case 'mon':
    case 'pet':
    case 'detect':
    case 'ridden':
    case 'invis':
    case 'statue':
      return { ...FLOOR, materialKind: getMonsterMaterialKind(getGlyphDisposition(info)) };
    default:
      return { ...FLOOR, materialKind: 'default' };
  }
}

function getGlyphDisposition({ kind }: GlyphInfo): GlyphDisposition {
  switch (kind) {
    case 'pet':
    case 'ridden':
      return 'friendly';
    case 'mon':
    case 'warning':
    case 'explode':
    case 'zap':
    case 'swallow':
      return 'hostile';
    case 'detect':
    case 'statue':
    case 'invis':
      return 'neutral';
    default:
      return 'unknown';
  }
}

function getMonsterMaterialKind(disposition: GlyphDisposition): MaterialKind {
  // The kinds that lead here all have a known disposition; the hostile case covers the rest of the
  // type.
  return disposition === 'unknown' ? 'monster_hostile' : `monster_${disposition}`;
}

const EFFECT_TEXT_COLORS: Readonly<Record<GlyphEffectKind, string>> = {
  warning: '#FFF9E8',
  zap: '#F3FBFF',
  explode: '#FFF4EC',
  swallow: '#FAF2FF',
};

const DISPOSITION_TEXT_COLORS: Readonly<Record<GlyphDisposition, string>> = {
  friendly: '#F7FFF9',
  hostile: '#FFF5F5',
  neutral: '#F3F8FF',
  unknown: '#F4F4F4',
};

/** A pale colour that hints at what the character stands for. */
function getGlyphTextColor(
  disposition: GlyphDisposition,
  info: GlyphInfo,
  effectKind: GlyphEffectKind | null,
): string {
  // The order is the rule: an effect goes before the kind, and the kind before the disposition. A
  // zap is hostile, yet gets the zap colour.
  if (effectKind) return EFFECT_TEXT_COLORS[effectKind];
  if (info.kind === 'obj' || info.kind === 'body') return '#FFF7D6';
  if (info.kind === 'cmap') return '#F4F4F4';
  return DISPOSITION_TEXT_COLORS[disposition];
}

// --- the look of a cell

const CORRIDOR_DARKEN_FACTOR = 0.45;
/**
 * For the dark symbols other than the corridor, solid stone included.
 */
const DARKNESS_DARKEN_FACTOR = 0.6;

/** Decides how a map cell is drawn. The view, the minimap and the terminal all ask here, so that they agree. */
export function classifyGlyphCell(input: GlyphCellInput): GlyphCellClassification {
  const { glyph, runtimeChar, runtimeSymidx, priorTerrain } = input;
  // The remembered kind holds only for the same glyph; that of another would mislabel this one. A
  // kind sent by the game goes before it.
  const rememberedKind = priorTerrain?.glyph === glyph ? priorTerrain.kind : null;
  const resolved = getGlyphInfo(
    glyph,
    runtimeChar,
    input.runtimeColor,
    input.runtimeTileIndex,
    input.runtimeKind ?? rememberedKind,
  );
  const cmapIndex = getCmapIndex(glyph, resolveCellSymidx(glyph, runtimeSymidx, priorTerrain));
  // In 3.6.7 these are the symbols 0, 20 and 21.
  const isDarkOverlay =
    cmapIndex === 0 || (cmapIndex !== null && getCmapTerrainSets().darkFloor.has(cmapIndex));
  // A dark-cell glyph that the game calls something other than ground covers the ground last seen there.
  const hidesTerrain = isDarkOverlay && resolved.kind !== 'cmap';
  // With no ground remembered, the cell is drawn from its own glyph, but it is darkened all the
  // same.
  const effective = hidesTerrain && priorTerrain ? getSnapshotInfo(priorTerrain) : resolved;
  const disposition = getGlyphDisposition(effective);
  const material = classifyCellMaterial(effective, input);
  // A new object, so that the steps below can write to it without touching the shared material
  // tables. If no character is known, glyphs from 0 up show "?" and negative ones a blank.
  const cell: GlyphCellClassification = {
    ...material,
    resolved,
    effective,
    darkenFactor: hidesTerrain ? getDarkenFactor(cmapIndex) : 1,
    glyphChar: resolved.char || (glyph >= 0 ? '?' : ' '),
    textColor: getGlyphTextColor(disposition, effective, material.effectKind),
    disposition,
  };
  // Looked up by the cell's own glyph but by the kind of what is drawn: for a thing over
  // remembered ground, the kind is that of the ground.
  const override = resolveGlyphOverride(glyph, effective.kind);
  if (override) applyOverride(cell, override);
  // Comes after the overrides, so that a dot set by one counts too and an isWall set by one cannot
  // keep a wall standing under a dot.
  if (cell.glyphChar.trim() === '.') flattenWall(cell);
  return cell;
}

function getSnapshotInfo({ glyph, char, color, tileIndex, kind }: TerrainSnapshot): GlyphInfo {
  return getGlyphInfo(glyph, char, color, tileIndex, kind);
}

function getDarkenFactor(cmapIndex: number | null): number {
  return cmapIndex === getCorridorCmapIndex() ? CORRIDOR_DARKEN_FACTOR : DARKNESS_DARKEN_FACTOR;
}

function classifyCellMaterial(info: GlyphInfo, input: GlyphCellInput): Readonly<GlyphMaterial> {
  // Other kinds are told by their kind alone; character and symbol matter only for the map's own.
  if (info.kind !== 'cmap') return classifyGlyphMaterial(info, null, null);
  const { runtimeChar, runtimeSymidx, priorTerrain } = input;
  // When the remembered ground itself is drawn, the glyphs match and its character is used.
  const rememberedChar = priorTerrain?.glyph === info.glyph ? priorTerrain.char : null;
  // The first printable one wins: what is seen now, then what is remembered, then the catalogue's.
  // With "\0" now and "<" remembered, the result is "<".
  const char =
    printableCharOrNull(runtimeChar) ?? printableCharOrNull(rememberedChar) ?? printableCharOrNull(info.char);
  const cmapIndex = getCmapIndex(info.glyph, resolveCellSymidx(info.glyph, runtimeSymidx, priorTerrain));
  return classifyGlyphMaterial(info, cmapIndex, char);
}

function applyOverride(cell: GlyphCellClassification, override: GlyphOverride): void {
  // For the text settings an empty string counts as not set. For isWall and darkenFactor only null
  // and undefined do, so false and 0 take effect.
  cell.materialKind = override.materialKind || cell.materialKind;
  cell.geometryKind = override.geometryKind || cell.geometryKind;
  cell.isWall = override.isWall ?? cell.isWall;
  // Only the first character is kept, so "xy" gives "x"; an empty string changes nothing.
  cell.glyphChar = override.glyphChar?.charAt(0) || cell.glyphChar;
  cell.darkenFactor = override.darkenFactor ?? cell.darkenFactor;
  cell.disposition = override.disposition || cell.disposition;
  // Null is a setting too: it removes the effect.
  if (override.effectKind !== undefined) cell.effectKind = override.effectKind;
  // Has to follow the lines above, because it reads the new disposition and effect. A named colour
  // wins; otherwise the colour is worked out again if either was set. A changed material alone
  // leaves it as it was.
  if (override.textColor) {
    cell.textColor = override.textColor;
  } else if (override.disposition || override.effectKind !== undefined) {
    cell.textColor = getGlyphTextColor(cell.disposition, cell.effective, cell.effectKind);
  }
}

/** For a cell that shows a dot: it is drawn as floor, even if its glyph counts as a wall. */
function flattenWall(cell: GlyphCellClassification): void {
  // Only the two wall materials turn into floor. A door keeps its material and just loses its
  // height as a wall.
  if (cell.materialKind === 'wall' || cell.materialKind === 'dark_wall') cell.materialKind = 'floor';
  cell.geometryKind = 'floor';
  cell.isWall = false;
}
