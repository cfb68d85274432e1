import { getYawOfMapStep } from '../input/devices/camera-relative-direction';
import { getTileKey, type TileKey } from '../map/tile-key';
import { wrapAngle } from '../scene/view-cameras';
import type { MapCell } from '../view-core';
import type { WorldView } from '../world-view';

const HERO_ID = 0;
/** A step that comes later than this after the player's last one is the game's: the hero runs or travels. */
const MANUAL_STEP_WINDOW_MS = 120;
const AUTO_TURN_RADIANS_PER_SECOND = 8.8;
/** Who looks this closely to where the hero goes, in radians, sees his way. */
const AHEAD_RADIANS = Math.PI / 8;
/** A single step this far aside leaves the way in sight. To turn for each of them would make one giddy. */
const ASIDE_RADIANS = (3 * Math.PI) / 8;
/** In cells. Who goes further at once was teleported, and has no way that he could look along. */
const LONGEST_RUN_SHOWN_AT_ONCE = 8;

type PlayerParts = Pick<
  WorldView,
  'core' | 'cameras' | 'inventory' | 'stepClock' | 'monsterTracker' | 'moveTransitions' | 'heldWeapon'
>;

/** Turns the game's reports of the hero's cell into steps that one sees. */
export class PlayerMotion {
  /** The game has told where the hero is on this level. */
  private isOnLevel = false;
  /** Wall clock. */
  private lastManualDirectionalInputAtMs = 0;
  /** The game hasn't reported the player's last step yet; a slow one takes longer than the time above. */
  private isManualStepDue = false;
  /** In first person, where the eye turns to; null when it is the player's alone. */
  private fpsAutoTurnTargetYaw: number | null = null;
  /** The last of the directions that the eye turned to by itself. From there the player may look elsewhere. */
  private fpsAutoMoveYaw: number | null = null;
  /** Where the last step led that the game took by itself. */
  private lastAutoStepYaw: number | null = null;

  constructor(private readonly view: PlayerParts) {}

  clearLevel(): void {
    this.isOnLevel = false;
    this.stopAutoTurn();
  }

  /** Call it while the view still has the hero on his old cell. */
  recordPlayerMovement(to: MapCell): void {
    const { core, cameras, inventory, moveTransitions, stepClock } = this.view;
    const from = core.playerPos;
    const fromKey = getTileKey(from.x, from.y);
    const toKey = getTileKey(to.x, to.y);
    // The game may tell where he arrives before it clears the old level away. Then the new one shows him already.
    const isOnLevel = this.isOnLevel || this.isShownOn(fromKey);
    // Before the game has placed him, he is reported outside the map, whose columns begin at 1.
    this.isOnLevel = to.x > 0;
    if (!core.hasSeenPlayerPosition) {
      core.hasSeenPlayerPosition = true;
      inventory.postponeStartupInventoryRefresh();
      return;
    }
    if (fromKey === toKey) return;
    if (!isOnLevel) {
      cameras.resetStepCamera();
      if (!core.isFpsMode()) cameras.recenterCameraOnPlayerIfNeeded();
      return;
    }
    const durationMs = stepClock.reserveSharedStepMotionDurationMs();
    if (core.isFpsMode()) {
      this.view.heldWeapon.applyFpsHeldWeaponSwayImpulse(from, to);
      this.turnAlong(from, to);
      return;
    }
    // If he is on his way, he goes on as soon as the game shows him on his new cell.
    if (!moveTransitions.isPlayerOnTheWay())
      moveTransitions.startPlayerMoveTransition(fromKey, toKey, durationMs);
    cameras.followPlayerStep();
  }

  // --- the eye looks where the hero runs

  /** `ActionNotes` tells of each step that the player asks for. */
  noteManualStep(): void {
    this.lastManualDirectionalInputAtMs = Date.now();
    this.isManualStepDue = true;
    this.stopAutoTurn();
  }

  private stopAutoTurn(): void {
    this.fpsAutoTurnTargetYaw = null;
    this.fpsAutoMoveYaw = null;
    this.lastAutoStepYaw = null;
  }

  private turnAlong(from: MapCell, to: MapCell): void {
    const isRecent = Date.now() - this.lastManualDirectionalInputAtMs <= MANUAL_STEP_WINDOW_MS;
    if (isRecent || this.isManualStepDue) {
      this.isManualStepDue = false;
      this.stopAutoTurn();
      return;
    }
    const dx = to.x - from.x;
    const dy = to.y - from.y;
    if (isTeleport(from, to)) return;
    const yaw = getYawOfMapStep({ dx: Math.sign(dx), dy: Math.sign(dy) });
    const isStraightOn = yaw === this.lastAutoStepYaw;
    this.lastAutoStepYaw = yaw;
    if (yaw === this.fpsAutoMoveYaw) return;
    const way = Math.abs(wrapAngle(yaw - (this.fpsAutoTurnTargetYaw ?? this.view.cameras.cameraYaw)));
    if (way < ASIDE_RADIANS && !isStraightOn) return;
    this.fpsAutoMoveYaw = yaw;
    if (way > AHEAD_RADIANS) this.fpsAutoTurnTargetYaw = yaw;
  }

  /** For every frame, before the camera. True while the eye turns. */
  updateFpsAutoTurnYaw(stepSeconds: number): boolean {
    const { core, cameras } = this.view;
    if (this.fpsAutoTurnTargetYaw === null) return false;
    if (!core.isFpsMode()) {
      this.stopAutoTurn();
      return false;
    }
    const way = wrapAngle(this.fpsAutoTurnTargetYaw - cameras.cameraYaw);
    const reach = AUTO_TURN_RADIANS_PER_SECOND * stepSeconds;
    const isThere = Math.abs(way) <= reach;
    cameras.turnEye(isThere ? way : Math.sign(way) * reach, 0);
    if (isThere) this.fpsAutoTurnTargetYaw = null;
    return !isThere;
  }

  // --- his way seen from above

  /** He is on his way from there, though the game still shows him on that cell. */
  hasLeft({ x, y }: MapCell): boolean {
    return this.view.moveTransitions.isPlayerOnTheWay() && this.isShownOn(getTileKey(x, y));
  }

  /** Such as by a pet that has changed places with him. */
  isTaken({ x, y }: MapCell): boolean {
    const occupant = this.view.monsterTracker.runtimeMonsterIdByTileKey.get(getTileKey(x, y));
    return occupant !== undefined && occupant !== HERO_ID;
  }

  private isShownOn(key: TileKey): boolean {
    return this.view.monsterTracker.runtimeMonsterIdByTileKey.get(key) === HERO_ID;
  }
}

export function isTeleport(from: MapCell, to: MapCell): boolean {
  return Math.max(Math.abs(to.x - from.x), Math.abs(to.y - from.y)) > LONGEST_RUN_SHOWN_AT_ONCE;
}
