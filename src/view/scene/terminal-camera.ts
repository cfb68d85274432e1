import { MathUtils, OrthographicCamera, Vector2, Vector3 } from 'three';
import {
  computeTerminalCellPixelSize,
  needsCameraPan,
  snapCameraCenterToPixel,
} from '../../glyphs/terminal-layout';
import { MAP_HEIGHT } from '../map/map-size';
import type { WorldView } from '../world-view';
import { WORLD_TILE_SIZE } from './world-units';

/** As wide as a classic terminal, though the game leaves its last column free. */
const TERMINAL_COLUMNS = 80;
/** A cell's height over its width. */
export const TERMINAL_CELL_ASPECT = 2;
/** At this distance of the overhead camera the whole map is in sight; a nearer one enlarges the cells. */
export const TERMINAL_FIT_CAMERA_DISTANCE = 20;
const CELL_WIDTH_BOUNDS = { minCellCssPx: 14, zoomOutMinCellCssPx: 2, maxCellCssPx: 96 };
const HEIGHT_ABOVE_MAP = 100;

/** Looks straight down on the map, so that each cell covers whole pixels. */
export class TerminalCamera {
  /** Its sides are set with each frame. A new camera looks down, with the north of the map above. */
  readonly camera = new OrthographicCamera(-1, 1, 1, -1, 0.1, 1000);
  /** In device pixels. */
  cellWidthPx = 16;
  /** A part of the map is out of sight. */
  needsPan = false;
  private readonly bufferSize = new Vector2();

  constructor(private readonly view: Pick<WorldView, 'stage'>) {}

  /** For every frame. `followed` is the place to keep in sight where the map is larger than the view. */
  updateTerminalCamera(followed: Vector3, cameraDistance: number): void {
    const { renderer } = this.view.stage;
    const { width, height } = renderer.getDrawingBufferSize(this.bufferSize);
    const zoomFactor = TERMINAL_FIT_CAMERA_DISTANCE / Math.max(1, cameraDistance);
    this.cellWidthPx = computeTerminalCellPixelSize({
      drawingBufferWidth: width,
      drawingBufferHeight: height,
      mapWorldWidth: TERMINAL_COLUMNS,
      mapWorldHeight: MAP_HEIGHT,
      cellAspect: TERMINAL_CELL_ASPECT,
      zoomFactor,
      pixelRatio: renderer.getPixelRatio(),
      ...CELL_WIDTH_BOUNDS,
      containWholeLevel: zoomFactor <= 1,
    });
    const { camera } = this;
    const { across, down } = this.fitMap(followed);
    camera.left = -across.reach;
    camera.right = across.reach;
    camera.top = down.reach;
    camera.bottom = -down.reach;
    camera.position.set(across.center, down.center, HEIGHT_ABOVE_MAP);
    camera.updateProjectionMatrix();
    this.needsPan = needsCameraPan({
      mapWorldWidth: TERMINAL_COLUMNS,
      mapWorldHeight: MAP_HEIGHT,
      viewWorldWidth: 2 * across.reach,
      viewWorldHeight: 2 * down.reach,
      zoomFactor,
    });
  }

  /** How far it has to go to keep the place in sight. */
  measureWayTo(followed: Vector3): Vector3 {
    const { position } = this.camera;
    const { across, down } = this.fitMap(followed);
    return new Vector3(across.center - position.x, down.center - position.y, 0);
  }

  private fitMap({ x, y }: Vector3) {
    const { bufferSize, cellWidthPx } = this;
    return {
      across: fitAxis(bufferSize.width, cellWidthPx, [0, TERMINAL_COLUMNS - 1], x),
      down: fitAxis(bufferSize.height, cellWidthPx * TERMINAL_CELL_ASPECT, [0, 1 - MAP_HEIGHT], y),
    };
  }

  /** In cells. */
  measureVisibleMap(): { visibleWidth: number; visibleHeight: number } {
    const { left, right, top, bottom } = this.camera;
    return {
      visibleWidth: (right - left) / WORLD_TILE_SIZE,
      visibleHeight: (top - bottom) / WORLD_TILE_SIZE,
    };
  }
}

/**
 * Which part of one of the world's axes is in sight: all of the map in the middle, or else as much as there is room
 * for, and nothing beyond its edges.
 */
function fitAxis(
  drawingBufferPixels: number,
  cellPixels: number,
  [firstCell, lastCell]: [number, number],
  followed: number,
): { center: number; reach: number } {
  const pixelsPerWorldUnit = cellPixels / WORLD_TILE_SIZE;
  const reach = drawingBufferPixels / pixelsPerWorldUnit / 2;
  const middle = ((firstCell + lastCell) / 2) * WORLD_TILE_SIZE;
  const mapReach = ((Math.abs(lastCell - firstCell) + 1) / 2) * WORLD_TILE_SIZE;
  const play = Math.max(0, mapReach - reach);
  return {
    reach,
    center: snapCameraCenterToPixel({
      centerWorld: MathUtils.clamp(followed, middle - play, middle + play),
      referenceBoundaryWorld: middle - mapReach,
      drawingBufferPixels,
      pixelsPerWorldUnit,
    }),
  };
}
