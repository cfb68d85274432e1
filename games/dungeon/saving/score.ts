// Points, and the files in which finished games are remembered.
import { BUILD, BUILD_5, BUILD_367 } from '../../generated/tables';
import { RACE_NAMES } from '../creatures/create-hero';
import { ROLES } from '../creatures/roles';
import { Conduct, game, How } from '../game';
import { sys_time } from '../host-imports';
import { depthOf } from '../world/dungeon-plan';
import { appendLine, readLines, writeFile } from './files';

const VERSION: string = BUILD == BUILD_367 ? '3.6.7' : BUILD == BUILD_5 ? '5.0.0' : '0.0.8';
const MAX_RECORDS: i32 = 100;
/** The one user of the machine. */
const USER: string = '0';

function earnedGold(): i32 {
  return max(game.hero.gold - game.hero.ownGold, 0);
}

export function currentScore(): i32 {
  return game.hero.experience * 4 + earnedGold() + 50 * (game.deepestLevel - 1);
}

export function finalScore(how: i32): i32 {
  let points = currentScore();
  if (how < How.Quit) points -= earnedGold() / 10;
  if (how == How.Escaped) points += 500;
  if (how == How.Ascended) points *= 2;
  return points;
}

export function nowInSeconds(): i32 {
  return <i32>(sys_time() / 1000);
}

/** Days of the calendar from days since 1970, "20260131". */
function dateText(seconds: i32): string {
  const days = seconds / 86400 + 719468;
  const era = days / 146097;
  const dayOfEra = days - era * 146097;
  const yearOfEra = (dayOfEra - dayOfEra / 1460 + dayOfEra / 36524 - dayOfEra / 146096) / 365;
  const dayOfYear = dayOfEra - (365 * yearOfEra + yearOfEra / 4 - yearOfEra / 100);
  const shifted = (5 * dayOfYear + 2) / 153;
  const day = dayOfYear - (153 * shifted + 2) / 5 + 1;
  const month = shifted < 10 ? shifted + 3 : shifted - 9;
  const year = yearOfEra + era * 400 + (month <= 2 ? 1 : 0);
  return year.toString() + month.toString().padStart(2, '0') + day.toString().padStart(2, '0');
}

function short(name: string): string {
  return name.charAt(0).toUpperCase() + name.substring(1, 3).toLowerCase();
}

const CONDUCT_ORDER: StaticArray<i32> = [
  Conduct.Food,
  Conduct.AnimalProducts,
  Conduct.Meat,
  Conduct.Atheism,
  Conduct.WeaponHits,
  Conduct.Kills,
  Conduct.Reading,
  Conduct.Polymorphed,
  Conduct.Polymorphed,
  Conduct.Wishes,
  Conduct.Wishes,
  Conduct.Genocides,
];

function conductBits(): i32 {
  let bits = 0;
  for (let i = 0; i < CONDUCT_ORDER.length; i++) {
    if (game.conduct[CONDUCT_ORDER[i]] == 0) bits |= 1 << i;
  }
  return bits;
}

function hex(bits: i32): string {
  return `0x${bits.toString(16)}`;
}

function pointsOf(line: string): i32 {
  const parts = line.split(' ');
  return parts.length > 1 ? <i32>parseInt(parts[1], 10) : 0;
}

/** The best games first, and no more of them than anybody reads. */
function addRecord(line: string): void {
  const lines = readLines('record').filter((old) => old != '');
  lines.push(line);
  lines.sort((one, other) => pointsOf(other) - pointsOf(one));
  const text = `${lines.slice(0, MAX_RECORDS).join('\n')}\n`;
  writeFile('record', Uint8Array.wrap(String.UTF8.encode(text)));
}

export function writeScores(how: i32, death: string): void {
  const hero = game.hero;
  const points = finalScore(how);
  const now = nowInSeconds();
  const role = short(ROLES[hero.role].name);
  const race = short(RACE_NAMES[hero.race]);
  const gender = hero.isFemale ? 'Fem' : 'Mal';
  const alignment = hero.alignment < 0 ? 'Cha' : hero.alignment > 0 ? 'Law' : 'Neu';
  const deaths = how < How.Quit ? '1' : '0';
  const place = `${game.level.dungeon} ${depthOf(game.level)} ${game.deepestLevel}`;
  const health = `${hero.health} ${hero.maxHealth}`;
  const dates = `${dateText(now)} ${dateText(game.startedAt)}`;
  const person = `${role} ${race} ${gender} ${alignment}`;
  const name = game.name.replaceAll(',', ' ');
  const line = `${VERSION} ${points} ${place} ${health} ${deaths} ${dates} ${USER} ${person} ${name},${death}`;
  const fields: Array<string> = [
    `version=${VERSION}`,
    `points=${points}`,
    `deathdnum=${game.level.dungeon}`,
    `deathlev=${depthOf(game.level)}`,
    `maxlvl=${game.deepestLevel}`,
    `hp=${hero.health}`,
    `maxhp=${hero.maxHealth}`,
    `deaths=${deaths}`,
    `deathdate=${dateText(now)}`,
    `birthdate=${dateText(game.startedAt)}`,
    `uid=${USER}`,
    `role=${role}`,
    `race=${race}`,
    `gender=${gender}`,
    `align=${alignment}`,
    `name=${game.name}`,
    `death=${death}`,
    `conduct=${hex(conductBits())}`,
    `turns=${game.turn}`,
    `achieve=${hex(game.achievements)}`,
    `realtime=${game.playedBefore + now - game.restartedAt}`,
    `starttime=${game.startedAt}`,
    `endtime=${now}`,
    `gender0=${gender}`,
    `align0=${alignment}`,
    `flags=${hex((game.isDebugMode ? 1 : 0) | (game.isExploreMode ? 2 : 0))}`,
  ];
  appendLine('xlogfile', fields.join('\t'));
  appendLine('logfile', line);
  addRecord(line);
}
