/*
 * Feeds one small configuration, written with Windows line ends, to the parser and checks which
 * picture each name ends at. All the expectations read the same parsed object, so a change to one
 * line of the text can alter several of them.
 */
import { expect, test } from 'vitest';
import { VultureTileConfig } from './tile-config';

const CONFIG = `
# Things that lie about
object.STRANGE_OBJECT = "tiles/object.strange_object.png" -11 -15
object.AXE="tiles/axe.png"+3 -4   # sharp
object.BATTLE_AXE => object.axe
object.Default => object.STRANGE_OBJECT
object.CUT = "tiles/#1.png" 0 0
object.TWICE = "tiles/first.png" 0 0
object.TWICE = "tiles/second.png" 0 0
object.LOST => statue.NOBODY
statue.PM_NEWT => monster.PM_NEWT
statue.default => object.AXE
monster.A => monster.B
monster.B => monster.A
monster.C => monster.A
misc.TWO WORDS = "tiles/no.png" 0 0
FLOORSTYLE COBBLESTONE 3 3
`.replaceAll('\n', '\r\n');

test('a name leads to its picture, over redirects and the default of its category', () => {
  const config = new VultureTileConfig(CONFIG);
  const resolvePath = (category: string, name: string) =>
    config.resolveTileEntry(category, name)?.path ?? null;
  expect(config.resolveTileEntry('object', 'AXE')).toMatchObject({ path: 'tiles/axe.png', hsX: 3, hsY: -4 });
  expect([' axe', 'BATTLE_AXE', 'battle-axe'].map((name) => resolvePath('object', name))).toEqual(
    Array(3).fill('tiles/axe.png'),
  );
  expect(resolvePath('object', 'TWICE')).toBe('tiles/second.png');
  // The `#` inside the quotes cuts this line short, so it counts for nothing and the default for
  // objects steps in.
  expect(resolvePath('object', 'CUT')).toBe('tiles/object.strange_object.png');
  // By way of the default for statues.
  expect(resolvePath('object', 'LOST')).toBe('tiles/axe.png');
  expect(['A', 'B', 'C', 'PM_NEWT'].map((name) => resolvePath('monster', name))).toEqual(Array(4).fill(null));
  // The redirect moves on to `monster`, which has no default; that of `statue` is no longer asked.
  expect(resolvePath('statue', 'PM_NEWT')).toBeNull();
  expect(resolvePath('misc', 'TWO')).toBeNull();
});
