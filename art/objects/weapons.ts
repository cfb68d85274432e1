/*
 * Draws the weapons: a table, filled once on import, gives each name its finished drawing as a
 * string. An entry calls a maker such as `blade`, `spear` or `polearm`, asks `icon` for a named
 * picture in a colour, or adds up strokes given as SVG path data, and some do several of these.
 * The order of the sum is the order of painting, so a later part covers an earlier one. The
 * colours and `slant` are constants and have to stand above the table that uses them, while
 * `hilt`, `bow` and `grenade` are function declarations and may stand below it.
 */
import { icon } from '../drawing/icon';
import { GOLD, STEEL, WOOD } from '../drawing/materials';
import { INK } from '../drawing/relief';
import { bar, box, disc, dot, limb, line, path, plain, scaled, turned } from '../drawing/strokes';
import { arrow, axeHead, blade, polearm, spear, spearHead } from './shapes';

/**
 * Metal of the runed arrow, spear, dagger, short sword and broadsword, each with '#4aa858' as its
 * accent. The runed bow has no metal and passes its own green instead, so a change here leaves it
 * as it is.
 */
const ELVEN = '#a8d8b8';
/**
 * Metal of the crude arrow, spear, dagger and short sword. The two blades share the guard
 * '#4c4440', the arrow and the spear the wood '#6a4c34'.
 */
const CRUDE = '#7c7670';
/**
 * Ties together three entries whose names don't show it: the stout spear, the broad short sword
 * and the broad pick.
 */
const STOUT = '#a8a090';
/**
 * Metal of the silver weapons, from arrow to mace, mostly beside the pale blue '#8ab8f0'. The
 * silver bullet doesn't use it: it has two colours of its own, one for the case and one for the
 * tip.
 */
const SILVER = '#eef4fc';
/**
 * Metal of the black runed arrow, dagger and short sword. Both blades take the violet guard
 * '#9a58d8'; the black runed bow is coloured separately, through the arguments of `bow`.
 */
const DARK = '#6a6488';

/**
 * Lets a weapon be drawn upright along the line x = 16, with its point towards small y, and tilts
 * it afterwards. The crossbow bolt, for example, has its shaft at x = 16 from y = 24 to 9 and its
 * tip at y = 4. Parts that belong together are added first and turned as one, or turned by the
 * same 45 degrees, as the rapier's guard and the staff's bands are. Bars given to `icon` as paint
 * are turned as well, to lie along a handle that is already aslant in the picture.
 */
const slant = (shape: string) => turned(shape, 45);

/** By appearance where a weapon has one, else by name. */
export const WEAPON_LOOKS: Record<string, string> = {
  arrow: arrow(STEEL, '#d84a3c'),
  'runed arrow': arrow(ELVEN, '#4aa858'),
  'crude arrow': arrow(CRUDE, '#5c4a3c', '#6a4c34'),
  'silver arrow': arrow(SILVER, '#8ab8f0'),
  'bamboo arrow': arrow(STEEL, '#f0e8d0', '#d8c058'),
  'black runed arrow': arrow(DARK, '#48306a', '#3c2c34'),
  'crossbow bolt': slant(
    limb('M16 24V9', WOOD, 2.2) +
      path('M16 4L20 10H12Z', STEEL) +
      path('M15 20L11.6 24V27L16 24.6L20.4 27V24L17 20Z', '#b8b0a0'),
  ),
  dart: slant(
    limb('M16 22V4', STEEL, 1.3) +
      limb('M16 18V14', '#8a4a2c', 2.4) +
      path('M15 19L10.6 24V28L16 24L21.4 28V24L17 19Z', '#e8c040'),
  ),
  'throwing star': icon('shuriken', '#b8c0d0'),
  boomerang: icon('boomerang', '#c08a4c'),
  spear: spear(spearHead()),
  'runed spear': spear(spearHead(ELVEN, 2.2) + limb('M14 9.6H18', '#4aa858', 1), '#c8a46c'),
  'crude spear': spear(spearHead(CRUDE, 3.4), '#6a4c34'),
  'stout spear': spear(spearHead(STOUT, 3.8) + box(14, 8, 4, 2.6, GOLD), '#8a5a34', 20),
  'silver spear': spear(spearHead(SILVER), '#8a94a8'),
  'throwing spear': spear(
    spearHead(STEEL, 1.8) + limb('M14 12L16 13L14 15L16 16', '#e04a3c', 1),
    '#c89a60',
    26,
  ),
  trident: polearm(limb('M11.4 -0.4V5Q11.4 7.6 16 7.6T20.6 5V-0.4M16 -2V8', STEEL, 1.5)),
  dagger: blade({ length: 12, width: 3.4 }),
  'runed dagger': blade({ length: 12, width: 3, colour: ELVEN, guard: '#4aa858', curve: 1 }),
  'crude dagger': blade({ length: 11, width: 4, colour: CRUDE, guard: '#4c4440' }),
  'silver dagger': blade({ length: 12, width: 3.4, colour: SILVER, guard: '#8ab8f0' }),
  'black runed dagger': blade({ length: 12, width: 3, colour: DARK, guard: '#9a58d8', curve: 1 }),
  'great dagger': blade({ length: 16, width: 5, colour: '#5c5866', guard: '#8a34c0', runes: '#c070ff' }),
  athame: blade({ length: 12, width: 3.6, guard: '#8a3ac0', grip: '#1c1824', colour: '#d8d0e8' }),
  scalpel: icon('scalpel', '#dce4ec', { at: [5, 5, 22] }),
  knife: blade({ length: 11, width: 4, guard: '#8a5a34', curve: -1 }),
  stiletto: blade({ length: 14, width: 1.8, guard: '#b8b0a0', grip: '#2c2434' }),
  'worm tooth': icon('bone-knife', '#f4ecd4', { at: [5, 5, 22] }),
  crysknife: blade({ length: 14, width: 4, colour: '#f8f4e4', guard: '#58c8e8', curve: 2 }),
  axe: icon('hatchet', STEEL, { paint: slant(bar(13, 6, 3.6, 30, WOOD)) }),
  'double-headed axe': icon('battle-axe', STEEL, { paint: slant(bar(14.6, 4, 2.8, 30, WOOD)) }),
  'short sword': blade({ length: 14, width: 4 }),
  rapier:
    blade({ length: 20, width: 1.7, colour: '#d8dce8', guard: '#e8c040', grip: '#2c2434' }) +
    slant(limb('M11.6 25Q10.6 31.6 16 32', '#e8c040', 1)),
  'runed short sword': blade({ length: 14, width: 3.6, colour: ELVEN, guard: '#4aa858', curve: 1 }),
  'crude short sword': blade({ length: 13, width: 4.6, colour: CRUDE, guard: '#4c4440' }),
  'broad short sword': blade({ length: 13, width: 5.6, colour: STOUT }),
  'silver short sword': blade({ length: 14, width: 4, colour: SILVER, guard: '#8ab8f0' }),
  'black runed short sword': blade({ length: 14, width: 3.6, colour: DARK, guard: '#9a58d8', curve: 1 }),
  'curved sword': blade({ length: 19, width: 4.4, curve: 4 }),
  'silver saber': blade({ length: 19, width: 3.4, curve: 3, colour: SILVER, guard: '#8ab8f0' }),
  broadsword: blade({ length: 18, width: 6 }),
  'runed broadsword': blade({ length: 18, width: 5.4, colour: ELVEN, guard: '#4aa858', runes: '#2c7a48' }),
  'silver long sword': blade({ length: 20, width: 3.8, colour: SILVER, guard: '#8ab8f0' }),
  'long sword': blade({ length: 20, width: 3.8 }),
  'two-handed sword': blade({ length: 23, width: 5, guard: '#b04a3c' }),
  'samurai sword': blade({ length: 21, width: 2.4, curve: 2.4, guard: '#2c2434', grip: '#a83a34' }),
  'long samurai sword': blade({ length: 24, width: 3, curve: 3, guard: GOLD, grip: '#3a4ab0' }),
  'vulgar polearm': polearm(
    path('M16 -2L19 4L18.4 8H13.6L13 4Z', STEEL) +
      path('M13.6 8Q10 7 10.6 4.6L13.4 6ZM18.4 8Q22 7 21.4 4.6L18.6 6Z', STEEL),
  ),
  'hilted polearm': polearm(
    path('M16 -2L17.6 6H14.4Z', STEEL) + limb('M10.6 4Q12 8 16 8T21.4 4', STEEL, 1.4),
  ),
  'forked polearm': polearm(limb('M12 -1V5L16 9L20 5V-1', STEEL, 1.6)),
  'single-edged polearm': spear(path('M14.4 10Q13.4 2 17.6 -2Q21 4 17.6 10Z', STEEL)),
  lance: slant(
    limb('M16 30V24', WOOD, 2) +
      path('M16 -1L20 21H12Z', '#d8d0c0') +
      line('M14.4 9L18 12M13.6 14L18.8 17', '#d83a3a', 1.4) +
      box(11, 20.6, 10, 2, GOLD),
  ),
  'angled poleaxe': polearm(
    axeHead(STEEL, 0.8) + path('M16 -2.6L17.8 3H14.2Z', STEEL) + path('M15 4L10.6 6L15 8Z', STEEL),
  ),
  'long poleaxe': polearm(path('M15 -1Q22.6 1 21.4 7Q21.6 12 16 13.6L17 9.6Q18.6 6 15 3Z', STEEL)),
  'pole cleaver': polearm(path('M14.6 -1.6H20Q21 4 19.6 10.4H14.6Z', STEEL)),
  'broad pick': polearm(path('M7 8Q11 1 16 2H24V7H16Q11 6 7 8Z', STOUT)),
  'pole sickle': polearm(path('M14.6 10Q13.6 1 23.6 -1Q18.6 3 18.4 10Z', STEEL)),
  'pruning hook': polearm(
    path('M14.6 10V0Q19 -4 22.4 1.6Q18.6 0 18.2 4V10Z', STEEL) + path('M14.8 7L10.6 4L14.8 4.4Z', STEEL),
  ),
  'hooked polearm': polearm(
    path('M14.6 10V1L16 -2.6L17.4 1V10Z', STEEL) + limb('M17.4 4Q22.4 3 21.6 7.6', STEEL, 1.3),
  ),
  'pronged polearm': polearm(
    box(12, 2, 8, 4.6, STEEL) + path('M16 -3L17.4 2H14.6Z', STEEL) + path('M12 3L8 4.4L12 5.8Z', STEEL),
  ),
  'beaked polearm': polearm(path('M14 2H19L24.4 7.4L18 7H14Z', STEEL) + box(11, 2.6, 4, 3.8, STEEL)),
  mace: icon('flanged-mace', STEEL, { paint: slant(bar(13.6, 17, 4.8, 20, WOOD)) }),
  'silver mace': icon('flanged-mace', SILVER, { paint: slant(bar(13.6, 17, 4.8, 20, '#8ab8f0')) }),
  'morning star': icon('flail', '#b8bcc8', { paint: plain('M16 2H31V16L22 10Z', WOOD) }),
  'war hammer': icon('warhammer', STEEL, { paint: slant(bar(14, 14, 4, 20, WOOD)) }),
  'heavy hammer': icon('thor-hammer', '#9aa2b0', { paint: slant(bar(14, 14, 4, 20, WOOD)) }),
  club: icon('wood-club', '#a8743c'),
  'baseball bat': icon('baseball-bat', '#d0a060', { paint: slant(bar(13, 22, 6, 12, '#c83a34')) }),
  'fly swatter': slant(
    limb('M16 31V12', '#e8e8ec', 1.5) +
      box(10.4, -1, 11.2, 12.6, '#58c848', 1.4) +
      line('M13 0V10.6M16 0V10.6M19 0V10.6M11.4 2.4H20.6M11.4 5.4H20.6M11.4 8.4H20.6', '#2c7a28', 0.7),
  ),
  'rubber hose':
    limb('M6 26Q4 12 14 14T26 6', '#3c4450', 3) + line('M6.6 24Q5.4 13.4 14 15T25 7', '#6a7688', 0.9),
  staff: polearm('', '#b88a54', 28) + slant(box(14.4, 2, 3.2, 3, GOLD) + box(14.4, 27, 3.2, 3, GOLD)),
  'thonged club': icon('baton', '#b0804c', { at: [3, 3, 26] }),
  flail: icon('nunchaku', '#b8935c', { paint: bar(8, 1, 16, 8, STEEL) }),
  bullwhip: icon('whip', '#a86a3c'),
  torch: icon('primitive-torch', '#a8743c', { paint: plain('M12 1H31V17L22 14Z', '#ffa030') }),
  'wooden stake': slant(path('M13 28H19V12L16 3L13 12Z', '#b8844c')),
  // Switched off, they all look alike.
  lightsaber: slant(scaled(hilt(9.6), 1.3, 16, 16)),
  'double lightsaber': slant(hilt(2.6) + hilt(16.6)),
  bow: bow('#a8703c'),
  'runed bow': bow('#58a868', '#e8f0c0'),
  'crude bow': bow('#6c5a4c'),
  'long bow': bow('#d8b060', '#f4f0e4', 2),
  'black runed bow': bow('#5c4a80', '#c8a8f0'),
  sling: icon('sling', '#b88a54'),
  crossbow: icon('crossbow', '#a8703c', { paint: plain('M14 1H31V18Z', STEEL) }),
  pistol: icon('colt-m1911', '#8a94a4', { paint: plain('M20 14H31V31H20Z', '#7a5034') }),
  rifle: icon('lee-enfield', '#8a94a4', { paint: plain('M1 16H14V31H1Z', '#9a6238') }),
  shotgun: icon('sawed-off-shotgun', '#8a94a4', { paint: plain('M1 18H14V31H1Z', '#8a4a2c') }),
  'submachine gun': icon('mp5', '#78828e'),
  'heavy machine gun': icon('minigun', '#6c7684'),
  'assault rifle': icon('ak47', '#78828e', { paint: plain('M1 17H13V31H1Z', '#9a6238') }),
  'sniper rifle': icon('winchester-rifle', '#5c6674', { paint: plain('M1 16H12V31H1Z', '#6c4428') }),
  'auto shotgun': icon('spectre-m4', '#8a6a54'),
  'rocket launcher': icon('panzerfaust', '#6a8a4c'),
  'grenade launcher': icon('bolter-gun', '#7a9058'),
  bullet: slant(
    path('M13 27V12Q13 5 16 3Q19 5 19 12V27Z', '#d8a048') +
      plain('M13.6 12Q13.6 6 16 4Q18.4 6 18.4 12Z', '#b86a3c'),
  ),
  'silver bullet': slant(
    path('M13 27V12Q13 5 16 3Q19 5 19 12V27Z', '#b8c4d8') +
      plain('M13.6 12Q13.6 6 16 4Q18.4 6 18.4 12Z', '#f4f8ff'),
  ),
  'shotgun shell': slant(path('M12 26V8H20V26Z', '#d83a34') + box(11.4, 21.6, 9.2, 6, '#e8b848')),
  rocket: slant(
    path('M12.4 22L8 26V31L12.8 28.6ZM19.6 22L24 26V31L19.2 28.6Z', '#d83a34') +
      path('M12.4 29V9Q12.4 2.6 16 -1Q19.6 2.6 19.6 9V29Z', '#7a98c8') +
      plain('M12.8 8.6Q13 3 16 0Q19 3 19.2 8.6Z', '#d83a34') +
      line('M12.8 13H19.2M12.8 24H19.2', '#e8f0fc', 1.2),
  ),
  'frag grenade': grenade('#5a8a48'),
  'gas grenade': grenade('#e08a3c'),
  'red stick': slant(
    box(12.4, 8, 7.2, 20, '#d83a34', 1) +
      limb('M16 8Q16 4 19 3', '#f0e4c0', 1) +
      dot(19.6, 2.6, 1.6, '#ffd040') +
      line('M12.8 13H19.2M12.8 23H19.2', '#f4e4c0', 1),
  ),
  'generic weapon': icon('crossed-swords', STEEL),
};

/**
 * Every y is counted from `top`, the upper edge of the body, so one number moves the whole handle;
 * every part is centred on x = 16, as in 13.2 + 5.6 / 2. The cap begins 1.6 above `top` and is 2
 * high, which tucks 0.4 of it into the body and leaves no gap. A handle therefore reaches from
 * `top` - 1.6 to `top` + 12.6. The double one relies on this: `hilt(2.6)` ends at 15.2 and
 * `hilt(16.6)` begins at 15, so the two join with an overlap of 0.2.
 */
function hilt(top: number): string {
  return (
    box(13.2, top, 5.6, 12.6, '#a8b4c4', 1) +
    bar(13.6, top + 5.6, 4.8, 5, '#3c4450') +
    line(`M13.8 ${top + 7.2}H18.2M13.8 ${top + 9.2}H18.2`, '#8a94a4', 0.7) +
    box(14.2, top - 1.6, 3.6, 2, '#e0e8f0', 0.4) +
    dot(16, top + 3.4, 1, '#e03a34')
  );
}

/**
 * The string is drawn twice, 1.9 wide in ink and then 0.9 wide in its colour, which leaves a dark
 * edge of 0.5 on either side. The wood comes after it and covers its ends, since the string stops
 * 0.6 short of the tips. `reach` moves only the tips and the string with them: at 0 the wood runs
 * from y = 2 to 30, at 2 from 0 to 32, while the belly between 9 and 23 keeps its shape. There the
 * curve bulges to x = 20.5, so the grip at x = 20 has to come last to lie on it.
 */
function bow(wood: string, string = '#f0e8d4', reach = 0): string {
  return slant(
    line(`M13 ${2.6 - reach}V${29.4 + reach}`, INK, 1.9) +
      line(`M13 ${2.6 - reach}V${29.4 + reach}`, string, 0.9) +
      limb(`M13 ${2 - reach}Q14 6 18 9Q23 16 18 23Q14 26 13 ${30 + reach}`, wood, 2.2) +
      limb('M20 14V18', '#6a4028', 2.4),
  );
}

/**
 * Stands upright, without `slant`, and its two uses differ only in the colour of the body. The
 * pieces meet by their numbers: the cap spans x from 13 to 19 and ends at y = 10.4, just inside a
 * body that starts at 10; the lever leaves the cap's right edge at 19, and the ring, 2 in radius
 * around x = 11, touches its left edge at 13. The ink grooves keep 0.6 away from the sides at 9
 * and 23. If the body is reshaped, these all have to follow.
 */
function grenade(colour: string): string {
  return (
    path('M9 15Q9 10 16 10T23 15V23Q23 29 16 29T9 23Z', colour) +
    line('M16 11V28M9.6 16.6H22.4M9.6 22H22.4', INK, 0.7) +
    box(13, 6.4, 6, 4, '#b8b0a0') +
    limb('M19 7H23.6V14', '#b8b0a0', 1.1) +
    disc(11, 7, 2, GOLD)
  );
}
