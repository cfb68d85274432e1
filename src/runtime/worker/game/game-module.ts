// A loaded game build as the host sees it: what its loader returns.

export interface GameFileStream {
  path: string;
  /** Numeric open flags. */
  flags: number;
  fd: number;
}

export interface GameFileStat {
  size: number;
  mode: number;
  mtime: Date;
}

export interface GameFileSystem {
  readdir(path: string): string[];
  analyzePath(path: string): { exists: boolean };
  stat(path: string): GameFileStat;
  isFile(mode: number): boolean;
  readFile(path: string, options: { encoding: 'utf8' }): string;
  readFile(path: string, options?: { encoding?: 'binary' }): Uint8Array;
  writeFile(path: string, data: string | Uint8Array): void;
  mkdir(path: string): void;
  chmod(path: string, mode: number): void;
  /** `changed`: milliseconds since 1970. */
  setTime(path: string, changed: number): void;
  open(path: string, flags: string | number): GameFileStream;
  close(stream: GameFileStream): void;
  unlink(path: string): void;
}

/** "*" is a 32-bit address. */
export type GameValueType = 'i8' | 'i16' | 'i32' | 'float' | 'double' | '*';

/** What a build has before its program is there. */
export interface LoadingModule {
  FS: GameFileSystem;
  ENV: Record<string, string | undefined>;
  calledRun: boolean;
  /** A function that the host itself adds to the module. */
  __vrlInjectSysconfCallback?: () => void;
}

export interface GameModule extends LoadingModule {
  /** Replaced whenever the game's memory grows. */
  readonly HEAPU8: Uint8Array;
  getValue: (address: number, type: GameValueType) => number;
  setValue: (address: number, value: number, type: GameValueType) => void;
  /** The text up to its zero byte, at most `maxBytes` bytes. */
  UTF8ToString: (address: number, maxBytes?: number) => string;
  /** Writes the text with its zero byte, at most `maxBytes` bytes in all. */
  stringToUTF8: (text: string, address: number, maxBytes: number) => unknown;
  /** Calls an export by its name. */
  ccall: (name: string, returnType: string | null, argumentTypes: string[], args: unknown[]) => unknown;

  _main: (argumentCount: number, argumentList: number) => unknown;
  _malloc: (bytes: number) => number;
  _free: (address: number) => void;
}

/** What the host gives a build's module factory. */
export interface GameModuleOptions {
  preInit: ((module: LoadingModule) => void)[];
  preRun: ((module: LoadingModule) => void)[];
  postRun: ((module: LoadingModule) => void)[];
  locateFile: (name: string) => string;
  /** One byte of the game's standard input, or null. */
  stdin: () => number | null;
  print: (line: unknown) => void;
  /** Throws the failure, which ends the game's run. */
  quit: (status: number, failure: unknown) => void;
  onExit: (status: number) => void;
  onAbort: (what: unknown) => void;
  onRuntimeInitialized: () => void;
}

export type GameModuleFactory = (options: GameModuleOptions) => Promise<GameModule>;
