// The attacks of each kind of monster, as the tables list them.
import { ATTACKS_PER_MONSTER, MONSTER_ATTACKS } from '../../generated/tables';

export class Attack {
  constructor(
    readonly kind: i32,
    readonly dice: i32,
    readonly sides: i32,
    readonly effect: i32,
  ) {}
}

/** A kind of 0 ends the list. */
export function attackOf(monsterKind: i32, index: i32): Attack {
  const place = (monsterKind * ATTACKS_PER_MONSTER + index) * 4;
  return new Attack(
    MONSTER_ATTACKS[place],
    MONSTER_ATTACKS[place + 1],
    MONSTER_ATTACKS[place + 2],
    MONSTER_ATTACKS[place + 3],
  );
}
