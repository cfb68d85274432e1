import { getLocaleStrings } from '../../../i18n/locale';
import { TERMINAL_CELL_ASPECT } from '../../scene/terminal-camera';
import type { WorldView } from '../../world-view';
import {
  type DirectionPromptButtonId,
  resolveDirectionPromptInputFromOverlayButton,
  resolveDirectionPromptOverlayButtonFromInput,
} from './direction-prompt-buttons';

type DirectionParts = Pick<
  WorldView,
  | 'core'
  | 'frameClock'
  | 'inputState'
  | 'cameras'
  | 'directionPromptOverlay'
  | 'sender'
  | 'numberPad'
  | 'fpsAim'
  | 'question'
  | 'infoWindow'
>;

/** What the mouse wheel leads through in first person; null for where the player looks. */
const WHEEL_ANSWERS = [null, '<', 's', '>'];

/** The game asks for a direction. The view shows the directions as buttons around the hero. */
export class DirectionQuestion {
  /** Which one it is: the next may follow before anybody has seen this one close. */
  number = 0;
  /** The answer to the last one. */
  lastAnswer: string | null = null;
  /** It is only the rest of a command such as "F", so that another command can take its place. */
  takesCommands = false;
  /** The game's text about the answers lies over it, which the player has asked for. */
  private isExplained = false;
  private directionPromptHoveredButtonId: DirectionPromptButtonId | null = null;
  private directionPromptPressedButtonId: DirectionPromptButtonId | null = null;
  /** In first person, the button of the answer that a click or a pad would give. */
  private aimedButtonId: DirectionPromptButtonId | null = null;
  /** Of `WHEEL_ANSWERS`. */
  private wheelAnswer: string | null = null;
  /** The button of the answer that a pad would give. */
  private controllerButtonId: DirectionPromptButtonId | null = null;

  constructor(private readonly view: DirectionParts) {}

  showDirectionQuestion(text: string, takesCommands = false): void {
    this.number += 1;
    this.takesCommands = takesCommands;
    this.wheelAnswer = null;
    this.aimedButtonId = null;
    // When the game asks this, an earlier question is over, even if it was answered in another way.
    this.view.question.hideQuestion();
    this.view.inputState.isInDirectionQuestion = true;
    if (!this.view.core.isFpsMode()) this.view.cameras.recenterCameraOnPlayerIfNeeded();
    this.clearDirectionPromptOverlayInteraction();
    this.syncDirectionPromptOverlayVisibility();
    this.view.core.uiAdapter.setDirectionQuestion(text || getLocaleStrings().app.dialogs.direction.question);
  }

  submitDirectionAnswer(input: string): void {
    const answer = input.trim();
    if (!this.view.inputState.isInDirectionQuestion || !answer) return;
    this.lastAnswer = answer;
    this.closeWith(answer);
  }

  /** Answers without showing the question, when the answer is known already. */
  answerUnseen(answer: string): void {
    this.view.inputState.isInDirectionQuestion = true;
    this.submitDirectionAnswer(answer);
  }

  /** The game explains the keys and asks again. SLASH'EM takes this for a wrong answer, which can cost a wand's charge. */
  askForHelp(): void {
    if (this.view.core.resolveRuntimeVersion() === 'slashem') return;
    this.closeWith('?');
    this.isExplained = true;
  }

  cancelDirectionQuestion(): void {
    if (this.view.inputState.isInDirectionQuestion) this.closeWith('Escape');
  }

  private closeWith(input: string): void {
    const { infoWindow, inputState, sender } = this.view;
    if (this.isExplained && inputState.isInfoDialogVisible) infoWindow.hideInfoMenuDialog();
    this.isExplained = false;
    sender.sendInput(input);
    this.hideDirectionQuestion();
  }

  hideDirectionQuestion(): void {
    this.view.inputState.isInDirectionQuestion = false;
    this.view.fpsAim.clearFpsFireSuppression();
    this.clearDirectionPromptOverlayInteraction();
    this.syncDirectionPromptOverlayVisibility();
    this.view.core.uiAdapter.setDirectionQuestion(null);
  }

  // --- in first person

  /** What a click or a tap answers. */
  getAimedAnswer(): string {
    return this.wheelAnswer ?? this.view.fpsAim.getFpsDirectionQuestionInputFromAim(this.takesCommands);
  }

  /** A mouse that turns the eye can't reach the buttons. */
  turnWheel(isBackwards: boolean): void {
    if (this.takesCommands) return;
    const place = WHEEL_ANSWERS.indexOf(this.wheelAnswer) + (isBackwards ? WHEEL_ANSWERS.length - 1 : 1);
    this.wheelAnswer = WHEEL_ANSWERS[place % WHEEL_ANSWERS.length];
    this.view.frameClock.requestFrame();
  }

  /** In first person all the buttons would block the view, so only one is shown. */
  syncDirectionPromptOverlayVisibility(): void {
    const { core, inputState, directionPromptOverlay } = this.view;
    directionPromptOverlay.setDisplayMode(core.isFpsMode() ? 'single_preview' : 'full');
    const heightScale = core.isTerminalDisplayMode() ? 1 / TERMINAL_CELL_ASPECT : 1;
    directionPromptOverlay.setWorldVerticalAspectScale(heightScale);
    directionPromptOverlay.setVisible(inputState.isInDirectionQuestion);
    const aimedButtonId = this.findAimedButton();
    if (aimedButtonId === this.aimedButtonId) return;
    this.aimedButtonId = aimedButtonId;
    core.uiAdapter.setAimedDirection(this.takesCommands ? null : aimedButtonId);
    this.updateDirectionPromptOverlayState();
  }

  private findAimedButton(): DirectionPromptButtonId | null {
    const { core, inputState, numberPad } = this.view;
    if (!core.isFpsMode() || !inputState.isInDirectionQuestion) return null;
    if (this.controllerButtonId) return this.controllerButtonId;
    return resolveDirectionPromptOverlayButtonFromInput(this.getAimedAnswer(), numberPad.setting);
  }

  // --- the buttons under a mouse or a finger; null for none

  /** The button answers when it is released. Releasing anywhere else cancels the question. */
  pressDirectionPromptOverlayButton(id: DirectionPromptButtonId | null): void {
    this.directionPromptPressedButtonId = id;
    this.directionPromptHoveredButtonId = id;
    this.updateDirectionPromptOverlayState();
  }

  setHoveredDirectionPromptOverlayButton(id: DirectionPromptButtonId | null): void {
    if (id === this.directionPromptHoveredButtonId) return;
    this.directionPromptHoveredButtonId = id;
    this.updateDirectionPromptOverlayState();
  }

  /** Shows what a pad would answer; null for nothing. */
  previewAnswer(answer: string | null): void {
    const { setting } = this.view.numberPad;
    const id = answer ? resolveDirectionPromptOverlayButtonFromInput(answer, setting) : null;
    if (id === this.controllerButtonId) return;
    this.controllerButtonId = id;
    this.updateDirectionPromptOverlayState();
  }

  releaseDirectionPromptOverlayButton(id: DirectionPromptButtonId | null): void {
    const { setting } = this.view.numberPad;
    const isConfirmed = id !== null && id === this.directionPromptPressedButtonId;
    this.clearDirectionPromptOverlayInteraction();
    if (isConfirmed) this.submitDirectionAnswer(resolveDirectionPromptInputFromOverlayButton(id, setting));
    else this.cancelDirectionQuestion();
  }

  clearDirectionPromptOverlayInteraction(): void {
    this.directionPromptHoveredButtonId = null;
    this.directionPromptPressedButtonId = null;
    this.controllerButtonId = null;
    this.updateDirectionPromptOverlayState();
  }

  private updateDirectionPromptOverlayState(): void {
    this.view.directionPromptOverlay.setInteractionState({
      hoveredButtonId: this.directionPromptHoveredButtonId,
      // The player holds a pad far from the screen, and what he aims at is to be seen from there.
      pressedButtonId: this.directionPromptPressedButtonId ?? this.controllerButtonId,
      previewedButtonId: this.controllerButtonId ?? this.aimedButtonId,
    });
  }
}
