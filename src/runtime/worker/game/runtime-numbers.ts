// Numbers that come from the game or the page: callback arguments, live globals, build constants.

/** A finite number without its fraction; anything else gives null. */
export function truncatedOrNull(value: unknown): number | null {
  return typeof value === 'number' && Number.isFinite(value) ? Math.trunc(value) : null;
}

/** As `truncatedOrNull`, and null for negative numbers too. */
export function countOrNull(value: unknown): number | null {
  const count = truncatedOrNull(value);
  return count !== null && count >= 0 ? count : null;
}

/** Also reads decimal text such as " -12 ". */
export function normalizeRuntimeInteger(value: unknown): number | null {
  if (typeof value === 'number') return truncatedOrNull(value);
  const text = String(value ?? '').trim();
  return /^-?\d+$/.test(text) ? Number.parseInt(text, 10) : null;
}

/** Also reads any text of a number; negative numbers give null. */
export function normalizeNonNegativeInteger(value: unknown): number | null {
  return countOrNull(typeof value === 'string' && value.trim() !== '' ? Number(value) : value);
}
