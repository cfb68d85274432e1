// Clicks on the map: go there, attack, pick up, or look.

import { BUILD, BUILD_5 } from '../../generated/tables';
import { Monster } from '../creatures/monster';
import { theMonster } from '../creatures/monster-names';
import { canSpot } from '../creatures/perception';
import { game } from '../game';
import { chooseBetween } from '../port/menu';
import { refuse, say } from '../port/story';
import { Input } from '../port/window-port';
import { capital, withArticle } from '../words';
import { hasThings } from '../world/ground';
import { isInside, monsterAt, Trap, terrainAt, trapAt } from '../world/level';
import { isStairs, Terrain } from '../world/terrain';
import { trapName } from '../world/terrain-names';
import { describe } from './look';
import { step } from './movement';
import { pickUpHere } from './pickup';
import { goDown, goUp } from './stairs';
import { travelTo } from './travel';

/**
 * The mouse button that only describes a cell. Any other button goes on to act there.
 */
const LOOK_BUTTON: i32 = 2;
/**
 * TALK and SWAP are the places of the first and second answer in chooseBetween. The trap question
 * uses the same two numbers for examining and moving on.
 */
const TALK: i32 = 1;
const SWAP: i32 = 2;

/**
 * Things lying here go before stairs, so a click on covered stairs picks up and does not climb.
 */
function useOwnCell(): bool {
  const hero = game.hero;
  if (hasThings(game.level, hero.x, hero.y)) return pickUpHere();
  const terrain = terrainAt(game.level, hero.x, hero.y);
  if (!isStairs(terrain)) return false;
  // Past the isStairs test, whatever does not lead down must lead up.
  return terrain == Terrain.StairsDown || terrain == Terrain.LadderDown ? goDown() : goUp();
}

/** The newest build asks first when a friend or a trap is in the way. */
function askAboutFriend(friend: Monster, dx: i32, dy: i32): bool {
  const name = theMonster(friend);
  const what = chooseBetween('What do you want to do?', `Talk to ${name}`, `Swap places with ${name}`);
  if (what == SWAP) return step(dx, dy);
  if (what == TALK) say(`${capital(name)} looks at you.`);
  // Talking, or any answer other than the two offered, ends without a step.
  return false;
}

function askAboutTrap(trap: Trap, dx: i32, dy: i32): bool {
  const name = trapName(trap.kind);
  const what = chooseBetween('What do you want to do?', 'Examine trap', `Move on to the ${name}`);
  if (what == SWAP) return step(dx, dy);
  if (what == TALK) say(`That is ${withArticle(name)}.`);
  return false;
}

/**
 * The result is that of the action chosen. Cells off the map are turned away before anything looks
 * up their terrain, monster or trap.
 */
export function click(input: Input): bool {
  const hero = game.hero;
  if (!isInside(input.x, input.y)) return false;
  if (input.button == LOOK_BUTTON) return refuse(`${capital(describe(input.x, input.y))}.`);
  const dx = input.x - hero.x;
  const dy = input.y - hero.y;
  if (dx == 0 && dy == 0) return useOwnCell();
  // The larger of the two distances counts, so a diagonal neighbour (1, -1) gives 1 and is a step,
  // while (2, 0) gives 2 and is a journey.
  if (max(abs(dx), abs(dy)) > 1) return travelTo(input.x, input.y);
  if (BUILD == BUILD_5) {
    const monster = monsterAt(game.level, input.x, input.y);
    const trap = trapAt(game.level, input.x, input.y);
    if (monster != null && monster.isTame && canSpot(monster)) return askAboutFriend(monster, dx, dy);
    // With a monster on the cell the trap question is left out, and the click becomes a plain
    // step.
    if (monster == null && trap != null && trap.isSeen) return askAboutTrap(trap, dx, dy);
  }
  return step(dx, dy);
}
