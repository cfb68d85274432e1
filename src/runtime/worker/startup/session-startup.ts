import { gameBridgeGlobals, getGameBridge } from '../game/game-bridge';
import type { GameFileSyncCallback, GameModule, GameModuleOptions } from '../game/game-module';
import type { LocalNetHackSession } from '../local-nethack-session';
import { seedRuntimeStatusFieldConstants } from '../texts/status-fields';
import { getRuntimeWasmAssetPath, readRuntimeBuildTag, resolveWasmAssetUrl } from './runtime-assets';
import {
  buildRuntimeOptionEntries,
  joinRuntimeOptions,
  normalizeCharacterNameValue,
  normalizeRuntimeVersion,
  resolveStartupExtmenuEnabled,
} from './runtime-options';
import { createGameBridge, installHelperCompatibilityShims } from './standby-accessors';
import { describeModule, listGameFiles } from './startup-log';

const CALLBACK_NAME = 'nethackCallback';
const NO_CALLBACK_DIAGNOSTIC_MS = 3000;
const SNAPSHOT_BATCH_TILES = 500;
const SNAPSHOT_MESSAGES = 30;
const HELPER_NAMES_SAMPLE = 12;

/** How a game comes to life: its options, its module, its `main`, and the snapshot that the page begins with. */
export class SessionStartup {
  /** The game's options in their order, repeats included. */
  optionEntries: readonly string[] = [];
  /** The text that the game was given as NETHACKOPTIONS. */
  lastConfiguredNethackOptions = '';
  /** The last name that was written into the game. */
  lastKnownPlayerName = '';
  private startupNoCallbackTimer: ReturnType<typeof setTimeout> | null = null;
  /** The module as far as it has come, for the log. */
  private loadingModule: GameModule | null = null;
  private lastRunDependencies: number | null = null;

  constructor(private readonly session: LocalNetHackSession) {}

  /** The game shows its own menu of extended commands. */
  get startupExtmenuEnabled(): boolean {
    const { initOptions, runtimeVersion } = this.session.startupOptions;
    return resolveStartupExtmenuEnabled(initOptions, normalizeRuntimeVersion(runtimeVersion));
  }

  /** The game writes its state into level files that can be recovered. */
  get checkpointEnabled(): boolean {
    return this.optionEntries.includes('checkpoint');
  }

  async initializeNetHack(): Promise<void> {
    try {
      await this.loadAndRunGame();
    } catch (error) {
      console.error('Error initializing local NetHack:', error);
      throw error;
    }
  }

  private async loadAndRunGame(): Promise<void> {
    const { session } = this;
    console.log('Starting local NetHack session...');
    gameBridgeGlobals[CALLBACK_NAME] = async (name, ...args) => {
      // An answer would let the game play on, and no timer or file could finish. So it stays suspended.
      if (session.isClosed) return new Promise(() => {});
      return session.handleUICallback(name, args);
    };
    session.runtimeVersion = normalizeRuntimeVersion(session.startupOptions.runtimeVersion);
    gameBridgeGlobals.nethackGlobal ??= createGameBridge(() => session.nethackModule ?? null);
    seedRuntimeStatusFieldConstants(session.runtimeVersion);
    this.optionEntries = buildRuntimeOptionEntries(session.startupOptions, session.runtimeVersion);
    if (this.checkpointEnabled) console.log('Checkpoint startup option is enabled.');

    const module = await this.loadModule();
    session.nethackInstance = module;
    session.nethackModule = module;
    session.memory.forgetRuntimePointerContract();
    session.checkpoints.updateCheckpointRecoverySupport();
    await this.restoreRootFiles(module);
    // A session that was closed meanwhile must not begin a game, whose files would be written by nobody.
    if (session.isClosed) return;

    this.registerCallback(module);
    installHelperCompatibilityShims(getGameBridge());
    session.memory.validateRuntimePointerContract();
    session.checkpoints.queueCheckpointAutosaveResumeBeforeStartup();
    this.runMain(module);
    this.scheduleStartupNoCallbackDiagnostic();
  }

  private async loadModule(): Promise<GameModule> {
    const { runtimeVersion } = this.session;
    const wasmAssetPath = getRuntimeWasmAssetPath(runtimeVersion);
    const resolvedWasmAssetUrl = resolveWasmAssetUrl(wasmAssetPath, runtimeVersion);
    const runtimeBuildTag = readRuntimeBuildTag(runtimeVersion);
    console.log('Resolved NetHack wasm asset URL', {
      runtimeVersion,
      wasmAssetPath,
      resolvedWasmAssetUrl,
      runtimeBuildTag,
    });
    const createModule = await this.session.loadRuntimeFactory();
    const module = await createModule(this.buildModuleOptions(resolvedWasmAssetUrl));
    this.loadingModule = module;
    this.logStage('module-ready', {
      ...listGameFiles(module),
      hasMain: typeof module._main === 'function',
      hasSetCallback: typeof module._shim_graphics_set_callback === 'function',
    });
    return module;
  }

  private buildModuleOptions(wasmUrl: string): GameModuleOptions {
    const { session } = this;
    const remember = (stage: string) => (module?: GameModule) => {
      this.loadingModule = module ?? this.loadingModule;
      this.logStage(stage, listGameFiles(this.loadingModule));
    };
    return {
      noInitialRun: true,
      preInit: [remember('preInit')],
      preRun: [(module) => this.prepareModule(module)],
      postRun: [remember('postRun'), () => this.injectSysconf()],
      locateFile: (assetPath) => {
        const isGame = assetPath.endsWith('.wasm');
        const resolvedAssetPath = isGame ? wasmUrl : resolveWasmAssetUrl(assetPath, session.runtimeVersion);
        this.logStage('locateFile', { assetPath, resolvedAssetPath });
        return resolvedAssetPath;
      },
      stdin: () => session.input.consumeStdinByte(),
      print: (line) => console.log('[WASM stdout]', line),
      printErr: (line) => console.warn('[WASM stderr]', line),
      quit: (status, failure) => {
        const exitCode = toExitCode(status);
        const message =
          failure instanceof Error ? failure.message : (failure as { message?: string })?.message;
        const exitReason = message || `Program terminated with exit(${exitCode})`;
        this.logStage('quit', { exitCode, exitReason });
        session.emitRuntimeTerminated(exitReason, exitCode);
        if (failure) throw failure;
      },
      onExit: (code) => {
        const exitCode = toExitCode(code);
        this.logStage('onExit', { exitCode });
        session.emitRuntimeTerminated(`Program terminated with exit(${exitCode})`, exitCode);
      },
      onAbort: (what) => {
        const text = String(what ?? '').trim();
        const reason = text || 'Runtime aborted';
        this.logStage('onAbort', { reason });
        session.emit({ type: 'runtime_error', error: reason });
      },
      monitorRunDependencies: (remainingDependencies) => {
        if (remainingDependencies === this.lastRunDependencies) return;
        this.lastRunDependencies = remainingDependencies;
        this.logStage('runDependencies', { remainingDependencies });
      },
      onRuntimeInitialized: remember('onRuntimeInitialized'),
    };
  }

  /** The last step before the module counts as loaded: the game's environment and its files. */
  private prepareModule(module: GameModule | undefined): void {
    this.loadingModule = module ?? this.loadingModule;
    if (!this.loadingModule) return;
    this.configureEnvironment(this.loadingModule);
    this.session.files.prepareGameFileSystem(this.loadingModule);
  }

  private configureEnvironment(module: GameModule): void {
    module.ENV ??= {};
    const environment = module.ENV;
    environment.NETHACKOPTIONS = joinRuntimeOptions(environment.NETHACKOPTIONS, this.optionEntries);
    environment.HACKDIR ||= '/';
    environment.NETHACKDIR ||= '/';
    this.lastConfiguredNethackOptions = environment.NETHACKOPTIONS;
    console.log(`Configured NETHACKOPTIONS: ${this.lastConfiguredNethackOptions}`);
  }

  private injectSysconf(): void {
    try {
      this.loadingModule?.__vrlInjectSysconfCallback?.();
    } catch (error) {
      console.warn('⚠️ sysconf injection callback failed:', error);
    }
  }

  /** The stored files are read back before anything writes their database again. */
  private async restoreRootFiles(module: GameModule): Promise<void> {
    const restore = module.__vrlHydrateRootPersistence;
    if (!restore) return;
    try {
      const error = await reportOf(restore);
      if (error) console.warn('NetHack root persistence restore failed:', error);
      if (error) this.logStage('root-persistence-error', { error: String(error) });
      else this.logStage('root-persistence-hydrated', listGameFiles(module));
    } catch (error) {
      console.warn('NetHack root persistence restore threw:', error);
      this.logStage('root-persistence-error', { error: String(error) });
    }
    module.__vrlFlushRootPersistence?.('postRun', (error) => {
      if (error) console.warn('NetHack root persistence postRun flush failed:', error);
    });
  }

  private registerCallback(module: GameModule): void {
    if (!module.ccall) throw new Error('The game build has no call-by-name wrapper.');
    const callbackType = typeof gameBridgeGlobals[CALLBACK_NAME];
    console.log('Registering shim callback', { callbackName: CALLBACK_NAME, callbackType });
    module.ccall('shim_graphics_set_callback', null, ['string'], [CALLBACK_NAME]);
    console.log('shim_graphics_set_callback invoked');
  }

  /** Returns when the game first waits for the host. */
  private runMain(module: GameModule): void {
    const { _malloc: reserve, _main: main, setValue, stringToUTF8 } = module;
    if (!reserve || !main || !setValue || !stringToUTF8)
      throw new Error('The game build has no main program.');
    const argv0 = 'nethack';
    const name = reserve(8);
    stringToUTF8(argv0, name, 8);
    const argumentList = reserve(8);
    setValue(argumentList, name, '*');
    setValue(argumentList + 4, 0, '*');
    this.logStage('before-main', { argc: 1, argv0, ...listGameFiles(module) });
    const returnValue = main(1, argumentList);
    const helperNames = Object.keys(getGameBridge()?.helpers ?? {});
    console.log('NetHack _main invoked', {
      returnValue,
      argc: 1,
      argv0,
      helperCountAfterMain: helperNames.length,
      helperNamesSample: helperNames.slice(0, HELPER_NAMES_SAMPLE),
    });
  }

  logStage(stage: string, details: Record<string, unknown> = {}): void {
    const prefix = `[WASM startup:${this.session.runtimeVersion}]`;
    console.log(`${prefix} ${stage}`, { ...describeModule(this.loadingModule), ...details });
  }

  scheduleStartupNoCallbackDiagnostic(): void {
    this.clearStartupNoCallbackTimer();
    if (this.session.callbacks.uiCallbackCount > 0 || this.session.isClosed) return;
    this.startupNoCallbackTimer = setTimeout(() => this.reportMissingCallbacks(), NO_CALLBACK_DIAGNOSTIC_MS);
  }

  clearStartupNoCallbackTimer(): void {
    if (this.startupNoCallbackTimer !== null) clearTimeout(this.startupNoCallbackTimer);
    this.startupNoCallbackTimer = null;
  }

  private reportMissingCallbacks(): void {
    this.startupNoCallbackTimer = null;
    if (this.session.callbacks.uiCallbackCount > 0 || this.session.isClosed) return;
    const bridge = getGameBridge();
    const helperNames = Object.keys(bridge?.helpers ?? {});
    const iflags = bridge?.globals?.iflags as { window_inited?: unknown } | undefined;
    console.warn(
      'No shim UI callbacks received after startup. Runtime may be using a non-shim window port (for example tty), or callback wiring is broken.',
    );
    console.warn('Startup diagnostics:', {
      runtimeVersion: this.session.runtimeVersion,
      configuredNethackOptions: this.lastConfiguredNethackOptions,
      helperCount: helperNames.length,
      helperNamesSample: helperNames.slice(0, HELPER_NAMES_SAMPLE),
      windowInited: iflags?.window_inited ?? null,
    });
  }

  async start(): Promise<void> {
    await this.session.ready;
    this.session.status.emitStartupObjectTileMap();
    this.sendReconnectSnapshot();
    this.session.requestRuntimeGlobalsSnapshot();
  }

  /** All that the page needs to draw a game that is already running. */
  sendReconnectSnapshot(): void {
    const { session } = this;
    session.emit({ type: 'clear_scene' });
    session.commands.emitExtendedCommands('snapshot');
    const tiles = [...session.mapCells.gameMap.values()];
    for (let first = 0; first < tiles.length; first += SNAPSHOT_BATCH_TILES) {
      session.emit({ type: 'map_glyph_batch', tiles: tiles.slice(first, first + SNAPSHOT_BATCH_TILES) });
    }
    session.emit({ type: 'player_position', ...session.callbacks.playerPosition });
    for (const update of session.status.latestStatusUpdates.values()) session.emit(update);
    const items = session.menus.latestInventoryItems.map((item) => ({ ...item }));
    session.emit({ type: 'inventory_update', items, window: 4 });
    for (const { text, window, attr } of session.windows.gameMessages.slice(-SNAPSHOT_MESSAGES)) {
      session.emit({ type: 'text', text, window, attr });
    }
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

function toExitCode(status: unknown): number {
  return typeof status === 'number' && Number.isFinite(status) ? status : 0;
}

/** What an operation reports back: an error, or nothing. */
function reportOf(operation: (callback: GameFileSyncCallback) => void): Promise<unknown> {
  return new Promise((resolve) => operation(resolve));
}
