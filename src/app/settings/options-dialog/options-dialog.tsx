/*
 * Draws the options dialog and the layers that can lie over it. Whether it is open and which tab
 * it shows come from the app store, and its buttons only call the flow functions, which write back
 * to that store. The chosen tab decides which schema rows the panel lists, and each row is drawn
 * by its own component. Confirm applies the draft, while Cancel, the close button and Escape go
 * through flows that may ask about unsaved sounds first.
 */
import { useLayoutEffect, useRef } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../../i18n/locale';
import { appStore } from '../../app-state';
import { ActionButton } from '../../dialogs/action-button';
import { AnimatedDialog } from '../../dialogs/animated-dialog';
import { ControllerHints } from '../../dialogs/controller-hints';
import { MobileDialogCloseButton } from '../../dialogs/mobile-dialog-close-button';
import { UpdateSettings } from '../../updates/update-settings';
import { type ClientOptionsTab, listClientOptionSchemaRows } from '../client-option-schema';
import { SoundPackManagerPanel } from '../sound-packs/sound-pack-panel';
import { TilePickers } from '../tile-pickers/tile-pickers';
import { TilesetManagerDialog } from '../tileset-manager/tileset-manager-dialog';
import { ControllerRemapDialog } from './controller-remap/controller-remap-dialog';
import { ClientOptionRow } from './option-rows';
import {
  askToResetOptions,
  cancelOptionsDialog,
  confirmOptionsDialog,
  leaveOptionsDialog,
} from './options-dialog-flow';
import { getTabElementId, OptionsTabList, useSelectedTab } from './options-tabs';
import { ResetOptionsConfirmation } from './reset-options-confirmation';
import { SafeZonePreviewBand } from './safe-zone-preview';
import './options-dialog.css';

/** Edits a copy of the client's options; nothing of it counts before the player confirms. */
export function OptionsDialog() {
  const { app, common, controller } = getLocaleStrings();
  const texts = app.dialogs.clientOptions;
  // Only this flag and the selected tab are subscribed to here, so an edit to the draft does not
  // by itself render the whole dialog again.
  const isOpen = useStore(appStore, (state) => state.optionsDialogOpen);
  const tab = useSelectedTab();
  // The other dialogs, the pickers and the preview band are siblings of the options dialog, not
  // children. They stay mounted while it is closed, so those that belong to an open dialog must be
  // shut through the store, as the flow does on closing. The reset button only raises a flag; the
  // question it opens starts the actual reset.
  return (
    <>
      <AnimatedDialog
        id="vrl-client-options-dialog"
        className="vrl-dialog"
        aria-labelledby="vrl-client-options-title"
        aria-modal
        open={isOpen}
        onEscape={leaveOptionsDialog}
      >
        <MobileDialogCloseButton label={texts.closeLabel} onClose={() => void cancelOptionsDialog()} />
        <div className="vrl-options-layout">
          <h2 id="vrl-client-options-title" className="vrl-options-title">
            {texts.title}
          </h2>
          <OptionsTabList selectedTab={tab} />
          <OptionsPanel tab={tab} />
          <div className="vrl-menu-actions">
            <ActionButton kind="confirm" onClick={() => void confirmOptionsDialog()}>
              {common.confirm}
            </ActionButton>
            <ActionButton onClick={() => void cancelOptionsDialog()}>{common.cancel}</ActionButton>
            <ControllerHints hints={[[['search'], controller.hints.goTo(common.confirm)]]} />
            <ActionButton kind="cancel" className="vrl-options-reset" onClick={() => askToResetOptions(true)}>
              {common.resetToDefaults}
            </ActionButton>
          </div>
        </div>
      </AnimatedDialog>
      <ControllerRemapDialog />
      <ResetOptionsConfirmation />
      <SafeZonePreviewBand />
      <TilesetManagerDialog />
      <TilePickers />
    </>
  );
}

/**
 * One panel element serves all tabs. Its id is what each tab button names in aria-controls, and
 * its label points back to the selected button, so the ids on both sides must change together.
 */
function OptionsPanel({ tab }: { tab: ClientOptionsTab }) {
  const scroller = useRef<HTMLDivElement>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each tab begins at its top
  useLayoutEffect(() => {
    // The scrolling element is reused from tab to tab and would keep its old offset. A layout
    // effect resets it before the browser paints, so the new tab is never seen half scrolled.
    if (scroller.current) scroller.current.scrollTop = 0;
  }, [tab]);

  return (
    <div
      id="vrl-client-options-panel"
      className="vrl-options-panel"
      role="tabpanel"
      aria-labelledby={getTabElementId(tab.id)}
    >
      <header className="vrl-options-panel-heading">
        <h3>{tab.label}</h3>
        <p>{tab.description}</p>
      </header>
      <div className="vrl-overflow-glow-frame">
        <div
          ref={scroller}
          className="vrl-options-rows"
          data-vrl-overflow-glow=""
          data-vrl-overflow-glow-host="parent"
        >
          {tab.id === 'updates' && <UpdateSettings />}
          {listClientOptionSchemaRows(tab.groupKey).map((row) => (
            <ClientOptionRow key={row.key} row={row} />
          ))}
          {tab.id === 'sound' && <SoundPackManagerPanel />}
        </div>
      </div>
    </div>
  );
}
