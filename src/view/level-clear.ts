import { logAppLine } from './app-logging';
import type { WorldView } from './world-view';

/**
 * Drops everything that belongs to the level on screen, each part its own. The game, its dialogs, the status,
 * the camera and what all levels share stay.
 */
export function clearScene(view: WorldView): void {
  // First, while what they shake and colour still stands.
  view.damageEffects.clearDamageEffects();
  view.combatLedger.closeTurn();
  view.damageRumble.clearPendingIncomingDamageRumble();
  view.bloodGround.clearLevel();
  view.heldWeapon.clearFpsHeldWeaponVisual();
  view.lighting.clearLevel();
  view.positionInput.clearLevel();
  logAppLine('🧹 Clearing all tiles and glyph overlays from 3D scene');
  view.tileRenderer.clearLevel();
  view.moveTransitions.clearLevel();
  view.monsterTracker.clearLevel();
  view.playerMotion.clearLevel();
  view.entityBillboards.clearLevel();
  view.tileContextMenu.closeAnyTileContextMenu();
  view.errand.forget();
  view.touch.clearLevel();
  view.cellHighlight.hide();
  view.cameras.clearLevel();
  view.cellMeshes.clearLevel();
  view.floorOcclusion.clearFloorBlockAmbientOcclusion();
  view.terrainMemory.clearLevel();
  view.darkCorridorWalls.clearLevel();
  view.fpsAim.clearLevel();
  view.actionNotes.clearLevel();
  view.messageSoundHooks.reset();
  view.effectTilePulse.clearLevel();
  view.mist.clearLevel();
  view.cellRequests.clearAllTileRefreshRetryPlans();
  view.tileUpdateQueue.clearLevel();
  view.minimap.resetMinimap();
  logAppLine('🧹 Scene cleared - ready for new level');
}
