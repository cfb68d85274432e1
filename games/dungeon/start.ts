// From the first callback to the hero's first turn: windows, name, and a game that is resumed, restored or new.
import { Beast, BUILD, BUILD_5, BUILD_SLASHEM, MONSTER_FLAGS, MonsterFlag } from '../generated/tables';
import { burdenState } from './creatures/burden';
import { createHero, RACE_ADJECTIVES } from './creatures/create-hero';
import { judgeMonsters } from './creatures/danger';
import { freeCellNear, isFree, makeMonster, placeHero } from './creatures/make-monster';
import { randomMonsterKind } from './creatures/monster-kinds';
import { distanceToHero } from './creatures/monster-steps';
import { greeting, ROLES, rankTitle, roleName } from './creatures/roles';
import { refreshWornPowers } from './creatures/worn-powers';
import { forgetGame, game } from './game';
import { sys_exit, sys_stdin, sys_time } from './host-imports';
import { prepareChances, shuffleLooks } from './items/make-thing';
import { beginLessons } from './lessons';
import { hasOption, optionValue, readOptions } from './options';
import { setSymbolSet } from './port/glyphs';
import { clearMap } from './port/map-view';
import { showPage } from './port/screen';
import {
  getHeroName,
  setHeroName,
  setHeroPlace,
  setNumberPadFlag,
  setPlayMode,
  setWindowsOpen,
} from './port/shared-variables';
import { alignmentName } from './port/status-line';
import { say } from './port/story';
import {
  askForCharacter,
  askForName,
  askKey,
  closeWindows,
  createWindow,
  displayFile,
  MAP_WINDOW,
  MENU_WINDOW,
  MESSAGE_WINDOW,
  openWindows,
  rawPrint,
  restoreMessages,
  STATUS_WINDOW,
  setNumberPad,
  startStatus,
} from './port/window-port';
import { below, oneIn, seedRandom } from './random';
import {
  hasCheckpoint,
  hasSavedGame,
  removeCheckpoint,
  removeSavedGame,
  restoreGame,
  resumeCheckpoint,
  takeLock,
  writeCheckpoint,
} from './saving/save';
import { nowInSeconds } from './saving/score';
import { refreshSight } from './turn';
import { withArticle } from './words';
import { Dungeon, publishDungeons } from './world/dungeon-plan';
import { makeLevel } from './world/generator';
import { CELLS, COLUMNS } from './world/level';
import { distanceAt, measureDistances } from './world/steps';
import { Terrain } from './world/terrain';
import { sees } from './world/vision';

let isResumeQueued: bool = false;

export function queueResume(): void {
  isResumeQueued = true;
}

function startWindows(): void {
  openWindows();
  setWindowsOpen(true);
  if (optionValue('name') == '') {
    askForName();
    game.name = getHeroName();
  } else {
    game.name = optionValue('name');
    setHeroName(game.name);
  }
  if (optionValue('role') == '') askForCharacter();
  createWindow(MESSAGE_WINDOW);
  createWindow(STATUS_WINDOW);
  createWindow(MAP_WINDOW);
  createWindow(MENU_WINDOW);
  startStatus();
  setNumberPad(hasOption('number_pad') ? 1 : 0);
}

const ANSWER_RECOVER: i32 = 114;
const ANSWER_KEEP: i32 = 110;

/** Leaves the old game's files as they are. */
function giveUp(farewell: string): void {
  closeWindows(farewell);
  sys_exit(1);
}

/** Somebody of this name is still in the dungeon. True when that game shall go on. */
function askAboutOldGame(): bool {
  const name = 'There is already a game in progress under your name.';
  if (BUILD == BUILD_5) {
    rawPrint(`${name}  Do what?`);
    return sys_stdin() == ANSWER_RECOVER;
  }
  const answer = askKey(`${name}  Destroy old game or recover it?`, 'yrn', ANSWER_KEEP);
  if (answer == ANSWER_KEEP) giveUp('The old game is left as it is.');
  return answer == ANSWER_RECOVER;
}

/** The companion that most heroes set out with. */
function addPet(): void {
  const hero = game.hero;
  const wanted = optionValue('pettype');
  if (wanted == 'none') return;
  const isCat = wanted == 'cat' || (wanted != 'dog' && (hero.role == 12 || oneIn(2)));
  const isPony = hero.role == 4 || wanted == 'horse';
  const cell = freeCellNear(game.level, hero.x, hero.y, 3);
  if (cell < 0) return;
  const kind = isPony ? Beast.Pony : isCat ? Beast.Kitten : Beast.LittleDog;
  const pet = makeMonster(kind, cell % COLUMNS, cell / COLUMNS);
  pet.isTame = true;
  pet.isPeaceful = false;
  pet.name = isPony ? optionValue('horsename') : isCat ? optionValue('catname') : optionValue('dogname');
  pet.hungryAt = 1000;
  pet.fondness = 10;
  game.level.monsters.push(pet);
}

/** For the seed: what is tried out twice shall go the same way twice. */
function hashText(text: string): i32 {
  let seed = 7;
  for (let i = 0; i < text.length; i++) seed = seed * 31 + text.charCodeAt(i);
  return seed & 0x7fffffff;
}

function tellLegend(): void {
  const god = game.hero.alignment < 0 ? 'The Shadow' : game.hero.alignment > 0 ? 'The Light' : 'The Balance';
  showPage([
    'Before the first lamp was lit, the Amulet of Yendor was carried',
    'down into the deep, level below level, and nobody came up again.',
    'Since then the deep has been restless, and so have the gods.',
    '',
    `${god} has waited long for somebody to go and look.`,
    `Tonight ${withArticle(rankTitle())} stands at the top of the stairs, with`,
    'a light pack and no better plan than to go down.',
  ]);
}

/** In cells around the hero's first place. */
const SAFE_DISTANCE: i32 = 9;
/** In steps: from there the first monster finds the hero soon. */
const FIRST_DISTANCE: i32 = 14;
/** The greatest danger of the first monster on the way. */
const FIRST_DANGER: i32 = 2;
const GAME_NAME: string = 'the small dungeon';

/** "neutral female elven Ranger"; a calling that tells the sex already leaves it out. */
function describeHero(): string {
  const hero = game.hero;
  const role = ROLES[hero.role];
  const isSexPlain = role.femaleName != '' || role.name == 'Valkyrie';
  const sex = isSexPlain ? '' : hero.isFemale ? 'female ' : 'male ';
  return `${alignmentName(hero.alignment).toLowerCase()} ${sex}${RACE_ADJECTIVES[hero.race]} ${roleName()}`;
}

/** A pack at the foot of the stairs would end a game before it has begun. */
function clearSurroundings(): void {
  game.level.monsters = game.level.monsters.filter(
    (monster) => monster.isPeaceful || distanceToHero(monster) > SAFE_DISTANCE,
  );
}

/** Somebody weak who can open doors sets out at once: the hero shall not walk through empty rooms for long. */
function addFirstVisitor(): void {
  const hero = game.hero;
  measureDistances(game.level, hero.x, hero.y);
  const places: Array<i32> = [];
  for (let cell = 0; cell < CELLS; cell++) {
    const x = cell % COLUMNS;
    const y = cell / COLUMNS;
    const distance = distanceAt(x, y);
    if (distance >= SAFE_DISTANCE && distance <= FIRST_DISTANCE && !sees(x, y) && isFree(game.level, x, y))
      places.push(cell);
  }
  if (places.length == 0) return;
  let kind = randomMonsterKind(FIRST_DANGER);
  while ((MONSTER_FLAGS[kind] & MonsterFlag.Armed) == 0) kind = randomMonsterKind(FIRST_DANGER);
  const cell = places[below(places.length)];
  const visitor = makeMonster(kind, cell % COLUMNS, cell / COLUMNS);
  visitor.isPeaceful = false;
  // Armed and rested he would be the end of one game in eight.
  visitor.pack.length = 0;
  visitor.wielded = -1;
  visitor.level = 0;
  visitor.maxHealth = min(visitor.maxHealth, 3);
  visitor.health = visitor.maxHealth;
  game.level.monsters.push(visitor);
}

/** From here on the page can show it. */
function enterFirstLevel(): void {
  setHeroPlace(game.level.dungeon, game.level.number);
  clearMap();
}

function newGame(): void {
  const clock = <i64>sys_time();
  // Fixes the dungeon and all luck in it.
  const wanted = <i32>parseInt(optionValue('seed', '0'), 10);
  const seed = wanted > 0 ? wanted : game.isDebugMode ? hashText(game.name) : <i32>(clock & 0x7fffffff);
  seedRandom(<u32>seed);
  game.startedAt = <i32>(clock / 1000);
  shuffleLooks();
  createHero();
  game.level = makeLevel(Dungeon.Doom, 1);
  enterFirstLevel();
  const stairs = game.level.terrain.indexOf(<u16>Terrain.StairsUp);
  placeHero(stairs);
  // Whoever tries things out makes his own monsters.
  if (game.isDebugMode) game.level.monsters = [];
  else clearSurroundings();
  addPet();
  refreshSight();
  if (!game.isDebugMode) addFirstVisitor();
  // From here on the hero outlives a page that is closed.
  if (hasOption('checkpoint')) writeCheckpoint();
  if (hasOption('legacy')) tellLegend();
  say(`${greeting()} ${game.name}, welcome to ${GAME_NAME}!  You are a ${describeHero()}.`);
  if (hasOption('tutorial')) beginLessons();
}

export function start(): void {
  readOptions();
  // The page looks at it from the first window on.
  setNumberPadFlag(hasOption('number_pad'));
  setSymbolSet(optionValue('symset'));
  prepareChances();
  judgeMonsters();
  startWindows();
  publishDungeons();
  let isRunning = false;
  if (isResumeQueued || (hasCheckpoint() && askAboutOldGame())) {
    isRunning = resumeCheckpoint();
    if (!isRunning) giveUp(`The old game of ${game.name} is damaged, or comes from another version.`);
  } else removeCheckpoint();
  if (!isRunning && hasSavedGame()) {
    isRunning = restoreGame();
    if (!isRunning) giveUp(`The saved game of ${game.name} is damaged, or comes from another version.`);
    // The game must stand in the one or the other at every moment at which the page may stop it.
    writeCheckpoint();
    removeSavedGame();
  }
  if (!isRunning) {
    const name = game.name;
    forgetGame();
    game.name = name;
    // The oldest build has no option for it: there the name decides.
    game.isDebugMode =
      optionValue('playmode') == 'debug' || (BUILD == BUILD_SLASHEM && name.toLowerCase() == 'wizard');
    game.isExploreMode = optionValue('playmode') == 'explore';
    takeLock();
    displayFile('news', false);
    newGame();
  } else {
    enterFirstLevel();
    restoreMessages(game.messages);
    say(`${greeting()} ${game.name}, the ${describeHero()}, welcome back to ${GAME_NAME}!`);
  }
  game.restartedAt = nowInSeconds();
  game.feltBurden = burdenState();
  refreshWornPowers();
  setPlayMode(game.isDebugMode, game.isExploreMode);
}
