/*
 * Loads the audio engine's script into the page, builds an engine module with the factory that the
 * script leaves on the global scope, and reports how a module mixes its sound. The script element
 * is appended only if the factory is not there yet; the factory then gets the memory size and a
 * way to find the engine's other files. The diagnostics read fields of the finished module and
 * features of the browser, and change neither.
 */
import { resolveAppAssetUrl } from '../../config/app-asset-url';

// The web build of the audio engine, as far as it is used here. It is no part of this client: a site that has it serves
// its two files in the folder "fmod".

/** Takes what a call gives back beside its result code. */
export interface EngineOutput<Value> {
  /**
   * Stays undefined until a call fills it, so callers check it even after a good result code.
   */
  val?: Value;
}

export interface CoreSystem {
  setDSPBufferSize(length: number, count: number): number;
  getDriverInfo(
    driver: number,
    name: null,
    id: null,
    sampleRate: EngineOutput<number>,
    speakerMode: null,
    channels: null,
  ): number;
  setSoftwareFormat(sampleRate: number, speakerMode: number, rawSpeakers: number): number;
  mixerSuspend(): number;
  mixerResume(): number;
}

export interface StudioSystem {
  getCoreSystem(output: EngineOutput<CoreSystem>): number;
  initialize(maxChannels: number, studioFlags: number, coreFlags: number, driverData: null): number;
  update(): number;
}

export interface EngineModule {
  OK: number;
  SPEAKERMODE_DEFAULT: number;
  STUDIO_INIT_NORMAL: number;
  INIT_NORMAL: number;
  ErrorString(code: number): string;
  Studio_System_Create(output: EngineOutput<StudioSystem>): number;
  /**
   * Which of the two fields holds the audio context depends on the backend; the runtime tries this
   * one first.
   */
  mContext?: AudioContext;
  context?: AudioContext;
  mSharedArrayBuffers?: boolean;
}

interface EngineConfiguration {
  INITIAL_MEMORY: number;
  locateFile(name: string): string;
  printErr(...values: unknown[]): void;
  window: Window;
}

type EngineModuleFactory = (configuration: EngineConfiguration) => Promise<EngineModule>;

interface EngineFiles {
  scriptPath: string;
  wasmPath: string;
  initialMemoryBytes: number;
}

export async function loadEngineModule(files: EngineFiles): Promise<EngineModule> {
  const scriptUrl = resolveAppAssetUrl(files.scriptPath);
  const createModule = await getModuleFactory(scriptUrl);
  return createModule({
    INITIAL_MEMORY: files.initialMemoryBytes,
    // Names ending in ".wasm" go to the configured path; others are looked up beside the script,
    // so "a.data" for a script at "/fmod/x.js" becomes "/fmod/a.data". The script URL must be
    // absolute, as new URL() throws on a relative base.
    locateFile: (name) =>
      name.endsWith('.wasm') ? resolveAppAssetUrl(files.wasmPath) : new URL(name, scriptUrl).href,
    printErr: (...values) => console.error('[FMOD]', ...values),
    window,
  });
}

async function getModuleFactory(scriptUrl: string): Promise<EngineModuleFactory> {
  if (typeof window === 'undefined') throw new Error('FMOD requires a browser environment');
  const scope = globalThis as { FMODModule?: EngineModuleFactory };
  if (!scope.FMODModule) await loadScript(scriptUrl);
  // The load event tells that the script was fetched and run, not that it defined the factory.
  if (!scope.FMODModule) throw new Error(`FMOD script loaded from ${scriptUrl} but FMODModule is missing`);
  return scope.FMODModule;
}

/** One that failed is taken off the page: the same element would never load again. */
function loadScript(url: string): Promise<void> {
  return new Promise((resolve, reject) => {
    const script = document.createElement('script');
    script.async = true;
    script.dataset.vrlFmodScript = '1';
    script.onload = () => resolve();
    script.onerror = () => {
      script.remove();
      reject(new Error(`Failed to load FMOD script: ${url}`));
    };
    script.src = url;
    document.head.append(script);
  });
}

// --- how it mixes

export interface FmodThreadingDiagnostics {
  backendMode: 'audio-worklet-shared' | 'audio-worklet-copy' | 'script-processor' | 'unknown';
  audioWorkletSupported: boolean;
  crossOriginIsolated: boolean;
  sharedArrayBufferAvailable: boolean;
}

/**
 * Without a module the backend is "unknown", but the three facts about the browser are still
 * filled in.
 */
export function inspectThreadingDiagnostics(module: EngineModule | null): FmodThreadingDiagnostics {
  const environment = {
    audioWorkletSupported: typeof AudioWorkletNode !== 'undefined',
    crossOriginIsolated: globalThis.crossOriginIsolated === true,
    sharedArrayBufferAvailable: typeof SharedArrayBuffer !== 'undefined',
  };
  return { backendMode: module ? resolveBackendMode(module, environment) : 'unknown', ...environment };
}

function resolveBackendMode(
  module: EngineModule,
  environment: Omit<FmodThreadingDiagnostics, 'backendMode'>,
): FmodThreadingDiagnostics['backendMode'] {
  // One present field is enough, even if its value is undefined.
  const hasOwn = (...fields: string[]) => fields.some((field) => Object.hasOwn(module, field));
  if (hasOwn('mContext', 'mWorkletNode', 'mSharedArrayBuffers')) {
    return module.mSharedArrayBuffers === true ? 'audio-worklet-shared' : 'audio-worklet-copy';
  }
  if (hasOwn('context', '_as_script_node') || !environment.audioWorkletSupported) return 'script-processor';
  // The module gave no hint, so the environment decides: shared memory needs both conditions, and
  // a page that is not isolated gets "audio-worklet-copy".
  const isShared = environment.crossOriginIsolated && environment.sharedArrayBufferAvailable;
  return isShared ? 'audio-worklet-shared' : 'audio-worklet-copy';
}
