import type { WorldView } from './world-view';

/** True as long as the part still moves by itself, which brings the next frame. */
type Motion = (view: WorldView, timeMs: number, stepSeconds: number) => boolean;

/** What changes by itself, in the order in which it is brought up to date. */
const MOTIONS: readonly Motion[] = [
  ({ moveTransitions }, timeMs) => moveTransitions.updateEntityMoveTransitions(timeMs),
  ({ tileUpdateQueue, monsterTracker }) => {
    const isUnfinished = tileUpdateQueue.flushPendingTileUpdates();
    if (!isUnfinished) monsterTracker.finalizePendingRuntimeMonsterVacatedTracking();
    return isUnfinished;
  },
  ({ darkCorridorWalls }, timeMs) => darkCorridorWalls.update(timeMs),
  ({ tileRenderer }) => tileRenderer.refreshBlocksBesideChanges(),
  ({ cameras }, _timeMs, stepSeconds) => cameras.updateCameraPanInertia(stepSeconds),
  ({ cameraControl }, _timeMs, stepSeconds) => cameraControl.updateQueuedCameraYawSnap(stepSeconds),
  ({ playerMotion }, _timeMs, stepSeconds) => playerMotion.updateFpsAutoTurnYaw(stepSeconds),
  ({ arrivalLook }) => {
    arrivalLook.update();
    return false;
  },
  ({ cameras }, _timeMs, stepSeconds) => cameras.updateCamera(stepSeconds),
  ({ lighting }, _timeMs, stepSeconds) => lighting.updateLightingCenter(stepSeconds),
  ({ heldWeapon }, _timeMs, stepSeconds) => heldWeapon.syncFpsHeldWeaponSprite(stepSeconds),
  ({ fpsAim }, timeMs) => fpsAim.updateFpsAimVisuals(timeMs),
  ({ cursorMarker }, timeMs) => cursorMarker.updatePositionCursorPulse(timeMs),
  ({ effectTilePulse }, timeMs) => effectTilePulse.updateEffectAnimations(timeMs),
  ({ mist, tileUpdateQueue }, timeMs, stepSeconds) =>
    mist.update(timeMs, stepSeconds, !tileUpdateQueue.hasPendingUpdates()),
  ({ damageEffects }, _timeMs, stepSeconds) => damageEffects.updateDamageEffects(stepSeconds),
  ({ tileRenderer }, timeMs) => tileRenderer.updateTileRevealFades(timeMs),
];

/** `timeMs` is the frame's time stamp. True while something still moves. */
export function updateFrame(view: WorldView, timeMs: number, stepSeconds: number): boolean {
  let isMoving = false;
  for (const move of MOTIONS) if (move(view, timeMs, stepSeconds)) isMoving = true;
  followCamera(view);
  view.floorOcclusion.update();
  // When nothing changes the cells any more.
  view.cellMeshes.update();
  // Blocks hide them.
  view.entityBillboards.updateMonsterBillboardPitchLockState();
  return isMoving;
}

/** What only follows the camera and the hero, and rests when they do. */
function followCamera(view: WorldView): void {
  const { core, cameras } = view;
  view.tileContextMenu.updateTileContextMenu();
  view.pointerLock.syncFpsPointerLockForUiState();
  view.terminalDisplay.refreshTerminalCellMaterialsForRasterScale(view.tileRenderer.tileMap);
  view.directionQuestion.syncDirectionPromptOverlayVisibility();
  view.directionPromptOverlay.update(cameras.getActiveCamera(), core.playerPos.x, core.playerPos.y);
  view.lighting.updateFpsPlayerLightPosition();
  view.commandPrompt.updateMetaCommandModalPosition();
  view.minimap.renderMinimapViewportOverlay();
}
