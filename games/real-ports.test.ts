import { readFileSync } from 'node:fs';
import { afterAll, beforeAll, describe, expect, it, vi } from 'vitest';
import { DIRECTIONS, getDirectionKey } from '../src/config/directions';
import { readNumberPadSetting } from '../src/config/number-pad-mode';
import { gameBridgeGlobals } from '../src/runtime/worker/game/game-bridge';
import { GAME_FILE_NAMES, hasRealGame, PUBLIC_FOLDER } from './game-files';
import type { GameBuild } from './tables/game-build';
import { TextPlayer } from './text-player';

// What the ports of the real games add to them, in debug mode. The clock begins their chance, so it stands still.

const GAMES: GameBuild[] = ['3.6.7', 'slashem'];
const HERO = 'name:wizard,role:Samurai,race:human,gender:male,align:lawful,pettype:none,!legacy,time';

/** As the page numbers them. */
const TEXT_WINDOW = 5;
const HOW_QUIT = 13;
const AWAITED = ['command', 'place', 'direction', 'count'];
/** The page's answer, instead of a key, when it wants a checkpoint. */
const WRITE_CHECKPOINT = -1;

const control = (letter: string): string => String.fromCharCode(letter.charCodeAt(0) & 31);
const make = (monster: string): string => `${control('g')}${monster}\n`;
const goTo = (level: number): string => `${control('v')}${level}\n\x1b`;

beforeAll(() => {
  vi.useFakeTimers({ now: 1_700_000_000_000, toFake: ['Date'] });
});
afterAll(() => {
  vi.useRealTimers();
});

describe.skipIf(!GAMES.every(hasRealGame)).each(GAMES)('the port of %s', (build) => {
  const start = (more: Partial<Parameters<typeof TextPlayer.start>[0]> = {}, options = 'checkpoint') =>
    TextPlayer.start({
      build,
      folder: PUBLIC_FOLDER,
      options: `${HERO},${options}${build === 'slashem' ? '' : ',playmode:debug'}`,
      ...more,
    });

  /** The hero survives whatever meets him on the way. */
  async function walk(player: TextPlayer, keys: string): Promise<void> {
    for (const key of keys) {
      await player.type(key);
      while (player.port.lines.at(-1)?.startsWith('Die?')) await player.type('n');
    }
  }

  it('writes checkpoints that the game never feels, and goes on from any of them', async () => {
    const ways = ['hjkl20syubn', 'HJKL20sYUBN', 'bnyu20slkjh'].map((way) => way.repeat(3));
    const journey = ways.map((way, index) => `${goTo(index * 3 + 2)}${make('newt')}${way}`);
    const travel = async (options: string, rests = false) => {
      const player = await start({}, options);
      const stops = [];
      const files = [];
      for (const part of journey) {
        await walk(player, part);
        if (rests) await player.type([WRITE_CHECKPOINT]);
        const { lines, status } = player.port;
        stops.push({ lines: [...lines], map: player.port.drawMap(), status: new Map(status) });
        files.push(player.copyFiles());
      }
      return { stops, files };
    };
    const { stops, files } = await travel('checkpoint');
    expect((await travel('!checkpoint')).stops).toEqual(stops);

    for (const [index, { status }] of stops.entries()) {
      const { port } = await start({ files: files[index], resumedName: 'wizard' });
      expect(port.status.get('BL_LEVELDESC')).toBe(status.get('BL_LEVELDESC'));
      // One command may take longer than the turns between two checkpoints.
      expect(Number(status.get('BL_TIME')) - Number(port.status.get('BL_TIME'))).toBeLessThan(40);
    }

    // A player who rests.
    const rested = await travel('checkpoint', true);
    expect(rested.stops).toEqual(stops);
    for (const [index, { map, status }] of stops.entries()) {
      const { port } = await start({ files: rested.files[index], resumedName: 'wizard' });
      expect(port.status.get('BL_TIME')).toBe(status.get('BL_TIME'));
      expect(port.drawMap()).toBe(map);
    }
  });

  it('has one of the last turn while it asks whether the hero really attacks', async () => {
    const player = await start();
    const isAsked = () => player.port.lines.at(-1)?.startsWith('Really attack');
    await player.type(`${make('watchman').repeat(4)}sssss`);
    for (const step of 'lhjknyub'.repeat(4)) if (!isAsked()) await player.type(step);
    expect(isAsked()).toBe(true);
    const { port } = await start({ files: player.copyFiles(), resumedName: 'wizard' });
    expect(port.status.get('BL_TIME')).toBe(player.port.status.get('BL_TIME'));
  });

  it('has no checkpoint while the hero is between two levels', async () => {
    let player: TextPlayer | null = null;
    const sizes: number[] = [];
    const onCallback = ({ name }: { name: string }) => {
      if (name === 'shim_clear_nhwindow' && player)
        sizes.push(player.copyFiles().get('/save/0wizard.0')?.length ?? 0);
    };
    player = await start({ onCallback });
    await player.type(goTo(5));
    expect(sizes).toContain(4);
    expect(player.copyFiles().get('/save/0wizard.0')?.length).toBeGreaterThan(10_000);
  });

  it.each([
    ['cut short', (file: Uint8Array) => file.slice(0, 300)],
    ['of another version', (file: Uint8Array) => file.map((byte, index) => (index === 0 ? byte + 1 : byte))],
  ])('begins no new game in place of a saved one that is %s', async (_, damage) => {
    const left = await start();
    await left.type('20sSy');
    const files = left.copyFiles();
    const restored = await start({ files });
    expect(restored.copyFiles().has('/save/0wizard')).toBe(false);

    files.set('/save/0wizard', damage(files.get('/save/0wizard') ?? new Uint8Array()));
    const { ending, port } = await start({ files });
    expect(ending).toEqual({ status: 1 });
    expect(port.lines.join()).not.toContain('welcome');
  });

  it('tells when a place or a direction is awaited, and keeps its cursor apart from the hero', async () => {
    const player = await start({}, '!verbose');
    const readAwaited = () => gameBridgeGlobals.nethackGlobal?.globals?.awaited_input;
    const steps: [keys: string, awaited: string][] = [
      ['s', 'command'],
      [control('t'), 'place'],
      ['l', 'place'],
      ['\x1b', 'command'],
      ['_', 'place'],
      ['.', 'command'],
      ['F', 'direction'],
      ['\x1b', 'command'],
      ['1', 'count'],
      ['20', 'count'],
      ['\x1b', 'command'],
      ['12', 'count'],
      ['G', 'direction'],
      ['\x1b', 'command'],
    ];
    const follow = async (someone: TextPlayer, parts: typeof steps) => {
      for (const [keys, awaited] of parts) {
        await someone.type(keys);
        expect([keys, AWAITED[Number(readAwaited())]]).toEqual([keys, awaited]);
      }
    };
    await follow(player, steps);

    const centres = player.port.callbacks
      .filter(({ name }) => name === 'shim_cliparound')
      .map(({ args }) => `${args}`);
    expect(new Set(centres)).toEqual(new Set([`${player.port.hero.x},${player.port.hero.y}`]));

    // Where digits are directions, "n" begins a count, and 5 is the prefix of a run elsewhere.
    await follow(await start({}, 'number_pad:1'), [
      ['n5', 'count'],
      ['20', 'count'],
      ['s', 'command'],
      ['5', 'direction'],
      ['\x1b', 'command'],
    ]);
  });

  it('tells the same ground under gas when it draws the map anew', async () => {
    const player = await start({}, 'color');
    await player.type(`${control('w')}blessed scroll of stinking cloud\n`);
    const letter = /^(\w) - /.exec(player.port.lines.at(-1) ?? '')?.[1];
    const bare = player.port.drawMap();
    await player.type(`r${letter}llll.`);
    expect(player.port.drawMap()).not.toBe(bare);
    const places = [...player.port.cells.keys()].map((cell) => cell.split(',').map(Number));
    const readGrounds = () =>
      places.map((place) =>
        player.module.ccall?.('floor_glyph_at_position', 'number', ['number', 'number'], place),
      );
    const grounds = readGrounds();
    await player.type(control('r'));
    expect(readGrounds()).toEqual(grounds);
  });

  it('tells which keys are directions, and reads them as the page does', async () => {
    for (const mode of build === 'slashem' ? [0, 1, 2] : [-1, 0, 1, 2, 3, 4]) {
      const player = await start({}, `!verbose,number_pad:${mode}`);
      const findLast = (callback: string) =>
        player.port.callbacks.findLast(({ name }) => name === callback)?.args.map(Number) ?? [];
      expect(findLast('shim_number_pad')).toEqual([mode]);
      await player.type('_');
      const read = async (key: string) => {
        const [, x, y] = findLast('shim_curs');
        await player.type(key);
        const [, newX, newY] = findLast('shim_curs');
        return [newX - x, newY - y];
      };
      const keys = DIRECTIONS.map((direction) => getDirectionKey(direction, readNumberPadSetting(mode)));
      const steps = [];
      for (const key of keys) steps.push(await read(key));
      expect(steps, `number_pad:${mode}`).toEqual(DIRECTIONS.map(({ dx, dy }) => [dx, dy]));
    }
  });

  it('hands over whole texts of its own, also the Guidebook', async () => {
    const player = await start();
    const openLine = async (name: RegExp) => {
      await player.type('?');
      const line = player.port.menu.find(({ text }) => name.test(text));
      await player.type(`${line?.letter}`);
      const call = player.port.callbacks.findLast(({ name }) => name === 'shim_display_file');
      return String(call?.args[2]);
    };
    const license = readFileSync(new URL(`${GAME_FILE_NAMES[build]}-license.txt`, PUBLIC_FOLDER), 'utf8');
    expect(await openLine(/license/)).toBe(license);
    const guidebook = await openLine(/Guidebook/);
    expect(guidebook).toMatch(/^\s*A Guide to the Mazes of Menace\n/);
    expect(guidebook.trimEnd().split('\n').length).toBeGreaterThan(3900);
  });

  it('reports each death once, before its message and with its killer', async () => {
    const player = await start();
    for (let day = 0; day < 6; day += 1)
      await walk(player, `${make('tame wolf')}${make('newt')}${make('newt')}10s`);
    const { callbacks } = player.port;
    const killed = callbacks.filter(({ name }) => name === 'shim_monster_killed').map(({ args }) => args);
    const tellsOfDeath = ({ name, args }: (typeof callbacks)[0]) =>
      name === 'shim_raw_print' && String(args[0]).endsWith('newt is killed!');
    const told = callbacks.filter(tellsOfDeath);
    expect(told.length).toBeGreaterThan(3);
    expect(new Set(killed.map(([victim]) => victim)).size).toBe(killed.length);
    expect(killed.every(([, killer]) => Number(killer) > 0)).toBe(true);
    for (const message of told) {
      expect(callbacks[callbacks.indexOf(message) - 1].name).toBe('shim_monster_killed');
    }
  });

  it('ends with a tombstone, its last words and a line for the scores', async () => {
    const player = await start({ options: `${HERO.replace('wizard', 'Tarn')},checkpoint` });
    await player.type('#quit\ny');
    // Whoever is asked about his hero's life may leave, and nobody can play on.
    const asked = player.copyFiles();
    expect([...asked.keys()].filter((path) => path.startsWith('/save/'))).toEqual([]);
    expect(new TextDecoder().decode(asked.get('/logfile'))).toMatch(/^[^\n]+Tarn,quit\n$/);
    await player.type('qqqq');
    expect(player.ending).toEqual({ status: 0 });
    const { callbacks } = player.port;
    const tombstone = callbacks.find(({ name }) => name === 'shim_outrip');
    expect(tombstone?.args.slice(0, 2)).toEqual([TEXT_WINDOW, HOW_QUIT]);
    expect(callbacks.slice(-3)).toEqual(
      Array.from({ length: 3 }, () => ({ name: 'shim_raw_print', args: [''] })),
    );
    const files = player.copyFiles();
    expect([...files.keys()].filter((path) => path.startsWith('/save/'))).toEqual([]);
    expect(new TextDecoder().decode(files.get('/logfile'))).toMatch(/^[^\n]+Tarn,quit\n$/);
  });

  it('counts in the end what a hero carries out of the dungeon, in the one line that he has', async () => {
    const player = await start();
    await player.type(`${control('w')}3 diamonds\n<y`);
    const readPoints = () => {
      const lines = new TextDecoder().decode(player.copyFiles().get('/logfile')).trim().split('\n');
      return lines.map((line) => Number(line.split(' ')[1]));
    };
    expect(readPoints()).toEqual([0]);
    await player.type('qqqq');
    expect(player.ending).toEqual({ status: 0 });
    expect(readPoints()).toEqual([3 * 4000]);
  });

  it('tells who has died, also of a hero who keeps his hit points, and who has not', async () => {
    const readEnding = () => gameBridgeGlobals.nethackGlobal?.globals?.is_hero_dead;
    const victim = await start();
    await victim.type(`${control('w')}cursed amulet of strangulation\n`);
    const letter = /^(\w) - an? .*amulet/.exec(victim.port.lines.at(-1) ?? '')?.[1];
    await victim.type(`P${letter}10s`);
    expect(victim.port.lines.at(-1)).toMatch(/^Die\?/);
    expect(readEnding()).toBe(0);
    await victim.type('n');
    await victim.type('#quit\ny');
    expect(readEnding(), 'he has lived on and quits').toBe(0);

    const dead = await start();
    await dead.type(`${control('w')}cursed amulet of strangulation\nP${letter}10sy`);
    expect(dead.port.lines.at(-1)).toMatch(/^Do you want/);
    expect([readEnding(), dead.port.status.get('BL_HP')]).toEqual([1, '0']);
  });
});
