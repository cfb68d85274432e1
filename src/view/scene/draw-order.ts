import { type Camera, Vector3 } from 'three';

const ahead = new Vector3();

/** The painter's algorithm: the farthest first, as each is blended with what lies behind it. The sort is stable. */
export function sortBackToFront<Thing>(
  things: readonly Thing[],
  { quaternion }: Camera,
  getPlace: (thing: Thing) => Vector3,
): Thing[] {
  ahead.set(0, 0, -1).applyQuaternion(quaternion);
  const distances = things.map((thing) => ({ thing, distance: getPlace(thing).dot(ahead) }));
  return distances.sort((one, other) => other.distance - one.distance).map(({ thing }) => thing);
}
