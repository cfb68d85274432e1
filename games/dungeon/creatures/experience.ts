import { ATTACKS_PER_MONSTER, Effect, MONSTER_ATTACKS, MONSTER_SPEED } from '../../generated/tables';
import { game } from '../game';
import { say } from '../port/story';
import { between, dice } from '../random';
import { Ability } from './hero';
import { Monster } from './monster';
import { gainRolePowers } from './role-powers';
import { ROLES } from './roles';

const MAX_LEVEL: i32 = 30;

/** Points at which the level after `level` begins. */
export function experienceFor(level: i32): i32 {
  if (level < 1) return 0;
  if (level < 10) return 10 << level;
  if (level < 20) return 10000 << (level - 10);
  return 10000000 * (level - 19);
}

export function experienceOf(monster: Monster): i32 {
  const level = monster.level;
  const speed = <i32>MONSTER_SPEED[monster.kind];
  let points = 3 + level + level * level + (speed > 18 ? 5 : speed > 12 ? 3 : 0);
  for (let i = 0; i < ATTACKS_PER_MONSTER; i++) {
    const effect = MONSTER_ATTACKS[(monster.kind * ATTACKS_PER_MONSTER + i) * 4 + 3];
    if (effect == Effect.Drain || effect == Effect.Stone || effect == Effect.Slime) points += 50;
    else if (effect != Effect.None) points += 2 * level;
  }
  return level > 8 ? points + 50 : points;
}

export function raiseLevel(isByPotion: bool = false): void {
  const hero = game.hero;
  if (hero.level >= MAX_LEVEL) return;
  const role = ROLES[hero.role];
  hero.level++;
  const toughness = max((hero.abilities[Ability.Constitution] - 12) / 2, -1);
  const health = max(between(1, role.health > 12 ? 10 : 8) + toughness, 1);
  hero.maxHealth += health;
  hero.health += health;
  const energy = dice(1, role.energy + 1) + hero.abilities[Ability.Wisdom] / 8;
  hero.maxEnergy += energy;
  hero.energy += energy;
  hero.skillSlots++;
  if (isByPotion) hero.experience = max(hero.experience, experienceFor(hero.level - 1));
  say(`Welcome to experience level ${hero.level}.`);
  gainRolePowers();
}

export function gainExperience(points: i32): void {
  const hero = game.hero;
  hero.experience += points;
  while (hero.level < MAX_LEVEL && hero.experience >= experienceFor(hero.level)) raiseLevel();
}

/** True when the hero had no level left to lose. */
export function loseLevel(): bool {
  const hero = game.hero;
  if (hero.level <= 1) return true;
  hero.level--;
  hero.experience = min(hero.experience, experienceFor(hero.level) - 1);
  const loss = between(3, 8);
  hero.maxHealth = max(hero.maxHealth - loss, 1);
  hero.health = min(max(hero.health - loss, 1), hero.maxHealth);
  hero.maxEnergy = max(hero.maxEnergy - between(1, 4), 0);
  hero.energy = min(hero.energy, hero.maxEnergy);
  say(`Goodbye level ${hero.level + 1}.`);
  return false;
}
