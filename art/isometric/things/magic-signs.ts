/*
 * Paints magic traps and portals on a worn slab, sharing a ring of letters around the middle of
 * the cell. A rune is first cut into the stone and then filled with glowing colour along the same
 * lines; the portal instead replaces the slab within its stone ring by a whirl computed for each
 * pixel.
 */
import { tone } from '../../drawing/tone';
import { noise, smoothstep } from '../painting/fields';
import { engrave, type Surface, stamp, tint } from '../painting/surface';
import { GROUND, MIDDLE, slab } from './ground';

/**
 * Drawn around the origin, 37 to 44 pixels above it, so that turning them sets them in a circle
 * between a rune's rings at 33 and 48.
 */
const LETTERS = ['M0 -44V-37M-2 -42L2 -39', 'M-2 -44L2 -40L-2 -37', 'M-2 -44V-37M2 -44V-37M-2 -41H2'];

const ring = (radius: number, width: number, colour: string) =>
  `<circle cx="${MIDDLE}" cy="${MIDDLE}" r="${radius}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;

const writing = (colour: string) =>
  Array.from(
    { length: 12 },
    (_, i) =>
      `<path d="${LETTERS[i % 3]}" transform="translate(56 56) rotate(${i * 30})" fill="none" stroke="${colour}" stroke-width="1.6"/>`,
  ).join('');

/** A sign that burns in the stone. */
const rune = (sign: string, colour: string) => (): Surface => {
  const surface = slab('#5a5660');
  const stroke = (paint: string, width: number) =>
    `<path d="${sign}" transform="translate(56 56)" fill="none" stroke="${paint}" stroke-width="${width}" stroke-linejoin="round" stroke-linecap="round"/>`;
  const lines = ring(48, 2, colour) + ring(33, 2.4, colour) + writing(colour) + stroke(colour, 4);
  // With a darkness of 0 the cut changes only the relief; the colour comes from the stamp below.
  engrave(surface, lines, 2.2, 0);
  for (let i = 0; i < surface.relief.length; i++) {
    const fromMiddle = Math.hypot((i % GROUND.width) - MIDDLE, Math.floor(i / GROUND.width) - MIDDLE);
    tint(surface, i, colour, 0.3 * Math.exp(-((fromMiddle / 40) ** 4)));
  }
  // A lift of 0 without level leaves the relief as it is and adds only colour and glow. With
  // level, the grooves just cut would be filled up to zero.
  stamp(surface, lines, { lift: 0, round: 0, glow: 0.9 });
  stamp(surface, stroke(tone(colour, 0.65), 1.4), { lift: 0, round: 0, glow: 1 });
  return surface;
};

/** A whirl of light with no ground beneath. */
function portal(): Surface {
  const surface = slab('#5a5660');
  stamp(surface, ring(46, 11, '#8a8290'), { lift: 5, round: 2 });
  engrave(surface, writing('#000'), 1.6, 0.4);
  const wisps = noise(GROUND, 22, 361, 3);
  for (let i = 0; i < wisps.length; i++) {
    const [x, y] = [(i % GROUND.width) - MIDDLE + 0.5, Math.floor(i / GROUND.width) - MIDDLE + 0.5];
    const fromMiddle = Math.hypot(x, y);
    const inside = 1 - smoothstep(39, 41, fromMiddle);
    if (inside === 0) continue;
    // Three times the angle gives three arms, and the root of the distance bends them. The factor
    // has to be a whole number: the angle jumps by a full turn at the left, which then makes three
    // full waves and leaves no seam.
    const arms = Math.sin(Math.atan2(y, x) * 3 + Math.sqrt(fromMiddle) * 2.6 + wisps[i] * 1.6);
    tint(surface, i, '#3a1466', inside);
    tint(surface, i, '#a24be0', inside * smoothstep(-0.5, 0.8, arms));
    tint(surface, i, '#f2c8ff', inside * smoothstep(0.55, 1, arms) * 0.8);
    tint(surface, i, '#ffffff', Math.exp(-((fromMiddle / 11) ** 2)));
    surface.relief[i] = surface.relief[i] * (1 - inside) - 4 * inside;
    surface.glow[i] = inside;
  }
  return surface;
}

/**
 * Signs are drawn around the origin and stay within about 26 pixels of it, clear of the inner
 * ring. The circle of TRAP_ANTI_MAGIC ends at 0.1 instead of 0 because SVG leaves out an arc that
 * ends where it began.
 */
export const MAGIC_SIGNS: Readonly<Record<string, () => Surface>> = {
  TRAP_TELEPORTER: rune('M0 -22V22M-22 0H22M-10 -10L10 10M10 -10L-10 10', '#c65ae0'),
  LEVEL_TELEPORTER: rune('M-16 -2L0 -20L16 -2M-16 16L0 -2L16 16', '#e0484a'),
  MAGIC_PORTAL: portal,
  MAGIC_TRAP: rune('M0.0 -22.0L9.5 19.8L-17.2 -13.7L21.4 4.9L-21.4 4.9L17.2 -13.7L-9.5 19.8Z', '#4e94ea'),
  TRAP_ANTI_MAGIC: rune('M-15 -15L15 15M15 -15L-15 15M0 -20A20 20 0 1 0 0.1 -20', '#9aa6bc'),
  TRAP_POLYMORPH: rune('M0 0Q9 -9 0 -13T-16 0T0 17T20 0T4 -22', '#5cc43e'),
};
