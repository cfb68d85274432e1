/** A line of the game without its layout: blanks and control characters become single blanks. */
export function normalizeMenuText(text: string): string {
  // biome-ignore lint/suspicious/noControlCharactersInRegex: the game's texts may hold some
  return text.replace(/[\s\u0000-\u001f\u007f]+/g, ' ').trim();
}

/** The cells of a line that the game parts by tabs. */
export function splitMenuColumns(text: string): string[] {
  return text.split('\t').map(normalizeMenuText).filter(Boolean);
}

/** Such as "Two-Handed Sword". */
export function toTitleCaseWords(text: string): string {
  return text.toLowerCase().replace(/(?<![\p{L}\p{N}'])\p{L}/gu, (letter) => letter.toUpperCase());
}
