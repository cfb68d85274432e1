/*
 * Copies the values on the game's bridge into plain data, and lists the tile of each object
 * through the bridge's lookup. The copier calls itself for list items and record members, handing
 * along one set of the objects already met. Limits on depth and on the number of items and members
 * bound the work, and markers in the copy tell what was left out. A read that throws spoils only
 * its own entry, not the whole copy.
 */
import { getGameBridge } from './game-bridge';
import { countOrNull, normalizeNonNegativeInteger } from './runtime-numbers';

// A copy of what the game publishes, small enough to send.

const MAX_DEPTH = 6;
const MAX_LIST_ITEMS = 300;
const MAX_MEMBERS = 400;
/**
 * A wider range of object glyphs is refused, and the tile list is then null.
 */
const MAX_OBJECTS = 8192;

/** Copies each record once; wherever it appears again, "[Circular]" takes its place. */
export function cloneRuntimeValueForSnapshot(
  value: unknown,
  depth = 0,
  visited = new Set<unknown>(),
): unknown {
  if (value === null || value === undefined) return null;
  if (typeof value === 'string' || typeof value === 'number' || typeof value === 'boolean') return value;
  if (typeof value === 'function') return `[Function ${value.name || 'anonymous'}]`;
  // Bigints and symbols are what is left here; they become text.
  if (typeof value !== 'object') return String(value);
  if (visited.has(value)) return '[Circular]';
  // The outermost value has depth 0, so lists and records are opened at depths 0 to 5 and replaced
  // by the marker at 6. Plain values at depth 6 have already returned above. A record refused here
  // isn't marked as visited, so it can still be copied where it turns up less deep.
  if (depth >= MAX_DEPTH) return '[MaxDepth]';
  // This must come before the descent, or a record that contains itself would be entered again.
  visited.add(value);
  if (Array.isArray(value)) return cloneList(value, depth, visited);
  return cloneRecord(value as Record<string, unknown>, depth, visited);
}

function cloneList(list: unknown[], depth: number, visited: Set<unknown>): unknown[] {
  const copy = list
    .slice(0, MAX_LIST_ITEMS)
    .map((item) => cloneRuntimeValueForSnapshot(item, depth + 1, visited));
  // A list of 305 items gives 300 copies and then "[Truncated 5 items]", so the copy can be one
  // longer than the limit.
  if (list.length > MAX_LIST_ITEMS) copy.push(`[Truncated ${list.length - MAX_LIST_ITEMS} items]`);
  return copy;
}

function cloneRecord(
  record: Record<string, unknown>,
  depth: number,
  visited: Set<unknown>,
): Record<string, unknown> {
  const copy: Record<string, unknown> = {};
  const names = Object.keys(record);
  for (const name of names.slice(0, MAX_MEMBERS)) {
    try {
      // Reading a member reads the game's memory.
      copy[name] = cloneRuntimeValueForSnapshot(record[name], depth + 1, visited);
    } catch (error) {
      copy[name] = `[ReadError: ${error instanceof Error ? error.message : String(error)}]`;
    }
  }
  // With 410 names, 400 are copied and this member holds 10.
  if (names.length > MAX_MEMBERS) copy.__truncatedKeys = names.length - MAX_MEMBERS;
  return copy;
}

/**
 * Each of the three clones starts with its own visited set, so a record found under both `globals`
 * and `constants` is copied in both.
 */
export function copyGameBridge(): Record<string, unknown> | null {
  const bridge = getGameBridge();
  if (!bridge) return null;
  return {
    keys: Object.keys(bridge).sort(),
    globals: cloneRuntimeValueForSnapshot(bridge.globals),
    constants: cloneRuntimeValueForSnapshot(bridge.constants),
    pointers: cloneRuntimeValueForSnapshot(bridge.pointers),
    helperKeys: Object.keys(bridge.helpers ?? {}).sort(),
  };
}

/** The tile of every object, by object number, or -1; null without the build's constants or lookup. */
export function buildObjectTileIndexByObjectIdSnapshot(): number[] | null {
  const bridge = getGameBridge();
  const glyphs = bridge?.constants?.GLYPH;
  const first = normalizeNonNegativeInteger(glyphs?.GLYPH_OBJ_OFF);
  const end = normalizeNonNegativeInteger(glyphs?.GLYPH_CMAP_OFF);
  const tileIndexForGlyph = bridge?.helpers?.tileIndexForGlyph;
  if (first === null || end === null || typeof tileIndexForGlyph !== 'function') return null;
  if (end <= first || end - first > MAX_OBJECTS) return null;
  // The end is exclusive: with offsets 100 and 103 the list has three places, and object 2 asks
  // for glyph 102.
  return Array.from({ length: end - first }, (_, objectId) => {
    try {
      // A negative or non-numeric answer becomes -1, just like a lookup that throws, so the places
      // still match the object numbers.
      return countOrNull(tileIndexForGlyph(first + objectId)) ?? -1;
    } catch {
      return -1;
    }
  });
}
