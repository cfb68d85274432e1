// What a beginner is told, each thing when it is first of use.
import { canSpot } from './creatures/perception';
import { game } from './game';
import { say } from './port/story';
import { hasThings } from './world/ground';
import { terrainAt } from './world/level';
import { isClosedDoor, Terrain } from './world/terrain';

/**
 * `isDue` takes no arguments and captures nothing, so each condition reads the global `game` at
 * the moment it is asked.
 */
class Lesson {
  constructor(
    readonly text: string,
    readonly isDue: () => bool,
  ) {}
}

function isOnStairsDown(): bool {
  return terrainAt(game.level, game.hero.x, game.hero.y) == Terrain.StairsDown;
}

/**
 * With `i` at -1 and then 1, this looks at the four straight neighbours. A door that touches the
 * hero only diagonally does not count.
 */
function isBesideDoor(): bool {
  const hero = game.hero;
  for (let i = -1; i <= 1; i += 2) {
    if (isClosedDoor(terrainAt(game.level, hero.x + i, hero.y))) return true;
    if (isClosedDoor(terrainAt(game.level, hero.x, hero.y + i))) return true;
  }
  return false;
}

/**
 * A disguised monster is passed over, so the lesson can't give away that something
 * harmless-looking is an enemy.
 */
function seesEnemy(): bool {
  const monsters = game.level.monsters;
  for (let i = 0; i < monsters.length; i++) {
    const monster = monsters[i];
    if (!monster.isTame && !monster.isPeaceful && monster.disguise == 0 && canSpot(monster)) return true;
  }
  return false;
}

let lessons: Array<Lesson> = [];

export function beginLessons(): void {
  // Order is priority: when several are due, the earliest is told first. Health of 7 out of 15
  // makes the wounds lesson due (14 < 15), 8 out of 16 does not.
  lessons = [
    new Lesson('Lesson: walk with the arrow keys or a click.  "?" has more help.', () => true),
    new Lesson('Lesson: walk into an enemy to strike it.', seesEnemy),
    new Lesson('Lesson: walk into a shut door to open it.  A locked one gives way to kicks.', isBesideDoor),
    new Lesson('Lesson: "," picks up what lies here, and "i" shows what you carry.', () =>
      hasThings(game.level, game.hero.x, game.hero.y),
    ),
    new Lesson(
      'Lesson: wounds heal with time, and "s" lets it pass.',
      () => game.hero.health * 2 < game.hero.maxHealth,
    ),
    new Lesson('Lesson: ">" leads down these stairs.', isOnStairsDown),
  ];
}

/** One at a time, before the hero acts. */
export function teach(): void {
  for (let i = 0; i < lessons.length; i++) {
    if (!lessons[i].isDue()) continue;
    say(lessons[i].text);
    // Removing a lesson is what keeps it from being told twice. It shifts the later ones down,
    // which does no harm because the loop ends here.
    lessons.splice(i, 1);
    return;
  }
}
