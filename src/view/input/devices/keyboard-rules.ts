import { RUNTIME_INPUT_TOKENS } from '../../../runtime/protocol';
import { logAppLine } from '../../app-logging';
import type { WorldView } from '../../world-view';
import { logClickLookTileDebug, type TracedParts } from '../commands/click-look-trace';
import { isMovementInput, isNumpadDigit } from '../commands/movement-keys';
import { isEditableModalKeyboardTarget } from '../dialogs/dialog-elements';
import { handleModalHomeEndFocusKeyDown, handleModalPageScrollKeyDown } from '../dialogs/dialog-keyboard';
import { getModalNavigationDirection } from '../dialogs/navigation-keys';
import { getAwaitedInput, type InputOwner } from '../input-owner';
import { type ClosingParts, closeTopmost, closeWindows } from '../prompts/closing';
import { getBearings, getPressedDirection, getPressedMove } from './camera-relative-direction';
import { actInFirstPerson } from './first-person-keys';
import { INTERFACE_KEYS } from './interface-keys';
import { isGameKey, REST_KEYS, SPACE_KEYS } from './key-names';
import { getMetaPrimaryKey, getModifiedInput, isAltOrMeta, isDeveloperShortcut } from './modified-input';
import { answerDirectionQuestion, answerQuestion, answerWithModifier } from './question-keys';

export type KeyboardParts = ClosingParts &
  TracedParts &
  Pick<
    WorldView,
    | 'typeAhead'
    | 'cameras'
    | 'frameRateOverlay'
    | 'numberPad'
    | 'keyboard'
    | 'fpsAim'
    | 'commandPrompt'
    | 'gameOver'
    | 'heldWeaponEditor'
  >;

/** Acts on a key and answers true, or leaves it to the rules after it. */
export type KeyRule = (view: KeyboardParts, event: KeyboardEvent) => boolean;

const FIRST: readonly KeyRule[] = [showEndOfGame, toggleFrameRate, toggleWeaponEditor, leaveToField];
const UNASKED: readonly KeyRule[] = [leaveToControl, ignoreAltOrMeta, closeWithEscape];
/** For questions. Keys answer them directly, so none is left to the focused button. */
const ASKED: readonly KeyRule[] = [ignoreHeldKey, leaveTab, ignoreAltOrMeta, closeWithEscape];

/** What the keys do for whoever has the input. The first rule that takes a key decides. */
export const KEY_RULES: Readonly<Record<InputOwner, readonly KeyRule[]>> = {
  blocked: [suppress],
  interface: [...FIRST, leaveToControl, ignoreAltOrMeta, ignoreEscape, navigateDialog, leave],
  'command-name': [...FIRST, typeCommandName],
  // A window and the inventory leave other keys to what lies below.
  window: [
    ...FIRST,
    ignoreHeldKey,
    ...UNASKED,
    closeWithEnter,
    closeWithSpace,
    navigateDialog,
    toggleMessageWindow,
    ignoreOverGame,
  ],
  inventory: [...FIRST, ignoreHeldKey, ...UNASKED, closeWithEnter, navigateDialog],
  text: [...FIRST, ...ASKED, navigateDialog, leave],
  direction: [
    ...FIRST,
    ...ASKED,
    toggleMessageWindow,
    leaveModifiedKey,
    ignoreKeysWithoutMeaning,
    answerDirectionQuestion,
  ],
  question: [
    ...FIRST,
    ...ASKED,
    navigateDialog,
    navigateMenu,
    toggleMessageWindow,
    answerWithModifier,
    leaveModifiedKey,
    ignoreKeysWithoutMeaning,
    answerQuestion,
  ],
  position: [...FIRST, ...UNASKED, openCommandMenu, pickPosition],
  'tile-menu': [...FIRST, closeWithEscape, leaveTileMenu],
  game: [
    ...FIRST,
    ...UNASKED,
    typeCount,
    clickOwnCell,
    openCommandMenu,
    beginCommandName,
    toggleMessageWindow,
    sendWithModifier,
    toggleInventory,
    actInFirstPerson,
    stayUnderInventory,
    ignoreKeysWithoutMeaning,
    rest,
    move,
    pressNumpadCentre,
    sendPlainKey,
  ],
};

// --- what the page gets

/** Keeps the browser from acting on the key as well. */
function suppress(_view: KeyboardParts, event: KeyboardEvent): true {
  event.preventDefault();
  return true;
}

function leave(): true {
  return true;
}

function leaveToField(_view: KeyboardParts, { target }: KeyboardEvent): boolean {
  return isEditableModalKeyboardTarget(target);
}

/** A button gets the keys that press or leave it. */
function leaveToControl(_view: KeyboardParts, { target, key }: KeyboardEvent): boolean {
  if (!(target instanceof Element)) return false;
  return (
    target.matches('input') || (target.matches('button') && ['Tab', 'Enter', ...SPACE_KEYS].includes(key))
  );
}

function leaveTab(_view: KeyboardParts, { target, key }: KeyboardEvent): boolean {
  return key === 'Tab' && target instanceof Element && target.matches('button, input');
}

/**
 * The browser may have them, to copy a text. But Control with most letters is a command of the game: typed a moment too
 * late, it would mark, print or reload the page.
 */
function leaveModifiedKey({ keyboard }: KeyboardParts, event: KeyboardEvent): boolean {
  const input = getModifiedInput(event, keyboard.altOrMetaHeld);
  const isCommand = event.ctrlKey && !event.shiftKey && getMetaPrimaryKey(event) !== 'c';
  if (input !== null && isCommand) event.preventDefault();
  return input !== null;
}

/** The interface has already used Escape if it wanted to, so nobody else gets it. */
function ignoreEscape(view: KeyboardParts, event: KeyboardEvent): boolean {
  return event.key === 'Escape' && suppress(view, event);
}

function ignoreKeysWithoutMeaning(_view: KeyboardParts, { key }: KeyboardEvent): boolean {
  if (isGameKey(key)) return false;
  logAppLine(`🚫 Filtering out modifier key: ${key}`);
  return true;
}

// --- dialogs

function showEndOfGame(view: KeyboardParts, event: KeyboardEvent): boolean {
  const { gameOver } = view;
  if (!gameOver.shouldReleaseDeferredGameOverUiFromKeyDown(event)) return false;
  // A held key may still be the one that led to the death, which the player has not seen yet.
  if (!event.repeat) gameOver.releaseDeferredGameOverUiReveal();
  return suppress(view, event);
}

function toggleFrameRate(view: KeyboardParts, event: KeyboardEvent): boolean {
  if (!isDeveloperShortcut(event, INTERFACE_KEYS.frameRate.key)) return false;
  if (!event.repeat) view.frameRateOverlay.toggle();
  return suppress(view, event);
}

function toggleWeaponEditor(view: KeyboardParts, event: KeyboardEvent): boolean {
  if (!isDeveloperShortcut(event, 'a')) return false;
  if (!event.repeat) view.heldWeaponEditor.toggle();
  return suppress(view, event);
}

/**
 * Ignores a key that has been held since before the question or window opened: a player who walks with "y"
 * must not answer yes with it.
 */
function ignoreHeldKey(view: KeyboardParts, event: KeyboardEvent): boolean {
  if (!event.repeat) return false;
  const mayRepeat =
    getModalNavigationDirection(event) !== null ||
    ['PageUp', 'PageDown', 'Tab', 'Backspace'].includes(event.key);
  return !mayRepeat && suppress(view, event);
}

function closeWithEscape(view: KeyboardParts, event: KeyboardEvent): boolean {
  return event.key === INTERFACE_KEYS.close.key && close(view, event);
}

function closeWithEnter(view: KeyboardParts, event: KeyboardEvent): boolean {
  return event.key === 'Enter' && close(view, event);
}

function closeWithSpace(view: KeyboardParts, event: KeyboardEvent): boolean {
  return (SPACE_KEYS.includes(event.key) || event.code === 'Space') && close(view, event);
}

/** Keeps the key from the browser, which would also press the button that gets the focus next. */
function close(view: KeyboardParts, event: KeyboardEvent): true {
  closeTopmost(view);
  return suppress(view, event);
}

/**
 * No other key gets past the window: the rest of what somebody types would be commands. What the game asks under it
 * is still answered.
 */
function ignoreOverGame(view: KeyboardParts, event: KeyboardEvent): boolean {
  const awaited = getAwaitedInput(view.inputState);
  return isGameKey(event.key) && (awaited === 'game' || awaited === 'position') && suppress(view, event);
}

/** The menu's buttons have taken the keys that choose one of them. The others are commands. */
function leaveTileMenu(view: KeyboardParts, event: KeyboardEvent): false {
  if (isGameKey(event.key) && !leaveToControl(view, event)) view.tileContextMenu.closeAnyTileContextMenu();
  return false;
}

function navigateDialog(view: KeyboardParts, event: KeyboardEvent): boolean {
  return handleModalPageScrollKeyDown(event) || handleModalHomeEndFocusKeyDown(view, event);
}

function navigateMenu(view: KeyboardParts, event: KeyboardEvent): boolean {
  if (event.key !== 'Tab' || view.question.activeQuestionMenuItems.length === 0) return false;
  return view.question.moveQuestionDialogTabFocus(event.shiftKey) && suppress(view, event);
}

function typeCommandName(view: KeyboardParts, event: KeyboardEvent): boolean {
  if (view.commandPrompt.confirmBeforeKey(event.key)) view.typeAhead.repeatKey(event);
  else view.commandPrompt.handleKey(event.key);
  return suppress(view, event);
}

function pickPosition(view: KeyboardParts, event: KeyboardEvent): boolean {
  const input = view.positionInput.resolveKey(event);
  if (input !== null) return sendCommand(view, event, input);
  if (isGameKey(event.key)) event.preventDefault();
  return true;
}

function toggleMessageWindow(view: KeyboardParts, event: KeyboardEvent): boolean {
  const isModified = event.ctrlKey && !event.altKey && !event.metaKey;
  if (!isModified || getMetaPrimaryKey(event) !== INTERFACE_KEYS.lastMessage.key) return false;
  view.infoWindow.toggleInfoMenuDialog();
  return suppress(view, event);
}

/** While digits are directions, the game has a second key for it. */
function toggleInventory(view: KeyboardParts, event: KeyboardEvent): boolean {
  const isSecondKey = event.key === '0' && view.numberPad.numberPadModeEnabled;
  if (event.key !== INTERFACE_KEYS.inventory.key && !isSecondKey) return false;
  view.inventory.toggleInventoryDialogState();
  return suppress(view, event);
}

function stayUnderInventory(view: KeyboardParts, event: KeyboardEvent): boolean {
  const { inputState, numberPad } = view;
  const isMovement = [event.key, event.code].some((input) => isMovementInput(input, numberPad.setting));
  return inputState.isInventoryDialogVisible && isMovement && suppress(view, event);
}

// --- commands

function ignoreAltOrMeta(view: KeyboardParts, event: KeyboardEvent): boolean {
  return isAltOrMeta(event) && suppress(view, event);
}

/** Its digits are no directions. */
function typeCount(view: KeyboardParts, event: KeyboardEvent): boolean {
  return view.inputState.isTypingCount && /^\d$/.test(event.key) && sendCommand(view, event, event.key);
}

function clickOwnCell(view: KeyboardParts, event: KeyboardEvent): boolean {
  const { core, sender } = view;
  const isModified = event.altKey || event.ctrlKey || event.metaKey || event.shiftKey;
  if (event.key !== 'Enter' || core.isFpsMode() || isModified) return false;
  const { x, y } = core.playerPos;
  logClickLookTileDebug(view, 'keyboard-enter', x, y);
  sender.sendMouseInput(x, y, 0);
  return suppress(view, event);
}

function openCommandMenu(view: KeyboardParts, event: KeyboardEvent): boolean {
  return view.core.useNativeExtendedCommandMenu && isHashKey(event) && sendCommand(view, event, '#');
}

function beginCommandName(view: KeyboardParts, event: KeyboardEvent): boolean {
  if (!isHashKey(event)) return false;
  closeWindows(view);
  view.commandPrompt.startMetaCommandMode();
  return suppress(view, event);
}

/** Also finds "#" by its place, except on French keyboards, which write digits with Shift. */
function isHashKey({ key, code, shiftKey }: KeyboardEvent): boolean {
  return key === INTERFACE_KEYS.commandName.key || (shiftKey && code === 'Digit3' && !/^\d$/.test(key));
}

function sendWithModifier(view: KeyboardParts, event: KeyboardEvent): boolean {
  const input = getModifiedInput(event, view.keyboard.altOrMetaHeld);
  return input !== null && sendCommand(view, event, turnRun(view, input));
}

/** With Control a letter runs, and with Alt a digit, where these are directions. */
function turnRun(view: KeyboardParts, input: string): string {
  const { ctrlInputPrefix, metaInputPrefix } = RUNTIME_INPUT_TOKENS;
  const prefix = view.numberPad.numberPadModeEnabled ? metaInputPrefix : ctrlInputPrefix;
  const key = input.startsWith(prefix) ? input.slice(prefix.length) : '';
  const direction = getPressedDirection({ key, code: '' }, getBearings(view));
  return direction ? prefix + direction : input;
}

function rest(view: KeyboardParts, event: KeyboardEvent): boolean {
  const isRestKey = REST_KEYS.includes(event.key) || ['NumpadDecimal', 'Space'].includes(event.code);
  return isRestKey && event.key !== '>' && sendCommand(view, event, '.');
}

function move(view: KeyboardParts, event: KeyboardEvent): boolean {
  const bearings = getBearings(view);
  const direction = getPressedMove(event, bearings);
  if (direction === null) return false;
  const keepsName = bearings.numberPad > 0 && isNumpadDigit(event);
  return send(view, event, keepsName ? `Numpad${direction}` : direction);
}

/** It rests, unless it begins a run. */
function pressNumpadCentre(view: KeyboardParts, event: KeyboardEvent): boolean {
  if (event.code !== 'Numpad5') return false;
  return send(view, event, view.numberPad.numberPadModeEnabled ? event.code : '.');
}

function sendPlainKey(view: KeyboardParts, event: KeyboardEvent): boolean {
  return sendCommand(view, event, event.key);
}

function sendCommand(view: KeyboardParts, event: KeyboardEvent, input: string): true {
  closeWindows(view);
  return send(view, event, input);
}

/** What the game takes, the page doesn't get: in one browser "/" also opens a search. */
function send(view: KeyboardParts, event: KeyboardEvent, input: string): true {
  view.sender.sendInput(input);
  return suppress(view, event);
}
