/*
 * Builds four walls in the same way: take a plain brick surface, change it in place and return it.
 * The banner, the painting and the niche are SVG drawings laid on by successive `stamp` calls, so
 * the order of the calls is the order in which things lie over each other. The pillar works out
 * its own pixels and writes tint, shade, relief and gloss row by row. Since the surface is changed
 * in place, a builder relies on `brick` handing it one that nobody else is using.
 */
import { icon } from '../../drawing/icon';
import { INK } from '../../drawing/relief';
import { noise, smoothstep } from '../painting/fields';
import { type Surface, shade, stamp, tint } from '../painting/surface';
import { brick } from './masonry-walls';
import { WALL } from './mouldings';

const IRON = '#4a4a52';
const GOLD = '#c9973a';

/** A banner with a crest, hung from an iron rod. */
export function banner(): Surface {
  const surface = brick();
  const cloth = 'M33 22H79V78L67.5 92L56 81L44.5 92L33 78Z';
  // Strips 0, 2 and 4 are dark and 1 and 3 pale, which makes the cloth look folded. They run to
  // row 96, past the cloth's lowest points at 92, so the clip path in the stamp below has to trim
  // them.
  const folds = [36, 45, 54, 63, 72]
    .map(
      (x, i) =>
        `<path d="M${x} 22Q${x + 1.4} 55 ${x - 0.6} 96" fill="none" stroke="${i % 2 ? '#ffd9b0' : '#1a0408'}" stroke-width="4.4" opacity="0.16"/>`,
    )
    .join('');
  stamp(
    surface,
    `<clipPath id="cloth"><path d="${cloth}"/></clipPath><path d="${cloth}" fill="#8a1f24"/><path d="M36.4 22V76.6L44.8 86.8L56 76.4L67.2 86.8L75.6 76.6V22" fill="none" stroke="${GOLD}" stroke-width="1.8"/>${icon('griffin-symbol', '#d9a848', { at: [39, 32, 34] })}<g clip-path="url(#cloth)">${folds}</g>`,
    { lift: 5, round: 1 },
  );
  // Stamped after the cloth: the rod is 3.4 thick around row 21, so it reaches down to 22.7 and
  // hides the cloth's upper edge at 22.
  stamp(
    surface,
    `<path d="M28 21H84" stroke="${IRON}" stroke-width="3.4" stroke-linecap="round"/><circle cx="27" cy="21" r="3.2" fill="${GOLD}"/><circle cx="85" cy="21" r="3.2" fill="${GOLD}"/>`,
    { lift: 3.4, round: 1, gloss: 0.4 },
  );
  return surface;
}

/** A landscape in a heavy gilded frame. */
export function painting(): Surface {
  const surface = brick();
  // The inset comes off both sides, hence twice off width and height. An inset of 5.6 gives 24.6
  // to 87.4 across and 30.6 to 75.4 down, which leaves 2.4 all round the canvas at 27 to 85 by 33
  // to 73.
  const frame = (inset: number, colour: string) =>
    `<rect x="${19 + inset}" y="${25 + inset}" width="${74 - 2 * inset}" height="${56 - 2 * inset}" rx="1" fill="${colour}" stroke="${INK}" stroke-width="0.8"/>`;
  const bosses = [
    [22, 28],
    [90, 28],
    [22, 78],
    [90, 78],
    [56, 27],
    [56, 79],
  ]
    .map(
      ([x, y]) => `<circle cx="${x}" cy="${y}" r="3.6" fill="#d8a848" stroke="${INK}" stroke-width="0.7"/>`,
    )
    .join('');
  stamp(surface, frame(0, '#a87828') + frame(3, '#c9973a') + frame(5.6, '#8a5f20') + bosses, {
    lift: 6,
    round: 1,
    gloss: 0.35,
  });
  const view =
    '<linearGradient id="dusk" x2="0" y2="1"><stop offset="0" stop-color="#2c3a5e"/><stop offset="0.5" stop-color="#a8705a"/><stop offset="0.68" stop-color="#e0b070"/></linearGradient>' +
    '<clipPath id="canvas"><rect x="27" y="33" width="58" height="40"/></clipPath><g clip-path="url(#canvas)"><rect x="27" y="33" width="58" height="40" fill="url(#dusk)"/><circle cx="70" cy="46" r="4" fill="#f4e0b0"/>' +
    '<path d="M27 60L38 46L45 54L54 42L66 57L74 51L85 60V73H27Z" fill="#4a4662"/><path d="M54 42L57.6 46.6L54.6 48L51 46Z" fill="#d8ccd0"/><path d="M27 63Q44 56 62 62T85 60V73H27Z" fill="#2f4a3c"/>' +
    '<path d="M40 62V50H42V48H44V50H46V48H48V50H50V62Z" fill="#241f2c"/><path d="M44 55H46V58H44Z" fill="#ffd070"/><path d="M56 73Q60 67 54 64T58 60" fill="none" stroke="#c9a878" stroke-width="1.6"/></g>';
  stamp(surface, view, { lift: 3.6, level: true, round: 0, glow: 0.12 });
  return surface;
}

/** A niche with a candle and a jar. */
export function pocket(): Surface {
  const surface = brick();
  // T mirrors the control point of the Q before it, so the right half of the arch repeats the left
  // one about column 56.
  const arch = (inset: number, foot: number) =>
    `M${33 + inset} ${foot}V48Q${33 + inset} ${25 + inset} 56 ${25 + inset}T${79 - inset} 48V${foot}Z`;
  // The stroke is 8 wide and centred on its path, so the left stones fill columns 29 to 37. The
  // opening below starts at 37 because its inset is 4, half that width; change the two together.
  stamp(
    surface,
    `<path d="${arch(0, 86)}" fill="none" stroke="#94846c" stroke-width="8" stroke-dasharray="10.6 1"/>`,
    { lift: 2.6, round: 1 },
  );
  const glow =
    '<radialGradient id="candle" gradientUnits="userSpaceOnUse" cx="66" cy="56" r="34"><stop offset="0" stop-color="#e89a3c"/><stop offset="0.35" stop-color="#94501e"/><stop offset="1" stop-color="#24140f"/></radialGradient>';
  stamp(surface, `${glow}<path d="${arch(4, 84)}" fill="url(#candle)"/>`, {
    lift: -9,
    level: true,
    round: 0,
    glow: 0.6,
  });
  stamp(surface, `<path d="M29 82H83V89H29Z" fill="#9a8a72" stroke="${INK}" stroke-width="0.8"/>`, {
    lift: 6,
    level: true,
    round: 1,
  });
  stamp(surface, icon('amphora', '#b0623a', { at: [38, 55, 28] }), { lift: 4, round: 1, glow: 0.15 });
  stamp(surface, `<path d="M63 66H69V82H63Z" fill="#e8dcb8"/>`, { lift: 4, round: 1, glow: 0.35 });
  stamp(
    surface,
    '<path d="M66 65Q61 60 66 51Q71 60 66 65Z" fill="#ffb43c"/><path d="M66 64Q63.6 61 66 56Q68.4 61 66 64Z" fill="#fff4c0"/>',
    { lift: 0, round: 0, glow: 1 },
  );
  return surface;
}

/** Half a column of pale stone that carries the cornice. */
export function pillar(): Surface {
  const surface = brick();
  const grain = noise(WALL, 24, 271, 4);
  const middle = WALL.width / 2;
  /** Half the width of the column in every row: capital, shaft, foot. */
  const radiusAt = (y: number) => {
    // With a radius of 0 the loop over x runs from 56 to below 56, so it does nothing: the brick
    // stays and `across` never divides by zero.
    if (y < 12) return 0;
    if (y < 17) return 25;
    // The power is taken before the product, so the capital narrows quickly and then more slowly,
    // from 25 in row 17 to about 17.5 in row 25.
    if (y < 26) return 25 - ((y - 17) / 9) ** 0.6 * 8;
    if (y < 29) return 18.6;
    if (y < 86) return 15.4 + (y - 29) * 0.02;
    if (y < 92) return 19.4;
    if (y < 97) return 17.6;
    return 24;
  };
  for (let y = 0; y < WALL.height; y++) {
    const radius = radiusAt(y);
    const isShaft = y >= 29 && y < 86;
    const isSquare = (y >= 12 && y < 17) || y >= 97;
    for (let x = Math.floor(middle - radius); x < middle + radius; x++) {
      const i = y * WALL.width + x;
      const across = (x + 0.5 - middle) / radius;
      // The loop starts at a rounded-down column, so its outermost pixels can lie outside the
      // column. With a radius of 15.4, x = 40 gives -1.006, for which the arcsine and the square
      // root below would be NaN.
      if (Math.abs(across) >= 1) continue;
      // The arcsine turns the position into an angle around the column, so the grooves crowd
      // together towards its edges as they would on a round shaft. Nine times that angle gives
      // five ridges (1) with four grooves (-1) between them.
      const flute = isShaft ? Math.cos(Math.asin(across) * 9) : 0;
      tint(surface, i, '#a99c86', 0.96);
      shade(surface, i, (1 + grain[i] * 0.22) * (1 - 0.12 * smoothstep(0, 1, -flute)));
      const round = isSquare ? 1 : Math.sqrt(1 - across * across);
      // Replaces the relief of the brick instead of adding to it. The middle of the shaft comes to
      // 3 + 9 + 0.55 = 12.55 before the grain, while square rows stay at 12 over their whole
      // width.
      surface.relief[i] = 3 + round * 9 + flute * 0.55 + grain[i] * 0.5;
      surface.gloss[i] = 0.08;
    }
  }
  return surface;
}
