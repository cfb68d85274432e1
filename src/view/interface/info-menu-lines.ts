// The text windows of the game. One of them holds its last message.

export function normalizeInfoMenuLines(lines: readonly string[]): string[] {
  return lines.map((line) => line.replaceAll('\r', '').trimEnd());
}

export function isNetHackMessageInfoMenuTitle(text: string): boolean {
  return text.trim().toLowerCase() === 'nethack message';
}
