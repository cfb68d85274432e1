import type { RuntimeVersion } from '../../../config/runtime-version';
import { isRuntimeVersion } from '../../../config/runtime-version';
import { getRootDirectoryPath, getSaveDirectoryPath, runtimeSaveDirectory } from '../../../config/save-names';
import type { GameHost } from '../game/game-host';
import type {
  GameFileSyncCallback,
  GameFileSystem,
  GameModule,
  PersistentFileSystemType,
} from '../game/game-module';
import { listGameFiles, logStartupStage } from '../game/startup-log';
import type { StartupSettings } from '../state/startup-settings';
import type { Checkpoints } from './checkpoints';
import { DelayedWrite } from './delayed-write';
import { redirectLevelFiles, watchClosedFiles, watchRootFiles } from './file-hooks';
import { FileSyncQueue, reportOf } from './file-sync-queue';
import { remapCheckpointLevelFilePath } from './game-file-paths';
import { patchSlashEmLockLinkFallback } from './lock-link-fallback';
import { RootPersistence } from './root-persistence';
import type { StoredFilesLocation } from './stored-files';
import { SYMBOL_SETS_FILE_TEXT } from './symbol-sets-text';
import { UnloadedSaves } from './unloaded-saves';

/** The game closes several level files in a row when it changes level. */
const CHECKPOINT_SYNC_DELAY_MS = 150;

const SAVE_LOAD_DEPENDENCY = 'load save directory';

/** The player named "wizard" may enter debug mode; everybody may explore. */
const SYSCONF_LINES = ['# NetHack configuration for WASM', 'WIZARDS=wizard', 'CHECK_PLNAME=1', 'EXPLORERS=*'];

/** Where the files of one module lie in its memory and in the object databases. */
interface FilePlaces {
  workingDirectory: string;
  saveDirectory: string;
  saves: StoredFilesLocation;
  rootFiles: StoredFilesLocation;
}

interface GameFileParts {
  host: GameHost;
  startup: Pick<StartupSettings, 'checkpointEnabled'>;
  checkpoints: Pick<
    Checkpoints,
    | 'cleanupStaleCheckpointShardsBeforeStartup'
    | 'cleanupStaleTemporaryRuntimeLocksBeforeStartup'
    | 'removeStaleRecoverableSaveArtifactsBeforeAutosaveResume'
  >;
}

/** Makes the game's files outlive the worker. */
export class GameFiles {
  constructor(private readonly parts: GameFileParts) {}

  /** Runs before the module counts as loaded, and holds it back until the save directory has been read. */
  prepareGameFileSystem(module: GameModule): void {
    const { host, startup } = this.parts;
    const { runtimeVersion } = host;
    this.logStage(module, 'preRun:start', listGameFiles(module));
    if (ensureRuntimeSymbolsFile(module, runtimeVersion) === 'created') {
      console.log('Installed bundled IBMgraphics and DECgraphics symbol sets into /symbols');
    }
    warnOfMissingGameDirectory(module);
    if (runtimeVersion === 'slashem') patchSlashEmLockLinkFallback(module);
    module.__vrlInjectSysconfCallback = () => injectSysconf(module);
    const { FS: fileSystem } = module;
    const persistentType = fileSystem?.filesystems?.IDBFS ?? module.IDBFS;
    if (!fileSystem || !persistentType) return;

    const places = findFilePlaces(fileSystem, persistentType, runtimeVersion);
    const rootFiles = isRuntimeVersion(runtimeVersion)
      ? new RootPersistence(fileSystem, places.rootFiles, places.workingDirectory)
      : null;
    nameDatabaseAfterBuild(persistentType, places);
    createSaveDirectory(fileSystem, places.saveDirectory);
    const { checkpointEnabled } = startup;
    if (checkpointEnabled) {
      const { saveDirectory, workingDirectory } = places;
      redirectLevelFiles(fileSystem, (path) =>
        remapCheckpointLevelFilePath(path, saveDirectory, workingDirectory),
      );
    }
    const syncQueue = serializeSyncs(fileSystem, places, rootFiles);
    if (rootFiles) {
      offerRootPersistence(module, rootFiles, syncQueue);
      watchRootFiles(fileSystem, rootFiles);
    }
    if (checkpointEnabled || rootFiles) this.watchClosedFiles(fileSystem, places, rootFiles);
    this.mountSaveDirectory(module, fileSystem, persistentType, places);
  }

  private watchClosedFiles(
    fileSystem: GameFileSystem,
    { saveDirectory, workingDirectory }: FilePlaces,
    rootFiles: RootPersistence | null,
  ): void {
    const checkpointSync = new DelayedWrite(
      CHECKPOINT_SYNC_DELAY_MS,
      async () => {
        const error = await reportOf((callback) => fileSystem.syncfs(false, callback));
        if (error) throw error;
      },
      'NetHack checkpoint sync failed:',
    );
    const onLevelFileClosed = () => checkpointSync.schedule();
    watchClosedFiles(fileSystem, { saveDirectory, workingDirectory, rootFiles, onLevelFileClosed });
  }

  private mountSaveDirectory(
    module: GameModule,
    fileSystem: GameFileSystem,
    persistentType: PersistentFileSystemType,
    places: FilePlaces,
  ): void {
    const { saveDirectory, saves } = places;
    try {
      fileSystem.mount(persistentType, { dbName: saves.databaseName }, saveDirectory);
    } catch (error) {
      console.warn(`Failed to mount the persistent save directory ${saveDirectory}:`, error);
      this.logStage(module, 'preRun:mount-error', { error: String(error) });
      return;
    }
    module.addRunDependency?.(SAVE_LOAD_DEPENDENCY);
    fileSystem.syncfs(true, (error) => {
      try {
        this.handleInitialSaveSync(module, fileSystem, places, error);
      } catch (failure) {
        console.warn('NetHack start-up clean-up of the save directory failed:', failure);
      } finally {
        module.removeRunDependency?.(SAVE_LOAD_DEPENDENCY);
      }
    });
  }

  private handleInitialSaveSync(
    module: GameModule,
    fileSystem: GameFileSystem,
    { saveDirectory, saves, rootFiles }: FilePlaces,
    error: unknown,
  ): void {
    const { checkpoints } = this.parts;
    if (error) {
      console.warn(`Failed to load the save directory ${saveDirectory} from ${saves.databaseName}:`, error);
      this.logStage(module, 'preRun:load-error', { error: String(error) });
      return;
    }
    console.log(`Save directory ${saveDirectory} is mounted and loaded.`);
    this.logStage(module, 'preRun:loaded', {
      saveDirectory,
      saveDatabase: saves.databaseName,
      rootDatabase: rootFiles.databaseName,
      ...listGameFiles(module),
    });
    logEmbeddedPlayerLimit(fileSystem);
    const removed =
      checkpoints.cleanupStaleCheckpointShardsBeforeStartup(module, saveDirectory) +
      checkpoints.cleanupStaleTemporaryRuntimeLocksBeforeStartup(module, saveDirectory) +
      checkpoints.removeStaleRecoverableSaveArtifactsBeforeAutosaveResume(module, saveDirectory);
    if (removed === 0) return;
    fileSystem.syncfs(false, (failure) => {
      if (failure) console.warn('NetHack start-up clean-up sync failed:', failure);
    });
  }

  private logStage(module: GameModule, stage: string, details: Record<string, unknown>): void {
    logStartupStage(this.parts.host.runtimeVersion, module, stage, details);
  }
}

function findFilePlaces(
  fileSystem: GameFileSystem,
  persistentType: PersistentFileSystemType,
  version: RuntimeVersion,
): FilePlaces {
  const workingDirectory = fileSystem.cwd();
  const { DB_STORE_NAME, DB_VERSION } = persistentType;
  const storeName = DB_STORE_NAME || 'FILE_DATA';
  const databaseVersion = typeof DB_VERSION === 'number' && DB_VERSION > 0 ? DB_VERSION : 21;
  const locate = (databaseName: string) => ({ databaseName, storeName, databaseVersion });
  return {
    workingDirectory,
    saveDirectory: runtimeSaveDirectory(version, workingDirectory),
    saves: locate(getSaveDirectoryPath(version, workingDirectory)),
    rootFiles: locate(getRootDirectoryPath(version)),
  };
}

/** The build would name the database after the mount point, which is the same for every build. */
function nameDatabaseAfterBuild(type: PersistentFileSystemType, { saveDirectory, saves }: FilePlaces): void {
  const getDatabase = type.getDB;
  if (typeof getDatabase !== 'function') return;
  type.__vrlDbNameByMountPoint ??= {};
  const nameByMountPoint = type.__vrlDbNameByMountPoint;
  nameByMountPoint[saveDirectory] = saves.databaseName;
  if (type.__vrlGetDbPatched) return;
  type.__vrlGetDbPatched = true;
  type.getDB = (name, callback) => getDatabase.call(type, nameByMountPoint[name] ?? name, callback);
}

function createSaveDirectory(fileSystem: GameFileSystem, saveDirectory: string): void {
  try {
    if (!fileSystem.analyzePath(saveDirectory).exists) fileSystem.mkdir(saveDirectory);
  } catch (error) {
    console.warn(`Failed to create ${saveDirectory}`, error);
  }
}

function offerRootPersistence(
  module: GameModule,
  rootFiles: RootPersistence,
  syncQueue: FileSyncQueue,
): void {
  module.__vrlFlushRootPersistence = (tag, callback) => reportTo(rootFiles.flush(tag), callback);
  module.__vrlHydrateRootPersistence = (callback) => {
    // The game begins after this, and must not change the files while the start-up clean-up stores them.
    const restore = syncQueue.whenIdle().then(() => rootFiles.restore());
    reportTo(restore, callback);
  };
}

/** Replaces the file system's sync by one that never overlaps and that stores the top-level files too. */
function serializeSyncs(
  fileSystem: GameFileSystem,
  places: FilePlaces,
  rootFiles: RootPersistence | null,
): FileSyncQueue {
  const syncFiles = fileSystem.syncfs.bind(fileSystem) as (
    populate: boolean,
    callback: GameFileSyncCallback,
  ) => void;
  const unloadedSaves = new UnloadedSaves(fileSystem, places.saves, places.saveDirectory);
  let hasFailedToLoad = false;
  const queue = new FileSyncQueue({
    load: (callback) => {
      // A load that never reports back has failed too.
      hasFailedToLoad = true;
      syncFiles(true, (error) => {
        hasFailedToLoad = Boolean(error);
        callback(error);
      });
    },
    write: (callback) => {
      if (hasFailedToLoad) reportTo(unloadedSaves.write(), callback);
      else syncFiles(false, callback);
    },
    flushRootFiles: async () => rootFiles?.flush('sync'),
    hasUnstoredRootFiles: () => rootFiles?.hasUnstoredChanges ?? false,
  });
  fileSystem.syncfs = (
    populateOrCallback: boolean | GameFileSyncCallback,
    callback?: GameFileSyncCallback,
  ) => {
    if (typeof populateOrCallback === 'function') queue.request(false, populateOrCallback);
    else queue.request(populateOrCallback, callback);
  };
  return queue;
}

function reportTo(operation: Promise<void>, callback?: GameFileSyncCallback): void {
  operation.then(
    () => callback?.(),
    (error: unknown) => callback?.(error),
  );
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
