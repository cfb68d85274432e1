import { DIRECTIONS } from '../../config/directions';
import { classifyGlyphCell, type GlyphCellClassification } from '../../glyphs/cell-classifier';
import { getRoomFloorGlyph } from '../../glyphs/glyph-registry';
import type { CellArt } from '../art/cell-art';
import { pictureSolidBlock } from '../art/solid-block';
import { createNarrowedBlock, getBevelledBlock } from '../scene/block-shapes';
import type { WorldView } from '../world-view';
import type { MapState } from './cell-scene';
import {
  resolveCorridorFloorBehavior,
  resolveFloorBehaviorFromNeighborTiles,
  resolveNormalRoomFloorBehavior,
  resolveRaisedSpecialTileFloorBehavior,
} from './floor-behavior';
import { getTileKey, type TileKey } from './tile-key';
import type { TileMeshRecord } from './tile-mesh-record';
import { cutsAlike, findBlockCuts } from './wall-corners';

/** How a block is cut, and the floor that is seen there or through it. */
interface Chamfer {
  /** Equal for blocks that are cut alike. */
  key: string;
  faces: ReturnType<typeof getBevelledBlock>;
  floor: GlyphCellClassification;
}

const WHOLE_BLOCK = createNarrowedBlock({ north: 0, east: 0, south: 0, west: 0 });

/** The most that one frame draws again, such as when a level has been felt. */
const REFRESHED_BLOCKS_PER_FRAME = 48;

/** The cells whose blocks may be cut otherwise when one changes: two steps away, as doors follow the walls beside. */
const REACH = [-2, -1, 0, 1, 2].flatMap((dy) =>
  [-2, -1, 0, 1, 2].filter((dx) => [1, 2].includes(Math.abs(dx) + Math.abs(dy))).map((dx) => ({ dx, dy })),
);

/**
 * Draws the blocks of the map. One sees through iron bars; in first person open corners of walls are cut, and doors fit
 * between them.
 */
export class WallChamfers {
  /** The keys of the chamfers, for each block that has one. */
  private readonly drawnChamfers = new Map<TileKey, string>();
  /** Blocks beside which a cell has changed since they were drawn. */
  private readonly blocksBesideChanges = new Set<TileKey>();

  constructor(
    private readonly view: Pick<WorldView, 'cellMeshes' | 'floorOcclusion'>,
    private readonly cells: ReadonlyMap<TileKey, TileMeshRecord>,
  ) {}

  clearLevel(): void {
    this.drawnChamfers.clear();
    this.blocksBesideChanges.clear();
  }

  drawBlock(record: TileMeshRecord, map: MapState, art: CellArt): void {
    this.drawChamfer(record, this.findChamfer(record, map), art);
  }

  /** After a cell has changed from one look to another; null is a cell that isn't drawn. */
  refreshNear(before: TileMeshRecord | null, after: TileMeshRecord | null, isFirstPerson: boolean): void {
    const changed = after ?? before;
    if (!changed) return;
    const { tileX, tileY } = changed;
    if (!before || !after || !areSameGround(before, after)) this.noteChange(tileX, tileY, isFirstPerson);
    this.view.floorOcclusion.refreshBanksNear(tileX, tileY);
    if (changesShadows(before, after, isFirstPerson)) {
      this.view.floorOcclusion.refreshFloorBlockAmbientOcclusionNear(tileX, tileY);
    }
  }

  /** Blocks near the cell may look different now. */
  private noteChange(x: number, y: number, isFirstPerson: boolean): void {
    for (const { dx, dy } of isFirstPerson ? REACH : DIRECTIONS) {
      const key = getTileKey(x + dx, y + dy);
      if (this.cells.get(key)?.isWall) this.blocksBesideChanges.add(key);
    }
  }

  get hasBlocksBesideChanges(): boolean {
    return this.blocksBesideChanges.size > 0;
  }

  /** Those that are cut otherwise now, and all of a style whose blocks follow their surroundings. */
  refreshBlocksBesideChanges(map: MapState, art: CellArt): void {
    let drawnCount = 0;
    for (const key of this.blocksBesideChanges) {
      if (drawnCount === REFRESHED_BLOCKS_PER_FRAME) return;
      this.blocksBesideChanges.delete(key);
      const record = this.cells.get(key);
      if (!record?.isWall) continue;
      const chamfer = this.findChamfer(record, map);
      if (chamfer?.key === this.drawnChamfers.get(key) && !art.followsSurroundings?.(record)) continue;
      this.drawChamfer(record, chamfer, art);
      drawnCount += 1;
    }
  }

  private findChamfer(record: TileMeshRecord, map: MapState): Chamfer | null {
    if (record.floorUnderlay) {
      return { key: 'bars', faces: WHOLE_BLOCK, floor: resolveRaisedSpecialTileFloorBehavior(map) };
    }
    if (!map.modes.isFirstPerson) return null;
    const { cutCorners, insets } = findBlockCuts(this.cells, record);
    if (insets) return nameChamfer(Object.values(insets).join(), createNarrowedBlock(insets), record, map);
    return cutCorners === 0
      ? null
      : nameChamfer(String(cutCorners), getBevelledBlock(cutCorners), record, map);
  }

  private drawChamfer(record: TileMeshRecord, chamfer: Chamfer | null, art: CellArt): void {
    const { cellMeshes, floorOcclusion } = this.view;
    const key = getTileKey(record.tileX, record.tileY);
    const door = art.pictureDoor?.(record) ?? art.pictureBars?.(record, this.cells);
    if (door) {
      floorOcclusion.drawFloor(key, record, art.pictureFloor(record), door);
      this.drawnChamfers.delete(key);
      return;
    }
    const pictures = record.solidLook
      ? pictureSolidBlock(record.solidLook)
      : art.pictureBlock(record, this.cells);
    if (!chamfer) {
      floorOcclusion.forgetGround(key);
      cellMeshes.drawBlock(key, record, pictures);
      this.drawnChamfers.delete(key);
      return;
    }
    const { faces, floor } = chamfer;
    const bevelKind = chooseBevelKind(record);
    floorOcclusion.drawGround(record, art.pictureFloor(describeFloor(record, floor)), (ground) =>
      cellMeshes.drawCutBlock(key, record, pictures, { faces, ground, bevelKind }),
    );
    this.drawnChamfers.set(key, chamfer.key);
  }
}

/** In first person they follow the cuts of walls and doors, and what was never seen cuts none. */
function changesShadows(
  before: TileMeshRecord | null,
  after: TileMeshRecord | null,
  isFirstPerson: boolean,
): boolean {
  if (isFirstPerson) return !before || !after || !cutsAlike(before, after);
  return Boolean(before?.isWall) !== Boolean(after?.isWall);
}

function areSameGround(one: TileMeshRecord, other: TileMeshRecord): boolean {
  return (
    one.isWall === other.isWall &&
    one.materialKind === other.materialKind &&
    one.tileTextureSourceGlyph === other.tileTextureSourceGlyph &&
    one.tileIndex === other.tileIndex &&
    one.doorGlyph === other.doorGlyph
  );
}

function nameChamfer(
  cut: string,
  faces: Chamfer['faces'],
  { tileX, tileY, materialKind }: TileMeshRecord,
  { memory, core }: MapState,
): Chamfer {
  const floor =
    resolveFloorBehaviorFromNeighborTiles(memory.lastKnownTerrain, tileX, tileY) ??
    resolveFloorBesideWall(materialKind === 'dark_wall', core.resolveRuntimeVersion());
  return { key: `${cut}|${floor.effective.glyph}`, faces, floor };
}

/** Where no floor has been seen yet. */
function resolveFloorBesideWall(isDark: boolean, runtimeVersion: string): GlyphCellClassification {
  if (!isDark) return resolveNormalRoomFloorBehavior();
  if (runtimeVersion !== '5.0') return resolveCorridorFloorBehavior();
  // The dark part of a room.
  return classifyGlyphCell({ glyph: getRoomFloorGlyph() + 1, runtimeChar: '.' });
}

function describeFloor(wall: TileMeshRecord, floor: GlyphCellClassification): TileMeshRecord {
  return {
    ...wall,
    isWall: false,
    materialKind: floor.materialKind,
    tileTextureSourceGlyph: floor.effective.glyph,
    tileIndex: floor.effective.tileIndex,
    tileUseBackgroundReferenceTile: floor.useBackgroundReferenceTile ?? false,
    floorUnderlay: null,
    doorGlyph: null,
    drawnGlyphChar: ' ',
    drawnDarkenFactor: floor.darkenFactor,
  };
}

/** Among characters a cut stands out from the sides, unless the player chose colours without shades. */
function chooseBevelKind({ materialKind, glyphBackgroundColor }: TileMeshRecord) {
  if (glyphBackgroundColor !== null) return materialKind;
  return materialKind === 'dark_wall' ? 'dark' : 'floor';
}
