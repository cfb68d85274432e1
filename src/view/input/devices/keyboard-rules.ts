import { logAppLine } from '../../app-logging';
import type { WorldView } from '../../world-view';
import { logClickLookTileDebug } from '../commands/click-look-trace';
import {
  isMovementInput,
  isNumpadDigit,
  mapDirectionalKeyFromNavigationInput,
  mapNumpadDigitToDirectionKey,
} from '../commands/movement-keys';
import { isAnyModalVisible, isEditableModalKeyboardTarget } from '../dialogs/dialog-elements';
import { handleModalHomeEndFocusKeyDown, handleModalPageScrollKeyDown } from '../dialogs/dialog-keyboard';
import { getModalNavigationDirection } from '../dialogs/navigation-keys';
import { isGameAsking, isPromptOpen } from '../prompts/open-prompts';
import { isGameKey, REST_KEYS, SPACE_KEYS } from './key-names';
import { getMetaPrimaryKey, getModifiedInput } from './modified-input';
import { answerDirectionQuestion, answerQuestion } from './question-keys';

export type KeyboardParts = Pick<
  WorldView,
  | 'core'
  | 'cameras'
  | 'publisher'
  | 'tileUpdateQueue'
  | 'tileRenderer'
  | 'entityBillboards'
  | 'sender'
  | 'commands'
  | 'gameKeys'
  | 'keyboard'
  | 'commandPrompt'
  | 'question'
  | 'infoWindow'
  | 'textRequest'
  | 'inventory'
  | 'positionInput'
  | 'directionQuestion'
  | 'gameOver'
>;

/** Acts on a key and answers true, or leaves it to the rules after it. */
export type KeyRule = (view: KeyboardParts, event: KeyboardEvent) => boolean;

/** Who gets a key. The first rule that takes it decides. */
export const KEY_RULES: readonly KeyRule[] = [
  ignoreWhileBlocked,
  showEndOfGame,
  leaveToControls,
  typeCommandName,
  ignoreHeldKey,
  holdAltOrMeta,
  cancel,
  closeWindowOrClickOwnCell,
  navigateDialog,
  leaveToDialogs,
  beginCommandName,
  readInfoWindow,
  pickPosition,
  toggleMessageWindow,
  sendWithModifier,
  toggleInventory,
  ignoreKeysWithoutMeaning,
  answerDirectionQuestion,
  answerQuestion,
  rest,
  moveAsSeen,
  moveByNumpad,
  moveByNavigationKey,
  sendPlainKey,
];

// --- the interface comes first

function ignoreWhileBlocked({ publisher }: KeyboardParts, event: KeyboardEvent): boolean {
  return publisher.isUiInputBlocked() && suppress(event);
}

function showEndOfGame({ gameOver }: KeyboardParts, event: KeyboardEvent): boolean {
  if (!gameOver.shouldReleaseDeferredGameOverUiFromKeyDown(event)) return false;
  // Who died while running has not seen it yet.
  if (!event.repeat) gameOver.releaseDeferredGameOverUiReveal();
  return suppress(event);
}

/** A field takes every key, and a button those that press or leave it. While the game asks, buttons are answers. */
function leaveToControls(view: KeyboardParts, { target, key }: KeyboardEvent): boolean {
  if (document.querySelector('#vrl-client-options-dialog.is-visible')) return true;
  if (!(target instanceof Element)) return false;
  if (isEditableModalKeyboardTarget(target)) return true;
  if (view.commandPrompt.metaCommandModeActive) return false;
  if (target.matches('button'))
    return key === 'Tab' || (!isPromptOpen(view) && [...SPACE_KEYS, 'Enter'].includes(key));
  return target.matches('input') && (key === 'Tab' || !isPromptOpen(view));
}

function typeCommandName({ commandPrompt }: KeyboardParts, event: KeyboardEvent): boolean {
  return commandPrompt.handleMetaCommandKeyDown(event);
}

/**
 * A key that is still down was meant for what was there before the question or window came. Who walks with "y"
 * must not answer with it.
 */
function ignoreHeldKey(view: KeyboardParts, event: KeyboardEvent): boolean {
  if (!event.repeat || !(isPromptOpen(view) || view.infoWindow.isInfoDialogVisible)) return false;
  const mayRepeat =
    getModalNavigationDirection(event) !== null ||
    ['PageUp', 'PageDown', 'Tab', 'Backspace'].includes(event.key);
  return !mayRepeat && suppress(event);
}

function holdAltOrMeta({ keyboard }: KeyboardParts, event: KeyboardEvent): boolean {
  if (event.key !== 'Alt' && event.key !== 'Meta') return false;
  keyboard.altOrMetaHeld = true;
  return suppress(event);
}

function cancel(view: KeyboardParts, event: KeyboardEvent): boolean {
  if (event.key !== 'Escape') return false;
  event.stopPropagation();
  cancelWhatIsOpen(view);
  return suppress(event);
}

function cancelWhatIsOpen(view: KeyboardParts): void {
  const { infoWindow, inventory, positionInput, textRequest } = view;
  if (textRequest.isTextInputActive) textRequest.submitTextInput('');
  else if (positionInput.positionInputModeActive) {
    positionInput.cancelPositionInputMode('keyboard escape');
    hidePrompts(view);
  } else if (inventory.isInventoryDialogVisible) inventory.hideInventoryDialog();
  else if (infoWindow.isInfoDialogVisible) infoWindow.hideInfoMenuDialog();
  else cancelPrompt(view);
}

function cancelPrompt(view: KeyboardParts): void {
  if (isPromptOpen(view)) {
    logAppLine('🔄 Sending Escape to NetHack to cancel active prompt');
    view.sender.sendInput('Escape');
  }
  hidePrompts(view);
  view.core.uiAdapter.setPositionRequest(null);
}

function hidePrompts({ question, directionQuestion }: KeyboardParts): void {
  question.hideQuestion();
  directionQuestion.hideDirectionQuestion();
}

function closeWindowOrClickOwnCell(view: KeyboardParts, event: KeyboardEvent): boolean {
  const { core, infoWindow, inventory, sender } = view;
  if (event.key !== 'Enter') return false;
  // The browser would press the button that gets the focus now, perhaps an answer to the game's next question.
  if (inventory.isInventoryDialogVisible) {
    inventory.hideInventoryDialog();
    return suppress(event);
  }
  if (infoWindow.isInfoDialogVisible) {
    infoWindow.hideInfoMenuDialog();
    return suppress(event);
  }
  const isModified = event.altKey || event.ctrlKey || event.metaKey || event.shiftKey;
  if (core.isFpsMode() || isModified || isGameAsking(view) || isAnyModalVisible()) return false;
  const { x, y } = core.playerPos;
  logClickLookTileDebug(view, 'keyboard-enter', x, y);
  sender.sendMouseInput(x, y, 0);
  return suppress(event);
}

function navigateDialog(view: KeyboardParts, event: KeyboardEvent): boolean {
  // There these keys are directions.
  if (view.directionQuestion.isInDirectionQuestion) return false;
  if (handleModalPageScrollKeyDown(event) || handleModalHomeEndFocusKeyDown(view, event)) return true;
  const isMenuTab = event.key === 'Tab' && view.question.activeQuestionMenuItems.length > 0;
  return isMenuTab && view.question.moveQuestionDialogTabFocus(event.shiftKey) && suppress(event);
}

/** A text request and the interface's own dialogs have keys of their own, and the hero mustn't move behind them. */
function leaveToDialogs(view: KeyboardParts): boolean {
  if (view.textRequest.isTextInputActive) return true;
  const isViewsDialog =
    isGameAsking(view) || view.infoWindow.isInfoDialogVisible || view.inventory.isInventoryDialogVisible;
  return !isViewsDialog && document.querySelector('.vrl-dialog.is-visible') !== null;
}

function beginCommandName(view: KeyboardParts, event: KeyboardEvent): boolean {
  // French keyboards write digits with Shift.
  const isHash = event.key === '#' || (event.shiftKey && event.code === 'Digit3' && !/^\d$/.test(event.key));
  if (!isHash) return false;
  if (view.core.useNativeExtendedCommandMenu) return !isPromptOpen(view) && sendCommand(view, event, '#');
  if (isGameAsking(view)) return false;
  closeWindows(view);
  view.commandPrompt.startMetaCommandMode();
  return suppress(event);
}

function readInfoWindow({ gameKeys, infoWindow }: KeyboardParts, event: KeyboardEvent): boolean {
  if (!infoWindow.isInfoDialogVisible) return false;
  if (isSpaceDismissKey(event)) {
    infoWindow.hideInfoMenuDialog();
    return suppress(event);
  }
  return isMovementKey(event, gameKeys.numberPadModeEnabled) && suppress(event);
}

function pickPosition(view: KeyboardParts, event: KeyboardEvent): boolean {
  const { positionInput } = view;
  if (!positionInput.positionInputModeActive || isPromptOpen(view)) return false;
  const input = positionInput.resolveKey(event);
  if (input !== null) return send(view, event, input);
  if (!isGameKey(event.key)) return true;
  positionInput.cancelPositionInputMode();
  return suppress(event);
}

// --- commands

function toggleMessageWindow({ infoWindow }: KeyboardParts, event: KeyboardEvent): boolean {
  if (!event.ctrlKey || event.altKey || event.metaKey || getMetaPrimaryKey(event) !== 'm') return false;
  infoWindow.toggleInfoMenuDialog();
  return suppress(event);
}

/** A question takes plain keys alone. Its dialog would stay open if the game took the key as an answer. */
function sendWithModifier(view: KeyboardParts, event: KeyboardEvent): boolean {
  const input = getModifiedInput(event, view.keyboard.altOrMetaHeld);
  return input !== null && (isPromptOpen(view) || sendCommand(view, event, input));
}

function toggleInventory(view: KeyboardParts, event: KeyboardEvent): boolean {
  const { inventory, gameKeys } = view;
  if (isPromptOpen(view)) return false;
  if (event.key === 'i' || event.key === 'I') {
    inventory.toggleInventoryDialogState();
    return suppress(event);
  }
  if (!inventory.isInventoryDialogVisible) return false;
  return isMovementKey(event, gameKeys.numberPadModeEnabled) && suppress(event);
}

function ignoreKeysWithoutMeaning(_view: KeyboardParts, { key }: KeyboardEvent): boolean {
  if (isGameKey(key)) return false;
  logAppLine(`🚫 Filtering out modifier key: ${key}`);
  return true;
}

function rest(view: KeyboardParts, event: KeyboardEvent): boolean {
  const isRestKey = REST_KEYS.includes(event.key) || ['NumpadDecimal', 'Space'].includes(event.code);
  return isRestKey && event.key !== '>' && sendCommand(view, event, '.');
}

function moveAsSeen(view: KeyboardParts, event: KeyboardEvent): boolean {
  const input = view.keyboard.tryResolveCameraRelativeGameplayMovementInput(event);
  return input !== null && send(view, event, input);
}

function moveByNumpad(view: KeyboardParts, event: KeyboardEvent): boolean {
  if (!isNumpadDigit(event)) return false;
  const { numberPadModeEnabled } = view.gameKeys;
  const input = numberPadModeEnabled ? event.code : mapNumpadDigitToDirectionKey(event.key, false);
  return input !== null && send(view, event, input);
}

function moveByNavigationKey(view: KeyboardParts, { key }: KeyboardEvent): boolean {
  const input = mapDirectionalKeyFromNavigationInput(key, view.gameKeys.numberPadModeEnabled);
  if (input !== null) view.sender.sendInput(input);
  return input !== null;
}

function sendPlainKey(view: KeyboardParts, { key }: KeyboardEvent): boolean {
  closeWindows(view);
  if (key === 't' || key === 'f') view.inventory.armPendingThrownWeaponDirectionSound();
  else view.inventory.clearPendingThrownWeaponDirectionSound();
  view.sender.sendInput(key);
  return true;
}

// --- shared by the rules

/** Keeps the browser from acting on the key as well. */
function suppress(event: KeyboardEvent): true {
  event.preventDefault();
  return true;
}

/** A game that waits for its window to be closed would take the command for the key that closes it. */
function sendCommand(view: KeyboardParts, event: KeyboardEvent, input: string): true {
  closeWindows(view);
  return send(view, event, input);
}

function closeWindows({ infoWindow, inventory }: KeyboardParts): void {
  if (infoWindow.isInfoDialogVisible) infoWindow.hideInfoMenuDialog();
  if (inventory.isInventoryDialogVisible) inventory.hideInventoryDialog();
}

function send({ sender }: KeyboardParts, event: KeyboardEvent, input: string): true {
  sender.sendInput(input);
  return suppress(event);
}

function isMovementKey({ key, code }: KeyboardEvent, numberPadMode: boolean): boolean {
  return isMovementInput(key, numberPadMode) || isMovementInput(code, numberPadMode);
}

function isSpaceDismissKey({ key, code }: KeyboardEvent): boolean {
  return SPACE_KEYS.includes(key) || code === 'Space';
}
