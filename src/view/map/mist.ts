import { Color, DataTexture, LinearFilter, MathUtils, RedFormat, Vector2, type Vector3 } from 'three';
import { matchesMediaQuery, REDUCED_MOTION_QUERY } from '../../config/device';
import { getOpenDoorGlyph } from '../../glyphs/glyph-registry';
import { CalmingPulse } from '../scene/calming-pulse';
import { BLOCK_SIDE_FACES, BLOCK_TOP_FACE, FLOOR_FACE } from '../scene/cell-faces';
import { createMistMaterial, MIST_DENSITY } from '../scene/mist-material';
import { QuadMesh } from '../scene/quad-mesh';
import { WORLD_WALL_HEIGHT } from '../scene/world-units';
import type { MapCell } from '../view-core';
import type { WorldView } from '../world-view';
import type { MistKind } from './cell-behavior';
import { type CellBox, joinCells } from './cell-boxes';
import { isOnMap, listCellsAround, MAP_HEIGHT, MAP_WIDTH } from './map-size';
import { getTileKey, type TileKey } from './tile-key';

/** Over shadows, and behind all sprites. */
const RENDER_ORDER = 906;

const COLORS: Readonly<Record<MistKind, readonly number[]>> = {
  gas: [142, 190, 74, 255],
  cloud: [204, 213, 226, 255],
};

/** Of a box, in cells: a look through longer ones would miss small clouds. */
const LONGEST_SIDE = 9;

/** In cells. On the plane of air, clouds are everywhere. */
const FARTHEST = 24;

/** Of the sides of a cell as one sees them from within: how thick the mist is, is only known at the corners of quads. */
const QUADS_PER_SIDE = 2;

const INNER_FACES = [
  { towards: null, quads: divide(FLOOR_FACE.corners) },
  ...[BLOCK_TOP_FACE, ...Object.values(BLOCK_SIDE_FACES)].map(({ corners, towards }) => ({
    towards,
    quads: divide([9, 6, 3, 0].flatMap((corner) => corners.slice(corner, corner + 3))),
  })),
];

/** The game doesn't tell of mist around somebody whom it shows. With so much of it on the cells around, there is. */
const LEAST_AROUND_SOMEBODY = 3;

/** On average, from the ground up to the height of a figure. */
const USUAL_THICKNESS = 0.45;
const LEAST_CLARITY = 0.3;
/** Of a look through the mist, in cells. */
const LOOK_STEP = 0.25;

type MistCell = MapCell & { kind: MistKind };
type MistCells = Map<TileKey, MistCell>;

/** Gas and clouds that stand in the room. All of it takes one draw call, and figures fade into it. */
export class Mist {
  private readonly cells: MistCells = new Map();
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

  /** For every frame. True while it drifts. On the plane of air it would cost too much to follow each drawn cell. */
  update(timeMs: number, stepSeconds: number, isMapDrawn: boolean): boolean {
    if (this.isChanged && isMapDrawn) {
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
  getClarity({ x, y, z }: Vector3): number {
    if (this.cells.size === 0) return 1;
    const eye = this.view.cameras.camera.position;
    const distance = Math.hypot(x - eye.x, y - eye.y);
    const stepCount = Math.ceil(distance / LOOK_STEP);
    let thickness = 0;
    for (let step = 0.5; step < stepCount; step += 1) {
      const share = step / stepCount;
      const column = Math.round(eye.x + share * (x - eye.x));
      const row = -Math.round(eye.y + share * (y - eye.y));
      const isAbove = eye.z + share * (z - eye.z) > WORLD_WALL_HEIGHT;
      if (!isAbove && isOnMap(column, row)) thickness += this.cover[row * MAP_WIDTH + column] / 255;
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
    const filled = new Map(cells);
    for (const cell of cells.values()) {
      for (const beside of listCellsAround(cell)) this.fillBeside(filled, beside, cell.kind);
    }
    for (const { x, y } of filled.values()) cover[y * MAP_WIDTH + x] = 255;
    for (const box of this.sortFromAfar(joinCells(this.findOpenCells(filled), LONGEST_SIDE))) {
      this.drawBox(mesh, box, filled);
    }
    texture.needsUpdate = true;
  }

  /** It reaches up to the walls, and closes around those who stand in it. */
  private fillBeside(filled: MistCells, { x, y }: MapCell, kind: MistKind): void {
    const key = getTileKey(x, y);
    const record = this.view.cellMeshes.getRecord(key);
    if (!record || !isOnMap(x, y) || filled.has(key)) return;
    if (record.isWall) this.cover[y * MAP_WIDTH + x] = 255;
    else if (record.isMonsterLikeCharacter) {
      const around = listCellsAround({ x, y }).filter((cell) => this.cells.has(getTileKey(cell.x, cell.y)));
      if (around.length >= LEAST_AROUND_SOMEBODY) filled.set(key, { x, y, kind });
    }
  }

  /** Also those around which the mist runs, so that a cloud in a room takes a single box. */
  private findOpenCells(filled: MistCells): Uint8Array {
    const columns = [...filled.values()].map(({ x }) => x);
    const rows = [...filled.values()].map(({ y }) => y);
    const openCells = new Uint8Array(this.cover.length);
    for (let y = Math.min(...rows); y <= Math.max(...rows); y += 1) {
      for (let x = Math.min(...columns); x <= Math.max(...columns); x += 1) {
        const key = getTileKey(x, y);
        const record = this.view.cellMeshes.getRecord(key);
        const isOpen = filled.has(key) || record?.isWall === false;
        // A closed door hides where the mist behind it ends.
        if (isOpen) openCells[y * MAP_WIDTH + x] = isClosedDoor(record?.doorGlyph) ? 2 : 1;
      }
    }
    return openCells;
  }

  /** Without those that are too far away to matter to who stands between walls. */
  private sortFromAfar(boxes: readonly CellBox[]): CellBox[] {
    const eye = this.view.cameras.camera.position;
    const farthest = eye.z < WORLD_WALL_HEIGHT ? FARTHEST : Number.POSITIVE_INFINITY;
    const { clamp } = MathUtils;
    const measureDistance = ({ x, y, width, height }: CellBox) =>
      Math.hypot(clamp(eye.x, x, x + width - 1) - eye.x, clamp(-eye.y, y, y + height - 1) + eye.y);
    return boxes
      .map((box) => ({ box, distance: measureDistance(box) }))
      .filter(({ distance }) => distance < farthest)
      .sort((one, other) => other.distance - one.distance)
      .map(({ box }) => box);
  }

  private drawBox(mesh: QuadMesh, { x: left, y: top, width, height }: CellBox, filled: MistCells): void {
    const cells = Array.from({ length: width * height }, (_, index) => ({
      x: left + (index % width),
      y: top + Math.floor(index / width),
    }));
    const mist = cells.map(({ x, y }) => filled.get(getTileKey(x, y))).find((cell) => cell !== undefined);
    if (!mist) return;
    const [red, green, blue] = COLORS[mist.kind];
    this.color.value.setRGB(red / 255, green / 255, blue / 255);
    const color = repeatForCorners(COLORS[mist.kind]);
    const box = repeatForCorners([left - 0.5, 0.5 - top - height, left + width - 0.5, 0.5 - top]);
    const isInside = (x: number, y: number) => x >= left && x < left + width && y >= top && y < top + height;
    for (const { x, y } of cells) {
      for (const { quads, towards } of INNER_FACES) {
        if (towards && isInside(x + towards.x, y + towards.y)) continue;
        for (const corners of quads) {
          const quad = mesh.addQuad(x, y);
          const places = corners.map((place, index) => place + [x, -y, 0][index % 3]);
          mesh.setValues(quad, 'position', places);
          mesh.setValues(quad, 'color', color);
          mesh.setValues(quad, 'box', box);
        }
      }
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
    const mesh = new QuadMesh(material, ['position', 'color', 'box']);
    mesh.renderOrder = RENDER_ORDER;
    this.view.cellMeshes.addMesh(mesh);
    return { mesh, texture };
  }
}

function isClosedDoor(doorGlyph: number | null = null): boolean {
  return doorGlyph !== null && ![null, doorGlyph].includes(getOpenDoorGlyph(doorGlyph));
}

/** Into equal quads, each with its four corners in the order of the whole. */
function divide(corners: readonly number[]): number[][] {
  const [start, right, , up] = [0, 3, 6, 9].map((corner) => corners.slice(corner, corner + 3));
  const findPlace = (column: number, row: number) =>
    start.map(
      (place, axis) => place + (column * (right[axis] - place) + row * (up[axis] - place)) / QUADS_PER_SIDE,
    );
  return Array.from({ length: QUADS_PER_SIDE ** 2 }, (_, index) => {
    const [column, row] = [index % QUADS_PER_SIDE, Math.floor(index / QUADS_PER_SIDE)];
    return [0, 1, 1, 0].flatMap((across, corner) => findPlace(column + across, row + (corner >> 1)));
  });
}

function repeatForCorners(values: readonly number[]): number[] {
  return [...values, ...values, ...values, ...values];
}
