import type { DungeonBranchTag, RuntimeLevelIdentity } from '../../runtime/protocol';

// How the game names the hero's level: a descriptor such as "Dlvl:5", "Home 2" or "The Castle:3".

const BRANCH_DISPLAY_NAMES: Record<DungeonBranchTag, string> = {
  dungeons_of_doom: 'Dungeons of Doom',
  mines: 'Gnomish Mines',
  quest: 'Quest',
  sokoban: 'Sokoban',
  vlads_tower: "Vlad's Tower",
  endgame: 'Endgame',
};

export function normalizeLevelCacheName(name: string | null | undefined): string | null {
  return name?.replace(/\s+/g, ' ').trim() || null;
}

export function normalizeDungeonDisplayName(name: string | null | undefined): string | null {
  return normalizeLevelCacheName(name)?.replace(/^the /i, '') ?? null;
}

export function normalizeBranchDisplayName(branchTag: string | null | undefined): string | null {
  const tag = branchTag?.toLowerCase() ?? '';
  return Object.hasOwn(BRANCH_DISPLAY_NAMES, tag) ? BRANCH_DISPLAY_NAMES[tag as DungeonBranchTag] : null;
}

export function extractDlevelFromLevelDescriptor(descriptor: string): number | null {
  const match = /^(?:home\s+|[^:]+:\s*)(-?\d+)$/i.exec(descriptor.trim());
  return match ? Number(match[1]) : null;
}

/** "Dlvl" and "Home" leave the dungeon to the level's identity; any other word before the number names it. */
export function resolveDungeonFromLevelDescriptor(
  descriptor: string,
  identity: RuntimeLevelIdentity | null,
  shownDungeon: string,
): string {
  const identityName = normalizeDungeonDisplayName(identity?.dungeonName);
  if (/^dlvl:/i.test(descriptor)) {
    return (
      identityName || normalizeBranchDisplayName(identity?.branchTag) || shownDungeon || 'Dungeons of Doom'
    );
  }
  if (/^home /i.test(descriptor)) return identityName || 'Quest';
  const named = /^([^:]+):\s*-?\d+$/.exec(descriptor);
  return normalizeDungeonDisplayName(named?.[1]) || shownDungeon;
}
