/*
 * Paints a carpet and two mosaics from pictures that are first put together as SVG markup in the
 * units of the extent. Frames are filled rectangles laid over one another, so a border is the rim
 * that the next, smaller frame leaves uncovered. The carpet stamps its picture on a bare surface
 * and then adds the weave of the wool. The mosaics rasterise theirs and let each stone take a
 * single colour from it.
 */
import { icon } from '../../drawing/icon';
import { type Extent, noise, smoothstep } from '../painting/fields';
import { paintMasonry } from '../painting/masonry';
import { strewStones } from '../painting/stones';
import { bareSurface, rasterise, type Surface, shade, stamp } from '../painting/surface';

/**
 * The copies are turned by equal steps about (x, y), so a shape has to be drawn round the origin.
 * Twelve copies stand 30 degrees apart, and copy 0 isn't turned.
 */
const around = (count: number, x: number, y: number, shape: (i: number) => string) =>
  Array.from(
    { length: count },
    (_, i) => `<g transform="translate(${x} ${y}) rotate(${(i * 360) / count})">${shape(i)}</g>`,
  ).join('');

const frame = (inset: number, { width, height }: Extent, colour: string) =>
  `<rect x="${inset}" y="${inset}" width="${width - 2 * inset}" height="${height - 2 * inset}" fill="${colour}"/>`;

/** The same figure all along a frame that lies this far from the edge. */
function along(inset: number, { width, height }: Extent, pace: number, shape: (i: number) => string): string {
  // Both ends of a row get a figure, so the pace is stretched to fit. From 15 to 113 at a pace of
  // 24 gives a count of 4, which means five figures 24.5 apart. The row must be at least half a
  // pace long, or count is 0 and the division has no number as its result.
  const row = (from: number, to: number, place: (at: number) => string) => {
    const count = Math.round((to - from) / pace);
    return Array.from(
      { length: count + 1 },
      (_, i) => `<g transform="translate(${place(from + ((to - from) * i) / count)})">${shape(i)}</g>`,
    ).join('');
  };
  // Two rows meet in each corner, and the later one lies on top. At the top right the upper row
  // puts its last figure and the right-hand one its figure 0, so a pattern that alternates with i
  // agrees there when the count is even.
  return (
    row(inset, width - inset, (at) => `${at} ${inset}`) +
    row(inset, width - inset, (at) => `${at} ${height - inset}`) +
    row(inset, height - inset, (at) => `${inset} ${at}`) +
    row(inset, height - inset, (at) => `${width - inset} ${at}`)
  );
}

const RED = '#74201f';
const NIGHT = '#1f2a44';
const CREAM = '#c6b184';
const OCHRE = '#a8712c';
const TEAL = '#2e5f5a';

/**
 * The petals reach 0.62 + 0.4 = 1.02 times size from the middle, so size is nearly the radius of
 * the whole flower.
 */
const rosette = (size: number, petals: string, heart: string) =>
  `${around(8, 0, 0, () => `<ellipse cx="0" cy="${-size * 0.62}" rx="${size * 0.24}" ry="${size * 0.4}" fill="${petals}"/>`)}<circle r="${size * 0.3}" fill="${heart}"/>`;

const diamond = (size: number, colour: string) =>
  `<path d="M0 ${-size}L${size} 0L0 ${size}L${-size} 0Z" fill="${colour}"/>`;

/** A knotted carpet with a star in the middle and a garden round it. */
export function carpet(extent: Extent): Surface {
  const { width, height } = extent;
  const middle = [width / 2, height / 2] as const;
  // A whole round figure of radius 44, set on a corner of the red field. The clip path in the
  // picture keeps the quarter that lies inside the field.
  const corner = (x: number, y: number) =>
    `<g transform="translate(${x} ${y})"><circle r="44" fill="${NIGHT}"/><circle r="44" fill="none" stroke="${CREAM}" stroke-width="2"/>${around(12, 0, 0, () => `<ellipse cy="-33" rx="3" ry="6" fill="${OCHRE}"/>`)}<circle r="22" fill="${TEAL}"/><circle r="22" fill="none" stroke="${CREAM}" stroke-width="1.6"/></g>`;
  // The red field, its clip path and the four corner figures all take their place from this
  // distance, so they move together.
  const inner = 37;
  const garden = [0, 1, 2, 3]
    .map((quarter) => {
      // The quarters 0 to 3 get the scales (1, 1), (-1, 1), (1, -1) and (-1, -1), which mirrors
      // the one drawn to the right of and below the middle into the other three.
      const [sx, sy] = [quarter % 2 ? -1 : 1, quarter > 1 ? -1 : 1];
      return `<g transform="translate(${middle.join(' ')}) scale(${sx} ${sy})"><path d="M62 0Q82 -4 90 16T112 34" fill="none" stroke="${OCHRE}" stroke-width="2.2"/><path d="M30 50Q48 58 66 46T92 52" fill="none" stroke="${OCHRE}" stroke-width="2.2"/><g transform="translate(92 18)">${rosette(10, CREAM, NIGHT)}</g><g transform="translate(66 48)">${rosette(9, '#c98a5a', NIGHT)}</g><g transform="translate(108 50)">${diamond(5, TEAL)}</g></g>`;
    })
    .join('');
  const medallion =
    around(16, ...middle, () => `<path d="M0 -58Q9 -46 0 -30Q-9 -46 0 -58Z" fill="${CREAM}"/>`) +
    `<circle cx="${middle[0]}" cy="${middle[1]}" r="45" fill="${NIGHT}"/>` +
    around(16, ...middle, (i) => `<ellipse cy="-35" rx="5" ry="8" fill="${i % 2 ? OCHRE : TEAL}"/>`) +
    `<circle cx="${middle[0]}" cy="${middle[1]}" r="26" fill="${CREAM}"/><circle cx="${middle[0]}" cy="${middle[1]}" r="23" fill="${RED}"/>` +
    `<g transform="translate(${middle.join(' ')})">${rosette(20, CREAM, OCHRE)}</g>`;
  // The order matters, since each part covers what came before: a row of figures has to follow the
  // frame it lies on. The row at 9.5 runs midway between the frames at 6 and 13, and the row at 24
  // midway between those at 15 and 33.
  const picture =
    frame(0, extent, '#1c1512') +
    frame(3, extent, CREAM) +
    frame(6, extent, NIGHT) +
    along(9.5, extent, 8, (i) => diamond(2.6, i % 2 ? CREAM : OCHRE)) +
    frame(13, extent, OCHRE) +
    frame(15, extent, '#54161a') +
    along(24, extent, 24, (i) => (i % 2 ? rosette(8, CREAM, OCHRE) : diamond(6.5, TEAL))) +
    frame(33, extent, OCHRE) +
    frame(inner - 2, extent, CREAM) +
    frame(inner, extent, RED) +
    `<clipPath id="field"><rect x="${inner}" y="${inner}" width="${width - 2 * inner}" height="${height - 2 * inner}"/></clipPath><g clip-path="url(#field)">` +
    corner(inner, inner) +
    corner(width - inner, inner) +
    corner(inner, height - inner) +
    corner(width - inner, height - inner) +
    '</g>' +
    garden +
    medallion;
  const surface = bareSurface(extent);
  stamp(surface, picture, { lift: 3, round: 1 });
  const wear = noise(extent, 70, 112);
  const wool = noise(extent, 3, 113, 1);
  for (let i = 0; i < wear.length; i++) {
    const [x, y] = [i % width, Math.floor(i / width)];
    // Every third line of pixels lies lower and every second column a little higher, which makes
    // the weave. At x = 1 and y = 0 knot is -0.5 + 0.12 = -0.38, so the relief loses 0.19 and the
    // value for shade starts from about 0.97 before wool and wear are added.
    const knot = (y % 3 === 0 ? -0.5 : 0.25) + (x % 2 ? 0.12 : -0.12);
    surface.relief[i] += knot * 0.5 + wool[i] * 0.5;
    shade(surface, i, 1.02 + knot * 0.12 + wool[i] * 0.1 + smoothstep(0.1, 0.6, wear[i]) * 0.12);
  }
  return surface;
}

/** Sets a picture in small stones, each of the colour that the picture has in its middle. */
function mosaic(extent: Extent, picture: string, seed: number): Surface {
  const { width, height } = extent;
  const stones = strewStones(extent, { size: 4.8, seed, disorder: 0.36, waver: 0.5 });
  const drawn = rasterise(extent, picture);
  // White as the single stone colour leaves nothing but the light and grain of the stones in the
  // surface, which the loop below multiplies by the colours of the picture.
  const surface = paintMasonry(
    extent,
    stones,
    {
      colours: ['#ffffff'],
      joint: '#2b2622',
      gap: 0.2,
      rise: 0.55,
      bevel: 1.2,
      tilt: 0.1,
      rough: 0.1,
      spread: 0.13,
      mottle: 0.05,
      gloss: 0.25,
    },
    seed,
  );
  for (let i = 0; i < stones.id.length; i++) {
    // across and down are the way from the middle of the stone to this pixel, so taking them off
    // leads back to the middle: x = 50 with across 2.3 reads column 48. Without the limits, a
    // middle beyond the edge would read from another row or from outside the picture.
    const x = Math.max(0, Math.min(width - 1, Math.round((i % width) - stones.across[i])));
    const y = Math.max(0, Math.min(height - 1, Math.round(Math.floor(i / width) - stones.down[i])));
    // The rasterised picture has four numbers to a pixel and surface.colour has three, hence the
    // two different steps.
    const from = (y * width + x) * 4;
    // Passes from joint to stone across the edge. At an edge of 0.25 solid is 0.5, and the pixel
    // is half coloured stone and half the painted colour darkened to 0.6.
    const solid = smoothstep(-0.7, 0.8, stones.edge[i] - 0.2);
    for (let channel = 0; channel < 3; channel++) {
      const at = i * 3 + channel;
      const stone = (surface.colour[at] / 255) * drawn[from + channel];
      surface.colour[at] = stone * solid + surface.colour[at] * 0.6 * (1 - solid);
    }
  }
  return surface;
}

const SEA = '#2b5566';
const SAND = '#b7a27a';
const COAL = '#2a2728';
const GOLD = '#c8902e';

/**
 * The diamonds at 15 run along the middle of the sandy band from 6 to 24. They reach 8 to either
 * side, which leaves one unit free.
 */
const border = (extent: Extent, field: string) =>
  frame(0, extent, COAL) +
  frame(6, extent, SAND) +
  along(15, extent, 24, (i) => diamond(8, i % 2 ? '#8a3a2a' : SEA)) +
  frame(24, extent, COAL) +
  frame(30, extent, SAND) +
  frame(35, extent, field);

/** The sun with its rays over a blue field. */
export function sunMosaic(extent: Extent): Surface {
  const [x, y] = [extent.width / 2, extent.height / 2];
  const ray = (i: number) =>
    i % 2
      ? `<path d="M-7 -34Q-12 -54 0 -70Q-2 -52 7 -34Z" fill="#a94a24"/>`
      : `<path d="M-9 -34L0 -74L9 -34Z" fill="${GOLD}"/>`;
  const star = (dx: number, dy: number) =>
    `<g transform="translate(${x + dx} ${y + dy})">${diamond(11, SAND)}${diamond(5, GOLD)}</g>`;
  const face = `<g transform="translate(${x} ${y})"><circle r="37" fill="#8a3a1e"/><circle r="33" fill="#dba640"/><path d="M-18 -8Q-11 -15 -5 -8M5 -8Q11 -15 18 -8" fill="none" stroke="#7a3218" stroke-width="5"/><path d="M0 -6V8" stroke="#b87426" stroke-width="5"/><path d="M-14 14Q0 26 14 14" fill="none" stroke="#7a3218" stroke-width="5"/></g>`;
  // The middle star on each side stands a little nearer to the sun, at 104 * 0.94 = 97.76, while
  // those above and below it stay at 104.
  const stars = [-104, 104]
    .flatMap((dx) => [-46, 0, 46].map((dy) => star(dx * (dy ? 1 : 0.94), dy)))
    .join('');
  // The face has to follow the rays. They begin 34 units from the middle and its disc has a radius
  // of 37, so it hides their blunt ends.
  return mosaic(extent, border(extent, SEA) + stars + around(16, x, y, ray) + face, 121);
}

/** A monster of the sea, as sailors tell of it. */
export function seaMosaic(extent: Extent): Surface {
  // Each repeat is a crest and a trough, 46 units long together, so six of them run from x = 30 to
  // x = 306.
  const wave = (y: number, colour: string) =>
    `<path d="M30 ${y}${'q12 -13 23 0t23 0'.repeat(6)}" fill="none" stroke="${colour}" stroke-width="6"/>`;
  const beast = `<g transform="translate(98 40) scale(4.5)">${icon('sea-serpent', '#2c6b5a', { at: [0, 0, 32] })}</g>`;
  const field = border(extent, '#a99a78');
  return mosaic(extent, `${field}${wave(172, SEA)}${wave(184, '#3f7a88')}${beast}`, 131);
}
