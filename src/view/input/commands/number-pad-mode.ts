import type { NumberPadSetting } from '../../../config/directions';
import { resolveStartupNumberPadModeEnabled } from '../../connection/startup-input-options';
import type { WorldView } from '../../world-view';

/** Which keys the game reads as directions. */
export class NumberPadMode {
  setting: NumberPadSetting = 1;
  /** At its start the game reports the mode that was set up or stored with the hero, which is no news for the player. */
  isNews = false;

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

  /** The game reports it. */
  changeSetting(setting: NumberPadSetting): void {
    const { core, messageLog } = this.view;
    const oldKeys = nameKeys(this.setting);
    this.setting = setting;
    core.uiAdapter.setNumberPadModeEnabled(this.numberPadModeEnabled);
    const keys = nameKeys(setting);
    if (keys !== oldKeys && this.isNews) messageLog.addGameMessage(`Number pad mode: ${keys}`);
  }
}

function nameKeys(setting: NumberPadSetting): string {
  if (setting > 0) return 'numpad';
  return setting === 0 ? 'hjklyubn' : 'hjklzubn';
}
