/*
 * Checks that object and monster names stand in the same order as in the 3.6.7 game tables, since
 * a place in the list serves as the number. The parser then gets a small table in which comments,
 * escaped quotes, nested brackets and calls outside the braces could mislead it. Neither short
 * table reaches 453 objects, so a spy keeps the warnings off the console.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { MONSTERS } from '../../../games/tables/monsters';
import { OBJECTS } from '../../../games/tables/objects';
import { NETHACK_MONSTER_IDENTIFIERS } from './monster-identifiers';
import { buildObjectTileNames, NETHACK_OBJECT_TILE_NAMES } from './object-tile-names';

afterEach(() => vi.restoreAllMocks());

test('monsters and objects have the numbers that the game gives them', () => {
  expect(NETHACK_OBJECT_TILE_NAMES).toEqual(OBJECTS['3.6.7'].map(({ tileName }) => tileName));
  expect(NETHACK_MONSTER_IDENTIFIERS).toEqual(MONSTERS['3.6.7'].map(({ identifier }) => `PM_${identifier}`));
  // A set drops duplicates, so 453 also proves that no two objects share a name.
  expect(new Set(NETHACK_OBJECT_TILE_NAMES).size).toBe(453);
  expect([0, 326, 327, 380].map((number) => NETHACK_MONSTER_IDENTIFIERS[number])).toEqual([
    'PM_GIANT_ANT',
    'PM_LONG_WORM_TAIL',
    'PM_ARCHEOLOGIST',
    'PM_APPRENTICE',
  ]);
});

test('names are read from the table alone, as it was compiled', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const names = buildObjectTileNames(`
WEAPON("before the table"),
NEARDATA struct objclass objects[] = { /* WAND("a comment"), */
#define BITS(a, b) \\
  RING(a, b)
  OBJECT(OBJ("strange object", None), BITS(1, (2)), 0, ILLOBJ_CLASS, 5),
  OBJECT(OBJ("no such class"), 0, 0, OTHER_CLASS),
  WEAPON("bill-guisarme \\"(sharp)\\"", None, 1), // WEAPON("another"),
#if 0
  WAND("left out"),
#endif
  WAND(None, "oak"), WAND ( "light" , "glass" ), SCROLL((char *) 0), WAND(NONE),
#ifdef MAIL
  SCROLL("mail"),
#endif
  GEM("worthless piece of yellowish brown glass"), GEM("worthless piece of clear glass"),
  GEM("worthless piece of magenta glass"),
  AMULET("cheap plastic imitation of the Amulet of Yendor"),
  RING("the last has no comma")
};
WEAPON("behind the table"),`);
  // Two RING calls are missing because no comma follows them, and the second OBJECT because its
  // class is unknown.
  expect(names).toEqual([
    'STRANGE_OBJECT',
    'BILL_GUISARME_SHARP',
    'WAN_UNNAMED_1',
    'WAN_LIGHT',
    'SCR_UNNAMED_1',
    'WAN_UNNAMED_2',
    'GEM_BROWN_GLASS',
    'GEM_WHITE_GLASS',
    'GEM_VIOLET_GLASS',
    'FAKE_AMULET_OF_YENDOR',
  ]);
  expect(buildObjectTileNames('struct objclass objects[] = { WAND("open"),')).toEqual([]);
  // The ten names above have already set off a warning, so the last call is the one compared.
  expect(warn).toHaveBeenLastCalledWith('Unexpected NetHack 3.6.7 object token count: expected 453, got 0.');
});
