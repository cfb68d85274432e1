/*
 * Shows the sheet of actions, which switches between a grid of the common ones and the list of all
 * commands by name. Whether it is open and in which mode is read from appStore, and the buttons
 * change it there through the functions for command panels. Running an action closes the sheet,
 * while the extended entry only switches the mode. The way back also has to restore the focus,
 * since the button that was pressed is gone afterwards.
 */
import { type ReactNode, useRef } from 'react';
import { flushSync } from 'react-dom';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../../i18n/locale';
import { openPauseMenu } from '../../app-handlers';
import { appStore } from '../../app-state';
import { AnimatedDialog } from '../../dialogs/animated-dialog';
import { ScrollFrame } from '../../dialogs/scroll-frame';
import { ActionLabel } from './action-label';
import { ExtendedCommandSections } from './command-lists';
import { closeCommandPanels, runMobileAction, showCommandList } from './command-panels';
import { MOBILE_ACTIONS } from './mobile-actions';
import { PanelBackdrop } from './panel-backdrop';

/** What players without a keyboard do by buttons. */
export function CommandSheet({ isTouchLayout }: { isTouchLayout: boolean }) {
  const isOpen = useStore(appStore, (state) => state.mobileActionSheetOpen);
  // The mode is also the key of the scroll frame. Without it React would keep one frame for both
  // contents, along with how far it was scrolled.
  const mode = useStore(appStore, (state) => state.mobileActionSheetMode);
  const { app, common } = getLocaleStrings();
  const texts = app.dialogs.mobileActions;
  // Only the extended entry of the grid gets this ref, so it is null while the list of names is
  // shown.
  const extendedAction = useRef<HTMLButtonElement>(null);
  const goBack = () => {
    // The grid has to be in the document before its entry can take the focus. Without flushSync
    // React could render it later, and the ref would still be null on the next line.
    flushSync(() => showCommandList('quick'));
    extendedAction.current?.focus();
  };
  return (
    <>
      {isOpen && !isTouchLayout && <PanelBackdrop />}
      <AnimatedDialog
        className={`vrl-mobile-actions-sheet ${isTouchLayout ? '' : 'is-desktop'}`}
        aria-label={texts.actions}
        open={isOpen}
        onEscape={closeCommandPanels}
      >
        <SheetTitleRow title={mode === 'quick' ? texts.actions : texts.extendedCommands}>
          {mode === 'extended' && (
            <button type="button" className="vrl-mobile-actions-back" onClick={goBack}>
              {common.back}
            </button>
          )}
          <span className="vrl-mobile-actions-divider" />
          <button type="button" className="vrl-mobile-actions-back" onClick={openPauseMenu}>
            {texts.menu}
          </button>
        </SheetTitleRow>
        {mode === 'quick' ? (
          <ScrollFrame key={mode} className="vrl-mobile-actions-grid is-fixed-layout vrl-control-table">
            {MOBILE_ACTIONS.map((action) => (
              <button
                key={action.id}
                ref={action.id === 'extended' ? extendedAction : undefined}
                type="button"
                className="vrl-mobile-actions-button"
                onClick={() => runMobileAction(action)}
              >
                <ActionLabel text={action.label} />
              </button>
            ))}
          </ScrollFrame>
        ) : (
          <ScrollFrame key={mode} className="vrl-mobile-actions-sections vrl-control-table">
            <ExtendedCommandSections />
          </ScrollFrame>
        )}
      </AnimatedDialog>
    </>
  );
}

/** The title of a sheet, and the buttons that lead out of it. */
export function SheetTitleRow({ title, children }: { title: string; children?: ReactNode }) {
  // The children stand before the close button, which every sheet with this row gets. It closes
  // whichever panel is open, so the row needs no handler from its sheet.
  return (
    <div className="vrl-mobile-actions-title-row">
      <div className="vrl-mobile-actions-title">{title}</div>
      <div className="vrl-mobile-actions-controls">
        {children}
        <button type="button" className="vrl-mobile-actions-close" onClick={closeCommandPanels}>
          {getLocaleStrings().app.dialogs.mobileActions.close}
        </button>
      </div>
    </div>
  );
}
