// Rays and bolts, from wands and spells alike: they fly in a line, and what they touch feels it.

import { BEAM_START, Item, MONSTER_FLAGS, MONSTER_NAME, MonsterFlag } from '../../generated/tables';
import { flit, flitHero } from '../creatures/attack-effects';
import { hitMonster, provoke } from '../creatures/fight';
import { afflict, hurtHero } from '../creatures/harm';
import { Power, Timer } from '../creatures/hero';
import { Monster } from '../creatures/monster';
import { randomMonsterKind } from '../creatures/monster-kinds';
import { monsterSubject, theMonster } from '../creatures/monster-names';
import { hasPower } from '../creatures/powers';
import { game, How, KillerFormat } from '../game';
import { say, showFlash } from '../port/story';
import { between, dice, oneIn } from '../random';
import { withArticle } from '../words';
import { Arrival, leaveFor } from '../world/arrival';
import { isInside, monsterAt, setTerrain, terrainAt } from '../world/level';
import { blocksSteps, isClosedDoor, isWall, Terrain } from '../world/terrain';
import { isBottomLevel } from '../world/traps';

/**
 * The order matters: the values index `RAY_NAMES` and the shields in `strikeHero`, and `beamGlyph`
 * multiplies them to find a picture.
 */
export enum Ray {
  Missile,
  Fire,
  Cold,
  Sleep,
  Death,
  Lightning,
}

export const RAY_NAMES: StaticArray<string> = [
  'magic missile',
  'bolt of fire',
  'bolt of cold',
  'sleep ray',
  'death ray',
  'bolt of lightning',
];

/**
 * Steps a ray may take; strikes on monsters and bounces use up some of them as well.
 */
const RANGE: i32 = 13;

/**
 * Each ray has four pictures in a row, one for each slant of the beam. Cold (2) flying with dx 1
 * and dy -1 has direction 3, so it gets BEAM_START + 2 * 4 + 3, which is BEAM_START + 11.
 */
function beamGlyph(ray: i32, dx: i32, dy: i32): i32 {
  const direction = dx == 0 ? 0 : dy == 0 ? 1 : dx == dy ? 2 : 3;
  return BEAM_START + ray * 4 + direction;
}

/**
 * Goes mostly by pieces of the monster's name, found anywhere in it, so a new or changed name can
 * alter who resists. Missiles and lightning have no test here and reach the last line: no monster
 * resists them.
 */
function resists(monster: Monster, ray: i32): bool {
  const name = MONSTER_NAME[monster.kind];
  if (ray == Ray.Fire) return name.includes('fire') || name.includes('red dragon') || name.includes('hell');
  if (ray == Ray.Cold)
    return (
      name.includes('white dragon') ||
      name.includes('winter') ||
      name.includes('ice') ||
      name.includes('blue jelly')
    );
  if (ray == Ray.Sleep)
    return name.includes('elf') || (MONSTER_FLAGS[monster.kind] & MonsterFlag.Undead) != 0;
  if (ray == Ray.Death)
    return (MONSTER_FLAGS[monster.kind] & MonsterFlag.Undead) != 0 || name.includes('demon');
  return false;
}

function strikeMonster(monster: Monster, ray: i32, count: i32): void {
  // Comes before the test for resistance, so that a monster the ray can't harm is provoked too.
  provoke(monster);
  if (resists(monster, ray)) {
    say(`The ${RAY_NAMES[ray]} doesn't harm ${theMonster(monster)}.`);
    return;
  }
  if (ray == Ray.Sleep) {
    monster.frozen = between(5, 50);
    say(`${monsterSubject(monster)} falls asleep.`);
    return;
  }
  // The line is told only when `hitMonster` gives true. Death deals a flat 1000 instead of `count`
  // six-sided dice.
  if (hitMonster(monster, ray == Ray.Death ? 1000 : dice(count, 6)))
    say(`The ${RAY_NAMES[ray]} hits ${theMonster(monster)}.`);
}

function strikeHero(ray: i32, count: i32): void {
  say(`The ${RAY_NAMES[ray]} hits you!`);
  // One power for each ray, in the order of `Ray`; magic resistance stands twice, against missiles
  // and against death.
  const shields: StaticArray<i32> = [
    Power.MagicResistance,
    Power.FireResistance,
    Power.ColdResistance,
    Power.SleepResistance,
    Power.MagicResistance,
    Power.ShockResistance,
  ];
  if (hasPower(shields[ray])) {
    say("You don't feel affected.");
    return;
  }
  if (ray == Ray.Sleep) {
    afflict(Timer.Asleep, between(5, 30));
    return;
  }
  hurtHero(ray == Ray.Death ? 1000 : dice(count, 6), RAY_NAMES[ray], How.Killed, KillerFormat.Article);
}

/** Bounces off walls, so that whoever fires in a corner may meet his own ray again. */
export function fireRay(ray: i32, wantedX: i32, wantedY: i32, count: i32): void {
  const level = game.level;
  let dx = wantedX;
  let dy = wantedY;
  let x = game.hero.x;
  let y = game.hero.y;
  // Without a direction the ray would stay on the hero's cell and strike him at each step, so he
  // is struck once and the flight is skipped.
  if (dx == 0 && dy == 0) {
    strikeHero(ray, count);
    return;
  }
  // Each step costs one, and a monster or a bounce two more. A monster struck on the first step
  // takes the range from 13 to 11, and the loop then makes it 10.
  for (let range = RANGE; range > 0; range--) {
    x += dx;
    y += dy;
    // `isInside` is asked first, so that no terrain is looked up beyond the map. Bars stop walkers
    // but let rays through.
    const isBlocked =
      !isInside(x, y) || (blocksSteps(terrainAt(level, x, y)) && terrainAt(level, x, y) != Terrain.Bars);
    if (isBlocked) {
      // Fire, cold and lightning destroy a closed door and end there; the other rays bounce off it
      // as off a wall.
      if (
        isInside(x, y) &&
        isClosedDoor(terrainAt(level, x, y)) &&
        (ray == Ray.Fire || ray == Ray.Cold || ray == Ray.Lightning)
      ) {
        setTerrain(level, x, y, Terrain.BrokenDoor);
        say(ray == Ray.Fire ? 'Burning, the door crashes open!' : 'Struck to the core, the door explodes!');
        return;
      }
      // Back to the last open cell, from which the neighbours in x and in y are tried separately
      // to learn which way the obstacle faces.
      x -= dx;
      y -= dy;
      const isBlockedX = !isInside(x + dx, y) || blocksSteps(terrainAt(level, x + dx, y));
      const isBlockedY = !isInside(x, y + dy) || blocksSteps(terrainAt(level, x, y + dy));
      // If only one neighbour is blocked, only that part turns: (1, 1) against a wall on the right
      // becomes (-1, 1). If both are blocked, or neither, as at an outer corner, both turn and the
      // ray goes back the way it came.
      if (isBlockedX || !isBlockedY) dx = -dx;
      if (isBlockedY || !isBlockedX) dy = -dy;
      range -= 2;
      if (range > 0 && oneIn(2)) say(`The ${RAY_NAMES[ray]} bounces!`);
      continue;
    }
    showFlash(x, y, beamGlyph(ray, dx, dy));
    const monster = monsterAt(level, x, y);
    if (monster != null) {
      strikeMonster(monster, ray, count);
      range -= 2;
    }
    // The ray leaves the hero's cell before its first check, so he is struck here only when a
    // bounce brings it back. Unlike a monster, he costs it no extra range.
    if (x == game.hero.x && y == game.hero.y) strikeHero(ray, count);
    if (ray == Ray.Cold && terrainAt(level, x, y) == Terrain.Water) setTerrain(level, x, y, Terrain.Ice);
    if (ray == Ray.Fire && terrainAt(level, x, y) == Terrain.Ice) setTerrain(level, x, y, Terrain.Water);
  }
}

/** Force, slowness and the like: a single touch, no bouncing. */
function touch(monster: Monster, kind: i32): void {
  switch (kind) {
    case Item.WandStriking:
    case Item.SpellForceBolt:
      provoke(monster);
      if (hitMonster(monster, dice(2, 12)))
        say(`The ${kind == Item.WandStriking ? 'wand' : 'spell'} hits ${theMonster(monster)}!`);
      break;
    case Item.WandSlowMonster:
    case Item.SpellSlowMonster:
      // Haste is set, not added to: one touch of a speed wand makes a slowed monster fast at once.
      monster.haste = -1;
      provoke(monster);
      say(`${monsterSubject(monster)} seems to be moving slower.`);
      break;
    case Item.WandSpeedMonster:
      monster.haste = 1;
      say(`${monsterSubject(monster)} is suddenly moving faster.`);
      break;
    case Item.WandUndeadTurning:
    case Item.SpellTurnUndead:
      // Other monsters feel nothing. Those that are undead take the damage first, and flee only
      // when `hitMonster` gives true.
      if ((MONSTER_FLAGS[monster.kind] & MonsterFlag.Undead) == 0) break;
      if (!hitMonster(monster, dice(1, 8))) break;
      monster.fleeing = between(10, 40);
      say(`${monsterSubject(monster)} turns to flee.`);
      break;
    case Item.WandPolymorph:
    case Item.SpellPolymorph:
      // Only the kind changes and health is lifted to at least 5, so 3 becomes 5 while 20 stays;
      // level and greatest health are kept.
      monster.kind = randomMonsterKind(12);
      monster.health = max(monster.health, 5);
      say(`It changes into ${withArticle(MONSTER_NAME[monster.kind])}!`);
      break;
    case Item.WandTeleportation:
    case Item.SpellTeleportAway:
      say(`${monsterSubject(monster)} vanishes!`);
      flit(monster);
      break;
    case Item.WandMakeInvisible:
      monster.isInvisible = true;
      break;
    case Item.WandCancellation:
    case Item.SpellCancellation:
      monster.level = max(monster.level - 3, 0);
      say(`${monsterSubject(monster)} looks dull.`);
      break;
    case Item.SpellConfuseMonster:
      monster.confused = between(5, 20);
      say(`${monsterSubject(monster)} seems confused.`);
      break;
    case Item.SpellCharmMonster:
      monster.isTame = true;
      monster.hungryAt = game.turn + 1000;
      monster.fondness = 8;
      say(`${monsterSubject(monster)} looks friendly.`);
      break;
    case Item.SpellDrainLife:
      provoke(monster);
      // The monster's own level adds to the damage: at level 5 it loses 6 to 13.
      if (hitMonster(monster, dice(1, 8) + monster.level))
        say(`${monsterSubject(monster)} suddenly seems weaker!`);
      break;
    case Item.WandProbing:
      say(`${monsterSubject(monster)} has ${monster.health} of ${monster.maxHealth} hit points left.`);
      break;
    default:
      break;
  }
}

/**
 * Gives true when the door took up the magic, which ends its flight in `touchAlong`.
 */
function touchDoor(x: i32, y: i32, kind: i32): bool {
  const level = game.level;
  const terrain = terrainAt(level, x, y);
  if (!isClosedDoor(terrain) && terrain != Terrain.OpenDoor && terrain != Terrain.SecretDoor) return false;
  switch (kind) {
    case Item.WandOpening:
    case Item.SpellKnock:
      // Opening works on locked doors alone, while locking below also takes open, closed and
      // secret ones.
      if (terrain != Terrain.LockedDoor) return false;
      setTerrain(level, x, y, Terrain.ClosedDoor);
      say('The door unlocks!');
      return true;
    case Item.WandLocking:
    case Item.SpellWizardLock:
      setTerrain(level, x, y, Terrain.LockedDoor);
      say('The door locks!');
      return true;
    case Item.WandStriking:
    case Item.SpellForceBolt:
      setTerrain(level, x, y, Terrain.BrokenDoor);
      say('The door crashes open!');
      return true;
    default:
      return false;
  }
}

function touchHero(kind: i32): void {
  if (kind == Item.WandStriking || kind == Item.SpellForceBolt) {
    if (hasPower(Power.MagicResistance)) say('Boing!');
    else {
      say('You bash yourself!');
      hurtHero(dice(2, 12), 'himself', How.Killed, KillerFormat.Name);
    }
  } else if (kind == Item.WandTeleportation || kind == Item.SpellTeleportAway) flitHero();
  else if (kind == Item.WandSpeedMonster) {
    afflict(Timer.Fast, between(20, 40), 'You speed up.');
  } else if (kind == Item.WandMakeInvisible) afflict(Timer.Invisible, 100);
  else say('You feel a strange tingling.');
}

/**
 * Reaches up to eight cells and spends itself on the first monster, even if the magic does nothing
 * to it. Monsters are looked for before doors, so one standing in a doorway keeps the magic from
 * the door.
 */
export function touchAlong(kind: i32, dx: i32, dy: i32): void {
  if (dx == 0 && dy == 0) {
    touchHero(kind);
    return;
  }
  let x = game.hero.x;
  let y = game.hero.y;
  for (let range = 8; range > 0; range--) {
    x += dx;
    y += dy;
    if (!isInside(x, y)) return;
    const monster = monsterAt(game.level, x, y);
    if (monster != null) {
      touch(monster, kind);
      return;
    }
    // The door must be tried first: asking about the terrain first would stop the magic at a
    // closed door before it could act.
    if (touchDoor(x, y, kind) || blocksSteps(terrainAt(game.level, x, y))) return;
  }
}

/** Through rock and walls, for as long as the magic lasts. */
export function digAlong(dx: i32, dy: i32, dz: i32): void {
  const level = game.level;
  // Down and up are settled before the horizontal digging, which therefore runs only when `dz` is
  // 0.
  if (dz > 0) {
    if (isBottomLevel()) say('Nothing breaks this floor.');
    else {
      say('You dig through the floor, and follow the rubble down...');
      leaveFor(level.dungeon, level.number + 1, Arrival.Anywhere);
    }
    return;
  }
  if (dz < 0) {
    say('A stone comes loose above you.  It finds your head!');
    hurtHero(between(1, 6), 'falling rock');
    return;
  }
  let x = game.hero.x;
  let y = game.hero.y;
  // Every cell costs one, a wall four more, and rock or a closed door two more. With a power of 8,
  // a wall leaves 3 and the rock behind it 0, so the digging ends after two cells.
  for (let power = between(8, 18); power > 0; power--) {
    x += dx;
    y += dy;
    // Keeps a rim around the map undug; the digging ends at it whatever power is left.
    if (x < 2 || x > 76 || y < 2 || y > 19) return;
    const terrain = terrainAt(level, x, y);
    showFlash(x, y, beamGlyph(Ray.Missile, dx, dy));
    if (isWall(terrain) || terrain == Terrain.SecretDoor) {
      setTerrain(level, x, y, Terrain.Doorway);
      power -= 4;
    } else if (terrain == Terrain.Stone || terrain == Terrain.SecretCorridor) {
      setTerrain(level, x, y, Terrain.Corridor);
      power -= 2;
    } else if (isClosedDoor(terrain)) {
      setTerrain(level, x, y, Terrain.BrokenDoor);
      power -= 2;
    }
  }
}
