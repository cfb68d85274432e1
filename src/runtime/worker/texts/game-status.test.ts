/*
 * Checks what the session makes of the status callbacks and of the globals that the game
 * publishes. Status values are written into the module's memory and passed by address, as the game
 * does it, and stay queued until a marker ends the cycle. The other checks replace the globals or
 * constants of the bridge and then ask for the level, the copy or the tile table. Those are read
 * from the bridge at each request, so the replacement must come first.
 */
import { describe, expect, it, vi } from 'vitest';
import {
  buildObjectTileIndexByObjectIdSnapshot,
  cloneRuntimeValueForSnapshot,
} from '../game/globals-snapshot';
import { createSessionFixture } from '../session-fixture';
import { seedRuntimeStatusFieldConstants } from './status-fields';

describe('the status lines', () => {
  it('are sent once a cycle, in the order of their fields, each with its last value', () => {
    const { session, module, writeText, eventsOf } = createSessionFixture();
    const update = (field: number, address: number) =>
      session.handleUICallback('shim_status_update', [field, address, 1, 50, 7, 0]);
    // The condition is a 32-bit number in memory, hence four bytes, while the other fields point
    // to text.
    const conditions = module._malloc(4);
    module.setValue(conditions, 5, 'i32');
    update(18, writeText('15'));
    update(22, conditions);
    update(10, writeText(' 20'));
    // The second value for field 18 replaces the first in the queue, so 15 is never sent.
    update(18, writeText('14'));
    expect(eventsOf('status_update')).toEqual([]);
    // The marker sends the three queued fields sorted by number: 10, 18, 22. The call after it
    // adds no event, because the queue is empty by then. Only the last event of the batch has
    // moreFollow false, which tells the page that the batch is complete.
    update(-1, 0);
    update(23, 0);
    expect(
      eventsOf('status_update').map((event) => [
        event.fieldName,
        event.value,
        event.valueType,
        event.moreFollow,
      ]),
    ).toEqual([
      ['BL_GOLD', ' 20', 's', true],
      ['BL_HP', '14', 's', true],
      ['BL_CONDITION', 5, 'i', false],
    ]);
    expect(session.status.lastKnownGold).toBe(20);
    // The newest values are kept apart from the queue and outlive the flush. A field that was
    // never reported gives null and not 0.
    expect(session.status.readLatestStatusInteger('BL_HP')).toBe(14);
    expect(session.status.readLatestStatusInteger('BL_TIME')).toBeNull();
  });

  // The same number means different fields in different builds: 9 is BL_CAP in one and BL_HP in
  // another. A number known to neither the build's table nor the bridge's constants is named after
  // itself, as FIELD_40.
  it.each([
    ['3.6.7', 9, 'BL_CAP'],
    ['5.0', 9, 'BL_HP'],
    ['5.0', 23, 'BL_FLUSH'],
    ['3.6.7', 25, 'BL_CHARACTERISTICS'],
    ['slashem', 40, 'FIELD_40'],
    ['slashem', 41, 'BL_VERS'],
  ] as const)('on %s name field %i %s', (version, field, name) => {
    const { session, bridge } = createSessionFixture(version);
    bridge.constants = { STATUS_FIELD: { 41: 'BL_VERS', BL_HP: 77 } };
    seedRuntimeStatusFieldConstants(version);
    expect(session.status.getStatusFieldName(field)).toBe(name);
    // Seeding fills gaps only and must leave a number that the game has published itself.
    expect(bridge.constants.STATUS_FIELD.BL_HP).toBe(77);
  });
});

describe('the hero’s level', () => {
  const mines = { dname: ' The Gnomish Mines ', ledger_start: 30, depth_start: 2 };
  // In the first row level 3 of the mines has ledger number 30 + 3 = 33 and depth 2 + 3 - 1 = 4.
  // The second finds the hero inside g and recognises the endgame by the number of the astral
  // level's dungeon. A dlevel of 0 is no level and gives null, while a level whose dungeon is not
  // described keeps its numbers and has null for the rest.
  it.each([
    [
      {
        u: { uz: { dnum: 2, dlevel: 3 } },
        dungeons: [null, null, mines],
        dungeon_topology: { d_mines_dnum: 2 },
      },
      { dnum: 2, dlevel: 3, ledgerNo: 33, depth: 4, dungeonName: 'The Gnomish Mines', branchTag: 'mines' },
    ],
    [
      {
        g: { u: { uz: { dnum: 7, dlevel: 1 } }, dungeon_topology: { d_astral_level: { dnum: 7 } } },
        dungeons: [],
      },
      { dnum: 7, dlevel: 1, ledgerNo: null, depth: null, dungeonName: null, branchTag: 'endgame' },
    ],
    [{ u: { uz: { dnum: 0, dlevel: 0 } } }, null],
    [
      { u: { uz: { dnum: 0, dlevel: 1 } } },
      { dnum: 0, dlevel: 1, ledgerNo: null, depth: null, dungeonName: null, branchTag: null },
    ],
  ])('is read from what the build publishes', (globals, identity) => {
    const { session, bridge } = createSessionFixture();
    bridge.globals = globals;
    expect(session.status.resolveRuntimeLevelIdentity()).toEqual(identity);
  });

  it('is unknown without those globals, with one warning', () => {
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
    const { session, bridge } = createSessionFixture();
    bridge.globals = { u: {}, g: { x: 1 } };
    expect(session.status.resolveRuntimeLevelIdentity()).toBeNull();
    // Asked twice on purpose: the level is resolved at each status update, and without the flag in
    // the session the warning would be repeated every time.
    expect(session.status.resolveRuntimeLevelIdentity()).toBeNull();
    expect(warn).toHaveBeenCalledOnce();
    warn.mockRestore();
  });
});

describe('the copy of the game’s globals', () => {
  it('stays small, breaks circles and survives members that can not be read', () => {
    // Used by two members without forming a circle. The copy marks an object that it has met
    // before, so the second use becomes "[Circular]" as well.
    const shared = { a: 1 };
    const value: Record<string, unknown> = {
      list: Array(302).fill(0),
      first: shared,
      second: shared,
      big: 12n,
      read: function peek() {},
      nothing: undefined,
      deep: { b: { c: { d: { e: { f: {} } } } } },
      // The error is caught for this member alone and its message put in the value's place, so the
      // rest of the copy survives.
      get broken(): number {
        throw new Error('out of bounds');
      },
    };
    value.self = value;
    const copy = cloneRuntimeValueForSnapshot(value) as Record<string, unknown>;
    // Lists keep 300 items and get one more entry that counts the rest, here 2.
    expect((copy.list as unknown[]).slice(-2)).toEqual([0, '[Truncated 2 items]']);
    expect(copy).toMatchObject({
      first: { a: 1 },
      second: '[Circular]',
      self: '[Circular]',
      big: '12',
      read: '[Function peek]',
      nothing: null,
      deep: { b: { c: { d: { e: { f: '[MaxDepth]' } } } } },
      broken: '[ReadError: out of bounds]',
    });
    // Objects keep 400 keys, so k399 is the last one copied and the remaining two are only
    // counted.
    const wide = Object.fromEntries(Array.from({ length: 402 }, (_, index) => [`k${index}`, index]));
    expect(cloneRuntimeValueForSnapshot(wide)).toMatchObject({ k399: 399, __truncatedKeys: 2 });
  });

  it('tells the number pad mode and the tile of every object', () => {
    const { session, bridge, eventsOf } = createSessionFixture();
    bridge.globals = { g: { iflags: { num_pad: 0 } } };
    // Objects take the glyphs from 10 up to but not including 13, so ids 0, 1 and 2 are glyphs 10,
    // 11 and 12. The first gives tile 20. The helper throws for the second and returns -1 for the
    // third, and both end as -1, which keeps the later ids in their places.
    bridge.constants = { GLYPH: { GLYPH_OBJ_OFF: 10, GLYPH_CMAP_OFF: 13 } };
    const tileIndexForGlyph = (glyph: number) => {
      if (glyph === 11) throw new Error('no tile');
      return glyph === 12 ? -1 : glyph * 2;
    };
    bridge.helpers = { tileIndexForGlyph };
    session.requestRuntimeGlobalsSnapshot();
    expect(session.position.numberPadModeEnabled).toBe(false);
    expect(eventsOf('runtime_globals_snapshot')[0].snapshot).toMatchObject({
      runtimeVersion: '3.6.7',
      objectTileIndexByObjectId: [20, -1, -1],
      nethackGlobal: { helperKeys: ['tileIndexForGlyph'] },
    });
    // A span of 8193 glyphs is refused as a whole: the result is null, not a shortened table.
    bridge.constants = { GLYPH: { GLYPH_OBJ_OFF: 10, GLYPH_CMAP_OFF: 10 + 8193 } };
    expect(buildObjectTileIndexByObjectIdSnapshot()).toBeNull();
  });
});
