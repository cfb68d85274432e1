/*
 * Lets a hero rest after various inputs and checks when the resting stores him. Each version is
 * played with the small dungeon and, where its files are present, with the real game. After each
 * input the game must wait for the same as before the rest, and a checkpoint is told only where
 * one is due. At the end the hero is loaded from these checkpoints to compare his turn and his
 * pack.
 */
import { expect, it, vi } from 'vitest';
import { hasRealGame } from '../../../../games/game-files';
import { RUNTIME_VERSIONS, type RuntimeVersion } from '../../../config/runtime-version';
import type { RuntimeCharacterCreation } from '../../protocol';
import { LastingDatabases } from '../files/database-fixture';
import { REST_MS } from '../files/rest-checkpoint';
import { holdClock } from '../fixed-clock-fixture';
import { PlayedGame, PlayedSession, RealGameSession } from './played-game-fixture';

const GAMES = [
  ...RUNTIME_VERSIONS.map((version) => [version, 'small dungeon', PlayedSession] as const),
  ...RUNTIME_VERSIONS.filter(hasRealGame).map((version) => [version, 'real game', RealGameSession] as const),
];
const HERO = { name: 'Tarn', role: 'Valkyrie', race: 'human', gender: 'female', align: 'neutral' };

function start(
  runtimeVersion: RuntimeVersion,
  Session: typeof PlayedSession,
  characterCreation: RuntimeCharacterCreation,
): Promise<PlayedGame> {
  const initOptions = ['!legacy', '!number_pad', 'pettype:none'];
  return PlayedGame.start(
    { runtimeVersion, characterCreation, initOptions, playsWithoutStorage: undefined },
    Session,
  );
}

/**
 * Gives undefined when no turn was told since events were last taken, as after a command that
 * takes no time; the caller then keeps the turn it knows.
 */
const readTurn = (game: PlayedGame) =>
  game
    .takeEventsOf('status_update')
    .filter(({ fieldName }) => fieldName === 'BL_TIME')
    .at(-1)?.value;

/** What is typed before each rest, and whether the hero then has something new to be stored. */
const RESTS: [inputs: string[], isStored: boolean][] = [
  [['s'], true],
  [['__CTRL__:r'], false],
  [['2'], false],
  [['s'], true],
  [['s', 'd'], false],
  [['Escape'], false],
  [['i', ':'], false],
  [['#adjust', 'a', 'Z'], true],
];

// The clock begins the chance of the real games, and a monster in sight would end what is counted.
holdClock();

it.each(GAMES)(
  'a hero of %s (%s) who rests is stored as he is, and neither he nor the page feels it',
  async (runtimeVersion, _kind, Session) => {
    new LastingDatabases();
    const game = await start(runtimeVersion, Session, { mode: 'create', ...HERO });
    const firstTurn = Number(readTurn(game));
    // Only the timeouts are faked, and only after the start. They still run on with real time, so
    // a game that waits for one doesn't hang.
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true });
    let turn: unknown;
    for (const [inputs, isStored] of RESTS) {
      for (const input of inputs) {
        if (input.startsWith('#')) await game.runCommand(input.slice(1));
        else await game.send(input);
      }
      turn = readTurn(game) ?? turn;
      const { waitsFor } = game;
      // What the inputs themselves led to is written and its events are dropped, so that only the
      // effect of the rest is left to compare.
      await game.session.writing.write();
      game.takeEvents();
      await vi.advanceTimersByTimeAsync(REST_MS);
      await game.session.writing.write();
      expect(game.waitsFor).toBe(waitsFor);
      const stored = isStored ? [{ type: 'checkpoint_stored', heroName: HERO.name }] : [];
      // The inputs stand on both sides so that a failure names the row it belongs to.
      expect([inputs, game.takeEvents()]).toEqual([inputs, stored]);
    }
    // The first s takes one turn, the 2 makes the next s take two, and the s before the d takes
    // one: four in all. The other inputs take no time.
    expect(turn).toBe(String(firstTurn + 4));

    const resumed = { mode: 'resume', resumeCategory: 'autosave', name: HERO.name } as const;
    const resumedGame = await start(runtimeVersion, Session, resumed);
    expect(readTurn(resumedGame)).toBe(turn);
    await resumedGame.send('i');
    const letters = resumedGame
      .takeEventsOf('inventory_update')
      .at(-1)
      ?.items.map((item) => item.accelerator);
    // The last row moved a thing from a to Z without a turn passing, and the checkpoint must have
    // that too.
    expect(letters).toContain('Z');

    // Within a command nothing can be written, and the player may think about a question for long.
    await resumedGame.send('s', 'd');
    await resumedGame.session.writing.write();
    // The turn of the s is stored although the question after it is still open.
    expect(readTurn(await start(runtimeVersion, Session, resumed))).toBe(String(Number(turn) + 1));
  },
);
