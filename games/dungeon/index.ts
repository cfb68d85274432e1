// What the loader and the page call. Lookups answer at any time, also while the game waits inside a callback.
import './failure';
import { play } from './play';
import { characterOf, colourOf, fillGlyphRecord, flagsOf, tileOf } from './port/glyphs';
import { floorGlyphAt, isPileAt, shownGlyphAt } from './port/map-view';
import { publish } from './port/publish';
import { readText, setPageFunction } from './port/wire';
import { canResume } from './saving/save';
import { queueResume } from './start';

/**
 * Hands out memory from the manual heap, which the garbage collector leaves alone, so a block
 * stays until it is passed to `_free`.
 */
export function _malloc(size: usize): usize {
  return heap.alloc(size);
}

export function _free(address: usize): void {
  // Address 0 is accepted and ignored, as C's `free` does.
  if (address != 0) heap.free(address);
}

export function _realloc(address: usize, size: usize): usize {
  // With address 0 there is no block to grow, so this acts as a fresh allocation.
  return address == 0 ? heap.alloc(size) : heap.realloc(address, size);
}

export function _shim_graphics_set_callback(name: usize): void {
  setPageFunction(name);
  publish();
}

export function _main(_argumentCount: i32, _argumentList: usize): i32 {
  play();
  return 0;
}

/**
 * Gives 1 when the resume has been queued, and 0, with nothing queued, when `canResume` turns the
 * name down.
 */
export function _resume_checkpoint_save(name: usize): i32 {
  const heroName = readText(name);
  if (!canResume(heroName)) return 0;
  queueResume();
  return 1;
}

/**
 * Answers through three addresses, each of which must have room for four bytes; the result is 0 in
 * every case. The position serves only to find out whether a pile lies there.
 */
export function _mapglyph(
  glyph: i32,
  character: usize,
  colour: usize,
  special: usize,
  x: i32,
  y: i32,
  _flags: i32,
): i32 {
  store<i32>(character, characterOf(glyph));
  store<i32>(colour, colourOf(glyph));
  store<i32>(special, flagsOf(glyph, isPileAt(x, y)));
  return 0;
}

export function _map_glyphinfo(x: i32, y: i32, glyph: i32, _flags: i32, record: usize): void {
  fillGlyphRecord(record, glyph, isPileAt(x, y));
}

export function _glyph_to_tile(glyph: i32): i32 {
  return tileOf(glyph);
}

export function _glyph_to_tile_index(glyph: i32): i32 {
  return tileOf(glyph);
}

/**
 * Gives the same answer as `_glyph_at_position`; `_floor_glyph_at_position` asks for the floor
 * instead.
 */
export function _vrl_glyph_at(x: i32, y: i32): i32 {
  return shownGlyphAt(x, y);
}

export function _glyph_at_position(x: i32, y: i32): i32 {
  return shownGlyphAt(x, y);
}

export function _floor_glyph_at_position(x: i32, y: i32): i32 {
  return floorGlyphAt(x, y);
}

/** Part of the interface of every build, though nothing needs them. */
export function _recover_savefile(): i32 {
  return 0;
}

export function _repopulate_perminvent(): void {}
