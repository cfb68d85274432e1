import { Color, DataTexture, LinearFilter, RedFormat, Vector2, type Vector3 } from 'three';
import { matchesMediaQuery, REDUCED_MOTION_QUERY } from '../../config/device';
import { CalmingPulse } from '../scene/calming-pulse';
import { BLOCK_SIDE_FACES, BLOCK_TOP_FACE, FLOOR_FACE } from '../scene/cell-faces';
import { createMistMaterial, MIST_DENSITY } from '../scene/mist-material';
import { QuadMesh } from '../scene/quad-mesh';
import type { MapCell } from '../view-core';
import type { WorldView } from '../world-view';
import type { MistKind } from './cell-behavior';
import { isOnMap, listCellsAround, MAP_HEIGHT, MAP_WIDTH } from './map-size';
import { getTileKey, type TileKey } from './tile-key';

/** Over shadows, and behind all sprites. */
const RENDER_ORDER = 906;

const COLORS: Readonly<Record<MistKind, readonly number[]>> = {
  gas: [142, 190, 74, 255],
  cloud: [204, 213, 226, 255],
};

/** The sides of a cell as one sees them from within. */
const INNER_FACES = [
  FLOOR_FACE.corners,
  ...[BLOCK_TOP_FACE, ...Object.values(BLOCK_SIDE_FACES)].map(({ corners }) =>
    [9, 6, 3, 0].flatMap((corner) => corners.slice(corner, corner + 3)),
  ),
];

/** The game doesn't tell of mist around somebody whom it shows. With so much of it on the cells around, there is. */
const LEAST_AROUND_SOMEBODY = 3;

/** On average, from the ground up to the height of a figure. */
const USUAL_THICKNESS = 0.45;
const LEAST_CLARITY = 0.3;
/** Of a look through the mist, in cells. */
const LOOK_STEP = 0.25;

/** In first person, gas and clouds stand in the room. All of it takes one draw call, and figures fade into it. */
export class Mist {
  private readonly cells = new Map<TileKey, MapCell & { kind: MistKind }>();
  /** For each cell of the map, from 0 to 255. */
  private readonly cover = new Uint8Array(MAP_WIDTH * MAP_HEIGHT);
  private isChanged = false;
  private readonly pulse = new CalmingPulse();
  private readonly drift = { value: 0 };
  /** Into which figures fade. */
  readonly color = { value: new Color() };
  /** Made with the first mist. */
  private drawn: { mesh: QuadMesh; texture: DataTexture } | null = null;

  constructor(private readonly view: Pick<WorldView, 'vignette' | 'cameras' | 'cellMeshes'>) {}

  clearLevel(): void {
    this.cells.clear();
    this.cover.fill(0);
    this.drawn?.mesh.empty();
    this.drawn?.texture.dispose();
  }

  /** Told of every cell that is drawn; null for one without mist. */
  setCell(key: TileKey, { x, y }: MapCell, kind: MistKind | null): void {
    // Whoever comes or goes stands in it.
    if (kind || this.cells.size > 0) this.isChanged = true;
    if (kind) this.cells.set(key, { x, y, kind });
    else this.cells.delete(key);
  }

  /** For every frame. True while it drifts. */
  update(timeMs: number, stepSeconds: number): boolean {
    if (this.isChanged) {
      this.isChanged = false;
      this.fill();
      this.pulse.start();
    }
    if (this.cells.size === 0 || matchesMediaQuery(REDUCED_MOTION_QUERY)) return false;
    const strength = this.pulse.getStrength(timeMs);
    this.drift.value += strength * stepSeconds;
    return strength > 0;
  }

  /** How clearly one sees what is at a place in the world, from 0 to 1. */
  getClarity({ x, y }: Vector3): number {
    if (this.cells.size === 0) return 1;
    const eye = this.view.cameras.camera.position;
    const distance = Math.hypot(x - eye.x, y - eye.y);
    const stepCount = Math.ceil(distance / LOOK_STEP);
    let thickness = 0;
    for (let step = 0.5; step < stepCount; step += 1) {
      const share = step / stepCount;
      const column = Math.round(eye.x + share * (x - eye.x));
      const row = -Math.round(eye.y + share * (y - eye.y));
      if (isOnMap(column, row)) thickness += this.cover[row * MAP_WIDTH + column] / 255;
    }
    const clarity = Math.exp(
      (-MIST_DENSITY * USUAL_THICKNESS * thickness * distance) / Math.max(1, stepCount),
    );
    return LEAST_CLARITY + (1 - LEAST_CLARITY) * clarity;
  }

  private fill(): void {
    const { cover, cells } = this;
    cover.fill(0);
    if (cells.size === 0) {
      this.drawn?.mesh.removeAllQuads();
      return;
    }
    this.drawn ??= this.create();
    const { mesh, texture } = this.drawn;
    mesh.removeAllQuads();
    for (const cell of cells.values()) {
      this.drawCell(mesh, cell, cell.kind);
      for (const beside of listCellsAround(cell)) this.fillBeside(mesh, beside, cell.kind);
    }
    texture.needsUpdate = true;
  }

  /** It reaches up to the walls, and closes around those who stand in it. */
  private fillBeside(mesh: QuadMesh, cell: MapCell, kind: MistKind): void {
    const key = getTileKey(cell.x, cell.y);
    const index = cell.y * MAP_WIDTH + cell.x;
    const record = this.view.cellMeshes.getRecord(key);
    if (!record || !isOnMap(cell.x, cell.y) || this.cells.has(key) || this.cover[index] > 0) return;
    if (record.isWall) this.cover[index] = 255;
    else if (record.isMonsterLikeCharacter) {
      const around = listCellsAround(cell).filter(({ x, y }) => this.cells.has(getTileKey(x, y)));
      if (around.length >= LEAST_AROUND_SOMEBODY) this.drawCell(mesh, cell, kind);
    }
  }

  private drawCell(mesh: QuadMesh, { x, y }: MapCell, kind: MistKind): void {
    this.cover[y * MAP_WIDTH + x] = 255;
    const [red, green, blue] = COLORS[kind];
    this.color.value.setRGB(red / 255, green / 255, blue / 255);
    const color = repeatForCorners(COLORS[kind]);
    const middle = repeatForCorners([x, -y, 0.5, 0]);
    for (const face of INNER_FACES) {
      const quad = mesh.addQuad(x, y);
      const corners = face.map((place, index) => place + [x, -y, 0][index % 3]);
      mesh.setValues(quad, 'position', corners);
      mesh.setValues(quad, 'color', color);
      mesh.setValues(quad, 'litPlace', middle);
    }
  }

  private create(): { mesh: QuadMesh; texture: DataTexture } {
    const texture = new DataTexture(this.cover, MAP_WIDTH, MAP_HEIGHT, RedFormat);
    texture.magFilter = LinearFilter;
    const material = createMistMaterial(this.view.vignette, {
      mistCover: { value: texture },
      mistMapSize: { value: new Vector2(MAP_WIDTH, MAP_HEIGHT) },
      mistDrift: this.drift,
    });
    const mesh = new QuadMesh(material, ['position', 'color', 'litPlace']);
    mesh.renderOrder = RENDER_ORDER;
    this.view.cellMeshes.addMesh(mesh);
    return { mesh, texture };
  }
}

function repeatForCorners(values: readonly number[]): number[] {
  return [...values, ...values, ...values, ...values];
}
