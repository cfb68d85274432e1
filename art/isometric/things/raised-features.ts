import { INK, randomSource } from '../../drawing/relief';
import { bar, box, disc, dot, limb, line, oval, path, plain } from '../../drawing/strokes';
import { tone } from '../../drawing/tone';
import { standing as standingThings } from '../../terrain/floor-things';
import type { Picture } from '../../terrain/picture';
import { TORCHLIT } from '../../terrain/theme';

const STONE = '#a2967f';
const PALE = '#c4b9a2';
const GOLD = '#d0a040';

/** Steps between two cheeks, up to a lit arch. */
function stairsUp(): string {
  const steps = Array.from({ length: 8 }, (_, i) => {
    const y = 11 + i * 2.4;
    const half = 5.4 + i * 0.72;
    return (
      bar(16 - half, y, half * 2, 2.5, tone(STONE, -0.3 + i * 0.02)) +
      plain(
        `M${16 - half} ${y + 1.4}L${16 - half - 0.4} ${y}H${16 + half + 0.4}L${16 + half} ${y + 1.4}Z`,
        tone(PALE, -0.22 + i * 0.04),
      ) +
      line(`M${16 - half} ${y + 2.4}H${16 + half}`, INK, 0.4)
    );
  }).join('');
  const cheek = (side: number) =>
    path(
      `M${16 + side * 5.4} 9.6L${16 + side * 8.2} 9.2L${16 + side * 14} 26V30.4H${16 + side * 10.6}V27.4Z`,
      STONE,
    ) + disc(16 + side * 12.4, 25.4, 1.9, PALE);
  return (
    path('M7.6 11.4V7.4Q7.6 1.6 16 1.6T24.4 7.4V11.4Z', STONE) +
    plain('M10.4 11.4V7.8Q10.4 4 16 4T21.6 7.8V11.4Z', '#e8a850') +
    plain('M12.4 11.4V8.6Q12.4 6 16 6T19.6 8.6V11.4Z', '#ffe6a8') +
    line('M8 6.4L10.6 7M11.4 2.8L12.8 5M20.6 2.8L19.2 5M24 6.4L21.4 7', INK, 0.5) +
    steps +
    cheek(-1) +
    cheek(1)
  );
}

function altar(): string {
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
  const jet = (side: number, reach: number, top: number) =>
    `M16 ${top}Q${16 + side * reach * 0.5} ${top - 4.4} ${16 + side * reach} ${top + 4.6}`;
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

/** An old oak that has come up between the stones. */
function tree(): string {
  const random = randomSource(411);
  const crown = (count: number, size: number, lift: number, colours: readonly string[]) =>
    Array.from({ length: count }, (_, i) => {
      const angle = (i / count) * Math.PI * 2 * 2.4;
      const reach = Math.sqrt((i + 0.5) / count);
      const x = 16 + Math.cos(angle) * reach * (13 - size) - lift * 0.6;
      const y = 11.4 + Math.sin(angle) * reach * (10.4 - size) - lift;
      return disc(x, y, size * (0.8 + random() * 0.4), colours[Math.floor(random() * colours.length)]);
    }).join('');
  const leaves = Array.from({ length: 90 }, () => {
    const angle = random() * Math.PI * 2;
    const reach = Math.sqrt(random());
    const [x, y] = [16 + Math.cos(angle) * reach * 11.6, 10.8 + Math.sin(angle) * reach * 8.6];
    const colour = ['#8aa84a', '#6f9440', '#33501f'][Math.floor(random() * 3)];
    return `<ellipse cx="${x}" cy="${y}" rx="0.85" ry="0.45" fill="${colour}" transform="rotate(${random() * 180} ${x} ${y})"/>`;
  }).join('');
  return (
    path(
      'M12.8 18H19.2Q18.2 24 20 27Q22 28.6 24.6 30.4H18.4L16 29.2L13.4 30.4H7.4Q10.6 28.6 12 27Q13.8 24 12.8 18Z',
      '#6a4a30',
    ) +
    line('M14.8 19Q15.4 24 14 28M17.2 19Q16.6 24 18 28', INK, 0.5) +
    limb('M14 20L9.6 15M18 20L22.8 14.6', '#6a4a30', 1.6) +
    crown(17, 3.5, 0, ['#3c5c28', '#34522a', '#446630']) +
    crown(11, 2.7, 1.2, ['#56803a', '#4c7434', '#5f8a3c']) +
    leaves
  );
}

const { upladder, sink, bars } = standingThings(TORCHLIT);

/** What stands on the floor of its cell. */
export const RAISED_FEATURES: Readonly<Record<string, Picture>> = {
  STAIRS_UP: { thing: stairsUp() },
  LADDER_UP: upladder,
  ALTAR: { thing: altar() },
  GRAVE: { thing: grave() },
  SINK: sink,
  FOUNTAIN: { thing: fountain() },
  THRONE: { thing: throne() },
  TREE: { thing: tree() },
  BARS: bars,
};
