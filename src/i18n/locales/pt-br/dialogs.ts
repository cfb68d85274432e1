/*
 * Collects the Portuguese text of the individual dialogs into a single lookup object. The wording
 * lives in five sibling modules, grouped by area such as play, options and startup, and this
 * module only joins them. The app strings then include the result as their dialogs branch.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/dialogs';
import {
  directionDialog,
  infoDialog,
  inventoryDialog,
  inventoryDropCountDialog,
  inventoryDropMenuDialog,
  positionPromptDialog,
  questionDialog,
  textInputDialog,
  tileContextMenuDialog,
} from './game-dialogs';
import { gameFailureDialog, unwrittenFilesDialog } from './game-failures';
import { mobileActionsDialog } from './mobile-actions-dialog';
import { clientOptionsDialog, controllerSupportDialog, tilesetManagerDialog } from './option-dialogs';
import {
  debugLogsDialog,
  newGamePromptDialog,
  pauseMenuDialog,
  runtimeStartErrorDialog,
  startupDialog,
  startupUpdateDialog,
} from './start-dialogs';

/**
 * Each key is the import's name without its Dialog ending, so pauseMenuDialog becomes pauseMenu.
 * That mapping is written out by hand: a new dialog needs both an import and an entry here, and
 * two entries with the same shape could be swapped without a type error.
 */
export const dialogs: PartialTree<typeof english.dialogs> = {
  pauseMenu: pauseMenuDialog,
  debugLogs: debugLogsDialog,
  startupUpdate: startupUpdateDialog,
  startup: startupDialog,
  clientOptions: clientOptionsDialog,
  tilesetManager: tilesetManagerDialog,
  textInput: textInputDialog,
  question: questionDialog,
  runtimeStartError: runtimeStartErrorDialog,
  gameFailure: gameFailureDialog,
  unwrittenFiles: unwrittenFilesDialog,
  newGamePrompt: newGamePromptDialog,
  direction: directionDialog,
  info: infoDialog,
  inventory: inventoryDialog,
  inventoryDropMenu: inventoryDropMenuDialog,
  inventoryDropCount: inventoryDropCountDialog,
  mobileActions: mobileActionsDialog,
  positionPrompt: positionPromptDialog,
  tileContextMenu: tileContextMenuDialog,
  controllerSupport: controllerSupportDialog,
};
