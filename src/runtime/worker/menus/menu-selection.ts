import type { RuntimeMenuItem } from '../../protocol';
import { createQuestion } from '../../question';
import type { GameHost } from '../game/game-host';
import type { GameMemory } from '../game/game-memory';
import { isAboutItem, readAwaitedAnswer } from '../input/awaited-input';
import type { CallbackAnswer, InputRequests } from '../input/input-requests';
import { decodeMenuSelectionCount, decodeMenuSelectionIndex } from '../input/input-tokens';
import type { ShownMenu } from '../state/shown-menu';
import type { MenuAnswer } from './chosen-item';

const CANCELLED = -1;
/** What the game takes for no count. */
const WHOLE_STACK = -1;
const MAX_COUNT_DIGITS = 9;

interface MenuSelectionParts {
  host: GameHost;
  memory: GameMemory;
  menus: ShownMenu;
  input: InputRequests;
}

/** Lets the player choose lines of the shown menu, and passes them to the game. */
export class MenuSelection {
  /** The chosen lines by what the game calls them, in the order in which each was first chosen. */
  readonly chosen = new Map<number, MenuAnswer>();
  /** The player chooses. */
  isOpen = false;
  /** Several lines can be chosen: keys choose and drop them until "Enter". */
  private takesSeveral = false;
  /** The letter of anything in the pack is an answer. */
  private isAboutItem = false;
  private isCancelled = false;
  /** Digits before a key: how many are meant. */
  private typedCount = '';
  /** Where the game wants the address of the chosen lines. */
  private menuListPtrPtr = 0;

  constructor(private readonly parts: MenuSelectionParts) {}

  /** The game asks for the chosen lines of its menu. */
  begin(menuListPtrPtr: unknown): void {
    this.reset();
    this.menuListPtrPtr = Number(menuListPtrPtr);
  }

  /** Also when the session closes: a menu that still waits gets no choice. */
  reset(): void {
    this.chosen.clear();
    this.isOpen = false;
    this.isCancelled = false;
    this.typedCount = '';
  }

  /** Shows the menu and waits for the player; gives the number of chosen lines, or -1. */
  ask(takesSeveral: boolean): CallbackAnswer {
    const { host, input, menus } = this.parts;
    const awaited = readAwaitedAnswer();
    const { currentMenuItems: lines, currentMenuQuestionText: text } = menus;
    this.isOpen = true;
    this.takesSeveral = takesSeveral;
    this.isAboutItem = isAboutItem(awaited);
    if (takesSeveral) for (const line of lines) if (line.isSelected) this.toggle(line);
    if (this.takeQueuedKeys()) return this.finish();

    const asks = takesSeveral ? 'lines' : this.isAboutItem ? 'item' : 'line';
    host.emit(createQuestion(asks, text, { lines, takesCount: awaited !== 'item' }));
    const code = input.waitForQuestionInput();
    return code instanceof Promise ? code.then(() => this.finish()) : this.finish();
  }

  // --- the player's answers

  /** A token of the page that names a line by its place. */
  handleMenuSelectionToken(input: string): boolean {
    const index = decodeMenuSelectionIndex(input);
    const line = this.parts.menus.currentMenuItems.find(({ menuIndex }) => menuIndex === index);
    if (!this.isOpen || !line?.isSelectable) return false;
    this.choose(line, decodeMenuSelectionCount(input));
    if (!this.takesSeveral) this.close();
    return true;
  }

  /** True when the key is for the menu. */
  handleMenuKey(key: string): boolean {
    if (!this.isOpen) return false;
    if (this.takeKey(key)) this.close();
    return true;
  }

  /** Keys that were typed before the menu opened answer it as if they were typed now; true when they are done. */
  private takeQueuedKeys(): boolean {
    const { inputBroker } = this.parts.input;
    for (let token = inputBroker.dequeueToken(); token; token = inputBroker.dequeueToken()) {
      if (this.takeKey(token.key)) return true;
    }
    return false;
  }

  /** True when the menu has its answer. Keys that mean nothing in it are dropped. */
  private takeKey(key: string): boolean {
    this.isCancelled = key === 'Escape';
    if (this.isCancelled || key === 'Enter') return true;
    const line = this.parts.menus.currentMenuItems.find(({ accelerator }) => accelerator === key);
    if (!line && /^\d$/.test(key)) {
      this.typedCount = (this.typedCount + key).slice(0, MAX_COUNT_DIGITS);
      return false;
    }
    const count = this.typedCount === '' ? undefined : Number(this.typedCount);
    this.typedCount = '';
    if (line) this.choose(line, count);
    else if (this.isAboutItem && key.length === 1) this.chooseOnly({ identifier: key.charCodeAt(0), count });
    return !this.takesSeveral && this.chosen.size > 0;
  }

  private choose(line: RuntimeMenuItem, count?: number): void {
    if (this.takesSeveral) this.toggle(line, count);
    else this.chooseOnly({ identifier: line.identifier ?? 0, count });
  }

  private chooseOnly(answer: MenuAnswer): void {
    this.chosen.clear();
    // None are meant.
    if (answer.count === 0) this.isCancelled = true;
    this.chosen.set(answer.identifier, answer);
  }

  /** A chosen line is dropped again, unless a count comes with it. */
  private toggle({ identifier }: RuntimeMenuItem, count?: number): void {
    if (identifier === null) return;
    const isDropped = count === 0 || (this.chosen.has(identifier) && count === undefined);
    if (isDropped) this.chosen.delete(identifier);
    else this.chosen.set(identifier, { identifier, count });
  }

  /** Wakes the game; which key it gets doesn't matter. */
  private close(): void {
    this.isOpen = false;
    this.parts.input.enqueueInputKeys(['Enter'], 'system', ['event']);
  }

  // --- what the game is told

  /** Answers without asking. */
  answer(answer: MenuAnswer): number {
    this.chooseOnly(answer);
    return this.finish();
  }

  /** Hands the chosen lines to the game; gives their number, or -1. */
  finish(): number {
    const chosen = this.isCancelled ? [] : [...this.chosen.values()];
    const count = this.isCancelled ? CANCELLED : chosen.length;
    const isWritten = this.writeMenuSelectionResult(chosen);
    this.reset();
    return isWritten ? count : 0;
  }

  /** As the array that the game expects in its memory, and releases by itself. False when there is no room for it. */
  private writeMenuSelectionResult(chosen: readonly MenuAnswer[]): boolean {
    const { host, memory } = this.parts;
    const { nethackModule: module } = host;
    if (!module) return false;
    const { stride, countOffset } = memory.getRuntimePointerContract().menuItem;
    const size = chosen.length * stride;
    const items = size > 0 ? module._malloc(size) : 0;
    if (size > 0 && items === 0) return false;
    module.HEAPU8.fill(0, items, items + size);
    for (const [index, { identifier, count = WHOLE_STACK }] of chosen.entries()) {
      module.setValue(items + index * stride, identifier, 'i32');
      module.setValue(items + index * stride + countOffset, count, 'i32');
    }
    module.setValue(this.menuListPtrPtr, items, '*');
    return true;
  }
}
