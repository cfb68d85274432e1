/*
 * Describes, for each runtime version, how many arguments the callbacks take, which of them are
 * addresses, and how the records behind those addresses are laid out.
 * `buildDefaultRuntimePointerContract` puts it all into one object and reads nothing from the
 * game. The counts and pointer entries serve to check a call, while the modes and layouts tell a
 * reader where to look. A wrong offset that still lies inside the memory raises no error and
 * simply yields other data, so these numbers must match the build.
 */
import type { RuntimeVersion } from '../../../config/runtime-version';
import { slugifyBuildId } from '../../../config/save-names';

// How each game build lays out what it hands over by address. All offsets and widths are in bytes.

interface CallbackPointer {
  /** Place in the argument list, from 0. */
  index: number;
  /**
   * Names the argument in the warning about it.
   */
  label: string;
  /** Bytes that must lie inside the game's memory. */
  bytes: number;
  /**
   * 1 accepts every address.
   */
  alignment: number;
  /**
   * False leaves the argument untested when the callback is checked, so its reader must test it.
   */
  required: boolean;
}

export interface AddMenuMode {
  /**
   * Whether the glyph argument is the address of a glyph record or the glyph number itself.
   */
  glyphArgMode: 'glyphinfo_ptr' | 'glyph_value';
  /** Whether argument 2 is the line's identifier or the address of a slot that holds it. */
  identifierMode: 'value' | 'pointer_slot';
  menuTextArgIndex: number;
  itemFlagsArgIndex: number;
}

export interface PrintGlyphMode {
  glyphArgMode: 'glyphinfo_ptr' | 'glyph_value';
  /** Null: the game tells the floor beneath only when it is asked. */
  floorGlyphArgIndex: number | null;
  /**
   * In a short call this place lies past the end of the arguments, so its reader must expect
   * undefined.
   */
  trackedEntityArgIndex: number;
  attackingTargetArgIndex: number;
}

interface CallbackModes {
  shim_nh_poskey: { pointerArgsAreDirect: true; coordArgType: 'i16' | 'i32' };
  shim_getlin: { pointerArgsAreDirect: true };
  shim_add_menu: AddMenuMode;
  shim_print_glyph: PrintGlyphMode;
}

export interface ExtendedCommandLayout {
  exportedPointerName: string;
  /** Whether the published address is the table, a slot with its address, or either. */
  exportedPointerMode: 'direct' | 'slot' | 'direct_or_slot';
  /**
   * Distance from one entry to the next. With a stride of 24, entry 2 starts at byte 48; its text
   * pointer, at offset 4, is at 52 and its flags, at offset 16, are at 64.
   */
  stride: number;
  textPtrOffset: number;
  flagsOffset: number;
  maxEntries: number;
  minEntries: number;
  requiredNames: readonly string[];
}

interface MenuItemLayout {
  stride: number;
  countOffset: number;
  /**
   * Null where an entry has no flags: with a stride of 8, the count at offset 4 fills the rest.
   */
  itemFlagsOffset: number | null;
}

interface GlyphInfoLayout {
  minBytes: number;
  /**
   * When left out, the record's address isn't tested for alignment.
   */
  pointerAlignment?: number;
  glyphOffset: number;
  ttyCharOffset: number;
  colorOffset: number;
  /**
   * Needn't be a multiple of four: in 5.0 the two-byte index takes bytes 30 and 31 of the 36.
   */
  tileIndexOffset: number;
  tileIndexType: 'i16' | 'i32';
}

export interface RuntimePointerContract {
  abiTag: string;
  callbackArgCounts: Record<string, readonly number[]>;
  callbackPointers: Record<string, readonly CallbackPointer[]>;
  callbackModes: CallbackModes;
  extcmd: ExtendedCommandLayout;
  menuItem: MenuItemLayout;
  /**
   * Set for 5.0 only, where glyphs arrive by address; without it `decodeGlyphInfoPointer` gives
   * null.
   */
  glyphInfo?: GlyphInfoLayout;
}

/**
 * The tag that a build publishes goes through `normalizePointerAbiTag` before the comparison, but
 * these don't, so they must be written in the form which that function returns.
 */
const POINTER_ABI_TAGS: Record<RuntimeVersion, string> = {
  '3.6.7': 'nh367-pointer-v1',
  '5.0': 'nh5-pointer-v1',
  slashem: 'slashem-pointer-v1',
};

/**
 * The shorter forms leave out arguments at the end. In 3.6.7 a call with 4 has no floor glyph, one
 * with 5 has it at place 4, and one with 7 adds the tracked entity and the attacking target at 5
 * and 6.
 */
const PRINT_GLYPH_ARG_COUNTS: Record<RuntimeVersion, readonly number[]> = {
  '3.6.7': [4, 5, 7],
  '5.0': [5, 7],
  slashem: [4, 6],
};

export function normalizePointerAbiTag(value: unknown, fallback: string): string {
  // Null and undefined become empty text first; `String` alone would make them the words "null"
  // and "undefined".
  return slugifyBuildId(String(value ?? ''), fallback);
}

export function buildDefaultRuntimePointerContract(version: RuntimeVersion): RuntimePointerContract {
  // When both flags are false the version is 3.6.7, so the second branch of a choice on `isFive`
  // also covers SLASH'EM.
  const isFive = version === '5.0';
  const isSlashEm = version === 'slashem';
  const glyphArgMode = isFive ? 'glyphinfo_ptr' : 'glyph_value';
  // Argument 1 in 5.0 is a glyph record's address; in the other builds argument 2 is a slot with
  // the identifier. Neither is required, so a 0 here doesn't reject the menu line.
  const addMenuPointer = isFive
    ? pointer(1, 'menu_glyphinfo_ptr', 36, 4, false)
    : pointer(2, 'menu_identifier_ptr', 4, 4, false);
  return {
    abiTag: POINTER_ABI_TAGS[version],
    callbackArgCounts: {
      shim_nh_poskey: [3],
      shim_getlin: [2],
      shim_select_menu: [3],
      shim_add_menu: [isFive ? 9 : 8],
      shim_print_glyph: PRINT_GLYPH_ARG_COUNTS[version],
      shim_monster_attack: [4],
      shim_monster_killed: [4],
      shim_status_update: [6],
    },
    callbackPointers: {
      shim_nh_poskey: [pointer(0, 'x_ptr', 4), pointer(1, 'y_ptr', 4), pointer(2, 'mod_ptr', 4)],
      shim_getlin: [pointer(1, 'text_buffer_ptr', 1)],
      shim_select_menu: [pointer(2, 'menu_list_ptr_ptr', 4, 4)],
      shim_add_menu: [addMenuPointer],
      shim_print_glyph: isFive ? [pointer(3, 'print_glyphinfo_ptr', 36, 4)] : [],
      shim_status_update: [pointer(1, 'status_ptr_to_arg', 1, 1, false)],
    },
    callbackModes: {
      shim_nh_poskey: { pointerArgsAreDirect: true, coordArgType: isFive ? 'i16' : 'i32' },
      shim_getlin: { pointerArgsAreDirect: true },
      shim_add_menu: {
        glyphArgMode,
        identifierMode: isFive ? 'value' : 'pointer_slot',
        menuTextArgIndex: isFive ? 7 : 6,
        itemFlagsArgIndex: isFive ? 8 : 7,
      },
      shim_print_glyph: {
        glyphArgMode,
        floorGlyphArgIndex: version === '3.6.7' ? 4 : null,
        trackedEntityArgIndex: isSlashEm ? 4 : 5,
        attackingTargetArgIndex: isSlashEm ? 5 : 6,
      },
    },
    extcmd: {
      exportedPointerName: 'extcmdlist',
      exportedPointerMode: 'direct_or_slot',
      stride: isSlashEm ? 16 : 24,
      textPtrOffset: isSlashEm ? 0 : 4,
      flagsOffset: isSlashEm ? 12 : 16,
      maxEntries: 512,
      minEntries: isSlashEm ? 20 : 10,
      requiredNames: isSlashEm ? ['2weapon', 'pray'] : ['#', 'pray'],
    },
    menuItem: isFive
      ? { stride: 16, countOffset: 8, itemFlagsOffset: 12 }
      : { stride: 8, countOffset: 4, itemFlagsOffset: null },
    ...(isFive && {
      glyphInfo: {
        minBytes: 36,
        pointerAlignment: 4,
        glyphOffset: 0,
        ttyCharOffset: 4,
        colorOffset: 16,
        tileIndexOffset: 30,
        tileIndexType: 'i16',
      },
    }),
  };
}

/**
 * With the defaults, an entry such as `pointer(1, 'y_ptr', 4)` must be a valid address but may
 * have any alignment.
 */
function pointer(
  index: number,
  label: string,
  bytes: number,
  alignment = 1,
  required = true,
): CallbackPointer {
  return { index, label, bytes, alignment, required };
}
