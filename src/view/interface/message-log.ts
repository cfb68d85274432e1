import type { SoundEffectKey } from '../../sounds/sound-effects';
import type { WorldView } from '../world-view';

const MAX_GAME_MESSAGES = 100;

export class MessageLog {
  /** Newest first. */
  readonly gameMessages: string[] = [];

  constructor(private readonly view: Pick<WorldView, 'core' | 'publisher' | 'messageSoundHooks'>) {}

  /** A quiet one is only written down: the player reads it elsewhere. The silent sounds aren't heard with it. */
  addGameMessage(
    text: string,
    {
      isQuiet = false,
      silentSounds = [],
    }: { isQuiet?: boolean; silentSounds?: readonly SoundEffectKey[] } = {},
  ): void {
    if (!text.trim()) return;
    const { core, publisher, messageSoundHooks } = this.view;
    this.gameMessages.unshift(text);
    if (this.gameMessages.length > MAX_GAME_MESSAGES) this.gameMessages.pop();
    core.uiAdapter.setGameMessages([...this.gameMessages]);
    if (isQuiet) return;
    publisher.showFloatingGameMessage(text);
    messageSoundHooks.playMessageLogSoundEffects(text, { suppressKeys: silentSounds });
  }

  /** For the player who wants to read what is written down already. */
  showAgain(text: string): void {
    if (text.trim()) this.view.publisher.showFloatingGameMessage(text);
  }
}
