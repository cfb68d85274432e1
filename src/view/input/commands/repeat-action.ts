import type { WorldView } from '../../world-view';

/** A command that asks for its direction this soon can be repeated, in milliseconds. */
const REPEAT_DIRECTION_CANDIDATE_WINDOW_MS = 1100;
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
  private repeatActionVisible = false;
  /** The latest command: it can be repeated if it asks for a direction next. */
  private repeatDirectionCandidate: RepeatableAction | null = null;
  private repeatDirectionCandidateAtMs = 0;
  /** A command was repeated: its direction question gets the same answer as the last time. */
  private repeatAutoDirectionPending = false;
  private repeatAutoDirectionArmedAtMs = 0;

  constructor(private readonly view: Pick<WorldView, 'core' | 'directionQuestion'>) {}

  queueRepeatDirectionCandidate(action: RepeatableAction): void {
    this.repeatDirectionCandidate = action;
    this.repeatDirectionCandidateAtMs = Date.now();
  }

  consumeRepeatDirectionCandidate(): RepeatableAction | null {
    const candidate = this.repeatDirectionCandidate;
    const isRecent = Date.now() - this.repeatDirectionCandidateAtMs <= REPEAT_DIRECTION_CANDIDATE_WINDOW_MS;
    this.clearRepeatDirectionCandidate();
    return isRecent ? candidate : null;
  }

  clearRepeatDirectionCandidate(): void {
    this.repeatDirectionCandidate = null;
  }

  armRepeatableAction(action: RepeatableAction): void {
    this.clearRepeatableAction();
    this.repeatableAction = action;
    this.setRepeatActionVisible(true);
  }

  clearRepeatableAction(): void {
    this.repeatableAction = null;
    this.clearPendingRepeat();
    this.setRepeatActionVisible(false);
  }

  /** Called when the game asks something that is not the direction of the last command. */
  clearPendingRepeat(): void {
    this.repeatAutoDirectionPending = false;
    this.clearRepeatDirectionCandidate();
  }

  private setRepeatActionVisible(visible: boolean): void {
    if (visible === this.repeatActionVisible) return;
    this.repeatActionVisible = visible;
    this.view.core.uiAdapter.setRepeatActionVisible(visible);
  }

  /** Called when a command is repeated, so that its direction question is answered as before. */
  expectSameDirection(): void {
    this.repeatAutoDirectionPending = true;
    this.repeatAutoDirectionArmedAtMs = Date.now();
  }

  /** Answers a repeated command's direction question as the last one was; says whether it did. */
  tryAutoAnswerDirectionQuestionFromRepeat(): boolean {
    const { directionQuestion } = this.view;
    const isRecent = Date.now() - this.repeatAutoDirectionArmedAtMs <= REPEAT_AUTO_DIRECTION_WINDOW_MS;
    const answer = this.repeatAutoDirectionPending && isRecent ? directionQuestion.lastAnswer : null;
    this.repeatAutoDirectionPending = false;
    if (!answer) return false;
    directionQuestion.answerUnseen(answer);
    return true;
  }
}
