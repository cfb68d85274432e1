import { expect, test } from 'vitest';
import { ROOM_FLOOR } from './map-symbol-art';
import { VultureRoomDecor } from './room-decor';

const DARK_FLOOR = 20;
const CORRIDOR = 21;
const WATER = 32;

function createLevel() {
  let changeCount = 0;
  const decor = new VultureRoomDecor(() => {
    changeCount += 1;
  });
  const forEachCell = (
    x1: number,
    y1: number,
    x2: number,
    y2: number,
    act: (x: number, y: number) => void,
  ) => {
    for (let y = y1; y <= y2; y += 1) for (let x = x1; x <= x2; x += 1) act(x, y);
  };
  return {
    decor,
    countChanges: () => changeCount,
    see: (x1: number, y1: number, x2: number, y2: number, symbol = ROOM_FLOOR) =>
      forEachCell(x1, y1, x2, y2, (x, y) => decor.observeCmapIndexAtCoordinate(x, y, symbol)),
    listDecor: () => {
      const pieces: string[] = [];
      forEachCell(0, 0, 79, 20, (x, y) => {
        const placement = decor.getDecorativeFloorPlacement(x, y);
        if (placement) pieces.push(`${placement.style} ${placement.position} ${x},${y}`);
      });
      return pieces;
    },
    takeChangedCells: () => decor.consumeRoomDecorDirtyCoordinateKeys(),
    getSelector: (x: number, y: number) => decor.resolveRoomSelectorForCoordinate(x, y),
  };
}

function listPattern(style: string, left: number, top: number): string[] {
  return [0, 1, 2, 3, 4, 5].map((piece) => {
    return `${style} ${piece} ${left + (piece % 3)},${top + Math.floor(piece / 3)}`;
  });
}

test('rooms get a style and a pattern in their middle', () => {
  const level = createLevel();
  level.see(10, 3, 19, 7);
  expect(level.listDecor()).toEqual(listPattern('CARPET', 13, 3));
  expect(level.takeChangedCells()).toHaveLength(50);
  expect(level.takeChangedCells()).toEqual([]);

  const twoRooms = createLevel();
  twoRooms.see(2, 2, 7, 5);
  twoRooms.see(20, 10, 27, 14);
  expect(twoRooms.listDecor()).toEqual([...listPattern('CARPET', 3, 2), ...listPattern('MURAL', 22, 10)]);
  expect([twoRooms.getSelector(2, 2), twoRooms.getSelector(27, 14)]).toEqual([0, 3]);
  // No rooms: a style for each part of the map.
  expect([1, 9, 17, 25, 33].map((x) => createLevel().getSelector(x, 0))).toEqual([0, 3, 2, 1, 0]);
  expect([createLevel().getSelector(0, 8), createLevel().getSelector(8, 8)]).toEqual([1, 2]);
});

test('a room keeps its pattern and its style while more of it is seen', () => {
  const level = createLevel();
  level.see(10, 3, 12, 4);
  expect(level.listDecor()).toEqual(listPattern('CARPET', 10, 3));
  level.takeChangedCells();
  level.see(13, 3, 19, 4);
  level.see(10, 5, 19, 7);
  expect(level.listDecor()).toEqual(listPattern('CARPET', 10, 3));
  expect(level.takeChangedCells()).toHaveLength(44);

  // A corridor seen across it parts the room, but both parts stay what they were.
  const selector = level.getSelector(10, 3);
  level.see(16, 3, 16, 7, CORRIDOR);
  expect(level.takeChangedCells()).toEqual(['16,3', '16,4', '16,5', '16,6', '16,7']);
  expect([level.getSelector(10, 3), level.getSelector(19, 7)]).toEqual([selector, selector]);
  expect(level.listDecor()).toHaveLength(6);
});

test('a room stays the same when it lies in the dark, and one that was never seen in light is none', () => {
  const level = createLevel();
  level.see(10, 3, 19, 4, DARK_FLOOR);
  expect([level.decor.isRoomKnown(10, 3), level.listDecor()]).toEqual([false, []]);
  level.see(16, 3, 19, 4);
  const looks = [level.getSelector(16, 3), level.listDecor()];
  expect(looks[1]).toHaveLength(6);
  expect(level.decor.isRoomKnown(10, 3)).toBe(true);
  for (const symbol of [ROOM_FLOOR, DARK_FLOOR, ROOM_FLOOR]) {
    level.see(10, 3, 19, 4, symbol);
    expect([level.getSelector(16, 3), level.listDecor()]).toEqual(looks);
  }
});

test('two rooms that turn out to be one look like the one seen first', () => {
  const level = createLevel();
  level.see(20, 2, 23, 5);
  level.see(2, 2, 5, 5);
  expect([level.getSelector(20, 2), level.getSelector(2, 2)]).toEqual([2, 0]);
  level.see(6, 2, 19, 5);
  expect([level.getSelector(20, 2), level.getSelector(2, 2), level.getSelector(10, 3)]).toEqual([2, 2, 2]);
  expect(new Set(level.listDecor().map((piece) => piece.split(' ')[0])).size).toBe(1);
});

test('one room that is too small leaves all without patterns', () => {
  const level = createLevel();
  level.see(2, 2, 3, 3);
  level.see(10, 3, 19, 7);
  expect(level.listDecor()).toEqual([]);
});

test('a new level knows nothing of the last one', () => {
  const level = createLevel();
  level.see(10, 3, 19, 7);
  level.decor.resetRuntimeMapState();
  expect(level.takeChangedCells()).toEqual([]);
  expect(level.listDecor()).toEqual([]);
  const before = level.countChanges();
  level.see(1, 1, 9, 1, CORRIDOR);
  level.takeChangedCells();
  expect(level.countChanges()).toBe(before);
});

test('a shore has no carpet, also when its water is seen later than its sand', () => {
  const { see, listDecor } = createLevel();
  see(10, 5, 20, 12);
  expect(listDecor()).not.toEqual([]);
  see(10, 13, 20, 13, WATER);
  expect(listDecor()).toEqual([]);
});
