import type { DungeonBranchTag, RuntimeLevelIdentity } from '../../runtime/protocol';
import type { PlayerStats } from './player-stats';

// How the game names the hero's level: a descriptor such as "Dlvl:5", "Home 2" or "The Castle:3".

const BRANCH_DISPLAY_NAMES: Record<DungeonBranchTag, string> = {
  dungeons_of_doom: 'Dungeons of Doom',
  mines: 'Gnomish Mines',
  quest: 'Quest',
  sokoban: 'Sokoban',
  vlads_tower: "Vlad's Tower",
  endgame: 'Endgame',
};

/** By the descriptor of a level without a number. */
const PLANE_LABELS = new Map([
  ['earth', 'Plane of Earth'],
  ['air', 'Plane of Air'],
  ['fire', 'Plane of Fire'],
  ['water', 'Plane of Water'],
  ['astral', 'Astral Plane'],
]);

export function normalizeLevelCacheName(name: string | null | undefined): string | null {
  return name?.replace(/\s+/g, ' ').trim() || null;
}

export function normalizeDungeonDisplayName(name: string | null | undefined): string | null {
  return normalizeLevelCacheName(name)?.replace(/^the /i, '') ?? null;
}

export function normalizeBranchDisplayName(branchTag: DungeonBranchTag | null | undefined): string | null {
  return branchTag ? BRANCH_DISPLAY_NAMES[branchTag] : null;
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

/** Where the hero is, as the game's overview of the dungeon would say it; empty while nothing is known. */
export function formatLocationLabel(
  descriptor: string | null,
  identity: RuntimeLevelIdentity | null,
  shownDungeon: string,
): string {
  const dungeon = normalizeDungeonDisplayName(identity?.dungeonName);
  if (!descriptor) return joinLocation(dungeon, identity?.depth ?? null);
  const plane = PLANE_LABELS.get(descriptor.toLowerCase());
  if (plane) return plane;
  const dlevel = extractDlevelFromLevelDescriptor(descriptor);
  if (dlevel === null) return descriptor;
  return joinLocation(dungeon ?? normalizeDungeonDisplayName(shownDungeon), dlevel);
}

/** As the status line says it, also while it lacks the game's own name for the place. */
export function formatStatusLocation({ locationLabel, dungeon, dlevel }: PlayerStats): string {
  return locationLabel || (dungeon ? `${dungeon} ${dlevel}` : `Depth ${dlevel}`);
}

function joinLocation(dungeon: string | null, level: number | null): string {
  if (level === null) return '';
  return dungeon ? `${dungeon} ${level}` : String(level);
}
