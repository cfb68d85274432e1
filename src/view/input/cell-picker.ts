import { type Intersection, Plane, Raycaster, Vector2, Vector3 } from 'three';
import { isVultureTilesActive } from '../../config/tilesets';
import type { EntityBillboard } from '../entities/entity-billboards';
import { findCellOnRay } from '../map/cell-on-ray';
import { getTileKey } from '../map/tile-key';
import type { TileMeshRecord } from '../map/tile-mesh-record';
import { WORLD_TILE_SIZE } from '../scene/world-units';
import type { MapCell } from '../view-core';
import type { WorldView } from '../world-view';
import { getStepInLine, type MapStep } from './commands/movement-keys';
import {
  type DirectionPromptButtonId,
  getDirectionPromptOverlayButtonFromTileDelta,
} from './prompts/direction-prompt-buttons';
import { findMeantCell, findNearestAdjacentFloor, isPassedByRay, isPlainWall } from './wall-target';

type PickingParts = Pick<
  WorldView,
  'core' | 'stage' | 'cameras' | 'tileRenderer' | 'entityBillboards' | 'directionPromptOverlay'
>;

/** From the middle of a cell, in cells: so far beside it a finger still means it. */
const MISS_REACH = 0.9;

/** Finds what lies under a point of the page, as it was last drawn. */
export class CellPicker {
  private readonly pointerRaycaster = new Raycaster();
  /** In device coordinates, from -1 to 1 and upwards. */
  private readonly pointerNdc = new Vector2();
  private readonly groundPlane = new Plane(new Vector3(0, 0, 1));
  private readonly pointerIntersection = new Vector3();
  private readonly hits: Intersection[] = [];

  constructor(private readonly view: PickingParts) {}

  /** The cell that is drawn there, or whose monster or item is; or will be when the camera has followed the hero. */
  getTilePositionFromClientCoordinates(
    clientX: number,
    clientY: number,
    isAfterGlide = false,
  ): MapCell | null {
    return this.aimAt(clientX, clientY, isAfterGlide) ? this.findCell() : null;
  }

  /** The same in the middle of the picture. */
  getTileUnderFpsCrosshair(): MapCell | null {
    this.pointerRaycaster.setFromCamera(this.pointerNdc.set(0, 0), this.view.cameras.getActiveCamera());
    return this.findCell();
  }

  /** The place on the ground, in fractions of cells, whether anything is drawn there or not. */
  getGridPositionFromClientCoordinates(
    clientX: number,
    clientY: number,
    isAfterGlide = false,
  ): MapCell | null {
    return this.aimAt(clientX, clientY, isAfterGlide) ? this.findPlaceOnGround() : null;
  }

  /** The floor that a finger has missed at such a place; never the hero's own. */
  findFloorNear(place: MapCell): MapCell | null {
    const { core, tileRenderer } = this.view;
    const missed = { x: Math.round(place.x), y: Math.round(place.y) };
    const floor = findNearestAdjacentFloor(missed, place, tileRenderer.tileMap);
    const isHero = floor?.x === core.playerPos.x && floor.y === core.playerPos.y;
    const isNear = floor && Math.hypot(floor.x - place.x, floor.y - place.y) < MISS_REACH;
    return isNear && !isHero ? floor : null;
  }

  getDirectionPromptOverlayButtonFromClientCoordinates(
    clientX: number,
    clientY: number,
  ): DirectionPromptButtonId | null {
    if (!this.aimAt(clientX, clientY)) return null;
    const button = this.findDirectionButton();
    if (button) return button;
    const cell = this.findCell();
    const way = cell && this.measureWay(cell);
    const isHero = way?.dx === 0 && way.dy === 0;
    if (cell && way && !isHero) {
      // Whoever aims at a creature far away clicks on it.
      const isCreature = this.isCreatureAt(cell);
      const shown = getDirectionPromptOverlayButtonFromTileDelta((isCreature && getStepInLine(way)) || way);
      if (shown || isCreature) return shown;
    }
    // The arrows lie on the ground: between them, walls and the hero's picture may cover the cell that is meant.
    const ground = this.findCellOnGround();
    const beneath = ground && getDirectionPromptOverlayButtonFromTileDelta(this.measureWay(ground));
    return beneath && beneath !== 'self' ? beneath : isHero ? 'self' : null;
  }

  /** The ways up and down may cover a cell beside the hero, which is meant then. */
  private findDirectionButton(): DirectionPromptButtonId | null {
    const { cameras, directionPromptOverlay } = this.view;
    const { x, y } = this.pointerNdc;
    const button = directionPromptOverlay.hitTest(x, y, cameras.getActiveCamera(), this.pointerRaycaster);
    const cell = button === 'up' || button === 'down' ? this.findCell() : null;
    return (cell && getDirectionPromptOverlayButtonFromTileDelta(this.measureWay(cell))) ?? button;
  }

  private measureWay({ x, y }: MapCell): MapStep {
    const { playerPos } = this.view.core;
    return { dx: x - playerPos.x, dy: y - playerPos.y };
  }

  /** For a finger, which meets small buttons only roughly. The reach is in pixels of the page. */
  findDirectionButtonNear(clientX: number, clientY: number, reachPx: number): DirectionPromptButtonId | null {
    const { stage, cameras, directionPromptOverlay } = this.view;
    if (!this.aimAt(clientX, clientY)) return null;
    const { width, height } = stage.renderer.domElement.getBoundingClientRect();
    const reach = new Vector2((2 * reachPx) / width, (2 * reachPx) / height);
    const button =
      this.findDirectionButton() ??
      directionPromptOverlay.findNearestOnGround(this.pointerNdc, cameras.getActiveCamera(), reach) ??
      this.getDirectionPromptOverlayButtonFromClientCoordinates(clientX, clientY);
    return button === 'self' ? (this.findCreatureBesideHero() ?? button) : button;
  }

  /** On a small map the hero's own button reaches over others, and nobody who aims at them means himself. */
  private findCreatureBesideHero(): DirectionPromptButtonId | null {
    const cell = this.findCellOnGround();
    return cell && this.isCreatureAt(cell)
      ? getDirectionPromptOverlayButtonFromTileDelta(this.measureWay(cell))
      : null;
  }

  /** Whatever stands before it. */
  private findCellOnGround(): MapCell | null {
    const place = this.findPlaceOnGround();
    return place && { x: Math.round(place.x), y: Math.round(place.y) };
  }

  /** In fractions of cells. */
  private findPlaceOnGround(): MapCell | null {
    const place = this.pointerRaycaster.ray.intersectPlane(this.groundPlane, this.pointerIntersection);
    return place && { x: place.x / WORLD_TILE_SIZE, y: -place.y / WORLD_TILE_SIZE };
  }

  private isCreatureAt({ x, y }: MapCell): boolean {
    return this.view.tileRenderer.tileMap.get(getTileKey(x, y))?.isMonsterLikeCharacter === true;
  }

  /** False while the canvas has no size. */
  private aimAt(clientX: number, clientY: number, isAfterGlide = false): boolean {
    const { stage, cameras } = this.view;
    const { left, top, width, height } = stage.renderer.domElement.getBoundingClientRect();
    if (width <= 0 || height <= 0) return false;
    this.pointerNdc.set(((clientX - left) / width) * 2 - 1, 1 - ((clientY - top) / height) * 2);
    this.pointerRaycaster.setFromCamera(this.pointerNdc, cameras.getActiveCamera());
    const way = isAfterGlide ? cameras.getWayToHero() : null;
    if (way) this.pointerRaycaster.ray.origin.add(way);
    return true;
  }

  private findCell(): MapCell | null {
    const { core, tileRenderer } = this.view;
    const { ray } = this.pointerRaycaster;
    const { tileMap } = tileRenderer;
    const isIsometric = isVultureTilesActive(core.clientOptions);
    const isOpen = (block: TileMeshRecord) => isIsometric && isPassedByRay(ray, block, tileMap);
    const hit = findCellOnRay(ray, tileMap, isOpen);
    const standing = this.findCellOfSprite(hit?.distance ?? Number.POSITIVE_INFINITY);
    if (standing || !hit) return standing;
    const mayMeanAnother =
      core.clientOptions.tilesetMode === 'tiles' && isPlainWall(tileMap.get(getTileKey(hit.x, hit.y)));
    const { x, y } = mayMeanAnother ? findMeantCell(ray, hit, tileMap, isOpen) : hit;
    return { x, y };
  }

  /** What stands behind the map's first face is hidden. */
  private findCellOfSprite(distanceOfMap: number): MapCell | null {
    const { entityBillboards, tileRenderer } = this.view;
    let nearest = distanceOfMap;
    let cell: MapCell | null = null;
    for (const billboard of entityBillboards.monsterBillboards.values()) {
      const { place, proxy, tileX, tileY } = billboard.userData;
      // Gas drifts over the cells beside it.
      if (place === 'air') continue;
      this.hits.length = 0;
      (proxy ?? billboard).raycast(this.pointerRaycaster, this.hits);
      const [hit] = this.hits;
      if (!hit || hit.distance >= nearest || !isOpaqueAt(billboard, hit.uv)) continue;
      if (!tileRenderer.tileMap.has(getTileKey(tileX, tileY))) continue;
      nearest = hit.distance;
      cell = { x: tileX, y: tileY };
    }
    return cell;
  }
}

function isOpaqueAt({ material, userData }: EntityBillboard, uv: Vector2 | undefined): boolean {
  const { texture, painted } = userData.shared;
  const { canvas } = painted;
  const context = canvas.getContext('2d', { willReadFrequently: true });
  if (!uv || !context) return true;
  const { x, y } = texture.transformUv(uv);
  const column = Math.min(canvas.width - 1, Math.max(0, Math.floor(x * canvas.width)));
  const row = Math.min(canvas.height - 1, Math.max(0, Math.floor(y * canvas.height)));
  const [, , , alpha] = context.getImageData(column, row, 1, 1).data;
  return alpha >= Math.max(1, Math.round(material.alphaTest * 255));
}
