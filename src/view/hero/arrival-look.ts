import { DIRECTIONS } from '../../config/directions';
import type { RuntimeLevelIdentity } from '../../runtime/protocol';
import { isTeleport } from '../entities/player-motion';
import type { MapStep } from '../input/commands/movement-keys';
import { getMapDirectionOfYaw, getYawOfMapStep } from '../input/devices/camera-relative-direction';
import { nameLevel } from '../map/level-memory';
import { getTileKey } from '../map/tile-key';
import { wrapAngle } from '../scene/view-cameras';
import type { MapCell } from '../view-core';
import type { WorldView } from '../world-view';

/** Who sees fewer free cells before him has nothing but a wall before his eyes. */
const FEWEST_CELLS_AHEAD = 3;

type ArrivalParts = Pick<
  WorldView,
  'core' | 'cameras' | 'connection' | 'fpsAim' | 'inputState' | 'tileRenderer' | 'tileUpdateQueue'
>;

/**
 * In first person, the player's first look at a level is along its longest view, and not at a wall or his feet. So it
 * is where he is teleported to.
 */
export class ArrivalLook {
  private isArriving = true;
  /** The one that he saw last. */
  private levelName: string | null = null;

  constructor(private readonly view: ArrivalParts) {}

  /** On a cleared map. The game may have cleared it only to draw the same level anew. */
  enterLevel(level: RuntimeLevelIdentity | null): void {
    const name = level && nameLevel(level);
    if (name === null || name !== this.levelName) this.isArriving = true;
    this.levelName = name ?? this.levelName;
  }

  noteStep(from: MapCell, to: MapCell): void {
    if (isTeleport(from, to)) this.isArriving = true;
  }

  /** For every frame, before the camera. */
  update(): void {
    const { connection, core, inputState, tileUpdateQueue } = this.view;
    // From above, he has no eyes of his own.
    if (!core.isFpsMode()) this.isArriving = true;
    if (!this.isArriving || !core.isFpsMode() || tileUpdateQueue.hasPendingUpdates()) return;
    const isCommandAwaited = Number.isFinite(connection.session?.awaitsCommandSinceMs);
    // He sees the level behind a text, too, but there may be more of it to come.
    if (!isCommandAwaited && !inputState.infoMenuBlockingActive) return;
    this.isArriving = !isCommandAwaited;
    const { cameras, fpsAim } = this.view;
    const ahead = this.countFreeCells(getMapDirectionOfYaw(cameras.cameraYaw));
    if (fpsAim.shouldUseFpsSelfTileDirectionTarget()) cameras.turnEye(0, -cameras.cameraPitch);
    if (ahead >= FEWEST_CELLS_AHEAD) return;
    const views = DIRECTIONS.map((step) => ({ step, length: this.countFreeCells(step) }));
    const longest = views.reduce((best, each) => (each.length > best.length ? each : best));
    if (longest.length > ahead) {
      cameras.turnEye(wrapAngle(getYawOfMapStep(longest.step) - cameras.cameraYaw), 0);
    }
  }

  private countFreeCells({ dx, dy }: MapStep): number {
    const { core, tileRenderer } = this.view;
    const { x, y } = core.playerPos;
    let count = 0;
    while (tileRenderer.tileMap.get(getTileKey(x + (count + 1) * dx, y + (count + 1) * dy))?.isWall === false)
      count += 1;
    return count;
  }
}
