import { RUNTIME_INPUT_TOKENS } from '../../../runtime/protocol';
import type { QuestionMenuItem } from '../../interface/game-ui-state';

/** A line of a menu that the game has sent. */
export interface QuestionLine extends QuestionMenuItem {
  /** Place in the menu, from 0. */
  menuIndex: number;
}

/** A line that can be chosen, as its page shows it: the accelerator is the letter on this page. */
export interface SelectableQuestionLine extends QuestionLine {
  selectionInput: string;
}

export interface QuestionPage {
  /** From 0. */
  index: number;
  /** At least 1. */
  count: number;
  /** What is shown, headers included. */
  lines: QuestionLine[];
  selectableLines: SelectableQuestionLine[];
  selectionInputsByKey: Map<string, string>;
}

const { menuSelectionInputPrefix } = RUNTIME_INPUT_TOKENS;

/** A page has a letter for each of its lines. */
const PAGE_LETTERS = 'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ';

/** The page of a menu, or the nearest one. */
export function buildQuestionPage(menu: readonly QuestionLine[], requestedIndex: number): QuestionPage {
  const selectable = menu.filter(isSelectableQuestionMenuItem);
  const count = Math.max(1, Math.ceil(selectable.length / PAGE_LETTERS.length));
  const index = Math.min(Math.max(0, requestedIndex), count - 1);
  const firstOfPage = index * PAGE_LETTERS.length;
  const selectableLines = selectable
    .slice(firstOfPage, firstOfPage + PAGE_LETTERS.length)
    .map((line, position) => createPageLine(line, PAGE_LETTERS[position]));
  // Of two lines with the same letter the first is meant.
  const selectionInputsByKey = new Map(
    selectableLines.toReversed().map(({ accelerator, selectionInput }) => [accelerator, selectionInput]),
  );
  const lines = addHeaders(menu, selectableLines, index === count - 1);
  return { index, count, lines, selectableLines, selectionInputsByKey };
}

function createPageLine(line: QuestionLine, pageLetter: string): SelectableQuestionLine {
  const ownLetter = line.accelerator;
  const accelerator = ownLetter.trim() === '' ? pageLetter : ownLetter;
  return {
    ...line,
    accelerator,
    originalAccelerator: ownLetter,
    selectionInput: getMenuSelectionInput(line),
  };
}

/** A header whose lines go on from the page before is repeated. The last page also has the texts at the end. */
function addHeaders(
  menu: readonly QuestionLine[],
  pageLines: readonly SelectableQuestionLine[],
  isLastPage: boolean,
): QuestionLine[] {
  if (pageLines.length === 0) return [...menu];
  const first = menu.findIndex(({ menuIndex }) => menuIndex === pageLines[0].menuIndex);
  const lastChoice = menu.findIndex(
    ({ menuIndex }) => menuIndex === pageLines[pageLines.length - 1].menuIndex,
  );
  const last = isLastPage ? menu.findLastIndex(({ isCategory }) => !isCategory) : lastChoice;
  const before = menu.slice(0, first);
  const headersEnd = before.findLastIndex((line) => !isSelectableQuestionMenuItem(line)) + 1;
  const headersStart = before.slice(0, headersEnd).findLastIndex(isSelectableQuestionMenuItem) + 1;
  const pageLinesByIndex = new Map(pageLines.map((line) => [line.menuIndex, line]));
  return [...menu.slice(headersStart, headersEnd), ...menu.slice(first, last + 1)].map(
    (line) => pageLinesByIndex.get(line.menuIndex) ?? line,
  );
}

/** Lines of the command menu have no `isSelectable`, but can all be chosen. */
export function isSelectableQuestionMenuItem({ isCategory, isSelectable = true }: QuestionMenuItem): boolean {
  return !isCategory && isSelectable;
}

/** The input that chooses a line. With a count, only so many of the item are meant. */
export function getMenuSelectionInput({ menuIndex }: QuestionLine, count: number | null = null): string {
  const input = menuSelectionInputPrefix + menuIndex;
  return count === null ? input : `${input}:${count}`;
}

/** Finds a line by the input that chooses it, or by the game's letter. */
export function findMenuLine(menu: readonly QuestionLine[], input: string): QuestionLine | undefined {
  const choices = menu.filter(({ isCategory }) => !isCategory);
  if (input.startsWith(menuSelectionInputPrefix)) {
    const index = Number.parseInt(input.slice(menuSelectionInputPrefix.length), 10);
    return choices.find(({ menuIndex }) => menuIndex === index);
  }
  return choices.find(({ accelerator }) => accelerator === input);
}
