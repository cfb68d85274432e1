// What potions do to those who drink them. Spells and fountains borrow from here.
import { Item } from '../../generated/tables';
import { raiseLevel } from '../creatures/experience';
import { afflict, healHero, hurtHero, lasts } from '../creatures/harm';
import { Ability, Power, Timer } from '../creatures/hero';
import { hasPower } from '../creatures/powers';
import { game, How, KillerFormat } from '../game';
import { say } from '../port/story';
import { below, between, dice } from '../random';
import { cellAt } from '../world/level';
import { discover } from './identify';
import { Blessing, Thing } from './thing';
import { glyphOfThing } from './thing-glyph';

const ABILITY_FEELINGS: StaticArray<string> = [
  'stronger',
  'more agile',
  'tougher',
  'smarter',
  'wiser',
  'more charismatic',
];

export function raiseAbility(ability: i32): bool {
  const hero = game.hero;
  const limit = ability == Ability.Strength ? 118 : 18;
  if (hero.abilities[ability] >= limit) return false;
  hero.abilities[ability] +=
    ability == Ability.Strength && hero.abilities[ability] >= 18 ? between(3, 10) : 1;
  hero.abilities[ability] = min(hero.abilities[ability], limit);
  hero.bestAbilities[ability] = max(hero.bestAbilities[ability], hero.abilities[ability]);
  say(`You feel ${ABILITY_FEELINGS[ability]}!`);
  return true;
}

export function cureBlindness(): void {
  if (lasts(Timer.Blind)) game.hero.timers[Timer.Blind] = 1;
}

export function senseMonsters(turns: i32): void {
  if (game.level.monsters.length == 0) say('You feel threatened.');
  else say('You know who walks these halls.');
  afflict(Timer.Detecting, turns);
}

export function senseThings(onlyKind: i32 = -1): void {
  const level = game.level;
  let count = 0;
  for (let i = 0; i < level.things.length; i++) {
    const thing = level.things[i];
    if (onlyKind >= 0 && thing.kind != onlyKind) continue;
    level.remembered[cellAt(thing.x, thing.y)] = <u16>(glyphOfThing(thing) + 1);
    count++;
  }
  const what = onlyKind == Item.GoldPiece ? 'gold' : 'objects';
  say(count == 0 ? 'Your senses reach out and find nothing.' : `Your senses reach out and find ${what}.`);
}

/** Rated by the luck of the bottle: cursed ones do less, or worse. */
export function applyPotion(kind: i32, blessing: i32): void {
  const hero = game.hero;
  const isCursed = blessing == Blessing.Cursed;
  const isBlessed = blessing == Blessing.Blessed;
  switch (kind) {
    case Item.PotionHealing:
      say('You feel better.');
      healHero(dice(6 + 2 * blessing, 4), isCursed ? 0 : 1);
      cureBlindness();
      break;
    case Item.PotionExtraHealing:
      say('You feel much better.');
      healHero(dice(6 + 2 * blessing, 8), isBlessed ? 5 : isCursed ? 0 : 2);
      cureBlindness();
      hero.timers[Timer.Hallucinating] = 0;
      break;
    case Item.PotionFullHealing:
      say('You feel completely healed.');
      healHero(400, isBlessed ? 8 : 4);
      cureBlindness();
      hero.timers[Timer.Ill] = 0;
      hero.timers[Timer.FoodPoisoned] = 0;
      break;
    case Item.PotionGainLevel:
      if (isCursed) {
        say('Something in you objects.');
        break;
      }
      say('You feel more experienced.');
      raiseLevel(true);
      break;
    case Item.PotionGainEnergy:
      say(isCursed ? 'You feel lackluster.' : 'Power tingles in your fingers.');
      hero.maxEnergy = max(hero.maxEnergy + (isCursed ? -3 : between(2, 6)), 0);
      hero.energy = min(hero.energy + dice(3, 6), hero.maxEnergy);
      break;
    case Item.PotionGainAbility:
      if (isCursed) say('That was a nasty brew!');
      else if (!raiseAbility(below(6))) say('Something in you is gone.');
      break;
    case Item.PotionRestoreAbility:
      say('Whatever was amiss is well again!');
      for (let i = 0; i < 6; i++) hero.abilities[i] = max(hero.abilities[i], hero.bestAbilities[i]);
      break;
    case Item.PotionConfusion:
      afflict(Timer.Confused, between(8, 20), 'Which way was up again?');
      break;
    case Item.PotionBlindness:
      afflict(Timer.Blind, between(25, 100), 'It grows dark before your eyes.');
      break;
    case Item.PotionParalysis:
      if (hasPower(Power.FreeAction)) {
        say('You stiffen momentarily.');
        break;
      }
      afflict(Timer.Paralysed, between(5, 13), 'Your feet no longer obey!');
      break;
    case Item.PotionSpeed:
      afflict(Timer.Fast, between(30, 100), 'You feel yourself moving faster.  You feel faster.');
      break;
    case Item.PotionLevitation:
      afflict(Timer.Levitating, between(20, 100), 'Your feet leave the ground!');
      break;
    case Item.PotionHallucination:
      afflict(Timer.Hallucinating, between(100, 300), 'The walls begin to sing in colours!');
      break;
    case Item.PotionInvisibility:
      afflict(Timer.Invisible, between(50, 150), 'Your hands have vanished, and so has the rest of you.');
      break;
    case Item.PotionSeeInvisible:
      say('You feel perceptive.');
      hero.powers |= Power.SeeInvisible;
      cureBlindness();
      break;
    case Item.PotionFruitJuice:
      say('This tastes of fruit.');
      hero.nutrition += 20;
      break;
    case Item.PotionBooze:
      afflict(Timer.Confused, dice(3, 8), 'This burns all the way down!');
      healHero(1);
      hero.nutrition += 10;
      break;
    case Item.PotionEnlightenment:
      say('You feel self-knowledgeable...');
      break;
    case Item.PotionMonsterDetection:
      senseMonsters(20);
      break;
    case Item.PotionObjectDetection:
      senseThings();
      break;
    case Item.PotionSleeping:
      if (hasPower(Power.SleepResistance)) say('You yawn.');
      else afflict(Timer.Asleep, between(10, 25), 'You fall asleep!');
      break;
    case Item.PotionSickness:
      say('This tastes of poison.');
      if (hasPower(Power.PoisonResistance)) break;
      hero.abilities[Ability.Strength] = max(hero.abilities[Ability.Strength] - between(1, 3), 3);
      hurtHero(between(1, 10), 'a contaminated potion', How.Poisoned, KillerFormat.Name);
      break;
    case Item.PotionAcid:
      say('This burns a lot!');
      hurtHero(dice(isCursed ? 2 : 1, 10), 'a potion of acid', How.Killed, KillerFormat.Name);
      hero.timers[Timer.Stoning] = 0;
      break;
    case Item.PotionPolymorph:
      say('You feel a little strange, but nothing about you changes.');
      break;
    case Item.PotionOil:
      say('That was smooth!');
      break;
    case Item.PotionWater:
      if (isBlessed) {
        say('You bow your head.');
        hero.timers[Timer.Ill] = 0;
        hero.virtue += 2;
      } else if (isCursed) {
        say('You hold your head very high.');
        hero.virtue -= 2;
      } else say('This tastes like water.');
      hero.nutrition += between(1, 10);
      break;
    default:
      say('That tasted strange.');
  }
}

/** Kinds that leave the drinker none the wiser. */
function isObvious(kind: i32): bool {
  return (
    kind != Item.PotionSeeInvisible &&
    kind != Item.PotionFruitJuice &&
    kind != Item.PotionPolymorph &&
    kind != Item.PotionOil &&
    kind != Item.PotionRestoreAbility
  );
}

export function drink(potion: Thing): void {
  applyPotion(potion.kind, potion.blessing);
  if (isObvious(potion.kind)) discover(potion.kind);
}
