/*
 * Ties the player's sound setting to the FMOD runtime. A change of the settings goes to
 * syncWithClientOptions, which passes the wish on and starts the runtime if it is not yet
 * initialised. The start is asynchronous, so the view's core is read again when it ends, and the
 * outcome is then logged with the threading mode that FMOD got. A failed start ends as a console
 * warning, and the game goes on without the engine.
 */
import { logAppLine } from '../../view/app-logging';
import type { WorldView } from '../../view/world-view';
import { isLikelyPhoneShellEnvironment } from '../native-shells';
import type { FmodThreadingDiagnostics } from './engine-module';
import { type FmodRuntimeOptions, FmodStudioRuntime } from './fmod-studio-runtime';

/**
 * A new target needs a row in RUNTIME_OPTIONS, whose keys are also the names that
 * resolveDeploymentTarget accepts.
 */
export type FmodDeploymentTarget = 'desktop' | 'phone' | 'static' | 'web';

/** Small buffers answer faster, large ones stutter less. */
const RUNTIME_OPTIONS: Readonly<Record<FmodDeploymentTarget, Partial<FmodRuntimeOptions>>> = {
  desktop: { dspBufferLength: 1024, resumeRecoveryIntervalMs: 1000 },
  phone: { dspBufferCount: 6, resumeRecoveryIntervalMs: 1000 },
  static: {},
  web: {},
};

/**
 * Start of each hint; the texts added to it bring their own colon or full stop.
 */
const COPY_MODE = 'FMOD is using AudioWorklet copy mode';
const DESKTOP_SHELL_USER_AGENT = /\bVorlithDesktop\b/i;
/**
 * Compared with location.hostname, which has no port and writes an IPv6 address in brackets.
 */
const LOOPBACK_HOSTS = ['localhost', '127.0.0.1', '[::1]'];

function resolveDeploymentTarget(): FmodDeploymentTarget {
  const target = String(import.meta.env?.VITE_DEPLOYMENT_TARGET ?? '');
  // Object.hasOwn accepts the table's own keys and not inherited names such as "toString"; a
  // missing or unknown target counts as "web".
  return Object.hasOwn(RUNTIME_OPTIONS, target) ? (target as FmodDeploymentTarget) : 'web';
}

/** Starts the audio engine where the site has one. All sounds play without it, too. */
export class AudioEngine {
  /**
   * Must stay above `runtime`: fields are initialised in order, and the next one reads this.
   */
  private readonly deploymentTarget = resolveDeploymentTarget();
  private readonly runtime = new FmodStudioRuntime(RUNTIME_OPTIONS[this.deploymentTarget]);
  /**
   * True while a start is awaited, so that settings changed in the meantime do not begin a second
   * one.
   */
  private fmodRuntimeInitializationInFlight = false;

  /**
   * Only `core` is needed, and it is read at each use, so changed options are seen without being
   * handed over.
   */
  constructor(private readonly view: Pick<WorldView, 'core'>) {}

  /** After every change of the settings; an engine that failed to start gets another try then. */
  syncWithClientOptions(): void {
    const { soundEnabled } = this.view.core.clientOptions;
    // The runtime hears of the wish even when sound is off, which is how a running engine is put
    // to rest.
    this.runtime.setEnabled(soundEnabled);
    if (soundEnabled && !this.runtime.isInitialized()) void this.initializeFmodRuntime();
  }

  /**
   * Starts the runtime at most once at a time and catches a failed start itself, so the caller
   * need not await it.
   */
  private async initializeFmodRuntime(): Promise<void> {
    if (this.fmodRuntimeInitializationInFlight) return;
    // Asking for files that aren't there would show an error in the browser's console.
    if (!('FMODModule' in globalThis) && !import.meta.env?.VITE_HAS_AUDIO_ENGINE) {
      // Returns before the flag is set, so there is nothing to undo; a later sync with sound on
      // checks again.
      logAppLine('[Vorlith] FMOD is not part of this site; sounds play through Web Audio.');
      return;
    }
    // Set before the first await, so no other call can get in between the check and this line.
    this.fmodRuntimeInitializationInFlight = true;
    try {
      await this.runtime.initialize();
      // The setting may have changed meanwhile, or the view may be gone.
      const { disposed, clientOptions } = this.view.core;
      // A dispose during the wait came before the start was complete, so the finished runtime is
      // disposed here. If the player switched sound off meanwhile, the other branch passes that
      // on.
      if (disposed) this.runtime.dispose();
      else this.runtime.setEnabled(clientOptions.soundEnabled);
      if (!disposed) this.report(clientOptions.soundEnabled);
    } catch (error) {
      console.warn('FMOD Studio runtime is unavailable; continuing without audio.', error);
    } finally {
      // Cleared after a failure too; otherwise the next change of the settings could not try
      // again.
      this.fmodRuntimeInitializationInFlight = false;
    }
  }

  private report(isSoundEnabled: boolean): void {
    if (!isSoundEnabled) {
      logAppLine('[Vorlith] FMOD Studio runtime initialized (audio disabled in client options).');
      return;
    }
    const diagnostics = this.runtime.getThreadingDiagnostics();
    // Taken from the runtime because RUNTIME_OPTIONS holds just the values that a target
    // overrides. For the phone the line contains "x6" and "recover 1000ms".
    const { updateIntervalMs, dspBufferLength, dspBufferCount, resumeRecoveryIntervalMs } =
      this.runtime.options;
    const timing = `update ${updateIntervalMs}ms, dsp ${dspBufferLength}x${dspBufferCount}, recover ${resumeRecoveryIntervalMs}ms`;
    logAppLine('[Vorlith] FMOD Studio runtime initialized.');
    logAppLine(`[Vorlith] FMOD audio backend: ${diagnostics.backendMode} (${timing}).`);
    // These two modes get a further message; with another mode the log ends at the line above.
    if (diagnostics.backendMode === 'script-processor') {
      console.warn(
        'FMOD fell back to ScriptProcessor (main-thread audio). AudioWorklet support is recommended for best performance.',
      );
    } else if (diagnostics.backendMode === 'audio-worklet-copy') {
      const { level, message } = getFmodAudioWorkletCopyModeHint(diagnostics, this.deploymentTarget);
      if (level === 'warn') console.warn(message);
      else logAppLine(message);
    }
  }

  /**
   * Browsers hold sound back until the player acts, so this belongs in the handler of such an
   * event. With sound off the gesture is ignored.
   */
  resumeFromUserGesture(): void {
    if (this.view.core.clientOptions.soundEnabled) this.runtime.resumeFromUserGesture();
  }

  /**
   * A start still in progress is dealt with by initializeFmodRuntime, which looks at
   * `core.disposed` when its wait is over.
   */
  dispose(): void {
    this.runtime.dispose();
  }
}

/** Why the engine copies its sound from thread to thread, and what can be done about it. */
function getFmodAudioWorkletCopyModeHint(
  { crossOriginIsolated, sharedArrayBufferAvailable }: FmodThreadingDiagnostics,
  target: FmodDeploymentTarget,
): { level: 'info' | 'warn'; message: string } {
  // `as const` keeps the level a literal, as the return type demands; a plain string would not
  // fit.
  const info = (text: string) => ({ level: 'info', message: `${COPY_MODE}${text}` }) as const;
  const warn = (text: string) => ({ level: 'warn', message: `${COPY_MODE}${text}` }) as const;
  // The first matching case wins, so the order matters. This one leads because no advice about
  // headers helps on a host that cannot send them.
  if (target === 'static') {
    return info(': this host cannot send the response headers for cross-origin isolation (COOP/COEP).');
  }
  // The page is already isolated, so telling the player's host to send the headers would change
  // nothing.
  if (crossOriginIsolated && !sharedArrayBufferAvailable) {
    return info('. This browser/runtime does not expose SharedArrayBuffer, so shared mode is unavailable.');
  }
  // Stands before the loopback case, so a phone app whose page has a local host name gets this
  // note and not the advice for developers.
  if (isLikelyPhoneShellEnvironment()) {
    return info(
      '. This is expected in the phone app, unless its host sends COOP/COEP and supports shared buffers.',
    );
  }
  // Both conditions are needed: a desktop app that shows a served page can use the headers and
  // goes on to the cases below.
  if (DESKTOP_SHELL_USER_AGENT.test(navigator.userAgent) && location.protocol === 'file:') {
    return info(': the desktop app loads packaged files. Shared mode needs a served page with COOP/COEP.');
  }
  // From here on the headers are within reach of whoever serves the page, hence a warning and not
  // a note.
  if (LOOPBACK_HOSTS.includes(location.hostname.toLowerCase())) {
    return warn('. For local development, serve the page with COOP/COEP to get shared-buffer mode.');
  }
  return warn(
    '. Enable cross-origin isolation (COOP/COEP) on your host for lower-overhead shared-buffer mode.',
  );
}
