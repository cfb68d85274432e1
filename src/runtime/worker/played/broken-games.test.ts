/*
 * Plays games through a `WorkerShell` until they can't go on, and checks the events that the page
 * is sent. The first two tests let one shell store a game, damage what is stored, and start a
 * second shell on the same databases. That one must answer `start_failed`, and the stored files
 * must be the same afterwards. The last test crashes a running game instead. Between two shells of
 * one test `nethackGlobal` is cleared, since both share that global.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { hasRealGame } from '../../../../games/game-files';
import { RUNTIME_VERSIONS, type RuntimeVersion } from '../../../config/runtime-version';
import { getSaveDirectoryPath } from '../../../config/save-names';
import type { RuntimeCharacterCreation, RuntimeEvent } from '../../protocol';
import { LastingDatabases, passTasks } from '../files/database-fixture';
import { readStoredTexts } from '../files/game-files-fixture';
import { changeStoredFiles } from '../files/stored-files';
import { gameBridgeGlobals } from '../game/game-bridge';
import { WorkerShell } from '../worker-shell';
import { PlayedSession, RealGameSession } from './played-game-fixture';

// Games that can't go on, as their worker tells the page.

const HERO = { name: 'wizard', role: 'Wizard', race: 'human', gender: 'female', align: 'neutral' };
/**
 * Copied while the module loads, before `beforeEach` replaces three of the functions, so that
 * `afterEach` can put the real ones back.
 */
const ownConsole = { ...console };

beforeEach(() => {
  new LastingDatabases();
  gameBridgeGlobals.nethackGlobal = undefined;
  for (const level of ['log', 'warn', 'error'] as const) console[level] = () => {};
});

afterEach(() => {
  Object.assign(console, ownConsole);
});

async function startWorker(
  runtimeVersion: RuntimeVersion,
  characterCreation: RuntimeCharacterCreation,
  Session = PlayedSession,
) {
  // Keeps all events since the start, so `waitFor` also finds one that came before it was called.
  const events: RuntimeEvent[] = [];
  let session: PlayedSession | null = null;
  const shell = new WorkerShell(
    (message) => message.type === 'runtime_event' && events.push(message.event),
    (handler, options) => {
      // The shell makes the session itself; it is caught here because `send` has to see what the
      // game waits for.
      session = new Session(handler, options);
      return session;
    },
  );
  const initOptions = ['playmode:debug', '!legacy', 'pettype:none'];
  const startupOptions = { runtimeVersion, characterCreation, initOptions };
  await shell.handleCommand({ type: 'start', startupOptions });
  const waitFor = (type: RuntimeEvent['type']) =>
    vi.waitFor(() => {
      const event = events.find((candidate) => candidate.type === type);
      expect(event, `no ${type}`).toBeDefined();
      return event;
    }, 10_000);
  const send = async (...inputs: string[]) => {
    for (const input of inputs) {
      // An input goes out only once the game waits for one, so 'y' after 'S' reaches the question
      // and not a busy game. Nothing waits after the last input: the caller has to use `waitFor`
      // for its result.
      while (session && !session.playerWait.awaited) await passTasks(1);
      await shell.handleCommand({ type: 'send_input', input });
    }
  };
  return { shell, send, waitFor };
}

it.each([
  ...RUNTIME_VERSIONS.map((version) => [version, 'small dungeon', PlayedSession] as const),
  ...RUNTIME_VERSIONS.filter(hasRealGame).map((version) => [version, 'real game', RealGameSession] as const),
])('%s (%s) says why it does not take a save, which stays as it is', async (version, _kind, Session) => {
  const game = await startWorker(version, { mode: 'create', ...HERO }, Session);
  await game.send('S', 'y');
  await game.waitFor('runtime_terminated');
  // A hundred equal bytes in place of a save. The first round damages the manual save; the second
  // puts the same bytes at the path of the autosave, while the damaged manual save still lies
  // beside it.
  const damaged = { timestamp: new Date(), mode: 0o100666, contents: new Uint8Array(100).fill(7) };
  for (const [resumeCategory, path] of [
    ['manual', '/save/0wizard'],
    ['autosave', '/save/0wizard.0'],
  ] as const) {
    await changeStoredFiles(getSaveDirectoryPath(version), (files) => files.put(damaged, path));
    // Read after the damage, so the comparison below shows whether the failed start deleted or
    // rewrote the damaged file.
    const stored = await readStoredTexts(getSaveDirectoryPath(version));
    gameBridgeGlobals.nethackGlobal = undefined;
    const characterCreation = { mode: 'resume', resumeCategory, name: HERO.name } as const;
    const resumed = await startWorker(version, characterCreation, Session);
    expect(await resumed.waitFor('start_failed')).toMatchObject({
      cause: 'save_damaged',
      error: expect.stringMatching(
        /game of wizard is damaged, or comes from another version|game can't be read/,
      ),
    });
    // Shut down before the files are compared, so that a write made on the way out would be
    // noticed too.
    await resumed.shell.handleCommand({ type: 'shutdown' });
    expect(await readStoredTexts(getSaveDirectoryPath(version))).toEqual(stored);
  }
});

it.each(
  RUNTIME_VERSIONS.filter(hasRealGame).flatMap((version) => [
    [version, 'missing'],
    [version, 'rubbish'],
  ]),
)(
  '%s (real game) does not take a checkpoint whose level is %s, and offers it no more',
  async (version, fault) => {
    const game = await startWorker(version, { mode: 'create', ...HERO }, RealGameSession);
    // Without this wait the shutdown could come before there is a checkpoint to damage.
    await game.waitFor('checkpoint_stored');
    await game.shell.handleCommand({ type: 'shutdown' });
    const directory = getSaveDirectoryPath(version);
    await changeStoredFiles(directory, async (files) => {
      const path = '/save/0wizard.1';
      // The rubbish keeps the length and the first five bytes of the level. Each later byte
      // follows from its index, so every run damages the file alike: index 5 gives (39595 + 325) %
      // 251 = 11.
      const level = (await files.get(path)) as { contents: Uint8Array };
      // The game itself only looks whether its beginning is right.
      const contents = level.contents.map((byte, index) =>
        index < 5 ? byte : (index * 7919 + 13 * index ** 2) % 251,
      );
      await (fault === 'missing' ? files.delete(path) : files.put({ ...level, contents }, path));
    });
    const stored = await readStoredTexts(directory);
    gameBridgeGlobals.nethackGlobal = undefined;
    const characterCreation = { mode: 'resume', resumeCategory: 'autosave', name: HERO.name } as const;
    const resumed = await startWorker(version, characterCreation, RealGameSession);
    expect(await resumed.waitFor('start_failed')).toMatchObject({ cause: 'save_damaged' });
    await resumed.shell.handleCommand({ type: 'shutdown' });
    expect(await readStoredTexts(directory)).toEqual(stored);
  },
);

it('a crash is told with the hero whose checkpoint is left', async () => {
  const game = await startWorker('3.6.7', { mode: 'create', ...HERO });
  await game.waitFor('checkpoint_stored');
  // The command is typed letter by letter after '#', as one sequence; the word it then asks for is
  // sent separately, once the game waits for it.
  await game.shell.handleCommand({
    type: 'send_input_sequence',
    inputs: ['#', ...'wizshow', 'Enter'],
  });
  await game.send('__TEXT_INPUT__:crash');
  expect(await game.waitFor('game_crashed')).toMatchObject({ heroName: HERO.name });
});
