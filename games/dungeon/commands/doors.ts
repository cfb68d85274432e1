/*
 * Opens and closes doors beside the hero by changing the terrain of their cell. Both commands ask
 * for a direction, work out the cell and answer according to its terrain. The result tells whether
 * a turn was spent: a refusal is free, a door that moves or resists is not.
 */
import { interrupt } from '../creatures/harm';
import { game } from '../game';
import { refuse, say, spendTurn } from '../port/story';
import { percent } from '../random';
import { hasThings } from '../world/ground';
import { isInside, monsterAt, setTerrain, terrainAt } from '../world/level';
import { Terrain } from '../world/terrain';
import { askDirection, targetX, targetY } from './keys';

/**
 * Expects a closed or locked door. Other terrain is not checked for and could be turned into an
 * open door.
 */
export function openDoorAt(x: i32, y: i32): bool {
  const terrain = terrainAt(game.level, x, y);
  if (terrain == Terrain.LockedDoor) {
    say('This door is locked.');
    interrupt();
    return false;
  }
  // A failed try costs the turn too.
  if (!percent(85)) return spendTurn('The door resists!');
  setTerrain(game.level, x, y, Terrain.OpenDoor);
  return spendTurn('The door opens.');
}

export function openDoor(): bool {
  const direction = askDirection();
  if (direction == null) return false;
  const x = targetX(direction);
  const y = targetY(direction);
  if (!isInside(x, y)) return false;
  switch (terrainAt(game.level, x, y)) {
    case Terrain.ClosedDoor:
    case Terrain.LockedDoor:
      // Locked doors go along, because openDoorAt has the message for them.
      return openDoorAt(x, y);
    case Terrain.OpenDoor:
      return refuse('That door stands open.');
    case Terrain.Doorway:
    case Terrain.BrokenDoor:
      return refuse('Nothing hangs in this doorway.');
    default:
      return refuse('You see no door there.');
  }
}

export function closeDoor(): bool {
  const direction = askDirection();
  if (direction == null) return false;
  const x = targetX(direction);
  const y = targetY(direction);
  // Stone stands in for cells off the map, so terrainAt is not asked about them and the answer is
  // that no door is there.
  const terrain = isInside(x, y) ? terrainAt(game.level, x, y) : Terrain.Stone;
  if (terrain == Terrain.ClosedDoor || terrain == Terrain.LockedDoor) say('That door is shut.');
  else if (terrain == Terrain.BrokenDoor) say('This door is broken.');
  else if (terrain == Terrain.Doorway) say('Nothing hangs in this doorway.');
  else if (terrain != Terrain.OpenDoor) say('You see no door there.');
  else if (monsterAt(game.level, x, y) != null || hasThings(game.level, x, y)) say("Something's in the way.");
  else {
    // Reached only by an open door with nothing in it. Unlike opening, this needs no luck.
    setTerrain(game.level, x, y, Terrain.ClosedDoor);
    return spendTurn('The door closes.');
  }
  return false;
}
