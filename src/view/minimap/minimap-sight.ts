import { MathUtils } from 'three';
import { MAP_HEIGHT, MAP_WIDTH } from '../map/map-size';

// What the player sees of the map, drawn over the minimap. Lengths are in cells, and a cell's middle lies at a half.

/** What is seen of the map, and from where. Angles are in radians, but for the field of view. */
export interface MinimapSight {
  isFirstPerson: boolean;
  /** The cell of the hero. */
  heroX: number;
  heroY: number;
  /** The cell that the overhead camera looks at; on its way between two it is no whole number. */
  focusX: number;
  focusY: number;
  /** How much of the map the overhead camera shows around there. */
  visibleWidth: number;
  visibleHeight: number;
  yaw: number;
  /** In degrees, from top to bottom. */
  fieldOfView: number;
  /** Width by height. */
  aspect: number;
}

interface ViewportRect {
  minX: number;
  minY: number;
  width: number;
  height: number;
}

const HERO_SCALE = 1.7;

/** How much of the map a camera shows that looks down on it from a distance. */
export function measureVisibleMap(
  distance: number,
  pitch: number,
  { fieldOfView, aspect }: Pick<MinimapSight, 'fieldOfView' | 'aspect'>,
): Pick<MinimapSight, 'visibleWidth' | 'visibleHeight'> {
  const stretch = 1 / Math.max(0.45, Math.sin(pitch));
  const visibleHeight = 2 * Math.tan(MathUtils.degToRad(fieldOfView) / 2) * Math.max(1, distance) * stretch;
  return { visibleWidth: visibleHeight * aspect, visibleHeight };
}

/** The frame around the part of the map that the overhead camera shows. */
export function computeMinimapViewportRect(sight: MinimapSight): ViewportRect {
  const { focusX, focusY, visibleWidth, visibleHeight } = sight;
  const width = MathUtils.clamp(visibleWidth, 4, MAP_WIDTH);
  const height = MathUtils.clamp(visibleHeight, 3, MAP_HEIGHT);
  return { minX: focusX + 0.5 - width / 2, minY: focusY + 0.5 - height / 2, width, height };
}

export function drawOverheadView(context: CanvasRenderingContext2D, sight: MinimapSight): void {
  const { minX, minY, width, height } = computeMinimapViewportRect(sight);
  const left = MathUtils.clamp(minX, 0, MAP_WIDTH);
  const top = MathUtils.clamp(minY, 0, MAP_HEIGHT);
  const right = MathUtils.clamp(minX + width, 0, MAP_WIDTH);
  const bottom = MathUtils.clamp(minY + height, 0, MAP_HEIGHT);
  const lineWidth = 0.65;
  context.fillStyle = 'rgba(214, 233, 255, 0.08)';
  context.fillRect(left, top, right - left, bottom - top);
  context.strokeStyle = 'rgba(214, 233, 255, 0.62)';
  context.lineWidth = lineWidth;
  // The whole line lies inside.
  context.strokeRect(
    left + lineWidth / 2,
    top + lineWidth / 2,
    right - left - lineWidth,
    bottom - top - lineWidth,
  );
}

/** The cone that the hero sees, and an arrow in it. */
export function drawFirstPersonView(context: CanvasRenderingContext2D, sight: MinimapSight): void {
  const { yaw, fieldOfView, aspect } = sight;
  const fieldOfViewAcross =
    2 * Math.atan(Math.tan(MathUtils.degToRad(fieldOfView) / 2) * Math.max(0.1, aspect));
  const radius = 0.68 * MathUtils.clamp(8 + 3.4 * fieldOfViewAcross, 8, 15);
  const sideX = radius * Math.cos(fieldOfViewAcross / 2);
  const sideY = radius * Math.sin(fieldOfViewAcross / 2);
  context.save();
  context.translate(sight.heroX + 0.5, sight.heroY + 0.5);
  // From here on the hero looks to the right.
  context.rotate(Math.atan2(Math.cos(yaw), -Math.sin(yaw)));

  context.fillStyle = 'rgba(166, 219, 255, 0.11)';
  context.strokeStyle = 'rgba(166, 219, 255, 0.11)';
  context.lineWidth = 0.36;
  context.beginPath();
  context.moveTo(0, 0);
  context.lineTo(sideX, -sideY);
  context.lineTo(sideX, sideY);
  context.closePath();
  context.fill();
  context.stroke();

  context.strokeStyle = 'rgba(216, 240, 255, 0.34)';
  context.lineWidth = 0.44;
  context.beginPath();
  context.moveTo(sideX, -sideY);
  context.lineTo(0, 0);
  context.lineTo(sideX, sideY);
  context.stroke();

  // Larger than his cell, to be found on a phone.
  context.scale(HERO_SCALE, HERO_SCALE);
  context.fillStyle = 'rgba(250, 252, 255, 0.96)';
  context.strokeStyle = 'rgba(36, 53, 79, 0.92)';
  context.lineWidth = 0.22;
  context.beginPath();
  context.arc(0, 0, 0.48, 0, 2 * Math.PI);
  context.fill();
  context.stroke();

  context.fillStyle = 'rgba(96, 173, 236, 0.95)';
  context.beginPath();
  context.moveTo(0.92, 0);
  context.lineTo(-0.3, 0.28);
  context.lineTo(-0.3, -0.28);
  context.fill();
  context.restore();
}
