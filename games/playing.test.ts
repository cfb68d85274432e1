import { describe, expect, it } from 'vitest';
import { TextPlayer } from './text-player';

// What a player would grumble about. The name fixes the dungeon.

const start = (role = 'Samurai'): Promise<TextPlayer> =>
  TextPlayer.start({
    build: 'slashem',
    options: `name:wizard,role:${role},race:human,pettype:none,!legacy,fruit:seed 2`,
  });

describe('an evening with the game', () => {
  it('begins without a burden', async () => {
    const { port } = await start();
    expect(port.status.get('BL_CAP')).toBe('');
  });

  it.each([
    ['doppelganger', 'neutral', 'doppelganger'],
    ['elf', 'lawful', 'elven'],
  ])('is played by a %s who was chosen, with gray stones among the gems', async (race, align, people) => {
    const player = await TextPlayer.start({
      build: 'slashem',
      options: `name:Finn,role:Archeologist,race:${race},align:${align},gender:male,!legacy,fruit:seed 2`,
    });
    expect(player.port.lines.join()).toContain(`You are a ${align} male ${people} Archeologist`);
    await player.type('i');
    const texts = player.port.menu.map(({ text }) => text);
    expect(texts[texts.indexOf('a touchstone') - 1]).toBe('Gems/Stones');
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

  it.each([
    ['tripe ration', 0],
    ['cream pie', 4],
    ['apple', 6],
  ])('knows what the diet of a hero with a %s was', async (food, dietBits) => {
    const player = await start();
    await player.type(`#wizwish\n${food}\n`);
    await player.type(`e${player.port.lines.at(-1)?.charAt(0)}#wizshow\ndie\nyqqqqq`);
    const scores = new TextDecoder().decode(player.copyFiles().get('/xlogfile'));
    // The lowest bits: no food, nothing from animals, no meat.
    expect(Number(/conduct=(\w+)/.exec(scores)?.[1]) & 7).toBe(dietBits);
  });

  it('tells which ray a wand sends out, also when it hits nobody', async () => {
    const player = await start();
    await player.type('#wizwish\nwand of sleep\n');
    await player.type(`z${player.port.lines.at(-1)?.charAt(0)}h`);
    expect(player.port.lines).toContain('The wand sends out a sleep ray!');
  });

  it('says why a door lets nobody in from the side', async () => {
    // Two steps to the right of the stairs the hero stands diagonally before an open door.
    const player = await start('Valkyrie');
    await player.type('llu');
    expect(player.port.lines).toContain("You can't go diagonally through a door.");
  });

  it('does not leave the hero alone for long', async () => {
    const player = await TextPlayer.start({
      build: '5.0',
      options: 'name:Tester,role:Valkyrie,race:human,pettype:none,!legacy,fruit:seed 4',
    });
    const isMet = () => [...player.port.cells.values()].some(({ being }) => being > 0);
    expect(isMet()).toBe(false);
    for (let turn = 0; turn < 50 && !isMet(); turn += 1) await player.type('s');
    expect(isMet()).toBe(true);
  });

  it('travels without swaying', async () => {
    const rows = new Set<unknown>();
    const player = await TextPlayer.start({
      build: '5.0',
      options: 'name:wizard,playmode:debug,role:Valkyrie,race:human,pettype:none,!legacy',
      onCallback: ({ name, args }) => name === 'shim_cliparound' && rows.add(args[1]),
    });
    const { x, y } = player.port.hero;
    rows.clear();
    await player.type([{ x: x - 3, y, modifier: 1 }]);
    expect([player.port.hero, [...rows]]).toEqual([{ x: x - 3, y }, [y]]);
  });

  it('travels as near as it can to a place without a known way', async () => {
    const player = await start();
    const { x, y } = player.port.hero;
    await player.type([{ x: 1, y, modifier: 1 }]);
    expect(player.port.hero.x).toBeLessThan(x - 1);
  });
});
