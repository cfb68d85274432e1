// The two status lines, field by field: only what changed is sent.
import { BUILD, BUILD_5, BUILD_367 } from '../../generated/tables';
import { armourClass } from '../creatures/armour-class';
import { burdenName, hungerName } from '../creatures/burden';
import { Ability, Timer } from '../creatures/hero';
import { rankTitle } from '../creatures/roles';
import { game } from '../game';
import { currentScore } from '../saving/score';
import { depthOf, dungeonName } from '../world/dungeon-plan';
import { conditionBit } from './condition-bits';
import { STATUS_FIELD_NAMES } from './status-fields';
import { endStatus, updateConditions, updateStatus } from './window-port';

const shown: Array<string> = new Array<string>(STATUS_FIELD_NAMES.length).fill('\0');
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

function conditionMask(): i32 {
  let mask = 0;
  for (let timer = 0; timer < Timer.Count; timer++) {
    if (game.hero.timers[timer] > 0) mask |= conditionBit(timer);
  }
  return mask;
}

function send(field: string, text: string, percent: i32 = 0): void {
  const index = STATUS_FIELD_NAMES.indexOf(field);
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
  send('BL_TITLE', `${game.name} the ${rankTitle()}`);
  send('BL_STR', strengthText(hero.abilities[Ability.Strength]));
  send('BL_DX', hero.abilities[Ability.Dexterity].toString());
  send('BL_CO', hero.abilities[Ability.Constitution].toString());
  send('BL_IN', hero.abilities[Ability.Intelligence].toString());
  send('BL_WI', hero.abilities[Ability.Wisdom].toString());
  send('BL_CH', hero.abilities[Ability.Charisma].toString());
  send('BL_ALIGN', alignmentName(hero.alignment));
  send('BL_SCORE', currentScore().toString());
  send('BL_CAP', burdenName());
  send('BL_GOLD', goldText(hero.gold));
  send('BL_ENE', hero.energy.toString(), share(hero.energy, hero.maxEnergy));
  send('BL_ENEMAX', hero.maxEnergy.toString());
  send('BL_XP', hero.level.toString());
  send('BL_AC', armourClass().toString());
  send('BL_TIME', game.turn.toString());
  send('BL_HUNGER', hungerName());
  send('BL_HP', max(hero.health, 0).toString(), share(hero.health, hero.maxHealth));
  send('BL_HPMAX', hero.maxHealth.toString());
  if (BUILD == BUILD_5) {
    send('BL_DNUM', dungeonName(game.level.dungeon));
    send('BL_DLEVEL', depthOf(game.level).toString());
  } else {
    send('BL_LEVELDESC', `Dlvl:${depthOf(game.level)}`);
  }
  send('BL_EXP', hero.experience.toString());
  const conditions = conditionMask();
  if (conditions != shownConditions) {
    shownConditions = conditions;
    isAnySent = true;
    updateConditions(STATUS_FIELD_NAMES.indexOf('BL_CONDITION'), conditions);
  }
  if (isAnySent) endStatus();
}
