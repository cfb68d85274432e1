import type { GameMemory } from '../game/game-memory';
import type { ExtendedCommandLayout } from '../game/pointer-contracts';
import { type ExtendedCommandEntry, isLikelyExtendedCommandName } from './extended-command-names';

// Reads the game's own table of extended commands.

const LONGEST_NAME = 64;

type TableMemory = Pick<
  GameMemory,
  | 'normalizeWasmPointer'
  | 'notePointerContractViolation'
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
  const name = layout.exportedPointerName || 'extcmdlist';
  const pointer = memory.resolveRuntimeExportedPointer(name);
  if (pointer === null) {
    console.log(`Extended command table is unavailable: no pointer ${name}`);
    return [];
  }
  const bases = findTableBases(memory, layout, pointer);
  const verdicts: string[] = [];
  for (const base of bases) {
    const entries = readExtendedCommandEntriesFromBase(memory, base, layout);
    if (validateExtendedCommandEntries(entries, layout)) {
      const names = entries.map((entry) => entry.name);
      const mode = layout.exportedPointerMode;
      console.log('Resolved extended command table from exported pointer', {
        count: names.length,
        base,
        mode,
        names,
      });
      return entries;
    }
    verdicts.push(`${base}: ${entries.length} entries, invalid`);
  }
  console.log(`Extcmd pointer contract validation failed for all bases derived from ${name}`, verdicts);
  return [];
}

/** The published address may be the table or a slot that holds its address. */
function findTableBases(memory: TableMemory, layout: ExtendedCommandLayout, pointer: number): number[] {
  const candidates = [
    layout.exportedPointerMode === 'slot' ? null : pointer,
    layout.exportedPointerMode === 'direct' ? null : memory.readPointerSlotValue(pointer, true),
  ];
  const bases = candidates.map((candidate) => memory.normalizeWasmPointer(candidate, { alignment: 4 }));
  return [...new Set(bases)].filter((base) => base !== null);
}

function readExtendedCommandEntriesFromBase(
  memory: TableMemory,
  base: number,
  layout: ExtendedCommandLayout,
): ExtendedCommandEntry[] {
  if (!isUsableLayout(layout)) {
    const message = 'Extended command layout is invalid in the runtime pointer contract.';
    memory.notePointerContractViolation('extcmd-layout-invalid', message);
    return [];
  }
  const entries: ExtendedCommandEntry[] = [];
  for (let index = 0; index < layout.maxEntries; index += 1) {
    const address = base + index * layout.stride;
    const nameAddress = memory.readRuntimeI32(address + layout.textPtrOffset);
    if (nameAddress === null || nameAddress <= 0) break;
    const name = memory.readHeapCString(nameAddress, LONGEST_NAME);
    if (!isLikelyExtendedCommandName(name)) break;
    const flags = memory.readRuntimeI32(address + layout.flagsOffset);
    entries.push({ index, name: name.toLowerCase(), flags: flags ?? 0 });
  }
  return entries;
}

function validateExtendedCommandEntries(
  entries: readonly ExtendedCommandEntry[],
  layout: ExtendedCommandLayout,
): boolean {
  const names = new Set(entries.map((entry) => entry.name));
  return entries.length >= layout.minEntries && layout.requiredNames.every((name) => names.has(name));
}

function isUsableLayout({ stride, textPtrOffset, flagsOffset }: ExtendedCommandLayout): boolean {
  const isInside = (offset: number) => Number.isInteger(offset) && offset >= 0 && offset + 4 <= stride;
  return stride >= 8 && isInside(textPtrOffset) && isInside(flagsOffset);
}
