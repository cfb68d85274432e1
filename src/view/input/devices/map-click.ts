import { isOnMap } from '../../map/map-size';
import { getTileKey } from '../../map/tile-key';
import { WORLD_TILE_SIZE } from '../../scene/world-units';
import type { MapCell } from '../../view-core';
import type { WorldView } from '../../world-view';
import { logClickLookTileDebug, type TracedParts } from '../commands/click-look-trace';
import { getInputOwner, type InputOwner } from '../input-owner';
import { getDirectionPromptOverlayButtonFromTileDelta } from '../prompts/direction-prompt-buttons';

// What a click or a tap on the map does.

/** These leave the map to the pointer. */
export const OWNERS_WITH_MAP: readonly InputOwner[] = ['direction', 'position', 'game'];

/** In pixels of the page: who clicks step after step hardly moves the pointer. */
const SAME_PLACE_PX = 10;

/** While the map has further to glide, in cells, nobody can have aimed at what is under the pointer. */
const GLIDE_TO_WAIT_FOR = 0.5;

/** Closer to the hero than this, in cells, a place lies in no direction. */
const DIRECTION_THRESHOLD = 0.25;

export type ClickParts = TracedParts &
  Pick<
    WorldView,
    | 'core'
    | 'cameras'
    | 'inputState'
    | 'typeAhead'
    | 'sender'
    | 'positionInput'
    | 'directionQuestion'
    | 'commands'
    | 'cellPicker'
    | 'terrainMemory'
  >;

/** Where the player has clicked. */
export interface Click {
  source: 'mouse-primary' | 'touch-primary';
  /** Null where nothing is drawn. */
  cell: MapCell | null;
  /** In fractions of cells; null above the horizon. */
  ground: MapCell | null;
  isDouble: boolean;
  place?: ClickPlace;
}

type Point = Pick<MouseEvent, 'clientX' | 'clientY'>;

/** On the page. */
export interface ClickPlace extends Point {
  /** The cell is beside the hero. */
  isStep: boolean;
  /** In cells: so far the map still has to glide since a click here sent the hero on a journey. */
  wayLeft: number;
}

export function findClick(
  { cameras, cellPicker, core }: ClickParts,
  { clientX, clientY }: Point,
  source: Click['source'],
  { last, isDouble = false }: { last?: ClickPlace; isDouble?: boolean } = {},
): Click {
  const isHere = last && Math.hypot(clientX - last.clientX, clientY - last.clientY) < SAME_PLACE_PX;
  // Who clicks step after step means the cell that comes there, though the map still glides.
  const isNextStep = isHere && last.isStep;
  const cell = cellPicker.getTilePositionFromClientCoordinates(clientX, clientY, isNextStep);
  const ground = cellPicker.getGridPositionFromClientCoordinates(clientX, clientY, isNextStep);
  const way = isHere && !isNextStep ? cameras.getWayToHero() : null;
  const wayLeft = way ? way.length() / WORLD_TILE_SIZE : 0;
  const { x, y } = core.playerPos;
  const isBesideHero = cell !== null && Math.max(Math.abs(cell.x - x), Math.abs(cell.y - y)) === 1;
  const place = { clientX, clientY, isStep: isBesideHero && !way, wayLeft };
  return { source, cell, ground, isDouble, place };
}

/** What the click means depends on what the game waits for when it has its turn. */
export function clickMap(view: ClickParts, click: Click): void {
  const { isDouble, place } = click;
  const isJourneySeen = place && place.wayLeft > (isDouble ? 0 : GLIDE_TO_WAIT_FOR);
  // The first click has done it, even if nothing is to be seen yet.
  if (isJourneySeen || (isDouble && view.inputState.isGameBusy())) return;
  view.typeAhead.runClick(() => {
    const owner = getInputOwner(view.inputState);
    if (owner === 'game') sendHero(view, click);
    if (owner === 'position') pickPosition(view, click);
    if (owner === 'direction') answerDirection(view, click);
  });
}

function sendHero(view: ClickParts, { source, cell, ground, isDouble }: Click): void {
  const { cellPicker, commands, core, sender, terrainMemory, tileRenderer } = view;
  if (cell) {
    const isOwnCell = cell.x === core.playerPos.x && cell.y === core.playerPos.y;
    const isMonster = tileRenderer.tileMap.get(getTileKey(cell.x, cell.y))?.isMonsterLikeCharacter;
    // The first click has led him there, or beside a trap. The second must neither climb the stairs nor spring it.
    if (isDouble && (isOwnCell || (!isMonster && terrainMemory.isHarmful(cell)))) return;
    logClickLookTileDebug(view, source, cell.x, cell.y);
    sender.sendMouseInput(cell.x, cell.y, 0);
    return;
  }
  if (!ground) return;
  const dx = ground.x - core.playerPos.x;
  const dy = ground.y - core.playerPos.y;
  const isBesideHero = Math.max(Math.abs(Math.round(dx)), Math.abs(Math.round(dy))) === 1;
  if (core.isTerminalDisplayMode() && isBesideHero) {
    commands.runQuickAction('search');
    return;
  }
  // A finger rarely meets a narrow corridor.
  const missed = source === 'touch-primary' ? cellPicker.findFloorNear(ground) : null;
  if (missed && !terrainMemory.isHarmful(missed)) sender.sendMouseInput(missed.x, missed.y, 0);
  else commands.runTowards(ground, DIRECTION_THRESHOLD);
}

/** A finger that travels picks where the cursor is, since it hides the cell that it touches. */
export function pickPosition({ positionInput }: ClickParts, { source, cell, ground, isDouble }: Click): void {
  const picksCursor = source === 'touch-primary' && positionInput.positionInputOrigin === 'travel';
  const pointed = cell ?? (ground && { x: Math.round(ground.x), y: Math.round(ground.y) });
  const target = picksCursor ? positionInput.cursorCell : pointed;
  if (target && isOnMap(target.x, target.y)) positionInput.handlePositionPointerSelection(target, isDouble);
}

/** For a click that came before the question. */
function answerDirection({ core, directionQuestion }: ClickParts, { cell }: Click): void {
  const { x, y } = core.playerPos;
  const button = cell && getDirectionPromptOverlayButtonFromTileDelta({ dx: cell.x - x, dy: cell.y - y });
  if (!button) return;
  directionQuestion.pressDirectionPromptOverlayButton(button);
  directionQuestion.releaseDirectionPromptOverlayButton(button);
}
