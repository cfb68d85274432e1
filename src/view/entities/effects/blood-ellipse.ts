import { type BloodGrid, MAX_BLOOD_DENSITY } from './blood-grid';
import {
  FEATHER_STEPS,
  getBloodGroundFeatherLut,
  getBloodNoiseAtlases,
  NOISE_ATLAS_MASK,
  NOISE_ATLAS_SHIFT,
} from './blood-noise';

/** Turns pixel (x, y) of the grid into the point (x·xx + y·xy + xb, x·yx + y·yy + yb) of a noise atlas. */
export interface BloodGroundWarpLayer {
  xx: number;
  xy: number;
  xb: number;
  yx: number;
  yy: number;
  yb: number;
}

/** Bites into the outlines of all ellipses of one impact, so that they run into each other. */
export interface BloodGroundWarpField {
  primary: BloodGroundWarpLayer;
  secondary: BloodGroundWarpLayer;
  tertiary: BloodGroundWarpLayer;
  threshold: number;
  contrast: number;
}

/** In world units. */
export interface BloodEllipse {
  x: number;
  y: number;
  /** Along the angle, and across. */
  radiusX: number;
  radiusY: number;
  angle: number;
  /** Of the density that is added in the middle. */
  amount: number;
  /** The higher, the sooner it thins out towards the rim. */
  featherPower: number;
  seed: number;
}

const SMALLEST_RADIUS_PX = 0.75;

/**
 * Most of the time that blood takes goes by in the inner loop, so nothing is called or allocated there. `| 0` rounds much
 * faster than `Math.round`.
 */
export function rasterizeBloodGroundEllipse(
  grid: BloodGrid,
  ellipse: BloodEllipse,
  warp: BloodGroundWarpField,
): void {
  const { density, width, height, pixelsPerWorldUnit } = grid;
  const { seed, amount } = ellipse;
  const { primary, secondary, tertiary, threshold, contrast } = warp;
  const [atlasA, atlasB, atlasC] = getBloodNoiseAtlases();
  const feather = getBloodGroundFeatherLut(ellipse.featherPower);
  const centerX = grid.findPixelX(ellipse.x);
  const centerY = grid.findPixelY(ellipse.y);
  const inverseX = Math.max(SMALLEST_RADIUS_PX, ellipse.radiusX * pixelsPerWorldUnit) ** -2;
  const inverseY = Math.max(SMALLEST_RADIUS_PX, ellipse.radiusY * pixelsPerWorldUnit) ** -2;
  const cosine = Math.cos(ellipse.angle);
  const sine = Math.sin(ellipse.angle);

  // The squared distance from the middle is 1 on the outline: a·dx² + b·dx·dy + c·dy².
  const a = cosine ** 2 * inverseX + sine ** 2 * inverseY;
  const b = 2 * cosine * sine * (inverseX - inverseY);
  const c = sine ** 2 * inverseX + cosine ** 2 * inverseY;
  const reachY = Math.sqrt(a / (a * c - (b * b) / 4));

  let [left, right, bottom, top] = [width, -1, height, -1];
  const lastRow = Math.min(height - 1, Math.floor(centerY + reachY));
  for (let row = Math.max(0, Math.ceil(centerY - reachY)); row <= lastRow; row += 1) {
    const dy = row - centerY;
    const middle = (-b * dy) / (2 * a);
    const reachX = Math.sqrt(Math.max(0, middle * middle - (c * dy * dy - 1) / a));
    const first = Math.max(0, Math.ceil(centerX + middle - reachX));
    const last = Math.min(width - 1, Math.floor(centerX + middle + reachX));
    const grainRow = ((row + (seed >>> 8)) & NOISE_ATLAS_MASK) << NOISE_ATLAS_SHIFT;
    const rimRow = ((row + (seed >>> 24)) & NOISE_ATLAS_MASK) << NOISE_ATLAS_SHIFT;
    for (let column = first; column <= last; column += 1) {
      const dx = column - centerX;
      const distance = Math.sqrt((a * dx + b * dy) * dx + c * dy * dy);

      const warpA =
        atlasA[
          ((Math.floor(column * primary.yx + row * primary.yy + primary.yb) & NOISE_ATLAS_MASK) <<
            NOISE_ATLAS_SHIFT) |
            (Math.floor(column * primary.xx + row * primary.xy + primary.xb) & NOISE_ATLAS_MASK)
        ];
      const warpB =
        atlasB[
          ((Math.floor(column * secondary.yx + row * secondary.yy + secondary.yb) & NOISE_ATLAS_MASK) <<
            NOISE_ATLAS_SHIFT) |
            (Math.floor(column * secondary.xx + row * secondary.xy + secondary.xb) & NOISE_ATLAS_MASK)
        ];
      const warpC =
        atlasC[
          ((Math.floor(column * tertiary.yx + row * tertiary.yy + tertiary.yb) & NOISE_ATLAS_MASK) <<
            NOISE_ATLAS_SHIFT) |
            (Math.floor(column * tertiary.xx + row * tertiary.xy + tertiary.xb) & NOISE_ATLAS_MASK)
        ];
      const ridge = 1 - Math.abs(2 * warpB - 1);
      const warped = (0.5 * warpA + 0.3 * ridge + 0.2 * warpC - threshold) * contrast + 0.5;
      const coverage = Math.min(1, Math.max(0, warped));
      if (distance > 0.28 && coverage < 0.16 + (0.52 * (distance - 0.08)) / 0.92) continue;

      const rim = atlasB[rimRow | ((column + (seed >>> 16)) & NOISE_ATLAS_MASK)];
      if (distance > 0.93 && rim < 0.18) continue;

      const grain = atlasA[grainRow | ((column + seed) & NOISE_ATLAS_MASK)];
      const step = distance < 1 ? ((1 - distance) * FEATHER_STEPS + 0.5) | 0 : 0;
      const grained = distance > 0.72 ? 0.45 + 0.73 * grain : 0.84 + 0.24 * grain;
      const added = (amount * feather[step] * (0.18 + 1.18 * coverage) * grained + 0.5) | 0;
      const pixel = row * width + column;
      const before = density[pixel];
      if (added <= 0 || before === MAX_BLOOD_DENSITY) continue;
      density[pixel] = Math.min(MAX_BLOOD_DENSITY, before + added);
      if (column < left) left = column;
      if (column > right) right = column;
      if (row < bottom) bottom = row;
      top = row;
    }
  }
  if (top >= 0) grid.markBloodGroundDirtyRect(left, bottom, right, top);
}
