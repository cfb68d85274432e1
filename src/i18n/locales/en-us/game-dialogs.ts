/*
 * Holds the English wording of the dialogs that open during play: text entry, questions,
 * directions, information, inventory, dropping, choosing a position and the menu of a tile. Each
 * dialog has its own exported object, so its texts can change without touching another dialog.
 * Several hints name concrete keys such as ESC, ENTER or Ctrl+M; they only describe the handling
 * and do not set it up, so they must be kept in step with the key handlers. Functions fill in page
 * numbers, levels, points and amounts that the caller has already worked out.
 */
import { unshownTexts } from './unshown-texts';

export const textInputDialog = {
  cancelLabel: 'Cancel text input',
  placeholder: 'Enter text',
  ok: 'OK',
  space: 'Space',
  erase: 'Erase',
};

/**
 * Both spreads, here and in choices, come before the written entries, so the entries below win
 * when a key occurs twice. The choices object is spread on its own because an object spread is
 * shallow: a choices key from unshownTexts.question would be replaced as a whole, not merged.
 */
export const questionDialog = {
  ...unshownTexts.question,
  cancelPrompt: 'Cancel prompt',
  selectAll: 'Select All',
  deselectAll: 'Deselect All',
  amountLabel: 'Amount',
  decreaseAmount: 'Decrease amount by one',
  increaseAmount: 'Increase amount by one',
  // Shows the page number as given, so a caller that counts from zero has to add one first: 2 and
  // 5 give "Page 2 / 5".
  page: (page: number, count: number) => `Page ${page} / ${count}`,
  pageHintMultiple: 'Use < and > to change pages. Press ESC to cancel',
  pageHintSingle: 'Press ESC to cancel',
  choices: {
    ...unshownTexts.questionChoices,
    leftRingFinger: 'Left ring-finger',
    rightRingFinger: 'Right ring-finger',
    here: 'Here',
    onGround: 'On ground',
    allInventory: 'All inventory',
    gold: 'Gold',
    bareHands: 'Bare hands',
    nothing: 'Nothing',
  },
};

/**
 * The signs in front of Up and Down are the keys NetHack uses for stairs, the same ones that
 * directionHelp tells the player to press.
 */
export const directionDialog = {
  question: 'In what direction?',
  cancelLabel: 'Cancel direction prompt',
  up: '< Up',
  self: 'Self',
  down: '> Down',
  wheel: 'Turn the mouse wheel to choose one of these:',
};

/**
 * Two closing hints exist because only closeHint promises that Ctrl+M brings the window back;
 * closeForGoodHint fits a window that cannot be reopened that way.
 */
export const infoDialog = {
  closeCharacter: 'Close character window',
  closeInformation: 'Close information window',
  characterTitle: 'Character',
  experienceProgress: 'Experience Progress',
  levelLabel: (level: number) => `Level ${level}`,
  // Leaves out threshold and remainder, since no further level exists to count towards.
  xpAtMaxLevel: (points: string) => `XP ${points} (max level reached)`,
  // All three values are strings, so rounding and digit grouping happen before the call, and
  // nothing here checks that they add up. With "120", "160" and "40" the result is "XP 120 / 160 •
  // 40 to next level". Swapped arguments would still compile, because the types are the same.
  xpToNextLevel: (points: string, threshold: string, needed: string) =>
    `XP ${points} / ${threshold} • ${needed} to next level`,
  vitals: 'Vitals',
  characteristics: 'Characteristics',
  currentLimit: 'Current / Limit',
  armorClass: 'Armor Class',
  currentStatus: 'Current Status',
  noActiveStatus: 'No active status.',
  currentAttributes: 'Current Attributes',
  noTemporaryAttributes: 'No temporary attribute effects.',
  characterActions: 'Character Actions',
  inventory: 'Inventory',
  inventoryDetail: 'Open carried items',
  closeHint: 'Press SPACE, ENTER, or ESC to close. Press Ctrl+M to reopen.',
  closeForGoodHint: 'Press SPACE, ENTER, or ESC to close.',
  infoTitleFallback: 'NetHack Information',
  noDetails: '(No details)',
};

/**
 * The two closing hints differ in whether selecting an item opens further commands; both name the
 * same closing keys, so a changed key has to be edited twice.
 */
export const inventoryDialog = {
  closeLabel: 'Close inventory',
  title: 'INVENTORY',
  empty: 'Your inventory is empty.',
  unknownItem: 'Unknown item',
  closeHint: "Press ENTER, ESC, or 'i' to close.",
  closeHintWithContext: "Select an item to open contextual commands. Press ENTER, ESC, or 'i' to close",
};

export const inventoryDropMenuDialog = {
  title: 'Drop',
  dropType: 'Drop Type',
  dropAmount: 'Drop Amount',
  dropSpecificAmount: 'Drop a specific amount',
  onlyStackedItems: 'Only available for stacked items',
};

export const inventoryDropCountDialog = {
  title: 'Drop how many from this stack?',
  // The lower bound 1 is part of the sentence and only the upper bound varies: a stack of 7 gives
  // "Choose an amount from 1 to 7."
  chooseAmount: (largest: number) => `Choose an amount from 1 to ${largest}.`,
  ariaLabel: 'Drop amount',
  setMinimum: 'Set drop amount to minimum',
  decrease: 'Decrease drop amount by one',
  increase: 'Increase drop amount by one',
  setMaximum: 'Set drop amount to maximum',
};

/**
 * The hints differ by input device and by purpose. The ordinary desktop and mobile texts describe
 * a second click or tap on the selected tile as the confirmation, while travelDesktopHint
 * describes a single click on the destination, so exchanging them would teach the wrong gesture.
 */
export const positionPromptDialog = {
  closeLabel: 'Close position prompt',
  desktopHint:
    'Use movement input or click a tile to move the selection. Click the selected tile again or press Enter to confirm.',
  mobileHint:
    'Use movement input or tap a tile to move the selection. Tap the selected tile again or press Enter to confirm.',
  controllerHint: 'Move the selection with the D-pad or the left stick.',
  travelDesktopHint:
    'Click the place where you want to go, or move the selection with movement input and press Enter.',
  travelMobileHint: 'Swipe to move the selection, then tap to go there.',
  firstPersonHint:
    'Use movement input or the mouse wheel to move the selection. Click or press Enter to confirm.',
};

/**
 * The signs in brackets after Ascend and Descend are the NetHack keys for the same commands.
 */
export const tileContextMenuDialog = {
  goHere: 'Go Here',
  run: 'Run',
  attack: 'Attack',
  force: 'Force',
  fire: 'Fire',
  close: 'Close',
  ascend: 'Ascend (<)',
  descend: 'Descend (>)',
};
