import { type Camera, Frustum, Matrix4, Sphere, Vector3 } from 'three';
import { WORLD_TILE_SIZE, WORLD_WALL_HEIGHT } from '../scene/world-units';
import { type BlockShape, hideBehindBlocks } from './line-of-sight';
import { isOnMap, MAP_HEIGHT, MAP_WIDTH } from './map-size';

/** Of a ball about the middle of a cell that holds all its faces, also while they shake. */
const CELL_RADIUS = WORLD_TILE_SIZE;

/** Occlusion culling behind walls in first person, and frustum culling from above: which cells the camera doesn't see. */
export class HiddenCells {
  private readonly blocks: (BlockShape | null)[] = new Array(MAP_WIDTH * MAP_HEIGHT).fill(null);
  private readonly hiddenCells = new Uint8Array(MAP_WIDTH * MAP_HEIGHT);
  private isEyeBetweenWalls = false;
  // What the cells were last looked at with.
  private readonly eye = new Vector3();
  private readonly view = new Matrix4();
  private haveBlocksChanged = true;

  // For one look.
  private readonly nextView = new Matrix4();
  private readonly frustum = new Frustum();
  private readonly ball = new Sphere(new Vector3(), CELL_RADIUS);

  /** `shape` is null for a cell past which one sees. */
  setBlock(x: number, y: number, shape: BlockShape | null): void {
    const index = y * MAP_WIDTH + x;
    if (!isOnMap(x, y) || (shape === null && this.blocks[index] === null)) return;
    this.blocks[index] = shape;
    this.haveBlocksChanged = true;
  }

  clear(): void {
    this.blocks.fill(null);
    this.haveBlocksChanged = true;
  }

  has(x: number, y: number): boolean {
    return isOnMap(x, y) && this.hiddenCells[y * MAP_WIDTH + x] === 1;
  }

  /** Whether blocks hide all of an upright picture, by its middle and its size in the world. */
  hold({ x, y, z }: Vector3, size: number): boolean {
    // One sees above walls what is higher than they are.
    if (!this.isEyeBetweenWalls || z + size / 2 > WORLD_WALL_HEIGHT) return false;
    const sides = [-size / 2, size / 2];
    return sides.every((right) =>
      sides.every((up) =>
        this.has(Math.round((x + right) / WORLD_TILE_SIZE), Math.round(-(y + up) / WORLD_TILE_SIZE)),
      ),
    );
  }

  /** For every frame, after all that changes blocks. False when the same cells are hidden as before. */
  look(camera: Camera): boolean {
    const { position } = camera;
    const wasBetweenWalls = this.isEyeBetweenWalls;
    this.isEyeBetweenWalls = position.z < WORLD_WALL_HEIGHT;
    const isSameMode = wasBetweenWalls === this.isEyeBetweenWalls;
    return this.isEyeBetweenWalls ? this.lookAround(position, isSameMode) : this.lookDown(camera, isSameMode);
  }

  /** It doesn't matter where the eye looks, as it may turn with every frame. */
  private lookAround(eye: Vector3, isSameMode: boolean): boolean {
    if (isSameMode && !this.haveBlocksChanged && this.eye.equals(eye)) return false;
    this.eye.copy(eye);
    this.haveBlocksChanged = false;
    const place = { x: eye.x / WORLD_TILE_SIZE, y: -eye.y / WORLD_TILE_SIZE };
    hideBehindBlocks(this.hiddenCells, this.blocks, place);
    return true;
  }

  private lookDown(camera: Camera, isSameMode: boolean): boolean {
    const { nextView, frustum, ball, hiddenCells } = this;
    camera.updateMatrixWorld();
    nextView.multiplyMatrices(camera.projectionMatrix, camera.matrixWorldInverse);
    if (isSameMode && nextView.equals(this.view)) return false;
    this.view.copy(nextView);
    frustum.setFromProjectionMatrix(nextView);
    for (let index = 0; index < hiddenCells.length; index += 1) {
      const [x, y] = [index % MAP_WIDTH, Math.floor(index / MAP_WIDTH)];
      ball.center.set(x * WORLD_TILE_SIZE, -y * WORLD_TILE_SIZE, WORLD_WALL_HEIGHT / 2);
      hiddenCells[index] = frustum.intersectsSphere(ball) ? 0 : 1;
    }
    return true;
  }
}
