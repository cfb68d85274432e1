import type { RuntimeVersion } from '../../../config/runtime-version';
import {
  getRootDirectoryPath,
  getSaveDirectoryPath,
  heroFileOf,
  isHeroLockFileName,
  isLoadableFile,
  runtimeSaveDirectory,
} from '../../../config/save-names';
import type { GameHost } from '../game/game-host';
import type { GameFileSystem, GameModule } from '../game/game-module';
import { listGameFiles, logStartupStage } from '../game/startup-log';
import type { StartupSettings } from '../state/startup-settings';
import type { Checkpoints } from './checkpoints';
import { redirectLevelFiles, watchFiles } from './file-hooks';
import type { FileWriting } from './file-writing';
import { getFileName, remapCheckpointLevelFilePath } from './game-file-paths';
import { type FilePlaces, GameStorage } from './game-storage';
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
  writing: Pick<FileWriting, 'begin' | 'noteDeparture' | 'schedule'>;
}

/** Makes the game's files outlive the worker. */
export class GameFiles {
  constructor(private readonly parts: GameFileParts) {}

  /** Runs before the module counts as loaded. */
  prepareGameFileSystem(module: GameModule): void {
    const { host, runRecord, startup, writing } = this.parts;
    const { runtimeVersion } = host;
    this.logStage(module, 'preRun:start', listGameFiles(module));
    if (ensureRuntimeSymbolsFile(module, runtimeVersion) === 'created') {
      console.log('Installed bundled IBMgraphics and DECgraphics symbol sets into /symbols');
    }
    warnOfMissingGameDirectory(module);
    module.__vrlInjectSysconfCallback = () => injectSysconf(module);
    const { FS: fileSystem } = module;
    if (!fileSystem) return;
    const { saveDirectory, workingDirectory } = findFilePlaces(fileSystem, runtimeVersion);
    createSaveDirectory(fileSystem, saveDirectory);
    if (startup.checkpointEnabled) {
      redirectLevelFiles(fileSystem, (path) =>
        remapCheckpointLevelFilePath(path, saveDirectory, workingDirectory),
      );
    }
    watchFiles(fileSystem, {
      whenWritten: (path) => {
        if (isHeroSave(fileSystem, path)) runRecord.ask();
        writing.schedule();
      },
      whenRemoved: (path) => {
        if (isHeroLockFileName(getFileName(path))) writing.noteDeparture();
        writing.schedule();
      },
    });
  }

  /** Gives the game what is stored of it. No game may start when this fails: it would replace what it can't see. */
  async load(module: GameModule): Promise<void> {
    const { checkpoints, host, runRecord, writing } = this.parts;
    if (!module.FS || host.startupOptions.playsWithoutStorage) return;
    if (!canStoreFiles()) throw new StartError('The browser offers no database.', 'storage_refused');
    const places = findFilePlaces(module.FS, host.runtimeVersion);
    const storage = new GameStorage(module.FS, places);
    const runRecords = await storage.load().catch((error: unknown) => {
      this.logStage(module, 'load-error', { error: String(error) });
      throw explainFailedLoad(error);
    });
    this.logStage(module, 'loaded', { ...places, ...listGameFiles(module) });
    logEmbeddedPlayerLimit(module.FS);
    const hasCheckpoint = checkpoints.hasStoredCheckpoint(module, places.saveDirectory);
    checkpoints.clearSaveDirectoryBeforeStartup(module, places.saveDirectory);
    const resumedFile = checkpoints.findResumedFile(module, places.saveDirectory);
    if (resumedFile !== null) runRecord.continue(runRecords.get(resumedFile) ?? null);
    else if (checkpoints.isSavedGameRequested()) {
      // The game would begin a new one.
      throw new StartError('Its file can not be read.', 'save_damaged');
    }
    writing.begin(storage, hasCheckpoint);
  }

  private logStage(module: GameModule, stage: string, details: Record<string, unknown>): void {
    logStartupStage(this.parts.host.runtimeVersion, module, stage, details);
  }
}

function findFilePlaces(fileSystem: GameFileSystem, version: RuntimeVersion): FilePlaces {
  const workingDirectory = fileSystem.cwd();
  return {
    workingDirectory,
    saveDirectory: runtimeSaveDirectory(workingDirectory),
    saveDatabase: getSaveDirectoryPath(version, workingDirectory),
    rootDatabase: getRootDirectoryPath(version),
  };
}

function isHeroSave(fileSystem: GameFileSystem, path: string): boolean {
  const fileName = getFileName(path);
  // The game may have removed what it closes.
  if (heroFileOf(fileName) === '' || !fileSystem.analyzePath(path).exists) return false;
  return isLoadableFile(fileName, fileSystem.stat(path).size);
}

function createSaveDirectory(fileSystem: GameFileSystem, saveDirectory: string): void {
  try {
    if (!fileSystem.analyzePath(saveDirectory).exists) fileSystem.mkdir(saveDirectory);
  } catch (error) {
    console.warn(`Failed to create ${saveDirectory}`, error);
  }
}

function warnOfMissingGameDirectory({ ENV, FS }: GameModule): void {
  const directory = ENV?.NETHACKDIR || ENV?.HACKDIR || '/';
  if (FS && !FS.analyzePath(directory).exists) {
    console.warn(`HACKDIR/NETHACKDIR does not exist in wasm FS: ${directory}`);
  }
}

function logEmbeddedPlayerLimit(fileSystem: GameFileSystem): void {
  try {
    if (!fileSystem.analyzePath('/sysconf').exists) return;
    const lines = fileSystem.readFile('/sysconf', { encoding: 'utf8' }).split(/\r?\n/);
    const limit = lines.map((line) => line.trim()).find((line) => /^MAXPLAYERS=/i.test(line));
    if (limit) console.log(`Embedded runtime sysconf ${limit}`);
  } catch (error) {
    console.warn('Failed to inspect embedded /sysconf:', error);
  }
}

export function injectSysconf({ FS }: GameModule): void {
  if (typeof FS?.writeFile !== 'function') return;
  try {
    FS.writeFile('/sysconf', SYSCONF_LINES.map((line) => `${line}\n`).join(''));
    console.log('✅ Injected sysconf with WIZARDS=wizard and CHECK_PLNAME=1');
  } catch (error) {
    console.warn('⚠️ Failed to inject sysconf:', error);
  }
}

export type SymbolsFileState = 'embedded' | 'legacy-builtin' | 'unsupported' | 'present' | 'created';

export function ensureRuntimeSymbolsFile({ FS }: GameModule, version: RuntimeVersion): SymbolsFileState {
  if (version === '5.0') return 'embedded';
  if (version === 'slashem') return 'legacy-builtin';
  if (typeof FS?.analyzePath !== 'function' || typeof FS.writeFile !== 'function') return 'unsupported';
  if (FS.analyzePath('/symbols').exists) return 'present';
  FS.writeFile('/symbols', SYMBOL_SETS_FILE_TEXT);
  return 'created';
}
