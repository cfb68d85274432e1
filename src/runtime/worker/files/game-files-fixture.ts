import type { RuntimeVersion } from '../../../config/runtime-version';
import { MemoryFileSystem } from '../../glue/memory-file-system';
import type { RuntimeCharacterCreation, RuntimeEvent } from '../../protocol';
import type { GameFileSystem, GameModule } from '../game/game-module';
import type { LocalNetHackSession } from '../local-nethack-session';
import { createSessionFixture } from '../session-fixture';
import { readStoredFiles, toPersistedFileBytes } from './stored-files';

// For tests: the files of a build that has no game in it.

const CREATE_AND_WRITE = 577;

export interface StartFilesOptions {
  version?: RuntimeVersion;
  characterCreation?: RuntimeCharacterCreation;
  keepsRunRecord?: true;
  /** Changes the files before the host sees them. */
  prepare?: (files: GameFileSystem) => void;
}

export interface StartedFiles {
  session: LocalNetHackSession;
  files: GameFileSystem;
  /** Everything that the page is told. */
  events: RuntimeEvent[];
}

/** The files as a game finds them when its main function runs. */
export async function startFiles(options: StartFilesOptions = {}): Promise<StartedFiles> {
  const { version = '3.6.7', characterCreation, keepsRunRecord, prepare } = options;
  const { session, events } = createSessionFixture(version, { characterCreation, keepsRunRecord });
  session.startup.optionEntries = ['checkpoint'];
  const files: GameFileSystem = new MemoryFileSystem();
  const module = { FS: files, ENV: {}, calledRun: false } as GameModule;
  session.host.nethackModule = module;
  prepare?.(files);
  session.files.prepareGameFileSystem(module);
  await session.files.load(module);
  return { session, files, events };
}

export function writeGameFile(files: GameFileSystem, path: string, text: string): void {
  const stream = files.open(path, CREATE_AND_WRITE);
  files.writeFile(stream.path, text);
  files.close(stream);
}

/** Null when there is no such file. */
export function readGameFile(files: GameFileSystem, path: string): string | null {
  return files.analyzePath(path).exists ? files.readFile(path, { encoding: 'utf8' }) : null;
}

/** The texts that a database holds, by path. */
export async function readStoredTexts(databaseName: string): Promise<Record<string, string>> {
  const stored = await readStoredFiles(databaseName);
  const decoder = new TextDecoder();
  const texts = [...stored].map(([path, record]) => {
    return [path, decoder.decode(toPersistedFileBytes(record) ?? new Uint8Array())] as const;
  });
  return Object.fromEntries(texts);
}
