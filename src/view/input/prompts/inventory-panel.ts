import { GAME_COMMANDS } from '../../../config/game-commands';
import { RUNTIME_INPUT_TOKENS, type RuntimeMenuItem } from '../../../runtime/protocol';
import { logAppLine } from '../../app-logging';
import type { InventoryDialogState, QuestionMenuItem } from '../../interface/game-ui-state';
import type { WorldView } from '../../world-view';
import { shouldPlayDrinkSoundForInventorySelection } from '../commands/drink-selection';
import { isGameAsking } from './open-prompts';

/** A game that has just started is busy showing itself, in milliseconds. */
const STARTUP_INVENTORY_REFRESH_DELAY_MS = 1200;
/** The game may move its cursor in the middle of a command, too. Then a question follows sooner than this. */
const SETTLED_COMMAND_PROMPT_MS = 100;
/** After this long, a direction is no longer the one of a throw, in milliseconds. */
const THROW_DIRECTION_WINDOW_MS = 45_000;

const GAME_START = 'game-start';
const SELF_DIRECTIONS = ['.', '5', 'Numpad5', 's', 'S'];

/** The command behind each action that the interface offers for an item. */
const INVENTORY_ITEM_ACTION_KEYS = new Map(
  Object.values(GAME_COMMANDS)
    .filter(({ itemAction }) => itemAction === 'key' || itemAction === 'unlisted-key')
    .map(({ id, key }) => [id, key]),
).set('unwield', GAME_COMMANDS.wield.key);

type InventoryParts = Pick<
  WorldView,
  | 'core'
  | 'connection'
  | 'publisher'
  | 'sender'
  | 'commands'
  | 'gameKeys'
  | 'commandPrompt'
  | 'question'
  | 'directionQuestion'
  | 'positionInput'
  | 'infoWindow'
  | 'gameOver'
>;

/** What the hero carries, as the game last listed it, and what can be done with it. Times are wall clock. */
export class InventoryPanel {
  currentInventory: QuestionMenuItem[] = [];
  isInventoryDialogVisible = false;
  /** The dialog opens when the next inventory arrives. */
  private pendingInventoryDialog = false;
  /** The game was asked for the inventory and has not sent it yet. */
  private inventoryRefreshInFlight = false;
  /** Why the game is to be asked for the inventory as soon as that disturbs nothing; null when it isn't. */
  private pendingRefreshReason: string | null = GAME_START;
  private startupRefreshEarliestAtMs = 0;
  /** When the player began to throw something whose direction is still to come. */
  private throwBegunAtMs = Number.NEGATIVE_INFINITY;
  /** When something was last thrown at somebody or somewhere. */
  lastThrowAtMs = 0;

  constructor(private readonly view: InventoryParts) {}

  // --- what the game sends

  receiveInventory(items: readonly RuntimeMenuItem[]): void {
    this.currentInventory = items.map((item) => ({ ...item }));
    this.inventoryRefreshInFlight = false;
    if (this.pendingStartupInventoryRefresh && items.some(({ isCategory }) => !isCategory)) {
      this.pendingRefreshReason = null;
    }
    if (this.pendingInventoryDialog) this.showInventoryDialog();
    else if (this.view.gameOver.gameOverState.active) this.view.gameOver.revealInventory();
    this.publish();
  }

  buildInventoryDialogState(): InventoryDialogState {
    return {
      visible: this.isInventoryDialogVisible,
      items: this.currentInventory.map((item) => ({
        ...item,
        className: getInventoryTextClassName(item.text),
      })),
      // The dead do nothing with their belongings.
      contextActionsEnabled: !this.view.gameOver.gameOverState.active,
    };
  }

  publish(): void {
    this.view.core.uiAdapter.setInventory(this.buildInventoryDialogState());
  }

  // --- the dialog

  showInventoryDialog(): void {
    this.pendingInventoryDialog = false;
    this.isInventoryDialogVisible = true;
    this.publish();
  }

  hideInventoryDialog(): void {
    this.pendingInventoryDialog = false;
    this.isInventoryDialogVisible = false;
    this.publish();
  }

  toggleInventoryDialogState(): void {
    if (this.isGameBusyWithPlayer()) return;
    this.view.infoWindow.hideInfoMenuDialog();
    if (this.isInventoryDialogVisible) {
      logAppLine('Closing inventory dialog');
      this.hideInventoryDialog();
      return;
    }
    logAppLine('Requesting current inventory from NetHack...');
    this.requestInventory();
    this.pendingInventoryDialog = true;
  }

  private requestInventory(): void {
    this.inventoryRefreshInFlight = true;
    this.view.sender.sendInput('i');
  }

  private isGameBusyWithPlayer(): boolean {
    return isGameAsking(this.view) || this.view.commandPrompt.metaCommandModeActive;
  }

  // --- asked for without showing it

  get pendingStartupInventoryRefresh(): boolean {
    return this.pendingRefreshReason === GAME_START;
  }

  /** Several reasons make one request. */
  requestSilentInventoryRefresh(reason: string): void {
    if (!this.inventoryRefreshInFlight) this.pendingRefreshReason ??= reason;
  }

  postponeStartupInventoryRefresh(): void {
    this.startupRefreshEarliestAtMs = Date.now() + STARTUP_INVENTORY_REFRESH_DELAY_MS;
  }

  /** Asked every frame. */
  maybeRequestPendingStartupInventoryRefresh(): void {
    if (this.pendingRefreshReason === null || !this.canRefreshSilently()) return;
    logAppLine(`Requesting silent inventory refresh (${this.pendingRefreshReason})...`);
    this.pendingRefreshReason = null;
    this.requestInventory();
  }

  /** The request is a key like the player's, so it must neither answer a question nor end a half-typed command. */
  private canRefreshSilently(): boolean {
    const { core, connection, gameOver, infoWindow, publisher } = this.view;
    if (publisher.runtimeConnectionState !== 'running' || !core.hasSeenPlayerPosition) return false;
    if (this.inventoryRefreshInFlight || this.isInventoryDialogVisible || this.isGameBusyWithPlayer())
      return false;
    if (infoWindow.isInfoDialogVisible || gameOver.gameOverState.active) return false;
    const nowMs = Date.now();
    if (this.pendingStartupInventoryRefresh && nowMs < this.startupRefreshEarliestAtMs) return false;
    const awaitsCommandSinceMs = connection.session?.awaitsCommandSinceMs ?? Number.POSITIVE_INFINITY;
    return nowMs - awaitsCommandSinceMs >= SETTLED_COMMAND_PROMPT_MS;
  }

  // --- actions with an item

  runInventoryItemAction(actionId: string, itemLetter: string): void {
    const id = actionId.trim().toLowerCase();
    const letter = itemLetter.trim();
    if (!this.view.connection.session || !id || letter.length !== 1) return;
    this.closeDialogsForCommand();
    if (id === 'throw') this.armPendingThrownWeaponDirectionSound();
    else this.clearPendingThrownWeaponDirectionSound();
    if (id === 'quaff') this.noteDrink(letter);
    const key = INVENTORY_ITEM_ACTION_KEYS.get(id);
    if (!key) return;
    // To wield nothing, "-" is the item.
    const selection = `${id === 'unwield' ? '-' : letter}:${id}`;
    this.view.sender.sendInputSequence([
      RUNTIME_INPUT_TOKENS.inventoryContextSelectionPrefix + selection,
      key,
    ]);
    if (id !== 'info') this.queueRepeatCandidate(key);
  }

  /** For actions without a key. With a letter, the game's question for the item answers itself. */
  runInventoryItemExtendedCommand(name: string, itemLetter: string | null): void {
    const { commands, sender } = this.view;
    // An item chosen for a command that never comes would answer a later question.
    if (!commands.canExecuteRepeatableGameplayAction()) return;
    if (itemLetter) {
      sender.sendInput(`${RUNTIME_INPUT_TOKENS.inventoryContextSelectionPrefix}${itemLetter}:${name}`);
    }
    commands.runExtendedCommand(name, { forceHashSubmission: true });
  }

  runInventoryItemDropCount(itemLetter: string, count: number): void {
    const letter = itemLetter.trim();
    const wholeCount = Math.trunc(count);
    if (!this.view.connection.session || letter.length !== 1 || !(wholeCount >= 1)) return;
    this.closeDialogsForCommand();
    const selection = `${letter}:${wholeCount}:drop`;
    const { inventoryContextSelectionCountPrefix } = RUNTIME_INPUT_TOKENS;
    this.view.sender.sendInputSequence([inventoryContextSelectionCountPrefix + selection, 'd']);
    this.queueRepeatCandidate('d');
  }

  private closeDialogsForCommand(): void {
    this.view.infoWindow.hideInfoMenuDialog();
    this.view.commands.clearRepeatableAction();
    this.hideInventoryDialog();
  }

  private queueRepeatCandidate(key: string): void {
    this.view.commands.queueRepeatDirectionCandidate({ kind: 'inventory_command', value: key });
  }

  private noteDrink(letter: string): void {
    const item = this.currentInventory.find(
      ({ accelerator, isCategory }) => !isCategory && accelerator === letter,
    );
    const question = 'What do you want to drink?';
    if (shouldPlayDrinkSoundForInventorySelection(question, this.currentInventory, item)) {
      this.view.gameKeys.playDrinkSound();
    }
  }

  // --- throwing

  armPendingThrownWeaponDirectionSound(): void {
    this.throwBegunAtMs = Date.now();
  }

  clearPendingThrownWeaponDirectionSound(): void {
    this.throwBegunAtMs = Number.NEGATIVE_INFINITY;
  }

  /** Notes the moment for the sound to come. */
  maybePlayThrownWeaponSoundForDirectionAnswer(answer: string): void {
    const nowMs = Date.now();
    const isThrow = nowMs - this.throwBegunAtMs <= THROW_DIRECTION_WINDOW_MS;
    this.clearPendingThrownWeaponDirectionSound();
    if (isThrow && !SELF_DIRECTIONS.includes(answer.trim())) this.lastThrowAtMs = nowMs;
  }
}

function getInventoryTextClassName(text: string): string {
  if (/\bblessed\b/.test(text)) return 'vrl-inventory-text blessed-text';
  return /\bcursed\b/.test(text) ? 'vrl-inventory-text cursed-text' : 'vrl-inventory-text';
}
