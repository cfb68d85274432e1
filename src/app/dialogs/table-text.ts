/** Texts that the game has laid out in columns need letters of one width. */
export function isTableText(lines: readonly string[]): boolean {
  return lines.some((line) => /\S {2,}\S/.test(line));
}
