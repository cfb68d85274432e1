/*
 * Routes each callback of the game, by name, to the part that can answer it, and hands back the
 * answer or a promise of it. A call passes a fixed series of gates: closed host, checkpoint,
 * record of the call, pointer check, silent names and last the handler table. The handlers pick
 * arguments by position and mostly pass them on raw, so the parts do the reading. The class itself
 * keeps two counters and the table; the rest of the state lives in the shared parts.
 */
import { readNumberPadSetting } from '../../config/number-pad-mode';
import type { RuntimeEvent } from '../protocol';
import type { ExtendedCommands } from './callbacks/extended-commands';
import type { MapCallbacks } from './callbacks/map-callbacks';
import type { PlayerWait } from './callbacks/player-wait';
import type { PromptCallbacks } from './callbacks/prompt-callbacks';
import type { TravelPause } from './callbacks/travel-pause';
import type { WindowCallbacks } from './callbacks/window-callbacks';
import type { RestCheckpoint } from './files/rest-checkpoint';
import type { GameHost } from './game/game-host';
import { type GameMemory, getSafeCallbackDefaultReturn } from './game/game-memory';
import { normalizeCharacterNameValue } from './game/runtime-options';
import type { PositionInput } from './input/position-input';
import type { TextInput } from './input/text-input';
import type { MapCells } from './map/map-cells';
import type { ChosenItem } from './menus/chosen-item';
import type { MenuBuilder } from './menus/menu-builder';
import type { MenuDisplay } from './menus/menu-display';
import type { CallbackReports } from './state/callback-reports';
import type { StartupSettings } from './state/startup-settings';
import type { DisplayFiles } from './texts/display-files';
import type { GameOverSequence } from './texts/game-over-sequence';
import type { GameStatus } from './texts/game-status';
import { cleanGameText, type WindowText } from './texts/window-text';

const NAME_MAX_LENGTH = 30;
/**
 * Used when neither a queued reply nor a configured name leaves anything after normalizing.
 */
const DEFAULT_PLAYER_NAME = 'Web_user';

type CallbackHandler = (args: readonly unknown[]) => unknown;

/** Callbacks that need no answer and tell the page nothing. */
const SILENT_CALLBACKS = new Set([
  'shim_get_nh_event',
  'shim_update_positionbar',
  'shim_change_color',
  'shim_change_background',
  'set_shim_font_name',
  'shim_preference_update',
  'shim_status_init',
  'shim_status_enablefield',
  'shim_player_selection',
  'shim_wait_synch',
  'shim_nhbell',
  'shim_mark_synch',
  'shim_suspend_nhwindows',
  'shim_resume_nhwindows',
  'shim_start_screen',
  'shim_end_screen',
]);

/**
 * A `Pick` names the one member that is used here, so the rest of that part can change without
 * touching the dispatcher.
 */
interface DispatcherParts {
  host: GameHost;
  mapCells: Pick<MapCells, 'noteRoom'>;
  memory: GameMemory;
  callbacks: CallbackReports;
  startup: StartupSettings;
  position: PositionInput;
  textInput: TextInput;
  travelPause: TravelPause;
  commands: ExtendedCommands;
  prompts: PromptCallbacks;
  chosenItem: Pick<ChosenItem, 'letterCode'>;
  playerWait: Pick<PlayerWait, 'reportIfWaiting'>;
  menuBuilder: MenuBuilder;
  menuDisplay: MenuDisplay;
  mapCallbacks: MapCallbacks;
  windowCallbacks: WindowCallbacks;
  windows: WindowText;
  displayFiles: DisplayFiles;
  status: GameStatus;
  gameOver: GameOverSequence;
  restCheckpoint: Pick<RestCheckpoint, 'goOnWaiting'>;
}

/** Answers everything that the game asks of its window port. */
export class CallbackDispatcher {
  /**
   * Sent as `callId`. The two kinds of name request are counted apart, and each count starts at 1.
   */
  private nameInitDebugCounter = 0;
  private nameRequestDebugCounter = 0;
  private readonly handlers: Record<string, CallbackHandler>;

  constructor(private readonly parts: DispatcherParts) {
    // Built here and not in a field initializer, because native class fields are initialized
    // before `parts` is assigned.
    this.handlers = this.createHandlers();
  }

  /** The answer, or a promise of it when the player has to give it. */
  handleUICallback(name: string, args: readonly unknown[]): unknown {
    const { callbacks, gameOver, host, memory } = this.parts;
    // After closing, a late callback gets 0 and is neither counted, logged nor remembered.
    if (host.isClosed) return 0;
    // For the page, the game has been waiting all the time.
    if (name === 'shim_checkpoint_written') return this.parts.restCheckpoint.goOnWaiting();
    // The checkpoint callback has returned by now, so it appears neither in this count nor among
    // the remembered callbacks.
    callbacks.uiCallbackCount += 1;
    // Glyphs stay out of the log because one call draws one square, and a redraw of the map would
    // bury everything else.
    if (name !== 'shim_print_glyph') console.log('UI Callback: ', name, args);
    const isRawPrint = name === 'shim_raw_print' || name === 'shim_raw_print_bold';
    // Comes before the pointer check, so a callback that is refused there is remembered too.
    callbacks.remember({
      name,
      text: isRawPrint ? cleanGameText(args[0]) : '',
      isPlayerMovement: name === 'shim_cliparound',
    });
    // When the arguments fail the check, no handler sees them and the game goes on with the
    // default answer for that name.
    if (!memory.validateCallbackPointerContract(name, args)) return getSafeCallbackDefaultReturn(name);
    // Several empty lines in a row mean that the game is closing, so any other callback resets their count.
    if (!isRawPrint && gameOver.gameOverSequenceActive) gameOver.resetEmptyRawPrintCount();
    // Has to stay below the reset: a silent callback such as `shim_mark_synch` also ends a run of
    // empty lines.
    if (SILENT_CALLBACKS.has(name)) return 0;
    // `Object.hasOwn` keeps a name like 'toString' from finding a method inherited from
    // `Object.prototype`.
    const handler = Object.hasOwn(this.handlers, name) ? this.handlers[name] : null;
    if (!handler) {
      console.log('Unknown callback: ', name, args);
      return 0;
    }
    const answer = handler(args);
    // Runs after the handler, so the page gets the window's own event before `input_awaited`. A
    // promise need not mean a question, since `shim_delay_output` gives one for its pause, so the
    // report is conditional.
    if (answer instanceof Promise) this.parts.playerWait.reportIfWaiting();
    return answer;
  }

  /**
   * The order in each destructuring has to match the order in which the game passes its arguments.
   * A name that is also in `SILENT_CALLBACKS` would never reach its handler here, because that set
   * is asked first.
   */
  private createHandlers(): Record<string, CallbackHandler> {
    const { parts } = this;
    return {
      shim_nhgetch: () => parts.prompts.handleNhgetch(),
      shim_yn_function: ([question, choices, answer]) => {
        return parts.prompts.handleYnFunction(question, choices, answer);
      },
      shim_nh_poskey: ([x, y, modifier]) => parts.prompts.handleNhPoskey(x, y, modifier),
      shim_getlin: ([prompt, buffer]) => parts.prompts.handleGetlin(prompt, buffer),
      shim_get_ext_cmd: () => parts.commands.handleGetExtCmd(),
      shim_delay_output: () => parts.travelPause.handleDelayOutput(),

      // Read at each call and not when the table is built, so the game gets the code as it is at
      // that moment.
      shim_chosen_thing: () => parts.chosenItem.letterCode,
      shim_start_menu: ([window]) => parts.menuBuilder.handleStartMenu(window),
      shim_add_menu: (args) => parts.menuBuilder.handleAddMenu(args),
      shim_end_menu: ([, prompt]) => parts.menuBuilder.handleEndMenu(prompt),
      shim_select_menu: ([window, how, list]) => parts.menuDisplay.handleSelectMenu(window, how, list),

      shim_create_nhwindow: ([type]) => parts.windowCallbacks.createWindow(type),
      shim_clear_nhwindow: ([window]) => parts.windowCallbacks.clearWindow(window),
      shim_destroy_nhwindow: ([window]) => parts.windowCallbacks.destroyWindow(window),
      shim_display_nhwindow: ([window, blocking]) => parts.windowCallbacks.displayWindow(window, blocking),
      shim_putstr: ([window, attr, text]) => parts.windowCallbacks.putString(window, attr, text),
      shim_raw_print: ([text]) => parts.windowCallbacks.printRaw(text),
      shim_raw_print_bold: ([text]) => parts.windowCallbacks.printRawBold(text),
      shim_exit_nhwindows: ([text]) => parts.windowCallbacks.exitWindows(text),

      shim_display_file: ([name, mustExist, text]) => {
        return parts.displayFiles.handleShimDisplayFile(name, mustExist, text);
      },
      // `args` is read-only here, so the spread gives `showOutrip` an array of its own.
      shim_outrip: (args) => parts.gameOver.showOutrip([...args]),
      shim_status_update: (args) => parts.status.handleStatusUpdate(args),
      shim_getmsghistory: () => parts.windows.handleGetMessageHistory(),
      shim_putmsghistory: ([message]) => parts.windows.handlePutMessageHistory(message),
      shim_message_menu: ([, , message]) => parts.windows.handleMessageMenu(message),
      shim_doprev_message: () => parts.displayFiles.handleDoprevMessage(),

      shim_room: (args) => parts.mapCells.noteRoom(args),
      shim_print_glyph: (args) => parts.mapCallbacks.printGlyph(args),
      // Coordinates are converted here, so the map part gets numbers. A missing argument becomes
      // NaN and not 0.
      shim_cliparound: ([x, y]) => parts.mapCallbacks.clipAround(Number(x), Number(y)),
      shim_curs: ([window, x, y]) => parts.mapCallbacks.moveCursor(Number(window), Number(x), Number(y)),
      shim_monster_attack: (args) => parts.mapCallbacks.reportAttack(args),
      shim_monster_killed: (args) => parts.mapCallbacks.reportKill(args),
      shim_foe_defeated: ([means, name]) => parts.mapCallbacks.reportDefeat(Number(means), String(name)),
      shim_trap_sprung: ([kind]) => parts.mapCallbacks.reportTrap(Number(kind)),
      // `Boolean` makes a real flag of the game's number for the event: 0 becomes false and 1
      // true.
      shim_thing_taken: ([name, isNew]) => {
        return this.report({ type: 'thing_taken', name: cleanGameText(name), isNew: Boolean(isNew) });
      },
      shim_spell_known: ([name, isLearned]) => {
        return this.report({ type: 'spell_known', name: cleanGameText(name), isLearned: Boolean(isLearned) });
      },
      shim_boulder_pushed: (args) => parts.mapCallbacks.reportPush(args),
      shim_underfoot: ([glyph, , x, y]) => {
        return parts.mapCallbacks.reportUnderfoot(Number(glyph), Number(x), Number(y));
      },
      shim_hero_posture: ([rider, isInWater, x, y]) => {
        return parts.mapCallbacks.reportPosture(Number(rider), Boolean(isInWater), Number(x), Number(y));
      },

      shim_init_nhwindows: () => this.initWindows(),
      shim_askname: () => this.askName(),
      // This and the colour string need answers other than 0, so neither can stand among the
      // silent names.
      shim_player_selection_cb: () => true,
      shim_get_color_string: () => '',
      shim_number_pad: ([mode]) => this.setNumberPad(mode),
      shim_update_inventory: () => this.updateInventory(),
    };
  }

  /**
   * Gives the callback's answer as well, so a handler can emit and reply in one expression.
   */
  private report(event: RuntimeEvent): number {
    this.parts.host.emit(event);
    return 0;
  }

  // --- the player's name

  private initWindows(): number {
    this.nameInitDebugCounter += 1;
    // No reply is awaited here: the game gets its 1 at once, and the name itself is settled later,
    // in `askName`.
    this.parts.host.emit({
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
    const { host, startup, textInput } = this.parts;
    this.nameRequestDebugCounter += 1;
    // Emitted before the queue is touched, so a single waiting reply is reported as 1.
    host.emit({
      type: 'name_request',
      text: 'What is your name?',
      maxLength: NAME_MAX_LENGTH,
      source: 'askname',
      callId: this.nameRequestDebugCounter,
      pendingTextResponses: textInput.pendingTextResponses.length,
    });
    // The reply leaves the queue even when it normalizes to nothing, so it cannot answer a later
    // prompt. An empty queue gives undefined, which then counts as no reply.
    const reply = normalizeCharacterNameValue(textInput.pendingTextResponses.shift());
    const configured = normalizeCharacterNameValue(host.startupOptions.characterCreation?.name);
    // `||` and not `??`, because an empty string has to fall through: reply '' and configured 'Cy'
    // give 'Cy'.
    const name = reply || configured || DEFAULT_PLAYER_NAME;
    // A failed write is only logged, and the game still gets the name as its answer.
    if (!startup.setRuntimePlayerName(name)) console.log(`Player name "${name}" was not written`);
    return name;
  }

  // --- what the game reports of the player's settings and belongings

  private setNumberPad(mode: unknown): number {
    const { host, position } = this.parts;
    // Has to come before the event, which reads both of its values back from `position`.
    position.numberPad = readNumberPadSetting(mode);
    host.emit({ type: 'number_pad_mode', enabled: position.numberPadModeEnabled, mode: position.numberPad });
    return 0;
  }

  private updateInventory(): number {
    // The event carries no items, so it tells the page of a change but not what changed.
    this.parts.host.emit({ type: 'inventory_updated_signal' });
    return 0;
  }
}
