// Variables that the page reads, and in part writes, while the game waits. The rules keep them up to date here.

import { BUILD, BUILD_5 } from '../../generated/tables';
import { create_global } from '../host-imports';
import { readText, writeText } from './wire';

/**
 * Holds fixed memory cells that the page finds by name. `publishVariables` hands `create_global`
 * the name, address and type of each; from then on the setters write new contents into the same
 * cells, so nothing has to be registered again. The hero's name also comes back from its cell
 * through `getHeroName`. Width follows the published type: cells of type 'i' are written as four
 * bytes, cells of type 'b' as one, and texts end with a zero byte.
 */
const DUNGEON_COUNT: i32 = 8;
/**
 * Distance between two dungeon names, and their limit with the closing zero. A name of 31 bytes
 * fits whole; from 32 bytes on `writeText` keeps (32 - 1) / 3 = 10 code units.
 */
const NAME_BYTES = 32;
const CHANGED_OPTIONS_BYTES = 256;

/** Written by the page when it is asked for a name. */
const heroName: usize = memory.data(256, 8);
const heroDungeon: usize = memory.data(4, 4);
const heroLevel: usize = memory.data(4, 4);
const dungeonNames: usize = memory.data(8 * 32, 8);
const ledgerStarts: usize = memory.data(8 * 4, 4);
const depthStarts: usize = memory.data(8 * 4, 4);
const branches: usize = memory.data(5 * 4, 4);
const numberPad: usize = memory.data(4, 4);
const windowsOpen: usize = memory.data(4, 4);
/**
 * Four numbers side by side, published one by one at offsets 0, 4, 8 and 12. They have to agree
 * with `MESSAGE_WINDOW` to `MENU_WINDOW` in the window port.
 */
const windowIds: usize = memory.data<i32>([1, 2, 3, 4]);
const moneyAtEnd: usize = memory.data(4, 4);
const killerName: usize = memory.data(256, 8);
const killerFormat: usize = memory.data(4, 4);
const awaitedInput: usize = memory.data(4, 4);
const canWriteCheckpoint: usize = memory.data(4, 4);
const debugMode: usize = memory.data(4, 4);
const exploreMode: usize = memory.data(4, 4);
const heroDead: usize = memory.data(4, 4);
const endingManner: usize = memory.data(4, 4);
const farewell: usize = memory.data(256, 8);
const changedOptions: usize = memory.data(CHANGED_OPTIONS_BYTES, 8);
/** Nobody here swallows a hero. */
const isLevelShown: usize = memory.data<i32>([1]);

/**
 * The position here decides the cell in `branches`, so the order has to match the offsets in
 * `setBranches`: entry 2 is published at offset 8, where `sokoban` is stored.
 */
const BRANCH_NAMES: StaticArray<string> = [
  'd_mines_dnum',
  'd_quest_dnum',
  'd_sokoban_dnum',
  'd_tower_dnum',
  'd_astral_level.dnum',
];

/**
 * Scratch for one registration; the next `publish` writes over it. The longest name,
 * 'g.dungeon_topology.d_astral_level.dnum', has 38 characters, well below the 80 bytes.
 */
const nameText: usize = memory.data(80, 8);
const typeText: usize = memory.data(4, 4);

function publish(name: string, address: usize, type: string): void {
  writeText(nameText, name, 80);
  writeText(typeText, type, 4);
  create_global(nameText, address, typeText);
}

/** The newest build keeps most of its variables in one record, which pages must cope with. */
const SCOPE: string = BUILD == BUILD_5 ? 'g.' : '';

export function publishVariables(): void {
  publish('WIN_MESSAGE', windowIds, 'i');
  publish('WIN_STATUS', windowIds + 4, 'i');
  publish('WIN_MAP', windowIds + 8, 'i');
  publish('WIN_INVEN', windowIds + 12, 'i');
  publish('iflags.window_inited', windowsOpen, 'b');
  publish('awaited_input', awaitedInput, 'i');
  publish('can_write_checkpoint', canWriteCheckpoint, 'i');
  publish('is_level_shown', isLevelShown, 'i');
  publish(`${SCOPE}plname`, heroName, 's');
  publish(`${SCOPE}iflags.num_pad`, numberPad, 'b');
  publish(`${SCOPE}u.uz.dnum`, heroDungeon, 'i');
  publish(`${SCOPE}u.uz.dlevel`, heroLevel, 'i');
  // For `i` = 2 the name lies at offset 64 and both numbers at offset 8, the same arithmetic as in
  // `setDungeon`.
  for (let i = 0; i < DUNGEON_COUNT; i++) {
    const dungeon = `${SCOPE}dungeons.${i}`;
    publish(`${dungeon}.dname`, dungeonNames + i * NAME_BYTES, 's');
    publish(`${dungeon}.ledger_start`, ledgerStarts + i * 4, 'i');
    publish(`${dungeon}.depth_start`, depthStarts + i * 4, 'i');
  }
  for (let i = 0; i < BRANCH_NAMES.length; i++) {
    publish(`${SCOPE}dungeon_topology.${BRANCH_NAMES[i]}`, branches + i * 4, 'i');
  }
  publish(`${SCOPE}done_money`, moneyAtEnd, 'i');
  publish(`${SCOPE}killer.name`, killerName, 's');
  publish(`${SCOPE}killer.format`, killerFormat, 'i');
  publish(`${SCOPE}flags.debug`, debugMode, 'b');
  publish(`${SCOPE}flags.explore`, exploreMode, 'b');
  publish('is_hero_dead', heroDead, 'i');
  publish('ending_manner', endingManner, 'i');
  publish('farewell', farewell, 's');
  publish('changed_options', changedOptions, 's');
}

/**
 * Reads up to the first zero byte, so whoever writes the cell must close the text. Before that the
 * cell is all zeros and gives an empty name.
 */
export function getHeroName(): string {
  return readText(heroName);
}

export function setHeroName(name: string): void {
  writeText(heroName, name, 32);
}

export function setHeroPlace(dungeon: i32, level: i32): void {
  store<i32>(heroDungeon, dungeon);
  store<i32>(heroLevel, level);
}

/**
 * `index` isn't checked: it must be 0 to 7, or the writes land in neighbouring memory.
 */
export function setDungeon(index: i32, name: string, ledgerStart: i32, depthStart: i32): void {
  writeText(dungeonNames + index * NAME_BYTES, name, NAME_BYTES);
  store<i32>(ledgerStarts + index * 4, ledgerStart);
  store<i32>(depthStarts + index * 4, depthStart);
}

/** Dungeon numbers of the mines, the quest, sokoban, the tower and the planes, in this order. */
export function setBranches(mines: i32, quest: i32, sokoban: i32, tower: i32, planes: i32): void {
  store<i32>(branches, mines);
  store<i32>(branches + 4, quest);
  store<i32>(branches + 8, sokoban);
  store<i32>(branches + 12, tower);
  store<i32>(branches + 16, planes);
}

/**
 * Questions set this just before they call the page and put `Awaited.Command` back once the answer
 * is there.
 */
export function setAwaitedInput(awaited: i32): void {
  store<i32>(awaitedInput, awaited);
}

export function setCheckpointFlag(canWrite: bool): void {
  store<i32>(canWriteCheckpoint, canWrite ? 1 : 0);
}

/**
 * A list of more than 255 bytes is cut to its first 85 code units, which may be in the middle of
 * an entry.
 */
export function setChangedOptions(list: string): void {
  writeText(changedOptions, list, CHANGED_OPTIONS_BYTES);
}

export function setNumberPadFlag(isOn: bool): void {
  store<u8>(numberPad, isOn ? 1 : 0);
}

export function setWindowsOpen(isOpen: bool): void {
  store<u8>(windowsOpen, isOpen ? 1 : 0);
}

export function setPlayMode(isDebug: bool, isExplore: bool): void {
  store<u8>(debugMode, isDebug ? 1 : 0);
  store<u8>(exploreMode, isExplore ? 1 : 0);
}

/** Whoever isn't dead has quit, escaped or ascended. */
export function setEnding(manner: i32, isDead: bool, words: string): void {
  store<i32>(endingManner, manner);
  store<i32>(heroDead, isDead ? 1 : 0);
  writeText(farewell, words, 256);
}

/** Formats: 0 takes an article, 1 none, 2 the text alone without the manner of death. */
export function setKiller(name: string, format: i32, money: i32): void {
  writeText(killerName, name, 256);
  store<i32>(killerFormat, format);
  store<i32>(moneyAtEnd, money);
}
