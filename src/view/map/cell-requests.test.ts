import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { FixtureMap, SYMBOL } from './map-fixture';
import { capturePlayerTileTerrainInvalidationFromMessage } from './player-cell-redraw';

const FOUNTAIN = 31;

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
  expect(times).toEqual([0, 50, 170, 290]);
  cellRequests.requestTileUpdateWithRetry(3, 4);
  cellRequests.clearAllTileRefreshRetryPlans();
  vi.advanceTimersByTime(1000);
  expect(times).toHaveLength(5);
});

it('draws floor for a fountain that dries up under the hero, and asks the game', async () => {
  const map = await FixtureMap.create();
  const { terrainMemory } = map;
  map.showSymbol(4, 5, SYMBOL.floor);
  map.showSymbol(5, 5, FOUNTAIN);
  map.placePlayer(5, 5);
  capturePlayerTileTerrainInvalidationFromMessage(map, 'The fountain bubbles.');
  expect(map.requests).toHaveLength(0);
  capturePlayerTileTerrainInvalidationFromMessage(map, 'The fountain dries up!');
  expect(terrainMemory.lastKnownTerrain.get('5,5')).toEqual(terrainMemory.lastKnownTerrain.get('4,5'));
  expect(map.requests).toEqual([[5, 5]]);
  capturePlayerTileTerrainInvalidationFromMessage(map, 'The fountain dries up!');
  expect(map.requests).toHaveLength(1);
});
