import type { ClientOptions } from '../../config/client-options';
import type { GlyphCellClassification, GlyphMaterial } from '../../glyphs/cell-classifier';
import { getTerminalColorHex, TERMINAL_BLACK_HEX } from '../../glyphs/terminal-colors';
import { mixHexColors } from '../art/rgb-color';

type MinimapColorMode = ClientOptions['minimapColorMode'];

// The client's own colours.
const BACKGROUND = 'rgba(10, 16, 28, 0.82)';
const GROUND = '#3f4b5d';
const WALL = '#687384';
const WATER = '#2b78ab';
const STAIRS = '#8f76c7';
const FEATURE = '#886137';

const MATERIAL_COLORS: Partial<Record<GlyphMaterial['materialKind'], string>> = {
  wall: WALL,
  dark_wall: WALL,
  door: '#7d614a',
  water: WATER,
  fountain: WATER,
  lava: '#c4501b',
  ice: '#86b4c4',
  air: '#274a68',
  cloud: '#8b98aa',
  stairs_up: STAIRS,
  stairs_down: STAIRS,
  trap: FEATURE,
  feature: FEATURE,
  effect_warning: FEATURE,
  effect_zap: FEATURE,
  effect_explode: FEATURE,
  effect_swallow: FEATURE,
  item: '#b59037',
  monster_hostile: '#954647',
  monster_friendly: '#4f9a6f',
  monster_neutral: '#5d89ba',
  player: '#ffffff',
};

/** How much of its colour a floor keeps among the terminal's colours: as a whole it would outshine all else. */
const TERMINAL_FLOOR_WEIGHT = 0.12;

export function getMinimapBackground(mode: MinimapColorMode): string {
  return mode === 'terminal' ? TERMINAL_BLACK_HEX : BACKGROUND;
}

export function resolveMinimapCellColor(
  mode: MinimapColorMode,
  cell: GlyphCellClassification,
  { isHero, isUndiscovered }: { isHero: boolean; isUndiscovered: boolean },
): string {
  // As where nothing has been yet, or one would still see the shape of a forgotten room.
  if (isUndiscovered) return getMinimapBackground(mode);
  if (mode !== 'terminal') return MATERIAL_COLORS[isHero ? 'player' : cell.materialKind] ?? GROUND;
  if (!cell.glyphChar.trim()) return TERMINAL_BLACK_HEX;
  const color = getTerminalColorHex(cell.resolved.color);
  const isGround = cell.materialKind === 'floor' || cell.materialKind === 'dark';
  return isGround ? mixHexColors(TERMINAL_BLACK_HEX, color, TERMINAL_FLOOR_WEIGHT) : color;
}
