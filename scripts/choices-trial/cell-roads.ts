/*
 * Two roads by which a random player uses the map: one picks an action from a cell's menu, the
 * other goes to a cell by click, approach or run. Both choose a cell, let the page's view act on
 * it, and compare what the view did with what follows from the tiles: where the hero could stand,
 * and which cells are dangerous. A wrong place, a dangerous way or a click without effect is
 * thrown as an error that names the cell. actOnCell also returns the command that was meant, with
 * its goal and aim; goToCell returns null.
 */
import { classifyGlyphCell, type GlyphCellClassification } from '../../src/glyphs/cell-classifier';
import { isDoorGlyph } from '../../src/glyphs/glyph-registry';
import { GLYPH_FLAG_BITS } from '../../src/glyphs/terminal-colors';
import type { RuntimeMapTile } from '../../src/runtime/protocol';
import { clickMap } from '../../src/view/input/devices/map-click';
import { getFpsCrosshairActionsForTile, type TileFacts } from '../../src/view/input/prompts/tile-actions';
import { isBoulderGlyphByCatalog } from '../../src/view/map/boulder-glyphs';
import { isLootLikeBehavior, isMonsterLikeBehavior } from '../../src/view/map/cell-behavior';
import type { MapCell } from '../../src/view/view-core';
import type { Road, Traveller } from './roads';
import { isSameCell } from './surroundings';
import { LOOT, withAlt } from './terminal';

// What a player does by pointing at the map.

/** What can be done at a cell: its command, and how close the hero must be for that. */
const CELL_ACTIONS: Readonly<Record<string, readonly [command: string, reach?: number]>> = {
  pickup: [',', 0],
  eat: ['e', 0],
  tip: [withAlt('T'), 0],
  force: [withAlt('f'), 0],
  apply: ['a', 0],
  ascend: ['<', 0],
  descend: ['>', 0],
  loot: [LOOT, 0],
  quaff: ['q', 0],
  kick: ['\x04', 1],
  open: ['o', 1],
  close: ['c', 1],
  search: ['s', 1],
  throw: ['t'],
  fire: ['f'],
  cast: ['Z'],
  technique: [withAlt('t')],
};
/** The game needn't ask where. */
const AIMED = ['kick', 'open', 'close', 'loot'];
/** What the game says of a cell, which brings up more actions. */
const GLANCES = ['', 'newt corpse', 'large box'];
const FAR = 3;

/**
 * A diagonal step counts as one, as the hero moves: from 3,3 to 5,4 the distance is 2.
 */
const getDistance = (a: MapCell, b: MapCell) => Math.max(Math.abs(a.x - b.x), Math.abs(a.y - b.y));

/** Beside the hero, a little further away, beside what is dangerous, where something can be done, or anywhere. */
function pickCell({ cells, dangers, page, player }: Traveller): RuntimeMapTile {
  const { playerPos } = page.view.core;
  const isWanted = player.pick<(cell: RuntimeMapTile) => boolean>([
    (cell) => getDistance(cell, playerPos) <= 1,
    (cell) => getDistance(cell, playerPos) <= FAR,
    (cell) => dangers.some((danger) => getDistance(cell, danger) <= 1),
    (cell) => isDoorGlyph(cell.glyph) || /[<>{_}^]/.test(cell.char ?? ''),
    () => true,
  ]);
  const wanted = cells.filter(isWanted);
  // A wish may fit no cell, such as one near a danger where there is none; then any cell will do.
  return player.pick(wanted.length > 0 ? wanted : cells);
}

/**
 * On his own cell the hero hides the floor, so what lies beneath is described there, and he is
 * never taken for a monster.
 */
function describeCell(cell: RuntimeMapTile, hero: MapCell): TileFacts {
  const isOwnCell = isSameCell(cell, hero);
  const look = isOwnCell ? lookBeneath(cell) : lookAt(cell);
  return {
    isOwnCell,
    isMonster: !isOwnCell && isMonsterLikeBehavior(look),
    isLoot: isLootLikeBehavior(look),
    isWall: look.isWall,
    materialKind: isDoorGlyph(look.resolved.glyph) ? 'door' : look.materialKind,
  };
}

const lookAt = ({ glyph, char }: RuntimeMapTile) => classifyGlyphCell({ glyph, runtimeChar: char });

/**
 * The character belongs to what stands on top, so it is left out here. A tile without an underlay
 * is judged by its own glyph.
 */
export const lookBeneath = ({ glyph, floorUnderlayGlyph }: RuntimeMapTile): GlyphCellClassification =>
  classifyGlyphCell({ glyph: floorUnderlayGlyph ?? glyph });

/** Chooses a cell, and then something from its menu. */
export const actOnCell: Road = async (traveller) => {
  const { page, player, game } = traveller;
  const { view } = page;
  const cell = pickCell(traveller);
  const { x, y } = cell;
  const hero = view.core.playerPos;
  const facts = describeCell(cell, hero);
  const actions = getFpsCrosshairActionsForTile(
    facts,
    null,
    player.pick(GLANCES),
    game.version === 'slashem',
  );
  // Actions without an entry in CELL_ACTIONS are left out, since there would be no command and no
  // reach to check them by.
  const { kind, value, id, ...more } = player.pick(actions.filter((action) => action.id in CELL_ACTIONS));
  const options = { tile: { x, y }, autoDirectionFromFpsAim: false, ...more };
  await page.act(() =>
    kind === 'quick' ? view.runQuickAction(value, options) : view.runExtendedCommand(value, options),
  );
  const [command, reachOfCommand] = CELL_ACTIONS[id];
  // Nobody goes to a monster to wait.
  const reach = id === 'search' && facts.isMonster ? undefined : reachOfCommand;
  const [place] = page.clicks;
  // An action without a reach, such as throw, works from anywhere, so any walk for it is a fault.
  const isInReach = reach === undefined || getDistance(cell, hero) <= reach;
  if (place) expectSafeWay(traveller, id, hero);
  const places = isInReach ? [] : findPlaces(traveller, cell, reach);
  // If he went, it must be to one of the places; if he stayed, there must have been none. To kick
  // at 10,5 from 6,5 he has to go to a free neighbour such as 9,5. Within reach the list is empty,
  // so there any click is a fault.
  if (place ? !places.some((each) => isSameCell(each, place)) : places.length > 0) {
    throw new Error(`For ${id} at ${x},${y} he went to ${JSON.stringify(place)}.`);
  }
  // What works only on his own cell must not happen elsewhere: if he can't get there, the game
  // must have been told nothing, and there is no command to return. An action of reach 1 goes on
  // from here, but without an aim.
  if (reach === 0 && !isInReach && !place) {
    if (game.told.length > 0) throw new Error(`He did ${id} where he stood instead of at ${x},${y}.`);
    return null;
  }
  return {
    command,
    goal: place && reach !== undefined ? { place, cell: { x, y }, reach } : undefined,
    aim: AIMED.includes(id) && (isInReach || place) ? { x, y } : undefined,
  };
};

/** Where he could stand to do it. */
function findPlaces(traveller: Traveller, cell: MapCell, reach: number): MapCell[] {
  // The distance must be equal, not just small enough: reach 0 allows the cell itself, reach 1 its
  // neighbours but not the cell.
  return traveller.cells.filter((place) => getDistance(place, cell) === reach && isFree(traveller, place));
}

function isFree(traveller: Traveller, place: RuntimeMapTile): boolean {
  // Both layers count, as either may hold the wall or the monster that blocks the place.
  const looks = [lookAt(place), lookBeneath(place)];
  const isBlocked = looks.some((look) => look.isWall || isMonsterLikeBehavior(look));
  return !isBlocked && !isBoulderGlyphByCatalog(place.glyph) && !isDanger(traveller, place);
}

function isDanger({ cells, dangers }: Traveller, place: MapCell): boolean {
  const cell = cells.find((each) => isSameCell(each, place));
  // A place without a tile has no looks; then only the list of dangers can speak against it.
  const looks = cell ? [lookAt(cell), lookBeneath(cell)] : [];
  return (
    ((cell?.glyphFlags ?? 0) & GLYPH_FLAG_BITS.trapped) !== 0 ||
    looks.some(({ materialKind }) => ['water', 'lava', 'trap'].includes(materialKind)) ||
    dangers.some((danger) => isSameCell(danger, place))
  );
}

/** Where he stands already, or steps since he was told to, is his own affair. */
function expectSafeWay(traveller: Traveller, action: string, ...ownCells: readonly MapCell[]): void {
  const isOwn = (cell: MapCell) => ownCells.some((each) => isSameCell(each, cell));
  const place = traveller.game.way.find((cell) => !isOwn(cell) && isDanger(traveller, cell));
  if (place) throw new Error(`${action} led him onto the danger at ${place.x},${place.y}.`);
}

/** Ways to go to a cell. */
const GOING = ['click', 'double click', 'click beyond', 'approach', 'run'] as const;

export const goToCell: Road = async (traveller) => {
  const { page, player, game } = traveller;
  const { view } = page;
  const hero = view.core.playerPos;
  // The tile's fields are copied out before the move, so the checks after it judge the cell as it
  // looked when it was chosen.
  const { x, y, ...look } = pickCell(traveller);
  const cell = { x, y };
  if (isSameCell(cell, hero)) return null;
  const way = player.pick(GOING);
  const action = `${way} at ${x},${y}`;
  const click = {
    source: 'mouse-primary',
    cell: way === 'click beyond' ? null : cell,
    ground: cell,
  } as const;
  await page.act(() => {
    if (way === 'approach' || way === 'run') view.runContextualAction(way, cell);
    else clickMap(view, { ...click, isDouble: false });
  });
  const isBeside = getDistance(cell, hero) === 1;
  const isClick = way !== 'run' && way !== 'click beyond';
  const isStep = isBeside && isClick;
  // A step onto the neighbour he pointed at is the player's own choice, so a trap there is no
  // fault, but water or lava is. With the hero at 4,4 and a trap at 5,4, a click on it passes,
  // while a run that leads over it throws.
  expectSafeWay(traveller, action, hero, isStep && !isLiquid({ ...look, ...cell }) ? cell : hero);
  const isIdle = game.told.length === 0 && isSameCell(game.hero, hero);
  // Doing nothing is accepted only for a run, a click beyond the map, or a neighbour that isn't
  // free. A distant cell must bring some reaction.
  if (isIdle && isClick && (!isBeside || isFree(traveller, { ...look, ...cell }))) {
    throw new Error(`${action} did nothing.`);
  }
  // The single click has already been made above. The second follows only if the game can take a
  // command, and its way is judged from where the first one left him.
  if (way === 'double click' && game.isAwaitingCommand) {
    const start = game.hero;
    game.listen();
    await page.act(() => clickMap(view, { ...click, isDouble: true }));
    expectSafeWay(traveller, action, start);
  }
  await player.answerAll();
  return null;
};

function isLiquid(cell: RuntimeMapTile): boolean {
  return ['water', 'lava'].includes(lookAt(cell).materialKind);
}
