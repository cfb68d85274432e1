/*
 * Shows a menu that was recognized as a table, with a cancel row below it. The form brings the
 * parsed data, and its kind picks the component that draws them. From the question come just the
 * active line and the active button, so moving the highlight needs no parsing here.
 */
import type { QuestionDialogState } from '../../../view/interface/game-ui-state';
import { CastMenu } from '../menu-tables/cast-menu-view';
import { EnhanceMenu } from '../menu-tables/enhance-menu-view';
import { TechniqueMenu } from '../menu-tables/technique-menu-view';
import { CancelRow } from './question-actions';
import type { TableForm } from './question-form';

/** A menu in which one line is chosen, shown as a table. */
export function QuestionTable({ question, form }: { question: QuestionDialogState; form: TableForm }) {
  return (
    <>
      <Table form={form} activeSelectionInput={question.activeMenuSelectionInput} />
      <CancelRow activeButton={question.activeActionButton} />
    </>
  );
}

/**
 * Checking the kind also tells TypeScript which menuData the form holds, so each view gets its own
 * type without a cast. The last return takes what is left, the technique table.
 */
function Table({ form, activeSelectionInput }: { form: TableForm; activeSelectionInput: string | null }) {
  if (form.kind === 'enhance') {
    return <EnhanceMenu menuData={form.menuData} activeSelectionInput={activeSelectionInput} />;
  }
  if (form.kind === 'cast') {
    return <CastMenu menuData={form.menuData} activeSelectionInput={activeSelectionInput} />;
  }
  return <TechniqueMenu menuData={form.menuData} activeSelectionInput={activeSelectionInput} />;
}
