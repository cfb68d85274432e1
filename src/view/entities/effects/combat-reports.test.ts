// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import type { RuntimeEvent } from '../../../runtime/protocol';
import { monster, SYMBOL, startGame, symbol } from '../../played/played-view-fixture';

const newt = (monsterId: number | null = 7) => ({ ...monster(4), monsterId });
const floor = () => ({ ...symbol(SYMBOL.floor), monsterId: null });

/** The hero at (10, 5), and newts in the given columns of his row. */
async function enterFight(newts: number[], clientOptions = {}) {
  const played = await startGame({ clientOptions });
  const { game, view, player } = played;
  game.heroArrivesAt(10, 5);
  for (let x = 6; x < 20; x += 1) game.showCell(x, 5, floor());
  game.heroStepsTo(10, 5);
  // The id is the column again, which lets a report name a newt by the same number as his place.
  for (const x of newts) game.showCell(x, 5, newt(x));
  view.passFrames(30);
  const { damageEffects, damageRumble } = player.controls;
  const blows: string[] = [];
  vi.spyOn(damageEffects, 'triggerDamageEffectsAtTile').mockImplementation((x, y, amount, kind = 'hit') => {
    blows.push(`${kind} ${amount} at ${x},${y}`);
  });
  for (const name of ['triggerPlayerKillRumble', 'triggerOutgoingDamageRumble'] as const) {
    vi.spyOn(damageRumble, name).mockImplementation(() => void blows.push('rumble'));
  }
  return { ...played, takeBlows: () => blows.splice(0) };
}

test('the hero’s blows are felt, and seen on whom he hits, not where he turns', async () => {
  const { game, player, takeBlows } = await enterFight([8, 11, 13]);
  // showMonsterAttack takes an attacker of null for the hero.
  const strike = { type: 'monster_attack', attackerId: null, targetY: 5 } as const;
  player.presses('ArrowRight');
  // The key points at the newt at 11 first, but the reported cell decides. The message adds no
  // second blow, and its 7 isn't used: showMonsterAttack passes 1.
  game.tells({ ...strike, targetId: 13, targetX: 13 });
  game.says('You hit the newt for 7 damage.');
  expect(takeBlows()).toEqual(['rumble', 'hit 1 at 13,5']);
  game.says('You kick the wall.');
  expect(takeBlows()).toEqual([]);
  // Neither 20 nor 21 was ever shown. Column 9 is one step from the hero, so feelsHit lets that
  // blow be seen; column 15 is five steps away, so that one is only felt.
  game.tells({ ...strike, targetId: 20, targetX: 9 });
  game.tells({ ...strike, targetId: 21, targetX: 15 });
  expect(takeBlows(), 'unseen, but in his reach').toEqual(['rumble', 'hit 1 at 9,5', 'rumble']);
  // The target is told at the hero's own cell, so findFleshBeforeHero moves the effect one step to
  // where the camera looks, here from (10, 5) to (10, 4).
  game.tells({ ...strike, targetId: 22, targetX: 10 });
  expect(takeBlows(), 'from inside of a monster').toEqual(['rumble', 'hit 1 at 10,4']);
});

const killed = { type: 'monster_killed', monsterId: 11, killerId: 0, x: 11, y: 5 } as const;

test('a kill is shown where the game reports it, and by no words', async () => {
  const { game, view, player, takeBlows } = await enterFight([11, 12]);
  player.presses('ArrowRight');
  view.takeHeardSounds();
  game.tells({ ...killed, monsterId: 12, x: 12 });
  game.says('You kill the newt!');
  expect(takeBlows()).toEqual(['rumble', 'defeat 1 at 12,5']);
  // No report stands behind these words, so they must neither show nor sound like a kill.
  game.says('You destroy the bear trap!');
  game.says('They say that killing a dog brings bad luck.');
  expect([takeBlows(), view.takeHeardSounds()]).toEqual([[], []]);
});

test('the kills of others are heard as long as one of them is seen', async () => {
  const { game, view, takeBlows } = await enterFight([12]);
  view.takeHeardSounds();
  const byPet = { ...killed, monsterId: 12, killerId: 3, x: null, y: null };
  game.tells(byPet);
  expect(takeBlows()).toEqual(['defeat 1 at 12,5']);
  expect(view.takeHeardSounds()).toEqual(['playOtherMonsterKilledSound']);
  // The first report made the tracker forget monster 12, and this one tells no cell, so isSeen has
  // nothing to go by.
  game.tells(byPet);
  expect([takeBlows(), view.takeHeardSounds()]).toEqual([[], []]);
});

const attack = { type: 'monster_attack', attackerId: 11, targetId: 0, targetX: 10, targetY: 5 } as const;

test('a blow at the hero is shown by what it costs him, and comes from where the monster stands', async () => {
  const { game, player, takeBlows } = await enterFight([11]);
  const tellHitPoints = (value: number) =>
    game.tells({ type: 'status_update', fieldName: 'BL_HP', value } as RuntimeEvent);
  tellHitPoints(12);
  // A blow at the hero only leaves its direction in the ledger; the effect waits until his hit
  // points drop.
  game.tells(attack);
  game.says('The newt misses!');
  expect(takeBlows()).toEqual([]);
  tellHitPoints(9);
  const { triggerDamageEffectsAtTile } = player.controls.damageEffects;
  const direction = { directionX: -1, directionY: 0 };
  expect(triggerDamageEffectsAtTile).toHaveBeenCalledExactlyOnceWith(10, 5, 3, 'hit', direction);
  // Once the game waits for a command, a later loss must not be blamed on the newt.
  game.awaits('command');
  tellHitPoints(8);
  expect(triggerDamageEffectsAtTile, 'from nobody').toHaveBeenLastCalledWith(10, 5, 1, 'hit', {});
});

test('monsters that fight each other are shown and heard as long as they are seen', async () => {
  const { game, view, takeBlows } = await enterFight([11, 12]);
  view.takeHeardSounds();
  const strike = { ...attack, targetId: 12, targetX: 12 };
  game.tells(strike);
  expect(takeBlows()).toEqual(['hit 1 at 12,5']);
  // Being told a cell isn't enough for a fight between others: once neither newt is shown, both
  // reports must pass unseen and unheard.
  for (const x of [11, 12]) game.showCell(x, 5, floor());
  view.passFrames();
  game.tells(strike);
  game.tells({ ...killed, killerId: 11, monsterId: 12, x: 12 });
  expect([takeBlows(), view.takeHeardSounds()]).toEqual([[], []]);
});

test('a bite at his steed costs the rider nothing', async () => {
  const { game, player, takeBlows } = await enterFight([11]);
  const number = vi.spyOn(player.controls.damageNumbers, 'spawnPlayerDamageNumberParticle');
  // Monster 6 was never shown, but the hero's own cell counts as seen. As the target isn't 0, the
  // effect comes at once and not through his hit points.
  game.tells({ ...attack, targetId: 6 });
  expect(takeBlows()).toEqual(['hit 1 at 10,5']);
  expect(number).not.toHaveBeenCalled();
});
