import type { DungeonBranchTag, RuntimeLevelIdentity } from '../../protocol';
import { readGlobalValue } from './game-globals';
import { truncatedOrNull } from './runtime-numbers';

/** Where the game tells in which dungeon a branch lies. */
const BRANCHES: [path: string[], tag: DungeonBranchTag][] = [
  [['d_mines_dnum'], 'mines'],
  [['d_quest_dnum'], 'quest'],
  [['d_sokoban_dnum'], 'sokoban'],
  [['d_tower_dnum'], 'vlads_tower'],
  [['d_astral_level', 'dnum'], 'endgame'],
];

function resolveDungeonByIndex(dnum: number) {
  const read = (member: string) => readGlobalValue('dungeons', String(dnum), member);
  return {
    name: String(read('dname') ?? '').trim() || null,
    ledgerStart: truncatedOrNull(read('ledger_start')),
    depthStart: truncatedOrNull(read('depth_start')),
  };
}

function resolveRuntimeBranchTag(dnum: number): DungeonBranchTag | null {
  if (readGlobalValue('dungeon_topology') === null) return null;
  if (dnum === 0) return 'dungeons_of_doom';
  const branch = BRANCHES.find(([path]) => readGlobalValue('dungeon_topology', ...path) === dnum);
  return branch?.[1] ?? null;
}

/** The hero's level, read from the game's live globals; null when the build doesn't publish them. */
export function readRuntimeLevelIdentity(): RuntimeLevelIdentity | null {
  const dnum = truncatedOrNull(readGlobalValue('u', 'uz', 'dnum'));
  const dlevel = truncatedOrNull(readGlobalValue('u', 'uz', 'dlevel'));
  // Before the first level is made, its number is 0.
  if (dnum === null || dlevel === null || dlevel < 1) return null;
  const { name, ledgerStart, depthStart } = resolveDungeonByIndex(dnum);
  return {
    dnum,
    dlevel,
    ledgerNo: ledgerStart === null ? null : dlevel + ledgerStart,
    depth: depthStart === null ? null : depthStart + dlevel - 1,
    dungeonName: name,
    branchTag: resolveRuntimeBranchTag(dnum),
  };
}
