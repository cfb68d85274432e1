/*
 * Loads a game module, feeds it typed keys and lets a TextWindowPort answer its callbacks. A game
 * begins with start(), which builds the module and then the player, and goes on in run(), which
 * installs the callback and calls the game's main function. After that each type() adds keys and
 * waits until the game wants more or has ended. The key queue is shared with the port, and the
 * callback and the bridge live in gameBridgeGlobals, so a newly started game takes them over from
 * the one before.
 */
import type { MemoryFileSystem } from '../src/runtime/glue/memory-file-system';
import { createModuleFactory } from '../src/runtime/glue/module-factory';
import { redirectLevelFiles } from '../src/runtime/worker/files/file-hooks';
import { remapCheckpointLevelFilePath } from '../src/runtime/worker/files/game-file-paths';
import { ensureRuntimeSymbolsFile, injectSysconf } from '../src/runtime/worker/files/game-files';
import { type GameBridge, gameBridgeGlobals } from '../src/runtime/worker/game/game-bridge';
import type { GameModule, LoadingModule } from '../src/runtime/worker/game/game-module';
import { SMALL_DUNGEON_FOLDER } from './game-files';
import { KeyQueue, type TypedKey } from './key-queue';
import type { GameBuild } from './tables/game-build';
import { type PortListeners, TextWindowPort } from './text-window-port';

export interface PlayOptions extends PortListeners {
  build: GameBuild;
  /** Where the game lies; the small dungeon's without it. */
  folder?: URL;
  /** NETHACKOPTIONS of the game. */
  options: string;
  /** Continue the checkpoint of this character. */
  resumedName?: string;
  /** Files from an earlier game, by their paths. */
  files?: ReadonlyMap<string, Uint8Array>;
}

const CALLBACK_NAME = 'nethackCallback';
const SAVE_DIRECTORY = '/save';

/** Plays one game by text: for its author, and for tests. */
export class TextPlayer {
  readonly keys = new KeyQueue();
  readonly port: TextWindowPort;
  /** How the game ended, or null while it runs. */
  ending: { status: number } | null = null;
  /**
   * What went wrong while answering a callback. It is kept because the error is thrown into the
   * game's call, not to whoever typed; settled() throws it again there.
   */
  private failure: unknown = null;

  private constructor(
    readonly module: GameModule & { FS: MemoryFileSystem },
    private readonly playOptions: PlayOptions,
  ) {
    this.port = new TextWindowPort(playOptions.build, module, this.keys, playOptions);
  }

  static async start(playOptions: PlayOptions): Promise<TextPlayer> {
    const { build, folder = SMALL_DUNGEON_FOLDER, options, files = new Map(), resumedName } = playOptions;
    // Drops the bridge of an earlier game, so that nothing reads its helpers and pointers while
    // the new one loads.
    gameBridgeGlobals.nethackGlobal = undefined;
    // The module's hooks are handed over before the player can exist, hence the optional calls:
    // until then printed lines are dropped and standard input reads as ended.
    let player: TextPlayer | null = null;
    const createModule = createModuleFactory(build, folder.href);
    const module = (await createModule({
      preInit: [],
      preRun: [
        (loading) => {
          prepareFiles(loading, build, files);
          loading.ENV.NETHACKOPTIONS = options;
        },
      ],
      postRun: [],
      locateFile: (name) => new URL(name, folder).href,
      // Standard input is read synchronously and can't wait for a key, so this takes only what is
      // queued already.
      stdin: () => player?.keys.takeNow() ?? null,
      print: (line) => player?.port.show(String(line)),
      quit: (status, failure) => {
        // The ending must be noted before the throw, because run() tells a normal end from a crash
        // by it.
        player?.end(Number(status));
        throw failure;
      },
      onExit: () => {},
      onAbort: (what) => player?.port.show(`The game has stopped: ${what}`),
      onRuntimeInitialized: () => {},
    })) as GameModule & { FS: MemoryFileSystem };
    player = new TextPlayer(module, playOptions);
    return player.run(resumedName);
  }

  get bridge(): GameBridge {
    return gameBridgeGlobals.nethackGlobal ?? {};
  }

  /** Types keys and waits until the game wants more of them, or has ended. */
  async type(text: string | readonly TypedKey[]): Promise<void> {
    this.keys.add(text);
    await this.settled();
  }

  /** The game's files by their paths, for the next game. */
  copyFiles(): Map<string, Uint8Array> {
    const { FS } = this.module;
    const files = new Map<string, Uint8Array>();
    // The root is written as an empty text so that its paths come out as "/name" and not "//name".
    // Subfolders are not entered, and names that begin with a dot are left out.
    for (const directory of ['', SAVE_DIRECTORY]) {
      for (const name of FS.readdir(directory || '/')) {
        const path = `${directory}/${name}`;
        if (!name.startsWith('.') && FS.isFile(FS.stat(path).mode)) files.set(path, FS.readFile(path));
      }
    }
    return files;
  }

  private async run(resumedName?: string): Promise<TextPlayer> {
    const { module, port } = this;
    gameBridgeGlobals[CALLBACK_NAME] = async (name, ...args) => {
      try {
        // The await matters: without it a rejected answer would pass by the catch below.
        return await port.answer(name, args);
      } catch (error) {
        this.failure = error;
        this.keys.stop();
        throw error;
      }
    };
    module.ccall?.('shim_graphics_set_callback', null, ['string'], [CALLBACK_NAME]);
    // The second build asks on its standard input instead.
    if (resumedName && this.playOptions.build === '5.0') this.keys.add('r');
    // This has to happen before main runs, and any result but 1 means that nothing was queued to
    // resume.
    if (resumedName && this.playOptions.build !== '5.0') {
      const isQueued = module.ccall?.('resume_checkpoint_save', 'number', ['string'], [resumedName]) === 1;
      if (!isQueued) throw new Error(`${resumedName} has no checkpoint to resume`);
    }
    try {
      module._main?.(1, 0);
    } catch (error) {
      // Quitting leaves main by an exception, which is expected once the ending is set.
      if (!this.ending) throw error;
    }
    await this.settled();
    return this;
  }

  private end(status: number): void {
    this.ending = { status };
    this.keys.stop();
  }

  private async settled(): Promise<void> {
    // A game that has ended asks for no more keys, so waiting is skipped. The failure is looked at
    // last, since it may arise during the wait.
    if (!this.ending) await this.keys.whenWanted();
    if (this.failure) throw this.failure;
  }
}

/** The files as the client's worker prepares them. */
function prepareFiles(module: LoadingModule, build: GameBuild, files: ReadonlyMap<string, Uint8Array>): void {
  const { FS } = module;
  // The folder has to exist before the files are written, as copied paths may lie in it.
  FS.mkdir(SAVE_DIRECTORY);
  for (const [path, contents] of files) FS.writeFile(path, contents);
  ensureRuntimeSymbolsFile(module, build);
  injectSysconf(module);
  redirectLevelFiles(FS, (path) => remapCheckpointLevelFilePath(path, SAVE_DIRECTORY, '/'));
}
