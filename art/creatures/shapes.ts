/*
 * Draws creatures as strings of SVG markup, laid out on a grid of about 32 by 32 units with its
 * middle at 16, y growing downwards. Each exported function joins the strings of the stroke
 * helpers with `+` and returns them without an enclosing `svg` element. SVG paints in document
 * order, so the order of the terms is the stacking order: what lies behind comes first, and faces
 * and highlights come late. Shades that the caller doesn't give are mostly derived from the main
 * colour with `tone`. Nothing is kept between calls, so the same arguments go through the same
 * steps.
 */
import { INK } from '../drawing/relief';
import { bar, disc, dot, limb, line, mirrored, oval, path, plain, scaled } from '../drawing/strokes';
import { tone } from '../drawing/tone';
import { type Figure, figure } from './figure';

/** Eyes that shine out of a dark socket, unless they are ink themselves. */
export function eyes(x: number, y: number, apart: number, colour = INK, size = 1): string {
  // The socket is an ink dot 0.5 larger in radius, placed first so that the coloured dot leaves a
  // dark ring around itself. An ink eye on an ink socket would merely look bigger, hence the empty
  // string for that case.
  const one = (at: number) => (colour === INK ? '' : dot(at, y, size + 0.5, INK)) + dot(at, y, size, colour);
  // `x` is the midpoint of the pair: `x` 16 with `apart` 6 gives eyes at 13 and 19. Heads seen
  // from the side pass 0.01, which puts both dots on practically the same spot, so they read as
  // one eye.
  return one(x - apart / 2) + one(x + apart / 2);
}

/**
 * Returns one of two separate drawings, picked by `baby`; the young one isn't the adult shrunk.
 * `belly` and `wing` can default to shades of `colour` because parameters are evaluated from left
 * to right. The trailing `= {}` lets a caller pass the colour alone.
 */
export function dragon(
  colour: string,
  { baby = false, belly = tone(colour, 0.45), wing = tone(colour, -0.25), eye = '#ffe050' } = {},
): string {
  // The young dragon has its own proportions: a head 6 by 5.2 in radius against a body of 6.4 by
  // 5, and an eye of 1.3 where the adult has 0.9. The whole drawing is then scaled by 0.88.
  if (baby) {
    return scaled(
      limb('M20 26Q30 28 28 20', colour, 2) +
        path('M17 19L22 10L24.6 13L27.6 13.4L25 19L20 22Z', wing) +
        oval(17, 24, 6.4, 5, colour) +
        plain('M11.6 24Q15 29.6 19.6 27.6Q15 25 12.4 21Z', belly) +
        limb('M13.4 27V29M19.4 27V29', colour, 2.6) +
        path('M13.6 9.6L16.6 5.6L17 10.8ZM10 8.6L11.6 4.4L13.8 8.8Z', '#f2e6c8') +
        oval(11.4, 14, 6, 5.2, colour) +
        oval(7, 16, 3.8, 2.6, tone(colour, 0.14)) +
        dot(4.6, 15.2, 0.6, INK) +
        eyes(11, 12.6, 0.01, eye, 1.3),
      0.88,
    );
  }
  // Tail and wing come before the body, which covers their roots. Neck, horns and head follow in
  // that order, so that the head hides the lower ends of the horns. The snout points left, as on
  // the other heads drawn from the side.
  return (
    limb('M21 24Q31.4 29 29 19', colour, 2.2) +
    path('M27 19.6L29.2 14.6L30.9 20Z', tone(colour, -0.2)) +
    path('M14.6 17L22.6 2.2L25 6.4L30.4 6L27.6 11.4L30.2 16.4L24.6 16.4L19.6 21Z', wing) +
    line('M16.6 16.6L22.6 3.6M18 17L27 9M19 18L27 15.6', tone(wing, -0.4), 0.7) +
    oval(18, 22, 7.2, 5.8, colour) +
    plain('M10.8 20.6Q13 28.4 20.4 27Q14.6 24.6 13.4 17.6Z', belly) +
    limb('M13.8 25.6L12.6 28.8H11.6M21.6 25L23 28.8H21.6', colour, 2.6) +
    dot(21.6, 23, 2.6, colour) +
    limb('M13.6 19.6Q8.8 17 10.6 9.6', colour, 4.4) +
    line('M11.8 20.6Q7.6 17 8.9 11', belly, 1.5) +
    path('M11.4 6.6L17 2.4L14 8.4ZM9 5.4L12 1.6L12 6.4Z', '#f2e6c8') +
    path('M13.6 10.4Q13.4 5 8.6 5.4L3.6 8.2Q1.2 9.6 2.2 11.2L8 11L7 13L11.4 12.6Z', colour) +
    line('M2.8 11L8 10.8', INK, 0.6) +
    dot(3.7, 9.2, 0.5, INK) +
    eyes(8.6, 7.8, 0.01, eye, 0.9)
  );
}

export function snake(
  colour: string,
  { pattern = tone(colour, -0.4), hood = false, eye = INK } = {},
): string {
  // The wide lower coil comes before the narrower upper one, each followed at once by its own
  // markings, so the upper coil can overlap those below. The optional hood sits after the coils
  // but before neck and head, which keeps it behind them.
  return (
    limb('M26.6 22Q30.4 20.4 28.6 16', colour, 1.6) +
    oval(17.4, 25.6, 11, 4, colour) +
    line('M9.6 25.8L10.6 28M14 26.8L14.6 29M19 27L19.2 29M24 26L25 28', pattern, 1.2) +
    oval(18.4, 21.4, 7.8, 3.2, colour) +
    line('M14 21.8L14.6 23.8M18.4 22.4V24.4M22.8 21.8L22.6 23.6', pattern, 1.2) +
    (hood ? path('M13 18Q5.4 13 8.6 5.6Q13 2.4 17.4 5.6Q20.6 13 16.6 18.6Z', tone(colour, 0.12)) : '') +
    limb('M15.6 20Q11.4 16 13 9', colour, 3.6) +
    line('M13.2 17.6L15.6 16.4M12 13.4L14.6 13', pattern, 1.1) +
    oval(11.2, 7.6, 4.4, 3.1, colour) +
    line('M7 8.8L4.4 9.6L3 8.8M4.4 9.6L3.2 11', '#e04040', 0.7) +
    eyes(9.8, 6.8, 0.01, eye, 0.85)
  );
}

export function naga(
  colour: string,
  { hatchling = false, face = '#e8c8a0', hair = tone(colour, -0.45), hood = tone(colour, 0.2) } = {},
): string {
  // Built like `snake`, with two coils, then the hood, then the neck, but ending in a face seen
  // from the front, so the eyes are a real pair at 12.1 and 15.9. A hatchling gets ink eyes, for
  // which `eyes` leaves out the sockets.
  const drawn =
    limb('M26.6 23Q31 21 28.6 15', colour, 1.8) +
    oval(17.4, 25.8, 11, 3.9, colour) +
    line('M9.6 26L10.6 28.4M14 27L14.6 29.2M19 27.2L19.2 29.2M24 26.2L25 28.2', tone(colour, -0.35), 1.2) +
    oval(17.8, 21.8, 7.6, 3.1, colour) +
    path('M12 20Q3 13.4 7.6 5Q14 0.6 20.4 5Q25 13.4 17 20.6Z', hood) +
    limb('M15 20Q13.6 17 14 13', colour, 4.6) +
    line('M13.6 19.4L16 19.4M12.9 17L15.4 17M12.8 14.8H15.2', tone(colour, 0.5), 0.8) +
    oval(14, 9, 4.5, 4.6, face) +
    path('M9.4 9Q9 3.4 14 3.6T18.6 9Q16.6 6.4 14 6.4T9.4 9Z', hair) +
    eyes(14, 9.6, 3.8, hatchling ? INK : '#ffd040', 0.8);
  // Scaling comes last and takes in the finished drawing, so both ages share the same coordinates
  // and a change above alters both.
  return hatchling ? scaled(drawn, 0.68) : drawn;
}

export function worm(colour: string, { teeth = false, rings = tone(colour, -0.3) } = {}): string {
  // Runs from the tail to the neck at 11, 10.4. That end lies inside the head oval around 11.6,
  // 8.4, which is drawn later and hides it; move one and the other has to follow.
  const body = 'M27.4 27Q31 20 24.6 19.6T14 25.6Q6 28.6 7.6 18.6T11 10.4';
  // `teeth` changes two things together: the colour inside the mouth, and whether fangs or a plain
  // ink dot are drawn in it. The rings are separate strokes placed by hand along `body`, so they
  // don't follow if that path changes.
  return (
    limb(body, colour, 5.2) +
    line(
      'M24.4 17.4L24.2 22M18.4 20L20.6 24.2M12.8 23.4L14.4 27.6M5.4 22.4L9.8 23.4M5.2 17.2L10 18',
      rings,
      1,
    ) +
    oval(11.6, 8.4, 5.4, 5.2, colour) +
    oval(10.4, 8.4, 3.7, 3.5, teeth ? '#7a1c2c' : tone(colour, -0.45)) +
    (teeth
      ? plain(
          'M7.6 6.2L9 8L9.8 5.2ZM10.6 5L11.4 7.4L12.8 5.8ZM7.6 10.6L9.2 9.2L10 11.8ZM10.8 11.8L11.4 9.6L13 10.8Z',
          '#fff8e6',
        )
      : dot(9.8, 8, 1.4, INK))
  );
}

/** A heap of something soft; `height` 1 is a dome as wide as it is high. */
export function blob(
  colour: string,
  {
    height = 0.7,
    width = 11.5,
    spots,
    face = false,
    bubbles = false,
    eye,
  }: {
    /**
     * Relative to the full width, not in grid units: the heap rises `width * 2 * height` above its
     * base line.
     */
    height?: number;
    /**
     * Half the width, measured from the middle at 16, so a value above 16 would run past the sides
     * of the grid.
     */
    width?: number;
    /**
     * A colour that also works as the switch: without it there are no spots.
     */
    spots?: string;
    face?: boolean;
    bubbles?: boolean;
    /**
     * Has an effect only together with `face`. Left undefined, it makes `eyes` fall back to its
     * own default, ink.
     */
    eye?: string;
  } = {},
): string {
  // The base is at 29. The defaults give 29 - 11.5 * 2 * 0.7 = 12.9 for the top, with sides at 4.5
  // and 27.5; a `height` of 1 lifts the top to 6.
  const top = 29 - width * 2 * height;
  const left = 16 - width;
  const right = 16 + width;
  // The outline, the highlight and the face follow `top`; by default the eyes sit at (12.9 + 29) /
  // 2 + 0.4 = 21.35. Of the spots and bubbles only the last of each group does, while the others
  // have fixed places, so look at them again when choosing a very different size.
  return (
    path(
      `M${left} 28.6Q${left + 0.6} ${top + 3} ${12} ${top}Q16.6 ${top - 1.6} ${20.6} ${top + 1.2}Q${right - 0.6} ${top + 4} ${right} 28.6Q${right - 3} 30 ${right - 5.4} 29Q16 30.6 ${left + 5} 29.2Q${left + 2} 30 ${left} 28.6Z`,
      colour,
    ) +
    `<ellipse cx="${12}" cy="${top + 4}" rx="${width * 0.28}" ry="1.7" fill="${tone(colour, 0.6)}"/>` +
    (spots
      ? dot(10.6, 24.6, 1.5, spots) +
        dot(16.6, 21.6, 1.3, spots) +
        dot(21.6, 25, 1.7, spots) +
        dot(15, 27, 1.1, spots) +
        dot(20, top + 5, 1.1, spots)
      : '') +
    (bubbles
      ? disc(20, 24.4, 1.8, tone(colour, 0.35)) +
        disc(11.4, 25.6, 1.3, tone(colour, 0.35)) +
        disc(16.2, top + 6, 1.2, tone(colour, 0.35))
      : '') +
    (face
      ? eyes(16, (top + 29) / 2 + 0.4, 6, eye, 1.2) + line(`M12.6 ${(top + 29) / 2 + 4}H19.4`, INK, 0.9)
      : '')
  );
}

export function cube(colour: string): string {
  // The whole silhouette is filled first, then the top and right faces are laid over it about 0.6
  // inside its edge. The pale stick with knobs at its ends goes on the front face, and the edge
  // lines come last so that they run over everything.
  return (
    path('M5 11L11 5H28V22L22 28.6H5Z', colour) +
    plain('M5.6 11.2L11.2 5.6H27.4L21.8 11.2Z', tone(colour, 0.4)) +
    plain('M22.2 11.6L27.6 6V21.8L22.2 27.6Z', tone(colour, -0.25)) +
    limb('M9 22.6L16 17', '#f4ecd8', 1.5) +
    dot(8.4, 21.4, 1.3, '#f4ecd8') +
    dot(9.8, 23.6, 1.3, '#f4ecd8') +
    dot(16.6, 15.8, 1.3, '#f4ecd8') +
    line('M5 11H22V28M22 11L28 5', tone(colour, 0.6), 0.7)
  );
}

export function eyeball(
  iris: string,
  { white = '#f2ece2', lashes }: { white?: string; lashes?: string } = {},
): string {
  // The strands start inside the ball, 7, 20 being about 10.5 from its centre against a radius of
  // 11, so the disc drawn next covers their roots. Iris and pupil share a centre left of the
  // ball's, which turns the gaze to the left.
  return (
    (lashes
      ? limb(
          'M7 20Q4 25 6 28.4M12 23.6Q10.6 27 12.4 30M20 23.6Q21.6 27 19.8 30M25 20Q28 25 26 28.4',
          lashes,
          1,
        )
      : '') +
    disc(16, 14.6, 11, white) +
    line('M6.6 17Q9 16.6 10.4 18M24.4 20Q23 18.6 21.6 19.4', '#d86a6a', 0.7) +
    disc(14.6, 14.8, 6, iris) +
    dot(14.6, 14.8, 3, INK) +
    dot(12.4, 12.4, 1.5, '#ffffff')
  );
}

export function sphere(colour: string, core: string, kind: 'fire' | 'ice' | 'spark'): string {
  // All three strings are built on each call and `kind` picks one. A new kind needs a member in
  // the union and an entry here, since a missing entry would put the text "undefined" into the
  // markup. The rays go first so that the disc hides their inner ends.
  const rays = {
    fire: path(
      'M8 18Q3 12 8.6 6Q9 9 11 8Q10.6 3.4 16 1.4Q15 5 18 5.4Q21 4 20.6 1.6Q27 7 25 12Q28.6 13 25.6 20Z',
      '#ff8a2a',
    ),
    ice: path(
      'M16 1.4L18.4 8H13.6ZM16 30.6L18.4 24H13.6ZM1.4 16L8 13.6V18.4ZM30.6 16L24 13.6V18.4ZM5.6 5.6L12 8.6L8.6 12ZM26.4 26.4L20 23.4L23.4 20ZM5.6 26.4L8.6 20L12 23.4ZM26.4 5.6L23.4 12L20 8.6Z',
      '#c8f0ff',
    ),
    spark: limb(
      'M9 9L5 7.4L4.6 3.6M23 9L26 5L29.4 5.4M9 23L6 25L5.8 28.6M23 23L27 24.4L28.4 28',
      '#ffe85a',
      1.1,
    ),
  }[kind];
  return rays + disc(16, 16.6, 8.6, colour) + dot(14.6, 15.4, 5, core) + dot(13.4, 13.8, 1.8, '#ffffff');
}

export function vortex(colour: string, extra = ''): string {
  // Hides the exported function `light` inside this function; `jellyfish` does the same.
  const light = tone(colour, 0.35);
  // `extra` is markup, not text: it is appended as it stands and so lies on top of the funnel. A
  // string from `elementalFace` fits there.
  return (
    path(
      'M2.4 7Q5 14 9.6 17Q8.4 20.6 12.4 23Q12 27 16.6 30.4Q17.6 27 21 23.4Q20.6 21 23.8 17.6Q28.6 13 29.6 7Q16 -1.6 2.4 7Z',
      colour,
    ) +
    oval(16, 6.4, 12.6, 3.8, light) +
    `<ellipse cx="16" cy="6.6" rx="8" ry="2" fill="${tone(colour, -0.5)}"/>` +
    line('M6.4 13Q16 17.6 25.4 13M9.8 18.6Q16 21.6 22.6 18.6M12.8 24Q16 25.6 19.6 24', light, 1.3) +
    extra
  );
}

export function light(colour: string, core: string): string {
  // A triangle standing on the centre line, 5.2 wide, with its tip `reach` above the centre, then
  // turned about 16, 16. A reach of 14.4 puts the tip at y 1.6 before turning.
  const ray = (degrees: number, reach: number) =>
    `<path d="M16 ${16 - reach}L18.6 16L13.4 16Z" fill="${colour}" transform="rotate(${degrees} 16 16)"/>`;
  // Twelve steps of 30 degrees close the circle. Even indexes are the long rays and odd ones the
  // short, so changing to an odd count would put two long rays side by side.
  const rays = Array.from({ length: 12 }, (_, i) => ray(i * 30, i % 2 ? 10.6 : 14.4)).join('');
  return rays + dot(16, 16, 8, colour) + dot(16, 16, 5.4, core) + dot(14, 13.8, 1.8, '#ffffff');
}

export function mushroom(
  cap: string,
  {
    stem = '#efe4cc',
    spots,
    face = false,
    arms,
  }: { stem?: string; spots?: string; face?: boolean; arms?: string } = {},
): string {
  // Arms go behind the stem, and the cap comes after it because its lower edge sags to about 18.5
  // and covers the top of the stem at 16. The face is on the stem, below the cap.
  return (
    (arms
      ? limb('M12 22Q5 20 4 26M12.6 24Q8 26 8.6 29.4M20 22Q27 20 28 26M19.6 24Q24 26 23.4 29.4', arms, 1.5)
      : '') +
    path('M11.6 16H20.4Q19.6 23 22 28.6Q16 30.8 10 28.6Q12.4 23 11.6 16Z', stem) +
    path('M2.6 16.4Q3.6 3 16 2.6T29.4 16.4Q16 20.6 2.6 16.4Z', cap) +
    (spots
      ? dot(9.6, 11, 2, spots) +
        dot(17, 7, 2.2, spots) +
        dot(23.4, 12.4, 1.8, spots) +
        dot(15.6, 14, 1.3, spots)
      : '') +
    (face ? eyes(16, 21, 4.4) + oval(16, 25, 1.8, 2, INK) : '')
  );
}

export function mold(colour: string): string {
  const hair = tone(colour, 0.4);
  // Roots and tips follow half a sine wave across the grid, highest at the middle. At `x` 16 the
  // hair runs from y 15 to 6.6; at 5 it runs from about 18.7 to 10.8. The lean is (i - 3) * 0.9,
  // from -2.7 to 2.7, and is zero for the middle one of seven, so adding a hair means changing the
  // 3.
  const hairs = [5, 8.4, 12, 16, 20, 23.6, 27]
    .map(
      (x, i) =>
        `M${x} ${22 - Math.sin((x / 32) * Math.PI) * 7}L${x + (i - 3) * 0.9} ${14.6 - Math.sin((x / 32) * Math.PI) * 8}`,
    )
    .join('');
  return (
    limb(hairs, hair, 1) +
    path('M2.4 28.4Q2 21 8 19.6Q10 13 16 14Q22.6 12.6 24 19.4Q30 21 29.6 28.4Q16 31 2.4 28.4Z', colour) +
    dot(10.6, 23, 1.9, hair) +
    dot(17.6, 19, 1.5, hair) +
    dot(22.4, 24.4, 2, hair) +
    dot(15.6, 26, 1.2, hair)
  );
}

export function bird(
  colour: string,
  {
    comb,
    tail = colour,
    beak = '#f0b040',
    lizardTail,
    eye = '#ffffff',
  }: { comb?: string; tail?: string; beak?: string; lizardTail?: string; eye?: string } = {},
): string {
  // A `lizardTail` replaces the feathers, and `tail` then has no effect. `beak` colours the legs
  // too, and `comb` also adds the flap under the beak.
  return (
    (lizardTail
      ? limb('M20 23Q30 26 28.6 16Q27.6 12.6 25.6 14.6', lizardTail, 2)
      : path('M20 20L30 11L29.4 17L30.4 20.6L22 25Z', tail)) +
    limb('M13.6 25V29H12M18.6 25V29H17', beak, 1.1) +
    oval(16.4, 20.6, 7.6, 6, colour) +
    path('M13.6 18Q20 15 24.6 20.6Q19 25.6 13.8 22Z', tone(colour, -0.25)) +
    limb('M11.8 18L10.6 11', colour, 4.6) +
    (comb
      ? path('M7.6 6.6Q6.6 2.6 9.4 3.6Q10 0.8 12 3Q14.6 1.6 13.8 6.4Z', comb) +
        plain('M8 12.4Q6 16 8.4 16.6Q10 15 9.6 12.4Z', comb)
      : '') +
    disc(10.6, 9.4, 4, colour) +
    path('M7.4 8L2.8 10.4L7.6 11.8Z', beak) +
    eyes(9.8, 8.6, 0.01, eye, 0.95)
  );
}

export function bat(colour: string, { eye = '#ff5040' } = {}): string {
  // Only the left wing is written out. Its inner edge, at 14 to 14.6, is covered by the body oval,
  // which starts at 11.8 and is drawn after both wings.
  const wing = path(
    'M14 15Q10 6 1.6 7Q3.4 11 2 18Q5 15.6 7 19Q9.6 16.6 11.4 21Q13 19 14.6 20Z',
    tone(colour, -0.2),
  );
  return (
    wing +
    mirrored(wing) +
    path('M12.6 10L12 4.6L15 8H17L20 4.6L19.4 10Z', colour) +
    oval(16, 16, 4.2, 6.4, colour) +
    eyes(16, 12.4, 3.4, eye, 0.9) +
    plain('M14.4 15.4l0.7 2 0.7-2zM16.2 15.4l0.7 2 0.7-2z', '#ffffff')
  );
}

export function fish(
  colour: string,
  { belly = tone(colour, 0.5), fin = tone(colour, -0.25), teeth = false, tall = 1, eye = '#ffffff' } = {},
): string {
  // Half the height of the body around the line y 16: with `tall` 1 the back is at 9.4 and the
  // underside at 22.6. Snout, tail fin, side fin and eye stay in place, so `tall` stretches the
  // body but not the length.
  const h = 6.6 * tall;
  return (
    path('M22 16L30.4 8.6Q28 16 30.4 23.4Z', fin) +
    path(`M13 ${16 - h + 1}Q17 ${16 - h - 6} 21 ${16 - h - 4.6}L20 ${16 - h + 3}Z`, fin) +
    path(
      `M1.8 16Q6 ${16 - h} 13 ${16 - h}Q21 ${16 - h} 25 16Q20 ${16 + h} 12 ${16 + h}Q5 ${16 + h} 1.8 16Z`,
      colour,
    ) +
    plain(`M3 17Q7 ${16 + h - 0.6} 12 ${16 + h - 0.6}Q18.6 ${16 + h - 0.6} 23 17.4Q12 20 3 17Z`, belly) +
    path('M13 17.6Q17 19 16.6 23.6Q12 22.6 11.4 18.6Z', fin) +
    eyes(7.4, 13.8, 0.01, eye, 1.1) +
    (teeth
      ? line('M2 17H9', INK, 0.8) + plain('M3 17l0.9 2 0.9-2zM5 17l0.9 2 0.9-2zM7 17l0.9 2 0.9-2z', '#ffffff')
      : '')
  );
}

export function jellyfish(colour: string): string {
  const light = tone(colour, 0.45);
  // The tentacles start at y 16 to 17, level with the wavy rim of the bell, and come first so that
  // the bell overlaps their upper ends.
  return (
    limb('M7 16Q4 22 8 26M12 17Q10 23 13 29M16 17V28M20 17Q22 23 19 29M25 16Q28 22 24 26', light, 1.3) +
    path(
      'M3 17Q3 3 16 2.6T29 17Q26 15 24 17.4Q21.6 15 19 17.6Q16 15 13 17.6Q10.4 15 8 17.4Q6 15 3 17Z',
      colour,
    ) +
    dot(10.6, 8.6, 2.2, light) +
    eyes(16, 12, 6, INK, 1)
  );
}

export function cloud(colour: string): string {
  // One colour for four discs and an ellipse makes them read as a single mass. The ellipse comes
  // after the discs because it fills the middle and lies over their inner edges.
  return (
    disc(8, 20, 6, colour) +
    disc(24.4, 19, 5.6, colour) +
    disc(12, 12, 6.4, colour) +
    disc(20, 11.6, 6.8, colour) +
    `<ellipse cx="16" cy="19" rx="10.6" ry="7.6" fill="${colour}"/>` +
    line('M6 24.4Q10 27 14 24.4T22 24.6', tone(colour, -0.3), 1.1)
  );
}

export function eel(colour: string, sparks = ''): string {
  // `sparks` is ready markup from the caller, added last and therefore in front of the eel.
  return (
    limb('M28.6 12Q24 5.6 20 12T13 21Q9 28 4.6 22', colour, 4.4) +
    line('M27.4 13.4Q24 8.6 21.4 13T14.4 22Q10 29 5 24', tone(colour, 0.45), 1.1) +
    oval(5.4, 18.8, 4, 3.6, colour) +
    eyes(4.4, 17.8, 0.01, '#ffffff', 0.9) +
    line('M2 20.4H6', INK, 0.7) +
    sparks
  );
}

export function centaur(coat: string, person: Omit<Figure, 'build'>): string {
  const hoof = (x: number, colour: string) =>
    limb(`M${x} 22V28`, colour, 1.9) + line(`M${x} 27.4V28.6`, INK, 2);
  // `outfit` stands after the spread, so it wins over whatever outfit `person` carries. The
  // parameter's type leaves out `build`.
  const rider = figure({ ...person, outfit: 'torso' });
  // Tail and the two far legs, in a shade of the coat, lie behind the body; the near legs, set
  // about 2.5 further left, lie in front. The rider is scaled before being moved, so its point 16,
  // 16 lands at 10.88, 13.48, over the front of the horse.
  return (
    path('M26 19Q30.6 18 30.4 27Q28 26 26 22Z', tone(coat, -0.45)) +
    hoof(13, tone(coat, -0.25)) +
    hoof(26, tone(coat, -0.25)) +
    oval(19.4, 20.6, 8.4, 4, coat) +
    hoof(10.6, coat) +
    hoof(23.4, coat) +
    `<g transform="translate(-3.2 -0.6) scale(0.88)">${rider}</g>`
  );
}

export function stalactite(colour: string): string {
  return (
    path('M5 3.4Q16 1 27 3.4L24 11L22 12L20 20.4L18 21.6L16 30.4L13.6 21L11.6 19.6L9.6 11L7.6 9.6Z', colour) +
    line('M12 6L13.6 16M20.6 5L19 13', tone(colour, -0.35), 0.9) +
    eyes(16, 9.6, 6, '#ffd040', 1.2) +
    line('M13 14.6L15 13.4L17 14.6L19 13.4', INK, 0.9)
  );
}

export function elementalFace(y: number, colour: string): string {
  // A face without a body, so the caller has to add it after the shape it belongs on. `y` is the
  // height of the eyes, and the corners of the mouth are 4 below it.
  return (
    eyes(16, y, 6.6, colour, 1.4) +
    plain(`M12.4 ${y + 4}Q16 ${y + 7.4} 19.6 ${y + 4}Q16 ${y + 5} 12.4 ${y + 4}Z`, colour)
  );
}

export function flames(outer: string, inner: string, core: string): string {
  // Three flames nested from the largest to the smallest; in any other order a larger one would
  // cover those inside it.
  return (
    path(
      'M6 29.4Q0.6 21 6 14.6Q6.6 18 8.6 17.4Q7.4 8.6 14.6 2Q14 7.6 18.4 9.6Q19 6 21.6 4.6Q21.4 10 25.4 13Q30.6 20 26 29.4Q16 31.4 6 29.4Z',
      outer,
    ) +
    plain(
      'M9 28.4Q6.6 22.6 10 18.6Q11.4 20.6 12.6 19.6Q11.8 14 16 10Q16.4 14 19.6 15.6Q25.4 20.6 22.8 28.4Q16 30 9 28.4Z',
      inner,
    ) +
    plain('M12 28Q11 23.6 16 18.6Q21.4 23.6 20 28Q16 29 12 28Z', core)
  );
}

export function ghost(colour: string, eye = INK): string {
  // The eye sockets are ovals that are always drawn, so `eyes` isn't used here. A colour other
  // than ink adds a dot of radius 1 within each.
  return (
    path(
      'M6 28.6Q4.6 3 16.4 2.6T26.4 27.6Q24 30.4 22 27Q19.6 31 16.6 27.6Q13.6 31 11.4 27.4Q8.6 31 6 28.6Z',
      colour,
    ) +
    limb('M8 17.6Q3.4 16.6 2.8 20.4M24.6 17.6Q28.6 16.6 29.4 20.4', colour, 2.2) +
    oval(12.6, 11.6, 1.8, 2.4, INK) +
    oval(19.6, 11.6, 1.8, 2.4, INK) +
    (eye === INK ? '' : dot(12.6, 12, 1, eye) + dot(19.6, 12, 1, eye)) +
    oval(16.2, 18, 1.9, 2.5, INK)
  );
}

export function mimic(colour: string): string {
  // Lid and chest leave a gap from y 13 to 17.6. The dark bar spans 12.8 to 18.2 and overlaps
  // both, so no background shows through. Teeth come after the bar, and the tongue after the
  // chest, over which it hangs.
  return (
    path('M3 13Q3 4 16 4T29 13Z', colour) +
    path('M3.6 17.6H28.4V29H3.6Z', colour) +
    bar(3.4, 12.8, 25.2, 5.4, '#6a1424') +
    plain(
      'M4 13l2 3.4 2-3.4zM9 13l2 3.4 2-3.4zM14 13l2 3.4 2-3.4zM19 13l2 3.4 2-3.4zM24 13l2 3.4 2-3.4zM6.4 18.2l2-3 2 3zM11.4 18.2l2-3 2 3zM16.4 18.2l2-3 2 3zM21.4 18.2l2-3 2 3z',
      '#fff8e6',
    ) +
    bar(8, 4.8, 2, 8, '#e0b040') +
    bar(22, 4.8, 2, 8, '#e0b040') +
    bar(8, 18.6, 2, 10, '#e0b040') +
    bar(22, 18.6, 2, 10, '#e0b040') +
    path('M14 17.4H18V24Q16 26.6 14 24Z', '#e05a6a') +
    eyes(16, 8.6, 5, '#ffe050', 1.1)
  );
}
