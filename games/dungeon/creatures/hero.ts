import { Thing } from '../items/thing';
import { Archive } from '../saving/archive';
import { Monster } from './monster';

export enum Ability {
  Strength,
  Dexterity,
  Constitution,
  Intelligence,
  Wisdom,
  Charisma,
}

/** What befalls the hero for some turns; places in `Hero.timers`. */
export enum Timer {
  Blind,
  Confused,
  Stunned,
  Hallucinating,
  Deaf,
  Levitating,
  Fast,
  Invisible,
  SeeInvisible,
  Paralysed,
  Asleep,
  FoodPoisoned,
  Ill,
  Slimed,
  Stoning,
  Strangled,
  WoundedLegs,
  Detecting,
  Protected,
  Count,
}

/** Lasting powers; bits of `Hero.powers`, some of which worn things grant as well. */
export enum Power {
  FireResistance = 1,
  ColdResistance = 2,
  SleepResistance = 4,
  ShockResistance = 8,
  PoisonResistance = 16,
  SeeInvisible = 32,
  Telepathy = 64,
  Infravision = 128,
  Searching = 256,
  Stealth = 512,
  Warning = 1024,
  Regeneration = 2048,
  SlowDigestion = 4096,
  Levitation = 8192,
  Speed = 16384,
  Invisibility = 32768,
  Reflection = 65536,
  MagicResistance = 131072,
  FreeAction = 262144,
  TeleportControl = 524288,
  Conflict = 1048576,
  Aggravation = 2097152,
  Hunger = 4194304,
  Teleporting = 8388608,
  LifeSaving = 16777216,
  PolymorphControl = 33554432,
  StoneResistance = 67108864,
}

export const SKILL_COUNT: i32 = 38;
export const MAX_SPELLS: i32 = 52;
export const FULL_MEMORY: i32 = 20000;

export class Spell {
  constructor(
    /** Object number of its book. */
    public book: i32 = 0,
    /** Turns until it is forgotten. */
    public memory: i32 = FULL_MEMORY,
  ) {}

  keep(archive: Archive): void {
    this.book = archive.number(this.book);
    this.memory = archive.number(this.memory);
  }
}

export class Hero {
  x: i32 = 0;
  y: i32 = 0;
  /** Numbers into the tables of roles and races. */
  role: i32 = 0;
  race: i32 = 0;
  isFemale: bool = false;
  /** -1 chaotic, 0 neutral, 1 lawful. */
  alignment: i32 = 0;
  /** How well the hero lives up to it. */
  virtue: i32 = 0;
  /** By `Ability`; a strength above 18 counts hundredths: 19 is 18/01, 118 is 18/100. */
  abilities: StaticArray<i32> = new StaticArray<i32>(6);
  bestAbilities: StaticArray<i32> = new StaticArray<i32>(6);
  level: i32 = 1;
  experience: i32 = 0;
  health: i32 = 10;
  maxHealth: i32 = 10;
  energy: i32 = 1;
  maxEnergy: i32 = 1;
  nutrition: i32 = 900;
  gold: i32 = 0;
  /** He brought it along, so it earns him no points. */
  ownGold: i32 = 0;
  luck: i32 = 0;
  /** Turn from which a prayer is safe again. */
  prayerAt: i32 = 300;
  godAnger: i32 = 0;
  /** By `Timer`: turns left. */
  timers: StaticArray<i32> = new StaticArray<i32>(Timer.Count);
  /** Bits of `Power` that are the hero's own. */
  powers: i32 = 0;
  movement: i32 = 12;
  /** Turns left in a trap, and its kind. */
  trapped: i32 = 0;
  isTwoWeapon: bool = false;
  /** Proficiency by skill: 0 restricted, 1 unskilled, 2 basic, 3 skilled, 4 expert, 5 and 6 for bare hands. */
  skills: StaticArray<i32> = new StaticArray<i32>(SKILL_COUNT);
  training: StaticArray<i32> = new StaticArray<i32>(SKILL_COUNT);
  skillSlots: i32 = 0;
  spells: Array<Spell> = [];
  pack: Array<Thing> = [];
  /** Whom he rides; nobody else sees it among the monsters. */
  steed: Monster | null = null;
  /** Not saved: id of whom the hero attacked since the map was last shown, -1 for nobody. */
  target: i32 = -1;

  keep(archive: Archive): void {
    this.x = archive.number(this.x);
    this.y = archive.number(this.y);
    this.role = archive.number(this.role);
    this.race = archive.number(this.race);
    this.isFemale = archive.flag(this.isFemale);
    this.alignment = archive.number(this.alignment);
    this.virtue = archive.number(this.virtue);
    archive.numbers(this.abilities);
    archive.numbers(this.bestAbilities);
    this.level = archive.number(this.level);
    this.experience = archive.number(this.experience);
    this.health = archive.number(this.health);
    this.maxHealth = archive.number(this.maxHealth);
    this.energy = archive.number(this.energy);
    this.maxEnergy = archive.number(this.maxEnergy);
    this.nutrition = archive.number(this.nutrition);
    this.gold = archive.number(this.gold);
    this.luck = archive.number(this.luck);
    this.prayerAt = archive.number(this.prayerAt);
    this.godAnger = archive.number(this.godAnger);
    archive.numbers(this.timers);
    this.powers = archive.number(this.powers);
    this.movement = archive.number(this.movement);
    this.trapped = archive.number(this.trapped);
    this.isTwoWeapon = archive.flag(this.isTwoWeapon);
    archive.numbers(this.skills);
    archive.numbers(this.training);
    this.skillSlots = archive.number(this.skillSlots);
    archive.all(this.spells);
    archive.all(this.pack);
    if (archive.format < 3) return;
    this.ownGold = archive.number(this.ownGold);
    if (!archive.flag(this.steed != null)) return;
    if (archive.isReading) this.steed = new Monster();
    this.steed!.keep(archive);
  }
}
