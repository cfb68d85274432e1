import type { Vector3Like } from 'three';
import { collapseText } from '../../../sounds/sound-effects';
import {
  isMonsterDefeatMessage,
  isPlayerMeleeAttackMessage,
  isPlayerMissMonsterMessage,
} from '../../entities/effects/combat-texts';
import type { SentInputListener } from '../../input/commands/input-sender';
import { getDirectionVectorFromInput } from '../../input/commands/movement-keys';
import { getAwaitedInput } from '../../input/input-owner';
import { isKnownPlayerTile } from '../../map/player-tile';
import { getTileKey } from '../../map/tile-key';
import { selectWeightedVariation } from '../../weighted-variation';
import type { WorldView } from '../../world-view';
import {
  type FpsHeldWeaponAnimation,
  type FpsHeldWeaponKeyframe,
  sampleFpsHeldWeaponAnimation,
} from './keyframe-animation';
import { createDefaultFpsHeldWeaponAnimations } from './melee-swipes';

/** How long after the player's key the game's message still belongs to it; wall clock. */
const MELEE_SWIPE_WINDOW_MS = 900;

export interface FpsHeldWeaponAnimationPose {
  translation: Vector3Like;
  rotationDeg: Vector3Like;
  pivotNormalized: Vector3Like;
}

interface PlayingAnimation {
  animation: FpsHeldWeaponAnimation;
  /** On the clock of the frames. */
  startedAtMs: number;
  /** 2 is half as fast. */
  durationScale: number;
  /** The last one whose sound was heard. */
  lastProcessedKeyframeIndex: number;
}

type AnimationParts = Pick<
  WorldView,
  | 'core'
  | 'inputState'
  | 'numberPad'
  | 'tileRenderer'
  | 'entityBillboards'
  | 'monsterTracker'
  | 'messageSoundHooks'
>;

/** Swings the weapon when the hero strikes, which only the game's message tells for sure. */
export class HeldWeaponAnimations implements SentInputListener {
  /** The editor changes them. */
  readonly fpsHeldWeaponAnimations = createDefaultFpsHeldWeaponAnimations();
  /** Empty hands swing nothing. `HeldWeapon` tells with every frame. */
  isWeaponInHand = false;
  /** The editor shows it while nothing plays. */
  previewPose: FpsHeldWeaponAnimationPose | null = null;

  private playing: PlayingAnimation | null = null;
  private lastSwipeId: string | undefined;
  /** When the player turned against a monster whose fate the game has yet to tell; wall clock. */
  private swipeArmedAtMs: number | null = null;
  /** The swing was heard; the message of the miss mustn't be. */
  private isMissHeard = false;

  constructor(private readonly view: AnimationParts) {}

  get isPlaying(): boolean {
    return this.playing !== null;
  }

  clearFpsHeldWeaponAnimationState(): void {
    this.playing = null;
    this.swipeArmedAtMs = null;
    this.isMissHeard = false;
  }

  // --- the hero strikes

  noteInputs(inputs: readonly string[]): void {
    const { core, numberPad } = this.view;
    const step = getDirectionVectorFromInput(inputs[inputs.length - 1], numberPad.setting);
    if (step) this.armSwipe(core.playerPos.x + step.dx, core.playerPos.y + step.dy);
  }

  noteClick(x: number, y: number): void {
    const { playerPos } = this.view.core;
    if (Math.max(Math.abs(x - playerPos.x), Math.abs(y - playerPos.y)) === 1) this.armSwipe(x, y);
  }

  private armSwipe(x: number, y: number): void {
    if (getAwaitedInput(this.view.inputState) !== 'game') return;
    this.swipeArmedAtMs = this.isWeaponInHand && this.isMonsterAt(x, y) ? Date.now() : null;
  }

  /** Who is on the way to a cell is drawn there only later. Whoever has engulfed the hero is all around him. */
  private isMonsterAt(x: number, y: number): boolean {
    const { core, tileRenderer, entityBillboards, monsterTracker } = this.view;
    if (isKnownPlayerTile(core, { x, y })) return false;
    const key = getTileKey(x, y);
    const record = tileRenderer.tileMap.get(key);
    return (
      monsterTracker.runtimeMonsterIdByTileKey.has(key) ||
      entityBillboards.monsterBillboards.has(key) ||
      record?.isMonsterLikeCharacter === true ||
      record?.effectKind === 'swallow'
    );
  }

  /** For every message, before its blows are shown. */
  captureFpsHeldWeaponSwipeFromCombatMessage(text: string): void {
    if (this.swipeArmedAtMs === null) return;
    const message = collapseText(text);
    const isMiss = isPlayerMissMonsterMessage(message);
    if (!isMiss && !isPlayerMeleeAttackMessage(message) && !isMonsterDefeatMessage(message)) return;
    const isInTime = Date.now() - this.swipeArmedAtMs <= MELEE_SWIPE_WINDOW_MS;
    this.swipeArmedAtMs = null;
    if (isInTime && this.playSwipe()) this.isMissHeard = isMiss;
  }

  /** True when the blow has already been heard as a miss. */
  consumeFpsHeldWeaponMissedAttackMessageSoundSuppression(text: string): boolean {
    const wasHeard = this.isMissHeard && isPlayerMissMonsterMessage(collapseText(text));
    this.isMissHeard = false;
    return wasHeard;
  }

  private playSwipe(): boolean {
    const swipe = selectWeightedVariation(this.fpsHeldWeaponAnimations, this.lastSwipeId);
    if (!swipe) return false;
    this.lastSwipeId = swipe.id;
    return this.playFpsHeldWeaponAnimation(swipe);
  }

  // --- animations

  /** False when there is nothing to be seen. */
  playFpsHeldWeaponAnimation(animation: FpsHeldWeaponAnimation, durationScale = 1): boolean {
    if (!this.isWeaponInHand) return false;
    this.playing = {
      animation,
      startedAtMs: performance.now(),
      durationScale,
      lastProcessedKeyframeIndex: 0,
    };
    this.playKeyframeSound(animation.keyframes[0]);
    return true;
  }

  /** Null while the weapon rests. */
  resolveFpsHeldWeaponAnimationPose(): FpsHeldWeaponAnimationPose | null {
    const timeMs = performance.now();
    const { playing } = this;
    if (!playing) return this.previewPose;
    const { keyframes, pivotNormalized } = playing.animation;
    const sample = sampleFpsHeldWeaponAnimation(
      keyframes,
      (timeMs - playing.startedAtMs) / playing.durationScale,
    );
    // A frame may have passed over some of them.
    while (playing.lastProcessedKeyframeIndex < sample.currentKeyframeIndex) {
      playing.lastProcessedKeyframeIndex += 1;
      this.playKeyframeSound(keyframes[playing.lastProcessedKeyframeIndex]);
    }
    if (!sample.complete) return { ...sample, pivotNormalized };
    this.playing = null;
    return this.previewPose;
  }

  private playKeyframeSound({ soundEffect }: FpsHeldWeaponKeyframe): void {
    if (soundEffect === 'missed_attack') this.view.messageSoundHooks.playMissedAttackSound();
  }
}
