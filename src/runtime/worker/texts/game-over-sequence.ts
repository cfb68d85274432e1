import { getHeroFile } from '../../../config/save-names';
import type { TestingMode } from '../../protocol';
import type { Checkpoints } from '../files/checkpoints';
import type { FileWriting } from '../files/file-writing';
import { getRuntimeCheckpointStorageDir } from '../files/game-file-paths';
import { readGlobalValue } from '../game/game-globals';
import type { GameHost } from '../game/game-host';
import { truncatedOrNull } from '../game/runtime-numbers';
import { normalizeCharacterNameValue } from '../game/runtime-options';
import type { StartupSettings } from '../state/startup-settings';
import type { GameStatus } from './game-status';
import { describeDeath, extractGameOverDeathSummary, writeFarewell, writeTombstone } from './tombstone';
import { cleanGameText, type WindowText } from './window-text';

/** The game's numbers for heroes who escape from the dungeon and who ascend. */
const LEFT_ALIVE = new Set([14, 15]);

/** After this many empty lines in a row, the game is closing. */
const CLOSING_EMPTY_PRINTS = 3;

interface GameOverParts {
  host: GameHost;
  startup: Pick<StartupSettings, 'heroName' | 'lastKnownPlayerName'>;
  status: Pick<GameStatus, 'lastKnownGold'>;
  windows: WindowText;
  checkpoints: Pick<Checkpoints, 'removeCheckpointAfterGameOver'>;
  writing: Pick<FileWriting, 'storeEndedGame'>;
}

/** Follows the end of a game, from its first sign to the tombstone that the page shows. */
export class GameOverSequence {
  gameOverSequenceActive = false;
  /** Empty raw prints in a row. */
  gameOverEmptyRawPrintCount = 0;
  /** The arguments of the last `shim_outrip`: the kind of death, and seconds since 1970. */
  lastGameOverHow: number | null = null;
  lastGameOverWhen: number | null = null;
  /** The line that says how the hero died. */
  lastGameOverDeathSummary = '';
  /** As first written: afterwards the game uses the killer's name for other texts. */
  private shownTombstoneLines: string[] | null = null;
  /** The files are being written; the page hears of the end after that. */
  private isCompleting = false;

  constructor(private readonly parts: GameOverParts) {}

  beginGameOverSequence(source: 'outrip' | 'question'): void {
    if (this.gameOverSequenceActive) return;
    this.gameOverSequenceActive = true;
    const isAlive = readGlobalValue('is_hero_dead') === 0;
    this.parts.host.emit({
      type: 'game_over_started',
      source,
      ...(isAlive && { isAlive }),
      deathMessage: this.describeDeath(truncatedOrNull(readGlobalValue('ending_manner'))),
      ...readPlayMode(),
    });
  }

  /** When the game is over, or the session closes. */
  resetGameOverSequence(): void {
    this.gameOverSequenceActive = false;
    this.gameOverEmptyRawPrintCount = 0;
    this.lastGameOverDeathSummary = '';
    this.shownTombstoneLines = null;
    this.isCompleting = false;
  }

  /** Whether the game, which has ended, has left a file from which the hero comes back. */
  isHeroSaved(): boolean {
    const { nethackModule, startupOptions } = this.parts.host;
    if (!nethackModule || startupOptions.playsWithoutStorage) return false;
    const file = `${getRuntimeCheckpointStorageDir()}/${getHeroFile(this.parts.startup.heroName)}`;
    return nethackModule.FS.analyzePath(file).exists;
  }

  /** The first of these lines that tells of a death is remembered. */
  captureGameOverSummaryFromLines(lines: readonly string[], origin: string): void {
    if (!this.gameOverSequenceActive) return;
    const summary = lines.map(extractGameOverDeathSummary).find((text) => text !== '');
    if (!summary) return;
    this.lastGameOverDeathSummary = summary;
    console.log(`Captured game-over summary from ${origin}: ${summary}`);
  }

  /** An empty `shim_raw_print` during the sequence. */
  countEmptyRawPrint(): void {
    if (this.isCompleting) return;
    this.gameOverEmptyRawPrintCount++;
    if (this.gameOverEmptyRawPrintCount === CLOSING_EMPTY_PRINTS) this.emitGameOverComplete();
  }

  resetEmptyRawPrintCount(): void {
    this.gameOverEmptyRawPrintCount = 0;
  }

  /** The callback `shim_outrip`: the host writes the tombstone into the game's window. */
  showOutrip(args: unknown[]): number {
    const [window, how, when] = args.map(truncatedOrNull);
    this.lastGameOverHow = how ?? this.lastGameOverHow;
    this.lastGameOverWhen = when ?? this.lastGameOverWhen;
    this.beginGameOverSequence('outrip');
    const { windows } = this.parts;
    if (typeof window === 'number') {
      windows.resetWindowTextBuffer(window);
      this.shownTombstoneLines = this.buildTombstoneLines();
      for (const line of this.shownTombstoneLines) windows.appendWindowTextBuffer(window, line);
    }
    return 0;
  }

  private emitGameOverComplete(): void {
    this.isCompleting = true;
    const tombstoneLines = this.shownTombstoneLines ?? this.buildTombstoneLines();
    const deathMessage = this.describeDeath() || 'Game over';
    this.parts.checkpoints.removeCheckpointAfterGameOver();
    void this.parts.writing.storeEndedGame().then(() => {
      const testingMode = readPlayMode();
      this.parts.host.emit({ type: 'game_over_complete', tombstoneLines, deathMessage, ...testingMode });
      this.resetGameOverSequence();
    });
  }

  private resolveGameOverDeathText(): string {
    const { windows } = this.parts;
    return (
      this.lastGameOverDeathSummary ||
      windows.getRecentRawPrintContextMessage() ||
      windows.getMostRecentToplineMessage()
    );
  }

  buildTombstoneLines(): string[] {
    const { lastGameOverHow: how, lastGameOverWhen: seconds } = this;
    const texts = {
      name: this.resolveHeroName(),
      gold: this.describeGold(),
      death: this.describeDeath(),
      year: new Date(seconds === null ? Date.now() : seconds * 1000).getFullYear(),
    };
    const isAlive = how !== null && LEFT_ALIVE.has(how);
    return isAlive ? writeFarewell(cleanGameText(readGlobalValue('farewell')), texts) : writeTombstone(texts);
  }

  /** "killed by an orc" */
  private describeDeath(how: number | null = null): string {
    const killerFormat = Number(readGlobalValue('killer', 'format') ?? 0);
    const killerName = cleanGameText(readGlobalValue('killer', 'name'));
    return (
      describeDeath(how ?? this.lastGameOverHow ?? 0, killerName, killerFormat) ||
      this.resolveGameOverDeathText()
    );
  }

  private resolveHeroName(): string {
    const { host, startup } = this.parts;
    return (
      normalizeCharacterNameValue(host.startupOptions.characterCreation?.name) ||
      startup.lastKnownPlayerName ||
      cleanGameText(readGlobalValue('plname')) ||
      'Player'
    );
  }

  private describeGold(): string {
    const gold = truncatedOrNull(readGlobalValue('done_money')) ?? this.parts.status.lastKnownGold;
    return gold === null ? '' : `${Math.max(0, gold)} Au`;
  }
}

function readPlayMode(): { testingMode?: TestingMode } {
  if (readGlobalValue('flags', 'debug')) return { testingMode: 'debug' };
  return readGlobalValue('flags', 'explore') ? { testingMode: 'explore' } : {};
}
