// Which kinds of monsters turn up at a depth.
import { MONSTER_COUNT, MONSTER_FLAGS, MONSTER_LEVEL, MonsterFlag } from '../../generated/tables';
import { game } from '../game';
import { below } from '../random';
import { MONSTER_DANGER } from './danger';

function frequency(kind: i32): i32 {
  const flags = MONSTER_FLAGS[kind];
  if ((flags & (MonsterFlag.Never | MonsterFlag.Once | MonsterFlag.Water)) != 0) return 0;
  if (game.genocided[kind] != 0) return 0;
  return (flags & MonsterFlag.Tame) != 0 ? 1 : 2;
}

function isBetween(kind: i32, lowest: i32, highest: i32): bool {
  return <i32>MONSTER_LEVEL[kind] >= lowest && MONSTER_DANGER[kind] <= highest;
}

/** `difficulty` is the greatest danger that may turn up. The harmless stay behind near the surface. */
export function randomMonsterKind(difficulty: i32): i32 {
  const lowest = difficulty / 3;
  let sum = 0;
  for (let kind = 0; kind < MONSTER_COUNT; kind++) {
    if (isBetween(kind, lowest, difficulty)) sum += frequency(kind);
  }
  let rest = below(sum);
  for (let kind = 0; kind < MONSTER_COUNT; kind++) {
    if (!isBetween(kind, lowest, difficulty)) continue;
    rest -= frequency(kind);
    if (rest < 0) return kind;
  }
  return 0;
}

export function difficultyAt(depth: i32): i32 {
  return depth + (game.hero.level - 1) / 2;
}
