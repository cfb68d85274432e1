/*
 * Packs a list of glyph records into one template record plus short texts of numbers, and builds
 * the list again from them. On the way in, each number field that varies becomes a column, and
 * each column becomes runs of evenly spaced values. On the way back, glyph and kind come from the
 * ranges, the numbers from the columns and the character from the numbers. Columns are written by
 * list position but read by glyph number, so the packed records must start at glyph 0 and follow
 * without gaps.
 */
import type { GlyphCatalogEntry, GlyphCatalogRange } from './glyph-catalog';

// A catalogue's records as columns of numbers, run-length encoded: "5+2*3" stands for 5, 7, 9.

type NumberField = Exclude<keyof GlyphCatalogEntry, 'glyph' | 'kind' | 'asciiChar'>;

export interface PackedCatalog {
  first: GlyphCatalogEntry;
  /** Of the numbers in which others differ from the first. */
  columns: Partial<Record<NumberField, string>>;
}

export function packColumn(values: readonly number[]): string {
  const runs: string[] = [];
  for (let start = 0; start < values.length; ) {
    // A last value left alone has no neighbour and gets step 0: 5, 7, 9, 4 becomes "5+2*3 4+0*1".
    const step = (values[start + 1] ?? values[start]) - values[start];
    let end = start + 1;
    while (end < values.length && values[end] - values[end - 1] === step) end += 1;
    const count = end - start;
    // The step always carries a sign, since that is what parts it from the start when the text is
    // read.
    runs.push(`${values[start]}${step < 0 ? '' : '+'}${step}*${count}`);
    start = end;
  }
  return runs.join(' ');
}

export function unpackColumn(text: string): number[] {
  const values: number[] = [];
  for (const run of text.split(' ')) {
    const [, start, step, count] = /^(-?\d+)([+-]\d+)\*(\d+)$/.exec(run) ?? [];
    for (let index = 0; index < Number(count); index += 1) values.push(Number(start) + index * Number(step));
  }
  return values;
}

export function packCatalog(records: readonly GlyphCatalogEntry[]): PackedCatalog {
  const [first] = records;
  const { glyph, kind, asciiChar, ...numbers } = first;
  // Needs at least one record, and one whose first carries each field that varies, because its
  // keys decide the columns. A value that is missing elsewhere is packed as 0.
  const columns = (Object.keys(numbers) as NumberField[])
    .filter((field) => records.some((record) => record[field] !== first[field]))
    .map((field) => [field, packColumn(records.map((record) => record[field] ?? 0))]);
  return { first, columns: Object.fromEntries(columns) };
}

/** A lazy list, built when it is first read: it has thousands of records that the page may never need. */
export function unpackCatalog(
  ranges: readonly GlyphCatalogRange[],
  packed: PackedCatalog,
): readonly GlyphCatalogEntry[] {
  return new Proxy<GlyphCatalogEntry[]>([], {
    get(records, key) {
      // Reading the length, an index or a method fills the list first; later reads find it filled.
      if (records.length === 0) fillCatalog(records, ranges, packed);
      return Reflect.get(records, key);
    },
  });
}

function fillCatalog(
  records: GlyphCatalogEntry[],
  ranges: readonly GlyphCatalogRange[],
  { first, columns }: PackedCatalog,
): void {
  for (const { kind, start, endExclusive } of ranges) {
    for (let glyph = start; glyph < endExclusive; glyph += 1) records.push({ ...first, glyph, kind });
  }
  for (const [field, text] of Object.entries(columns) as [NumberField, string][]) {
    const values = unpackColumn(text);
    for (const record of records) record[field] = values[record.glyph];
  }
  // Must come after the columns, or each character would be derived from the template's numbers.
  for (const record of records) record.asciiChar = String.fromCharCode(record.ttychar ?? record.ch);
}
