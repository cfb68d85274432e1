/*
 * Plays a requested sound through one shared audio context, and through a plain audio element when
 * the browser has no such context or that way fails. A request gets the context, resumes it,
 * decodes the file, asks whether the sound is still wanted and only then starts it. Decoded sounds
 * are kept by address, so a repeated sound skips the loading. Beside the requests runs a timer,
 * started by `resumeFromUserGesture`, that tries to resume a stopped context until sound is
 * switched off or the output is disposed.
 */
import type { SoundFile } from './active-sound-pack';

/**
 * "not-ready" stands for two cases, a context that isn't running and a sound no longer wanted.
 * Neither falls back to the audio element; "unsupported" and "failed" do.
 */
export type SoundEffectPlaybackResult = 'played' | 'not-ready' | 'unsupported' | 'failed';

const RECOVERY_INTERVAL_MS = 1250;

/** Plays sound files, through an audio context where the browser has one. */
export class SoundOutput {
  /**
   * Null before the first try, after a failed one and after `dispose`.
   */
  private audioContext: AudioContext | null = null;
  /** One that can't be created is not tried again. */
  private isContextTried = false;
  /** By address; null for what could not be decoded. */
  private readonly decodedSounds = new Map<string, Promise<AudioBuffer | null>>();
  private recoveryTimerId: ReturnType<typeof setInterval> | null = null;
  /** Browsers allow no sound before the player has done something. */
  private hasUserGesture = false;

  constructor(private readonly isSoundEnabled: () => boolean) {}

  async play(file: SoundFile, volume: number, isStillWanted: () => boolean): Promise<void> {
    const result = await this.tryPlaySoundEffectViaWebAudio(file, volume, isStillWanted);
    if (result === 'unsupported' || result === 'failed') tryPlaySoundEffectViaHtmlAudio(file.url, volume);
  }

  private async tryPlaySoundEffectViaWebAudio(
    file: SoundFile,
    volume: number,
    isStillWanted: () => boolean,
  ): Promise<SoundEffectPlaybackResult> {
    const context = this.ensureAudioContext();
    if (!context) return 'unsupported';
    await resumeAudioContextIfNeeded(context);
    // A refused resume is swallowed, so the state has to be looked at again here.
    if (context.state !== 'running') return 'not-ready';
    const sound = await this.decodeAudioBufferForUrl(file, context);
    if (!sound) return 'failed';
    // Loading may have taken a while. Nothing is awaited from here to the start, so the answer
    // still holds then.
    if (!isStillWanted()) return 'not-ready';
    try {
      // A source node can be started only once, so each playback makes its own; the decoded buffer
      // is shared.
      const source = context.createBufferSource();
      const gain = context.createGain();
      source.buffer = sound;
      gain.gain.value = volume;
      source.connect(gain).connect(context.destination);
      source.onended = () => {
        source.disconnect();
        gain.disconnect();
      };
      source.start();
      return 'played';
    } catch {
      return 'failed';
    }
  }

  private ensureAudioContext(): AudioContext | null {
    if (this.audioContext || this.isContextTried) return this.audioContext;
    this.isContextTried = true;
    if (typeof AudioContext === 'undefined') return null;
    try {
      this.audioContext = new AudioContext();
    } catch (error) {
      console.warn('Unable to create WebAudio context for gameplay sounds.', error);
    }
    return this.audioContext;
  }

  private decodeAudioBufferForUrl(file: SoundFile, context: AudioContext): Promise<AudioBuffer | null> {
    let sound = this.decodedSounds.get(file.url);
    if (!sound) {
      // The promise is stored, not its result: two requests for one address during the loading
      // share it. A failure becomes null and stays so until the cache is cleared.
      sound = decode(file, context).catch((error) => {
        console.warn(`Unable to decode gameplay sound '${file.url}'.`, error);
        return null;
      });
      this.decodedSounds.set(file.url, sound);
    }
    return sound;
  }

  clearDecodedAudioBufferCache(): void {
    this.decodedSounds.clear();
  }

  // --- the player's wish, and the browser's leave

  setEnabled(isEnabled: boolean): void {
    if (isEnabled) {
      // Switching off forgets the gesture, so after off and on the timer waits for the next
      // `resumeFromUserGesture`.
      if (this.hasUserGesture) this.resumeFromUserGesture();
      return;
    }
    this.stopAudioContextRecoveryLoop();
    this.hasUserGesture = false;
    if (this.audioContext?.state === 'running') void this.audioContext.suspend().catch(() => {});
  }

  resumeFromUserGesture(): void {
    if (!this.isSoundEnabled()) return;
    this.hasUserGesture = true;
    this.startAudioContextRecoveryLoop();
    const context = this.ensureAudioContext();
    if (context) void resumeAudioContextIfNeeded(context);
  }

  /** A call or another app may have taken the sound away. */
  private startAudioContextRecoveryLoop(): void {
    // Repeated gestures keep the one timer that already runs.
    this.recoveryTimerId ??= setInterval(() => {
      if (this.audioContext && this.isSoundEnabled()) void resumeAudioContextIfNeeded(this.audioContext);
    }, RECOVERY_INTERVAL_MS);
  }

  private stopAudioContextRecoveryLoop(): void {
    if (this.recoveryTimerId !== null) clearInterval(this.recoveryTimerId);
    this.recoveryTimerId = null;
  }

  dispose(): void {
    this.stopAudioContextRecoveryLoop();
    this.hasUserGesture = false;
    this.decodedSounds.clear();
    void this.audioContext?.close().catch(() => {});
    this.audioContext = null;
  }
}

async function resumeAudioContextIfNeeded(context: AudioContext): Promise<void> {
  if (context.state !== 'running') await context.resume().catch(() => {});
}

async function decode({ url, blob }: SoundFile, context: AudioContext): Promise<AudioBuffer | null> {
  if (blob) return context.decodeAudioData(await blob.arrayBuffer());
  const response = await fetch(url, { credentials: 'same-origin' });
  // A refused response gives null without a warning, as nothing is thrown.
  return response.ok ? context.decodeAudioData(await response.arrayBuffer()) : null;
}

function tryPlaySoundEffectViaHtmlAudio(url: string, volume: number): void {
  const audio = new Audio(url);
  audio.preload = 'auto';
  // The element throws for a volume outside 0 to 1, which a gain node would accept.
  audio.volume = volume;
  void audio.play().catch(() => {});
}
