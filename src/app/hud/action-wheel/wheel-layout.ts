import type { MobileAction } from './mobile-actions';

// Places on the wheel are in percent of its box, angles in degrees: 0 points right, and they grow clockwise.

const ACTION_WHEEL_WEDGE_RADIUS_PERCENT = 50;
const ACTION_WHEEL_LABEL_RADIUS_PERCENT = 29;
const ACTION_WHEEL_WEDGE_GAP_DEGREES = 1;
/** Of the ring's edges, as the style sheet cuts it. */
const RING_RADII_PERCENT = [16.75, 42];
const LABEL_LINE_PERCENT = 3;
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
  /** Of the longest line that fits into the wedge. */
  labelWidthPercent: number;
}

function polarToWheelPoint(angleDegrees: number, radiusPercent: number): { x: number; y: number } {
  const angle = (angleDegrees * Math.PI) / 180;
  return { x: 50 + Math.cos(angle) * radiusPercent, y: 50 + Math.sin(angle) * radiusPercent };
}

/** The width of a line of text in the middle of the label that no edge of the wedge or the ring cuts. */
function measureLabelLine(label: { x: number; y: number }, edgeAngles: readonly number[]): number {
  const x = label.x - 50;
  const rooms = [-LABEL_LINE_PERCENT / 2, LABEL_LINE_PERCENT / 2].flatMap((half) => {
    const y = label.y - 50 + half;
    const rays = edgeAngles
      .map((angle) => (angle * Math.PI) / 180)
      .filter((angle) => Math.sin(angle) * y > 0)
      .map((angle) => Math.abs(y / Math.tan(angle) - x));
    const circles = RING_RADII_PERCENT.filter((radius) => radius > Math.abs(y)).map((radius) =>
      Math.abs(Math.sqrt(radius ** 2 - y ** 2) - Math.abs(x)),
    );
    return [...rays, ...circles];
  });
  return 2 * Math.min(...rooms);
}

/** The first wedge points up, the others follow clockwise. */
export function layoutActionWheelWedges(actions: readonly MobileAction[]): ActionWheelEntry[] {
  const span = 360 / actions.length;
  const halfWidth = span / 2 - Math.min(MAX_GAP_SHARE * span, ACTION_WHEEL_WEDGE_GAP_DEGREES / 2);
  return actions.map((action, index) => {
    const angleDeg = -90 + index * span;
    const label = polarToWheelPoint(angleDeg, ACTION_WHEEL_LABEL_RADIUS_PERCENT);
    const edgeAngles = [angleDeg - halfWidth, angleDeg + halfWidth];
    const corners = edgeAngles.map((angle) => {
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
      labelWidthPercent: measureLabelLine(label, edgeAngles),
    };
  });
}
