/*
 * Gives a thing its glyph number, from its monster or else its look.
 */
import { BODY_START, BUILD, BUILD_SLASHEM, Item, OBJECT_START, STATUE_START } from '../../generated/tables';
import { game } from '../game';
import { Thing } from './thing';

export function glyphOfThing(thing: Thing): i32 {
  if (thing.kind == Item.Corpse && thing.monsterKind >= 0) return BODY_START + thing.monsterKind;
  // Under BUILD_SLASHEM statues fall through to the look, whatever their monster.
  if (thing.kind == Item.Statue && thing.monsterKind >= 0 && BUILD != BUILD_SLASHEM) {
    return STATUE_START + thing.monsterKind;
  }
  return OBJECT_START + game.looks[thing.kind];
}
