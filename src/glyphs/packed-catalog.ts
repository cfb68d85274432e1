import type { GlyphCatalogEntry, GlyphCatalogRange } from './glyph-catalog';

// A catalogue's records as columns of numbers, each written as runs: "5+2*3" stands for 5, 7, 9.

const RECORD_FIELDS = ['ch', 'color', 'tileIndex', 'special'] as const;
const RECORD_FIELDS_5 = [
  'ttychar',
  'color',
  'tileIndex',
  'framecolor',
  'glyphflags',
  'symidx',
  'customcolor',
  'color256idx',
] as const;

export type PackedCatalog = Readonly<Record<(typeof RECORD_FIELDS)[number], string>>;
export type PackedCatalog5 = Readonly<Record<(typeof RECORD_FIELDS_5)[number], string>>;

export function packColumn(values: readonly number[]): string {
  const runs: string[] = [];
  for (let start = 0; start < values.length; ) {
    const step = (values[start + 1] ?? values[start]) - values[start];
    let end = start + 1;
    while (end < values.length && values[end] - values[end - 1] === step) end += 1;
    const count = end - start;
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
  return packFields(records, RECORD_FIELDS);
}

export function packCatalog5(records: readonly GlyphCatalogEntry[]): PackedCatalog5 {
  return packFields(records, RECORD_FIELDS_5);
}

function packFields<Field extends keyof GlyphCatalogEntry>(
  records: readonly GlyphCatalogEntry[],
  fields: readonly Field[],
): Record<Field, string> {
  const columns = fields.map((field) => [field, packColumn(records.map((record) => Number(record[field])))]);
  return Object.fromEntries(columns) as Record<Field, string>;
}

export function unpackCatalog(
  ranges: readonly GlyphCatalogRange[],
  packed: PackedCatalog,
): readonly GlyphCatalogEntry[] {
  return listWhenRead(() => {
    const [chs, colors, tileIndices, specials] = RECORD_FIELDS.map((field) => unpackColumn(packed[field]));
    return listKinds(ranges).map((kind, glyph) => ({
      glyph,
      kind,
      ch: chs[glyph],
      asciiChar: String.fromCharCode(chs[glyph]),
      color: colors[glyph],
      tileIndex: tileIndices[glyph],
      special: specials[glyph],
      mgflags: 0,
    }));
  });
}

export function unpackCatalog5(
  ranges: readonly GlyphCatalogRange[],
  packed: PackedCatalog5,
): readonly GlyphCatalogEntry[] {
  return listWhenRead(() => {
    const [ttychars, colors, tileIndices, framecolors, flags, symbols, customColors, colors256] =
      RECORD_FIELDS_5.map((field) => unpackColumn(packed[field]));
    return listKinds(ranges).map((kind, glyph) => ({
      glyph,
      kind,
      ch: 0,
      asciiChar: String.fromCharCode(ttychars[glyph]),
      color: colors[glyph],
      tileIndex: tileIndices[glyph],
      ttychar: ttychars[glyph],
      framecolor: framecolors[glyph],
      glyphflags: flags[glyph],
      symidx: symbols[glyph],
      customcolor: customColors[glyph],
      color256idx: colors256[glyph],
      x: 0,
      y: 0,
      mgflags: 0,
    }));
  });
}

function listKinds(ranges: readonly GlyphCatalogRange[]): GlyphCatalogRange['kind'][] {
  return ranges.flatMap(({ kind, start, endExclusive }) => Array(endExclusive - start).fill(kind));
}

/** A list that is built when it is first read: it has thousands of records that the page may never need. */
function listWhenRead<Item>(build: () => Item[]): readonly Item[] {
  return new Proxy<Item[]>([], {
    get(items, key) {
      if (items.length === 0) for (const item of build()) items.push(item);
      return Reflect.get(items, key);
    },
  });
}
