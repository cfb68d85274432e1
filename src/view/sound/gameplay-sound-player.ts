/*
 * Turns events and log messages of the game into sounds. Each cue goes through the same steps: a
 * check of the setting and of the time since that sound last began, the choice of a variation from
 * the active pack, its volume, its file and then the output. The time and the variation are
 * remembered per sound, so different sounds don't hold each other back. Loading is asynchronous,
 * which is why a cue is judged again after it, by the setting and by its age.
 */
import { matchMessageLogSoundKeys, type SoundEffectKey } from '../../sounds/sound-effects';
import { selectWeightedVariation } from '../weighted-variation';
import { ActiveSoundPack } from './active-sound-pack';
import { SoundOutput } from './sound-output';

export interface GameplaySoundPlayerOptions {
  /**
   * Asked again for each cue and once more at playback, so a change takes effect at once.
   */
  isSoundEnabled(): boolean;
  /** How long a sound can't begin again, in milliseconds. */
  debounceMs?: number;
  /**
   * How long a pack is used before it is read again; at least 250.
   */
  soundPackCacheTtlMs?: number;
}

const FOOTSTEP_FULL_VOLUME_RECOVERY_MS = 350;
/**
 * Above 1, so short gaps soften a step more than in proportion: half the recovery time gives 0.39
 * of the volume, not 0.5.
 */
const FOOTSTEP_VOLUME_CURVE_POWER = 1.35;
/** A sound that isn't ready by then would be heard with something else, in milliseconds. */
const LONGEST_DELAY_MS = 500;

/** Plays the sounds of the game. Whatever fails, the game goes on, and nobody waits for a sound. */
export class GameplaySoundPlayer {
  private readonly isSoundEnabled: () => boolean;
  private readonly debounceMs: number;
  private readonly output: SoundOutput;
  private readonly soundPack: ActiveSoundPack;
  /** Wall clock. */
  private readonly lastPlayedAtByKey = new Map<SoundEffectKey, number>();
  private readonly lastPlayedVariationIdByKey = new Map<SoundEffectKey, string>();

  constructor({ isSoundEnabled, debounceMs = 120, soundPackCacheTtlMs = 3000 }: GameplaySoundPlayerOptions) {
    this.isSoundEnabled = isSoundEnabled;
    // At least 1, so two cues in the same millisecond count as one even when 0 is given.
    this.debounceMs = Math.max(1, Math.round(debounceMs));
    this.output = new SoundOutput(isSoundEnabled);
    const cacheTtlMs = Math.max(250, Math.round(soundPackCacheTtlMs));
    // Decoded sounds belong to the files of a pack, so they are dropped whenever the pack forgets
    // its files.
    this.soundPack = new ActiveSoundPack(cacheTtlMs, () => this.output.clearDecodedAudioBufferCache());
  }

  // --- what is heard

  playDamageEffectSound(kind: 'hit' | 'defeat'): void {
    this.start(kind === 'defeat' ? 'monster-killed' : 'hit');
  }

  playOtherMonsterKilledSound(): void {
    this.start('monster-killed-other');
  }

  playPlayerFootstepSound(): void {
    this.start('player-walk');
  }

  playStairsSound(way: 'up' | 'down'): void {
    this.start(`walk-${way}-stairs`);
  }

  playDrinkSound(): void {
    this.start('drink');
  }

  playEatingSound(): void {
    this.start('eating');
  }

  playThrownWeaponSound(): void {
    this.start('thrown-weapon');
  }

  playPickupGoldSound(): void {
    this.start('pickup-gold');
  }

  playMagicCastSound(): void {
    this.start('magic-cast');
  }

  playMissedAttackSound(): void {
    this.start('missed-attack');
  }

  playMessageLogSoundEffects(
    text: string,
    { suppressKeys = [] }: { suppressKeys?: readonly SoundEffectKey[] } = {},
  ): void {
    // Spares the matching of the text while sound is off.
    if (!this.isSoundEnabled()) return;
    for (const key of matchMessageLogSoundKeys(text)) if (!suppressKeys.includes(key)) this.start(key);
  }

  /**
   * Callers get no promise, so a failure has to end here or it would surface as an unhandled
   * rejection.
   */
  private start(key: SoundEffectKey): void {
    void this.playSoundEffect(key).catch(() => {});
  }

  private async playSoundEffect(key: SoundEffectKey): Promise<void> {
    if (!this.isSoundEnabled()) return;
    const now = Date.now();
    // A sound without an entry counts from 0, which makes the gap huge: it passes the debounce and
    // a first step has full volume.
    const gapMs = now - (this.lastPlayedAtByKey.get(key) ?? 0);
    if (gapMs < this.debounceMs) return;
    // Before anything is loaded, or a slow load would let the same sound through many times.
    this.lastPlayedAtByKey.set(key, now);
    const variations = await this.soundPack.collectSoundVariations(key);
    // Read after the wait, so it includes what another cue chose in the meantime.
    const lastId = this.lastPlayedVariationIdByKey.get(key);
    const variation = selectWeightedVariation(
      variations.filter(({ enabled }) => enabled),
      lastId,
    );
    if (!variation) return;
    // Noted before the file is read, so a variation whose file fails still counts as the last one.
    this.lastPlayedVariationIdByKey.set(key, variation.id);
    // The gap is the one at the cue, so a slow load doesn't make a step louder.
    const volume = variation.volume * resolveRecencyVolumeScale(key, gapMs);
    if (volume <= 0) return;
    const file = await this.soundPack.resolveSoundFile(variation);
    if (!file) return;
    // The age counts from the cue, not from the end of loading.
    await this.output.play(file, volume, () => this.isSoundEnabled() && Date.now() - now <= LONGEST_DELAY_MS);
  }

  // --- the view's part

  setEnabled(isEnabled: boolean): void {
    this.output.setEnabled(isEnabled);
  }

  /** Reads the sounds before the first one is needed. */
  prepare(): void {
    // Needs no catch, because the pack handles a failed load itself. A cue that comes during the
    // load shares it.
    if (this.isSoundEnabled()) void this.soundPack.resolveActiveSoundPack();
  }

  resumeFromUserGesture(): void {
    this.output.resumeFromUserGesture();
  }

  /**
   * The next cue of each sound passes the debounce again; the pack and its files are kept.
   */
  reset(): void {
    this.lastPlayedAtByKey.clear();
    this.lastPlayedVariationIdByKey.clear();
  }

  dispose(): void {
    this.reset();
    // Forgetting the files also clears the output's decoded sounds, so it comes before the output
    // is disposed of.
    this.soundPack.forgetFiles();
    this.output.dispose();
  }
}

/** Steps that follow each other fast are softer. */
function resolveRecencyVolumeScale(key: SoundEffectKey, gapMs: number): number {
  if (key !== 'player-walk') return 1;
  // Kept within 0 and 1: a longer pause adds no volume, and a negative base would give NaN with
  // this power. At the default debounce of 120 ms the softest step has about 0.24 of its volume.
  const recovered = Math.min(Math.max(gapMs, 0) / FOOTSTEP_FULL_VOLUME_RECOVERY_MS, 1);
  return recovered ** FOOTSTEP_VOLUME_CURVE_POWER;
}
