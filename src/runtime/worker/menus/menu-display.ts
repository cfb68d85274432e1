import type { RuntimeMenuItem } from '../../protocol';
import type { GameHost } from '../game/game-host';
import { getRuntimeWindowId } from '../game/window-ids';
import { isAboutItem, readAwaitedAnswer } from '../input/awaited-input';
import type { CellLook } from '../input/cell-look';
import type { CallbackAnswer } from '../input/input-requests';
import type { AskedQuestion } from '../state/asked-question';
import type { ShownMenu } from '../state/shown-menu';
import type { ChosenItem, MenuAnswer } from './chosen-item';
import { buildMenuPage, inferQuestionlessInventoryCategories } from './menu-lines';
import type { MenuSelection } from './menu-selection';
import { resolveRuntime5TileContextAutoPickMenuItem } from './tile-context-menu';

const PICK_ONE = 1;
const PICK_ANY = 2;

/** For a menu that the game shows without a word. */
const NEUTRAL_QUESTION = 'Please select an option:';

interface MenuDisplayParts {
  host: GameHost;
  menus: ShownMenu;
  question: Pick<AskedQuestion, 'itemQuestion'>;
  cellLook: Pick<CellLook, 'answerMenu' | 'forgetClickMenu' | 'isClickMenuExpected'>;
  chosenItem: ChosenItem;
  menuSelection: MenuSelection;
}

/** Shows a menu once the game has told how many of its lines may be chosen. */
export class MenuDisplay {
  constructor(private readonly parts: MenuDisplayParts) {}

  /** The callback `shim_select_menu`: the number of chosen lines, or -1. */
  handleSelectMenu(window: unknown, how: unknown, menuListPtrPtr: unknown): CallbackAnswer {
    const { menus, menuSelection } = this.parts;
    menuSelection.begin(menuListPtrPtr);
    const picks = Number(how);
    const canChoose = menus.currentMenuItems.some(({ isSelectable }) => isSelectable);
    // The newest build lets the player choose in the inventory, which the page does in its own way.
    if (canChoose && this.isInventory()) this.showInventory();
    else if (canChoose && (picks === PICK_ONE || picks === PICK_ANY)) return this.choose(picks === PICK_ANY);
    else this.showPage(Number(window));
    return menuSelection.finish();
  }

  /** The list of all that the hero carries has no title, as have lists of a part of it. */
  private isInventory(): boolean {
    const { currentMenuQuestionText, isInventoryRequested } = this.parts.menus;
    const isWanted = isInventoryRequested || readAwaitedAnswer() === 'report';
    return isWanted && currentMenuQuestionText.trim() === '';
  }

  // --- lists to look at

  /** The game waits for the next command. It doesn't list an empty inventory. */
  reportMissingInventory(): void {
    if (this.parts.menus.isInventoryRequested) this.reportInventory([]);
  }

  private showInventory(): void {
    const { menus } = this.parts;
    menus.currentMenuItems = inferQuestionlessInventoryCategories(menus.currentMenuItems);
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

  private choose(takesSeveral: boolean): CallbackAnswer {
    const { cellLook, chosenItem, menus, menuSelection } = this.parts;
    const lines = menus.currentMenuItems;
    const answer =
      this.findActionOfClick() ??
      cellLook.answerMenu(lines) ??
      chosenItem.answerMenu(lines, isAboutItem(readAwaitedAnswer()));
    if (answer) return menuSelection.answer(answer);
    if (menus.currentMenuQuestionText.trim() === '') this.completeQuestion();
    return menuSelection.ask(takesSeveral);
  }

  /** Where the game gives none, the menu follows its question for an item, or begins with a title. */
  private completeQuestion(): void {
    const { menus, question } = this.parts;
    const [first, ...others] = menus.currentMenuItems;
    const isTitle = !first.isCategory && !first.isSelectable;
    if (question.itemQuestion !== '') menus.setQuestion(question.itemQuestion);
    else if (isTitle) menus.setQuestion(first.text, others);
    else menus.setQuestion(NEUTRAL_QUESTION);
  }

  /** "5.0" answers a click on the map with a menu of actions. The host picks one without asking. */
  private findActionOfClick(): MenuAnswer | null {
    const { cellLook, host, chosenItem, menus } = this.parts;
    const isAsked = menus.currentMenuQuestionText.toLowerCase().includes('what do you want to do');
    if (host.runtimeVersion !== '5.0' || !isAsked || !cellLook.isClickMenuExpected) return null;
    const line = chosenItem.isPending
      ? null
      : resolveRuntime5TileContextAutoPickMenuItem(menus.currentMenuItems);
    if (!line?.identifier) return null;
    cellLook.forgetClickMenu();
    return { identifier: line.identifier };
  }
}
