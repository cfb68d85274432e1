/*
 * Takes a session from its startup options to a game that waits for its host. The order is fixed:
 * global callback and bridge, option entries, module, stored files, checks, then main. The steps
 * share state through the parts: host holds the module and the closed flag, and startup the option
 * entries. The loader runs the hooks from buildModuleOptions while it creates the module, so
 * whatever they read must be set before loadModule is called.
 */
import { installHelperCompatibilityShims } from '../../../foreign/standby-accessors';
import type { Checkpoints } from '../files/checkpoints';
import type { FileWriting } from '../files/file-writing';
import type { GameFiles } from '../files/game-files';
import { gameBridgeGlobals, getGameBridge } from '../game/game-bridge';
import { readGlobalValue } from '../game/game-globals';
import type { GameHost } from '../game/game-host';
import type { GameMemory } from '../game/game-memory';
import type { GameModule, GameModuleFactory, GameModuleOptions, LoadingModule } from '../game/game-module';
import { buildRuntimeOptionEntries, joinRuntimeOptions } from '../game/runtime-options';
import { listGameFiles, logStartupStage } from '../game/startup-log';
import type { InputRequests } from '../input/input-requests';
import type { CallbackReports } from '../state/callback-reports';
import type { StartupSettings } from '../state/startup-settings';
import { seedRuntimeStatusFieldConstants } from '../texts/status-fields';
import { createGameBridge } from './create-game-bridge';
import { extractErrorText } from './failure-text';
import { getRuntimeWasmAssetPath, readRuntimeBuildTag, resolveWasmAssetUrl } from './runtime-assets';

/**
 * Serves both as the key on the bridge globals and as the name given to the build, and the two
 * must agree.
 */
const CALLBACK_NAME = 'nethackCallback';
const NO_CALLBACK_DIAGNOSTIC_MS = 3000;
const HELPER_NAMES_SAMPLE = 12;

interface StartupParts {
  host: GameHost;
  callbacks: CallbackReports;
  startup: StartupSettings;
  memory: Pick<GameMemory, 'validateRuntimePointerContract'>;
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
  constructor(private readonly parts: StartupParts) {}

  async initializeNetHack(): Promise<void> {
    try {
      await this.loadAndRunGame();
    } catch (error) {
      console.error('Error initializing local NetHack:', error);
      // Thrown on after logging, so that whoever awaits the start sees it fail.
      throw error;
    }
  }

  private async loadAndRunGame(): Promise<void> {
    const { checkpoints, files, host, memory, startup, writing } = this.parts;
    console.log('Starting local NetHack session...');
    gameBridgeGlobals[CALLBACK_NAME] = async (name, ...args) => {
      // What the game says of a hero who is saved or dead is not heard before that is stored.
      const departure = writing.whenDepartureStands();
      // The closed flag is read after this wait, so a session closed during it gets no answer
      // either.
      if (departure) await departure;
      // A closed session never answers: the game would run on without a pause, and no file could be written.
      if (host.isClosed) return new Promise(() => {});
      return this.parts.handleUICallback(name, args);
    };
    // A bridge that is already there is kept. A new one reads host.nethackModule through the
    // function, as the module is not loaded yet.
    gameBridgeGlobals.nethackGlobal ??= createGameBridge(() => host.nethackModule ?? null);
    seedRuntimeStatusFieldConstants(host.runtimeVersion);
    // Must precede loadModule: configureEnvironment reads these entries in a preRun hook, before
    // the module is returned.
    startup.optionEntries = buildRuntimeOptionEntries(host.startupOptions, host.runtimeVersion);
    if (startup.checkpointEnabled) console.log('Checkpoint startup option is enabled.');

    const module = await this.loadModule();
    // From here on, a bridge made above finds the module.
    host.nethackModule = module;
    checkpoints.updateCheckpointRecoverySupport();
    await files.load(module);
    // If the session was closed meanwhile, no game may begin: nobody would store its files.
    if (host.isClosed) return;

    module.ccall('shim_graphics_set_callback', null, ['string'], [CALLBACK_NAME]);
    installHelperCompatibilityShims(getGameBridge());
    // Throws when the build's pointer tag differs from the configured one. It stands before
    // runMain so that such a build never begins.
    memory.validateRuntimePointerContract();
    // Has to be queued before main, which runs the game up to its first wait.
    checkpoints.queueCheckpointAutosaveResumeBeforeStartup();
    this.runMain(module);
    // Set after main has returned, so the 3 s do not include loading.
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
    this.logStage('module-ready', listGameFiles(module));
    return module;
  }

  /**
   * The loader runs preInit, then preRun, then reports the runtime as initialized, then runs
   * postRun. None of these hooks may use host.nethackModule, which is set only after the factory
   * resolves.
   */
  private buildModuleOptions(wasmUrl: string): GameModuleOptions {
    const { files, host, input } = this.parts;
    // Takes a stage name and returns the hook that logs the files under it.
    const logFiles = (stage: string) => (module: LoadingModule) =>
      this.logStage(stage, listGameFiles(module));
    return {
      preInit: [logFiles('preInit')],
      preRun: [
        (module) => this.configureEnvironment(module),
        (module) => files.prepareGameFileSystem(module),
      ],
      postRun: [logFiles('postRun'), (module) => module.__vrlInjectSysconfCallback?.()],
      // Answers with the wasm address whatever file name is asked for.
      locateFile: () => wasmUrl,
      stdin: () => input.consumeStdinByte(),
      print: (line) => console.log('[WASM stdout]', line),
      // Reports the end and then throws the failure on, because the loader's quit must not return
      // to the program that is exiting. The reason is the failure's own text, such as "Program
      // terminated with exit(0)".
      quit: (exitCode, failure) => {
        const exitReason = extractErrorText(failure);
        this.logStage('quit', { exitCode, exitReason });
        host.emitRuntimeTerminated(exitReason, exitCode);
        throw failure;
      },
      // May follow quit for the same end. The host then emits a single runtime_terminated event.
      onExit: (exitCode) => {
        this.logStage('onExit', { exitCode });
        host.emitRuntimeTerminated(`Program terminated with exit(${exitCode})`, exitCode);
      },
      onAbort: (what) => {
        // An undefined, null or blank cause becomes "Runtime aborted", so the event always has a
        // text.
        const reason = String(what ?? '').trim() || 'Runtime aborted';
        this.logStage('onAbort', { reason });
        host.emit({ type: 'runtime_error', error: reason });
      },
      onRuntimeInitialized: () => this.logStage('onRuntimeInitialized'),
    };
  }

  private configureEnvironment({ ENV: environment }: LoadingModule): void {
    const { startup } = this.parts;
    // Options that the build already has come first: " autoquiver " gives "autoquiver,color,…".
    environment.NETHACKOPTIONS = joinRuntimeOptions(environment.NETHACKOPTIONS, startup.optionEntries);
    // Fills in a missing or empty directory, and keeps one that the build has set.
    environment.HACKDIR ||= '/';
    environment.NETHACKDIR ||= '/';
    startup.lastConfiguredNethackOptions = environment.NETHACKOPTIONS;
    console.log(`Configured NETHACKOPTIONS: ${environment.NETHACKOPTIONS}`);
  }

  /** Returns when the game first waits for the host. */
  private runMain(module: GameModule): void {
    const argv0 = 'nethack';
    // "nethack" takes seven bytes and its closing zero the eighth. A longer name would be cut
    // unless both sizes grow with it.
    const name = module._malloc(8);
    module.stringToUTF8(argv0, name, 8);
    // Room for two pointers of four bytes: the name, then the null that ends a C argument list.
    // The count passed to main is 1, as the null is not counted. Neither block is freed, since the
    // program may read its arguments for as long as it runs.
    const argumentList = module._malloc(8);
    module.setValue(argumentList, name, '*');
    module.setValue(argumentList + 4, 0, '*');
    this.logStage('before-main', { argv0, ...listGameFiles(module) });
    const returnValue = module._main(1, argumentList);
    console.log('NetHack _main invoked', { returnValue, argv0, ...describeHelpers() });
  }

  private logStage(stage: string, details: Record<string, unknown> = {}): void {
    logStartupStage(this.parts.host.runtimeVersion, stage, details);
  }

  private reportMissingCallbacks(): void {
    const { callbacks, host, startup } = this.parts;
    // A single callback proves that the wiring works, and a closed session expects none.
    if (callbacks.uiCallbackCount > 0 || host.isClosed) return;
    console.warn(
      'No shim UI callbacks received after startup. Runtime may be using a non-shim window port (for example tty), or callback wiring is broken.',
    );
    console.warn('Startup diagnostics:', {
      runtimeVersion: host.runtimeVersion,
      configuredNethackOptions: startup.lastConfiguredNethackOptions,
      ...describeHelpers(),
      windowInited: readGlobalValue('iflags', 'window_inited'),
    });
  }
}

function describeHelpers(): Record<string, unknown> {
  // Without a bridge or helpers this gives a count of 0 and an empty sample, so the diagnostics
  // themselves can't fail on it.
  const names = Object.keys(getGameBridge()?.helpers ?? {});
  return { helperCount: names.length, helperNamesSample: names.slice(0, HELPER_NAMES_SAMPLE) };
}
