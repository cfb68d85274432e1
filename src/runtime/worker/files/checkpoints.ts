import type { RuntimeVersion } from '../../../config/runtime-version';
import { isResumableSaveSize, runtimeSaveDirectory } from '../../../config/save-names';
import { readGlobalValue } from '../game/game-globals';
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

interface CheckpointParts {
  host: GameHost;
  startup: Pick<StartupSettings, 'checkpointEnabled' | 'lastKnownPlayerName' | 'optionEntries'>;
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

  // --- names

  /** The locks under which this start may find an interrupted game. */
  getStartupCheckpointLockBaseNameCandidates(): string[] {
    const { host, startup } = this.parts;
    const isDebugMode = startup.optionEntries.some(
      (entry) => entry.trim().toLowerCase() === 'playmode:debug',
    );
    const names = [
      host.startupOptions.characterCreation?.name,
      startup.lastKnownPlayerName,
      isDebugMode ? 'wizard' : '',
    ];
    return [...new Set(names.map(buildCheckpointLockBaseName))].filter((base) => base !== '');
  }

  private resolveCurrentCheckpointLockBaseName(): string {
    const { host, startup } = this.parts;
    const names = [
      startup.lastKnownPlayerName,
      readGlobalValue('plname'),
      host.startupOptions.characterCreation?.name,
    ];
    return names.map(buildCheckpointLockBaseName).find((base) => base !== '') ?? '';
  }

  private getRuntimeCheckpointStorageDir(module: GameModule | undefined): string {
    return runtimeSaveDirectory(this.parts.host.runtimeVersion, module?.FS?.cwd() ?? '/');
  }

  // --- before the game, on the save directory as it was loaded; each gives the number of removed files

  /** Beside a saved game, old level files would make the game believe that its hero is still playing. */
  cleanupStaleCheckpointShardsBeforeStartup(module: GameModule, directory: string): number {
    if (!this.isResumeRequested() || this.isAutosaveResumeRequested()) return 0;
    if (!this.parts.startup.checkpointEnabled) return 0;
    return this.removeShards(
      module,
      directory,
      this.getStartupCheckpointLockBaseNameCandidates(),
      'before startup',
    );
  }

  cleanupStaleTemporaryRuntimeLocksBeforeStartup(module: GameModule, directory: string): number {
    if (!this.isResumeRequested()) return 0;
    const reason = 'before startup (temporary runtime lock)';
    return this.removeShards(module, directory, getTemporaryRuntimeLockBaseNames(), reason);
  }

  /**
   * The game would restore a saved game rather than the checkpoint that was chosen. The save only goes when
   * its character has a checkpoint to resume from: else nothing would be left of the game.
   */
  removeStaleRecoverableSaveArtifactsBeforeAutosaveResume(module: GameModule, directory: string): number {
    if (!module.FS || !this.isAutosaveResumeRequested()) return 0;
    const paths = this.getStartupCheckpointLockBaseNameCandidates()
      .filter((base) => isResumableSaveSize(getCheckpointLevelZeroArtifactSizeBytes(module, directory, base)))
      .flatMap(getRecoverableSaveArtifactNames)
      .map((name) => joinRuntimeFsPath(directory, name));
    return paths.filter((path) => removeSaveArtifact(module, path)).length;
  }

  private removeShards(
    module: GameModule,
    directory: string,
    baseNames: readonly string[],
    reason: string,
  ): number {
    let removed = 0;
    for (const base of baseNames)
      removed += removeCheckpointShardsByLockBaseName(module, directory, base, reason);
    return removed;
  }

  private isResumeRequested(): boolean {
    return this.parts.host.startupOptions.characterCreation?.mode === 'resume';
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
    if (result !== 1)
      throw new Error(`Failed to queue checkpoint autosave resume for "${name}" before startup.`);
    console.log(`Queued checkpoint autosave resume for "${name}" before NetHack startup`);
  }

  private logAutosaveCheckpointArtifactsBeforeStartup(directory: string): void {
    const fileSystem = this.parts.host.nethackModule?.FS;
    if (!fileSystem) return;
    try {
      const names = fileSystem.readdir(directory);
      for (const base of this.getStartupCheckpointLockBaseNameCandidates()) {
        const shards = names
          .filter((name) => isSaveShardOf(base, name))
          .sort((a, b) => a.localeCompare(b, 'en', { numeric: true }))
          .map((name) => joinRuntimeFsPath(directory, name))
          .map((path) => ({ path, byteLength: readFileSize(this.parts.host.nethackModule, path) }));
        if (shards.length > 0) console.log('Autosave checkpoint artifacts before startup', shards);
      }
    } catch (error) {
      console.warn('Failed to inspect autosave checkpoint artifacts before startup:', error);
    }
  }

  private ensureAutosaveResumeHasRecoverableCheckpoint(directory: string): void {
    const { nethackModule, startupOptions } = this.parts.host;
    const candidates = this.getStartupCheckpointLockBaseNameCandidates();
    if (!nethackModule?.FS || candidates.length === 0) return;
    const levelZeroFiles = candidates.map((base) => ({
      path: joinRuntimeFsPath(directory, `${base}.0`),
      size: getCheckpointLevelZeroArtifactSizeBytes(nethackModule, directory, base),
    }));
    if (levelZeroFiles.some(({ size }) => isResumableSaveSize(size))) return;
    const name = normalizeCharacterNameValue(startupOptions.characterCreation?.name) || 'selected autosave';
    const existing = levelZeroFiles.filter(({ size }) => size !== null);
    if (existing.length === 0) {
      throw new Error(`Autosave "${name}" does not have a recoverable checkpoint file yet.`);
    }
    const list = existing.map(({ path, size }) => `${path} (${size} bytes)`).join(', ');
    throw new Error(
      `Autosave "${name}" has only lock-file checkpoint data (${list}). NetHack has not written a recoverable checkpoint yet.`,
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

  /** For `shim_raw_print`: "5.0" asks in a raw line and reads one byte. */
  answerRawRecoverPrompt(line: string): void {
    if (this.parts.host.runtimeVersion !== '5.0' || this.didAutoQueueRawRecoverChoice) return;
    if (!this.isAutosaveResumeRequested() || !isRawRecoverPrompt(line)) return;
    this.didAutoQueueRawRecoverChoice = true;
    this.parts.input.queueStdinTextInput('r', 'autosave recovery prompt');
    console.log('Auto-queued "r" for raw startup recovery prompt during autosave resume');
  }

  /** For shutdown. */
  forgetRawRecoverChoice(): void {
    this.didAutoQueueRawRecoverChoice = false;
  }

  // --- after the game

  /** Calls back once the dead hero's level files are gone, so that no autosave of them can be offered. */
  cleanupAndFlushCheckpointShardsAfterGameOver(callback: () => void): void {
    const module = this.parts.host.nethackModule;
    if (!module?.FS) {
      callback();
      return;
    }
    const base = this.resolveCurrentCheckpointLockBaseName();
    const directory = this.getRuntimeCheckpointStorageDir(module);
    if (base !== '') removeCheckpointShardsByLockBaseName(module, directory, base, 'after game over');
    if (typeof module.FS.syncfs !== 'function') {
      callback();
      return;
    }
    let isDone = false;
    const finish = (warning: string, error: unknown): void => {
      if (isDone) return;
      isDone = true;
      if (error) console.warn(warning, error);
      callback();
    };
    try {
      module.FS.syncfs(false, (error) => finish('NetHack file sync after game-over clean-up failed:', error));
    } catch (error) {
      finish('NetHack file sync after game-over clean-up could not be requested:', error);
    }
  }
}

export function buildCheckpointAutosaveResumeUnsupportedReason(_version: RuntimeVersion): string {
  return 'Checkpoint autosave resume is disabled for this wasm build. It exports recover_savefile(), but it does not expose a working browser-side resume_checkpoint_save bridge needed before unixunix.c/getlock().';
}

export function removeCheckpointShardsByLockBaseName(
  { FS }: GameModule,
  directory: string,
  lockBaseName: string,
  reason: string,
): number {
  if (!FS || directory === '' || lockBaseName === '') return 0;
  let names: string[];
  try {
    names = FS.readdir(directory).filter((name) => isSaveShardOf(lockBaseName, name));
  } catch (error) {
    console.warn(`Failed to enumerate ${directory} for save-shard cleanup (${reason}):`, error);
    return 0;
  }
  if (names.length === 0) return 0;
  console.log(`Removing ${names.length} save shard(s) for "${lockBaseName}" (${reason})`);
  let removed = 0;
  for (const path of names.map((name) => joinRuntimeFsPath(directory, name))) {
    try {
      FS.unlink(path);
      removed++;
    } catch (error) {
      console.warn(`Failed to remove save shard ${path} (${reason}):`, error);
    }
  }
  return removed;
}

/** Null when there is no such file. */
export function getCheckpointLevelZeroArtifactSizeBytes(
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

function removeSaveArtifact(module: GameModule, path: string): boolean {
  if (!module.FS || !fileExists(module, path)) return false;
  let size: number | null = null;
  try {
    size = truncatedOrNull(module.FS.stat(path).size);
  } catch (error) {
    console.warn(`Failed to stat recoverable save artifact ${path}:`, error);
  }
  try {
    module.FS.unlink(path);
  } catch (error) {
    console.warn(`Failed to remove stale recoverable save artifact ${path} before autosave resume:`, error);
    return false;
  }
  const shownSize = size === null ? '' : ` (${size} bytes)`;
  console.log(`Removed stale recoverable save artifact for autosave resume: ${path}${shownSize}`);
  return true;
}
