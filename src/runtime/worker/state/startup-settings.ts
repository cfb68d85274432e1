import { getGameBridge } from '../game/game-bridge';
import { readGlobalValue } from '../game/game-globals';
import type { GameHost } from '../game/game-host';
import { normalizeCharacterNameValue, resolveStartupExtmenuEnabled } from '../game/runtime-options';

/** What the running game was started with: its options and the hero's name. */
export class StartupSettings {
  /** The game's options in their order, repeats included. */
  optionEntries: readonly string[] = [];
  /** The text that the game was given as NETHACKOPTIONS. */
  lastConfiguredNethackOptions = '';
  /** The last name that was written into the game. */
  lastKnownPlayerName = '';

  constructor(private readonly parts: { host: GameHost }) {}

  /** The game shows its own menu of extended commands. */
  get startupExtmenuEnabled(): boolean {
    const { runtimeVersion, startupOptions } = this.parts.host;
    return resolveStartupExtmenuEnabled(startupOptions.initOptions, runtimeVersion);
  }

  /** The game writes its state into level files that can be recovered. */
  get checkpointEnabled(): boolean {
    return this.optionEntries.includes('checkpoint');
  }

  /** The name under which the game keeps the hero's files. */
  get heroName(): string {
    const { characterCreation } = this.parts.host.startupOptions;
    const names = [this.lastKnownPlayerName, readGlobalValue('plname'), characterCreation?.name];
    return names.map(normalizeCharacterNameValue).find((name) => name !== '') ?? '';
  }

  /** Writes the name into the game's own memory; false when the build doesn't let us. */
  setRuntimePlayerName(text: unknown): boolean {
    const name = normalizeCharacterNameValue(text);
    const globals = getGameBridge()?.globals;
    if (name === '' || !globals) return false;
    const nested = globals.g as Record<string, unknown> | undefined;
    const owner = [globals, nested].find((record) => record && Object.hasOwn(record, 'plname'));
    if (!owner) return false;
    try {
      owner.plname = name;
    } catch (error) {
      console.log('Failed to write runtime player name:', error);
      return false;
    }
    this.lastKnownPlayerName = name;
    return true;
  }
}
