/*
 * Paints a door's cell shut and open, and the boards that bridges are made of as well. Both doors
 * start from the same wall with its stone arch, then rasterise a slightly smaller arch as a mask,
 * whose alpha tells for each pixel how far the wall gives way to boards or to a hole. Ironwork,
 * leaf and sill are stamped after that step, because it would overwrite them.
 */
import { INK } from '../../drawing/relief';
import { type Extent, noise } from '../painting/fields';
import { paintMasonry } from '../painting/masonry';
import { type Block, layBlocks } from '../painting/stones';
import { engrave, rasterise, type Surface, shade, stamp, tint } from '../painting/surface';
import { ashlar } from '../walls/masonry-walls';
import { WALL } from '../walls/mouldings';

const IRON = '#4b4b55';

/** Boards side by side, with their grain running along them. */
export function boards(extent: Extent, count: number, colours: readonly string[], lying = false): Surface {
  const { width, height } = extent;
  const blocks = Array.from({ length: count }, (_, i): Block => {
    const at = (i * (lying ? height : width)) / count;
    return lying ? [0, at, width, height / count] : [at, 0, width / count, height];
  });
  const stones = layBlocks(extent, { blocks, seed: 301, corner: 1, waver: 0.5 });
  const look = { joint: '#1d130e', gap: 0.7, rise: 1.8, bevel: 2.4, tilt: 0.05, rough: 0.15, spread: 0.13 };
  const surface = paintMasonry(extent, stones, { ...look, colours, mottle: 0.05 }, 302);
  const fibres = noise(extent, 56, 303, 5);
  const swing = noise(extent, 40, 304, 2);
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      const i = y * width + x;
      const [along, across] = lying ? [x, y] : [y, x];
      const shift = stones.id[i] * 17;
      // Noise is read six rows further for each pixel across a board, but only one column further
      // for every five pixels along it, which draws it out into fibres. The shift by the stone's
      // id gives boards different grain. A negative swing can make the row negative, as % keeps
      // the sign, so the next line adds the height before it wraps again.
      const row = Math.floor(across * 6 + swing[i] * 14 + shift) % height;
      const grain = fibres[((row + height) % height) * width + (Math.floor(along / 5 + shift) % width)];
      shade(surface, i, 1 + grain * 0.42);
      surface.relief[i] += grain * 0.7;
    }
  }
  return surface;
}

export const OAK = ['#7d5232', '#74492c', '#865a38', '#6d4529'] as const;

/**
 * T mirrors the curve of Q, so the arch is symmetrical about x = 56. With no inset its legs stand
 * at 19 and 93, and a stroke of 12 covers 13 to 25 on the left; with an inset of 5 the opening
 * begins at 24, one pixel under the frame, so no strip of wall is left between them.
 */
const arch = (inset: number) =>
  `M${19 + inset} 113V46Q${19 + inset} ${13 + inset} 56 ${13 + inset}T${93 - inset} 46V113Z`;

/** The wall about a door, with an arch of dressed stones. */
function archway(): Surface {
  const surface = ashlar();
  stamp(surface, `<path d="${arch(0)}" fill="none" stroke="#9c8d74" stroke-width="12"/>`, {
    lift: 3,
    round: 1,
  });
  // The dashes are 1.2 long with gaps of 13.4, so only thin cuts across the band remain: the
  // joints between the arch's stones.
  engrave(
    surface,
    `<path d="${arch(0)}" fill="none" stroke="#000" stroke-width="12" stroke-dasharray="1.2 13.4"/>`,
    2,
    0.5,
  );
  return surface;
}

const rivets = (y: number) =>
  [30, 43, 56, 69, 82]
    .map((x) => `<circle cx="${x}" cy="${y}" r="1.7" fill="#8a8a96" stroke="${INK}" stroke-width="0.6"/>`)
    .join('');

const band = (y: number) =>
  `<path d="M24 ${y - 4}H84L88 ${y}L84 ${y + 4}H24Z" fill="${IRON}" stroke="${INK}" stroke-width="0.8"/>`;

/** Oak boards on iron bands, shut. */
export function closedDoor(): Surface {
  const surface = archway();
  const leaf = boards(WALL, 8, OAK);
  const opening = rasterise(WALL, `<path d="${arch(5)}" fill="#fff"/>`);
  for (let i = 0; i < surface.relief.length; i++) {
    const share = opening[i * 4 + 3] / 255;
    if (share === 0) continue;
    for (let at = i * 3; at < i * 3 + 3; at++) {
      surface.colour[at] += (leaf.colour[at] - surface.colour[at]) * share;
    }
    // The boards lie 3.5 pixels deeper than their own relief, so the frame stands out around them.
    surface.relief[i] += (leaf.relief[i] - 3.5 - surface.relief[i]) * share;
    const fromFloor = WALL.height - Math.floor(i / WALL.width);
    // Darkens the foot of the door: the lowest row keeps about 69% of its light, the ninth from
    // below about 87%.
    shade(surface, i, 1 - share * 0.35 * Math.exp(-fromFloor / 9));
  }
  stamp(surface, band(47) + band(91) + rivets(47) + rivets(91), { lift: 1.8, round: 1, gloss: 0.35 });
  const ring = `<circle cx="77" cy="66" r="3.4" fill="#8a7440" stroke="${INK}" stroke-width="0.7"/><circle cx="77" cy="72" r="5.4" fill="none" stroke="${INK}" stroke-width="4"/><circle cx="77" cy="72" r="5.4" fill="none" stroke="#c09a4a" stroke-width="2.2"/>`;
  stamp(surface, ring, { lift: 2.6, round: 1, gloss: 0.5 });
  return surface;
}

/** The same door, swung away from the eye: one looks through the arch. */
export function openDoor(): Surface {
  const surface = archway();
  const opening = rasterise(WALL, `<path d="${arch(5)}" fill="#fff"/>`);
  const leaf =
    `<clipPath id="arch"><path d="${arch(5)}"/></clipPath><g clip-path="url(#arch)"><path d="M22 10L42 30V104L22 114Z" fill="${OAK[3]}"/>` +
    `<path d="M28 16V111M33 21V109M38 26V106" stroke="${INK}" stroke-width="1"/><path d="M22 44L42 49V55L22 51ZM22 89L42 86V92L22 96Z" fill="${IRON}"/><path d="M41 29V105" stroke="#a8744a" stroke-width="2"/></g>`;
  // This has to come before the stamps. They raise the cover again where they draw, which makes
  // leaf and sill solid within the hole.
  for (let i = 0; i < surface.relief.length; i++) {
    const share = opening[i * 4 + 3] / 255;
    surface.cover[i] = 1 - share;
    if (share > 0.5) surface.relief[i] = -6;
  }
  stamp(surface, leaf, { lift: 3, round: 0 });
  const sill = '<path d="M24 108H88V113H24Z" fill="#85765f"/>';
  // Level measures the sill from zero; otherwise it would start from the -6 of the hole.
  stamp(surface, sill, { lift: 4, level: true, round: 1 });
  for (let i = 0; i < surface.relief.length; i++) {
    const x = i % WALL.width;
    if (opening[i * 4 + 3] > 0 && x < 44) tint(surface, i, '#120c0c', 0.25);
  }
  return surface;
}
