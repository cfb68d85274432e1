/*
 * Lets monsters fight in the real games and checks whom the monster_attack events name as the
 * attacker. Each test starts a game of its own, creates the monsters by debug command and has the
 * hero search for some turns, while the events pile up. Afterwards no blow may be his if he just
 * waited, and in a conflict the attacker has to fit the name in the text of the game.
 */
import { expect, it } from 'vitest';
import { hasRealGame } from '../../../../games/game-files';
import { RUNTIME_INPUT_TOKENS, type RuntimeEvent } from '../../protocol';
import { LastingDatabases } from '../files/database-fixture';
import { holdClock } from '../fixed-clock-fixture';
import { PlayedGame, RealGameSession } from './played-game-fixture';

const GAMES = ['3.6.7', 'slashem'] as const;
const HERO = { name: 'wizard', role: 'Valkyrie', race: 'human', gender: 'female', align: 'neutral' };

// The clock begins the chance of the games.
holdClock();

/**
 * Marks a text as the answer to a prompt for a line.
 */
const type = (text: string) => `${RUNTIME_INPUT_TOKENS.textInputPrefix}${text}`;

async function start(runtimeVersion: (typeof GAMES)[number]): Promise<PlayedGame> {
  new LastingDatabases();
  const characterCreation = { mode: 'create' as const, ...HERO };
  const initOptions = ['!legacy', '!number_pad', 'playmode:debug', 'pettype:none'];
  return PlayedGame.start({ runtimeVersion, characterCreation, initOptions }, RealGameSession);
}

/** Lets the hero do nothing among these monsters. */
async function waitAmong(runtimeVersion: (typeof GAMES)[number], monsters: string[], turns: number) {
  const game = await start(runtimeVersion);
  // The order counts: those created first take the places next to the hero.
  for (const monster of monsters) await game.send('__CTRL__:g', type(monster));
  // Drops what the start and the creation told, so that just the turns of waiting are judged.
  game.takeEvents();
  return wait(game, turns);
}

/**
 * Gathers the events of all turns. Any prompt in between is declined, and the end of the game
 * leaves the inner loop too.
 */
async function wait(game: PlayedGame, turns: number): Promise<RuntimeEvent[]> {
  for (let turn = 0; turn < turns; turn++) {
    await game.send('s');
    // Whoever debugs needn't die.
    while (game.waitsFor !== 'command' && game.waitsFor !== 'ended') await game.send('n');
  }
  return game.takeEvents();
}

/**
 * As an attacker the hero is null, while as a target he has the number 0.
 */
const isBlowOfHero = (event: RuntimeEvent) => event.type === 'monster_attack' && event.attackerId === null;

it.skipIf(!GAMES.every(hasRealGame)).each(GAMES)(
  'the hero of the real %s, who only waits, strikes no eel that suffers on dry land',
  async (runtimeVersion) => {
    const events = await waitAmong(runtimeVersion, ['giant eel'], 15);
    expect(events.filter(isBlowOfHero)).toEqual([]);
  },
);

/** They stand all around the hero, so that the others fight from afar. */
const WITNESSES = Array<string>(8).fill('peaceful hill giant');

it.skipIf(!GAMES.every(hasRealGame)).each([
  ['3.6.7', 'the breath of a dragon', ['green dragon', 'green dragon'], / giant coughs!$/],
  ['slashem', 'the bomb of a soldier', Array<string>(12).fill('soldier'), /bomb explode/],
] as const)(
  'the hero of the real %s, who only waits, strikes nobody whom %s hurts',
  async (runtimeVersion, _harm, foes, sign) => {
    const events = await waitAmong(runtimeVersion, [...WITNESSES, ...foes], 80);
    // The harm must really have been seen, or the next check would hold for a fight that never
    // took place.
    expect(events.some((event) => 'text' in event && sign.test(event.text))).toBe(true);
    expect(events.filter(isBlowOfHero)).toEqual([]);
  },
);

/**
 * All of different kinds, so that a name stands for one monster.
 */
const GIANTS = ['hill giant', 'stone giant', 'fire giant', 'frost giant', 'ettin', 'troll'];
const HERO_ID = 0;

it.skipIf(!GAMES.every(hasRealGame)).each(GAMES)(
  'in a conflict of the real %s every blow comes from whoever has struck it',
  async (runtimeVersion) => {
    const game = await start(runtimeVersion);
    game.takeEvents();
    await game.send('__CTRL__:w', type('blessed ring of conflict'));
    // The last text is the line of the pack, whose first character is the letter of the ring.
    const [gain] = game
      .takeEvents()
      .flatMap((event) => ('text' in event ? [event.text] : []))
      .slice(-1);
    await game.send('P', gain.charAt(0), 'r');
    for (const giant of GIANTS) await game.send('__CTRL__:g', type(giant));
    game.takeEvents();
    const told = new Set<string>();
    let striker: string | undefined;
    for (const event of await wait(game, 20)) {
      // Each text replaces the striker, and one that tells of no hit clears him, so an event is
      // paired with the line right before it among the texts.
      if ('text' in event) striker = /^The (.+) hits the .+\.$/.exec(event.text)?.[1];
      if (event.type !== 'monster_attack' || event.targetId === HERO_ID || !striker) continue;
      told.add(`${striker} ${event.attackerId}`);
      // One line accounts for one blow at most.
      striker = undefined;
    }
    // Cuts off the number, so "ettin 12" becomes "ettin". If a second ettin number had been told,
    // the name would be there twice and the comparison below would fail.
    const names = [...told].map((each) => each.replace(/ \d+$/, ''));
    // Demands three names or more, as a quiet fight would prove little.
    expect(names.length).toBeGreaterThan(2);
    expect(names, [...told].join()).toEqual([...new Set(names)]);
  },
);
