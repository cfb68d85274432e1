/*
 * Shows the hero's skills in three groups and lets the player raise one that is ready. A first
 * pass over the skills decides between a menu to choose from and a plain list to read. The same
 * group routine fills both, leaving out unlearned skills and giving each line its mark. The result
 * is false on both paths, even after a skill has been raised.
 */
import { SKILL_COUNT } from '../creatures/hero';
import {
  advance,
  canAdvance,
  practiceFor,
  RANK_NAMES,
  rankOf,
  Skill,
  skillLimit,
  skillName,
} from '../creatures/skills';
import { game } from '../game';
import { Menu, Pick } from '../port/menu';

function markOf(skill: i32): string {
  if (canAdvance(skill)) return '    ';
  const rank = rankOf(skill);
  if (rank >= skillLimit(skill)) return '  # ';
  return game.hero.training[skill] >= practiceFor(rank) ? '  * ' : '    ';
}

function addGroup(menu: Menu, heading: string, first: i32, last: i32): void {
  let isEmpty = true;
  for (let skill = first; skill <= last; skill++) {
    if (rankOf(skill) == 0) continue;
    if (isEmpty) menu.header(heading);
    isEmpty = false;
    const line = `${markOf(skill)}${skillName(skill).padEnd(20)} [${RANK_NAMES[rankOf(skill)]}]`;
    // The item number is the skill plus 1, so skill 0 can be chosen, and a 0 from choose becomes
    // -1 in enhance and advances nothing.
    if (canAdvance(skill)) menu.item(skill + 1, line);
    else menu.text(line);
  }
}

export function enhance(): bool {
  let isReady = false;
  for (let skill = 0; skill < SKILL_COUNT; skill++) isReady = isReady || canAdvance(skill);
  const menu = new Menu(isReady ? 'Pick a skill to advance:' : 'Current skills:');
  menu.text('("*": can be advanced once you have more experience.)');
  menu.text('("#": as good as it gets.)');
  addGroup(menu, 'Fighting Skills', Skill.BareHands, Skill.Riding);
  addGroup(menu, 'Weapon Skills', Skill.Dagger, Skill.UnicornHorn);
  addGroup(menu, 'Spellcasting Skills', Skill.Attack, Skill.Matter);
  if (!isReady) {
    menu.show(Pick.None);
    return false;
  }
  const skill = menu.choose() - 1;
  if (skill >= 0) advance(skill);
  return false;
}
