// Things that lie on the ground.
import { Item } from '../../generated/tables';
import { isSameKind } from '../items/pack';
import { removeThing, Thing } from '../items/thing';
import { hasFlag, Level, setFlag, topThingAt } from './level';
import { CellFlag } from './terrain';

/** Gives the thing as it now lies there: it may have joined another stack. */
export function putDown(level: Level, thing: Thing, x: i32, y: i32): Thing {
  // Position and worn state are set before the search, so isSameKind compares the thing as it will
  // lie, no longer worn.
  thing.worn = 0;
  thing.x = x;
  thing.y = y;
  for (let i = 0; i < level.things.length; i++) {
    const stack = level.things[i];
    if (stack.x == x && stack.y == y && isSameKind(stack, thing)) {
      stack.count += thing.count;
      // What was dropped last lies on top.
      level.things.splice(i, 1);
      level.things.push(stack);
      // The thing passed in is not on the level in this case; its count has gone into the stack,
      // so callers must go on with the returned one.
      return stack;
    }
  }
  level.things.push(thing);
  // The flag mirrors the list, which lets hasBoulder answer without a search. Only putDown and
  // takeUp keep the two in step here.
  if (thing.kind == Item.Boulder) setFlag(level, x, y, CellFlag.Boulder, true);
  return thing;
}

export function takeUp(level: Level, thing: Thing): void {
  removeThing(level.things, thing);
  if (thing.kind == Item.Boulder) {
    // Searches after the removal, so the flag stays on while another boulder remains in the cell.
    setFlag(level, thing.x, thing.y, CellFlag.Boulder, boulderAt(level, thing.x, thing.y) != null);
  }
}

export function boulderAt(level: Level, x: i32, y: i32): Thing | null {
  for (let i = 0; i < level.things.length; i++) {
    const thing = level.things[i];
    if (thing.kind == Item.Boulder && thing.x == x && thing.y == y) return thing;
  }
  return null;
}

export function hasBoulder(level: Level, x: i32, y: i32): bool {
  return hasFlag(level, x, y, CellFlag.Boulder);
}

export function hasThings(level: Level, x: i32, y: i32): bool {
  return topThingAt(level, x, y) != null;
}
