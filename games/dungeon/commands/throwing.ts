// Throwing and shooting.

import { ITEM_CLASS, ITEM_PART, ITEM_WEIGHT, Item, ItemClass, ItemPart } from '../../generated/tables';
import { strikeWithMissile } from '../creatures/fight';
import { hurtHero } from '../creatures/harm';
import { Ability } from '../creatures/hero';
import { rankOf, Skill, skillOf } from '../creatures/skills';
import { game } from '../game';
import { theThing, thingName } from '../items/names';
import { takeFromPack, wornAt } from '../items/pack';
import { ANY_ARMOUR, ANY_RING, Blessing, Thing, Worn } from '../items/thing';
import { glyphOfThing } from '../items/thing-glyph';
import { hasOption } from '../options';
import { refuse, say, showFlash } from '../port/story';
import { below, between, oneIn } from '../random';
import { capital } from '../words';
import { putDown } from '../world/ground';
import { isInside, monsterAt, terrainAt } from '../world/level';
import { blocksSteps, Terrain } from '../world/terrain';
import { chooseSome, chooseThing } from './choose-thing';
import { askDirection, Direction } from './keys';

function launcherFor(missile: i32): Thing | null {
  const weapon = wornAt(Worn.Weapon);
  if (weapon == null || ITEM_PART[weapon.kind] != ItemPart.Launcher) return null;
  const isMatching = skillOf(weapon.kind) == skillOf(missile);
  return isMatching ? weapon : null;
}

function isBreakable(thing: Thing): bool {
  return ITEM_CLASS[thing.kind] == ItemClass.Potion || thing.kind == Item.Egg || thing.kind == Item.CreamPie;
}

function land(missile: Thing, x: i32, y: i32, hasHit: bool): void {
  if (isBreakable(missile)) {
    say(
      'The ' +
        (ITEM_CLASS[missile.kind] == ItemClass.Potion ? 'flask breaks and shatters.' : 'thing splatters.'),
    );
    return;
  }
  const isShot = ITEM_PART[missile.kind] == ItemPart.Missile;
  if (hasHit && isShot && missile.blessing != Blessing.Blessed && !oneIn(3)) return;
  const terrain = terrainAt(game.level, x, y);
  if (terrain == Terrain.Water || terrain == Terrain.Lava) return;
  missile.isThrown = true;
  putDown(game.level, missile, x, y);
}

function fly(missile: Thing, direction: Direction, launcher: Thing | null): void {
  const hero = game.hero;
  const weight = <i32>ITEM_WEIGHT[missile.kind];
  const strength = min(hero.abilities[Ability.Strength], 18);
  const range = launcher != null ? 12 : max(strength / 2 - weight / 40, 1);
  const name = theThing(missile);
  let x = hero.x;
  let y = hero.y;
  if (direction.dz != 0) {
    if (direction.dz < 0) {
      say(`${capital(name)} comes back down on your head.`);
      hurtHero(between(1, 4), 'falling object');
    }
    land(missile, x, y, false);
    return;
  }
  for (let step = 0; step < range; step++) {
    const nextX = x + direction.dx;
    const nextY = y + direction.dy;
    if (!isInside(nextX, nextY) || blocksSteps(terrainAt(game.level, nextX, nextY))) break;
    x = nextX;
    y = nextY;
    showFlash(x, y, glyphOfThing(missile));
    const monster = monsterAt(game.level, x, y);
    if (monster == null || monster.disguise != 0) continue;
    const hasHit = strikeWithMissile(monster, missile, launcher, name);
    if (hasHit || oneIn(3)) {
      land(missile, x, y, hasHit);
      return;
    }
  }
  land(missile, x, y, false);
}

/** Skilled hands let more than one go at a time. */
function volley(missile: Thing, launcher: Thing | null): i32 {
  const isVolley =
    launcher != null || missile.kind == Item.Dagger || ITEM_PART[missile.kind] == ItemPart.Missile;
  if (!isVolley) return 1;
  const rank = rankOf(skillOf(missile.kind));
  return min(1 + below(rank > 2 ? 3 : 2), missile.count);
}

function shoot(thing: Thing, wanted: i32): bool {
  if ((thing.worn & (ANY_ARMOUR | ANY_RING | Worn.Amulet)) != 0)
    return refuse('You cannot throw something you are wearing.');
  const direction = askDirection();
  if (direction == null) return false;
  if (direction.dx == 0 && direction.dy == 0 && direction.dz == 0)
    return refuse('It would only come down on your own feet.');
  const launcher = launcherFor(thing.kind);
  const count = wanted > 0 ? min(wanted, thing.count) : volley(thing, launcher);
  const verb = launcher != null ? 'shoot ' : 'throw ';
  for (let i = 0; i < count; i++) {
    const missile = takeFromPack(thing, 1);
    if (i == 0) say(`You ${verb}${count > 1 ? `${count} of them` : thingName(missile)}.`);
    fly(missile, direction, launcher);
  }
  return true;
}

export function throwThing(): bool {
  const choice = chooseSome('throw', (thing) => {
    const itemClass = ITEM_CLASS[thing.kind];
    return (
      (itemClass == ItemClass.Weapon || itemClass == ItemClass.Gem || itemClass == ItemClass.Potion) &&
      (thing.worn & Worn.Weapon) == 0
    );
  });
  if (choice == null || choice.thing == null) return false;
  return shoot(choice.thing!, choice.count);
}

/** What a hero puts into his empty quiver by himself. */
function nextMissile(): Thing | null {
  const pack = game.hero.pack;
  for (let i = 0; i < pack.length; i++) {
    if (pack[i].worn == 0 && ITEM_PART[pack[i].kind] == ItemPart.Missile) return pack[i];
  }
  return null;
}

export function fire(): bool {
  const quiver = wornAt(Worn.Quiver);
  if (quiver == null) {
    const next = hasOption('autoquiver') ? nextMissile() : null;
    if (next != null) {
      next.worn = Worn.Quiver;
      say(`Into your quiver ${next.count == 1 ? 'goes' : 'go'} ${thingName(next)}.`);
      return shoot(next, -1);
    }
    say('Your quiver is empty!');
    const thing = chooseThing(
      'fire',
      (missile) => ITEM_PART[missile.kind] == ItemPart.Missile || skillOf(missile.kind) == Skill.Dagger,
    );
    if (thing == null) return false;
    if ((thing.worn & Worn.Weapon) == 0) thing.worn = Worn.Quiver;
    return shoot(thing, -1);
  }
  return shoot(quiver, -1);
}
