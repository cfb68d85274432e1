// What the game asks of the page that shows it: one function for each request, the same for all three builds.
import { BUILD, BUILD_5, BUILD_367, BUILD_SLASHEM, NO_GLYPH } from '../../generated/tables';
import { fillGlyphRecord, floorRecord, glyphRecord } from './glyphs';
import { setAwaitedInput } from './shared-variables';
import { answer, pointer, readText, send, text, value } from './wire';

/**
 * Turns each request of the game into one call to the page. A function lays out its arguments with
 * `value`, `pointer` and `text`, then `send` names the call, passes the format and gives back the
 * answer as a number. In a format the first letter is the result and each further one an argument,
 * so the order of the layout calls must match it. What differs between builds is settled here by
 * `BUILD`. Several requests share fixed buffers, whose contents last only until the next such
 * request.
 */
export const MESSAGE_WINDOW: i32 = 1;
export const STATUS_WINDOW: i32 = 2;
export const MAP_WINDOW: i32 = 3;
export const MENU_WINDOW: i32 = 4;
export const TEXT_WINDOW: i32 = 5;
export const INFO_WINDOW: i32 = 6;

/** What the page learns of a question, as the real games tell it. */
export enum Awaited {
  /**
   * Numbered from 0 by position, so a new entry in the middle would shift the numbers the page
   * gets for those after it. Since 0 is `Command`, the untouched cell in the shared variables
   * already means that.
   */
  Command,
  Position,
  Direction,
  /** The rest of a number before a command, or that command. */
  Count,
  /** One of the keys or lines that come with the question. */
  Choice,
  /** From the pack, by its letter. */
  Item,
  /** The same, and a number may come first. */
  CountedItem,
  /** A new one for a thing. */
  Letter,
  /** Any. */
  Key,
  /** About a life that is over. */
  Report,
}

/** Id of "no monster" and "no target"; 0 is the hero. */
export const NOBODY: i32 = -1;

export const ESCAPE: i32 = 27;
const HEADER_ATTRIBUTE: i32 = 7;
/**
 * Bounds the loop in `readMessages`, should the page keep on answering.
 */
const MAX_MESSAGES: i32 = 100;
/**
 * The index of FLUSH in the newest build's `STATUS_FIELDS`; the two must change together. The
 * other builds have no such entry and use -1.
 */
const STATUS_FLUSH: i32 = BUILD == BUILD_5 ? 23 : -1;

const clickX: usize = memory.data(4, 4);
const clickY: usize = memory.data(4, 4);
const clickButton: usize = memory.data(4, 4);
const lineBuffer: usize = memory.data(256, 8);
const menuList: usize = memory.data(4, 4);
const identifierSlot: usize = memory.data(4, 4);
/**
 * Holds either a status text or, for the conditions, a bare four-byte mask.
 */
const statusText: usize = memory.data(256, 8);

export function openWindows(): void {
  send('shim_init_nhwindows', 'v');
}

export function askForName(): void {
  send('shim_askname', 'v');
}

export function askForCharacter(): void {
  send('shim_player_selection', 'v');
}

/**
 * Gives back the number with which the page answers; in the format 'ii' the first letter is that
 * result and the second the type.
 */
export function createWindow(type: i32): i32 {
  value(type);
  return send('shim_create_nhwindow', 'ii');
}

export function clearWindow(window: i32): void {
  value(window);
  send('shim_clear_nhwindow', 'vi');
}

export function destroyWindow(window: i32): void {
  value(window);
  send('shim_destroy_nhwindow', 'vi');
}

export function displayWindow(window: i32, wait: bool): void {
  value(window);
  value(wait ? 1 : 0);
  send('shim_display_nhwindow', 'vib');
}

export function putLine(window: i32, attribute: i32, line: string): void {
  value(window);
  value(attribute);
  text(line);
  send('shim_putstr', 'viis');
}

export function rawPrint(line: string): void {
  text(line);
  send('shim_raw_print', 'vs');
}

export function rawPrintBold(line: string): void {
  text(line);
  send('shim_raw_print_bold', 'vs');
}

/**
 * `isNew` comes as a number, 1 or 0, because the story keeps it in a number field of its event.
 */
export function tellTaken(name: string, isNew: i32): void {
  text(name);
  value(isNew);
  send('shim_thing_taken', 'vsb');
}

export function tellSpell(name: string, isLearned: bool): void {
  text(name);
  value(isLearned ? 1 : 0);
  send('shim_spell_known', 'vsb');
}

export function tellDefeat(means: i32, name: string): void {
  value(means);
  text(name);
  send('shim_foe_defeated', 'vis');
}

export function closeWindows(farewell: string): void {
  text(farewell);
  send('shim_exit_nhwindows', 'vs');
}

export function moveCursor(window: i32, x: i32, y: i32): void {
  value(window);
  value(x);
  value(y);
  send('shim_curs', 'viii');
}

export function centreOn(x: i32, y: i32): void {
  value(x);
  value(y);
  send('shim_cliparound', 'vii');
}

export function printGlyph(
  x: i32,
  y: i32,
  glyph: i32,
  floor: i32,
  isPile: bool,
  monsterId: i32,
  targetId: i32,
): void {
  value(MAP_WINDOW);
  value(x);
  value(y);
  // The newest build takes addresses of glyph records, the others bare numbers, and the slashem
  // build gets no floor at all. That makes seven arguments, or six for slashem, and the format
  // below must agree.
  if (BUILD == BUILD_5) {
    fillGlyphRecord(glyphRecord, glyph, isPile);
    // The floor needs a record of its own: the page gets both addresses in the same call, so a
    // shared one would show the floor twice.
    fillGlyphRecord(floorRecord, floor, false);
    pointer(glyphRecord);
    pointer(floorRecord);
  } else {
    value(glyph);
    if (BUILD == BUILD_367) value(floor);
  }
  value(monsterId);
  value(targetId);
  send('shim_print_glyph', BUILD == BUILD_5 ? 'viiippii' : BUILD == BUILD_SLASHEM ? 'viiiiii' : 'viiiiiii');
}

export function startMenu(window: i32): void {
  value(window);
  if (BUILD == BUILD_5) value(0);
  send('shim_start_menu', BUILD == BUILD_5 ? 'vii' : 'vi');
}

/** An identifier of 0 makes a line that cannot be picked. */
export function addMenuLine(
  window: i32,
  glyph: i32,
  identifier: i32,
  letter: i32,
  groupLetter: i32,
  isHeader: bool,
  line: string,
  isPicked: bool,
): void {
  value(window);
  if (BUILD == BUILD_5) {
    // Without a glyph the newest build gets a null address in place of a record.
    if (glyph == NO_GLYPH) {
      pointer(0);
    } else {
      fillGlyphRecord(glyphRecord, glyph, false);
      pointer(glyphRecord);
    }
    value(identifier);
  } else {
    value(glyph);
    // The older builds take the address of the identifier, not its number, so it is put into a
    // fixed cell first.
    store<i32>(identifierSlot, identifier);
    pointer(identifierSlot);
  }
  value(letter);
  value(groupLetter);
  value(isHeader ? HEADER_ATTRIBUTE : 0);
  if (BUILD == BUILD_5) value(0);
  text(line);
  value(isPicked ? 1 : 0);
  // Nine arguments for the newest build, with the identifier as a number and one extra 0 after the
  // attribute; eight for the others.
  send('shim_add_menu', BUILD == BUILD_5 ? 'vipiiiiisi' : 'viipccisb');
}

export function endMenu(window: i32, prompt: string | null): void {
  value(window);
  // A null address fills the slot of the text, so the format stays the same with or without a
  // prompt.
  if (prompt == null) pointer(0);
  else text(prompt);
  send('shim_end_menu', 'vis');
}

/** Fills `identifiers` and `counts` with what was picked; gives the number of lines, or -1 when cancelled. */
export function selectMenu(
  window: i32,
  how: i32,
  identifiers: Array<i32>,
  counts: Array<i32>,
  awaited: i32,
): i32 {
  // Cleared first, so that a call that leaves the cell alone, as on cancelling, can't make the
  // code below read and free the list of an earlier menu.
  store<u32>(menuList, 0);
  value(window);
  value(how);
  pointer(menuList);
  setAwaitedInput(awaited);
  const picked = send('shim_select_menu', 'iiip');
  setAwaitedInput(Awaited.Command);
  const list: usize = load<u32>(menuList);
  // Size of one picked entry, with the identifier at its start. Entry 2 begins at offset 32 in the
  // newest build, with its count at 40; in the others at 16, with its count at 20.
  const stride = BUILD == BUILD_5 ? 16 : 8;
  const countOffset = BUILD == BUILD_5 ? 8 : 4;
  if (list != 0) {
    // Picks are appended, so the caller should pass empty arrays. With `picked` at 0 or -1 nothing
    // is read.
    for (let i = 0; i < picked; i++) {
      identifiers.push(load<i32>(list + i * stride));
      counts.push(load<i32>(list + i * stride + countOffset));
    }
    // The list belongs to this function once the call returns, so it must come from this module's
    // heap. It is freed only after the entries are copied.
    heap.free(list);
  }
  return picked;
}

export function showMenuMessage(letter: i32, how: i32, line: string): i32 {
  value(letter);
  value(how);
  text(line);
  return send('shim_message_menu', 'ciis');
}

export function askKey(
  question: string,
  choices: string,
  defaultKey: i32,
  awaited: i32 = Awaited.Choice,
): i32 {
  text(question);
  text(choices);
  value(defaultKey);
  setAwaitedInput(awaited);
  // `send` clears the answer beforehand, so a single character written there reads as its code:
  // 'y' gives 121, which `confirm` compares with.
  const key = send('shim_yn_function', 'cssi');
  setAwaitedInput(Awaited.Command);
  return key;
}

export function askLine(prompt: string): string {
  // Closes the buffer at its first byte, so that an earlier line doesn't come back if the page
  // writes nothing.
  store<u8>(lineBuffer, 0);
  text(prompt);
  pointer(lineBuffer);
  send('shim_getlin', 'vsp');
  return readText(lineBuffer);
}

export class Input {
  /** 0 for a click. */
  key: i32 = 0;
  x: i32 = 0;
  y: i32 = 0;
  /** 1 for the first mouse button, 2 for the second. */
  button: i32 = 0;
}

function readInput(key: i32): Input {
  const input = new Input();
  input.key = key;
  if (key == 0) {
    // The newest build's coordinates are 16 bits wide, so just the lower half of the four-byte
    // cell is read.
    input.x = BUILD == BUILD_5 ? load<i16>(clickX) : load<i32>(clickX);
    input.y = BUILD == BUILD_5 ? load<i16>(clickY) : load<i32>(clickY);
    input.button = load<i32>(clickButton);
  }
  return input;
}

/**
 * Clears the click cells, then hands out their addresses. The page fills them for a click and
 * answers 0; for any other answer `readInput` leaves the coordinates and the button at 0.
 */
export function nextInput(awaited: i32 = Awaited.Command): Input {
  store<i32>(clickX, 0);
  store<i32>(clickY, 0);
  store<i32>(clickButton, 0);
  pointer(clickX);
  pointer(clickY);
  pointer(clickButton);
  setAwaitedInput(awaited);
  const key = send('shim_nh_poskey', 'ippp');
  setAwaitedInput(Awaited.Command);
  return readInput(key);
}

/** The page wanted a checkpoint while the game waited for the player, and goes on with that. */
export function goOnWaiting(): Input {
  // Passes no addresses and clears nothing: a click is read from the same cells that `nextInput`
  // gave to the page.
  return readInput(send('shim_checkpoint_written', 'i'));
}

export function nextKey(): i32 {
  return send('shim_nhgetch', 'i');
}

export function askExtendedCommand(): i32 {
  return send('shim_get_ext_cmd', 'i');
}

export function showPreviousMessages(): void {
  send('shim_doprev_message', 'i');
}

export function displayFile(name: string, mustExist: bool): void {
  text(name);
  value(mustExist ? 1 : 0);
  send('shim_display_file', 'vsb');
}

export function setNumberPad(mode: i32): void {
  value(mode);
  send('shim_number_pad', 'vi');
}

export function pause(): void {
  send('shim_delay_output', 'v');
}

export function handleEvents(): void {
  send('shim_get_nh_event', 'v');
}

export function startStatus(): void {
  send('shim_status_init', 'v');
}

/**
 * The last two arguments are the same for every field, a 0 and a null address. `address` points to
 * a text or a mask, depending on the field.
 */
function sendStatus(field: i32, address: usize, change: i32, percent: i32): void {
  value(field);
  pointer(address);
  value(change);
  value(percent);
  value(0);
  pointer(0);
  send('shim_status_update', 'vipiiip');
}

export function updateStatus(field: i32, line: string, change: i32, percent: i32): void {
  // At most 80 code units, which take up to 240 bytes in UTF-8, so the closing zero still fits
  // into the 256.
  const length = min(line.length, 80);
  const written = String.UTF8.encodeUnsafe(changetype<usize>(line), length, statusText);
  store<u8>(statusText + written, 0);
  sendStatus(field, statusText, change, percent);
}

export function updateConditions(field: i32, mask: i32): void {
  // The page gets the address of the mask, not the mask itself, through the same slot that
  // otherwise carries a text.
  store<i32>(statusText, mask);
  sendStatus(field, statusText, 0, 0);
}

export function endStatus(): void {
  sendStatus(STATUS_FLUSH, 0, 0, 0);
}

export function showTombstone(window: i32, how: i32, seconds: i32): void {
  value(window);
  value(how);
  value(seconds);
  send('shim_outrip', 'viii');
}

/** The page's messages, the oldest first. The oldest build leaves them alone. */
export function readMessages(): Array<string> {
  const lines: Array<string> = [];
  if (BUILD == BUILD_SLASHEM) return lines;
  while (lines.length < MAX_MESSAGES) {
    // 1 on the first request and 0 on the later ones, so the page can tell the start of a reading
    // from its continuation.
    value(lines.length == 0 ? 1 : 0);
    send('shim_getmsghistory', 'sb');
    // The result of this call is a text, so it is read from `answer` itself and the number from
    // `send` is ignored. It must be read before the next call clears the cell.
    const line = readText(answer);
    if (line == '') break;
    lines.push(line);
  }
  return lines;
}

export function restoreMessages(lines: Array<string>): void {
  if (BUILD == BUILD_SLASHEM) return;
  // Runs once more than there are lines: two lines make three calls, the last with an empty text
  // to close the list.
  for (let i = 0; i <= lines.length; i++) {
    text(i < lines.length ? lines[i] : '');
    value(1);
    send('shim_putmsghistory', 'vsb');
  }
}
