// What the page learns when it registers its function, before the game starts.

import {
  BUILD,
  BUILD_5,
  BUILD_367,
  BUILD_SLASHEM,
  GLYPH_RANGE_NAMES,
  GLYPH_RANGE_STARTS,
  MAX_GLYPH,
  NO_GLYPH,
} from '../../generated/tables';
import { COMMANDS, listCommands } from '../commands/command-list';
import { js_helpers_init, set_const, set_const_ptr, set_const_str } from '../host-imports';
import { publishVariables } from './shared-variables';
import { STATUS_FIELDS } from './status-line';
import { writeText } from './wire';

const scopeText: usize = memory.data(64, 8);
const nameText: usize = memory.data(64, 8);
const valueText: usize = memory.data(64, 8);

/** A table entry: the key byte (not on the oldest build), the address of the name, and flags. */
const ENTRY_BYTES = BUILD == BUILD_SLASHEM ? 16 : 24;
const ENTRY_NAME = BUILD == BUILD_SLASHEM ? 0 : 4;
const ENTRY_FLAGS = BUILD == BUILD_SLASHEM ? 12 : 16;

function publishNumber(scope: string, name: string, value: i32): void {
  writeText(scopeText, scope, 64);
  writeText(nameText, name, 64);
  set_const(scopeText, nameText, value);
}

function publishConstants(): void {
  for (let i = 0; i < GLYPH_RANGE_NAMES.length; i++) {
    publishNumber('GLYPH', GLYPH_RANGE_NAMES[i], GLYPH_RANGE_STARTS[i]);
  }
  publishNumber('GLYPH', 'MAX_GLYPH', MAX_GLYPH);
  publishNumber('GLYPH', 'NO_GLYPH', NO_GLYPH);
  for (let i = 0; i < STATUS_FIELDS.length; i++) {
    publishNumber('STATUS_FIELD', `BL_${STATUS_FIELDS[i]}`, i);
  }
  writeText(scopeText, 'VRL', 64);
  writeText(nameText, 'POINTER_ABI_TAG', 64);
  const tag =
    BUILD == BUILD_367 ? 'nh367-pointer-v1' : BUILD == BUILD_5 ? 'nh5-pointer-v1' : 'slashem-pointer-v1';
  writeText(valueText, tag, 64);
  set_const_str(scopeText, nameText, valueText);
}

/** The page reads command names and keys from memory for as long as the game lives, so nothing is freed here. */
function publishCommands(): void {
  if (COMMANDS.length == 0) listCommands();
  const bytes = (COMMANDS.length + 1) * ENTRY_BYTES;
  const table = heap.alloc(bytes);
  memory.fill(table, 0, bytes);
  for (let i = 0; i < COMMANDS.length; i++) {
    const entry = table + i * ENTRY_BYTES;
    const command = COMMANDS[i];
    const name = heap.alloc(command.name.length + 1);
    writeText(name, command.name, 3 * command.name.length + 1);
    if (BUILD != BUILD_SLASHEM) store<u8>(entry, <u8>command.key);
    store<u32>(entry + ENTRY_NAME, <u32>name);
    store<i32>(entry + ENTRY_FLAGS, command.flags);
  }
  writeText(nameText, 'extcmdlist', 64);
  set_const_ptr(nameText, table);
}

export function publish(): void {
  // The variables bind to the accessors that stand at this moment, so the helpers come first.
  js_helpers_init();
  publishConstants();
  publishCommands();
  publishVariables();
}
