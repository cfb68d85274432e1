// The surface of unhewn rock: stones of all sizes, pressed together, in the light of a torch at the upper left.

/** In pixels. It joins with itself at all four edges. */
export const RELIEF_SIZE = 32;
/** The stones are the cells of a Voronoi diagram: their middles, in pixels, and how far each stands out. */
const STONES = [
  [3, 5, 0.5],
  [14, 2, 1],
  [25, 6, 0.7],
  [8, 14, 0.9],
  [19, 13, 0.4],
  [30, 17, 1],
  [2, 23, 0.6],
  [13, 24, 0.8],
  [23, 25, 0.9],
  [18, 20, 0.6],
  [8, 29, 0.4],
  [29, 29, 0.5],
] as const;
/** How fast a stone rises from its edge, by pixels. */
const SLOPE = 0.34;
/** Steps of brightness, as in the pictures of the tilesets. */
const TONES = 7;

/** The brightness of each pixel, row by row: from -1, a crack, over 0, the stone's own colour, to 1, its lit edge. */
export const ROCK_RELIEF: readonly number[] = createRelief();

function createRelief(): number[] {
  const heights = listPixels((x, y) => measureHeight(x, y));
  const heightAt = (x: number, y: number) => heights[wrap(y) * RELIEF_SIZE + wrap(x)];
  return listPixels((x, y) => {
    const height = heightAt(x, y);
    const light = heightAt(x + 1, y + 1) - heightAt(x - 1, y - 1);
    const tone = height < 0.2 ? -1 : light * 0.9 + (height - 0.75) * 0.5;
    return Math.max(-1, Math.min(1, Math.round((tone * TONES) / 2) / (TONES / 2)));
  });
}

function listPixels(measure: (x: number, y: number) => number): number[] {
  return Array.from({ length: RELIEF_SIZE ** 2 }, (_, index) =>
    measure(index % RELIEF_SIZE, Math.floor(index / RELIEF_SIZE)),
  );
}

/** 0 between two stones. */
function measureHeight(x: number, y: number): number {
  const [nearest, next] = STONES.map(([stoneX, stoneY, height]) => {
    return { distance: Math.hypot(measureWay(x, stoneX), measureWay(y, stoneY)), height };
  }).sort((one, other) => one.distance - other.distance);
  return Math.min(0.5 + nearest.height / 2, (next.distance - nearest.distance) * SLOPE);
}

/** Around the edge, if that is nearer. */
function measureWay(from: number, to: number): number {
  const distance = Math.abs(from - to);
  return Math.min(distance, RELIEF_SIZE - distance);
}

function wrap(place: number): number {
  return (place + RELIEF_SIZE) % RELIEF_SIZE;
}
