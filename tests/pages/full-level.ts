import { getGlyphForCmapIndex, getGlyphKindRange } from '../../src/glyphs/glyph-registry';
import type { MapCell } from '../../src/view/view-core';
import type { WorldView } from '../../src/view/world-view';

// A level as full as one can be, put on the map past the game.

const MAP = { width: 79, height: 21 };
const ROOM = { width: 8, height: 7 };
const SYMBOL = { verticalWall: 1, horizontalWall: 2, floor: 19 };
const MONSTERS = 50;
const FIGHTERS = 10;
/** Ten blows a second. */
const FRAMES_PER_BLOW = 6;

/** The place in its room, with the hero in the middle of one; walls are at 0. */
function findPlaceInRoom({ core: { playerPos } }: WorldView, { x, y }: MapCell): MapCell {
  return {
    x: (x - playerPos.x + ROOM.width * 10.5) % ROOM.width,
    y: (y - playerPos.y + ROOM.height * 4 - 4) % ROOM.height,
  };
}

function listCells(view: WorldView, isWanted: (place: MapCell) => boolean): MapCell[] {
  const cells = Array.from({ length: MAP.width * MAP.height }, (_, index) => ({
    x: 1 + (index % MAP.width),
    y: Math.floor(index / MAP.width),
  }));
  const { playerPos } = view.core;
  const isHero = (cell: MapCell) => cell.x === playerPos.x && cell.y === playerPos.y;
  return cells.filter((cell) => isWanted(findPlaceInRoom(view, cell)) && !isHero(cell));
}

function showCell(view: WorldView, cell: MapCell, glyph?: number): void {
  const { x, y } = findPlaceInRoom(view, cell);
  const symbol = y === 0 ? 'horizontalWall' : x === 0 ? 'verticalWall' : 'floor';
  const ground = getGlyphForCmapIndex(SYMBOL[symbol]) ?? -1;
  view.tileUpdateQueue.enqueueTileUpdate({ ...cell, glyph: glyph ?? ground });
}

/** Each is of another kind. */
function showMonsters(view: WorldView, count: number, isAside: boolean): void {
  const places = listCells(view, ({ x, y }) => (x === 2 || x === 5) && (y === 2 || y === 5));
  const cells = places.filter(({ x }) => x < MAP.width);
  const firstGlyph = getGlyphKindRange('mon')?.start ?? 0;
  for (const [index, cell] of cells.slice(0, count).entries()) {
    const aside = { x: cell.x + 1, y: cell.y };
    showCell(view, isAside ? cell : aside);
    showCell(view, isAside ? aside : cell, firstGlyph + index);
  }
}

/** 1,659 cells, a sprite for each monster. */
export function fillLevel(view: WorldView): void {
  for (const cell of listCells(view, () => true)) showCell(view, cell);
  showMonsters(view, MONSTERS, false);
  // The first time may only end what was being drawn.
  view.tileUpdateQueue.flushPendingTileUpdates(true);
  view.tileUpdateQueue.flushPendingTileUpdates(true);
}

/** Some monsters step aside or back and are struck, and a spell flies through the rooms. */
export function fight(view: WorldView, round: number): void {
  const isOdd = round % 2 === 1;
  showMonsters(view, FIGHTERS, isOdd);
  const beam = getGlyphKindRange('zap')?.start;
  for (const cell of listCells(view, ({ x, y }) => x === 1 && y === 3).slice(0, FIGHTERS)) {
    showCell(view, cell, isOdd ? beam : undefined);
  }
  view.tileUpdateQueue.flushPendingTileUpdates(true);
  if (round % FRAMES_PER_BLOW === 0) strike(view, round / FRAMES_PER_BLOW);
}

function strike(view: WorldView, blow: number): void {
  const sprites = [...view.entityBillboards.monsterBillboards.values()];
  const { tileX, tileY } = sprites[blow % FIGHTERS].userData;
  view.damageEffects.triggerDamageEffectsAtTile(tileX, tileY, 5, blow % 3 === 2 ? 'defeat' : 'hit');
}
