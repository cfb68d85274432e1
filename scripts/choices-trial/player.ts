/*
 * Plays the person at the page with random replies until the game waits for a command again. Each
 * round reads from the page's input state what is awaited, picks a reply for that kind of prompt
 * and carries it out through the page's act, which delivers the input to the game and waits until
 * the game asks for something again. What comes back is not the input itself but its meaning: a
 * key, a text, a step, a thing or menu lines. The pack has to be set from outside, since it
 * supplies the letters and stack sizes for questions about things.
 */
import { resolveQuestionForm, type TableForm } from '../../src/app/dialogs/question/question-form';
import { DIRECTIONS } from '../../src/config/directions';
import { getAwaitedInput, getInputOwner } from '../../src/view/input/input-owner';
import type { QuestionDialogState, QuestionMenuItem } from '../../src/view/interface/game-ui-state';
import type { Random } from '../trial-parts/random';
import type { Page } from './page';
import type { SharedGame } from './shared-game';
import type { Answer, ChosenLine } from './terminal';

const LETTERS = [...'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ'];
const TEXTS = ['Ann', '2', '!?', 'a', 'newt'];
/** Then he nearly always calls off what is asked; but who may identify things is asked until he does. */
const MOST_ANSWERS = 6;
const MOST_LINES = 4;
/** In the place of a thing. */
const BARE_HANDS = '-';
/** A yes would end the game. */
const FATAL_QUESTION = /^(?:Die\?|Really (?:quit|save))|no return/;

/** Answers the page's questions at random, with keys or by pointing, and says what he means by it. */
export class Player {
  /** What the hero carries at first, by letter. */
  pack: ReadonlyMap<string, string> = new Map();

  constructor(
    private readonly page: Page,
    private readonly game: SharedGame,
    private readonly random: Random,
  ) {}

  /**
   * An empty list gives undefined despite the return type; chooseLines counts on that when a page
   * has nothing to select.
   */
  pick<Choice>(choices: readonly Choice[]): Choice {
    return choices[this.random(choices.length)];
  }

  /**
   * From 1 up to and including most, so pickAmount(5) gives 1 to 5 and a count of zero is never
   * typed.
   */
  pickAmount(most: number): number {
    return 1 + this.random(most);
  }

  /**
   * True about once in oneIn times.
   */
  private happens(oneIn: number): boolean {
    return this.random(oneIn) === 0;
  }

  /** Until the game waits for a command. */
  async answerAll(): Promise<Answer[]> {
    const { page, game } = this;
    const answers: Answer[] = [];
    while (!game.isAwaitingCommand) {
      const isCovered = getInputOwner(page.view.inputState) === 'window';
      // Keys answer what is asked under a window, too.
      const isInTheWay = isCovered && (getAwaitedInput(page.view.inputState) === 'game' || this.happens(2));
      if (isInTheWay) await this.closeWindow();
      else {
        // The first six rounds that aren't spent closing a window are answered willingly; from
        // then on about three in four are called off, so a chain of prompts comes to an end. A
        // prompt that was called off counts as an answer too.
        const isWilling = answers.length < MOST_ANSWERS || this.happens(4);
        answers.push(isWilling ? await this.answer(isCovered) : await this.callOff());
      }
    }
    // A window can still be open when the game is back at its command, and it would own the input
    // in the check below.
    while (getInputOwner(page.view.inputState) === 'window') await this.closeWindow();
    const owner = getInputOwner(page.view.inputState);
    if (owner !== 'game') throw new Error(`The game waits for a command, but the page for its ${owner}.`);
    return answers;
  }

  private closeWindow(): Promise<void> {
    return this.page.act(() => this.page.view.infoWindow.hideInfoMenuDialog());
  }

  private answer(isCovered: boolean): Promise<Answer> {
    // Goes by what is awaited, not by who owns the input, because under a window the owner is the
    // window while a prompt still waits beneath it.
    switch (getAwaitedInput(this.page.view.inputState)) {
      case 'question':
        return this.answerQuestion(isCovered);
      case 'direction':
        return this.answerDirection(isCovered);
      case 'text':
        return this.answerText();
      default:
        return this.callOff();
    }
  }

  private async callOff(): Promise<Answer> {
    const { view } = this.page;
    const awaited = getAwaitedInput(view.inputState);
    // With no prompt on the page there is nothing to cancel, so the disagreement between game and
    // page is raised here.
    if (awaited === 'game') {
      throw new Error(
        `The game waits for its ${this.game.session.playerWait.awaited}, and the page shows nothing.`,
      );
    }
    await this.page.act(() => view.cancelActivePrompt());
    return { means: 'nothing' };
  }

  private async answerDirection(isCovered: boolean): Promise<Answer> {
    const { dx, dy, keyName } = this.pick(DIRECTIONS);
    // The arrows scroll a window.
    const characters = this.page.view.numberPad.numberPadModeEnabled ? '12346789' : 'hjklyubn';
    // Under a window a movement character is drawn afresh, and the answer reports that key instead
    // of a step: with the number pad off, a drawn "h" is pressed and returned as key "h".
    const key = isCovered ? this.pick([...characters]) : keyName;
    await this.page.act(() => this.page.press(key));
    return isCovered ? { means: 'key', key } : { means: 'step', dx, dy };
  }

  private async answerText(): Promise<Answer> {
    if (this.happens(3)) return this.callOff();
    const text = this.pick(TEXTS);
    await this.page.act(() => this.page.view.submitTextInput(text));
    return { means: 'text', text };
  }

  // --- questions

  private async answerQuestion(isCovered: boolean): Promise<Answer> {
    const { question } = this.page;
    if (!question || this.happens(8)) return this.callOff();
    // Comes before any random choice of a key, so that a yes can't be drawn here.
    if (FATAL_QUESTION.test(question.text)) return this.choose('n', isCovered);
    const form = resolveQuestionForm(question);
    if (form.kind === 'pickup') return this.chooseLines(question);
    // Tables and menus take one line. Lines without a selection input, such as headings, can't be
    // chosen and are dropped first; if none is left, the question is called off.
    if (form.kind !== 'choices') {
      const offered = 'menuData' in form ? listTableLines(form) : question.menuItems;
      const lines = offered.filter(({ selectionInput }) => selectionInput !== undefined);
      return lines.length > 0 ? this.chooseLine(question, this.pick(lines)) : this.callOff();
    }
    if (question.asks === 'item') return this.nameThing(question);
    if (question.takesCount && this.happens(2)) return this.choose('y', isCovered, this.pickAmount(5));
    // A question that names no keys may get any letter, upper or lower case.
    return this.choose(this.pick(question.keys.length > 0 ? form.keys : LETTERS), isCovered);
  }

  /**
   * The count's digits go in before the key, within the same action: count 3 and key "y" press
   * "3", then give "y", and the answer reads "3y". Under a window the key is always pressed, never
   * pointed at.
   */
  private async choose(key: string, isCovered: boolean, count?: number): Promise<Answer> {
    await this.page.act(() => {
      this.typeAmount(count);
      if (isCovered || this.happens(2)) this.page.press(key);
      else this.page.view.chooseQuestionChoice(key);
    });
    return { means: 'key', key: `${count ?? ''}${key}` };
  }

  private typeAmount(count: number | undefined): void {
    // An undefined count becomes an empty string and types nothing; 12 is typed as "1", then "2".
    for (const digit of String(count ?? '')) this.page.press(digit);
  }

  /** Undefined for all of them. */
  private chooseAmount({ takesCount }: QuestionDialogState, text: string): number | undefined {
    // The stack size is the number that begins the text: "12 uncursed daggers" gives 12, while
    // "uncursed athame" gives NaN and so 1, which never gets a count.
    const amount = Number.parseInt(text, 10) || 1;
    return takesCount && amount > 1 && this.happens(2) ? this.pickAmount(amount) : undefined;
  }

  private async nameThing(question: QuestionDialogState): Promise<Answer> {
    const { pack } = this;
    const listed = question.keys.filter((key) => pack.has(key) || key === BARE_HANDS);
    // About one time in four, or when nothing listed is in the pack, the letter comes from the
    // whole pack, so things the question doesn't offer are tried as well.
    const letter = this.pick(listed.length > 0 && !this.happens(4) ? listed : [...pack.keys()]);
    const line = question.menuItems.find(({ accelerator }) => accelerator === letter);
    if (line) this.expectSameThing(line);
    const count = this.chooseAmount(question, pack.get(letter) ?? '');
    await this.choose(letter, false, count);
    return { means: 'thing', letter, count };
  }

  /** The game lists the pack whenever it asks for a thing: the command may have changed its letters. */
  private expectSameThing({ accelerator: letter, text }: QuestionMenuItem): void {
    // The last match is taken because the same letter may have been listed several times since the
    // telling began. A letter that was never listed fails the check below too.
    const line = this.game.told.findLast((each) => each.startsWith(`${letter}\t`));
    if (!line?.endsWith(text)) throw new Error(`${letter} is shown as "${text}", but is "${line}".`);
  }

  // --- menus

  private async chooseLine(question: QuestionDialogState, line: QuestionMenuItem): Promise<Answer> {
    const { accelerator: letter, text } = line;
    const count = this.chooseAmount(question, text);
    // Place and thing are settled while the menu is still open, since the action below answers it.
    const place = this.findPlace(line);
    const isThing = question.asks === 'item';
    if (isThing) this.expectSameThing(line);
    await this.page.act(() => {
      this.typeAmount(count);
      this.pointAt(line);
    });
    return isThing
      ? { means: 'thing', letter, count }
      : { means: 'lines', lines: [{ letter, text, place, count }] };
  }

  private pointAt({ accelerator, selectionInput = '' }: QuestionMenuItem): void {
    // A line without an accelerator can't be typed, so it is chosen by its selection input.
    if (accelerator && this.happens(2)) this.page.press(accelerator);
    else this.page.view.chooseQuestionChoice(selectionInput);
  }

  /**
   * Tells apart lines that read the same: if three share a text and this is the second of them,
   * the place is 1.
   */
  private findPlace({ text, menuIndex }: QuestionMenuItem): number {
    const lines = this.page.view.question.activeQuestionMenuItems.filter((line) => line.text === text);
    return lines.findIndex((line) => line.menuIndex === menuIndex);
  }

  /** Marks some of them, on any page. */
  private async chooseLines(question: QuestionDialogState): Promise<Answer> {
    const { view } = this.page;
    // Keyed by selection input, so marking a line again replaces its count and unmarking removes
    // it.
    const chosen = new Map<string, ChosenLine>();
    // Runs one to four rounds, but rounds may find no line or take a mark away, so fewer lines, or
    // none, can be confirmed in the end.
    for (let left = this.pickAmount(MOST_LINES); left > 0; left--) {
      await this.page.act(() =>
        this.happens(2) ? view.goToNextQuestionMenuPage() : view.goToPreviousQuestionMenuPage(),
      );
      // Read again after the page was turned, because the question passed in holds the lines from
      // before.
      const shown = this.page.question?.menuItems.filter(
        ({ selectionInput }) => selectionInput !== undefined,
      );
      const line = this.pick(shown ?? []);
      if (!line?.selectionInput) continue;
      const { accelerator: letter, text, selectionInput } = line;
      const count = this.chooseAmount(question, text);
      const isChosen = chosen.has(selectionInput);
      if (isChosen && this.happens(2)) {
        await this.page.act(() => view.togglePickupChoice(selectionInput));
        chosen.delete(selectionInput);
        continue;
      }
      // The count is either typed before the line is chosen or set once it has the focus. A line
      // already marked is just focused and always takes the second way, where null stands for no
      // count.
      const isSaidLater = isChosen || this.happens(2);
      await this.page.act(() => {
        if (!isSaidLater) this.typeAmount(count);
        if (isChosen) view.syncQuestionSelectionFocus(selectionInput);
        else this.pointAt(line);
        if (isSaidLater) view.setQuestionSelectionCount(count ?? null);
      });
      chosen.set(selectionInput, { letter, text, place: this.findPlace(line), count });
    }
    await this.page.act(() => view.confirmPickupChoices());
    return { means: 'lines', lines: [...chosen.values()] };
  }
}

/**
 * A table has either groups of entries or entries of its own; the latter is treated as a single
 * group.
 */
function listTableLines({ menuData }: TableForm): QuestionMenuItem[] {
  const groups = 'groups' in menuData ? menuData.groups : [menuData];
  return groups.flatMap(({ entries }) => entries.map(({ menuItem }) => menuItem));
}
