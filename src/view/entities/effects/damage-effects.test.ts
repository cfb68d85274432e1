// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { getGlyphKindRange } from '../../../glyphs/glyph-registry';
import type { RuntimeEvent } from '../../../runtime/protocol';
import { monster, SYMBOL, startGame, symbol } from '../../played/played-view-fixture';

const newt = () => ({ ...monster(4), monsterId: 7 });
const floor = () => ({ ...symbol(SYMBOL.floor), monsterId: null });

/**
 * Puts the hero at 10,5 on a strip of floor from 10 to 14, with a newt of monster id 7 two cells
 * away. Both kinds of blood are off unless a test turns them on, as its own options are spread
 * last.
 */
async function enterFight(clientOptions = {}) {
  const played = await startGame({
    clientOptions: { bloodMist: false, bloodGround: false, ...clientOptions },
  });
  const { game, view } = played;
  game.heroArrivesAt(10, 5);
  for (let x = 10; x < 15; x += 1) game.showCell(x, 5, floor());
  // The loop has also written floor to cell 10, where the hero stands, so he steps there once
  // more.
  game.heroStepsTo(10, 5);
  game.showCell(12, 5, newt());
  view.passFrames(100);
  return played;
}

type Played = Awaited<ReturnType<typeof enterFight>>;

/**
 * The blow names its target by id alone. That 12,5 turns red shows that the place was found
 * through monster 7.
 */
const strike = ({ game }: Played) =>
  game.tells({ type: 'monster_attack', attackerId: 8, targetId: 7, targetX: null, targetY: null });

/** From 0 to 1; null without a sprite. */
const getRedness = ({ player }: Played, key: string) => {
  const sprite = player.controls.entityBillboards.monsterBillboards.get(key);
  // The tint is read from its green part: an untinted sprite has 1 there and gives 0, a fully red
  // one has 0 and gives 1.
  return sprite ? 1 - sprite.material.color.g : null;
};

test('who is hit turns red and trembles with his cell, and all is as before', async () => {
  const played = await enterFight();
  const { view } = played;
  const before = [view.motionAt(12, 5), view.cellAt(12, 5)];
  strike(played);
  // One frame is enough for the full red; a flash that had already begun to fade here would miss
  // its brightest moment.
  view.passFrames();
  expect(getRedness(played, '12,5')).toBe(1);
  expect(view.motionAt(12, 5)).not.toBe(before[0]);
  view.passFrames(5);
  const redness = getRedness(played, '12,5') ?? 0;
  expect([redness > 0, redness < 0.5]).toEqual([true, true]);
  view.passFrames(20);
  expect(getRedness(played, '12,5')).toBe(0);
  expect([view.motionAt(12, 5), view.cellAt(12, 5)]).toEqual(before);
  // Once the effects are over, ten more passes may add no drawn frame. An effect that went on
  // saying it moves would show up here.
  const { frameCount } = view.remains;
  view.passFrames(10);
  expect(view.remains.frameCount, 'at rest nothing is drawn').toBe(frameCount);
});

test('the red goes along with who steps on, and stays on nobody else', async () => {
  const played = await enterFight();
  const { game, view } = played;
  strike(played);
  view.passFrames();
  // Monster 8 takes the newt's cell while the newt goes on to 13, so a red tied to the cell would
  // now be on the wrong sprite.
  game.showCell(12, 5, { ...monster(9), monsterId: 8 });
  game.showCell(13, 5, newt());
  view.passFrames(3);
  // While the newt is on his way, his sprite is found under his monster id; five frames later it
  // is found under his new cell, still a little red.
  expect(getRedness(played, 'monster:7')).toBeGreaterThan(0.1);
  view.passFrames(5);
  expect(getRedness(played, '13,5')).toBeGreaterThan(0);
  expect(getRedness(played, '12,5')).toBe(0);
});

test('whoever stands in a ray is seen, and gone as soon as it has slain him', async () => {
  const played = await enterFight();
  const { game, view } = played;
  // The ray's glyph replaces the newt in the cell and names no monster, so the cell itself no
  // longer tells who stands there. The blow that follows carries both his id and the place.
  game.showCell(12, 5, { glyph: getGlyphKindRange('zap')?.start ?? -1, monsterId: null });
  view.passFrames();
  game.tells({ type: 'monster_attack', attackerId: null, targetId: 7, targetX: 12, targetY: 5 });
  view.passFrames();
  expect(getRedness(played, '12,5')).toBe(1);
  game.tells({ type: 'monster_killed', monsterId: 7, killerId: 0, x: 12, y: 5 });
  view.passFrames();
  // Null means that there is no sprite at all, which is more than a sprite without red.
  expect(getRedness(played, '12,5')).toBeNull();
});

test('in the terminal, characters turn red', async () => {
  const played = await enterFight({ tilesetMode: 'terminal' });
  const { view } = played;
  const before = view.cellAt(12, 5)?.picture;
  strike(played);
  view.passFrames();
  // A terminal cell has no sprite to tint, so the colour has to be found in the picture of the
  // cell itself.
  expect(view.cellAt(12, 5)?.picture).toContain('#ff2d2d');
  view.passFrames(15);
  expect(view.cellAt(12, 5)?.picture).toBe(before);
});

test('the cells stand still as soon as the player wants that', async () => {
  const played = await enterFight();
  const { view, player } = played;
  const before = view.motionAt(12, 5);
  strike(played);
  view.passFrames();
  // The option changes while the cell is still trembling: the running shake must end at once, and
  // the second blow below must not start another.
  player.changes({ tileShakeOnHit: false });
  view.passFrames();
  expect(view.motionAt(12, 5)).toBe(before);
  strike(played);
  view.passFrames();
  expect(view.motionAt(12, 5)).toBe(before);
});

test('nothing trembles where the device asks for less motion', async () => {
  const played = await enterFight();
  const before = played.view.motionAt(12, 5);
  // The wish for less motion is asked for at each blow, so an answer that changes after the start
  // of the game still counts.
  vi.stubGlobal('matchMedia', () => ({ matches: true }));
  strike(played);
  played.view.passFrames();
  expect(played.view.motionAt(12, 5)).toBe(before);
  // Only the movement is left out. The red stays, as the one sign that the blow has landed.
  expect(getRedness(played, '12,5')).toBe(1);
});

test('an effect that fails costs neither the others nor the game', async () => {
  const played = await enterFight();
  const { view, player } = played;
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const fail = () => {
    throw new Error('no memory');
  };
  vi.spyOn(player.controls.bloodMist, 'spawnBloodEffects').mockImplementation(fail);
  // This one fails in every frame, not just at the blow. The red must fade all the same, and
  // thirty frames of failures may give just one warning.
  vi.spyOn(player.controls.bloodMist, 'updateDamageParticles').mockImplementation(fail);
  strike(played);
  strike(played);
  view.passFrames(30);
  expect(getRedness(played, '12,5')).toBe(0);
  expect(warn).toHaveBeenCalledOnce();
});

test('who is gone from the map is remembered as he looked', async () => {
  const { game, view, player } = await enterFight();
  const { monsterTracker } = player.controls;
  // Floor in his cell takes the newt off the map, yet his look can still be asked for by id 7.
  game.showCell(12, 5, floor());
  view.passFrames(2);
  const look = monsterTracker.resolveRuntimeMonsterBillboardAppearanceById(7);
  expect(look).toMatchObject({ sourceGlyph: newt().glyph, showPetHeart: false });
  // Death without a place is enough to forget him, since the id alone says who it was.
  game.tells({ type: 'monster_killed', monsterId: 7, killerId: null, x: null, y: null });
  expect(monsterTracker.resolveRuntimeMonsterBillboardAppearanceById(7)).toBeNull();
});

const status = (fieldName: string, value: number) =>
  ({ type: 'status_update', fieldName, value }) as RuntimeEvent;

test('what happens to the hero floats up from him', async () => {
  const { game, player } = await enterFight();
  const { damageNumbers, damageRumble } = player.controls;
  const shown: unknown[] = [];
  vi.spyOn(damageNumbers, 'spawnPlayerDamageNumberParticle').mockImplementation((_x, _y, amount) => {
    // Losses are noted with a minus, so that they can't be mistaken for gains in the common list.
    shown.push(-amount);
  });
  vi.spyOn(damageNumbers, 'spawnPlayerHealNumberParticle').mockImplementation((_x, _y, amount, options) => {
    shown.push(options?.label ?? amount);
  });
  vi.spyOn(damageRumble, 'queueIncomingDamageRumble').mockImplementation((loss, before) => {
    shown.push(`${loss} of ${before}`);
  });
  // Each row is a field and the values it takes in turn. The first value shows nothing, as there
  // is none before it to compare with: hit points of 12, 7 and 9 give a loss of 5 out of 12, then
  // a gain of 2.
  const changes = [
    ['BL_HP', 12, 7, 9],
    ['BL_AC', 6, 5],
    ['BL_EXP', 1, 6],
    ['BL_XP', 1, 2],
  ] as const;
  for (const [field, ...values] of changes) for (const value of values) game.tells(status(field, value));
  expect(shown).toEqual(['5 of 12', -5, 2, 'Armor Class -1', 'XP +5', 'Experience Level 2']);
  shown.length = 0;
  player.changes({
    damageNumbers: false,
    displayStatChangesAbovePlayer: false,
    displayXpGainsAbovePlayer: false,
  });
  // The hit points go from the 9 of the first round to 12 and then to 7. The gain is no longer
  // shown, but the loss is still felt, because the rumble doesn't depend on these three options.
  for (const [field, first, last] of changes)
    for (const value of [first, last]) game.tells(status(field, value));
  expect(shown).toEqual(['5 of 12']);
});

test.each<[end: string, hitPoints: number, message: string, isAlive: true | undefined, rumbles: number]>([
  ['quits', 12, 'Really quit?', true, 0],
  ['drowns', 0, 'You drown.', undefined, 1],
  ['suffocates with all his hit points', 12, 'You suffocate.', undefined, 1],
])('a hero who %s leaves no blood', async (_end, hitPoints, message, isAlive, rumbles) => {
  const { game, player } = await enterFight();
  const { damageRumble, damageEffects } = player.controls;
  game.tells(status('BL_HP', hitPoints));
  // The spies are set after the hit points are told, so they count only what the message and the
  // end of the game bring about.
  const rumble = vi.spyOn(damageRumble, 'triggerPlayerDeathRumble');
  const show = vi.spyOn(damageEffects, 'triggerDamageEffectsAtTile');
  game.says(message);
  // Sent without a message, as in the last test, this event brings the full effect at the hero's
  // cell. Here the rumble must come for the dead alone, and the effect for nobody.
  game.tells({ type: 'game_over_started', source: 'outrip', isAlive });
  expect([rumble.mock.calls.length, show.mock.calls.length]).toEqual([rumbles, 0]);
});

test('the end of the hero is felt, and shown where he stands', async () => {
  const { game, player } = await enterFight();
  const { damageRumble, damageEffects } = player.controls;
  const rumble = vi.spyOn(damageRumble, 'triggerPlayerDeathRumble');
  const show = vi.spyOn(damageEffects, 'triggerDamageEffectsAtTile');
  game.tells({ type: 'game_over_started', source: 'outrip' });
  expect(rumble).toHaveBeenCalledOnce();
  const pieces = expect.objectContaining({ removeSourceBillboard: true, persistShardsOnGround: true });
  const options = expect.objectContaining({ billboardShatter: pieces });
  // The hero falls to pieces like a slain monster: his sprite goes from 10,5 and the pieces stay
  // on the ground.
  expect(show).toHaveBeenCalledExactlyOnceWith(10, 5, 1, 'defeat', options);
});
