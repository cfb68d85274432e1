import type { RuntimeMenuItem } from '../../protocol';
import { isMultiSelectLootQuestion } from '../../question-texts';
import type { AddMenuMode } from '../game/pointer-contracts';
import { countOrNull, truncatedOrNull } from '../game/runtime-numbers';
import type { CallbackAnswer } from '../input/input-requests';
import type { LocalNetHackSession } from '../local-nethack-session';
import {
  describeGlyphAt,
  getGameHelper,
  getGlyphDescriber,
  UNKNOWN_APPEARANCE,
} from '../map/glyph-description';
import { getNoGlyphValue } from '../map/glyph-kinds';
import { isInventoryWindow } from '../texts/window-ids';
import {
  buildInfoMenuContent,
  chooseMenuQuestion,
  classifyInventoryWindowMenu,
  getAutomaticAccelerator,
  getPrintableAcceleratorCharacter,
  inferQuestionlessInventoryCategories,
  isLegacyMenuAcceleratorRuntime,
  type MenuClassification,
} from './menu-lines';

/** The attribute of a header line. */
const CATEGORY_ATTRIBUTE = 7;

interface MenuLineLooks {
  glyph: unknown;
  glyphChar: string;
  /** Null: the line shows no tile. */
  tileIndex: number | null;
}

/** Collects the lines of a menu, and finds out what it is once the game has closed it. */
export class MenuBuilder {
  /** The lines of the menu being built or last ended. */
  currentMenuItems: RuntimeMenuItem[] = [];
  /** The window whose lines are collected. */
  currentWindow: number | null = null;
  /** The menu's question: the game's, or the one that the host put in its place. */
  currentMenuQuestionText = '';
  lastEndedMenuWindow: number | null = null;
  lastEndedMenuHadQuestion = false;
  lastEndedInventoryMenuKind: MenuClassification['kind'] | null = null;
  /** The hero's inventory as last shown. */
  latestInventoryItems: RuntimeMenuItem[] = [];

  constructor(private readonly session: LocalNetHackSession) {}

  /** The callback `shim_start_menu`. */
  handleStartMenu(window: unknown): number {
    this.currentMenuItems = [];
    this.currentWindow = Number(window);
    this.currentMenuQuestionText = '';
    this.lastEndedMenuWindow = null;
    this.lastEndedMenuHadQuestion = false;
    this.lastEndedInventoryMenuKind = null;
    this.session.prompts.forgetLastQuestion();
    this.session.windows.resetWindowTextBuffer(window);
    this.session.menuSelection.forgetSelection();
    return 0;
  }

  /** For a question that comes with lines of its own: the page answers it with the place of one. */
  offerLines(items: RuntimeMenuItem[]): void {
    this.currentMenuItems = items;
    this.currentMenuQuestionText = '';
  }

  // --- lines

  /** The callback `shim_add_menu`. */
  handleAddMenu(args: readonly unknown[]): number {
    const mode = this.session.memory.getRuntimePointerContract().callbackModes.shim_add_menu;
    const item = this.buildMenuItem(args, mode);
    if (item.window === this.currentWindow && item.text !== '') this.currentMenuItems.push(item);
    this.session.emit({
      type: 'menu_item',
      text: item.text,
      accelerator: item.accelerator,
      groupAccelerator: item.groupAccelerator,
      window: item.window,
      glyph: item.glyph,
      glyphChar: item.glyphChar,
      ...(item.isTileApplicable && { tileIndex: item.tileIndex }),
      isTileApplicable: item.isTileApplicable,
      isCategory: item.isCategory,
      isSelectable: item.isSelectable,
      menuItems: this.currentMenuItems,
    });
    return 0;
  }

  private buildMenuItem(args: readonly unknown[], mode: AddMenuMode): RuntimeMenuItem {
    const { runtimeVersion } = this.session;
    const isCategory = Number(args[5]) === CATEGORY_ATTRIBUTE;
    const identifier = this.readIdentifier(args[2], mode);
    const isSelectable = !isCategory && identifier !== null && identifier !== 0;
    const originalAccelerator = this.readAccelerator(args[3]);
    const originalGroupAccelerator = this.readAccelerator(args[4]);
    const ownKey = getPrintableAcceleratorCharacter(originalAccelerator, runtimeVersion);
    const { glyph, glyphChar, tileIndex } = this.readLooks(args[1], mode);
    const isTileApplicable = !isCategory && tileIndex !== null;
    return {
      text: String(args[mode.menuTextArgIndex] ?? ''),
      accelerator: isSelectable ? ownKey || getAutomaticAccelerator(this.currentMenuItems) : '',
      originalAccelerator,
      groupAccelerator: getPrintableAcceleratorCharacter(originalGroupAccelerator, runtimeVersion),
      originalGroupAccelerator,
      identifier,
      window: Number(args[0]),
      glyph,
      glyphChar,
      ...(isTileApplicable && { tileIndex }),
      isTileApplicable,
      isCategory,
      isSelectable,
      menuIndex: this.currentMenuItems.length,
    };
  }

  private readIdentifier(argument: unknown, mode: AddMenuMode): number | null {
    if (mode.identifierMode === 'pointer_slot') return this.session.memory.readPointerSlotValue(argument);
    return truncatedOrNull(argument === null ? null : Number(argument));
  }

  private readAccelerator(argument: unknown): string | number {
    const isText = typeof argument === 'string';
    if (isText && isLegacyMenuAcceleratorRuntime(this.session.runtimeVersion)) return argument;
    return truncatedOrNull(Number(argument ?? 0)) ?? (isText ? argument : 0);
  }

  private readLooks(argument: unknown, mode: AddMenuMode): MenuLineLooks {
    if (!argument) return { glyph: argument, glyphChar: '', tileIndex: null };
    const isRecord = mode.glyphArgMode === 'glyphinfo_ptr';
    const record = isRecord ? this.session.memory.decodeGlyphInfoPointer(argument) : null;
    if (isRecord && !record) {
      console.log('Could not decode menu glyphinfo pointer for value', argument);
      // An address is no glyph number: the line has none.
      return { glyph: 0, glyphChar: '', tileIndex: null };
    }
    const glyph = record ? record.glyph : countOrNull(Number(argument));
    if (glyph === null) return { glyph: argument, glyphChar: '', tileIndex: null };

    const description = describeGlyphAt(
      getGlyphDescriber(this.session.runtimeVersion),
      glyph,
      0,
      0,
      UNKNOWN_APPEARANCE,
      `Error getting menu glyph info for ${glyph}:`,
    );
    const glyphChar = description.char?.charAt(0) ?? '';
    const isBlank = glyphChar !== '' && glyphChar.trim() === '';
    if (isBlank || glyph === getNoGlyphValue()) return { glyph, glyphChar, tileIndex: null };
    const tileIndex = record?.tileIndex ?? this.lookUpTileIndex(glyph) ?? description.tileIndex;
    return { glyph, glyphChar, tileIndex };
  }

  private lookUpTileIndex(glyph: number): number | null {
    try {
      return countOrNull(getGameHelper('tileIndexForGlyph')?.(glyph));
    } catch (error) {
      console.log(`Error getting menu tile for glyph ${glyph}:`, error);
      return null;
    }
  }

  // --- the whole menu

  /** The callback `shim_end_menu`. The game reads the choice itself afterwards, with `shim_select_menu`. */
  handleEndMenu(window: unknown, prompt: unknown): CallbackAnswer {
    const question = typeof prompt === 'string' ? prompt : '';
    const hasQuestion = question.trim() !== '';
    this.currentMenuQuestionText = question;
    this.lastEndedMenuWindow = Number(window);
    this.lastEndedMenuHadQuestion = hasQuestion;
    this.lastEndedInventoryMenuKind = null;
    if (isInventoryWindow(window)) return this.endInventoryWindowMenu(Number(window), question, hasQuestion);
    if (this.currentMenuItems.length === 0) return 0;
    if (hasQuestion) return this.askUnlessAnswered(question, 'context action (generic menu question)');
    const choices = this.currentMenuItems.filter((item) => !item.isCategory);
    return choices.length > 0 ? this.askMenuQuestion(chooseMenuQuestion(choices)) : 0;
  }

  private endInventoryWindowMenu(window: number, question: string, hasQuestion: boolean): CallbackAnswer {
    const { menuSelection, runtimeVersion } = this.session;
    const menu = classifyInventoryWindowMenu(this.currentMenuItems, question, runtimeVersion);
    if (menu.kind === 'info_menu') {
      this.lastEndedInventoryMenuKind = 'info_menu';
      this.session.emit({ type: 'info_menu', ...buildInfoMenuContent(menu), window });
      return 0;
    }
    if (hasQuestion && menuSelection.tryAutoPickRuntime5TileContextMenuItem(question, this.currentMenuItems))
      return 0;
    this.lastEndedInventoryMenuKind = 'inventory';
    if (hasQuestion) return this.askUnlessAnswered(question, 'context action');

    this.currentMenuItems = inferQuestionlessInventoryCategories(this.currentMenuItems, runtimeVersion);
    this.latestInventoryItems = this.currentMenuItems.map((item) => ({ ...item }));
    const items = this.currentMenuItems.map((item) => ({ ...item }));
    this.session.emit({ type: 'inventory_update', items, window });
    return 0;
  }

  /** An action that the player has started on an item answers the menus that follow. */
  private askUnlessAnswered(question: string, reason: string): CallbackAnswer {
    const { inventoryActions } = this.session;
    if (
      inventoryActions.tryAutoHandlePendingInventoryContextSelection(question, this.currentMenuItems, reason)
    ) {
      return 0;
    }
    return this.askMenuQuestion(question);
  }

  /** Shows the menu and waits until a key wakes the game. */
  askMenuQuestion(question: string): CallbackAnswer {
    const { input, menuSelection } = this.session;
    this.currentMenuQuestionText = question;
    const isMultiPickup = isMultiSelectLootQuestion(question);
    if (isMultiPickup) menuSelection.beginMultiPickup();
    // A menu of several choices stays open until it is confirmed, whatever was typed before.
    if (isMultiPickup || !input.hasQueuedAnswer()) {
      const menuItems = this.currentMenuItems;
      this.session.emit({ type: 'question', text: question, choices: '', default: '', menuItems });
    } else {
      menuSelection.chooseByQueuedKey();
    }
    return input.waitForQuestionInput();
  }

  /** The hero's inventory, shown without a question: the game expects a choice only after an action on an item. */
  isQuestionlessInventory(window: unknown): boolean {
    return (
      isInventoryWindow(window) &&
      this.lastEndedMenuWindow === Number(window) &&
      !this.lastEndedMenuHadQuestion &&
      this.lastEndedInventoryMenuKind === 'inventory' &&
      this.currentMenuItems.some((item) => !item.isCategory)
    );
  }
}
