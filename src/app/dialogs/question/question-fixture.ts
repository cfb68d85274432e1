/*
 * Fills in the fields of a question that a test leaves out. The given part is spread last, so its
 * fields win, and each call makes new arrays that tests can't share by accident.
 */
import type { QuestionDialogState } from '../../../view/interface/game-ui-state';

/** A question as it is first shown, with nothing chosen yet. */
export function createQuestionState(part: Partial<QuestionDialogState>): QuestionDialogState {
  return {
    asks: 'choice',
    text: 'what?',
    keys: [],
    defaultKey: '',
    takesCount: false,
    menuItems: [],
    selectedAccelerators: [],
    selectedCounts: {},
    pendingSelectionCount: null,
    allPickupSelected: false,
    activeMenuSelectionInput: null,
    activeActionButton: null,
    menuPageIndex: 0,
    menuPageCount: 1,
    ...part,
  };
}
