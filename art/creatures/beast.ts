/*
 * Turns a short description of an animal into one string of SVG. The height of the body follows
 * from leg length and bulk, and head, tail, legs and markings are placed from it. The pieces are
 * collected in a list whose order is the painting order, from the far side to the head, so moving
 * an entry changes what covers what. Tails and heads come from two tables of drawing functions
 * whose keys are also the allowed names in the type.
 */
import { INK } from '../drawing/relief';
import { disc, dot, limb, line, oval, path, plain } from '../drawing/strokes';
import { tone } from '../drawing/tone';

/**
 * Only coat and head are required; every other field has a fallback or leaves its detail out.
 * Colours go straight to the drawing helpers or into a fill attribute.
 */
export interface Beast {
  coat: string;
  /**
   * Also colours the muzzle of heads that have a pale one. When it is absent, the body derives it
   * from the coat with 0.25 and the head with 0.3.
   */
  belly?: string;
  head: keyof typeof HEADS;
  /**
   * Read by the dog head alone: cat and bear pass a fixed kind, and the other heads ignore it.
   */
  ears?: 'pointed' | 'floppy' | 'round';
  tail?: keyof typeof TAILS;
  mane?: string;
  horn?: string;
  tusks?: boolean;
  eyes?: string;
  marks?: 'stripes' | 'spots' | 'patch' | 'socks' | 'saddle' | 'wool';
  markColour?: string;
  /** Bulk of the body, 1 for a dog. */
  bulk?: number;
  /** Length of the legs in grid units. */
  legs?: number;
  spines?: string;
  collar?: string;
  heads?: number;
}

/**
 * Each function gets the point where the tail leaves the body and starts a little to the left of
 * it, so that the body, painted later, hides the root. The satisfies clause checks the signatures
 * yet keeps the literal keys, which Beast needs for its tail names.
 */
const TAILS = {
  bushy: ({ x, y, coat }) =>
    path(
      `M${x - 1} ${y}Q${x + 3} ${y + 1} ${x + 4} ${y - 5}Q${x + 5} ${y - 9} ${x + 2.6} ${y - 10}Q${x + 0.6} ${y - 6} ${x - 2} ${y - 2.6}Z`,
      coat,
    ),
  thin: ({ x, y, coat }) => limb(`M${x - 1} ${y}Q${x + 4.4} ${y + 1} ${x + 3.4} ${y - 7}`, coat, 1.4),
  curled: ({ x, y, coat }) =>
    limb(
      `M${x - 1} ${y - 1}Q${x + 4} ${y - 3} ${x + 2} ${y - 7}Q${x - 1} ${y - 7} ${x} ${y - 4.4}`,
      coat,
      1.6,
    ),
  sting: ({ x, y, coat }) =>
    limb(`M${x - 1} ${y}Q${x + 5} ${y - 2} ${x + 2} ${y - 9}`, coat, 1.7) +
    path(`M${x + 3.4} ${y - 8}L${x - 2.4} ${y - 12.4}L${x + 0.6} ${y - 7.4}Z`, '#f4ecd4'),
  stub: ({ x, y, coat }) => disc(x + 0.4, y - 1, 1.6, coat),
  hair: ({ x, y, coat, mane }) =>
    path(
      `M${x - 1} ${y - 2}Q${x + 3.6} ${y - 3} ${x + 3.6} ${y + 6}Q${x + 1.4} ${y + 5} ${x - 0.6} ${y + 1}Z`,
      mane ?? tone(coat, -0.4),
    ),
  thick: ({ x, y, coat }) =>
    path(
      `M${x - 3} ${y - 2.6}Q${x + 2} ${y - 3} ${x + 4} ${y + 4}Q${x + 1} ${y + 6} ${x - 4} ${y + 3.4}Z`,
      coat,
    ),
} satisfies Record<string, (tail: { x: number; y: number; coat: string; mane?: string }) => string>;

/**
 * Sizes scale with r, so each head passes a value near its own radius. A missing kind falls
 * through to the pointed pair.
 */
function drawEars(kind: Beast['ears'], x: number, y: number, r: number, colour: string): string {
  const inner = tone(colour, -0.3);
  if (kind === 'floppy')
    return path(
      `M${x + r * 0.1} ${y - r * 0.8}Q${x + r * 1.5} ${y - r * 0.9} ${x + r * 1.3} ${y + r * 0.8}Q${x + r * 0.6} ${y + r * 0.7} ${x + r * 0.1} ${y - r * 0.8}Z`,
      inner,
    );
  if (kind === 'round')
    return (
      disc(x - r * 0.7, y - r * 0.8, r * 0.42, inner) + disc(x + r * 0.75, y - r * 0.75, r * 0.42, inner)
    );
  return path(
    `M${x - r * 0.9} ${y - r * 0.4}L${x - r * 0.75} ${y - r * 1.75}L${x + r * 0.05} ${y - r * 0.8}ZM${x + r * 0.1} ${y - r * 0.8}L${x + r * 0.95} ${y - r * 1.7}L${x + r * 0.95} ${y - r * 0.3}Z`,
    colour,
  );
}

interface HeadParts {
  beast: Beast;
  x: number;
  y: number;
  coat: string;
  pale: string;
  /** Draws an eye. */
  seen: (x: number, y: number, r?: number) => string;
}

/**
 * Coordinates are relative to the centre of the head, and the order of each sum is the order of
 * painting: what should sit behind the skull comes before it. Eyes go through seen, so that their
 * colour and rim are settled in one place.
 */
const HEADS = {
  dog: ({ beast, x, y, coat, pale, seen }) =>
    drawEars(beast.ears === 'floppy' ? undefined : beast.ears, x, y, 4.2, coat) +
    oval(x, y, 4.5, 4.2, coat) +
    oval(x - 3.4, y + 1.8, 3, 1.9, pale) +
    dot(x - 5.8, y + 0.9, 1.05, INK) +
    seen(x - 1.2, y - 0.5) +
    (beast.ears === 'floppy' ? drawEars('floppy', x, y, 4.2, coat) : ''),
  cat: ({ x, y, coat, pale, seen }) =>
    drawEars('pointed', x, y, 4.7, coat) +
    oval(x, y, 5.1, 4.6, coat) +
    oval(x - 0.4, y + 2.1, 2.4, 1.6, pale) +
    dot(x - 0.4, y + 1.2, 0.6, '#e88a8a') +
    seen(x - 2.3, y - 0.3) +
    seen(x + 1.7, y - 0.3),
  bear: ({ x, y, coat, pale, seen }) =>
    drawEars('round', x, y, 4.8, coat) +
    disc(x, y, 5, coat) +
    oval(x - 0.8, y + 2, 2.5, 1.9, pale) +
    dot(x - 0.8, y + 1.1, 0.8, INK) +
    seen(x - 2.6, y - 0.6) +
    seen(x + 1.4, y - 0.6),
  pig: ({ x, y, coat, pale, seen }) =>
    oval(x, y, 4.9, 4.4, coat) +
    path(
      `M${x + 3.4} ${y - 2.6}L${x + 2.4} ${y - 6.8}L${x - 1.4} ${y - 3.4}ZM${x - 0.8} ${y - 3.6}L${x - 4.4} ${y - 6.4}L${x - 4} ${y - 1.6}Z`,
      tone(coat, -0.16),
    ) +
    oval(x - 3.6, y + 1.6, 2.8, 2.9, pale) +
    oval(x - 4.6, y + 1.4, 0.5, 0.9, INK) +
    oval(x - 2.8, y + 1.6, 0.5, 0.9, INK) +
    seen(x + 0.6, y - 0.8),
  rodent: ({ x, y, coat, seen }) =>
    disc(x + 1.6, y - 3.2, 2.2, tone(coat, 0.2)) +
    path(
      `M${x + 4} ${y - 2}Q${x} ${y - 5.6} ${x - 6} ${y + 1.8}Q${x - 3} ${y + 4.6} ${x + 3} ${y + 3.6}Z`,
      coat,
    ) +
    disc(x + 3, y - 3.4, 2, tone(coat, 0.1)) +
    dot(x - 5.8, y + 1.6, 0.9, '#e88a8a') +
    seen(x - 1.4, y - 0.4),
  horse: ({ beast, x, y, coat, seen }) => {
    const horn = beast.horn
      ? path(`M${x - 2} ${y - 3.4}L${x - 4.6} ${y - 9.6}L${x + 0.2} ${y - 4.2}Z`, beast.horn)
      : '';
    return (
      horn +
      path(
        `M${x + 1} ${y - 4}L${x + 2.2} ${y - 6.6}L${x + 3.6} ${y - 3}L${x + 3.4} ${y + 2}L${x - 3} ${y + 5.6}Q${x - 6.4} ${y + 5.6} ${x - 5.6} ${y + 2.4}Q${x - 3} ${y - 3} ${x + 1} ${y - 4}Z`,
        coat,
      ) +
      dot(x - 4.6, y + 3.6, 0.6, INK) +
      seen(x - 0.4, y - 0.6)
    );
  },
  ox: ({ beast, x, y, coat, pale, seen }) => {
    const horns = beast.horn
      ? path(
          `M${x - 2.6} ${y - 3}Q${x - 7} ${y - 3} ${x - 6.6} ${y - 8}Q${x - 4} ${y - 5.4} ${x - 0.6} ${y - 4.6}ZM${x + 1.6} ${y - 3.4}Q${x + 5.4} ${y - 4} ${x + 4.4} ${y - 8.6}Q${x + 2.4} ${y - 6} ${x - 0.4} ${y - 4.8}Z`,
          beast.horn,
        )
      : '';
    return (
      horns +
      path(
        `M${x - 3.6} ${y - 3.6}Q${x} ${y - 5.4} ${x + 4} ${y - 3}L${x + 2} ${y + 4}Q${x - 1.6} ${y + 6.4} ${x - 4.4} ${y + 3.8}Z`,
        coat,
      ) +
      oval(x - 1.8, y + 3.8, 2.9, 1.9, pale) +
      dot(x - 3, y + 3.6, 0.5, INK) +
      dot(x - 0.8, y + 3.8, 0.5, INK) +
      seen(x - 2.4, y - 0.8) +
      seen(x + 1.4, y - 0.8)
    );
  },
  trunk: ({ x, y, coat, seen }) =>
    limb(`M${x - 3} ${y + 1}Q${x - 6.6} ${y + 4} ${x - 5} ${y + 11}`, coat, 2.4) +
    disc(x, y, 4.8, coat) +
    path(
      `M${x + 1} ${y - 3.6}Q${x + 7.6} ${y - 4.4} ${x + 5.8} ${y + 3}Q${x + 3} ${y + 4.6} ${x + 1.4} ${y + 2.4}Z`,
      tone(coat, -0.14),
    ) +
    seen(x - 2.2, y - 0.8),
  lizard: ({ x, y, coat, seen }) =>
    path(
      `M${x + 4} ${y - 1.6}Q${x} ${y - 4} ${x - 3} ${y - 1.6}Q${x - 7.4} ${y - 1} ${x - 7} ${y + 1.4}Q${x - 3} ${y + 3.6} ${x + 4} ${y + 3}Z`,
      coat,
    ) +
    line(`M${x - 6.6} ${y + 1}L${x - 1} ${y + 1.2}`, INK, 0.6) +
    seen(x - 1.4, y - 1, 0.85),
} satisfies Record<string, (parts: HeadParts) => string>;

function drawHead(beast: Beast, x: number, y: number): string {
  const { coat } = beast;
  const pale = beast.belly ?? tone(coat, 0.3);
  const eye = beast.eyes ?? INK;
  // A coloured eye gets an ink dot beneath it that is 0.45 larger in radius, 1.35 against 0.9 by
  // default, which leaves a dark rim. A plain ink eye needs none.
  const seen = (ex: number, ey: number, r = 0.9) =>
    (beast.eyes ? dot(ex, ey, r + 0.45, INK) : '') + dot(ex, ey, r, eye);
  return HEADS[beast.head]({ beast, x, y, coat, pale, seen });
}

/** An animal on four legs that looks to the left. */
export function beast(spec: Beast): string {
  const { coat } = spec;
  const belly = spec.belly ?? tone(coat, 0.25);
  const bulk = spec.bulk ?? 1;
  const legs = spec.legs ?? 7;
  const dark = tone(coat, -0.22);
  const mark = spec.markColour ?? tone(coat, -0.5);
  const ry = 4.4 * bulk;
  // The feet stay put and the body moves. The defaults give ry 4.4 and a body centre at 29.4 - 7 -
  // 3.168 = 19.232; legs 2.6 with bulk 1.3 give 22.6816, a heavy body close to the ground.
  const bodyY = 29.4 - legs - ry * 0.72;
  const front = spec.head === 'cat' || spec.head === 'bear' ? 9 : 9.6;
  const long = spec.head === 'horse';
  // The horse's head sits high on its neck and the lizard's almost level with the body. For the
  // others the rise grows with bulk but stops at 6.16, so bulk alone cannot lift the head without
  // limit.
  const headY = long ? bodyY - 9.4 : spec.head === 'lizard' ? bodyY - 0.6 : bodyY - 5.6 * Math.min(1.1, bulk);
  const headX = long ? 8.4 : front;
  const thick = 1.3 + bulk * 0.8;
  const foot = spec.marks === 'socks' ? mark : undefined;
  const knee = (bodyY + 28.4) / 2 + 0.8;
  // Starts inside the body and ends at 28.3 with a short toe to the left. The knee swings by bend,
  // the foot by only a fifth of it. Socks repeat the lower end in the mark colour over the
  // finished leg.
  const leg = (x: number, bend: number, colour: string) =>
    limb(
      `M${x} ${bodyY + 0.6}Q${x + bend} ${knee} ${x + bend * 0.2} 28.3H${x + bend * 0.2 - 0.9}`,
      colour,
      thick,
    ) +
    (foot ? line(`M${x + bend * 0.3} 26.4L${x + bend * 0.2} 28.3H${x + bend * 0.2 - 0.9}`, foot, thick) : '');
  const layers = [
    TAILS[spec.tail ?? 'thin']({ ...spec, x: 26, y: bodyY }),
    leg(15.4, 0.5, dark),
    leg(25, 2.4, dark),
  ];
  if (long)
    layers.push(
      path(
        `M${headX + 1} ${headY - 2}L${headX + 4} ${headY - 3}Q${18} ${headY + 4} 19 ${bodyY - 2}L11 ${bodyY + 2}Q10 ${headY + 6} ${headX + 1} ${headY + 2}Z`,
        coat,
      ),
    );
  layers.push(
    oval(18.6, bodyY, 8, ry, coat),
    `<ellipse cx="18" cy="${bodyY + ry * 0.55}" rx="5.6" ry="${ry * 0.34}" fill="${belly}"/>`,
  );
  if (spec.marks === 'stripes')
    layers.push(
      line(
        [15, 18.4, 21.8, 25].map((x) => `M${x} ${bodyY - ry * 0.8}L${x - 0.6} ${bodyY + ry * 0.3}`).join(''),
        mark,
        1.1,
      ),
    );
  if (spec.marks === 'wool') {
    // Steps of 30 degrees put twelve curls on an ellipse smaller than the body, and their own
    // radius makes them bulge past its outline. Curl 0 lies at x 25.6 and curl 3 straight below
    // the centre. The dot afterwards fills the middle.
    const curl = (turn: number) => {
      const [x, y] = [18.6 + Math.cos(turn) * 7, bodyY + Math.sin(turn) * ry * 0.8];
      return disc(x, y, 2.7, mark);
    };
    layers.push(
      Array.from({ length: 12 }, (_, i) => curl((i * Math.PI) / 6)).join(''),
      dot(18.6, bodyY, ry, mark),
    );
  }
  if (spec.marks === 'spots')
    layers.push(
      [
        [14.6, -1.6],
        [18, 0],
        [21, -2],
        [24, 0.2],
        [17.6, -3],
      ]
        .map(([x, y]) => dot(x, bodyY + y, 0.95, mark))
        .join(''),
    );
  if (spec.marks === 'patch')
    layers.push(
      plain(`M17 ${bodyY - ry + 0.5}Q22 ${bodyY - ry} 25.6 ${bodyY - 1}Q23 ${bodyY + 2} 19 ${bodyY}Z`, mark),
    );
  if (spec.marks === 'saddle')
    layers.push(
      path(
        `M13.4 ${bodyY - ry + 0.2}Q19 ${bodyY - ry + 1.4} 24.4 ${bodyY - ry + 0.6}L24.8 ${bodyY + ry * 0.7}H13.6Z`,
        mark,
      ) + line(`M14.2 ${bodyY + ry * 0.45}H24.2`, '#f4d060', 0.9),
    );
  // The bases lie one unit below the highest point of the body and the tips three above it, so the
  // row moves with bulk and leg length.
  if (spec.spines)
    layers.push(
      path(
        [13, 16, 19, 22]
          .map((x) => `M${x} ${bodyY - ry + 1}L${x + 2} ${bodyY - ry - 3}L${x + 3} ${bodyY - ry + 1}Z`)
          .join(''),
        spec.spines,
      ),
    );
  // The near legs come after the markings and in the full coat colour. The disc in the same colour
  // hides where the hind leg joins the body; its radius is 2.4 at bulk 1.
  layers.push(
    leg(12.2, -0.4, coat),
    leg(21.6, 2.6, coat),
    `<circle cx="21.8" cy="${bodyY + 0.4}" r="${2 * bulk + 0.4}" fill="${coat}"/>`,
  );
  if (spec.mane && long)
    layers.push(
      path(
        `M${headX + 2.6} ${headY - 4.6}Q${headX + 8} ${headY - 1} ${20} ${bodyY - 3}L17 ${bodyY - 1.4}Q${headX + 5.4} ${headY + 4} ${headX + 2.4} ${headY - 1}Z`,
        spec.mane,
      ),
    );
  // Painted before the head, so that it shows as a ruff around it.
  if (spec.mane && !long) layers.push(disc(headX + 0.6, headY + 0.6, 6.4, spec.mane));
  if (spec.collar)
    layers.push(
      line(
        `M${headX + 1} ${headY + 4.4}Q${headX + 4.6} ${headY + 4} ${headX + 5} ${headY + 1}`,
        spec.collar,
        1.5,
      ),
    );
  // Extra heads go from the farthest to the nearest, and the main head follows last, over them.
  // With heads 3 they sit 11.2 and then 5.6 to the right, raised by 1.6 and 2.6. Zero or one gives
  // just the main head.
  for (let more = (spec.heads ?? 1) - 1; more > 0; more--) {
    layers.push(drawHead(spec, headX + more * 5.6, headY - 3.6 + more));
  }
  layers.push(drawHead(spec, headX, headY));
  if (spec.tusks)
    layers.push(
      path(
        `M${headX - 3.6} ${headY + 3}Q${headX - 6.6} ${headY + 5} ${headX - 7.4} ${headY + 1}Q${headX - 5} ${headY + 2.4} ${headX - 2.6} ${headY + 1.4}Z`,
        '#f6f0dc',
      ),
    );
  return layers.join('');
}
