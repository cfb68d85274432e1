/*
 * Puts the ground and its traps into words. Names come from SYMBOL_DESCRIPTIONS by map symbol,
 * except that altars and broken doors get their own; placeSentence wraps the same names in a
 * sentence.
 */
import { MapSymbol, SYMBOL_DESCRIPTIONS } from '../../generated/tables';
import { symbolOfTerrain } from '../port/map-view';
import { withArticle } from '../words';
import { hasFlag, Level, terrainAt } from './level';
import { CellFlag, isClosedDoor, isDoor, Terrain } from './terrain';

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
  const terrain = terrainAt(level, x, y);
  if (terrain == Terrain.Ice) return 'There is ice here.';
  if (terrain == Terrain.Altar)
    return `There is an altar here (${altarName(level, x, y).replace(' altar', '')}).`;
  // Relies on the enum keeping 21 to 29 together, from stairs to fountain.
  const isFurnished = terrain >= Terrain.StairsUp && terrain <= Terrain.Fountain;
  // Leaves 12 to 14: doorway, broken door and open door.
  const isOpenDoor = isDoor(terrain) && !isClosedDoor(terrain);
  return isFurnished || isOpenDoor ? `There is ${withArticle(terrainName(level, x, y))} here.` : '';
}

/**
 * Kind 0 gives the arrow trap, so the symbols after it must keep the order of the trap kinds.
 */
export function trapName(kind: i32): string {
  return SYMBOL_DESCRIPTIONS[MapSymbol.ArrowTrap + kind];
}
