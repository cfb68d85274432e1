// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import type { ClientOptions } from '../../../config/client-options';
import { SYMBOL, startGame, symbol } from '../../played/played-view-fixture';
import type { BloodEffectSpawnOptions } from './effect-options';

/**
 * Plays up to the second frame after a blow. The hero stands two cells west of the one who is hit,
 * so the drops head east. `before` holds the GPU memory just ahead of the blow, for tests that
 * want all of it back.
 */
async function strike(clientOptions: Partial<ClientOptions>, options: BloodEffectSpawnOptions = {}) {
  const played = await startGame({ clientOptions: { bloodDetail: 'veryLow', ...clientOptions } });
  const { game, view, player } = played;
  game.heroArrivesAt(10, 5);
  game.showCell(12, 5, symbol(SYMBOL.floor));
  await view.passTime(1000);
  const { bloodMist, frameClock } = player.controls;
  const before = view.gpuMemory;
  bloodMist.spawnBloodEffects(12, 5, 4, 'hit', options);
  frameClock.requestFrame();
  view.passFrames(2);
  return { ...played, before };
}

/** Each drop is a thing of its own. */
const count = (view: Awaited<ReturnType<typeof strike>>['view'], x: number, y = 5) =>
  view.thingsAt(x, y).length;

test('drops fly away from the hero and are gone after a moment, and the stain stays', async () => {
  const { view } = await strike({});
  const { frameCount } = view.remains;
  expect(count(view, 12)).toBeGreaterThanOrEqual(5);
  view.passFrames(5);
  expect(count(view, 13)).toBeGreaterThan(1);
  // Nothing may fly back to the hero's side, as the direction is taken from where he stands.
  expect(count(view, 11)).toBe(0);
  await view.passTime(5000);
  expect(view.bloodAt(12, 5)).not.toBeNull();
  expect(view.thingsAt(13, 5).length).toBeLessThanOrEqual(1);
  expect(view.remains.frameCount - frameCount, 'no frames without need').toBeLessThan(80);
});

test('no drops where the player wants none, and none from one level on the next', async () => {
  const { view, player, before } = await strike({ bloodMist: false, bloodGround: false });
  // With both options off, neither the mesh of the drops nor a picture of the ground may have been
  // made.
  expect(view.gpuMemory).toEqual(before);
  player.changes({ bloodMist: true });
  player.controls.bloodMist.spawnBloodEffects(12, 5, 4, 'hit');
  view.passFrames(2);
  expect(count(view, 12)).toBeGreaterThan(0);
  player.changes({ bloodMist: false });
  view.passFrames();
  // Drops were still in the air when the player turned them off, so their memory has to be given
  // back at once and not when they fade.
  expect(view.gpuMemory).toEqual(before);
  player.changes({ bloodMist: true });
  player.controls.bloodMist.spawnBloodEffects(12, 5, 4, 'hit');
  view.passFrames(2);
  player.controls.damageEffects.clearDamageEffects();
  player.controls.frameClock.requestFrame();
  view.passFrames();
  // Clearing the damage effects has to reach the drops too, or they would fly on in the next
  // level.
  expect(view.gpuMemory).toEqual(before);
});

test('at the hero’s death drops fly to all sides', async () => {
  // So many drops that chance leaves none of the four neighbouring cells without several.
  const { view } = await strike({}, { mistParticleCountMultiplier: 20, radialSpread: true });
  view.passFrames(6);
  for (const [x, y] of [
    [11, 5],
    [13, 5],
    [12, 4],
    [12, 6],
  ])
    expect(count(view, x, y)).toBeGreaterThan(1);
});
