/*
 * Takes the hero up or down from the cell he stands on. Both commands check the terrain underfoot,
 * tell the player, and hand the destination to leaveFor. The level number changes by one within a
 * dungeon, except where Doom and the Mines join. Going up from level 1 of Doom leads to the end of
 * the game instead.
 */
import { Item } from '../../generated/tables';
import { endGame } from '../creatures/harm';
import { game, How, KillerFormat } from '../game';
import { carries } from '../items/pack';
import { confirm } from '../port/screen';
import { refuse, say } from '../port/story';
import { Arrival, leaveFor } from '../world/arrival';
import { Dungeon, MINES_BRANCH } from '../world/dungeon-plan';
import { TrapKind, terrainAt, trapAt } from '../world/level';
import { Terrain } from '../world/terrain';
import { isFlying, springTrapOnHero } from '../world/traps';

export function goUp(): bool {
  const level = game.level;
  const hero = game.hero;
  const terrain = terrainAt(level, hero.x, hero.y);
  if (terrain != Terrain.StairsUp && terrain != Terrain.LadderUp) return refuse('No way leads up from here.');
  if (level.dungeon == Dungeon.Doom && level.number == 1) return leaveDungeon();
  say(terrain == Terrain.LadderUp ? 'Rung by rung you climb up.' : 'You climb up the stairs.');
  // Level 1 of the Mines has nothing above it in its own dungeon, so the way up returns to the
  // branch level in Doom.
  if (level.dungeon == Dungeon.Mines && level.number == 1)
    leaveFor(Dungeon.Doom, MINES_BRANCH, Arrival.ByStairs);
  else leaveFor(level.dungeon, level.number - 1, Arrival.ByStairs);
  return true;
}

/**
 * With the Amulet the game ends at once as a win; without it the player is asked first, and a
 * refusal returns false with nothing changed.
 */
function leaveDungeon(): bool {
  if (carries(Item.AmuletOfYendor) != null) {
    say('You step into the light with the Amulet in your hands.  The world will speak of this.');
    game.achievements |= 256;
    endGame(How.Ascended, 'ascended', KillerFormat.Alone);
    return true;
  }
  if (!confirm('Leave the dungeon for good?')) return false;
  endGame(How.Escaped, 'escaped', KillerFormat.Alone);
  return true;
}

export function goDown(): bool {
  const level = game.level;
  const hero = game.hero;
  const terrain = terrainAt(level, hero.x, hero.y);
  const trap = trapAt(level, hero.x, hero.y);
  // A seen hole or trap door is used before stairs are considered. An unseen one is passed over,
  // so the command does not reveal it.
  if (trap != null && trap.isSeen && (trap.kind == TrapKind.Hole || trap.kind == TrapKind.TrapDoor)) {
    springTrapOnHero(trap);
    return true;
  }
  if (terrain != Terrain.StairsDown && terrain != Terrain.LadderDown)
    return refuse('No way leads down from here.');
  if (isFlying()) return refuse("Your feet don't reach the stairs.");
  say(terrain == Terrain.LadderDown ? 'Rung by rung you climb down.' : 'You descend the stairs.');
  // In Doom a ladder down means the Mines, while stairs down lead to the next level of Doom.
  const isBranch = terrain == Terrain.LadderDown && level.dungeon == Dungeon.Doom;
  if (isBranch) leaveFor(Dungeon.Mines, 1, Arrival.ByStairs);
  else leaveFor(level.dungeon, level.number + 1, Arrival.ByStairs);
  return true;
}
