// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { getGlyphKindRange } from '../glyphs/glyph-registry';
import { monster, SYMBOL, startGame, symbol } from './played/played-view-fixture';

test('in first person eye, light and lamp glide along, and what stands about turns to the eye', async () => {
  const clientOptions = { fpsMode: true, fpsFlattenEntityBillboards: false };
  const { game, view } = await startGame({ clientOptions });
  game.heroArrivesAt(10, 5);
  game.showCell(12, 7, monster(4));
  // A hundred frames let the arrival and the new monster come to rest, so that later differences
  // come from the step alone.
  view.passFrames(100);
  const before = view.motionAt(12, 7);
  game.heroStepsTo(11, 5);
  // Three frames are too few for the glide to end: the eye must be strictly between the old cell
  // at 10 and the new one at 11.
  view.passFrames(3);
  const { x } = view.camera;
  expect([x > 10, x < 11]).toEqual([true, true]);
  // Both must have the very x of the camera in the same frame, so neither may lag behind while it
  // glides.
  expect(view.light).toMatchObject({ x, lamp: { x } });
  expect(view.motionAt(12, 7)).not.toBe(before);
});

test('cells fade in, and those of a spell pulse', async () => {
  const { game, view } = await startGame();
  game.heroArrivesAt(10, 5);
  game.showCell(11, 5, symbol(SYMBOL.floor));
  game.showCell(12, 5, { glyph: getGlyphKindRange('zap')?.start ?? -1 });
  view.passFrames(3);
  expect(view.cellAt(11, 5)?.opacity).toBeLessThan(1);
  const glow = view.cellAt(12, 5)?.tint;
  view.passFrames(30);
  // After 33 frames the fade of the floor is over and its tint is plain white, while the tint of
  // the spell's cell still changes.
  expect(view.cellAt(11, 5)).toMatchObject({ opacity: 1, tint: '#ffffff' });
  expect(view.cellAt(12, 5)?.tint).not.toBe(glow);
});

test('the marker of a place pulses', async () => {
  const { game, view } = await startGame();
  game.tells({ type: 'position_cursor', x: 14, y: 5 });
  game.tells({ type: 'position_input_state', active: true, origin: 'travel' });
  view.passFrames();
  // Nothing else happens between the two readings, so a difference can come only from the pulse.
  const marker = view.motionAt(14, 5);
  view.passFrames(5);
  expect(view.motionAt(14, 5)).not.toBe(marker);
});

test('the directions to choose from lie around the hero, unless one looks through his eyes', async () => {
  const { game, view, player } = await startGame();
  game.heroArrivesAt(10, 5);
  game.asksDirection();
  await view.passTime(100);
  expect(view.thingsAt(11, 5)).toEqual([expect.stringContaining('arrow.svg')]);
  player.changes({ fpsMode: true });
  await view.passTime(100);
  expect(view.thingsAt(11, 5)).toEqual([]);
});

test('the prompt for a command keeps its place above the hero', async () => {
  const { game, view, player } = await startGame();
  game.heroArrivesAt(10, 5);
  view.passFrames(100);
  player.presses('#');
  const prompt = document.getElementById('meta-command-modal');
  const left = prompt?.style.left;
  game.heroStepsTo(11, 5);
  // Shortly after the step the view hasn't caught up with the hero, so the prompt is shifted. Once
  // the camera rests, it must be back at exactly the same place.
  view.passFrames(2);
  expect(prompt?.style.left).not.toBe(left);
  view.passFrames(200);
  expect(prompt?.style.left).toBe(left);
});
