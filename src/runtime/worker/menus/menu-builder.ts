import type { RuntimeMenuItem } from '../../protocol';
import type { GameHost } from '../game/game-host';
import type { GameMemory } from '../game/game-memory';
import type { AddMenuMode } from '../game/pointer-contracts';
import { countOrNull, truncatedOrNull } from '../game/runtime-numbers';
import { isInventoryWindow } from '../game/window-ids';
import type { CellLook } from '../input/cell-look';
import type { CallbackAnswer } from '../input/input-requests';
import {
  describeGlyphAt,
  getGameHelper,
  getGlyphDescriber,
  UNKNOWN_APPEARANCE,
} from '../map/glyph-description';
import { getNoGlyphValue } from '../map/glyph-kinds';
import type { AskedQuestion } from '../state/asked-question';
import type { ShownMenu } from '../state/shown-menu';
import type { WindowText } from '../texts/window-text';
import type { InventoryContextActions } from './inventory-context-actions';
import {
  buildInfoMenuContent,
  chooseMenuQuestion,
  classifyInventoryWindowMenu,
  getAutomaticAccelerator,
  getPrintableAcceleratorCharacter,
  inferQuestionlessInventoryCategories,
  isLegacyMenuAcceleratorRuntime,
} from './menu-lines';
import type { MenuSelection } from './menu-selection';
import { resolveRuntime5TileContextAutoPickMenuItem } from './tile-context-menu';

/** The attribute of a header line. */
const CATEGORY_ATTRIBUTE = 7;

interface MenuLineLooks {
  glyph: unknown;
  glyphChar: string;
  /** Null: the line shows no tile. */
  tileIndex: number | null;
}

interface MenuBuilderParts {
  host: GameHost;
  memory: GameMemory;
  menus: ShownMenu;
  question: AskedQuestion;
  cellLook: Pick<CellLook, 'forgetClickMenu' | 'isClickMenuInTime'>;
  windows: Pick<WindowText, 'resetWindowTextBuffer'>;
  inventoryActions: Pick<InventoryContextActions, 'hasPendingInventoryContextSelection'>;
  menuSelection: MenuSelection;
}

/** Collects the lines of a menu, and decides what kind of menu it is when the game has closed it. */
export class MenuBuilder {
  constructor(private readonly parts: MenuBuilderParts) {}

  /** The callback `shim_start_menu`. */
  handleStartMenu(window: unknown): number {
    const { menus, menuSelection, question, windows } = this.parts;
    menus.begin(Number(window));
    question.lastQuestionText = null;
    windows.resetWindowTextBuffer(window);
    menuSelection.forgetSelection();
    return 0;
  }

  // --- lines

  /** The callback `shim_add_menu`. */
  handleAddMenu(args: readonly unknown[]): number {
    const { host, memory, menus } = this.parts;
    const mode = memory.getRuntimePointerContract().callbackModes.shim_add_menu;
    const item = this.buildMenuItem(args, mode);
    if (item.window === menus.currentWindow && item.text !== '') menus.currentMenuItems.push(item);
    host.emit({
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
      menuItems: menus.currentMenuItems,
    });
    return 0;
  }

  private buildMenuItem(args: readonly unknown[], mode: AddMenuMode): RuntimeMenuItem {
    const { runtimeVersion } = this.parts.host;
    const { currentMenuItems } = this.parts.menus;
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
      accelerator: isSelectable ? ownKey || getAutomaticAccelerator(currentMenuItems) : '',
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
      menuIndex: currentMenuItems.length,
    };
  }

  private readIdentifier(argument: unknown, mode: AddMenuMode): number | null {
    if (mode.identifierMode === 'pointer_slot') return this.parts.memory.readPointerSlotValue(argument);
    return truncatedOrNull(argument === null ? null : Number(argument));
  }

  private readAccelerator(argument: unknown): string | number {
    const isText = typeof argument === 'string';
    if (isText && isLegacyMenuAcceleratorRuntime(this.parts.host.runtimeVersion)) return argument;
    return truncatedOrNull(Number(argument ?? 0)) ?? (isText ? argument : 0);
  }

  private readLooks(argument: unknown, mode: AddMenuMode): MenuLineLooks {
    if (!argument) return { glyph: argument, glyphChar: '', tileIndex: null };
    const isRecord = mode.glyphArgMode === 'glyphinfo_ptr';
    const record = isRecord ? this.parts.memory.decodeGlyphInfoPointer(argument) : null;
    if (isRecord && !record) {
      console.log('Could not decode menu glyphinfo pointer for value', argument);
      // The argument is an address and no glyph number, so the line gets no glyph.
      return { glyph: 0, glyphChar: '', tileIndex: null };
    }
    const glyph = record ? record.glyph : countOrNull(Number(argument));
    if (glyph === null) return { glyph: argument, glyphChar: '', tileIndex: null };

    const description = describeGlyphAt(
      getGlyphDescriber(this.parts.host.runtimeVersion),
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
    const { menus, menuSelection } = this.parts;
    const question = typeof prompt === 'string' ? prompt : '';
    const hasQuestion = question.trim() !== '';
    menus.currentMenuQuestionText = question;
    menus.lastEndedMenuWindow = Number(window);
    menus.lastEndedMenuHadQuestion = hasQuestion;
    menus.lastEndedInventoryMenuKind = null;
    if (isInventoryWindow(window)) return this.endInventoryWindowMenu(Number(window), question, hasQuestion);
    if (menus.currentMenuItems.length === 0) return 0;
    if (hasQuestion) return this.askUnlessAnswered(question, 'context action (generic menu question)');
    const choices = menus.currentMenuItems.filter((item) => !item.isCategory);
    return choices.length > 0 ? menuSelection.askMenuQuestion(chooseMenuQuestion(choices)) : 0;
  }

  private endInventoryWindowMenu(window: number, question: string, hasQuestion: boolean): CallbackAnswer {
    const { host, menus } = this.parts;
    const menu = classifyInventoryWindowMenu(menus.currentMenuItems, question, host.runtimeVersion);
    if (menu.kind === 'info_menu') {
      menus.lastEndedInventoryMenuKind = 'info_menu';
      host.emit({ type: 'info_menu', ...buildInfoMenuContent(menu), window });
      return 0;
    }
    if (hasQuestion && this.answerMenuOfClick(question)) return 0;
    menus.lastEndedInventoryMenuKind = 'inventory';
    if (hasQuestion) return this.askUnlessAnswered(question, 'context action');

    menus.currentMenuItems = inferQuestionlessInventoryCategories(
      menus.currentMenuItems,
      host.runtimeVersion,
    );
    menus.latestInventoryItems = menus.currentMenuItems.map((item) => ({ ...item }));
    const items = menus.currentMenuItems.map((item) => ({ ...item }));
    host.emit({ type: 'inventory_update', items, window });
    return 0;
  }

  private askUnlessAnswered(question: string, reason: string): CallbackAnswer {
    const { menuSelection } = this.parts;
    return menuSelection.chooseForContextAction(reason) ? 0 : menuSelection.askMenuQuestion(question);
  }

  /** "5.0" answers a click on the map with a menu of actions. The host picks one without asking. */
  private answerMenuOfClick(question: string): boolean {
    const { cellLook, host, inventoryActions, menus, menuSelection } = this.parts;
    const isAsked = question.toLowerCase().includes('what do you want to do');
    if (host.runtimeVersion !== '5.0' || !isAsked || !cellLook.isClickMenuInTime()) return false;
    if (inventoryActions.hasPendingInventoryContextSelection()) return false;
    const line = resolveRuntime5TileContextAutoPickMenuItem(menus.currentMenuItems);
    if (!line) return false;
    cellLook.forgetClickMenu();
    menuSelection.chooseAutomatically({ line, reason: 'runtime 5.0 tile context menu auto-pick' });
    return true;
  }
}
