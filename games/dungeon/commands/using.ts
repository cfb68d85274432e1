// Drinking and reading.
import { ITEM_CLASS, Item, ItemClass } from '../../generated/tables';
import { afflict, healHero, lasts } from '../creatures/harm';
import { Timer } from '../creatures/hero';
import { game } from '../game';
import { applyPotion, drink, raiseAbility } from '../items/drinking';
import { findThing, randomKind } from '../items/make-thing';
import { useUp } from '../items/pack';
import { readScroll, summon } from '../items/reading';
import { Blessing } from '../items/thing';
import { confirm } from '../port/screen';
import { refuse, say, spendTurn } from '../port/story';
import { below, between, oneIn } from '../random';
import { putDown } from '../world/ground';
import { setTerrain, terrainAt } from '../world/level';
import { Terrain } from '../world/terrain';
import { study } from './casting';
import { chooseThing } from './choose-thing';
import { showAttributes } from './pages';
import { wish } from './wishing';

/**
 * A single roll picks the outcome, and rolls that match no branch, such as 15 or 28, end at stale
 * water. A roll of 26 brings the demon only if oneIn(20) holds too; otherwise it also falls
 * through to the stale water.
 */
function drinkFromFountain(): void {
  const hero = game.hero;
  const chance = below(30);
  if (chance < 10) {
    say('That does you good.');
    hero.nutrition += between(1, 10);
  } else if (chance == 19) {
    say('You feel self-knowledgeable...');
    showAttributes();
  } else if (chance == 20) {
    say("The water is rotten, and doesn't stay down.");
    hero.nutrition -= between(10, 20);
  } else if (chance == 21) {
    say('The water is contaminated!');
    applyPotion(Item.PotionSickness, Blessing.Plain);
  } else if (chance == 22 || chance == 23) {
    say('Snakes pour out, and more snakes!');
    summon();
  } else if (chance == 24) {
    say('You attract a water nymph.  She leaves at once.');
  } else if (chance == 25) {
    say('Something sparkles at the bottom!');
    putDown(game.level, findThing(randomKind(ItemClass.Gem)), hero.x, hero.y);
  } else if (chance == 26 && oneIn(20)) {
    say('A water demon rises, bows, and grants you a wish!');
    wish();
  } else say('The water is stale.');
  // Drying up is rolled separately after any outcome, even the wish. The cell becomes floor, so
  // quaff no longer offers a fountain there.
  if (!oneIn(10)) return;
  say('The fountain dries up!');
  setTerrain(game.level, hero.x, hero.y, Terrain.Floor);
}

function drinkFromSink(): void {
  const chance = below(6);
  if (chance == 0) say('The water is icy.');
  else if (chance == 1) say('The water is warm.');
  else if (chance == 2) {
    say('The water is boiling hot!');
    healHero(-1);
  } else if (chance == 3) say('The faucet makes a strange noise.');
  else say('The water is cold.');
}

export function quaff(): bool {
  const terrain = terrainAt(game.level, game.hero.x, game.hero.y);
  // Water under the hero is offered before the pack. Answering no doesn't end the command but goes
  // on to the choice of a potion.
  if (terrain == Terrain.Fountain && confirm('Drink from the fountain?')) {
    drinkFromFountain();
    return true;
  }
  if (terrain == Terrain.Sink && confirm('Drink from the sink?')) {
    drinkFromSink();
    return true;
  }
  const potion = chooseThing('drink', (thing) => ITEM_CLASS[thing.kind] == ItemClass.Potion);
  if (potion == null) return false;
  // The class is tested again after the choice, so that nothing but a potion reaches useUp,
  // whatever chooseThing hands back.
  if (ITEM_CLASS[potion.kind] != ItemClass.Potion) return refuse('You cannot drink that!');
  // The potion is used up before it takes effect, but the object is still needed afterwards, by
  // drink and by the test for enlightenment.
  useUp(potion);
  drink(potion);
  if (potion.kind == Item.PotionEnlightenment) showAttributes();
  return true;
}

export function read(): bool {
  // Tested before the question, so a blind hero is neither asked for a text nor loses a scroll.
  if (lasts(Timer.Blind)) return refuse("You can't see to read!");
  const text = chooseThing(
    'read',
    (thing) => ITEM_CLASS[thing.kind] == ItemClass.Scroll || ITEM_CLASS[thing.kind] == ItemClass.Spellbook,
  );
  if (text == null) return false;
  if (ITEM_CLASS[text.kind] == ItemClass.Spellbook) return study(text);
  // The filter above doesn't let shirts in, yet a chosen one gets its own answer. This has to
  // stand before the scroll test, which would turn it away.
  if (text.kind == Item.TShirt || text.kind == Item.HawaiianShirt)
    return spendTurn('It says: "My parents dug this dungeon."');
  if (ITEM_CLASS[text.kind] != ItemClass.Scroll) return refuse('What a silly thing to read!');
  // Blank paper is read without being used up; other scrolls are used up before readScroll works
  // on them.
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
    // A roll of 0 gives a wish only if luck is not negative and oneIn(3) holds as well. If either
    // fails, the same 0 is still below 3 and raises an ability instead.
    if (chance == 0 && hero.luck >= 0 && oneIn(3)) wish();
    else if (chance < 3) raiseAbility(below(6));
    else if (chance < 5) {
      say('You feel better than ever!');
      healHero(400, 4);
    } else if (chance == 5) {
      say('A voice asks for your command.');
      summon();
    } else if (chance == 6) {
      afflict(Timer.Stunned, 5, 'The throne gives you a jolt!');
    } else say("This seat isn't meant for you...");
    // Rolled apart from the effect above, so the throne can vanish after any outcome, and a later
    // attempt to sit finds plain floor.
    if (oneIn(3)) {
      say('The throne thinks about itself, and is gone.');
      setTerrain(game.level, hero.x, hero.y, Terrain.Floor);
    }
    return true;
  }
  if (terrain == Terrain.Sink) say('The sink makes a wet seat.');
  else if (terrain == Terrain.Altar) say('The altar makes an unwise seat...');
  else say('The floor is cold, and you get up again.');
  return true;
}
