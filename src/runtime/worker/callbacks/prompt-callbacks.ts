/*
 * Answers the callbacks in which the game wants something from the player. handleYnFunction and
 * handleGetlin first look for an answer at hand, such as a start-up choice, a chosen item or
 * queued input, and tell the page of the prompt when they find none. The result is a number, or a
 * promise that later input settles. handleNhPoskey also marks where a new command begins, so that
 * the look at a cell, the chosen item and the window texts can start afresh.
 */
import type { QuestionEvent } from '../../protocol';
import { createQuestion } from '../../question';
import type { Checkpoints } from '../files/checkpoints';
import type { RestCheckpoint } from '../files/rest-checkpoint';
import type { GameHost } from '../game/game-host';
import { truncatedOrNull } from '../game/runtime-numbers';
import { readAwaitedAnswer, readAwaitedCommand } from '../input/awaited-input';
import type { CellLook } from '../input/cell-look';
import type { CallbackAnswer, InputRequests } from '../input/input-requests';
import type { PositionInput } from '../input/position-input';
import type { TextInput } from '../input/text-input';
import type { ChosenItem } from '../menus/chosen-item';
import type { MenuDisplay } from '../menus/menu-display';
import type { AskedQuestion } from '../state/asked-question';
import type { ShownMenu } from '../state/shown-menu';
import type { GameOverSequence } from '../texts/game-over-sequence';
import { readChoices, splitQuestion } from '../texts/offered-keys';
import type { WindowText } from '../texts/window-text';

interface PromptParts {
  host: GameHost;
  question: AskedQuestion;
  input: Pick<InputRequests, 'hasQueuedAnswer' | 'requestInputCode' | 'typeFirst' | 'waitForQuestionInput'>;
  textInput: TextInput;
  position: PositionInput;
  cellLook: Pick<CellLook, 'answerQuestion' | 'beginCommand'>;
  menus: ShownMenu;
  menuDisplay: Pick<MenuDisplay, 'reportMissingInventory'>;
  chosenItem: ChosenItem;
  windows: Pick<WindowText, 'beginCommand' | 'getGetlinPromptContextMessage'>;
  checkpoints: Pick<Checkpoints, 'shouldAutoConfirmCheckpointCleanup' | 'shouldAutoRecoverCheckpointResume'>;
  restCheckpoint: Pick<RestCheckpoint, 'watch'>;
  gameOver: Pick<GameOverSequence, 'beginGameOverSequence'>;
  /** A saved hero waits for his first command. */
  whenHeroIsBack(): void;
}

/** The callbacks in which the game waits for the player: a question without a menu, a command, a place, a line. */
export class PromptCallbacks {
  constructor(private readonly parts: PromptParts) {}

  /** The callback `shim_nhgetch`. */
  handleNhgetch(): CallbackAnswer {
    return this.parts.input.requestInputCode('event');
  }

  // --- questions

  /** The callback `shim_yn_function`. */
  handleYnFunction(text: unknown, choices: unknown, defaultChoice: unknown): CallbackAnswer {
    const { chosenItem, gameOver, host, input, position, question } = this.parts;
    // Null becomes an empty string here; String alone would turn null choices into the letters of
    // "null".
    const asked = this.readQuestion(String(text ?? ''), String(choices ?? ''), defaultChoice);
    question.itemQuestion = asked.asks === 'item' ? asked.text : '';
    if (asked.isReport) gameOver.beginGameOverSequence('question');
    const answer = this.findAutomaticAnswer(asked);
    // Returns before the question is stored or emitted, so the page doesn't learn of it.
    if (answer !== null) return position.processKey(answer);

    // Has to come before the test for a queued answer, so that the item's keys can count as one
    // and the page isn't asked.
    if (asked.asks === 'item' && chosenItem.isPending) input.typeFirst(chosenItem.takeKeys());
    question.waiting = asked;
    if (!input.hasQueuedAnswer()) host.emit(asked);
    const code = input.waitForQuestionInput();
    // The callback of finally runs even if the wait fails, and the game gets its code after the
    // question is forgotten.
    if (code instanceof Promise) return code.finally(() => this.forgetQuestion());
    this.forgetQuestion();
    return code;
  }

  private forgetQuestion(): void {
    this.parts.question.waiting = null;
  }

  private readQuestion(question: string, choices: string, defaultChoice: unknown): QuestionEvent {
    // What the game awaits decides the kind of question, not its wording; the same text can become
    // a choice or an item.
    const awaited = readAwaitedAnswer();
    const defaultKey = readDefaultKey(defaultChoice);
    switch (awaited) {
      case 'item':
      case 'counted-item':
      case 'letter': {
        const asks = awaited === 'letter' ? awaited : 'item';
        const { text, keys } = splitQuestion(question);
        // The game has just told what the letters of the pack stand for.
        const lines = this.parts.menus.currentMenuItems;
        return createQuestion(asks, text, { keys, lines, takesCount: awaited === 'counted-item' });
      }
      case 'key': {
        const { text, keys } = splitQuestion(question);
        return createQuestion(awaited, text, { keys, defaultKey });
      }
      case 'direction':
        // Cuts a bracket at the very end, with the spaces before it: "In what direction? [hjkl><]"
        // loses its keys, while "Enter it[. to end]: " stays whole because a colon follows.
        return createQuestion(awaited, question.replace(/ *\[[^\]]*\]$/, ''));
      default: {
        const isReport = awaited === 'report' && { isReport: true as const };
        return createQuestion('choice', question, { ...readChoices(choices), defaultKey, ...isReport });
      }
    }
  }

  /** The key that the host answers by itself, or null when the player is asked. The order matters. */
  private findAutomaticAnswer(question: QuestionEvent): string | null {
    const { cellLook, checkpoints, chosenItem } = this.parts;
    if (checkpoints.shouldAutoRecoverCheckpointResume(question.text)) {
      // The question comes with different keys: for "dRq" the test finds the R and gives r, for
      // "yn" it gives y.
      const answer = /r/i.test(question.keys.join('')) ? 'r' : 'y';
      console.log(`Auto-confirming checkpoint recovery with "${answer}" during autosave resume`);
      return answer;
    }
    if (checkpoints.shouldAutoConfirmCheckpointCleanup(question.text)) {
      console.log('Auto-confirming stale checkpoint cleanup with "y" during fresh-game startup');
      return 'y';
    }
    // The look comes last, and is left out when the chosen item has an answer, because being asked
    // can move it to another stage or end it.
    return chosenItem.answerChoice(question) ?? cellLook.answerQuestion(question);
  }

  // --- commands and places

  /** The callback `shim_nh_poskey`: a key code, or 0 after a click. */
  handleNhPoskey(xPtr: unknown, yPtr: unknown, modPtr: unknown): CallbackAnswer {
    const { cellLook, chosenItem, host, input, position, question, windows } = this.parts;
    if (host.isResuming) this.parts.whenHeroIsBack();
    question.itemQuestion = '';
    this.parts.menuDisplay.reportMissingInventory();
    const awaited = readAwaitedCommand();
    // Other requests, such as one for a direction, leave this state alone, so that it can last
    // through the steps of one command.
    if (awaited === 'command') {
      cellLook.beginCommand();
      chosenItem.beginCommand();
      windows.beginCommand();
    }
    // Comes before the request is opened, since PlayerWait reads position.awaited while it is
    // open.
    position.beginRequest(awaited);
    // No question text comes with this request, so the page gets a question with empty text,
    // unless a queued key will answer it.
    if (awaited === 'direction' && !input.hasQueuedAnswer('position')) {
      host.emit(createQuestion('direction', '', { takesCommands: true }));
    }
    return this.parts.restCheckpoint.watch(input.requestInputCode('position', { xPtr, yPtr, modPtr }));
  }

  // --- lines of text

  /** The callback `shim_getlin`: 0 once the line is in the game's buffer. */
  handleGetlin(prompt: unknown, bufferAddress: unknown): CallbackAnswer {
    const { chosenItem, host, textInput, windows } = this.parts;
    const text = String(prompt ?? '');
    const buffer = textInput.resolveTextInputBufferPointer(bufferAddress);
    // Gives up before a queued line is taken or an open prompt is cancelled, so a bad address
    // costs neither.
    if (buffer === null) return 0;

    // A queued line goes first and leaves the item's name untaken. An empty line counts as an
    // answer too, since the test below is for null.
    const knownLine = textInput.takeQueuedTextResponse() ?? chosenItem.takeName();
    if (knownLine !== null) {
      textInput.writeTextInputBuffer(buffer, knownLine, textInput.textInputMaxLength);
      return 0;
    }
    // One text request can be pending at a time, so the older prompt ends first, with an escape
    // character in its buffer.
    textInput.cancelTextRequest();
    const contextMessage = windows.getGetlinPromptContextMessage(text);
    host.emit({
      type: 'text_request',
      text,
      ...(contextMessage && { contextMessage }),
      maxLength: textInput.textInputMaxLength,
    });
    return textInput.requestText(text, buffer);
  }
}

/** The game gives a character code, or 0 for none. */
function readDefaultKey(choice: unknown): string {
  // 110 gives "n". Zero, a negative number or a value that truncatedOrNull turns down gives an
  // empty key, which stands for no default.
  const code = truncatedOrNull(choice) ?? 0;
  return code > 0 ? String.fromCharCode(code) : '';
}
