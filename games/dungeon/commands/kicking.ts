/*
 * Carries out a kick, from the question of direction to its consequences. The target cell is tried
 * in a fixed order, monster first, then the topmost thing, then the terrain, and the first match
 * ends the kick. The helpers change the level directly, by moving things or replacing terrain. The
 * result tells whether the kick was made: wounded legs, a cancelled question or the hero's own
 * cell give false.
 */
import { ITEM_WEIGHT, Item, ItemClass } from '../../generated/tables';
import { kickMonster } from '../creatures/fight';
import { afflict, hurtHero, lasts } from '../creatures/harm';
import { Ability, Timer } from '../creatures/hero';
import { game, How, KillerFormat } from '../game';
import { findThing, randomKind } from '../items/make-thing';
import { theThing, thingName } from '../items/names';
import { splitThing } from '../items/pack';
import { refuse, say, spendTurn } from '../port/story';
import { below, between, oneIn, percent } from '../random';
import { putDown, takeUp } from '../world/ground';
import { isInside, monsterAt, setTerrain, terrainAt, topThingAt } from '../world/level';
import { blocksSteps, isClosedDoor, Terrain } from '../world/terrain';
import { askDirection, isHere, targetX, targetY } from './keys';

function kickDoor(x: i32, y: i32): void {
  const hero = game.hero;
  // The average of three abilities, with strength counted as 18 at most. Strength 18, dexterity 12
  // and constitution 15 give 45 / 3 = 15.
  const force =
    (min(hero.abilities[Ability.Strength], 18) +
      hero.abilities[Ability.Dexterity] +
      hero.abilities[Ability.Constitution]) /
    3;
  // With force 15 at level 3 the door gives way on rolls 0 to 17, which is 18 chances in 35. From
  // a sum of 35 upward it cannot hold.
  if (below(35) >= force + hero.level) {
    say(oneIn(2) ? 'WHAMM!!!' : 'Thwack!!');
    return;
  }
  // Because strength stops at 18, only high dexterity or constitution can lift the average above
  // it.
  const isShattered = force > 18 && oneIn(5);
  say(`As you kick the door, it ${isShattered ? 'shatters to pieces!' : 'crashes open!'}`);
  setTerrain(game.level, x, y, isShattered ? Terrain.Doorway : Terrain.BrokenDoor);
}

/**
 * False means that nothing lies there, and kick goes on to the terrain. In the other cases the
 * kick is used up, even if the thing stays where it is.
 */
function kickThing(x: i32, y: i32, dx: i32, dy: i32): bool {
  const top = topThingAt(game.level, x, y);
  if (top == null) return false;
  if (ITEM_WEIGHT[top.kind] > 300) return spendTurn('Thump!');
  // A locked box stays in place and only its lock is tried. Once open, it slides like other
  // things.
  if ((top.kind == Item.Chest || top.kind == Item.LargeBox) && top.isLocked) {
    if (percent(40)) {
      top.isLocked = false;
      say('The lock gives way!');
    } else say('WHAMM!!!');
    return true;
  }
  // One piece of a stack flies and the rest stays: of five daggers, four remain. Gold moves as a
  // whole.
  const thing = top.count > 1 && top.kind != Item.GoldPiece ? splitThing(top, 1) : top;
  if (thing === top) takeUp(game.level, top);
  let toX = x;
  let toY = y;
  // The next cell is tested before the thing enters it, so it comes to rest on the last open one.
  // With range 4 and a wall three cells further on, it moves two cells.
  for (let range = between(2, 6); range > 0; range--) {
    if (!isInside(toX + dx, toY + dy) || blocksSteps(terrainAt(game.level, toX + dx, toY + dy))) break;
    toX += dx;
    toY += dy;
  }
  say(toX == x && toY == y ? 'Thump!' : `You kick ${theThing(thing)}.`);
  // Needed even when the thing has not moved, since it was lifted off the floor or split from its
  // stack above.
  putDown(game.level, thing, toX, toY);
  return true;
}

function kickSink(x: i32, y: i32): void {
  const chance = below(3);
  if (chance == 0) {
    say('Mud gurgles out of the drain.');
    const ring = findThing(randomKind(ItemClass.Ring));
    say(`You see ${thingName(ring)} shining in its midst.`);
    putDown(game.level, ring, x, y);
  } else say('The pipes complain.');
}

export function kick(): bool {
  if (lasts(Timer.WoundedLegs)) return refuse("You can't kick with such legs.");
  const direction = askDirection();
  if (direction == null || isHere(direction)) return false;
  const x = targetX(direction);
  const y = targetY(direction);
  if (direction.dz != 0 || !isInside(x, y)) return spendTurn('Your foot meets only air.');
  const monster = monsterAt(game.level, x, y);
  // A monster takes the kick before anything else on its cell, so it shields the things at its
  // feet.
  if (monster != null) {
    kickMonster(monster);
    return true;
  }
  const terrain = terrainAt(game.level, x, y);
  // Things come before terrain: fruit lying under a tree is kicked away before the tree can drop
  // more.
  if (kickThing(x, y, direction.dx, direction.dy)) return true;
  if (isClosedDoor(terrain)) {
    kickDoor(x, y);
    return true;
  }
  // Three times in four this fails without a hint of the door, and the checks below decide.
  if (terrain == Terrain.SecretDoor && oneIn(4)) {
    say('Crash!  There was a door in that wall!');
    setTerrain(game.level, x, y, Terrain.BrokenDoor);
    return true;
  }
  if (terrain == Terrain.Sink) {
    kickSink(x, y);
    return true;
  }
  if (terrain == Terrain.Tree) {
    const fruit = findThing(oneIn(2) ? Item.Apple : Item.Orange);
    fruit.count = 1;
    say('Some fruit falls from the tree.');
    putDown(game.level, fruit, x, y);
    return true;
  }
  if (blocksSteps(terrain) || terrain == Terrain.Fountain || terrain == Terrain.Grave) {
    say('Ouch!  That hurts!');
    // Legs wounded here make the next kicks refuse at the top of this function until the timer
    // runs out.
    if (oneIn(3)) afflict(Timer.WoundedLegs, between(5, 10));
    hurtHero(between(1, 5), 'kicking a wall', How.Killed, KillerFormat.Name);
    return true;
  }
  return spendTurn('Your foot meets only air.');
}
