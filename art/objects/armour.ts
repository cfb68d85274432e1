/*
 * Draws things to wear as strings of SVG and collects them in one table, keyed by what the object
 * looks like. Some helpers give a basic shape in one colour, others a pattern of lines to lay on
 * such a shape. Shapes take a `detail`, a string of further strokes that is joined on after the
 * body and is therefore painted over it. Looks without a helper are put together from bare strokes
 * or from a ready `icon`, often with parts painted in a second colour. The table is filled while
 * the module loads, so the helpers have to stand above it.
 */
import { icon } from '../drawing/icon';
import { GOLD, STEEL } from '../drawing/materials';
import { INK } from '../drawing/relief';
import { bar, box, disc, dot, limb, line, path, plain, scaled } from '../drawing/strokes';
import { tone } from '../drawing/tone';
import * as i from './shapes';

/**
 * The detail is added as it stands, without clipping, so its strokes have to keep to the shirt by
 * themselves. Below the sleeves the body spans columns 9 to 23 and ends at row 28.6.
 */
const shirt = (colour: string, detail = '') =>
  path('M11 4Q16 8 21 4L29.4 9L26 16L23 14.6V28.6H9V14.6L6 16L2.6 9Z', colour) + detail;
/**
 * The seam down column 16 is painted before the detail, so a detail that crosses the middle covers
 * it, as the diamond on the elven mithril-coat does. A detail that should leave the seam visible
 * has to stay clear of that column.
 */
export const suit = (colour: string, detail = '') =>
  path(
    'M10 3.6Q16 8 22 3.6L28.6 8.6L26.4 14.6L23.4 13.4L24.6 28.6Q16 30.6 7.4 28.6L8.6 13.4L5.6 14.6L3.4 8.6Z',
    colour,
  ) +
  line('M16 7V28', tone(colour, -0.4), 0.9) +
  detail;
/**
 * Four rows lie 4.2 apart, at 13, 17.2, 21.4 and 25.6. In a row the Q sets the first curve and
 * each T mirrors the control point before it, so the line swings down and up in turn. Every row
 * opens with its own M, which is why the rows can be joined without a separator and still not be
 * connected. The colour is used for the lines as given, unlike in `mail` and `bands`.
 */
export const scaleRows = (colour: string) =>
  line(
    Array.from(
      { length: 4 },
      (_, row) =>
        `M9 ${13 + row * 4.2}Q11 ${15.4 + row * 4.2} 12.6 ${13 + row * 4.2}T16 ${13 + row * 4.2}T19.6 ${13 + row * 4.2}T23 ${13 + row * 4.2}`,
    ).join(''),
    colour,
    1,
  );
/**
 * Expects the colour of the suit beneath, not that of the lines: the strokes get that colour toned
 * by -0.45. Callers therefore pass the same value twice, as in `suit('#9aa2ae', mail('#9aa2ae'))`,
 * and have to change both together to keep the links matched to the metal.
 */
const mail = (colour: string) =>
  line(
    'M10 12H22M9.6 15H22.4M9.6 18H22.4M9.4 21H22.6M9.2 24H22.8M12 10V27M14.6 10V28M17.4 10V28M20 10V27',
    tone(colour, -0.45),
    0.8,
  );
/**
 * The lines grow longer on the way down, from 9 to 23 at row 12.6 to 8 to 24 at row 25.6, because
 * the suit widens towards its hem. As with `mail`, the colour is that of the suit.
 */
const bands = (colour: string) =>
  line('M9 12.6H23M8.8 17H23.2M8.4 21.4H23.6M8 25.6H24', tone(colour, -0.45), 1);
/**
 * The clasp comes last so that it stays on top of any detail: it reaches down to row 8.3, over the
 * tip of the opera cloak's lining, which starts at 8. To change only the clasp, pass an empty
 * detail before it, as the faded pall does.
 */
const cloak = (colour: string, detail = '', clasp = GOLD) =>
  path('M10.6 3.6Q16 7 21.4 3.6Q26 8 28.6 28Q22 30.6 16 28.6Q10 30.6 3.4 28Q6 8 10.6 3.6Z', colour) +
  line('M11.6 9L9 27M20.4 9L23 27M16 8V28', tone(colour, -0.35), 0.9) +
  detail +
  dot(16, 6.6, 1.7, clasp);
/** Loose scales. */
export const dragonHide = (colour: string) =>
  path('M16 2.6L21 8L29 7L26 15L29.4 23L21.6 23L16 29.6L10.4 23L2.6 23L6 15L3 7L11 8Z', colour) +
  line(
    'M9 12Q11 14 13 12T17 12T21 12T24 12M8 17Q10 19 12 17T16 17T20 17T24 17M11 22Q13 24 15 22T19 22T21 22',
    tone(colour, -0.4),
    1,
  );
/**
 * The detail goes between the rim line and the boss, so lines may run straight through the middle
 * and the boss hides where they cross. The red-eyed shield uses this too: its dark dot of radius
 * 5.4 lies under a boss of 3.2 and shows as a ring 2.2 wide.
 */
const roundShield = (colour: string, boss: string, detail = '') =>
  disc(16, 16, 12.4, colour) +
  `<circle cx="16" cy="16" r="10" fill="none" stroke="${tone(colour, -0.35)}" stroke-width="1.1"/>` +
  detail +
  disc(16, 16, 3.2, boss);
/**
 * The point sits at (16, 30) below the middle of the upper edge, so details that divide the
 * shield, such as the green half of the blue and green one, start from column 16.
 */
const heater = (colour: string, detail = '') =>
  path('M5 5.6Q16 1 27 5.6Q28 21 16 30Q4 21 5 5.6Z', colour) + detail;
/**
 * The default cuff is worked out from the glove's own colour, which is possible because a default
 * may use the parameters before it. A detail can only be given after a cuff, so a caller that
 * wants the default cuff as well has to pass undefined in its place.
 */
const gloves = (colour: string, cuff = tone(colour, -0.25), detail = '') => {
  // One hand, to be used for both. The hand ends at row 27 and the cuff, drawn after it, covers
  // 23.6 to 28.6, so the lower edge of the hand disappears beneath it.
  const one =
    path(
      'M5 27V20L2.4 14.6Q2.2 12.4 4.4 13L7 17V7.6Q8.4 5.6 9.6 7.6V6Q11 4 12.2 6V7.4Q13.6 5.8 14.6 7.8V27Z',
      colour,
    ) + box(4.2, 23.6, 11.2, 5, cuff, 0.8);
  // SVG applies the rightmost transform first, so the second glove is mirrored and then moved: a
  // point at x lands on 31 - x, and at x + 1 in the first glove. The thumb's edge at 2.4 thus
  // comes to 3.4 and 28.6, the outer sides of the pair. The detail stands outside both groups and
  // uses the coordinates of the whole picture; the cross on the padded gloves, at 8 to 13, marks
  // the left one alone.
  return `<g transform="translate(1 1)">${one}</g><g transform="translate(31 -1) scale(-1 1)">${one}</g>${detail}`;
};
/**
 * The keys have to match the looks letter for letter, capitals and hyphens included. A look that
 * is not here yields undefined at run time although the type promises a string. Patterns of dots
 * or rings are grids made with `flatMap`, three columns by three rows for the studs and four by
 * three for the rings, and need the final `join('')`, since an array put into a string would bring
 * its commas along.
 */
export const ARMOUR_LOOKS: Record<string, string> = {
  // helmets
  'leather hat': i.helmet('#9a6a3c'),
  'iron skull cap': i.helmet('#7c7670', path('M16 1.4L18 6.6H14Z', '#5c5650')),
  'hard hat': i.helmet('#c8ccd4', bar(11, 3.4, 10, 3, GOLD)),
  fedora: icon('fedora', '#8a5c38', { paint: plain('M1 13L31 18V22L1 17Z', '#3c2820') }),
  'conical hat': icon('pointy-hat', '#4a68d8', {
    paint: dot(17, 12, 1.7, GOLD) + dot(12, 20, 1.4, GOLD) + dot(20, 19, 1.2, GOLD),
  }),
  'dented pot': icon('cooking-pot', '#7c8088'),
  'plumed helmet': i.helmet(STEEL, path('M10 6Q14 -2 27 3Q24 7 18 7Z', '#e03a34')),
  'etched helmet': i.helmet('#7ac8a0', path('M16 1.6L17.6 6H14.4Z', GOLD)),
  'crested helmet': icon('crested-helmet', '#d8a048', { paint: bar(12, 1, 8, 8, '#c83a34') }),
  'visored helmet': icon('visored-helm', '#a0b0d0'),
  'crystal helmet': i.helmet('#a8ecf4', path('M16 0.6L18 6H14Z', '#ffffff')),
  // suits
  'plate mail': icon('breastplate', '#ccd4e0', { paint: dot(16, 11, 1.6, GOLD) }),
  'crystal plate mail': icon('breastplate', '#b8f4fc', { paint: dot(16, 11, 1.6, '#ffffff') }),
  'bronze plate mail': icon('breastplate', '#c8883c', { paint: dot(16, 11, 1.6, '#70d8c0') }),
  'splint mail': suit('#a0a8b8', line('M12 10V28M20 10V28M9.8 12V27M22.2 12V27', '#5c6478', 0.9)),
  'banded mail': suit('#b8bcc4', bands('#b8bcc4')),
  'dwarvish mithril-coat': suit('#a8c8f0', mail('#a8c8f0') + bar(13, 4.6, 6, 2.6, GOLD)),
  'elven mithril-coat': suit('#b0f0d0', mail('#b0f0d0') + plain('M16 12L18.6 16L16 20L13.4 16Z', '#ffffff')),
  'dark elven mithril-coat': suit(
    '#6a5c90',
    mail('#6a5c90') + plain('M16 12L18.6 16L16 20L13.4 16Z', '#c090ff'),
  ),
  'chain mail': suit('#9aa2ae', mail('#9aa2ae')),
  'crude chain mail': suit('#6c645c', mail('#6c645c')),
  'scale mail': suit('#b0a890', scaleRows('#5c5440')),
  'studded leather armor': suit(
    '#8a5a34',
    [12, 16, 20].flatMap((x) => [13, 17.6, 22.2].map((y) => dot(x, y, 0.95, '#e0d8c4'))).join(''),
  ),
  'ring mail': suit(
    '#a8a298',
    [11.4, 14.6, 17.8, 21]
      .flatMap((x) =>
        [13, 17.4, 21.8].map(
          (y) => `<circle cx="${x}" cy="${y}" r="1.2" fill="none" stroke="#5a5650" stroke-width="0.7"/>`,
        ),
      )
      .join(''),
  ),
  'crude ring mail': suit(
    '#6e5c50',
    [11.4, 14.6, 17.8, 21]
      .flatMap((x) =>
        [13, 17.4, 21.8].map(
          (y) => `<circle cx="${x}" cy="${y}" r="1.2" fill="none" stroke="#2e2620" stroke-width="0.7"/>`,
        ),
      )
      .join(''),
  ),
  'leather armor': icon('leather-armor', '#a8703c'),
  'leather jacket': shirt('#4c4048', line('M16 7V28M11 5L14 12M21 5L18 12', '#18141c', 1.1)),
  'red robe': icon('robe', '#c83a38', { paint: bar(1, 15, 30, 2.4, GOLD) }),
  'blue robe': icon('robe', '#3a68d8', { paint: bar(1, 15, 30, 2.4, '#e8f0ff') }),
  'orange robe': icon('robe', '#f08a2c', { paint: bar(1, 15, 30, 2.4, '#8a2c3c') }),
  'green robe': icon('robe', '#3c9a48', { paint: bar(1, 15, 30, 2.4, '#e8d890') }),
  // shirts and cloaks
  'Hawaiian shirt': shirt(
    '#e0509a',
    dot(12, 14, 1.8, '#f8e050') +
      dot(19.6, 18, 1.8, '#58d8c0') +
      dot(13, 23, 1.8, '#f8e050') +
      dot(19, 11, 1.2, '#ffffff'),
  ),
  'T-shirt': shirt('#f4f4f4'),
  'mummy wrapping':
    path('M6 8Q16 3 26 8V24Q16 29 6 24Z', '#e0d4ac') +
    line('M6.6 12Q16 8 25.4 13M6.6 17Q16 13 25.4 18M6.6 22Q16 18 25.4 23', '#8a7c58', 1) +
    limb('M24 24L28.4 29', '#e0d4ac', 1.7),
  'faded pall': cloak('#5c7a5c', '', '#a8f0c0'),
  'coarse mantelet': cloak('#5c4a40', line('M4 28L7 26L10 29L13 26.4', INK, 0.9), '#8a8078'),
  'hooded cloak': cloak('#b0382c') + path('M9.6 9Q10 1.6 16 1.6T22.4 9Q16 5.6 9.6 9Z', '#c84a3c'),
  'slippery cloak': cloak('#d0c040', line('M8 20L11 12M21 14L24 24', '#fff8b0', 1.2)),
  robe: icon('robe', '#c83a38', { paint: bar(1, 15, 30, 2.4, GOLD) }),
  apron:
    path('M11 4H21L22 12H26V27Q16 30 6 27V12H10Z', '#f0ecdc') +
    line('M11 4Q10 1.6 13 1.6M21 4Q22 1.6 19 1.6M10 17H22V23H10Z', '#a89c80', 1) +
    dot(14, 25.4, 1.3, '#70b850'),
  'leather cloak': cloak('#8a5a34'),
  'tattered cape':
    path('M10 4Q16 7 22 4L27 26L23.4 22L21 29L17.6 24L14 30L11.4 24L7.6 28L5 25Z', '#8a8c94') +
    dot(16, 6.6, 1.7, GOLD),
  'dirty rag':
    path(
      'M9 5Q14 8 23 4L28 14L24.6 17L27.4 24L22 23L20 29L16 24L11 28.6L10 22L4.4 23L7.4 15L4 10Z',
      '#8a9460',
    ) +
    dot(13, 13, 1.9, '#5c6438') +
    dot(20, 17, 2.3, '#5c6438') +
    dot(14, 20.4, 1.4, '#5c6438'),
  'opera cloak': cloak('#2c2438', plain('M16 8L22 27Q16 29 10 27Z', '#c82c48')),
  'ornamental cope': cloak(
    '#f0ead8',
    line('M6.6 23Q16 27 25.4 23M8.4 16Q16 20 23.6 16', GOLD, 1.3),
    '#e03a3a',
  ),
  'piece of cloth': icon('rolled-cloth', '#98a8c0'),
  'white coat': icon('lab-coat', '#f4f8fa'),
  // shields
  'small shield': roundShield('#a8743c', STEEL, line('M8 12H24M6.4 20H25.6', '#6a4424', 0.9)),
  'blue and green shield': heater(
    '#3a70d8',
    plain('M16 3.2Q22 3.6 26.4 6Q27 20.6 16 29Z', '#48b058') + dot(16, 13, 2.8, '#f4f0d0'),
  ),
  'white-handed shield': heater('#38343c', icon('open-palm', '#f4f4f4', { at: [8, 6, 16] })),
  'red-eyed shield': roundShield('#5c5048', '#e02c2c', dot(16, 16, 5.4, '#1c1418')),
  'large shield': heater('#98a4b8', line('M16 4V28M6 13H26', '#5a6478', 2)),
  'large round shield': roundShield('#a08868', GOLD, line('M16 4V28M4 16H28', '#5c4a34', 1.6)),
  'polished silver shield': heater(
    '#e4f0fc',
    plain('M8 8L14 6L9 20Z', '#ffffff') + line('M8 8Q16 5 24 8Q24 19 16 26Q8 19 8 8Z', '#8aa4c8', 1.1),
  ),
  'small round shield': roundShield('#a85a3c', '#e8d8a8', dot(16, 9, 1.4, GOLD) + dot(16, 23, 1.4, GOLD)),
  'small glossy shield': roundShield('#3a8ac0', '#ffe85a', line('M9 11Q12 7 16 7', '#d8f4ff', 1.5)),
  // gloves and boots
  'old gloves': gloves('#a87444'),
  'padded gloves': gloves('#c8a878', '#8a6a44', line('M8 18L13 22M13 18L8 22', '#7a5c3c', 0.8)),
  'black gloves': gloves('#3c3848', '#58a8c8'),
  'riding gloves': gloves('#5c4034', '#c83a34'),
  'fencing gloves': gloves('#f0ecdf', '#5a78c0'),
  'walking shoes': scaled(i.boots('#a87040'), 0.84, 16, 28),
  'hard shoes': i.boots('#98a2b0', '#5c6470'),
  jackboots: icon('leather-boot', '#38303c'),
  'combat boots': i.boots('#5c6a3c', '#2c2a20', line('M16 8L20 9M16 11L20 12', '#e8e0c8', 0.8)),
  'jungle boots': i.boots('#3c8a58', '#2c3a28'),
  'hiking boots': icon('walking-boot', '#c87a3c'),
  'mud boots': i.boots('#7a5a34', '#4a3420', dot(12, 26, 1.5, '#5c4020') + dot(22, 22, 1.6, '#5c4020')),
  'buckled boots': icon('tabi-boot', '#8a4a34', { paint: bar(1, 12, 30, 2, GOLD) }),
  'riding boots': icon('cowboy-boot', '#b0643c'),
  'steel boots': i.boots('#a8b4c8', '#5c6470', line('M16 11H22M6 15H12', '#e8f0f8', 1)),
  'snow boots': icon('fur-boot', '#e8f0f8'),
  'generic armor': icon('abdominal-armor', '#a8a090'),
};
