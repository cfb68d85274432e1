/*
 * Offers building blocks for weapons, gems, stones, helmets and boots, each returning SVG markup.
 * Weapons are composed upright around x = 16 and turned as a whole at the end, so heads and blades
 * are given in upright coordinates. Parts joined later cover earlier ones, and the functions rely
 * on that to hide where pieces meet.
 */
import { GOLD, STEEL, WOOD } from '../drawing/materials';
import { bar, box, disc, dot, limb, line, moved, path, plain, scaled, turned } from '../drawing/strokes';
import { tone } from '../drawing/tone';

/** Things lie with their grip at the lower left; they are drawn upright and turned. */
const slanted = (shape: string) => turned(shape, 45);

export interface Blade {
  colour?: string;
  length?: number;
  width?: number;
  curve?: number;
  guard?: string;
  grip?: string;
  /** Signs along the blade. */
  runes?: string;
}

/**
 * With the default length of 18 the reach is 24.48, the hilt lies at y = 24.64 and the tip at
 * 0.16. Half the reach goes into the hilt, so a longer blade grows both ways from y = 12.4 and
 * stays centred.
 */
export function blade({
  colour = STEEL,
  length = 18,
  width = 3.4,
  curve = 0,
  guard = GOLD,
  grip = '#6a4028',
  runes,
}: Blade): string {
  // Drawn from corner to corner, so there is more room than the grid is wide.
  const reach = length * 1.36;
  const w = width * 0.56;
  // The sign of the curve chooses the side to which the blade bends, before it is turned.
  const bend = curve * 1.2;
  const hilt = 12.4 + reach / 2;
  const tip = hilt - reach;
  const shoulder = tip + width * 1.5;
  // A curve of 0 takes the straight outline, which narrows slightly up to the shoulder and then
  // runs to a point on the axis.
  const edge = curve
    ? `M${16 - w} ${hilt}Q${16 - w + bend * 0.4} ${hilt - reach * 0.6} ${16 + bend - w * 0.4} ${tip + width * 0.8}L${16 + bend + w * 0.7} ${tip}Q${16 + w + bend * 1.2} ${hilt - reach * 0.5} ${16 + w} ${hilt}Z`
    : `M${16 - w} ${hilt}L${16 - w * 0.85} ${shoulder}L16 ${tip}L${16 + w * 0.85} ${shoulder}L${16 + w} ${hilt}Z`;
  // Signs sit at 25, 45 and 65 per cent of the way to the tip, and move sideways with the bend so
  // that they stay on a curved blade.
  const marks = runes
    ? [0.25, 0.45, 0.65].map((at) => dot(16 + bend * at * 0.6, hilt - reach * at, 0.9, runes)).join('')
    : '';
  // The guard comes last to cover the foot of the blade. Its left edge and width both depend on
  // the blade's width, which keeps it centred on 16: a width of 3.4 gives 10.8 to 21.2.
  return slanted(
    limb(`M16 ${hilt}V${hilt + 5.6}`, grip, 2) +
      disc(16, hilt + 6.8, 1.6, guard) +
      path(edge, colour) +
      line(
        `M16 ${hilt - 1}Q16 ${hilt - reach * 0.5} ${16 + bend * 0.7} ${tip + 5}`,
        tone(colour, -0.3),
        0.7,
      ) +
      marks +
      box(14.2 - width, hilt - 0.9, width * 2 + 3.6, 2.1, guard, 0.9),
  );
}

/** A long shaft with something at its upper end; the head is drawn round (16, 6). */
export function polearm(head: string, shaft = WOOD, length = 24): string {
  return slanted(limb(`M16 ${5 + length}V6`, shaft, 1.7) + head);
}

/** A slim weapon has room to be longer. */
export const spear = (head: string, shaft = WOOD, length = 24) =>
  scaled(polearm(head, shaft, length), 1.15, 16, 16);

/**
 * The second number is half the width. The head ends at y = 8.4, below the shaft's upper end at 6,
 * and so covers it.
 */
export const spearHead = (colour = STEEL, wide = 2.6) =>
  path(`M16 -1.6L${16 + wide} 4.4L16 8.4L${16 - wide} 4.4Z`, colour);
/**
 * The size moves the cutting edge, while the side at the shaft stays at x = 15 from y = 2.4 to
 * 9.4; an axe of any size therefore fits the same shaft.
 */
export const axeHead = (colour = STEEL, size = 1) =>
  path(
    `M15 2.4Q${16 + 5 * size} ${1 - 2 * size} ${16 + 7 * size} ${1 - size}Q${16 + 8.6 * size} ${6} ${16 + 7 * size} ${11 + size}Q${16 + 4 * size} ${9.6} 15 9.4Z`,
    colour,
  );

export function arrow(colour: string, feathers: string, shaft = WOOD): string {
  const one =
    limb('M16 27V6', shaft, 1.3) +
    path('M16 1.4L19.4 7.4H12.6Z', colour) +
    path('M15.4 22L12 25V30L16 27.4L20 30V25L16.6 22Z', feathers);
  return slanted(scaled(one, 1.16, 16, 16));
}

export function gem(clear: string): string {
  // Facets need something to be lighter than.
  const colour = clear === '#fafafa' ? '#d4e2f4' : clear;
  const light = tone(colour, 0.45);
  const dark = tone(colour, -0.3);
  return (
    path('M9 8H23L28.6 14L16 28L3.4 14Z', colour) +
    plain('M9.4 8.6H22.6L20 14H12Z', light) +
    plain('M28 14.2L16.4 27L20 14.2Z', dark) +
    line('M4 14H28M12 14L16 27L20 14', tone(colour, -0.5), 0.6) +
    dot(12.6, 10.4, 0.9, '#ffffff')
  );
}

/**
 * Offsets are scaled from x = 16 and y = 27, so a smaller stone shrinks towards its base instead
 * of floating.
 */
export function stone(colour: string, size = 1): string {
  return (
    turned(
      path(
        `M${16 - 9 * size} ${27}Q${16 - 12 * size} ${27 - 8 * size} ${16 - 6 * size} ${27 - 13 * size}Q${16 + 2 * size} ${27 - 17 * size} ${16 + 9 * size} ${27 - 10 * size}Q${16 + 13 * size} ${27 - 3 * size} ${16 + 8 * size} 28Z`,
        colour,
      ),
      0,
    ) +
    plain(
      `M${16 - 5 * size} ${27 - 11 * size}Q${16} ${27 - 15 * size} ${16 + 5 * size} ${27 - 11 * size}Q${16} ${27 - 8 * size} ${16 - 5 * size} ${27 - 11 * size}Z`,
      tone(colour, 0.22),
    )
  );
}

/**
 * Whatever is on top is painted first, so that the shell covers its lower end.
 */
export function helmet(colour: string, top = ''): string {
  return (
    top +
    path('M5 21Q4 5.6 16 5.4T27 21L24 23.6H20.6V18H11.4V23.6H8Z', colour) +
    bar(15, 6.4, 2, 11, tone(colour, -0.25)) +
    line('M7 17.4H25', tone(colour, -0.4), 0.8)
  );
}

export function boots(colour: string, sole = '#3c2a20', detail = ''): string {
  const one =
    path('M4 5H12V17.6Q18 18.6 18 24H4Z', colour) +
    box(3.4, 23.4, 15.2, 2.8, sole, 0.9) +
    line('M4.6 8H11.4', tone(colour, 0.3), 1.3);
  // One boot is drawn twice: the right one first and higher, then the left one lower and in front.
  // The detail isn't moved with them, so it has to be given in the coordinates of the finished
  // pair.
  return moved(one, 10.4, -1) + moved(one, -1.4, 3) + detail;
}
