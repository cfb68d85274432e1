/*
 * Tries each of the nine cells from the hero's own outwards by one, so a single search may turn up
 * several things or none. Secret terrain is replaced in the level itself, while traps and
 * disguised monsters only have a field changed. Each find is told and followed by interrupt().
 */
import { MONSTER_NAME } from '../../generated/tables';
import { interrupt } from '../creatures/harm';
import { game } from '../game';
import { say } from '../port/story';
import { below, oneIn } from '../random';
import { withArticle } from '../words';
import { monsterAt, setTerrain, terrainAt, trapAt } from './level';
import { Terrain } from './terrain';
import { trapName } from './terrain-names';

/** Hidden doors, passages, traps and creatures next to the hero may come to light. */
export function searchAround(): void {
  const level = game.level;
  const hero = game.hero;
  for (let y = hero.y - 1; y <= hero.y + 1; y++) {
    for (let x = hero.x - 1; x <= hero.x + 1; x++) {
      const terrain = terrainAt(level, x, y);
      // Luck is held between 0 and 5, so below() gets 7 at luck 0 or less and 2 at luck 5 or more.
      const isFound = below(7 - min(max(hero.luck, 0), 5)) == 0;
      if (terrain == Terrain.SecretDoor && isFound) {
        setTerrain(level, x, y, oneIn(3) ? Terrain.LockedDoor : Terrain.ClosedDoor);
        say('You find a hidden door.');
        interrupt();
      } else if (terrain == Terrain.SecretCorridor && isFound) {
        setTerrain(level, x, y, Terrain.Corridor);
        say('You find a hidden passage.');
        interrupt();
      }
      const trap = trapAt(level, x, y);
      if (trap != null && !trap.isSeen && oneIn(8)) {
        trap.isSeen = true;
        say(`You find ${withArticle(trapName(trap.kind))}.`);
        interrupt();
      }
      const monster = monsterAt(level, x, y);
      if (monster != null && monster.disguise != 0 && oneIn(7)) {
        monster.disguise = 0;
        say(`You find ${withArticle(MONSTER_NAME[monster.kind])}.`);
        interrupt();
      }
    }
  }
}
