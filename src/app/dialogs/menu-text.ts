/** A line of the game without its layout: blanks and control characters become single blanks. */
export function normalizeMenuText(text: string): string {
  // biome-ignore lint/suspicious/noControlCharactersInRegex: the game's texts may hold some
  return text.replace(/[\s\u0000-\u001f\u007f]+/g, ' ').trim();
}
