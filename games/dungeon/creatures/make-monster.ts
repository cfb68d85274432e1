// How a new monster comes into the world, alone or with its company.
import {
  Item,
  ItemClass,
  MONSTER_FLAGS,
  MONSTER_LETTER,
  MONSTER_LEVEL,
  MONSTER_NAME,
  MonsterFlag,
  OBJECT_START,
} from '../../generated/tables';
import { game } from '../game';
import { findThing, makeGold, makeThing, randomKind } from '../items/make-thing';
import { below, between, dice, oneIn, percent } from '../random';
import { COLUMNS, cellAt, isInside, Level, monsterAt, terrainAt } from '../world/level';
import { blocksSteps, isDeep, Terrain } from '../world/terrain';
import { Monster } from './monster';

function arm(monster: Monster, flags: i32): void {
  if ((flags & MonsterFlag.Armed) != 0 && percent(55)) {
    const weapon = makeThing(weaponOf(monster.kind));
    if (weapon.kind == Item.Dart || weapon.kind == Item.Arrow) weapon.count = between(3, 9);
    monster.pack.push(weapon);
    monster.wielded = 0;
  }
  if ((flags & MonsterFlag.Gold) != 0 && percent(60))
    monster.pack.push(makeGold(dice(monster.level + 2, 12)));
  if ((flags & MonsterFlag.Jewels) != 0 && percent(50)) {
    monster.pack.push(findThing(randomKind(ItemClass.Gem)));
  }
  if (oneIn(30)) monster.pack.push(findThing(randomKind(oneIn(2) ? ItemClass.Potion : ItemClass.Scroll)));
}

function weaponOf(kind: i32): i32 {
  const name = MONSTER_NAME[kind];
  if (name.includes('orc') || name.includes('Uruk')) return oneIn(2) ? Item.OrcishDagger : Item.Scimitar;
  if (name.includes('dwarf')) return oneIn(3) ? Item.DwarvishMattock : oneIn(2) ? Item.Axe : Item.PickAxe;
  if (name.includes('elf') || name.includes('hobbit'))
    return oneIn(2) ? Item.ElvenDagger : Item.ElvenShortSword;
  if (name.includes('gnome')) return oneIn(3) ? Item.Crossbow : oneIn(2) ? Item.Dagger : Item.Club;
  if (name.includes('kobold')) return Item.Dart;
  if (MONSTER_LETTER[kind] == 72) return oneIn(3) ? Item.Boulder : Item.Club;
  const choices: StaticArray<i32> = [
    Item.ShortSword,
    Item.Dagger,
    Item.Spear,
    Item.Mace,
    Item.LongSword,
    Item.Axe,
  ];
  return choices[below(choices.length)];
}

export function makeMonster(kind: i32, x: i32, y: i32): Monster {
  const monster = new Monster();
  const flags = MONSTER_FLAGS[kind];
  monster.id = game.nextMonsterId++;
  monster.kind = kind;
  monster.x = x;
  monster.y = y;
  monster.goalX = x;
  monster.goalY = y;
  const base = <i32>MONSTER_LEVEL[kind];
  monster.level = max(base + (oneIn(3) ? 1 : 0) - (oneIn(4) ? 1 : 0), 0);
  monster.maxHealth = monster.level == 0 ? between(1, 4) : dice(monster.level, 8);
  monster.health = monster.maxHealth;
  monster.isFemale = oneIn(2);
  monster.isPeaceful = (flags & MonsterFlag.Peaceful) != 0;
  if ((flags & MonsterFlag.Hides) != 0 && MONSTER_LETTER[kind] == 109) {
    monster.disguise = OBJECT_START + (oneIn(2) ? Item.Chest : Item.LargeBox) + 1;
  }
  arm(monster, flags);
  return monster;
}

/** Free of whatever held him where he was. */
export function placeHero(cell: i32): void {
  game.hero.x = cell % COLUMNS;
  game.hero.y = cell / COLUMNS;
  game.hero.trapped = 0;
}

/** Whether somebody can be put there at all. */
export function isFree(level: Level, x: i32, y: i32): bool {
  if (!isInside(x, y)) return false;
  const terrain = terrainAt(level, x, y);
  if (blocksSteps(terrain) || isDeep(terrain)) return false;
  if (level === game.level && game.hero.x == x && game.hero.y == y) return false;
  return monsterAt(level, x, y) == null;
}

/** The free cell nearest to a place, or -1 when the whole neighbourhood is full. */
export function freeCellNear(level: Level, x: i32, y: i32, reach: i32 = 4): i32 {
  for (let distance = 0; distance <= reach; distance++) {
    const found: Array<i32> = [];
    for (let dy = -distance; dy <= distance; dy++) {
      for (let dx = -distance; dx <= distance; dx++) {
        if (max(abs(dx), abs(dy)) == distance && isFree(level, x + dx, y + dy))
          found.push(cellAt(x + dx, y + dy));
      }
    }
    if (found.length > 0) return found[below(found.length)];
  }
  return -1;
}

/** Kinds that come in groups bring their company. */
export function addMonsters(level: Level, kind: i32, x: i32, y: i32): Monster {
  const first = makeMonster(kind, x, y);
  level.monsters.push(first);
  const flags = MONSTER_FLAGS[kind];
  let company = 0;
  if ((flags & MonsterFlag.Many) != 0) company = between(1, 5);
  else if ((flags & MonsterFlag.Few) != 0 && oneIn(2)) company = between(1, 2);
  // A pack at the first doors would end most games there.
  if (game.hero.level < 3) company /= 2;
  for (let i = 0; i < company; i++) {
    const cell = freeCellNear(level, x, y);
    if (cell < 0) break;
    level.monsters.push(makeMonster(kind, cell % COLUMNS, cell / COLUMNS));
  }
  return first;
}

export function isFloor(terrain: i32): bool {
  return terrain == Terrain.Floor || terrain == Terrain.Corridor;
}
