/*
 * Checks when the view asks the game for a cell again, and when it makes do with what it
 * remembers. Each test builds its own fixture map, acts on it and counts what arrives in its list
 * of requests, or the calls and log lines on the way there. Time is faked, so retries and
 * cooldowns run only when a test advances the clock.
 */
import { afterEach, beforeEach, expect, it, test, vi } from 'vitest';
import { setAppLoggingEnabled } from '../app-logging';
import {
  getPlayerTileRefreshReasonForItemCommandInput,
  getQuestionSelectionTileRefreshAction,
} from './item-action-reasons';
import { FixtureMap, SYMBOL } from './map-fixture';

const FOUNTAIN = 31;

beforeEach(() => {
  vi.useFakeTimers();
  // The stub never calls back, so work that waits for a frame doesn't run.
  vi.stubGlobal('requestAnimationFrame', () => 0);
});

afterEach(() => {
  vi.useRealTimers();
  // Logging is a switch outside the fixture, so it would stay on for the next test.
  setAppLoggingEnabled(false);
});

it('asks the game for a cell three times, and anew when it is wanted again', async () => {
  const { playerCellRefresh, requests } = await FixtureMap.create();
  const times: number[] = [];
  const startMs = Date.now();
  vi.spyOn(requests, 'push').mockImplementation(() => times.push(Date.now() - startMs));
  playerCellRefresh.requestPlayerTileRefresh('test', { forceRuntime: true });
  vi.advanceTimersByTime(50);
  playerCellRefresh.requestPlayerTileRefresh('test', { forceRuntime: true });
  vi.advanceTimersByTime(1000);
  // The request at 0 plans retries for 120 and 240, but the one at 50 cancels them and plans its
  // own: 50 + 120 = 170 and 50 + 240 = 290.
  expect(times).toEqual([0, 50, 170, 290]);
  playerCellRefresh.requestTileUpdateWithRetry(3, 4, { forceRuntime: true });
  playerCellRefresh.clearAllTileRefreshRetryPlans();
  vi.advanceTimersByTime(1000);
  // The fifth is the immediate request for the other cell; its two retries were cleared before
  // they were due.
  expect(times).toHaveLength(5);
});

it('asks nothing without force, but takes the place of a request that has it', async () => {
  const { playerCellRefresh, requests } = await FixtureMap.create();
  playerCellRefresh.requestPlayerTileRefresh('test', { forceRuntime: true });
  // Without force it sends nothing, yet it still cancels the two retries of the first request.
  playerCellRefresh.requestPlayerTileRefresh('test');
  vi.advanceTimersByTime(1000);
  expect(requests).toHaveLength(1);
});

it('waits for a window that covers the game', async () => {
  const { playerCellRefresh, requests, infoWindow } = await FixtureMap.create();
  setAppLoggingEnabled(true);
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  infoWindow.infoMenuBlockingActive = true;
  playerCellRefresh.requestPlayerTileRefresh('test', { forceRuntime: true });
  infoWindow.infoMenuBlockingActive = false;
  playerCellRefresh.flushDeferredPlayerTileRefreshIfNeeded('info-menu-closed');
  // The first flush has used up the held reason, so this one neither asks nor logs.
  playerCellRefresh.flushDeferredPlayerTileRefreshIfNeeded('info-menu-closed');
  expect(requests).toHaveLength(0);
  expect(log.mock.calls.map(([line]) => line)).toEqual([
    'Deferring player tile refresh (test) until blocking info menu closes',
    'Requesting player tile refresh (test-info-menu-closed) at (0, 0)',
  ]);
});

it('draws floor for a fountain that dries up under the hero, and asks the game', async () => {
  const map = await FixtureMap.create();
  const { terrainMemory } = map;
  // The neighbour is shown first, as its floor is what the dried-up cell is expected to take over.
  map.showSymbol(4, 5, SYMBOL.floor);
  map.showSymbol(5, 5, FOUNTAIN);
  map.placePlayer(5, 5);
  terrainMemory.capturePlayerTileTerrainInvalidationFromMessage('The fountain bubbles.');
  expect(map.requests).toHaveLength(0);
  terrainMemory.capturePlayerTileTerrainInvalidationFromMessage('The fountain dries up!');
  expect(terrainMemory.lastKnownTerrain.get('5,5')).toEqual(terrainMemory.lastKnownTerrain.get('4,5'));
  expect(map.requests).toEqual([[5, 5]]);
  terrainMemory.capturePlayerTileTerrainInvalidationFromMessage('The fountain dries up!');
  // No time passes in this test, so timed retries can't add to the count.
  expect(map.requests).toHaveLength(1);
});

it('asks for a cell that is drawn from memory once in a while', async () => {
  const { playerCellRefresh } = await FixtureMap.create({}, { playMode: 'fps' });
  const request = vi.spyOn(playerCellRefresh, 'requestTileUpdate');
  const ask = (key: string) =>
    playerCellRefresh.maybeRequestRuntimeTileRefreshForFpsCacheAssumption(key, 'test');
  ask('3,4');
  vi.advanceTimersByTime(100);
  ask('3,4');
  // Not a whole key, so no cell is asked for.
  ask('3,');
  expect(request).toHaveBeenCalledTimes(1);
  // Now 300 ms after the first request, past the cooldown of 280. The refused one at 100 didn't
  // start it anew.
  vi.advanceTimersByTime(200);
  ask('3,4');
  expect(request).toHaveBeenCalledTimes(2);
});

// Case doesn't matter in a question, and the "eat" within brackets must not win over "drop".
test.each([
  ['Pick up what?', 'pickup'],
  ['WHAT WOULD YOU LIKE TO DROP? [eat what]', 'drop'],
  ['What do you want to eat? [ab or ?*]', 'eat'],
  ['What do you want to wear?', null],
  ['', null],
])('%j is about %s', (question, action) => {
  expect(getQuestionSelectionTileRefreshAction(question)).toBe(action);
  // For keys case does matter: "d" drops, while "D" gives no reason.
  expect([',', 'd', 'e', 'D'].map(getPlayerTileRefreshReasonForItemCommandInput)).toEqual([
    'pickup-input',
    'drop-input',
    'eat-input',
    null,
  ]);
});
