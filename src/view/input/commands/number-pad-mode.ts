import { resolveStartupNumberPadModeEnabled } from '../../connection/startup-input-options';
import type { WorldView } from '../../world-view';

/** Which of the game's two layouts of direction keys is in force. */
export class NumberPadMode {
  /** Digits are directions; otherwise the letters h, j, k, l, y, u, b and n are. */
  numberPadModeEnabled = true;

  constructor(private readonly view: Pick<WorldView, 'core' | 'messageLog'>) {}

  readStartupNumberPadMode(): void {
    const { characterCreationConfig, uiAdapter } = this.view.core;
    this.numberPadModeEnabled = resolveStartupNumberPadModeEnabled(characterCreationConfig.initOptions);
    uiAdapter.setNumberPadModeEnabled(this.numberPadModeEnabled);
  }

  setNumberPadModeEnabled(enabled: boolean, { announce = true }: { announce?: boolean } = {}): void {
    if (enabled === this.numberPadModeEnabled) return;
    this.numberPadModeEnabled = enabled;
    const { core, messageLog } = this.view;
    core.uiAdapter.setNumberPadModeEnabled(enabled);
    // At its start the game reports the mode that was set up, which is no news for the player.
    if (!announce || !core.hasSeenPlayerPosition) return;
    messageLog.addGameMessage(`Number pad mode: ${enabled ? 'numpad' : 'hjklyubn'}`);
  }
}
