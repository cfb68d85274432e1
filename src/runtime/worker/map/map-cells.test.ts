/*
 * Drives a session fixture as the game and the page would, and checks which events its record of
 * map cells sends. Cells come in as printed glyphs; refresh requests are answered by fake game
 * helpers, or by the session's cache while the game waits for the player. `start` has to run
 * before anything else in a test, since it builds the fixture and empties the fake map that the
 * helpers read. Taking the cell events also empties the whole event list, so events of other types
 * have to be looked at first.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import type { MapGlyphEvent } from '../../protocol';
import type { GameHelpers } from '../game/game-bridge';
import { createSessionFixture, printMapCell, type SessionFixture } from '../session-fixture';
import type { PrintedMapCell } from './map-cells';

// A small build: monsters from 0, objects from 100, map symbols from 200, unexplored 300, nothing 301.
const GLYPHS = {
  GLYPH_MON_OFF: 0,
  GLYPH_BODY_OFF: 80,
  GLYPH_OBJ_OFF: 100,
  GLYPH_CMAP_OFF: 200,
  GLYPH_UNEXPLORED: 300,
  GLYPH_NOTHING_OFF: 301,
};
const FLOOR = 210;
const DAGGER = 110;
const UNEXPLORED = 300;

let fixture: SessionFixture;
/**
 * What the fake game holds at a cell, by "x,y". It changes without a print, so the cache can lag
 * behind it.
 */
let shown: Map<string, number>;

function start(version: '3.6.7' | '5.0', helpers: GameHelpers = {}): void {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  fixture = createSessionFixture(version);
  fixture.bridge.constants = { ...fixture.bridge.constants, GLYPH: { ...GLYPHS } };
  shown = new Map();
  fixture.bridge.helpers = {
    glyphAtHelper: (x, y) => shown.get(`${x},${y}`) ?? UNEXPLORED,
    // Glyph 30 becomes character code 64 + 4, a `D`, with colour 14 and tile 1030; glyph 31
    // becomes an `E`.
    mapglyphHelper: (glyph) => ({
      ch: 64 + (glyph % 26),
      color: glyph % 16,
      special: 4,
      tileIdx: glyph + 1000,
    }),
    ...helpers,
  };
}

function print(x: number, y: number, glyph: number, cell: Partial<PrintedMapCell> = {}): void {
  printMapCell(fixture.session, x, y, glyph, cell);
}

function takeCellEvents(): MapGlyphEvent[] {
  const events = fixture.eventsOf('map_glyph');
  fixture.events.length = 0;
  return events;
}

/**
 * An open request makes the game count as waiting, so a refresh can't ask its helpers.
 */
function waitForPlayer(): void {
  fixture.session.input.activeInputRequest = { kind: 'event', result: Promise.resolve(27) } as never;
}

describe('a printed cell', () => {
  it('is described by the game, kept, and sent with the flags of its record', () => {
    start('3.6.7');
    print(4, 5, 30, { monsterId: 7, attackingTargetId: 0 });
    const looks = {
      char: 'D',
      color: 14,
      tileIndex: 1030,
      symidx: null,
      glyphFlags: 4,
      floorUnderlayGlyph: null,
    };
    expect(takeCellEvents()).toMatchObject([
      { x: 4, y: 5, glyph: 30, ...looks, monsterId: 7, attackingTargetId: 0, window: 3 },
    ]);
    expect(fixture.session.mapCells.tileAt(4, 5)).toMatchObject({ glyph: 30, ...looks, monsterId: 7 });
  });

  // 300 and 301 are known by their number, the latter through the fallback name
  // `GLYPH_NOTHING_OFF`. 250 lies among the map symbols, and only the flag 2048 in its description
  // marks it.
  it('leaves the cache once when it turns undiscovered, by its number or by its flags', () => {
    start('5.0', {
      mapGlyphInfoHelper: (glyph) => ({
        ch: ' ',
        color: 8,
        glyphflags: glyph === 250 ? 2048 : 0,
        tileidx: 1,
        symidx: 0,
      }),
    });
    for (const undiscovered of [UNEXPLORED, 301, 250]) {
      print(1, 1, 30, { monsterId: 7 });
      takeCellEvents();
      print(1, 1, undiscovered);
      // The print before has already taken the cell out of the cache, so this one has nothing to
      // clear and sends no event.
      print(1, 1, undiscovered);
      expect(takeCellEvents()).toMatchObject([
        { glyph: undiscovered, isRuntimeUndiscoveredClear: true, monsterId: 7, glyphFlags: null },
      ]);
      expect(fixture.session.mapCells.gameMap.size).toBe(0);
    }
  });

  it('on 5.0 carries the floor beneath it, whose tile may come from the glyph alone', () => {
    start('5.0', {
      // The floor's description lacks a tile, so the expected 211 has to come from
      // `tileIndexForGlyph`.
      mapGlyphInfoHelper: (glyph) =>
        glyph === FLOOR ? { ch: '.', color: 7, symidx: 12 } : { ch: 'd', tileidx: 3 },
      // No floor is known in column 3, which must reach the page as null and not as -1.
      floorGlyphAtHelper: (x) => (x === 2 ? FLOOR : -1),
      tileIndexForGlyph: (glyph) => glyph + 1,
    });
    print(2, 1, 30);
    print(3, 1, 30);
    expect(takeCellEvents()).toMatchObject([
      {
        floorUnderlayGlyph: FLOOR,
        floorUnderlayChar: '.',
        floorUnderlayColor: 7,
        floorUnderlayTileIndex: FLOOR + 1,
        floorUnderlaySymidx: 12,
      },
      { floorUnderlayGlyph: null, floorUnderlayTileIndex: null },
    ]);
  });

  it('on 3.6.7 comes with that floor, and where the game sends none, nobody is asked', () => {
    start('3.6.7', { floorGlyphAtHelper: () => FLOOR + 1 });
    // The helper would answer 211, so a null for the cell printed with 999 shows that `NO_GLYPH`
    // was taken as an answer.
    fixture.bridge.constants = { GLYPH: { ...GLYPHS, NO_GLYPH: 999 } };
    for (const [x, floor] of [
      [2, FLOOR],
      [3, 999],
    ]) {
      fixture.session.mapCallbacks.printGlyph([3, x, 1, 30, floor, 7, -1]);
    }
    expect(takeCellEvents().map(({ floorUnderlayGlyph }) => floorUnderlayGlyph)).toEqual([FLOOR, null]);
    // A refresh brings no floor with it.
    shown.set('2,1', 30);
    fixture.session.requestTileUpdate(2, 1);
    expect(takeCellEvents()).toMatchObject([{ floorUnderlayGlyph: FLOOR + 1 }]);
  });

  it('is forgotten when the game clears its map', () => {
    start('3.6.7');
    print(4, 5, FLOOR);
    fixture.session.windowCallbacks.clearWindow(3);
    // With the game waiting, the cache is the one place left to look, and a cleared cache gives
    // `tile_not_found`.
    waitForPlayer();
    fixture.session.requestTileUpdate(4, 5);
    expect(fixture.eventsOf('tile_not_found')).toHaveLength(1);
  });

  it('is still kept and sent when the game fails to describe it', () => {
    start('5.0', {
      mapGlyphInfoHelper: () => {
        throw new Error('trap');
      },
    });
    // These values come with the print and reach the event because the description failed.
    print(2, 2, DAGGER, { char: ')', color: 3, tileIndex: 9 });
    expect(takeCellEvents()).toMatchObject([
      { glyph: DAGGER, char: ')', color: 3, tileIndex: 9, glyphFlags: null },
    ]);
  });
});

describe('a refresh request', () => {
  beforeEach(() => start('3.6.7'));

  it('reads the cell from the game and keeps the id of what stands there', () => {
    print(4, 5, 30, { monsterId: 7 });
    takeCellEvents();
    shown.set('4,5', 31);
    fixture.session.requestTileUpdate(4, 5);
    expect(takeCellEvents()).toMatchObject([{ glyph: 31, char: 'E', monsterId: 7, isRefresh: true }]);
  });

  it('is answered from the cache while the game waits, and once more by the game afterwards', () => {
    print(4, 5, FLOOR);
    takeCellEvents();
    // Neither change is printed, so the cache still has the floor at 4,5 and nothing at 9,9.
    shown.set('4,5', DAGGER).set('9,9', FLOOR);
    waitForPlayer();
    for (let times = 0; times < 3; times++) fixture.session.requestTileUpdate(4, 5);
    fixture.session.requestTileUpdate(9, 9);
    expect(fixture.eventsOf('tile_not_found')).toHaveLength(1);
    const answers = takeCellEvents();
    expect(answers.map(({ glyph }) => glyph)).toEqual([FLOOR, FLOOR, FLOOR]);
    expect(answers[0]).not.toHaveProperty('monsterId');
    expect(answers[0]).not.toHaveProperty('attackingTargetId');

    // The request is still open, so this flush has to keep both cells for later.
    fixture.session.tileRefresh.flushDeferredTileRefreshesNow();
    expect(takeCellEvents()).toEqual([]);
    fixture.session.input.activeInputRequest = null;
    fixture.session.tileRefresh.flushDeferredTileRefreshesNow();
    // Three requests for one cell leave a single deferred refresh, and a second flush finds
    // nothing more.
    fixture.session.tileRefresh.flushDeferredTileRefreshesNow();
    expect(takeCellEvents().map(({ x, glyph }) => [x, glyph])).toEqual([
      [4, DAGGER],
      [9, FLOOR],
    ]);
  });

  it('for an area counts every cell that the game or the cache answers', () => {
    print(5, 5, FLOOR, { monsterId: 3 });
    takeCellEvents();
    shown.set('5,5', FLOOR);
    fixture.session.requestAreaUpdate(5, 5, 1);
    // The eight cells around the centre are answered as unexplored: they count, but send no event
    // since the cache never had them.
    expect(fixture.events.at(-1)).toEqual({
      type: 'area_refresh_complete',
      centerX: 5,
      centerY: 5,
      radius: 1,
      tilesRefreshed: 9,
    });
    expect(takeCellEvents()).toMatchObject([{ x: 5, monsterId: 3, isRefresh: true, isAreaRefresh: true }]);

    waitForPlayer();
    fixture.session.requestAreaUpdate(5, 5);
    // Without a radius it is 3, which spans 49 cells, and the cache knows one of them.
    expect(fixture.events.at(-1)).toMatchObject({ radius: 3, tilesRefreshed: 1 });
    expect(takeCellEvents()).toMatchObject([{ monsterId: 3, attackingTargetId: null, isAreaRefresh: true }]);
    // A negative radius covers no cell, yet the completion is still reported.
    fixture.session.requestAreaUpdate(5, 5, -1);
    expect(fixture.events.at(-1)).toMatchObject({ radius: -1, tilesRefreshed: 0 });
  });

  it('is ignored after shutdown', () => {
    print(4, 5, FLOOR);
    takeCellEvents();
    fixture.session.host.isClosed = true;
    fixture.session.requestTileUpdate(4, 5);
    fixture.session.requestAreaUpdate(4, 5);
    // Not even the completion of the area is reported.
    expect(fixture.events).toEqual([]);
  });
});
