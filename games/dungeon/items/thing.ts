import { Archive } from '../saving/archive';

export enum Blessing {
  Cursed = -1,
  Plain = 0,
  Blessed = 1,
}

/** Where a thing is worn, wielded or put on; bits, since a cursed weapon may fill two places. */
export enum Worn {
  Weapon = 1,
  Quiver = 2,
  Offhand = 4,
  BodyArmour = 8,
  Cloak = 16,
  Helmet = 32,
  Gloves = 64,
  Boots = 128,
  Shield = 256,
  Shirt = 512,
  LeftRing = 1024,
  RightRing = 2048,
  Amulet = 4096,
  Eyes = 8192,
}

export const ANY_ARMOUR: i32 =
  Worn.BodyArmour | Worn.Cloak | Worn.Helmet | Worn.Gloves | Worn.Boots | Worn.Shield | Worn.Shirt;
/** In the order in which they come off. */
export const ARMOUR_PLACES: StaticArray<i32> = [
  Worn.Cloak,
  Worn.BodyArmour,
  Worn.Shirt,
  Worn.Helmet,
  Worn.Gloves,
  Worn.Boots,
  Worn.Shield,
];
export const ANY_RING: i32 = Worn.LeftRing | Worn.RightRing;

export class Thing {
  /** Object number of the build. */
  kind: i32 = 0;
  count: i32 = 1;
  /** Inventory letter; kept after a drop, so that the thing gets it back. */
  letter: i32 = 0;
  x: i32 = 0;
  y: i32 = 0;
  blessing: i32 = Blessing.Plain;
  isBlessingKnown: bool = false;
  /** Plus or minus of weapons, armour and some rings; charges of wands and tools. */
  bonus: i32 = 0;
  isBonusKnown: bool = false;
  /** Bits of `Worn`. */
  worn: i32 = 0;
  /** Whose corpse, statue, egg or tin it is; -1 for none. */
  monsterKind: i32 = -1;
  /** Name the hero gave to this one thing. */
  name: string = '';
  /** Turn of death for corpses, remaining turns of light for lamps, nutrition left for half-eaten food. */
  age: i32 = 0;
  isPoisoned: bool = false;
  isLit: bool = false;
  isLocked: bool = false;
  isPartlyEaten: bool = false;
  isRusty: bool = false;
  /** Thrown or fired by the hero: picked up again without asking. */
  isThrown: bool = false;
  contents: Array<Thing> = [];

  keep(archive: Archive): void {
    this.kind = archive.number(this.kind);
    this.count = archive.number(this.count);
    this.letter = archive.number(this.letter);
    this.x = archive.number(this.x);
    this.y = archive.number(this.y);
    this.blessing = archive.number(this.blessing);
    this.bonus = archive.number(this.bonus);
    this.worn = archive.number(this.worn);
    this.monsterKind = archive.number(this.monsterKind);
    this.name = archive.text(this.name);
    this.age = archive.number(this.age);
    this.isBlessingKnown = archive.flag(this.isBlessingKnown);
    this.isBonusKnown = archive.flag(this.isBonusKnown);
    this.isPoisoned = archive.flag(this.isPoisoned);
    this.isLit = archive.flag(this.isLit);
    this.isLocked = archive.flag(this.isLocked);
    this.isPartlyEaten = archive.flag(this.isPartlyEaten);
    this.isRusty = archive.flag(this.isRusty);
    this.isThrown = archive.flag(this.isThrown);
    archive.all(this.contents);
  }
}

export function removeThing(things: Array<Thing>, thing: Thing): void {
  const index = things.indexOf(thing);
  if (index >= 0) things.splice(index, 1);
}
