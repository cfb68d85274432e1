/*
 * Shows the text held in infoMenu in one of three forms, tried in this order: a character sheet, a
 * table of skills, or plain text. Message windows are also recorded in the messageHistory of
 * appStore, and the buttons below turn its pages by changing the index, so the window on view may
 * be an earlier one than the game has sent last. Plain text is aligned, joined and split into
 * paragraphs before its lines are drawn. Closing is asked of the engine controller; infoMenu isn't
 * changed here.
 */
import { type KeyboardEvent, useLayoutEffect, useMemo } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import type { InfoMenuState, InventoryItem } from '../../view/interface/game-ui-state';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { appStore } from '../app-state';
import { ActionButton } from './action-button';
import { AnimatedDialog } from './animated-dialog';
import {
  dropCharacterSheetRequest,
  useRequestedCharacterSheet,
} from './character-sheet/character-sheet-request';
import { CharacterSheetView } from './character-sheet/character-sheet-view';
import { DialogHint, listWindowHints } from './controller-hints';
import { handleInfoDialogKeyDown, scrollByKeyDown } from './dialog-keyboard';
import { InventoryRow } from './inventory/inventory-row';
import { type EnhanceMenuData, parseEnhanceMenu } from './menu-tables/enhance-menu';
import { EnhanceMenu } from './menu-tables/enhance-menu-view';
import {
  EMPTY_MESSAGE_HISTORY,
  isMessageWindow,
  type MessageHistory,
  recordMessageWindow,
} from './message-history';
import { MobileDialogCloseButton } from './mobile-dialog-close-button';
import { ScrollFrame } from './scroll-frame';
import {
  alignTabbedColumns,
  hasColumns,
  isTableText,
  joinWrappedLines,
  readIndent,
  splitParagraphs,
} from './table-text';
import './game-dialog-placement.css';
import './info-dialog.css';

/** A text with a longer line than this gets the wide window, in characters. */
const MAX_NARROW_LINE = 52;
/** Lines that begin further right are centred headings, in characters. */
const MAX_INDENT = 6;
/** The game lays out its tables for a screen of this width, in characters. What is longer are sentences. */
const MAX_TABLE_LINE = 80;

/** A text of the game. */
export function InfoDialog() {
  const infoMenu = useStore(gameUiStore, (state) => state.infoMenu);
  const history = useMessageHistory(infoMenu);
  const isMessage = infoMenu !== null && isMessageWindow(infoMenu);
  // A message is recorded only after the first render, so until then the history may have no entry
  // at its index and the window itself is shown. Other windows bypass the history, even if it has
  // entries.
  const shownWindow = isMessage ? (history.entries[history.index] ?? infoMenu) : infoMenu;
  const sheet = useRequestedCharacterSheet(shownWindow);
  // Parses again only when another window is shown, not on each render. Without a window the
  // result is null, as it is for the other two forms.
  const skills = useMemo(
    () => shownWindow && parseEnhanceMenu(shownWindow.title, shownWindow.lines),
    [shownWindow],
  );
  const wideClassName = shownWindow && isWide(shownWindow) ? 'is-wide' : '';
  const { closeCharacter, closeInformation } = getLocaleStrings().app.dialogs.info;
  return (
    <AnimatedDialog
      id={sheet ? 'character-dialog' : 'info-menu-dialog'}
      className={`vrl-dialog ${sheet ? 'vrl-dialog-character' : 'vrl-dialog-info'} vrl-dialog-beside-hero vrl-dialog-fixed-actions vrl-dialog-has-mobile-close ${skills ? 'vrl-dialog-info-enhance' : wideClassName}`}
      aria-labelledby="info-title"
      open={infoMenu !== null}
      isOfGame
      onKeyDown={handleKeyDown}
    >
      <MobileDialogCloseButton label={sheet ? closeCharacter : closeInformation} onClose={closeInfoDialog} />
      {sheet && <CharacterSheetView sheet={sheet} />}
      {!sheet && skills && <SkillList skills={skills} />}
      {!sheet && !skills && shownWindow && <InfoText window={shownWindow} />}
      <InfoActions history={isMessage ? history : EMPTY_MESSAGE_HISTORY} />
    </AnimatedDialog>
  );
}

/**
 * While a question waits behind the text, the dialog takes only the keys that scroll it and leaves
 * the others to the question. The store is read at the moment of the press, as a question may have
 * come since the last render.
 */
function handleKeyDown(event: KeyboardEvent<HTMLElement>): void {
  const { question, directionQuestion } = gameUiStore.getState();
  if (question || directionQuestion) scrollByKeyDown(event);
  else handleInfoDialogKeyDown(event);
}

/**
 * The request for a character sheet is dropped too, so that it can't be applied to a later window.
 * Without an engine controller infoMenu stays, and with it the dialog.
 */
function closeInfoDialog(): void {
  dropCharacterSheetRequest();
  gameUiStore.getState().engineController?.closeInfoMenuDialog();
}

/** A new game begins with an empty history. */
function useMessageHistory(infoMenu: InfoMenuState | null): MessageHistory {
  const game = useStore(appStore, (state) => state.characterCreationConfig);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it has to run again when this changes
  useLayoutEffect(() => appStore.setState({ messageHistory: EMPTY_MESSAGE_HISTORY }), [game]);
  // Must stand after the effect that empties the history, as effects run in their order here. On
  // mounting both run, and the other way round the first message would be recorded and at once
  // wiped out.
  useLayoutEffect(() => {
    if (!infoMenu || !isMessageWindow(infoMenu)) return;
    // The updater gets the state as the effect above has left it, not the history of the last
    // render. Being layout effects, both are done before the browser paints, so an outdated page
    // isn't seen.
    appStore.setState(({ messageHistory }) => ({
      messageHistory: recordMessageWindow(messageHistory, infoMenu),
    }));
  }, [infoMenu]);
  return useStore(appStore, (state) => state.messageHistory);
}

/** Message windows have one width, so that their buttons stay in place. Only columns need more. */
function isWide(window: InfoMenuState): boolean {
  // A message of 60 characters without columns keeps the narrow window and wraps; with columns it
  // widens it. In other windows any line counts: 52 characters still fit, 53 don't.
  const lines = isMessageWindow(window) ? window.lines.filter(hasColumns) : window.lines;
  return lines.some((line) => line.length > MAX_NARROW_LINE);
}

/**
 * The prompt carries the id info-title, which the dialog names as its label; InfoText gives the
 * same id to its title, and only one of the two is rendered at a time.
 */
function SkillList({ skills }: { skills: EnhanceMenuData }) {
  return (
    <>
      <div id="info-title" className="vrl-question-text">
        {skills.prompt}
      </div>
      <EnhanceMenu menuData={skills} />
    </>
  );
}

function InfoText({ window }: { window: InfoMenuState }) {
  // Items, if the window has them, take precedence over these lines, and even an empty list of
  // items does, since only null or undefined falls through. Lines of the history are split as they
  // are; others are first joined where the game has wrapped them. The history also starts scrolled
  // to its end, at the newest message.
  const lines = alignTabbedColumns(window.lines);
  const texts = getLocaleStrings().app.dialogs.info;
  return (
    <>
      <div id="info-title" className="vrl-info-title">
        {window.title || texts.infoTitleFallback}
      </div>
      <ScrollFrame className="vrl-dialog-info-scroll" startsAtEnd={window.isMessageHistory}>
        <div className="vrl-info-body">
          {window.items?.map(renderItem) ??
            (lines.length > 0
              ? splitParagraphs(window.isMessageHistory ? lines : joinWrappedLines(lines)).map(
                  renderParagraph,
                )
              : texts.noDetails)}
        </div>
      </ScrollFrame>
      <DialogHint
        className="vrl-info-hint"
        keys={isMessageWindow(window) ? texts.closeHint : texts.closeForGoodHint}
        controller={listWindowHints()}
      />
    </>
  );
}

/**
 * A line that can neither be selected nor applied to a tile is drawn as a heading, even if the
 * game hasn't marked it as one.
 */
function renderItem(item: InventoryItem, place: number) {
  // A list may begin with its name.
  const isCategory = item.isCategory || (!item.isSelectable && !item.isTileApplicable);
  // The rows are only for reading, so none is active or enabled. The place can serve as key
  // because they keep no order of their own.
  return (
    <InventoryRow
      key={place}
      item={{ ...item, text: item.text.trimStart(), isCategory }}
      place={place}
      isActive={false}
      isEnabled={false}
    />
  );
}

/** A tombstone needs letters of one width, and stands in the middle; the story below it doesn't. */
function renderParagraph(lines: readonly string[], index: number) {
  // Only the first line decides whether a table is a picture: set in by 7 characters it is one, by
  // 6 it isn't.
  const isTable = isTableText(lines);
  const isPicture = isTable && readIndent(lines[0]) > MAX_INDENT;
  return (
    <div
      key={index}
      className={`vrl-info-paragraph ${isTable ? 'is-table' : ''} ${isPicture ? 'is-picture' : ''}`}
    >
      {lines.map((line, place) => renderLine(line, place, isTable))}
    </div>
  );
}

function renderLine(line: string, index: number, isInTable: boolean) {
  // Keeps the line whole, with its inner spaces. In a table this holds up to 80 characters; a
  // sentence of 90 without columns is set as running text, even if it stands in a table.
  if (hasColumns(line) || (isInTable && line.length <= MAX_TABLE_LINE)) {
    return (
      <div key={index} className="vrl-info-columns">
        {line}
      </div>
    );
  }
  // The whole paragraph is set in, not only its first line.
  const indent = Math.min(readIndent(line), MAX_INDENT);
  // Cuts off just as many spaces as the padding replaces: 4 become 4ch, while of 9 only 6 do and 3
  // stay in the text.
  return (
    <div key={index} style={{ paddingInlineStart: `${indent}ch` }}>
      {line.slice(indent)}
    </div>
  );
}

function InfoActions({ history }: { history: MessageHistory }) {
  const { index } = history;
  const last = history.entries.length - 1;
  // Gives false, which renders nothing, unless there are at least two entries; with none, last is
  // -1. A step changes only the index, so the entries stay and nothing is recorded anew.
  const renderStep = (text: string, label: string, target: number, isEnabled: boolean) =>
    last > 0 && (
      <ActionButton
        className="vrl-message-history-nav-button"
        aria-label={label}
        disabled={!isEnabled}
        onClick={() => appStore.setState({ messageHistory: { ...history, index: target } })}
      >
        {text}
      </ActionButton>
    );
  // At index 1 of three entries all four steps are enabled and lead to 0, 0, 2 and 2. At index 0
  // the target of "<" would be -1, but it is disabled there, as ">" is at the last entry.
  return (
    <div className="vrl-menu-actions">
      {renderStep('<<', 'Show earliest NetHack message', 0, index > 0)}
      {renderStep('<', 'Show previous NetHack message', index - 1, index > 0)}
      <ActionButton kind="cancel" onClick={closeInfoDialog}>
        {getLocaleStrings().common.close}
      </ActionButton>
      {renderStep('>', 'Show next NetHack message', index + 1, index < last)}
      {renderStep('>>', 'Show latest NetHack message', last, index < last)}
    </div>
  );
}
