/*
 * Checks which actions a cell offers, from the facts the map shows, the hint taken from the game's
 * words, and those words themselves. The last two tables cover the step before: turning message
 * lines into a hint and gathering them.
 */
import { expect, test } from 'vitest';
import { inferHintFromGlanceText, mergeGlanceLine } from '../commands/glance-text';
import { getFpsCrosshairActionsForTile, type TileContextHint, type TileFacts } from './tile-actions';

const FLOOR: TileFacts = {
  isOwnCell: false,
  isMonster: false,
  isLoot: false,
  isWall: false,
  materialKind: 'floor',
};
const OWN_FLOOR = { ...FLOOR, isOwnCell: true };

// Order counts as well as content, and a repeated action keeps its first place. Beside a door,
// Kick comes first because the cell is not the hero's own; on the door it follows Close.
test.each<[Partial<TileFacts>, TileContextHint | null, string]>([
  [{ isMonster: true }, null, 'Kick Throw Fire Search Cast Info'],
  [{ isMonster: true, materialKind: 'stairs_up' }, null, 'Ascend (<) Kick Throw Fire Search Cast Info'],
  [{ materialKind: 'door', isWall: true }, null, 'Kick Throw Fire Open Close Search Info'],
  [{ materialKind: 'fountain' }, null, 'Kick Throw Fire Quaff Search Pick Up Info'],
  [{}, null, 'Kick Throw Fire Search Info'],
  [{}, 'door', 'Kick Throw Fire Open Close Search Info'],
  [{}, 'loot', 'Kick Throw Fire Info'],
  [OWN_FLOOR, null, 'Search Pick Up Loot Cast Info'],
  [{ ...OWN_FLOOR, materialKind: 'stairs_down' }, null, 'Descend (>) Search Pick Up Cast Info'],
  [{ ...OWN_FLOOR, materialKind: 'door' }, null, 'Open Close Kick Search Cast Info'],
  [OWN_FLOOR, 'loot', 'Pick Up Loot Eat Cast Info'],
])('what can be done at %j, which the game calls %s', (facts, hint, labels) => {
  // The text is empty, so whatever differs between rows comes from the facts and the hint alone.
  const actions = getFpsCrosshairActionsForTile({ ...FLOOR, ...facts }, hint, '', false);
  expect(actions.map(({ label }) => label).join(' ')).toBe(labels);
});

test('SLASH EM has techniques, and no way to tip a box', () => {
  // The box in the text brings force and apply to the front; the floor then adds search, pickup
  // and loot.
  const actions = getFpsCrosshairActionsForTile(OWN_FLOOR, null, 'You see here a large box.', true);
  expect(actions.map(({ id }) => id)).toEqual([
    'force',
    'apply',
    'search',
    'pickup',
    'loot',
    'cast',
    'technique',
    'info',
  ]);
});

test.each<[string[], TileContextHint]>([
  [['There is a staircase up here.'], 'stairs_up'],
  [['a ladder', 'you look up'], 'unknown'],
  [['+ open door'], 'door'],
  [['f tame kitten'], 'monster'],
  [['You see here a gold piece.'], 'loot'],
  [['doorway'], 'unknown'],
])('the game says %j', (lines, hint) => {
  expect(inferHintFromGlanceText(lines)).toBe(hint);
});

test('the newest lines are kept, each of them once', () => {
  // Twelve letters leave the last eight, and the final 'L' changes nothing because 'l' is already
  // there.
  const lines = [...'abcdefghijkl', 'L'].reduce(mergeGlanceLine, [] as readonly string[]);
  expect(lines).toEqual([...'efghijkl']);
});
