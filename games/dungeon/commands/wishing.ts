// "For what do you wish?": reads a phrase like "2 blessed +3 daggers".
import {
  ITEM_CLASS,
  ITEM_COUNT,
  ITEM_NAME,
  Item,
  ItemClass,
  MONSTER_COUNT,
  MONSTER_NAME,
} from '../../generated/tables';
import { Conduct, game } from '../game';
import { findThing, makeThing, randomKind } from '../items/make-thing';
import { takeIntoPack } from '../items/pack';
import { Blessing, Thing } from '../items/thing';
import { askText } from '../port/screen';
import { say } from '../port/story';
import { between } from '../random';
import { plural } from '../words';
import { putDown } from '../world/ground';
import { tellTaken } from './pickup';

function findKind(name: string): i32 {
  for (let kind = 1; kind < ITEM_COUNT; kind++) {
    const known = ITEM_NAME[kind].toLowerCase();
    if (known == name || plural(known) == name) return kind;
  }
  for (let kind = 1; kind < ITEM_COUNT; kind++) {
    if (name.length > 2 && ITEM_NAME[kind].toLowerCase().includes(name)) return kind;
  }
  return -1;
}

function findMonster(name: string): i32 {
  for (let kind = 0; kind < MONSTER_COUNT; kind++) {
    if (name.startsWith(`${MONSTER_NAME[kind].toLowerCase()} `)) return kind;
  }
  return -1;
}

function parseThing(phrase: string): Thing | null {
  const words = phrase.trim().toLowerCase().split(' ');
  let count = 1;
  let blessing = 0;
  let bonus = 0;
  let isBonusGiven = false;
  let first = 0;
  for (; first < words.length; first++) {
    const word = words[first];
    const code = word.length > 0 ? word.charCodeAt(0) : 0;
    if (word == 'a' || word == 'an' || word == 'the' || word == 'uncursed') continue;
    if (word == 'blessed') blessing = Blessing.Blessed;
    else if (word == 'cursed') blessing = Blessing.Cursed;
    else if (code == 43 || code == 45) {
      bonus = <i32>parseInt(word, 10);
      isBonusGiven = true;
    } else if (code >= 48 && code <= 57) count = <i32>parseInt(word, 10);
    else break;
  }
  const name = words.slice(first).join(' ');
  if (name == '') return null;
  const monster = findMonster(name);
  if (monster >= 0 && name.includes(' corpse')) {
    const corpse = makeThing(Item.Corpse);
    corpse.monsterKind = monster;
    corpse.count = min(max(count, 1), 20);
    return corpse;
  }
  const kind = name.startsWith('gold') ? Item.GoldPiece : findKind(name);
  if (kind <= 0) return null;
  const thing = findThing(kind);
  thing.count = kind == Item.GoldPiece ? min(max(count, 1), 5000) : min(max(count, 1), 20);
  thing.blessing = blessing;
  const isPlain = ITEM_CLASS[kind] == ItemClass.Wand || ITEM_CLASS[kind] == ItemClass.Tool;
  if (isBonusGiven && !isPlain) thing.bonus = min(max(bonus, -5), 5);
  return thing;
}

export function wish(): void {
  game.conduct[Conduct.Wishes]++;
  for (let attempt = 0; attempt < 5; attempt++) {
    const phrase = askText('For what do you wish?');
    if (phrase == '' || phrase.toLowerCase() == 'nothing') return;
    const thing = parseThing(phrase);
    if (thing == null) {
      say('Nobody has ever heard of that.');
      continue;
    }
    give(thing);
    return;
  }
  give(findThing(randomKind(between(0, 1) == 0 ? ItemClass.Potion : ItemClass.Scroll)));
}

export function give(thing: Thing): void {
  const count = thing.count;
  const taken = takeIntoPack(thing);
  if (taken == null) {
    say('It slips through your fingers!');
    putDown(game.level, thing, game.hero.x, game.hero.y);
  } else tellTaken(taken, count, true);
}
