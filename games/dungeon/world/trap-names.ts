/*
 * Names a trap by counting on from the arrow trap's description.
 */
import { SYMBOL_ARROW_TRAP, SYMBOL_DESCRIPTIONS } from '../../generated/tables';

export function trapName(kind: i32): string {
  return SYMBOL_DESCRIPTIONS[SYMBOL_ARROW_TRAP + kind];
}
