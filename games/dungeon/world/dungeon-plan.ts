// Which dungeons there are, how deep each begins and where they meet.
import { setBranches, setDungeon } from '../port/shared-variables';
import { Level } from './level';

export enum Dungeon {
  Doom = 0,
  Mines = 2,
}

export const DOOM_LEVELS: i32 = 10;
export const MINES_LEVELS: i32 = 3;
/** Level of the main dungeon whose second stairs lead down into the mines. */
export const MINES_BRANCH: i32 = 2;

export function publishDungeons(): void {
  setDungeon(Dungeon.Doom, 'The Dungeons of Doom', 0, 1);
  setDungeon(Dungeon.Mines, 'The Gnomish Mines', DOOM_LEVELS, MINES_BRANCH + 1);
  setBranches(Dungeon.Mines, 3, 4, 5, 7);
}

export function dungeonName(dungeon: i32): string {
  return dungeon == Dungeon.Mines ? 'The Gnomish Mines' : 'The Dungeons of Doom';
}

export function depthOf(level: Level): i32 {
  return level.dungeon == Dungeon.Mines ? level.number + MINES_BRANCH : level.number;
}
