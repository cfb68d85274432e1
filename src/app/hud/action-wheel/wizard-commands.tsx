/*
 * Shows the debug commands as a dialog with one button each. Whether it is open comes from the app
 * store, the commands from the hook for extended commands, and the name and description of each
 * from its raw command string. A click passes that raw string on to be run, while Escape goes
 * through the shared function that closes the command panels.
 */
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../../i18n/locale';
import { appStore } from '../../app-state';
import { AnimatedDialog } from '../../dialogs/animated-dialog';
import { runUiExtendedCommand } from '../../dialogs/character-sheet/character-sheet-request';
import { ScrollFrame } from '../../dialogs/scroll-frame';
import { describeWizardCommand } from '../../extended-commands';
import { useExtendedCommands } from './command-lists';
import { closeCommandPanels } from './command-panels';
import { SheetTitleRow } from './command-sheet';
import { PanelBackdrop } from './panel-backdrop';

/** The commands of debug mode, with what they do. */
export function WizardCommandSheet({ isTouchLayout }: { isTouchLayout: boolean }) {
  const isOpen = useStore(appStore, (state) => state.wizardCommandSheetOpen);
  const { wizard } = useExtendedCommands();
  const title = getLocaleStrings().app.dialogs.mobileActions.wizardCommands;
  // The dialog stays rendered and is told through its open property whether to show, while the
  // backdrop exists only as long as the sheet is open.
  return (
    <>
      {isOpen && <PanelBackdrop />}
      <AnimatedDialog
        className={`vrl-wizard-commands-sheet ${isTouchLayout ? 'is-mobile' : 'is-desktop'}`}
        aria-label={title}
        open={isOpen}
        onEscape={closeCommandPanels}
      >
        <SheetTitleRow title={title} />
        <ScrollFrame className="vrl-mobile-actions-sections vrl-wizard-commands-sections">
          <div className="vrl-wizard-commands-list">
            {wizard.map((command, index) => (
              <WizardCommandButton key={command} command={command} isFirst={index === 0} />
            ))}
          </div>
        </ScrollFrame>
      </AnimatedDialog>
    </>
  );
}

function WizardCommandButton({ command, isFirst }: { command: string; isFirst: boolean }) {
  const { name, description } = describeWizardCommand(command);
  // React would write a false data attribute into the page as the text "false", so for the other
  // buttons undefined leaves it out. The label read aloud joins name, raw command and description,
  // which stand in separate spans.
  return (
    <button
      type="button"
      className="vrl-wizard-command-button"
      data-vrl-first-focus={isFirst || undefined}
      aria-label={`${name} (#${command}): ${description}`}
      onClick={() => runUiExtendedCommand(command)}
    >
      <span className="vrl-wizard-command-name">
        {name}
        <span className="vrl-wizard-command-raw"> (#{command})</span>
      </span>
      <span className="vrl-wizard-command-description">{description}</span>
    </button>
  );
}
