import { installHelperCompatibilityShims } from '../../../foreign/standby-accessors';
import type { Checkpoints } from '../files/checkpoints';
import type { FileWriting } from '../files/file-writing';
import type { GameFiles } from '../files/game-files';
import { gameBridgeGlobals, getGameBridge } from '../game/game-bridge';
import type { GameHost } from '../game/game-host';
import type { GameMemory } from '../game/game-memory';
import type { GameModule, GameModuleFactory, GameModuleOptions } from '../game/game-module';
import { buildRuntimeOptionEntries, joinRuntimeOptions } from '../game/runtime-options';
import { listGameFiles, logStartupStage } from '../game/startup-log';
import type { InputRequests } from '../input/input-requests';
import type { CallbackReports } from '../state/callback-reports';
import type { StartupSettings } from '../state/startup-settings';
import { seedRuntimeStatusFieldConstants } from '../texts/status-fields';
import { createGameBridge } from './create-game-bridge';
import { getRuntimeWasmAssetPath, readRuntimeBuildTag, resolveWasmAssetUrl } from './runtime-assets';

const CALLBACK_NAME = 'nethackCallback';
const NO_CALLBACK_DIAGNOSTIC_MS = 3000;
const HELPER_NAMES_SAMPLE = 12;

interface StartupParts {
  host: GameHost;
  callbacks: CallbackReports;
  startup: StartupSettings;
  memory: Pick<GameMemory, 'forgetRuntimePointerContract' | 'validateRuntimePointerContract'>;
  input: Pick<InputRequests, 'consumeStdinByte'>;
  files: Pick<GameFiles, 'load' | 'prepareGameFileSystem'>;
  writing: Pick<FileWriting, 'whenDepartureStands'>;
  checkpoints: Pick<
    Checkpoints,
    'queueCheckpointAutosaveResumeBeforeStartup' | 'updateCheckpointRecoverySupport'
  >;
  handleUICallback(name: string, args: unknown[]): unknown;
  loadRuntimeFactory(): Promise<GameModuleFactory>;
}

/** Starts a game: sets its options, loads its module and runs its `main`. */
export class SessionStartup {
  /** The module while it is still loading, for the log. */
  private loadingModule: GameModule | null = null;
  private lastRunDependencies: number | null = null;

  constructor(private readonly parts: StartupParts) {}

  async initializeNetHack(): Promise<void> {
    try {
      await this.loadAndRunGame();
    } catch (error) {
      console.error('Error initializing local NetHack:', error);
      throw error;
    }
  }

  private async loadAndRunGame(): Promise<void> {
    const { checkpoints, files, host, memory, startup, writing } = this.parts;
    console.log('Starting local NetHack session...');
    gameBridgeGlobals[CALLBACK_NAME] = async (name, ...args) => {
      // What the game says of a hero who is saved or dead is not heard before that is stored.
      const departure = writing.whenDepartureStands();
      if (departure) await departure;
      // A closed session never answers: the game would run on without a pause, and no file could be written.
      if (host.isClosed) return new Promise(() => {});
      return this.parts.handleUICallback(name, args);
    };
    gameBridgeGlobals.nethackGlobal ??= createGameBridge(() => host.nethackModule ?? null);
    seedRuntimeStatusFieldConstants(host.runtimeVersion);
    startup.optionEntries = buildRuntimeOptionEntries(host.startupOptions, host.runtimeVersion);
    if (startup.checkpointEnabled) console.log('Checkpoint startup option is enabled.');

    const module = await this.loadModule();
    host.nethackModule = module;
    memory.forgetRuntimePointerContract();
    checkpoints.updateCheckpointRecoverySupport();
    await files.load(module);
    // If the session was closed meanwhile, no game may begin: nobody would store its files.
    if (host.isClosed) return;

    this.registerCallback(module);
    installHelperCompatibilityShims(getGameBridge());
    memory.validateRuntimePointerContract();
    checkpoints.queueCheckpointAutosaveResumeBeforeStartup();
    this.runMain(module);
    setTimeout(() => this.reportMissingCallbacks(), NO_CALLBACK_DIAGNOSTIC_MS);
  }

  private async loadModule(): Promise<GameModule> {
    const { runtimeVersion } = this.parts.host;
    const wasmAssetPath = getRuntimeWasmAssetPath(runtimeVersion);
    const resolvedWasmAssetUrl = resolveWasmAssetUrl(wasmAssetPath, runtimeVersion);
    const runtimeBuildTag = readRuntimeBuildTag(runtimeVersion);
    console.log('Resolved NetHack wasm asset URL', {
      runtimeVersion,
      wasmAssetPath,
      resolvedWasmAssetUrl,
      runtimeBuildTag,
    });
    const createModule = await this.parts.loadRuntimeFactory();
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
    const { host, input } = this.parts;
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
        const resolvedAssetPath = isGame ? wasmUrl : resolveWasmAssetUrl(assetPath, host.runtimeVersion);
        this.logStage('locateFile', { assetPath, resolvedAssetPath });
        return resolvedAssetPath;
      },
      stdin: () => input.consumeStdinByte(),
      print: (line) => console.log('[WASM stdout]', line),
      printErr: (line) => console.warn('[WASM stderr]', line),
      quit: (status, failure) => {
        const exitCode = toExitCode(status);
        const message =
          failure instanceof Error ? failure.message : (failure as { message?: string })?.message;
        const exitReason = message || `Program terminated with exit(${exitCode})`;
        this.logStage('quit', { exitCode, exitReason });
        host.emitRuntimeTerminated(exitReason, exitCode);
        if (failure) throw failure;
      },
      onExit: (code) => {
        const exitCode = toExitCode(code);
        this.logStage('onExit', { exitCode });
        host.emitRuntimeTerminated(`Program terminated with exit(${exitCode})`, exitCode);
      },
      onAbort: (what) => {
        const text = String(what ?? '').trim();
        const reason = text || 'Runtime aborted';
        this.logStage('onAbort', { reason });
        host.emit({ type: 'runtime_error', error: reason });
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
    this.parts.files.prepareGameFileSystem(this.loadingModule);
  }

  private configureEnvironment(module: GameModule): void {
    const { startup } = this.parts;
    module.ENV ??= {};
    const environment = module.ENV;
    environment.NETHACKOPTIONS = joinRuntimeOptions(environment.NETHACKOPTIONS, startup.optionEntries);
    environment.HACKDIR ||= '/';
    environment.NETHACKDIR ||= '/';
    startup.lastConfiguredNethackOptions = environment.NETHACKOPTIONS;
    console.log(`Configured NETHACKOPTIONS: ${environment.NETHACKOPTIONS}`);
  }

  private injectSysconf(): void {
    try {
      this.loadingModule?.__vrlInjectSysconfCallback?.();
    } catch (error) {
      console.warn('⚠️ sysconf injection callback failed:', error);
    }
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

  private logStage(stage: string, details: Record<string, unknown> = {}): void {
    logStartupStage(this.parts.host.runtimeVersion, this.loadingModule, stage, details);
  }

  private reportMissingCallbacks(): void {
    const { callbacks, host, startup } = this.parts;
    if (callbacks.uiCallbackCount > 0 || host.isClosed) return;
    const bridge = getGameBridge();
    const helperNames = Object.keys(bridge?.helpers ?? {});
    const iflags = bridge?.globals?.iflags as { window_inited?: unknown } | undefined;
    console.warn(
      'No shim UI callbacks received after startup. Runtime may be using a non-shim window port (for example tty), or callback wiring is broken.',
    );
    console.warn('Startup diagnostics:', {
      runtimeVersion: host.runtimeVersion,
      configuredNethackOptions: startup.lastConfiguredNethackOptions,
      helperCount: helperNames.length,
      helperNamesSample: helperNames.slice(0, HELPER_NAMES_SAMPLE),
      windowInited: iflags?.window_inited ?? null,
    });
  }
}

function toExitCode(status: unknown): number {
  return typeof status === 'number' && Number.isFinite(status) ? status : 0;
}
