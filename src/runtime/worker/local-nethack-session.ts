import type { RuntimeVersion } from '../../config/runtime-version';
import { DEFAULT_RUNTIME_VERSION } from '../../config/runtime-version';
import type { RuntimeEvent, RuntimeStartupOptions } from '../protocol';
import { CallbackDispatcher } from './callback-dispatcher';
import { Checkpoints } from './files/checkpoints';
import { GameFiles } from './files/game-files';
import { GameMemory } from './game/game-memory';
import type { GameModule, GameModuleFactory } from './game/game-module';
import { ExtendedCommands } from './input/extended-commands';
import { InputRequests } from './input/input-requests';
import { InputRouter } from './input/input-router';
import { PositionInput } from './input/position-input';
import { PromptCallbacks } from './input/prompt-callbacks';
import { TextInput } from './input/text-input';
import { MapCells } from './map/map-cells';
import { PlayerTileRefresh } from './map/player-tile-refresh';
import { TileRefresh } from './map/tile-refresh';
import { InventoryContextActions } from './menus/inventory-context-actions';
import { MenuBuilder } from './menus/menu-builder';
import { MenuSelection } from './menus/menu-selection';
import { loadRuntimeFactory } from './startup/runtime-assets';
import { SessionStartup } from './startup/session-startup';
import { DisplayFiles } from './texts/display-files';
import { GameOverSequence } from './texts/game-over-sequence';
import { GameStatus } from './texts/game-status';
import { WindowText } from './texts/window-text';

export type RuntimeEventHandler = (event: RuntimeEvent) => void;

/** The life of one game in the worker. What it can do stands in its collaborators, one subject each. */
export class LocalNetHackSession {
  /** The game build; set from the startup options when the initialisation begins. */
  runtimeVersion: RuntimeVersion = DEFAULT_RUNTIME_VERSION;
  /** Receives every event. */
  readonly eventHandler: RuntimeEventHandler | null;
  readonly startupOptions: RuntimeStartupOptions;
  /** Set by `shutdown`: from then on nothing is answered to the game. */
  isClosed = false;
  /** The page has been told that the game has ended. */
  runtimeTerminationEmitted = false;
  /** The module as its factory returned it. */
  nethackInstance: GameModule | null = null;
  /** The same module once it can be used; every collaborator reaches the game through it. */
  nethackModule: GameModule | undefined = undefined;

  readonly startup = new SessionStartup(this);
  readonly memory = new GameMemory(this);
  readonly callbacks = new CallbackDispatcher(this);
  readonly windows = new WindowText(this);
  readonly status = new GameStatus(this);
  readonly displayFiles = new DisplayFiles(this);
  readonly position = new PositionInput(this);
  readonly input = new InputRequests(this);
  readonly router = new InputRouter(this);
  readonly prompts = new PromptCallbacks(this);
  readonly menus = new MenuBuilder(this);
  readonly menuSelection = new MenuSelection(this);
  readonly commands = new ExtendedCommands(this);
  readonly textInput = new TextInput(this);
  readonly inventoryActions = new InventoryContextActions(this);
  readonly mapCells = new MapCells(this);
  readonly tileRefresh = new TileRefresh(this);
  readonly playerTile = new PlayerTileRefresh(this);
  readonly files = new GameFiles(this);
  readonly checkpoints = new Checkpoints(this);
  readonly gameOver = new GameOverSequence(this);

  /** Settles when the game's `main` has first suspended; fails with the initialisation's error. */
  readonly ready: Promise<void>;

  constructor(eventHandler: RuntimeEventHandler | null, startupOptions?: RuntimeStartupOptions) {
    this.eventHandler = eventHandler;
    this.startupOptions = startupOptions && typeof startupOptions === 'object' ? startupOptions : {};
    this.ready = this.initializeNetHack();
  }

  protected initializeNetHack(): Promise<void> {
    return this.startup.initializeNetHack();
  }

  /** Overridden where the builds are not served, as in Node.js. */
  loadRuntimeFactory(): Promise<GameModuleFactory> {
    return loadRuntimeFactory(this.runtimeVersion);
  }

  /** The one way out for every event. */
  emit(event: RuntimeEvent): void {
    if (typeof this.eventHandler === 'function') this.eventHandler(event);
  }

  emitRuntimeTerminated(reason: string, exitCode: number): void {
    if (this.runtimeTerminationEmitted) return;
    this.runtimeTerminationEmitted = true;
    this.emit({
      type: 'runtime_terminated',
      reason: reason || 'Program terminated with exit(0)',
      exitCode: Number.isFinite(exitCode) ? exitCode : 0,
    });
  }

  start(): Promise<void> {
    return this.startup.start();
  }

  /** Final: what waits is cancelled, and nothing is answered any more. */
  shutdown(reason = 'session shutdown'): void {
    if (this.isClosed) return;
    this.isClosed = true;
    console.log(`Shutting down NetHack session: ${reason}`);
    // What a callback does when it is let go must find nothing left to act on: waiting ones come last.
    this.input.reset();
    this.textInput.reset();
    this.checkpoints.forgetRawRecoverChoice();
    this.position.reset();
    this.prompts.reset();
    this.playerTile.forgetPendingRefresh();
    this.commands.reset();
    this.inventoryActions.clearPendingInventoryContextSelection();
    this.windows.forgetWindowText();
    this.gameOver.forgetGameOver();
    this.menuSelection.reset();
    this.input.cancelWaitingRequests();
  }

  handleUICallback(name: string, args: unknown[]): unknown {
    return this.callbacks.handleUICallback(name, args);
  }

  sendInput(input: string): void {
    this.router.sendInput(input);
  }

  sendInputSequence(inputs: string[]): void {
    this.router.sendInputSequence(inputs);
  }

  sendMouseInput(x: number, y: number, button: number): void {
    this.router.sendMouseInput(x, y, button);
  }

  requestTileUpdate(x: number, y: number): void {
    this.tileRefresh.requestTileUpdate(x, y);
  }

  requestAreaUpdate(centerX: number, centerY: number, radius?: number): void {
    this.tileRefresh.requestAreaUpdate(centerX, centerY, radius);
  }

  requestRuntimeGlobalsSnapshot(): void {
    this.status.requestRuntimeGlobalsSnapshot();
  }
}
