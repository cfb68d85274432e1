import type { MapCell } from '../../view-core';
import type { WorldView } from '../../world-view';

export class HeldWeapon {
  constructor(readonly view: Pick<WorldView, 'core' | 'stage' | 'cameras' | 'inventory'>) {}

  applyFpsHeldWeaponSwayImpulse(_from: MapCell, _to: MapCell): void {}

  /** For every frame, after the camera. True while the weapon moves. */
  syncFpsHeldWeaponSprite(_stepSeconds: number): boolean {
    return false;
  }

  clearFpsHeldWeaponVisual(): void {}
}
