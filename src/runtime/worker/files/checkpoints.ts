import type { RuntimeVersion } from '../../../config/runtime-version';
import { isResumableSaveSize } from '../../../config/save-names';
import type { GameHost } from '../game/game-host';
import type { LoadingModule } from '../game/game-module';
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
import { getRuntimeCheckpointStorageDir } from './game-file-paths';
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
  /** Gives 1 when the game will resume the checkpoint of that name. */
  resumeCheckpointSave: ((name: string) => unknown) | null = null;
  /** Set once the recovery prompt of "5.0", a raw line, has been answered. */
  didAutoQueueRawRecoverChoice = false;

  constructor(private readonly parts: CheckpointParts) {}

  get checkpointRecoverySupported(): boolean {
    return this.resumeCheckpointSave !== null;
  }

  /** What the names of the chosen hero's files begin with; empty when the game has yet to ask for a name. */
  private get chosenLockBaseName(): string {
    return buildCheckpointLockBaseName(this.parts.host.startupOptions.characterCreation?.name);
  }

  // --- before the game

  /**
   * Takes out of the game's memory what would be in its way. The database keeps it until the hero has come back, or
   * until the first checkpoint of a new one stands.
   */
  clearSaveDirectoryBeforeStartup(module: LoadingModule): void {
    const base = this.chosenLockBaseName;
    if (this.isNewHeroRequested()) {
      // The game would restore the old hero of that name.
      removeSaveArtifacts(module, base);
      removeCheckpointShardsByLockBaseName(module, base, 'before a new game');
      return;
    }
    if (!this.isResumeRequested()) return;
    for (const lock of getTemporaryRuntimeLockBaseNames()) {
      removeCheckpointShardsByLockBaseName(module, lock, 'before startup (temporary runtime lock)');
    }
    if (this.isAutosaveResumeRequested()) {
      // The game would restore a saved game rather than the checkpoint that was chosen.
      if (this.hasStoredCheckpoint(module)) removeSaveArtifacts(module, base);
    } else if (this.parts.startup.checkpointEnabled) {
      // Old level files would make the game believe that its hero is still playing.
      removeCheckpointShardsByLockBaseName(module, base, 'before startup');
    }
  }

  /** Whether an autosave of the chosen hero can be resumed, also when another start was chosen. */
  hasStoredCheckpoint(module: LoadingModule): boolean {
    return isResumableSaveSize(getCheckpointLevelZeroArtifactSizeBytes(module, this.chosenLockBaseName));
  }

  /** The file from which the chosen hero comes back; null for a new one. */
  findResumedFile({ FS }: LoadingModule): string | null {
    if (!this.isResumeRequested()) return null;
    const base = this.chosenLockBaseName;
    const names = this.isAutosaveResumeRequested() ? [`${base}.0`] : getRecoverableSaveArtifactNames(base);
    return names.map(toSavePath).find((path) => FS.analyzePath(path).exists) ?? null;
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
    const { nethackModule: module } = this.parts.host;
    if (module) {
      this.resumeCheckpointSave = (name) =>
        module.ccall('resume_checkpoint_save', 'number', ['string'], [name]);
    }
    console.log(`Checkpoint recovery supported: ${this.checkpointRecoverySupported}`);
  }

  /** Has the game resume the chosen checkpoint when its `main` runs; throws when it can't. */
  queueCheckpointAutosaveResumeBeforeStartup(): void {
    const { nethackModule, runtimeVersion, startupOptions } = this.parts.host;
    if (!nethackModule || !this.isAutosaveResumeRequested()) return;
    const name = normalizeCharacterNameValue(startupOptions.characterCreation?.name);
    this.logAutosaveCheckpointArtifactsBeforeStartup(nethackModule);
    this.ensureAutosaveResumeHasRecoverableCheckpoint(nethackModule, name);
    if (runtimeVersion === '5.0') {
      console.log('Deferring checkpoint autosave resume to getlock() prompt flow for runtime 5.0');
      return;
    }
    if (!this.resumeCheckpointSave)
      throw new Error(buildCheckpointAutosaveResumeUnsupportedReason(runtimeVersion));
    try {
      const isQueued = this.resumeCheckpointSave(name) === 1;
      // Else the game asks about it by itself, and says why when it can't go on.
      console.log(`Checkpoint autosave resume of "${name}" ${isQueued ? 'queued' : 'left to the game'}`);
    } catch (error) {
      if (!(error instanceof WebAssembly.RuntimeError)) throw error;
      console.warn('The game could not be told of the autosave, and will ask about it:', error);
    }
  }

  private logAutosaveCheckpointArtifactsBeforeStartup({ FS }: LoadingModule): void {
    const names = FS.readdir(getRuntimeCheckpointStorageDir());
    const paths = names.filter((name) => isSaveShardOf(this.chosenLockBaseName, name)).map(toSavePath);
    const shards = paths.map((path) => ({ path, byteLength: FS.stat(path).size }));
    console.log('Autosave checkpoint artifacts before startup', shards);
  }

  private ensureAutosaveResumeHasRecoverableCheckpoint(module: LoadingModule, name: string): void {
    if (this.hasStoredCheckpoint(module)) return;
    const base = this.chosenLockBaseName;
    const size = getCheckpointLevelZeroArtifactSizeBytes(module, base);
    const file = `${toSavePath(`${base}.0`)} (${size} bytes)`;
    const fault =
      size === null
        ? 'does not have a recoverable checkpoint file yet.'
        : `has only lock-file checkpoint data (${file}). NetHack has not written a recoverable checkpoint yet.`;
    throw new StartError(`Autosave "${name}" ${fault}`, 'save_damaged');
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
    if (!module || isResuming) return;
    const base = buildCheckpointLockBaseName(this.parts.startup.heroName);
    removeCheckpointShardsByLockBaseName(module, base, 'after game over');
  }
}

function buildCheckpointAutosaveResumeUnsupportedReason(_version: RuntimeVersion): string {
  return 'Checkpoint autosave resume is disabled for this wasm build. It exports recover_savefile(), but it does not expose a working browser-side resume_checkpoint_save bridge needed before unixunix.c/getlock().';
}

function toSavePath(name: string): string {
  return joinRuntimeFsPath(getRuntimeCheckpointStorageDir(), name);
}

function removeCheckpointShardsByLockBaseName(
  { FS }: LoadingModule,
  lockBaseName: string,
  reason: string,
): void {
  const names = FS.readdir(getRuntimeCheckpointStorageDir());
  const shards = names.filter((name) => isSaveShardOf(lockBaseName, name));
  if (shards.length === 0) return;
  console.log(`Removing ${shards.length} save shard(s) for "${lockBaseName}" (${reason})`);
  for (const name of shards) FS.unlink(toSavePath(name));
}

/** Null when there is no such file. */
function getCheckpointLevelZeroArtifactSizeBytes({ FS }: LoadingModule, lockBaseName: string): number | null {
  const path = toSavePath(`${lockBaseName}.0`);
  return FS.analyzePath(path).exists ? FS.stat(path).size : null;
}

function removeSaveArtifacts({ FS }: LoadingModule, lockBaseName: string): void {
  for (const path of getRecoverableSaveArtifactNames(lockBaseName).map(toSavePath)) {
    if (!FS.analyzePath(path).exists) continue;
    FS.unlink(path);
    console.log(`Removed recoverable save artifact before startup: ${path}`);
  }
}
