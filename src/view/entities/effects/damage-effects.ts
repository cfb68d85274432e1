/*
 * Turns one blow at a cell into sound, flash, shake, blood and pieces, as the player's options,
 * the display mode and the wish for less motion allow. Starting an effect only hands it to the
 * part that owns it; the frame loop then calls the update, which moves the parts on in a fixed
 * order and tells whether another frame is needed. An effect that throws is reported once and must
 * not stop the others.
 */
import { matchesMediaQuery, REDUCED_MOTION_QUERY } from '../../../config/device';
import type { WorldView } from '../../world-view';
import { BillboardDamageFlashes } from './billboard-damage-flashes';
import type { DamageEffectKind, DamageEffectOptions } from './effect-options';
import { GlyphDamageFlashes } from './glyph-damage-flashes';
import { GlyphDamageShakes } from './glyph-damage-shakes';

/**
 * Wider than what is used directly here, because the flashes and shakes are built from the same
 * view.
 */
type EffectParts = Pick<
  WorldView,
  | 'core'
  | 'messageSoundHooks'
  | 'terminalDisplay'
  | 'tileRenderer'
  | 'cellMeshes'
  | 'entityBillboards'
  | 'monsterTracker'
  | 'bloodMist'
  | 'bloodGround'
  | 'billboardShatter'
  | 'damageNumbers'
>;

interface MovingEffect {
  /** True while it still moves. */
  update(stepSeconds: number): boolean;
  /**
   * Also called right after a failed update, so it has to cope with a state that is only half
   * brought up to date.
   */
  clear(): void;
}

/** The one door to all that shows a blow: flashes, shakes, blood, pieces and numbers. */
export class DamageEffects {
  readonly shakes: GlyphDamageShakes;
  private readonly billboardFlashes: BillboardDamageFlashes;
  private readonly glyphFlashes: GlyphDamageFlashes;
  /** In the order in which they are brought up to date. */
  private readonly movingEffects: readonly MovingEffect[];
  /**
   * Shared by all effects: after the first warning, a failure of another kind isn't logged either.
   */
  private hasFailed = false;

  constructor(private readonly view: EffectParts) {
    this.shakes = new GlyphDamageShakes(view);
    this.billboardFlashes = new BillboardDamageFlashes(view);
    this.glyphFlashes = new GlyphDamageFlashes(view);
    const { bloodMist, billboardShatter, bloodGround, damageNumbers } = view;
    this.movingEffects = [
      this.glyphFlashes,
      this.billboardFlashes,
      this.shakes,
      {
        update: (stepSeconds) => bloodMist.updateDamageParticles(stepSeconds),
        clear: () => bloodMist.clearBloodMistParticles(),
      },
      {
        update: (stepSeconds) => billboardShatter.updateMonsterBillboardShardParticles(stepSeconds),
        clear: () => billboardShatter.clearMonsterBillboardShardParticles(),
      },
      {
        // After all that paint on the ground.
        update: () => {
          // Mist that moved earlier in this frame may have painted the ground. False is returned
          // because a finished picture needs no further frame.
          bloodGround.syncBloodGroundTexture();
          return false;
        },
        clear: () => {},
      },
      damageNumbers,
    ];
  }

  /** `amount` is what the game tells of the damage, if anything. */
  triggerDamageEffectsAtTile(
    x: number,
    y: number,
    amount: number,
    kind: DamageEffectKind = 'hit',
    options: DamageEffectOptions = {},
  ): void {
    // The sound doesn't depend on the options for the pictures, so it is asked for even when they
    // are all off.
    this.view.messageSoundHooks.playDamageEffectSound(kind);
    // Blood needs a whole amount of at least 1: 0 becomes 1, and -3.6 becomes 4.
    const shownAmount = Math.max(1, Math.round(Math.abs(amount)));
    const { clientOptions } = this.view.core;
    const isCalm = matchesMediaQuery(REDUCED_MOTION_QUERY);
    // Before the flash, which colours only who is still there.
    if (kind === 'defeat' && clientOptions.monsterShatter && !isCalm)
      this.show(() => this.shatter(x, y, options));
    // Neither an option nor the wish for less motion holds the flash back, so a blow keeps a
    // visible sign.
    this.show(() => this.flash(x, y));
    if (clientOptions.tileShakeOnHit && !isCalm) this.shakes.startGlyphDamageShake({ x, y }, kind);
    // Either option is enough, since mist and ground blood both start from the same call.
    if (clientOptions.bloodMist || clientOptions.bloodGround) {
      this.show(() => this.bleed(x, y, shownAmount, kind, options));
    }
  }

  private shatter(x: number, y: number, { directionX, directionY, billboardShatter }: DamageEffectOptions) {
    // The pieces' own options come last, so a direction given there wins over that of the blow.
    const options = { directionX, directionY, ...billboardShatter };
    this.view.billboardShatter.spawnMonsterBillboardShatterEffectAtTile(x, y, options);
  }

  private flash(x: number, y: number): void {
    // Terminal creatures are characters drawn into their cells, the others are sprites, so just
    // one of the two can turn red.
    if (this.view.core.isTerminalDisplayMode()) this.glyphFlashes.startGlyphDamageFlash({ x, y });
    else this.billboardFlashes.startMonsterBillboardDamageFlash({ x, y });
  }

  private bleed(
    x: number,
    y: number,
    amount: number,
    kind: DamageEffectKind,
    options: DamageEffectOptions,
  ): void {
    this.view.bloodMist.spawnBloodEffects(x, y, amount, kind, {
      directionX: options.directionX,
      directionY: options.directionY,
      mistParticleCountMultiplier: options.bloodMistCountMultiplier,
      radialSpread: options.radialBloodMistSpread,
      horizontalSpeedMultiplier: options.bloodMistHorizontalSpeedMultiplier,
      verticalSpeedMultiplier: options.bloodMistVerticalSpeedMultiplier,
    });
  }

  /** True while an effect still moves. */
  updateDamageEffects(stepSeconds: number): boolean {
    // Collected in a flag instead of stopping at the first true, as each effect must get its step
    // in every frame.
    let isMoving = false;
    for (const effect of this.movingEffects) {
      try {
        if (effect.update(stepSeconds)) isMoving = true;
      } catch (error) {
        this.reportFailure(error);
        // Without this the same broken state would be tried again in the next frame. The loop then
        // goes on with the other effects.
        effect.clear();
      }
    }
    return isMoving;
  }

  clearDamageEffects(): void {
    for (const effect of this.movingEffects) effect.clear();
  }

  /** The game goes on without an effect that can't be shown. */
  private show(start: () => void): void {
    try {
      start();
    } catch (error) {
      this.reportFailure(error);
    }
  }

  private reportFailure(error: unknown): void {
    if (!this.hasFailed) console.warn('An effect of a fight could not be shown:', error);
    this.hasFailed = true;
  }
}
