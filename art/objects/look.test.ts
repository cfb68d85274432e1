/*
 * Draws the unidentified potions, scrolls, spellbooks, wands, rings and amulets of two builds into
 * one tileset's tile size and compares them pixel by pixel. Things are compared within their own
 * class, and the test fails with the names of the pairs that come out too similar.
 */
import { expect, test } from 'vitest';
import { OBJECTS } from '../../games/tables/objects';
import { drawLayer, tileBytes } from '../atlas/layers';
import { TILESETS } from '../atlas/tilesets';
import { isSeeThrough, objectLook } from './look';

/** Of what either picture paints, the share where they are clearly of another colour. */
function difference(one: Uint8ClampedArray, other: Uint8ClampedArray): number {
  let [painted, unlike] = [0, 0];
  for (let p = 0; p < one.length; p += 4) {
    // Pixels hold four bytes, the last of them alpha. What is mostly transparent in both pictures
    // doesn't count, so a large empty background can't hide a likeness.
    if (one[p + 3] < 128 && other[p + 3] < 128) continue;
    painted += 1;
    if ([0, 1, 2, 3].some((channel) => Math.abs(one[p + channel] - other[p + channel]) > 48)) unlike += 1;
  }
  return unlike / painted;
}

test.each(['3.6.7', 'slashem'] as const)('nobody takes one unknown thing of %s for another', (build) => {
  const nevanda = TILESETS.findIndex(({ path }) => path === '3.6/Nevanda.png');
  const drawn = (['POTION', 'SCROLL', 'SPBOOK', 'WAND', 'RING', 'AMULET'] as const).map((kind) => {
    // Objects that share an appearance are meant to look the same, so the map keeps one of them.
    const looks = new Map(OBJECTS[build].flatMap((o) => (o.class === kind ? [[o.appearance, o]] : [])));
    return [...looks].map(([appearance, object]) => {
      const pixels = new Uint8ClampedArray(tileBytes(TILESETS[nevanda]));
      const finish = isSeeThrough(object) ? 'open' : 'solid';
      const layer = { drawing: objectLook(object), finish, places: new Map([[nevanda, 0]]) } as const;
      drawLayer(
        layer,
        TILESETS.map((_, set) => (set === nevanda ? pixels : undefined)),
      );
      return { appearance, pixels };
    });
  });
  // Each thing meets the ones before it, so a pair is tested once. With 500 painted pixels, 30
  // unlike ones make 0.06 and the pair is reported.
  const alike = drawn.flatMap((things) =>
    things.flatMap((thing, i) =>
      things
        .slice(0, i)
        .filter((other) => difference(thing.pixels, other.pixels) < 0.07)
        .map((other) => `${thing.appearance} and ${other.appearance}`),
    ),
  );
  expect(alike).toEqual([]);
});
