/*
 * Draws what a figure holds and what it wears on its head, each kind by a small function in a
 * lookup table that returns SVG markup. The two exported functions pick the entry and work out the
 * shared anchors once, the weapon's upper end and the brow, so an entry just places shapes around
 * them. The key types are derived from the tables, and satisfies checks the entries while keeping
 * their literal keys, so a new entry at once becomes a legal value. Y grows downwards, so
 * subtracting moves a point up.
 */
import { GOLD, WOOD } from '../drawing/materials';
import { INK } from '../drawing/relief';
import { bar, box, disc, dot, limb, line, oval, path } from '../drawing/strokes';
import { tone } from '../drawing/tone';

/** Height of the hand, and of the weapon's upper end. */
type DrawWeapon = (held: { x: number; hand: number; top: number; colour: string }) => string;

/**
 * Leaves out top and measures from the hand alone, so the blade stays short: with the hand at 21.2
 * the point sits at 12.7, where a sword's reaches 6.2. It must stand above the table, which reads
 * it while loading.
 */
const blade: DrawWeapon = ({ x, hand, colour }) =>
  path(
    `M${x - 1.1} ${hand - 1.5}V${hand - 6}L${x} ${hand - 8.5}L${x + 1.1} ${hand - 6}V${hand - 1.5}Z`,
    colour,
  ) + box(x - 2, hand - 2, 4, 1.3, GOLD);

/** Upright in a hand. */
const WEAPONS = {
  // The guard is painted after the blade and spans hand - 2.6 to hand - 1, so it covers the
  // blade's flat lower end.
  sword: ({ x, hand, top, colour }) =>
    path(`M${x - 1.3} ${hand - 2}V${top + 2}L${x} ${top}L${x + 1.3} ${top + 2}V${hand - 2}Z`, colour) +
    box(x - 3, hand - 2.6, 6, 1.6, GOLD),
  katana: ({ x, hand, top, colour }) =>
    limb(`M${x} ${hand - 2}Q${x + 0.5} ${hand - 9} ${x + 2.4} ${top}`, colour, 1.3) +
    box(x - 1.8, hand - 2.6, 3.6, 1.2, INK),
  scimitar: ({ x, hand, top, colour }) =>
    path(
      `M${x - 1} ${hand - 2}Q${x - 1.6} ${hand - 8} ${x + 2.8} ${top + 1}Q${x + 3.4} ${hand - 6} ${x + 1.2} ${hand - 2}Z`,
      colour,
    ) + box(x - 2.4, hand - 2.6, 4.8, 1.4, GOLD),
  dagger: blade,
  scalpel: blade,
  axe: ({ x, hand, top, colour }) =>
    limb(`M${x} ${hand + 6}V${top + 1}`, WOOD, 1.2) +
    path(
      `M${x - 0.6} ${top + 1.6}Q${x + 3.5} ${top - 0.6} ${x + 4.2} ${top}Q${x + 5} ${top + 4} ${x + 4.2} ${top + 8}Q${x + 3} ${top + 7} ${x - 0.6} ${top + 6}Z`,
      colour,
    ),
  pick: ({ x, hand, top, colour }) =>
    limb(`M${x} ${hand + 6}V${top + 2}`, WOOD, 1.2) +
    limb(`M${x - 4.5} ${top + 4.5}Q${x} ${top} ${x + 4} ${top + 4.5}`, colour, 1.5),
  // The lower end is capped at 29.5 to keep it level with the feet. A hand at 21.2 would put it at
  // 31.2 and gets 29.5; a hand at 17.4 keeps 27.4.
  spear: ({ x, hand, top, colour }) =>
    limb(`M${x} ${Math.min(29.5, hand + 10)}V${top + 4}`, WOOD, 1.1) +
    path(`M${x} ${top - 0.4}L${x + 2} ${top + 3.4}L${x} ${top + 5.6}L${x - 2} ${top + 3.4}Z`, colour),
  trident: ({ x, hand, top, colour }) =>
    limb(`M${x} ${Math.min(29.5, hand + 10)}V${top + 5}`, WOOD, 1.1) +
    limb(`M${x - 2.8} ${top + 0.8}V${top + 4.4}H${x + 2.8}V${top + 0.8}M${x} ${top}V${top + 5}`, colour, 1),
  // Ignores the hand's height: the foot stays at 29.5 for every build, and the disc covers the
  // upper end of the shaft.
  staff: ({ x, top, colour }) => limb(`M${x} 29.5V${top + 3}`, WOOD, 1.2) + disc(x, top + 2, 2.1, colour),
  wand: ({ x, hand, colour }) =>
    limb(`M${x} ${hand}L${x + 2} ${hand - 6}`, WOOD, 1.1) + dot(x + 2.3, hand - 7.4, 1.7, colour),
  // Hangs below the hand and takes neither top nor colour, so a weapon colour has no effect on it.
  lamp: ({ x, hand }) =>
    box(x - 1.9, hand, 3.8, 4.6, '#ffd860', 1) + box(x - 1.4, hand - 1.4, 2.8, 1.4, WOOD),
  mace: ({ x, hand, top, colour }) =>
    limb(`M${x} ${hand + 3}V${top + 6}`, WOOD, 1.3) +
    disc(x, top + 4.4, 2.8, colour) +
    dot(x - 0.8, top + 3.6, 0.8, '#ffffff'),
  hammer: ({ x, hand, top, colour }) =>
    limb(`M${x} ${hand + 3}V${top + 5}`, WOOD, 1.3) + box(x - 3.2, top + 2, 6.4, 4, colour, 0.8),
  club: ({ x, hand, top, colour }) =>
    path(
      `M${x - 0.9} ${hand + 3}L${x - 2.2} ${top + 4}Q${x} ${top} ${x + 2.2} ${top + 4}L${x + 0.9} ${hand + 3}Z`,
      colour,
    ),
  // Heights are fixed numbers, not taken from hand or top. The blade sweeps 13 units to the left,
  // so from x 24.8 it reaches 11.8, across a head centred on 16; figure() therefore paints it
  // after the head.
  scythe: ({ x, colour }) =>
    limb(`M${x} 29.5V3`, WOOD, 1.2) +
    path(`M${x + 1.4} 1.4Q${x - 8} 0.6 ${x - 13} 7.6Q${x - 6} 4 ${x + 1} 5.4Z`, colour),
  whip: ({ x, hand, colour }) =>
    limb(`M${x} ${hand}Q${x + 3.6} ${hand - 6} ${x} ${hand - 8}T${x + 2} ${hand - 13}`, colour, 0.9),
  // The grip is the middle: stave and string reach 8.6 and 8.4 units both ways from the hand. The
  // control point at x + 5.4 pulls the stave out only as far as x + 2.
  bow: ({ x, hand, colour }) =>
    limb(`M${x - 1.4} ${hand - 8.6}Q${x + 5.4} ${hand} ${x - 1.4} ${hand + 8.6}`, colour, 1.3) +
    line(`M${x - 1.4} ${hand - 8.4}V${hand + 8.4}`, '#e8e0d0', 0.5),
  book: ({ x, hand, colour }) =>
    box(x - 2.6, hand - 2.4, 5.2, 6, colour, 0.4) + bar(x - 1.4, hand - 0.6, 2.8, 1, GOLD),
} satisfies Record<string, DrawWeapon>;
export type Weapon = keyof typeof WEAPONS;

/** What a weapon is made of when nobody says otherwise. */
export const WEAPON_COLOURS: Partial<Record<Weapon, string>> = { bow: '#a8743c', club: '#9a6a3c' };

export function drawWeapon(kind: Weapon, x: number, hand: number, colour: string): string {
  // Keeps the upper end from rising above 1.8, which matters for a hand higher than 16.8. Hands at
  // 21.2, 25.4 and 17.4 give 6.2, 10.4 and 2.4.
  return WEAPONS[kind]({ x, hand, top: Math.max(1.8, hand - 15), colour });
}

/** Middle and radius of the head, and the height of its brow. */
type DrawHat = (head: { x: number; y: number; r: number; brow: number; colour: string }) => string;

/**
 * Also the base of plume, horned and kabuto. The middle strip runs past the rim: with y 9.6 and r
 * 5.2 the brow is at 8.3 and the strip ends at 10.68, between the eyes.
 */
const helmet: DrawHat = ({ x, y, r, brow, colour }) =>
  path(
    `M${x - r - 0.3} ${brow + 1}Q${x - r - 0.4} ${y - r - 1.6} ${x} ${y - r - 1.6}T${x + r + 0.3} ${brow + 1}Z`,
    colour,
  ) + bar(x - 0.7, y - r - 0.8, 1.4, r * 0.9 + 2.4, tone(colour, -0.3));

const HATS = {
  helmet,
  plume: ({ x, y, r, brow, colour }) =>
    helmet({ x, y, r, brow, colour }) +
    path(
      `M${x - 1} ${y - r - 1}Q${x} ${y - r - 5} ${x + 6} ${y - r - 2.6}Q${x + 3} ${y - r - 1.4} ${x + 1} ${y - r - 0.6}Z`,
      '#d8402e',
    ),
  // The horns come first so that the helmet covers their roots.
  horned: ({ x, y, r, brow, colour }) =>
    path(
      `M${x - r} ${brow}Q${x - r - 4.4} ${brow - 2} ${x - r - 2.8} ${brow - 6.4}Q${x - r - 1} ${brow - 3.4} ${x - r + 1.4} ${brow - 3}Z`,
      '#ece2c8',
    ) +
    path(
      `M${x + r} ${brow}Q${x + r + 4.4} ${brow - 2} ${x + r + 2.8} ${brow - 6.4}Q${x + r + 1} ${brow - 3.4} ${x + r - 1.4} ${brow - 3}Z`,
      '#ece2c8',
    ) +
    helmet({ x, y, r, brow, colour }),
  kabuto: ({ x, y, r, brow, colour }) =>
    helmet({ x, y, r, brow, colour }) +
    path(
      `M${x - r - 1.6} ${brow + 2.6}L${x - r} ${brow - 1}H${x + r}L${x + r + 1.6} ${brow + 2.6}Q${x} ${brow} ${x - r - 1.6} ${brow + 2.6}Z`,
      colour,
    ) +
    limb(`M${x - 3.2} ${y - r - 3.6}Q${x} ${y - r + 1.6} ${x + 3.2} ${y - r - 3.6}`, GOLD, 1),
  // The outline runs over the top and back along a lower inner curve, which leaves the face open
  // although hats are painted after it.
  hood: ({ x, y, r, colour }) =>
    path(
      `M${x - r - 0.9} ${y + r * 0.8}Q${x - r - 1.8} ${y - r - 1.4} ${x} ${y - r - 2.4}Q${x + r + 1.8} ${y - r - 1.4} ${x + r + 0.9} ${y + r * 0.8}Q${x + r * 0.8} ${y - r * 0.55} ${x} ${y - r * 0.6}Q${x - r * 0.8} ${y - r * 0.55} ${x - r - 0.9} ${y + r * 0.8}Z`,
      colour,
    ),
  // The tip never rises above 1.4: a head at 9.6 with radius 5.2 would put it at -2.2, outside the
  // grid, while one at 14 leaves it at 2.2.
  wizard: ({ x, y, r, brow, colour }) =>
    path(
      `M${x - r * 0.85} ${brow}Q${x - 1} ${y - r - 3} ${x + 2.4} ${Math.max(1.4, y - r - 6.6)}Q${x + 2} ${y - r - 1.4} ${x + r * 0.85} ${brow}Z`,
      colour,
    ) +
    oval(x, brow, r + 2, 1.3, colour) +
    bar(x - r * 0.7, brow - 2.6, r * 1.4, 1, GOLD),
  wide: ({ x, y, r, brow, colour }) =>
    path(
      `M${x - r * 0.7} ${brow}V${y - r - 1}Q${x} ${y - r - 2.8} ${x + r * 0.7} ${y - r - 1}V${brow}Z`,
      colour,
    ) + oval(x, brow, r + 2.4, 1.3, colour),
  gnome: ({ x, y, r, brow, colour }) =>
    path(
      `M${x - r - 0.2} ${brow + 0.8}Q${x - r * 0.5} ${y - r - 3} ${x + 1.4} ${Math.max(1.4, y - r - 8)}Q${x + r * 0.6} ${y - r - 3} ${x + r + 0.2} ${brow + 0.8}Q${x} ${brow - 1} ${x - r - 0.2} ${brow + 0.8}Z`,
      colour,
    ),
  crown: ({ x, y, r, brow, colour }) =>
    path(
      `M${x - r * 0.9} ${brow - 0.4}L${x - r} ${y - r - 3}L${x - r * 0.45} ${y - r - 0.8}L${x} ${y - r - 3.8}L${x + r * 0.45} ${y - r - 0.8}L${x + r} ${y - r - 3}L${x + r * 0.9} ${brow - 0.4}Z`,
      colour,
    ) + dot(x, brow - 2, 0.9, '#d83a3a'),
  cap: ({ x, y, r, brow, colour }) =>
    path(
      `M${x - r - 0.2} ${brow}Q${x - r} ${y - r - 1.8} ${x} ${y - r - 1.4}T${x + r + 0.2} ${brow}Z`,
      colour,
    ),
  police: ({ x, y, r, brow, colour }) =>
    path(
      `M${x - r - 0.4} ${y - r - 0.6}Q${x} ${y - r - 5} ${x + r + 0.4} ${y - r - 0.6}L${x + r * 0.85} ${brow}H${x - r * 0.85}Z`,
      colour,
    ) + dot(x, y - r - 0.8, 1, GOLD),
  turban: ({ x, y, r, brow, colour }) =>
    path(
      `M${x - r - 0.6} ${brow + 0.4}Q${x - r - 1.4} ${y - r - 3} ${x} ${y - r - 3}T${x + r + 0.6} ${brow + 0.4}Q${x} ${brow - 1.8} ${x - r - 0.6} ${brow + 0.4}Z`,
      colour,
    ) + dot(x, y - r - 0.6, 1, '#d83a3a'),
  mitre: ({ x, y, r, brow, colour }) =>
    path(
      `M${x - r * 0.8} ${brow}L${x - r * 0.9} ${y - r - 2}L${x} ${Math.max(1.4, y - r - 5.6)}L${x + r * 0.9} ${y - r - 2}L${x + r * 0.8} ${brow}Z`,
      colour,
    ) + bar(x - 0.5, y - r - 3.6, 1, 5, GOLD),
  // The limit on the upper edge moves the box without shortening it. For y 9.6 and r 5.2 it drops
  // from -0.2 to 1.4 and ends at 9, still behind the brim, which spans 7.2 to 9.4.
  tall: ({ x, y, r, brow, colour }) =>
    box(x - r * 0.7, Math.max(1.4, y - r - 4.6), r * 1.4, 5 + r * 0.5, colour, 0.4) +
    oval(x, brow, r + 1.4, 1.1, colour) +
    bar(x - r * 0.6, brow - 2.4, r * 1.2, 1.1, GOLD),
  nurse: ({ x, y, r, brow }) =>
    path(
      `M${x - r * 0.8} ${brow - 0.6}L${x - r * 0.95} ${y - r - 2.2}H${x + r * 0.95}L${x + r * 0.8} ${brow - 0.6}Z`,
      '#f4f4f4',
    ) +
    bar(x - 0.5, y - r - 1.6, 1, 3, '#d83a3a') +
    bar(x - 1.5, y - r - 0.6, 3, 1, '#d83a3a'),
  headband: ({ x, r, brow, colour }) =>
    bar(x - r, brow - 1.6, r * 2, 1.7, colour) +
    limb(`M${x + r - 0.4} ${brow - 0.6}L${x + r + 2.4} ${brow + 1.6}`, colour, 0.9),
  // Two rings on the same ellipse: the ink one is 1 unit wider, so 0.5 shows on either side of the
  // yellow, and fill none keeps the middle open. The hat colour is not used.
  halo: ({ x, y, r }) =>
    `<ellipse cx="${x}" cy="${y - r - 2.4}" rx="${r * 0.9}" ry="1.5" fill="none" stroke="${INK}" stroke-width="2.2"/><ellipse cx="${x}" cy="${y - r - 2.4}" rx="${r * 0.9}" ry="1.5" fill="none" stroke="#ffe27a" stroke-width="1.2"/>`,
} satisfies Record<string, DrawHat>;
export type Hat = keyof typeof HATS;

export function drawHat(kind: Hat, x: number, y: number, r: number, colour: string): string {
  // The brow lies a quarter of the radius above the middle of the head: 9.6 - 5.2 * 0.25 = 8.3.
  return HATS[kind]({ x, y, r, brow: y - r * 0.25, colour });
}
