import { SYMBOL_DESCRIPTIONS } from '../../generated/tables';
import { symbolOfTerrain } from '../port/map-view';
import { hasFlag, Level, terrainAt } from './level';
import { CellFlag, Terrain } from './terrain';

function altarName(level: Level, x: i32, y: i32): string {
  if (hasFlag(level, x, y, CellFlag.Lawful)) return 'lawful altar';
  return hasFlag(level, x, y, CellFlag.Chaotic) ? 'chaotic altar' : 'neutral altar';
}

/** "fountain", "broken door", "staircase down". */
export function terrainName(level: Level, x: i32, y: i32): string {
  const terrain = terrainAt(level, x, y);
  if (terrain == Terrain.BrokenDoor) return 'broken door';
  if (terrain == Terrain.Altar) return altarName(level, x, y);
  return SYMBOL_DESCRIPTIONS[symbolOfTerrain(level, x, y)];
}

/** A sentence for places worth a word, "" for plain ground. */
export function placeSentence(level: Level, x: i32, y: i32): string {
  switch (terrainAt(level, x, y)) {
    case Terrain.Doorway:
      return 'There is a doorway here.';
    case Terrain.BrokenDoor:
      return 'There is a broken door here.';
    case Terrain.OpenDoor:
      return 'There is an open door here.';
    case Terrain.StairsUp:
      return 'There is a staircase up here.';
    case Terrain.StairsDown:
      return 'There is a staircase down here.';
    case Terrain.LadderUp:
      return 'There is a ladder up here.';
    case Terrain.LadderDown:
      return 'There is a ladder down here.';
    case Terrain.Altar:
      return `There is an altar here (${altarName(level, x, y).replace(' altar', '')}).`;
    case Terrain.Grave:
      return 'There is a grave here.';
    case Terrain.Throne:
      return 'There is an opulent throne here.';
    case Terrain.Sink:
      return 'There is a sink here.';
    case Terrain.Fountain:
      return 'There is a fountain here.';
    case Terrain.Ice:
      return 'There is ice here.';
    default:
      return '';
  }
}
