import type { NumberPadSetting } from '../../../config/directions';
import { resolveStartupNumberPadModeEnabled } from '../../connection/startup-input-options';
import type { WorldView } from '../../world-view';

/** Which keys the game reads as directions. */
export class NumberPadMode {
  setting: NumberPadSetting = 1;

  constructor(private readonly view: Pick<WorldView, 'core' | 'messageLog'>) {}

  get numberPadModeEnabled(): boolean {
    return this.setting > 0;
  }

  readStartupNumberPadMode(): void {
    const { characterCreationConfig, uiAdapter } = this.view.core;
    this.setting = resolveStartupNumberPadModeEnabled(characterCreationConfig.initOptions) ? 1 : 0;
    uiAdapter.setNumberPadModeEnabled(this.numberPadModeEnabled);
  }

  /** The game's variables only tell whether digits are directions, and repeat what is known. */
  setNumberPadModeEnabled(enabled: boolean): void {
    if (enabled === this.numberPadModeEnabled) return;
    this.setting = enabled ? 1 : 0;
    this.view.core.uiAdapter.setNumberPadModeEnabled(enabled);
  }

  /** The player has changed it in the game. */
  changeSetting(setting: NumberPadSetting): void {
    const { core, messageLog } = this.view;
    const oldKeys = nameKeys(this.setting);
    this.setting = setting;
    core.uiAdapter.setNumberPadModeEnabled(this.numberPadModeEnabled);
    const keys = nameKeys(setting);
    // At its start the game reports the mode that was set up, which is no news for the player.
    if (keys !== oldKeys && core.hasSeenPlayerPosition) messageLog.addGameMessage(`Number pad mode: ${keys}`);
  }
}

function nameKeys(setting: NumberPadSetting): string {
  if (setting > 0) return 'numpad';
  return setting === 0 ? 'hjklyubn' : 'hjklzubn';
}
