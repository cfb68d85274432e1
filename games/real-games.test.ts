import { describe, expect, it } from 'vitest';
import { hasRealGame, PUBLIC_FOLDER } from './game-files';
import type { GameBuild } from './tables/game-build';
import { type PlayOptions, TextPlayer } from './text-player';

// NetHack and SLASH'EM themselves, from their first callback to every way out of a game. Debug mode has no bones, and
// nobody dies there who doesn't want to.

const GAMES: GameBuild[] = ['3.6.7', 'slashem'];
const OPTIONS =
  'name:wizard,role:Valkyrie,race:human,playmode:debug,pettype:none,!autopickup,!legacy,!splash_screen';

const start = (build: GameBuild, more: Partial<PlayOptions> = {}): Promise<TextPlayer> =>
  TextPlayer.start({ build, folder: PUBLIC_FOLDER, options: OPTIONS, ...more });

const textOf = (files: ReadonlyMap<string, Uint8Array>, path: string): string =>
  new TextDecoder().decode(files.get(path));

/** What a player would notice if it were not the same game. */
function look({ port }: TextPlayer) {
  const { BL_TIME: _, ...status } = Object.fromEntries(port.status);
  return { map: port.drawMap(), status, hero: { ...port.hero } };
}

describe.skipIf(!GAMES.every(hasRealGame)).each(GAMES)('the real game of %s', (build) => {
  it('goes from its greeting to the scores', async () => {
    const player = await start(build);
    expect(player.port.lines.join('\n')).toMatch(/welcome to (NetHack|SlashEM)/);
    expect(player.port.drawMap()).toContain('@');
    await player.type('#quit\ny');
    await player.type('nnnnnn');
    expect(player.ending).toEqual({ status: 0 });
    const files = player.copyFiles();
    expect(textOf(files, '/logfile')).toMatch(/wizard,quit/);
    expect([...files.keys()].filter((path) => /wizard/.test(path))).toEqual([]);
  });

  it('is saved and comes back as it was', async () => {
    const player = await start(build);
    // Who searched could find a trap, and would be asked where to look at it.
    await player.type('^v3\n5.');
    const left = look(player);
    await player.type('Sy');
    expect(player.ending).toEqual({ status: 0 });
    const restored = await start(build, { files: player.copyFiles() });
    expect(look(restored)).toEqual(left);
  });

  it('goes on from its checkpoint when it was interrupted', async () => {
    const player = await start(build);
    await player.type('^v3\n');
    const arrived = look(player);
    const resumed = await start(build, { files: player.copyFiles(), resumedName: 'wizard' });
    expect(look(resumed)).toEqual(arrived);
  });
});
