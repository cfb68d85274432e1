import type { RuntimeStartupOptions } from '../protocol';
import { CallbackDispatcher } from './callback-dispatcher';
import { ExtendedCommands } from './callbacks/extended-commands';
import { MapCallbacks } from './callbacks/map-callbacks';
import { PlayerWait } from './callbacks/player-wait';
import { PromptCallbacks } from './callbacks/prompt-callbacks';
import { TravelPause } from './callbacks/travel-pause';
import { WindowCallbacks } from './callbacks/window-callbacks';
import { Checkpoints } from './files/checkpoints';
import { FileWriting } from './files/file-writing';
import { GameFiles } from './files/game-files';
import { RestCheckpoint } from './files/rest-checkpoint';
import { StoredRunRecord } from './files/stored-run-record';
import { GameHost, type RuntimeEventHandler } from './game/game-host';
import { GameMemory } from './game/game-memory';
import type { GameModule, GameModuleFactory } from './game/game-module';
import { normalizeRuntimeVersion } from './game/runtime-options';
import { CellLook } from './input/cell-look';
import { InputRequests } from './input/input-requests';
import { PositionInput } from './input/position-input';
import { TextInput } from './input/text-input';
import { InputRouter } from './input-router';
import { MapCells } from './map/map-cells';
import { TileRefresh } from './map/tile-refresh';
import { ChosenItem } from './menus/chosen-item';
import { MenuBuilder } from './menus/menu-builder';
import { MenuDisplay } from './menus/menu-display';
import { MenuSelection } from './menus/menu-selection';
import { sendReconnectSnapshot } from './startup/reconnect-snapshot';
import { loadRuntimeFactory } from './startup/runtime-assets';
import { SessionStartup } from './startup/session-startup';
import { AskedQuestion } from './state/asked-question';
import { CallbackReports } from './state/callback-reports';
import { ShownMenu } from './state/shown-menu';
import { StartupSettings } from './state/startup-settings';
import { DisplayFiles } from './texts/display-files';
import { GameOverSequence } from './texts/game-over-sequence';
import { GameStatus } from './texts/game-status';
import { WindowText } from './texts/window-text';

/**
 * One game in the worker, from its start to its end. It creates the parts in the order in which they need
 * each other. Each part sees only those that its constructor's type lists.
 */
export class LocalNetHackSession {
  readonly host: GameHost;

  // Records that many parts read and few write.
  readonly callbacks: CallbackReports = new CallbackReports();
  readonly startup: StartupSettings = new StartupSettings(this);
  readonly question: AskedQuestion = new AskedQuestion();
  readonly menus: ShownMenu = new ShownMenu();

  readonly memory: GameMemory = new GameMemory(this);
  readonly mapCells: MapCells = new MapCells(this);
  readonly windows: WindowText = new WindowText(this);
  readonly displayFiles: DisplayFiles = new DisplayFiles(this);

  readonly position: PositionInput = new PositionInput(this);
  readonly cellLook: CellLook = new CellLook(this);
  readonly input: InputRequests = new InputRequests(this);
  readonly textInput: TextInput = new TextInput(this);
  readonly status: GameStatus = new GameStatus(this);
  readonly travelPause: TravelPause = new TravelPause(this);

  readonly runRecord: StoredRunRecord = new StoredRunRecord(this);
  readonly writing: FileWriting = new FileWriting(this);
  readonly checkpoints: Checkpoints = new Checkpoints(this);
  readonly restCheckpoint: RestCheckpoint = new RestCheckpoint(this);
  readonly files: GameFiles = new GameFiles(this);
  readonly gameOver: GameOverSequence = new GameOverSequence(this);

  readonly tileRefresh: TileRefresh = new TileRefresh(this);
  readonly chosenItem: ChosenItem = new ChosenItem(this);
  readonly menuSelection: MenuSelection = new MenuSelection(this);
  readonly commands: ExtendedCommands = new ExtendedCommands(this);

  // These parts receive the game's callbacks and the player's input.
  readonly menuBuilder: MenuBuilder = new MenuBuilder(this);
  readonly menuDisplay: MenuDisplay = new MenuDisplay(this);
  readonly mapCallbacks: MapCallbacks = new MapCallbacks(this);
  readonly windowCallbacks: WindowCallbacks = new WindowCallbacks(this);
  readonly prompts: PromptCallbacks = new PromptCallbacks(this);
  readonly playerWait: PlayerWait = new PlayerWait(this);
  readonly dispatcher: CallbackDispatcher = new CallbackDispatcher(this);
  readonly router: InputRouter = new InputRouter(this);
  readonly launcher: SessionStartup = new SessionStartup(this);

  /** Settles when the game's `main` has first suspended; fails with the initialisation's error. */
  readonly ready: Promise<void>;

  constructor(eventHandler: RuntimeEventHandler, startupOptions: RuntimeStartupOptions = {}) {
    const version = normalizeRuntimeVersion(startupOptions.runtimeVersion);
    this.host = new GameHost(version, startupOptions, eventHandler);
    this.ready = this.initializeNetHack();
  }

  protected initializeNetHack(): Promise<void> {
    return this.launcher.initializeNetHack();
  }

  /** Overridden where the builds are not served, as in Node.js. */
  loadRuntimeFactory(): Promise<GameModuleFactory> {
    return loadRuntimeFactory(this.host.runtimeVersion);
  }

  get nethackModule(): GameModule | undefined {
    return this.host.nethackModule;
  }

  async start(): Promise<void> {
    await this.ready;
    this.status.emitStartupObjectTileMap();
    sendReconnectSnapshot(this);
    this.requestRuntimeGlobalsSnapshot();
  }

  // --- what a part reports, and who acts on it

  /** The player is about to be asked a question. */
  whenQuestionBegins(): void {
    this.commands.giveWayToQuestion();
  }

  /** The game has its key or click, and goes on after this. */
  whenRequestEnds(): void {
    this.tileRefresh.flushDeferredTileRefreshesNow();
  }

  /** The game has its line of text, and goes on after this. */
  whenTextIsEntered(): void {
    this.tileRefresh.maybeFlushDeferredTileRefreshes();
  }

  /** A saved hero waits for his first command: his game goes on, and is stored again from here. */
  whenHeroIsBack(): void {
    this.host.isResuming = false;
    this.writing.schedule();
  }

  /** The program has broken down and answers no more. */
  whenGameCrashes(error: string): void {
    this.host.isClosed = true;
    const heroName = this.writing.checkpointName;
    this.writing.abandon();
    // Whoever broke down over his file would do so again.
    if (this.host.isResuming) this.host.emit({ type: 'start_failed', error, cause: 'save_damaged' });
    else this.host.emit({ type: 'game_crashed', error, heroName });
  }

  /** Closes the session for good: whatever waits is cancelled, and the game gets no more answers. */
  shutdown(reason = 'session shutdown'): void {
    if (this.host.isClosed) return;
    this.host.isClosed = true;
    console.log(`Shutting down NetHack session: ${reason}`);
    // Waiting callbacks are released last, so that they find nothing left to act on.
    this.input.reset();
    this.cellLook.beginCommand();
    this.textInput.reset();
    this.checkpoints.forgetRawRecoverChoice();
    this.position.setPositionInputActive(false);
    this.commands.giveWayToQuestion();
    this.chosenItem.forget();
    this.windows.forgetWindowText();
    this.gameOver.resetGameOverSequence();
    this.menuSelection.reset();
    this.input.cancelWaitingRequests();
  }

  // --- what the game and the page ask for

  handleUICallback(name: string, args: unknown[]): unknown {
    return this.dispatcher.handleUICallback(name, args);
  }

  sendInput(input: string): void {
    this.router.handleClientInput(input);
  }

  sendInputSequence(inputs: string[]): void {
    this.router.handleClientInputSequence(inputs);
  }

  sendMouseInput(x: number, y: number, button: number): void {
    this.router.handleClientMouseInput(x, y, button);
  }

  /** For the page's numbered inputs, after each. */
  confirmInput(number: number): void {
    this.playerWait.confirmInput(number);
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
