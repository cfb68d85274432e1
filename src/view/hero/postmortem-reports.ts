import type { QuestionEvent } from '../../runtime/protocol';
import { isAbout } from '../../runtime/question-texts';
import type { GameOverPostmortemReportKind } from '../interface/game-ui-state';
import { isNetHackMessageInfoMenuTitle } from '../interface/info-menu-lines';
import type { WorldView } from '../world-view';

// The game offers reports on the dead hero's life, each with a question.

/** Answers that decline one; all but "n" decline those that follow, too. */
const DECLINING_ANSWERS = ['escape', 'n', 'q'];

/** The record of a life has every report: a declined one is asked for all the same, and kept from the screen. */
export class DeclinedReport {
  /** Set until the game has told it. */
  kind: GameOverPostmortemReportKind | null = null;
  /** The report that the player wants to see. Its window doesn't always say what it is. */
  acceptedKind: GameOverPostmortemReportKind | null = null;
  /** What the hero had is listed for the record, too. Set until the next answer. */
  hidesPossessions = false;
  /** The player has had enough: what the game still offers is declined without asking him. */
  private declinesAll = false;

  constructor(private readonly view: Pick<WorldView, 'inputState'>) {}

  /** Returns what the game is to hear. */
  redirectAnswer(answer: string): string {
    const { question } = this.view.inputState;
    const given = answer.trim().toLowerCase();
    this.hidesPossessions = false;
    this.acceptedKind = null;
    if (!question?.isReport) return answer;
    if (!DECLINING_ANSWERS.includes(given)) {
      this.acceptedKind = findReportKind(question.text);
      return answer;
    }
    this.declinesAll ||= given !== 'n';
    this.hidesPossessions = isAbout('possessions', question.text);
    if (this.hidesPossessions) return 'y';
    // The list of species that are no more is the only one that has no place in the record.
    const kind = findReportKind(question.text);
    if (!kind) return 'n';
    this.kind = kind;
    return 'y';
  }

  /** Whether the player has declined the question in advance. */
  declinesUnseen({ isReport }: QuestionEvent): boolean {
    return this.declinesAll && isReport === true;
  }

  /** After the list come the hero's bags, each in a window. */
  hidesWindow(title: string, lines: readonly string[]): boolean {
    return this.hidesPossessions && /^contents of /im.test(`${title}\n${lines[0] ?? ''}`);
  }

  forget(): void {
    this.kind = null;
    this.acceptedKind = null;
  }
}

/** Without empty lines, under the title unless the first line says the same. */
export function buildPostmortemReport(windowTitle: string, allLines: readonly string[]): string[] {
  const title = windowTitle.trim();
  const lines = allLines.filter((line) => line.trim() !== '' && !isNetHackMessageInfoMenuTitle(line));
  if (lines.length === 0 || title === '' || isNetHackMessageInfoMenuTitle(title)) return lines;
  return title.toLowerCase() === lines[0].trim().toLowerCase() ? lines : [title, ...lines];
}

/** Which report a question offers, or a window holds by its title and first line. */
export function findReportKind(text: string): GameOverPostmortemReportKind | null {
  const kinds = ['vanquished', 'conduct', 'attributes', 'dungeonOverview'] as const;
  return kinds.find((kind) => isAbout(kind, text)) ?? null;
}
