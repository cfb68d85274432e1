/*
 * Draws a wand as SVG markup from a table row with the shaft's colour, the tip, the tip's colour
 * and, for some, a special shaft. Shaft and tip are drawn upright along x = 16, joined with the
 * tip on top, and turned together. Words in a row count by position, so a wand without a tip still
 * names a colour for it.
 */
import { box, disc, dot, limb, line, path, turned } from '../drawing/strokes';
import { tone } from '../drawing/tone';
import { describedByWord } from './by-word';

/** Looks: shaft, tip and its colour, and a shaft that isn't straight and smooth. */
const describe = describedByWord(`
glass: #a8e8f4 ball #ffffff
balsa: #f0d8a8 leaf #78b850
crystal: #d8f0ff shard #a8d8ff
maple: #d0782c leaf #e0502c
pine: #d8b070 star #2c8a48
oak: #946430 cube #c89858
ebony: #38303c ball #e8e0d8
marble: #f0eeec cube #a8a8b0
tin: #b8bcc0 cup #8a9098
brass: #e8b83c ball #f8e088
copper: #e0703c star #58c0a0
silver: #d4e0ec moon #ffffff
platinum: #e8eef4 crown #88a8d0
iridium: #a898e0 star #f0d0ff
zinc: #8898a4 ring #c8d4dc
aluminum: #c8d4dc cup #58a0e0
uranium: #78d848 ball #e0ff70 glow
iron: #6c727c cube #484c58
steel: #9cacc8 shard #e4ecf8
hexagonal: #8898a8 ball #e8b83c facets
short: #b08a58 star #e03a34 short
runed: #5878a0 ring #70e8f0 runes
long: #6a4a98 ball #c890f8 long
curved: #b0604c moon #f0c060 curved
forked: #a88048 none #a88048 forked
spiked: #8a929e shard #e0342c spikes
jeweled: #e8c040 crown #e02c5c jewels
generic: #a8a4a8 none #a8a4a8
bamboo: #b8c858 leaf #58a040 joints
ceramic: #d8e4e8 cup #2c6ac8 joints
rusty: #a8502c none #a8502c spikes
black: #241e28 ball #a02ce0
bronze: #b87c34 crown #e8b860
octagonal: #a85ca0 ring #f0c8f0 facets
`);

/**
 * Tips are drawn around (16, 4) and cover the end of the shaft at y = 8. Some go above y = 0, for
 * which the turn towards the corner leaves room.
 */
const TIPS: Record<string, (colour: string) => string> = {
  none: () => '',
  ball: (colour) => disc(16, 4, 3.6, colour) + dot(14.8, 2.8, 1.1, '#ffffff'),
  shard: (colour) => path('M16 -2.4L19.6 4L17.4 9.6H14.6L12.4 4Z', colour),
  star: (colour) =>
    path('M16 -2L17.9 2.2L22.4 2.6L19 5.6L20 10L16 7.7L12 10L13 5.6L9.6 2.6L14.1 2.2Z', colour),
  cube: (colour) => box(12, 0.4, 8, 7.6, colour, 0.6),
  cup: (colour) => path('M10.6 -0.6H21.4Q21.4 7.6 16 7.6T10.6 -0.6Z', colour),
  moon: (colour) =>
    path('M19.6 -1.6Q12.8 0 14.4 5.4T21.6 8Q17.6 12 12.4 8.6T11.4 0.6Q14.4 -3.4 19.6 -1.6Z', colour),
  crown: (colour) => path('M11 8L10 -0.6L13.6 2.4L16 -2.2L18.4 2.4L22 -0.6L21 8Z', colour),
  leaf: (colour) => path('M16 8.4Q9.6 5 12 -1.4Q16.6 -0.6 16 8.4Q17 0.6 22 1.4Q22.6 7.4 16 8.4Z', colour),
  // The arc stops 0.1 short of its start, since one that ended exactly there would not be drawn; Z
  // closes the gap.
  ring: (colour) => limb('M16 -1.4A4.2 4.2 0 1 1 15.9 -1.4Z', colour, 1.8),
};

const SHAFT = 'M16 29V8';
/**
 * The key is the fourth word of a row; "smooth" stands in no row and is the default.
 */
const SHAFTS: Record<string, (colour: string) => string> = {
  smooth: (colour) =>
    limb(SHAFT, colour, 2.5) + line('M14.8 25.6H17.2M14.8 21.6H17.2', tone(colour, -0.4), 1),
  glow: (colour) => limb(SHAFT, colour, 2.5) + line('M16 28V10', '#f0ffb0', 1),
  facets: (colour) => limb(SHAFT, colour, 3.8) + line('M15.2 29V9M17.2 29V9', tone(colour, -0.35), 0.7),
  // It ends at y = 23 instead of 29, so the wand is shortened at the grip and the tip stays where
  // it is.
  short: (colour) => limb('M16 23V8', colour, 3),
  long: (colour) => limb('M16 34V8', colour, 1.7) + box(14.4, 18, 3.2, 1.4, '#f0c040'),
  runes: (colour) =>
    limb(SHAFT, colour, 3.4) + line('M15 11L17 13L15 15M17 18L15 20L17 22M15 25L17 27', '#a8f8ff', 1),
  // T mirrors the previous control point, which makes a smooth S that ends at (16, 7), under the
  // tip.
  curved: (colour) => limb('M14 30Q22 22 15 16T16 7', colour, 2.5),
  // The two prongs end at (10.4, 2) and (21.6, 2), where a tip would be in the way; its row
  // therefore asks for none.
  forked: (colour) => limb('M16 30V15M16 16Q15 9 10.4 2M16 16Q17 9 21.6 2', colour, 2.5),
  // The spikes go before the shaft, which then hides their roots.
  spikes: (colour) =>
    path(
      'M15 11L11 9L15 13.6ZM17 14L21 12L17 16.6ZM15 17L11 15L15 19.6ZM17 20L21 18L17 22.6ZM15 23L11 21L15 25.6Z',
      colour,
    ) + limb(SHAFT, colour, 2.5),
  jewels: (colour) =>
    limb(SHAFT, colour, 3.2) +
    disc(16, 12, 1.5, '#3a78f0') +
    disc(16, 17, 1.5, '#48d070') +
    disc(16, 22, 1.5, '#e03a5c'),
  // Like the grip marks of the smooth shaft, the joints are strokes across it in a darker tone of
  // its own colour, so they suit any row.
  joints: (colour) =>
    limb(SHAFT, colour, 2.8) + line('M13.8 12H18.2M13.8 17.4H18.2M13.8 23H18.2', tone(colour, -0.45), 1.3),
};

/** It lies with its grip at the lower left. */
export function wand(looks: string): string {
  // "oak" gives #946430, a cube and #c89858, and the missing fourth word becomes "smooth".
  // "uranium" names "glow" there and gets the pale line along its shaft.
  const [colour, tip, tipColour, shaft = 'smooth'] = describe(looks);
  return turned(SHAFTS[shaft](colour) + TIPS[tip](tipColour), 45);
}
