// Pages about the hero and his journey.
import {
  BUILD,
  BUILD_SLASHEM,
  ITEM_COUNT,
  ITEM_LOOK,
  MONSTER_COUNT,
  MONSTER_NAME,
} from '../../generated/tables';
import { armourClass } from '../creatures/armour-class';
import { burdenName, hungerName } from '../creatures/burden';
import { RACE_ADJECTIVES } from '../creatures/create-hero';
import { experienceFor } from '../creatures/experience';
import { lasts } from '../creatures/harm';
import { Ability, Power, Timer } from '../creatures/hero';
import { hasPower } from '../creatures/powers';
import { rankTitle, roleName } from '../creatures/roles';
import { Conduct, game } from '../game';
import { isKnown, kindName } from '../items/names';
import { listPlace } from '../items/pack';
import { Menu, Pick } from '../port/menu';
import { showPage } from '../port/screen';
import { alignmentName, strengthText } from '../port/status-line';
import { say } from '../port/story';
import { counted, withArticle } from '../words';
import { Dungeon, depthOf, dungeonName } from '../world/dungeon-plan';
import { CELLS, Level } from '../world/level';
import { Terrain } from '../world/terrain';
import { CLASS_HEADINGS } from './choose-thing';
import { COMMANDS, DEBUG_ONLY } from './command-list';

/**
 * Builds the text pages that tell the player about the hero, the conducts kept, the creatures
 * killed, the levels seen, the kinds discovered and the commands. Each page reads the shared game
 * state into lines or menu text and then shows them; nothing here changes that state or spends a
 * turn. Small helpers collect parts of a page, and tables at module level pair a number from the
 * game with its sentence. Pages that may turn out empty start with two fixed lines, so a length of
 * 2 later means that nothing was added.
 */
const ABILITY_NAMES: StaticArray<string> = [
  'strength',
  'dexterity',
  'constitution',
  'intelligence',
  'wisdom',
  'charisma',
];

/**
 * Pairs a power with the sentence that the attribute page prints while the hero has it.
 */
class Trait {
  constructor(
    readonly power: i32,
    readonly text: string,
  ) {}
}

/**
 * The order here is the order on the page. A power without an entry is never mentioned there.
 */
const TRAITS: StaticArray<Trait> = [
  new Trait(Power.FireResistance, 'You are fire resistant.'),
  new Trait(Power.ColdResistance, 'You are cold resistant.'),
  new Trait(Power.SleepResistance, 'You are sleep resistant.'),
  new Trait(Power.ShockResistance, 'You are shock resistant.'),
  new Trait(Power.PoisonResistance, 'You are poison resistant.'),
  new Trait(Power.SeeInvisible, 'You see invisible.'),
  new Trait(Power.Telepathy, 'You are telepathic.'),
  new Trait(Power.Infravision, 'You have infravision.'),
  new Trait(Power.Searching, 'You have automatic searching.'),
  new Trait(Power.Stealth, 'You are stealthy.'),
  new Trait(Power.Warning, 'You are warned.'),
  new Trait(Power.Regeneration, 'You regenerate.'),
  new Trait(Power.SlowDigestion, 'You have slower digestion.'),
  new Trait(Power.Speed, 'You are fast.'),
  new Trait(Power.Reflection, 'You have reflection.'),
  new Trait(Power.MagicResistance, 'You are magic-protected.'),
  new Trait(Power.FreeAction, 'You have free action.'),
  new Trait(Power.TeleportControl, 'You have teleport control.'),
];

/**
 * An empty hunger or burden name means there is nothing to report. The closing line about being
 * unencumbered stands in only when no other state applies, so the result always has at least one
 * line.
 */
function statusLines(): Array<string> {
  const lines: Array<string> = [];
  if (hungerName() != '') lines.push(`You are ${hungerName().toLowerCase()}.`);
  if (burdenName() != '') lines.push(`You are ${burdenName().toLowerCase()}.`);
  if (lasts(Timer.Blind)) lines.push('You are blind.');
  if (lasts(Timer.Confused)) lines.push('You are confused.');
  if (lasts(Timer.Stunned)) lines.push('You are stunned.');
  if (lasts(Timer.Hallucinating)) lines.push('You are hallucinating.');
  if (lasts(Timer.Levitating)) lines.push('You are levitating.');
  if (lasts(Timer.Fast)) lines.push('You are very fast.');
  if (lines.length == 0) lines.push('You are unencumbered.');
  return lines;
}

/**
 * The flag changes just the headings, from "Current" to "Final"; the values are read from the hero
 * as he is at the time of the call.
 */
function attributeLines(isFinal: bool): Array<string> {
  const hero = game.hero;
  const current = isFinal ? 'Final ' : 'Current ';
  const gender = hero.isFemale ? 'female' : 'male';
  const god = alignmentName(hero.alignment).toLowerCase();
  // Held at 0 so that the page never shows a negative number. With a threshold of 40, a hero with
  // 25 points needs 15 more, and one with 50 needs 0.
  const missing = max(experienceFor(hero.level) - hero.experience, 0);
  // The empty strings only part the sections in this array; showAttributes() leaves them out. The
  // article is cut from the dungeon's name because the sentence brings its own "the".
  const lines: Array<string> = [
    `${game.name} the ${roleName()}'s attributes:`,
    '',
    'Background:',
    ` You are ${withArticle(rankTitle())}, a level ${hero.level} ${gender} ${RACE_ADJECTIVES[hero.race]} ${roleName()}.`,
    ` You are ${god}, and look for the Amulet of Yendor.`,
    ` You are in the ${dungeonName(game.level.dungeon).replace('The ', '')}, on level ${depthOf(game.level)}.`,
    ` You entered the dungeon ${counted(game.turn, 'turn')} ago.`,
    ` You have ${counted(hero.experience, 'experience point')}, ${missing} more needed to reach level ${hero.level + 1}.`,
    '',
    'Basics:',
    ` You have ${hero.health} out of ${hero.maxHealth} hit points.`,
    ` You have ${hero.energy} out of ${hero.maxEnergy} energy points (spell power).`,
    ` Your armor class is ${armourClass()}.`,
    ` Your wallet contains ${counted(hero.gold, 'zorkmid')}.`,
    '',
    `${current}Characteristics:`,
  ];
  // The index runs through hero.abilities and ABILITY_NAMES together, so both must keep the same
  // order. Strength goes through strengthText() and has a limit of its own, 18/100, where the
  // others stop at 18.
  for (let i = 0; i < 6; i++) {
    const value = i == Ability.Strength ? strengthText(hero.abilities[i]) : hero.abilities[i].toString();
    lines.push(` Your ${ABILITY_NAMES[i]} is ${value} (limit:${i == Ability.Strength ? '18/100' : '18'}).`);
  }
  lines.push('');
  lines.push(`${current}Status:`);
  const status = statusLines();
  for (let i = 0; i < status.length; i++) lines.push(` ${status[i]}`);
  lines.push('');
  lines.push(`${current}Attributes:`);
  // Three bands: a virtue of 10 or more is pious, 0 to 9 is halting, and anything below 0 has
  // strayed.
  lines.push(
    hero.virtue >= 10
      ? ' You are piously aligned.'
      : hero.virtue >= 0
        ? ' You are haltingly aligned.'
        : ' You have strayed.',
  );
  for (let i = 0; i < TRAITS.length; i++) {
    if (hasPower(TRAITS[i].power)) lines.push(` ${TRAITS[i].text}`);
  }
  return lines;
}

/**
 * The sign of the alignment decides which deity gets the "(s,c)" mark: below 0 the Shadow, exactly
 * 0 the Balance, above 0 the Light. One of the three is always marked, and never two.
 */
function baseAttributeLines(): Array<string> {
  const hero = game.hero;
  const alignment = alignmentName(hero.alignment);
  return [
    `${game.name}'s Base Attributes`,
    'Starting',
    `name      : ${game.name}`,
    `race      : ${RACE_ADJECTIVES[hero.race]}`,
    `role      : ${roleName()}`,
    `gender    : ${hero.isFemale ? 'female' : 'male'}`,
    `alignment : ${alignment.toLowerCase()}`,
    'Current',
    `race      : ${RACE_ADJECTIVES[hero.race]}`,
    `alignment : ${alignment.toLowerCase()}`,
    'Deities',
    `Chaotic   : the Shadow${hero.alignment < 0 ? ' (s,c)' : ''}`,
    `Neutral   : the Balance${hero.alignment == 0 ? ' (s,c)' : ''}`,
    `Lawful    : the Light${hero.alignment > 0 ? ' (s,c)' : ''}`,
  ];
}

/** As text lines without anything to pick, which the page shows as a sheet. */
export function showAttributes(isFinal: bool = false): void {
  // The build picks the layout. The sheet with the base attributes has no final form, so isFinal
  // plays no part there.
  const lines = BUILD == BUILD_SLASHEM ? baseAttributeLines() : attributeLines(isFinal);
  const menu = new Menu(null);
  for (let i = 0; i < lines.length; i++) {
    if (lines[i] != '') menu.text(lines[i]);
  }
  menu.show(Pick.None);
}

/**
 * Ties a conduct counter to the sentence that holds as long as that counter is 0.
 */
class ConductLine {
  constructor(
    readonly conduct: i32,
    readonly text: string,
  ) {}
}

/**
 * A counter that other code raises even once removes its sentence for good, unless something sets
 * it back to 0. Writing in the dust, for example, raises Conduct.Reading.
 */
const CONDUCTS: StaticArray<ConductLine> = [
  new ConductLine(Conduct.Food, 'You have eaten nothing.'),
  new ConductLine(Conduct.Meat, 'You have eaten no meat.'),
  new ConductLine(Conduct.Atheism, 'You have asked no god for anything.'),
  new ConductLine(Conduct.WeaponHits, 'You have struck with your bare hands only.'),
  new ConductLine(Conduct.Kills, 'You have killed nobody.'),
  new ConductLine(Conduct.Reading, 'You have read nothing and written nothing.'),
  new ConductLine(Conduct.Genocides, 'You have wiped out no kind of creature.'),
  new ConductLine(Conduct.Polymorphed, 'You have kept your own shape.'),
  new ConductLine(Conduct.Wishes, 'You have wished for nothing.'),
];

export function showConduct(): void {
  const lines: Array<string> = ['Voluntary challenges:', ''];
  for (let i = 0; i < CONDUCTS.length; i++) {
    if (game.conduct[CONDUCTS[i].conduct] == 0) lines.push(CONDUCTS[i].text);
  }
  // Only the heading and the blank line are there, so no counter was still at 0.
  if (lines.length == 2) lines.push('You have broken every one of them.');
  showPage(lines);
}

/**
 * Adds up kills over all kinds, so 2 of one kind and 3 of another give 5.
 */
export function countVanquished(): i32 {
  let sum = 0;
  for (let kind = 0; kind < MONSTER_COUNT; kind++) sum += game.vanquished[kind];
  return sum;
}

export function showVanquished(): void {
  const lines: Array<string> = ['Vanquished creatures:', ''];
  for (let kind = 0; kind < MONSTER_COUNT; kind++) {
    const count = game.vanquished[kind];
    // A single kill is shown with an article, several with their number. Kinds with a count of 0
    // get no line.
    if (count == 1) lines.push(withArticle(MONSTER_NAME[kind]));
    else if (count > 1) lines.push(counted(count, MONSTER_NAME[kind]));
  }
  const sum = countVanquished();
  if (sum == 0) lines.push('No creatures were vanquished.');
  else {
    lines.push('');
    lines.push(`${counted(sum, 'creature')} vanquished.`);
  }
  showPage(lines);
}

/**
 * Lists what the hero remembers of a level, not what is really there: cells with nothing
 * remembered are passed over. The break after the first match names each feature once, so two
 * remembered fountains and an altar give "a fountain, an altar". The arrays kinds and names run in
 * step, and their order sets the order of the text.
 */
function featuresOf(level: Level): string {
  let text = '';
  const kinds: StaticArray<i32> = [
    Terrain.Fountain,
    Terrain.Altar,
    Terrain.Sink,
    Terrain.Throne,
    Terrain.Grave,
  ];
  const names: StaticArray<string> = ['fountain', 'altar', 'sink', 'throne', 'grave'];
  for (let i = 0; i < kinds.length; i++) {
    for (let cell = 0; cell < CELLS; cell++) {
      if (level.terrain[cell] != kinds[i] || level.remembered[cell] == 0) continue;
      text += (text == '' ? '' : ', ') + withArticle(names[i]);
      break;
    }
  }
  return text;
}

/**
 * Appends to the caller's array, and adds nothing when no level of this dungeon exists yet.
 */
function addDungeon(lines: Array<string>, dungeon: i32): void {
  // The current level is kept apart from game.others, so it has to be added by hand. Using a new
  // array also means that the sort doesn't disturb the order of game.others.
  const levels: Array<Level> = [game.level];
  for (let i = 0; i < game.others.length; i++) levels.push(game.others[i]);
  levels.sort((one, other) => one.number - other.number);
  let isNamed = false;
  for (let i = 0; i < levels.length; i++) {
    const level = levels[i];
    if (level.dungeon != dungeon) continue;
    // The heading waits for the first matching level, so a dungeon the hero hasn't entered isn't
    // given away by an empty section.
    if (!isNamed) lines.push(`${dungeonName(dungeon)}:`);
    isNamed = true;
    // Compares the object itself, so exactly one level can carry the mark.
    const here = level === game.level ? ' <- you are here.' : '';
    const annotation = level.annotation == '' ? '' : ` "${level.annotation}"`;
    lines.push(`   Level ${depthOf(level)}:${annotation}${here}`);
    const features = featuresOf(level);
    if (features != '') lines.push(`      ${features}.`);
  }
}

export function showOverview(): void {
  const lines: Array<string> = ['Dungeon overview:', ''];
  addDungeon(lines, Dungeon.Doom);
  addDungeon(lines, Dungeon.Mines);
  showPage(lines);
}

export function showDiscoveries(): void {
  const lines: Array<string> = ['Discoveries', ''];
  let heading = '';
  for (let kind = 0; kind < ITEM_COUNT; kind++) {
    // Leaves out kinds without a look of their own, and those the hero has neither identified nor
    // given a name.
    if (ITEM_LOOK[kind] == '' || (game.known[kind] == 0 && game.called[kind] == '')) continue;
    const next = CLASS_HEADINGS[listPlace(kind)];
    // A heading is printed when it differs from the one before, which relies on kinds of one class
    // lying next to each other in the tables.
    if (next != heading) lines.push(next);
    heading = next;
    // The look goes through game.looks because a kind's appearance may be taken from another entry
    // of ITEM_LOOK. It is added for known kinds only.
    lines.push(`  ${kindName(kind)}${isKnown(kind) ? ` (${ITEM_LOOK[game.looks[kind]]})` : ''}`);
  }
  if (lines.length == 2) say('Nothing has given its secret away so far.');
  else showPage(lines);
}

export function showExtendedCommands(): void {
  const menu = new Menu(null);
  menu.text('Extended Commands List');
  for (let i = 0; i < COMMANDS.length; i++) {
    const entry = COMMANDS[i];
    // The same test as in perform(), so that the list doesn't offer a command which would then be
    // turned down.
    if (entry.flags == DEBUG_ONLY && !game.isDebugMode) continue;
    // Names are filled up to 14 characters to line up the descriptions; longer ones are not cut.
    menu.text(` ${entry.name.padEnd(14)} ${entry.description}.`);
  }
  menu.show(Pick.None);
}
