/*
 * Paints walls of brick, cut stone, raw rock, plaster and ivy-grown blocks. The stone walls first
 * lay out their stones, then have them painted, and only then get moss, ivy or mouldings. Plaster
 * has no stones, so it is coloured pixel by pixel and its ornament stamped on. Darkening the foot
 * comes last everywhere, so that it also takes in what was added. Fixed seeds steer layout, noise
 * and ivy.
 */
import { createRandom } from '../../drawing/relief';
import { noise, smoothstep } from '../painting/fields';
import { type Masonry, paintMasonry } from '../painting/masonry';
import { growMoss } from '../painting/moss';
import { courses, layBlocks, strewStones } from '../painting/stones';
import { bareSurface, type Surface, shade, stamp, tint } from '../painting/surface';
import { addMoulding, cornice, darkenFoot, plinth, WALL } from './mouldings';

const TRIM = '#8f8069';

/** Burnt brick between a cornice and a foot of stone. */
export function brick(): Surface {
  const stones = layBlocks(WALL, { blocks: courses(112, 10, 86, 6, 4), seed: 211, corner: 2.4, waver: 1.6 });
  const surface = paintMasonry(
    WALL,
    stones,
    {
      colours: ['#85543f', '#7a4b3a', '#8f5f47', '#744a3c', '#805a48'],
      joint: '#75624f',
      gap: 0.8,
      rise: 1.7,
      bevel: 2.2,
      tilt: 0.05,
      rough: 0.7,
      spread: 0.13,
    },
    212,
  );
  addMoulding(surface, cornice(TRIM));
  addMoulding(surface, plinth('#7b6f60'));
  darkenFoot(surface);
  return surface;
}

/** Large pale blocks, cut to the hair. */
export function ashlar(): Surface {
  const stones = layBlocks(WALL, { blocks: courses(112, 10, 86, 3, 2), seed: 221, corner: 2, waver: 0.8 });
  const surface = paintMasonry(
    WALL,
    stones,
    {
      colours: ['#a79a84', '#b0a38c', '#9e917c'],
      joint: '#564c40',
      gap: 0.8,
      rise: 2.4,
      bevel: 3,
      rough: 0.5,
      spread: 0.07,
    },
    222,
  );
  addMoulding(surface, cornice('#b8ab94'));
  addMoulding(surface, plinth('#94886f'));
  darkenFoot(surface);
  return surface;
}

/**
 * The seed lays the stones and the next number paints them, so callers that pass the same seed get
 * the same rocks and differ only in colour.
 */
function hewnRock(look: Pick<Masonry, 'colours' | 'joint'>, seed: number): Surface {
  const stones = strewStones(WALL, { size: 27, seed, disorder: 0.85, stretch: 1.35, waver: 6 });
  const surface = paintMasonry(
    WALL,
    stones,
    { ...look, gap: 1.5, rise: 4, bevel: 6, dome: 2.6, tilt: 0.24, rough: 1.6, spread: 0.13 },
    seed + 1,
  );
  darkenFoot(surface, 12);
  return surface;
}

/** The rock through which somebody has dug. */
export const roughRock = () =>
  hewnRock({ colours: ['#6d6053', '#61564c', '#776856', '#5a524b'], joint: '#251d18' }, 231);

/**
 * Shares its seed with the brown rock and so has the same joints in the same places.
 */
export const darkRock = () => hewnRock({ colours: ['#33343d', '#2d2e37', '#393a43'], joint: '#0f0f14' }, 231);

/**
 * The dark band runs from this row to just above the next constant, and the red foot starts there.
 * The diamonds, from 60 to 69, are placed to fit between the two and do not follow if these
 * change.
 */
const FRIEZE_TOP = 58;
const DADO_TOP = 70;

/** Plaster with a painted foot, as in the houses of the south. */
export function stucco(): Surface {
  const surface = bareSurface(WALL, '#b39a72');
  const trowel = noise(WALL, 20, 242, 3);
  const wear = noise(WALL, 30, 243, 4);
  const streaks = noise(WALL, 9, 244, 2);
  for (let y = 0; y < WALL.height; y++) {
    for (let x = 0; x < WALL.width; x++) {
      const i = y * WALL.width + x;
      const paint = y >= DADO_TOP ? '#74342a' : y >= FRIEZE_TOP ? '#2f2a2a' : null;
      // The paint has come off in flakes.
      const left = 1 - smoothstep(0.3, 0.42, wear[i] + streaks[i] * 0.2) * 0.75;
      // Where the wear is below 0.3 the paint covers 0.93; from 0.42 on only a quarter of that is
      // left and the plaster shows through.
      if (paint) tint(surface, i, paint, 0.93 * left);
      // Indexing by x alone reads the first row of the noise, so a column keeps one value and the
      // soot forms upright streaks. They are strongest at row 12 and fade away from it.
      const soot = 0.12 * Math.max(0, streaks[x]) * Math.exp(-Math.abs(y - 12) / 26);
      shade(surface, i, 1 + trowel[i] * 0.2 - soot);
      surface.relief[i] = trowel[i] * 1.3;
    }
  }
  // Eight diamonds 14 apart fill 112 pixels, with half a step free at each end, so the row runs on
  // evenly into the next stretch of wall.
  const diamonds = Array.from({ length: 8 }, (_, i) => {
    const x = 7 + i * 14;
    return `<path d="M${x} 60L${x + 5} 64.5L${x} 69L${x - 5} 64.5Z" fill="${i % 2 ? '#b8863c' : '#c9b78c'}"/>`;
  }).join('');
  stamp(surface, diamonds, { lift: 0.2, round: 0 });
  const rules = `<path d="M0 ${FRIEZE_TOP}H112M0 ${DADO_TOP + 0.5}H112" stroke="#c9b78c" stroke-width="1.6"/>`;
  stamp(surface, rules, { lift: 0.4, round: 0 });
  addMoulding(surface, cornice('#a98d66'));
  addMoulding(surface, plinth('#7d6a55', 13));
  darkenFoot(surface);
  return surface;
}

/** Leaves along a tendril that hangs from the top; drawn once more on the far side of the edge. */
function tendril(x: number, length: number, random: () => number, leafColours: readonly string[]): string {
  const sway = 5 + random() * 6;
  const phase = random() * 6;
  // The sway grows over the first 30 pixels, so the tendril starts exactly at x. Stem and leaves
  // both use this curve, which keeps the leaves beside the stem.
  const at = (y: number) => x + Math.sin(y / 13 + phase) * sway * Math.min(1, y / 30);
  // The extra point carries the stem to its full length or just past it: 46 gives 13 points, the
  // last at 48.
  const points = Array.from({ length: Math.ceil(length / 4) + 1 }, (_, i) => `${at(i * 4)} ${i * 4}`);
  const stem = `<path d="M${points.join('L')}" fill="none" stroke="#4a3a22" stroke-width="1.8"/>`;
  const leaves = Array.from({ length: Math.round(length / 3.4) }, (_, i) => {
    // Each leaf is shifted only within its own 3.4 pixels, so the leaves stay in order from top to
    // bottom.
    const y = (i + random()) * 3.4;
    const side = i % 2 ? 1 : -1;
    // Leaves shrink towards the tip, down to about 65 percent.
    const size = (0.75 + random() * 0.55) * (1 - (0.35 * y) / length);
    const colour = leafColours[Math.floor(random() * leafColours.length)];
    const turn = side * (50 + random() * 60);
    return `<g transform="translate(${at(y) + side * (2 + random() * 3)} ${y}) rotate(${turn}) scale(${size})"><path d="M0 -6L2.2 -2.6L5.4 -2.4L3.6 1L4 4.4L0 3.4L-4 4.4L-3.6 1L-5.4 -2.4L-2.2 -2.6Z" fill="${colour}" stroke="#140c16" stroke-width="0.7"/></g>`;
  }).join('');
  const drawn = stem + leaves;
  // All three copies reuse one string and draw no new random numbers, so a leaf cut off at one
  // edge goes on unchanged at the other.
  return [-WALL.width, 0, WALL.width].map((dx) => `<g transform="translate(${dx} 0)">${drawn}</g>`).join('');
}

/** Old blocks under ivy. */
export function vineCovered(): Surface {
  const stones = layBlocks(WALL, {
    blocks: courses(112, 0, 112, 4, 2),
    seed: 251,
    corner: 4,
    waver: 3,
  });
  const surface = paintMasonry(
    WALL,
    stones,
    {
      colours: ['#74766a', '#6a6c62', '#7f7d6c', '#63675e'],
      joint: '#272a1e',
      gap: 1.3,
      rise: 3,
      bevel: 4,
      tilt: 0.08,
      rough: 1,
      spread: 0.1,
    },
    252,
  );
  // Moss belongs to the stones and has to be there before the ivy is stamped over it.
  growMoss(surface, stones, { spread: -0.05, dark: '#39461f', pale: '#6a7836', seed: 253 });
  // Both layers of ivy draw from this one sequence, so changing a tendril also alters those that
  // follow, including the sunny ones.
  const random = createRandom(254);
  const shaded = ['#2f4a22', '#37552a', '#2b4226'];
  const sunny = ['#4f7a30', '#5f8a38', '#456d2e', '#7a9a44'];
  const hang = (tendrils: readonly (readonly [number, number])[], colours: readonly string[]) =>
    tendrils.map(([x, length]) => tendril(x, length, random, colours)).join('');
  stamp(
    surface,
    hang(
      [
        [6, 70],
        [24, 46],
        [44, 88],
        [70, 40],
        [92, 76],
      ],
      shaded,
    ),
    { lift: 2.4, round: 1 },
  );
  // The sunny leaves come second and higher, 3 against 2.4, so they lie in front of the shaded
  // ones. Their starting points fall between those of the first layer.
  stamp(
    surface,
    hang(
      [
        [14, 52],
        [36, 30],
        [52, 62],
        [84, 48],
        [104, 34],
      ],
      sunny,
    ),
    { lift: 3, round: 1 },
  );
  darkenFoot(surface);
  return surface;
}
