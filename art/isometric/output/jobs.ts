/*
 * Builds a list of jobs, each of which draws a subject and files the pictures in the DrawnArt it
 * is given. For floors, walls, doors and effects a job paints a surface, lights it and reduces its
 * colours, then leans or cuts the result and adds it under its names. Creatures, objects and
 * raised features come as standing pictures and are filed as they are. The drawing calls wait
 * inside the jobs until these run; only the search for same objects happens while planning.
 */
import { MONSTERS } from '../../../games/tables/monsters';
import { OBJECTS } from '../../../games/tables/objects';
import { monsterLook, onPlinth, UNSEEN } from '../../atlas/tile-plan';
import { posterise } from '../../drawing/palette';
import { warningPicture } from '../../terrain/effects';
import { FLOORS } from '../floors/floors';
import { light, type Mood, type Painting } from '../painting/light';
import type { Surface } from '../painting/surface';
import { CELL, cutOut, type Family, leanPicture, turnUpsideDown } from '../projection';
import { closedDoor, openDoor } from '../things/doors';
import { BLAST_STYLES, blastOnFloor } from '../things/effects';
import { CREATURE_HEIGHTS, standing, statue } from '../things/figures';
import { FLAT_FEATURES } from '../things/flat-features';
import { drawHeldWeapon, drawObject, findSameObjects } from '../things/objects';
import { PASSING_MAGIC, poisonGas } from '../things/passing-magic';
import { RAISED_FEATURES } from '../things/raised-features';
import { RAYS_ON_FLOOR } from '../things/rays';
import { WALLS } from '../walls/walls';
import { addCentred, addFace, addGlow, addStanding, addStandingGlow, type DrawnArt } from './drawn-art';
import { wallName } from './tables';

/** Draws some of the art; jobs know nothing of each other. */
export type Job = (art: DrawnArt) => void;

const RAISED_HEIGHT = 100;
const WARNING_HEIGHT = 70;
/**
 * Levels count from 0 to 5, while the names run from WARNLEV_1 to WARNLEV_6.
 */
const WARNING_COUNT = 6;
/** The client darkens upright faces. Those that look east and west are turned away from the torches as well. */
const TOWARDS_LIGHT: Mood = { strength: 1.26 };
/**
 * The hue takes a little red and adds some blue, so these faces look colder as well as dimmer than
 * those lit at 1.26.
 */
const AWAY_FROM_LIGHT: Mood = { strength: 1.04, hue: [0.97, 0.98, 1.05] };

/**
 * Lights a surface and reduces its colours in place, since indexColours throws once a picture has
 * more than 256.
 */
function finish(surface: Surface, colours: number, mood?: Mood): Painting {
  const painting = light(surface, mood);
  posterise(painting.pixels, colours, 3);
  return painting;
}

/** So many colours, each in so many strengths, are what a picture may have. */
const GLOW_COLOURS = 20;
/**
 * 20 colours in 12 strengths above zero make 240 palette entries, and clear pixels add one more,
 * which stays within the 256 that indexColours accepts.
 */
const GLOW_STEPS = 12;

function finishGlow(surface: Surface): Painting {
  const painting = light(surface);
  const { pixels } = painting;
  // A cover of 0.3 gives 3.6 steps and becomes 4/12; one of 0.03 gives 0.36 and becomes 0, so the
  // pixel is cleared.
  const strengths = surface.cover.map((cover) => Math.round(cover * GLOW_STEPS) / GLOW_STEPS);
  for (const [i, strength] of strengths.entries()) {
    if (strength > 0) pixels[i * 4 + 3] = 255;
    else pixels.fill(0, i * 4, i * 4 + 4);
  }
  // Every pixel that shows has full alpha here, which keeps the fading out of the choice of
  // colours. The strengths must go back in afterwards.
  posterise(pixels, GLOW_COLOURS, 3);
  for (const [i, strength] of strengths.entries()) pixels[i * 4 + 3] = strength * 255;
  return painting;
}

function drawFloor(art: DrawnArt, style: string): void {
  const { columns, rows, paint } = FLOORS[style];
  const extent = { width: columns * CELL, height: rows * CELL, repeatsDown: rows !== 2 };
  // The whole panel is lit before it is cut, so that shadows and blurs run on across the borders
  // between cells.
  const panel = finish(paint(extent), 80);
  for (let row = 0; row < rows; row++) {
    for (let column = 0; column < columns; column++) {
      const entry = `floor.FLOOR_${style}_${column}_${row}`;
      const cell = cutOut(panel, column, row);
      addCentred(art, entry, leanPicture(cell, 'floor'));
      const file = `${entry.replace('.', '/').toLowerCase()}__floor__none`;
      addFace(art, file, cell, [`${entry}|family:floor|face:none`]);
    }
  }
}

/**
 * The order within faces matters: drawWall names its picture after the first, E or S, and
 * SAME_FACE in the tables redirects W and N to those.
 */
const SIDES = [
  { family: 'ew', faces: { E: 'east', W: 'west' }, mood: AWAY_FROM_LIGHT },
  { family: 'sn', faces: { S: 'south', N: 'north' }, mood: TOWARDS_LIGHT },
] as const;

/**
 * The surface is painted once and lit anew for each side, which works because light leaves the
 * surface unchanged.
 */
function drawWall(art: DrawnArt, style: string): void {
  const surface = WALLS[style]();
  for (const { family, faces, mood } of SIDES) {
    const picture = finish(surface, 72, mood);
    const [[letter, side]] = Object.entries(faces);
    addCentred(art, wallName(style, 'F', letter), leanPicture(picture, family));
    // Two faces in two heights give four keys for one file: for "ew" these are E and W, each as F
    // and H.
    const keys = Object.entries(faces).flatMap(([face, looksTo]) =>
      ['F', 'H'].map((height) => `${wallName(style, height, face)}|family:${family}|face:${looksTo}`),
    );
    const file = `${wallName(style, 'F', letter).replace('.', '/').toLowerCase()}__${family}__${side}`;
    addFace(art, file, picture, keys);
  }
}

function drawDoor(art: DrawnArt, state: 'open' | 'closed'): void {
  const surface = state === 'open' ? openDoor() : closedDoor();
  for (const { family, mood } of SIDES) {
    // For an open door, "ew" gives misc.VDOOR_WOOD_OPEN with the family door_open_ew, and "sn"
    // gives misc.HDOOR_WOOD_OPEN with door_open_sn.
    const entry = `misc.${family === 'ew' ? 'V' : 'H'}DOOR_WOOD_${state.toUpperCase()}`;
    const picture = finish(surface, 72, mood);
    const doorFamily: Family = `door_${state}_${family}`;
    addCentred(art, entry, leanPicture(picture, doorFamily));
    const file = `${entry.replace('.', '/').toLowerCase()}__${doorFamily}__none`;
    const keyOf = (side: string) => `${entry}|family:${doorFamily}|doorSide:${side}`;
    if (family === 'ew') addFace(art, `${file}__back`, picture, [keyOf('front'), keyOf('back')]);
    else {
      addFace(art, `${file}__back`, picture, [keyOf('back')]);
      // The client hangs the front of these doors upside down.
      addFace(art, `${file}__front`, turnUpsideDown(picture), [keyOf('front')]);
    }
  }
}

/**
 * One blast spans three by three cells, numbered row by row from 1: place 5 is column 2, row 1,
 * and its name ends in _6.
 */
function drawBlast(art: DrawnArt, style: number): void {
  const panel = finishGlow(blastOnFloor(style));
  for (let place = 0; place < 9; place++) {
    const entry = `explosion.${BLAST_STYLES[style]}_${place + 1}`;
    addGlow(art, entry, cutOut(panel, place % 3, Math.floor(place / 3)));
  }
}

/** All the art, the jobs that take longest first. */
export function planJobs(): Job[] {
  const same = findSameObjects();
  // Binds each subject to its own job without drawing it. Any iterable will do, so key iterators
  // can be passed as they are.
  const each = <Subject>(
    subjects: Iterable<Subject>,
    draw: (art: DrawnArt, subject: Subject) => void,
  ): Job[] => Array.from(subjects, (subject) => (art) => draw(art, subject));
  return [
    ...each(Object.keys(FLOORS), drawFloor),
    ...each(BLAST_STYLES.keys(), drawBlast),
    ...each(Object.keys(WALLS), drawWall),
    ...each(['open', 'closed'] as const, drawDoor),
    ...each(Object.entries(FLAT_FEATURES), (art, [name, paint]) =>
      addCentred(art, `misc.${name}`, finish(paint(), 56)),
    ),
    ...each(Object.entries({ ...RAYS_ON_FLOOR, ...PASSING_MAGIC }), (art, [name, paint]) =>
      addGlow(art, `misc.${name}`, finishGlow(paint())),
    ),
    (art) => addStandingGlow(art, 'misc.POISON_GAS', finishGlow(poisonGas())),
    ...each(Array(WARNING_COUNT).keys(), (art, level) => {
      const { thing = '' } = warningPicture(level);
      addStanding(art, `misc.WARNLEV_${level + 1}`, standing(thing, WARNING_HEIGHT));
    }),
    (art) => addStanding(art, 'misc.UNSEEN_MONSTER', standing(UNSEEN, CREATURE_HEIGHTS.M)),
    ...each(Object.entries(RAISED_FEATURES), (art, [name, { thing = '', finish }]) =>
      addStanding(art, `misc.${name}`, standing(thing, RAISED_HEIGHT, { finish })),
    ),
    ...each(MONSTERS['3.6.7'], (art, monster) => {
      // One look serves twice: at the height for the monster's size, and on a plinth as its
      // statue.
      const drawing = monsterLook(monster);
      const picture = standing(drawing, CREATURE_HEIGHTS[monster.size]);
      addStanding(art, `monster.PM_${monster.identifier}`, picture);
      addStanding(art, `statue.PM_${monster.identifier}`, statue(onPlinth(drawing)));
    }),
    ...each(
      OBJECTS['3.6.7'].filter(({ tileName }) => !same.has(tileName)),
      (art, object) => {
        addStanding(art, `object.${object.tileName}`, drawObject(object));
        if (object.class === 'WEAPON') addStanding(art, `held.${object.tileName}`, drawHeldWeapon(object));
      },
    ),
  ];
}
