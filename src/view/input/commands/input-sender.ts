import { isLikelyNameInput } from '../../../runtime/name-like-input';
import { isAppLoggingEnabled, logAppLine } from '../../app-logging';
import type { DelayedInputOptions } from '../../connection/runtime-worker-bridge';
import { resolveGameOverPostmortemReportKindFromQuestion } from '../../hero/game-over';
import type { MapCell } from '../../view-core';
import type { WorldView } from '../../world-view';
import {
  getDirectionVectorFromInput,
  isMovementInput,
  isNumpadRunPrefixInput,
  isRunMovementInput,
  isRunPrefixInput,
  type MapStep,
} from './movement-keys';

/** Steps that follow each other this closely belong to one run, in milliseconds. */
const PLAYER_CLIPAROUND_INPUT_COOLDOWN_MS = 520;

/** Answers that decline one of the reports after the hero's death. */
const DECLINING_ANSWERS = ['escape', 'n', 'q'];

/** The way of the player's last directional input, and from where it went. */
export interface DirectionalAttackContext extends MapStep {
  originX: number;
  originY: number;
  capturedAtMs: number;
}

type SendingParts = Pick<
  WorldView,
  'core' | 'connection' | 'gameKeys' | 'question' | 'directionQuestion' | 'positionInput' | 'gameOver'
>;

/**
 * The one road from the player to the game. On the way it notes what sounds and effects will want to know. Times are
 * wall clock.
 */
export class InputSender {
  lastDirectionalAttackContext: DirectionalAttackContext | null = null;
  lastManualDirectionalInputAtMs = 0;
  lastRunLikeInputAtMs = 0;
  /** The hero's next step is to be heard. */
  private pendingPlayerFootstepSoundArmed = false;
  /** Until then every step of a run is heard. */
  private playerCliparoundInputCooldownUntilMs = 0;

  constructor(private readonly view: SendingParts) {}

  sendInput(typedInput: string, options?: DelayedInputOptions): void {
    this.logNameInputTrace(typedInput);
    const input = this.redirectDeclinedReport(typedInput);
    const { gameKeys, connection } = this.view;
    if (!this.isPromptOpen()) gameKeys.dropSpellKillAttributionFor(input);
    if (this.isMovementCommand(input)) this.noteMovement(input);
    this.updateDirectionalAttackContext(input);
    connection.session?.sendInput(input, options);
  }

  sendInputSequence(inputs: string[], options?: DelayedInputOptions): void {
    const { connection, gameKeys } = this.view;
    if (!connection.session || inputs.length === 0) return;
    const numberPadMode = gameKeys.numberPadModeEnabled;
    if (inputs.some((input) => isMovementInput(input, numberPadMode))) {
      this.lastManualDirectionalInputAtMs = Date.now();
      this.armPendingPlayerFootstepSound();
      if (inputs.some((input) => isRunPrefixInput(input, numberPadMode))) this.noteRun();
    }
    connection.session.sendInputSequence(inputs, options);
  }

  /** A click on a cell of the map; button 0 is the primary one. */
  sendMouseInput(x: number, y: number, button: number): void {
    const { session } = this.view.connection;
    if (!session) return;
    if (this.shouldArmPlayerFootstepFromMouseInput(x, y, button)) {
      this.armPendingPlayerFootstepSound();
      this.armPlayerCliparoundInputCooldown();
    }
    session.sendMouseInput(x, y, button);
  }

  /** Runs in the direction of a key. */
  sendForcedDirectionalInput(direction: string): void {
    if (!direction) return;
    this.updateDirectionalAttackContext(direction);
    this.armPlayerCliparoundInputCooldown();
    this.sendInputSequence([this.view.gameKeys.numberPadModeEnabled ? '5' : 'G', direction]);
  }

  /** The effects of the level before mean nothing on the next. */
  clearLevel(): void {
    this.lastDirectionalAttackContext = null;
    this.pendingPlayerFootstepSoundArmed = false;
    this.clearPlayerCliparoundInputCooldown();
  }

  updateDirectionalAttackContext(input: string): void {
    const step = getDirectionVectorFromInput(input, this.view.gameKeys.numberPadModeEnabled);
    if (!step) return;
    const { x, y } = this.view.core.playerPos;
    this.lastDirectionalAttackContext = { ...step, originX: x, originY: y, capturedAtMs: Date.now() };
  }

  // --- footsteps

  clearPlayerCliparoundInputCooldown(): void {
    this.playerCliparoundInputCooldownUntilMs = 0;
  }

  /** Whether the hero's step is heard: it was asked for, or follows another one closely. Asked once for a step. */
  takePlayerFootstep(from: MapCell, to: MapCell): boolean {
    const wasArmed = this.pendingPlayerFootstepSoundArmed;
    this.pendingPlayerFootstepSoundArmed = false;
    if (from.x === to.x && from.y === to.y) return false;
    const isRunning = this.isPlayerCliparoundInputCooldownActive();
    if (isRunning) this.armPlayerCliparoundInputCooldown();
    return this.view.core.clientOptions.soundEnabled && (wasArmed || isRunning);
  }

  private isPlayerCliparoundInputCooldownActive(): boolean {
    return Date.now() <= this.playerCliparoundInputCooldownUntilMs;
  }

  private armPlayerCliparoundInputCooldown(): void {
    if (!this.view.connection.session) return;
    this.playerCliparoundInputCooldownUntilMs = Date.now() + PLAYER_CLIPAROUND_INPUT_COOLDOWN_MS;
  }

  private armPendingPlayerFootstepSound(): void {
    if (this.canArmPendingPlayerFootstepSound()) this.pendingPlayerFootstepSoundArmed = true;
  }

  private canArmPendingPlayerFootstepSound(): boolean {
    return this.view.core.clientOptions.soundEnabled && !this.isAnythingAsked();
  }

  private shouldArmPlayerFootstepFromMouseInput(x: number, y: number, button: number): boolean {
    const { core } = this.view;
    if (button !== 0 || core.isFpsMode() || !this.canArmPendingPlayerFootstepSound()) return false;
    return x !== core.playerPos.x || y !== core.playerPos.y;
  }

  // --- what an input means at the moment

  private isPromptOpen(): boolean {
    return this.view.question.isInQuestion || this.view.directionQuestion.isInDirectionQuestion;
  }

  private isAnythingAsked(): boolean {
    return this.isPromptOpen() || this.view.positionInput.positionInputModeActive;
  }

  private isMovementCommand(input: string): boolean {
    const { gameKeys, directionQuestion, positionInput } = this.view;
    if (directionQuestion.isInDirectionQuestion || positionInput.positionInputModeActive) return false;
    return isMovementInput(input, gameKeys.numberPadModeEnabled);
  }

  private noteMovement(input: string): void {
    this.lastManualDirectionalInputAtMs = Date.now();
    this.armPendingPlayerFootstepSound();
    const { numberPadModeEnabled } = this.view.gameKeys;
    if (
      isRunMovementInput(input, numberPadModeEnabled) ||
      isNumpadRunPrefixInput(input, numberPadModeEnabled)
    ) {
      this.noteRun();
    }
  }

  private noteRun(): void {
    this.lastRunLikeInputAtMs = Date.now();
    this.armPlayerCliparoundInputCooldown();
  }

  /** The record of a life has every report, so a declined one is asked for and kept from the screen. */
  private redirectDeclinedReport(input: string): string {
    const { gameOver, question } = this.view;
    if (!gameOver.gameOverState.active || !question.isInQuestion) return input;
    const kind = resolveGameOverPostmortemReportKindFromQuestion(question.activeQuestionText);
    if (!kind || !DECLINING_ANSWERS.includes(input.trim().toLowerCase())) return input;
    gameOver.suppressNextReport(kind);
    return 'y';
  }

  private logNameInputTrace(input: string): void {
    if (!isAppLoggingEnabled() || !isLikelyNameInput(input)) return;
    logAppLine('[NAME_DEBUG] Engine sendInput(name-like)', {
      input,
      isInQuestion: this.view.question.isInQuestion,
      isInDirectionQuestion: this.view.directionQuestion.isInDirectionQuestion,
      isPositionInput: this.view.positionInput.positionInputModeActive,
      hasSession: this.view.connection.session !== null,
      stackPreview: new Error().stack?.split('\n').slice(2, 7),
    });
  }
}
