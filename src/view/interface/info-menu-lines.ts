// The game's text windows. The one titled "NetHack message" holds its last message.

export function normalizeInfoMenuLines(lines: readonly string[]): string[] {
  return lines.map((line) => line.replaceAll('\r', '').trimEnd());
}

export function isNetHackMessageInfoMenuTitle(text: string): boolean {
  return text.trim().toLowerCase() === 'nethack message';
}
