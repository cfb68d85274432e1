// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import type { ClientOptions } from '../../../config/client-options';
import type { RuntimeMenuItem } from '../../../runtime/protocol';
import { monster, type SeenView, startGame } from '../../played/played-view-fixture';

const line = (text: string, tileIndex: number, isCategory = false) =>
  ({ text, tileIndex, isCategory }) as RuntimeMenuItem;

/**
 * The heading mentions a weapon in hand but is a category, and the dagger is not wielded. The
 * search stops at the first match, so the sword's tile 431 is shown and the mace is never reached.
 */
const PACK = [
  line('Weapons (weapon in hand)', 400, true),
  line('a +0 dagger (alternate weapon; not wielded)', 411),
  line('a +1 long sword (weapon in right hand)', 431),
  line('a mace (wielded)', 450),
];
const SWORD = 'Nevanda.png 431';

/** Looking up the map, the hero holds it over the cell before him. */
const seeHand = (view: SeenView) => view.thingsAt(10, 4).find((thing) => / \d+$/.test(thing));

/**
 * The two seconds at the end let the hero's step and the loading of the picture finish, so that
 * tests start with the weapon at rest.
 */
async function enterDungeon(clientOptions: Partial<ClientOptions> = {}, items = PACK) {
  const played = await startGame({ clientOptions: { fpsMode: true, ...clientOptions } });
  played.game.heroStepsTo(10, 5);
  played.game.tells({ type: 'inventory_update', items, window: 4 });
  await played.view.passTime(2000);
  return played;
}

// Another tileset has the same tile index painted anew; the other three changes make
// `resolveTileIndex` return null, which hides the mesh.
test.each<[string, Partial<ClientOptions>, string | undefined]>([
  ['another tileset', { tilesetPath: 'assets/3.6/DawnHack.bmp' }, 'DawnHack.bmp 431'],
  ['no weapon', { fpsHeldWeaponVisible: false }, undefined],
  ['characters', { tilesetMode: 'ascii' }, undefined],
  ['the view from above', { fpsMode: false }, undefined],
])('the hero holds the wielded weapon until the player chooses %s', async (_, change, expected) => {
  const { view, player } = await enterDungeon();
  expect(seeHand(view)).toBe(SWORD);
  player.changes(change);
  await view.passTime(2000);
  expect(seeHand(view)).toBe(expected);
});

test('empty hands show nothing, and a far look puts the weapon away', async () => {
  // These two lines are the heading and the dagger that is not wielded, so no tile is found.
  const { game, view } = await enterDungeon({}, PACK.slice(0, 2));
  expect(seeHand(view)).toBeUndefined();
  game.tells({ type: 'inventory_update', items: PACK, window: 4 });
  view.passFrames();
  expect(seeHand(view)).toBe(SWORD);
  // While a position on the map is being chosen the weapon is hidden, though it is still wielded.
  game.tells({ type: 'position_input_state', active: true, origin: 'getpos' } as never);
  view.passFrames();
  expect(seeHand(view)).toBeUndefined();
});

test('on a new level the hero still holds it, and the GPU holds it once', async () => {
  const { game, view } = await enterDungeon();
  const { gpuMemory } = view;
  game.heroArrivesAt(10, 5);
  await view.passTime(2000);
  expect(seeHand(view)).toBe(SWORD);
  expect(view.gpuMemory).toEqual(gpuMemory);
});

test('it sways with a step, swings, and then nothing is drawn any more', async () => {
  const { view, player } = await enterDungeon();
  const { heldWeapon, heldWeaponAnimations, frameClock } = player.controls;
  // Frames are drawn on demand, so a count of zero means that nothing asks for another one.
  const countFrames = async (ms: number) => {
    const before = view.remains.frameCount;
    await view.passTime(ms);
    return view.remains.frameCount - before;
  };
  const atRest = view.motionAt(10, 4);
  expect(await countFrames(1000)).toBe(0);
  const motions = [
    () => heldWeapon.applyFpsHeldWeaponSwayImpulse({ x: 10, y: 6 }, { x: 10, y: 5 }),
    () => heldWeaponAnimations.playFpsHeldWeaponAnimation(heldWeaponAnimations.fpsHeldWeaponAnimations[0]),
  ];
  for (const move of motions) {
    move();
    // Neither motion requests a frame by itself; once one is drawn, `syncFpsHeldWeaponSprite`
    // returns true until the motion ends.
    frameClock.requestFrame();
    expect(await countFrames(300)).toBeGreaterThan(10);
    expect(view.motionAt(10, 4)).not.toBe(atRest);
    // The sway needs most of this time. A step of one cell sets its target speed to 2.9, which
    // halves every 650 ms once the step is over and falls below 0.15 after about 2.8 s.
    await view.passTime(4000);
    expect(view.motionAt(10, 4)).toBe(atRest);
    expect(await countFrames(1000)).toBe(0);
  }
});

test('it keeps still for players who want less motion', async () => {
  const { view, player } = await enterDungeon();
  // Replaced only after the start, and it matches whatever query is asked. The impulse is then
  // dropped before it reaches the motion.
  vi.spyOn(window, 'matchMedia').mockReturnValue({ matches: true } as MediaQueryList);
  const atRest = view.motionAt(10, 4);
  player.controls.heldWeapon.applyFpsHeldWeaponSwayImpulse({ x: 10, y: 6 }, { x: 10, y: 5 });
  player.controls.frameClock.requestFrame();
  await view.passTime(300);
  expect(view.motionAt(10, 4)).toBe(atRest);
});

test('it swings at whom the player turns against', async () => {
  const { game, player } = await enterDungeon();
  const { heldWeaponAnimations } = player.controls;
  // The monster has to stand north of the hero before the key is pressed: the cell is checked at
  // that moment, not when the message comes.
  game.showCell(10, 4, { ...monster(4), monsterId: 7 });
  player.presses('ArrowUp');
  heldWeaponAnimations.captureFpsHeldWeaponSwipeFromCombatMessage('You hit the newt!');
  expect(heldWeaponAnimations.isPlaying).toBe(true);
});
