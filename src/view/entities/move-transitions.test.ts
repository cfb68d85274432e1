// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { item, monster, SYMBOL, startGame, symbol } from '../played/played-view-fixture';

const BOULDER = 447;
const STAIRS = 23;
const floor = () => ({ ...symbol(SYMBOL.floor), monsterId: null });
/**
 * The id stays the same from cell to cell; that is how the tracker knows a move from a second
 * newt.
 */
const newt = () => ({ ...monster(4), monsterId: 7 });

/** The hero at (10, 5), a newt two cells from him, and all else floor. */
async function enterRoom(clientOptions = {}) {
  const played = await startGame({ clientOptions });
  const { game, view } = played;
  game.heroArrivesAt(10, 5);
  for (let x = 8; x < 24; x += 1) game.showCell(x, 5, floor());
  // The loop has put floor on the hero's own cell as well, so he has to be shown there again.
  game.heroStepsTo(10, 5);
  game.showCell(12, 5, newt());
  view.passFrames(60);
  return played;
}

type Played = Awaited<ReturnType<typeof enterRoom>>;

function moveNewt({ game }: Played, from: number, to: number): void {
  // With the old cell cleared first, the move is still noticed, because the tracker keeps the
  // newt's last cell by id until the burst is drawn.
  game.showCell(from, 5, floor());
  game.showCell(to, 5, newt());
}

/** How many things are to be seen between the middles of two neighbouring cells. */
const countBetween = ({ view }: Played, x: number) => view.thingsAt(x + 0.5, 5).length;

test.each([
  ['from above', {}],
  ['among characters', { tilesetMode: 'ascii' }],
  ['in first person', { fpsMode: true }],
  ['in first person, upright', { fpsMode: true, fpsFlattenEntityBillboards: false }],
])('a monster glides to its new cell with its shadow, %s', async (_, options) => {
  const played = await enterRoom(options);
  const { view } = played;
  const looks = view.thingsAt(12, 5).sort();
  // The picture and its shadow.
  expect(looks).toHaveLength(2);
  moveNewt(played, 12, 13);
  view.passFrames(2);
  // The glide eases out, so the middle is reached early: after a fifth of the time the picture has
  // gone 1 - 0.8 ** 3, about 0.49 of the way.
  expect(view.thingsAt(12.5, 5).sort()).toEqual(looks);
  view.passFrames(6);
  expect([view.thingsAt(12, 5), view.thingsAt(13, 5).sort()]).toEqual([[], looks]);
});

test('without animated movement everybody is at once where the game has him', async () => {
  const played = await enterRoom({ animatedMovement: false });
  const { game, view } = played;
  moveNewt(played, 12, 13);
  game.heroStepsTo(11, 5);
  view.passFrames();
  expect([10, 11, 12, 13].map((x) => view.thingsAt(x, 5).length)).toEqual([0, 2, 0, 2]);
});

test('the hero glides, and stands on his new cell once', async () => {
  const played = await enterRoom();
  const { game, view } = played;
  game.heroStepsTo(11, 5);
  view.passFrames(2);
  expect(countBetween(played, 10)).toBe(2);
  // The new cell's update is held back until the picture arrives. Drawn at once, it would put a
  // second hero on 11 and raise the sum above 2.
  expect(view.thingsAt(10, 5).length + view.thingsAt(11, 5).length).toBe(2);
  view.passFrames(6);
  expect([view.thingsAt(10, 5).length, view.thingsAt(11, 5).length]).toEqual([0, 2]);
});

test('between the report of a step and the new cells nobody is seen twice', async () => {
  const { game, view } = await enterRoom();
  // Only the position is told here and no cell is shown, so the step has to start and end properly
  // on this report alone.
  game.tells({ type: 'player_position', x: 11, y: 5 });
  view.passFrames();
  expect([view.thingsAt(10, 5).length, view.thingsAt(11, 5).length]).toEqual([2, 0]);
  view.passFrames(2);
  expect([view.thingsAt(10, 5).length, view.thingsAt(11, 5).length]).toEqual([0, 2]);
});

test('hero and pet pass each other side by side', async () => {
  const played = await enterRoom();
  const { game, view } = played;
  moveNewt(played, 12, 11);
  view.passFrames(20);
  game.tells({ type: 'player_position', x: 11, y: 5 });
  game.showCell(10, 5, newt());
  // Id 0 maps to the hero's own transition, so this cell joins a glide begun by the report of his
  // position instead of starting another.
  game.showCell(11, 5, { ...monster(327), char: '@', monsterId: 0 });
  view.passFrames(2);
  // Two pictures with their shadows. The newt swerves by 0.06 at most and the hero goes straight,
  // so both still count as between the cells.
  expect(countBetween(played, 10)).toBe(4);
  view.passFrames(6);
  const [pet, hero] = [view.thingsAt(10, 5), view.thingsAt(11, 5)];
  expect([pet.length, hero.length]).toEqual([2, 2]);
  // The counts would also fit the same creature on both cells, so the looks are compared too.
  expect(pet).not.toEqual(hero);
});

test('who runs or is moved quickly is not seen far behind', async () => {
  const { game, view } = await enterRoom();
  game.showCell(12, 5, floor());
  // No frame passes between the steps, so the cells pile up. At most four stay queued after the
  // current one: adding 16 to 12, 13, 14 and 15 drops 12, and in the end 19 to 22 are left after
  // 11.
  for (let x = 11; x <= 22; x += 1) game.heroStepsTo(x, 5);
  view.passFrames(12);
  const seen = Array.from({ length: 14 }, (_, index) => view.thingsAt(10 + index, 5).length);
  // Index 12 is cell 22, the last step; anything elsewhere would be a picture that trails or was
  // left behind.
  expect(seen).toEqual([0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 2, 0]);
});

// Seven cells are more than the queue holds, so running on also covers cells that are skipped: 18
// drops 14 and 19 drops 15. Their held updates must be applied all the same.
test.each([
  ['runs on', {}, [13, 14, 15, 16, 17, 18, 19]],
  ['turns back', {}, [13, 14, 15, 13]],
  ['is moved at once', { animatedMovement: false }, [13, 14, 15]],
])(
  'who %s over stairs with things on them stays on none of them, and hides none',
  async (_, options, way) => {
    const played = await enterRoom(options);
    const { game, view } = played;
    const cells = [13, 14, 15, 16, 17, 18, 19];
    const thing = { ...item(), monsterId: null };
    for (const x of cells) game.showCell(x, 5, { ...symbol(STAIRS), monsterId: null });
    // The stairs get a frame of their own, so that the items come to cells already known as
    // stairs.
    view.passFrames();
    for (const x of cells) game.showCell(x, 5, thing);
    view.passFrames(60);
    const looks = cells.map((x) => view.thingsAt(x, 5));
    let place = 12;
    for (const x of way) {
      game.showCell(x, 5, newt());
      // The new cell is shown before the old one, the opposite order to `moveNewt`. Cell 12 was
      // bare floor; the others get their item back.
      game.showCell(place, 5, place === 12 ? floor() : thing);
      place = x;
    }
    view.passFrames(60);
    const changed = cells.filter((x, index) => view.thingsAt(x, 5).join() !== looks[index].join());
    // Only the cell where the newt ends may look different: 19 after the run, 13 after turning
    // back, 15 when moved at once.
    expect(changed).toEqual([place]);
  },
);

test('who turns back on the way ends where the game has him', async () => {
  const played = await enterRoom();
  const { view } = played;
  moveNewt(played, 12, 13);
  moveNewt(played, 13, 14);
  // The picture is still heading for 13, so 13 is found at index 0 of the cells ahead and the
  // queued 14 is dropped. Queueing 13 again would send the picture on a detour.
  moveNewt(played, 14, 13);
  view.passFrames(15);
  expect([12, 13, 14].map((x) => view.thingsAt(x, 5).length)).toEqual([0, 2, 0]);
});

test.each([
  ['movement is no longer animated', { animatedMovement: false }],
  ['the player changes to first person', { fpsMode: true }],
])('nobody is lost on the way when %s', async (_, change) => {
  const played = await enterRoom();
  const { view, player } = played;
  moveNewt(played, 12, 13);
  view.passFrames(2);
  // The glide is cut short here. Its held update for 13 has to be applied as the travelling
  // picture goes, or the newt would be on neither cell.
  player.changes(change);
  view.passFrames();
  expect([view.thingsAt(12, 5).length, view.thingsAt(13, 5).length]).toEqual([0, 2]);
});

test('nobody on the way comes along to another level', async () => {
  const played = await enterRoom();
  const { game, view } = played;
  const memory = view.gpuMemory;
  moveNewt(played, 12, 13);
  view.passFrames(2);
  // The hero arrives on the very cell that the newt was leaving, so two things on 12 are his
  // alone, and the neighbours must be empty.
  game.heroArrivesAt(12, 5);
  view.passFrames();
  expect([11, 12, 13].map((x) => view.thingsAt(x, 5).length)).toEqual([0, 2, 0]);
  view.passFrames(60);
  expect(view.gpuMemory.length).toBeLessThan(memory.length);
});

test('the eye does not glide to where the hero arrives', async () => {
  const { game, view } = await enterRoom({ fpsMode: true });
  game.clearsMap();
  view.passFrames();
  game.tells({ type: 'player_position', x: 11, y: 5 });
  view.passFrames();
  // One frame after the report the eye is exactly on 11; a glide would still be short of it.
  expect(view.camera.x).toBe(11);
  game.heroStepsTo(12, 5);
  view.passFrames(2);
  // An ordinary step does glide, which shows that the jump above belongs to the arrival.
  expect(view.camera.x).toBeLessThan(12);
});

test('a boulder rolls ahead of the hero', async () => {
  const played = await enterRoom();
  const { game, view } = played;
  const boulder = { ...item(BOULDER), monsterId: null };
  game.showCell(12, 5, floor());
  game.showCell(11, 5, boulder);
  view.passFrames(60);
  const looks = view.thingsAt(11, 5);
  game.tells({ type: 'player_position', x: 11, y: 5 });
  game.showCell(10, 5, floor());
  game.showCell(11, 5, { ...monster(327), char: '@', monsterId: 0 });
  game.showCell(12, 5, boulder);
  const appearance = { ...boulder, char: null, color: null, tileIndex: null, symidx: null };
  // The push is told after the cells, when the hero is already shown on 11 and the boulder on 12.
  // The picture to roll may thus be the one under the hero, and 12 has to show its ground until
  // the boulder arrives.
  game.tells({ type: 'confirmed_boulder_push', fromX: 11, fromY: 5, toX: 12, toY: 5, ...appearance });
  view.passFrames(2);
  // The hero follows closely and may be counted here too, so the boulder only has to be among what
  // is seen.
  expect(view.thingsAt(11.5, 5)).toEqual(expect.arrayContaining(looks));
  // A boulder already lying on 12 beside the rolling one would raise this above one picture and
  // one shadow.
  expect(view.thingsAt(12.2, 5).length, 'one boulder').toBe(2);
  view.passFrames(10);
  expect([10, 11, 12].map((x) => view.thingsAt(x, 5).length)).toEqual([0, 2, 2]);
  expect(view.thingsAt(12, 5)).toEqual(looks);
});
