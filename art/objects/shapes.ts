import { GOLD, STEEL, WOOD } from '../drawing/materials';
import { INK } from '../drawing/relief';
import { bar, box, disc, dot, limb, line, moved, path, plain, scaled, turned } from '../drawing/strokes';
import { tone } from '../drawing/tone';

/** Things lie with their grip at the lower left; they are drawn upright and turned. */
const slanted = (shape: string, degrees = 45) => turned(shape, degrees);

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
  const bend = curve * 1.2;
  const hilt = 12.4 + reach / 2;
  const tip = hilt - reach;
  const edge = `M${16 - w} ${hilt}Q${16 - w + bend * 0.4} ${hilt - reach * 0.6} ${16 + bend - w * 0.4} ${tip + width * 0.8}L${16 + bend + w * 0.7} ${tip}Q${16 + w + bend * 1.2} ${hilt - reach * 0.5} ${16 + w} ${hilt}Z`;
  const marks = runes
    ? [0.25, 0.45, 0.65].map((at) => dot(16 + bend * at * 0.6, hilt - reach * at, 0.9, runes)).join('')
    : '';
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

export const spearHead = (colour = STEEL, wide = 2.6) =>
  path(`M16 -1.6L${16 + wide} 4.4L16 8.4L${16 - wide} 4.4Z`, colour);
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

export function potion(colour: string, shape: number, cork = '#a8744a'): string {
  const glass = '#dce8ee';
  const shine = `<ellipse cx="12.4" cy="20" rx="1.2" ry="2.6" fill="#ffffff" transform="rotate(20 12.4 20)"/>`;
  switch (shape % 4) {
    case 0:
      return (
        box(13.2, 5.6, 5.6, 9, glass, 0.8) +
        disc(16, 20.6, 8.6, colour) +
        `<ellipse cx="16" cy="16.4" rx="6" ry="1.5" fill="${tone(colour, 0.45)}"/>` +
        box(13.4, 3, 5.2, 3.6, cork, 0.8) +
        shine
      );
    case 1:
      return (
        path('M13.4 6H18.6V13L25.4 27Q25.6 29.4 23 29.4H9Q6.4 29.4 6.6 27L13.4 13Z', glass) +
        plain('M11.6 18H20.4L24.6 27Q24.6 28.6 23 28.6H9Q7.4 28.6 7.4 27Z', colour) +
        plain('M11.6 17.6H20.4L21 19H11Z', tone(colour, 0.45)) +
        box(13.2, 3.2, 5.6, 3.4, cork, 0.8) +
        shine
      );
    case 2:
      return (
        box(13.6, 4.8, 4.8, 8, glass, 0.8) +
        path('M9 12.6Q16 9.6 23 12.6V27Q23 29.4 20.6 29.4H11.4Q9 29.4 9 27Z', glass) +
        plain('M10 16H22V26.8Q22 28.4 20.4 28.4H11.6Q10 28.4 10 26.8Z', colour) +
        plain('M10 15.4H22V17H10Z', tone(colour, 0.45)) +
        box(13.2, 2.6, 5.6, 3.4, cork, 0.8) +
        shine
      );
    default:
      return (
        box(14, 4.6, 4, 9, glass, 0.8) +
        path('M16 11.6Q26.4 17 24 24Q21.6 29.6 16 29.6T8 24Q5.6 17 16 11.6Z', colour) +
        plain('M11.4 17Q16 18.8 20.6 17L19 14.6H13Z', tone(colour, 0.45)) +
        box(13.4, 2.6, 5.2, 3.2, cork, 0.8) +
        shine
      );
  }
}

export function scroll(seal: string, mark: number, paper = '#f0e4c0'): string {
  const signs = [
    'M13 13H19M13 16H19M13 19H17',
    'M16 12V20M13 15L16 12L19 15',
    'M13 12L19 20M19 12L13 20',
    'M13 16Q16 10 19 16T13 18',
    'M13.4 12.6H18.6V19.4H13.4Z',
    'M16 12L19.4 19H12.6Z',
  ];
  return (
    path('M8.6 7H23.4V25H8.6Z', paper) +
    path(
      'M6.4 4.4H25.6Q27.4 6.4 25.6 8.4H6.4Q4.6 6.4 6.4 4.4ZM6.4 23.6H25.6Q27.4 25.6 25.6 27.6H6.4Q4.6 25.6 6.4 23.6Z',
      tone(paper, -0.08),
    ) +
    line(signs[mark % signs.length], '#7a5a44', 1.1) +
    disc(21.4, 22.2, 2.6, seal) +
    dot(20.8, 21.6, 0.8, tone(seal, 0.5))
  );
}

export function book(cover: string, sign: number, pages = '#f2ead2'): string {
  const gold = tone(cover, 0.15) === '#ffffff' || cover === '#f4f4f4' ? '#c89a30' : '#f4d060';
  const signs = [
    dot(17, 13.4, 2.8, gold) + dot(17, 13.4, 1.4, cover),
    plain('M17 9L19.8 16.6H14.2Z', gold),
    line('M17 9V18M13.4 12H20.6', gold, 1.5),
    plain('M17 8.8L18.4 12H21.4L19 14L20 17.4L17 15.4L14 17.4L15 14L12.6 12H15.6Z', gold),
    plain('M17 9L20.4 13.4L17 17.8L13.6 13.4Z', gold),
    line('M13.6 10.4H20.4M13.6 13.4H20.4M13.6 16.4H18', gold, 1.1),
  ];
  return (
    path('M6 24Q6 20.6 9.4 20.6H26.4V28.4H9.4Q6 28.4 6 24Z', pages) +
    path('M6 25V6Q6 2.8 9.4 2.8H26.4V22H9.4Q6 22 6 25.2Z', cover) +
    line('M9.6 3.4V21.4', tone(cover, -0.35), 1) +
    signs[sign % signs.length] +
    line('M9 25.2H25.8', tone(pages, -0.3), 0.6)
  );
}

export function wand(colour: string, tip: number, gem: string): string {
  const ends = [
    disc(16, 5, 3, gem),
    path('M16 0.6L19 5L16 9.4L13 5Z', gem),
    path('M16 0L17.6 3.4L21 4L18.4 6.4L19 10L16 8.2L13 10L13.6 6.4L11 4L14.4 3.4Z', gem),
    box(13.4, 2.6, 5.2, 5.2, gem, 0.6),
    limb('M13 2.6Q13 7.6 16 7.6T19 2.6', gem, 1.5),
  ];
  return slanted(
    limb('M16 29V8', colour, 2.5) +
      line('M16 24H16M14.8 25.6H17.2M14.8 21.6H17.2', tone(colour, -0.4), 1) +
      ends[tip % ends.length],
  );
}

export function ring(band: string, stone: string | undefined, cut: number): string {
  const jewel = stone
    ? [
        path('M11.6 8.6L13.6 4.6H18.4L20.4 8.6L16 13.4Z', stone),
        disc(16, 8, 3.6, stone),
        box(12.6, 4.6, 6.8, 6.4, stone, 0.8),
        path('M16 3L20 8.4L16 13L12 8.4Z', stone),
      ][cut % 4] + dot(14.8, 7, 0.9, '#ffffff')
    : '';
  return (
    `<circle cx="16" cy="19.4" r="8.4" fill="none" stroke="${INK}" stroke-width="5.4"/><circle cx="16" cy="19.4" r="8.4" fill="none" stroke="${band}" stroke-width="3.7"/>` +
    jewel
  );
}

export function amulet(shape: string, colour: string, gem: string): string {
  return (
    line('M8 2.6Q7 12 13 17M24 2.6Q25 12 19 17', INK, 2.4) +
    line('M8 2.6Q7 12 13 17M24 2.6Q25 12 19 17', '#d8c890', 1.2) +
    path(shape, colour) +
    dot(16, 21, 2.2, gem) +
    dot(15.3, 20.3, 0.7, '#ffffff')
  );
}

export function gem(clear: string, cut = 0): string {
  // Facets need something to be lighter than.
  const colour = clear === '#fafafa' ? '#d4e2f4' : clear;
  const light = tone(colour, 0.45);
  const dark = tone(colour, -0.3);
  if (cut === 1)
    return (
      path('M9 5H23L28 12L22 27H10L4 12Z', colour) +
      plain('M9.4 5.6H22.6L19.4 11H12.6Z', light) +
      plain('M27.4 12.4L21.8 26.4L19.6 12Z', dark) +
      line('M4.6 12H27.4M12.6 11L10.6 26M19.4 11L21.6 26', tone(colour, -0.5), 0.6)
    );
  return (
    path('M9 8H23L28.6 14L16 28L3.4 14Z', colour) +
    plain('M9.4 8.6H22.6L20 14H12Z', light) +
    plain('M28 14.2L16.4 27L20 14.2Z', dark) +
    line('M4 14H28M12 14L16 27L20 14', tone(colour, -0.5), 0.6) +
    dot(12.6, 10.4, 0.9, '#ffffff')
  );
}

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
  return moved(one, 10.4, -1) + moved(one, -1.4, 3) + detail;
}
