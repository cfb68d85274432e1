/*
 * Holds the drawings of what is found on a floor: stairs, ladders, altars, traps, furniture and
 * marks. They are strings of SVG on a tile of 32 units, and what is joined later in a string is
 * painted over what came before, so the order of the terms matters. Drawings with fixed colours
 * are made once when the module loads, while those that take the stone of a dungeon are functions
 * called with a theme or a colour. None of them brings its own ground; the caller puts one beneath
 * where it is needed.
 */
import { cloud, flames } from '../creatures/shapes';
import { icon } from '../drawing/icon';
import { INK } from '../drawing/relief';
import { bar, box, disc, dot, limb, line, oval, path, plain, turned } from '../drawing/strokes';
import { tone } from '../drawing/tone';
import type { Picture } from './picture';
import type { TerrainTheme } from './theme';
import { tree } from './tree';

/**
 * Five steps, each narrower and higher than the last, seem to climb away from the viewer. Without
 * a carpet an empty string is joined, since a missing value would end up as a word in the SVG.
 */
const stairsUp = (stone: string, carpet?: string) =>
  [0, 1, 2, 3, 4]
    .map((step) => {
      // Both sides move in by the inset and the width shrinks by twice as much, which keeps each
      // step centred on 16. The top step has an inset of 8.4 and runs from 10.8 to 21.2, still
      // wider than the carpet from 12 to 20.
      const inset = step * 2.1;
      // The rise of 5 equals the height of a step, so that each one rests on the step below: the
      // first covers 24.6 to 29.6, the second 19.6 to 24.6.
      const top = 24.6 - step * 5;
      // The face comes first, then the lit edge along its top, then the carpet over both. The edge
      // grows lighter with height, from 0.42 to 0.62.
      return (
        box(2.4 + inset, top, 27.2 - inset * 2, 5, tone(stone, -0.12), 0.3) +
        bar(2.8 + inset, top + 0.3, 26.4 - inset * 2, 1.8, tone(stone, 0.42 + step * 0.05)) +
        (carpet ? bar(12, top + 0.4, 8, 4.4, carpet) + bar(12, top + 0.4, 8, 1.6, tone(carpet, 0.35)) : '')
      );
    })
    .join('');

/**
 * The rungs come after the rails and in a lighter tone, so they lie in front of them.
 */
const ladder = (wood: string) =>
  limb('M10 30V2.4M22 30V2.4', wood, 2.4) +
  limb('M10 7H22M10 12.4H22M10 17.8H22M10 23.2H22', tone(wood, 0.15), 1.8);

/**
 * The opening is set 2 units inside the rim on every side. Whatever goes down the shaft has to
 * keep between 7 and 25 to stay in the dark.
 */
const shaft = (rim: string, depth = '#0c090e') => path('M5 5H27V27H5Z', rim) + bar(7, 7, 18, 18, depth);

/** The way down: the nearest step is bright, the last one lost in the dark. */
export const stairsDown = (stone: string, carpet?: string) =>
  box(2.6, 2.6, 26.8, 26.8, tone(stone, 0.16), 1) +
  bar(5, 5, 22, 22, '#0a070c') +
  [0, 1, 2, 3]
    .map((step) => {
      // The first step is as wide as the dark opening. The last has an inset of 9.5 and a width of
      // 13, from 9.5 to 22.5, so a carpet from 12 to 20 still fits.
      const inset = 5 + step * 1.5;
      // Steps are 4.6 high and go up the picture as they go down the stairs. The nearest ends at
      // 27, the lower edge of the opening, and the farthest begins at 8.6, which leaves a strip of
      // plain darkness above it.
      const y = 22.4 - step * 4.6;
      // The dimming runs from 0 to -0.75. The face takes only 0.8 of it because it already starts
      // at -0.3: the last one comes to -0.9, where the full amount would pass -1.
      const dim = -step * 0.25;
      return (
        bar(inset, y, 32 - inset * 2, 4.6, tone(stone, -0.3 + dim * 0.8)) +
        bar(inset, y, 32 - inset * 2, 1.7, tone(tone(stone, 0.4), dim)) +
        (carpet ? bar(12, y, 8, 4.6, tone(carpet, dim)) : '')
      );
    })
    .join('');

/**
 * The cloth is drawn after the slab so that it hangs over the front, and the sign after the cloth.
 * The candles end at 10.6, where the slab begins, and each flame is centred over its candle at 5.7
 * and 26.3.
 */
const altar = (cloth: string, sign: string) =>
  path('M5 15H27L25 29.4H7Z', '#a8a298') +
  line('M9 20V28M23 20V28', '#6a655c', 1) +
  box(2.6, 10.6, 26.8, 5, '#c8c2b6') +
  path('M9 10.4H23V20L19.6 23L16 20L12.4 23L9 20Z', cloth) +
  dot(16, 15.6, 2.2, sign) +
  box(4.4, 5.6, 2.6, 5, '#f4ecd4', 0.6) +
  box(25, 5.6, 2.6, 5, '#f4ecd4', 0.6) +
  dot(5.7, 3.6, 1.5, '#ffb030') +
  dot(26.3, 3.6, 1.5, '#ffb030');

/**
 * The inside is laid over the dark hole, so spikes show against it. It must be finished SVG, for
 * it is joined as it stands.
 */
const pit = (inside: string) =>
  path('M4 14Q5 5 16 5T28 15Q28 27 16 27T4 14Z', '#7a6450') +
  path('M6.6 15Q8 8 16 8T25.6 16Q25 24.6 16 24.6T6.6 15Z', '#120d10') +
  inside;
/**
 * Ring and sign are each drawn twice, first wide in ink and then narrower in colour. The
 * difference of 3.4 and 1.8 leaves an outline of 0.8 on either side, which keeps pale signs
 * readable on a pale floor.
 */
const rune = (colour: string, sign: string) =>
  `<circle cx="16" cy="16" r="11.4" fill="none" stroke="${INK}" stroke-width="3.4"/><circle cx="16" cy="16" r="11.4" fill="none" stroke="${colour}" stroke-width="1.8"/>` +
  line(sign, INK, 3.4) +
  line(sign, colour, 1.8) +
  dot(16, 16, 2.6, tone(colour, 0.6));

/**
 * Only the scratches, without a ground, so that the same drawing serves for rooms and corridors.
 */
export const ENGRAVING = line(
  'M7 10Q9 7 11 10T15 10M18 8V13M21 9L25 12M7 17H12M15 16Q18 20 21 16T25 18M8 23L11 25L14 22M18 23H24',
  '#e8e0c0',
  1.3,
);

/**
 * The ladder runs from 8 to 24, just inside the opening of the shaft.
 */
export const LADDER_DOWN =
  shaft('#8a7458') + limb('M12 8V24M20 8V24M12 12H20M12 16.4H20M12 20.8H20', '#a8743c', 1.4);

/** Things that lie on the floor, and are drawn with it. */
export const LYING: Record<string, string> = {
  arrow_trap:
    box(3, 12, 8, 9, '#6a665e') +
    bar(5, 15, 4, 3, '#120d10') +
    turned(icon('broadhead-arrow', '#c8ccd4', { at: [11, 7, 18] }), 45, 20, 16),
  dart_trap:
    box(3, 12, 8, 9, '#6a665e') + bar(5, 15, 4, 3, '#120d10') + icon('dart', '#d8b848', { at: [11, 8, 17] }),
  falling_rock_trap: icon('falling-rocks', '#a89c8c', { at: [4, 4, 24] }),
  squeaky_board:
    box(3, 9, 26, 6, '#a8743c') +
    box(5, 17, 22, 6, '#8a5a30') +
    line('M8 5Q10 2 12 5T16 5M18 5Q20 2 22 5', '#f0e4b0', 1.2),
  bear_trap: icon('wolf-trap', '#a8acb4', { at: [3, 4, 26] }),
  land_mine: disc(16, 17, 9, '#7a5244') + disc(16, 16, 4, '#d8402c') + dot(14.8, 14.8, 1.1, '#ffb0a0'),
  rolling_boulder_trap:
    disc(17, 16, 9.4, '#948c80') +
    line('M12 11L15 15L12.6 19M21 10L19 14', '#5c564e', 1) +
    line('M3 11H7M2 16H6M3 21H7', '#d8ccb0', 1.2),
  sleeping_gas_trap: cloud('#a8a0e0') + line('M11 11H15L11 15.6H15M17.6 15H21L17.6 19H21', '#ffffff', 1.3),
  rust_trap:
    icon('droplets', '#4a90e8', { at: [5, 4, 22] }) +
    dot(8, 26, 1.8, '#c86a34') +
    dot(24, 25, 1.6, '#c86a34'),
  fire_trap: `<g transform="translate(4 2) scale(0.76)">${flames('#e0401c', '#ff9a2c', '#ffe870')}</g>`,
  pit: pit(''),
  spiked_pit: pit(
    path('M8.6 23L10.4 13L12.4 24ZM13.6 24.4L16 12.4L18.4 24.4ZM19.6 24L21.6 13L23.4 22.6Z', '#c8ccd4'),
  ),
  hole: oval(16, 16, 12, 11, '#4c4038') + oval(16, 16.6, 10, 9, '#08060a'),
  trap_door:
    box(4, 12, 24, 16, '#8a6a48', 1) +
    bar(6.4, 14.4, 19.2, 11.4, '#0c080c') +
    path('M4.6 12H27.4L23.6 2.6H8.4Z', '#a8743c') +
    line('M11.6 11.6L13 3M16 11.6V3M20.4 11.6L19 3', '#5c3c20', 0.9) +
    dot(16, 6, 1.3, '#d0a848'),
  teleportation_trap: rune('#d860e8', 'M16 6V26M6 16H26'),
  level_teleporter: rune('#f04848', 'M9 20L16 9L23 20M9 25L16 14L23 25'),
  magic_portal:
    oval(16, 16, 11, 14, '#7a20b8') +
    oval(16, 16, 8, 11, '#c050f0') +
    oval(16, 16, 5, 7.6, '#f4b0ff') +
    line('M16 5Q24 8 23 16T16 26Q10 24 10 17T15 10Q19 11 19 16T16 20', '#ffffff', 1.1),
  web: icon('spider-web', '#e8eaf0', { at: [1.6, 1.6, 28.8] }),
  statue_trap:
    icon('stone-bust', '#b0aca4', { at: [2, 1, 28] }) +
    dot(14.2, 9, 1.1, '#ff4030') +
    dot(17.8, 9, 1.1, '#ff4030'),
  magic_trap: rune('#58a0f8', 'M16 5L22.6 23L6 12H26L9.4 23Z'),
  anti_magic_trap: rune('#a8b0c0', 'M8.6 8.6L23.4 23.4M23.4 8.6L8.6 23.4'),
  polymorph_trap: rune('#68d848', 'M10 20Q10 9 16 12T22 12Q24 20 16 20T10 20Z'),
  vibrating_square:
    box(5, 5, 22, 22, '#8a68b0', 1) +
    box(10, 10, 12, 12, '#c8a0f0', 1) +
    line('M2 10V22M30 10V22M10 2H22M10 30H22', '#f0d8ff', 1.3),
  trapped_door:
    box(7, 4, 18, 24, '#8a5a34', 1) +
    line('M13 4.6V27.4M19 4.6V27.4', '#4c3018', 0.9) +
    icon('skull-crossed-bones', '#f04838', { at: [9, 9, 14] }),
  trapped_chest:
    icon('chest', '#a8683c', { at: [4, 6, 24] }) +
    icon('skull-crossed-bones', '#f04838', { at: [10, 10, 12] }),
  flashbeam:
    plain('M16 2L19 13L30 16L19 19L16 30L13 19L2 16L13 13Z', '#fff4b0') + dot(16, 16, 4.4, '#ffffff'),
  digbeam:
    plain(
      'M16 5L18.6 11.4L25 7.6L21.8 14L28 16L21.8 18.4L25 24.6L18.4 21L16 27L13.4 21L7 24.4L10.2 18.2L4 16L10.2 13.8L7 7.4L13.4 11Z',
      '#f0a03c',
    ) + dot(16, 16, 4.4, '#fff0c0'),
  boomleft: icon('boomerang', '#c08a4c', { at: [6, 6, 20] }),
  boomright: icon('boomerang', '#c08a4c', { at: [6, 6, 20], mirror: true }),
  ss1: rune('#70b8ff', 'M16 10V22'),
  ss2: rune('#88ccff', 'M11 11L21 21M21 11L11 21'),
  ss3: rune('#a0e0ff', 'M10 16H22M16 10V22'),
  ss4: rune('#c0f0ff', 'M11 11L21 21M21 11L11 21M16 9V23'),
  poisoncloud: cloud('#78c840') + dot(14, 15, 1.4, INK) + dot(20, 15, 1.4, INK),
  goodpos: limb('M5 11V5H11M21 5H27V11M27 21V27H21M11 27H5V21', '#70e878', 1.9),
};

/** Things that stand on the floor as figures of their own. */
export const standing = (theme: TerrainTheme): Record<string, Picture> => ({
  upstair: { thing: stairsUp(tone(theme.wall, 0.1)) },
  brupstair: { thing: stairsUp(tone(theme.wall, 0.1), '#d83a48') },
  upladder: { thing: ladder('#b07c40'), finish: 'open' },
  brupladder: { thing: ladder('#d8a838'), finish: 'open' },
  grave: {
    thing:
      path('M3 29.4Q4 24 16 24T29 29.4Z', '#6a4e34') +
      path('M7 27V12Q7 3 16 3T25 12V27Z', '#a8a8a4') +
      line('M16 9V19M12 12.6H20', '#5c5c5a', 2) +
      dot(9, 27.6, 1, '#78a848') +
      dot(23, 27.8, 1, '#78a848'),
  },
  throne: {
    thing:
      path('M8 26V6Q16 -1 24 6V26Z', '#d8a030') +
      path('M11 20V8.6Q16 4 21 8.6V20Z', '#b82c3c') +
      box(5, 15, 4.6, 13, '#e8b848') +
      box(22.4, 15, 4.6, 13, '#e8b848') +
      box(8.6, 19, 14.8, 6, '#d83a48') +
      dot(16, 4.2, 1.6, '#58c8f0'),
  },
  sink: {
    thing:
      path('M13 20H19L20 29H12Z', '#b8c0c4') +
      path('M4 14H28Q27 22 20 22.4H12Q5 22 4 14Z', '#e4ecf0') +
      oval(16, 14.4, 11.6, 2.4, '#98a8b4') +
      limb('M16 12V6Q16 3.4 19 3.4T22 6.4', '#b0bcc8', 1.9) +
      disc(11.6, 10.4, 1.4, '#e04a40') +
      disc(25, 10.4, 1.4, '#4a80e0'),
  },
  toilet: {
    thing:
      box(8, 3, 16, 11, '#e4ecf0', 1.4) +
      path('M5 15H27Q26 23 19.6 24L21 29.4H11L12.4 24Q6 23 5 15Z', '#f4f8fa') +
      oval(16, 15.4, 10.6, 2.6, '#a8c4d8') +
      dot(21, 6.6, 1.2, GOLD_KNOB),
  },
  fountain: {
    thing:
      path('M3 20H29Q28 29.4 16 29.4T3 20Z', '#a8a49c') +
      oval(16, 20.4, 12.8, 3.4, '#4aa0f0') +
      path('M13 20V12H19V20Z', '#b8b4ac') +
      oval(16, 11.4, 6.4, 2, '#70b8f8') +
      limb('M16 10Q16 3 10.6 6.4M16 10Q16 3 21.4 6.4M16 10V3', '#b8e4ff', 1.2),
  },
  bars: {
    thing:
      limb('M3.4 0V32M9.8 0V32M16.2 0V32M22.6 0V32M29 0V32', '#788494', 2) +
      limb('M-1 6H33M-1 26H33', '#68727f', 2),
    finish: 'open',
  },
  tree: { thing: tree() },
});

/**
 * Read only when standing is called, by which time the module has loaded, so it may be declared
 * below its use. LYING is built during loading and could not use it from up there.
 */
const GOLD_KNOB = '#d0a848';

/**
 * Each takes the colour of its cloth, then that of its sign. Position is all that tells the altars
 * apart here, so a new order would swap their meaning.
 */
export const ALTARS = [
  altar('#8a8490', '#d8d4e0'),
  altar('#2c2434', '#e03a3a'),
  altar('#8a9098', '#f0f0f0'),
  altar('#f4f0e0', '#e8b030'),
  altar('#a81c2c', '#ffd040'),
];
