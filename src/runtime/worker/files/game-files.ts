/*
 * Connects the in-memory file system of a running game with the browser's stored files.
 * `prepareGameFileSystem` comes first: it makes the save directory and hooks writes and removals,
 * so that they reach `writing`. `load` then fills that file system from storage, finds the save to
 * resume and hands on its run record and options. It ends with `writing.begin`, so a start that
 * fails earlier leaves `writing` without the storage object.
 */
import type { RuntimeVersion } from '../../../config/runtime-version';
import {
  getRootDirectoryPath,
  getSaveDirectoryPath,
  heroFileOf,
  isHeroLockFileName,
  isLoadableFile,
} from '../../../config/save-names';
import type { GameHost } from '../game/game-host';
import type { GameFileSystem, LoadingModule } from '../game/game-module';
import { listGameFiles, logStartupStage } from '../game/startup-log';
import type { StartupSettings } from '../state/startup-settings';
import type { Checkpoints } from './checkpoints';
import { redirectLevelFiles, watchFiles } from './file-hooks';
import type { FileWriting } from './file-writing';
import { getFileName, getRuntimeCheckpointStorageDir, remapCheckpointLevelFilePath } from './game-file-paths';
import { GameStorage } from './game-storage';
import { explainFailedLoad, StartError } from './storage-faults';
import { canStoreFiles } from './stored-files';
import type { StoredRunRecord } from './stored-run-record';
import { SYMBOL_SETS_FILE_TEXT } from './symbol-sets-text';

/** The player named "wizard" may enter debug mode; everybody may explore. */
const SYSCONF_LINES = ['# NetHack configuration for WASM', 'WIZARDS=wizard', 'CHECK_PLNAME=1', 'EXPLORERS=*'];

interface GameFileParts {
  host: GameHost;
  startup: Pick<StartupSettings, 'checkpointEnabled'>;
  checkpoints: Pick<
    Checkpoints,
    'clearSaveDirectoryBeforeStartup' | 'findResumedFile' | 'hasStoredCheckpoint' | 'isSavedGameRequested'
  >;
  runRecord: Pick<StoredRunRecord, 'ask' | 'continue'>;
  writing: Pick<FileWriting, 'begin' | 'noteDeparture' | 'noteHeroSave' | 'schedule'>;
}

/** Makes the game's files outlive the worker. */
export class GameFiles {
  constructor(private readonly parts: GameFileParts) {}

  /** Runs before the module counts as loaded. */
  prepareGameFileSystem(module: LoadingModule): void {
    const { host, runRecord, startup, writing } = this.parts;
    const { FS: fileSystem } = module;
    ensureRuntimeSymbolsFile(module, host.runtimeVersion);
    // Only registers the callback: `/sysconf` is written when the callback is called, not here.
    module.__vrlInjectSysconfCallback = () => injectSysconf(module);
    const saveDirectory = getRuntimeCheckpointStorageDir();
    // `load` later restores saves into this directory, so it has to exist by then.
    fileSystem.mkdir(saveDirectory);
    if (startup.checkpointEnabled) {
      redirectLevelFiles(fileSystem, (path) => remapCheckpointLevelFilePath(path, saveDirectory, '/'));
    }
    watchFiles(fileSystem, {
      whenWritten: (path) => {
        // Each reported write schedules storing, but only a loadable hero save also asks for the
        // run record.
        if (isHeroSave(fileSystem, path)) {
          runRecord.ask();
          writing.noteHeroSave();
        }
        writing.schedule();
      },
      whenRemoved: (path) => {
        if (isHeroLockFileName(getFileName(path))) writing.noteDeparture();
        writing.schedule();
      },
    });
  }

  /** Gives the game what is stored of it. No game may start when this fails: it would replace what it can't see. */
  async load(module: LoadingModule): Promise<void> {
    const { checkpoints, host, runRecord, writing } = this.parts;
    const { runtimeVersion, startupOptions } = host;
    // Returns before `writing.begin`, so a game without storage neither reads stored files nor
    // gets an object to write them.
    if (startupOptions.playsWithoutStorage) return;
    if (!canStoreFiles()) throw new StartError('The browser offers no database.', 'storage_refused');
    const storage = new GameStorage(
      module.FS,
      getSaveDirectoryPath(runtimeVersion),
      getRootDirectoryPath(runtimeVersion),
    );
    const saves = await storage.load().catch((error: unknown) => {
      throw explainFailedLoad(error);
    });
    logStartupStage(runtimeVersion, 'loaded', listGameFiles(module));
    // Asked before the next call clears the save directory, since the answer may rest on files in
    // it; `writing.begin` needs it at the end.
    const hasCheckpoint = checkpoints.hasStoredCheckpoint(module);
    checkpoints.clearSaveDirectoryBeforeStartup(module);
    const resumedFile = checkpoints.findResumedFile(module);
    if (resumedFile !== null) {
      const hero = saves.get(resumedFile);
      runRecord.continue(hero?.runRecord ?? null);
      // The stored value is untyped, so anything but a string leaves the module's own options in
      // place.
      if (typeof hero?.gameOptions === 'string') module.ENV.HERO_OPTIONS = hero.gameOptions;
    } else if (checkpoints.isSavedGameRequested()) {
      // The game would begin a new one.
      throw new StartError('Its file can not be read.', 'save_damaged');
    }
    // Comes last, so that no game whose load failed is set to write over stored saves.
    writing.begin(storage, hasCheckpoint);
  }
}

/**
 * `stat` needs an existing path, so the name and the existence are checked first; the size then
 * decides, with the name, whether the file can be loaded.
 */
function isHeroSave(fileSystem: GameFileSystem, path: string): boolean {
  const fileName = getFileName(path);
  // The game may have removed what it closes.
  if (heroFileOf(fileName) === '' || !fileSystem.analyzePath(path).exists) return false;
  return isLoadableFile(fileName, fileSystem.stat(path).size);
}

export function injectSysconf({ FS }: LoadingModule): void {
  FS.writeFile('/sysconf', SYSCONF_LINES.map((line) => `${line}\n`).join(''));
}

/** The other builds have their symbol sets inside. */
export function ensureRuntimeSymbolsFile({ FS }: LoadingModule, version: RuntimeVersion): void {
  // An existing `/symbols` is kept, and versions other than 3.6.7 get no file here.
  const isMissing = version === '3.6.7' && !FS.analyzePath('/symbols').exists;
  if (isMissing) FS.writeFile('/symbols', SYMBOL_SETS_FILE_TEXT);
}
