import {
  ATTACKS_PER_MONSTER,
  Beast,
  Effect,
  ITEM_CLASS,
  ITEM_VALUE,
  Item,
  ItemClass,
  MONSTER_ATTACKS,
  MONSTER_FLAGS,
  MONSTER_NAME,
  MONSTER_SIZE,
  MonsterFlag,
} from '../../generated/tables';
import { raiseLevel } from '../creatures/experience';
import { afflict, healHero, hurtHero, killHero } from '../creatures/harm';
import { Power, Timer } from '../creatures/hero';
import { hasPower } from '../creatures/powers';
import { Conduct, game, How, KillerFormat, Occupation } from '../game';
import { thereIs, theThing, thingName } from '../items/names';
import { splitThing, takeFromPack, takeIntoPack } from '../items/pack';
import { Blessing, Thing } from '../items/thing';
import { ask, confirm } from '../port/screen';
import { refuse, say } from '../port/story';
import { between, oneIn, percent } from '../random';
import { capital } from '../words';
import { putDown, takeUp } from '../world/ground';
import { thingsAt } from '../world/level';
import { chooseThing } from './choose-thing';
import { beginWork } from './occupation';

const YES: i32 = 121;
const QUIT: i32 = 113;

function nutritionOf(food: Thing): i32 {
  const isMeal = food.kind == Item.Corpse || food.kind == Item.Tin;
  const whole = isMeal
    ? 30 + 60 * (<i32>MONSTER_SIZE[max(food.monsterKind, 0)] + 1)
    : <i32>ITEM_VALUE[food.kind];
  return food.isPartlyEaten ? whole / 2 : whole;
}

function turnsFor(food: Thing): i32 {
  if (food.kind == Item.Corpse) return 2 + 3 * <i32>MONSTER_SIZE[max(food.monsterKind, 0)];
  return max(nutritionOf(food) / 160, 1);
}

function isMeat(food: Thing): bool {
  const kind = food.kind;
  return (
    kind == Item.Corpse ||
    kind == Item.Tin ||
    kind == Item.TripeRation ||
    kind == Item.Meatball ||
    kind == Item.MeatStick
  );
}

/** Also what is made with milk, eggs or honey. */
function comesFromAnimal(food: Thing): bool {
  const kind = food.kind;
  return (
    isMeat(food) ||
    kind == Item.Egg ||
    kind == Item.CreamPie ||
    kind == Item.CandyBar ||
    kind == Item.FortuneCookie ||
    kind == Item.Pancake ||
    kind == Item.LumpOfRoyalJelly
  );
}

function effectsOf(kind: i32): i32 {
  let effects = 0;
  for (let i = 0; i < ATTACKS_PER_MONSTER; i++) {
    const effect = <i32>MONSTER_ATTACKS[(kind * ATTACKS_PER_MONSTER + i) * 4 + 3];
    if (effect != 0) effects |= 1 << effect;
  }
  return effects;
}

function gain(power: i32, feeling: string): void {
  if ((game.hero.powers & power) != 0 || !oneIn(4)) return;
  game.hero.powers |= power;
  say(feeling);
}

/** What a creature's flesh gives to those who eat it, or does to them. */
function applyCorpse(kind: i32): void {
  const effects = effectsOf(kind);
  const hero = game.hero;
  if (kind == Beast.Cockatrice || kind == Beast.Chickatrice) {
    say('You turn to stone.');
    killHero(How.Petrified, `tasting ${MONSTER_NAME[kind]} meat`, KillerFormat.Name);
    return;
  }
  if (kind == Beast.GreenSlime) afflict(Timer.Slimed, 10);
  if (kind == Beast.Lizard) {
    hero.timers[Timer.Stoning] = 0;
    hero.timers[Timer.Confused] = min(hero.timers[Timer.Confused], 2);
  }
  if (kind == Beast.Newt && oneIn(3)) {
    hero.energy = min(hero.energy + between(1, 3), hero.maxEnergy);
    say('Your head hums.');
  }
  if (kind == Beast.FloatingEye && (hero.powers & Power.Telepathy) == 0) {
    hero.powers |= Power.Telepathy;
    say('Your thoughts reach further than before.');
  }
  if (kind == Beast.Wraith) raiseLevel(true);
  if (kind == Beast.Nurse) healHero(400);
  if (kind == Beast.Stalker) afflict(Timer.Invisible, 50);
  if (kind == Beast.VioletFungus || kind == Beast.Lichen) return;
  if ((effects & (1 << Effect.Hallucination)) != 0) afflict(Timer.Hallucinating, 100, 'You taste colours!');
  if ((effects & (1 << Effect.Fire)) != 0) gain(Power.FireResistance, 'Fire has lost its terror.');
  if ((effects & (1 << Effect.Cold)) != 0) gain(Power.ColdResistance, 'The cold has lost its teeth.');
  if ((effects & (1 << Effect.Sleep)) != 0) gain(Power.SleepResistance, 'You feel wide awake.');
  if ((effects & (1 << Effect.Shock)) != 0)
    gain(Power.ShockResistance, 'Sparks run over your skin, and tickle!');
  if ((effects & (1 << Effect.Poison)) == 0) return;
  if (hasPower(Power.PoisonResistance)) {
    gain(Power.PoisonResistance, 'You feel healthy.');
    return;
  }
  if (percent(80)) {
    say('That was poisonous!');
    hurtHero(between(1, 12), 'poisonous corpse', How.Poisoned);
  }
  gain(Power.PoisonResistance, 'You feel healthy.');
}

/** False when the meat was so old that the meal ends here. */
function isEdible(corpse: Thing): bool {
  const kind = corpse.monsterKind;
  if (kind == Beast.Lizard || kind == Beast.Lichen) return true;
  const age = (game.turn - corpse.age) / between(10, 29) + (corpse.blessing == Blessing.Cursed ? 2 : 0);
  const isRotten = (MONSTER_FLAGS[kind] & MonsterFlag.Undead) != 0;
  if (age > 5 || isRotten) {
    afflict(Timer.FoodPoisoned, between(10, 19), 'That meat was rotten!  You feel deathly sick.');
    return false;
  }
  if (age > 3) {
    say('You feel sick.');
    hurtHero(between(1, 8), 'rotted corpse', How.Poisoned);
  }
  return true;
}

function taste(food: Thing): void {
  switch (food.kind) {
    case Item.Apple:
    case Item.Pear:
    case Item.Orange:
    case Item.Melon:
    case Item.Banana:
      say(`${capital(theThing(food))} is delicious!`);
      break;
    case Item.FortuneCookie:
      say('In the cookie is a strip of paper: "Whoever stands on stairs has a way out."');
      game.conduct[Conduct.Reading]++;
      break;
    case Item.CreamPie:
      say('This pie tastes great!');
      break;
    case Item.Carrot:
      if (game.hero.timers[Timer.Blind] > 0) game.hero.timers[Timer.Blind] = 1;
      say('This carrot is delicious!');
      break;
    case Item.SprigOfWolfsbane:
      say('You feel purified.');
      break;
    case Item.EucalyptusLeaf:
      game.hero.timers[Timer.Ill] = 0;
      break;
    case Item.LumpOfRoyalJelly:
      game.hero.abilities[0] = min(game.hero.abilities[0] + 1, 118);
      healHero(between(1, 20));
      break;
    default:
      break;
  }
}

/** The rest of an interrupted meal stays; its first half is eaten only once. */
export function leaveMeal(food: Thing): void {
  if (!food.isPartlyEaten) {
    game.hero.nutrition += nutritionOf(food) / 2;
    food.isPartlyEaten = true;
  }
  const isHeavy = food.kind == Item.Corpse;
  if (isHeavy || takeIntoPack(food) == null) putDown(game.level, food, game.hero.x, game.hero.y);
}

export function finishMeal(food: Thing): void {
  const hero = game.hero;
  hero.nutrition += nutritionOf(food);
  if (food.kind == Item.Corpse) {
    say(`You finish eating the ${MONSTER_NAME[food.monsterKind]} corpse.`);
    applyCorpse(food.monsterKind);
  } else {
    taste(food);
    if (nutritionOf(food) >= 400) say(`You finish eating ${theThing(food)}.`);
  }
  if (hero.nutrition < 2000) return;
  say('You choke on it.');
  killHero(How.Choked, thingName(food), KillerFormat.Name);
}

function begin(food: Thing): bool {
  game.conduct[Conduct.Food]++;
  if (isMeat(food)) game.conduct[Conduct.Meat]++;
  if (comesFromAnimal(food)) game.conduct[Conduct.AnimalProducts]++;
  if (food.kind == Item.Corpse && !isEdible(food)) return true;
  if (game.hero.nutrition > 1500) say('There is hardly room for more.');
  const turns = turnsFor(food);
  if (turns <= 1) {
    say(`You eat ${theThing(food)}.`);
    finishMeal(food);
  } else beginWork(Occupation.Eating, turns, food);
  return true;
}

export function eat(): bool {
  const here = thingsAt(game.level, game.hero.x, game.hero.y);
  for (let i = 0; i < here.length; i++) {
    const food = here[i];
    if (ITEM_CLASS[food.kind] != ItemClass.Food) continue;
    const answer = ask(`${thereIs(food)} here; eat ${food.count == 1 ? 'it' : 'one'}?`, 'ynq', 110);
    if (answer == QUIT) return false;
    if (answer != YES) continue;
    const bite = food.count > 1 ? splitThing(food, 1) : food;
    if (bite === food) takeUp(game.level, food);
    return begin(bite);
  }
  const thing = chooseThing('eat', (thing) => ITEM_CLASS[thing.kind] == ItemClass.Food);
  if (thing == null) return false;
  if (ITEM_CLASS[thing.kind] != ItemClass.Food) return refuse('You cannot eat that!');
  if (game.hero.nutrition > 1200 && !confirm('You are already full.  Continue eating?')) return false;
  return begin(takeFromPack(thing, 1));
}
