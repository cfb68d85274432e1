import { OBJECTS, type ObjectRecord } from '../../../games/tables/objects';
import { INK } from '../../drawing/relief';
import { line, path, plain } from '../../drawing/strokes';
import { isSeeThrough, objectLook } from '../../objects/look';
import type { Painting } from '../painting/light';
import { STATUE_HEIGHT, standing } from './figures';

const BOULDER =
  path(
    'M9.4 29.6Q2.6 26.4 2.2 18.4Q1.8 9.4 9 5Q16 1 23.4 4.8Q30 9 30 17.6Q29.8 26.6 22.8 29.6Q16 31.4 9.4 29.6Z',
    '#9a8f80',
  ) +
  plain('M9.4 6.4Q16 2.6 22.4 6L19 10.4L12 10Z', '#b8ad9b') +
  plain('M28.6 16Q28.8 25 22.4 28.6L20.6 22L24 14.4Z', '#7c7266') +
  line('M12 10L7.4 17L11 24L9.6 28.6M19 10.4L24 14.4L20.6 22L22 28M24 14.4L28.8 13.6', INK, 0.55) +
  line('M13.6 14L16 16.6L14.6 19.4', INK, 0.4);

/** Things that are drawn otherwise than in the tilesets, by their names there. */
const OWN_OBJECTS: Readonly<Record<string, string>> = { BOULDER };

export function drawObject(object: ObjectRecord): Painting {
  const drawing = OWN_OBJECTS[object.tileName] ?? objectLook(object);
  const finish = isSeeThrough(object) ? 'open' : 'solid';
  return standing(drawing, objectHeight(object), { finish, colours: 24, isLying: true });
}

/** Almost as large as the drawings are cut out, but small enough for smooth edges. */
const HELD_HEIGHT = 96;

/** A weapon as the hero sees it in his hand. */
export const drawHeldWeapon = (weapon: ObjectRecord): Painting =>
  standing(objectLook(weapon), HELD_HEIGHT, { colours: 24, isLying: true });

/** As wide as its cell, for the client shows things larger than the ground. */
const BOULDER_HEIGHT = 80;

/** Heavy things are large ones, but even a ring has to be found on the floor. */
function objectHeight({ tileName, weight }: ObjectRecord): number {
  if (tileName === 'STATUE') return STATUE_HEIGHT;
  if (tileName === 'BOULDER') return BOULDER_HEIGHT;
  return weight >= 300 ? 80 : weight >= 100 ? 68 : 58;
}

/** Of things that look the same, the first stands for all: by its size, the player would know a loadstone. */
export function findSameObjects(): Map<string, string> {
  const first = new Map<string, string>();
  const same = new Map<string, string>();
  for (const object of OBJECTS['3.6.7']) {
    const key = objectLook(object);
    if (!first.has(key)) first.set(key, object.tileName);
    else same.set(object.tileName, first.get(key) as string);
  }
  return same;
}
