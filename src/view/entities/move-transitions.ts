import { Vector2 } from 'three';
import type { ClientOptions } from '../../config/client-options';
import type { RuntimeEventOf } from '../../runtime/protocol';
import type { TileUpdate } from '../map/terrain-memory';
import { getPlayerUnderlayBillboardKey, getTileKey, parseTileKey, type TileKey } from '../map/tile-key';
import { SHORTEST_STEP_MS } from '../scene/step-clock';
import { WORLD_TILE_SIZE } from '../scene/world-units';
import type { WorldView } from '../world-view';
import { STANDARD_BILLBOARD_RENDER_ORDER } from './entity-billboards';
import {
  advanceTransition,
  areEntityMoveTransitionsReciprocalSwap,
  type EntityMoveTransition,
  getTrackedEntityMoveTransitionId,
  PLAYER_TRANSITION_ID,
  resolveEntityMoveTransitionSegmentDurationMs,
  resolveTransitionProgress,
  resolveTransitionRenderOrder,
  sanitizeEntityMoveTransitionDurationMs,
  type Waypoint,
} from './move-transition';

const BOULDER_TRANSITION_ID = 'confirmed-boulder-push';
/** Over the stairs and items on the way, as whoever stands on them. */
const RENDER_ORDER = STANDARD_BILLBOARD_RENDER_ORDER + 0.1;
/** A picture never trails further behind its creature: what the player does next must meet what he sees. */
const MOST_QUEUED_WAYPOINTS = 4;

type MovingParts = Pick<
  WorldView,
  'core' | 'connection' | 'stepClock' | 'entityBillboards' | 'tileRenderer' | 'tileUpdateQueue'
>;

export function shouldAnimateGlyphMoveTransitions({ animatedMovement, tilesetMode }: ClientOptions): boolean {
  return animatedMovement && tilesetMode !== 'terminal';
}

/**
 * Lets pictures glide from cell to cell. A picture leaves its cell for that, and the cell that it heads for shows what
 * is new there only when it arrives.
 */
export class MoveTransitions {
  /** In the order in which they set off. */
  readonly activeEntityMoveTransitions = new Map<string, EntityMoveTransition>();

  constructor(private readonly view: MovingParts) {}

  /** The pictures go with all others of the level. */
  clearLevel(): void {
    this.activeEntityMoveTransitions.clear();
  }

  // --- who sets off; false when nobody does

  /** The game shows a creature on another cell than before. */
  startRuntimeMonsterMoveTransition(
    entityId: number,
    fromKey: TileKey,
    toKey: TileKey,
    tile: TileUpdate,
  ): boolean {
    if (entityId === 0 && this.view.core.isFpsMode()) return false;
    const durationMs = this.view.stepClock.getPreferredEntityMoveDurationMs();
    const id = getTrackedEntityMoveTransitionId(entityId);
    return this.beginCreatureTransition(id, fromKey, { destinationKey: toKey, durationMs }, tile);
  }

  /** The game has moved the hero, and will show it soon. */
  startPlayerMoveTransition(fromKey: TileKey, toKey: TileKey, durationMs: number): void {
    this.beginCreatureTransition(PLAYER_TRANSITION_ID, fromKey, { destinationKey: toKey, durationMs });
  }

  startConfirmedBoulderPushTransition(push: RuntimeEventOf<'confirmed_boulder_push'>): void {
    const { fromX, fromY, toX, toY } = push;
    if (Math.max(Math.abs(toX - fromX), Math.abs(toY - fromY)) !== 1) return;
    const fromKey = getTileKey(fromX, fromY);
    const toKey = getTileKey(toX, toY);
    const isBoulderOnTop = this.view.tileRenderer.tileMap.get(fromKey)?.isLootLikeCharacter;
    const pictureKey = isBoulderOnTop ? fromKey : getPlayerUnderlayBillboardKey(fromKey);
    const durationMs = this.view.stepClock.getPreferredEntityMoveDurationMs();
    const way = { destinationKey: toKey, durationMs };
    if (!this.beginOrRetargetEntityMoveTransition(BOULDER_TRANSITION_ID, pictureKey, way)) return;
    // Otherwise the hero stands there by now.
    if (isBoulderOnTop) this.view.tileUpdateQueue.showGround(fromKey);
    this.view.tileUpdateQueue.showGround(toKey);
  }

  /** What stands on the cell may be something that the creature has left behind. */
  private beginCreatureTransition(
    id: string,
    fromKey: TileKey,
    way: Waypoint,
    tile: TileUpdate | null = null,
  ): boolean {
    const showsCreature = this.view.tileRenderer.tileMap.get(fromKey)?.isMonsterLikeCharacter;
    return this.beginOrRetargetEntityMoveTransition(id, showsCreature ? fromKey : null, way, tile);
  }

  /** The picture under `pictureKey` sets off, unless the creature is on its way already. */
  private beginOrRetargetEntityMoveTransition(
    id: string,
    pictureKey: string | null,
    way: Waypoint,
    tile: TileUpdate | null = null,
  ): boolean {
    if (!shouldAnimateGlyphMoveTransitions(this.view.core.clientOptions)) return false;
    const waypoint = { ...way, durationMs: sanitizeEntityMoveTransitionDurationMs(way.durationMs) };
    const running = this.activeEntityMoveTransitions.get(id);
    if (running) {
      this.retarget(running, waypoint);
    } else {
      const transition = pictureKey && this.takePicture(id, pictureKey, waypoint);
      if (!transition) return false;
      this.activeEntityMoveTransitions.set(id, transition);
      this.setEntityMoveTransitionSegment(transition, waypoint, performance.now());
    }
    this.view.tileUpdateQueue.deferEntityVisualUpdate(waypoint.destinationKey, id, tile);
    return true;
  }

  private takePicture(
    id: string,
    pictureKey: string,
    { destinationKey, durationMs }: Waypoint,
  ): EntityMoveTransition | null {
    const billboard = this.view.entityBillboards.rekeyMonsterBillboard(pictureKey, id);
    if (!billboard) return null;
    const { x, y } = billboard.position;
    return {
      id,
      destinationKey,
      startedAtMs: 0,
      durationMs,
      baseDurationMs: durationMs,
      from: new Vector2(x, y),
      to: new Vector2(x, y),
      place: new Vector2(x, y),
      baseRenderOrder: RENDER_ORDER,
      queuedWaypoints: [],
      holdAtDestinationUntilConfirmation: false,
    };
  }

  private retarget(transition: EntityMoveTransition, waypoint: Waypoint): void {
    const { destinationKey, queuedWaypoints } = transition;
    const cellsAhead = [destinationKey, ...queuedWaypoints.map((queued) => queued.destinationKey)];
    const index = cellsAhead.indexOf(waypoint.destinationKey);
    if (index >= 0) {
      // There it ends, though it may have been elsewhere in between.
      this.skipWaypoints(transition, index, queuedWaypoints.length);
    } else if (transition.holdAtDestinationUntilConfirmation) {
      this.setEntityMoveTransitionSegment(transition, waypoint, performance.now());
    } else {
      queuedWaypoints.push(waypoint);
      this.skipWaypoints(transition, 0, queuedWaypoints.length - MOST_QUEUED_WAYPOINTS);
      this.retuneEntityMoveTransitionForQueuedWaypoints(transition);
    }
  }

  private skipWaypoints({ id, queuedWaypoints }: EntityMoveTransition, first: number, end: number): void {
    for (const { destinationKey } of queuedWaypoints.splice(first, Math.max(0, end - first))) {
      this.view.tileUpdateQueue.applyDeferredEntityVisualUpdateForKey(destinationKey, id);
    }
  }

  /** The more cells are ahead, the faster it goes. */
  private retuneEntityMoveTransitionForQueuedWaypoints(transition: EntityMoveTransition): void {
    const { destinationKey, baseDurationMs, durationMs } = transition;
    const neededMs = resolveEntityMoveTransitionSegmentDurationMs(transition, this.getShortestMs(transition));
    if (neededMs >= durationMs) return;
    const waypoint = { destinationKey, durationMs: baseDurationMs };
    this.setEntityMoveTransitionSegment(transition, waypoint, performance.now());
  }

  /** From where the picture is now. */
  private setEntityMoveTransitionSegment(
    transition: EntityMoveTransition,
    { destinationKey, durationMs }: Waypoint,
    timeMs: number,
  ): void {
    const { x, y } = parseTileKey(destinationKey) ?? transition.to;
    transition.from.copy(transition.place);
    transition.to.set(x * WORLD_TILE_SIZE, -y * WORLD_TILE_SIZE);
    transition.destinationKey = destinationKey;
    transition.baseDurationMs = durationMs;
    transition.durationMs = resolveEntityMoveTransitionSegmentDurationMs(
      transition,
      this.getShortestMs(transition),
    );
    transition.startedAtMs = timeMs;
    transition.holdAtDestinationUntilConfirmation = false;
  }

  /** While he travels, the game itself sets the hero's pace. */
  private getShortestMs({ id }: EntityMoveTransition): number {
    if (id !== PLAYER_TRANSITION_ID) return SHORTEST_STEP_MS;
    return Math.max(SHORTEST_STEP_MS, this.view.connection.runtimeTravelStepDelayMs);
  }

  // --- on the way

  isPlayerOnTheWay(): boolean {
    return this.activeEntityMoveTransitions.has(PLAYER_TRANSITION_ID);
  }

  /** For every frame; `timeMs` is its time stamp. True while somebody moves. */
  updateEntityMoveTransitions(timeMs: number): boolean {
    let isMoving = false;
    for (const transition of this.activeEntityMoveTransitions.values()) {
      if (transition.holdAtDestinationUntilConfirmation) continue;
      isMoving = true;
      this.updateTransition(transition, timeMs);
    }
    return isMoving;
  }

  private updateTransition(transition: EntityMoveTransition, timeMs: number): void {
    const { entityBillboards, tileUpdateQueue, core } = this.view;
    const { id, place, destinationKey } = transition;
    const partner = this.findSwapPartner(transition);
    const progress = resolveTransitionProgress(transition, timeMs);
    advanceTransition(transition, partner, progress);
    const renderOrder = resolveTransitionRenderOrder(transition, partner);
    entityBillboards.moveMonsterBillboard(id, place.x, place.y, renderOrder);
    if (progress < 1) return;
    tileUpdateQueue.applyDeferredEntityVisualUpdateForKey(destinationKey, id);
    const next = transition.queuedWaypoints.shift();
    if (next) {
      this.setEntityMoveTransitionSegment(transition, next, timeMs);
    } else if (
      id === PLAYER_TRANSITION_ID &&
      destinationKey !== getTileKey(core.playerPos.x, core.playerPos.y)
    ) {
      transition.holdAtDestinationUntilConfirmation = true;
    } else {
      this.finishEntityMoveTransition(id);
    }
  }

  private findSwapPartner(transition: EntityMoveTransition): EntityMoveTransition | undefined {
    for (const other of this.activeEntityMoveTransitions.values()) {
      if (other === transition || other.holdAtDestinationUntilConfirmation) continue;
      if (areEntityMoveTransitionsReciprocalSwap(transition, other)) return other;
    }
    return undefined;
  }

  /** The game has moved the hero to where his picture waits. */
  finalizeHeldPlayerMoveTransitionIfConfirmed(): void {
    const { x, y } = this.view.core.playerPos;
    const transition = this.activeEntityMoveTransitions.get(PLAYER_TRANSITION_ID);
    if (!transition?.holdAtDestinationUntilConfirmation) return;
    if (transition.destinationKey === getTileKey(x, y)) this.finishEntityMoveTransition(PLAYER_TRANSITION_ID);
  }

  /** The creature is at once where the game has it. */
  finishEntityMoveTransition(id: string): void {
    this.activeEntityMoveTransitions.delete(id);
    this.view.tileUpdateQueue.applyDeferredUpdatesForTransition(id);
    this.view.entityBillboards.removeMonsterBillboard(id);
  }

  /** Everybody is at once where the game has him. */
  finishEntityMoveTransitions(): void {
    for (const id of this.activeEntityMoveTransitions.keys()) this.finishEntityMoveTransition(id);
  }
}
