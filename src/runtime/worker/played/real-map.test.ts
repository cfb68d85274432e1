/*
 * Plays both real games in debug mode and compares what the session tells of the map with what the
 * game has done there. Each test starts its own hero, wishes for the trap, thing or ground that it
 * needs, and then reads either the events or the cells that the session keeps. Taking events also
 * uses them up, so many tests take them once before the step that counts. The clock stands still
 * at one moment, which gives the games the same chance in each run.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { hasRealGame } from '../../../../games/game-files';
import { getStoneGlyph, setActiveGlyphCatalog } from '../../../glyphs/glyph-registry';
import type { RuntimeCharacterCreation, RuntimeEvent } from '../../protocol';
import { LastingDatabases } from '../files/database-fixture';
import { PlayedGame, RealGameSession } from './played-game-fixture';

// What NetHack and SLASH'EM themselves tell of the ground.

const GAMES = ['3.6.7', 'slashem'] as const;
/** The keys of opposite steps, and the second of them. */
const WAYS = [
  ['h', 'l', 1, 0],
  ['j', 'k', 0, -1],
  ['y', 'n', 1, 1],
  ['b', 'u', 1, -1],
] as const;
const HERO = { name: 'wizard', role: 'Valkyrie', race: 'human', gender: 'female', align: 'neutral' };
const INIT_OPTIONS = ['playmode:debug', '!autopickup', 'number_pad:0'];
const KNIGHT = { ...HERO, role: 'Knight', align: 'lawful' };
/** The keys of steps, by their way. */
const STEP_KEYS = ['yku', 'h.l', 'bjn'];

// The databases are made once for each test and not again within it, so a hero who is saved in a
// test can be loaded in the same test.
beforeEach(() => {
  new LastingDatabases();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  // The games' chance begins with the clock.
  vi.useFakeTimers({ now: 1_700_000_100_000, toFake: ['Date'] });
});
afterEach(() => {
  vi.useRealTimers();
});

describe.skipIf(!GAMES.every(hasRealGame)).each(GAMES)('on the map of the real %s', (runtimeVersion) => {
  // Later options follow the common ones. A pet comes along unless the caller forbids it, as start
  // does for the Valkyrie; the Knight needs his pony.
  const startAs = (hero: typeof HERO, ...options: string[]) =>
    PlayedGame.start(
      {
        runtimeVersion,
        characterCreation: { mode: 'create', ...hero },
        initOptions: [...INIT_OPTIONS, ...options],
      },
      RealGameSession,
    );
  const start = (...options: string[]) => startAs(HERO, 'pettype:none', ...options);
  const wish = (thing: string) => ['__CTRL__:w', `__TEXT_INPUT__:${thing}`];
  // Sends the command, then answers its question with the letter of the first line that names the
  // thing. Older questions don't matter, for the last one is read. If no line fits, an empty key
  // is sent.
  const use = async (game: PlayedGame, command: string, thing: string) => {
    await game.send(command);
    const lines = game.takeEventsOf('question').at(-1)?.lines ?? [];
    await game.send(lines.find(({ text }) => text.includes(thing))?.accelerator ?? '');
  };
  // Gives the last glyph drawn for the hero since events were last taken, or undefined if he was
  // not drawn. All other waiting events are gone afterwards.
  const takeHeroCell = (game: PlayedGame) =>
    game
      .takeEvents()
      .flatMap((event) => (event.type === 'map_glyph' ? event : []))
      .findLast(({ monsterId }) => monsterId === 0);

  // Both neighbours on a line must be plain floor, so that the hero can step away and back, and
  // something on his own place can be pushed on. With h and l, the offset 1, 0 belongs to l, and h
  // goes to -1, 0.
  const findWay = (game: PlayedGame) => {
    const { x, y } = game.session.callbacks.playerPosition;
    const isFree = (dx: number, dy: number) => game.session.mapCells.tileAt(x + dx, y + dy)?.char === '.';
    const way = WAYS.find(([, , dx, dy]) => isFree(dx, dy) && isFree(-dx, -dy));
    if (!way) throw new Error('no room for a step');
    return way;
  };

  it('the first picture has the ground under the hero, and comes before the opening story', async () => {
    const game = await start('legacy');
    // The story still waits for a key, so the picture that is read next was drawn before it.
    expect(game.waitsFor).not.toBe('command');
    expect(takeHeroCell(game)).toMatchObject({ char: '@', floorUnderlayChar: '<' });
  });

  it('each picture begins with the name of its level', async () => {
    const game = await start('!legacy');
    const takeLevels = () =>
      game.takeEventsOf('clear_scene').map(({ levelIdentity }) => levelIdentity?.dlevel ?? null);
    expect(takeLevels().at(-1)).toBe(1);
    await game.send('__CTRL__:r');
    // A single entry shows that drawing anew clears the scene exactly once.
    expect(takeLevels()).toEqual([1]);
    await game.send('__CTRL__:v', '__TEXT_INPUT__:3');
    expect(takeLevels().at(-1)).toBe(3);
  });

  it('each trap that catches the hero is told, and none that he gets away from', async () => {
    const game = await start('!legacy');
    // No trap can be on the stairs.
    await game.send(findWay(game)[0], ...wish('rust trap'));
    const told = new Set<string>();
    // Sitting on the trap sets it off again, and chance decides whether he escapes. Thirty tries
    // leave room for both outcomes.
    for (let rest = 0; rest < 30; rest += 1) {
      game.takeEvents();
      await game.runCommand('sit');
      const events = game.takeEvents();
      const text = events.map((event) => ('text' in event ? event.text : '')).join(' ');
      // A text with neither outcome stands for itself as the outcome, so it must come without a
      // sprung trap too.
      const [outcome = text] = /gush of water|You escape/.exec(text) ?? [];
      const sprung = events.filter(({ type }) => type === 'trap_sprung');
      expect(sprung).toEqual(outcome === 'gush of water' ? [{ type: 'trap_sprung', kind: 9 }] : []);
      told.add(outcome);
    }
    // Without this the loop could pass although only one of the two cases had ever come up.
    expect([...told]).toEqual(expect.arrayContaining(['You escape', 'gush of water']));
  });

  it('a hero who is hurt by a step is told to be there first', async () => {
    const game = await start('!legacy');
    const [there, back] = findWay(game);
    // No trap can be on the stairs.
    await game.send(there, ...wish('spiked pit'));
    // A copy, for the hero walks to and fro before the place is compared.
    const trap = { ...game.session.callbacks.playerPosition };
    let events: RuntimeEvent[] = [];
    // He gets away from most traps that he knows.
    const isHurt = () => events.some((event) => 'text' in event && /iron spikes/.test(event.text));
    // Only the step onto the trap is kept in events; what the step back tells is taken and
    // dropped. The loop ends with the first wound, or after 40 rounds.
    for (let step = 0; step < 40 && !isHurt(); step += 1) {
      await game.send(back);
      game.takeEvents();
      await game.send(there);
      events = game.takeEvents();
    }
    const hurtAt = events.findIndex((event) => event.type === 'status_update' && event.fieldName === 'BL_HP');
    // The index is -1 if he was never hurt, and 0 would leave no room for a position before the
    // wound.
    expect(hurtAt, 'he is caught in the end').toBeGreaterThan(0);
    // The last position before the loss of hit points must be that of the trap, or the page would
    // show the wound at the place that he came from.
    const place = events.slice(0, hurtAt).findLast(({ type }) => type === 'player_position');
    expect(place).toEqual({ type: 'player_position', ...trap });
  });

  it('a map that is drawn anew or loaded has the same ground, rock and rooms', async () => {
    // Writes each cell with known ground as a line such as "12,5: 40" and sorts the lines, so that
    // the order in which the cells were drawn doesn't count. The rooms are compared as they are.
    const seeLevel = ({ session: { mapCells } }: PlayedGame) => {
      const cells = [...mapCells.gameMap.values()].filter(({ floorUnderlayGlyph }) => floorUnderlayGlyph);
      const ground = cells.map(({ x, y, floorUnderlayGlyph }) => `${x},${y}: ${floorUnderlayGlyph}`).sort();
      return { ground, rooms: mapCells.rooms };
    };
    const play = (characterCreation: RuntimeCharacterCreation) => {
      const initOptions = [...INIT_OPTIONS, 'pettype:none', '!legacy'];
      const options = { runtimeVersion, characterCreation, initOptions, playsWithoutStorage: undefined };
      return PlayedGame.start(options, RealGameSession);
    };
    const game = await play({ mode: 'create', ...HERO });
    await game.send(...wish('wand of digging'), 'z');
    const lines = game.takeEventsOf('question').at(-1)?.lines ?? [];
    // After the letter of the wand, the first h is the direction to dig in, and the others walk
    // along the new way.
    await game.send(lines.find(({ text }) => text.includes('wand'))?.accelerator ?? '', ...'h'.repeat(30));

    await setActiveGlyphCatalog(runtimeVersion);
    // Counts only cells that both show stone and have stone as their ground, which the hero sees
    // as the walls of his tunnel.
    const rock = [...game.session.mapCells.gameMap.values()].filter(
      ({ glyph, floorUnderlayGlyph }) => glyph === getStoneGlyph() && glyph === floorUnderlayGlyph,
    );
    expect(rock.length, 'beside the way that he has dug').toBeGreaterThan(2);
    const level = seeLevel(game);
    // The later comparisons would say little about a level with hardly any rooms.
    expect(level.rooms.length).toBeGreaterThan(2);
    await game.send('__CTRL__:r');
    expect(seeLevel(game)).toEqual(level);
    await game.send('S', 'y');
    await game.session.writing.write();
    // The level is compared with what was seen before the redraw, so small losses can't add up
    // unseen over the redraw and the load.
    expect(seeLevel(await play({ mode: 'resume', name: HERO.name }))).toEqual(level);
  });

  // The other game shows no explosions there.
  it.runIf(runtimeVersion === '3.6.7')('an explosion opens no holes in the rock', async () => {
    await setActiveGlyphCatalog(runtimeVersion);
    const game = await start('!legacy');
    await game.send(...wish('wand of digging'));
    await use(game, 'z', 'wand');
    await game.send(...'h'.repeat(30));
    // The places of the rock are noted before the fire, as texts like "12,5", since the explosion
    // draws over these cells.
    const rock = [...game.session.mapCells.gameMap.values()].flatMap(({ x, y, floorUnderlayGlyph }) =>
      floorUnderlayGlyph === getStoneGlyph() ? `${x},${y}` : [],
    );
    await game.send(...wish('uncursed scroll of fire'));
    await use(game, 'r', 'scroll');
    const blasts = game
      .takeEventsOf('map_glyph')
      .filter(({ x, y, glyph }) => rock.includes(`${x},${y}`) && glyph !== getStoneGlyph());
    expect(blasts.length).toBeGreaterThan(0);
    // On the places of the rock, each picture of the explosion must still have stone under it. The
    // set shrinks equal glyphs to one, so any other ground would be a second member.
    expect(new Set(blasts.map(({ floorUnderlayGlyph }) => floorUnderlayGlyph))).toEqual(
      new Set([getStoneGlyph()]),
    );
  });

  it('the boulders of Sokoban stand on the floor that its map shows', async () => {
    // The boulder option gives boulders the sign 0, by which they are found on the map below.
    const game = await start('!legacy', 'boulder:0');
    await game.send('__CTRL__:v', '__TEXT_INPUT__:?');
    const levels = game.takeEventsOf('question').at(-1)?.lines ?? [];
    // The line is chosen by its index in the menu and not by a letter, since the list of levels
    // can be longer than the alphabet.
    await game.send(`__MENU_SELECT__:${levels.find(({ text }) => text.includes('soko1'))?.menuIndex}`);
    const boulders = [...game.session.mapCells.gameMap.values()].filter(({ char }) => char === '0');
    expect(boulders.length).toBeGreaterThan(10);
    // A boulder hides its floor, so the ground must come from elsewhere than the sign on the cell;
    // null would mean that it is unknown.
    expect(boulders.filter(({ floorUnderlayGlyph }) => floorUnderlayGlyph === null)).toEqual([]);
  });

  it('traps that a map shows lie on the ground that they are in', async () => {
    const game = await start('!legacy');
    // In debug mode Ctrl+V goes to the level that is typed, and Ctrl+F then maps it with its
    // traps, none of which the hero has stepped on.
    await game.send('__CTRL__:v', '__TEXT_INPUT__:12', '__CTRL__:f');
    const traps = [...game.session.mapCells.gameMap.values()].filter(({ char }) => char === '^');
    expect(traps).not.toEqual([]);
    expect(traps.filter(({ floorUnderlayGlyph }) => floorUnderlayGlyph === null)).toEqual([]);
  });

  it('what the game asks on the way is asked where the hero has come to', async () => {
    const game = await start('!legacy');
    const [away, back] = findWay(game);
    await game.send(away, ...wish('level teleporter'));
    // He stands on the teleporter now. Each round of the loop steps off and on again, so a
    // question about the level must find him back at this very place.
    const place = { ...game.session.callbacks.playerPosition };
    // Now and then he escapes it.
    for (let steps = 0; steps < 20 && game.waitsFor === 'command'; steps += 1) await game.send(back, away);
    expect([game.waitsFor, game.session.callbacks.playerPosition]).toEqual(['text', place]);
  });

  it('a hero who can’t see himself is shown where he is, and nowhere else', async () => {
    const game = await start('!legacy');
    await game.send(...wish('potion of invisibility'));
    await use(game, 'q', 'potion');
    // These steps lead back to the start if nothing is in the way: left, down, up, right, and then
    // the same mirrored.
    for (const key of [...'hjkllkjh']) {
      await game.send(key);
      const { x, y } = game.session.callbacks.playerPosition;
      const shown = [...game.session.mapCells.gameMap.values()].filter(({ char }) => char === '@');
      // The list must have exactly one member, so a hero left behind at his former place fails as
      // well.
      expect(shown).toMatchObject([{ x, y }]);
    }
  });

  it('it tells at once what changes under the hero, and whom he pushes', async () => {
    const game = await start('!legacy');
    game.takeEvents();
    await game.send(...wish('fountain'));
    expect(takeHeroCell(game)).toMatchObject({ floorUnderlayChar: '{' });

    const { x, y } = game.session.callbacks.playerPosition;
    await game.send(...wish('boulder'));
    // The boulder lies on the hero's own place, where his picture hides it, so it is told by an
    // event of its own.
    expect(game.takeEventsOf('under_player_item_glyph')).toMatchObject([{ x, y }]);
    const [away, back, dx, dy] = findWay(game);
    await game.send(away, back);
    // If he stands at 10,5 and the way is h and l, he goes to 9,5 and comes back with l, and the
    // boulder moves from 10,5 to 11,5.
    const push = { fromX: x, fromY: y, toX: x + dx, toY: y + dy };
    expect(game.takeEventsOf('confirmed_boulder_push')).toMatchObject([push]);
  });

  it('it tells when he is in the water', async () => {
    const game = await start('!legacy');
    // With this amulet he can stay under water instead of drowning or crawling out.
    await game.send(...wish('blessed amulet of magical breathing'));
    await use(game, 'P', 'amulet');
    const [away, back] = findWay(game);
    await game.send(...wish('pool'), away, back);
    // One entry is all that may come: the step away from the new pool and back tells a single
    // change.
    expect(game.takeEventsOf('hero_posture')).toMatchObject([{ rider: null, isInWater: true }]);
    await game.send(away);
    expect(game.takeEventsOf('hero_posture')).toMatchObject([{ rider: null, isInWater: false }]);
  });

  it('it tells who sits on the steed that it shows', async () => {
    const game = await startAs(KNIGHT, '!legacy');
    const { x, y } = game.session.callbacks.playerPosition;
    const pony = [...game.session.mapCells.gameMap.values()].find(({ char }) => char === 'u');
    if (!pony) throw new Error('no pony');
    await game.runCommand('ride');
    // The rows go by y and the columns by x, each shifted by one. A pony to the left has the
    // offset -1, 0 and so gives row 1, column 0, which is h. The y accepts the debug mode's offer
    // to force the mount.
    await game.send(STEP_KEYS[pony.y - y + 1][pony.x - x + 1], 'y');
    expect(game.takeEventsOf('hero_posture')).toMatchObject([{ rider: { char: '@' }, isInWater: false }]);
    await game.runCommand('ride');
    expect(game.takeEventsOf('hero_posture')).toMatchObject([{ rider: null }]);
  });

  it('inside of a monster he stands on its flesh', async () => {
    const game = await start('!legacy');
    await game.send('__CTRL__:g', '__TEXT_INPUT__:fog cloud');
    // The inside of a monster is drawn as three rows of three cells, and nothing else of the map
    // is left then.
    const isInside = () => game.session.mapCells.gameMap.size === 9;
    for (let turn = 0; turn < 50 && !isInside(); turn += 1) await game.send('s');
    const flesh = [...game.session.mapCells.gameMap.values()].map(({ glyph }) => glyph);
    // The fallback -1 below matches no glyph, so a hero without known ground fails the test.
    const ground = takeHeroCell(game)?.floorUnderlayGlyph;
    expect([isInside(), flesh.includes(ground ?? -1)]).toEqual([true, true]);
  });

  // The other game has more levels than its menu has letters.
  it.runIf(runtimeVersion === '3.6.7')('on the plane of air he stands in the air that he sees', async () => {
    const game = await start('!legacy');
    await game.send('__CTRL__:v', '__TEXT_INPUT__:?');
    const lines = game.takeEventsOf('question').at(-1)?.lines ?? [];
    const plane = lines.find(({ text }) => text.includes('air:'));
    await game.send(String(plane?.accelerator), ' ');
    expect(takeHeroCell(game)).toMatchObject({ floorUnderlayChar: ' ' });
  });
});
