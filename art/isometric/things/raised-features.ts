/*
 * Draws stairs and furnishings that rise from a cell as strings of vector shapes, joined with +
 * and wrapped in a picture. Later shapes in a string cover earlier ones, so the order of the terms
 * is the order of painting. Mirrored parts come from small inner helpers that measure from the
 * middle at x 16. The table at the end calls each drawing function once, as the module loads, and
 * adds ready pictures from the terrain set.
 */
import { INK } from '../../drawing/relief';
import { bar, box, disc, dot, line, oval, path, plain } from '../../drawing/strokes';
import { tone } from '../../drawing/tone';
import { standing as standingThings } from '../../terrain/floor-things';
import type { Picture } from '../../terrain/picture';
import { TORCHLIT } from '../../terrain/theme';

const STONE = '#a2967f';
const PALE = '#c4b9a2';
const GOLD = '#d0a040';

/** Steps between two cheeks, up into the light, and so low that whoever stands there is seen against the floor. */
function stairsUp(): string {
  // Each step lies 2.8 lower than the last and is 1.5 wider on either side: the first reaches 6.4
  // from the middle, the fifth 12.4, so from x 3.6 to 28.4. Bars 2.9 high on a spacing of 2.8
  // overlap by 0.1, which leaves no gap between steps.
  const steps = Array.from({ length: 5 }, (_, i) => {
    const y = 16.4 + i * 2.8;
    const half = 6.4 + i * 1.5;
    return (
      bar(16 - half, y, half * 2, 2.9, tone(STONE, -0.62)) +
      bar(16 - half, y, half * 2, 1.3, tone(PALE, -0.08 - i * 0.04)) +
      line(`M${16 - half} ${y + 2.8}H${16 + half}`, INK, 0.5)
    );
  }).join('');
  // A side of -1 or 1 mirrors the cheek about x 16.
  const cheek = (side: number) =>
    path(
      `M${16 + side * 6.2} 15.4L${16 + side * 8.2} 15L${16 + side * 14.8} 27.4V30.6H${16 + side * 12.4}V28Z`,
      tone(STONE, -0.2),
    ) + disc(16 + side * 13.5, 27, 1.6, tone(PALE, -0.1));
  return (
    path('M9.4 16.4L11 13H21L22.6 16.4Z', '#e0a050') +
    plain('M11.6 15.6L12.6 13.8H19.4L20.4 15.6Z', '#ffe0a0') +
    steps +
    cheek(-1) +
    cheek(1)
  );
}

function altar(): string {
  // Wax and flame are both centred on x. The wax ends at 12.2, just inside the slab that starts at
  // 12, so the candle must be drawn after the slab to stand on it.
  const candle = (x: number) =>
    box(x - 1, 7.6, 2, 4.6, '#ece0c0', 0.5) +
    plain(`M${x} 3Q${x + 1.7} 5.6 ${x} 7.4Q${x - 1.7} 5.6 ${x} 3Z`, '#ffb43c') +
    dot(x, 6.2, 0.6, '#fff2b8');
  return (
    box(2.6, 27.4, 26.8, 3.2, tone(STONE, -0.1), 0.4) +
    path('M6 16H26L24.8 27.4H7.2Z', STONE) +
    path('M9.4 24.8V21Q9.4 18.6 11 18.6T12.6 21V24.8Z', tone(STONE, -0.35)) +
    path('M19.4 24.8V21Q19.4 18.6 21 18.6T22.6 21V24.8Z', tone(STONE, -0.35)) +
    box(2.4, 12, 27.2, 4.2, PALE, 0.7) +
    path('M11 11.8H21V24L18.5 26L16 24L13.5 26L11 24Z', '#7e2430') +
    line('M12 12.4V23.6M20 12.4V23.6', GOLD, 0.6) +
    line('M16 15.4V21.6M13.8 17.4H18.2', GOLD, 1.1) +
    path('M13.8 6.6H18.2Q18 9.6 16.6 9.8V11H17.8V12H14.2V11H15.4V9.8Q14 9.6 13.8 6.6Z', GOLD) +
    candle(5.6) +
    candle(26.4)
  );
}

function grave(): string {
  // Gives path data only, so that six blades can share one stroke. The sign of lean picks the
  // side: blade(5, -1) starts at x 5 and ends at 3.2.
  const blade = (x: number, lean: number) => `M${x} 29.8Q${x + lean} 27.4 ${x + lean * 1.8} 26`;
  return (
    path('M2.6 30.4Q4 25.4 16 25.4T29.4 30.4Z', '#5c4630') +
    path('M7.4 27.6V11.6Q7.4 3 16 3T24.6 11.6V27.6Z', '#98948a') +
    path('M9.6 25.6V12Q9.6 5.2 16 5.2T22.4 12V25.6Z', tone('#98948a', -0.14)) +
    line('M16 7.6V15M13 10H19', INK, 1.5) +
    line('M11.6 17.6H20.4M12.4 20H19.6M13.4 22.4H18.6', '#4c4a48', 0.8) +
    line('M22 4.8L20.6 8L22 10.4L20.4 13.6', INK, 0.5) +
    line(
      [blade(5, -1), blade(6.4, 0.8), blade(8, -0.6), blade(25, 0.8), blade(26.6, -0.6), blade(27.6, 1)].join(
        '',
      ),
      '#6c8a3c',
      0.9,
    ) +
    dot(10.4, 28.2, 1.1, '#c8404a') +
    dot(12.2, 29, 0.9, '#e0d0c0')
  );
}

function fountain(): string {
  // A jet rises from the middle and falls to the side. With side 1, reach 5.4 and top 7 it runs
  // from (16, 7) to (21.4, 11.6), which is still within the water of the upper bowl.
  const jet = (side: number, reach: number, top: number) =>
    `M16 ${top}Q${16 + side * reach * 0.5} ${top - 4.4} ${16 + side * reach} ${top + 4.6}`;
  // The seams draw in towards the middle as the basin narrows: the one at 6.4 ends near 7.9, while
  // that at 16 stays upright.
  const panels = [6.4, 11, 16, 21, 25.6]
    .map((x) => line(`M${x} 24.8Q${16 + (x - 16) * 0.92} 27 ${16 + (x - 16) * 0.84} 28.4`, INK, 0.5))
    .join('');
  return (
    path('M2 21.6H30Q29.6 27.6 24 30.4H8Q2.4 27.6 2 21.6Z', STONE) +
    panels +
    oval(16, 21.4, 14.2, 3.9, PALE) +
    `<ellipse cx="16" cy="21.4" rx="12" ry="2.8" fill="#2f6f98"/><ellipse cx="14" cy="21" rx="7" ry="1.3" fill="#69b4d0"/>` +
    path('M13.6 21.4Q14.8 17 13.8 13.4H18.2Q17.2 17 18.4 21.4Q16 22.6 13.6 21.4Z', PALE) +
    path('M7.6 11.6H24.4Q23 15.4 16 15.4T7.6 11.6Z', STONE) +
    oval(16, 11.4, 8.6, 2.2, PALE) +
    `<ellipse cx="16" cy="11.4" rx="6.9" ry="1.3" fill="#4f9cc0"/>` +
    line(jet(-1, 5.4, 7) + jet(1, 5.4, 7) + jet(-1, 2.6, 6) + jet(1, 2.6, 6), '#bfe6f2', 0.9) +
    line('M16 11V3.6', '#dcf4fa', 1.2) +
    line('M8.4 13.4Q6.6 16.6 6.8 20.6M23.6 13.4Q25.4 16.6 25.2 20.6', '#bfe6f2', 1)
  );
}

/** A king's seat on its steps. */
function throne(): string {
  const velvet = '#a3262e';
  const post = (side: number) =>
    box(16 + side * 8.6 - 1.7, 6.4, 3.4, 18.6, GOLD, 0.8) + disc(16 + side * 8.6, 5.4, 2.1, tone(GOLD, 0.2));
  const arm = (side: number) =>
    box(16 + side * 9.6 - 2.2, 16.8, 4.4, 9.6, tone(GOLD, -0.1), 0.8) +
    box(16 + side * 9.6 - 2.8, 15.4, 5.6, 2.6, tone(GOLD, 0.16), 1.1) +
    dot(16 + side * 9.6, 21.4, 1, '#b8303a');
  // The back comes before posts and seat, and the arms after both, because they overlap them. The
  // red runner is last, since it hangs from the seat across the steps.
  return (
    box(1.6, 28, 28.8, 2.6, tone(STONE, -0.12), 0.4) +
    box(4.2, 25.6, 23.6, 2.8, STONE, 0.4) +
    path('M8.4 24V5.6Q11.4 5.4 12.4 3.2Q16 -0.6 19.6 3.2Q20.6 5.4 23.6 5.6V24Z', GOLD) +
    path('M10.6 20V8.4Q16 4.6 21.4 8.4V20Z', velvet) +
    line('M13.2 9.4L18.8 15.2M18.8 9.4L13.2 15.2', tone(velvet, -0.4), 0.6) +
    post(-1) +
    post(1) +
    box(8.6, 21.4, 14.8, 4.8, tone(GOLD, -0.16), 0.5) +
    path('M8.8 21.8V19.6Q16 17.4 23.2 19.6V21.8Q16 23.4 8.8 21.8Z', tone(velvet, 0.14)) +
    arm(-1) +
    arm(1) +
    disc(16, 3.6, 1.7, '#3f8fd0') +
    path('M12.6 26V30.4H19.4V26Z', '#7c2024') +
    line('M13.5 26V30.4M18.5 26V30.4', GOLD, 0.6)
  );
}

/**
 * These come as finished pictures, so the table takes them without the wrapping that the strings
 * need.
 */
const { upladder, sink, bars, tree } = standingThings(TORCHLIT);

/** What stands on the floor of its cell. */
export const RAISED_FEATURES: Readonly<Record<string, Picture>> = {
  STAIRS_UP: { thing: stairsUp() },
  LADDER_UP: upladder,
  ALTAR: { thing: altar() },
  GRAVE: { thing: grave() },
  SINK: sink,
  FOUNTAIN: { thing: fountain() },
  THRONE: { thing: throne() },
  TREE: tree,
  BARS: bars,
};
