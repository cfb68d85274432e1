// The symbol sets that the 3.6.7 build reads from a file; the other builds have theirs inside.

/** A map symbol, then its character in the sets IBMgraphics and DECgraphics; null where the set leaves it out. */
const SYMBOLS: readonly [symbol: string, ibm: number | null, dec: number | null][] = [
  ['S_vwall', 0xb3, 0xf8],
  ['S_hwall', 0xc4, 0xf1],
  ['S_tlcorn', 0xda, 0xec],
  ['S_trcorn', 0xbf, 0xeb],
  ['S_blcorn', 0xc0, 0xed],
  ['S_brcorn', 0xd9, 0xea],
  ['S_crwall', 0xc5, 0xee],
  ['S_tuwall', 0xc1, 0xf6],
  ['S_tdwall', 0xc2, 0xf7],
  ['S_tlwall', 0xb4, 0xf5],
  ['S_trwall', 0xc3, 0xf4],
  ['S_ndoor', 0xfa, 0xfe],
  ['S_vodoor', 0xfe, 0xe1],
  ['S_hodoor', 0xfe, 0xe1],
  ['S_bars', 0xf0, 0xfc],
  ['S_tree', 0xf1, 0xe7],
  ['S_room', 0xfa, 0xfe],
  ['S_corr', 0xb0, null],
  ['S_litcorr', 0xb1, null],
  ['S_upladder', null, 0xf9],
  ['S_dnladder', null, 0xfa],
  ['S_altar', null, 0xfb],
  ['S_fountain', 0xf4, null],
  ['S_pool', 0xf7, 0xe0],
  ['S_ice', 0xfa, 0xfe],
  ['S_lava', 0xf7, 0xe0],
  ['S_vodbridge', 0xfa, 0xfe],
  ['S_hodbridge', 0xfa, 0xfe],
  ['S_water', 0xf7, 0xe0],
  ['S_vbeam', 0xb3, 0xf8],
  ['S_hbeam', 0xc4, 0xf1],
  ['S_sw_tc', null, 0xef],
  ['S_sw_ml', 0xb3, 0xf8],
  ['S_sw_mr', 0xb3, 0xf8],
  ['S_sw_bc', null, 0xf3],
  ['S_explode2', null, 0xef],
  ['S_explode4', 0xb3, 0xf8],
  ['S_explode6', 0xb3, 0xf8],
  ['S_explode8', null, 0xf3],
];

function writeSymbolSet(name: string, handling: string, column: 1 | 2): string[] {
  return [
    `start: ${name}`,
    'Description: special line-drawing characters used for walls',
    'Restrictions: primary',
    `Handling: ${handling}`,
    ...SYMBOLS.flatMap((row) => (row[column] === null ? [] : [`${row[0]}: \\x${row[column].toString(16)}`])),
    'finish',
  ];
}

export const SYMBOL_SETS_FILE_TEXT = [
  '# NetHack 3.6 symbol sets bundled for the WASM runtime',
  ...writeSymbolSet('IBMgraphics', 'IBM', 1),
  '',
  ...writeSymbolSet('DECgraphics', 'DEC', 2),
  '',
].join('\n');
