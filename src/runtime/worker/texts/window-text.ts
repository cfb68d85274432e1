import type { GameHost } from '../game/game-host';
import { getRuntimeWindowId, isMessageWindow } from '../game/window-ids';
import type { CallbackReports } from '../state/callback-reports';
import type { ShownMenu } from '../state/shown-menu';

const MESSAGE_STORE_LIMIT = 100;
const PROMPT_CONTEXT_LIMIT = 120;
const COMMAND_REQUEST = 'shim_nh_poskey';

export interface StoredGameMessage {
  text: string;
  window: number;
  /** Milliseconds since 1970. */
  timestamp: number;
  attr: number;
}

export interface PromptContextEntry {
  text: string;
  source: string;
  timestamp: number;
}

interface WindowTextParts {
  host: GameHost;
  callbacks: CallbackReports;
  menus: ShownMenu;
}

/** The text as a player reads it: the game pads some lines with NUL characters. */
export function cleanGameText(text: unknown): string {
  return withoutNul(text).trim();
}

export function withoutNul(text: unknown): string {
  return typeof text === 'string' ? text.replaceAll('\0', '') : '';
}

function isSameText(a: string, b: string): boolean {
  return cleanGameText(a).toLowerCase() === cleanGameText(b).toLowerCase();
}

/** When the game asks for a name, only the line before the question says what is to be named. */
function shouldAppendPreviousMessageToGetlinPrompt(prompt: unknown): boolean {
  return typeof prompt === 'string' && /^call\b/i.test(prompt.trim());
}

/** What the game has written: lines held per window, the message store, and what a prompt may refer to. */
export class WindowText {
  /** Lines that wait for a dialog, by window id. */
  readonly windowTextBuffers = new Map<number, string[]>();
  /** The newest messages, oldest first. */
  readonly gameMessages: StoredGameMessage[] = [];
  /** Lines of the present command, to which its next prompt may refer, oldest first. */
  readonly promptContextHistory: PromptContextEntry[] = [];
  lastPromptContextMessage = '';

  constructor(private readonly parts: WindowTextParts) {}

  resetWindowTextBuffer(window: unknown): void {
    this.windowTextBuffers.delete(Number(window));
  }

  appendWindowTextBuffer(window: unknown, text: string): void {
    const id = Number(window);
    const lines = this.windowTextBuffers.get(id);
    if (lines) lines.push(text);
    else this.windowTextBuffers.set(id, [text]);
  }

  consumeWindowTextBuffer(window: unknown): string[] {
    const lines = this.windowTextBuffers.get(Number(window)) ?? [];
    this.resetWindowTextBuffer(window);
    return lines;
  }

  storeGameMessage(text: string, window: number, attr: number): void {
    this.gameMessages.push({ text, window, timestamp: Date.now(), attr });
    if (this.gameMessages.length > MESSAGE_STORE_LIMIT) this.gameMessages.shift();
  }

  rememberPromptContextMessage(text: unknown, source: string): void {
    const line = cleanGameText(text);
    if (line === '') return;
    const origin = this.isCurrentMenuQuestion(line) ? 'menu_question_echo' : source.trim().toLowerCase();
    const entry = { text: line, source: origin || 'unknown', timestamp: Date.now() };
    this.lastPromptContextMessage = line;
    this.promptContextHistory.push(entry);
    if (this.promptContextHistory.length > PROMPT_CONTEXT_LIMIT) this.promptContextHistory.shift();
  }

  /** What the game has said so far has nothing to do with the next command. */
  beginCommand(): void {
    this.promptContextHistory.length = 0;
  }

  /** The raw lines printed in a row just before now, unless the hero has moved or had another command since. */
  getRecentRawPrintContextMessage(): string {
    const lines: string[] = [];
    for (const callback of this.parts.callbacks.recentUICallbackHistory.toReversed()) {
      if (callback.isPlayerMovement || callback.name === COMMAND_REQUEST) break;
      const isRawPrint = callback.name === 'shim_raw_print' || callback.name === 'shim_raw_print_bold';
      if (isRawPrint && callback.text !== '') lines.unshift(callback.text);
      if (!isRawPrint && lines.length > 0) break;
    }
    return lines.join('\n');
  }

  private getLastLineOfCommand(): string {
    const entry = this.promptContextHistory.findLast((line) => line.source !== 'menu_question_echo');
    return entry?.text ?? '';
  }

  getMostRecentToplineMessage(): string {
    const line = this.getLastLineOfCommand();
    if (line) return line;
    const last = this.lastPromptContextMessage;
    if (last !== '' && !this.isCurrentMenuQuestion(last)) return last;
    const message = this.gameMessages.findLast(({ text, window }) => {
      return isMessageWindow(window) && cleanGameText(text) !== '' && !this.isCurrentMenuQuestion(text);
    });
    return cleanGameText(message?.text);
  }

  getGetlinPromptContextMessage(prompt: string): string {
    if (!shouldAppendPreviousMessageToGetlinPrompt(prompt)) return '';
    const candidate = this.getRecentRawPrintContextMessage() || this.getLastLineOfCommand();
    return this.isCurrentMenuQuestion(candidate) || isSameText(candidate, prompt) ? '' : candidate;
  }

  /** When the session closes. */
  forgetWindowText(): void {
    this.windowTextBuffers.clear();
    this.promptContextHistory.length = 0;
    this.lastPromptContextMessage = '';
  }

  // --- the callbacks of the message history

  /** The game saves no message history: there is none to hand back. */
  handleGetMessageHistory(): string {
    return '';
  }

  handlePutMessageHistory(message: unknown): number {
    const line = cleanGameText(message);
    if (line !== '') {
      this.rememberPromptContextMessage(line, 'putmsghistory');
      this.storeGameMessage(line, getRuntimeWindowId('WIN_MESSAGE'), 0);
    }
    return 0;
  }

  handleMessageMenu(message: unknown): number {
    if (typeof message === 'string' && cleanGameText(message) !== '') {
      this.rememberPromptContextMessage(message, 'message_menu');
      const window = getRuntimeWindowId('WIN_MESSAGE');
      this.storeGameMessage(message, window, 0);
      this.parts.host.emit({ type: 'text', text: message, window, attr: 0, source: 'message_menu' });
    }
    return 0;
  }

  private isCurrentMenuQuestion(text: string): boolean {
    const question = this.parts.menus.currentMenuQuestionText;
    return Boolean(question) && isSameText(text, question);
  }
}
