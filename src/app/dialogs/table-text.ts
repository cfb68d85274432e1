/** A line that the game had to wrap is at least this long, in characters. */
const MIN_WRAPPED_LINE = 45;
/** A line that begins further right is a centred heading, in characters. */
const MAX_FIRST_LINE_INDENT = 8;

/** Texts that the game has laid out in columns need letters of one width. */
export function isTableText(lines: readonly string[]): boolean {
  return lines.some(hasColumns);
}

export function hasColumns(line: string): boolean {
  if (isMapRow(line)) return true;
  // The game also writes two blanks after a sentence, and after a part of one.
  return /\S {2,}\S/.test(line.replace(/([.!?:;,]["')]?) {2}(?=\S)/g, '$1 '));
}

/** In debug mode the game shows maps of the level, in letters without blanks, or in hexadecimal digits around the hero. */
function isMapRow(line: string): boolean {
  return /\S{60}|^(?=.*[\d@]{2})[\da-f@ ]+$/.test(line);
}

/** Sets columns that the game parts by tabs under each other. Other lines stay as they are. */
export function alignTabbedColumns(lines: readonly string[]): string[] {
  const rows = lines.map((line) => line.split('\t'));
  const widths: number[] = [];
  for (const row of rows) {
    for (const [column, cell] of row.slice(0, -1).entries()) {
      widths[column] = Math.max(widths[column] ?? 0, cell.length);
    }
  }
  return rows.map((row) => {
    const last = row.length - 1;
    return row.map((cell, column) => (column < last ? cell.padEnd(widths[column] + 2) : cell)).join('');
  });
}

/** Makes one line of sentences that the game has only wrapped for a screen of its own width, without a first line's indent. */
export function joinWrappedLines(lines: readonly string[]): string[] {
  const joined: string[] = [];
  for (const [index, line] of lines.entries()) {
    if (index > 0 && isWrapped(lines[index - 1], line)) {
      joined.push(`${' '.repeat(readIndent(line))}${joined.pop()?.trimStart()} ${line.trimStart()}`);
    } else joined.push(line.trimEnd());
  }
  return joined;
}

function isWrapped(line: string, nextLine: string): boolean {
  const isSentenceOver = /[.!?:]["')]?$/.test(line.trimEnd());
  if (line.length < MIN_WRAPPED_LINE || isSentenceOver || !nextLine.trim()) return false;
  if (readIndent(line) > MAX_FIRST_LINE_INDENT) return false;
  return readIndent(nextLine) <= readIndent(line) && !hasColumns(line) && !hasColumns(nextLine);
}

/** Each with the empty lines that part it from the next. */
export function splitParagraphs(lines: readonly string[]): string[][] {
  const paragraphs: string[][] = [];
  for (const [index, line] of lines.entries()) {
    const beginsParagraph = index === 0 || (line !== '' && lines[index - 1] === '');
    if (beginsParagraph) paragraphs.push([]);
    paragraphs[paragraphs.length - 1].push(line);
  }
  return paragraphs;
}

export function readIndent(line: string): number {
  return line.length - line.trimStart().length;
}
