/*
 * Sends clicks to the real games and checks where the hero ends up and what he is told. A new game
 * starts before each test and is kept in one variable that all helpers use, so none of them works
 * before that hook has run. The helpers use the debug commands of the games to wish for things, to
 * teleport and to map the level; with them a test builds its situation, clicks, and compares the
 * place of the hero. The clock is set before the start, since chance depends on it.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { hasRealGame } from '../../../../games/game-files';
import { isDoorGlyph, setActiveGlyphCatalog } from '../../../glyphs/glyph-registry';
import { GLYPH_FLAG_BITS } from '../../../glyphs/terminal-colors';
import { LastingDatabases } from '../files/database-fixture';
import { PlayedGame, RealGameSession } from './played-game-fixture';

// Where clicks lead the hero in NetHack and SLASH'EM themselves.

const GAMES = ['3.6.7', 'slashem'] as const;
const HERO = { name: 'wizard', role: 'Valkyrie', race: 'human', gender: 'female', align: 'neutral' };
/**
 * Debug mode opens the commands behind Ctrl. Without autopickup things stay where they are laid,
 * without the number pad letters keep their commands, and no pet stands in the way.
 */
const INIT_OPTIONS = ['playmode:debug', '!autopickup', 'number_pad:0', 'pettype:none', '!legacy'];
/**
 * Nine offsets, column by column from the left, with the hero's own cell (0, 0) among them:
 * whoever wants just neighbours has to leave it out.
 */
const AROUND = [-1, 0, 1].flatMap((dx) => [-1, 0, 1].map((dy) => ({ dx, dy })));
/** So soon after a journey a click is taken for a part of it, in milliseconds. */
const JOURNEY_MS = 100;
/**
 * A way that never arrives then fails a test and doesn't loop for good.
 */
const MOST_CLICKS = 12;

let game: PlayedGame;
/**
 * A copy, so that a place noted before a step stays as it was when the hero moves on.
 */
const findHero = () => ({ ...game.session.callbacks.playerPosition });
const findCell = (x: number, y: number) => game.session.mapCells.tileAt(x, y);
const isFloor = (x: number, y: number) => findCell(x, y)?.char === '.';
/**
 * Wishing for a thing puts it into the pack; a pool or a trap is made where the hero stands.
 */
const wish = (thing: string) => game.send('__CTRL__:w', `__TEXT_INPUT__:${thing}`);

/** Returns its letter. */
async function gain(thing: string): Promise<string> {
  game.takeEvents();
  await wish(thing);
  const texts = game.takeEvents().flatMap((event) => ('text' in event ? [event.text] : []));
  // The last text is the line of the pack, which starts with the letter.
  return texts.at(-1)?.charAt(0) ?? '';
}

async function click({ x, y }: { x: number; y: number }): Promise<string> {
  vi.advanceTimersByTime(JOURNEY_MS);
  game.takeEvents();
  await game.click(x, y);
  // Taken before the prompts are left, so the answer holds what the click brought and nothing that
  // Escape adds.
  const texts = game.takeEvents().flatMap((event) => ('text' in event ? [event.text] : []));
  while (game.waitsFor !== 'command') await game.send('Escape');
  return texts.join(' ');
}

async function teleport({ x, y }: { x: number; y: number }): Promise<void> {
  await game.send('__CTRL__:t');
  // The game may ask other things first; n declines them until it wants a position. The hero need
  // not land there, so callers compare his place where it matters.
  while (game.waitsFor !== 'position') await game.send('n');
  await game.click(x, y);
}

/** Away from the stairs, on which nothing can be put. */
async function stepAside(): Promise<void> {
  const { x, y } = findHero();
  // Takes the first neighbour shown as floor. If there is none, the click falls on his own cell.
  const step = AROUND.find(({ dx, dy }) => (dx || dy) && isFloor(x + dx, y + dy));
  await click({ x: x + (step?.dx ?? 0), y: y + (step?.dy ?? 0) });
}

/** In the corner of a room. Returns a cell of the room behind the things. */
async function surroundHero(thing: string): Promise<{ x: number; y: number }> {
  await game.send('__CTRL__:f');
  const cells = [...game.session.mapCells.gameMap.values()];
  const listAround = ({ x, y }: { x: number; y: number }, chars: string) =>
    AROUND.map(({ dx, dy }) => ({ x: x + dx, y: y + dy })).filter((cell) =>
      chars.includes(findCell(cell.x, cell.y)?.char ?? '?'),
    );
  // Of the nine cells around a corner, itself included, four are floor and five are wall.
  const corner = cells.find(
    (cell) => cell.char === '.' && listAround(cell, '.').length === 4 && listAround(cell, '|-').length === 5,
  );
  const { x = 0, y = 0 } = corner ?? {};
  // Two columns away in the same row, so that one of the things lies between.
  const beyond = cells.find((cell) => cell.char === '.' && cell.y === y && Math.abs(cell.x - x) === 2);
  // A wish works where the hero stands, so he goes to each of the three free neighbours first.
  for (const cell of listAround({ x, y }, '.')) {
    if (cell.x === x && cell.y === y) continue;
    await teleport(cell);
    await wish(thing);
  }
  await teleport({ x, y });
  // Maps the level again, now with the things in place. The check then makes sure that he really
  // got back to the corner.
  await game.send('__CTRL__:f');
  expect(findHero()).toEqual({ x, y });
  return { x: beyond?.x ?? 0, y };
}

describe.skipIf(!GAMES.every(hasRealGame)).each(GAMES)('a click in the real %s', (runtimeVersion) => {
  beforeEach(async () => {
    new LastingDatabases();
    vi.spyOn(console, 'log').mockImplementation(() => {});
    // The games' chance begins with the clock.
    vi.useFakeTimers({ now: 1_700_000_100_000, toFake: ['Date'] });
    // Glyph numbers differ between the games, and isDoorGlyph goes by the active catalog.
    await setActiveGlyphCatalog(runtimeVersion);
    const characterCreation = { mode: 'create', ...HERO } as const;
    game = await PlayedGame.start(
      { runtimeVersion, characterCreation, initOptions: INIT_OPTIONS },
      RealGameSession,
    );
  });
  afterEach(() => {
    vi.useRealTimers();
  });

  it('drowns nobody', async () => {
    await stepAside();
    await wish('pool');
    // The pool was made under him, so his own place is the one to click later.
    const pool = findHero();
    await stepAside();
    const shore = findHero();
    expect(shore).not.toEqual(pool);
    expect(await click(pool)).toMatch(/^You would sink into [^.]*\.$/);
    expect(findHero()).toEqual(shore);
  });

  it('leads from far away beside a trap, also where a thing hides it', async () => {
    await stepAside();
    await wish('squeaky board');
    const trap = findHero();
    await game.send('__CTRL__:f', 'd');
    const things = game.takeEventsOf('question').at(-1)?.lines ?? [];
    // The dagger now lies on the trap, so the cell shows the dagger while its flag still has to
    // tell of the trap.
    await game.send(things.find(({ text }) => text.includes('dagger'))?.accelerator ?? '');
    await stepAside();
    expect((findCell(trap.x, trap.y)?.glyphFlags ?? 0) & GLYPH_FLAG_BITS.trapped).not.toBe(0);
    for (let steps = 0; steps < 3; steps++) await stepAside();
    // A copy, as the clicks change the map during the loop.
    for (const cell of [...game.session.mapCells.gameMap.values()]) {
      // Counts steps with diagonals: 3 across and 1 up is a distance of 3.
      const distance = Math.max(Math.abs(cell.x - trap.x), Math.abs(cell.y - trap.y));
      if (distance !== 3 || cell.char !== '.') continue;
      await click(cell);
      // He may have been stopped on the way; then the click on the trap would not start from here.
      if (findHero().x !== cell.x || findHero().y !== cell.y) continue;
      await click(trap);
      expect(findHero()).not.toEqual(trap);
    }
  });

  it('says why the hero stays where he is', async () => {
    const cells = [...game.session.mapCells.gameMap.values()];
    const isWallAbove = (x: number, y: number) =>
      [x - 1, x, x + 1].every((each) => findCell(each, y - 1)?.char === '-');
    const place = cells.find(({ char, x, y }) => char === '.' && isWallAbove(x, y));
    const besideWall = { x: place?.x ?? 0, y: place?.y ?? 0 };
    await teleport(besideWall);
    expect(findHero()).toEqual(besideWall);
    // Two rows up lies behind the wall.
    expect(await click({ ...besideWall, y: besideWall.y - 2 })).toBe('You find no way there.');

    await game.send('__CTRL__:g', '__TEXT_INPUT__:brown mold');
    const { x, y } = findHero();
    const mold = AROUND.find(({ dx, dy }) => findCell(x + dx, y + dy)?.monsterId);
    // Twice the offset is the cell straight behind the mold, which never moves: with the mold at
    // (1, 0) the click goes to (2, 0).
    expect(await click({ x: x + 2 * (mold?.dx ?? 0), y: y + 2 * (mold?.dy ?? 0) })).toBe(
      'The brown mold is in your way.',
    );
    expect(findHero()).toEqual({ x, y });
  });

  it.each([
    ['squeaky board', 'You find no safe way there.'],
    ['boulder', 'A boulder is in your way.'],
  ])('says so where every way leads over a %s', async (thing, answer) => {
    const beyond = await surroundHero(thing);
    const hero = findHero();
    expect(await click(beyond)).toBe(answer);
    expect(findHero()).toEqual(hero);
  });

  it('blames nobody else for a confused step', async () => {
    const beyond = await surroundHero('boulder');
    // The wish is over before q is sent, since the arguments are awaited first.
    await game.send('q', await gain('potion of confusion'));
    expect(await click(beyond)).toBe('You cannot walk straight.');
  });

  it('kicks in no door in a town', async () => {
    // The question mark brings up a menu of the levels, from which the town is picked by its text.
    await game.send('__CTRL__:v', '__TEXT_INPUT__:?');
    const levels = game.takeEventsOf('question').at(-1)?.lines ?? [];
    await game.send(levels.find(({ text }) => text.includes('minetn'))?.accelerator ?? '');
    await game.send('__CTRL__:f');
    const doors = [...game.session.mapCells.gameMap.values()].filter(({ glyph }) => isDoorGlyph(glyph));
    const answers: string[] = [];
    const locked: { x: number; y: number }[][] = [];
    // Doors aren't entered diagonally, so he needs a place in line with them: exactly one of dx
    // and dy may be zero, which holds for (0, 1) but not for (1, 1).
    for (const door of doors) {
      // Dark floor isn't mapped.
      const step = AROUND.find(
        ({ dx, dy }) => !dx !== !dy && !'|-+'.includes(findCell(door.x + dx, door.y + dy)?.char || '.'),
      );
      if (!step) continue;
      const place = { x: door.x + step.dx, y: door.y + step.dy };
      await teleport(place);
      const answer = await click(door);
      answers.push(answer);
      if (answer.includes('The door is locked')) locked.push([door, place]);
    }
    // Without a locked door the next check would prove nothing.
    expect(locked).not.toEqual([]);
    expect(answers.join(' ')).not.toMatch(/kick the door|WHAMM/);

    const [[door, place]] = locked;
    // The ring goes on first, since it is what lets him choose the shape when he drinks.
    await game.send('P', await gain('blessed ring of polymorph control'), 'r');
    await game.send('q', await gain('potion of polymorph'), '__TEXT_INPUT__:xorn');
    await teleport(place);
    await click(door);
    expect(findHero(), 'who passes walls needs no key').toMatchObject({ x: door.x, y: door.y });
  });

  it('leads into every door, from wherever the hero stands', async () => {
    await game.send('__CTRL__:f');
    const doors = [...game.session.mapCells.gameMap.values()].filter(({ glyph }) => isDoorGlyph(glyph));
    const ways = doors.flatMap((door) =>
      AROUND.map(({ dx, dy }) => ({
        door,
        x: door.x + dx,
        y: door.y + dy,
        isDiagonal: dx !== 0 && dy !== 0,
      })),
    );
    let roundAbout = 0;
    for (const { door, x, y, isDiagonal } of ways.filter((way) => isFloor(way.x, way.y))) {
      await teleport({ x, y });
      const isAt = (cell: { x: number; y: number }) => findHero().x === cell.x && findHero().y === cell.y;
      // Where a monster bars the way, he has to fight first.
      const isBarred = () => AROUND.some(({ dx, dy }) => findCell(door.x + dx, door.y + dy)?.monsterId);
      // Leaves out places where the teleport led elsewhere.
      if (!isAt({ x, y }) || isBarred()) continue;
      // One click may just open the door or lead a part of the way.
      for (let clicks = 0; clicks < MOST_CLICKS && !isAt(door); clicks++) await click(door);
      // A monster may have come up during the clicks.
      if (isBarred()) continue;
      expect(isAt(door), `from ${x},${y} to ${door.x},${door.y}`).toBe(true);
      if (isDiagonal) roundAbout += 1;
    }
    // At least one way must have begun diagonally to its door, where he has to walk around to get
    // in.
    expect(roundAbout).toBeGreaterThan(0);
  });
});
