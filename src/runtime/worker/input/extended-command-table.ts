/*
 * Finds the game's table of extended commands in its memory and turns it into a list of entries.
 * The layout says how the exported address is to be understood and where the fields lie. Each
 * possible base is read as if it were the table, and the first result that passes validation is
 * used.
 */
import type { GameMemory } from '../game/game-memory';
import type { ExtendedCommandLayout } from '../game/pointer-contracts';
import { type ExtendedCommandEntry, isLikelyExtendedCommandName } from './extended-command-names';

// Reads the game's own table of extended commands.

const LONGEST_NAME = 64;

type TableMemory = Pick<
  GameMemory,
  | 'normalizeWasmPointer'
  | 'readHeapCString'
  | 'readPointerSlotValue'
  | 'readRuntimeI32'
  | 'resolveRuntimeExportedPointer'
>;

/** An empty list when the table can't be found or doesn't look like one. */
export function extractExtendedCommandEntriesFromMemory(
  memory: TableMemory,
  layout: ExtendedCommandLayout,
): ExtendedCommandEntry[] {
  const pointer = memory.resolveRuntimeExportedPointer(layout.exportedPointerName);
  const tables = findTableBases(memory, layout, pointer).map((base) =>
    readExtendedCommandEntriesFromBase(memory, base, layout),
  );
  const entries = tables.find((table) => validateExtendedCommandEntries(table, layout)) ?? [];
  console.log(`The game's table has ${entries.length} extended commands`);
  return entries;
}

/** The published address may be the table or a slot that holds its address. */
function findTableBases(
  memory: TableMemory,
  layout: ExtendedCommandLayout,
  pointer: number | null,
): number[] {
  // In "slot" mode only the address stored in the slot is tried, in "direct" mode only the pointer
  // itself. Any other mode tries both, the pointer first.
  const candidates = [
    layout.exportedPointerMode === 'slot' ? null : pointer,
    layout.exportedPointerMode === 'direct' ? null : memory.readPointerSlotValue(pointer, true),
  ];
  const bases = candidates.map((candidate) => memory.normalizeWasmPointer(candidate, { alignment: 4 }));
  // Both readings can lead to the same base, which is then read once.
  return [...new Set(bases)].filter((base) => base !== null);
}

function readExtendedCommandEntriesFromBase(
  memory: TableMemory,
  base: number,
  layout: ExtendedCommandLayout,
): ExtendedCommandEntry[] {
  const entries: ExtendedCommandEntry[] = [];
  for (let index = 0; index < layout.maxEntries; index += 1) {
    // With a stride of 16, for example, entry 3 starts 48 bytes after the base.
    const address = base + index * layout.stride;
    const nameAddress = memory.readRuntimeI32(address + layout.textPtrOffset);
    if (nameAddress === null || nameAddress <= 0) break;
    const name = memory.readHeapCString(nameAddress, LONGEST_NAME);
    // Text that can't be a command name, including an empty one, ends the table. This also stops a
    // wrong base from yielding a long list of garbage.
    if (!isLikelyExtendedCommandName(name)) break;
    const flags = memory.readRuntimeI32(address + layout.flagsOffset);
    // The lookup by name compares with lower-case text, so names are stored that way. Flags that
    // can't be read count as none.
    entries.push({ index, name: name.toLowerCase(), flags: flags ?? 0 });
  }
  return entries;
}

function validateExtendedCommandEntries(
  entries: readonly ExtendedCommandEntry[],
  layout: ExtendedCommandLayout,
): boolean {
  const names = new Set(entries.map((entry) => entry.name));
  // A wrong base may still give a few plausible names, so both a minimum length and certain known
  // names are demanded.
  return entries.length >= layout.minEntries && layout.requiredNames.every((name) => names.has(name));
}
