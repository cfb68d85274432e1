import type { WorldView } from '../../world-view';
import { getInputOwner, type InputOwner } from '../input-owner';
import { getConnectedGamepads } from './connected-gamepads';
import { type CameraParts, ControllerCamera } from './controller-camera';
import { ControllerDialogs, type DialogParts } from './controller-dialogs';
import { ControllerDirectionQuestion, type DirectionParts } from './controller-direction-question';
import { showFocusForController } from './controller-focus';
import { ControllerGameplay, type GameplayParts } from './controller-gameplay';
import { ControllerSampler } from './controller-snapshot';
import { runEachFrame } from './frame-steps';
import { StepHighlight } from './step-highlight';

/** In seconds. After a pause the pad goes on from where it was. */
const LONGEST_STEP = 0.25;

type ControllerParts = CameraParts &
  DialogParts &
  DirectionParts &
  GameplayParts &
  Pick<WorldView, 'cellHighlight' | 'messageSoundHooks' | 'audioEngine'>;

/** Plays the game with all pads that are connected. Before a game the interface has a loop of its own. */
export class ControllerInput {
  private readonly sampler = new ControllerSampler();
  private readonly highlight: StepHighlight;
  private readonly camera: ControllerCamera;
  private readonly gameplay: ControllerGameplay;
  private readonly directions: ControllerDirectionQuestion;
  private readonly dialogs: ControllerDialogs;
  /** Null while no pad is read. */
  private stopReading: (() => void) | null = null;
  /** Who got the input in the frame before, or which question. */
  private lastReceiver: unknown = null;

  constructor(private readonly view: ControllerParts) {
    this.highlight = new StepHighlight(view);
    this.camera = new ControllerCamera(view);
    this.gameplay = new ControllerGameplay(view, this.camera, this.highlight);
    this.directions = new ControllerDirectionQuestion(view, this.camera, this.highlight);
    this.dialogs = new ControllerDialogs(view, this.directions);
  }

  /** Pads are read only as long as the player wants to use one. */
  syncWithClientOptions(): void {
    if (!this.view.core.clientOptions.controllerEnabled) this.stop();
    else this.stopReading ??= runEachFrame((step) => this.updateControllerInput(step), LONGEST_STEP);
  }

  dispose(): void {
    this.stop();
    this.dialogs.pad.cursor.hide();
  }

  /** Also when the window is left. */
  letGo(): void {
    this.sampler.forget();
    this.clearPreviews();
    this.dialogs.rest();
  }

  private stop(): void {
    if (!this.stopReading) return;
    this.stopReading();
    this.stopReading = null;
    this.letGo();
    this.camera.finishControllerZoomCameraRotation();
    this.view.commands.consumeControllerFpsDirectionPromptUi();
  }

  private findReceiver(owner: InputOwner): unknown {
    if (owner === 'question') return this.view.inputState.question;
    return owner === 'direction' ? this.view.directionQuestion.number : owner;
  }

  private clearPreviews(): void {
    this.gameplay.clearControllerMovePreview();
    this.directions.clearControllerDirectionPromptPreview();
    this.highlight.show(null);
  }

  private updateControllerInput(stepSeconds: number): void {
    const { core, inputState, messageSoundHooks, audioEngine } = this.view;
    const snapshot = this.sampler.sample(core.clientOptions.controllerBindings, getConnectedGamepads());
    const owner = inputState.interfaceDialog === 'controller-binding' ? 'blocked' : getInputOwner(inputState);
    const receiver = this.findReceiver(owner);
    const isSameReceiver = receiver === this.lastReceiver;
    this.lastReceiver = receiver;
    // In first person the right stick may go on turning the eye.
    const isLooking = core.isFpsMode() && (owner === 'game' || owner === 'direction');
    if (!isSameReceiver) this.sampler.ignoreHeld(isLooking ? 'right_stick' : undefined);
    if (isSameReceiver && snapshot.isFirst && !this.sampler.isInUse) return;

    if (this.sampler.hasPress) {
      showFocusForController();
      messageSoundHooks.resumeFromUserGesture();
      audioEngine.resumeFromUserGesture();
    }
    if (owner === 'game') {
      this.dialogs.rest();
      this.gameplay.handleControllerGameplayInput(snapshot, stepSeconds);
      return;
    }
    this.camera.finishControllerZoomCameraRotation();
    if (owner === 'direction') this.gameplay.clearControllerMovePreview();
    else this.clearPreviews();
    if (owner === 'blocked') this.dialogs.rest();
    else this.dialogs.handleControllerDialogInput(snapshot, stepSeconds);
  }
}
