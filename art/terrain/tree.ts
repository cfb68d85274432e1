import { createRandom, INK } from '../drawing/relief';
import { dot, limb, line, path, scaled } from '../drawing/strokes';

/** Boughs, from the farthest to the nearest: where they bulge, and how far. */
const BOUGHS = [
  [16, 6.6, 6.2],
  [8.4, 9.4, 5.8],
  [23.8, 9, 5.8],
  [5.8, 14.6, 4.6],
  [26.2, 14.4, 4.6],
  [16, 13, 6.4],
  [11, 17.2, 4.8],
  [21.2, 17, 4.8],
] as const;

/** From deep shade to the sun. */
const LEAVES = ['#1c3a20', '#27501f', '#346628', '#457c30', '#5c9438', '#76a840', '#90b84c'];

/** An old oak that has come up between the stones. */
export function tree(): string {
  const random = createRandom(411);
  const crown = BOUGHS.map(([x, y, radius]) => {
    const leaves = Array.from({ length: 46 }, () => {
      const angle = random() * Math.PI * 2;
      const reach = Math.sqrt(random());
      const [across, down] = [Math.cos(angle) * reach, Math.sin(angle) * reach];
      // Light falls from the upper left, also on the crown as a whole.
      const light = 0.5 - 0.34 * (across + 1.3 * down) - 0.03 * (y - 12) + (random() - 0.5) * 0.3;
      return { x: x + across * radius, y: y + down * radius, light };
    }).sort((one, other) => one.light - other.light);
    const shadow = dot(x + 0.5, y + 0.9, radius, '#12261a');
    return (
      shadow +
      leaves
        .map((leaf) => {
          const shade = Math.round(leaf.light * (LEAVES.length - 1));
          return dot(leaf.x, leaf.y, 1.15, LEAVES[Math.max(0, Math.min(LEAVES.length - 1, shade))]);
        })
        .join('')
    );
  }).join('');
  const trunk =
    path(
      'M12.8 18H19.2Q18.2 24 20 27Q22 28.6 24.6 30.4H18.4L16 29.2L13.4 30.4H7.4Q10.6 28.6 12 27Q13.8 24 12.8 18Z',
      '#7c5836',
    ) +
    line('M14.8 19Q15.4 24 14 28M17.2 19Q16.6 24 18 28', INK, 0.5) +
    limb('M14 21L9.6 16M18 21L22.8 16', '#7c5836', 1.6);
  return scaled(trunk + crown, 0.92);
}
