/** The colour of the gaps between tiles in most atlases, and so the general chroma key. */
const DEFAULT_TILESET_CHROMA_KEY_COLOR = '#466d6c';

/** Six hexadecimal digits, with or without "#", become "#rrggbb" in lower case. */
export function readHexColor(value: unknown): string | undefined {
  // A colour such as 112233 may have been stored as a number.
  if (typeof value !== 'string' && typeof value !== 'number') return undefined;
  const digits = /^#?([0-9a-f]{6})$/i.exec(String(value).trim())?.[1];
  return digits && `#${digits.toLowerCase()}`;
}

export function normalizeHexColor(value: unknown, fallback = DEFAULT_TILESET_CHROMA_KEY_COLOR): string {
  return readHexColor(value) ?? fallback;
}

export function rgbToHexColor(red: number, green: number, blue: number): string {
  const channels = [red, green, blue].map((channel) => Math.min(255, Math.max(0, Math.trunc(channel))));
  return `#${channels.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`;
}
