import { renderTerminalGlyph } from '../../../glyphs/terminal-colors';
import { replaceGlanceLeadingSymbol } from '../../../glyphs/terminal-symbols';
import { type AwaitedInput, RUNTIME_INPUT_TOKENS } from '../../../runtime/protocol';
import { resolveSlashEmTerminalCmapIndex } from '../../map/character-look';
import { getTileKey } from '../../map/tile-key';
import type { MapCell } from '../../view-core';
import type { WorldView } from '../../world-view';
import { isReadyForCommand } from '../input-owner';
import type { TileContextHint } from '../prompts/tile-actions';
import {
  inferHintFromGlanceText,
  mergeGlanceLine,
  readGlanceAnswer,
  sanitizeFpsCrosshairGlanceText,
  shouldIgnoreFpsCrosshairGlanceText,
} from './glance-text';

type LookParts = Pick<
  WorldView,
  'core' | 'connection' | 'inputState' | 'messageLog' | 'playerStatus' | 'tileUpdateQueue' | 'terminalDisplay'
>;

/** What the game has told of a cell. */
export interface GlanceEntry {
  hint: TileContextHint;
  /** Line by line; never empty. */
  lines: readonly string[];
}

/**
 * Asks the game about a cell. The game wants to be shown the cell, and gets a click on it at once, so that the player
 * sees no cursor. None of this is an input of the player.
 */
export class TileLook {
  /** The game is being asked. A glance is for the menu; the player reads the rest himself. */
  private asking: 'glance' | 'information' | null = null;
  /** The cell of the last glance; null when its answer is no longer wanted. */
  private glancedCell: MapCell | null = null;
  private lines: readonly string[] = [];
  /** Its answer as it stands in the log. */
  private writtenLines: readonly string[] = [];
  /** The last line of information that the player saw; null before the first. */
  private lastInformation: string | null = null;

  constructor(private readonly view: LookParts) {}

  get isAsking(): boolean {
    return this.asking !== null;
  }

  get isGlancing(): boolean {
    return this.asking === 'glance';
  }

  isGlancingAt({ x, y }: MapCell): boolean {
    return this.isGlancing && this.glancedCell?.x === x && this.glancedCell.y === y;
  }

  /** The game must wait for a command, or it would take the look for an answer. */
  canGlanceAt({ x, y }: MapCell): boolean {
    const { connection, core, inputState, playerStatus } = this.view;
    if (!connection.session || inputState.isGameBusy() || !isReadyForCommand(inputState)) return false;
    // Whoever is blind feels what lies at his feet. That takes time, and some things must not be touched.
    const isOwnCell = x === core.playerPos.x && y === core.playerPos.y;
    return !isOwnCell || !playerStatus.isPlayerBlindForDarkCorridorInference();
  }

  glanceAt(cell: MapCell): void {
    const { connection, core } = this.view;
    const { session } = connection;
    if (!session) return;
    this.forgetGlance();
    this.glancedCell = cell;
    this.asking = 'glance';
    if (cell.x === core.playerPos.x && cell.y === core.playerPos.y) {
      session.sendInput(':');
      return;
    }
    if (core.resolveRuntimeVersion() === 'slashem') {
      session.sendInput(';');
    } else {
      session.sendInput(RUNTIME_INPUT_TOKENS.contextualGlanceProbePrefix);
      session.sendInputSequence(['#', ...'glance', 'Enter']);
    }
    session.sendMouseInput(cell.x, cell.y, 0);
  }

  /** The game shows all that it knows of what is there. */
  lookUp({ x, y }: MapCell): void {
    const { session } = this.view.connection;
    if (!session) return;
    this.asking = 'information';
    this.lastInformation = null;
    if (!this.getCachedFpsCrosshairGlanceEntry({ x, y })) this.forgetGlance();
    session.sendInput(RUNTIME_INPUT_TOKENS.contextualLookInfoProbePrefix);
    session.sendInput('/');
    session.sendMouseInput(x, y, 0);
  }

  forgetGlance(): void {
    this.glancedCell = null;
    this.lines = [];
    this.writtenLines = [];
  }

  getCachedFpsCrosshairGlanceEntry({ x, y }: MapCell): GlanceEntry | null {
    const { glancedCell, lines } = this;
    if (lines.length === 0 || glancedCell?.x !== x || glancedCell.y !== y) return null;
    return { hint: inferHintFromGlanceText(lines), lines };
  }

  // --- the game's answer

  /** True for a message that the player needn't see: it asks for the cell, or says the same once more. */
  captureMessage(text: string): boolean {
    if (!this.asking) return false;
    if (shouldIgnoreFpsCrosshairGlanceText(sanitizeFpsCrosshairGlanceText(text))) return true;
    if (this.isGlancing) {
      this.captureLine(text);
      this.writtenLines = [...this.writtenLines, text];
      return false;
    }
    if (text === this.lastInformation) return true;
    this.lastInformation = text;
    const isWritten = this.writtenLines.includes(text);
    if (isWritten) this.view.messageLog.showAgain(text);
    return isWritten;
  }

  /** True for the page of what lies at the hero's feet, which would cover the menu. */
  captureWindow(lines: readonly string[]): boolean {
    if (!this.isGlancing) {
      this.lastInformation = '';
      return false;
    }
    for (const line of lines) this.captureLine(line);
    return true;
  }

  private captureLine(text: string): void {
    if (!this.glancedCell) return;
    const line = sanitizeFpsCrosshairGlanceText(
      replaceGlanceLeadingSymbol(text, this.getDisplayCharacter(this.glancedCell)),
    );
    if (line) this.lines = mergeGlanceLine(this.lines, readGlanceAnswer(line));
  }

  /** As the player sees it on the map, whatever the game sends. */
  private getDisplayCharacter({ x, y }: MapCell): string | null {
    const { tileUpdateQueue, terminalDisplay } = this.view;
    const shown = tileUpdateQueue.tileStateCache.get(getTileKey(x, y));
    if (!shown?.char) return null;
    return renderTerminalGlyph({
      char: shown.char,
      color: shown.color,
      glyphFlags: shown.glyphFlags,
      optionStates: terminalDisplay.terminalRenderOptionStates,
      slashEmCmapIndex: resolveSlashEmTerminalCmapIndex(shown.glyph),
    }).displayChar;
  }

  /** The game waits for the player again. */
  finish(awaited: AwaitedInput): void {
    if (!this.asking) return;
    const { connection } = this.view;
    if (!this.isGlancing && this.lastInformation === null) this.tellWhatIsKnown();
    this.asking = null;
    // The click did not reach it.
    if (awaited === 'position') connection.session?.sendInput('Escape');
  }

  /** To the player whom the game has nothing more to tell. */
  private tellWhatIsKnown(): void {
    const { messageLog } = this.view;
    if (this.writtenLines.length > 0) messageLog.showAgain(this.writtenLines.join(' '));
    else messageLog.addGameMessage(this.lines.join(' '));
  }
}
