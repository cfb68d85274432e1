import {
  AdditiveBlending,
  BufferGeometry,
  DoubleSide,
  ExtrudeGeometry,
  Group,
  LineBasicMaterial,
  LineLoop,
  MathUtils,
  Mesh,
  MeshBasicMaterial,
  type MeshBasicMaterialParameters,
  Path,
  Shape,
  ShapeGeometry,
} from 'three';
import { STANDARD_BILLBOARD_RENDER_ORDER } from '../../entities/entity-billboards';
import { getTileKey } from '../../map/tile-key';
import { CalmingPulse } from '../../scene/calming-pulse';
import { WORLD_TILE_SIZE, WORLD_WALL_HEIGHT } from '../../scene/world-units';
import type { MapCell } from '../../view-core';
import type { WorldView } from '../../world-view';

const COLOR = 0xffe15a;
/** Between the edge of the cell and the marker. */
const INSET = 0.05 * WORLD_TILE_SIZE;
const CORNER_RADIUS = 0.14 * WORLD_TILE_SIZE;
const RING_WIDTH = 0.05 * WORLD_TILE_SIZE;
const WIDTH_SCALE = 0.94;
const GROUND_Z = 0.03 * WORLD_TILE_SIZE;
const RING_Z = 0.004 * WORLD_TILE_SIZE;
const RING_OPACITY = 0.54;
const COLUMN_HEIGHT = 1.42 * WORLD_WALL_HEIGHT;
const COLUMN_RENDER_ORDER = 1000;
/** Beneath whoever stands on the cell. */
const RING_RENDER_ORDER = STANDARD_BILLBOARD_RENDER_ORDER - 0.1;
/** A pulse lasts 2π times this. */
const PULSE_MS = 220;

/** The marker on the cell that the game's cursor is on: a ring on the ground and a glow that rises from it. */
export class CursorMarker {
  private readonly outline = new Group();
  private readonly column = buildColumn();
  /** The ring and its line: on the ground, or on top of a wall. */
  private readonly rim = new Group().add(buildRing(), buildEdgeLine());
  private readonly pulse = new CalmingPulse();

  constructor(private readonly view: Pick<WorldView, 'stage' | 'tileRenderer' | 'frameClock'>) {
    this.outline.visible = false;
    this.outline.add(this.column, this.rim);
    for (const part of this.outline.children) part.scale.set(WIDTH_SCALE, WIDTH_SCALE, 1);
    view.stage.scene.add(this.outline);
  }

  showPositionCursor({ x, y }: MapCell): void {
    const isWall = this.view.tileRenderer.tileMap.get(getTileKey(x, y))?.isWall;
    this.outline.position.set(x * WORLD_TILE_SIZE, -y * WORLD_TILE_SIZE, GROUND_Z);
    // From above, a ring at the foot of a wall would seem to lie beside the cell.
    this.rim.position.z = isWall ? WORLD_WALL_HEIGHT : 0;
    this.outline.visible = true;
    this.pulse.start();
    this.view.frameClock.requestFrame();
  }

  clearPositionCursor(): void {
    if (!this.outline.visible) return;
    this.outline.visible = false;
    this.view.frameClock.requestFrame();
  }

  /** Each frame. True while the marker still pulses. */
  updatePositionCursorPulse(timeMs: number): boolean {
    if (!this.outline.visible) return false;
    const strength = this.pulse.getStrength(timeMs);
    const pulse = 0.5 + 0.5 * strength * Math.sin(timeMs / PULSE_MS);
    const width = 1 + 0.045 * pulse;
    this.outline.scale.set(width, width, 1);
    this.column.material.opacity = 0.048 + 0.066 * pulse;
    return strength > 0;
  }

  dispose(): void {
    for (const part of [this.column, ...this.rim.children]) {
      const { geometry, material } = part as Mesh<BufferGeometry, MeshBasicMaterial>;
      geometry.dispose();
      material.dispose();
    }
    this.outline.removeFromParent();
  }
}

/** All parts show through walls, or the cursor would be lost behind them. */
function createLook(opacity: number): MeshBasicMaterialParameters {
  return { color: COLOR, transparent: true, opacity, depthTest: false, depthWrite: false, toneMapped: false };
}

function buildColumn(): Mesh<ExtrudeGeometry, MeshBasicMaterial> {
  const geometry = new ExtrudeGeometry(traceRoundedSquare(new Shape(), INSET), {
    depth: COLUMN_HEIGHT,
    bevelEnabled: false,
    curveSegments: 18,
  });
  const material = new MeshBasicMaterial({
    ...createLook(0.066),
    side: DoubleSide,
    blending: AdditiveBlending,
  });
  fadeTowardsTop(material);
  const column = new Mesh(geometry, material);
  column.renderOrder = COLUMN_RENDER_ORDER;
  return column;
}

function fadeTowardsTop(material: MeshBasicMaterial): void {
  const height = COLUMN_HEIGHT.toFixed(6);
  material.onBeforeCompile = (shader) => {
    shader.vertexShader = shader.vertexShader
      .replace('#include <common>', '#include <common>\nvarying float vColumnZ;')
      .replace('#include <begin_vertex>', '#include <begin_vertex>\nvColumnZ = position.z;');
    shader.fragmentShader = shader.fragmentShader
      .replace('#include <common>', '#include <common>\nvarying float vColumnZ;')
      .replace(
        '#include <color_fragment>',
        `#include <color_fragment>
diffuseColor.a *= smoothstep(0.0, 1.0, 1.0 - clamp(vColumnZ / ${height}, 0.0, 1.0));`,
      );
  };
  material.customProgramCacheKey = () => `position_cursor_column_fade_v1_${height}`;
}

function buildRing(): Mesh {
  const shape = traceRoundedSquare(new Shape(), INSET);
  shape.holes.push(traceRoundedSquare(new Path(), INSET + RING_WIDTH));
  const material = new MeshBasicMaterial({ ...createLook(RING_OPACITY), side: DoubleSide });
  const ring = new Mesh(new ShapeGeometry(shape), material);
  ring.position.z = RING_Z;
  ring.renderOrder = RING_RENDER_ORDER;
  return ring;
}

function buildEdgeLine(): LineLoop {
  const points = traceRoundedSquare(new Shape(), INSET).getSpacedPoints(48);
  const line = new LineLoop(
    new BufferGeometry().setFromPoints(points),
    new LineBasicMaterial(createLook(RING_OPACITY)),
  );
  line.position.z = RING_Z;
  line.renderOrder = RING_RENDER_ORDER + 0.05;
  return line;
}

/** Clockwise from the left end of the upper edge. Squares of different insets share the centres of their corners. */
function traceRoundedSquare<Traced extends Path>(path: Traced, inset: number): Traced {
  const half = WORLD_TILE_SIZE / 2 - inset;
  const radius = MathUtils.clamp(CORNER_RADIUS - (inset - INSET), 0, 0.64 * half);
  const edge = half - radius;
  const quarter = Math.PI / 2;
  path.moveTo(-edge, half);
  path.lineTo(edge, half);
  path.absarc(edge, edge, radius, quarter, 0, true);
  path.lineTo(half, -edge);
  path.absarc(edge, -edge, radius, 0, -quarter, true);
  path.lineTo(-edge, -half);
  path.absarc(-edge, -edge, radius, -quarter, -2 * quarter, true);
  path.lineTo(-half, edge);
  path.absarc(-edge, edge, radius, 2 * quarter, quarter, true);
  return path;
}
