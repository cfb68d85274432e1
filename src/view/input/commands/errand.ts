import { getLocaleStrings } from '../../../i18n/locale';
import type { AwaitedInput } from '../../../runtime/protocol';
import { isBoulderGlyphByCatalog } from '../../map/boulder-glyphs';
import { isPassingEffect } from '../../map/cell-behavior';
import { classifyTerrainSnapshot } from '../../map/floor-behavior';
import { listCellsAround } from '../../map/map-size';
import { getTileKey } from '../../map/tile-key';
import type { MapCell } from '../../view-core';
import type { WorldView } from '../../world-view';
import { runInTurn, type TurnParts } from '../prompts/closing';
import type { CommandRunOptions } from './command-runner';
import type { SentInputListener } from './input-sender';

type ErrandParts = TurnParts &
  Pick<
    WorldView,
    'core' | 'messageLog' | 'commands' | 'playerStatus' | 'monsterTracker' | 'tileRenderer' | 'terrainMemory'
  >;

interface PendingErrand {
  cell: MapCell;
  reach: number;
  run: () => void;
  /** As it was when the hero set out. */
  monster: number | undefined;
  hitPoints: number;
}

/** A command for a cell that is out of the hero's reach: he goes there first. */
export class Errand implements SentInputListener {
  private pending: PendingErrand | null = null;

  constructor(private readonly view: ErrandParts) {}

  /**
   * At once where the hero needn't go anywhere, or has nowhere to go: then the game says what it thinks of the command. But
   * what is to be done on the cell itself would be done to something else where he stands.
   */
  run({ tile: cell, reach }: CommandRunOptions, run: () => void): void {
    const { commands, messageLog, playerStatus } = this.view;
    const isAway = cell && reach !== undefined && !this.isInReach(cell, reach);
    const place = isAway ? this.findPlace(cell, reach) : undefined;
    if (isAway && !place && reach === 0) {
      messageLog.addGameMessage(getLocaleStrings().app.noSafeWay);
    } else if (!isAway || !place) {
      run();
    } else if (commands.canExecuteRepeatableGameplayAction()) {
      commands.runContextualAction('approach', place);
      const { hp: hitPoints } = playerStatus.playerStats;
      this.pending = { cell, reach, run, monster: this.findMonster(cell), hitPoints };
    }
  }

  /** The game waits for the player again: the hero has arrived, or something has stopped him. */
  finish(awaited: AwaitedInput): void {
    const { pending } = this;
    this.forget();
    if (pending && this.hasArrived(pending, awaited)) runInTurn(this.view, pending.run);
  }

  private hasArrived({ cell, reach, monster, hitPoints }: PendingErrand, awaited: AwaitedInput): boolean {
    const { inputState, playerStatus } = this.view;
    // Where several things lie, the game lists them first.
    const isFree = awaited === 'command' || inputState.infoMenuBlockingActive;
    const isUnharmed = playerStatus.playerStats.hp >= hitPoints;
    // What is done from beside the cell would hit whoever has come there since.
    const isStillMeant = reach === 0 || this.findMonster(cell) === monster;
    return isFree && isUnharmed && isStillMeant && this.isInReach(cell, reach);
  }

  private isInReach({ x, y }: MapCell, reach: number): boolean {
    const { playerPos } = this.view.core;
    return Math.max(Math.abs(x - playerPos.x), Math.abs(y - playerPos.y)) <= reach;
  }

  /** The cell, or one beside it on the way there: in an open door he would stand in the way. */
  private findPlace(cell: MapCell, reach: number): MapCell | undefined {
    const { playerPos } = this.view.core;
    const measure = (a: MapCell, b: MapCell) => Math.hypot(a.x - b.x, a.y - b.y);
    const measureWay = (place: MapCell) => measure(playerPos, place) + measure(place, cell);
    const places = (reach === 0 ? [cell] : listCellsAround(cell)).filter((place) => this.canStandOn(place));
    return places.toSorted((a, b) => measureWay(a) - measureWay(b))[0];
  }

  private canStandOn({ x, y }: MapCell): boolean {
    const { terrainMemory, tileRenderer } = this.view;
    const key = getTileKey(x, y);
    const record = tileRenderer.tileMap.get(key);
    const ground = terrainMemory.lastKnownTerrain.get(key);
    // In a terminal, walls are as flat as floors.
    const isWall = record?.isWall || (ground && classifyTerrainSnapshot(ground).isWall);
    if (!record || isWall || record.isMonsterLikeCharacter || isBoulderGlyphByCatalog(record.sourceGlyph)) {
      return false;
    }
    return !isPassingEffect(record) && !terrainMemory.isHarmful({ x, y });
  }

  private findMonster({ x, y }: MapCell): number | undefined {
    return this.view.monsterTracker.runtimeMonsterIdByTileKey.get(getTileKey(x, y));
  }

  // --- what ends it

  noteInputs(): void {
    this.forget();
  }

  noteClick(): void {
    this.forget();
  }

  /** Also on another level, where the same cell is another one. */
  forget(): void {
    this.pending = null;
  }
}
