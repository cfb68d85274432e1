// Time: after each thing the hero does, everybody else gets what is due to him.

import { MONSTER_SPEED } from '../generated/tables';
import { burdenFeeling, burdenState } from './creatures/burden';
import { passHeroTurn } from './creatures/conditions';
import { isOver, lasts } from './creatures/harm';
import { Power, Timer } from './creatures/hero';
import { addMonsters, isFree } from './creatures/make-monster';
import { difficultyAt, randomMonsterKind } from './creatures/monster-kinds';
import { grantMovement, moveMonsters, refreshMonster } from './creatures/monster-turn';
import { isHeroBlind } from './creatures/perception';
import { hasPower } from './creatures/powers';
import { game } from './game';
import { lightRadius } from './items/light';
import { hasOption } from './options';
import { rememberSight } from './port/map-view';
import { say } from './port/story';
import { below, between, oneIn } from './random';
import { writeCheckpoint } from './saving/save';
import { changeLevel } from './world/arrival';
import { rotCorpses } from './world/decay';
import { depthOf } from './world/dungeon-plan';
import { COLUMNS, ROWS } from './world/level';
import { searchAround } from './world/searching';
import { look, sees } from './world/vision';

const STEP_COST: i32 = 12;
/** Turns between two checkpoints on one level. */
const CHECKPOINT_TURNS: i32 = 20;
const ROT_TURNS: i32 = 20;
/** A hero who is just dying, and may yet survive, gets it with his next turn. */
let isCheckpointDue = false;
/** On a level with so many nobody else arrives. */
const MAX_MONSTERS: i32 = 20;

export function refreshSight(): void {
  look(game.level, game.hero.x, game.hero.y, lightRadius(), isHeroBlind());
  rememberSight();
}

function heroSpeed(): i32 {
  let speed = STEP_COST;
  if (lasts(Timer.Fast)) speed = oneIn(3) ? 12 : 24;
  else if (hasPower(Power.Speed)) speed = oneIn(3) ? 24 : 12;
  const steed = game.hero.steed;
  if (steed != null) speed = max(speed, <i32>MONSTER_SPEED[steed.kind]);
  const burden = burdenState();
  // However much he carries, he gets on: the loop over the turns waits for him.
  return burden > 0 ? max(speed - (speed * burden) / 4, 2) : speed;
}

/** Somebody new comes by now and then, out of the hero's sight. */
function maybeAddMonster(): void {
  if (game.isDebugMode || !oneIn(70) || game.level.monsters.length > MAX_MONSTERS) return;
  for (let attempt = 0; attempt < 20; attempt++) {
    const x = between(2, COLUMNS - 3);
    const y = between(2, ROWS - 2);
    if (!isFree(game.level, x, y) || sees(x, y)) continue;
    addMonsters(game.level, randomMonsterKind(difficultyAt(depthOf(game.level))), x, y);
    return;
  }
}

function startTurn(): void {
  const monsters = game.level.monsters;
  game.turn++;
  game.hero.movement += heroSpeed();
  for (let i = 0; i < monsters.length; i++) {
    grantMovement(monsters[i]);
    refreshMonster(monsters[i]);
  }
  passHeroTurn();
  maybeAddMonster();
  if (game.turn % ROT_TURNS == 0) rotCorpses();
  if (hasPower(Power.Searching) && below(2) == 0) searchAround();
  if (game.turn % CHECKPOINT_TURNS == 0) isCheckpointDue = true;
  if (!hasOption('checkpoint') || !isCheckpointDue || isOver()) return;
  isCheckpointDue = false;
  writeCheckpoint();
}

function feelBurden(): void {
  const burden = burdenState();
  if (burden != game.feltBurden) say(burdenFeeling(game.feltBurden, burden));
  game.feltBurden = burden;
}

/** What one action of the hero costs. Afterwards he has a move again, or the game is over. */
export function passTime(): void {
  const hero = game.hero;
  feelBurden();
  refreshSight();
  hero.movement -= STEP_COST;
  while (hero.movement < STEP_COST && !isOver()) {
    if (!moveMonsters() && hero.movement < STEP_COST) startTurn();
  }
  if (!isOver()) changeLevel();
  refreshSight();
}
