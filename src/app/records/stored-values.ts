// How the values of stored records and score files are read, whatever they are.

export function cleanText(value: unknown): string {
  return String(value ?? '')
    .replace(/\0/g, '')
    .trim();
}

/** Leading blanks stay, for lines that are set in or centred. */
export function cleanLineText(value: unknown): string {
  return String(value ?? '')
    .replace(/[\0\r]/g, '')
    .trimEnd();
}

export function cleanLowerText(value: unknown): string {
  return cleanText(value).toLowerCase();
}

/** Null for what is no whole number in digits. */
export function parseIntegerField(value: unknown): number | null {
  if (typeof value === 'number' && Number.isFinite(value)) return Math.trunc(value);
  const text = cleanText(value);
  return /^-?\d+$/.test(text) ? Number(text) : null;
}
