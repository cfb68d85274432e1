import type { RuntimeVersion } from '../../../config/runtime-version';
import { isResumableSaveSize, runtimeSaveDirectory } from '../../../config/save-names';
import type { GameHost } from '../game/game-host';
import type { GameModule } from '../game/game-module';
import { truncatedOrNull } from '../game/runtime-numbers';
import { normalizeCharacterNameValue } from '../game/runtime-options';
import type { InputRequests } from '../input/input-requests';
import type { StartupSettings } from '../state/startup-settings';
import {
  buildCheckpointLockBaseName,
  getRecoverableSaveArtifactNames,
  getTemporaryRuntimeLockBaseNames,
  isDestroyOldGameQuestion,
  isRawRecoverPrompt,
  isRecoverInterruptedGameQuestion,
  isSaveShardOf,
  joinRuntimeFsPath,
} from './checkpoint-names';
import { bindCheckpointResume, type ResumeCheckpointSave } from './checkpoint-resume';
import { StartError } from './storage-faults';

interface CheckpointParts {
  host: GameHost;
  startup: Pick<StartupSettings, 'checkpointEnabled' | 'heroName'>;
  input: Pick<InputRequests, 'queueStdinTextInput'>;
}

/**
 * Every game writes checkpoints of itself into the level files of its lock, from which it can be resumed after
 * an interruption. This clears away what is stale before a game and after it, and sets a resume going.
 */
export class Checkpoints {
  /** True when the build's resume function could be bound. */
  checkpointRecoverySupported = false;
  resumeCheckpointSave: ResumeCheckpointSave | null = null;
  /** Set once the recovery prompt of "5.0", a raw line, has been answered. */
  didAutoQueueRawRecoverChoice = false;

  constructor(private readonly parts: CheckpointParts) {}

  /** What the names of the chosen hero's files begin with; empty when the game has yet to ask for a name. */
  private get chosenLockBaseName(): string {
    return buildCheckpointLockBaseName(this.parts.host.startupOptions.characterCreation?.name);
  }

  private getRuntimeCheckpointStorageDir(module: GameModule | undefined): string {
    return runtimeSaveDirectory(module?.FS?.cwd() ?? '/');
  }

  // --- before the game

  /**
   * Takes out of the game's memory what would be in its way. The database keeps it until the hero has come back, or
   * until the first checkpoint of a new one stands.
   */
  clearSaveDirectoryBeforeStartup(module: GameModule, directory: string): void {
    const base = this.chosenLockBaseName;
    const saves = getRecoverableSaveArtifactNames(base).map((name) => joinRuntimeFsPath(directory, name));
    if (this.isNewHeroRequested()) {
      // The game would restore the old hero of that name.
      for (const path of saves) removeSaveArtifact(module, path);
      removeCheckpointShardsByLockBaseName(module, directory, base, 'before a new game');
      return;
    }
    if (!this.isResumeRequested()) return;
    for (const lock of getTemporaryRuntimeLockBaseNames()) {
      removeCheckpointShardsByLockBaseName(
        module,
        directory,
        lock,
        'before startup (temporary runtime lock)',
      );
    }
    if (this.isAutosaveResumeRequested()) {
      // The game would restore a saved game rather than the checkpoint that was chosen.
      if (this.hasStoredCheckpoint(module, directory)) {
        for (const path of saves) removeSaveArtifact(module, path);
      }
    } else if (this.parts.startup.checkpointEnabled) {
      // Old level files would make the game believe that its hero is still playing.
      removeCheckpointShardsByLockBaseName(module, directory, base, 'before startup');
    }
  }

  /** Whether an autosave of the chosen hero can be resumed, also when another start was chosen. */
  hasStoredCheckpoint(module: GameModule, directory: string): boolean {
    const size = getCheckpointLevelZeroArtifactSizeBytes(module, directory, this.chosenLockBaseName);
    return isResumableSaveSize(size);
  }

  /** The file from which the chosen hero comes back; null for a new one. */
  findResumedFile(module: GameModule, directory: string): string | null {
    if (!this.isResumeRequested()) return null;
    const base = this.chosenLockBaseName;
    const names = this.isAutosaveResumeRequested() ? [`${base}.0`] : getRecoverableSaveArtifactNames(base);
    const paths = names.map((name) => joinRuntimeFsPath(directory, name));
    return paths.find((path) => fileExists(module, path)) ?? null;
  }

  private isNewHeroRequested(): boolean {
    const mode = this.parts.host.startupOptions.characterCreation?.mode;
    return mode === 'create' || mode === 'random';
  }

  private isResumeRequested(): boolean {
    return this.parts.host.startupOptions.characterCreation?.mode === 'resume';
  }

  isSavedGameRequested(): boolean {
    return this.isResumeRequested() && !this.isAutosaveResumeRequested();
  }

  isAutosaveResumeRequested(): boolean {
    const { characterCreation } = this.parts.host.startupOptions;
    return this.isResumeRequested() && characterCreation?.resumeCategory === 'autosave';
  }

  // --- resuming

  updateCheckpointRecoverySupport(): void {
    const { nethackModule, runtimeVersion } = this.parts.host;
    this.resumeCheckpointSave = nethackModule ? bindCheckpointResume(nethackModule) : null;
    this.checkpointRecoverySupported = this.resumeCheckpointSave !== null;
    if (!nethackModule?.cwrap) return;
    const support = this.checkpointRecoverySupported ? 'enabled' : 'unavailable';
    console.log(`Checkpoint recovery support ${support} for runtime ${runtimeVersion}`);
    if (this.checkpointRecoverySupported) return;
    console.warn(
      `Checkpoint recovery build hint was enabled for runtime ${runtimeVersion}, but the instantiated module could not bind resume_checkpoint_save. Treating recovery as unavailable.`,
    );
  }

  /** Has the game resume the chosen checkpoint when its `main` runs; throws when it can't. */
  queueCheckpointAutosaveResumeBeforeStartup(): void {
    if (!this.isAutosaveResumeRequested()) return;
    const { nethackModule, runtimeVersion, startupOptions } = this.parts.host;
    const directory = this.getRuntimeCheckpointStorageDir(nethackModule);
    this.logAutosaveCheckpointArtifactsBeforeStartup(directory);
    this.ensureAutosaveResumeHasRecoverableCheckpoint(directory);
    if (runtimeVersion === '5.0') {
      console.log('Deferring checkpoint autosave resume to getlock() prompt flow for runtime 5.0');
      return;
    }
    if (!this.resumeCheckpointSave)
      throw new Error(buildCheckpointAutosaveResumeUnsupportedReason(runtimeVersion));
    const name = normalizeCharacterNameValue(startupOptions.characterCreation?.name);
    if (name === '')
      throw new Error('Checkpoint autosave resume requires a character name to identify the save.');
    let result: number;
    try {
      result = this.resumeCheckpointSave(name);
    } catch (error) {
      const message = error instanceof Error ? error.message : String(error);
      // The text of an error names its kind, which its message may not.
      if (!/function signature mismatch|runtimeerror/i.test(`${message} ${error}`)) throw error;
      console.warn(
        `Direct checkpoint resume bridge failed before startup (${message}). Falling back to getlock() recovery prompt.`,
        error,
      );
      return;
    }
    if (result !== 1) {
      // The game then asks about it by itself, and says why when it can't go on.
      console.warn(`Failed to queue checkpoint autosave resume for "${name}" before startup.`);
      return;
    }
    console.log(`Queued checkpoint autosave resume for "${name}" before NetHack startup`);
  }

  private logAutosaveCheckpointArtifactsBeforeStartup(directory: string): void {
    const fileSystem = this.parts.host.nethackModule?.FS;
    if (!fileSystem) return;
    try {
      const names = fileSystem.readdir(directory);
      const shards = names
        .filter((name) => isSaveShardOf(this.chosenLockBaseName, name))
        .sort((a, b) => a.localeCompare(b, 'en', { numeric: true }))
        .map((name) => joinRuntimeFsPath(directory, name))
        .map((path) => ({ path, byteLength: readFileSize(this.parts.host.nethackModule, path) }));
      if (shards.length > 0) console.log('Autosave checkpoint artifacts before startup', shards);
    } catch (error) {
      console.warn('Failed to inspect autosave checkpoint artifacts before startup:', error);
    }
  }

  private ensureAutosaveResumeHasRecoverableCheckpoint(directory: string): void {
    const { nethackModule, startupOptions } = this.parts.host;
    const base = this.chosenLockBaseName;
    if (!nethackModule?.FS || base === '') return;
    if (this.hasStoredCheckpoint(nethackModule, directory)) return;
    const size = getCheckpointLevelZeroArtifactSizeBytes(nethackModule, directory, base);
    const name = normalizeCharacterNameValue(startupOptions.characterCreation?.name);
    if (size === null) {
      throw new StartError(
        `Autosave "${name}" does not have a recoverable checkpoint file yet.`,
        'save_damaged',
      );
    }
    const file = `${joinRuntimeFsPath(directory, `${base}.0`)} (${size} bytes)`;
    throw new StartError(
      `Autosave "${name}" has only lock-file checkpoint data (${file}). NetHack has not written a recoverable checkpoint yet.`,
      'save_damaged',
    );
  }

  // --- questions that the host answers by itself

  /** A fresh game takes the place of an interrupted one of the same name. */
  shouldAutoConfirmCheckpointCleanup(question: unknown): boolean {
    return (
      !this.isResumeRequested() && this.parts.startup.checkpointEnabled && isDestroyOldGameQuestion(question)
    );
  }

  shouldAutoRecoverCheckpointResume(question: unknown): boolean {
    return this.isAutosaveResumeRequested() && isRecoverInterruptedGameQuestion(question);
  }

  /** For `shim_raw_print`: "5.0" asks in a raw line and reads one byte. Says whether the line was answered. */
  answerRawRecoverPrompt(line: string): boolean {
    if (this.parts.host.runtimeVersion !== '5.0' || this.didAutoQueueRawRecoverChoice) return false;
    if (!this.isAutosaveResumeRequested() || !isRawRecoverPrompt(line)) return false;
    this.didAutoQueueRawRecoverChoice = true;
    this.parts.input.queueStdinTextInput('r', 'autosave recovery prompt');
    console.log('Auto-queued "r" for raw startup recovery prompt during autosave resume');
    return true;
  }

  /** For shutdown. */
  forgetRawRecoverChoice(): void {
    this.didAutoQueueRawRecoverChoice = false;
  }

  // --- after the game

  /** Removes the level files of a dead hero, so that no autosave of them can be offered. */
  removeCheckpointAfterGameOver(): void {
    const { nethackModule: module, isResuming } = this.parts.host;
    if (!module?.FS || isResuming) return;
    const base = buildCheckpointLockBaseName(this.parts.startup.heroName);
    const directory = this.getRuntimeCheckpointStorageDir(module);
    removeCheckpointShardsByLockBaseName(module, directory, base, 'after game over');
  }
}

function buildCheckpointAutosaveResumeUnsupportedReason(_version: RuntimeVersion): string {
  return 'Checkpoint autosave resume is disabled for this wasm build. It exports recover_savefile(), but it does not expose a working browser-side resume_checkpoint_save bridge needed before unixunix.c/getlock().';
}

function removeCheckpointShardsByLockBaseName(
  { FS }: GameModule,
  directory: string,
  lockBaseName: string,
  reason: string,
): void {
  if (!FS || directory === '' || lockBaseName === '') return;
  let names: string[];
  try {
    names = FS.readdir(directory).filter((name) => isSaveShardOf(lockBaseName, name));
  } catch (error) {
    console.warn(`Failed to enumerate ${directory} for save-shard cleanup (${reason}):`, error);
    return;
  }
  if (names.length === 0) return;
  console.log(`Removing ${names.length} save shard(s) for "${lockBaseName}" (${reason})`);
  for (const path of names.map((name) => joinRuntimeFsPath(directory, name))) {
    try {
      FS.unlink(path);
    } catch (error) {
      console.warn(`Failed to remove save shard ${path} (${reason}):`, error);
    }
  }
}

/** Null when there is no such file. */
function getCheckpointLevelZeroArtifactSizeBytes(
  module: GameModule,
  directory: string,
  lockBaseName: string,
): number | null {
  const path = joinRuntimeFsPath(directory, `${lockBaseName}.0`);
  return fileExists(module, path) ? readFileSize(module, path) : null;
}

function fileExists({ FS }: GameModule, path: string): boolean {
  try {
    return FS?.analyzePath(path).exists ?? false;
  } catch {
    return false;
  }
}

function readFileSize(module: GameModule | undefined, path: string): number | null {
  try {
    return truncatedOrNull(module?.FS?.stat(path).size);
  } catch {
    return null;
  }
}

function removeSaveArtifact(module: GameModule, path: string): void {
  if (!module.FS || !fileExists(module, path)) return;
  let size: number | null = null;
  try {
    size = truncatedOrNull(module.FS.stat(path).size);
  } catch (error) {
    console.warn(`Failed to stat recoverable save artifact ${path}:`, error);
  }
  try {
    module.FS.unlink(path);
  } catch (error) {
    console.warn(`Failed to remove recoverable save artifact ${path} before startup:`, error);
    return;
  }
  const shownSize = size === null ? '' : ` (${size} bytes)`;
  console.log(`Removed recoverable save artifact before startup: ${path}${shownSize}`);
}
