// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import type { ClientOptions } from '../config/client-options';
import { DEFAULT_TILESET_PATH } from '../config/tileset-table';
import { registerUserTilesets } from '../config/tilesets';
import { holdImages } from './played/page-fixture';
import { item, monster, type SeenView, SYMBOL, startGame, symbol } from './played/played-view-fixture';

const VULTURE = 'vulture:assets/vulture/win/vulture/gamedata';
const DAWNHACK = 'assets/3.6/DawnHack.bmp';

/** A wall, an ant and a hero on an item, for long enough to be at rest. */
async function showRoom(clientOptions: Partial<ClientOptions> = {}) {
  const played = await startGame({ clientOptions });
  const { game, view } = played;
  game.showCell(9, 5, symbol(SYMBOL.wall));
  game.showCell(11, 5, monster(4));
  game.showCell(10, 5, item());
  game.heroStepsTo(10, 5);
  await view.passTime(2000);
  return played;
}

/**
 * Gives the name of the image and the number of its tile, such as "Nevanda.png 851".
 */
const seeWall = (view: SeenView) => view.cellAt(9, 5)?.picture;
const seeAnt = (view: SeenView) => view.thingsAt(11, 5)[0];
const countOnOwnCell = (view: SeenView) => view.thingsAt(10, 5).length;
/** On the floor, right beside the wall. */
const hasSoftShadow = (view: SeenView) => view.cellAt(9.55, 5)?.picture.includes('pixels');
/**
 * The camera has a target only while it looks down from above; in first person it is null.
 */
const isFromAbove = ({ camera }: SeenView) => camera.target !== null;

/** For the tileset in use. All pixels of the ant have the colour 4. */
const ofTileset = <Value>(value: Value) => ({ [DEFAULT_TILESET_PATH]: value });
/**
 * The fake canvas gives each pixel of a tile the tile's number as its colour. Tile 4 becomes red
 * 0, green 0 and blue 4, which is #000004, so leaving out this one colour removes the whole ant.
 */
const ANT_COLOR = { tilesetSolidChromaKeyColorHexByTileset: ofTileset('#000004') };
const removal = (mode: ClientOptions['tilesetBackgroundRemovalMode']) => ({
  tilesetBackgroundRemovalModeByTileset: ofTileset(mode),
});
/**
 * What is seen of the ant once its picture has no opaque pixel left: the fake canvas then forgets
 * the tile drawn on it, and no name of an image remains.
 */
const NOTHING = '#ffffff';

type Options = Partial<ClientOptions>;
// A row holds the settings at the start, the change, what to look at, and its value before and
// after. Each row starts a game of its own. What is looked at is what arrives in the view, not the
// option itself: a gamma of 2.25 is expected as 1.5. The rows for contrast and gamma start with
// another tone setting so that there are tones to read before the change; in the row for
// brightness they are still undefined.
test.each<[string, Options, Options, (view: SeenView) => unknown, before: unknown, after: unknown]>([
  ['first person', {}, { fpsMode: true }, isFromAbove, true, false],
  ['the view from above', { fpsMode: true }, { fpsMode: false }, isFromAbove, false, true],
  ['the terminal', { fpsMode: true }, { tilesetMode: 'terminal' }, isFromAbove, false, true],
  [
    'first person after the terminal',
    { tilesetMode: 'terminal', fpsMode: true },
    { tilesetMode: 'tiles' },
    isFromAbove,
    true,
    false,
  ],
  ['a wide view', { fpsMode: true }, { fpsFov: 90 }, ({ camera }) => camera.fieldOfView, 62, 90],
  ['even light', {}, { lightingEnabled: false }, ({ light }) => light.darkness, 0.68, 0],
  ['no soft shadows', {}, { blockAmbientOcclusion: false }, hasSoftShadow, true, false],
  [
    'soft shadows',
    { blockAmbientOcclusion: false },
    { blockAmbientOcclusion: true },
    hasSoftShadow,
    false,
    true,
  ],
  ['a terminal without shadows', {}, { tilesetMode: 'terminal' }, hasSoftShadow, true, false],
  ['thicker blood', {}, { bloodStrength: 2 }, ({ light }) => light.bloodStrength, 1.5, 2],

  ['a tileset', {}, { tilesetPath: DAWNHACK }, seeWall, 'Nevanda.png 851', 'DawnHack.bmp 851'],
  ['characters', {}, { tilesetMode: 'ascii' }, seeWall, 'Nevanda.png 851', '#4c525c + | #F4F4F4'],
  [
    'the colours of characters',
    { tilesetMode: 'ascii' },
    { asciiColorMode: 'terminal' },
    seeWall,
    '#4c525c + | #F4F4F4',
    '#000000 + | #aaaaaa',
  ],
  ['a colour to leave out', {}, ANT_COLOR, seeAnt, 'Nevanda.png 4', NOTHING],
  [
    'leaving out a colour',
    { ...ANT_COLOR, ...removal('none') },
    removal('solid'),
    seeAnt,
    'Nevanda.png 4',
    NOTHING,
  ],
  [
    'a background to leave out',
    removal('tile'),
    { tilesetBackgroundTileIdByTileset: ofTileset(4) },
    seeAnt,
    'Nevanda.png 4',
    NOTHING,
  ],
  // The hero, his shadow and the item.
  ['only the hero', {}, { showItemsUnderPlayerInOverheadTilesMode: false }, countOnOwnCell, 3, 2],
  ['a standing item', { fpsMode: true }, { fpsFlattenEntityBillboards: false }, countOnOwnCell, 0, 2],

  [
    'smoothed edges',
    {},
    { antialiasing: 'fxaa' },
    ({ picture }) => picture.isSmoothedAfterwards,
    false,
    true,
  ],
  ['brightness', {}, { brightness: 0.1 }, ({ picture }) => picture.tones?.brightness, undefined, 0.1],
  ['contrast', { gamma: 1 }, { contrast: 0.1 }, ({ picture }) => picture.tones?.contrast, 0, 0.1],
  ['gamma', { contrast: 0.1 }, { gamma: 2.25 }, ({ picture }) => picture.tones?.gamma, 1, 1.5],
])('the player sees %s as soon as that is chosen', async (_, options, change, look, before, after) => {
  const { view, player } = await showRoom(options);
  const size = [view.picture.width, view.picture.height];
  // Without this check a row could pass though its change does nothing, because the value was
  // there from the start.
  expect(look(view)).toEqual(before);
  // The change is laid over the settings of the start: the row that leaves the terminal names only
  // the tileset mode and still ends in first person.
  player.changes(change);
  await view.passTime(2000);
  expect(look(view)).toEqual(after);
  expect([view.picture.width, view.picture.height], 'still sharp').toEqual(size);
});

test('isometric art is looked at from its own angle, for as long as it is shown', async () => {
  const { view, player } = await showRoom();
  const { camera } = view;
  player.changes({ tilesetPath: VULTURE });
  await view.passTime(2000);
  // The same spot is looked at from another place: only the position may differ.
  expect(view.camera.target).toEqual(camera.target);
  expect([view.camera.x, view.camera.height]).not.toEqual([camera.x, camera.height]);
  player.changes({ tilesetPath: DAWNHACK });
  await view.passTime(2000);
  expect(view.camera).toEqual(camera);
});

test('nothing is drawn anew without need, and nothing twice', async () => {
  const { view, player } = await showRoom();
  // None of these touches what a cell looks like. The field of view matters only in first person,
  // and this room is seen from above; gamma and smoothing work on the finished picture.
  const changes: Options[] = [
    {},
    { soundEnabled: false },
    { fpsFov: 90 },
    { gamma: 1.5 },
    { antialiasing: 'fxaa' },
  ];
  const { camera } = view;
  for (const change of changes) expect(view.countRedrawn(() => player.changes(change))).toBe(0);
  expect(view.camera).toEqual(camera);
  const asCharacters = view.countRedrawn(() => player.changes({ tilesetMode: 'ascii' }));
  expect(asCharacters).toBeGreaterThan(0);
  player.changes({ tilesetMode: 'tiles' });
  // Three settings that each ask for the same redraw. Were each to redraw by itself, the count
  // would be higher than for the tileset mode alone.
  const inOtherColors = {
    tilesetMode: 'ascii',
    asciiColorMode: 'classic',
    fpsFlattenEntityBillboards: false,
  } as const;
  expect(view.countRedrawn(() => player.changes(inOtherColors))).toBe(asCharacters);
});

test('the new image of an upload takes the place of the old one', async () => {
  const createUrl = vi.spyOn(URL, 'createObjectURL');
  // Registers the same id each time, so the two uploads differ only in the address of their image.
  const upload = (url: string) => {
    createUrl.mockReturnValue(url);
    registerUserTilesets([{ id: 'mine', tileLayoutVersion: '3.6.7', blob: new Blob() }]);
  };
  upload('blob:old');
  const { view, player } = await showRoom({ tilesetPath: 'user:mine' });
  expect(seeWall(view)).toBe('blob:old 851');
  upload('blob:new');
  // No setting differs, not even the path. The loader has to notice by itself that the image
  // behind "user:mine" is another.
  player.changes({});
  await view.passTime(2000);
  expect(seeWall(view)).toBe('blob:new 851');
  registerUserTilesets([]);
});

test('who needs no tileset waits for none', async () => {
  const { view, player } = await showRoom();
  // The returned function is dropped, so the image never arrives and only the change of mode can
  // end the waiting.
  holdImages();
  player.changes({ tilesetPath: DAWNHACK });
  expect(view.interface.loadingVisible).toBe(true);
  player.changes({ tilesetMode: 'ascii' });
  expect(view.interface.loadingVisible).toBe(false);
});

test('settings for a tileset that has not arrived cut nothing out of the one before it', async () => {
  const { view, player } = await showRoom();
  const arrive = holdImages();
  player.changes({
    tilesetPath: DAWNHACK,
    tilesetBackgroundRemovalModeByTileset: { [DAWNHACK]: 'solid' },
    tilesetSolidChromaKeyColorHexByTileset: { [DAWNHACK]: '#000004' },
  });
  await view.passTime(2000);
  // In the fake images tile 4 has the same colour in either tileset. Had the new settings been
  // applied to the old image, the ant would be gone here.
  expect(seeAnt(view)).toBe('Nevanda.png 4');
  arrive();
  await view.passTime(2000);
  expect(seeAnt(view)).toBe(NOTHING);
});

test('whoever wants no numbers and no rumble any more is rid of those under way', async () => {
  const vibrate = vi.fn();
  Object.defineProperty(navigator, 'vibrate', { configurable: true, value: vibrate });
  const { view, player } = await showRoom();
  const { damageNumbers, damageRumble } = player.controls;
  const before = countOnOwnCell(view);
  damageNumbers.spawnPlayerDamageNumberParticle(10, 5, 3);
  damageRumble.queueIncomingDamageRumble(3, 16);
  player.changes({ damageNumbers: false });
  player.changes({ rumbleEnabled: false });
  // Switched on again so that a rumble left in the queue could still start, and would show among
  // the calls.
  player.changes({ rumbleEnabled: true });
  view.passFrames();
  expect(countOnOwnCell(view)).toBe(before);
  await view.passTime(1000);
  // A vibration of 0 stops the device. It is the only call, so the queued rumble never began.
  expect(vibrate.mock.calls, 'what vibrates is stopped').toEqual([[0]]);
});

test('what is still to be heard falls silent with the option, and not with others', async () => {
  const { view, player } = await startGame();
  // Takes away what was noted at the start, so that the next call returns only what the changes
  // cause.
  view.takeSoundPreparations();
  player.changes({ gamma: 1.5 });
  expect(view.takeSoundPreparations()).toEqual([]);
  player.changes({ soundEnabled: false });
  expect(view.takeSoundPreparations()).toContain('setEnabled');
});
