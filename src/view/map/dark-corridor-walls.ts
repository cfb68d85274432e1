import { isVultureTilesActive } from '../../config/tilesets';
import { getStoneGlyph, isCorridorGlyph, isDoorGlyph } from '../../glyphs/glyph-registry';
import { isPlaneOfEarth } from '../hero/level-names';
import type { SentInputListener } from '../input/commands/input-sender';
import { getAwaitedInput } from '../input/input-owner';
import type { MapCell } from '../view-core';
import type { WorldView } from '../world-view';
import { isEmptyAdjacentFloorFallbackBehavior } from './cell-behavior';
import { listOverlookedCells } from './dark-corridor-sight';
import { classifyTerrainSnapshot } from './floor-behavior';
import { isOnMap, listCellsAround } from './map-size';
import type { TileUpdate } from './terrain-memory';
import { getTileKey } from './tile-key';

/** For so long after the search of a blind hero, walls are inferred from what he feels. */
const BLIND_SEARCH_MS = 1600;

type InferringParts = Pick<
  WorldView,
  'core' | 'playerStatus' | 'inputState' | 'terrainMemory' | 'tileRenderer' | 'tileUpdateQueue'
>;

/**
 * Puts rock beside the dark corridors that the hero walks, and around the ground under his feet: two of the builds leave
 * it blank, and the way would hang in the air.
 */
export class DarkCorridorWalls implements SentInputListener {
  /** Something has changed since walls were last inferred. */
  private isDue = false;
  /** Walls may stand, as of the last frame. */
  private isInferring = false;
  /** The game had not shown all yet that follows from the player's last input, as of the last frame. */
  private wasGameBusy = false;
  /** The cells that the hero has stepped on since walls were last inferred. */
  private footings: MapCell[] = [];
  /** Corridor cells that came into sight since the player's last input; null before his first on this level. */
  private discovered: MapCell[] | null = null;
  /** Ground of which the game shows nothing any more, since walls were last inferred. */
  private forgotten: MapCell[] = [];
  /** Walls that the hero knows, though nothing is shown now of the way that they stand beside. */
  private hiddenWalls: MapCell[] = [];
  /** On the clock of the frames; 0 unless a blind hero has just searched. */
  private blindSearchEndsAtMs = 0;

  constructor(private readonly view: InferringParts) {}

  clearLevel(): void {
    this.footings = [];
    this.forgotten = [];
    this.hiddenWalls = [];
    this.discovered = null;
    this.blindSearchEndsAtMs = 0;
  }

  // --- what happens

  noteInputs(inputs: readonly string[]): void {
    const isSearch = inputs.length === 1 && inputs[0] === 's';
    this.beginDiscovery(isSearch && getAwaitedInput(this.view.inputState) === 'game');
  }

  noteClick(): void {
    this.beginDiscovery(false);
  }

  private beginDiscovery(isSearch: boolean): void {
    if (!this.isEnabled()) return;
    this.discovered = [];
    this.blindSearchEndsAtMs = isSearch && this.isBlind() ? performance.now() + BLIND_SEARCH_MS : 0;
  }

  /** For every cell that the game shows, before it is drawn. */
  noteCell(cell: TileUpdate): void {
    this.isDue = true;
    const { x, y, glyph } = cell;
    if (glyph === getStoneGlyph() && this.isOpenGround(cell)) this.forgotten.push({ x, y });
    if (isCorridorGlyph(glyph) && !this.isDarkCorridor(cell)) this.discovered?.push({ x, y });
  }

  noteStep({ x, y }: MapCell): void {
    if (this.isEnabled()) this.footings.push({ x, y });
  }

  // --- the walls

  /** For every frame, after the cells that the game shows are drawn. True while a search has an end to wait for. */
  update(timeMs: number): boolean {
    if (timeMs >= this.blindSearchEndsAtMs) this.blindSearchEndsAtMs = 0;
    const wasInferring = this.isInferring;
    this.isInferring = this.canInfer();
    const isGameBusy = this.view.inputState.isGameBusy();
    if (this.isInferring !== wasInferring || (this.wasGameBusy && !isGameBusy)) this.isDue = true;
    this.wasGameBusy = isGameBusy;
    if (this.isDue && !this.view.tileUpdateQueue.hasPendingUpdates()) {
      this.isDue = false;
      this.hideForgottenWalls();
      if (this.isInferring) this.inferWalls();
      else if (wasInferring)
        for (const wall of this.view.tileRenderer.listInferredWalls()) this.hideWall(wall);
      this.footings = [];
    }
    return this.blindSearchEndsAtMs > 0;
  }

  listWalls(): MapCell[] {
    return [...this.view.tileRenderer.listInferredWalls(), ...this.hiddenWalls];
  }

  /** Those of a level that the hero knows. Each is seen again with the way beside it. */
  restoreWalls(walls: readonly MapCell[]): void {
    this.hiddenWalls.push(...walls);
    this.isDue = true;
  }

  private hideWall(wall: MapCell): void {
    this.view.tileRenderer.removeInferredWall(wall);
    this.hiddenWalls.push(wall);
  }

  private revealHiddenWalls(): void {
    const revealed = this.hiddenWalls.filter((wall) => this.isBesideOpenGround(wall));
    if (revealed.length === 0) return;
    this.hiddenWalls = this.hiddenWalls.filter((wall) => !revealed.includes(wall));
    for (const wall of revealed) this.inferWall(wall);
  }

  /** The hero may lose his memory of a level, and some builds forget the floor of a dark room behind him. */
  private hideForgottenWalls(): void {
    const { tileRenderer } = this.view;
    for (const wall of this.forgotten.splice(0).flatMap(listCellsAround)) {
      if (!tileRenderer.tileMap.get(getTileKey(wall.x, wall.y))?.isInferredWall) continue;
      // Beside a doorway alone it would float in the air.
      if (!this.isBesideOpenGround(wall)) this.hideWall(wall);
    }
  }

  private inferWalls(): void {
    const { playerPos } = this.view.core;
    // What a blind hero feels is only what lies about him.
    if (!this.isBlind()) this.revealHiddenWalls();
    const footings = [...this.footings, playerPos];
    const cells = [
      ...this.listGroundInRock(),
      ...footings.filter((cell) => this.isDarkCorridor(cell) || this.isDoor(cell)),
      ...this.listOverlookedCorridor(),
    ];
    for (const cell of cells.flatMap(listCellsAround)) this.inferWall(cell);
  }

  /** The first part of a map that magic draws looks as if it were in sight. */
  private listOverlookedCorridor(): MapCell[] {
    const { core, inputState } = this.view;
    if (inputState.isGameBusy()) return [];
    const cells = listOverlookedCells(core.playerPos, this.discovered ?? []);
    return cells.filter((cell) => this.isDarkCorridor(cell));
  }

  /**
   * He sees all that is beside him: where nothing is shown there is rock. But while he chooses places on a map of what
   * he has detected, the game shows nothing else.
   */
  private listGroundInRock(): MapCell[] {
    const { core, inputState, playerStatus, tileRenderer } = this.view;
    if (getAwaitedInput(inputState) === 'position') return [];
    const cells = isPlaneOfEarth(playerStatus.playerStats)
      ? [...tileRenderer.tileMap.values()].map(({ tileX, tileY }) => ({ x: tileX, y: tileY }))
      : [core.playerPos];
    return cells.filter((cell) => this.isOpenGround(cell));
  }

  private inferWall(cell: MapCell): void {
    const { tileRenderer } = this.view;
    const record = tileRenderer.tileMap.get(getTileKey(cell.x, cell.y));
    if (!isOnMap(cell.x, cell.y) || record?.isInferredWall) return;
    // Where something has passed through the rock, these builds show stone.
    const shown = [record?.sourceGlyph, this.getTerrain(cell)?.glyph];
    if (shown.every((glyph) => glyph === undefined || glyph === getStoneGlyph())) {
      tileRenderer.drawInferredWall(cell);
    }
  }

  // --- what is known

  /** The 5.0 build shows the rock itself. */
  private isEnabled(): boolean {
    const { core } = this.view;
    if (core.isTerminalDisplayMode() || core.resolveRuntimeVersion() === '5.0') return false;
    return core.clientOptions.darkCorridorWalls367 || isVultureTilesActive(core.clientOptions);
  }

  private canInfer(): boolean {
    if (!this.view.core.hasSeenPlayerPosition || !this.isEnabled()) return false;
    return !this.isBlind() || this.blindSearchEndsAtMs > 0;
  }

  private isBlind(): boolean {
    return this.view.playerStatus.isPlayerBlindForDarkCorridorInference();
  }

  private getTerrain({ x, y }: MapCell) {
    return this.view.terrainMemory.lastKnownTerrain.get(getTileKey(x, y));
  }

  private isBesideOpenGround(wall: MapCell): boolean {
    return listCellsAround(wall).some((cell) => this.isOpenGround(cell));
  }

  /** Plain ground that is shown now. */
  private isOpenGround(cell: MapCell): boolean {
    const terrain = this.getTerrain(cell);
    if (!terrain || !this.view.tileRenderer.tileMap.has(getTileKey(cell.x, cell.y))) return false;
    return isEmptyAdjacentFloorFallbackBehavior(classifyTerrainSnapshot(terrain));
  }

  private isDarkCorridor(cell: MapCell): boolean {
    const terrain = this.getTerrain(cell);
    return terrain !== undefined && isCorridorGlyph(terrain.glyph);
  }

  private isDoor(cell: MapCell): boolean {
    const terrain = this.getTerrain(cell);
    return terrain !== undefined && isDoorGlyph(terrain.glyph);
  }
}
