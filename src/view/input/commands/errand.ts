import type { AwaitedInput } from '../../../runtime/protocol';
import { listCellsAround } from '../../map/map-size';
import { getTileKey } from '../../map/tile-key';
import type { MapCell } from '../../view-core';
import type { WorldView } from '../../world-view';
import { runInTurn, type TurnParts } from '../prompts/closing';
import type { CommandRunOptions } from './command-runner';
import type { SentInputListener } from './input-sender';

type ErrandParts = TurnParts &
  Pick<WorldView, 'core' | 'commands' | 'playerStatus' | 'monsterTracker' | 'tileRenderer'>;

/** The hero finds no way there by himself. */
const AVOIDED_GROUNDS = ['water', 'lava', 'trap'];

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

  /** At once where the hero needn't go anywhere. */
  run({ tile: cell, reach }: CommandRunOptions, run: () => void): void {
    const { commands, playerStatus } = this.view;
    if (!cell || reach === undefined || this.isInReach(cell, reach)) {
      run();
    } else if (commands.canExecuteRepeatableGameplayAction()) {
      commands.runContextualAction('approach', reach === 0 ? cell : this.findPlaceBeside(cell));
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

  /** On the way to the cell. If the hero went to the cell itself, he would stand in an open door. */
  private findPlaceBeside(cell: MapCell): MapCell {
    const { playerPos } = this.view.core;
    const measure = (a: MapCell, b: MapCell) => Math.hypot(a.x - b.x, a.y - b.y);
    const measureWay = (place: MapCell) => measure(playerPos, place) + measure(place, cell);
    const places = listCellsAround(cell).filter((place) => this.canStandOn(place));
    return places.toSorted((a, b) => measureWay(a) - measureWay(b))[0] ?? cell;
  }

  private canStandOn({ x, y }: MapCell): boolean {
    const record = this.view.tileRenderer.tileMap.get(getTileKey(x, y));
    if (!record || record.isWall || record.isMonsterLikeCharacter) return false;
    return !AVOIDED_GROUNDS.includes(record.materialKind);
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
