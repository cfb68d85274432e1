/*
 * Checks which files a start leaves in the save directory, how an autosave is resumed, and which
 * of the game's questions are answered for the player. `startWith` stores files through a first
 * session and then starts a second one on them, so the clearing is seen on files that come out of
 * storage. The resume tests put a fake `ccall` into the module, record the names it is given, and
 * run the queueing step by hand.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import type { RuntimeVersion } from '../../../config/runtime-version';
import type { RuntimeCharacterCreation } from '../../protocol';
import { buildCheckpointLockBaseName, isSaveShardOf } from './checkpoint-names';
import { LastingDatabases } from './database-fixture';
import { type StartedFiles, startFiles, writeGameFile } from './game-files-fixture';

const GAME_IN_PROGRESS = 'There is already a game in progress under your name.';

// Gives each test fresh databases, so that no stored file carries over from the test before, and
// mutes the log lines of the code under test.
beforeEach(() => {
  new LastingDatabases();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

/** Starts on a save directory with these files and their sizes in bytes. */
async function startWith(
  sizes: Record<string, number>,
  characterCreation: RuntimeCharacterCreation,
  version: RuntimeVersion = '3.6.7',
): Promise<StartedFiles & { names: string[] }> {
  // Replaces the databases again, because one test may call this several times with different
  // files.
  new LastingDatabases();
  const { files, session } = await startFiles({ version });
  for (const [name, size] of Object.entries(sizes)) writeGameFile(files, `/save/${name}`, 'x'.repeat(size));
  // The second start can find the files only once this write has finished.
  await session.writing.write();
  const started = await startFiles({ version, characterCreation });
  // Drops "." and "..", which `readdir` lists as well: neither contains a word character.
  const names = started.files.readdir('/save').filter((name) => /\w/.test(name));
  return { ...started, names: names.sort() };
}

it('names the lock of a character as the game does, and only its own level files', () => {
  // After trimming, each dot, space and slash turns into "_": ". " gives two of them, " / " gives
  // three. The "0" stands in front of the name.
  expect(buildCheckpointLockBaseName(' Dr. No / Jr ')).toBe('0Dr__No___Jr');
  expect(buildCheckpointLockBaseName('a'.repeat(40))).toBe(`0${'a'.repeat(30)}`);
  expect(buildCheckpointLockBaseName(' , ')).toBe('');
  // Only a dot and digits after the exact lock name count. "0aab.1" would slip in if the "+" were
  // read as part of a regular expression, "0a+bs.1" if a matching beginning were enough.
  const names = ['0a+b.0', '0a+b.12', '0a+b.e', '0a+b', '0a+b.1x', '0a+bs.1', '0aab.1'];
  expect(names.filter((name) => isSaveShardOf('0a+b', name))).toEqual(['0a+b.0', '0a+b.12']);
});

describe('a start clears the save directory', () => {
  // "0Tarn.0" has 80 bytes, enough to count as a resumable checkpoint, so the autosave case
  // removes "0Tarn" and "0Tarn.e". "alock.1" goes only when resuming, and another hero's "0Rat.0"
  // stays in every case.
  const files = { '0Tarn': 200, '0Tarn.e': 9, '0Tarn.0': 80, '0Tarn.3': 5, 'alock.1': 1, '0Rat.0': 99 };

  it.each<[string, RuntimeCharacterCreation, string[]]>([
    ['a new game', { mode: 'create', name: 'Tarn' }, ['alock.1', '0Rat.0']],
    ['a saved game', { mode: 'resume', name: 'Tarn' }, ['0Tarn', '0Tarn.e', '0Rat.0']],
    [
      'an autosave',
      { mode: 'resume', resumeCategory: 'autosave', name: 'Tarn' },
      ['0Tarn.0', '0Tarn.3', '0Rat.0'],
    ],
  ])('for %s of what would be in its way', async (_case, characterCreation, kept) => {
    expect((await startWith(files, characterCreation)).names).toEqual([...kept].sort());
  });

  it('but keeps the save when the chosen autosave is only a lock', async () => {
    const autosave = { mode: 'resume', resumeCategory: 'autosave', name: 'Tarn' } as const;
    // One byte below the 80 that pass elsewhere in these tests. The save must survive, since there
    // is no checkpoint to take its place, and queueing the resume then fails with the size in its
    // message.
    const { session, names } = await startWith({ '0Tarn': 200, '0Tarn.0': 79 }, autosave);
    expect(names).toEqual(['0Tarn', '0Tarn.0']);
    expect(() => session.checkpoints.queueCheckpointAutosaveResumeBeforeStartup()).toThrow(
      'Autosave "Tarn" has only lock-file checkpoint data (/save/0Tarn.0 (79 bytes)). NetHack has not written a recoverable checkpoint yet.',
    );
  });
});

describe('resuming an autosave', () => {
  const autosave = { mode: 'resume', resumeCategory: 'autosave', name: 'Tarn' } as const;

  // Prepares an autosave start and returns the queueing step as `run`, uncalled, so that a test
  // can expect it to throw. A `size` of 0 means no level file at all, not an empty one.
  async function resume(
    answer: (name: string) => number,
    version: RuntimeVersion = '3.6.7',
    size = 80,
  ): Promise<{ asked: string[]; run: () => void }> {
    const asked: string[] = [];
    const { session } = await startWith(size > 0 ? { '0Tarn.0': size } : {}, autosave, version);
    Object.assign(session.host.nethackModule ?? {}, {
      ccall: (_name: string, _type: string, _types: string[], [name]: string[]) => {
        asked.push(name);
        return answer(name);
      },
    });
    // Sets the resume function that `run` needs outside 5.0; it calls the module's `ccall`, here
    // the fake one.
    session.checkpoints.updateCheckpointRecoverySupport();
    return { asked, run: () => session.checkpoints.queueCheckpointAutosaveResumeBeforeStartup() };
  }

  it('asks the build to resume it, and fails the start when there is none', async () => {
    const queued = await resume(() => 1);
    queued.run();
    expect(queued.asked).toEqual(['Tarn']);
    expect((await resume(() => 1, '3.6.7', 0)).run).toThrow(
      'Autosave "Tarn" does not have a recoverable checkpoint file yet.',
    );
  });

  it('leaves it to the question of the game when the build refuses or traps, and always on 5.0', async () => {
    // An answer other than 1 is no error: the start goes on and the game asks by itself.
    expect((await resume(() => 0)).run).not.toThrow();
    const trapped = await resume(() => {
      throw new WebAssembly.RuntimeError('unreachable');
    });
    expect(trapped.run).not.toThrow();
    // Only a `WebAssembly.RuntimeError` is swallowed; an ordinary error must reach the caller.
    const broken = await resume(() => {
      throw new Error('disk full');
    });
    expect(broken.run).toThrow('disk full');
    // On 5.0 the step returns before it calls the build, so no name is recorded.
    const deferred = await resume(() => 0, '5.0');
    deferred.run();
    expect(deferred.asked).toEqual([]);
  });

  it('answers the questions of the game about it', async () => {
    const { session } = await startFiles({ characterCreation: autosave });
    const { checkpoints } = session;
    // Contains both "destroy old game" and "recover", so the wording alone doesn't decide: the
    // same text is recovered for an autosave and cleaned up for a fresh game.
    const question = `${GAME_IN_PROGRESS}  Destroy old game or recover it?`;
    expect(checkpoints.shouldAutoRecoverCheckpointResume(question)).toBe(true);
    expect(checkpoints.shouldAutoConfirmCheckpointCleanup(question)).toBe(false);
    const fresh = (await startFiles({ characterCreation: { mode: 'random' } })).session.checkpoints;
    expect(fresh.shouldAutoRecoverCheckpointResume(question)).toBe(false);
    expect(fresh.shouldAutoConfirmCheckpointCleanup(question)).toBe(true);
    // Without the phrase about a game in progress, the question is left to the player.
    expect(fresh.shouldAutoConfirmCheckpointCleanup('Destroy old game?')).toBe(false);
  });

  it('answers the raw prompt of 5.0 once', async () => {
    const { session } = await startFiles({ version: '5.0', characterCreation: autosave });
    const lines = ['Welcome!', `${GAME_IN_PROGRESS}  Do what?`, `${GAME_IN_PROGRESS}  Do what?`];
    for (const line of lines) session.handleUICallback('shim_raw_print', [line]);
    // 114 is the byte of "r". It is queued once although the prompt comes twice; the second prompt
    // is passed on and stored like any other raw line.
    expect(session.input.pendingStdinByteQueue).toEqual([114]);
    const shown = session.windows.gameMessages.map(({ text }) => text);
    expect(shown, 'what is answered unseen is not shown').toEqual([lines[0], lines[2]]);
  });
});
