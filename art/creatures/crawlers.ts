/*
 * Draws small animals as SVG strings, with the shapes fixed in path data and the colours left to
 * the caller. Each function joins its pieces in painting order, so early pieces are overlapped by
 * later ones. Only the main colour is required; the others are derived from it or default to fixed
 * ones, and optional parts add nothing when absent.
 */
import { INK } from '../drawing/relief';
import { disc, dot, limb, line, path, plain } from '../drawing/strokes';
import { tone } from '../drawing/tone';
import { eyes } from './shapes';

// Small beasts that live close to the ground.

const ROSE = '#e0a0a0';

interface Rat {
  belly?: string;
  /**
   * Colours the feet as well as the tail.
   */
  tail?: string;
  eye?: string;
  /** Stands up along its back. */
  bristles?: string;
  /** What it has packed on. */
  pack?: string;
}

export function rat(
  coat: string,
  { belly = tone(coat, 0.3), tail = ROSE, eye = INK, bristles, pack }: Rat = {},
): string {
  // The body without head or tail. Tail and bristles are painted before it, so their lower ends
  // vanish behind it; pack, ears and head come after. One ear goes before the head and one after,
  // which sets them at different depths.
  const back = 'M6 20.6Q9 14.6 15 14.4Q26 13 27.6 22Q28 28.4 21 28.6H11Q7 27.6 6 24Z';
  return (
    limb('M25.6 26Q31 25.6 29.6 19.6Q28 14.6 30 11.6', tail, 1.2) +
    (bristles
      ? path('M12 16L13.6 10.6L16 14.6L18 9.8L20 14.4L22.6 10.8L23.6 15.6L27 13.6L26.4 19Z', bristles)
      : '') +
    path(back, coat) +
    plain('M9 26.6Q13 23.6 19 26Q17 28 11 28Q9.6 27.8 9 26.6Z', belly) +
    line('M18.6 27.4Q17 20.6 23.6 20.4', tone(coat, -0.4), 0.8) +
    (pack
      ? path('M13 15.6Q18.6 10.6 24 15.6L23 21H14Z', pack) +
        line('M14 17.8H23.4M18.6 13.4V21', '#f0d080', 0.8)
      : '') +
    limb('M11.4 28.4H9.2M21 28.6H18.6', tail, 1.4) +
    disc(12.6, 15.4, 2.9, tone(coat, -0.12)) +
    dot(12.6, 15.6, 1.5, ROSE) +
    path('M12.8 16.6Q8 14.4 2 22.4Q1.6 24 3.4 24.2Q10 26 13.4 22.6Z', coat) +
    disc(9.8, 14.8, 2.9, coat) +
    dot(9.8, 15, 1.6, ROSE) +
    dot(2.4, 22.8, 1.05, ROSE) +
    eyes(7.8, 19.2, 0.01, eye, 0.95)
  );
}

export function mole(coat: string, { belly = tone(coat, 0.3) } = {}): string {
  return (
    path('M4.6 24Q6 13.4 17 13.4T29.6 24Q29.4 29 24 29H10Q5 28.6 4.6 24Z', coat) +
    plain('M9 27.6Q16 23 25 27.4Q22 28.6 16 28.6T9 27.6Z', belly) +
    path('M9 18.6Q3.6 19 1.8 23.6Q4 27 10 25.6Z', tone(coat, 0.1)) +
    disc(2.6, 23.4, 1.7, ROSE) +
    line('M8.2 20.2L9.6 21', INK, 0.9) +
    limb('M12.4 25.6Q9.6 26 8.4 28.6M13.4 26.6L12 29M24 26.6L23 29', ROSE, 1.5)
  );
}

/** Seen from above on its way to the upper left. */
export function lizard(
  colour: string,
  { belly = tone(colour, 0.35), eye = '#ffffff' }: { belly?: string; eye?: string } = {},
): string {
  // Each path runs from the body out to the toes. The legs are painted before the trunk, whose 5.8
  // wide stroke overlaps their inner ends, and the darker tone keeps them apart from it.
  const leg = (d: string) => limb(d, tone(colour, -0.14), 1.7);
  return (
    limb('M22 21.6Q27.6 25.4 24.4 28.4Q20.6 30.4 16.6 28.6', colour, 1.5) +
    limb('M20 19Q25 22 25.4 25.4', colour, 3.4) +
    leg('M11.6 13L6.4 14.6L5 18') +
    leg('M15 9.4L17.6 5L21.4 4.4') +
    leg('M18 20L13.4 21.8L12.6 25.6') +
    leg('M21.6 15.6L26 13.4L29 15') +
    limb('M11.6 10.6Q14 14.6 20 18.8', colour, 5.8) +
    line('M11.4 11.4Q14 15.4 19 19', belly, 1.6) +
    path('M13.6 8.6Q13 3.6 8.6 3Q5 2.8 4 5.4Q3.6 9.6 8.8 12.8Z', colour) +
    eyes(10.2, 5.8, 0.01, eye, 1) +
    eyes(6.4, 8.8, 0.01, eye, 1)
  );
}

/**
 * Leaving out crest still gives a crest, in a darker shade of the colour, while leaving out bands
 * gives none.
 */
interface Reptile {
  belly?: string;
  eye?: string;
  crest?: string;
  bands?: string;
  /** A long snout with all its teeth. */
  jaws?: boolean;
}

/** Low and long, seen from the side. */
export function reptile(
  colour: string,
  {
    belly = tone(colour, 0.4),
    eye = '#ffe050',
    crest = tone(colour, -0.3),
    bands,
    jaws = false,
  }: Reptile = {},
): string {
  // Both heads are built first but appended last, so they lie over the left end of the body. In
  // the long one the lower jaw goes down before the upper and the teeth after both; the short one
  // has only a line for a mouth.
  const head = jaws
    ? path('M12 22Q6 24.6 1.6 23.4L2 21.2L11 19.6Z', tone(colour, -0.12)) +
      path('M13.4 20.6L1.4 20.4Q0.4 18.4 3 17.8L7.8 17.4Q8 14 11 14.4Q14.4 15 14.4 18.4Z', colour) +
      plain('M2.2 20.2l0.8 2 0.8-2zM4.6 20.2l0.8 2.2 0.8-2.2zM7 20.2l0.8 2.2 0.8-2.2z', '#fff8e6') +
      dot(2.6, 18.6, 0.5, INK) +
      eyes(10.6, 16.2, 0.01, eye, 1)
    : path('M14 21.4Q9 24.4 4 21.6Q2 19 4.6 16.4Q8 13 12 14.4Q15 16 14.8 19Z', colour) +
      line('M3.8 20.6L8.4 20.2', INK, 0.7) +
      eyes(8.4, 17.2, 0.01, eye, 1.05);
  // The crest comes first, so the back covers its lower edge and only the points stand out. The
  // tail is part of the body's outline, not a piece of its own.
  return (
    path(
      'M10.6 14.6L13 11.4L15 13.4L17.4 10.6L19.4 13L21.8 11L23.4 14L26 12.6L26.6 15.6L29.4 13.4L28.6 17.6L11 18.6Z',
      crest,
    ) +
    path('M9.4 17Q19 11.4 26.6 16.4Q29.6 17.6 30.4 10.4Q32 20 27 23.6Q20 26.6 10 25Z', colour) +
    plain('M11 24.4Q19 21.6 26 23.2Q20 26 11 24.4Z', belly) +
    (bands ? line('M17 14.6L16.4 21.6M20.8 14.6L20.6 21.6M24.6 15.8L24.8 21', bands, 1.6) : '') +
    limb('M13.6 23.4L12 28.4H9.8M23.4 22.8L24.6 28.4H22.4', colour, 2.5) +
    head
  );
}
