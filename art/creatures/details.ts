import { icon } from '../drawing/icon';
import { INK } from '../drawing/relief';
import { bar, disc, dot, limb, line, oval, path, plain, scaled } from '../drawing/strokes';
import { beast } from './beast';
import { figure } from './figure';
import * as c from './shapes';
import { SKINS } from './species';

const WINGS = '#dff0f4';
const CROWN = path('M22 9L21.4 3L24 5.6L26 2.4L27.6 5.8L30.6 4L29 10Z', '#ffd040');

const ant = (colour: string, abdomen = colour) =>
  icon('ant', colour, { paint: plain('M11 19H21V31H11Z', abdomen) });
const bee = (body: string, wings: string, stripes: string, at?: readonly [number, number, number]) =>
  icon('bee', body, {
    at,
    paint: plain('M1 1H16V14H1Z', wings) + line('M10 19L15 27M14 16.6L19 25M6.6 22L10 29', stripes, 1.9),
  });
const ray = (colour: string, eyes: string) =>
  icon('manta-ray', colour, { paint: dot(20, 11, 1.2, eyes) + dot(23, 14, 1.2, eyes) });
const frog = (colour: string, size: number) =>
  icon('frog', colour, {
    at: [16 - size / 2, 29.6 - size, size],
    paint: plain('M10 20H22V31H10Z', '#e8f0a0'),
  });
const stalks = (colour: string) =>
  limb('M9 8L5 3M13 5L12 1.8M19 5L20 1.8M23 8L27 3M6 13L2.4 10M26 13L29.6 10', colour, 1.2) +
  [
    [5, 3],
    [12, 2],
    [20, 2],
    [27, 3],
    [2.6, 10],
    [29.4, 10],
  ]
    .map(([x, y]) => disc(x, y, 1.4, '#ffffff'))
    .join('');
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
  werewolf: icon('werewolf', '#b0683a', { paint: dot(22, 7, 1, '#ffe040') }),
  'displacer beast':
    limb('M17 15Q18 6 25 5M20 15Q24 9 29 10', '#5a4ca0', 1.7) +
    disc(25.6, 4.8, 1.9, '#8a78d8') +
    disc(29, 10, 1.8, '#8a78d8') +
    beast({ coat: '#4a3e88', head: 'cat', eyes: '#70ff70', bulk: 1.1 }),
  'cave spider': icon('spider-alt', '#9aa0a8', { at: [6.4, 10, 19.4] }),
  centipede: icon('centipede', '#e0c030', { paint: plain('M1 1H16V31H1Z', '#c87a24') }),
  'giant centipede': icon('centipede', '#c83a2c', { paint: plain('M1 1H16V31H1Z', '#701c24') }),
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
  'giant louse': icon('mite', '#c8c0a8', { at: [6, 9, 20] }),
  'giant flea': icon('mite-alt', '#a8683c', { at: [6, 9, 20] }),
  'snow ant': ant('#eef6fc', '#a8d0ec'),
  'giant tick': icon('ladybug', '#8a2c34', { at: [5, 6, 22] }),
  'tiger beetle': icon('scarab-beetle', '#f09028', {
    paint: line('M8 15H24M8 20H24M8 25H24', '#2c1c18', 1.9),
  }),
  'spitting beetle': icon('scarab-beetle', '#58a83c', { paint: plain('M8 1H24V11H8Z', '#c8e048') }),
  'tsetse fly': icon('fly', '#5c5468', {
    paint: plain('M1 13H12V31H1ZM20 13H31V31H20Z', WINGS),
    at: [4, 4, 24],
  }),
  'migo drone': icon('alien-bug', '#d088c8', { at: [3, 3, 26] }),
  'migo warrior': icon('alien-bug', '#a83ab0', { paint: bar(1, 20, 30, 12, '#5c1c68') }),
  'migo queen':
    icon('alien-bug', '#f070e8', { at: [2, 4, 26], paint: bar(1, 20, 30, 12, '#a83ab0') }) + CROWN,
  Cerberus:
    icon('wolf-head', '#c83a24', { at: [0.6, 1, 18], paint: dot(8, 8, 1, '#ffe050') }) +
    icon('wolf-head', '#a82c1c', { at: [13, 1, 18], mirror: true }) +
    icon('wolf-head', '#e04a2c', { at: [6.6, 11, 20] }),
  'doormat mimic':
    path('M2 19L9 12H29L24 26H4Z', '#d8843c') +
    line('M6.6 20.6L10.6 14.6H25.6L22 23.4', '#8a4a1c', 1.2) +
    c.eyes(16, 17, 7, '#ffe050') +
    plain('M11 21l1.2 3 1.2-3zM15 21l1.2 3 1.2-3zM19 21l1.2 3 1.2-3z', '#ffffff'),
  'recluse spider': icon('long-legged-spider', '#a8703c', { at: [4, 4, 24] }),
  'jumping spider': icon('spider-face', '#5c5468', { at: [5, 7, 22], behind: bar(7, 12, 18, 7, '#70f0a0') }),
  'phase spider': icon('spider-alt', '#c070f8', { paint: dot(16, 11, 3, '#f0d8ff') }),
  'carrion crawler': icon('centipede', '#78c048', { paint: plain('M1 1H16V31H1Z', '#d8e8a0') }),
  werespider: icon('masked-spider', '#5c3c70', { paint: dot(16, 20, 5.4, '#c88ad8') }),
  Shelob: icon('angular-spider', '#4c4658', { behind: bar(12, 18, 8, 6, '#ff4030') }),
  cloaker: ray('#3c344c', '#ff4030'),
  stunner: ray('#e0c040', INK),
  'giant dragonfly': icon('dragonfly', '#48c878', { paint: plain('M1 1H31V12L16 16L1 12Z', '#d8f8f0') }),
  firefly: icon('flying-beetle', '#6a5444', { paint: plain('M10 20H22V31H10Z', '#ffe850'), at: [4, 4, 24] }),
  'lightning bug': icon('flying-beetle', '#3c58b8', {
    paint: plain('M10 20H22V31H10Z', '#d8f4ff'),
    at: [4, 4, 24],
  }),
  'spark bug': icon('spotted-bug', '#50d0f0', { at: [6, 9, 20], paint: dot(16, 19, 2.4, '#ffffff') }),
  'magma elemental': icon('rock-golem', '#5c2c28', { behind: bar(6, 6, 20, 22, '#ff7a24') }),
  'rot beetle': icon('scarab-beetle', '#7c8a3c', { paint: plain('M8 12H24V31H8Z', '#5c5430') }),
  'elder xorn': xorn('#e0803c', '#a85420', '#70f0ff'),
  'poison frog': frog('#48e058', 17),
  'giant toad': frog('#a87840', 26),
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
  'vampire raven': path('M15 18Q16 6 29.6 5Q27 9 29.4 14Q25 13 22.6 19Q19 17 17 21Z', '#8a2c48'),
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
  'static blob': limb('M6 12L9 14L7 16.4M25 11L23 14L26 16', '#ffe85a', 1),
  'rabid dog': dot(4, 21, 1.3, '#ffffff') + dot(5.4, 23, 0.9, '#ffffff'),
  'blinking eye': path('M5.4 13Q8 3.4 16 3.4T26.6 13Q16 16 5.4 13Z', '#d8a078'),
  'glowing eye': dot(16, 16, 5, '#58a020') + dot(16, 16, 2.4, INK),
  gauth: stalks('#b07848'),
  beholder:
    stalks('#a85a7a') +
    path('M9 20.6Q16 24.6 23 20.6Q16 27.6 9 20.6Z', '#4c0e20') +
    plain('M11 21.6l1 2 1-1.4zM15 22.4l1 2 1-2zM19 22.2l1 1.4 1-2z', '#ffffff'),
  kamadan: limb('M12 12Q13 5 18 5M15 13Q17 8 22 8', '#58a83c', 1.5),
  'spined imp': path('M7 16L3.6 13L8 14ZM25 16L28.4 13L24 14Z', '#ffe8b8'),
  'treasure mimic': dot(6, 28, 1.4, '#ffe050') + dot(26, 28.6, 1.4, '#ffe050'),
  'woolly rhino': path('M3.6 19Q1.6 14 3 10.6L7 17Z', '#e8dcc0'),
  pegasus:
    path('M15 17Q16 4 29.6 3.4Q27.6 8 30 12Q24 13 20.6 19Z', '#ffffff') +
    line('M18 15Q21 8 27 6', '#a8b8d8', 0.9),
  'lightning vortex': limb('M7 20L10 22L8 25L11 28M25 19L22 22L25 24L22 28', '#ffffff', 1),
  'spectral vortex': c.eyes(16, 14, 7, '#e8ffd0'),
  'ooze vortex': disc(5.6, 25, 1.9, '#a8e058') + disc(26.4, 24, 2.3, '#a8e058'),
  lamassu: path('M15 18Q16 5 29.6 5Q28 10 30 14Q24 14 20.6 20Z', '#ffffff'),
  phoenix: path('M22 21L30.4 19L27 24L30 28L22 25Z', '#e03a1c'),
  'mud elemental': limb('M5 18Q1.6 13 5 9M27 18Q30.4 13 27 9', '#86603a', 3),
  'steam elemental': c.eyes(16, 16, 7, '#e05a3c', 1.3),
  'vorpal jabberwock':
    bar(3.4, 11, 1.6, 2.2, '#ffffff') + limb('M9 5Q5 3 6 1.8M12 5Q11.6 2 13.4 1.8', '#c83a90', 0.9),
  shoggoth:
    c.eyes(12, 19, 5, '#ffe050', 1.2) + c.eyes(21, 16, 4, '#ffe050', 1) + c.eyes(18, 25, 5, '#ffe050', 1.3),
  'giant shoggoth':
    c.eyes(11, 15, 5, '#ff5a4a', 1.3) +
    c.eyes(21, 11, 5, '#ff5a4a', 1.2) +
    c.eyes(16, 20, 5, '#ff5a4a', 1.5) +
    c.eyes(22, 25, 4, '#ff5a4a', 1.2),
  banshee: path('M9 13Q9 3 16.6 3.4T24 13Q26 18 25 22Q22 12 16.4 7.6Q10 12 8 21Q7 17 9 13Z', '#e8fff8'),
  spectre: limb('M10 24Q16 21 22 24', '#5c6a80', 1.3),
  'wax golem': path('M16 0.8Q18.4 3.4 16 5Q13.6 3.4 16 0.8Z', '#ffb030'),
  'ruby golem': line('M12 13L16 19M18.6 12.6L20.4 16', '#ffb0c0', 0.9),
  'diamond golem': line('M12 13L16 19L20 13M13 20L16 14L19 20', '#8ac8e8', 0.8),
  'spined devil': path(
    'M8 16L4 12.6L9 13.4ZM24 16L28 12.6L23 13.4ZM9 21L5 20L8.6 18.4ZM23 21L27 20L23.4 18.4ZM13 15L12 11.6L15 14ZM19 15L20 11.6L17 14Z',
    '#fff0c0',
  ),
};
