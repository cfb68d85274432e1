import { getSafeCallbackDefaultReturn } from './game/game-memory';
import type { CallbackModes } from './game/pointer-contracts';
import { truncatedOrNull } from './game/runtime-numbers';
import type { LocalNetHackSession } from './local-nethack-session';
import { isLootLikeRuntimeMapTile, isMonsterLikeRuntimeMapTile } from './map/glyph-kinds';
import { normalizeRuntimeTrackedEntityId } from './map/map-cells';
import { normalizeCharacterNameValue } from './startup/runtime-options';
import { shouldLogWindowTextInsteadOfDialog } from './texts/display-files';
import {
  getWindowTextDialogTitle,
  isMapWindow,
  isMessageWindow,
  shouldCaptureWindowTextForDialog,
  shouldSuppressRedundantStatusWindowText,
} from './texts/window-ids';
import { cleanGameText, withoutNul } from './texts/window-text';

const CALLBACK_HISTORY_LIMIT = 80;
const NAME_MAX_LENGTH = 30;
const DEFAULT_PLAYER_NAME = 'Web_user';

export interface UICallbackRecord {
  name: string;
  /** What a raw print said, else empty. */
  text: string;
  isPlayerMovement: boolean;
}

type CallbackHandler = (args: readonly unknown[]) => unknown;

interface AppliedStepDelay {
  turn: number | null;
  x: number;
  y: number;
  atMs: number;
  movementSerial: number;
}

/** Callbacks that need no answer and tell the page nothing. */
const SILENT_CALLBACKS = new Set([
  ...['shim_get_nh_event', 'shim_update_positionbar', 'shim_change_color', 'shim_change_background'],
  ...['set_shim_font_name', 'shim_preference_update'],
  ...[
    'shim_status_init',
    'shim_status_enablefield',
    'shim_player_selection',
    'shim_wait_synch',
    'shim_nhbell',
  ],
  ...['shim_mark_synch', 'shim_suspend_nhwindows', 'shim_resume_nhwindows', 'shim_start_screen'],
  'shim_end_screen',
]);

/** Answers everything that the game asks of its window port. */
export class CallbackDispatcher {
  uiCallbackCount = 0;
  /** The last 80 callbacks, oldest first. */
  readonly recentUICallbackHistory: UICallbackRecord[] = [];
  /** The hero's cell as the game last reported it. */
  playerPosition = { x: 0, y: 0 };
  /** Counts the reports of a new cell. */
  playerPositionMovementSerial = 0;
  private lastAppliedDelay: AppliedStepDelay | null = null;
  private nameInitDebugCounter = 0;
  private nameRequestDebugCounter = 0;
  private readonly handlers: Record<string, CallbackHandler>;

  constructor(private readonly session: LocalNetHackSession) {
    this.handlers = this.createHandlers();
  }

  /** The answer, or a promise of it when the player has to give it. */
  handleUICallback(name: string, args: readonly unknown[]): unknown {
    const { session } = this;
    if (session.isClosed) return 0;
    this.uiCallbackCount += 1;
    session.startup.clearStartupNoCallbackTimer();
    if (name !== 'shim_print_glyph') console.log('UI Callback: ', name, args);
    this.recordCallback(name, args);
    if (!session.memory.validateCallbackPointerContract(name, args))
      return getSafeCallbackDefaultReturn(name);
    const isRawPrint = name === 'shim_raw_print' || name === 'shim_raw_print_bold';
    // Only empty lines in a row end a game.
    if (!isRawPrint && session.gameOver.gameOverSequenceActive) session.gameOver.resetEmptyRawPrintCount();
    if (SILENT_CALLBACKS.has(name)) return 0;
    const handler = Object.hasOwn(this.handlers, name) ? this.handlers[name] : null;
    if (handler) return handler(args);
    console.log('Unknown callback: ', name, args);
    return 0;
  }

  private createHandlers(): Record<string, CallbackHandler> {
    const { session } = this;
    return {
      shim_nhgetch: () => session.prompts.handleNhgetch(),
      shim_yn_function: ([question, choices, answer]) => {
        return session.prompts.handleYnFunction(question, choices, answer);
      },
      shim_nh_poskey: ([x, y, modifier]) => session.prompts.handleNhPoskey(x, y, modifier),
      shim_getlin: ([prompt, buffer]) => session.prompts.handleGetlin(prompt, buffer),
      shim_get_ext_cmd: () => session.commands.handleGetExtCmd(),
      shim_start_menu: ([window]) => session.menus.handleStartMenu(window),
      shim_add_menu: (args) => session.menus.handleAddMenu(args),
      shim_end_menu: ([window, prompt]) => session.menus.handleEndMenu(window, prompt),
      shim_select_menu: ([window, how, list]) => session.menuSelection.handleSelectMenu(window, how, list),
      shim_display_file: ([name, mustExist]) => session.displayFiles.handleShimDisplayFile(name, mustExist),
      shim_outrip: (args) => session.gameOver.showOutrip([...args]),
      shim_status_update: (args) => session.status.handleStatusUpdate(args),
      shim_getmsghistory: () => session.windows.handleGetMessageHistory(),
      shim_putmsghistory: ([message]) => session.windows.handlePutMessageHistory(message),
      shim_message_menu: ([, , message]) => session.windows.handleMessageMenu(message),
      shim_doprev_message: () => session.displayFiles.handleDoprevMessage(),

      shim_init_nhwindows: () => this.initWindows(),
      shim_askname: () => this.askName(),
      shim_player_selection_cb: () => true,
      shim_get_color_string: () => '',

      shim_create_nhwindow: ([type]) => this.createWindow(type),
      shim_clear_nhwindow: ([window]) => this.clearWindow(window),
      shim_destroy_nhwindow: ([window]) => this.destroyWindow(window),
      shim_display_nhwindow: ([window, blocking]) => this.displayWindow(window, blocking),
      shim_putstr: ([window, attr, text]) => this.putString(window, attr, text),
      shim_raw_print: ([text]) => this.printRaw(text),
      shim_raw_print_bold: ([text]) => this.printRawBold(text),
      shim_exit_nhwindows: ([text]) => this.exitWindows(text),

      shim_print_glyph: (args) => this.printGlyph(args),
      shim_cliparound: ([x, y]) => this.clipAround(Number(x), Number(y)),
      shim_curs: ([window, x, y]) => this.moveCursor(Number(window), Number(x), Number(y)),
      shim_delay_output: () => this.delayOutput(),
      shim_number_pad: ([mode]) => this.setNumberPad(mode),
      shim_update_inventory: () => this.updateInventory(),
      shim_monster_attack: (args) => this.reportAttack(args),
      shim_monster_killed: (args) => this.reportKill(args),
    };
  }

  private recordCallback(name: string, args: readonly unknown[]): void {
    const isRawPrint = name === 'shim_raw_print' || name === 'shim_raw_print_bold';
    const isPlayerMovement = name === 'shim_cliparound' && !this.isPositionPrompt();
    this.recentUICallbackHistory.push({
      name,
      text: isRawPrint ? cleanGameText(args[0]) : '',
      isPlayerMovement,
    });
    if (this.recentUICallbackHistory.length > CALLBACK_HISTORY_LIMIT) this.recentUICallbackHistory.shift();
  }

  /** The game moves its cursor now, not the hero. */
  private isPositionPrompt(): boolean {
    const { position } = this.session;
    return position.positionInputActive || position.isFarLookPositionRequest();
  }

  // --- the player's name

  private initWindows(): number {
    this.nameInitDebugCounter += 1;
    this.session.emit({
      type: 'name_request',
      text: 'What is your name, adventurer?',
      maxLength: NAME_MAX_LENGTH,
      source: 'init_nhwindows',
      callId: this.nameInitDebugCounter,
    });
    return 1;
  }

  /** The player has given the name before the game began, so nobody is asked. */
  private askName(): string {
    const { session } = this;
    this.nameRequestDebugCounter += 1;
    session.emit({
      type: 'name_request',
      text: 'What is your name?',
      maxLength: NAME_MAX_LENGTH,
      source: 'askname',
      callId: this.nameRequestDebugCounter,
      pendingTextResponses: session.textInput.pendingTextResponses.length,
    });
    const reply = normalizeCharacterNameValue(session.textInput.pendingTextResponses.shift());
    const configured = normalizeCharacterNameValue(session.startupOptions.characterCreation?.name);
    const name = reply || configured || DEFAULT_PLAYER_NAME;
    if (!session.startup.setRuntimePlayerName(name)) console.log(`Player name "${name}" was not written`);
    return name;
  }

  // --- windows and their text

  private createWindow(type: unknown): unknown {
    this.session.windows.resetWindowTextBuffer(type);
    return type;
  }

  private clearWindow(window: unknown): number {
    this.session.windows.resetWindowTextBuffer(window);
    if (isMapWindow(window)) this.session.emit({ type: 'clear_scene' });
    return 0;
  }

  private destroyWindow(window: unknown): number {
    this.session.windows.resetWindowTextBuffer(window);
    return 0;
  }

  private putString(window: unknown, attr: unknown, value: unknown): number {
    const { session } = this;
    if (shouldSuppressRedundantStatusWindowText(session.runtimeVersion, window)) return 0;
    const text = String(value ?? '');
    if (shouldCaptureWindowTextForDialog(window)) {
      session.windows.appendWindowTextBuffer(window, text);
      return 0;
    }
    if (isMessageWindow(window)) session.windows.rememberPromptContextMessage(text, 'message_window');
    session.windows.storeGameMessage(text, Number(window), Number(attr));
    session.emit({ type: 'text', text, window: Number(window), attr: Number(attr) });
    return 0;
  }

  private displayWindow(window: unknown, blocking: unknown): unknown {
    const { session } = this;
    const held = session.windows.consumeWindowTextBuffer(window);
    const lines = held.map(withoutNul);
    if (!shouldCaptureWindowTextForDialog(window) || lines.every((line) => line.trim() === '')) return 0;
    session.gameOver.captureGameOverSummaryFromLines(lines, 'display_nhwindow');
    if (shouldLogWindowTextInsteadOfDialog(lines)) {
      console.log(`Routing window ${window} text to message log (${lines.length} lines)`);
      session.displayFiles.emitWindowTextLinesToLog(lines, Number(window));
      return 0;
    }
    if (!session.eventHandler) return 0;
    const title = getWindowTextDialogTitle(window);
    session.emit({
      type: 'info_menu',
      title,
      lines,
      window: Number(window),
      blocking,
      source: 'display_nhwindow',
    });
    return blocking ? session.input.waitForQuestionInput() : 0;
  }

  private printRaw(value: unknown): number {
    const { session } = this;
    const { gameOver } = session;
    const text = cleanGameText(value);
    if (text === '') {
      if (gameOver.gameOverSequenceActive) gameOver.countEmptyRawPrint();
      return 0;
    }
    gameOver.captureGameOverSummaryFromLines([text], 'raw_print');
    if (gameOver.gameOverSequenceActive) gameOver.resetEmptyRawPrintCount();
    session.windows.rememberPromptContextMessage(text, 'raw_print');
    session.position.armPendingTravelPositionInput(text);
    session.playerTile.armPendingPostActionPlayerTileRefreshForAutopickupRawPrint(text);
    session.checkpoints.answerRawRecoverPrompt(text);
    // These lines belong to a look that the host carries through by itself.
    const isHidden =
      session.runtimeVersion === 'slashem' && session.input.isContextualLookInfoAutoFlowActive();
    if (!isHidden) session.emit({ type: 'raw_print', text });
    return 0;
  }

  private printRawBold(value: unknown): number {
    const text = cleanGameText(value);
    if (text === '') return 0;
    this.session.gameOver.captureGameOverSummaryFromLines([text], 'raw_print_bold');
    this.session.windows.rememberPromptContextMessage(text, 'raw_print_bold');
    this.session.emit({ type: 'raw_print', text, bold: true });
    return 0;
  }

  private exitWindows(value: unknown): number {
    const text = cleanGameText(value);
    if (text !== '') {
      this.session.windows.rememberPromptContextMessage(text, 'exit_nhwindows');
      this.session.emit({ type: 'raw_print', text });
    }
    if (text.toLowerCase() === 'be seeing you...') this.session.emitRuntimeTerminated(text, 0);
    return 0;
  }

  // --- the map

  private printGlyph(args: readonly unknown[]): number {
    const { session } = this;
    const [window, x, y, shown] = args;
    if (!isMapWindow(window)) return 0;
    const mode = session.memory.getRuntimePointerContract().callbackModes.shim_print_glyph;
    const cell = this.readPrintedGlyph(mode, shown);
    if (!cell) {
      console.log('[pointer decode failed]', { x, y, pointer: shown });
      return 0;
    }
    session.mapCells.storePrintedMapCell({
      ...cell,
      window: Number(window),
      x: Number(x),
      y: Number(y),
      monsterId: normalizeRuntimeTrackedEntityId(args[mode.trackedEntityArgIndex]),
      attackingTargetId: normalizeRuntimeTrackedEntityId(args[mode.attackingTargetArgIndex]),
    });
    return 0;
  }

  private readPrintedGlyph(mode: CallbackModes['shim_print_glyph'], shown: unknown) {
    if (mode.glyphArgMode === 'glyph_value') {
      return { glyph: Number(shown), char: null, color: null, tileIndex: null };
    }
    const info = this.session.memory.decodeGlyphInfoPointer(shown);
    if (!info) return null;
    const { glyph, ttychar, color, tileIndex } = info;
    return { glyph, char: ttychar === null ? null : String.fromCharCode(ttychar & 255), color, tileIndex };
  }

  private clipAround(x: number, y: number): number {
    const { session } = this;
    if (this.isPositionPrompt()) {
      session.position.emitPositionCursor(null, x, y, 'cliparound');
      return 0;
    }
    const moved = x !== this.playerPosition.x || y !== this.playerPosition.y;
    const tile = session.mapCells.tileAt(x, y);
    this.playerPosition = { x, y };
    if (moved) this.playerPositionMovementSerial += 1;
    session.emit({ type: 'player_position', x, y });
    if (moved && isLootLikeRuntimeMapTile(tile)) {
      session.playerTile.emitUnderPlayerItemGlyphIfAvailableAt(x, y, 'cliparound-move-onto-loot');
    }
    // An item may lie where the monster stood.
    if (moved && isMonsterLikeRuntimeMapTile(tile)) {
      session.playerTile.armPendingPostActionPlayerTileRefreshByReason(
        'monster-like-vacated-tile',
        'cliparound',
      );
    }
    return 0;
  }

  private moveCursor(window: number, x: number, y: number): number {
    if (this.isPositionPrompt()) {
      this.session.position.emitPositionCursor(window, x, y, 'curs');
    } else if (isMapWindow(window) && Number.isFinite(x) && Number.isFinite(y)) {
      this.session.emit({ type: 'map_cursor', x, y, window, source: 'curs' });
    }
    return 0;
  }

  /** The game pauses between the steps of a journey, so that the player can follow it. */
  private delayOutput(): unknown {
    const { router, runtimeVersion } = this.session;
    if (runtimeVersion === '5.0' && this.isRepeatedStepDelay()) return 0;
    router.beginClickMoveBlockWindow();
    const delayMs = router.travelSpeedDelayMs;
    this.session.emit({ type: 'travel_step_delay', delayMs });
    return new Promise((resolve) => setTimeout(() => resolve(undefined), delayMs));
  }

  /** 5.0 asks for several pauses a step; one is enough. Notes the pause when it is a new one. */
  private isRepeatedStepDelay(): boolean {
    const last = this.lastAppliedDelay;
    const atMs = Date.now();
    const turn = this.session.status.readLatestStatusInteger('BL_TIME');
    const { x, y } = this.playerPosition;
    const movementSerial = this.playerPositionMovementSerial;
    if (last && last.x === x && last.y === y) {
      if (last.movementSerial === movementSerial || last.turn === turn) return true;
      const windowMs = Math.max(25, this.session.router.travelSpeedDelayMs + 40);
      const isNextTurn = last.turn !== null && turn === last.turn + 1;
      if (isNextTurn && atMs - last.atMs <= windowMs) return true;
    }
    this.lastAppliedDelay = { turn, x, y, atMs, movementSerial };
    return false;
  }

  // --- what else the game reports

  private setNumberPad(mode: unknown): number {
    const enabled = Number(mode) !== 0;
    this.session.position.setNumberPadMode(enabled);
    this.session.emit({ type: 'number_pad_mode', enabled, mode });
    return 0;
  }

  private updateInventory(): number {
    this.session.playerTile.refreshPendingPostActionPlayerTile('inventory_update');
    this.session.emit({ type: 'inventory_updated_signal' });
    return 0;
  }

  private reportAttack([attacker, target, x, y]: readonly unknown[]): number {
    this.session.emit({
      type: 'monster_attack',
      attackerId: normalizeRuntimeMonsterId(attacker),
      targetId: normalizeRuntimeTrackedEntityId(target),
      targetX: truncatedOrNull(x),
      targetY: truncatedOrNull(y),
    });
    return 0;
  }

  private reportKill([monster, killer, x, y]: readonly unknown[]): number {
    this.session.emit({
      type: 'monster_killed',
      monsterId: normalizeRuntimeMonsterId(monster),
      killerId: normalizeRuntimeTrackedEntityId(killer),
      x: truncatedOrNull(x),
      y: truncatedOrNull(y),
    });
    return 0;
  }
}

/** Above 0, since the hero is no monster. */
function normalizeRuntimeMonsterId(value: unknown): number | null {
  return normalizeRuntimeTrackedEntityId(value) || null;
}
