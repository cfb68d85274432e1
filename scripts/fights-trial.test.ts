/*
 * Plays fights in the real games at hand and checks what was noted of blows and deaths. The first
 * test runs whole trials, seeded by round; the others drive one Arena by hand and read its blows,
 * which pile up during a test. New databases come before each test.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { hasRealGame } from '../games/game-files';
import { RUNTIME_VERSIONS } from '../src/config/runtime-version';
import { LastingDatabases } from '../src/runtime/worker/files/database-fixture';
import { runFightsTrial } from './fights-trial';
import { Arena } from './fights-trial/arena';

const SAMURAI = { role: 'Samurai', align: 'lawful', pettype: 'none' };
const KNIGHT = { role: 'Knight', align: 'lawful', pettype: 'horse' };
const ROUNDS = 2;

describe.each(RUNTIME_VERSIONS.filter(hasRealGame))('fights in the real %s', (version) => {
  beforeEach(() => void new LastingDatabases());

  it('are in the record of the run as the game counts them, by whatever means', async () => {
    for (let round = 0; round < ROUNDS; round += 1) {
      const { faults, deaths } = await runFightsTrial(version, round);
      expect(faults).toEqual([]);
      expect(deaths).toBeGreaterThan(40);
    }
  }, 60_000);

  it('hurt nobody but whom the hero hits', async () => {
    const arena = await Arena.start(version, SAMURAI);
    await arena.make('hill orc');
    const letter = await arena.wish('9 daggers');
    // The daggers go down, not at the orc, so no throw may leave a blow with a null attackerId.
    for (let throws = 0; throws < 5; throws += 1) await arena.act('t', letter, '>');
    expect(arena.blows.filter(({ attackerId }) => attackerId === null)).toEqual([]);
    await arena.slay('gnome lord', (direction) => arena.act('__CTRL__:d', direction));
    const slain = arena.deaths.at(-1)?.monsterId;
    // Reads the blows since the start, so one that struck the orc would fail here too.
    const struck = arena.blows.filter(({ attackerId }) => attackerId === null);
    expect(struck.every(({ targetId }) => targetId === slain)).toBe(true);
  });

  it('tell the steed from its rider', async () => {
    const arena = await Arena.start(version, KNIGHT);
    const [pony] = arena.listNeighbours();
    await arena.run('ride', pony.direction);
    const countBites = () => arena.countMessages(/^The jackal bites the saddled pony\.$/);
    // Turns 0, 20, 40 and so on bring a jackal, ten at most; the others pass in searching until
    // the third bite.
    for (let turn = 0; turn < 200 && countBites() < 3; turn += 1)
      await (turn % 20 === 0 ? arena.make('jackal') : arena.act('s'));
    expect(countBites()).toBe(3);
    // Three messages must match three blows: one meant for the rider would make a fourth.
    expect(arena.blows.filter(({ targetId }) => targetId === pony.id)).toHaveLength(3);
  });
});
