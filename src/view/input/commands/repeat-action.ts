import type { WorldView } from '../../world-view';

/** A command that asks for its direction this soon can be repeated, in milliseconds. */
const REPEAT_CANDIDATE_WINDOW_MS = 1100;
/** How long a repeated command may take to ask for its direction, in milliseconds. */
const REPEAT_AUTO_DIRECTION_WINDOW_MS = 1800;

/** What the repeat button does again. */
export interface RepeatableAction {
  kind: 'quick' | 'extended' | 'inventory_command';
  /** The action's id, the command's name, or the one key of an inventory command. */
  value: string;
}

/** Which command can be done again, in the same direction. Times are wall clock. */
export class RepeatAction {
  repeatableAction: RepeatableAction | null = null;
  /** The latest command: it can be repeated if it asks for a direction next. */
  private repeatDirectionCandidate: RepeatableAction | null = null;
  private repeatDirectionCandidateAtMs = 0;
  /** A command was repeated: its direction question gets the same answer as the last time. */
  private repeatAutoDirectionArmedAtMs = Number.NEGATIVE_INFINITY;

  constructor(private readonly view: Pick<WorldView, 'core' | 'directionQuestion'>) {}

  queueRepeatDirectionCandidate(action: RepeatableAction): void {
    this.repeatDirectionCandidate = action;
    this.repeatDirectionCandidateAtMs = Date.now();
  }

  consumeRepeatDirectionCandidate(): RepeatableAction | null {
    const candidate = this.repeatDirectionCandidate;
    const isRecent = Date.now() - this.repeatDirectionCandidateAtMs <= REPEAT_CANDIDATE_WINDOW_MS;
    this.clearRepeatDirectionCandidate();
    return isRecent ? candidate : null;
  }

  clearRepeatDirectionCandidate(): void {
    this.repeatDirectionCandidate = null;
  }

  armRepeatableAction(action: RepeatableAction): void {
    this.clearPendingRepeat();
    this.repeatableAction = action;
    this.view.core.uiAdapter.setRepeatActionVisible(true);
  }

  clearRepeatableAction(): void {
    if (this.repeatableAction) this.view.core.uiAdapter.setRepeatActionVisible(false);
    this.repeatableAction = null;
    this.clearPendingRepeat();
  }

  /** Called when the game asks something that is not the direction of the last command. */
  clearPendingRepeat(): void {
    this.repeatAutoDirectionArmedAtMs = Number.NEGATIVE_INFINITY;
    this.clearRepeatDirectionCandidate();
  }

  /** Called when a command is repeated, so that its direction question is answered as before. */
  expectSameDirection(): void {
    this.repeatAutoDirectionArmedAtMs = Date.now();
  }

  /** Answers a repeated command's direction question as the last one was; says whether it did. */
  tryAutoAnswerDirectionQuestionFromRepeat(): boolean {
    const { directionQuestion } = this.view;
    const isRecent = Date.now() - this.repeatAutoDirectionArmedAtMs <= REPEAT_AUTO_DIRECTION_WINDOW_MS;
    const answer = isRecent ? directionQuestion.lastAnswer : null;
    this.repeatAutoDirectionArmedAtMs = Number.NEGATIVE_INFINITY;
    if (!answer) return false;
    directionQuestion.answerUnseen(answer);
    return true;
  }
}
