import type { GlyphCellClassification } from '../../glyphs/cell-classifier';
import { getActiveGlyphCatalogRuntime, getCmapIndex, isTreeGlyph } from '../../glyphs/glyph-registry';
import {
  type GlyphDisplayColors,
  getTerminalColorHex,
  renderTerminalGlyph,
  resolveGlyphDisplayColors,
} from '../../glyphs/terminal-colors';
import { mixHexColors } from '../art/rgb-color';
import { isPassingEffect } from './cell-behavior';
import type { MapState } from './cell-scene';
import type { TileUpdate } from './terrain-memory';

/** The character that stands for something on the map, in the colours that the player chose. */
function resolveCharacterLook(
  { core, terminalOptions }: MapState,
  { glyphChar, textColor, resolved }: GlyphCellClassification,
  glyphFlags: number | null = null,
): GlyphDisplayColors {
  return resolveGlyphDisplayColors({
    mode: core.clientOptions.asciiColorMode,
    glyphChar,
    baseTextColor: textColor,
    runtimeColor: resolved.color,
    runtimeGlyphFlags: glyphFlags,
    terminalOptionStates: terminalOptions,
    slashEmCmapIndex: resolveSlashEmTerminalCmapIndex(resolved.glyph),
  });
}

/** A tree is a "#" on a block, as iron bars are: in the client's own colours it is green. */
const TREE_COLORS = { textColor: '#a4e07c', backgroundColorHex: '#28502c' };

/** Of what a cell is drawn as, not of what stands on it. */
export function resolveGroundLook(
  map: MapState,
  ground: GlyphCellClassification,
  glyphFlags?: number | null,
): GlyphDisplayColors {
  const look = resolveCharacterLook(map, ground, glyphFlags);
  if (map.core.clientOptions.asciiColorMode !== 'vorlith') return look;
  if (isTreeGlyph(ground.effective.glyph)) return { ...look, ...TREE_COLORS };
  return isPassingEffect(ground) ? { ...look, ...resolveMagicColors(ground) } : look;
}

/** Of a ray or an explosion. Its colour tells fire from frost. */
function resolveMagicColors({ resolved }: GlyphCellClassification) {
  const color = getTerminalColorHex(resolved.color);
  return {
    textColor: mixHexColors(color, '#ffffff', 0.5),
    backgroundColorHex: mixHexColors(color, '#000000', 0.4),
  };
}

/** As the game's own terminal shows the cell. */
export function resolveTerminalLook(
  { terminalOptions }: MapState,
  { glyph, char, color, glyphFlags }: TileUpdate,
  { glyphChar, resolved }: GlyphCellClassification,
): GlyphDisplayColors {
  const { displayChar, fgHex, bgHex } = renderTerminalGlyph({
    char: char ?? glyphChar,
    color: color ?? resolved.color,
    glyphFlags,
    optionStates: terminalOptions,
    slashEmCmapIndex: resolveSlashEmTerminalCmapIndex(glyph),
  });
  return { glyphChar: displayChar, textColor: fgHex, backgroundColorHex: bgHex };
}

/** The hero's letter stands out. */
const PLAYER_TEXT_COLOR = '#F7FFF9';
/** How far letters are tinted: 0 is the client's own pale colour, 1 the game's colour. */
const TINT = 0.5;

/** A letter that stands on the map. Its colour tells a newt from a chameleon, whatever the colours of the ground. */
export function resolveLetterLook(
  map: MapState,
  behavior: GlyphCellClassification,
  isPlayer = false,
): GlyphDisplayColors {
  const textColor = isPlayer
    ? PLAYER_TEXT_COLOR
    : mixHexColors(behavior.textColor, getTerminalColorHex(behavior.resolved.color), TINT);
  return resolveCharacterLook(map, { ...behavior, textColor });
}

/** The other builds send the characters of the chosen set themselves. */
export function resolveSlashEmTerminalCmapIndex(glyph: number): number | null {
  return getActiveGlyphCatalogRuntime() === 'slashem' ? getCmapIndex(glyph) : null;
}
