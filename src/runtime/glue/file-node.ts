// One entry of the game's file system.

const FILE_TYPE_MASK = 0o170000;
const REGULAR_FILE = 0o100000;
const DIRECTORY = 0o040000;

export interface FileNode {
  /** File type and permissions. */
  mode: number;
  modifiedAt: Date;
  /** A file's bytes; the buffer may be longer than the file. */
  buffer: Uint8Array;
  size: number;
  /** A directory's entries. */
  entries: Map<string, FileNode>;
}

function createNode(mode: number): FileNode {
  return { mode, modifiedAt: new Date(), buffer: new Uint8Array(0), size: 0, entries: new Map() };
}

export function createFile(): FileNode {
  return createNode(REGULAR_FILE | 0o666);
}

export function createDirectory(): FileNode {
  return createNode(DIRECTORY | 0o777);
}

export function isFileMode(mode: number): boolean {
  return (mode & FILE_TYPE_MASK) === REGULAR_FILE;
}

export function isDirectoryMode(mode: number): boolean {
  return (mode & FILE_TYPE_MASK) === DIRECTORY;
}

/**
 * The type bits come from mode and the rest from permissions, so a chmod can't turn a file into a
 * directory: 0o100666 with 0o444 gives 0o100444.
 */
export function withPermissions(mode: number, permissions: number): number {
  return (mode & FILE_TYPE_MASK) | (permissions & ~FILE_TYPE_MASK);
}

/**
 * Gives a view of the node's buffer, not a copy. Both ends are clamped to size, which keeps spare
 * capacity out of sight: for size 7, position 5 and length 60 it covers bytes 5 and 6.
 */
export function readBytes(node: FileNode, position: number, length: number): Uint8Array {
  return node.buffer.subarray(Math.min(position, node.size), Math.min(position + length, node.size));
}

export function writeBytes(node: FileNode, position: number, bytes: Uint8Array): void {
  const end = position + bytes.length;
  if (end > node.buffer.length) {
    // Doubling keeps a run of small writes from copying the file each time, and end covers an
    // empty buffer, whose double is still 0.
    const grown = new Uint8Array(Math.max(end, node.buffer.length * 2));
    grown.set(node.buffer.subarray(0, node.size));
    node.buffer = grown;
  }
  node.buffer.set(bytes, position);
  node.size = Math.max(node.size, end);
  node.modifiedAt = new Date();
}

export function setContents(node: FileNode, bytes: Uint8Array): void {
  // The copy keeps later changes to the caller's array out of the file.
  node.buffer = bytes.slice();
  node.size = bytes.length;
  node.modifiedAt = new Date();
}
