/*
 * Leads each snapshot of a pad to whatever has the input: a question for a direction or a
 * position, a list of answers, the quick wheel or the dialog on top. The steps run in a fixed
 * order, and one that uses up the snapshot ends the pass. Ordinary dialogs are steered by moving
 * the focus, the game's questions by key events that act before they return. What the helpers
 * remember between snapshots is dropped by resting.
 */
import { isAboutStacks } from '../../../runtime/question';
import type { WorldView } from '../../world-view';
import { clickFocusedOrFirstControl } from '../dialogs/click-control';
import { getTopControllerOverlayElement, isTextField } from '../dialogs/dialog-elements';
import type { NavigationDirection } from '../dialogs/navigation-keys';
import { getInputOwner } from '../input-owner';
import { ActionWheelFocus, getControllerActionWheelOverlayElement } from './action-wheel-focus';
import type { ControllerDirectionQuestion } from './controller-direction-question';
import {
  dispatchControllerActionWheelCloseRequest,
  dispatchControllerKeyDown,
  requestCloseInventoryContextMenu,
} from './controller-events';
import { ARROW_KEYS, moveControllerDialogFocus } from './controller-focus';
import { ControllerPosition, type PositionParts } from './controller-position';
import type { ControllerActionSnapshot } from './controller-snapshot';
import { DialogPad } from './dialog-pad';

export type DialogParts = PositionParts & Pick<WorldView, 'question' | 'commands'>;

/** What a pad does in whatever lies over the game, and in the game's own questions. */
export class ControllerDialogs {
  readonly pad = new DialogPad({
    cursorDeadZone: 0.21,
    scrollDeadZone: 0.35,
    controlDeadZone: 0.35,
    scrollPixels: 1200,
  });
  private readonly wheelFocus = new ActionWheelFocus();
  private readonly position: ControllerPosition;

  constructor(
    private readonly view: DialogParts,
    private readonly directions: ControllerDirectionQuestion,
  ) {
    this.position = new ControllerPosition(view);
  }

  handleControllerDialogInput(snapshot: ControllerActionSnapshot, stepSeconds: number): void {
    const { pad } = this;
    const { inputState } = this.view;
    const { pressed } = snapshot;
    // One dialog shows all questions.
    const isAsked = getInputOwner(inputState) === 'question';
    // Two questions in a row would have the same element, so the question itself is handed over.
    pad.show(isAsked ? inputState.question : getTopControllerOverlayElement());
    if (pressed.pause_menu) dispatchControllerKeyDown('Escape');
    // A control that takes the input comes first; the buttons for going back are then not looked
    // at.
    if (pad.adjustControl(snapshot, stepSeconds) || this.goBack(snapshot)) return;
    // Asked again, because the Escape sent above may already have changed who has the input.
    const owner = getInputOwner(inputState);
    if (owner === 'direction') {
      pad.cursor.hide();
      this.directions.handleControllerDirectionQuestionInput(snapshot, stepSeconds);
      return;
    }
    if (owner === 'position') {
      pad.cursor.hide();
      this.position.moveCursor(snapshot);
      // There is nothing to click here, so the false makes the press an Enter.
      if (pressed.confirm) this.confirm(() => false);
      return;
    }
    // The press gets here only because going back ignores this button when no wheel is open.
    if (owner === 'question' && pressed.action_menu) this.view.question.goToPreviousQuestionMenuPage();
    if (owner === 'question' && pressed.zoom_in) this.view.question.goToNextQuestionMenuPage();
    const direction = pad.readDirection(snapshot);
    if (direction) this.moveSelection(direction);
    const wheel = getControllerActionWheelOverlayElement();
    if (wheel?.matches('.is-quick')) {
      // On the quick wheel the sticks choose a wedge. The return below keeps them from scrolling
      // or moving the cursor as well.
      if (this.wheelFocus.highlightControllerActionWheelFromSticks(snapshot, wheel)) pad.cursor.hide();
      if (pressed.confirm) this.confirm(() => clickFocusedOrFirstControl() !== null);
      return;
    }
    pad.scrollAndPoint(snapshot, stepSeconds);
    if (pressed.search) pad.focusConfirmButton();
    if (pressed.confirm) this.confirm(() => pad.click());
  }

  rest(): void {
    this.pad.rest();
    // Otherwise the furthest push would be remembered: after a full one of 1, a new push to 0.6
    // would count as a stick on its way back and choose nothing.
    this.wheelFocus.reset();
    this.position.clear();
    this.directions.clearControllerDirectionPromptPreview();
  }

  /** Says whether the press has closed something. */
  private goBack({ pressed: { action_menu, cancel_or_context } }: ControllerActionSnapshot): boolean {
    // With the wheel open either button closes it. Without it the first one alone returns false
    // and stays free to turn a question's page.
    if (!action_menu && !cancel_or_context) return false;
    if (getControllerActionWheelOverlayElement()) dispatchControllerActionWheelCloseRequest();
    else if (!cancel_or_context) return false;
    else if (isInventoryContextMenuOpen()) requestCloseInventoryContextMenu();
    else dispatchControllerKeyDown('Escape');
    return true;
  }

  /** The game's questions have a selection of their own, which follows the arrow keys. */
  private moveSelection(direction: NavigationDirection): void {
    this.pad.cursor.hide();
    // Only what moving across leaves over becomes an arrow key, so one press never changes an
    // amount and moves the selection too.
    if (getInputOwner(this.view.inputState) !== 'question') moveControllerDialogFocus(direction);
    else if (!this.moveAcross(direction)) {
      // The amount's field would keep the focus from the line, as if somebody typed there.
      if (isTextField(document.activeElement)) document.activeElement.blur();
      dispatchControllerKeyDown(ARROW_KEYS[direction]);
    }
  }

  /** Left and right change the amount of the marked thing. Where none is asked for, they turn the page. */
  private moveAcross(direction: NavigationDirection): boolean {
    const { inputState, question: prompt } = this.view;
    const { question } = inputState;
    const isAcross = direction === 'left' || direction === 'right';
    // With an action of the question focused, left and right go on as arrow keys.
    if (!isAcross || prompt.isQuestionActionFocused()) return false;
    if (question?.takesCount && isAboutStacks(question, prompt.shownAnswerLines)) {
      // Stepping the amount goes before turning pages, even if the question has several.
      prompt.stepMarkedCount(direction === 'left' ? -1 : 1);
    } else if (prompt.activeQuestionMenuPageCount === 1) return false;
    else if (direction === 'left') prompt.goToPreviousQuestionMenuPage();
    else prompt.goToNextQuestionMenuPage();
    return true;
  }

  /**
   * The click says whether it found something to press; only if not is Enter sent, so that one
   * press doesn't answer twice. Arming comes first, since the key has acted by the time its
   * dispatch returns.
   */
  private confirm(click: () => boolean): void {
    this.view.commands.armControllerFpsDirectionPromptUi();
    if (!click()) dispatchControllerKeyDown('Enter');
  }
}

function isInventoryContextMenuOpen(): boolean {
  // The class decides, so a menu that is in the page without being shown doesn't take the press
  // from Escape.
  return document.querySelector('.vrl-inventory-context-menu.is-visible') !== null;
}
