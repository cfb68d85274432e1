/*
 * Lists the ways in which foes die, grouped by the hero who can use them, each with a fight that
 * drives an Arena and, where the kills are the hero's, a pattern for their label. Most fights wish
 * for a thing, ready it and then let slay repeat one strike until the foe is dead. Others only
 * make monsters and let turns pass while pets, a steed, conflict or traps do the work. WAYS joins
 * each group with the hero whose game it needs.
 */
import type { Arena, Hero } from './arena';

// All means by which the hero slays his foes, and others that have nothing to do with him.

export interface Way {
  name: string;
  /** What the record of the run counts all of the slain under; without it they aren't the hero's. */
  countsAs?: RegExp;
  fight(arena: Arena): Promise<void>;
}

/**
 * Kicks and the bites of a changed hero are expected under this label as well.
 */
const BARE = /^Unarmed/;

/**
 * Takes the arena first and the direction later, which is the shape that slay wants. F attacks
 * that square instead of walking onto it.
 */
const strike = (arena: Arena) => (direction: string) => arena.act('F', direction);

/**
 * The weapon is in hand before the foe is made, so no blow falls with the old one.
 */
const wield = async (arena: Arena, weapon: string, foe: string) => {
  await arena.use('w', weapon);
  await arena.slay(foe, strike(arena));
};

/**
 * Q fills the quiver, from which f shoots without asking for a letter; only the direction is left
 * to give.
 */
const fire = async (arena: Arena, missiles: string, foe: string) => {
  await arena.use('Q', missiles);
  await arena.slay(foe, (direction) => arena.act('f', direction));
};

/** The command asks for the thing, and then where to. */
const aim = async (arena: Arena, command: string, thing: string, foe = 'newt', answer: string[] = []) => {
  // One wish serves all blows. For the frost horn each blow sends "a", the letter, "y" to
  // improvise, and the direction.
  const letter = await arena.wish(thing);
  await arena.slay(foe, (direction) => arena.act(command, letter, ...answer, direction));
};

const cast = async (arena: Arena, spell: string) => {
  const letter = await arena.wish(`blessed spellbook of ${spell}`);
  // Whoever bites him interrupts him.
  for (let readings = 0; readings < 5; readings += 1) {
    // These blows fall with whatever is in hand, so a newcomer may die by the staff; the pattern
    // of the spell's way admits that.
    for (const { direction } of arena.listNeighbours()) await arena.act('F', direction);
    await arena.act('r', letter);
  }
  await arena.slay('newt', async (direction) => {
    // Sent without act, whose Escape would close the menu of spells before choose has found its
    // line.
    await arena.send('Z');
    await arena.choose(spell);
    await arena.act(direction);
  });
};

const SAMURAI_WAYS: readonly Way[] = [
  { name: 'a weapon', countsAs: /katana/, fight: (arena) => wield(arena, 'blessed katana', 'jackal') },
  {
    name: 'bare hands, after a dagger is dropped',
    countsAs: BARE,
    async fight(arena) {
      const letter = await arena.use('w', 'blessed dagger');
      // Dropping the wielded dagger leaves the hand empty, so the blows that follow are unarmed.
      await arena.act('d', letter);
      await arena.slay('newt', strike(arena));
    },
  },
  {
    name: 'a kick',
    countsAs: BARE,
    fight: (arena) => arena.slay('newt', (way) => arena.act('__CTRL__:d', way)),
  },
  {
    name: 'two weapons',
    countsAs: /sword named (?:left|right)$|wakizashi named left$/,
    // The short sword is wielded first and moved to the second place by x, which frees the hand
    // for the long sword. The given names tell the hands apart in the labels, and either may
    // strike the last blow.
    async fight(arena) {
      await arena.use('w', 'blessed +3 short sword named left');
      await arena.act('x');
      await arena.use('w', 'blessed +3 long sword named right');
      await arena.run('twoweapon');
      for (let foes = 0; foes < 4; foes += 1) await arena.slay('hill orc', strike(arena));
      // The command is a switch: the second call ends the fighting with two weapons.
      await arena.run('twoweapon');
    },
  },
  {
    name: 'a pick-axe that was applied',
    countsAs: /pick-axe/,
    async fight(arena) {
      // Applying the pick-axe also wields it, so strike needs no w before it.
      await arena.use('a', 'blessed pick-axe', '<');
      await arena.slay('newt', strike(arena));
    },
  },
  { name: 'thrown daggers', countsAs: /dagger/, fight: (arena) => aim(arena, 't', '5 blessed +3 daggers') },
  {
    name: 'arrows',
    countsAs: /ya\b/,
    async fight(arena) {
      await arena.use('w', 'blessed yumi');
      await fire(arena, '40 blessed ya', 'floating eye');
    },
  },
  {
    name: 'poison',
    countsAs: /poisoned dart/,
    async fight(arena) {
      // Every round wishes for new darts and fills the quiver again.
      for (let foes = 0; foes < 6; foes += 1) await fire(arena, '40 blessed poisoned darts', 'floating eye');
    },
  },
  {
    name: 'a petrifying corpse',
    countsAs: /cockatrice corpse/,
    async fight(arena) {
      // The gloves must come first: whoever wields this corpse with bare hands turns to stone
      // himself.
      await arena.use('W', 'blessed leather gloves');
      await wield(arena, 'cockatrice corpse', 'hill orc');
    },
  },
  {
    name: 'a petrifying egg',
    countsAs: /\begg\b/,
    fight: (arena) => aim(arena, 't', '9 cockatrice eggs', 'hill orc'),
  },
  { name: 'acid', countsAs: /potion/, fight: (arena) => aim(arena, 't', '9 potions of acid') },
  {
    name: 'the burst of a gas spore',
    countsAs: /dagger/,
    async fight(arena) {
      // The newts are made before the spore, so the spore has the highest id and is the one that
      // slay waits for. Newts that die in its burst must count under the dagger, too.
      for (let foes = 0; foes < 3; foes += 1) await arena.make('newt');
      await aim(arena, 't', '9 blessed daggers', 'gas spore');
    },
  },
  {
    name: 'bites',
    countsAs: BARE,
    async fight(arena) {
      // "-" stands for no weapon.
      await arena.act('w', '-');
      await arena.run('polyself', '__TEXT_INPUT__:wolf');
      await arena.slay('jackal', strike(arena));
    },
  },
];

const WIZARD_WAYS: readonly Way[] = [
  { name: 'a spell', countsAs: /^force bolt$|staff/, fight: (arena) => cast(arena, 'force bolt') },
  { name: 'a staff', countsAs: /staff/, fight: (arena) => arena.slay('newt', strike(arena)) },
  ...['striking', 'magic missile', 'fire', 'death'].map((magic) => ({
    name: `a wand of ${magic}`,
    countsAs: /\bwand\b/,
    fight: (arena: Arena) => aim(arena, 'z', `wand of ${magic}`),
  })),
  { name: 'a horn', countsAs: /horn/, fight: (arena) => aim(arena, 'a', 'frost horn', 'newt', ['y']) },
  {
    name: 'a scroll',
    countsAs: /scroll/,
    async fight(arena) {
      const letter = await arena.wish('9 uncursed scrolls of fire');
      // The direction is left out, because the fire bursts around the reader.
      await arena.slay('newt', () => arena.act('r', letter));
    },
  },
];

/**
 * The hero only searches, for 60 turns, and nothing here demands that any of the foes die.
 */
const watch = async (arena: Arena, ...foes: string[]) => {
  for (const foe of foes) await arena.make(foe);
  for (let turns = 0; turns < 60; turns += 1) await arena.act('s');
};

/**
 * Compares growth, not totals, since earlier kills may already be counted. If the messages rise
 * from 2 to 4 before a seeing hero, the pet kills must have risen as well; for a blind one they
 * must stay as they were.
 */
const watchPets = async (arena: Arena, isBlind: boolean) => {
  const { petKills } = arena.record;
  const told = arena.countMessages(/is killed!$/);
  await watch(arena, 'newt', 'jackal', 'newt', 'jackal');
  const sees = !isBlind && arena.countMessages(/is killed!$/) > told;
  if (arena.record.petKills > petKills !== sees) throw new Error(`The hero has seen his pets kill: ${!sees}`);
};

/**
 * None of these has countsAs, for the hero himself strikes no blow in them.
 */
const KNIGHT_WAYS: readonly Way[] = [
  {
    name: 'a steed',
    async fight(arena) {
      // The horse must stand beside him, or there is no first neighbour to mount. The same command
      // later lets him dismount.
      await arena.run('ride', arena.listNeighbours()[0].direction);
      await watch(arena, 'jackal', 'jackal', 'newt', 'newt');
      await arena.run('ride');
    },
  },
  {
    name: 'pets',
    async fight(arena) {
      for (let pets = 0; pets < 3; pets += 1) await arena.make('tame wolf');
      await watchPets(arena, false);
    },
  },
  {
    name: 'pets whom nobody sees',
    async fight(arena) {
      const letter = await arena.use('P', 'uncursed blindfold');
      await watchPets(arena, true);
      // Takes the blindfold off, so that he sees again afterwards.
      await arena.act('R', letter);
    },
  },
  {
    name: 'a conflict',
    async fight(arena) {
      await arena.use('P', 'uncursed ring of conflict', 'l');
      await watch(arena, 'hill orc', 'hill orc', 'jackal', 'jackal');
    },
  },
];

/** Over the pits that he digs himself, the hero floats. */
const TRAPPER_WAYS: readonly Way[] = [
  {
    name: 'traps',
    async fight(arena) {
      // He must float before the first pit, or he would fall into it; "l" answers which hand gets
      // the ring.
      await arena.use('P', 'uncursed ring of levitation', 'l');
      // Each pair is a step and its way back: "yn" goes up and left, wishes for a pit on that
      // square, and returns. The eight pairs ring the square on which he began.
      for (const steps of ['hl', 'lh', 'jk', 'kj', 'yn', 'ny', 'bu', 'ub']) {
        await arena.act(steps[0], '__CTRL__:w', '__TEXT_INPUT__:spiked pit');
        await arena.act(steps[1]);
      }
      await watch(arena, ...Array.from({ length: 8 }, () => 'peaceful newt'));
    },
  },
];

/** Each hero begins a game of his own. */
export const WAYS: readonly (readonly [Hero, readonly Way[]])[] = [
  [{ role: 'Samurai', align: 'lawful', pettype: 'none' }, SAMURAI_WAYS],
  [{ role: 'Wizard', align: 'neutral', pettype: 'none' }, WIZARD_WAYS],
  [{ role: 'Knight', align: 'lawful', pettype: 'horse' }, KNIGHT_WAYS],
  [{ role: 'Samurai', align: 'lawful', pettype: 'none' }, TRAPPER_WAYS],
];
