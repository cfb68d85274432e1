import type { WorldView } from '../world-view';

const MAX_GAME_MESSAGES = 100;

export class MessageLog {
  /** Newest first. */
  readonly gameMessages: string[] = [];

  constructor(private readonly view: Pick<WorldView, 'core' | 'publisher' | 'messageSoundHooks'>) {}

  addGameMessage(text: string): void {
    if (!text.trim()) return;
    this.gameMessages.unshift(text);
    if (this.gameMessages.length > MAX_GAME_MESSAGES) this.gameMessages.pop();
    this.view.core.uiAdapter.setGameMessages([...this.gameMessages]);
    this.view.publisher.showFloatingGameMessage(text);
    this.view.messageSoundHooks.playMessageLogSoundEffects(text);
  }
}
