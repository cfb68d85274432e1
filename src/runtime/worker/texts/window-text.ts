import type { RuntimeEventOf } from '../../protocol';
import type { GameHost } from '../game/game-host';
import { getRuntimeWindowId, isMessageWindow } from '../game/window-ids';
import type { CallbackReports } from '../state/callback-reports';
import type { ShownMenu } from '../state/shown-menu';

const MESSAGE_STORE_LIMIT = 100;
const COMMAND_REQUEST = 'shim_nh_poskey';

export type StoredGameMessage = Pick<RuntimeEventOf<'text'>, 'text' | 'window' | 'attr'>;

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
  readonly promptContextHistory: string[] = [];

  constructor(private readonly parts: WindowTextParts) {}

  private get lastPromptContextMessage(): string {
    return this.promptContextHistory.at(-1) ?? '';
  }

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
    this.gameMessages.push({ text, window, attr });
    if (this.gameMessages.length > MESSAGE_STORE_LIMIT) this.gameMessages.shift();
    if (isMessageWindow(window)) this.rememberPromptContextMessage(text);
  }

  /** A menu's question may come as a message, too. */
  private rememberPromptContextMessage(text: string): void {
    const line = cleanGameText(text);
    if (line !== '' && !this.isCurrentMenuQuestion(line)) this.promptContextHistory.push(line);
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

  getMostRecentToplineMessage(): string {
    const messages = this.gameMessages.filter(({ window }) => isMessageWindow(window));
    const texts = messages.map(({ text }) => cleanGameText(text));
    return texts.findLast((text) => text !== '' && !this.isCurrentMenuQuestion(text)) ?? '';
  }

  getGetlinPromptContextMessage(prompt: string): string {
    if (!shouldAppendPreviousMessageToGetlinPrompt(prompt)) return '';
    const candidate = this.getRecentRawPrintContextMessage() || this.lastPromptContextMessage;
    return this.isCurrentMenuQuestion(candidate) || isSameText(candidate, prompt) ? '' : candidate;
  }

  /** When the session closes. */
  forgetWindowText(): void {
    this.windowTextBuffers.clear();
    this.promptContextHistory.length = 0;
  }

  // --- the callbacks of the message history

  /** The game saves no message history: there is none to hand back. */
  handleGetMessageHistory(): string {
    return '';
  }

  handlePutMessageHistory(message: unknown): number {
    const line = cleanGameText(message);
    if (line !== '') this.storeGameMessage(line, getRuntimeWindowId('WIN_MESSAGE'), 0);
    return 0;
  }

  handleMessageMenu(message: unknown): number {
    if (typeof message === 'string' && cleanGameText(message) !== '') {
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
