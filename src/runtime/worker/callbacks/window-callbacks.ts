/*
 * Answers the game's calls to open, fill, show and clear windows and to print raw lines, mostly by
 * updating the worker's state and emitting events through the host. Text for a dialog window is
 * held in `windows` until `displayWindow` takes it; other text is emitted as it comes. A promise
 * as the answer stands for a wait: for the player's input, or without end when a resume has led to
 * a new hero. Raw lines and shown windows also feed the summary of a finished game.
 */
import type { Checkpoints } from '../files/checkpoints';
import type { GameHost } from '../game/game-host';
import {
  getRuntimeWindowId,
  getWindowTextDialogTitle,
  isMapWindow,
  isMessageWindow,
  shouldCaptureWindowTextForDialog,
  shouldSuppressRedundantStatusWindowText,
} from '../game/window-ids';
import type { CallbackAnswer, InputRequests } from '../input/input-requests';
import type { PositionInput } from '../input/position-input';
import type { MapCells } from '../map/map-cells';
import { type DisplayFiles, shouldLogWindowTextInsteadOfDialog } from '../texts/display-files';
import type { GameOverSequence } from '../texts/game-over-sequence';
import type { GameStatus } from '../texts/game-status';
import { cleanGameText, type WindowText, withoutNul } from '../texts/window-text';

/** A saved hero is welcomed "back". */
const GREETING_TO_NEW_HERO = /\bwelcome to (nethack|slash'?em|the small dungeon)/i;

/** Among a text's attributes: the game itself wouldn't keep this message. */
const NO_HISTORY = 32;

interface WindowCallbackParts {
  host: GameHost;
  windows: WindowText;
  mapCells: Pick<MapCells, 'clear' | 'rooms'>;
  displayFiles: Pick<DisplayFiles, 'emitWindowTextLinesToLog'>;
  input: Pick<InputRequests, 'waitForQuestionInput'>;
  position: Pick<PositionInput, 'noteMessage'>;
  checkpoints: Pick<Checkpoints, 'answerRawRecoverPrompt'>;
  gameOver: GameOverSequence;
  status: Pick<GameStatus, 'resolveShownLevel'>;
}

/** The callbacks with which the game opens its windows and prints text, inside them or without a window. */
export class WindowCallbacks {
  constructor(private readonly parts: WindowCallbackParts) {}

  // --- windows

  /** The callback `shim_create_nhwindow`: windows of one type share an id. */
  createWindow(type: unknown): unknown {
    // The type serves as the id, so text left by an earlier window of the same type could
    // otherwise turn up in the new one.
    this.parts.windows.resetWindowTextBuffer(type);
    return type;
  }

  /**
   * Drops the held text of whichever window it is; the map window alone also loses its cells.
   * `rooms` is read after `clear`, so the event tells of the map as it stands once emptied.
   */
  clearWindow(window: unknown): number {
    this.parts.windows.resetWindowTextBuffer(window);
    if (!isMapWindow(window)) return 0;
    const { host, mapCells, status } = this.parts;
    mapCells.clear();
    host.emit({ type: 'clear_scene', levelIdentity: status.resolveShownLevel(), rooms: mapCells.rooms });
    return 0;
  }

  destroyWindow(window: unknown): number {
    this.parts.windows.resetWindowTextBuffer(window);
    return 0;
  }

  putString(window: unknown, attr: unknown, value: unknown): CallbackAnswer {
    const { host, windows } = this.parts;
    if (shouldSuppressRedundantStatusWindowText(host.runtimeVersion, window)) return 0;
    const text = String(value ?? '');
    // "Hello Tarn, welcome to NetHack!" matches, "welcome back to NetHack!" doesn't. The test
    // comes before the text is held or emitted, so the greeting to the wrong hero isn't shown.
    if (host.isResuming && GREETING_TO_NEW_HERO.test(text)) return this.refuseNewHero(text);
    if (shouldCaptureWindowTextForDialog(window)) {
      windows.appendWindowTextBuffer(window, text);
      return 0;
    }
    // `attr` is a set of bits: 33 (32 + 1) passes this test, 1 does not. Such a message is emitted
    // but skips `storeGameMessage`.
    if (isMessageWindow(window) && Number(attr) & NO_HISTORY) {
      host.emit({ type: 'text', text, window: Number(window), attr: Number(attr), isPassing: true });
      return 0;
    }
    windows.storeGameMessage(text, Number(window), Number(attr));
    host.emit({ type: 'text', text, window: Number(window), attr: Number(attr) });
    return 0;
  }

  /** The game could not take the saved hero, and has made another one. It waits for good. */
  private refuseNewHero(greeting: string): Promise<number> {
    const { host, windows } = this.parts;
    // What the game printed raw shortly before, less the greeting itself, is taken for its reason.
    // If nothing is left, the fixed sentence stands in.
    const complaint = windows.getRecentRawPrintContextMessage().replace(greeting, '').trim();
    host.emitRuntimeTerminated(complaint || 'The game has found no such saved game.', 1);
    return new Promise(() => {});
  }

  displayWindow(window: unknown, blocking: unknown): unknown {
    const { displayFiles, gameOver, host, input, windows } = this.parts;
    // Comes ahead of the early returns, so the held text is taken even when none of it is shown.
    const held = windows.consumeWindowTextBuffer(window);
    const lines = held.map(withoutNul);
    // `every` is true for an empty list too, so a window without text gives 0 at once, even a
    // blocking one.
    if (!shouldCaptureWindowTextForDialog(window) || lines.every((line) => line.trim() === '')) return 0;
    // Must precede the routing below, so that the summary sees the lines whether they go to the
    // log or to a dialog.
    gameOver.captureGameOverSummaryFromLines(lines, 'display_nhwindow');
    if (shouldLogWindowTextInsteadOfDialog(lines)) {
      console.log(`Routing window ${window} text to message log (${lines.length} lines)`);
      displayFiles.emitWindowTextLinesToLog(lines, Number(window));
      return 0;
    }
    const title = getWindowTextDialogTitle(window);
    host.emit({
      type: 'info_menu',
      title,
      lines,
      window: Number(window),
      blocking,
      source: 'display_nhwindow',
    });
    // Waits only for a dialog that blocks; lines routed to the log have already been answered with
    // 0.
    return blocking ? input.waitForQuestionInput() : 0;
  }

  // --- lines that belong to no window

  printRaw(value: unknown): CallbackAnswer {
    const { checkpoints, gameOver, host, position, windows } = this.parts;
    const text = cleanGameText(value);
    if (host.isResuming && GREETING_TO_NEW_HERO.test(text)) return this.refuseNewHero(text);
    // A blank line is not shown. During the game-over sequence it is counted, and a line with text
    // resets that count, so it covers blanks in a row.
    if (text === '') {
      if (gameOver.gameOverSequenceActive) gameOver.countEmptyRawPrint();
      return 0;
    }
    gameOver.captureGameOverSummaryFromLines([text], 'raw_print');
    if (gameOver.gameOverSequenceActive) gameOver.resetEmptyRawPrintCount();
    position.noteMessage(text);
    // The player must not see a question that the host answers.
    if (checkpoints.answerRawRecoverPrompt(text)) return 0;
    // A raw line has no window of its own, so it is stored under the message window's id with no
    // attributes.
    windows.storeGameMessage(text, getRuntimeWindowId('WIN_MESSAGE'), 0);
    host.emit({ type: 'raw_print', text });
    return 0;
  }

  printRawBold(value: unknown): number {
    const { gameOver, host, windows } = this.parts;
    const text = cleanGameText(value);
    if (text === '') return 0;
    gameOver.captureGameOverSummaryFromLines([text], 'raw_print_bold');
    windows.storeGameMessage(text, getRuntimeWindowId('WIN_MESSAGE'), 0);
    host.emit({ type: 'raw_print', text, bold: true });
    return 0;
  }

  /** The callback `shim_exit_nhwindows`: the game says goodbye. */
  exitWindows(value: unknown): number {
    const { host } = this.parts;
    const text = cleanGameText(value);
    host.farewell = text;
    if (text !== '') host.emit({ type: 'raw_print', text });
    // The whole text must match, in any case of letters. This end is reported with code 0, a
    // refused hero with 1.
    if (text.toLowerCase() === 'be seeing you...') host.emitRuntimeTerminated(text, 0);
    return 0;
  }
}
