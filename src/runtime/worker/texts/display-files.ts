import type { GameHost } from '../game/game-host';
import { isMessageWindow, shouldSuppressRedundantStatusWindowText } from '../game/window-ids';
import type { PositionInput } from '../input/position-input';
import { HELP_FILE_TEXTS, type HelpFileName } from './help-texts';
import { readPrintedPages } from './printed-pages';
import { type WindowText, withoutNul } from './window-text';

const HISTORY_LIMIT = 200;
const MISSING_FILE_WINDOW = 5;

const GUIDEBOOK = 'guidebook.txt';

/** Other names by which the game asks for some of the files. */
const HELP_FILE_ALIASES: Record<string, string> = {
  shelp: 'cmdhelp',
  optionfile: 'opthelp',
  port_help: 'porthelp',
};

const FILE_TITLES: Record<string, string> = {
  cmdhelp: 'Command Help',
  help: 'NetHack Help',
  hh: 'NetHack Help',
  history: 'NetHack History',
  keyhelp: 'Key Help',
  license: 'NetHack License',
  opthelp: 'Option Help',
  wizhelp: 'Wizard Help',
  porthelp: 'Port Help',
  options: 'NetHack Version',
  [GUIDEBOOK]: 'NetHack Guidebook',
  'gypsy.txt': 'Gypsy',
};

interface HelpFile {
  canonicalName: string;
  title: string;
  lines: string[];
}

function normalizeHelpFileName(name: unknown): string {
  return String(name ?? '')
    .trim()
    .toLowerCase();
}

/** The small dungeon has no files of its own. Its help teaches the movement keys that are in force. */
function lookupHelpFileText(name: string, hasDigitsForSteps: boolean): string {
  if (!Object.hasOwn(HELP_FILE_TEXTS, name)) return '';
  const text = HELP_FILE_TEXTS[name as HelpFileName];
  return text.replace(/^&\?\n([^&]*)^&:\n([^&]*)^&\.\n/gm, hasDigitsForSteps ? '$2' : '$1');
}

/** A form feed, which ends a page on paper, leaves an empty line. */
export function splitHelpTextLines(text: string): string[] {
  const unified = text.replace(/\r\n?/g, '\n').replaceAll('\f', '\n\n');
  const lines = unified.split('\n').map((line) => line.replace(/[ \t]+$/, ''));
  return lines.slice(0, lines.findLastIndex((line) => line !== '') + 1);
}

/** The game lists what lies on the hero's square at every step, which is too often for a dialog. */
export function shouldLogWindowTextInsteadOfDialog(lines: readonly string[]): boolean {
  const texts = lines.map((line) => line.trim().toLowerCase()).filter((line) => line !== '');
  // A staircase, a fountain or the like is named before the things.
  const list = texts.findIndex((line) => /^(other )?things that (are|you feel) here:/.test(line));
  return list >= 0 && texts.slice(0, list).every((line) => /^there (is|are) /.test(line));
}

interface DisplayFileParts {
  host: GameHost;
  position: Pick<PositionInput, 'numberPadModeEnabled'>;
  windows: Pick<WindowText, 'gameMessages' | 'storeGameMessage'>;
}

/** The game's text files, and window text that goes to the message log. */
export class DisplayFiles {
  constructor(private readonly parts: DisplayFileParts) {}

  /** NetHack and SLASH'EM hand over the text of the file, which is empty when they have none. */
  handleShimDisplayFile(requested: unknown, required: unknown, ownText?: unknown): number {
    const name = String(requested ?? '').trim();
    const mustExist = Boolean(required);
    const { title, lines, canonicalName } = this.readFile(name, ownText);
    if (lines.length > 0) {
      const page = { title, lines, file: canonicalName, mustExist };
      this.parts.host.emit({ type: 'info_menu', source: 'display_file', ...page });
      return 0;
    }
    if (mustExist) {
      const text = name ? `No bundled help text available for "${name}".` : 'No help file name was provided.';
      this.parts.host.emit({
        type: 'text',
        text,
        window: MISSING_FILE_WINDOW,
        attr: 0,
        source: 'display_file',
      });
    }
    return 0;
  }

  private readFile(name: string, ownText: unknown): HelpFile {
    const { host, position } = this.parts;
    const wanted = normalizeHelpFileName(name);
    const canonicalName = Object.hasOwn(HELP_FILE_ALIASES, wanted) ? HELP_FILE_ALIASES[wanted] : wanted;
    const text = String(ownText ?? lookupHelpFileText(canonicalName, position.numberPadModeEnabled));
    const title = Object.hasOwn(FILE_TITLES, canonicalName) ? FILE_TITLES[canonicalName] : name;
    const isAboutSlashem = host.runtimeVersion === 'slashem' && canonicalName !== 'license';
    return {
      canonicalName,
      title: isAboutSlashem ? title.replace('NetHack', "SLASH'EM") : title,
      lines: splitHelpTextLines(canonicalName === GUIDEBOOK ? readPrintedPages(text) : text),
    };
  }

  emitWindowTextLinesToLog(lines: readonly string[], window: number): void {
    const { host, windows } = this.parts;
    if (shouldSuppressRedundantStatusWindowText(host.runtimeVersion, window)) return;
    for (const text of lines.map(withoutNul)) {
      if (text.trim() === '') continue;
      windows.storeGameMessage(text, window, 0);
      host.emit({ type: 'text', text, window, attr: 0, source: 'display_nhwindow' });
    }
  }

  getRecallableMessageHistoryLines(): string[] {
    const messages = this.parts.windows.gameMessages.filter(({ window }) => isMessageWindow(window));
    const lines = messages.map(({ text }) => withoutNul(text)).filter(Boolean);
    return lines.slice(-HISTORY_LIMIT);
  }

  handleDoprevMessage(): number {
    const lines = this.getRecallableMessageHistoryLines();
    if (lines.length === 0) return 0;
    this.parts.host.emit({ type: 'info_menu', title: 'Message History', lines, source: 'doprev_message' });
    return 0;
  }
}
