import { PUBLIC_FOLDER, SMALL_DUNGEON_FOLDER } from '../../../../games/game-files';
import { createModuleFactory } from '../../glue/module-factory';
import type {
  AwaitedInput,
  RuntimeEvent,
  RuntimeEventOf,
  RuntimeEventType,
  RuntimeStartupOptions,
} from '../../protocol';
import { gameBridgeGlobals } from '../game/game-bridge';
import type { GameModuleFactory } from '../game/game-module';
import { LocalNetHackSession } from '../local-nethack-session';

// For tests: a whole game, played by the inputs of the page.

/** How long the game may take for one input, ms. */
const TIMEOUT_MS = 10_000;

/** Plays the small dungeon. */
export class PlayedSession extends LocalNetHackSession {
  /** No field: the session loads its game while it is constructed. */
  protected get gameFolder(): URL {
    return SMALL_DUNGEON_FOLDER;
  }

  override loadRuntimeFactory(): Promise<GameModuleFactory> {
    const createModule = createModuleFactory(this.host.runtimeVersion, this.gameFolder.href);
    const locateFile = (name: string) => new URL(name, this.gameFolder).href;
    return Promise.resolve((options) => createModule({ ...options, locateFile }));
  }
}

/** Plays what players get. */
export class RealGameSession extends PlayedSession {
  protected override get gameFolder(): URL {
    return PUBLIC_FOLDER;
  }
}

export class PlayedGame {
  private static latest: PlayedGame | null = null;
  /** What the page has been sent since `takeEvents`. */
  private events: RuntimeEvent[] = [];
  private hasEnded = false;
  readonly session: LocalNetHackSession;

  private constructor(options: RuntimeStartupOptions, Session: typeof PlayedSession) {
    this.session = new Session((event) => {
      this.events.push(event);
      if (event.type === 'runtime_terminated' || event.type === 'runtime_error') this.hasEnded = true;
    }, options);
  }

  /** Gives the game once it waits for the player. */
  static async start(options: RuntimeStartupOptions, Session = PlayedSession): Promise<PlayedGame> {
    // Both would call the same functions of the page.
    PlayedGame.latest?.session.shutdown();
    await new Promise((resolve) => setTimeout(resolve, 0));
    gameBridgeGlobals.nethackGlobal = undefined;
    const game = new PlayedGame({ playsWithoutStorage: true, ...options }, Session);
    PlayedGame.latest = game;
    await game.session.start();
    await game.settle();
    return game;
  }

  /** What the game waits in; null while it is busy. */
  get waitsFor(): AwaitedInput | 'ended' | null {
    return this.hasEnded ? 'ended' : this.session.playerWait.awaited;
  }

  /** Sends each input as the page does, and lets the game carry it out before the next. */
  async send(...inputs: string[]): Promise<void> {
    for (const input of inputs) {
      this.session.sendInput(input);
      await this.settle();
    }
  }

  async sendSequence(...inputs: string[]): Promise<void> {
    this.session.sendInputSequence(inputs);
    await this.settle();
  }

  /** As the page's "#" prompt does. */
  async runCommand(name: string): Promise<void> {
    await this.sendSequence('#', ...name, 'Enter');
  }

  async click(x: number, y: number, button = 0): Promise<void> {
    this.session.sendMouseInput(x, y, button);
    await this.settle();
  }

  async settle(): Promise<void> {
    const deadline = Date.now() + TIMEOUT_MS;
    do {
      if (Date.now() > deadline)
        throw new Error(`The game doesn't answer. ${JSON.stringify(this.events.slice(-5))}`);
      await new Promise((resolve) => setTimeout(resolve, 0));
    } while (this.waitsFor === null);
  }

  takeEvents(): RuntimeEvent[] {
    return this.events.splice(0);
  }

  takeEventsOf<Type extends RuntimeEventType>(type: Type): RuntimeEventOf<Type>[] {
    return this.takeEvents().filter((event): event is RuntimeEventOf<Type> => event.type === type);
  }
}
