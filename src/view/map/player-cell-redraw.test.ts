// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import type { ClientOptions } from '../../config/client-options';
import { getGlyphKindRange } from '../../glyphs/glyph-registry';
import { item, monster, SYMBOL, startGame, symbol } from '../played/played-view-fixture';

// What is to be seen on the hero's own cell.

const HERO = monster(327);
const PONY = 104;
const DAGGER = item(19);
const BOULDER = item(447);
const POISON_GAS = 77;
const UNKNOWN_LOOKS = { char: null, color: null, tileIndex: null, symidx: null, glyphFlags: null };
const SHADOW = 'gradient';

/**
 * Floor is shown on three cells of row 5 before the hero steps onto the middle one. The second
 * that passes lets the view settle before a test takes its first look.
 */
async function enterRoom(clientOptions: Partial<ClientOptions> = {}) {
  const { game, view } = await startGame({ clientOptions });
  for (const x of [9, 10, 11]) game.showCell(x, 5, symbol(SYMBOL.floor));
  game.heroStepsTo(10, 5);
  await view.passTime(1000);
  // Runs the act, lets three frames pass, and only then reads the hero's cell, so a result shows
  // the state after the act. An empty act gives the starting state to compare with.
  const look = (act: () => void) => {
    act();
    view.passFrames(3);
    return { things: view.thingsAt(10, 5), floor: view.cellAt(10, 5)?.picture };
  };
  return { game, look };
}

test('from above a thing lies before the feet of the hero, also on stairs, until he picks it up', async () => {
  const { game, look } = await enterRoom();
  const [hero, shadow] = look(() => {}).things;
  expect(shadow).toBe(SHADOW);
  const [thing, ...others] = look(() => game.tellsUnderfoot(DAGGER)).things;
  // The thing comes first in the list, ahead of the hero, and his shadow stays last.
  expect(others).toEqual([hero, SHADOW]);
  const { things } = look(() => {
    game.showCell(10, 5, { ...HERO, monsterId: 0, floorUnderlayGlyph: symbol(SYMBOL.stairsUp).glyph });
  });
  // On stairs the list grows from three entries to four, while the thing and the hero keep the
  // first two places.
  expect(things.slice(0, 2)).toEqual([thing, hero]);
  expect(things).toHaveLength(4);
  expect(look(() => game.tellsUnderfoot(null)).things).not.toContain(thing);
});

test('a rider is seen on his steed, and a swimmer without a shadow', async () => {
  const { game, look } = await enterRoom();
  const [hero] = look(() => {}).things;
  const isInWater = { type: 'hero_posture', rider: null, isInWater: true } as const;
  expect(look(() => game.tells(isInWater)).things).toEqual([hero]);

  // Glyphs of ridden monsters have a range of their own, so the pony's is the start of that range
  // plus its monster number, 104.
  const steed = { glyph: (getGlyphKindRange('ridden')?.start ?? 0) + PONY, monsterId: 0 };
  const onFoot = { ...isInWater, isInWater: false };
  // The pony's picture is read while no rider is told, since its name is needed for the joined
  // picture expected below.
  const [pony] = look(() => {
    game.tells(onFoot);
    game.showCell(10, 5, steed);
  }).things;
  const riding = { ...onFoot, rider: { ...UNKNOWN_LOOKS, ...HERO } };
  expect(look(() => game.tells(riding)).things).toContain(`${hero} + ${pony}`);
});

test('in gas, which is all that the game shows there, the hero is seen as well', async () => {
  const { game, look } = await enterRoom();
  const [hero] = look(() => {}).things;
  game.tells({ type: 'hero_posture', rider: { ...UNKNOWN_LOOKS, ...HERO }, isInWater: false });
  const floorUnderlayGlyph = symbol(SYMBOL.floor).glyph;
  // The cell's own glyph is gas from here on, so the hero can come only from the posture told
  // before.
  const { things } = look(() =>
    game.showCell(10, 5, { ...symbol(POISON_GAS), monsterId: 0, floorUnderlayGlyph }),
  );
  expect(things).toContain(hero);
});

test('in first person a boulder underfoot leaves the view free, and a dagger is seen', async () => {
  const { game, look } = await enterRoom({ fpsMode: true, fpsFlattenEntityBillboards: false });
  const bare = look(() => {});
  expect(look(() => game.tellsUnderfoot(DAGGER)).things).toHaveLength(2);
  // Compares the floor too, and shows that the dagger told just before has gone.
  expect(look(() => game.tellsUnderfoot(BOULDER))).toEqual(bare);
});

test.each([false, true])('inside of a monster he stands on its flesh (first person: %s)', async (fpsMode) => {
  const { game, look } = await enterRoom({ fpsMode });
  const upperPiece = (getGlyphKindRange('swallow')?.start ?? 0) + 1;
  // The piece of the monster arrives as what lies under the hero, so the floor's picture is
  // checked, not the things.
  const { floor } = look(() =>
    game.showCell(10, 5, { ...HERO, monsterId: 0, floorUnderlayGlyph: upperPiece }),
  );
  expect(floor).toContain('Nevanda.png 930');
});
