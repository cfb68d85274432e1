import { getCommandKey } from '../../../config/directions';
import { GAME_COMMANDS } from '../../../config/game-commands';
import { RUNTIME_INPUT_TOKENS, type RuntimeMenuItem } from '../../../runtime/protocol';
import { logAppLine } from '../../app-logging';
import type { InventoryDialogState, InventoryItem, QuestionMenuItem } from '../../interface/game-ui-state';
import type { WorldView } from '../../world-view';
import { getInputOwner, isReadyForCommand } from '../input-owner';

/** How long the first request for the inventory waits after the game's start, in milliseconds. */
const STARTUP_INVENTORY_REFRESH_DELAY_MS = 1200;
/**
 * How long the game must have waited for a command before it is asked for the inventory, in milliseconds. In
 * the middle of a command it may seem to wait, but then a question follows sooner than this.
 */
const SETTLED_COMMAND_PROMPT_MS = 100;

/** How often it is looked whether the game can be asked, in milliseconds. */
const REFRESH_CHECK_MS = 50;

const GAME_START = 'game-start';
/** Answers to a direction question that mean the hero's own cell. */
export const SELF_DIRECTIONS = ['.', '5', 'Numpad5', 's', 'S'];

/** The command behind each action that the interface offers for an item. The game's "loot" opens only what lies here. */
const INVENTORY_ITEM_ACTION_KEYS = new Map(
  Object.values(GAME_COMMANDS)
    .filter(({ itemAction }) => itemAction === 'key' || itemAction === 'unlisted-key')
    .map(({ id, key }) => [id, key]),
)
  .set('unwield', GAME_COMMANDS.wield.key)
  .set('loot', GAME_COMMANDS.apply.key);

type InventoryParts = Pick<
  WorldView,
  | 'core'
  | 'inputState'
  | 'connection'
  | 'publisher'
  | 'menuTilePreviews'
  | 'numberPad'
  | 'sender'
  | 'infoWindow'
  | 'repeatAction'
>;

/** What the hero carries, as the game last listed it, and what can be done with it. Times are wall clock. */
export class InventoryPanel {
  currentInventory: QuestionMenuItem[] = [];
  /** The dialog opens when the next inventory arrives. */
  private pendingInventoryDialog = false;
  /** The game was asked for the inventory and has not sent it yet. */
  private inventoryRefreshInFlight = false;
  /** Why the game is to be asked for the inventory as soon as that disturbs nothing; null when it isn't. */
  private pendingRefreshReason: string | null = GAME_START;
  private startupRefreshEarliestAtMs = 0;
  /** Runs while the game is to be asked. */
  private refreshCheckTimer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly view: InventoryParts) {}

  // --- what the game sends

  receiveInventory(items: readonly RuntimeMenuItem[]): void {
    this.currentInventory = items.map((item) => ({ ...item }));
    this.inventoryRefreshInFlight = false;
    if (this.pendingStartupInventoryRefresh && items.some(({ isCategory }) => !isCategory)) {
      this.pendingRefreshReason = null;
    }
    if (this.pendingInventoryDialog) this.showInventoryDialog();
    else this.publish();
  }

  buildInventoryDialogState(): InventoryDialogState {
    const { isGameOver, isInventoryDialogVisible } = this.view.inputState;
    return {
      visible: isInventoryDialogVisible,
      items: this.describeItems(this.currentInventory),
      // A dead hero can't do anything with the items.
      contextActionsEnabled: !isGameOver,
    };
  }

  /** As the inventory shows them. */
  describeItems(items: readonly QuestionMenuItem[]): InventoryItem[] {
    return this.view.menuTilePreviews.normalizeMenuItemsForUi(items).map((item) => ({
      ...item,
      className: getInventoryTextClassName(item.text),
    }));
  }

  publish(): void {
    this.view.core.uiAdapter.setInventory(this.buildInventoryDialogState());
  }

  // --- the dialog

  showInventoryDialog(): void {
    this.pendingInventoryDialog = false;
    this.view.inputState.isInventoryDialogVisible = true;
    this.publish();
  }

  hideInventoryDialog(): void {
    this.pendingInventoryDialog = false;
    this.view.inputState.isInventoryDialogVisible = false;
    this.publish();
  }

  toggleInventoryDialogState(): void {
    const { infoWindow, inputState } = this.view;
    if (!isReadyForCommand(inputState)) return;
    infoWindow.hideInfoMenuDialog();
    if (inputState.isInventoryDialogVisible) {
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

  // --- asked for without showing it

  get pendingStartupInventoryRefresh(): boolean {
    return this.pendingRefreshReason === GAME_START;
  }

  /** Several reasons make one request. */
  requestSilentInventoryRefresh(reason: string): void {
    if (this.inventoryRefreshInFlight) return;
    this.pendingRefreshReason ??= reason;
    this.scheduleRefreshCheck();
  }

  postponeStartupInventoryRefresh(): void {
    this.startupRefreshEarliestAtMs = Date.now() + STARTUP_INVENTORY_REFRESH_DELAY_MS;
    this.scheduleRefreshCheck();
  }

  private scheduleRefreshCheck(): void {
    this.refreshCheckTimer ??= setTimeout(() => {
      this.refreshCheckTimer = undefined;
      const { core, connection } = this.view;
      if (core.disposed || connection.hasEnded || this.pendingRefreshReason === null) return;
      if (!this.canRefreshSilently()) {
        this.scheduleRefreshCheck();
        return;
      }
      logAppLine(`Requesting silent inventory refresh (${this.pendingRefreshReason})...`);
      this.pendingRefreshReason = null;
      this.requestInventory();
    }, REFRESH_CHECK_MS);
  }

  /** The request is a key like the player's, so it must neither answer a question nor end a half-typed command. */
  private canRefreshSilently(): boolean {
    const { core, connection, inputState, publisher } = this.view;
    if (publisher.runtimeConnectionState !== 'running' || !core.hasSeenPlayerPosition) return false;
    if (this.inventoryRefreshInFlight || getInputOwner(inputState) !== 'game') return false;
    if (inputState.isGameOver || inputState.isTypingCount) return false;
    const nowMs = Date.now();
    if (this.pendingStartupInventoryRefresh && nowMs < this.startupRefreshEarliestAtMs) return false;
    const awaitsCommandSinceMs = connection.session?.awaitsCommandSinceMs ?? Number.POSITIVE_INFINITY;
    return nowMs - awaitsCommandSinceMs >= SETTLED_COMMAND_PROMPT_MS;
  }

  // --- actions with an item

  runInventoryItemAction(actionId: string, itemLetter: string): void {
    const { numberPad, repeatAction, sender } = this.view;
    const id = actionId.trim().toLowerCase();
    const key = INVENTORY_ITEM_ACTION_KEYS.get(id);
    if (!key || itemLetter.length !== 1 || !this.makeWayForCommand()) return;
    // To wield nothing, the player chooses "-" as the item.
    const selection = `${id === 'unwield' ? '-' : itemLetter}:${id}`;
    sender.sendInputSequence([
      RUNTIME_INPUT_TOKENS.inventoryContextSelectionPrefix + selection,
      getCommandKey(key, numberPad.setting),
    ]);
    if (id !== 'info') repeatAction.queueRepeatDirectionCandidate({ kind: 'inventory_command', value: key });
  }

  /** For actions without a key. */
  runInventoryItemExtendedCommand(name: string, itemLetter: string): void {
    const { core, repeatAction, sender } = this.view;
    const command = name.trim().toLowerCase();
    if (!command || !this.makeWayForCommand()) return;
    sender.sendInput(`${RUNTIME_INPUT_TOKENS.inventoryContextSelectionPrefix}${itemLetter}:${command}`);
    // SLASH'EM has one command for both, and asks which is meant.
    const isNaming = command === 'call' && core.resolveRuntimeVersion() === 'slashem';
    sender.sendInputSequence(['#', ...(isNaming ? 'name' : command), 'Enter']);
    repeatAction.queueRepeatDirectionCandidate({ kind: 'extended', value: command });
  }

  runInventoryItemDropCount(itemLetter: string, count: number): void {
    const { repeatAction, sender } = this.view;
    const wholeCount = Math.trunc(count);
    if (itemLetter.length !== 1 || !(wholeCount >= 1) || !this.makeWayForCommand()) return;
    const { inventoryContextSelectionCountPrefix } = RUNTIME_INPUT_TOKENS;
    const selection = `${inventoryContextSelectionCountPrefix}${itemLetter}:${wholeCount}:drop`;
    sender.sendInputSequence([selection, 'd']);
    repeatAction.queueRepeatDirectionCandidate({ kind: 'inventory_command', value: 'd' });
  }

  /** False while the game asks: it would take the command for its answer, and the item would answer a later question. */
  private makeWayForCommand(): boolean {
    const { connection, infoWindow, inputState, repeatAction } = this.view;
    if (!connection.session || !isReadyForCommand(inputState)) return false;
    infoWindow.hideInfoMenuDialog();
    repeatAction.clearRepeatableAction();
    this.hideInventoryDialog();
    return true;
  }
}

function getInventoryTextClassName(text: string): string {
  if (/\bblessed\b/.test(text)) return 'vrl-inventory-text blessed-text';
  return /\bcursed\b/.test(text) ? 'vrl-inventory-text cursed-text' : 'vrl-inventory-text';
}
