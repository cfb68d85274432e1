// What scrolls do when read aloud.

import { ITEM_CLASS, Item, ItemClass, MONSTER_NAME } from '../../generated/tables';
import { flitHero } from '../creatures/attack-effects';
import { burn } from '../creatures/conditions';
import { hitMonster } from '../creatures/fight';
import { afflict, hurtHero, lasts } from '../creatures/harm';
import { Power, Timer } from '../creatures/hero';
import { removeMonster } from '../creatures/killing';
import { addMonsters, freeCellNear } from '../creatures/make-monster';
import { difficultyAt, randomMonsterKind } from '../creatures/monster-kinds';
import { hasPower } from '../creatures/powers';
import { Conduct, game, How, KillerFormat } from '../game';
import { glyphOfTerrain } from '../port/map-view';
import { Menu, Pick } from '../port/menu';
import { askText } from '../port/screen';
import { say } from '../port/story';
import { below, between, dice, oneIn } from '../random';
import { plural } from '../words';
import { Arrival, leaveFor } from '../world/arrival';
import { DOOM_LEVELS, Dungeon, depthOf } from '../world/dungeon-plan';
import { putDown } from '../world/ground';
import { CELLS, COLUMNS, monsterAt, setFlag, trapAt } from '../world/level';
import { CellFlag, Terrain } from '../world/terrain';
import { sees } from '../world/vision';
import { senseThings } from './drinking';
import { discover, identify, identifyAll, isFullyKnown } from './identify';
import { makeThing } from './make-thing';
import { packName, yourThingDoes } from './names';
import { takeFromPack, wornAt } from './pack';
import { ARMOUR_PLACES, Blessing, Thing, Worn } from './thing';
import { glyphOfThing } from './thing-glyph';

/** Everything but what moves; hidden doors and passages come to light on the way. */
export function mapLevel(withSecrets: bool): void {
  const level = game.level;
  for (let cell = 0; cell < CELLS; cell++) {
    const terrain = <i32>level.terrain[cell];
    if (withSecrets && terrain == Terrain.SecretDoor) level.terrain[cell] = <u16>Terrain.ClosedDoor;
    if (withSecrets && terrain == Terrain.SecretCorridor) level.terrain[cell] = <u16>Terrain.Corridor;
    if (level.terrain[cell] == Terrain.Stone || level.remembered[cell] != 0) continue;
    level.remembered[cell] = <u16>(glyphOfTerrain(level, cell % COLUMNS, cell / COLUMNS) + 1);
  }
}

export function lightUp(isOn: bool): void {
  const hero = game.hero;
  const level = game.level;
  for (let cell = 0; cell < CELLS; cell++) {
    const x = cell % COLUMNS;
    const y = cell / COLUMNS;
    if (max(abs(x - hero.x), abs(y - hero.y)) <= 9 && (sees(x, y) || isNearRoom(x, y)))
      setFlag(level, x, y, CellFlag.Lit, isOn);
  }
  say(isOn ? 'Light fills the place!' : 'Darkness surrounds you.');
}

function isNearRoom(x: i32, y: i32): bool {
  const rooms = game.level.rooms;
  const hero = game.hero;
  for (let i = 0; i < rooms.length; i++) {
    const room = rooms[i];
    const isHeroIn =
      hero.x >= room.left && hero.x <= room.right && hero.y >= room.top && hero.y <= room.bottom;
    if (isHeroIn && x >= room.left - 1 && x <= room.right + 1 && y >= room.top - 1 && y <= room.bottom + 1)
      return true;
  }
  return false;
}

function wornArmour(): Thing | null {
  for (let i = 0; i < ARMOUR_PLACES.length; i++) {
    const armour = wornAt(ARMOUR_PLACES[i]);
    if (armour != null && (i < 2 || oneIn(2))) return armour;
  }
  return null;
}

function enchantArmour(blessing: i32): void {
  const armour = wornArmour();
  if (armour == null) {
    say('A glow runs over your skin and is gone.');
    return;
  }
  if (armour.bonus > 3 && !oneIn(armour.bonus)) {
    say(`${yourThingDoes(armour, 'flares', 'flare')} up in silver light, and you are without.`);
    takeFromPack(armour);
    return;
  }
  say(
    `${yourThingDoes(armour, 'glows', 'glow')} ${blessing == Blessing.Cursed ? 'black' : 'silver'} for a moment.`,
  );
  armour.bonus += blessing == Blessing.Cursed ? -1 : blessing == Blessing.Blessed ? between(1, 2) : 1;
  if (blessing == Blessing.Blessed) armour.blessing = Blessing.Blessed;
}

function enchantWeapon(blessing: i32): void {
  const weapon = wornAt(Worn.Weapon);
  if (weapon == null || ITEM_CLASS[weapon.kind] != ItemClass.Weapon) {
    say('Your hands twitch.');
    return;
  }
  if (weapon.bonus > 5 && !oneIn(3)) {
    say(`${yourThingDoes(weapon, 'flares', 'flare')} up in blue light, and your hand is empty.`);
    takeFromPack(weapon);
    return;
  }
  say(
    `${yourThingDoes(weapon, 'glows', 'glow')} ${blessing == Blessing.Cursed ? 'black' : 'blue'} for a moment.`,
  );
  weapon.bonus += blessing == Blessing.Cursed ? -1 : blessing == Blessing.Blessed ? between(1, 3) : 1;
}

export function removeCurses(isBlessed: bool): void {
  say('A friendly hand lifts something off you.');
  const pack = game.hero.pack;
  for (let i = 0; i < pack.length; i++) {
    if (pack[i].blessing == Blessing.Cursed && (isBlessed || pack[i].worn != 0))
      pack[i].blessing = Blessing.Plain;
  }
}

function scareAll(): void {
  const monsters = game.level.monsters;
  let count = 0;
  for (let i = 0; i < monsters.length; i++) {
    if (!sees(monsters[i].x, monsters[i].y) || monsters[i].isTame) continue;
    monsters[i].fleeing = between(10, 30);
    count++;
  }
  say(count == 0 ? 'Far off somebody weeps.' : 'Somebody laughs behind you.');
}

function tameNear(): void {
  const monsters = game.level.monsters;
  for (let i = 0; i < monsters.length; i++) {
    const monster = monsters[i];
    if (max(abs(monster.x - game.hero.x), abs(monster.y - game.hero.y)) > 1 || monster.disguise != 0)
      continue;
    monster.isTame = true;
    monster.isPeaceful = false;
    monster.hungryAt = game.turn + 1000;
    monster.fondness = 10;
  }
  say('The neighborhood is friendlier.');
}

/** Wipes out a kind; an empty answer leaves all of them alive. */
export function genocide(): void {
  const text = askText('What monster do you want to genocide? [type the name]');
  if (text == '') return;
  for (let kind = 0; kind < MONSTER_NAME.length; kind++) {
    if (MONSTER_NAME[kind].toLowerCase() != text.toLowerCase()) continue;
    game.genocided[kind] = 1;
    game.conduct[Conduct.Genocides]++;
    const monsters = game.level.monsters;
    for (let i = monsters.length - 1; i >= 0; i--) {
      if (monsters[i].kind == kind) removeMonster(monsters[i]);
    }
    say(`Wiped out all ${plural(MONSTER_NAME[kind])}.`);
    return;
  }
  say('Nobody here is called that.');
}

function askToIdentify(count: i32): void {
  const pack = game.hero.pack;
  const menu = new Menu('What would you like to identify first?');
  for (let i = 0; i < pack.length; i++) {
    if (!isFullyKnown(pack[i]))
      menu.item(pack[i].letter, packName(pack[i]), pack[i].letter, glyphOfThing(pack[i]));
  }
  if (menu.length == 0) {
    say('You know all that you carry.');
    return;
  }
  if (menu.length <= count) {
    identifyAll(true);
    return;
  }
  if (menu.show(Pick.One) <= 0) return;
  for (let i = 0; i < pack.length; i++) {
    if (pack[i].letter != menu.picked[0]) continue;
    identify(pack[i]);
    say(`${String.fromCharCode(pack[i].letter)} - ${packName(pack[i])}.`);
    return;
  }
}

/** Asked when the reader knows the way, else by chance. */
export function teleportLevel(isControlled: bool): void {
  let depth = below(depthOf(game.level) + 4) + 1;
  if (isControlled) {
    const text = askText('To what level do you want to teleport?');
    if (text == '') return;
    depth = <i32>parseInt(text, 10);
  }
  if (depth < 1) {
    say('You shudder for a moment.');
    return;
  }
  const number = min(depth, DOOM_LEVELS);
  if (game.level.dungeon == Dungeon.Doom && number == game.level.number) say('You shudder for a moment.');
  else leaveFor(Dungeon.Doom, number, Arrival.Anywhere);
}

function dropBoulders(blessing: i32): void {
  const hero = game.hero;
  say('Stones come down around you!');
  for (let dy = -1; dy <= 1; dy++) {
    for (let dx = -1; dx <= 1; dx++) {
      const x = hero.x + dx;
      const y = hero.y + dy;
      if ((dx == 0 && dy == 0) || game.level.terrain[y * COLUMNS + x] != Terrain.Floor) continue;
      const monster = monsterAt(game.level, x, y);
      if (monster != null) hitMonster(monster, dice(2, 10));
      else if (trapAt(game.level, x, y) == null) putDown(game.level, makeThing(Item.Boulder), x, y);
    }
  }
  if (blessing == Blessing.Blessed) return;
  say('One of them hits you!');
  hurtHero(wornAt(Worn.Helmet) != null ? 2 : dice(2, 10), 'boulder', How.Crushed, KillerFormat.Article);
}

function recharge(): void {
  const pack = game.hero.pack;
  for (let i = 0; i < pack.length; i++) {
    if (ITEM_CLASS[pack[i].kind] != ItemClass.Wand) continue;
    pack[i].bonus += between(3, 7);
    say(`${yourThingDoes(pack[i], 'hums', 'hum')} and glows blue for a moment.`);
    return;
  }
  say('The power finds nothing to fill.');
}

/** At the hero's side, as dangerous as the place. */
export function summon(count: i32 = 1): void {
  const hero = game.hero;
  for (let i = 0; i < count; i++) {
    const cell = freeCellNear(game.level, hero.x, hero.y, 2);
    if (cell < 0) return;
    addMonsters(
      game.level,
      randomMonsterKind(difficultyAt(depthOf(game.level))),
      cell % COLUMNS,
      cell / COLUMNS,
    );
  }
}

/** Some need the reader's word, so this may wait for the player. */
export function applyScroll(kind: i32, blessing: i32): void {
  const hero = game.hero;
  const isConfused = lasts(Timer.Confused);
  switch (kind) {
    case Item.ScrollIdentify:
      say('The scroll knows your things better than you do.');
      askToIdentify(blessing == Blessing.Blessed ? between(1, 4) : 1);
      break;
    case Item.ScrollEnchantArmor:
      enchantArmour(blessing);
      break;
    case Item.ScrollEnchantWeapon:
      enchantWeapon(blessing);
      break;
    case Item.ScrollRemoveCurse:
      removeCurses(blessing == Blessing.Blessed);
      break;
    case Item.ScrollDestroyArmor: {
      const armour = wornArmour();
      if (armour == null) say('Your skin itches.');
      else {
        say(`${yourThingDoes(armour, 'falls', 'fall')} to rags!`);
        takeFromPack(armour);
      }
      break;
    }
    case Item.ScrollTeleportation:
      if (isConfused || blessing == Blessing.Cursed) teleportLevel(hasPower(Power.TeleportControl));
      else flitHero();
      break;
    case Item.ScrollMagicMapping:
      say(isConfused ? 'Lines dance before your inner eye!' : 'You suddenly know this level!');
      if (!isConfused) mapLevel(blessing != Blessing.Cursed);
      break;
    case Item.ScrollLight:
      lightUp(!isConfused && blessing != Blessing.Cursed);
      break;
    case Item.ScrollScareMonster:
      scareAll();
      break;
    case Item.ScrollConfuseMonster:
      say('A violet light plays about your hands.');
      hero.timers[Timer.Protected] += 10;
      break;
    case Item.ScrollCreateMonster:
      summon(blessing == Blessing.Cursed ? between(4, 12) : 1);
      break;
    case Item.ScrollTaming:
      tameNear();
      break;
    case Item.ScrollGenocide:
      say('The scroll offers you the end of a whole kind!');
      genocide();
      break;
    case Item.ScrollGoldDetection:
      senseThings(Item.GoldPiece);
      break;
    case Item.ScrollFoodDetection:
      senseThings(Item.FoodRation);
      break;
    case Item.ScrollAmnesia:
      say('You had a friend once.  What was the name?');
      game.level.remembered.fill(0);
      for (let i = 0; i < game.known.length; i++) {
        if (oneIn(3)) game.known[i] = 0;
      }
      break;
    case Item.ScrollFire:
      say('The scroll goes up in flames!');
      burn(dice(blessing == Blessing.Blessed ? 1 : 2, 4), 'scroll of fire');
      break;
    case Item.ScrollEarth:
      dropBoulders(blessing);
      break;
    case Item.ScrollCharging:
      recharge();
      break;
    case Item.ScrollPunishment:
      say('You are punished, and not without reason!');
      hero.virtue -= 3;
      afflict(Timer.WoundedLegs, 20);
      break;
    case Item.ScrollStinkingCloud:
      say('You see a cloud of stinking gas, which drifts away.');
      break;
    case Item.ScrollBlankPaper:
      say('Nothing is written here.');
      break;
    default:
      say("The letters won't hold still.");
  }
}

export function readScroll(scroll: Thing): void {
  game.conduct[Conduct.Reading]++;
  if (scroll.kind != Item.ScrollBlankPaper) say('You read the scroll, and it is gone.');
  discover(scroll.kind);
  applyScroll(scroll.kind, scroll.blessing);
}
