import type { ClientOptions } from '../config/client-options';
import type { TerminalOptionStates } from './terminal-options';
import { mapSlashemCmapChar, mapTerminalChar } from './terminal-symbols';

// Colours are "#rrggbb".

/** What the game says of a glyph beside its kind. */
export const GLYPH_FLAG_BITS = {
  detected: 4,
  pet: 8,
  objpile: 64,
  bwLava: 128,
  bwIce: 256,
  bwSink: 512,
  /** The hero knows of a trap there, whatever hides it. */
  trapped: 0x10000,
} as const;

/** The game's number for "no colour". */
const NO_COLOR_INDEX = 8;
const DEFAULT_TERMINAL_FG_HEX = '#aaaaaa';
export const TERMINAL_BLACK_HEX = '#000000';
/** Stands for black where black would be a hole in the ground. */
const CLASSIC_BLACK_HEX = '#1f1f1f';

/** By the game's colour number. */
const TERMINAL_COLOR_HEX: readonly string[] = [
  '#555555',
  '#aa0000',
  '#00aa00',
  '#aa5500',
  '#0000aa',
  '#aa00aa',
  '#00aaaa',
  '#aaaaaa',
  DEFAULT_TERMINAL_FG_HEX,
  '#ff5555',
  '#55ff55',
  '#ffff55',
  '#5555ff',
  '#ff55ff',
  '#55ffff',
  '#ffffff',
];

export function getTerminalColorHex(colorIndex: number | null | undefined): string {
  return TERMINAL_COLOR_HEX[Math.trunc(colorIndex ?? NO_COLOR_INDEX)] ?? DEFAULT_TERMINAL_FG_HEX;
}

/** A map cell as a character terminal shows it. */
export interface TerminalGlyphCell {
  displayChar: string;
  fgHex: string;
  bgHex: string;
}

export interface TerminalGlyphInput {
  char: string | null | undefined;
  /** The game's colour number. */
  color: number | null | undefined;
  glyphFlags: number | null | undefined;
  optionStates: Readonly<TerminalOptionStates>;
  /** Only for map symbols of SLASH'EM. */
  slashEmCmapIndex?: number | null;
}

export function renderTerminalGlyph(input: TerminalGlyphInput): TerminalGlyphCell {
  const { optionStates, slashEmCmapIndex } = input;
  const { symsetHint } = optionStates;
  const displayChar = mapTerminalChar(
    mapSlashemCmapChar(input.char, slashEmCmapIndex, symsetHint),
    symsetHint,
  );
  const color = getTerminalColorHex(input.color);
  return isInverse(input.glyphFlags ?? 0, optionStates)
    ? { displayChar, fgHex: TERMINAL_BLACK_HEX, bgHex: color }
    : { displayChar, fgHex: color, bgHex: TERMINAL_BLACK_HEX };
}

function isInverse(
  glyphFlags: number,
  { hilitePet, hilitePile, useInverse }: Readonly<TerminalOptionStates>,
): boolean {
  const { detected, pet, objpile, bwLava, bwIce, bwSink } = GLYPH_FLAG_BITS;
  const highlighted =
    (hilitePet ? pet : 0) |
    (hilitePile ? objpile : 0) |
    (useInverse ? detected | bwLava | bwIce | bwSink : 0);
  return (glyphFlags & highlighted) !== 0;
}

/** A character as it stands in the 3D view. */
export interface GlyphDisplayColors {
  glyphChar: string;
  textColor: string;
  /** Null where the ground keeps its own colour. */
  backgroundColorHex: string | null;
}

export interface GlyphDisplayInput {
  mode: ClientOptions['asciiColorMode'];
  glyphChar: string;
  /** Of the client's own colours. */
  baseTextColor: string;
  runtimeChar?: string | null;
  runtimeColor?: number | null;
  runtimeGlyphFlags?: number | null;
  terminalOptionStates: Readonly<TerminalOptionStates>;
  slashEmCmapIndex?: number | null;
}

export function resolveGlyphDisplayColors(input: GlyphDisplayInput): GlyphDisplayColors {
  const {
    displayChar: glyphChar,
    fgHex,
    bgHex,
  } = renderTerminalGlyph({
    char: input.runtimeChar ?? input.glyphChar,
    color: input.runtimeColor,
    glyphFlags: input.runtimeGlyphFlags,
    // Pets have a heart in the 3D view.
    optionStates: { ...input.terminalOptionStates, hilitePet: false },
    slashEmCmapIndex: input.slashEmCmapIndex,
  });
  switch (input.mode) {
    case 'terminal':
      return { glyphChar, textColor: fgHex, backgroundColorHex: bgHex };
    case 'classic':
      return { glyphChar, textColor: softenBlack(fgHex), backgroundColorHex: softenBlack(bgHex) };
    default:
      return { glyphChar, textColor: input.baseTextColor, backgroundColorHex: null };
  }
}

function softenBlack(color: string): string {
  return color === TERMINAL_BLACK_HEX ? CLASSIC_BLACK_HEX : color;
}
