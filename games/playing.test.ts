import { describe, expect, it } from 'vitest';
import { TextPlayer } from './text-player';
import type { ShownCell } from './text-window-port';

// What a player would grumble about. The name fixes the dungeon.

const start = (role = 'Samurai'): Promise<TextPlayer> =>
  TextPlayer.start({
    build: 'slashem',
    options: `name:wizard,role:${role},race:human,pettype:none,!legacy,fruit:seed 2`,
  });

const WEAK_ROLES = ['Archeologist', 'Healer', 'Priest', 'Rogue', 'Tourist', 'Wizard'];

/** Keys of the steps, and where they lead. */
const STEPS = [
  ['h', -1, 0],
  ['l', 1, 0],
  ['k', 0, -1],
  ['j', 0, 1],
  ['y', -1, -1],
  ['u', 1, -1],
  ['b', -1, 1],
  ['n', 1, 1],
] as const;

/** Dogs and cats may be the hero's own. */
const isFoe = (cell: ShownCell | undefined): boolean =>
  cell !== undefined && cell.being > 0 && !'df'.includes(cell.character);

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

  it('leaves the weapon in hand when nobody has the letter of another', async () => {
    const player = await start();
    await player.type('wZ\\e\\ei');
    expect(player.port.menu.map(({ text }) => text).join()).toContain('(weapon in hand');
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

  it('lets new heroes live who strike back', { timeout: 60_000 }, async () => {
    let deaths = 0;
    for (let seed = 1; seed <= 100; seed += 1) {
      const options = `name:Tester,role:${WEAK_ROLES[seed % WEAK_ROLES.length]},!legacy,fruit:seed ${seed}`;
      const player = await TextPlayer.start({ build: '5.0', options });
      const { cells, lines } = player.port;
      for (let turn = 0; turn < 50 && !lines.includes('You die...'); turn += 1) {
        const { x, y } = player.port.hero;
        const foe = STEPS.find(([, dx, dy]) => isFoe(cells.get(`${x + dx},${y + dy}`)));
        await player.type(foe ? `F${foe[0]}` : 's');
      }
      if (lines.includes('You die...')) deaths += 1;
    }
    expect(deaths).toBeLessThan(3);
  });

  it('points at each of the ways down that the hero knows', async () => {
    const places: string[] = [];
    const player = await TextPlayer.start({
      build: '5.0',
      options: 'name:Ada,playmode:debug,role:Samurai,race:human,pettype:none,!legacy',
      onCallback: ({ name, args }) => name === 'shim_curs' && places.push(`${args[1]},${args[2]}`),
    });
    await player.type('#wizlevelport\n2\n#wizmap\n_>>');
    const ways = places.slice(-2);
    expect(ways.map((place) => player.port.cells.get(place)?.character)).toEqual(['>', '>']);
    expect(ways[0]).not.toBe(ways[1]);
  });

  it('lets a knight ride his pony, also after a rest', async () => {
    const options = 'name:Ann,role:Knight,!legacy,fruit:seed 3';
    const player = await TextPlayer.start({ build: '5.0', options });
    await player.type('#ride\nlSy');
    expect(player.port.lines).toContain('You mount your pony.');
    const rested = await TextPlayer.start({ build: '5.0', options, files: player.copyFiles() });
    await rested.type('#ride\n');
    expect(rested.port.lines.at(-1)).toBe('You get off your pony.');
  });

  it('gives no points for the gold that a hero brings along', async () => {
    const options = 'name:Tester,role:Healer,!legacy,fruit:seed 3';
    const { port } = await TextPlayer.start({ build: '5.0', options });
    expect(Number(port.status.get('BL_GOLD'))).toBeGreaterThan(1000);
    expect(port.status.get('BL_SCORE')).toBe('0');
  });

  it('speaks English', async () => {
    const player = await TextPlayer.start({
      build: '5.0',
      options: 'name:wizard,playmode:debug,role:Wizard',
    });
    for (const [name, plural] of [
      ['wolf', 'wolves'],
      ['homunculus', 'homunculi'],
      ['kobold shaman', 'kobold shamans'],
      ['grid bug', 'grid bugs'],
    ]) {
      await player.type(`#wizshow\ngenocide\n${name}\n`);
      expect(player.port.lines.at(-1)).toBe(`Wiped out all ${plural}.`);
    }
    await player.type('^X');
    const sheet = player.port.menu.map(({ text }) => text).join();
    expect(sheet).toMatch(/You are an Evoker.*entered the dungeon 1 turn ago/);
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
