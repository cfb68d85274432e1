/*
 * Keeps what a developer picks in the weapon editor and acts on the running view with it. The
 * selection fields decide which animation, keyframe or tile the getters resolve, and
 * `applyPreviews` hands the result to `HeldWeapon` and `HeldWeaponAnimations`, which read it while
 * drawing. Keyframes and tile flips are changed in the view's own objects, and
 * `serializeSelection` writes those same objects out as JSON.
 */
import type { WorldView } from '../../../world-view';
import type { FpsHeldWeaponTileFlipState } from '../built-in-tile-flips';
import type { FpsHeldWeaponAnimation, FpsHeldWeaponKeyframe } from '../keyframe-animation';
import {
  serializeFpsHeldWeaponAnimation,
  serializeFpsHeldWeaponBasePose,
  serializeFpsHeldWeaponTileFlipOverrides,
} from './weapon-json';

export const FPS_HELD_WEAPON_BASE_POSE_ID = '__fps_held_weapon_base_pose__';
/**
 * Stretches a slow preview: a keyframe due at 100 ms is reached after 500 ms.
 */
const SLOW_MOTION = 5;

/** A text for the clipboard, and what it is. */
export interface TunedText {
  json: string;
  name: string;
}

/** What a developer has chosen to tune, and what can be done with it. It changes the records in use. */
export class WeaponTuning {
  selectedId: string;
  selectedKeyframeIndex = 0;
  isSlow = false;
  showsKeyframe = true;
  isTilePreviewed = false;
  previewTileId = 0;

  constructor(private readonly view: Pick<WorldView, 'core' | 'heldWeapon' | 'heldWeaponAnimations'>) {
    // Needs at least one animation in the list; an empty one would throw here.
    this.selectedId = view.heldWeaponAnimations.fpsHeldWeaponAnimations[0].id;
  }

  /** None for the idle offset. */
  get animation(): FpsHeldWeaponAnimation | undefined {
    const { fpsHeldWeaponAnimations } = this.view.heldWeaponAnimations;
    return fpsHeldWeaponAnimations.find(({ id }) => id === this.selectedId);
  }

  get keyframe(): FpsHeldWeaponKeyframe | undefined {
    return this.animation?.keyframes[this.selectedKeyframeIndex];
  }

  select(id: string): void {
    this.selectedId = id;
    this.selectedKeyframeIndex = 0;
    // The idle offset is drawn only while no pose replaces it, so a swing still playing has to
    // stop.
    if (!this.animation) this.view.heldWeaponAnimations.clearFpsHeldWeaponAnimationState();
  }

  /** The weapon shows what is chosen here for as long as the panel is open. */
  applyPreviews(isOpen: boolean): void {
    const { heldWeapon, heldWeaponAnimations } = this.view;
    const { animation, keyframe } = this;
    heldWeapon.previewTileIndex = isOpen && this.isTilePreviewed ? this.previewTileId : null;
    // A playing animation takes precedence over this pose. The pivot belongs to the whole
    // animation, so it is joined to the keyframe here.
    heldWeaponAnimations.previewPose =
      isOpen && this.showsKeyframe && animation && keyframe
        ? { ...keyframe, pivotNormalized: animation.pivotNormalized }
        : null;
  }

  // --- tiles

  previewTile(isOn: boolean): void {
    this.isTilePreviewed = isOn;
    // Zero counts as no tile chosen yet. A tile picked earlier stays; otherwise the wielded
    // weapon's tile is taken, or 0 with nothing wielded.
    if (!isOn || this.previewTileId > 0) return;
    this.previewTileId = this.view.heldWeapon.findHeldWeaponInventoryItem()?.tileIndex ?? 0;
  }

  get flips(): FpsHeldWeaponTileFlipState {
    const { tileFlips } = this.view.heldWeapon;
    return this.isTilePreviewed
      ? tileFlips.resolveFpsHeldWeaponTileFlipState(this.previewTileId)
      : tileFlips.resolveTilesetDefaultFpsHeldWeaponTileFlipState();
  }

  setFlip(flip: keyof FpsHeldWeaponTileFlipState, isOn: boolean): void {
    const { heldWeapon } = this.view;
    heldWeapon.tileFlips.setFpsHeldWeaponTileFlipOverride(this.previewTileId, {
      ...this.flips,
      [flip]: isOn,
    });
    // The flips are painted into the texture, and `HeldWeapon` keeps its picture while tileset,
    // tile and options stay the same, so it has to be told.
    heldWeapon.invalidateFpsHeldWeaponTexture();
  }

  // --- animations; the answers are for the developer

  previewSelectedFpsHeldWeaponAnimation(): string {
    const { animation, view } = this;
    if (!animation) return '';
    if (!view.core.isFpsMode()) return 'Enter FPS mode to preview held-weapon animations.';
    const durationScale = this.isSlow ? SLOW_MOTION : 1;
    const hasStarted = view.heldWeaponAnimations.playFpsHeldWeaponAnimation(animation, durationScale);
    return hasStarted ? `Previewing ${animation.label}.` : `Unable to preview ${animation.label}.`;
  }

  insertFpsHeldWeaponAnimationDebugKeyframe(place: 'before' | 'after'): string {
    const { animation, keyframe } = this;
    if (!animation || !keyframe) return '';
    if (place === 'after') this.selectedKeyframeIndex += 1;
    // The copy becomes the selected keyframe either way: from index 1, `before` puts it at 1 and
    // moves the original to 2, while `after` puts it at 2. Without a deep clone both would share
    // their nested values.
    animation.keyframes.splice(this.selectedKeyframeIndex, 0, structuredClone(keyframe));
    return `Added keyframe ${place} ${this.selectedKeyframeIndex + 1}.`;
  }

  // --- what leaves the page

  /** Null when nothing has been tuned. */
  serializeSelection(): TunedText | null {
    const { tileFlips, fpsHeldWeaponBasePose } = this.view.heldWeapon;
    const { animation } = this;
    if (this.isTilePreviewed) {
      const count = tileFlips.countFpsHeldWeaponTileFlipOverrides();
      // The whole map of overrides goes out, not just the entry of the previewed tile.
      const json = serializeFpsHeldWeaponTileFlipOverrides(tileFlips.fpsHeldWeaponTileFlipOverridesByTileset);
      return count > 0
        ? { json, name: `${count} held-weapon tile flip override${count === 1 ? '' : 's'}` }
        : null;
    }
    return animation
      ? { json: serializeFpsHeldWeaponAnimation(animation), name: animation.label }
      : { json: serializeFpsHeldWeaponBasePose(fpsHeldWeaponBasePose), name: 'weapon idle offset' };
  }
}
