/*
 * Routes the events of a running game to the parts of the view that react to them. A table maps
 * each event type to a handler; short reactions are written in the table, and longer ones are
 * functions further down. An event passes through the dispatcher, which asks for a frame and then
 * runs the handler synchronously with the shared view object. Handlers keep no state of their own
 * here: they read and change the parts of the view, so the order of calls inside a handler decides
 * what each part sees. Messages, questions and info windows pass a series of early exits before
 * they reach the player.
 */
import { normalizeRuntimeExtendedCommands } from '../glyphs/extended-command-keys';
import { mapLeadingSymbol } from '../glyphs/terminal-symbols';
import { getLocaleStrings } from '../i18n/locale';
import type {
  MapCellGlyph,
  QuestionEvent,
  RuntimeEvent,
  RuntimeEventOf,
  RuntimeEventType,
} from '../runtime/protocol';
import { isAbout } from '../runtime/question-texts';
import type { SoundEffectKey } from '../sounds/sound-effects';
import { logAppLine } from './app-logging';
import { extractRuntimeNumberPadModeEnabled } from './connection/startup-input-options';
import { showMonsterAttack, showMonsterKill } from './entities/effects/combat-reports';
import { endGame, failGame, showGameError } from './game-end';
import { triggerPlayerDeathEffects } from './hero/player-death';
import { findReportKind } from './hero/postmortem-reports';
import { continueRunRecord, writeRunRecord } from './hero/run-record';
import { showStatusFeedback } from './hero/show-status-feedback';
import { closeUnasked } from './input/prompts/closing';
import { isNetHackMessageInfoMenuTitle, normalizeInfoMenuLines } from './interface/info-menu-lines';
import { clearScene } from './level-clear';
import {
  refreshAsciiPlayerTilesForCursorHint,
  refreshTilesAfterPlayerPositionUpdate,
  takeHeroPosture,
  takeItemUnderPlayer,
} from './map/player-cell-redraw';
import type { WorldView } from './world-view';

/**
 * Each key ties its handler to the event of the same type, so a handler can destructure its event
 * without casts. Keys are optional: a type without a handler compiles, and the dispatcher logs it.
 */
type EventHandlers = {
  [Type in RuntimeEventType]?: (view: WorldView, event: RuntimeEventOf<Type>) => void;
};

/** What each event of the game does to the view, in the order in which its parts must hear of it. */
const EVENT_HANDLERS: EventHandlers = {
  // The map. Cells are only queued; the frames draw them.
  map_glyph: takeCell,
  // A batch takes the same path as single cells, in the order given, so a later entry for the same
  // cell is also queued later.
  map_glyph_batch: (view, { tiles }) => {
    for (const cell of tiles) takeCell(view, cell);
  },
  confirmed_boulder_push: (view, push) => view.moveTransitions.startConfirmedBoulderPushTransition(push),
  under_player_item_glyph: takeItemUnderPlayer,
  under_player_item_glyph_cleared: takeItemUnderPlayer,
  hero_posture: takeHeroPosture,
  map_cursor: (view, { x, y }) => refreshAsciiPlayerTilesForCursorHint(view, { x, y }),
  player_position: movePlayer,
  // Switching off passes in any case. Switching on is dropped while a look is asking: with active
  // true and isAsking true both halves of the condition are false.
  position_input_state: (view, { active, origin }) => {
    // A look has picked its cell already.
    if (!active || !view.tileLook.isAsking) view.positionInput.setPositionInputMode(active, origin);
  },
  position_cursor: (view, { x, y }) => view.positionInput.setPositionCursorPosition(x, y),
  // The old level is left before the scene is cleared, and the rooms and identity of the new one
  // are entered after it. Entering earlier would mix the new level's data with the scene of the
  // old one.
  clear_scene: (view, { levelIdentity, rooms }) => {
    logAppLine('🧹 Clearing 3D scene for level transition');
    view.levelMemory.leaveLevel();
    clearScene(view);
    view.terrainMemory.enterRooms(rooms);
    view.levelMemory.enterLevel(levelIdentity);
    view.arrivalLook.enterLevel(levelIdentity);
  },
  area_refresh_complete: (view, { tilesRefreshed, centerX, centerY }) => {
    view.messageLog.addGameMessage(`Refreshed ${tilesRefreshed} tiles around (${centerX}, ${centerY})`);
  },
  tile_not_found: (_view, { x, y, message }) => {
    logAppLine(`⚠️ Tile not found at (${x}, ${y}): ${message}`);
  },
  travel_step_delay: (view, { delayMs }) => view.connection.applyTravelStepDelay(delayMs),

  // Messages and status.
  text: showMessage,
  raw_print: showMessage,
  // The stats and their feedback follow every event, but the journal waits for the last of a
  // group. Three updates with moreFollow true, true and false give one journal note, taken from
  // the stats after the third.
  status_update: (view, event) => {
    const feedback = view.playerStatus.updatePlayerStats(event);
    if (!event.moreFollow) view.runJournal.noteStatus(view.playerStatus.playerStats);
    if (feedback) showStatusFeedback(view, feedback);
  },
  monster_attack: showMonsterAttack,
  monster_killed: showMonsterKill,
  // A foe defeated by a pet counts for the telemetry but isn't noted as a kill in the journal.
  foe_defeated: (view, event) => {
    view.runTelemetry.noteDefeat(event);
    if (event.by !== 'pet') view.runJournal.noteKill(view.playerStatus.playerStats);
  },
  trap_sprung: (view, { kind }) => {
    view.runTelemetry.noteSprungTrap(kind);
    view.actionNotes.noteTrap();
    view.errand.forget();
  },
  // Telemetry hears of new things only, while each taking is noted. showMessage asks for that note
  // through endTaking when it chooses which sounds to silence.
  thing_taken: (view, { name, isNew }) => {
    if (isNew) view.runTelemetry.noteFind(name);
    view.actionNotes.noteTaking();
  },
  spell_known: (view, { name, isLearned }) => view.runTelemetry.noteSpell(name, isLearned),
  number_pad_mode: (view, { mode }) => view.numberPad.changeSetting(mode),

  // Questions, menus and windows.
  input_awaited: (view, { awaited }) => {
    view.inputState.isTypingCount = awaited === 'count';
    if (awaited === 'command') {
      // Closes the turn for a command only; a wait for a count or another input leaves the combat
      // ledger as it is.
      view.combatLedger.closeTurn();
      view.numberPad.isNews = true;
    }
    view.actionNotes.noteWait();
    // What stands above happens even while the game is busy. The steps below finish or close
    // things for the awaited input, and type-ahead comes last, so it continues after looks,
    // prompts and errands have been dealt with.
    if (view.inputState.isGameBusy()) return;
    view.tileLook.finish(awaited);
    closeUnasked(view, awaited);
    view.errand.finish(awaited);
    view.typeAhead.continue();
  },
  question: (view, question) => {
    if (question.asks === 'direction') askDirection(view, question);
    else askQuestion(view, question);
  },
  text_request: (view, { text, maxLength, contextMessage }) => {
    view.commands.clearPendingRepeat();
    view.textRequest.showTextInputRequest(text, maxLength, contextMessage);
  },
  inventory_update: (view, { items }) => {
    // The items must be stored before the game-over part is told to reveal the inventory.
    view.inventory.receiveInventory(items);
    view.gameOver.revealInventory();
  },
  inventory_updated_signal: (view) => {
    // Skipped while the startup refresh is still pending, so that a second request isn't sent
    // beside it.
    if (view.core.isFpsMode() && !view.inventory.pendingStartupInventoryRefresh) {
      view.inventory.requestSilentInventoryRefresh('inventory-updated-signal');
    }
  },
  info_menu: showInfoMenu,
  extended_commands: (view, { commands }) => {
    const { commandPrompt } = view;
    commandPrompt.availableExtendedCommands = normalizeRuntimeExtendedCommands(commands).filter(
      (name) => name !== 'save' || !view.core.characterCreationConfig.playsWithoutStorage,
    );
    // Hands over a copy, so a change to the adapter's array can't alter the prompt's own list.
    view.core.uiAdapter.setExtendedCommands([...commandPrompt.availableExtendedCommands]);
    // The new list is kept in any case; suggestions and the modal are rebuilt only if the player
    // is in the midst of a meta command.
    if (!view.inputState.metaCommandModeActive) return;
    commandPrompt.updateMetaCommandSuggestionsState();
    commandPrompt.updateMetaCommandModal();
  },
  name_request: (_view, event) => logAppLine('Name request received from runtime:', event),

  // The end of the game, and data about the game itself.
  game_over_started: (view, { isAlive, deathMessage, testingMode }) => {
    // First: with the news of the death, the interface looks whether its dialogs are held back.
    if (!isAlive) view.gameOver.armGameOverUiRevealDelay();
    view.gameOver.beginGameOver(deathMessage, testingMode);
    if (!isAlive) triggerPlayerDeathEffects(view);
  },
  game_over_complete: (view, { deathMessage, tombstoneLines, testingMode }) => {
    view.gameOver.completeGameOver(deathMessage, tombstoneLines, testingMode);
  },
  runtime_terminated: (view, { reason, isHeroSaved }) => endGame(view, reason, isHeroSaved),
  runtime_error: (view, { error }) => showGameError(view, error),
  start_failed: (view, { error, cause }) => failGame(view, { kind: cause, reason: error }),
  game_crashed: (view, { error, heroName }) => failGame(view, { kind: 'crashed', reason: error, heroName }),

  // The hero's files.
  files_unwritten: (view, { reason, isStorageFull, hasGameEnded }) => {
    view.core.uiAdapter.setUnwrittenFiles({ reason, isStorageFull, hasGameEnded });
  },
  // Null takes back the notice set by files_unwritten.
  files_written: (view) => view.core.uiAdapter.setUnwrittenFiles(null),
  // Only the connection needs it.
  checkpoint_stored: () => {},
  run_record_loaded: (view, { record }) => continueRunRecord(view, record),
  run_record_wanted: (view, { request }) => {
    // Without a session the optional call skips its arguments too, so no record is written.
    view.connection.session?.sendRunRecord(writeRunRecord(view), request);
  },

  runtime_globals_snapshot: takeGameVariables,
  runtime_object_tile_map: (view, { objectTileIndexByObjectId }) => {
    // The new index goes in first, because the object tiles are updated right after it.
    view.connection.applyRuntimeObjectTileIndexByObjectId(objectTileIndexByObjectId);
    view.tilesetLoader.updateObjectTiles();
  },
};

/**
 * Entry point for events of the game. After disposal events are dropped without a trace. Otherwise
 * a frame is requested even for an unknown type, before the handler runs.
 */
export function handleRuntimeEvent(view: WorldView, event: RuntimeEvent): void {
  if (view.core.disposed) return;
  view.frameClock.requestFrame();
  // The lookup yields a union of handlers that TypeScript can't match to this event, hence the
  // cast. It holds because the table's type binds each key to its own event.
  const handle = EVENT_HANDLERS[event.type] as ((view: WorldView, event: RuntimeEvent) => void) | undefined;
  if (handle) handle(view, event);
  else logAppLine('Unknown message type:', event.type, event);
}

function takeCell(view: WorldView, cell: MapCellGlyph): void {
  view.monsterTracker.updateRuntimeMonsterTrackingFromTile(cell);
  view.tileUpdateQueue.enqueueTileUpdate(cell);
}

/**
 * Moves the hero and brings everything that depends on the position into line. While a position is
 * being picked the event is ignored entirely, so playerPos stays as it was.
 */
function movePlayer(view: WorldView, { x, y }: RuntimeEventOf<'player_position'>): void {
  const { core } = view;
  if (view.inputState.positionInputModeActive) {
    logAppLine(`🎯 Ignoring player_position (${x}, ${y}) while position-input mode is active`);
    return;
  }
  const from = core.playerPos;
  view.playerMotion.recordPlayerMovement({ x, y });
  // Assigns a new object instead of changing the old one, so from still holds the previous cell
  // for the steps below.
  core.playerPos = { x, y };
  view.moveTransitions.finalizeHeldPlayerMoveTransitionIfConfirmed();
  view.arrivalLook.noteStep(from, core.playerPos);
  if (view.actionNotes.takePlayerFootstep(from, core.playerPos))
    view.messageSoundHooks.playPlayerFootstepSound();
  // Queued cells are flushed before the old and new cells are redrawn, so the redraw works after
  // the latest updates rather than ahead of them.
  view.tileUpdateQueue.flushPendingTileUpdatesForPlayerPositionReconcile();
  refreshTilesAfterPlayerPositionUpdate(view, from, core.playerPos, {
    hasLeft: view.playerMotion.hasLeft(from),
    isTaken: view.playerMotion.isTaken(from),
  });
  logAppLine(`🎯 Player position changed from (${from.x}, ${from.y}) to (${x}, ${y})`);
  view.publisher.updateStatus(`Player at (${x}, ${y}) - Vorlith`);
}

/** As the player sees its symbols on the map. */
function readMessage({ terminalDisplay }: WorldView, text: string): string {
  return mapLeadingSymbol(text, terminalDisplay.terminalRenderOptionStates.symsetHint);
}

/**
 * Passes a message through its filters, then to telemetry, journal, animations and log. A message
 * taken by the click-look or tile-look check ends there and leaves no record.
 */
function showMessage(view: WorldView, event: RuntimeEventOf<'text' | 'raw_print'>): void {
  const text = readMessage(view, event.text);
  if (view.commands.shouldSkipMobileFpsClickLookPromptMessageEvent(text)) return;
  if (view.tileLook.captureMessage(text)) return;
  // A passing text floats by and is neither logged nor noted. A raw_print can't take this way.
  if (event.type === 'text' && event.isPassing) {
    view.publisher.showFloatingGameMessage(text, true);
    return;
  }
  view.runTelemetry.captureRunTelemetryFromMessage(text);
  view.runJournal.noteMessage(text, view.playerStatus.playerStats);
  const { heldWeaponAnimations } = view;
  heldWeaponAnimations.captureFpsHeldWeaponSwipeFromCombatMessage(text);
  view.actionNotes.noteMessage(text);
  // Lists sounds this message must not play. The pickup sound is silenced unless a taking was
  // noted: after thing_taken, endTaking should report it and the list starts empty.
  const silentSounds: SoundEffectKey[] = view.actionNotes.endTaking() ? [] : ['pickup-item'];
  const isMissHeard = heldWeaponAnimations.consumeFpsHeldWeaponMissedAttackMessageSoundSuppression(text);
  if (isMissHeard) silentSounds.push('missed-attack');
  view.messageLog.addGameMessage(text, { isQuiet: view.tileLook.isGlancing, silentSounds });
}

function takeGameVariables(view: WorldView, { snapshot }: RuntimeEventOf<'runtime_globals_snapshot'>): void {
  view.connection.applyRuntimeGlobalsSnapshot(snapshot);
  view.tilesetLoader.updateObjectTiles();
  const numberPadMode = extractRuntimeNumberPadModeEnabled(snapshot);
  // Null means the snapshot doesn't tell the mode, so the present one stays. False is a real
  // answer and is applied.
  if (numberPadMode !== null) view.numberPad.setNumberPadModeEnabled(numberPadMode);
  const looksDifferent = view.terminalDisplay.refreshTerminalRenderOptionStates(
    snapshot.configuredNethackOptions,
  );
  // Cells already on the map are redrawn from the cache, since the game doesn't send them again
  // for a changed display option; unchanged options cost no redraw.
  if (looksDifferent) view.tileUpdateQueue.refreshTilesFromStateCache();
}

/**
 * Tries two automatic answers before asking the player: first the context action, then the repeat.
 * The first to succeed ends the function, so the question is answered once.
 */
function askDirection(view: WorldView, { text, takesCommands }: QuestionEvent): void {
  const { commands, repeatAction } = view;
  const repeatable = repeatAction.consumeRepeatDirectionCandidate();
  // Armed before the automatic answers are tried, so the action is repeatable whichever way the
  // direction is given.
  if (repeatable) repeatAction.armRepeatableAction(repeatable);
  if (commands.tryAutoAnswerDirectionQuestionFromFpsContextAction()) return;
  if (repeatAction.tryAutoAnswerDirectionQuestionFromRepeat()) return;
  view.directionQuestion.showDirectionQuestion(text, takesCommands);
}

function askQuestion(view: WorldView, question: QuestionEvent): void {
  const { gameOver } = view;
  view.commands.clearPendingRepeat();
  // A report question can arrive before the game-over state is set, so it sets that state itself.
  // An active state is left alone, which keeps its death message.
  if (question.isReport && !gameOver.gameOverState.active) gameOver.setGameOverState(true, null);
  // While the reveal is held back the question is put aside and not answered here.
  if (gameOver.isGameOverUiRevealBlocked()) {
    gameOver.deferQuestion(question);
    return;
  }
  view.question.showQuestion(question);
  // The question is shown before it is answered, so that there is a current question to choose
  // for. The second check also logs a message, and runs only if the first is false.
  if (view.declinedReport.declinesUnseen(question) || explainImpossibleSave(view, question)) {
    view.question.chooseQuestionChoice('n');
  }
}

/** The game would end as if the hero were saved. */
function explainImpossibleSave({ core, messageLog }: WorldView, { text }: QuestionEvent): boolean {
  if (!core.characterCreationConfig.playsWithoutStorage || !isAbout('saving', text)) return false;
  messageLog.addGameMessage(getLocaleStrings().app.dialogs.pauseMenu.cannotSave);
  return true;
}

/**
 * Sorts a window of text: a look may capture it, a declined report is kept without being shown,
 * and the rest opens as a dialog.
 */
function showInfoMenu(view: WorldView, event: RuntimeEventOf<'info_menu'>): void {
  const { gameOver, infoWindow } = view;
  const title = event.title || 'NetHack Information';
  const isMessageHistory = event.source === 'doprev_message';
  // Some messages begin with a column, such as a symbol and what it is. Together they are no table.
  const readLine = (line: string) => readMessage(view, line).replace(/ {2,}/g, ' ');
  // Only message history is reworked line by line: "d    jackal" becomes "d jackal", apart from
  // any mapping of its symbol. Other windows keep their spacing, which may align columns.
  const lines = normalizeInfoMenuLines(isMessageHistory ? event.lines.map(readLine) : event.lines);
  const isBlocking = Boolean(event.blocking);
  if (view.tileLook.captureWindow(lines)) {
    // A blocking window waits for a key even if the player doesn't see it, so a space is sent in
    // the player's place.
    if (isBlocking) view.connection.session?.sendInput(' ');
    return;
  }
  if (gameOver.gameOverState.active) {
    // The kind is settled in order: the report requested unseen, then the one the player accepted,
    // then a guess from the title and first line. Without any lines the title alone decides.
    const requestedKind = gameOver.pendingSuppressedGameOverReportKind;
    const kind =
      requestedKind ?? view.declinedReport.acceptedKind ?? findReportKind(`${title}\n${lines[0] ?? ''}`);
    if (kind) gameOver.captureGameOverPostmortemReport(kind, title, lines);
    if (requestedKind || view.declinedReport.hidesWindow(title, lines)) {
      // The player declined this. It was requested only for the record and isn't shown.
      if (isBlocking) view.connection.session?.sendInput(' ');
      return;
    }
  }
  const isMessageWindow = isNetHackMessageInfoMenuTitle(title);
  const shownLines = isMessageWindow ? lines.filter((line) => !isNetHackMessageInfoMenuTitle(line)) : lines;
  // Kept so that the latest message window can be found again; a history window doesn't replace
  // it.
  if (isMessageWindow && !isMessageHistory) {
    infoWindow.lastMessageInfoMenu = { title, lines: shownLines };
  }
  infoWindow.showInfoMenuDialog(title, shownLines, {
    blocking: isBlocking,
    isMessageHistory,
    items: event.items && view.inventory.describeItems(event.items),
  });
}
