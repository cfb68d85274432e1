/*
 * Feeds a fresh tracker one cell update after another, then compares the moves it reported and the
 * cell it holds for each id. `DRAWN` ends a burst: an id that has left its cell and turned up
 * nowhere else then loses it.
 */
import { expect, test } from 'vitest';
import type { TileKey } from '../map/tile-key';
import { MonsterTracker } from './monster-tracker';

type Shown = Parameters<MonsterTracker['updateRuntimeMonsterTrackingFromTile']>[0];

/**
 * Without `monsterId` the tracker ignores the update; null tells it that no creature is there.
 */
const at = (x: number, monsterId?: number | null, more: Partial<Shown> = {}): Shown => ({
  x,
  y: 1,
  glyph: 1,
  monsterId,
  ...more,
});
const CLEAR = { isRuntimeUndiscoveredClear: true } as const;
/** All that was shown is drawn. */
const DRAWN = 'drawn';

// In the trade, 8 takes 4,1 while that is still noted as the cell of 7, so 7 on 5,1 counts as a
// move too.
test.each<[string, (Shown | typeof DRAWN)[], string[], Record<number, TileKey>]>([
  ['the old cell first', [at(4, 7), at(4, null), at(5, 7)], ['7: 4,1 to 5,1'], { 7: '5,1' }],
  ['the new cell first', [at(4, 7), at(5, 7), at(4, null)], ['7: 4,1 to 5,1'], { 7: '5,1' }],
  [
    'two that trade places',
    [at(4, 7), at(5, 8), at(4, 8), at(5, 7)],
    ['8: 5,1 to 4,1', '7: 4,1 to 5,1'],
    { 7: '5,1', 8: '4,1' },
  ],
  ['one that was out of sight', [at(4, 7), at(4, null), DRAWN, at(9, 7)], [], { 7: '9,1' }],
  ['one that stays', [at(4, 7), DRAWN, at(4, 7), at(4)], [], { 7: '4,1' }],
  ['a cell that goes dark', [at(4, 7), at(4, 7, CLEAR)], [], {}],
  ['an old cell that goes dark late', [at(4, 7), at(5, 7), at(4, 7, CLEAR)], ['7: 4,1 to 5,1'], { 7: '5,1' }],
])('follows a monster by its id: %s', (_, shown, expectedMoves, expectedCells) => {
  const moves: string[] = [];
  const moveTransitions = {
    // True says that the picture is on its way, so the tracker never asks for `tileUpdateQueue`,
    // which this view lacks.
    startRuntimeMonsterMoveTransition: (id: number, from: string, to: string) =>
      moves.push(`${id}: ${from} to ${to}`) > 0,
  };
  const tracker = new MonsterTracker({ moveTransitions } as unknown as ConstructorParameters<
    typeof MonsterTracker
  >[0]);
  for (const tile of shown) {
    if (tile === DRAWN) tracker.finalizePendingRuntimeMonsterVacatedTracking();
    else tracker.updateRuntimeMonsterTrackingFromTile(tile);
  }
  expect(moves).toEqual(expectedMoves);
  expect(Object.fromEntries(tracker.runtimeMonsterTileKeyById)).toEqual(expectedCells);
});
