// The two status lines, field by field: only what changed is sent.

import { BUILD, BUILD_5, BUILD_367 } from '../../generated/tables';
import { armourClass } from '../creatures/armour-class';
import { burdenName, hungerName } from '../creatures/burden';
import { lasts } from '../creatures/harm';
import { Ability } from '../creatures/hero';
import { rankTitle } from '../creatures/roles';
import { game } from '../game';
import { currentScore } from '../saving/score';
import { depthOf, dungeonName } from '../world/dungeon-plan';
import { endStatus, updateConditions, updateStatus } from './window-port';

/** By field number; the newest build orders them anew and counts its cycle markers in. */
export const STATUS_FIELDS: Array<string> = (
  BUILD == BUILD_5
    ? 'TITLE,STR,DX,CO,IN,WI,CH,ALIGN,SCORE,HP,HPMAX,ENE,ENEMAX,AC,XP,EXP,TIME,HUNGER,CAP,DNUM,DLEVEL,GOLD,' +
      'CONDITION,FLUSH,RESET,CHARACTERISTICS'
    : 'TITLE,STR,DX,CO,IN,WI,CH,ALIGN,SCORE,CAP,GOLD,ENE,ENEMAX,XP,AC,HD,TIME,HUNGER,HP,HPMAX,LEVELDESC,EXP,' +
      'CONDITION'
).split(',');

/**
 * The last text sent for each field, by the same index as `STATUS_FIELDS`. The filling differs
 * from any ordinary text, an empty one too, so the first `send` of a field goes through.
 */
const shown: Array<string> = new Array<string>(STATUS_FIELDS.length).fill('\0');
/**
 * No mask made of the bits above equals -1, so the first `showStatus` sends the conditions even
 * when none lasts.
 */
let shownConditions: i32 = -1;
let isAnySent: bool = false;

export function strengthText(strength: i32): string {
  if (strength <= 18) return strength.toString();
  if (strength == 118) return '18/**';
  if (strength < 118) return `18/${(strength - 18).toString().padStart(2, '0')}`;
  return (strength - 100).toString();
}

export function alignmentName(alignment: i32): string {
  return alignment < 0 ? 'Chaotic' : alignment > 0 ? 'Lawful' : 'Neutral';
}

/** By `Timer`, each build's bit for it: 3.6.7, 5.0, slashem; 0 where a build knows no such condition. */
const CONDITION_BITS: StaticArray<StaticArray<i32>> = [
  [32, 2, 16],
  [256, 8, 2],
  [128, 4194304, 32],
  [512, 1024, 64],
  [64, 16, 0],
  [1024, 16384, 1],
  [0, 0, 0],
  [0, 0, 0],
  [0, 0, 0],
  [0, 32768, 0],
  [0, 131072, 0],
  [8, 128, 4],
  [16, 16777216, 8],
  [2, 262144, 128],
  [1, 1048576, 0],
  [4, 2097152, 0],
  [0, 268435456, 0],
];

/**
 * The row is the timer, the column the build. In column 0, timers 0 and 3 together give 32 | 512 =
 * 544; a 0 in the table adds nothing.
 */
function conditionMask(): i32 {
  let mask = 0;
  for (let timer = 0; timer < CONDITION_BITS.length; timer++) {
    if (lasts(timer)) mask |= CONDITION_BITS[timer][BUILD];
  }
  return mask;
}

function send(field: string, text: string, percent: i32 = 0): void {
  const index = STATUS_FIELDS.indexOf(field);
  // A field that this build's list lacks has index -1 and is dropped; so is a text that the page
  // already has.
  if (index < 0 || shown[index] == text) return;
  shown[index] = text;
  isAnySent = true;
  updateStatus(index, text, 1, percent);
}

/** In hundredths, for the bars of the page. */
function share(current: i32, limit: i32): i32 {
  return limit <= 0 ? 0 : (max(current, 0) * 100) / limit;
}

/** The most common build writes the sign for gold as a coded glyph. */
function goldText(gold: i32): string {
  return (BUILD == BUILD_367 ? '\\G00000000:' : '') + gold.toString();
}

export function showStatus(): void {
  const hero = game.hero;
  isAnySent = false;
  send('TITLE', `${game.name} the ${rankTitle()}`);
  send('STR', strengthText(hero.abilities[Ability.Strength]));
  send('DX', hero.abilities[Ability.Dexterity].toString());
  send('CO', hero.abilities[Ability.Constitution].toString());
  send('IN', hero.abilities[Ability.Intelligence].toString());
  send('WI', hero.abilities[Ability.Wisdom].toString());
  send('CH', hero.abilities[Ability.Charisma].toString());
  send('ALIGN', alignmentName(hero.alignment));
  send('SCORE', currentScore().toString());
  send('CAP', burdenName());
  send('GOLD', goldText(hero.gold));
  send('ENE', hero.energy.toString(), share(hero.energy, hero.maxEnergy));
  send('ENEMAX', hero.maxEnergy.toString());
  send('XP', hero.level.toString());
  send('AC', armourClass().toString());
  send('TIME', game.turn.toString());
  send('HUNGER', hungerName());
  // Health below zero is shown as 0. With 7 of 20 the text is '7' and the share 700 / 20 = 35.
  send('HP', max(hero.health, 0).toString(), share(hero.health, hero.maxHealth));
  send('HPMAX', hero.maxHealth.toString());
  // The newest build has two fields for the place where the others have one line, such as
  // 'Dlvl:4'.
  if (BUILD == BUILD_5) {
    send('DNUM', dungeonName(game.level.dungeon));
    send('DLEVEL', depthOf(game.level).toString());
  } else {
    send('LEVELDESC', `Dlvl:${depthOf(game.level)}`);
  }
  send('EXP', hero.experience.toString());
  const conditions = conditionMask();
  // Conditions travel as one mask under a single field, so they are compared as a whole and bypass
  // `send`.
  if (conditions != shownConditions) {
    shownConditions = conditions;
    isAnySent = true;
    updateConditions(STATUS_FIELDS.indexOf('CONDITION'), conditions);
  }
  // Comes after all fields, and is left out when nothing changed, so a quiet turn costs no call to
  // the page.
  if (isAnySent) endStatus();
}
