/*
 * Drives a real marker through the fixture's position input and reads from the scene whether it is
 * visible and on which cell.
 */
import { type Group, Scene } from 'three';
import { expect, test } from 'vitest';
import { FixtureInput } from '../input-fixture';
import { CursorMarker } from './cursor-marker';

test('the marker stands on the cursor’s cell while the game waits for a place, and only then', () => {
  const { view } = new FixtureInput();
  const scene = new Scene();
  const frameClock = { requestFrame: () => {} };
  const tileRenderer = { tileMap: new Map() };
  const marker = new CursorMarker({ stage: { scene }, tileRenderer, frameClock } as never);
  // Has to come before the first call to the position input, which reaches the marker through the
  // view.
  Object.assign(view, { cursorMarker: marker });
  const { positionInput } = view;
  const getShownCell = () => {
    const [group] = scene.children as Group[];
    // The scene's y axis points up and the map's down, so cell (3, 4) lies at y = -4 and is
    // negated back.
    return group?.visible ? [group.position.x, -group.position.y] : null;
  };

  positionInput.setPositionCursorPosition(3, 4);
  expect(getShownCell(), 'nobody asks yet').toBeNull();
  positionInput.setPositionInputMode(true, 'travel');
  expect(getShownCell(), 'where the game has put it').toEqual([3, 4]);
  positionInput.setPositionCursorPosition(5, 6);
  // A place that is not a number is ignored, and the marker stays where it was.
  positionInput.setPositionCursorPosition(Number.NaN, 6);
  expect(getShownCell()).toEqual([5, 6]);
  positionInput.cancelPositionInputMode();
  expect(getShownCell()).toBeNull();

  positionInput.setPositionInputMode(true, 'direct');
  expect(getShownCell(), 'on the hero until the game says otherwise').toEqual([10, 5]);
  positionInput.clearLevel();
  expect(getShownCell()).toBeNull();

  marker.dispose();
  expect(scene.children).toEqual([]);
});
