import { interrupt } from '../creatures/harm';
import { game } from '../game';
import { say } from '../port/story';
import { percent } from '../random';
import { hasThings } from '../world/ground';
import { isInside, monsterAt, setTerrain, terrainAt } from '../world/level';
import { Terrain } from '../world/terrain';
import { askDirection, targetX, targetY } from './keys';

export function openDoorAt(x: i32, y: i32): bool {
  const terrain = terrainAt(game.level, x, y);
  if (terrain == Terrain.LockedDoor) {
    say('This door is locked.');
    interrupt();
    return false;
  }
  if (!percent(85)) {
    say('The door resists!');
    return true;
  }
  setTerrain(game.level, x, y, Terrain.OpenDoor);
  say('The door opens.');
  return true;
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
      return openDoorAt(x, y);
    case Terrain.OpenDoor:
      say('That door stands open.');
      return false;
    case Terrain.Doorway:
    case Terrain.BrokenDoor:
      say('Nothing hangs in this doorway.');
      return false;
    default:
      say('You see no door there.');
      return false;
  }
}

export function closeDoor(): bool {
  const direction = askDirection();
  if (direction == null) return false;
  const x = targetX(direction);
  const y = targetY(direction);
  const terrain = isInside(x, y) ? terrainAt(game.level, x, y) : Terrain.Stone;
  if (terrain == Terrain.ClosedDoor || terrain == Terrain.LockedDoor) say('That door is shut.');
  else if (terrain == Terrain.BrokenDoor) say('This door is broken.');
  else if (terrain == Terrain.Doorway) say('Nothing hangs in this doorway.');
  else if (terrain != Terrain.OpenDoor) say('You see no door there.');
  else if (monsterAt(game.level, x, y) != null || hasThings(game.level, x, y)) say("Something's in the way.");
  else {
    setTerrain(game.level, x, y, Terrain.ClosedDoor);
    say('The door closes.');
    return true;
  }
  return false;
}
