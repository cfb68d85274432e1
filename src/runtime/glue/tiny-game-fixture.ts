/*
 * Compiles a small AssemblyScript program, kept here as a string, into WebAssembly bytes without
 * writing anything to disk. Its import declarations are read from the dungeon game's own
 * `host-imports.ts`, so the program is compiled against the same declarations as that file holds.
 * In the compiled game, `shim_graphics_set_callback` has to run before `main`: it stores the name
 * of the page's function, which each `ask` passes on, and publishes the constants and variables.
 * The other exports pass single requests to the host's system calls.
 */
import { readFile } from 'node:fs/promises';
import asc from 'assemblyscript/asc';

// A game of a few lines for the loader's tests: it calls everything that the loader offers.

const HOST_IMPORTS = new URL('../../../games/dungeon/host-imports.ts', import.meta.url);

/**
 * `js_helpers_init` comes before `create_global`, which throws while the helpers are missing. In
 * `ask`, the first letter of the format is the answer's type and the rest are the arguments:
 * "iisp" wants an integer and passes an integer, a text and an address, so the first chapter sends
 * 0, "chapter" and 4321. Answers 5, 6 and 7 give the story "word0=5 word1=6 word2=7". Growing the
 * memory after the second answer replaces its buffer, so the host's views must be renewed.
 * `read_file` reads twice to show that a descriptor keeps its position.
 */
const SOURCE = `
import {
  create_global, glue_inventory_changed, glue_queue_notification,
  js_helpers_init, local_callback, set_const, set_const_ptr, set_const_str, sys_close, sys_exit, sys_getenv,
  sys_open, sys_print, sys_read, sys_stdin, sys_unlink, sys_write,
} from './host-imports';

function text(value: string): usize {
  const bytes = String.UTF8.encode(value, true);
  const address = heap.alloc(bytes.byteLength);
  memory.copy(address, changetype<usize>(bytes), bytes.byteLength);
  return address;
}

const page: usize = heap.alloc(64);
const result: usize = heap.alloc(256);
const slots: usize = heap.alloc(64);
const heroName: usize = heap.alloc(256);
const depth: usize = heap.alloc(8);

export function malloc(size: i32): usize { return heap.alloc(size); }
export function free(address: usize): void { heap.free(address); }

export function shim_graphics_set_callback(name: usize): void {
  memory.copy(page, name, 64);
  js_helpers_init();
  set_const(text('GLYPH'), text('GLYPH_MON_OFF'), 5);
  set_const_str(text('VRL'), text('POINTER_ABI_TAG'), text('tiny-v1'));
  set_const_ptr(text('extcmdlist'), 1234);
  store<i32>(depth, 7);
  store<u8>(heroName, 0);
  create_global(text('plname'), heroName, text('s'));
  create_global(text('u.uz.dlevel'), depth, text('i'));
}

function ask(name: string, format: string): void {
  local_callback(page, text(name), result, text(format), slots);
}

/** Keeps managed objects alive over each wait, and grows the memory while it plays. */
function tellStory(chapters: i32): string {
  const words = new Array<string>();
  for (let i = 0; i < chapters; i++) {
    store<i32>(slots + 32, i);
    store<u32>(slots, slots + 32);
    store<u32>(slots + 4, text('chapter'));
    store<u32>(slots + 8, 4321);
    const word = 'word' + i.toString();
    ask('shim_chapter', 'iisp');
    words.push(word + '=' + load<i32>(result).toString());
    if (i == 1) memory.grow(4);
  }
  return words.join(' ');
}

export function main(argc: i32, argv: usize): i32 {
  const story = tellStory(3);
  glue_inventory_changed();
  glue_queue_notification(text('shim_monster_attack'), 1, 0, 5, 6);
  glue_queue_notification(text('shim_monster_killed'), 1, 0, 5, 6);
  store<u32>(slots, text(story));
  ask('shim_raw_print', 'vs');
  store<u32>(slots, text(String.UTF8.decodeUnsafe(heroName, 5)));
  ask('shim_raw_print', 'vs');
  sys_exit(3);
  return 0;
}

export function answer_type(type: usize): void {
  store<i32>(slots, 0);
  local_callback(page, text('shim_answer'), result, type, slots);
}

export function write_file(path: usize, contents: usize, length: i32): i32 {
  const descriptor = sys_open(path, 1 | 64 | 512);
  if (descriptor < 0) return descriptor;
  const written = sys_write(descriptor, contents, length);
  sys_close(descriptor);
  return written;
}

export function read_file(path: usize, buffer: usize, size: i32): i32 {
  const descriptor = sys_open(path, 0);
  if (descriptor < 0) return descriptor;
  const first = sys_read(descriptor, buffer, 2);
  const rest = sys_read(descriptor, buffer + first, size);
  sys_close(descriptor);
  return first + rest;
}

export function unlink_file(path: usize): i32 { return sys_unlink(path); }
export function get_option(name: usize, buffer: usize, size: i32): i32 { return sys_getenv(name, buffer, size); }
export function read_key(): i32 { return sys_stdin(); }
export function say(line: usize): void { sys_print(line); }
`;

export async function compileTinyGame(): Promise<Uint8Array> {
  let binary: Uint8Array | undefined;
  // The `asyncify` pass adds the unwinding and rewinding that `Suspension` drives; without it the
  // game couldn't wait inside `local_callback`.
  const flags = ['--runtime', 'incremental', '--runPasses', 'asyncify', '-O1'];
  const { error, stderr } = await asc.main(['index.ts', '-o', 'game.wasm', ...flags], {
    readFile: async (name) => {
      if (name === 'index.ts') return SOURCE;
      // Null tells the compiler that there is no such file, so it sees these two sources alone.
      return name === 'host-imports.ts' ? readFile(HOST_IMPORTS, 'utf8') : null;
    },
    writeFile: (_name, contents) => {
      // Text output is passed over; only the bytes of the module are kept.
      if (typeof contents !== 'string') binary = contents;
    },
    listFiles: () => [],
  });
  // The compiler hands back its error instead of throwing it, and its messages are in `stderr`.
  if (error || !binary) throw new Error(stderr.toString());
  return binary;
}
