/*
 * Shows cells to a fixture map and checks the record and the sprites that come of it. Each test
 * creates a FixtureMap, feeds it through calls such as show, showSymbol or placePlayer, then reads
 * recordAt for the faces of a cell and map.sprites for what stands on it. Earlier calls leave
 * remembered terrain behind, so the order of calls within a test is part of what it checks.
 * Sprites are keyed by cell as 'x,y', with a suffix after a bar for further layers on the same
 * cell.
 */
import { describe, expect, it, test, vi } from 'vitest';
import { getGlyphForCmapIndex, getGlyphKindRange, getRoomFloorGlyph } from '../../glyphs/glyph-registry';
import type { BackgroundTile } from '../../tilesets/tile-cutting';
import { FixtureMap, item, monster, SYMBOL, symbol } from './map-fixture';
import { refreshTilesAfterPlayerPositionUpdate } from './player-cell-redraw';

/**
 * The first three are symbol indices, which showSymbol and getGlyphForCmapIndex take; BOULDER is
 * an argument of item() instead.
 */
const FOUNTAIN = 31;
const DARK_ROOM = 20;
const STAIRS_DOWN = 24;
const BOULDER = 447;

describe('what is drawn beneath a monster', () => {
  // The cell first shows `remembered`, then a monster on top; `drawn` is the symbol whose glyph
  // the ground must take after that. A closed door is the case where the two differ: open among
  // characters, a plain floor among tiles.
  it.each<[string, 'tiles' | 'ascii', 'normal' | 'fps', remembered: number, drawn: number]>([
    ['the floor it stands on', 'tiles', 'normal', DARK_ROOM, DARK_ROOM],
    ['the closed door, opened', 'ascii', 'normal', SYMBOL.closedDoor, SYMBOL.openDoor],
    ['a floor for a door that has a picture of its own', 'tiles', 'normal', SYMBOL.closedDoor, SYMBOL.floor],
    ['the wall it walks through', 'ascii', 'normal', SYMBOL.wall, SYMBOL.wall],
  ])('%s', async (_name, tilesetMode, playMode, remembered, drawn) => {
    const map = await FixtureMap.create({ tilesetMode }, { playMode });
    map.showSymbol(5, 5, remembered);
    map.show(5, 5, monster());
    // True for the last row alone. The record and the sprite must agree on it.
    const isWall = drawn === SYMBOL.wall;
    const ground = { tileTextureSourceGlyph: getGlyphForCmapIndex(drawn), isWall };
    // The record keeps two glyphs apart: sourceGlyph is the monster's own, here 0, and
    // tileTextureSourceGlyph is that of the ground beneath.
    expect(map.recordAt(5, 5)).toMatchObject({ ...ground, sourceGlyph: 0, isMonsterLikeCharacter: true });
    expect(map.sprites.get('5,5')).toMatchObject({ sourceGlyph: 0, isWall });
    // Plain floor has nothing standing on it, so the monster's sprite must go with this update.
    map.showSymbol(5, 5, SYMBOL.floor);
    expect(map.sprites.size).toBe(0);
  });

  it('is the same quiet ground wherever the hero knows none', async () => {
    const map = await FixtureMap.create();
    // This floor touches the first monster only. If neighbours had a say in unknown ground, the
    // two records would differ.
    map.showSymbol(5, 4, SYMBOL.floor);
    map.show(5, 5, monster());
    map.show(30, 5, monster());
    const [near, far] = [map.recordAt(5, 5), map.recordAt(30, 5)];
    expect(near).toMatchObject({ materialKind: 'dark', tileTextureSourceGlyph: -1 });
    // Equal in every field but the column, which is set to 5 to match.
    expect(near).toEqual({ ...far, tileX: 5 });
  });

  it('is as dark as the room around it, where that is a feature', async () => {
    const map = await FixtureMap.create({ tilesetMode: 'tiles' });
    // The left neighbour of the fountain, and the only cell shown again below. The fountain's
    // record must follow it without an update of its own.
    map.showSymbol(5, 6, SYMBOL.floor);
    map.showSymbol(6, 6, FOUNTAIN);
    const readGround = () => map.recordAt(6, 6)?.materialKind;
    expect(readGround()).toBe('floor');
    map.showSymbol(5, 6, DARK_ROOM);
    expect(readGround()).toBe('dark');
    map.showSymbol(5, 6, SYMBOL.floor);
    expect(readGround()).toBe('floor');
  });

  it('is what the game tells to be there, and stays known', async () => {
    const map = await FixtureMap.create({}, { version: '5.0' });
    const floorUnderlayGlyph = getGlyphForCmapIndex(DARK_ROOM);
    map.show(5, 5, { ...monster(), floorUnderlayGlyph });
    expect(map.recordAt(5, 5)?.tileTextureSourceGlyph).toBe(floorUnderlayGlyph);
    // The told floor also goes into the memory of terrain, where later updates without one can
    // find it.
    expect(map.terrainMemory.lastKnownTerrain.get('5,5')?.glyph).toBe(floorUnderlayGlyph);
  });
});

describe('what the game tells to lie beneath', () => {
  const ICE = 33;
  const TRAP = 42;
  // The part of an update that tells the floor; spread it after the thing that is shown on top.
  const tell = (index: number) => ({ floorUnderlayGlyph: getGlyphForCmapIndex(index) });

  it.each(['warning', 'zap', 'explode'] as const)('is still water there: %s', async (kind) => {
    const WATER = 32;
    const map = await FixtureMap.create({ tilesetMode: 'tiles' });
    map.showSymbol(5, 5, WATER);
    // The first glyph of the kind. Nothing is told about the floor here, so the water can only
    // come from memory.
    map.show(5, 5, { glyph: getGlyphKindRange(kind)?.start ?? -1 });
    expect(map.recordAt(5, 5)).toMatchObject({ materialKind: 'water', isWall: false });
    // Zaps and explosions lie flat in the cell and bring no sprite, unlike a warning.
    expect([...map.sprites.keys()], 'a number stands upright').toEqual(kind === 'warning' ? ['5,5'] : []);
  });

  it('may be a wall, which a ray leaves whole', async () => {
    const ray = { glyph: getGlyphKindRange('zap')?.start ?? -1, ...tell(SYMBOL.wall) };
    for (const tilesetMode of ['tiles', 'ascii'] as const) {
      const map = await FixtureMap.create({ tilesetMode });
      map.showSymbol(5, 5, SYMBOL.wall);
      // Taken before the ray, to compare the whole record: the ray's update must leave no trace in
      // it.
      const wall = map.recordAt(5, 5);
      map.show(5, 5, ray);
      expect(map.recordAt(5, 5)).toEqual(wall);
    }
  });

  it('goes before what was seen there, and is not changed by the rooms around it', async () => {
    const map = await FixtureMap.create({ tilesetMode: 'tiles' });
    // A dark neighbour and remembered ice both compete with the told floor, and neither may win.
    map.showSymbol(5, 4, DARK_ROOM);
    map.showSymbol(5, 5, ICE);
    map.show(5, 5, { ...item(), ...tell(SYMBOL.floor) });
    const readGround = () => map.recordAt(5, 5)?.materialKind;
    expect(readGround()).toBe('floor');
    // Draws again from the cached updates. The told floor has to survive this too, not just the
    // first drawing.
    map.tileUpdateQueue.refreshTilesFromStateCache();
    expect(readGround(), 'drawn again').toBe('floor');
  });

  it.each(['tiles', 'ascii'] as const)(
    'may be rock, and who is in it is seen on top: %s',
    async (tilesetMode) => {
      for (const playMode of ['normal', 'fps'] as const) {
        const map = await FixtureMap.create({ tilesetMode }, { playMode });
        map.show(5, 5, { ...monster(), ...tell(SYMBOL.wall) });
        // Wall and stone both count as a block, so each cell keeps isWall although a monster or an
        // item is the thing shown.
        map.show(6, 5, { ...item(), ...tell(SYMBOL.stone) });
        expect([5, 6].map((x) => map.recordAt(x, 5)?.isWall)).toEqual([true, true]);
        expect([...map.sprites.values()].map(({ isWall }) => isWall)).toEqual([true, true]);
      }
    },
  );

  it('is seen around a trap, which stays in sight under a monster', async () => {
    const map = await FixtureMap.create({ tilesetMode: 'tiles' });
    map.show(5, 5, { ...symbol(TRAP), ...tell(ICE) });
    // Used twice, before and after the monster comes, as the faces of the cell must not change.
    const iceBeneathTrap = {
      materialKind: 'trap',
      floorUnderlay: expect.objectContaining({ sourceGlyph: getGlyphForCmapIndex(ICE) }),
    };
    expect(map.recordAt(5, 5)).toMatchObject(iceBeneathTrap);
    // The game tells only the ice now. That there is a trap on it must come from what was
    // remembered a step before.
    map.show(5, 5, { ...monster(), ...tell(ICE) });
    expect(map.recordAt(5, 5)).toMatchObject(iceBeneathTrap);
  });
});

describe('a raised feature', () => {
  it('stands on a floor and behind who stands on it', async () => {
    const map = await FixtureMap.create({ tilesetMode: 'tiles' });
    map.showSymbol(5, 5, FOUNTAIN);
    const fountain = { sourceGlyph: getGlyphForCmapIndex(FOUNTAIN) };
    // No floor was ever shown near here, so the room floor is the ground that a raised feature
    // gets by default.
    expect(map.recordAt(5, 5)?.tileTextureSourceGlyph).toBe(getRoomFloorGlyph());
    expect([...map.sprites]).toMatchObject([['5,5', fountain]]);
    map.show(5, 5, monster());
    expect(map.recordAt(5, 5)?.tileTextureSourceGlyph).toBe(getRoomFloorGlyph());
    // The monster takes over the plain key of the cell, and the fountain moves to the key for
    // features beneath.
    const [standing, beneath] = [map.sprites.get('5,5'), map.sprites.get('5,5|underlay-feature')];
    expect(beneath).toMatchObject(fountain);
    // The greater offset puts the monster in front. Without it the fountain could cover whoever
    // stands on it.
    expect(standing?.renderOrderOffset).toBeGreaterThan(beneath?.renderOrderOffset ?? 1);
  });

  // The reference tile is used in mode 'tile' with a captured tile and a number other than 0. Not
  // yet captured, the number itself serves, 848; tile 0 and mode 'solid' fall back to 869.
  it.each([
    ['tile', 848, true, { tileUseBackgroundReferenceTile: true }],
    ['tile', 848, false, { tileUseBackgroundReferenceTile: false, tileIndex: 848 }],
    // Tile 0 is a giant ant.
    ['tile', 0, true, { tileUseBackgroundReferenceTile: false, tileIndex: 869 }],
    ['solid', 848, true, { tileUseBackgroundReferenceTile: false, tileIndex: 869 }],
  ] as const)('on background %s %i (captured: %s)', async (mode, tileId, isCaptured, floor) => {
    const map = await FixtureMap.create({ tilesetMode: 'tiles' });
    // Set after the map is created but before the cell is shown, as the floor is chosen when the
    // cell is drawn.
    map.core.clientOptions.tilesetBackgroundRemovalMode = mode;
    map.core.clientOptions.tilesetBackgroundTileId = tileId;
    map.tileset.backgroundTile = isCaptured ? ({ tileIndex: tileId } as BackgroundTile) : null;
    map.showSymbol(5, 5, FOUNTAIN);
    expect(map.recordAt(5, 5)).toMatchObject(floor);
  });
});

// The same symbol each time; only the number of the floor tile under the door depends on the
// layout.
test.each([
  ['3.6.7', 862],
  ['5.0', 1284],
  ['slashem', 1187],
] as const)('an open door in layout %s is painted over tile %s', async (layout, tileIndex) => {
  const map = await FixtureMap.create({ tilesetMode: 'tiles' });
  map.tileset.layoutVersion = layout;
  map.showSymbol(5, 5, SYMBOL.openDoor);
  expect(map.recordAt(5, 5)?.floorUnderlay?.tileIndex).toBe(tileIndex);
});

it('shows the lines of the symbol set, and letters in colours of their own', async () => {
  const map = await FixtureMap.create({ tilesetMode: 'ascii' });
  const drawCorner = () => {
    // The byte 0xDA is the upper left corner in code page 437, and must be drawn as the line
    // character '┌'.
    map.show(5, 5, { ...symbol(3), char: '\xda', color: 7 });
    // With no record all three come out undefined, so the comparison below fails instead of the
    // destructuring.
    const { drawnGlyphChar, glyphTextColor, glyphBackgroundColor } = map.recordAt(5, 5) ?? {};
    return [drawnGlyphChar, glyphTextColor, glyphBackgroundColor];
  };
  expect(drawCorner()).toEqual(['┌', '#F4F4F4', null]);
  map.show(5, 5, { ...monster(), char: 'F', color: 2 });
  expect(map.sprites.get('5,5')).toMatchObject({ glyphChar: 'F', textColor: '#80d07b' });
  // The same corner and monster again under the classic palette: colour 7 turns from #F4F4F4 to
  // #aaaaaa and gets a background, colour 2 from #80d07b to #00aa00.
  map.core.clientOptions = { ...map.core.clientOptions, asciiColorMode: 'classic' };
  expect(drawCorner()).toEqual(['┌', '#aaaaaa', '#1f1f1f']);
  map.show(5, 5, { ...monster(), char: 'F', color: 2 });
  expect(map.sprites.get('5,5')).toMatchObject({ textColor: '#00aa00' });
});

describe('solid rock that shows nothing', () => {
  // Undefined means that there is no record at all: the cell is taken away in the first two
  // versions, while 5.0 keeps it as a dark wall.
  it.each([
    ['3.6.7', undefined],
    ['slashem', undefined],
    ['5.0', 'dark_wall'],
  ] as const)('%s: %s', async (version, materialKind) => {
    const map = await FixtureMap.create({}, { version });
    // Gives the cell something to lose, so that a missing record shows a removal and not an
    // untouched cell.
    map.showSymbol(5, 5, SYMBOL.floor);
    map.show(5, 5, { ...symbol(SYMBOL.stone), char: ' ' });
    expect(map.recordAt(5, 5)?.materialKind).toBe(materialKind);
  });
});

it('takes a cell away that the game no longer shows, and still knows its ground', async () => {
  const map = await FixtureMap.create({}, { version: '5.0' });
  map.showSymbol(5, 5, SYMBOL.floor);
  map.show(5, 5, monster());
  map.show(5, 5, { glyph: 9622 });
  // Record, sprite and opacity all have to go; any one left over would keep part of the cell on
  // screen.
  expect([map.tileRenderer.tileMap.size, map.sprites.size, map.opacities.size]).toEqual([0, 0, 0]);
  // The floor from the first call outlives the removal, ready for when something is shown here
  // again.
  expect(map.terrainMemory.lastKnownTerrain.has('5,5')).toBe(true);
});

it('fades a new cell in, once', async () => {
  const map = await FixtureMap.create();
  // The start of a fade is read from this clock, so the cell begins at exactly 1000.
  vi.spyOn(performance, 'now').mockReturnValue(1000);
  map.showSymbol(5, 5, SYMBOL.floor);
  const opacityAt = (timeMs: number) => {
    map.tileRenderer.updateTileRevealFades(timeMs);
    return map.opacities.get('5,5');
  };
  // A frame stamped before the start, 990, counts as progress 0. A quarter of the 225 ms gives 1 -
  // 0.75 ** 3, about 0.58, and 1225 is the end.
  expect([990, 1000, 1000 + 225 / 4, 1225].map(opacityAt)).toEqual([0, 0, 1 - 0.75 ** 3, 1]);
  // The cell already has a record, so a second update must not start the fade anew.
  map.show(5, 5, monster());
  expect(map.opacities.get('5,5')).toBe(1);
  expect(map.tileRenderer.tileRevealStartMs.size).toBe(0);
});

describe('the hero', () => {
  it('stands out among characters', async () => {
    const map = await FixtureMap.create({ tilesetMode: 'ascii' });
    map.showSymbol(5, 5, SYMBOL.floor);
    map.placePlayer(5, 5);
    // The ground under the hero is a blank character, as the '@' is on his sprite; drawn on both
    // it would show twice.
    expect(map.recordAt(5, 5)).toMatchObject({ materialKind: 'monster_friendly', drawnGlyphChar: ' ' });
    expect(map.sprites.get('5,5')).toMatchObject({ glyphChar: '@', textColor: '#F7FFF9' });
  });

  it('leaves what lies beneath in sight, as the game reports it', async () => {
    const map = await FixtureMap.create({
      showItemsUnderPlayerInOverheadTilesMode: true,
      tilesetMode: 'tiles',
    });
    // The sprite for the thing at his feet has a key of its own, apart from the hero's.
    const underlay = () => map.sprites.get('5,5|at-feet')?.sourceGlyph;
    map.showSymbol(5, 5, SYMBOL.floor);
    map.show(5, 5, item(3));
    map.placePlayer(5, 5, item(3));
    expect(underlay()).toBe(item(3).glyph);
    expect(map.sprites.get('5,5|at-feet')?.stance, 'before him, however the camera turns').toBe('facing');
    // Null means that nothing lies there, and takes the sprite away without a new update of the
    // cell.
    map.reportItemUnderPlayer(null);
    expect(underlay()).toBeUndefined();
    map.reportItemUnderPlayer(item(7));
    expect(underlay()).toBe(item(7).glyph);
    // A boulder is an item too, but gets no sprite at his feet.
    map.reportItemUnderPlayer(item(BOULDER));
    expect(underlay()).toBeUndefined();
    // Stairs belong to the faces of the cell, so they appear in the record and not as a thing at
    // his feet.
    map.showSymbol(5, 5, STAIRS_DOWN);
    map.placePlayer(5, 5);
    expect(map.recordAt(5, 5)?.materialKind).toBe('stairs_down');
    expect(underlay()).toBeUndefined();
  });

  it('stands on the stairs that open where a trap was', async () => {
    const TRAP = 42;
    const map = await FixtureMap.create({ tilesetMode: 'tiles' });
    map.showSymbol(5, 5, SYMBOL.floor);
    // The third argument is what lies under the hero, here a trap instead of an item.
    map.placePlayer(5, 5, symbol(TRAP));
    expect(map.recordAt(5, 5)?.materialKind).toBe('trap');
    const floorUnderlayGlyph = getGlyphForCmapIndex(STAIRS_DOWN);
    // The hero's own glyph, now with stairs told beneath. The told floor must replace the trap
    // known from before.
    map.show(5, 5, { ...monster(327), monsterId: 0, floorUnderlayGlyph });
    map.reportItemUnderPlayer(null);
    expect(map.recordAt(5, 5)?.materialKind).toBe('stairs_down');
  });

  it('sees the floor of the own cell in first person, not the own picture', async () => {
    const map = await FixtureMap.create({ tilesetMode: 'tiles' }, { playMode: 'fps' });
    map.showSymbol(5, 5, STAIRS_DOWN);
    map.placePlayer(5, 5);
    // The record still carries the hero's glyph as its source, but its material is that of the
    // stairs, and no sprite is made.
    expect(map.recordAt(5, 5)).toMatchObject({ materialKind: 'stairs_down', sourceGlyph: 327 });
    expect(map.sprites.size).toBe(0);
    // The game tells the step before it sends the cell that the hero has left.
    map.core.playerPos = { x: 6, y: 5 };
    // The cell he left still holds the update that shows him. Drawn again now, it must not put up
    // his picture as if someone stood there.
    refreshTilesAfterPlayerPositionUpdate(map, { x: 5, y: 5 }, map.core.playerPos);
    expect(map.recordAt(5, 5)?.materialKind).toBe('stairs_down');
    expect(map.sprites.size).toBe(0);
  });

  // A fountain is itself painted on a floor, so the underlay under the item needs one more layer;
  // plain floor does not.
  it.each([
    [FOUNTAIN, true],
    [SYMBOL.floor, false],
  ])(
    'sees an item on the own cell lie on feature %i, which is on a floor of its own: %s',
    async (ground, isOnFloor) => {
      const map = await FixtureMap.create({ tilesetMode: 'tiles' }, { playMode: 'fps' });
      map.showSymbol(5, 5, ground);
      map.placePlayer(5, 5, item(3));
      const floorUnderlay = { sourceGlyph: getGlyphForCmapIndex(ground), isOnFloor };
      expect(map.recordAt(5, 5)).toMatchObject({ materialKind: 'item', floorUnderlay });
    },
  );

  it('sees an item on the own cell stand up, where items do', async () => {
    const map = await FixtureMap.create(
      { tilesetMode: 'tiles', fpsFlattenEntityBillboards: false },
      { playMode: 'fps' },
    );
    map.showSymbol(5, 5, SYMBOL.floor);
    map.show(5, 5, item(3));
    map.placePlayer(5, 5, item(3));
    expect([...map.sprites]).toMatchObject([['5,5', { sourceGlyph: item(3).glyph, stance: 'upright' }]]);
    expect(map.recordAt(5, 5)?.tileTextureSourceGlyph).toBe(getRoomFloorGlyph());
  });
});
