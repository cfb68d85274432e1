import type { ClientOptions } from '../config/client-options';
import { normalizeClientOptions } from '../config/client-options-normaliser';
import { DEFAULT_RUNTIME_VERSION, type RuntimeVersion } from '../config/runtime-version';
import type { StartupOptionEntry } from '../config/startup-options';
import type { RuntimeCharacterCreation, RuntimeEventOf } from '../runtime/protocol';
import { resolveStartupExtmenuEnabled } from './connection/startup-input-options';
import type { UiAdapter } from './interface/game-ui-state';

export type PlayMode = 'normal' | 'fps';

/** Which game to start and how. */
export interface CharacterCreationConfig extends RuntimeCharacterCreation {
  playMode: PlayMode;
  runtimeVersion?: RuntimeVersion;
  initOptions?: StartupOptionEntry[];
  /** The player knows that nothing can be stored. */
  playsWithoutStorage?: true;
}

export interface WorldViewOptions {
  /** Receives the canvas; without it the page's body does. */
  mountElement?: HTMLElement | null;
  uiAdapter: UiAdapter;
  characterCreationConfig?: CharacterCreationConfig;
  clientOptions?: Partial<ClientOptions>;
  /** Sets the page's logging switch; absent leaves it as it is. */
  loggingEnabled?: boolean;
}

export interface MapCell {
  x: number;
  y: number;
}

/** What every other part of the view reads: the game's configuration, the modes and where the hero is. */
export class ViewCore {
  readonly uiAdapter: UiAdapter;
  readonly mountElement: HTMLElement | null;
  /** Its `playMode` follows the view's. */
  readonly characterCreationConfig: CharacterCreationConfig;
  /** Always complete and valid; replaced as a whole. */
  clientOptions: ClientOptions;
  /** "#" goes to the game instead of opening the view's own command prompt. */
  readonly useNativeExtendedCommandMenu: boolean;
  /** Set at the beginning of the teardown. Code that runs after a wait or as a callback must check it. */
  disposed = false;
  /** Its signal removes every page listener of the view in the teardown. */
  readonly domEventAbortController = new AbortController();
  /** The hero's cell; replaced as a whole. */
  playerPos: MapCell = { x: 0, y: 0 };
  /** The cell of the player's cursor while the game asks for a place. */
  positionCursor: MapCell | null = null;
  /** What the hero's cell doesn't show: who sits on his steed, and whether he is in water. Replaced as a whole. */
  heroPosture: Pick<RuntimeEventOf<'hero_posture'>, 'rider' | 'isInWater'> = {
    rider: null,
    isInWater: false,
  };
  /** The game has told a hero's position. */
  hasSeenPlayerPosition = false;

  constructor(options: WorldViewOptions) {
    this.uiAdapter = options.uiAdapter;
    this.mountElement = options.mountElement ?? null;
    this.characterCreationConfig = options.characterCreationConfig ?? {
      mode: 'create',
      playMode: 'normal',
      runtimeVersion: DEFAULT_RUNTIME_VERSION,
    };
    this.useNativeExtendedCommandMenu = resolveStartupExtmenuEnabled(
      this.characterCreationConfig.initOptions,
    );
    this.clientOptions = normalizeClientOptions(options.clientOptions);
  }

  /** Never "fps" in the terminal display mode. */
  get playMode(): PlayMode {
    return this.isFpsMode() ? 'fps' : 'normal';
  }

  isFpsMode(): boolean {
    return this.clientOptions.fpsMode;
  }

  isTerminalDisplayMode(): boolean {
    return this.clientOptions.tilesetMode === 'terminal';
  }

  resolveRuntimeVersion(): RuntimeVersion {
    return this.characterCreationConfig.runtimeVersion ?? DEFAULT_RUNTIME_VERSION;
  }
}
