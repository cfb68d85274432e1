import type { WorldView } from './world-view';

/** The updates of a frame, in their order. `timeMs` is the frame's time stamp. */
export function updateFrame(view: WorldView, timeMs: number, stepSeconds: number): void {
  const { core, cameras, lighting } = view;
  cameras.updateCameraPanInertia(stepSeconds);
  cameras.updateCamera(stepSeconds);
  view.inventory.maybeRequestPendingStartupInventoryRefresh();
  view.entityBillboards.updateMonsterBillboardPitchLockState();
  view.directionQuestion.syncDirectionPromptOverlayVisibility();
  view.directionPromptOverlay.update(cameras.getActiveCamera(), core.playerPos.x, core.playerPos.y);
  lighting.updateFpsPlayerLightPosition();
  lighting.updateLightingCenter(stepSeconds);
  view.commandPrompt.updateMetaCommandModalPosition();
  view.positionCursor.updatePositionCursorPulse(timeMs);
  view.effectTilePulse.updateEffectAnimations(timeMs);
  view.tileRenderer.updateTileRevealFades(timeMs);
}
