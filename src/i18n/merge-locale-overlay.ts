import type { LocaleOverlay, LocaleStrings } from './locale-strings';

/** Lays a translation over a complete table; what the translation lacks stays as it is in the table. */
export function mergeLocaleOverlay(base: LocaleStrings, overlay: LocaleOverlay): LocaleStrings;
export function mergeLocaleOverlay(base: unknown, overlay: unknown): unknown;
export function mergeLocaleOverlay(base: unknown, overlay: unknown): unknown {
  if (!isGroup(base) || !isGroup(overlay)) return overlay ?? base;

  const merged = { ...base };
  for (const [key, value] of Object.entries(overlay)) {
    if (value === undefined || value === null) continue;
    merged[key] = mergeLocaleOverlay(merged[key], value);
  }
  return merged;
}

/** Neither a text nor a formatter. */
function isGroup(node: unknown): node is Record<string, unknown> {
  return typeof node === 'object' && node !== null && !Array.isArray(node);
}
