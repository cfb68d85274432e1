import { Color } from 'three';
import type { GlyphCellClassification } from '../../glyphs/cell-classifier';
import { getActiveGlyphCatalogRuntime, getCmapIndex } from '../../glyphs/glyph-registry';
import { type GlyphDisplayColors, getTerminalColorHex, resolveGlyphDisplayColors } from '../../glyphs/terminal-colors';
import type { WorldView } from '../world-view';

/** The character that stands for something on the map, in the colours that the player chose. */
export function resolveCharacterLook(
  { core, terminalDisplay }: Pick<WorldView, 'core' | 'terminalDisplay'>,
  { glyphChar, textColor, resolved }: GlyphCellClassification,
  glyphFlags: number | null = null,
): GlyphDisplayColors {
  return resolveGlyphDisplayColors({
    mode: core.clientOptions.asciiColorMode,
    glyphChar,
    baseTextColor: textColor,
    runtimeColor: resolved.color,
    runtimeGlyphFlags: glyphFlags,
    terminalOptionStates: terminalDisplay.terminalRenderOptionStates,
    slashEmCmapIndex: resolveSlashEmTerminalCmapIndex(resolved.glyph),
  });
}

/** Half way from the pale colours that the client writes in to those of the game. */
const TINT = 0.5;

/** A letter that stands on the map: its colour tells a newt from a chameleon. */
export function resolveLetterLook(
  view: Pick<WorldView, 'core' | 'terminalDisplay'>,
  behavior: GlyphCellClassification,
): GlyphDisplayColors {
  const gameColor = new Color(getTerminalColorHex(behavior.resolved.color));
  const textColor = `#${new Color(behavior.textColor).lerp(gameColor, TINT).getHexString()}`;
  return resolveCharacterLook(view, { ...behavior, textColor });
}

/** The other builds send the characters of the chosen set themselves. */
function resolveSlashEmTerminalCmapIndex(glyph: number): number | null {
  return getActiveGlyphCatalogRuntime() === 'slashem' ? getCmapIndex(glyph) : null;
}
