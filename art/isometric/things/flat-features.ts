/*
 * Gathers the painters of everything flat in a cell under the names of their pictures: stairs,
 * ladder, cloud and bridges from here, traps and magic signs from their own modules. Each entry is
 * a function, so nothing is painted until it is called, and each call starts a new surface. The
 * painters lay a ground first and then stamp shapes in order, where a level stamp sets a height of
 * its own and others rise from what is already there.
 */
import { INK } from '../../drawing/relief';
import { tone } from '../../drawing/tone';
import { noise, smoothstep } from '../painting/fields';
import { bareSurface, type Surface, stamp, tint } from '../painting/surface';
import { boards } from './doors';
import { GROUND, slab } from './ground';
import { MAGIC_SIGNS } from './magic-signs';
import { TRAPS } from './traps';

/** Steps between two cheeks of stone, down into the dark. */
function stairsDown(): Surface {
  const surface = slab('#7b7265');
  const steps = 6;
  const [left, right, top, bottom] = [17, 95, 10, 100];
  const depth = (bottom - top) / steps;
  const frame = `<path d="M${left - 7} ${top - 5}H${right + 7}V${bottom + 4}H${left - 7}Z" fill="#8e826f" stroke="${INK}" stroke-width="1.2"/>`;
  stamp(surface, frame, { lift: 3, round: 1 });
  // The steps are 15 pixels deep and go from the lower edge to the upper one, so the first is at y
  // = 85 and the last at y = 10. On the way the lift falls from -1 to -19 and the stone darkens.
  // Each rectangle is half a pixel larger above and below, so that no gap opens between steps.
  for (let i = 0; i < steps; i++) {
    const y = bottom - (i + 1) * depth;
    const stone = tone('#97897a', -0.1 - i * 0.155);
    const worn = tone(stone, 0.2 - i * 0.03);
    stamp(
      surface,
      `<rect x="${left}" y="${y - 0.5}" width="${right - left}" height="${depth + 1}" fill="${stone}"/><path d="M${left + 4} ${y + 2}H${right - 4}" stroke="${worn}" stroke-width="3"/><ellipse cx="56" cy="${y + depth * 0.55}" rx="20" ry="${depth * 0.3}" fill="${worn}" opacity="0.6"/>`,
      { lift: -1 - i * 3.6, level: true, round: 0 },
    );
  }
  return surface;
}

function ladderDown(): Surface {
  const surface = slab();
  const frame = `<path d="M19 17H93V95H19Z" fill="#6f4a2e" stroke="${INK}" stroke-width="1.2"/><path d="M19 17L28 26M93 17L84 26M19 95L28 86M93 95L84 86" stroke="${INK}" stroke-width="1"/>`;
  stamp(surface, frame, { lift: 3.4, round: 1 });
  stamp(surface, '<path d="M28 26H84V86H28Z" fill="#07060a"/>', { lift: -18, level: true, round: 0 });
  const rungs = [36, 48, 60, 72]
    .map((y, i) => `<path d="M44 ${y}H68" stroke="${tone('#a0703f', -0.66 + i * 0.2)}" stroke-width="4"/>`)
    .join('');
  const rails = `<linearGradient id="rail" gradientUnits="userSpaceOnUse" x1="0" y1="28" x2="0" y2="92"><stop offset="0" stop-color="#1c130d"/><stop offset="1" stop-color="#b07c48"/></linearGradient><path d="M43 28V92M69 28V92" stroke="url(#rail)" stroke-width="5" stroke-linecap="round"/>`;
  // Rungs and rails go into one stamp, as two would raise the ladder twice where they cross. It is
  // not level: over the shaft it stays deep down, while the rails' lower ends, past y = 86, rest
  // on the frame.
  stamp(surface, rungs + rails, { lift: 5, round: 1 });
  return surface;
}

function mist(): Surface {
  const surface = bareSurface(GROUND, '#b4bfd0');
  const billows = noise(GROUND, 28, 331, 3);
  for (let i = 0; i < billows.length; i++) {
    tint(surface, i, '#d3dae5', smoothstep(-0.7, 0.7, billows[i]));
    // The absolute value folds the noise, so the mist never sinks below zero and has creases where
    // the noise changes its sign.
    surface.relief[i] = Math.abs(billows[i]) * 4;
    surface.glow[i] = 0.35;
  }
  return surface;
}

/** A bridge's boards; raised, its chains lie across it. */
const bridge = (lying: boolean, raised: boolean) => (): Surface => {
  const surface = boards(GROUND, 7, ['#7b5a3c', '#6f5034', '#856244'], lying);
  // Beams have to cross the boards, so they turn with them. Seven boards on 112 pixels are 16 wide
  // each, which puts the rivets at 8, 24 and so on in the middle of every board.
  const turn = lying ? 'rotate(90 56 56)' : '';
  const beam = (y: number) =>
    `<path d="M-2 ${y}H114" stroke="${INK}" stroke-width="9"/><path d="M-2 ${y}H114" stroke="#55555f" stroke-width="7"/>${[8, 24, 40, 56, 72, 88, 104].map((x) => `<circle cx="${x}" cy="${y}" r="1.9" fill="#9a9aa6"/>`).join('')}`;
  stamp(surface, `<g transform="${turn}">${beam(12)}${beam(100)}</g>`, { lift: 3, round: 1, gloss: 0.3 });
  if (raised) {
    // Every second link is narrow, as if seen from its edge. Links are 12 high but only 9.6 apart,
    // so they overlap like a chain.
    const links = (x: number) =>
      Array.from(
        { length: 12 },
        (_, i) =>
          `<ellipse cx="${x}" cy="${4 + i * 9.6}" rx="${i % 2 ? 1.8 : 4}" ry="6" fill="none" stroke="#84848e" stroke-width="2.4"/>`,
      ).join('');
    stamp(surface, `<g transform="${turn}">${links(22)}${links(90)}</g>`, { lift: 4, round: 1, gloss: 0.4 });
  }
  return surface;
};

/** What lies in the ground of its cell or on it. */
export const FLAT_FEATURES: Readonly<Record<string, () => Surface>> = {
  STAIRS_DOWN: stairsDown,
  LADDER_DOWN: ladderDown,
  CLOUD: mist,
  VODBRIDGE: bridge(false, false),
  HODBRIDGE: bridge(true, false),
  VCDBRIDGE: bridge(false, true),
  HCDBRIDGE: bridge(true, true),
  ...TRAPS,
  ...MAGIC_SIGNS,
};
