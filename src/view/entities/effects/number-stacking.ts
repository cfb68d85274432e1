/** What a number covers in the picture, by its middle; y grows downwards. */
export interface NumberBox {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Sums of fractions are not exact. */
const TOLERANCE = 0.001;

/** Lifts each number clear of those before it. The first keeps its place, and none moves to the side. */
export function stackNumbers(boxes: readonly NumberBox[], gap: number): void {
  boxes.forEach((box, index) => {
    const findObstacle = () => boxes.slice(0, index).find((other) => areTooClose(box, other, gap));
    for (let obstacle = findObstacle(); obstacle; obstacle = findObstacle()) {
      box.y = obstacle.y - (obstacle.height + box.height) / 2 - gap;
    }
  });
}

function areTooClose(one: NumberBox, other: NumberBox, gap: number): boolean {
  return (
    Math.abs(one.x - other.x) < (one.width + other.width) / 2 + gap &&
    Math.abs(one.y - other.y) < (one.height + other.height) / 2 + gap * (1 - TOLERANCE)
  );
}
