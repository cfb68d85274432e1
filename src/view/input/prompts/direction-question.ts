import type { WorldView } from '../../world-view';
import {
  type DirectionPromptButtonId,
  resolveDirectionPromptInputFromOverlayButton,
} from './direction-prompt-buttons';

type DirectionParts = Pick<
  WorldView,
  | 'core'
  | 'cameras'
  | 'sender'
  | 'commands'
  | 'gameKeys'
  | 'question'
  | 'inventory'
  | 'directionPromptOverlay'
>;

/** The game asks for a direction. The view shows the directions as buttons around the hero. */
export class DirectionQuestion {
  isInDirectionQuestion = false;
  private directionPromptHoveredButtonId: DirectionPromptButtonId | null = null;
  private directionPromptPressedButtonId: DirectionPromptButtonId | null = null;

  constructor(private readonly view: DirectionParts) {}

  showDirectionQuestion(text: string): void {
    // Whatever was asked before has been answered in another way.
    this.view.question.hideQuestion();
    this.isInDirectionQuestion = true;
    if (!this.view.core.isFpsMode()) this.view.cameras.recenterCameraOnPlayerIfNeeded();
    this.clearDirectionPromptOverlayInteraction();
    this.syncDirectionPromptOverlayVisibility();
    this.view.core.uiAdapter.setDirectionQuestion(text);
  }

  /** The answer is known already, and nothing has to be shown. */
  expectDirectionAnswer(): void {
    this.isInDirectionQuestion = true;
  }

  hideDirectionQuestion(): void {
    this.isInDirectionQuestion = false;
    this.view.inventory.clearPendingThrownWeaponDirectionSound();
    this.clearDirectionPromptOverlayInteraction();
    this.syncDirectionPromptOverlayVisibility();
    this.view.core.uiAdapter.setDirectionQuestion(null);
  }

  /** In first person the buttons would stand in the way. */
  syncDirectionPromptOverlayVisibility(): void {
    const { core, directionPromptOverlay } = this.view;
    directionPromptOverlay.setDisplayMode(core.isFpsMode() ? 'single_preview' : 'full');
    directionPromptOverlay.setVisible(this.isInDirectionQuestion);
  }

  // --- the buttons under a mouse or a finger; null for none

  /** A question is answered where it was pressed. To let go anywhere else cancels it. */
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

  releaseDirectionPromptOverlayButton(id: DirectionPromptButtonId | null): void {
    const pressedId = this.directionPromptPressedButtonId;
    this.clearDirectionPromptOverlayInteraction();
    if (id !== null && id === pressedId) this.confirmDirectionPromptOverlayButton(id);
    else this.cancelDirectionPromptOverlaySelection();
  }

  clearDirectionPromptOverlayInteraction(): void {
    this.directionPromptHoveredButtonId = null;
    this.directionPromptPressedButtonId = null;
    this.updateDirectionPromptOverlayState();
  }

  private updateDirectionPromptOverlayState(): void {
    this.view.directionPromptOverlay.setInteractionState({
      hoveredButtonId: this.directionPromptHoveredButtonId,
      pressedButtonId: this.directionPromptPressedButtonId,
      previewedButtonId: null,
    });
  }

  private confirmDirectionPromptOverlayButton(id: DirectionPromptButtonId): void {
    const { commands, gameKeys } = this.view;
    const input = resolveDirectionPromptInputFromOverlayButton(id, gameKeys.numberPadModeEnabled);
    if (input) commands.submitDirectionAnswer(input);
  }

  private cancelDirectionPromptOverlaySelection(): void {
    if (!this.isInDirectionQuestion) return;
    this.view.sender.sendInput('Escape');
    this.hideDirectionQuestion();
  }
}
