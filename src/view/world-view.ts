/*
 * Builds the view of one game and hands the interface's requests to the parts that answer them.
 * The parts are fields, many of them given the view itself, through which they reach one another.
 * The constructor then makes the core, sets up scene and interface, starts the connection and
 * applies the settings. Afterwards the game's events go to `handleRuntimeEvent`, and the interface
 * calls the methods below: commands pass through `runInTurn`, answers to an open question go
 * straight to its part. The import below is there for its effects alone and runs before the other
 * modules load their code.
 */
import './scene/display-color';

import type { ClientOptions } from '../config/client-options';
import { AudioEngine } from '../foreign/sound-engine/audio-engine';
import type { RuntimeGlobalsSnapshot } from '../runtime/protocol';
import { setAppLoggingEnabled } from './app-logging';
import { RuntimeConnection } from './connection/runtime-connection';
import { CellHighlight } from './entities/cell-highlight';
import { BillboardShatter } from './entities/effects/billboard-shatter';
import { BloodGround } from './entities/effects/blood-ground';
import { BloodMist } from './entities/effects/blood-mist';
import { CombatLedger } from './entities/effects/combat-ledger';
import { DamageEffects } from './entities/effects/damage-effects';
import { DamageNumbers } from './entities/effects/damage-numbers';
import { EntityBillboards } from './entities/entity-billboards';
import { MonsterTracker } from './entities/monster-tracker';
import { MoveTransitions } from './entities/move-transitions';
import { PlayerMotion } from './entities/player-motion';
import { ArrivalLook } from './hero/arrival-look';
import { DamageRumble } from './hero/damage-rumble';
import { FpsAim } from './hero/fps-aim';
import { GameOver } from './hero/game-over';
import { HeldWeaponEditor } from './hero/held-weapon/editor/held-weapon-editor';
import { HeldWeapon } from './hero/held-weapon/held-weapon';
import { HeldWeaponAnimations } from './hero/held-weapon/held-weapon-animations';
import { PlayerStatus, type StatusDebugRecord } from './hero/player-status';
import { DeclinedReport } from './hero/postmortem-reports';
import { RunJournal } from './hero/run-journal';
import { RunTelemetry } from './hero/run-telemetry';
import { CellPicker } from './input/cell-picker';
import { ActionNotes } from './input/commands/action-notes';
import { CommandPrompt } from './input/commands/command-prompt';
import { CommandRunner, type CommandRunOptions } from './input/commands/command-runner';
import { Errand } from './input/commands/errand';
import { InputSender } from './input/commands/input-sender';
import { NumberPadMode } from './input/commands/number-pad-mode';
import { RepeatAction } from './input/commands/repeat-action';
import { TileLook } from './input/commands/tile-look';
import { FirstPersonMouse } from './input/devices/first-person-mouse';
import { KeyboardInput } from './input/devices/keyboard-input';
import { MouseInput } from './input/devices/mouse-input';
import { PointerLock } from './input/devices/pointer-lock';
import { SecondPress } from './input/devices/second-press';
import { TouchInput } from './input/devices/touch-input';
import { ControllerInput } from './input/gamepad/controller-input';
import { InputState } from './input/input-state';
import { cancelActivePrompt, runInTurn } from './input/prompts/closing';
import { CursorMarker } from './input/prompts/cursor-marker';
import { DirectionPromptOverlay } from './input/prompts/direction-prompt-overlay';
import { DirectionQuestion } from './input/prompts/direction-question';
import { InfoWindow } from './input/prompts/info-window';
import { InventoryPanel } from './input/prompts/inventory-panel';
import { PositionInput } from './input/prompts/position-input';
import { QuestionPrompt } from './input/prompts/question-prompt';
import { TextRequest } from './input/prompts/text-request';
import { TileContextMenu } from './input/prompts/tile-context-menu';
import { TypeAhead } from './input/type-ahead';
import type { QuestionActionButton } from './interface/game-ui-state';
import { InterfacePublisher } from './interface/interface-publisher';
import { MenuTilePreviews } from './interface/menu-tile-previews';
import { MessageLog } from './interface/message-log';
import { CellMeshes } from './map/cell-meshes';
import { CellRequests } from './map/cell-requests';
import { DarkCorridorWalls } from './map/dark-corridor-walls';
import { EffectTilePulse } from './map/effect-tile-pulse';
import { FloorOcclusion } from './map/floor-occlusion';
import { LevelMemory } from './map/level-memory';
import { Mist } from './map/mist';
import { TerminalDisplay } from './map/terminal-display';
import { TerrainMemory } from './map/terrain-memory';
import { TileRenderer } from './map/tile-renderer';
import { TileUpdateQueue } from './map/tile-update-queue';
import { TilesetLoader } from './map/tileset-loader';
import { Minimap } from './minimap/minimap';
import { applyClientOptions } from './option-changes';
import { handleRuntimeEvent } from './runtime-event-dispatcher';
import { CameraControl } from './scene/camera-control';
import { FrameClock } from './scene/frame-clock';
import { FrameRateOverlay } from './scene/frame-rate-overlay';
import { RenderPipeline } from './scene/render-pipeline';
import { SceneStage } from './scene/scene-stage';
import { StepClock } from './scene/step-clock';
import { TerminalCamera } from './scene/terminal-camera';
import { ViewCameras } from './scene/view-cameras';
import { ViewLighting } from './scene/view-lighting';
import { VignettePatch } from './scene/vignette-patch';
import { setUpInterface, setUpScene } from './scene-setup';
import { GameplaySoundPlayer } from './sound/gameplay-sound-player';
import { disposeWorldView } from './teardown';
import { type MapCell, ViewCore, type WorldViewOptions } from './view-core';

/** The 3D view of one game: it names its parts, each after those that it uses, and what the interface may ask for. */
export class WorldView {
  /**
   * Set in the constructor's body, which runs after all the field initialisers. No part may
   * therefore read `view.core` while it is being constructed; it is still undefined then.
   */
  readonly core: ViewCore;
  readonly inputState: InputState = new InputState();

  // The scene, and who draws it.
  readonly stage: SceneStage = new SceneStage(this);
  readonly vignette: VignettePatch = new VignettePatch();
  readonly terminalCamera: TerminalCamera = new TerminalCamera(this);
  /**
   * Given no view, so it works only with what its callers hand it, as do `vignette`,
   * `frameRateOverlay` and `combatLedger`.
   */
  readonly stepClock: StepClock = new StepClock();
  readonly cameras: ViewCameras = new ViewCameras(this);
  readonly pipeline: RenderPipeline = new RenderPipeline(this);
  readonly lighting: ViewLighting = new ViewLighting(this);
  readonly frameRateOverlay: FrameRateOverlay = new FrameRateOverlay();
  readonly frameClock: FrameClock = new FrameClock(this);
  readonly cameraControl: CameraControl = new CameraControl(this);

  // The game, and what it tells of the hero.
  readonly messageSoundHooks: GameplaySoundPlayer = new GameplaySoundPlayer({
    // A function and not a value, for two reasons: `core` doesn't exist yet at this point, and
    // `clientOptions` is replaced as a whole when settings change, so a value read once would grow
    // old.
    isSoundEnabled: () => this.core.clientOptions.soundEnabled,
  });
  /**
   * A second sound part beside `messageSoundHooks`. The teardown disposes both, each with its own
   * call.
   */
  readonly audioEngine: AudioEngine = new AudioEngine(this);
  readonly publisher: InterfacePublisher = new InterfacePublisher(this);
  readonly messageLog: MessageLog = new MessageLog(this);
  /**
   * Constructing it doesn't start the game; that happens with `connectToRuntime` in the
   * constructor below, when the scene and the interface are set up.
   */
  readonly connection: RuntimeConnection = new RuntimeConnection(this);
  readonly playerStatus: PlayerStatus = new PlayerStatus(this);
  readonly runJournal: RunJournal = new RunJournal(this);

  // The map.
  readonly terrainMemory: TerrainMemory = new TerrainMemory(this);
  readonly cellRequests: CellRequests = new CellRequests(this);
  readonly cellMeshes: CellMeshes = new CellMeshes(this);
  readonly mist: Mist = new Mist(this);
  readonly floorOcclusion: FloorOcclusion = new FloorOcclusion(this);
  readonly tilesetLoader: TilesetLoader = new TilesetLoader(this);
  readonly menuTilePreviews: MenuTilePreviews = new MenuTilePreviews(this);
  readonly terminalDisplay: TerminalDisplay = new TerminalDisplay(this);
  readonly entityBillboards: EntityBillboards = new EntityBillboards(this);
  readonly effectTilePulse: EffectTilePulse = new EffectTilePulse(this);
  readonly darkCorridorWalls: DarkCorridorWalls = new DarkCorridorWalls(this);
  readonly minimap: Minimap = new Minimap(this);
  readonly tileRenderer: TileRenderer = new TileRenderer(this);
  readonly tileUpdateQueue: TileUpdateQueue = new TileUpdateQueue(this);
  readonly cellHighlight: CellHighlight = new CellHighlight(this);
  readonly moveTransitions: MoveTransitions = new MoveTransitions(this);
  readonly monsterTracker: MonsterTracker = new MonsterTracker(this);

  // Fights: only `damageEffects` knows all that is seen of a blow.
  readonly bloodGround: BloodGround = new BloodGround(this);
  readonly levelMemory: LevelMemory = new LevelMemory(this);
  readonly bloodMist: BloodMist = new BloodMist(this);
  readonly billboardShatter: BillboardShatter = new BillboardShatter(this);
  readonly damageNumbers: DamageNumbers = new DamageNumbers(this);
  readonly damageRumble: DamageRumble = new DamageRumble(this);
  readonly damageEffects: DamageEffects = new DamageEffects(this);
  readonly combatLedger: CombatLedger = new CombatLedger();

  // What the game is asked and answered.
  readonly typeAhead: TypeAhead = new TypeAhead(this);
  readonly numberPad: NumberPadMode = new NumberPadMode(this);
  readonly declinedReport: DeclinedReport = new DeclinedReport(this);
  /**
   * Raw input from the interface reaches it directly through `sendInput`.
   */
  readonly sender: InputSender = new InputSender(this);
  readonly fpsAim: FpsAim = new FpsAim(this);
  readonly arrivalLook: ArrivalLook = new ArrivalLook(this);
  readonly tileLook: TileLook = new TileLook(this);
  readonly infoWindow: InfoWindow = new InfoWindow(this);
  readonly textRequest: TextRequest = new TextRequest(this);
  readonly cursorMarker: CursorMarker = new CursorMarker(this);
  readonly positionInput: PositionInput = new PositionInput(this);
  readonly question: QuestionPrompt = new QuestionPrompt(this);
  readonly directionPromptOverlay: DirectionPromptOverlay = new DirectionPromptOverlay(this);
  readonly directionQuestion: DirectionQuestion = new DirectionQuestion(this);
  readonly repeatAction: RepeatAction = new RepeatAction(this);
  readonly inventory: InventoryPanel = new InventoryPanel(this);
  readonly commands: CommandRunner = new CommandRunner(this);
  readonly commandPrompt: CommandPrompt = new CommandPrompt(this);
  readonly cellPicker: CellPicker = new CellPicker(this);
  readonly tileContextMenu: TileContextMenu = new TileContextMenu(this);
  /**
   * Wraps quick actions and extended commands, and gets the same options as the command inside it.
   * Contextual actions, repeats and saving don't pass through it.
   */
  readonly errand: Errand = new Errand(this);

  // What the hero does, and what is written down of it.
  readonly heldWeaponAnimations: HeldWeaponAnimations = new HeldWeaponAnimations(this);
  readonly heldWeapon: HeldWeapon = new HeldWeapon(this);
  readonly heldWeaponEditor: HeldWeaponEditor = new HeldWeaponEditor(this);
  readonly playerMotion: PlayerMotion = new PlayerMotion(this);
  readonly actionNotes: ActionNotes = new ActionNotes(this);
  readonly runTelemetry: RunTelemetry = new RunTelemetry(this);
  readonly gameOver: GameOver = new GameOver(this);

  // The devices.
  readonly keyboard: KeyboardInput = new KeyboardInput(this);
  readonly mouse: MouseInput = new MouseInput(this);
  readonly pointerLock: PointerLock = new PointerLock(this);
  readonly secondPress: SecondPress = new SecondPress(this);
  readonly firstPersonMouse: FirstPersonMouse = new FirstPersonMouse(this);
  /**
   * The teardown disposes this one by name, before the dialogs close. Keyboard and mouse have no
   * call of their own there; page listeners go with the signal of `domEventAbortController`.
   */
  readonly controller: ControllerInput = new ControllerInput(this);
  readonly touch: TouchInput = new TouchInput(this);

  /** Throws when the browser offers no GPU renderer; then nothing is left running. */
  constructor(options: WorldViewOptions) {
    // Comes first because the steps below work through the view, and the last of them reads the
    // settings from here.
    this.core = new ViewCore(options);
    // Tests the type and not the truth of the value, since false is a wish too: it switches
    // logging off.
    if (typeof options.loggingEnabled === 'boolean') setAppLoggingEnabled(options.loggingEnabled);
    // Both setups come before the connection, so if one of them throws, no game has been started
    // that would have to be ended.
    setUpScene(this);
    setUpInterface(this);
    // Not awaited, as a constructor can't wait. The caller gets the view while the game is still
    // starting, and learns from the interface's connection state when it runs.
    void this.connection.connectToRuntime((event) => handleRuntimeEvent(this, event));
    // The first settings take the same way as later changes, so a new setting needs handling in
    // `applyClientOptions` only once. These have already been completed by `ViewCore`.
    applyClientOptions(this, this.core.clientOptions);
  }

  dispose(): void {
    // May be called more than once; the later calls find `core.disposed` set and do nothing. No
    // loop goes through the fields, so a new part that must be ended needs its own line in
    // `disposeWorldView`, at the right place in the order.
    disposeWorldView(this);
  }

  /**
   * Takes a complete set of options, unlike the constructor, which also accepts a part of them.
   */
  setClientOptions(options: ClientOptions): void {
    applyClientOptions(this, options);
  }

  /**
   * Goes to the sender at once, without `runInTurn`, which the commands below use.
   */
  sendInput(input: string): void {
    this.sender.sendInput(input);
  }

  runQuickAction(id: string, options: CommandRunOptions = {}): void {
    // Two wrappers around one command: `runInTurn` on the outside, the errand within. Both take
    // functions, so the command itself isn't called until the inner one is. The options go to the
    // errand and to the command alike.
    runInTurn(this, () => this.errand.run(options, () => this.commands.runQuickAction(id, options)));
  }

  /** Whatever the game asks just now: it would take the command for an answer. */
  saveGame(isConfirmed: boolean): void {
    // Stands outside the function given to `runInTurn`, so the open prompt is cancelled before the
    // saving is even handed over.
    cancelActivePrompt(this);
    runInTurn(this, () => this.commands.saveGame(isConfirmed));
  }

  runExtendedCommand(name: string, options: CommandRunOptions = {}): void {
    runInTurn(this, () => this.errand.run(options, () => this.commands.runExtendedCommand(name, options)));
  }

  runContextualAction(id: string, tile: MapCell): void {
    // Carries its own cell, so the command needn't depend on where the cursor is by the time it
    // runs.
    runInTurn(this, () => this.commands.runContextualAction(id, tile));
  }

  dismissFpsCrosshairContextMenu(): void {
    this.tileContextMenu.dismissFpsCrosshairContextMenu();
  }

  repeatLastAction(): void {
    runInTurn(this, () => this.commands.repeatLastAction());
  }

  chooseQuestionChoice(choice: string): void {
    // Like the other answers below, it skips `runInTurn`: it belongs to the question that is open
    // now, and is no new command.
    this.question.chooseQuestionChoice(choice);
  }

  submitDirectionAnswer(answer: string): void {
    this.directionQuestion.submitDirectionAnswer(answer);
  }

  cancelActivePrompt(): void {
    // Calls the imported function, not this method: a bare name never means a class member, so
    // there is no recursion. Writing `this.` in front would make it call itself without end.
    cancelActivePrompt(this);
  }

  togglePickupChoice(choice: string): void {
    this.question.togglePickupChoice(choice);
  }

  toggleAllPickupChoices(): void {
    this.question.toggleAllPickupChoices();
  }

  confirmPickupChoices(): void {
    this.question.confirmPickupChoices();
  }

  goToNextQuestionMenuPage(): void {
    this.question.goToNextQuestionMenuPage();
  }

  goToPreviousQuestionMenuPage(): void {
    this.question.goToPreviousQuestionMenuPage();
  }

  setQuestionSelectionCount(count: number | null): void {
    // Null is passed on as it is, so it stays distinct from a count of 0.
    this.question.setQuestionSelectionCount(count);
  }

  stepQuestionSelectionCount(step: number): void {
    this.question.stepQuestionSelectionCount(step);
  }

  syncQuestionSelectionFocus(choice: string): void {
    this.question.syncQuestionSelectionFocus(choice);
  }

  syncQuestionActionFocus(button: QuestionActionButton): void {
    this.question.syncQuestionActionFocus(button);
  }

  resolveLegacyQuestionChoicePreviewTileIndex(choice: string): number | null {
    // Callers should compare with null and not test for truth, since 0 is a number like the
    // others.
    return this.question.resolveLegacyQuestionChoicePreviewTileIndex(choice);
  }

  closeInfoMenuDialog(): void {
    // The teardown closes the window with this same method, so whatever is added to it also runs
    // while a view is being disposed.
    this.infoWindow.hideInfoMenuDialog();
  }

  toggleInfoMenuDialog(): void {
    this.infoWindow.toggleInfoMenuDialog();
  }

  /** The hero has just died, and what the game tells of it waits until the player has seen that. */
  isEndHeldBack(): boolean {
    // Asked afresh at each call and never stored here. `revealEnd` lets go of what is held back,
    // and the teardown clears that state too.
    return this.gameOver.isGameOverUiRevealBlocked();
  }

  revealEnd(): void {
    this.gameOver.releaseDeferredGameOverUiReveal();
  }

  isGameBusy(): boolean {
    return this.inputState.isGameBusy();
  }

  /** A command, or the number before one. */
  isTyping(): boolean {
    // Either is enough. This is narrower than `isGameBusy`, which leaves the whole decision to
    // `inputState`.
    return this.inputState.metaCommandModeActive || this.inputState.isTypingCount;
  }

  /** After the player has made room for the game's files. */
  retryFileWrite(): void {
    // Does nothing while the connection has no session, so it can be called at any time.
    this.connection.session?.retryFileWrite();
  }

  submitTextInput(text: string): void {
    this.textRequest.submitTextInput(text);
  }

  toggleInventoryDialog(): void {
    // Opening and closing by the toggle take their turn among the commands, while
    // `closeInventoryDialog` below acts at once.
    runInTurn(this, () => this.inventory.toggleInventoryDialogState());
  }

  closeInventoryDialog(): void {
    // Also used by the teardown, which can't wait for a turn.
    this.inventory.hideInventoryDialog();
  }

  runInventoryItemAction(actionId: string, itemLetter: string): void {
    // The three item methods take their turn like commands but go to the inventory part, without
    // an errand. Each names its item by letter, so it doesn't rely on what is selected in the
    // dialog.
    runInTurn(this, () => this.inventory.runInventoryItemAction(actionId, itemLetter));
  }

  runInventoryItemExtendedCommand(name: string, itemLetter: string): void {
    runInTurn(this, () => this.inventory.runInventoryItemExtendedCommand(name, itemLetter));
  }

  runInventoryItemDropCount(itemLetter: string, count: number): void {
    runInTurn(this, () => this.inventory.runInventoryItemDropCount(itemLetter, count));
  }

  // --- for the browser's console

  requestTileUpdate(x: number, y: number): void {
    // These requests skip `runInTurn` and go straight to `cellRequests`.
    this.cellRequests.requestTileUpdate(x, y);
  }

  requestAreaUpdate(centerX: number, centerY: number, radius?: number): void {
    // A radius left out is passed on as undefined, so `cellRequests` decides what that means and
    // no default has to be kept in step here. The same goes for the area around the player.
    this.cellRequests.requestAreaUpdate(centerX, centerY, radius);
  }

  requestPlayerAreaUpdate(radius?: number): void {
    this.cellRequests.requestPlayerAreaUpdate(radius);
  }

  requestRuntimeGlobalsSnapshot(): void {
    // Returns nothing itself. The snapshot has to be fetched afterwards with
    // `getLatestRuntimeGlobalsSnapshot`, which gives null as long as the connection holds none.
    this.connection.requestRuntimeGlobalsSnapshot();
  }

  getLatestRuntimeGlobalsSnapshot(): RuntimeGlobalsSnapshot | null {
    return this.connection.latestRuntimeGlobalsSnapshot;
  }

  get statusDebugHistory(): readonly StatusDebugRecord[] {
    // Typed as read-only, so callers can look through the records but not add or remove any.
    return this.playerStatus.statusDebugHistory;
  }
}
