/*
 * Runs the retries of cell requests on a fake clock and notes when each one is pushed.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { FixtureMap } from './map-fixture';

beforeEach(() => {
  vi.useFakeTimers();
});

afterEach(() => {
  vi.useRealTimers();
});

it('asks the game for a cell three times, and anew when it is wanted again', async () => {
  const { cellRequests, requests } = await FixtureMap.create();
  const times: number[] = [];
  const startMs = Date.now();
  vi.spyOn(requests, 'push').mockImplementation(() => times.push(Date.now() - startMs));
  cellRequests.requestPlayerTileRefresh('test');
  vi.advanceTimersByTime(50);
  cellRequests.requestPlayerTileRefresh('test');
  vi.advanceTimersByTime(1000);
  // The request at 50 drops the first one's timers and sets its own, for 50 + 120 and 50 + 240.
  expect(times).toEqual([0, 50, 170, 290]);
  cellRequests.requestTileUpdateWithRetry(3, 4);
  cellRequests.clearAllTileRefreshRetryPlans();
  vi.advanceTimersByTime(1000);
  // The fifth is the immediate request for 3,4, whose retries were cleared.
  expect(times).toHaveLength(5);
});
