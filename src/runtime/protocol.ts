import type { NumberPadSetting } from '../config/directions';
import type { RuntimeVersion } from '../config/runtime-version';

// What crosses the boundary between the page and the worker. Every record is plain data and is copied.
// "null" means that a value is not known; an optional field is left out of the record.

// --- commands: page to worker

export interface RuntimeCharacterCreation {
  mode: 'random' | 'create' | 'resume';
  name?: string;
  role?: string;
  race?: string;
  gender?: string;
  align?: string;
  /** For "resume": a saved game, or the checkpoint of an interrupted one. */
  resumeCategory?: 'manual' | 'autosave';
}

export interface RuntimeStartupOptions {
  runtimeVersion?: RuntimeVersion;
  characterCreation?: RuntimeCharacterCreation;
  /** NetHack option entries such as "autopickup", "!legacy" or "fruit:plum". */
  initOptions?: string[];
  loggingEnabled?: boolean;
  /** The player knows that the browser keeps nothing, and plays all the same. */
  playsWithoutStorage?: true;
  /** The page keeps a record of the run and answers `run_record_wanted`. */
  keepsRunRecord?: true;
}

/** What the player does. */
export type RuntimePlayerCommand = (
  | { type: 'send_input'; input: string }
  | { type: 'send_input_sequence'; inputs: string[] }
  | { type: 'send_mouse_input'; x: number; y: number; button: number }
) & {
  /** From 1; "input_awaited" names it again when the game has dealt with the input. */
  number?: number;
};

export type RuntimeWorkerCommand =
  | { type: 'start'; startupOptions: RuntimeStartupOptions }
  | RuntimePlayerCommand
  | { type: 'request_tile_update'; x: number; y: number }
  | { type: 'request_area_update'; centerX: number; centerY: number; radius?: number }
  | { type: 'request_runtime_globals_snapshot' }
  | { type: 'set_logging'; enabled: boolean }
  /** The answer to `run_record_wanted`. */
  | { type: 'run_record'; record: unknown; request: number }
  /** The player has made room after `files_unwritten`. */
  | { type: 'retry_file_write' }
  /** The player may not come back. With the page's record of this moment. */
  | { type: 'write_checkpoint'; runRecord: unknown }
  /** With the record as the page leaves it. */
  | { type: 'shutdown'; runRecord?: unknown };

/**
 * Prefixes of the input strings that are not plain keys. After those for modifier keys comes one character,
 * after the others a choice or a text. The two probes are complete inputs.
 */
export const RUNTIME_INPUT_TOKENS = {
  metaInputPrefix: '__META__:',
  ctrlInputPrefix: '__CTRL__:',
  menuSelectionInputPrefix: '__MENU_SELECT__:',
  textInputPrefix: '__TEXT_INPUT__:',
  inventoryContextSelectionPrefix: '__INVCTX_SELECT__:',
  inventoryContextSelectionCountPrefix: '__INVCTX_SELECT_COUNT__:',
  contextualGlanceProbePrefix: '__CTX_GLANCE_PROBE__',
  contextualLookInfoProbePrefix: '__CTX_LOOK_INFO_PROBE__',
} as const;

// --- messages: worker to page

export type RuntimeConsoleLevel = 'log' | 'info' | 'warn' | 'error' | 'debug' | 'trace' | 'assert';

interface RuntimeReadyMessage {
  type: 'runtime_ready';
  /** Numbered inputs are confirmed by "input_awaited". */
  confirmsInputs?: true;
}
interface RuntimeEventMessage {
  type: 'runtime_event';
  event: RuntimeEvent;
}

/**
 * Why a game didn't start, while nothing that is stored was changed: the browser keeps no files for this site, the
 * stored files can't be read, or the game doesn't take the chosen save.
 */
export type RuntimeStartFault = 'storage_refused' | 'files_unreadable' | 'save_damaged';

export interface RuntimeErrorMessage {
  type: 'runtime_error';
  error: string;
  cause?: RuntimeStartFault;
}
export interface RuntimeConsoleMessage {
  type: 'runtime_console';
  level: RuntimeConsoleLevel;
  source: string;
  args: unknown[];
}
/** The answer to "shutdown": true while game files are still being written, then false. */
interface RuntimeFilesMessage {
  type: 'runtime_files';
  writing: boolean;
  /** The last write has failed. */
  error?: string;
}

export type RuntimeWorkerMessage =
  | RuntimeReadyMessage
  | RuntimeEventMessage
  | RuntimeErrorMessage
  | RuntimeConsoleMessage
  | RuntimeFilesMessage;

// --- events: the map

interface MapCellAppearance {
  char: string | null;
  color: number | null;
  tileIndex: number | null;
  symidx: number | null;
}

/** One map cell as the game shows it, with the floor beneath what stands on it. */
export interface MapCellGlyph extends MapCellAppearance {
  x: number;
  y: number;
  glyph: number;
  glyphFlags: number | null;
  floorUnderlayGlyph: number | null;
  floorUnderlayChar: string | null;
  floorUnderlayColor: number | null;
  floorUnderlayTileIndex: number | null;
  floorUnderlaySymidx: number | null;
  /** The tracked id of the monster on the cell; 0 is the hero. Absent where a refresh can't tell. */
  monsterId?: number | null;
}

export interface MapGlyphEvent extends MapCellGlyph {
  type: 'map_glyph';
  window: number;
  /** The tracked id of whom the monster on the cell attacks; 0 is the hero. */
  attackingTargetId?: number | null;
  isRefresh?: true;
  isAreaRefresh?: true;
  /** The cell has become unexplored or shows nothing. */
  isRuntimeUndiscoveredClear?: true;
}

/** The worker's record of a drawn cell; sent only in the start-up snapshot. */
export interface RuntimeMapTile extends MapCellGlyph {
  monsterId: number | null;
  /** Milliseconds since 1970. */
  timestamp: number;
}

export interface MapGlyphBatchEvent {
  type: 'map_glyph_batch';
  tiles: (MapGlyphEvent | RuntimeMapTile)[];
}

/** The first and the last column and row within its walls. It may lie inside another, which comes before it. */
export interface LevelRoom {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** What a place on the map is chosen for: where to travel, or anything else. */
export type PositionInputOrigin = 'direct' | 'travel';

type MapEvent =
  | MapGlyphEvent
  | MapGlyphBatchEvent
  /** The level is the one that the game draws next; null while the hero sees nothing of it from inside a monster. */
  | { type: 'clear_scene'; levelIdentity: RuntimeLevelIdentity | null; rooms: readonly LevelRoom[] }
  | { type: 'player_position'; x: number; y: number }
  | { type: 'map_cursor'; x: number; y: number; window: number; source: 'curs' }
  | { type: 'position_cursor'; x: number; y: number }
  | { type: 'position_input_state'; active: boolean; origin: PositionInputOrigin | null }
  | ({
      type: 'under_player_item_glyph';
      x: number;
      y: number;
      glyph: number;
      glyphFlags?: number | null;
    } & MapCellAppearance)
  | { type: 'under_player_item_glyph_cleared'; x: number; y: number }
  /** What the hero's cell doesn't show: who sits on his steed or stands in gas, and whether he is in water. */
  | {
      type: 'hero_posture';
      rider: ({ glyph: number; glyphFlags: number | null } & MapCellAppearance) | null;
      isInWater: boolean;
    }
  | { type: 'confirmed_boulder_push'; fromX: number; fromY: number; toX: number; toY: number }
  | { type: 'tile_not_found'; x: number; y: number; message: string }
  | {
      type: 'area_refresh_complete';
      centerX: number;
      centerY: number;
      radius: number;
      tilesRefreshed: number;
    };

// --- events: messages, status, modes

type GameTextEvent =
  | {
      type: 'text';
      text: string;
      window: number;
      attr: number;
      source?: 'message_menu' | 'display_nhwindow' | 'display_file';
      /** It only accompanies what the player does, such as a count that he types, and isn't kept. */
      isPassing?: true;
    }
  | { type: 'raw_print'; text: string; bold?: true };

export type DungeonBranchTag = 'dungeons_of_doom' | 'mines' | 'quest' | 'sokoban' | 'vlads_tower' | 'endgame';

/** The hero's level. */
export interface RuntimeLevelIdentity {
  dnum: number;
  dlevel: number;
  ledgerNo: number | null;
  depth: number | null;
  dungeonName: string | null;
  branchTag: DungeonBranchTag | null;
}

export interface StatusUpdateEvent {
  type: 'status_update';
  field: number;
  /** Such as "BL_HP", or "FIELD_" and the number. */
  fieldName: string;
  value: number | string;
  valueType: 'i' | 's';
  ptrToArg: number;
  chg: unknown;
  percent: unknown;
  color: unknown;
  colormask: unknown;
  levelIdentity: RuntimeLevelIdentity | null;
  /** Other fields of the same moment are sent at once. */
  moreFollow?: boolean;
}

type StatusEvent =
  | StatusUpdateEvent
  | { type: 'number_pad_mode'; enabled: boolean; mode: NumberPadSetting }
  | { type: 'travel_step_delay'; delayMs: number };

// --- events: questions, menus, inventory

export interface RuntimeMenuItem {
  text: string;
  /** The key that picks the line, or "". */
  accelerator: string;
  originalAccelerator: string | number;
  groupAccelerator: string;
  originalGroupAccelerator: string | number;
  /** 0 or null: the line can't be picked. */
  identifier: number | null;
  window: number;
  glyph: unknown;
  glyphChar: string;
  tileIndex?: number;
  isTileApplicable: boolean;
  isCategory: boolean;
  isSelectable: boolean;
  /** The game has chosen it beforehand. */
  isSelected?: boolean;
  /** Place in the menu, from 0. */
  menuIndex: number;
}

/** A line of the extended-command menu. */
export interface RuntimeCommandMenuItem {
  menuIndex: number;
  commandIndex: number;
  accelerator: string;
  text: string;
  isCategory: false;
}

/**
 * What a question takes for its answer:
 * - "choice": one of its keys
 * - "key": any key
 * - "item": a thing of the pack, by its letter. With `keys` the lines only say what the letters stand for; without, they
 *   are those of a menu, and the letter of another thing answers as well.
 * - "letter": a letter for a thing of the pack, in use or not
 * - "direction"
 * - "line": one of its lines; "lines": any number of them, which are then confirmed
 */
export type AskedFor = 'choice' | 'key' | 'item' | 'letter' | 'direction' | 'line' | 'lines';

/** All that the page knows of a question. It draws and answers it by this alone, on every device. */
export interface QuestionEvent {
  type: 'question';
  asks: AskedFor;
  text: string;
  /** What the game offers, in its order. */
  keys: string[];
  /** They answer, too, but aren't offered. */
  quietKeys: string[];
  /** What Enter stands for, or "". */
  defaultKey: string;
  lines: RuntimeMenuItem[] | RuntimeCommandMenuItem[];
  /** A number may come first: how many of a thing are meant. */
  takesCount: boolean;
  /** Whether to tell of the hero's life, which is over. */
  isReport?: true;
  /** A direction for a command's prefix, in whose place another command may come. */
  takesCommands?: true;
}

interface InfoMenuEvent {
  type: 'info_menu';
  title: string;
  lines: string[];
  /** The lines as those of a menu, where some of them have pictures. */
  items?: RuntimeMenuItem[];
  window?: number;
  blocking?: unknown;
  source?: 'display_nhwindow' | 'display_file' | 'doprev_message';
  file?: string;
  mustExist?: boolean;
}

/**
 * "count": the rest of a number before a command, or that command. "direction": for a command's prefix. "key": a
 * question, or a text that a key closes. "menu": lines of a menu.
 */
export type AwaitedInput = 'command' | 'count' | 'position' | 'direction' | 'key' | 'menu' | 'text';

/** The game has dealt with every input up to `lastInput`, and waits for the player. What it asks has been sent before. */
interface InputAwaitedEvent {
  type: 'input_awaited';
  awaited: AwaitedInput;
  lastInput: number;
}

type PromptEvent =
  | InputAwaitedEvent
  | QuestionEvent
  | { type: 'text_request'; text: string; contextMessage?: string; maxLength: number }
  | {
      type: 'name_request';
      text: string;
      maxLength: number;
      source: 'init_nhwindows' | 'askname';
      callId: number;
      pendingTextResponses?: number;
    }
  | InfoMenuEvent
  | { type: 'inventory_update'; items: RuntimeMenuItem[]; window: number }
  | { type: 'inventory_updated_signal' }
  | { type: 'extended_commands'; commands: string[]; source: 'snapshot' };

// --- events: monsters, endings, snapshots

/** Names, positions and options read from the game's memory, for debugging and level identity. */
export type RuntimeGlobalsSnapshot = Record<string, unknown>;

/** Such a game earns no place among the others. The player may also have changed to it in the end. */
export type TestingMode = 'explore' | 'debug';

type LifeCycleEvent =
  /** The attacker is null when the hero himself strikes. */
  | {
      type: 'monster_attack';
      attackerId: number | null;
      targetId: number | null;
      targetX: number | null;
      targetY: number | null;
    }
  | {
      type: 'monster_killed';
      monsterId: number | null;
      killerId: number | null;
      x: number | null;
      y: number | null;
    }
  /** Into the pack. The next line tells it. `name` says how many; `isNew`: the hero has never had it before. */
  | { type: 'thing_taken'; name: string; isNew: boolean }
  /** First those that the hero knows when the game begins or goes on, then each that he learns. */
  | { type: 'spell_known'; name: string; isLearned: boolean }
  /**
   * For the record of the run: by the hero, or by a pet while he saw it. The last message has told how. The name is that
   * of his spell, or of the thing that he has used, as his inventory has it; "" for neither.
   */
  | { type: 'foe_defeated'; by: 'thing' | 'spell' | 'pet'; name: string }
  /** By the hero. The kind is the game's own number, from 1. */
  | { type: 'trap_sprung'; kind: number }
  /** Whoever is alive quits, escapes or ascends. The rest is told again at the end, which the page may not live to see. */
  | {
      type: 'game_over_started';
      source: 'outrip' | 'question';
      isAlive?: true;
      deathMessage?: string;
      testingMode?: TestingMode;
    }
  | { type: 'game_over_complete'; tombstoneLines: string[]; deathMessage: string; testingMode?: TestingMode }
  /** The hero is saved when he can be loaded again. */
  | { type: 'runtime_terminated'; reason: string; exitCode: number; isHeroSaved?: true }
  | { type: 'runtime_error'; error: string }
  | { type: 'runtime_object_tile_map'; objectTileIndexByObjectId: number[] }
  | { type: 'runtime_globals_snapshot'; snapshot: RuntimeGlobalsSnapshot };

// --- events: what becomes of the hero's files

type FileEvent =
  /** As the message `runtime_error`, when the start had already been reported. */
  | { type: 'start_failed'; error: string; cause: RuntimeStartFault }
  /** All is still in memory. A game that has ended is reported only when its files stand. */
  | { type: 'files_unwritten'; reason: string; isStorageFull: boolean; hasGameEnded: boolean }
  /** All is stored again after `files_unwritten`. */
  | { type: 'files_written' }
  /** From now on the autosave of that name brings the hero back. */
  | { type: 'checkpoint_stored'; heroName: string }
  /** The hero is loaded: what the page has once written down of his life, or null. Before anything of his game. */
  | { type: 'run_record_loaded'; record: unknown }
  /** The game has written a file from which the hero can be loaded, and the record of this moment belongs to it. */
  | { type: 'run_record_wanted'; request: number }
  /** The game's program has broken down. The autosave of that name brings the hero back; null without one. */
  | { type: 'game_crashed'; error: string; heroName: string | null };

export type RuntimeEvent = MapEvent | GameTextEvent | StatusEvent | PromptEvent | LifeCycleEvent | FileEvent;
export type RuntimeEventType = RuntimeEvent['type'];
export type RuntimeEventOf<Type extends RuntimeEventType> = Extract<RuntimeEvent, { type: Type }>;
