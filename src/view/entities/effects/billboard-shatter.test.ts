// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import type { ClientOptions } from '../../../config/client-options';
import { item, monster, SYMBOL, startGame, symbol } from '../../played/played-view-fixture';
import type { MonsterBillboardShatterOptions } from './effect-options';

/** The hero stands on an item, beside an ant, an item and bare floor. */
// Blood stays on the ground, and would count among what is left.
async function showFight(clientOptions: Partial<ClientOptions> = {}) {
  const played = await startGame({ clientOptions: { bloodGround: false, ...clientOptions } });
  const { game, view, player } = played;
  // Floor on x 6 to 14 and y 2 to 8, which leaves three rows on either side of the fight at y = 5.
  for (let x = 6; x < 15; x += 1) {
    for (let y = 2; y < 9; y += 1) game.showCell(x, y, symbol(SYMBOL.floor));
  }
  game.showCell(11, 5, monster(4));
  game.showCell(9, 5, item());
  // Shown before the hero steps there, so that his cell has both the item and his own sprite.
  game.showCell(10, 5, item());
  game.heroStepsTo(10, 5);
  // Lets the movement of the setup end before the remains are first counted.
  await view.passTime(2000);
  const { billboardShatter, frameClock } = player.controls;
  const slay = (x: number, y: number, options?: MonsterBillboardShatterOptions) => {
    const isBroken = billboardShatter.spawnMonsterBillboardShatterEffectAtTile(x, y, options);
    // The effect asks for no frame itself. With this one drawn, the pieces can be counted as soon
    // as slay returns.
    frameClock.requestFrame();
    view.passFrames();
    return isBroken;
  };
  // Read while this object is built, so before any test slays somebody.
  return { ...played, slay, before: view.remains };
}

test('a slain monster breaks into pieces, of which nothing is left after three seconds', async () => {
  const { view, slay, before } = await showFight();
  expect(slay(11, 5)).toBe(true);
  expect(view.remains.drawn).toBeGreaterThan(before.drawn + 1);
  // Half a second more than the 3000 ms a piece lasts.
  await view.passTime(3500);
  // The ant's own sprite was not removed, so the counts return exactly to the earlier ones.
  expect(view.remains).toMatchObject({ drawn: before.drawn, onGpu: before.onGpu });
  const { frameCount } = view.remains;
  await view.passTime(500);
  expect(view.remains.frameCount, 'nothing moves any more').toBe(frameCount);
});

test('the pieces of the hero stay where they came to rest, until he leaves the level', async () => {
  const { game, view, slay, before } = await showFight();
  // Counts only what is drawn from tiles: the hero and the item make two, and his pieces are not
  // among them.
  const countTiles = () => view.thingsAt(10, 5).filter((thing) => thing.includes('Nevanda')).length;
  expect(countTiles()).toBe(2);
  slay(10, 5, { persistShardsOnGround: true, removeSourceBillboard: true });
  expect(countTiles(), 'the item stays').toBe(1);
  await view.passTime(5000);
  const { frameCount, drawn } = view.remains;
  expect(drawn).toBeGreaterThan(before.drawn);
  await view.passTime(500);
  expect(view.remains.frameCount, 'they lie still').toBe(frameCount);
  game.heroArrivesAt(3, 3);
  await view.passTime(500);
  // Below the count from before the fight, since more than the pieces goes with the old level.
  expect(view.remains.drawn).toBeLessThan(before.drawn);
});

test('a hero whose cell the game shows once more at his death does not stand among his pieces', async () => {
  const { game, view } = await showFight();
  const countTiles = () => view.thingsAt(10, 5).filter((thing) => thing.includes('Nevanda')).length;
  // The game draws the hero's cell anew just before it tells of his end. If that sprite stayed,
  // the count would be two.
  game.showCell(10, 5, { ...monster(327), char: '@', monsterId: 0 });
  game.tells({ type: 'game_over_started', source: 'outrip' });
  view.passFrames(3);
  expect(countTiles(), 'the item alone').toBe(1);
});

test('only creatures break, and as they were last seen', async () => {
  const { player, view, slay, before } = await showFight();
  // An item and bare floor: neither breaks, and nothing new is drawn.
  expect([slay(9, 5), slay(12, 5)]).toEqual([false, false]);
  expect(view.remains.drawn).toBe(before.drawn);
  // The remembered look borrows the tile of the ant on (11, 5), so that there is a real picture to
  // break.
  const ant = player.controls.entityBillboards.monsterBillboards.get('11,5')?.userData;
  vi.spyOn(player.controls.monsterTracker, 'resolveRuntimeMonsterBillboardAppearanceById').mockReturnValue({
    glyphChar: 'a',
    textColor: '#ffffff',
    tileIndex: ant?.tileIndex ?? -1,
    sourceGlyph: ant?.sourceGlyph ?? -1,
    materialKind: 'monster_hostile',
    isWall: false,
    showPetHeart: false,
    isFaint: false,
    rider: null,
    place: 'ground',
    size: 1,
    stance: 'facing',
    renderOrderOffset: 0,
  });
  // The mock answers for every id, but 0 would not do: it stands for the hero and never reaches
  // the tracker.
  expect(slay(12, 5, { runtimeMonsterId: 7 }), 'its cell shows bare floor by now').toBe(true);
  await view.passTime(3500);
  // Equal counts on the GPU show that the sprite made for the remembered look is gone too.
  expect(view.remains).toMatchObject({ drawn: before.drawn, onGpu: before.onGpu });
});

test('in first person the hero has no picture, and what he stands on stays whole', async () => {
  // The hero's cell has an item and still refuses, while the ant beside him breaks as usual.
  const { slay } = await showFight({ fpsMode: true, fpsFlattenEntityBillboards: false });
  expect([slay(10, 5), slay(11, 5)]).toEqual([false, true]);
});

test.each<Partial<ClientOptions>>([{ monsterShatter: false }, { tilesetMode: 'terminal' }])(
  'the pieces go as soon as the player chooses %o',
  async (change) => {
    const { player, view, slay } = await showFight();
    // Kept on the ground, the pieces would not fade away, so only the changed option can explain
    // that they are gone.
    slay(11, 5, { persistShardsOnGround: true });
    player.changes(change);
    await view.passTime(4000);
    const { drawn } = view.remains;
    // If the change has already removed every piece, clearing finds nothing and the count stays
    // the same.
    player.controls.billboardShatter.clearMonsterBillboardShardParticles();
    player.controls.frameClock.requestFrame();
    view.passFrames();
    expect(view.remains.drawn).toBe(drawn);
  },
);
