import { MathUtils } from 'three';
import {
  type BloodGroundWarpField,
  type BloodGroundWarpLayer,
  rasterizeBloodGroundEllipse,
} from './blood-ellipse';
import type { BloodGrid } from './blood-grid';

/** What one drop, piece or blow leaves on the ground. In world units. */
export interface BloodGroundImpact {
  worldX: number;
  worldY: number;
  /** Where it was going. */
  angle: number;
  baseRadiusWorld: number;
  /** In the middle. */
  densityAmount: number;
  scatterCount: number;
  streakCount: number;
  streakLengthWorld: number;
  /** How far the stain is stretched along its direction. */
  elongation: number;
}

/** A line of ellipses that grow smaller and thinner. */
interface BloodTrail {
  startX: number;
  startY: number;
  endX: number;
  endY: number;
  startRadius: number;
  endRadius: number;
  amount: number;
  seed: number;
}

/** An impact while it is painted. */
interface Splash extends BloodGroundImpact {
  grid: BloodGrid;
  warp: BloodGroundWarpField;
  seed: number;
}

const { clamp, lerp } = MathUtils;
const TRAIL_SPACING_PX = 3.5;
const MOST_TRAIL_STEPS = 9;
const REFERENCE_FRAME_SECONDS = 1 / 60;
const LEAST_INTENSITY = 0.2;

/** From -0.5 to 0.5. */
const drawOffset = () => Math.random() - 0.5;

/**
 * A main stain with a smaller one before it, drops all about, and streaks in the direction of the blow. Below the full
 * intensity of 1 there are fewer of them, and they are thinner.
 */
export function paintBloodGroundImpact(grid: BloodGrid, impact: BloodGroundImpact, intensity = 1): void {
  const splash: Splash = {
    ...impact,
    densityAmount: Math.max(1, impact.densityAmount * intensity),
    grid,
    warp: createWarpField(),
    seed: Math.floor(Math.random() * 2147483647),
  };
  paintPool(splash);
  const dropCount = scaleBloodGroundDiscreteCount(impact.scatterCount, intensity);
  for (let drop = 0; drop < dropCount; drop += 1) paintDrop(splash, drop);
  const streakCount = scaleBloodGroundDiscreteCount(impact.streakCount, intensity);
  for (let streak = 0; streak < streakCount; streak += 1) paintStreak(splash, streak);
}

function paintPool(splash: Splash): void {
  const { grid, warp, baseRadiusWorld: radius, densityAmount, angle, seed } = splash;
  rasterizeBloodGroundEllipse(
    grid,
    {
      ...findPlace(splash, 0, 0),
      radiusX: radius * (1 + 0.38 * splash.elongation),
      radiusY: radius * (0.84 + 0.18 * Math.random()),
      angle: angle + 0.42 * drawOffset(),
      amount: densityAmount,
      featherPower: 1.4,
      seed,
    },
    warp,
  );
  rasterizeBloodGroundEllipse(
    grid,
    {
      ...findPlace(splash, radius * (0.28 + 0.55 * Math.random()), 0.7 * radius * drawOffset()),
      radiusX: radius * (0.55 + 0.2 * Math.random()),
      radiusY: radius * (0.4 + 0.2 * Math.random()),
      angle: angle + 0.55 * drawOffset(),
      amount: 0.78 * densityAmount,
      featherPower: 1.7,
      seed: seed + 101,
    },
    warp,
  );
}

function paintDrop(splash: Splash, index: number): void {
  const { baseRadiusWorld: radius, streakLengthWorld } = splash;
  const distance = Math.random() ** 0.78 * (1.25 * radius + 0.75 * streakLengthWorld);
  const size = radius * (0.16 + 0.32 * Math.random());
  rasterizeBloodGroundEllipse(
    splash.grid,
    {
      ...findPlace(splash, distance, radius * (1.5 + Math.random()) * drawOffset()),
      radiusX: size * (0.85 + 0.35 * Math.random()),
      radiusY: size * (0.8 + 0.25 * Math.random()),
      angle: splash.angle + 1.15 * drawOffset(),
      amount: splash.densityAmount * (0.18 + 0.28 * Math.random()),
      featherPower: 1.8 + 0.5 * Math.random(),
      seed: splash.seed + 211 + 31 * index,
    },
    splash.warp,
  );
}

function paintStreak(splash: Splash, index: number): void {
  const { baseRadiusWorld: radius } = splash;
  const along = radius * (0.18 + 0.34 * Math.random());
  const across = 0.9 * radius * drawOffset();
  const length = splash.streakLengthWorld * (0.55 + 0.75 * Math.random());
  const start = findPlace(splash, along, across);
  const end = findPlace(splash, along + length, across + 0.65 * radius * drawOffset());
  const trail = {
    startX: start.x,
    startY: start.y,
    endX: end.x,
    endY: end.y,
    startRadius: radius * (0.28 + 0.14 * Math.random()),
    endRadius: radius * (0.08 + 0.06 * Math.random()),
    amount: splash.densityAmount * (0.36 + 0.22 * Math.random()),
    seed: splash.seed + 503 + 131 * index,
  };
  rasterizeBloodGroundTrail(splash.grid, trail, splash.warp);
}

/** So far in the direction of the blow, and to its left. */
function findPlace({ worldX, worldY, angle }: BloodGroundImpact, along: number, across: number) {
  const [x, y] = [Math.cos(angle), Math.sin(angle)];
  return { x: worldX + x * along - y * across, y: worldY + y * along + x * across };
}

function rasterizeBloodGroundTrail(grid: BloodGrid, trail: BloodTrail, warp: BloodGroundWarpField): void {
  const { startX, startY, endX, endY, startRadius, endRadius } = trail;
  const lengthPx = Math.hypot(endX - startX, endY - startY) * grid.pixelsPerWorldUnit;
  const meanRadiusPx = ((startRadius + endRadius) / 2) * grid.pixelsPerWorldUnit;
  const spacing = Math.max(TRAIL_SPACING_PX, 1.2 * meanRadiusPx);
  const stepCount = clamp(Math.ceil(lengthPx / spacing), 1, MOST_TRAIL_STEPS);
  const angle = Math.atan2(endY - startY, endX - startX);
  for (let step = 0; step <= stepCount; step += 1) {
    const share = step / stepCount;
    const radius = lerp(startRadius, endRadius, share);
    rasterizeBloodGroundEllipse(
      grid,
      {
        x: lerp(startX, endX, share),
        y: lerp(startY, endY, share),
        radiusX: 1.08 * radius,
        radiusY: 0.82 * radius,
        angle,
        amount: trail.amount * (0.95 - 0.42 * share),
        featherPower: 1.55 + 0.45 * share,
        seed: trail.seed + 977 * step,
      },
      warp,
    );
  }
}

/** Without a direction, any will do. */
export function resolveBloodAngle(directionX: number, directionY: number): number {
  const isStill = directionX ** 2 + directionY ** 2 < 1e-8;
  return isStill ? Math.random() * 2 * Math.PI : Math.atan2(directionY, directionX);
}

function createWarpField(): BloodGroundWarpField {
  const angle = Math.random() * 2 * Math.PI;
  const [x, y] = [drawOffset() * 4096, drawOffset() * 4096];
  return {
    primary: createWarpLayer(angle, x, y, lerp(4.2, 10.5, Math.random())),
    secondary: createWarpLayer(angle, x - 0.17 * y, y + 0.17 * x, lerp(1.8, 4.4, Math.random())),
    // Turned on by an eighth and as much finer: its axes are the sum and the difference of the others'.
    tertiary: createWarpLayer(angle - Math.PI / 4, x, y, lerp(1.2, 2.5, Math.random()) / Math.SQRT2),
    threshold: lerp(0.3, 0.56, Math.random()),
    contrast: lerp(1.9, 3.1, Math.random()),
  };
}

function createWarpLayer(angle: number, x: number, y: number, scale: number): BloodGroundWarpLayer {
  const [cosine, sine] = [Math.cos(angle) / scale, Math.sin(angle) / scale];
  return { xx: cosine, xy: -sine, xb: x / scale, yx: sine, yy: cosine, yb: y / scale };
}

/** Landings of slow frames come in heaps; each then paints less. */
export function resolveBloodGroundLowFpsScale(stepSeconds: number): number {
  return stepSeconds > 0 ? clamp(REFERENCE_FRAME_SECONDS / stepSeconds, LEAST_INTENSITY, 1) : 1;
}

/** What is left over of a whole one counts by chance. */
function scaleBloodGroundDiscreteCount(count: number, factor: number): number {
  return Math.floor(count * factor + Math.random());
}
