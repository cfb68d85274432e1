import type { MobileAction } from './mobile-actions';

// Places on the wheel are in percent of its box, angles in degrees: 0 points right, and they grow clockwise.

const ACTION_WHEEL_WEDGE_RADIUS_PERCENT = 50;
const ACTION_WHEEL_LABEL_RADIUS_PERCENT = 29;
const ACTION_WHEEL_WEDGE_GAP_DEGREES = 1;
/** Of a narrow wedge the gap takes no more than this share at each edge. */
const MAX_GAP_SHARE = 0.35;

export interface ActionWheelEntry extends MobileAction {
  index: number;
  /** Of its middle. */
  angleDeg: number;
  /** In the style sheet's words. */
  clipPath: string;
  labelXPercent: number;
  labelYPercent: number;
}

function polarToWheelPoint(angleDegrees: number, radiusPercent: number): { x: number; y: number } {
  const angle = (angleDegrees * Math.PI) / 180;
  return { x: 50 + Math.cos(angle) * radiusPercent, y: 50 + Math.sin(angle) * radiusPercent };
}

/** The first wedge points up, the others follow clockwise. */
export function layoutActionWheelWedges(actions: readonly MobileAction[]): ActionWheelEntry[] {
  const span = 360 / actions.length;
  const halfWidth = span / 2 - Math.min(MAX_GAP_SHARE * span, ACTION_WHEEL_WEDGE_GAP_DEGREES / 2);
  return actions.map((action, index) => {
    const angleDeg = -90 + index * span;
    const label = polarToWheelPoint(angleDeg, ACTION_WHEEL_LABEL_RADIUS_PERCENT);
    const corners = [angleDeg - halfWidth, angleDeg + halfWidth].map((angle) => {
      const { x, y } = polarToWheelPoint(angle, ACTION_WHEEL_WEDGE_RADIUS_PERCENT);
      return `${x.toFixed(2)}% ${y.toFixed(2)}%`;
    });
    return {
      ...action,
      index,
      angleDeg,
      clipPath: `polygon(50% 50%, ${corners.join(', ')})`,
      labelXPercent: label.x,
      labelYPercent: label.y,
    };
  });
}
