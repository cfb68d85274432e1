import type { DungeonBranchTag, RuntimeLevelIdentity } from '../../protocol';
import { getGameBridge } from './game-bridge';
import { normalizeRuntimeInteger } from './runtime-numbers';

type GlobalsRecord = Record<string, unknown>;

/** The dungeon-topology members that hold a branch's dungeon number. */
const BRANCH_MEMBERS: [member: string, tag: DungeonBranchTag][] = [
  ['d_mines_dnum', 'mines'],
  ['d_quest_dnum', 'quest'],
  ['d_sokoban_dnum', 'sokoban'],
  ['d_tower_dnum', 'vlads_tower'],
];

export function isRecord(value: unknown): value is GlobalsRecord {
  return typeof value === 'object' && value !== null;
}

/** Some builds hold their globals in a record "g". */
function readGlobal(globals: GlobalsRecord, name: string): unknown {
  return globals[name] ?? (isRecord(globals.g) ? globals.g[name] : undefined);
}

function resolveDungeonByIndex(dungeons: unknown, dnum: number): GlobalsRecord | null {
  const dungeon = isRecord(dungeons) && Object.hasOwn(dungeons, dnum) ? dungeons[dnum] : null;
  return isRecord(dungeon) ? dungeon : null;
}

function resolveRuntimeBranchTag(dnum: number, topology: unknown): DungeonBranchTag | null {
  if (!isRecord(topology)) return null;
  if (dnum === 0) return 'dungeons_of_doom';
  const branch = BRANCH_MEMBERS.find(([member]) => normalizeRuntimeInteger(topology[member]) === dnum);
  if (branch) return branch[1];
  const astral = topology.d_astral_level;
  return isRecord(astral) && normalizeRuntimeInteger(astral.dnum) === dnum ? 'endgame' : null;
}

/** The hero's level, read from the game's live globals; null when the build doesn't publish them. */
export function readRuntimeLevelIdentity(globals: GlobalsRecord): RuntimeLevelIdentity | null {
  const hero = readGlobal(globals, 'u');
  const uz = isRecord(hero) && isRecord(hero.uz) ? hero.uz : {};
  const dnum = normalizeRuntimeInteger(uz.dnum);
  const dlevel = normalizeRuntimeInteger(uz.dlevel);
  // Before the first level is made, its number is 0.
  if (dnum === null || dlevel === null || dlevel < 1) return null;
  const dungeon = resolveDungeonByIndex(readGlobal(globals, 'dungeons'), dnum);
  const ledgerStart = normalizeRuntimeInteger(dungeon?.ledger_start);
  const depthStart = normalizeRuntimeInteger(dungeon?.depth_start);
  const dungeonName = typeof dungeon?.dname === 'string' ? dungeon.dname.trim() : '';
  return {
    dnum,
    dlevel,
    ledgerNo: ledgerStart === null ? null : dlevel + ledgerStart,
    depth: depthStart === null ? null : depthStart + dlevel - 1,
    dungeonName: dungeonName || null,
    branchTag: resolveRuntimeBranchTag(dnum, readGlobal(globals, 'dungeon_topology')),
  };
}

export function getRuntimeGlobals(): GlobalsRecord | null {
  const globals = getGameBridge()?.globals;
  return isRecord(globals) ? globals : null;
}
