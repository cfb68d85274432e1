/*
 * Turns the game's menu callbacks into the `RuntimeMenuItem` lines held by the shared `ShownMenu`.
 * The game calls start, then add once for a line, then end with the prompt; the start has to come
 * first because a line is kept only if it belongs to the current window. The position and meaning
 * of the arguments differ between runtimes, so an `AddMenuMode` from the game's memory contract
 * tells where to find text and flags and how to read identifiers and glyphs. Choosing from the
 * finished menu happens elsewhere.
 */
import type { RuntimeMenuItem } from '../../protocol';
import type { GameHost } from '../game/game-host';
import type { GameMemory } from '../game/game-memory';
import type { AddMenuMode } from '../game/pointer-contracts';
import { countOrNull, truncatedOrNull } from '../game/runtime-numbers';
import { describeGlyphAt, lookUpTileIndex } from '../map/glyph-description';
import { getNoGlyphValue } from '../map/glyph-kinds';
import type { ShownMenu } from '../state/shown-menu';
import type { WindowText } from '../texts/window-text';
import {
  getAutomaticAccelerator,
  getPrintableAcceleratorCharacter,
  isLegacyMenuAcceleratorRuntime,
} from './menu-lines';

/** The attribute of a header line. A line that can be chosen is none, however it is printed. */
const CATEGORY_ATTRIBUTE = 7;
/**
 * The lowest bit of the item flags; the other bits are ignored here.
 */
const SELECTED_FLAG = 1;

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
  windows: Pick<WindowText, 'resetWindowTextBuffer'>;
}

/** Collects the lines of a menu. */
export class MenuBuilder {
  constructor(private readonly parts: MenuBuilderParts) {}

  /** The callback `shim_start_menu`. */
  handleStartMenu(window: unknown): number {
    const { menus, windows } = this.parts;
    menus.begin(Number(window));
    // Text collected for this window earlier must not mix with the new menu.
    windows.resetWindowTextBuffer(window);
    return 0;
  }

  // --- lines

  /** The callback `shim_add_menu`. */
  handleAddMenu(args: readonly unknown[]): number {
    const { memory, menus } = this.parts;
    const mode = memory.getRuntimePointerContract().callbackModes.shim_add_menu;
    const item = this.buildMenuItem(args, mode);
    // Lines for another window and lines without text are dropped. They use up neither a letter
    // nor a `menuIndex`, since both are worked out from the lines kept so far.
    if (item.window === menus.currentWindow && item.text !== '') menus.currentMenuItems.push(item);
    return 0;
  }

  private buildMenuItem(args: readonly unknown[], mode: AddMenuMode): RuntimeMenuItem {
    const { runtimeVersion } = this.parts.host;
    const { currentMenuItems } = this.parts.menus;
    const identifier = this.readIdentifier(args[2], mode);
    // Null and 0 both mean that the line can not be chosen. This has to be settled before
    // `isCategory`: a line with attribute 7 is a header with identifier 0 but a choice with
    // identifier 5.
    const isSelectable = identifier !== null && identifier !== 0;
    const isCategory = !isSelectable && Number(args[5]) === CATEGORY_ATTRIBUTE;
    const originalAccelerator = this.readAccelerator(args[3]);
    const originalGroupAccelerator = this.readAccelerator(args[4]);
    const ownKey = getPrintableAcceleratorCharacter(originalAccelerator, runtimeVersion);
    const { glyph, glyphChar, tileIndex } = this.readLooks(args[1], mode);
    const isTileApplicable = !isCategory && tileIndex !== null;
    // A missing flags argument becomes NaN, and NaN & 1 is 0, so the line counts as not selected.
    const isSelected = (Number(args[mode.itemFlagsArgIndex]) & SELECTED_FLAG) !== 0;
    // The key is the game's own or else the next automatic letter, and stays empty for a line that
    // can not be chosen. The original keys are kept beside the readable ones for code that needs
    // what the game sent. `tileIndex` and `isSelected` are left out entirely when they do not
    // apply.
    return {
      text: String(args[mode.menuTextArgIndex] ?? ''),
      accelerator: isSelectable ? ownKey || getAutomaticAccelerator(currentMenuItems, runtimeVersion) : '',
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
      ...(isSelectable && isSelected && { isSelected }),
      menuIndex: currentMenuItems.length,
    };
  }

  private readIdentifier(argument: unknown, mode: AddMenuMode): number | null {
    if (mode.identifierMode === 'pointer_slot') return this.parts.memory.readPointerSlotValue(argument);
    // `Number(null)` would be 0, so null is passed on as it is and the identifier stays null.
    return truncatedOrNull(argument === null ? null : Number(argument));
  }

  /**
   * Legacy runtimes send the key as text, which is returned untouched. Elsewhere the argument is
   * read as a character code, with 0 for a missing one; text that yields no number is returned as
   * text.
   */
  private readAccelerator(argument: unknown): string | number {
    const isText = typeof argument === 'string';
    if (isText && isLegacyMenuAcceleratorRuntime(this.parts.host.runtimeVersion)) return argument;
    return truncatedOrNull(Number(argument ?? 0)) ?? (isText ? argument : 0);
  }

  /**
   * Resolves the glyph in stages, each of which may end without a tile: no argument, a record that
   * can not be decoded, a value that is no glyph number, and a glyph that is blank or stands for
   * none.
   */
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

    const description = describeGlyphAt(this.parts.host.runtimeVersion, glyph, 0, 0);
    const glyphChar = description.char?.charAt(0) ?? '';
    // An empty `glyphChar` means that the character is unknown, not blank, so such a glyph may
    // still show a tile.
    const isBlank = glyphChar !== '' && glyphChar.trim() === '';
    if (isBlank || glyph === getNoGlyphValue()) return { glyph, glyphChar, tileIndex: null };
    // The record's own tile goes first, then the lookup, then the description. With `??`, tile 0
    // counts as a real tile and does not fall through.
    const tileIndex = record?.tileIndex ?? lookUpTileIndex(glyph) ?? description.tileIndex;
    return { glyph, glyphChar, tileIndex };
  }

  /** The callback `shim_end_menu`. What the menu is for, the game tells with `shim_select_menu`. */
  handleEndMenu(prompt: unknown): number {
    // A prompt that is not text becomes an empty question, which also replaces whatever question
    // was set before.
    this.parts.menus.setQuestion(typeof prompt === 'string' ? prompt : '');
    return 0;
  }
}
