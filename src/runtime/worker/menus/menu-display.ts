import type { RuntimeMenuItem } from '../../protocol';
import type { GameHost } from '../game/game-host';
import { getRuntimeWindowId } from '../game/window-ids';
import type { CellLook } from '../input/cell-look';
import type { CallbackAnswer } from '../input/input-requests';
import type { AskedQuestion } from '../state/asked-question';
import type { ShownMenu } from '../state/shown-menu';
import type { GameOverSequence } from '../texts/game-over-sequence';
import type { AutomaticChoice, InventoryContextActions } from './inventory-context-actions';
import {
  buildMenuPage,
  chooseMenuQuestion,
  hasChoices,
  inferQuestionlessInventoryCategories,
} from './menu-lines';
import type { MenuSelection } from './menu-selection';
import { resolveRuntime5TileContextAutoPickMenuItem } from './tile-context-menu';

const PICK_ONE = 1;
const PICK_ANY = 2;

interface MenuDisplayParts {
  host: GameHost;
  menus: ShownMenu;
  question: Pick<AskedQuestion, 'itemQuestion'>;
  cellLook: Pick<CellLook, 'forgetClickMenu' | 'isClickMenuInTime'>;
  inventoryActions: InventoryContextActions;
  menuSelection: MenuSelection;
  gameOver: Pick<GameOverSequence, 'pendingGameOverPossessionsInventoryFlow' | 'setPossessionsInventoryFlow'>;
}

/** Shows a menu once the game has told how many of its lines may be chosen. */
export class MenuDisplay {
  constructor(private readonly parts: MenuDisplayParts) {}

  /** The callback `shim_select_menu`: the number of chosen lines, or -1. */
  handleSelectMenu(window: unknown, how: unknown, menuListPtrPtr: unknown): CallbackAnswer {
    const { host, menus, menuSelection } = this.parts;
    menuSelection.begin(menuListPtrPtr);
    const canChoose = hasChoices(menus.currentMenuItems, host.runtimeVersion);
    const isInventory = canChoose && this.isInventory();
    const picks = Number(how);
    const isChoice = canChoose && (picks === PICK_ONE || picks === PICK_ANY);

    if (isInventory) this.showInventory();
    else if (!isChoice) this.showPage(Number(window));
    return isChoice ? this.choose(isInventory, picks === PICK_ANY) : menuSelection.finish();
  }

  /** The list of all that the hero carries has no title, as have lists of a part of it. */
  private isInventory(): boolean {
    const { gameOver, menus } = this.parts;
    if (menus.currentMenuQuestionText.trim() !== '') return false;
    const isInventory = menus.isInventoryRequested || gameOver.pendingGameOverPossessionsInventoryFlow;
    gameOver.setPossessionsInventoryFlow(false);
    return isInventory;
  }

  // --- lists to look at

  /** The game waits for the next command. It doesn't list an empty inventory. */
  reportMissingInventory(): void {
    if (this.parts.menus.isInventoryRequested) this.reportInventory([]);
  }

  private showInventory(): void {
    const { host, menus } = this.parts;
    menus.currentMenuItems = inferQuestionlessInventoryCategories(
      menus.currentMenuItems,
      host.runtimeVersion,
    );
    this.reportInventory(menus.currentMenuItems);
  }

  private reportInventory(items: readonly RuntimeMenuItem[]): void {
    const { host, menus } = this.parts;
    const copyItems = () => items.map((item) => ({ ...item }));
    menus.isInventoryRequested = false;
    menus.latestInventoryItems = copyItems();
    host.emit({ type: 'inventory_update', items: copyItems(), window: getRuntimeWindowId('WIN_INVEN') });
  }

  private showPage(window: number): void {
    const { host, menus } = this.parts;
    const { currentMenuItems: lines, currentMenuQuestionText: question } = menus;
    if (lines.length === 0) return;
    host.emit({ type: 'info_menu', ...buildMenuPage(lines, question), window });
  }

  // --- choices

  private choose(isInventory: boolean, takesSeveral: boolean): CallbackAnswer {
    const { inventoryActions, menuSelection } = this.parts;
    // The newest build lets the player choose in the inventory, which the page does in its own way.
    if (isInventory && !inventoryActions.hasPendingInventoryContextSelection()) return menuSelection.finish();
    const choice = isInventory
      ? inventoryActions.findChoiceInQuestionlessInventory()
      : (this.findActionOfClick() ?? inventoryActions.findAutomaticChoice('context action'));
    if (choice) {
      menuSelection.chooseAutomatically(choice);
      return menuSelection.finish();
    }
    return menuSelection.ask(isInventory ? 'Choose an inventory item:' : this.findQuestion(), takesSeveral);
  }

  /** Where the game gives none, the menu follows its question for an item, or begins with a title. */
  private findQuestion(): string {
    const { menus, question } = this.parts;
    const { currentMenuItems: lines, currentMenuQuestionText: ownQuestion } = menus;
    if (ownQuestion.trim() !== '') return ownQuestion;
    if (question.itemQuestion !== '') return question.itemQuestion;
    const [first] = lines;
    if (first.isCategory || first.isSelectable) return chooseMenuQuestion(lines);
    menus.currentMenuItems = lines.slice(1);
    return first.text;
  }

  /** "5.0" answers a click on the map with a menu of actions. The host picks one without asking. */
  private findActionOfClick(): AutomaticChoice | null {
    const { cellLook, host, inventoryActions, menus } = this.parts;
    const isAsked = menus.currentMenuQuestionText.toLowerCase().includes('what do you want to do');
    if (host.runtimeVersion !== '5.0' || !isAsked || !cellLook.isClickMenuInTime()) return null;
    if (inventoryActions.hasPendingInventoryContextSelection()) return null;
    const line = resolveRuntime5TileContextAutoPickMenuItem(menus.currentMenuItems);
    if (!line) return null;
    cellLook.forgetClickMenu();
    return { line, reason: 'runtime 5.0 tile context menu auto-pick' };
  }
}
