import type { TerrainSnapshot } from '../../glyphs/glyph-registry';
import { classifyTerrainSnapshot } from './floor-behavior';
import type { TileKey } from './tile-key';
import { parseTileStateSignature, type TileStateSignature } from './tile-state-signature';

// Where a name fits several levels, their walls tell them apart.

type LevelCells = ReadonlyMap<TileKey, TileStateSignature>;

interface WallComparison<Level> {
  level: Level;
  comparisons: number;
  matches: number;
  mismatches: number;
  /** The share of the comparisons that match. */
  matchRatio: number;
}

/** However little was seen, and however much. */
const MIN_COMPARISONS = 4;
const MAX_NEEDED_COMPARISONS = 10;
/** Walls change: heroes dig, and doors turn up in them. */
const TOLERATED_MISMATCHES = 3;
const TOLERATED_MISMATCH_RATIO = 0.18;
/** Two levels that differ by no more than this can't be told apart. */
const CLOSE_RATIO = 0.03;
const CLOSE_MISMATCHES = 1;

/** The level whose walls are those seen now, if exactly one of them is. */
export function selectLevelByWalls<Level>(
  seen: LevelCells,
  levels: readonly (readonly [level: Level, cells: LevelCells])[],
): Level | null {
  const neededComparisons = Math.min(MAX_NEEDED_COMPARISONS, Math.max(MIN_COMPARISONS, seen.size));
  const [best, runnerUp] = levels
    .map(([level, cells]) => compareWalls(seen, level, cells))
    .sort(
      (a, b) =>
        b.matchRatio - a.matchRatio ||
        a.mismatches - b.mismatches ||
        b.matches - a.matches ||
        b.comparisons - a.comparisons,
    );
  if (!best || best.comparisons < neededComparisons || best.matches <= best.mismatches) return null;
  const tolerated = Math.max(TOLERATED_MISMATCHES, Math.floor(best.comparisons * TOLERATED_MISMATCH_RATIO));
  if (best.mismatches > tolerated) return null;
  const isAmbiguous =
    runnerUp !== undefined &&
    runnerUp.comparisons >= neededComparisons &&
    best.matchRatio - runnerUp.matchRatio <= CLOSE_RATIO &&
    Math.abs(runnerUp.mismatches - best.mismatches) <= CLOSE_MISMATCHES;
  return isAmbiguous ? null : best.level;
}

export function countWalls(cells: LevelCells): number {
  return [...cells.values()].filter((signature) => isWall(parseTileStateSignature(signature))).length;
}

function compareWalls<Level>(seen: LevelCells, level: Level, cells: LevelCells): WallComparison<Level> {
  let matches = 0;
  let mismatches = 0;
  for (const [key, signature] of seen) {
    const known = cells.get(key);
    const knownCell = known === undefined ? null : parseTileStateSignature(known);
    if (known !== undefined && !knownCell) continue;
    const isSeenAsWall = isWall(parseTileStateSignature(signature));
    const isKnownAsWall = isWall(knownCell);
    if (isSeenAsWall && isKnownAsWall) matches += 1;
    else if (isSeenAsWall || isKnownAsWall) mismatches += 1;
  }
  const comparisons = matches + mismatches;
  return { level, comparisons, matches, mismatches, matchRatio: comparisons ? matches / comparisons : 0 };
}

function isWall(cell: TerrainSnapshot | null): boolean {
  return cell !== null && classifyTerrainSnapshot(cell).isWall;
}
