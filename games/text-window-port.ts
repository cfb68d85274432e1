/*
 * Stands in for the game's windows: answer() receives each callback by name, records it, and
 * either updates the shown state or waits for typed keys. Output goes through show() to the list
 * of lines and to the listener. Map cells, the current menu and the click addresses are kept
 * between callbacks, because the game builds a menu or a map over many calls and asks for the
 * answer later. Arguments are often addresses in the game's memory, and the pointer contract of
 * the build tells how to read and write there.
 */
import { gameBridgeGlobals } from '../src/runtime/worker/game/game-bridge';
import type { GameModule } from '../src/runtime/worker/game/game-module';
import { buildDefaultRuntimePointerContract } from '../src/runtime/worker/game/pointer-contracts';
import { getStatusFieldName } from '../src/runtime/worker/texts/status-fields';
import type { KeyQueue } from './key-queue';
import type { GameBuild } from './tables/game-build';
import { MAP_SYMBOLS } from './tables/map-symbols';

export interface MenuLine {
  /** What the game calls the line, or 0 for one that can't be chosen. */
  identifier: number;
  /**
   * Empty for a line that can't be chosen, and also once all 52 letters are taken.
   */
  letter: string;
  text: string;
}

export interface ShownCell {
  glyph: number;
  character: string;
  /** Id of who stands there: 0 the hero, -1 nobody. */
  being: number;
}

export interface Callback {
  name: string;
  args: readonly unknown[];
}

export interface PortListeners {
  /** Learns each line that the game shows. */
  onLine?: (line: string) => void;
  onCallback?: (callback: Callback) => void;
}

export const MAP_WINDOW = 3;
const COLUMNS = 79;
const ROWS = 21;
const ESCAPE = 27;
const ENTER = 10;
const PICK_NONE = 0;
const PICK_ONE = 1;
const MENU_LETTERS = 'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ';
/**
 * Size of the game's text buffer as used here. The closing zero byte counts too, so at most 255
 * bytes of text fit.
 */
const TEXT_BYTES = 256;

/**
 * Takes both line feed and carriage return as Enter.
 */
const isEnter = (key: unknown): boolean => key === ENTER || key === 13;

/** Answers a game's callbacks by text: shows everything as lines, and takes each answer from the typed keys. */
export class TextWindowPort {
  /** All callbacks in their order. */
  readonly callbacks: Callback[] = [];
  /** All lines that the game has shown. */
  readonly lines: string[] = [];
  /** Newest value of each status field. */
  readonly status = new Map<string, string | number>();
  /**
   * Keyed by "x,y", such as "5,3". A cell that was never printed is absent and is drawn as a
   * space.
   */
  readonly cells = new Map<string, ShownCell>();
  hero = { x: 0, y: 0 };
  /**
   * Filled line by line after shim_start_menu, and kept after a choice until the next menu starts.
   */
  menu: MenuLine[] = [];
  /** Where the game reads which cell was clicked, and how. */
  protected clickAddresses: readonly number[] = [];
  private readonly contract;

  constructor(
    private readonly build: GameBuild,
    private readonly module: GameModule,
    protected readonly keys: KeyQueue,
    private readonly listeners: PortListeners,
  ) {
    this.contract = buildDefaultRuntimePointerContract(build);
  }

  show(line: string): void {
    this.lines.push(line);
    this.listeners.onLine?.(line);
  }

  /** The map as the player sees it, without the empty rows around it. */
  drawMap(): string {
    const rows = Array.from({ length: ROWS }, (_, y) =>
      Array.from({ length: COLUMNS }, (_, x) => this.cells.get(`${x},${y}`)?.character ?? ' ')
        .join('')
        .trimEnd(),
    );
    // Only whole empty rows at the top and bottom go. Spaces on the left stay, so the columns
    // still line up.
    return rows.join('\n').replace(/^\n+|\n+$/g, '');
  }

  answer(name: string, args: readonly unknown[]): unknown {
    const callback = { name, args };
    // Recorded before it is handled, so a callback that is still waiting for a key is in the list
    // already. The result may be a promise, and the caller has to await it.
    this.callbacks.push(callback);
    this.listeners.onCallback?.(callback);
    const [first, second, third] = args;
    switch (name) {
      case 'shim_askname':
        return this.writeName();
      case 'shim_create_nhwindow':
        // The window gets its first argument as its number, which is what later calls compare with
        // MAP_WINDOW.
        return first;
      case 'shim_clear_nhwindow':
        if (first === MAP_WINDOW) this.cells.clear();
        return 0;
      case 'shim_putstr':
        return this.showText(third);
      case 'shim_raw_print':
      case 'shim_raw_print_bold':
      case 'shim_exit_nhwindows':
        return this.showText(first);
      case 'shim_display_file':
        return this.showText(`[file ${first}]`);
      case 'shim_outrip':
        return this.showText(`[tombstone: ${second}]`);
      case 'shim_cliparound':
        this.hero = { x: Number(first), y: Number(second) };
        return 0;
      case 'shim_print_glyph':
        return this.printGlyph(args.map(Number));
      case 'shim_status_update':
        return this.updateStatus(Number(first), Number(second));
      case 'shim_start_menu':
        this.menu = [];
        return 0;
      case 'shim_add_menu':
        return this.addMenuLine(args);
      case 'shim_end_menu':
        return this.showMenu(String(second ?? ''));
      case 'shim_select_menu':
        return this.selectFromMenu(Number(second), Number(third));
      case 'shim_message_menu':
        this.showText(third);
        return 0;
      case 'shim_getmsghistory':
        return '';
      case 'shim_yn_function':
        return this.answerQuestion(String(first), String(second));
      case 'shim_nhgetch':
        return this.nextCharacter();
      case 'shim_nh_poskey':
        // Three addresses: x, y and modifier. They are kept because a click is written to them
        // only when it arrives.
        this.clickAddresses = args.map(Number);
        return this.nextKeyOrClick();
      case 'shim_checkpoint_written':
        // Waits as shim_nh_poskey does, and a click goes to the addresses which that callback gave
        // last.
        return this.nextKeyOrClick();
      case 'shim_getlin':
        return this.answerText(String(first), Number(second));
      case 'shim_get_ext_cmd':
        return this.chooseExtendedCommand();
      default:
        return 0;
    }
  }

  private showText(text: unknown): number {
    this.show(String(text));
    return 0;
  }

  private writeName(): void {
    const { globals } = gameBridgeGlobals.nethackGlobal ?? {};
    // The player's name lies either directly among the globals or one level down in "g", depending
    // on the game's layout.
    const holder = globals && 'plname' in globals ? globals : (globals?.g as Record<string, unknown>);
    holder.plname = 'Tester';
  }

  private printGlyph(args: readonly number[]): number {
    const [window, x, y, glyphOrRecord] = args;
    if (window !== MAP_WINDOW) return 0;
    const { trackedEntityArgIndex, glyphArgMode } = this.contract.callbackModes.shim_print_glyph;
    const being = args[trackedEntityArgIndex];
    if (glyphArgMode === 'glyphinfo_ptr') {
      // Here the argument is the address of a record: the glyph comes first and the character four
      // bytes on. The read takes 32 bits, so only the lowest byte is kept: 0x140 becomes 0x40, an
      // "@".
      const code = this.read(glyphOrRecord + 4) & 0xff;
      this.cells.set(`${x},${y}`, { glyph: this.read(glyphOrRecord), character: toPlain(code), being });
      return 0;
    }
    const { mapglyphHelper } = gameBridgeGlobals.nethackGlobal?.helpers ?? {};
    // Here the argument is the glyph itself, and the game's helper supplies the character. Without
    // the helper the code is 0.
    const code = Number(mapglyphHelper?.(glyphOrRecord, x, y, 0).ch ?? 0);
    this.cells.set(`${x},${y}`, { glyph: glyphOrRecord, character: toPlain(code), being });
    return 0;
  }

  private updateStatus(field: number, address: number): number {
    const name = getStatusFieldName(this.build, field);
    // No address means no new value, so the old one stays.
    if (address === 0) return 0;
    // The condition field is a 32-bit number in memory, while the others are texts.
    const value = name === 'BL_CONDITION' ? this.read(address) : (this.module.UTF8ToString?.(address) ?? '');
    this.status.set(name, value);
    return 0;
  }

  private addMenuLine(args: readonly unknown[]): number {
    const { identifierMode, menuTextArgIndex } = this.contract.callbackModes.shim_add_menu;
    const [, , identifierOrSlot, accelerator] = args;
    // Some builds pass the address of the identifier instead of the identifier. Address 0 is not
    // read and gives identifier 0, a line that can't be chosen.
    const isSlot = identifierMode === 'pointer_slot' && Number(identifierOrSlot) !== 0;
    const identifier = isSlot ? this.read(Number(identifierOrSlot)) : Number(identifierOrSlot);
    const key = typeof accelerator === 'string' ? accelerator : String.fromCharCode(Number(accelerator));
    // An accelerator of 0 or a space means that the game leaves the letter open. With "a" and "b"
    // taken, the line gets "c".
    const letter = identifier === 0 ? '' : key > ' ' ? key : this.freeLetter();
    this.menu.push({ identifier, letter, text: String(args[menuTextArgIndex]) });
    return 0;
  }

  private freeLetter(): string {
    return [...MENU_LETTERS].find((letter) => !this.menu.some((line) => line.letter === letter)) ?? '';
  }

  private showMenu(prompt: string): number {
    if (prompt) this.show(prompt);
    for (const { letter, text } of this.menu) this.show(letter ? `  ${letter} - ${text}` : `  ${text}`);
    return 0;
  }

  /** A letter chooses its line; digits before it are a count; "," chooses all lines; Enter ends the choice. */
  private async selectFromMenu(how: number, listSlot: number): Promise<number> {
    // A menu that is only for reading takes no key from the queue.
    if (how === PICK_NONE) return 0;
    const chosen = new Map<MenuLine, number>();
    let count = '';
    for (;;) {
      const key = await this.nextCharacter();
      // Escape returns -1 and leaves the list slot untouched, whereas Enter without a choice
      // returns 0 and still writes a list.
      if (key === ESCAPE) return -1;
      if (isEnter(key)) break;
      const letter = String.fromCharCode(key);
      // Letters of lines are tried before commas and digits, so a line whose own letter is a digit
      // can still be chosen.
      const line = this.menu.find((candidate) => candidate.letter === letter);
      if (line) {
        // Typing a letter again takes its line back. The keys "1", "2", "a" choose line a with a
        // count of 12, and "a" alone gives -1, which stands for no count.
        if (!chosen.delete(line)) chosen.set(line, count ? Number(count) : -1);
        count = '';
        if (how === PICK_ONE) break;
      } else if (letter === ',') {
        for (const each of this.menu) if (each.identifier !== 0) chosen.set(each, -1);
      } else if (/\d/.test(letter)) {
        count += letter;
      }
    }
    this.writeSelection(listSlot, chosen);
    return chosen.size;
  }

  protected writeSelection(listSlot: number, chosen: ReadonlyMap<MenuLine, number>): void {
    const { stride, countOffset, itemFlagsOffset } = this.contract.menuItem;
    // The list lies in the game's own memory and is handed over through the slot; nothing here
    // frees it. Room for at least one item keeps the request above zero bytes when nothing is
    // chosen.
    const list = this.module._malloc?.(Math.max(1, chosen.size) * stride) ?? 0;
    let item = list;
    // Items follow each other in the order of choosing, one stride apart.
    for (const [{ identifier }, count] of chosen) {
      this.write(item, identifier);
      this.write(item + countOffset, count);
      // Fresh memory holds leftovers, so the flags are cleared where the build's item has them;
      // null means that it has none.
      if (itemFlagsOffset !== null) this.write(item + itemFlagsOffset, 0);
      item += stride;
    }
    this.write(listSlot, list);
  }

  private async answerQuestion(question: string, choices: string): Promise<number> {
    this.show(choices ? `${question} [${choices}]` : question);
    // The key goes back as typed, whether or not it is among the choices.
    return this.nextCharacter();
  }

  private async answerText(prompt: string, buffer: number): Promise<void> {
    this.show(prompt);
    this.module.stringToUTF8?.(await this.nextLine(), buffer, TEXT_BYTES);
  }

  /** Characters up to Enter; Escape alone cancels. */
  private async nextLine(): Promise<string> {
    let text = '';
    for (;;) {
      const key = await this.nextCharacter();
      if (isEnter(key)) return text;
      // Gives up what was typed so far and returns the escape character as the whole text.
      if (key === ESCAPE) return '\x1b';
      text += String.fromCharCode(key);
    }
  }

  private async chooseExtendedCommand(): Promise<number> {
    this.show('#');
    const wanted = await this.nextLine();
    // The answer is the position in the game's command table, or -1 for an unknown name or Escape.
    return this.listExtendedCommands().indexOf(wanted);
  }

  listExtendedCommands(): string[] {
    const { exportedPointerName, stride, textPtrOffset, maxEntries } = this.contract.extcmd;
    const table = gameBridgeGlobals.nethackGlobal?.pointers?.[exportedPointerName] ?? 0;
    const names: string[] = [];
    // Entry 2 has its name's address at table + 2 * stride + textPtrOffset. The walk ends at an
    // entry without a name or at maxEntries, and a missing table gives an empty list.
    for (let index = 0; table && index < maxEntries; index += 1) {
      const name = this.read(table + index * stride + textPtrOffset);
      if (name === 0) break;
      // An unreadable name still takes a place, as the positions are what the game gets back.
      names.push(this.module.UTF8ToString?.(name) ?? '');
    }
    return names;
  }

  private async nextCharacter(): Promise<number> {
    const key = await this.keys.next();
    // A click where only a character will do counts as Escape.
    return typeof key === 'number' ? key : ESCAPE;
  }

  protected async nextKeyOrClick(): Promise<number> {
    const key = await this.keys.next();
    if (typeof key === 'number') return key;
    const [x = 0, y = 0, modifier = 0] = this.clickAddresses;
    // The width of a coordinate depends on the build; too wide a write would spill into the bytes
    // beside it.
    const type = this.contract.callbackModes.shim_nh_poskey?.coordArgType ?? 'i32';
    this.module.setValue?.(x, key.x, type);
    this.module.setValue?.(y, key.y, type);
    this.write(modifier, key.modifier);
    // Zero tells the game that a click came instead of a key.
    return 0;
  }

  protected read(address: number): number {
    return this.module.getValue?.(address, 'i32') ?? 0;
  }

  protected write(address: number, value: number): void {
    this.module.setValue?.(address, value, 'i32');
  }
}

/** Line-drawing codes as the plain characters that they stand for. */
function toPlain(code: number): string {
  // Printable ASCII, 32 to 126, stays as it is; a code that the symbol table doesn't know becomes
  // "?".
  if (code >= 32 && code < 127) return String.fromCharCode(code);
  return PLAIN_CHARACTERS.get(code) ?? '?';
}

/**
 * Several symbols can share a code, and a Map keeps the last entry for a key. Reversing the list
 * therefore lets the symbol that comes first in the table win.
 */
const PLAIN_CHARACTERS = new Map(
  MAP_SYMBOLS['3.6.7']
    .flatMap(({ character, ibmCode, decCode }) => [
      [ibmCode, character] as const,
      [decCode, character] as const,
    ])
    .reverse(),
);
