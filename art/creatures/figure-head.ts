/*
 * Builds one head as a string of layers around a centre and radius: ears and horns, then the skin
 * oval over their roots, then face, beard, hair and hat, each painted over the last. Face
 * positions largely scale with the radius, so one entry serves heads of different sizes. The entry
 * is chosen from a table and receives eye measures worked out once for it. Figure is imported as a
 * type only, which is erased, so no import cycle arises at run time although the figure module
 * imports this one.
 */
import { GOLD, STEEL } from '../drawing/materials';
import { INK } from '../drawing/relief';
import { bar, disc, dot, limb, line, oval, path, plain } from '../drawing/strokes';
import { tone } from '../drawing/tone';
import type { Figure } from './figure';
import { drawHat } from './figure-gear';

/**
 * Without a hair colour nothing is drawn, whatever the style. Long and wild hair get the ordinary
 * cap here; the part behind the head comes from figure().
 */
function drawHair(figure: Figure, x: number, y: number, r: number): string {
  if (!figure.hair) return '';
  // The inner edge turns back above the eyes: for y 9.6 and r 5.2 its two curves meet at 7.52,
  // while human eyes sit at about 10.5.
  const cap = path(
    `M${x - r - 0.2} ${y + 0.6}Q${x - r - 0.8} ${y - r - 1} ${x} ${y - r - 0.8}T${x + r + 0.2} ${y + 0.6}Q${x + r * 0.7} ${y - r * 0.35} ${x + r * 0.2} ${y - r * 0.4}Q${x - r * 0.5} ${y - r * 0.3} ${x - r - 0.2} ${y + 0.6}Z`,
    figure.hair,
  );
  const shine = line(
    `M${x - r * 0.55} ${y - r * 0.62}Q${x - r * 0.1} ${y - r * 1.05} ${x + r * 0.5} ${y - r * 0.74}`,
    tone(figure.hair, 0.4),
    1,
  );
  if (figure.hairStyle === 'mohawk')
    return path(
      `M${x - 1.3} ${y - r * 0.5}L${x - 1.8} ${y - r - 3.4}H${x + 1.8}L${x + 1.3} ${y - r * 0.5}Z`,
      figure.hair,
    );
  // The bun goes under the cap, which covers its lower part.
  if (figure.hairStyle === 'bun') return disc(x, y - r - 1.2, 2, figure.hair) + cap + shine;
  return cap + shine;
}

interface FaceParts {
  figure: Figure;
  x: number;
  y: number;
  r: number;
  /** How far each eye is from the middle. */
  apart: number;
  eye: string;
  glow: boolean;
  /**
   * Draws both eyes at a given height; their horizontal places are already bound in, so an entry
   * passes no x.
   */
  pair: (height: number, size?: number) => string;
}

const FACES = {
  human: ({ y, r, pair }) => pair(y + r * 0.18),
  nose: ({ figure, x, y, r, pair }) =>
    pair(y) + oval(x, y + r * 0.42, r * 0.26, r * 0.36, tone(figure.skin, -0.12)),
  tusks: ({ x, y, r, pair }) =>
    pair(y - 0.2) +
    line(`M${x - r * 0.5} ${y + r * 0.6}H${x + r * 0.5}`, INK, 0.8) +
    plain(
      `M${x - r * 0.55} ${y + r * 0.62}l0.6 -2 0.8 2zM${x + r * 0.55} ${y + r * 0.62}l-0.6 -2 -0.8 2z`,
      '#f6f0dc',
    ),
  fangs: ({ x, y, r, pair }) =>
    pair(y + 0.2) +
    line(`M${x - r * 0.4} ${y + r * 0.55}H${x + r * 0.4}`, INK, 0.7) +
    plain(
      `M${x - r * 0.36} ${y + r * 0.55}l0.5 1.7 0.6 -1.7zM${x + r * 0.36} ${y + r * 0.55}l-0.5 1.7 -0.6 -1.7z`,
      '#ffffff',
    ),
  snout: ({ figure, x, y, r, pair }) =>
    pair(y - r * 0.1) +
    oval(x, y + r * 0.5, r * 0.6, r * 0.46, tone(figure.skin, 0.2)) +
    dot(x - 0.9, y + r * 0.4, 0.5, INK) +
    dot(x + 0.9, y + r * 0.4, 0.5, INK),
  beak: ({ x, y, r, pair }) =>
    pair(y - r * 0.05) +
    path(`M${x - r * 0.4} ${y + r * 0.2}H${x + r * 0.4}L${x} ${y + r * 1.1}Z`, '#f0b040'),
  // The sockets are always dark. The light inside them needs an eye colour, since eye falls back
  // to INK and would not show.
  skull: ({ x, y, r, apart, eye, glow }) =>
    dot(x - apart, y + 0.1, 1.5, INK) +
    dot(x + apart, y + 0.1, 1.5, INK) +
    (glow ? dot(x - apart, y + 0.1, 0.8, eye) + dot(x + apart, y + 0.1, 0.8, eye) : '') +
    line(
      `M${x - r * 0.4} ${y + r * 0.7}H${x + r * 0.4}M${x - 0.9} ${y + r * 0.55}V${y + r * 0.9}M${x + 0.9} ${y + r * 0.55}V${y + r * 0.9}`,
      INK,
      0.6,
    ),
  // Reads figure.eyes itself rather than eye, whose INK fallback would vanish on the INK band.
  wraps: ({ figure, x, y, r, apart }) =>
    bar(x - r * 0.8, y - 0.8, r * 1.6, 2, INK) +
    dot(x - apart, y + 0.2, 0.8, figure.eyes ?? '#ffd860') +
    dot(x + apart, y + 0.2, 0.8, figure.eyes ?? '#ffd860') +
    line(
      `M${x - r * 0.9} ${y - r * 0.55}L${x + r * 0.8} ${y - r * 0.35}M${x - r * 0.8} ${y + r * 0.6}L${x + r * 0.8} ${y + r * 0.45}`,
      INK,
      0.5,
    ),
  mask: ({ figure, x, y, r, pair }) =>
    bar(x - r * 0.85, y - 0.9, r * 1.7, 2.4, tone(figure.skin, 0.1)) + pair(y + 0.2, 0.8),
  blank: ({ x, y, r, apart, eye }) =>
    dot(x, y + 0.4, r * 0.78, INK) + dot(x - apart, y + 0.5, 0.95, eye) + dot(x + apart, y + 0.5, 0.95, eye),
  tentacles: ({ figure, x, y, r, pair }) =>
    pair(y - r * 0.1) +
    limb(
      `M${x - 2} ${y + r * 0.5}Q${x - 3} ${y + r} ${x - 2} ${y + r + 2.4}M${x} ${y + r * 0.5}V${y + r + 3}M${x + 2} ${y + r * 0.5}Q${x + 3} ${y + r} ${x + 2} ${y + r + 2.4}`,
      figure.skin,
      1.1,
    ),
  cyclops: ({ x, y, r }) =>
    disc(x, y, 1.9, '#ffffff') +
    dot(x, y, 0.95, INK) +
    line(`M${x - r * 0.4} ${y + r * 0.65}H${x + r * 0.4}`, INK, 0.7),
} satisfies Record<string, (parts: FaceParts) => string>;
export type Face = keyof typeof FACES;

function drawFace(figure: Figure, x: number, y: number, r: number): string {
  const apart = r * 0.42;
  const eye = figure.eyes ?? INK;
  const glow = figure.eyes !== undefined;
  // An eye with a colour of its own first gets an INK dot 0.5 larger, which outlines it; plain INK
  // eyes need none. For r 5.2 the eyes sit about 2.18 either side of the middle.
  const pair = (height: number, size = 0.95) =>
    (glow ? dot(x - apart, height, size + 0.5, INK) + dot(x + apart, height, size + 0.5, INK) : '') +
    dot(x - apart, height, size, eye) +
    dot(x + apart, height, size, eye);
  return FACES[figure.face ?? 'human']({ figure, x, y, r, apart, eye, glow, pair });
}

/**
 * Fallback for a figure that sets no hatColour. A hood matches the clothes, or the skin when there
 * are none.
 */
function hatColour({ hat, clothes, skin }: Figure): string {
  if (hat === 'crown') return GOLD;
  return hat === 'hood' ? (clothes ?? skin) : STEEL;
}

/** A head with all that grows or sits on it. */
export function drawHead(spec: Figure, x: number, y: number, r: number): string {
  const layers: string[] = [];
  // Ears and horns are pushed before the oval so that it covers their inner ends where they
  // overlap. The value 'none' draws nothing, the same as leaving ears out.
  if (spec.ears === 'pointed') {
    layers.push(
      path(
        `M${x - r + 0.6} ${y - 1}L${x - r - 3.6} ${y - 2.8}L${x - r + 0.8} ${y + 2.4}ZM${x + r - 0.6} ${y - 1}L${x + r + 3.6} ${y - 2.8}L${x + r - 0.8} ${y + 2.4}Z`,
        spec.skin,
      ),
    );
  }
  if (spec.ears === 'large') {
    layers.push(
      path(
        `M${x - r + 1} ${y - 2.4}L${x - r - 4.2} ${y - 5}L${x - r + 0.4} ${y + 3}ZM${x + r - 1} ${y - 2.4}L${x + r + 4.2} ${y - 5}L${x + r - 0.4} ${y + 3}Z`,
        spec.skin,
      ),
    );
  }
  if (spec.horns) {
    layers.push(
      path(
        `M${x - r * 0.9} ${y - r * 0.4}Q${x - r - 2.6} ${y - r - 1} ${x - r * 0.9} ${y - r - 4.4}Q${x - r * 0.8} ${y - r - 1} ${x - r * 0.2} ${y - r * 0.8}ZM${x + r * 0.9} ${y - r * 0.4}Q${x + r + 2.6} ${y - r - 1} ${x + r * 0.9} ${y - r - 4.4}Q${x + r * 0.8} ${y - r - 1} ${x + r * 0.2} ${y - r * 0.8}Z`,
        spec.horns,
      ),
    );
  }
  layers.push(oval(x, y, r, r * 0.98, spec.skin));
  layers.push(drawFace(spec, x, y, r));
  // The beard's upper edge lies half a radius below the middle of the head, clear of human eyes.
  // Its tip is 2 radii down, over the chest: 20 for y 9.6 and r 5.2.
  if (spec.beard) {
    layers.push(
      path(
        `M${x - r * 0.95} ${y + r * 0.25}Q${x} ${y + r * 0.75} ${x + r * 0.95} ${y + r * 0.25}Q${x + r * 0.8} ${y + r * 1.5} ${x} ${y + r * 2}Q${x - r * 0.8} ${y + r * 1.5} ${x - r * 0.95} ${y + r * 0.25}Z`,
        spec.beard,
      ),
    );
  }
  layers.push(drawHair(spec, x, y, r));
  // The hat goes last, so it covers the hair and the roots of any horns it overlaps.
  if (spec.hat) layers.push(drawHat(spec.hat, x, y, r, spec.hatColour ?? hatColour(spec)));
  return layers.join('');
}
