import { Vector3 } from 'three';
import { isDoorGlyph, type TerrainSnapshot } from '../../../glyphs/glyph-registry';
import type { TileContextAction, TileContextMenuState } from '../../interface/game-ui-state';
import { isLootLikeBehavior } from '../../map/cell-behavior';
import { classifyTerrainSnapshot } from '../../map/floor-behavior';
import { getTileKey } from '../../map/tile-key';
import { WORLD_TILE_SIZE, WORLD_WALL_HEIGHT } from '../../scene/world-units';
import type { MapCell } from '../../view-core';
import type { WorldView } from '../../world-view';
import type { SentInputListener } from '../commands/input-sender';
import { getInputOwner, type InputOwner } from '../input-owner';
import {
  findOwnCellAction,
  getContextTitleFromHintWithColon,
  getFpsCrosshairActionsForTile,
  getFpsCrosshairHintFromTile,
  listApproachActions,
  type TileFacts,
} from './tile-actions';

/** Under all others the menu would be in the way. */
const OWNERS_WITH_MENU: readonly InputOwner[] = ['tile-menu', 'game'];
/** The press that closes the menu reaches the map this soon, in milliseconds. */
const DISMISSING_PRESS_WINDOW_MS = 140;
/** Above the surface of the cell. */
const ANCHOR_Z = 0.04;

type MenuParts = Pick<
  WorldView,
  | 'core'
  | 'stage'
  | 'cameras'
  | 'frameClock'
  | 'inputState'
  | 'cellPicker'
  | 'tileRenderer'
  | 'terrainMemory'
  | 'entityBillboards'
  | 'cellHighlight'
  | 'fpsAim'
  | 'tileLook'
>;

/** A menu of what can be done at a cell. In first person it belongs to the cell under the crosshair. */
export class TileContextMenu implements SentInputListener {
  /** What the player opened it for; null while it is closed. Without a cell it is for the one under the crosshair. */
  private openedFor: { cell: MapCell | null; heroCell: MapCell } | null = null;
  /** It has asked the game about its cell, which it does once. */
  private hasGlanced = false;
  /** What the interface shows, as one text; empty for nothing. */
  private shownMenu = '';
  /** On the wall clock: until then one press is no more than the one that closed the menu. */
  private suppressNextMapPrimaryPointerUntilMs = 0;

  constructor(private readonly view: MenuParts) {}

  // --- opening and closing

  openNormalTileContextMenuAtTarget(cell: MapCell): void {
    if (!this.view.core.isFpsMode()) this.openFor(cell);
  }

  openFpsCrosshairContextMenu(): void {
    if (this.view.core.isFpsMode()) this.openFor(null);
  }

  private openFor(cell: MapCell | null): void {
    const { core, frameClock, tileLook } = this.view;
    this.closeAnyTileContextMenu();
    tileLook.forgetGlance();
    this.openedFor = { cell, heroCell: core.playerPos };
    this.hasGlanced = false;
    frameClock.requestFrame();
  }

  closeAnyTileContextMenu(): void {
    this.openedFor = null;
    this.show(null);
  }

  /** For the player who presses beside it. */
  dismissFpsCrosshairContextMenu(): void {
    if (!this.openedFor) return;
    this.suppressNextMapPrimaryPointerUntilMs = Date.now() + DISMISSING_PRESS_WINDOW_MS;
    this.closeAnyTileContextMenu();
  }

  /** Whether a press on the map has done its work by closing the menu. */
  shouldConsumeSuppressedMapPrimaryPointerEvent(): boolean {
    const isSuppressed = Date.now() <= this.suppressNextMapPrimaryPointerUntilMs;
    this.suppressNextMapPrimaryPointerUntilMs = 0;
    return isSuppressed;
  }

  /** Whatever the player does next, he has decided. */
  noteInputs(): void {
    this.closeAnyTileContextMenu();
  }

  noteClick(): void {
    this.closeAnyTileContextMenu();
  }

  // --- each frame

  /** Keeps the menu at its cell, and up to date with what the game tells of it. */
  updateTileContextMenu(): void {
    if (!this.openedFor) return;
    const { core, inputState, cameras } = this.view;
    const { cell, heroCell } = this.openedFor;
    const isFirstPerson = cell === null;
    const hasMoved = heroCell.x !== core.playerPos.x || heroCell.y !== core.playerPos.y;
    if (hasMoved || isFirstPerson !== core.isFpsMode()) {
      this.closeAnyTileContextMenu();
      return;
    }
    cameras.getActiveCamera().updateMatrixWorld();
    const isCovered = !OWNERS_WITH_MENU.includes(getInputOwner(inputState));
    const menu = isCovered ? null : this.describeMenu(cell);
    // In first person the cell is still under the crosshair when the map is free again.
    if (menu || isFirstPerson) this.show(menu);
    else this.closeAnyTileContextMenu();
  }

  private show(menu: TileContextMenuState | null): void {
    const { core, inputState, cellHighlight } = this.view;
    if (menu) cellHighlight.showOn({ x: menu.tileX, y: menu.tileY });
    const text = menu ? JSON.stringify(menu) : '';
    if (text === this.shownMenu) return;
    this.shownMenu = text;
    inputState.isTileContextMenuOpen = menu !== null;
    if (!menu) cellHighlight.hide();
    core.uiAdapter.setFpsCrosshairContext(menu);
  }

  private describeMenu(chosenCell: MapCell | null): TileContextMenuState | null {
    const { tileLook } = this.view;
    const cell = chosenCell ?? this.findCellAhead();
    const facts = this.findFacts(cell);
    if (!facts && chosenCell) return null;
    if (facts && !this.hasGlanced && tileLook.canGlanceAt(cell)) {
      this.hasGlanced = true;
      tileLook.glanceAt(cell);
    }
    const seen = facts ?? NOTHING_SEEN;
    const lines = tileLook.getCachedFpsCrosshairGlanceEntry(cell)?.lines ?? [];
    const title = lines.join(' | ') || getContextTitleFromHintWithColon(getFpsCrosshairHintFromTile(seen));
    const scanning = lines.length === 0 && tileLook.isGlancingAt(cell) ? ' (scanning...)' : '';
    const actions = this.listActions(cell, seen);
    return {
      title: title + scanning,
      tileX: cell.x,
      tileY: cell.y,
      autoDirectionFromFpsAim: chosenCell === null,
      ...(chosenCell
        ? { actions, ...this.getTileContextAnchorClientPosition(cell) }
        : { actions: [...this.listApproach(cell, facts), ...actions] }),
    };
  }

  /** In first person. */
  private findCellAhead(): MapCell {
    const { core, fpsAim, cellPicker } = this.view;
    const cell = cellPicker.getTileUnderFpsCrosshair();
    const aimedCell = fpsAim.getAimedCell();
    // A wall close by stands for the floor before it, and that is the hero's own: then he looks at the wall.
    if (!cell || (cell.x === core.playerPos.x && cell.y === core.playerPos.y)) return aimedCell;
    // Small foes stand below the crosshair, and nobody means the floor behind them.
    return fpsAim.isFoeAt(aimedCell) && !fpsAim.isFoeAt(cell) ? aimedCell : cell;
  }

  // --- what can be done

  private listActions(cell: MapCell, facts: TileFacts): TileContextAction[] {
    const glance = this.view.tileLook.getCachedFpsCrosshairGlanceEntry(cell);
    // Of the own cell the game tells only what lies there, if anything does.
    const hint = facts.isOwnCell && this.findTerrain(cell) ? null : (glance?.hint ?? null);
    const isSlashEm = this.view.core.resolveRuntimeVersion() === 'slashem';
    return getFpsCrosshairActionsForTile(facts, hint, glance?.lines.join('\n') ?? '', isSlashEm);
  }

  /** Without it, nobody could walk or fight in first person with the mouse alone. */
  private listApproach({ x, y }: MapCell, facts: TileFacts | null): TileContextAction[] {
    const { core, fpsAim } = this.view;
    const { playerPos } = core;
    if (!facts || facts.isOwnCell || (facts.isWall && facts.materialKind !== 'door')) return [];
    const isInReach = Math.max(Math.abs(x - playerPos.x), Math.abs(y - playerPos.y)) === 1;
    return listApproachActions(isInReach && fpsAim.isFoeAt({ x, y }));
  }

  /** For a click at the hero's own feet; null when nothing is to be done there. */
  findOwnCellAction(): string | null {
    const cell = this.view.core.playerPos;
    const facts = this.findFacts(cell);
    if (!facts) return null;
    const glance = this.view.tileLook.getCachedFpsCrosshairGlanceEntry(cell);
    return findOwnCellAction(this.listActions(cell, facts), glance?.lines.join('\n') ?? '');
  }

  /** Whether the player has seen what is under the hero, or the game has told. */
  knowsOwnGround(): boolean {
    const cell = this.view.core.playerPos;
    return (
      this.findTerrain(cell) !== undefined ||
      this.view.tileLook.getCachedFpsCrosshairGlanceEntry(cell) !== null
    );
  }

  /** Null for a cell that nobody has seen. The hero hides what is under him, so there the remembered ground counts. */
  private findFacts({ x, y }: MapCell): TileFacts | null {
    const { core, entityBillboards, tileRenderer } = this.view;
    const key = getTileKey(x, y);
    const record = tileRenderer.tileMap.get(key);
    if (!record) return null;
    const isOwnCell = x === core.playerPos.x && y === core.playerPos.y;
    const terrain = this.findTerrain({ x, y });
    const ground = isOwnCell && terrain ? classifyTerrainSnapshot(terrain) : null;
    const isMonster =
      !isOwnCell && (record.isMonsterLikeCharacter || entityBillboards.monsterBillboards.has(key));
    const isLoot = ground ? isLootLikeBehavior(ground) : record.isLootLikeCharacter;
    const isDoor = terrain !== undefined && isDoorGlyph(terrain.glyph) && !isMonster && !isLoot;
    const { isWall, materialKind } = ground ?? record;
    return { isOwnCell, isMonster, isLoot, isWall, materialKind: isDoor ? 'door' : materialKind };
  }

  /** As it was last seen bare. */
  private findTerrain({ x, y }: MapCell): TerrainSnapshot | undefined {
    return this.view.terrainMemory.lastKnownTerrain.get(getTileKey(x, y));
  }

  // --- its place

  /** Where the cell is on the page. */
  private getTileContextAnchorClientPosition({ x, y }: MapCell) {
    const { cameras, stage, tileRenderer } = this.view;
    const { left, top, width, height } = stage.renderer.domElement.getBoundingClientRect();
    const isWall = tileRenderer.tileMap.get(getTileKey(x, y))?.isWall;
    const anchorZ = ANCHOR_Z + (isWall ? WORLD_WALL_HEIGHT : 0);
    const anchor = new Vector3(x * WORLD_TILE_SIZE, -y * WORLD_TILE_SIZE, anchorZ);
    anchor.project(cameras.getActiveCamera());
    return {
      anchorClientX: Math.round(left + ((anchor.x + 1) * width) / 2),
      anchorClientY: Math.round(top + ((1 - anchor.y) * height) / 2),
    };
  }
}

/** Beside the hero, where the game shows nothing, he sees rock. */
const NOTHING_SEEN: TileFacts = {
  isOwnCell: false,
  isMonster: false,
  isLoot: false,
  isWall: true,
  materialKind: 'wall',
};
