import { describe, expect, it } from 'vitest';
import { TextPlayer } from './text-player';

// What a player would grumble about. The name fixes the dungeon.

const start = (): Promise<TextPlayer> =>
  TextPlayer.start({
    build: 'slashem',
    options: 'name:wizard,role:Samurai,race:human,pettype:none,!legacy',
  });

describe('an evening with the game', () => {
  it('begins without a burden', async () => {
    const { port } = await start();
    expect(port.status.get('BL_CAP')).toBe('');
  });

  it('leaves the rest of a meal that is disturbed', async () => {
    const player = await start();
    await player.type('#wizwish\nfood ration\n');
    const letter = player.port.lines.at(-1)?.charAt(0);
    await player.type(`#wizgenesis\njackal\n#wizgenesis\njackal\ne${letter}`);
    expect(player.port.lines).toContain('You stop eating.');
    await player.type('i');
    expect(player.port.menu.map(({ text }) => text)).toContain('a partly eaten food ration');
  });

  it('travels as near as it can to a place without a known way', async () => {
    const player = await start();
    const { x, y } = player.port.hero;
    await player.type([{ x: 1, y, modifier: 1 }]);
    expect(player.port.hero.x).toBeLessThan(x - 1);
  });
});
