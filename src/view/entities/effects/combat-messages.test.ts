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
  // The floor loop also covers column 10, where the hero stands, so he has to be shown there
  // again.
  game.heroStepsTo(10, 5);
  // A newt's id is his column, so the newt at (11, 5) is monster 11 in the reports below.
  for (const x of newts) game.showCell(x, 5, newt(x));
  view.passFrames(30);
  const { damageEffects, damageRumble } = player.controls;
  const blows: string[] = [];
  // Nothing is drawn: a call becomes a text such as "hit 7 at 11,5". The direction isn't recorded,
  // so a test that cares about it asks the spy itself.
  vi.spyOn(damageEffects, 'triggerDamageEffectsAtTile').mockImplementation((x, y, amount, kind = 'hit') => {
    blows.push(`${kind} ${amount} at ${x},${y}`);
  });
  for (const name of ['triggerPlayerKillRumble', 'triggerOutgoingDamageRumble'] as const) {
    vi.spyOn(damageRumble, name).mockImplementation(() => void blows.push('rumble'));
  }
  // Emptying the list each time makes a check cover only what came since the one before.
  return { ...played, takeBlows: () => blows.splice(0) };
}

test('a blow hits the nearest monster where the player pointed, and never the hero', async () => {
  const { game, player, takeBlows } = await enterFight([8, 11, 13]);
  player.presses('ArrowRight');
  game.says('You hit the newt for 7 damage.');
  expect(takeBlows()).toEqual(['rumble', 'hit 7 at 11,5']);
  game.says('You hit the newt for 7 damage.');
  expect(takeBlows(), 'with the other hand').toEqual(['rumble', 'hit 7 at 11,5']);
  player.presses('ArrowLeft');
  game.says('You bite the newt!');
  expect(takeBlows()).toEqual(['rumble', 'hit 1 at 8,5']);
  player.presses('ArrowUp');
  // Nobody is in the column above, so this blow is felt but has to wait. The hero's own step to
  // (10, 4) lies in its path, and isMonsterTile must turn him down.
  game.says('You kick the wall.');
  game.heroStepsTo(10, 4);
  expect(takeBlows()).toEqual(['rumble']);
});

test('a click says whom the hero strikes, until another key', async () => {
  const { game, view, player, takeBlows } = await enterFight([8, 12]);
  player.controls.sender.sendMouseInput(12, 5, 0);
  game.says('You hit the newt.');
  // 1500 ms is past the 900 for a direction but within the 1800 for a click, so only the clicked
  // cell can place the second blow.
  await view.passTime(1500);
  game.says('You hit the newt!');
  expect(takeBlows()).toEqual(['rumble', 'hit 1 at 12,5', 'rumble', 'hit 1 at 12,5']);
  // The click is not yet 1800 ms old, so the key has to drop it; otherwise the blow would still
  // land at 12.
  player.presses('ArrowLeft');
  game.says('You hit the newt.');
  expect(takeBlows()).toEqual(['rumble', 'hit 1 at 8,5']);
});

test('a blow at somebody unseen waits for him a moment', async () => {
  const { game, view, player, takeBlows } = await enterFight([]);
  player.presses('ArrowRight');
  game.says('You hit it.');
  game.showCell(9, 5, newt());
  await view.passTime(300);
  // 300 ms is within the 420 that a blow waits. The newt at 9 was on the wrong side; this one
  // takes the blow out of the queue, which leaves none for the one at 12.
  game.showCell(11, 5, newt(9));
  game.showCell(12, 5, newt(10));
  expect(takeBlows()).toEqual(['rumble', 'hit 1 at 11,5']);
  game.says('You hit it!');
  await view.passTime(500);
  game.showCell(13, 5, newt(11));
  expect(takeBlows()).toEqual(['rumble', 'hit 1 at 11,5']);
});

const killed = { type: 'monster_killed', monsterId: 11, killerId: 0, x: 11, y: 5 } as const;

test('a kill is shown and felt once, whether its message or its report comes first', async () => {
  const { game, view, player, takeBlows } = await enterFight([11, 12]);
  player.presses('ArrowRight');
  view.takeHeardSounds();
  game.tells(killed);
  game.says('You kill the newt!');
  expect(takeBlows()).toEqual(['rumble', 'defeat 1 at 11,5']);
  await view.passTime(200);
  game.showCell(11, 5, floor());
  view.passFrames();
  // Now the message comes first. Column 11 is floor, so the nearest newt to the right is at 12,
  // and the report that follows must add nothing.
  game.says('You kill the newt!');
  game.tells({ ...killed, monsterId: 12, x: 12 });
  expect(takeBlows()).toEqual(['rumble', 'defeat 1 at 12,5']);
  game.showCell(12, 5, floor());
  await view.passTime(200);
  // No monster is left in the path, so findDefeatedInDirection falls back on the cell beside the
  // hero: 10 + 1 = 11. For kills the direction's age doesn't matter.
  game.says('You kill it!');
  expect(takeBlows(), 'with nobody in sight').toEqual(['rumble', 'defeat 1 at 11,5']);
  expect(view.takeHeardSounds()).toEqual([]);
  game.awaits('command');
  game.tells({ ...killed, monsterId: 14, x: 14 });
  await view.passTime(1000);
  game.says('You kill the newt!');
  expect(takeBlows(), 'however late the message comes').toEqual(['rumble', 'defeat 1 at 14,5']);
});

test('the kills of others are heard, and shown where the game reports them', async () => {
  const { game, view, takeBlows } = await enterFight([12]);
  view.takeHeardSounds();
  game.says('Your dog kills the newt.');
  // Without coordinates, findEntity uses the cell where the tracker last saw monster 12. The sound
  // comes twice because the message was told before any report.
  game.tells({ ...killed, monsterId: 12, killerId: 3, x: null, y: null });
  expect(takeBlows()).toEqual(['defeat 1 at 12,5']);
  expect(view.takeHeardSounds()).toEqual(['playOtherMonsterKilledSound', 'playOtherMonsterKilledSound']);
  game.tells({ ...killed, monsterId: 12, killerId: 3, x: null, y: null });
  expect(takeBlows(), 'who is dead has no place any more').toEqual([]);
});

const attack = { type: 'monster_attack', attackerId: 11, targetId: 0, targetX: 10, targetY: 5 } as const;

test('a blow at the hero is shown by what it costs him, and comes from where the monster stands', async () => {
  const { game, player, takeBlows } = await enterFight([11]);
  const tellHitPoints = (value: number) =>
    game.tells({ type: 'status_update', fieldName: 'BL_HP', value } as RuntimeEvent);
  tellHitPoints(12);
  game.tells(attack);
  game.says('The newt misses!');
  expect(takeBlows()).toEqual([]);
  tellHitPoints(9);
  const { triggerDamageEffectsAtTile } = player.controls.damageEffects;
  const direction = { directionX: -1, directionY: 0 };
  // The loss is 12 - 9 = 3, and a blow from column 11 to column 10 goes by -1.
  expect(triggerDamageEffectsAtTile).toHaveBeenCalledExactlyOnceWith(10, 5, 3, 'hit', direction);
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
  // The reports below still name column 12, but isSeen asks whether the monster himself is shown,
  // so floor over both cells silences them.
  for (const x of [11, 12]) game.showCell(x, 5, floor());
  view.passFrames();
  game.tells(strike);
  game.tells({ ...killed, killerId: 11, monsterId: 12, x: 12 });
  expect([takeBlows(), view.takeHeardSounds()]).toEqual([[], []]);
});

test('what the hero sends off is a blow when it hits: where the game reports it, else where he has aimed', async () => {
  const { game, player, takeBlows } = await enterFight([11, 13]);
  const shoot = () => {
    player.presses('t');
    game.asksDirection();
    player.presses('ArrowRight');
  };
  shoot();
  game.says('You throw 2 daggers.');
  expect(takeBlows()).toEqual([]);
  // captureMissileHit takes the reported cell, 13, for the first dagger. No report is left for the
  // second, so it falls to the nearest newt in the aimed direction, at 11.
  game.tells({ ...attack, attackerId: null, targetId: 13, targetX: 13 });
  game.says('The 1st dagger hits the newt!');
  game.says('The 2nd dagger hits the newt!');
  expect(takeBlows()).toEqual(['rumble', 'hit 1 at 13,5', 'rumble', 'hit 1 at 11,5']);
  player.presses('s');
  game.says('The soldier hits the newt!');
  expect(takeBlows(), 'a weapon in a hand').toEqual([]);
});

test('no blow is taken along to another level', async () => {
  const { game, player, takeBlows } = await enterFight([11]);
  player.presses('ArrowRight');
  // Arriving elsewhere must drop the direction, or the kill would be shown beside the hero's old
  // place. The rumble needs no cell and is still felt.
  game.heroArrivesAt(30, 5);
  game.says('You kill the newt!');
  expect(takeBlows()).toEqual(['rumble']);
});
