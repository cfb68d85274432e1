import type { WorldView } from '../../world-view';
import { getInputOwner, getInputReceiver, type InputOwner } from '../input-owner';
import { getConnectedGamepads } from './connected-gamepads';
import { type CameraParts, ControllerCamera } from './controller-camera';
import { ControllerDialogs, type DialogParts } from './controller-dialogs';
import { ControllerDirectionQuestion, type DirectionParts } from './controller-direction-question';
import { showFocusForController } from './controller-focus';
import { ControllerGameplay, type GameplayParts } from './controller-gameplay';
import { ControllerSampler, type Stick } from './controller-snapshot';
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

  /**
   * The stick that may stay held, as it only points. In first person it turns the eye. Seen from above it shows the next
   * step: without that, the button that takes it would act on the hero's own cell.
   */
  private findPointingStick(owner: InputOwner): Stick | undefined {
    const isFirstPerson = this.view.core.isFpsMode();
    if (owner === 'game') return isFirstPerson ? 'right_stick' : 'left_stick';
    return isFirstPerson && owner === 'direction' ? 'right_stick' : undefined;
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
    const receiver = getInputReceiver(this.view, owner);
    const isSameReceiver = receiver === this.lastReceiver;
    this.lastReceiver = receiver;
    if (!isSameReceiver) this.sampler.ignoreHeld(this.findPointingStick(owner));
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
