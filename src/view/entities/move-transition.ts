import { MathUtils, Vector2 } from 'three';
import type { TileKey } from '../map/tile-key';
import { SHORTEST_STEP_MS } from '../scene/step-clock';

// The way of one creature or boulder from cell to cell. Times are milliseconds on the clock of the frames, places are
// in the world.

export const PLAYER_TRANSITION_ID = 'player';
/** Two places closer than this are the same. */
const SWAP_TOLERANCE = 0.01;
/** How far to the left those who trade places pass each other. */
const SIDESTEP = 0.04;
/** Of who trades places with the hero: he himself goes straight. */
const SIDESTEP_FOR_PLAYER = 0.06;

export interface Waypoint {
  destinationKey: TileKey;
  /** Of a step, when the cell was added. */
  durationMs: number;
}

export interface EntityMoveTransition {
  id: string;
  /** Of the current segment. */
  destinationKey: TileKey;
  startedAtMs: number;
  durationMs: number;
  /** What was last asked for; the segments to come share it. */
  baseDurationMs: number;
  readonly from: Vector2;
  readonly to: Vector2;
  /** Where the picture is now. */
  readonly place: Vector2;
  baseRenderOrder: number;
  /** The cells after the current one. */
  queuedWaypoints: Waypoint[];
  /** The hero has been drawn on a cell to which the game has not moved him yet. */
  holdAtDestinationUntilConfirmation: boolean;
}

export function getTrackedEntityMoveTransitionId(entityId: number): string {
  return entityId === 0 ? PLAYER_TRANSITION_ID : `monster:${entityId}`;
}

export function sanitizeEntityMoveTransitionDurationMs(durationMs: number): number {
  return Math.max(SHORTEST_STEP_MS, Math.trunc(durationMs));
}

/** One step's time is shared by the current segment and those still to come. */
export function resolveEntityMoveTransitionSegmentDurationMs(
  { baseDurationMs, queuedWaypoints }: EntityMoveTransition,
  shortestMs: number,
): number {
  return Math.max(shortestMs, Math.trunc(baseDurationMs / (queuedWaypoints.length + 1)));
}

export function areEntityMoveTransitionsReciprocalSwap(
  a: EntityMoveTransition,
  b: EntityMoveTransition,
): boolean {
  return isSamePlace(a.from, b.to) && isSamePlace(a.to, b.from);
}

function isSamePlace(a: Vector2, b: Vector2): boolean {
  return Math.abs(a.x - b.x) <= SWAP_TOLERANCE && Math.abs(a.y - b.y) <= SWAP_TOLERANCE;
}

/** From 0 to 1. */
export function resolveTransitionProgress(
  { startedAtMs, durationMs }: EntityMoveTransition,
  timeMs: number,
): number {
  return MathUtils.clamp((timeMs - startedAtMs) / durationMs, 0, 1);
}

const sidestep = new Vector2();

/** Moves the picture on, which eases out; `partner` comes the other way. */
export function advanceTransition(
  transition: EntityMoveTransition,
  partner: EntityMoveTransition | undefined,
  progress: number,
): void {
  const { id, from, to, place } = transition;
  place.lerpVectors(from, to, 1 - (1 - progress) ** 3);
  if (!partner || id === PLAYER_TRANSITION_ID) return;
  const [way, width] =
    partner.id === PLAYER_TRANSITION_ID ? [partner, SIDESTEP_FOR_PLAYER] : [transition, SIDESTEP];
  sidestep.set(way.from.y - way.to.y, way.to.x - way.from.x).normalize();
  place.addScaledVector(sidestep, width * Math.sin(Math.PI * progress));
}

/** The hero is drawn over who trades places with him. */
export function resolveTransitionRenderOrder(
  { id, baseRenderOrder }: EntityMoveTransition,
  partner: EntityMoveTransition | undefined,
): number {
  if (!partner) return baseRenderOrder;
  if (id === PLAYER_TRANSITION_ID) return Math.max(baseRenderOrder, partner.baseRenderOrder) + 0.5;
  if (partner.id === PLAYER_TRANSITION_ID) return Math.min(baseRenderOrder, partner.baseRenderOrder);
  return baseRenderOrder;
}
