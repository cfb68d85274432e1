/*
 * Holds two tables of finished SVG markup keyed by creature name: whole pictures for creatures
 * with a drawing of their own, and extras to lay over a shape drawn from a row elsewhere. No name
 * stands in both. The strings are built once, when the module loads, so a lookup does no drawing,
 * and a name without an entry yields undefined at run time whatever the declared type says. Pieces
 * are joined with +, and SVG paints in that order: the displacer beast's body covers the limbs put
 * before it, while the marilith's figure lands on top of the path before it.
 */
import { icon } from '../drawing/icon';
import { INK } from '../drawing/relief';
import { bar, disc, dot, limb, line, oval, path, plain, scaled } from '../drawing/strokes';
import { beast } from './beast';
import { figure } from './figure';
import { ant, bee, CROWN, WINGS } from './insects';
import * as c from './shapes';
import { SKINS } from './species';

/**
 * The two eyes go in as one string through the icon's paint option, 3 units apart both across and
 * down, at (20, 11) and (23, 14), so they slant instead of lying level. The positions are fixed
 * numbers, so another icon would need new ones. This arrow and the next must stay above the
 * tables: a const arrow function cannot be used before its declaration has run, and the table
 * calls both while the module loads, so moving them below it would throw a ReferenceError.
 */
const ray = (colour: string, eyes: string) =>
  icon('manta-ray', colour, { paint: dot(20, 11, 1.2, eyes) + dot(23, 14, 1.2, eyes) });
/**
 * Painted from back to front: body, limbs, mouth, teeth, eyes. The body's outline mirrors about x
 * 16 (5 pairs with 27, 3 with 29), as do the two raised arms, so a change on one side needs its
 * twin on the other. The third limb runs down the middle to y 28, half a unit above the body's
 * lower edge there. The mouth must precede the teeth, since its dark oval, y 6.8 to 12, would
 * otherwise hide them. Both eyes calls centre on x 16 and differ mainly in the third argument, 9
 * against 0.01.
 */
const xorn = (colour: string, arms: string, eyes: string) =>
  path('M5 29Q3 14 10 9Q16 5 22 9Q29 14 27 29Q22 27 19.6 30Q16 27 12.4 30Q10 27 5 29Z', colour) +
  limb('M8 17Q2.6 15 2.6 9.4M24 17Q29.4 15 29.4 9.4M16 24V28', arms, 2.4) +
  oval(16, 9.4, 4.4, 2.6, '#4a1018') +
  plain('M12.6 8.6l1.2 2.4 1-2.8zM15.4 7.6l0.9 2.6 0.9-2.6zM17.8 8.2l1 2.8 1.2-2.4z', '#fff8e6') +
  c.eyes(16, 17.4, 9, eyes, 1.4) +
  c.eyes(16, 18, 0.01, eyes, 1.4);

/** Creatures that no row of the tables can describe. */
export const OWN_SHAPES: Record<string, string> = {
  'giant ant': ant('#9a5a34'),
  'killer bee': bee('#f4c830', WINGS, '#2a1c1c', [3, 3, 26]),
  'soldier ant': ant('#4a62c8', '#35459a'),
  'fire ant': ant('#e03a24', '#ff9a2c'),
  'giant beetle': icon('scarab-beetle', '#3c4a58', { paint: plain('M8 12H24V31H8Z', '#2a6a6e') }),
  'queen bee': bee('#e07ad0', '#f4e8ff', '#5a1c5a') + CROWN,
  'displacer beast':
    limb('M17 15Q18 6 25 5M20 15Q24 9 29 10', '#5a4ca0', 1.7) +
    disc(25.6, 4.8, 1.9, '#8a78d8') +
    disc(29, 10, 1.8, '#8a78d8') +
    beast({ coat: '#4a3e88', head: 'cat', eyes: '#70ff70', bulk: 1.1 }),
  'cave spider': icon('spider-alt', '#9aa0a8', { at: [6.4, 10, 19.4] }),
  centipede: icon('centipede', '#e0c030', { paint: plain('M1 1H16V31H1Z', '#c87a24') }),
  'giant spider': icon('masked-spider', '#b040c8', { paint: dot(16, 20, 5.4, '#e0303a') }),
  scorpion: icon('scorpion', '#d8402c', { paint: plain('M1 1H31V10H1Z', '#8a1c24') }),
  'lurker above': ray('#8a929c', '#ffe050'),
  trapper:
    path('M2 24Q6 8 16 8T30 24Q27 30 22 27Q19 30.4 16 28Q13 30.4 10 27Q5 30 2 24Z', '#3a8a4a') +
    plain('M8 21Q16 13.4 24 21Q16 27 8 21Z', '#5a0e1c') +
    plain('M9.6 20l1.4 3 1.6-4zM14 17.6l1.8 4 1.8-4zM19.6 19l1.4 4 1.6-3z', '#fff8e6') +
    c.eyes(16, 13, 7, '#ffe050'),
  'grid bug': icon('spotted-bug', '#d850e0', { at: [6, 9, 20], paint: dot(16, 19, 2.4, '#70f0ff') }),
  xan: icon('wasp-sting', '#e0402c', { paint: plain('M1 1H18V14H1Z', '#ffe0d0') }),
  lichen: icon('algae', '#d8ecb8', { paint: plain('M1 18H31V31H1Z', '#8ab86a') }),
  xorn: xorn('#a8753e', '#8a5a2c', '#ffe050'),
  kraken: icon('giant-squid', '#d84038', { paint: plain('M1 1H31V12H1Z', '#a0242c') }),
  gecko: icon('gecko', '#40c8c0', { paint: dot(10, 8, 1, INK), at: [5, 7, 22] }),
  lizard: icon('gecko', '#48c840', { paint: plain('M14 10L20 16L14 22Z', '#a8f060') }),
  'long worm tail':
    limb('M2 22Q10 10 16 17T30 12', '#d89868', 5) +
    line('M8 14.6L9.6 19M14 13.6L12.8 18.4M19.4 16.4L18.4 21M25 14L25.8 18.8', '#9a6844', 1),
  Scorpius: icon('scorpion', '#9038d0', {
    paint: plain('M1 1H31V11H1Z', '#e05ac0') + dot(12, 20, 1.2, '#ffe050'),
  }),
  'water elemental':
    path(
      'M3 29Q1 12 14 4Q25 0.6 29 9Q30 13.6 26 13Q25 9.6 21.6 11.4Q22 17 28.4 22L29.4 29Q16 31 3 29Z',
      '#3a86e8',
    ) +
    line('M7 25Q6.6 15 14.6 9M12 27Q12 20 16 15', '#a8dcff', 1.2) +
    c.eyes(15, 19, 6, '#ffffff', 1.3),
  'iron golem': icon('robot-golem', '#5c8aa8', { behind: bar(13, 3, 6, 5, '#ff5a30') }),
  marilith:
    path('M8 20Q4 29 14 29.4T28 26Q30 22 27 19.6Q26 25 20 24.4T22 18H10Z', '#c0304a') +
    scaled(
      figure({
        skin: SKINS.pale,
        clothes: '#d8a030',
        outfit: 'tunic',
        legs: '#c0304a',
        boots: '#c0304a',
        hair: '#3c1420',
        hairStyle: 'long',
        weapon: 'scimitar',
        shield: '#8a1c34',
      }),
      0.82,
      16,
      4,
    ),
  djinni:
    path('M12 18Q6 24 13 26T12 30.4Q22 30 20 25T22 17Z', '#48b8e0') +
    scaled(
      figure({
        skin: '#48b8e0',
        clothes: '#e0b030',
        outfit: 'tunic',
        legs: '#48b8e0',
        boots: '#48b8e0',
        hat: 'turban',
        hatColour: '#f4f4f4',
        beard: '#1c2440',
      }),
      0.8,
      16,
      3,
    ),
};

/** What is drawn over a row's shape. */
export const DETAILS: Record<string, string> = {
  'ochre jelly': c.eyes(16, 20, 6, INK, 1.2),
  'fog cloud': c.eyes(16, 16, 7, INK, 1.3),
  'energy vortex': limb('M7 20L10 22L8 25L11 28M25 19L22 22L25 24L22 28', '#ffe85a', 1),
  'ice vortex': path('M5 21L7.4 25L5 29L2.6 25ZM27 20L29.4 24L27 28L24.6 24Z', '#e8fcff'),
  'steam vortex':
    disc(5.6, 24, 2.4, '#ffffff') + disc(26, 25.4, 2.8, '#ffffff') + disc(27, 20.4, 1.8, '#ffffff'),
  'fire vortex': path(
    'M2.6 27Q1.6 22 5.6 19Q8.6 23 7.4 27ZM24.4 27Q23.4 22 27 18.6Q30.4 23 29.4 27Z',
    '#ffc030',
  ),
  couatl:
    path('M17 17Q18 3 29 2.4Q27 6 30.4 9Q27 11 28.4 15Q22 14.6 17 17Z', '#f4f0e4') +
    line('M19 14.6Q22 7 28 4', '#e04a7a', 1),
  'ki-rin': path('M15 16Q17 4 29.6 4Q28 9 30 13Q24 13 20.6 18Z', '#ffffff'),
  'vampire bat': disc(16, 24.4, 1.5, '#e01c28'),
  jabberwock: bar(3.4, 11, 1.6, 2.2, '#ffffff') + limb('M9 5Q5 3 6 1.8M12 5Q11.6 2 13.4 1.8', '#e07a2c', 0.9),
  'rust monster': limb('M6.6 18Q4 12 2.6 12M9 17Q8 10 10.4 9', '#e0a060', 1),
  'electric eel': limb('M10 6L13 8.6L10.6 11M23 21L26 23L23.4 26.6M13 28L16 29.6', '#ffe85a', 1),
  salamander: path('M20 12Q18 6 23 3Q23 7 26 8Q30 12 26 17Q22 18 20 12Z', '#ffb030'),
  'Chromatic Dragon':
    plain('M14 17Q20 15 24 19Q20 22 15 21Z', '#48c050') + line('M17 16L23 4', '#b050e0', 1.8),
  'air elemental': c.eyes(15, 9, 7, INK, 1.3),
  'fire elemental': c.elementalFace(19, '#5a1010'),
  wraith: path('M9 13Q9 3 16.6 3.4T24 13Q20 7.4 16.4 7.6T9 13Z', '#302a38'),
  'paper golem': line('M12 14H20M12 16.4H20M12 18.8H18', '#8aa0c8', 0.6),
  'wood golem': line('M13 13V20M16 13.4V20M19 13V20', '#6c4424', 0.7),
  'flesh golem': line('M12 14L19 17M14.4 13.6L13.4 16M17 14.8L16 17.2', '#7a2c34', 0.7),
  'glass golem': line('M12 13L16 19M18.6 12.6L20.4 16', '#ffffff', 0.9),
  Medusa: limb(
    'M11.6 7Q6 8 6.4 3.6M13 5.4Q9.4 1.6 12 1.6M16 4.8Q17.6 1.8 15.6 1.4M19 5.4Q23 1.4 20.6 1.6M20.6 7Q26 8 25.6 3.6M10.8 10Q5 13 4.6 9',
    '#4ac050',
    1.5,
  ),
  'barbed devil': path(
    'M8 16L5 13.4L9 13.8ZM24 16L27 13.4L23 13.8ZM9 21L5.6 20L8.6 18.4ZM23 21L26.4 20L23.4 18.4Z',
    '#ffe0a0',
  ),
  Juiblex: dot(10, 24, 1.6, '#a8f070') + dot(22, 22, 1.9, '#a8f070'),
  tourist: bar(12.6, 18, 6.4, 3.8, '#3c3c48') + dot(15.8, 19.9, 1.3, '#a8d8f0'),
  Ixoth: path('M10 5L12.6 0.8L13.4 3.4L15.6 2L14.6 5.6Z', '#ffd040'),
};
