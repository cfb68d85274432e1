// The whole state of a game in one place; everything else is functions over it.
import { ITEM_COUNT, MONSTER_COUNT } from '../generated/tables';
import { Hero } from './creatures/hero';
import { Thing } from './items/thing';
import { getRandomState, setRandomState } from './random';
import { Archive } from './saving/archive';
import { Level } from './world/level';

/** Things that some heroes never do; places in `Game.conduct`, counting how often they were done. */
export enum Conduct {
  Food,
  Meat,
  AnimalProducts,
  Atheism,
  WeaponHits,
  Kills,
  Reading,
  Polymorphed,
  Wishes,
  Genocides,
  Count,
}

/** Manners of the end, in the page's numbering. */
export enum How {
  Killed,
  Choked,
  Poisoned,
  Starved,
  Drowned,
  Burned,
  Dissolved,
  Crushed,
  Petrified,
  Slimed,
  Genocided,
  Panicked,
  Tricked,
  Quit,
  Escaped,
  Ascended,
}

/** How a killer's name is written: with an article, without, or alone. */
export enum KillerFormat {
  Article,
  Name,
  Alone,
}

export class Ending {
  constructor(
    readonly how: i32,
    readonly killer: string,
    readonly format: i32,
  ) {}
}

export enum Occupation {
  None,
  Eating,
  Studying,
  Dressing,
  Undressing,
  Digging,
  Unlocking,
  Forcing,
  Searching,
  Resting,
}

/** For trying out how a page copes with a checkpoint that it can't have resumed. */
export enum ResumeFault {
  None,
  Refused,
  Crash,
}

class Game {
  name: string = '';
  hero: Hero = new Hero();
  /** The level the hero is on. */
  level: Level = new Level();
  /** Levels left behind, in the order of the first visit. */
  others: Array<Level> = [];
  turn: i32 = 1;
  /** Seconds since 1970 at which the game began, and seconds played before the last save. */
  startedAt: i32 = 0;
  playedBefore: i32 = 0;
  nextMonsterId: i32 = 1;
  deepestLevel: i32 = 1;
  isExploreMode: bool = false;
  isDebugMode: bool = false;
  /** By object number: which object's picture and unidentified look it has in this game. */
  looks: StaticArray<i32> = new StaticArray<i32>(ITEM_COUNT);
  /** By object number: 1 when the hero knows what it is. */
  known: StaticArray<i32> = new StaticArray<i32>(ITEM_COUNT);
  /** By object number: what the hero calls the kind. */
  called: Array<string> = new Array<string>(ITEM_COUNT).fill('');
  /** By monster number: how many died, and whether the kind is extinct. */
  vanquished: StaticArray<i32> = new StaticArray<i32>(MONSTER_COUNT);
  genocided: StaticArray<i32> = new StaticArray<i32>(MONSTER_COUNT);
  conduct: StaticArray<i32> = new StaticArray<i32>(Conduct.Count);
  achievements: i32 = 0;
  /** The page's latest messages, so that they can still be read in the next sitting. */
  messages: Array<string> = [];

  // What follows is never saved: it lasts for a turn, for a command or for as long as the page is open.
  /** Seconds since 1970 at which this sitting began. */
  restartedAt: i32 = 0;
  /** Set when the game is over; the turn in progress still runs to its end. */
  ending: Ending | null = null;
  /** Level to go to once the turn is over: dungeon and number, and how the hero gets there. */
  nextDungeon: i32 = -1;
  nextLevel: i32 = 0;
  arrival: i32 = 0;
  /** What keeps the hero busy for more than a turn, how many turns it still takes, and the thing it is about. */
  occupation: i32 = Occupation.None;
  busyTurns: i32 = 0;
  busyWith: Thing | null = null;
  /** How many turns the command at hand shall take; 0 when the player gave no number. */
  repeats: i32 = 0;
  /** How heavy his load was when he last noticed it. */
  feltBurden: i32 = 0;
  /** The gods hold their hand over him until he can move again. */
  isProtected: bool = false;
  /** Heard or not, he kneels until he can move again. */
  isPraying: bool = false;
  /** Something happened that makes him look up from what he does. */
  isInterrupted: bool = false;

  resumeFault: i32 = ResumeFault.None;

  /** All but the level under the hero's feet and those left behind. */
  keep(archive: Archive): void {
    this.name = archive.text(this.name);
    this.hero.keep(archive);
    this.turn = archive.number(this.turn);
    this.startedAt = archive.number(this.startedAt);
    this.playedBefore = archive.number(this.playedBefore);
    this.nextMonsterId = archive.number(this.nextMonsterId);
    this.deepestLevel = archive.number(this.deepestLevel);
    this.isExploreMode = archive.flag(this.isExploreMode);
    this.isDebugMode = archive.flag(this.isDebugMode);
    archive.numbers(this.looks);
    archive.numbers(this.known);
    for (let i = 0; i < this.called.length; i++) this.called[i] = archive.text(this.called[i]);
    archive.numbers(this.vanquished);
    archive.numbers(this.genocided);
    archive.numbers(this.conduct);
    this.achievements = archive.number(this.achievements);
    const count = archive.length(this.messages.length);
    if (archive.isReading) this.messages = new Array<string>(count).fill('');
    for (let i = 0; i < count; i++) this.messages[i] = archive.text(this.messages[i]);
    setRandomState(archive.number(getRandomState()));
  }
}

export let game = new Game();

/** After a save that could not be read, nothing of it may stay. */
export function forgetGame(): void {
  game = new Game();
}
