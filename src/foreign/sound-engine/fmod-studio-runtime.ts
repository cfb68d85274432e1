/*
 * Creates and configures one audio engine, has the loop pump its updates, and resumes its mixer
 * when the browser has interrupted the sound. The `engine` field is the gate: it is filled only
 * after configuration has succeeded, and updates, mixer switches and recovery do nothing while it
 * is null. Initialization comes first, then a user gesture; only after that do focus, visibility
 * and the timer lead to recovery. Disabling suspends the mixer and forgets the gesture, so sound
 * needs a new one after enabling.
 */
import {
  type CoreSystem,
  type EngineModule,
  type EngineOutput,
  type FmodThreadingDiagnostics,
  inspectThreadingDiagnostics,
  loadEngineModule,
  type StudioSystem,
} from './engine-module';
import { EngineUpdateLoop } from './engine-update-loop';

export interface FmodRuntimeOptions {
  scriptPath: string;
  wasmPath: string;
  initialMemoryBytes: number;
  maxVirtualChannels: number;
  /** In samples. */
  dspBufferLength: number;
  dspBufferCount: number;
  /** Between two updates while the page is hidden. */
  updateIntervalMs: number;
  /** Between two attempts to get interrupted sound back. */
  resumeRecoveryIntervalMs: number;
}

const FMOD_RUNTIME_DEFAULT_OPTIONS: FmodRuntimeOptions = {
  scriptPath: 'fmod/fmodstudio.js',
  wasmPath: 'fmod/fmodstudio.wasm',
  initialMemoryBytes: 64 * 1024 * 1024,
  maxVirtualChannels: 1024,
  dspBufferLength: 2048,
  dspBufferCount: 4,
  updateIntervalMs: 16,
  resumeRecoveryIntervalMs: 1250,
};

interface StartedEngine {
  module: EngineModule;
  studioSystem: StudioSystem;
  coreSystem: CoreSystem;
}

type RecoveryReason = 'lifecycle' | 'user-gesture' | 'timer';

/** Runs the audio engine: starts it, keeps it going and brings its sound back after an interruption. */
export class FmodStudioRuntime {
  readonly options: FmodRuntimeOptions;
  private engine: StartedEngine | null = null;
  /** Shared by all who ask while it starts, and afterwards. */
  private starting: Promise<void> | null = null;
  private readonly updateLoop: EngineUpdateLoop;
  private recoveryTimerId: ReturnType<typeof setInterval> | null = null;
  /** Removes the listeners for interruptions. */
  private hooks: AbortController | null = null;
  /**
   * Recovery does nothing until this is true, because browsers commonly refuse to start audio
   * before the user has acted. Disabling clears it.
   */
  private userGestureAudioResumed = false;
  /**
   * Updates can run with every frame, so a lasting error is logged once for each engine rather
   * than each time.
   */
  private isUpdateErrorLogged = false;
  /**
   * May change before there is an engine; initializeInternal() acts on it at its end.
   */
  private enabled = true;

  constructor(options: Partial<FmodRuntimeOptions> = {}) {
    // An option passed as undefined also replaces its default, so leave out what is to stay.
    this.options = { ...FMOD_RUNTIME_DEFAULT_OPTIONS, ...options };
    // A whole number of at least 5: 16.6 becomes 17, and 2 becomes 5.
    const intervalMs = Math.max(5, Math.round(this.options.updateIntervalMs));
    this.updateLoop = new EngineUpdateLoop(intervalMs, () => this.update());
  }

  // --- start and end

  initialize(): Promise<void> {
    // The promise is stored at once, so callers that overlap share one start. A failure clears the
    // field, which lets a later call try again, and is thrown on to everyone who waited.
    this.starting ??= this.initializeInternal().catch((error) => {
      this.forgetEngine();
      throw error;
    });
    return this.starting;
  }

  private async initializeInternal(): Promise<void> {
    const { options } = this;
    const module = await loadEngineModule(options);
    const studio: EngineOutput<StudioSystem> = {};
    assertOk(module, module.Studio_System_Create(studio), 'Studio_System_Create');
    if (!studio.val) throw new Error('FMOD Studio_System_Create returned no system object');
    const core: EngineOutput<CoreSystem> = {};
    assertOk(module, studio.val.getCoreSystem(core), 'Studio System::getCoreSystem');
    if (!core.val) throw new Error('FMOD getCoreSystem returned no core system object');
    const engine = { module, studioSystem: studio.val, coreSystem: core.val };
    this.configure(engine);
    // Set only now, so that a failed configuration never counts as initialized, and before the
    // lines below, because switchMixer() needs it.
    this.engine = engine;
    this.bindAudioRecoveryHooks();
    // A setEnabled(false) during loading found no engine to suspend; that is made up for here.
    if (this.enabled) this.updateLoop.start();
    else this.switchMixer('mixerSuspend');
  }

  private configure({ module, studioSystem, coreSystem }: StartedEngine): void {
    const { dspBufferLength, dspBufferCount, maxVirtualChannels } = this.options;
    const check = (result: number, label: string) => assertOk(module, result, label);
    // Buffer size and software format must be set before the system is initialized below; FMOD
    // does not accept them afterwards.
    check(coreSystem.setDSPBufferSize(dspBufferLength, dspBufferCount), 'Core System::setDSPBufferSize');
    const rate: EngineOutput<number> = {};
    check(coreSystem.getDriverInfo(0, null, null, rate, null, null), 'Core System::getDriverInfo');
    // The mixer follows the rate of driver 0, cut to a whole number. If the rate is missing,
    // infinite or not above zero, the format is left as the engine has it.
    if (rate.val !== undefined && Number.isFinite(rate.val) && rate.val > 0) {
      const result = coreSystem.setSoftwareFormat(Math.trunc(rate.val), module.SPEAKERMODE_DEFAULT, 0);
      check(result, 'Core System::setSoftwareFormat');
    }
    const { STUDIO_INIT_NORMAL, INIT_NORMAL } = module;
    const result = studioSystem.initialize(maxVirtualChannels, STUDIO_INIT_NORMAL, INIT_NORMAL, null);
    check(result, 'Studio System::initialize');
  }

  isInitialized(): boolean {
    return this.engine !== null;
  }

  getThreadingDiagnostics(): FmodThreadingDiagnostics {
    return inspectThreadingDiagnostics(this.engine?.module ?? null);
  }

  dispose(): void {
    // Goes first, as suspending the mixer needs the engine that forgetEngine() drops. It leaves
    // the runtime disabled: an engine initialized later stays suspended until it is enabled and a
    // gesture follows.
    this.setEnabled(false);
    this.forgetEngine();
  }

  private forgetEngine(): void {
    this.updateLoop.stop();
    this.stopResumeRecoveryLoop();
    this.hooks?.abort();
    this.hooks = null;
    this.engine = null;
    this.starting = null;
    this.userGestureAudioResumed = false;
    this.isUpdateErrorLogged = false;
  }

  // --- on and off

  setEnabled(enabled: boolean): void {
    if (enabled === this.enabled) return;
    this.enabled = enabled;
    if (!this.engine) return;
    // Enabling restarts only the updates. The mixer stays suspended until resumeFromUserGesture()
    // is called.
    if (enabled) {
      this.updateLoop.start();
      return;
    }
    this.stopResumeRecoveryLoop();
    this.updateLoop.stop();
    this.switchMixer('mixerSuspend');
    this.userGestureAudioResumed = false;
  }

  resumeFromUserGesture(): void {
    if (!this.enabled || !this.engine) return;
    // Must be set before the recovery call below, which returns early without it.
    this.userGestureAudioResumed = true;
    const intervalMs = Math.max(500, Math.round(this.options.resumeRecoveryIntervalMs));
    // Repeated gestures keep the one timer that runs. Its interval is at least 500 ms.
    this.recoveryTimerId ??= setInterval(() => this.recoverAudioAfterInterruption('timer'), intervalMs);
    this.recoverAudioAfterInterruption('user-gesture');
  }

  update(): void {
    if (!this.engine) return;
    const { module, studioSystem } = this.engine;
    const result = studioSystem.update();
    if (result === module.OK || this.isUpdateErrorLogged) return;
    this.isUpdateErrorLogged = true;
    console.warn(`FMOD Studio::System::update failed: ${formatResult(module, result)}`);
  }

  /**
   * A failure is only logged, so that callers can finish their other steps.
   */
  private switchMixer(operation: 'mixerSuspend' | 'mixerResume'): void {
    if (!this.engine) return;
    const { module, coreSystem } = this.engine;
    try {
      assertOk(module, coreSystem[operation](), `Core System::${operation}`);
    } catch (error) {
      console.warn(`Failed to ${operation === 'mixerSuspend' ? 'suspend' : 'resume'} FMOD mixer:`, error);
    }
  }

  // --- after an interruption

  private bindAudioRecoveryHooks(): void {
    this.hooks = new AbortController();
    const { signal } = this.hooks;
    const recover = () => this.recoverAudioAfterInterruption('lifecycle');
    window.addEventListener('focus', recover, { signal });
    window.addEventListener('pageshow', recover, { signal });
    const handleVisibility = () => {
      // A hidden page gets no animation frames, so a running loop is restarted to swap its pending
      // frame for a timer, or back. A stopped loop stays stopped.
      if (this.updateLoop.isRunning) this.updateLoop.start();
      if (document.visibilityState === 'visible') recover();
    };
    document.addEventListener('visibilitychange', handleVisibility, { signal });
  }

  private recoverAudioAfterInterruption(reason: RecoveryReason): void {
    if (!this.enabled || !this.engine || !this.userGestureAudioResumed) return;
    const { mContext, context } = this.engine.module;
    const audioContext = mContext ?? context;
    // Widened to string because "interrupted", which some browsers report, may be absent from the
    // typed states.
    const state: string | undefined = audioContext?.state;
    const isInterrupted = state === 'suspended' || state === 'interrupted';
    // True if no context was found or its state is an unfamiliar one.
    const isUnreadable = !isInterrupted && state !== 'running' && state !== 'closed';
    // A gesture passes in every state. The timer passes only for an interrupted context, a
    // lifecycle event also for an unreadable one; with "running", both stop here.
    if (reason !== 'user-gesture' && !isInterrupted && !(isUnreadable && reason !== 'timer')) return;
    this.switchMixer('mixerResume');
    // A refused resume is ignored, since the timer asks again while the context stays suspended.
    void audioContext?.resume?.()?.catch(() => {});
  }

  private stopResumeRecoveryLoop(): void {
    if (this.recoveryTimerId !== null) clearInterval(this.recoveryTimerId);
    this.recoveryTimerId = null;
  }
}

function assertOk(module: EngineModule, result: number, label: string): void {
  if (result !== module.OK) throw new Error(`${label} failed: ${formatResult(module, result)} (${result})`);
}

function formatResult(module: EngineModule, code: number): string {
  // Getting the text may itself throw; the bare code is then reported, so that the first error is
  // not lost.
  try {
    return module.ErrorString(code);
  } catch {
    return `FMOD error ${code}`;
  }
}
