// Gods: prayer and sacrifice.
import { Item, ItemClass, MONSTER_LEVEL } from '../../generated/tables';
import { Hunger, hungerState } from '../creatures/burden';
import { afflict, endDeadlyConditions, hasDeadlyCondition, healHero, hurtHero } from '../creatures/harm';
import { Power, Timer } from '../creatures/hero';
import { hasPower } from '../creatures/powers';
import { Conduct, game, How, KillerFormat } from '../game';
import { findThing, randomKind } from '../items/make-thing';
import { thereIs } from '../items/names';
import { takeFromPack } from '../items/pack';
import { removeCurses } from '../items/reading';
import { confirm } from '../port/screen';
import { refuse, say, spendTurn } from '../port/story';
import { between, dice, oneIn } from '../random';
import { capital } from '../words';
import { putDown, takeUp } from '../world/ground';
import { hasFlag, terrainAt, thingsAt } from '../world/level';
import { CellFlag, Terrain } from '../world/terrain';
import { chooseThing } from './choose-thing';

const GODS: StaticArray<string> = ['the Shadow', 'the Balance', 'the Light'];

function godName(): string {
  return GODS[game.hero.alignment + 1];
}

function isInTrouble(): bool {
  const hero = game.hero;
  const isWounded = hero.health < 6 || hero.health * 7 < hero.maxHealth;
  return isWounded || hungerState() >= Hunger.Weak || hasDeadlyCondition();
}

function mend(): void {
  const hero = game.hero;
  if (hungerState() >= Hunger.Weak) {
    say('Your stomach feels content.');
    hero.nutrition = 900;
  }
  endDeadlyConditions();
  if (hero.health * 7 < hero.maxHealth || hero.health < 6) {
    say('You feel much better.');
    hero.maxHealth = max(hero.maxHealth, hero.level * 5 + 11);
    healHero(hero.maxHealth);
  }
}

function smite(): void {
  say(`You feel that ${godName()} is displeased.`);
  if (!oneIn(3)) {
    game.hero.luck -= 3;
    return;
  }
  say('Lightning comes down on you!');
  if (hasPower(Power.ShockResistance)) say('It has no effect on you.');
  else hurtHero(dice(3, 8), `the wrath of ${godName()}`, How.Killed, KillerFormat.Name);
}

export function pray(): bool {
  const hero = game.hero;
  if (!confirm('Do you really want to pray?')) return false;
  game.conduct[Conduct.Atheism]++;
  say(`You begin praying to ${godName()}.`);
  const isHeard =
    hero.luck >= 0 &&
    hero.godAnger == 0 &&
    hero.virtue >= 0 &&
    game.turn >= hero.prayerAt - (isInTrouble() ? 200 : 0);
  if (isHeard) {
    say('A soft light comes down on you.');
    if (isInTrouble()) mend();
    else if (oneIn(3)) removeCurses(false);
    else say(`${capital(godName())} looks on you kindly.`);
    game.isProtected = true;
  } else smite();
  hero.prayerAt = game.turn + between(500, 1000);
  game.isPraying = true;
  afflict(Timer.Paralysed, 3);
  return true;
}

export function offer(): bool {
  const hero = game.hero;
  const level = game.level;
  if (terrainAt(level, hero.x, hero.y) != Terrain.Altar) return refuse('There is no altar under your feet.');
  const here = thingsAt(level, hero.x, hero.y);
  for (let i = 0; i < here.length; i++) {
    if (here[i].kind != Item.Corpse || !confirm(`${thereIs(here[i])} here; sacrifice it?`)) continue;
    takeUp(level, here[i]);
    sacrifice(here[i].monsterKind, game.turn - here[i].age < 50);
    return true;
  }
  const chosen = chooseThing('sacrifice', (thing) => thing.kind == Item.Corpse);
  if (chosen == null || chosen.kind != Item.Corpse) return false;
  const corpse = takeFromPack(chosen, 1);
  sacrifice(corpse.monsterKind, game.turn - corpse.age < 50);
  return true;
}

function sacrifice(kind: i32, isFresh: bool): void {
  const hero = game.hero;
  const level = game.level;
  game.conduct[Conduct.Atheism]++;
  const altar = hasFlag(level, hero.x, hero.y, CellFlag.Lawful)
    ? 1
    : hasFlag(level, hero.x, hero.y, CellFlag.Chaotic)
      ? -1
      : 0;
  if (!isFresh) {
    say('Nothing happens.');
    return;
  }
  say('Light takes your gift away!');
  if (altar != hero.alignment) {
    say('Another god has taken it.');
    hero.luck--;
    return;
  }
  hero.virtue += 3;
  hero.godAnger = 0;
  hero.prayerAt = max(hero.prayerAt - 50 * (<i32>MONSTER_LEVEL[kind] + 1), game.turn);
  hero.luck = min(hero.luck + 1, 5);
  if (hero.luck < 3 || !oneIn(6)) {
    say('There may be hope for you.');
    return;
  }
  say('A gift lies at your feet!');
  putDown(level, findThing(randomKind(ItemClass.Weapon)), hero.x, hero.y);
}

export function turnUndead(): bool {
  return spendTurn('You speak the old words.  Nobody seems to hear them.');
}
