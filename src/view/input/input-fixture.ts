/*
 * Builds a view by hand for tests of the input side: the classes that handle input are the real
 * ones, while the connection, the cameras and the drawing around them are recorders or silent
 * stubs. What reaches the session lands in `sent`, calls to the interface in `published`, log
 * texts in `messages` and sound calls in `sounds`. A test drives `view` and then reads these
 * lists. The constructor makes the plain parts first, attaches the real ones to the same object,
 * and links them to each other last.
 */
import type { ClientOptions } from '../../config/client-options';
import type { RuntimeVersion } from '../../config/runtime-version';
import { PlayerMotion } from '../entities/player-motion';
import { FpsAim } from '../hero/fps-aim';
import { GameOver } from '../hero/game-over';
import { DEFAULT_PLAYER_STATS } from '../hero/player-stats';
import { DeclinedReport } from '../hero/postmortem-reports';
import { RunJournal } from '../hero/run-journal';
import { RunTelemetry } from '../hero/run-telemetry';
import type { UiAdapter } from '../interface/game-ui-state';
import { gameUiStore } from '../interface/game-ui-store';
import { MenuTilePreviews } from '../interface/menu-tile-previews';
import { StepClock } from '../scene/step-clock';
import { type PlayMode, ViewCore } from '../view-core';
import type { WorldView } from '../world-view';
import { ActionNotes } from './commands/action-notes';
import { CommandPrompt } from './commands/command-prompt';
import { CommandRunner } from './commands/command-runner';
import { Errand } from './commands/errand';
import { InputSender } from './commands/input-sender';
import { NumberPadMode } from './commands/number-pad-mode';
import { RepeatAction } from './commands/repeat-action';
import { KeyboardInput } from './devices/keyboard-input';
import { InputState } from './input-state';
import { DirectionQuestion } from './prompts/direction-question';
import { InfoWindow } from './prompts/info-window';
import { InventoryPanel } from './prompts/inventory-panel';
import { PositionInput } from './prompts/position-input';
import { QuestionPrompt } from './prompts/question-prompt';
import { TextRequest } from './prompts/text-request';
import { TypeAhead } from './type-ahead';

interface FixtureOptions {
  runtimeVersion?: RuntimeVersion;
  playMode?: PlayMode;
  /** The game's start options; without "number_pad:0" digits are directions. */
  initOptions?: string[];
  /**
   * Laid over the defaults, so an `fpsMode` given here wins over the one that follows from
   * `playMode`.
   */
  clientOptions?: Partial<ClientOptions>;
}

/** The whole input side of a view whose game only writes down what it is sent. */
export class FixtureInput {
  /** An input as it is, a sequence as a list, and a click as a text such as "click 3,4 0". */
  readonly sent: (string | string[])[] = [];
  /** The calls that publish to the interface, latest last. */
  readonly published: [name: string, value: unknown][] = [];
  /**
   * The texts added to the message log, in order.
   */
  readonly messages: string[] = [];
  /** The operations of the sound player that were called. */
  readonly sounds: string[] = [];
  readonly view: WorldView;

  /**
   * A given `initOptions` replaces the default list instead of adding to it, so an empty list
   * turns digits into directions.
   */
  constructor({ initOptions = ['number_pad:0'], playMode = 'normal', ...options }: FixtureOptions = {}) {
    // Answers to any name with a function that notes the call, so new operations of the adapter
    // need no change here. Only the first argument is kept.
    const uiAdapter = new Proxy({} as UiAdapter, {
      get: (_target, name) => (value: unknown) => this.published.push([String(name), value]),
    });
    const { runtimeVersion } = options;
    const characterCreationConfig = { mode: 'create', playMode, runtimeVersion, initOptions } as const;
    const clientOptions = { fpsMode: playMode === 'fps', ...options.clientOptions };
    const core = new ViewCore({ uiAdapter, characterCreationConfig, clientOptions });
    // Away from the origin, so that x and y can't be mixed up unnoticed: a step to the right leads
    // to 11,5.
    core.playerPos = { x: 10, y: 5 };
    const nothing = () => {};
    // Any property read from it is a function that does nothing and returns undefined. It suits
    // parts that are merely called, not those whose values matter.
    const mute = new Proxy({}, { get: () => nothing });
    const parts = {
      core,
      connection: {
        session: {
          awaitsCommandSinceMs: 0,
          sendInput: (input: string) => this.sent.push(input),
          sendInputSequence: (inputs: string[]) => this.sent.push(inputs),
          sendMouseInput: (x: number, y: number, button: number) =>
            this.sent.push(`click ${x},${y} ${button}`),
        },
      },
      playerStatus: { playerStats: DEFAULT_PLAYER_STATS },
      publisher: { runtimeConnectionState: 'running' },
      messageLog: { addGameMessage: (text: string) => this.messages.push(text) },
      cameras: {
        cameraYaw: Math.PI,
        cameraPitch: 0,
        recenterCameraOnPlayerIfNeeded: nothing,
        getWayToHero: () => null,
        // A method rather than an arrow function, so that `this` is the cameras object and a test
        // that sets `cameraYaw` turns the aim with it.
        getActiveFpsAimYaw(): number {
          return this.cameraYaw;
        },
      },
      tileUpdateQueue: mute,
      cellRequests: mute,
      tileContextMenu: mute,
      messageSoundHooks: new Proxy({}, { get: (_target, name) => () => this.sounds.push(String(name)) }),
      stepClock: new StepClock(),
      tileRenderer: { tileMap: new Map() },
      tilesetLoader: { loadedTileset: null },
      entityBillboards: { monsterBillboards: new Map() },
      monsterTracker: { runtimeMonsterIdByTileKey: new Map() },
      cursorMarker: mute,
      directionPromptOverlay: mute,
    };
    // The cast silences the type check and lifts `readonly` so that parts can be attached. A part
    // of WorldView that is neither listed above nor attached below is undefined, and this shows
    // only when something uses it.
    const view = parts as unknown as { -readonly [Part in keyof WorldView]: WorldView[Part] };
    // Each class is handed the same view while it is still being filled. One whose constructor
    // reads another part needs that part attached above it, so take care when reordering or adding
    // lines.
    view.playerMotion = new PlayerMotion(view);
    view.inputState = new InputState();
    view.typeAhead = new TypeAhead(view);
    view.numberPad = new NumberPadMode(view);
    view.declinedReport = new DeclinedReport(view);
    view.runTelemetry = new RunTelemetry(view);
    view.runJournal = new RunJournal(view);
    view.sender = new InputSender(view);
    view.fpsAim = new FpsAim(view);
    view.infoWindow = new InfoWindow(view);
    view.textRequest = new TextRequest(view);
    view.positionInput = new PositionInput(view);
    view.menuTilePreviews = new MenuTilePreviews(view);
    view.question = new QuestionPrompt(view);
    view.directionQuestion = new DirectionQuestion(view);
    view.repeatAction = new RepeatAction(view);
    view.inventory = new InventoryPanel(view);
    view.commands = new CommandRunner(view);
    view.errand = new Errand(view);
    view.commandPrompt = new CommandPrompt(view);
    view.gameOver = new GameOver(view);
    view.actionNotes = new ActionNotes(view);
    view.keyboard = new KeyboardInput(view);
    // The sender is made before these two, so they can be given to it only now.
    view.sender.listeners = [view.actionNotes, view.errand];
    // Looks up `gameOver` when it is called, not when it is set.
    view.inputState.onClosed = () => view.gameOver.flushDeferredGameOverUiReveal();
    view.numberPad.readStartupNumberPadMode();
    this.view = view;
    // The store belongs to its module and outlives a fixture, so what an earlier test left open is
    // closed here.
    gameUiStore.setState({ loadingVisible: false, uiBlockingVisible: false, interfaceDialog: null });
  }

  /** What the game was sent since the last call. */
  takeSent(): (string | string[])[] {
    // Empties the list in place. After the input "h" and the sequence "a", "b" it returns ["h",
    // ["a", "b"]], and a second call returns [].
    return this.sent.splice(0);
  }

  /**
   * The value of the latest call by that name. Undefined can mean that there was no such call, or
   * that it was made without a value; `published` tells the two apart.
   */
  getPublished(name: keyof UiAdapter): unknown {
    return this.published.findLast(([each]) => each === name)?.[1];
  }
}
