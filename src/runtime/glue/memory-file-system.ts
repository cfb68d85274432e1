/*
 * Keeps a tree of FileNode objects in memory and serves it in two ways: whole files by path, and
 * streams by descriptor. Path operations go through find, which resolves a path to its parent
 * directory, its name and, if present, its node. Opening puts a node and a position into a table
 * under a descriptor; read and write look the descriptor up there and move the position, and close
 * takes it out. Failures are thrown as FileError with a code name.
 */
import type { GameFileStat, GameFileStream, GameFileSystem } from '../worker/game/game-module';
import { FileError } from './file-error';
import {
  createDirectory,
  createFile,
  type FileNode,
  isDirectoryMode,
  isFileMode,
  readBytes,
  setContents,
  withPermissions,
  writeBytes,
} from './file-node';

/** Numeric open flags. */
const OPEN_FLAGS = { accessMode: 3, readOnly: 0, create: 64, exclusive: 128, empty: 512, append: 1024 };

const FLAGS_BY_TEXT: Record<string, number> = {
  r: 0,
  'r+': 2,
  w: 1 | 64 | 512,
  'w+': 2 | 64 | 512,
  a: 1 | 64 | 1024,
  'a+': 2 | 64 | 1024,
};

/** Descriptors 0 to 2 are the standard streams. */
const FIRST_DESCRIPTOR = 3;

/**
 * Reads and writes go straight to the node and not through the path, so an open file stays usable
 * after unlink has taken its entry away.
 */
export interface OpenFile extends GameFileStream {
  node: FileNode;
  position: number;
}

interface FoundPath {
  /** The directory that holds the entry, or would hold it. */
  parent: FileNode;
  name: string;
  path: string;
  node?: FileNode;
}

/**
 * The game's files. They live in memory; the host keeps what has to outlast it. Those operations are fields that the host
 * replaces to learn what the game does: whoever serves the game must look them up at each call.
 */
export class MemoryFileSystem implements GameFileSystem {
  private readonly root = createDirectory();
  private readonly openFiles = new Map<number, OpenFile>();

  constructor() {
    for (const name of ['tmp', 'home', 'dev']) this.mkdir(`/${name}`);
  }

  readdir(path: string): string[] {
    return ['.', '..', ...this.requireDirectory(path).entries.keys()];
  }

  analyzePath(path: string): { exists: boolean } {
    // The lookup throws when a parent is missing or is a file; here that too means the path
    // doesn't exist.
    try {
      return { exists: this.find(path).node !== undefined };
    } catch {
      return { exists: false };
    }
  }

  stat(path: string): GameFileStat {
    const { size, mode, modifiedAt } = this.require(path);
    return { size, mode, mtime: modifiedAt };
  }

  isFile(mode: number): boolean {
    return isFileMode(mode);
  }

  readFile(path: string, options: { encoding: 'utf8' }): string;
  readFile(path: string, options?: { encoding?: 'binary' }): Uint8Array;
  readFile(path: string, options?: { encoding?: string }): string | Uint8Array {
    const node = this.requireFile(path);
    const bytes = readBytes(node, 0, node.size);
    // The bytes are a view of the live buffer, so the binary form is copied before it leaves.
    return options?.encoding === 'utf8' ? new TextDecoder().decode(bytes) : bytes.slice();
  }

  writeFile(path: string, data: string | Uint8Array): void {
    // A missing file gets a new node, which is entered only after the checks; an existing node is
    // kept, so open streams see the new contents.
    const { parent, name, node = createFile() } = this.find(path);
    if (!isFileMode(node.mode)) throw new FileError('EISDIR', path);
    setContents(node, typeof data === 'string' ? new TextEncoder().encode(data) : data);
    parent.entries.set(name, node);
  }

  mkdir(path: string): void {
    const { parent, name, node } = this.find(path);
    if (node) throw new FileError('EEXIST', path);
    parent.entries.set(name, createDirectory());
  }

  chmod(path: string, permissions: number): void {
    const node = this.require(path);
    node.mode = withPermissions(node.mode, permissions);
  }

  setTime(path: string, changed: number): void {
    this.require(path).modifiedAt = new Date(changed);
  }

  /**
   * All refusals come before the first change: a failed open neither adds an entry nor empties a
   * file.
   */
  open = (path: string, flags: string | number): OpenFile => {
    const numericFlags = typeof flags === 'number' ? flags : FLAGS_BY_TEXT[flags];
    if (numericFlags === undefined) throw new FileError('EINVAL', `flags ${flags}`);
    const { parent, name, path: fullPath, node: found } = this.find(path);
    if (!found && !(numericFlags & OPEN_FLAGS.create)) throw new FileError('ENOENT', path);
    if (found && numericFlags & OPEN_FLAGS.create && numericFlags & OPEN_FLAGS.exclusive) {
      throw new FileError('EEXIST', path);
    }
    const node = found ?? createFile();
    if (!isFileMode(node.mode)) throw new FileError('EISDIR', path);
    if (!found) parent.entries.set(name, node);
    if (found && numericFlags & OPEN_FLAGS.empty) setContents(node, new Uint8Array(0));
    const file = { path: fullPath, flags: numericFlags, fd: this.freeDescriptor(), node, position: 0 };
    this.openFiles.set(file.fd, file);
    return file;
  };

  close = ({ fd }: Pick<GameFileStream, 'fd'>): void => {
    if (!this.openFiles.delete(fd)) throw new FileError('EBADF', String(fd));
  };

  unlink = (path: string): void => {
    const { parent, name, node } = this.find(path);
    if (!node) throw new FileError('ENOENT', path);
    if (isDirectoryMode(node.mode)) throw new FileError('EISDIR', path);
    parent.entries.delete(name);
  };

  /** Reads from the file's current position; gives fewer bytes only at the end of the file. */
  read(descriptor: number, length: number): Uint8Array {
    const file = this.requireOpenFile(descriptor);
    // This is a view that later writes to the file may change. The position moves by what was
    // really read, so at the end of the file it stays put and the result is empty.
    const bytes = readBytes(file.node, file.position, length);
    file.position += bytes.length;
    return bytes;
  }

  write(descriptor: number, bytes: Uint8Array): void {
    const file = this.requireOpenFile(descriptor);
    if ((file.flags & OPEN_FLAGS.accessMode) === OPEN_FLAGS.readOnly) {
      throw new FileError('EBADF', file.path);
    }
    // Looked up at each write, so data lands at the end even if another stream has made the file
    // longer.
    if (file.flags & OPEN_FLAGS.append) file.position = file.node.size;
    writeBytes(file.node, file.position, bytes);
    file.position += bytes.length;
  }

  requireOpenFile(descriptor: number): OpenFile {
    const file = this.openFiles.get(descriptor);
    if (!file) throw new FileError('EBADF', String(descriptor));
    return file;
  }

  /**
   * Gives the lowest free number, so a closed descriptor is used again: with 3 and 5 open the next
   * one is 4.
   */
  private freeDescriptor(): number {
    let descriptor = FIRST_DESCRIPTOR;
    while (this.openFiles.has(descriptor)) descriptor += 1;
    return descriptor;
  }

  private require(path: string): FileNode {
    const { node } = this.find(path);
    if (!node) throw new FileError('ENOENT', path);
    return node;
  }

  private requireFile(path: string): FileNode {
    const node = this.require(path);
    if (!isFileMode(node.mode)) throw new FileError('EISDIR', path);
    return node;
  }

  private requireDirectory(path: string): FileNode {
    const node = this.require(path);
    if (!isDirectoryMode(node.mode)) throw new FileError('ENOTDIR', path);
    return node;
  }

  /** The last part of the path may be missing. */
  private find(path: string): FoundPath {
    if (!path) throw new FileError('ENOENT', 'an empty path');
    const parts = splitPath(path);
    const fullPath = `/${parts.join('/')}`;
    let parent = this.root;
    let node: FileNode | undefined = this.root;
    // The node is checked before each step down, so only the last part may be left undefined. For
    // /tmp/a with no such entry, parent ends as tmp and name as a. For / the loop doesn't run, and
    // the root is both parent and node.
    for (const name of parts) {
      if (!node) throw new FileError('ENOENT', fullPath);
      if (!isDirectoryMode(node.mode)) throw new FileError('ENOTDIR', fullPath);
      parent = node;
      node = parent.entries.get(name);
    }
    return { parent, name: parts.at(-1) ?? '', path: fullPath, node };
  }
}

/**
 * Works on the text alone: empty parts and single dots drop out, and .. removes the part before it
 * without checking that it exists. At the root .. has no effect, so ../a/./b gives a and b.
 */
function splitPath(path: string): string[] {
  const parts: string[] = [];
  for (const part of path.split('/')) {
    if (part === '..') parts.pop();
    else if (part && part !== '.') parts.push(part);
  }
  return parts;
}
