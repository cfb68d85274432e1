// A loaded game build as the host sees it: what its loader returns. Everything that some build may lack is
// optional, so that the host asks before it uses it.

export interface GameFileStream {
  path?: string;
  /** Numeric open flags. */
  flags?: number;
  fd?: number;
}

export interface GameFileStat {
  size: number;
  mode: number;
  mtime?: Date;
  atime?: Date;
}

export interface GameFileSystem {
  cwd(): string;
  readdir(path: string): string[];
  analyzePath(path: string): { exists: boolean; object?: { mode: number } | null };
  stat(path: string): GameFileStat;
  isFile(mode: number): boolean;
  readFile(path: string, options: { encoding: 'utf8' }): string;
  readFile(path: string, options?: { encoding?: 'binary' }): Uint8Array;
  writeFile(path: string, data: string | Uint8Array): void;
  mkdir(path: string, mode?: number): unknown;
  chmod(path: string, mode: number): void;
  /** Times in milliseconds since 1970. */
  utime(path: string, accessed: number, modified: number): void;
  open(path: string, flags: string | number, mode?: number): GameFileStream;
  close(stream: GameFileStream): void;
  unlink(path: string): void;
}

/** "*" is a 32-bit address. */
export type GameValueType = 'i8' | 'i16' | 'i32' | 'float' | 'double' | '*';

export interface GameModule {
  HEAPU8?: Uint8Array;
  getValue?: (address: number, type: GameValueType) => number;
  setValue?: (address: number, value: number, type: GameValueType) => void;
  /** The text up to its zero byte, at most `maxBytes` bytes. */
  UTF8ToString?: (address: number, maxBytes?: number) => string;
  /** Writes the text with its zero byte, at most `maxBytes` bytes in all. */
  stringToUTF8?: (text: string, address: number, maxBytes: number) => unknown;
  ccall?: (
    name: string,
    returnType: string | null,
    argumentTypes: string[],
    args: unknown[],
    options?: { async?: boolean },
  ) => unknown;
  /** Makes a function that calls an export by name. */
  cwrap?: (
    name: string,
    returnType: string | null,
    argumentTypes: string[],
  ) => (...args: unknown[]) => unknown;

  FS?: GameFileSystem;
  ENV?: Record<string, string | undefined>;
  runDependencies?: number;
  calledRun?: boolean;

  _main?: (argumentCount: number, argumentList: number) => unknown;
  _malloc?: (bytes: number) => number;
  _free?: (address: number) => void;
  _shim_graphics_set_callback?: (...args: unknown[]) => unknown;
  /** Gives 1 when the checkpoint of that name will be resumed. */
  _resume_checkpoint_save?: (name: number) => number;

  /** A function that the host itself adds to the module. */
  __vrlInjectSysconfCallback?: () => void;
}

/** What the host gives a build's module factory. */
export interface GameModuleOptions {
  noInitialRun: boolean;
  preInit: ((module?: GameModule) => void)[];
  preRun: ((module?: GameModule) => void)[];
  postRun: ((module?: GameModule) => void)[];
  locateFile: (name: string) => string;
  /** One byte of the game's standard input, or null. */
  stdin: () => number | null;
  print: (line: unknown) => void;
  printErr: (line: unknown) => void;
  quit: (status: unknown, failure?: unknown) => void;
  onExit: (code: unknown) => void;
  onAbort: (what: unknown) => void;
  monitorRunDependencies: (count: number) => void;
  onRuntimeInitialized: () => void;
}

export type GameModuleFactory = (options: GameModuleOptions) => Promise<GameModule>;
