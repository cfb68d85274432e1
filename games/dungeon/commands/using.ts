// Drinking and reading.
import { ITEM_CLASS, Item, ItemClass } from '../../generated/tables';
import { afflict, healHero, lasts } from '../creatures/harm';
import { Timer } from '../creatures/hero';
import { game } from '../game';
import { applyPotion, drink, raiseAbility } from '../items/drinking';
import { findThing, randomKind } from '../items/make-thing';
import { useUp } from '../items/pack';
import { readScroll } from '../items/reading';
import { Blessing } from '../items/thing';
import { confirm } from '../port/screen';
import { say } from '../port/story';
import { below, between, oneIn } from '../random';
import { putDown } from '../world/ground';
import { setTerrain, terrainAt } from '../world/level';
import { Terrain } from '../world/terrain';
import { study } from './casting';
import { chooseThing } from './choose-thing';
import { showAttributes } from './pages';
import { wish } from './wishing';
import { summonOne } from './zapping';

function drinkFromFountain(): void {
  const hero = game.hero;
  const chance = below(30);
  if (chance < 10) {
    say('The cool draught refreshes you.');
    hero.nutrition += between(1, 10);
  } else if (chance == 19) {
    say('You feel self-knowledgeable...');
    showAttributes();
  } else if (chance == 20) {
    say('The water is foul!  You gag and vomit.');
    hero.nutrition -= between(10, 20);
  } else if (chance == 21) {
    say('The water is contaminated!');
    applyPotion(Item.PotionSickness, Blessing.Plain);
  } else if (chance == 22 || chance == 23) {
    say('An endless stream of snakes pours forth!');
    summonOne();
  } else if (chance == 24) {
    say('You attract a water nymph.  She leaves at once.');
  } else if (chance == 25) {
    say('You spot a gem in the sparkling waters!');
    putDown(game.level, findThing(randomKind(ItemClass.Gem)), hero.x, hero.y);
  } else if (chance == 26 && oneIn(20)) {
    say('Grateful for his release, a water demon grants you a wish!');
    wish();
  } else say('This tepid water is tasteless.');
  if (!oneIn(10)) return;
  say('The fountain dries up!');
  setTerrain(game.level, hero.x, hero.y, Terrain.Floor);
}

function drinkFromSink(): void {
  const chance = below(6);
  if (chance == 0) say('You take a sip of very cold water.');
  else if (chance == 1) say('You take a sip of very warm water.');
  else if (chance == 2) {
    say('You take a sip of scalding hot water.');
    healHero(-1);
  } else if (chance == 3) say('The faucet makes a strange noise.');
  else say('You take a sip of cold water.');
}

export function quaff(): bool {
  const terrain = terrainAt(game.level, game.hero.x, game.hero.y);
  if (terrain == Terrain.Fountain && confirm('Drink from the fountain?')) {
    drinkFromFountain();
    return true;
  }
  if (terrain == Terrain.Sink && confirm('Drink from the sink?')) {
    drinkFromSink();
    return true;
  }
  const choice = chooseThing('drink', (thing) => ITEM_CLASS[thing.kind] == ItemClass.Potion);
  if (choice == null || choice.thing == null) return false;
  const potion = choice.thing!;
  if (ITEM_CLASS[potion.kind] != ItemClass.Potion) {
    say('You cannot drink that!');
    return false;
  }
  useUp(potion);
  drink(potion);
  if (potion.kind == Item.PotionEnlightenment) showAttributes();
  return true;
}

export function read(): bool {
  if (lasts(Timer.Blind)) {
    say("You can't see to read!");
    return false;
  }
  const choice = chooseThing(
    'read',
    (thing) => ITEM_CLASS[thing.kind] == ItemClass.Scroll || ITEM_CLASS[thing.kind] == ItemClass.Spellbook,
  );
  if (choice == null || choice.thing == null) return false;
  const text = choice.thing!;
  if (ITEM_CLASS[text.kind] == ItemClass.Spellbook) return study(text);
  if (text.kind == Item.TShirt || text.kind == Item.HawaiianShirt) {
    say('It reads: "I went down to the dungeon and all I got was this lousy shirt."');
    return true;
  }
  if (ITEM_CLASS[text.kind] != ItemClass.Scroll) {
    say('That is a silly thing to read.');
    return false;
  }
  if (text.kind != Item.ScrollBlankPaper) useUp(text);
  readScroll(text);
  return true;
}

export function sit(): bool {
  const hero = game.hero;
  const terrain = terrainAt(game.level, hero.x, hero.y);
  if (terrain == Terrain.Throne) {
    say('You sit on the opulent throne.');
    const chance = below(10);
    if (chance == 0 && hero.luck >= 0 && oneIn(3)) wish();
    else if (chance < 3) raiseAbility(below(6));
    else if (chance < 5) {
      say('You feel much, much better!');
      healHero(400, 4);
    } else if (chance == 5) {
      say('A voice echoes: "By thy Imperious order..."');
      summonOne();
    } else if (chance == 6) {
      say('An electric shock shoots through your body!');
      afflict(Timer.Stunned, 5);
    } else say('You feel somehow out of place...');
    if (oneIn(3)) {
      say('The throne vanishes in a puff of logic.');
      setTerrain(game.level, hero.x, hero.y, Terrain.Floor);
    }
    return true;
  }
  if (terrain == Terrain.Sink) say('You sit on the sink.  Your rump gets wet.');
  else if (terrain == Terrain.Altar) say('You sit on the altar.  You have a forbidding feeling...');
  else say('Having fun sitting on the floor?');
  return true;
}
