import { isDoorGlyph } from '../../src/glyphs/glyph-registry';
import { RUNTIME_INPUT_TOKENS } from '../../src/runtime/protocol';
import type { MapCell } from '../../src/view/view-core';
import type { Random } from '../trial-parts/random';
import type { Page } from './page';
import type { SharedGame } from './shared-game';
import { wish } from './situations';

// What is about the hero: ground that nobody wants to be led onto, other ground that few levels have, and doors.

const DANGERS = [
  'pool',
  'dart trap',
  'squeaky board',
  'rust trap',
  'pit',
  'hole',
  'teleportation trap',
  'sleeping gas trap',
  'web',
];
const FURTHER_GROUNDS = ['sink', 'throne', 'altar', 'grave', 'tree', 'fountain'];
/** They hide what is beneath. */
const COVER = ['2 apples named F', 'newt corpse named F', 'large box named F'];
const MOST_GROUNDS = 8;
const MOST_TRIES = 20;
/** Some are stuck. */
const DOOR_CLICKS = 3;

/** In a debugged game he survives it, but not all that he carries, and finds himself elsewhere. */
export async function pourLava(game: SharedGame, random: Random): Promise<MapCell> {
  await stepAside(game, random, []);
  const cell = game.hero;
  await wish(game, 'lava');
  return cell;
}

/** Leaves them behind on a random way, and gives those that harm. A full pack lets the things fall. */
export async function leaveDangers(game: SharedGame, random: Random, lava: MapCell): Promise<MapCell[]> {
  const dangers = [lava];
  const left: MapCell[] = [lava];
  if (random(3) === 0)
    await game.play({ command: '', goal: { place: lava, cell: lava, reach: 0 }, answers: [] });
  for (let grounds = random(MOST_GROUNDS); grounds > 0; grounds--) {
    const cell = game.hero;
    const isDanger = random(3) > 0;
    const kinds = isDanger ? DANGERS : FURTHER_GROUNDS;
    await wish(game, kinds[random(kinds.length)]);
    if (random(2) === 0) await wish(game, COVER[random(COVER.length)]);
    left.push(cell);
    if (isDanger) dangers.push(cell);
    await stepAside(game, random, left);
  }
  return dangers;
}

/** On a mapped level. He comes to stand beside it, and opens it or goes in. */
export async function goToDoor(page: Page, game: SharedGame, random: Random): Promise<void> {
  const cells = [...game.session.mapCells.gameMap.values()];
  const doors = cells.filter(({ glyph }) => isDoorGlyph(glyph));
  const door = doors[random(doors.length)];
  const places = cells.filter(
    ({ x, y, char }) => char === '.' && door && Math.max(Math.abs(x - door.x), Math.abs(y - door.y)) === 1,
  );
  if (places.length === 0) return;
  const { x, y } = places[random(places.length)];
  await page.act(() => page.view.sender.sendInput(`${RUNTIME_INPUT_TOKENS.ctrlInputPrefix}t`));
  await page.act(() => page.view.sender.sendMouseInput(x, y, 0));
  for (let clicks = DOOR_CLICKS; clicks > 0; clicks--) {
    await game.play({ command: '', goal: { place: door, cell: door, reach: 1 }, answers: [] });
  }
}

async function stepAside(game: SharedGame, random: Random, avoided: readonly MapCell[]): Promise<void> {
  const { hero } = game;
  for (let tries = MOST_TRIES; tries > 0 && isSameCell(game.hero, hero); tries--) {
    const place = { x: hero.x + random(3) - 1, y: hero.y + random(3) - 1 };
    if (avoided.some((cell) => isSameCell(cell, place))) continue;
    await game.play({ command: '', goal: { place, cell: place, reach: 0 }, answers: [] });
  }
}

export function isSameCell(a: MapCell, b: MapCell): boolean {
  return a.x === b.x && a.y === b.y;
}
