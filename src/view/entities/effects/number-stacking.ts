/** What a number covers on the page, in pixels, by its middle. */
export interface NumberBox {
  x: number;
  y: number;
  width: number;
  height: number;
}

const GAP = 12;
/** Sums of fractions are not exact. */
const TOLERANCE = 0.01;

/** Lifts each number clear of those before it. The first keeps its place, and none moves to the side. */
export function stackNumbers(boxes: readonly NumberBox[]): void {
  boxes.forEach((box, index) => {
    const findObstacle = () => boxes.slice(0, index).find((other) => areTooClose(box, other));
    for (let obstacle = findObstacle(); obstacle; obstacle = findObstacle()) {
      box.y = obstacle.y - (obstacle.height + box.height) / 2 - GAP;
    }
  });
}

function areTooClose(one: NumberBox, other: NumberBox): boolean {
  return (
    Math.abs(one.x - other.x) < (one.width + other.width) / 2 + GAP &&
    Math.abs(one.y - other.y) < (one.height + other.height) / 2 + GAP - TOLERANCE
  );
}
