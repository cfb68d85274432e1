// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { startGame } from '../played/played-view-fixture';

/**
 * With Ctrl, Alt and Shift held, this chord opens and closes the panel; a test can add to it
 * through `toggle`.
 */
const SHORTCUT = { code: 'KeyF', ctrlKey: true, altKey: true, shiftKey: true };

/**
 * Starts a game and lets three seconds pass after the hero's arrival, then discards what the game
 * has heard, so that each test counts only its own frames and inputs.
 */
async function startAtRest() {
  const played = await startGame();
  const { game, player, view } = played;
  game.heroArrivesAt(10, 5);
  await view.passTime(3000);
  game.takeHeard();
  // Counts the frames of one further second by the difference of two readings, as `frameCount`
  // goes on growing from the start of the game.
  const countFrames = async () => {
    const { frameCount } = view.remains;
    await view.passTime(1000);
    return view.remains.frameCount - frameCount;
  };
  const findPanel = () => document.querySelector('.vrl-fps-debug-display');
  const findField = () => findPanel()?.querySelector('input') as HTMLInputElement;
  // The `input` event sets the limit and `blur` writes the limit in force back into the field, so
  // the returned text is the number after rounding and clamping.
  const type = (text: string) => {
    const field = findField();
    field.value = text;
    field.dispatchEvent(new Event('input'));
    field.dispatchEvent(new Event('blur'));
    return field.value;
  };
  const toggle = (more: KeyboardEventInit = {}) => player.presses('F', { ...SHORTCUT, ...more });
  return { ...played, countFrames, findPanel, findField, type, toggle };
}

test('while the panel is shown, frames are drawn all the time and measured', async () => {
  const { game, player, countFrames, findPanel, toggle } = await startAtRest();
  toggle({ metaKey: true });
  expect([findPanel(), game.takeHeard().length], 'an input for the game').toEqual([null, 1]);
  expect(toggle()).toBe(false);
  toggle({ repeat: true });
  expect(findPanel()?.textContent).toContain('FPS: -- | FT: -- ms | RT: -- ms');
  // Nothing moves here: each frame asks for the next one only because the panel is visible.
  expect(await countFrames()).toBeGreaterThan(50);
  // Frames come 16 ms apart, so 1000 / 16 = 62.5 is shown as 63. The lookahead makes sure that no
  // limit is shown after the render time.
  expect(findPanel()?.textContent).toMatch(/^FPS: 6\d \| FT: 16\.00 ms \| RT: 0\.00 ms(?! \|)/);
  toggle();
  expect([findPanel(), game.takeHeard()]).toEqual([null, []]);
  // A frame requested before the panel closed may still be drawn, so this second is left out and
  // the next has to be empty.
  await countFrames();
  expect(await countFrames()).toBe(0);
  toggle();
  player.leaves();
  expect(findPanel()).toBeNull();
});

test('the number of frames can be limited, with or without the panel', async () => {
  const { game, player, countFrames, findPanel, findField, type, toggle } = await startAtRest();
  toggle();
  expect(['0', '500', '59.5', '10'].map(type)).toEqual(['1', '240', '60', '10']);
  const frames = await countFrames();
  // At a limit of 10 a frame has to come at least 99.75 ms after the last; in steps of 16 ms that
  // makes 112 ms, or about nine frames a second.
  expect([frames > 5, frames <= 10]).toEqual([true, true]);
  expect(findPanel()?.textContent).toContain(' | OVR: 10');
  findField().dispatchEvent(new KeyboardEvent('keydown', { key: '1', bubbles: true }));
  expect(game.takeHeard()).toEqual([]);

  toggle();
  // With the panel closed, only something that moves asks for frames, so a step of the hero puts
  // the limit to the test.
  game.heroStepsTo(11, 5);
  expect(await countFrames()).toBeLessThanOrEqual(10);
  toggle();
  expect([findField().value, type('')]).toEqual(['10', '']);
  expect(await countFrames()).toBeGreaterThan(50);
  player.leaves();
});
