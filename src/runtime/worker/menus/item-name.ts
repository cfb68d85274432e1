/** What kind of thing a line of the inventory names: "a blessed +1 dagger (weapon in hand)" is a "dagger". */
export function getPlainItemName(line: string): string {
  return line
    .replace(/\s*(?:[({[]|\b(?:named|called)\b).*$/, '')
    .replace(/^(?:an?|the|\d+)\s+/i, '')
    .replace(/^(?:(?:blessed|uncursed|cursed|[+-]\d+)\s+)+/i, '')
    .trim();
}
