/*
 * Plays every build in GAME_BUILDS through a TextPlayer, which types keys and records the game's
 * callbacks, and checks its endings, saves, checkpoints and answers to random keys. A game is
 * handed on by its files: copyFiles takes them from one player, and a second start with them
 * restores the save, resumes the checkpoint or asks about the old game. The result of look, taken
 * on both sides of such a handover, must be equal. Level files tell which state a game is in: gone
 * after an ending, present while it runs.
 */
import { describe, expect, it } from 'vitest';
import { GAME_BUILDS, type GameBuild } from './tables/game-build';
import { type PlayOptions, TextPlayer } from './text-player';
import { type Callback, MAP_WINDOW } from './text-window-port';

// Each build, played from its first callback to every way out of a game.

/** Only this name may debug on slashem. */
const OPTIONS = 'name:wizard,role:Valkyrie,race:human,playmode:debug,checkpoint,!legacy';

/**
 * What is in more is spread last, so its options replace OPTIONS whole and are not merged with
 * them.
 */
const start = (build: GameBuild, more: Partial<PlayOptions> = {}): Promise<TextPlayer> =>
  TextPlayer.start({ build, options: OPTIONS, ...more });

const namesOf = ({ port }: TextPlayer): string[] => port.callbacks.map(({ name }) => name);
/**
 * Matches /save/0wizard.0 but not the save file /save/0wizard, which has no number at its end.
 */
const levelFilesOf = (files: ReadonlyMap<string, Uint8Array>): string[] =>
  [...files.keys()].filter((path) => /\/0wizard\.\d+$/.test(path)).sort();
const readText = (files: ReadonlyMap<string, Uint8Array>, path: string): string =>
  new TextDecoder().decode(files.get(path));

/** Those that the game has told before it showed the level. */
function findRooms({ port }: TextPlayer): unknown[] {
  // The last two clearings of the map enclose the telling of the current level. With clearings at
  // callbacks 10 and 40, the rooms are sought in 11 to 39; with a single one, from the first
  // callback on.
  const isMapCleared = ({ name, args }: Callback) => name === 'shim_clear_nhwindow' && args[0] === MAP_WINDOW;
  const shownAt = port.callbacks.findLastIndex(isMapCleared);
  const leftAt = port.callbacks.slice(0, Math.max(0, shownAt)).findLastIndex(isMapCleared);
  // Without any clearing shownAt is -1, which slice would read as "all but the last"; the maximum
  // turns it into an empty range.
  const told = port.callbacks.slice(leftAt + 1, Math.max(0, shownAt));
  return told.filter(({ name }) => name === 'shim_room').map(({ args }) => args);
}

/** What a player would notice if it were not the same game. */
function look(player: TextPlayer) {
  const { port } = player;
  // The status and the hero are copied, so that the look stays as it was while the player goes on
  // typing.
  return {
    map: port.drawMap(),
    status: new Map(port.status),
    hero: { ...port.hero },
    rooms: findRooms(player),
  };
}

describe.each(GAME_BUILDS)('the game of %s', (build) => {
  it('goes from the first window to the grave', async () => {
    const player = await start(build);
    expect(namesOf(player).slice(0, 5)).toEqual([
      'shim_init_nhwindows',
      ...Array.from({ length: 4 }, () => 'shim_create_nhwindow'),
    ]);
    expect(namesOf(player).at(-1)).toBe('shim_nh_poskey');
    expect(player.port.drawMap()).toContain('@');
    // Two empty lists would also be equal, so the comparisons of rooms further down need this to
    // mean something.
    expect(findRooms(player)).not.toEqual([]);

    await player.type('#wizshow\ndie\ny');
    expect(player.port.lines).toContain('Do you want your possessions identified? [ynq]');
    // Counted while the question stands open, so that only menus shown after the answer are
    // accepted below.
    const possessions = player.port.callbacks.length;
    await player.type('y\\eqqqq');
    expect(player.ending).toEqual({ status: 0 });
    expect(player.port.callbacks.slice(possessions).some(({ name }) => name === 'shim_add_menu')).toBe(true);
    expect(player.port.lines).toContain('Killed by an orc.');
    // By these the page knows that all is over.
    expect(player.port.callbacks.slice(-4)).toEqual([
      ...Array.from({ length: 3 }, () => ({ name: 'shim_raw_print', args: [''] })),
      { name: 'shim_exit_nhwindows', args: [''] },
    ]);

    const files = player.copyFiles();
    expect(levelFilesOf(files)).toEqual([]);
    // The record is one line of fields parted by tabs; trim takes off its line break, which would
    // otherwise cling to the last field.
    const fields = readText(files, '/xlogfile').trim().split('\t');
    expect(fields).toEqual(expect.arrayContaining(['name=wizard', 'role=Val', 'death=killed by an orc']));
    expect(readText(files, '/record')).toMatch(/wizard,killed by an orc\n$/);
  });

  it('is saved and comes back as it was', async () => {
    const player = await start(build);
    // Another level and some turns make this state differ from a fresh start, which could
    // otherwise pass for a restored game.
    await player.type('#wizlevelport\n3\n20s');
    const left = look(player);
    await player.type('Sy');
    expect(player.ending).toEqual({ status: 0 });
    expect(player.port.lines.at(-1)).toBe('Be seeing you...');
    const files = player.copyFiles();
    expect(levelFilesOf(files)).toEqual([]);
    expect(files.has('/save/0wizard')).toBe(true);

    const restored = await start(build, { files });
    expect(look(restored)).toEqual(left);
    // From here on the checkpoint holds the game.
    const { 0: base, length } = levelFilesOf(restored.copyFiles());
    expect([base, length]).toEqual(['/save/0wizard.0', 2]);
    // Restoring uses up the save file, and the level files take its place.
    expect(restored.copyFiles().has('/save/0wizard')).toBe(false);
  });

  it('goes on from its checkpoint, also on the levels left behind', async () => {
    const player = await start(build);
    const first = player.port.drawMap().replace(/[a-zA-Z@]/g, '.');
    await player.type('#wizlevelport\n2\n');
    const arrived = look(player);
    // Copied in the middle of the game, without saving: all that the next player gets is the
    // checkpoint.
    const files = player.copyFiles();

    const resumed = await start(build, { files, resumedName: 'wizard' });
    expect(look(resumed)).toEqual(arrived);
    await resumed.type('#wizlevelport\n1\n');
    const remembered = resumed.port.drawMap().replace(/[a-zA-Z@]/g, '.');
    // Only wall characters are counted, and more of them are welcome, since the hero may come back
    // to another spot and see more of the level.
    const walls = [...first].filter((character) => '|-'.includes(character)).length;
    expect([...remembered].filter((character) => '|-'.includes(character)).length).toBeGreaterThanOrEqual(
      walls,
    );
  });

  // 5.0 asks on its standard input, which nobody answers here.
  it.skipIf(build === '5.0')('keeps an old game until the player gives it up', async () => {
    const player = await start(build);
    await player.type('#wizlevelport\n2\n');
    const files = player.copyFiles();
    const asked = await start(build, { files });
    expect(asked.port.lines.at(-1)).toMatch(/^There is already a game in progress under your name\./);
    await asked.type('n');
    expect(asked.ending).toEqual({ status: 1 });
    // Declining must leave the old game's level files in place; their names are compared, not
    // their contents.
    expect(levelFilesOf(asked.copyFiles())).toEqual(levelFilesOf(files));
  });

  it.skipIf(build === '5.0').each(['resume-refused', 'resume-crash'])(
    'asks about a checkpoint with %s',
    async (word) => {
      const player = await start(build);
      const left = look(player);
      await player.type(`#wizshow\n${word}\n`);
      const files = player.copyFiles();
      // The same files serve twice: resuming by name must fail, and a plain start must then offer
      // the game and bring it back on r.
      await expect(start(build, { files, resumedName: 'wizard' })).rejects.toThrow();
      const asked = await start(build, { files });
      await asked.type('r');
      expect(look(asked)).toEqual(left);
    },
  );

  it('neither fails nor hangs, whatever is typed', async () => {
    const keys = 'hjklyubnHJKL.s,idwTWPRqreazfEtFoc\x04\x18pCxQ:;_#/@\\+$)\n\x1b 123abcdefgyn<>';
    // A fixed start makes the keys the same in each run. The products stay below 2 to the power of
    // 53, so the remainders are exact.
    let state = 11;
    let player: TextPlayer | null = null;
    let seed = 0;
    for (let round = 0; round < 100; round += 1) {
      // A finished game is followed by one with the next seed, while the row of keys runs on
      // instead of starting over.
      if (!player || player.ending) {
        seed += 1;
        const options = `name:Tarn,role:Samurai,race:human,seed:${seed},!legacy`;
        player = await start(build, { options });
      }
      const typed = Array.from({ length: 50 }, () => {
        state = (state * 48271) % 0x7fffffff;
        return keys.charCodeAt(state % keys.length);
      });
      await player.type(typed);
    }
    expect(player?.port.status.get('BL_TIME')).toBeDefined();
  });
});
