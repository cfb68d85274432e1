import type { SymsetHint } from './terminal-options';

// The game names its line-drawing characters by the codes of old terminals.

/** What a PC screen shows for codes 0 to 31. */
const CP437_LOW_CHARS = '\0☺☻♥♦♣♠•◘○◙♂♀♪♫☼►◄↕‼¶§▬↨↑↓→←∟↔▲▼';

/** What a PC screen shows from code 128 on. */
export const CP437_HIGH_CHARS =
  'ÇüéâäàåçêëèïîìÄÅÉæÆôöòûùÿÖÜ¢£¥₧ƒáíóúñÑªº¿⌐¬½¼¡«»' +
  '░▒▓│┤╡╢╖╕╣║╗╝╜╛┐└┴┬├─┼╞╟╚╔╩╦╠═╬╧╨╤╥╙╘╒╓╫╪┘┌█▄▌▐▀' +
  'αßΓπΣσµτΦΘΩδ∞φε∩≡±≥≤⌠⌡÷≈°∙·√ⁿ²■\u00a0';

/** The line-drawing set of the VT100, from code 95 to 126. */
export const DEC_SPECIAL_GRAPHICS = '\u00a0◆▒␉␌␍␊°±␤␋┘┐┌└┼⎺⎻─⎼⎽├┤┴┬│≤≥π≠£·';
const FIRST_DEC_CODE = 95;

export function cp437ToChar(code: number): string {
  if (!Number.isFinite(code)) return ' ';
  const byte = code & 0xff;
  if (byte === 127) return '⌂';
  return CP437_LOW_CHARS[byte] ?? CP437_HIGH_CHARS[byte - 128] ?? String.fromCharCode(byte);
}

function decGraphicsToChar(code: number): string {
  if (!Number.isFinite(code)) return ' ';
  const letter = code & 0x7f;
  return DEC_SPECIAL_GRAPHICS[letter - FIRST_DEC_CODE] ?? String.fromCharCode(letter);
}

/** The character to show for the one that the game sent, which may be a code of an old terminal. */
export function mapTerminalChar(text: string | null | undefined, symsetHint: SymsetHint | null): string {
  if (!text) return ' ';
  const code = text.charCodeAt(0);
  if (code >= 32 && code <= 126) return text.charAt(0);
  return code >= 128 && symsetHint === 'dec' ? decGraphicsToChar(code) : cp437ToChar(code);
}

// SLASH'EM sends plain characters whatever the set, so these stand here by map symbol.

const SLASHEM_CMAP_CODES = new Map<number, Partial<Record<SymsetHint, number>>>([
  [1, { ibm: 179, dec: 248 }],
  [2, { ibm: 196, dec: 241 }],
  [3, { ibm: 218, dec: 236 }],
  [4, { ibm: 191, dec: 235 }],
  [5, { ibm: 192, dec: 237 }],
  [6, { ibm: 217, dec: 234 }],
  [7, { ibm: 197, dec: 238 }],
  [8, { ibm: 193, dec: 246 }],
  [9, { ibm: 194, dec: 247 }],
  [10, { ibm: 180, dec: 245 }],
  [11, { ibm: 195, dec: 244 }],
  [12, { ibm: 250, dec: 254 }],
  [13, { ibm: 254, dec: 225 }],
  [14, { ibm: 254, dec: 225 }],
  [17, { ibm: 240, dec: 251 }],
  [18, { ibm: 241, dec: 231 }],
  [19, { ibm: 250, dec: 254 }],
  [20, { ibm: 176 }],
  [21, { ibm: 177 }],
  [24, { dec: 249 }],
  [25, { dec: 250 }],
  [31, { ibm: 244 }],
  [32, { ibm: 247, dec: 224 }],
  [33, { ibm: 250, dec: 254 }],
  [34, { ibm: 247, dec: 224 }],
  [35, { ibm: 250, dec: 254 }],
  [36, { ibm: 250, dec: 254 }],
  [41, { ibm: 247, dec: 224 }],
  [64, { ibm: 179, dec: 248 }],
  [65, { ibm: 196, dec: 241 }],
  [77, { dec: 239 }],
  [79, { ibm: 179, dec: 248 }],
  [80, { ibm: 179, dec: 248 }],
  [82, { dec: 243 }],
]);

/** Gives the code that a terminal would get; `mapTerminalChar` turns it into the character. */
export function mapSlashemCmapChar(
  char: string | null | undefined,
  slashEmCmapIndex: number | null | undefined,
  symsetHint: SymsetHint | null,
): string {
  const code = symsetHint && SLASHEM_CMAP_CODES.get(Math.trunc(slashEmCmapIndex ?? -1))?.[symsetHint];
  return code ? String.fromCharCode(code) : (char ?? '');
}

// --- lines that join from cell to cell

/** The edges of its cell that a line reaches. */
export interface BoxDrawingConnections {
  left: boolean;
  right: boolean;
  up: boolean;
  down: boolean;
}

const BOX_DRAWING_CONNECTIONS: ReadonlyMap<string, BoxDrawingConnections> = new Map(
  Object.entries({
    '─': 'left right',
    '│': 'up down',
    '┌': 'right down',
    '┐': 'left down',
    '└': 'right up',
    '┘': 'left up',
    '├': 'right up down',
    '┤': 'left up down',
    '┬': 'left right down',
    '┴': 'left right up',
    '┼': 'left right up down',
  }).map(([character, edges]) => [
    character,
    {
      left: edges.includes('left'),
      right: edges.includes('right'),
      up: edges.includes('up'),
      down: edges.includes('down'),
    },
  ]),
);

export function getBoxDrawingConnections(text: string | null | undefined): BoxDrawingConnections | null {
  return BOX_DRAWING_CONNECTIONS.get(text?.charAt(0) ?? '') ?? null;
}

/** How wide the lines of a picture of this size are, in pixels. */
export function computeGlyphOutlineWidth(size: number): number {
  return Math.max(1, Math.round((Math.max(1, Math.round(size)) * 3) / 32));
}

// --- in texts

/** What the game tells of a place begins with the symbol there, which may be a code of an old terminal. */
export function mapLeadingSymbol(text: string, symsetHint: SymsetHint | null): string {
  return text.replace(
    /^(\s*)([\x80-\xff])(?=\s{4})/,
    (_match, indent: string, code: string) => indent + mapTerminalChar(code, symsetHint),
  );
}

/** A line of what lies somewhere begins with its symbol, as the game sent it; the player sees `displayChar`. */
export function replaceGlanceLeadingSymbol(
  text: string | null | undefined,
  displayChar: string | null | undefined,
): string {
  const [symbol = ''] = displayChar ?? '';
  if (!text || !symbol.trim()) return text ?? '';
  return text.replace(/^(\s*)\S(?=\s{4})/u, (_match, indent: string) => indent + symbol);
}
