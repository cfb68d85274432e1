// Spells: learning them from books, casting them, and the list that shows the chances.
import {
  BUILD,
  BUILD_SLASHEM,
  ITEM_CLASS,
  ITEM_NAME,
  ITEM_VALUE,
  Item,
  ItemClass,
} from '../../generated/tables';
import { flitHero } from '../creatures/attack-effects';
import { afflict, hurtHero, lasts } from '../creatures/harm';
import { Ability, FULL_MEMORY, MAX_SPELLS, Spell, Timer } from '../creatures/hero';
import { practise, rankOf, schoolOf, skillName } from '../creatures/skills';
import { Conduct, game, Occupation } from '../game';
import { applyPotion, cureBlindness, senseMonsters, senseThings } from '../items/drinking';
import { discover } from '../items/identify';
import { letterAt, useUp, wornAt } from '../items/pack';
import { applyScroll, lightUp, mapLevel, removeCurses, summon } from '../items/reading';
import { Blessing, Thing, Worn } from '../items/thing';
import { Menu } from '../port/menu';
import { refuse, say, spendTurn, useSpell } from '../port/story';
import { tellSpell } from '../port/window-port';
import { between, dice, percent } from '../random';
import { searchAround } from '../world/searching';
import { askDirection } from './keys';
import { beginWork } from './occupation';
import { sendMagic } from './zapping';

function spellName(book: i32): string {
  return ITEM_NAME[book].replace('spellbook of ', '');
}

/** So many of them the page knows; -1 before it is told of any. */
let toldSpells: i32 = -1;

export function reportSpells(): void {
  const spells = game.hero.spells;
  const isLearned = toldSpells >= 0;
  for (let i = max(toldSpells, 0); i < spells.length; i++) tellSpell(spellName(spells[i].book), isLearned);
  toldSpells = spells.length;
}

/** In hundredths: clever and practised casters in light clothes fail seldom. */
function failureOf(book: i32): i32 {
  const hero = game.hero;
  const isWise = hero.role == 3 || hero.role == 6 || hero.role == 5;
  const mind = hero.abilities[isWise ? Ability.Wisdom : Ability.Intelligence];
  const level = <i32>ITEM_VALUE[book];
  const rank = max(rankOf(schoolOf(book)), 1) - 1;
  let chance = (11 * mind) / 2 + rank * 12 + hero.level * 4 - (level - 1) * 18;
  const armour = wornAt(Worn.BodyArmour);
  if (armour != null && ITEM_VALUE[armour.kind] > 2) chance -= 60;
  if (wornAt(Worn.Shield) != null) chance -= 20;
  if (wornAt(Worn.Helmet) != null) chance -= 5;
  if (hero.role == 12) chance += 15;
  return 100 - min(max(chance, 0), 100);
}

function memoryText(spell: Spell): string {
  if (spell.memory <= 0) return '(gone)';
  const share = min((spell.memory * 100) / FULL_MEMORY, 100);
  if (share == 100) return '100%';
  const low = (share / 10) * 10;
  return `${low}%-${low + 10}%`;
}

function schoolName(book: i32): string {
  return skillName(schoolOf(book)).replace(' spells', '');
}

/** The oldest build sets its columns with blanks and keeps silent about how well a spell is remembered. */
function spellLine(name: string, level: string, school: string, failure: string, memory: string): string {
  if (BUILD == BUILD_SLASHEM)
    return `${name.padEnd(20)} ${level.padStart(3)}  ${school.padEnd(12)} ${failure.padStart(4)}`;
  return `${name}\t${level}\t${school}\t${failure}\t${memory}`;
}

function fillSpells(menu: Menu): void {
  const spells = game.hero.spells;
  menu.header(spellLine('Name', 'Level', 'Category', 'Fail', 'Retention'));
  for (let i = 0; i < spells.length; i++) {
    const book = spells[i].book;
    const failure = `${failureOf(book)}%`;
    const line = spellLine(
      spellName(book),
      ITEM_VALUE[book].toString(),
      schoolName(book),
      failure,
      memoryText(spells[i]),
    );
    menu.item(i + 1, line, letterAt(i));
  }
}

export function showSpells(): void {
  if (game.hero.spells.length == 0) {
    say('You have learned no spells yet.');
    return;
  }
  const menu = new Menu('Currently known spells');
  fillSpells(menu);
  menu.choose();
}

/** Effects without a direction; false when the spell needs one. */
function castAlone(book: i32): bool {
  const isSkilled = rankOf(schoolOf(book)) >= 3;
  switch (book) {
    case Item.SpellHealing:
      applyPotion(Item.PotionHealing, isSkilled ? Blessing.Blessed : Blessing.Plain);
      return true;
    case Item.SpellExtraHealing:
      applyPotion(Item.PotionExtraHealing, isSkilled ? Blessing.Blessed : Blessing.Plain);
      return true;
    case Item.SpellCureBlindness:
      cureBlindness();
      return true;
    case Item.SpellRestoreAbility:
      applyPotion(Item.PotionRestoreAbility, Blessing.Plain);
      return true;
    case Item.SpellLight:
      lightUp(true);
      return true;
    case Item.SpellDetectMonsters:
      senseMonsters(isSkilled ? 30 : 5);
      return true;
    case Item.SpellDetectFood:
      senseThings(Item.FoodRation);
      return true;
    case Item.SpellDetectTreasure:
      senseThings();
      return true;
    case Item.SpellClairvoyance:
    case Item.SpellMagicMapping:
      say('You suddenly know this level!');
      mapLevel(isSkilled);
      return true;
    case Item.SpellDetectUnseen:
      for (let i = 0; i < 10; i++) searchAround();
      return true;
    case Item.SpellIdentify:
      applyScroll(Item.ScrollIdentify, Blessing.Plain);
      return true;
    case Item.SpellRemoveCurse:
      removeCurses(isSkilled);
      return true;
    case Item.SpellCreateMonster:
    case Item.SpellCreateFamiliar:
      summon();
      return true;
    case Item.SpellHasteSelf:
      applyPotion(Item.PotionSpeed, Blessing.Plain);
      return true;
    case Item.SpellLevitation:
      applyPotion(Item.PotionLevitation, Blessing.Plain);
      return true;
    case Item.SpellInvisibility:
      applyPotion(Item.PotionInvisibility, Blessing.Plain);
      return true;
    case Item.SpellCauseFear:
      applyScroll(Item.ScrollScareMonster, Blessing.Plain);
      return true;
    case Item.SpellProtection:
      afflict(Timer.Protected, 10 + 10 * rankOf(schoolOf(book)), 'A golden light settles around you.');
      return true;
    case Item.SpellJumping:
      flitHero();
      return true;
    default:
      return false;
  }
}

export function cast(): bool {
  const hero = game.hero;
  if (hero.spells.length == 0) return refuse('You have learned no spells yet.');
  const menu = new Menu('Choose which spell to cast');
  fillSpells(menu);
  const place = menu.choose() - 1;
  if (place < 0 || place >= hero.spells.length) return false;
  const spell = hero.spells[place];
  const book = spell.book;
  const cost = 5 * <i32>ITEM_VALUE[book];
  if (spell.memory <= 0) {
    afflict(Timer.Confused, between(3, 10), 'You remember this spell wrongly.');
    return true;
  }
  if (hero.energy < cost) return refuse('That spell takes more power than you have.');
  if (hero.nutrition <= 10) return refuse('You feel too hungry to cast.');
  if (percent(failureOf(book)) || lasts(Timer.Stunned)) {
    say('The spell slips from your tongue.');
    hero.energy -= cost / 2;
    return true;
  }
  hero.energy -= cost;
  hero.nutrition -= cost;
  say(`You cast ${spellName(book)}.`);
  practise(schoolOf(book), <i32>ITEM_VALUE[book]);
  if (castAlone(book)) return true;
  const direction = askDirection();
  if (direction == null) say('The power bursts out on its own!');
  else {
    useSpell(spellName(book));
    sendMagic(book, direction.dx, direction.dy, direction.dz, hero.level / 2 + 1);
  }
  return true;
}

function knownSpell(book: i32): Spell | null {
  const spells = game.hero.spells;
  for (let i = 0; i < spells.length; i++) {
    if (spells[i].book == book) return spells[i];
  }
  return null;
}

export function finishStudy(book: Thing): void {
  const hero = game.hero;
  const spell = knownSpell(book.kind);
  discover(book.kind);
  if (spell != null) {
    spell.memory = FULL_MEMORY;
    say(`You know ${spellName(book.kind)} by heart again.`);
    return;
  }
  if (hero.spells.length >= MAX_SPELLS) {
    say('You cannot remember any more spells.');
    return;
  }
  hero.spells.push(new Spell(book.kind));
  say(`You learn the ${spellName(book.kind)} spell.`);
}

function failToRead(book: Thing, level: i32): void {
  say('Something pulls at your insides.');
  if (level < 3) flitHero();
  else if (level < 5) {
    afflict(Timer.Confused, between(10, 25), 'This is far above you.');
  } else {
    say('The book defends itself, and bursts before your eyes!');
    hurtHero(dice(2, 10), 'exploding rune');
  }
  afflict(Timer.Paralysed, level);
  if (percent(33)) {
    say('What is left of the book runs through your fingers!');
    useUp(book);
  }
}

export function study(book: Thing): bool {
  if (ITEM_CLASS[book.kind] != ItemClass.Spellbook) return false;
  game.conduct[Conduct.Reading]++;
  if (book.kind == Item.SpellBlankPaper) return spendTurn('This book has only empty pages.');
  if (book.kind == Item.SpellNovel) return spendTurn('You read a chapter.  The hero is in trouble again.');
  const level = <i32>ITEM_VALUE[book.kind];
  const ease = 8 + game.hero.level / 2 + game.hero.abilities[Ability.Intelligence] - level * 4;
  if (book.blessing != Blessing.Blessed && (book.blessing == Blessing.Cursed || between(1, 20) > ease)) {
    failToRead(book, level);
    return true;
  }
  say('You bend over the runes.');
  beginWork(Occupation.Studying, max(level * 3, 2), book);
  return true;
}
