// How hard a kind of monster is to beat. Its level alone doesn't tell: a bee has the level of a rat.

import {
  ATTACKS_PER_MONSTER,
  AttackKind,
  Effect,
  MONSTER_ARMOUR,
  MONSTER_COUNT,
  MONSTER_FLAGS,
  MONSTER_LEVEL,
  MONSTER_SPEED,
  MonsterFlag,
} from '../../generated/tables';
import { attackOf } from './attacks';

const HARD_BLOW: i32 = 20;

function dangerOfAttacks(kind: i32): i32 {
  let danger = 0;
  let damage = 0;
  for (let index = 0; index < ATTACKS_PER_MONSTER; index++) {
    const attack = attackOf(kind, index);
    if (attack.kind == 0) break;
    const isFromAfar =
      attack.kind == AttackKind.Breath || attack.kind == AttackKind.Gaze || attack.kind == AttackKind.Spit;
    if (isFromAfar || attack.kind == AttackKind.Spell || attack.kind == AttackKind.Explode) danger++;
    if (attack.kind == AttackKind.Weapon) danger++;
    if (attack.effect != Effect.None) danger++;
    if (attack.effect == Effect.Poison || attack.effect == Effect.Paralysis || attack.effect == Effect.Stone)
      danger += 2;
    damage += attack.dice * attack.sides;
  }
  return danger + damage / HARD_BLOW + (damage >= 8 ? 1 : 0);
}

function dangerOf(kind: i32): i32 {
  const flags = MONSTER_FLAGS[kind];
  const speed = <i32>MONSTER_SPEED[kind];
  const armour = <i32>MONSTER_ARMOUR[kind];
  let points = dangerOfAttacks(kind);
  if ((flags & MonsterFlag.Many) != 0) points += 2;
  else if ((flags & MonsterFlag.Few) != 0) points++;
  if (speed > 12) points += speed >= 18 ? 2 : 1;
  if (armour < 4) points += armour < 0 ? 2 : 1;
  return <i32>MONSTER_LEVEL[kind] + (points * 2 + 2) / 3;
}

/** By monster number. */
export const MONSTER_DANGER: StaticArray<i32> = new StaticArray<i32>(MONSTER_COUNT);

export function judgeMonsters(): void {
  for (let kind = 0; kind < MONSTER_COUNT; kind++) MONSTER_DANGER[kind] = dangerOf(kind);
}
