/*
 * Shows the game's messages in one of three places: beside the terminal, in a panel over the map,
 * or on touch screens as a strip or a sheet. The same list component serves them all and reads
 * messages and sheet state from the stores itself, so the places around it only decide whether and
 * in which frame it appears. Screen flags choose between the places, and the player's options
 * decide whether the log is wanted.
 */
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { appStore } from '../app-state';
import { AnimatedDialog } from '../dialogs/animated-dialog';
import { MobileDialogCloseButton } from '../dialogs/mobile-dialog-close-button';
import { useScreenFlags } from '../screen-flags';
import { closeCommandPanels } from './action-wheel/command-panels';
import './game-log.css';

/** Whether there is a message log at all; the terminal has room for one always. */
export function useHasGameLog(): boolean {
  const { terminalDesktopGutterActive } = useScreenFlags();
  const isWanted = useStore(appStore, (state) => state.appliedClientOptions.liveMessageLog);
  return isWanted || terminalDesktopGutterActive;
}

/** Newest first. */
function GameLog() {
  // The list shows the messages in the order of the store and doesn't sort them.
  const messages = useStore(gameUiStore, (state) => state.gameMessages);
  const isSheetOpen = useStore(appStore, (state) => state.mobileMessageLogOpen);
  return (
    <div
      id="game-log"
      className="vrl-message-log-scroll"
      data-vrl-overflow-glow=""
      data-vrl-overflow-glow-host="parent"
    >
      {isSheetOpen && (
        <MobileDialogCloseButton
          label={getLocaleStrings().app.dialogs.mobileActions.closeMessageLog}
          onClose={closeCommandPanels}
        />
      )}
      {messages.map((message, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same message can come again
        <div key={`${index} ${message}`}>{message}</div>
      ))}
    </div>
  );
}

/**
 * Used both over the map and beside the terminal. The status text stays even when the log is
 * switched off.
 */
function DesktopPanel({ className = '' }: { className?: string }) {
  const statusText = useStore(gameUiStore, (state) => state.statusText);
  const hasGameLog = useHasGameLog();
  return (
    <div className={`top-left-ui with-stats ${className}`}>
      <div id="game-status">{statusText}</div>
      {hasGameLog && (
        <div className="vrl-overflow-glow-frame">
          <GameLog />
        </div>
      )}
    </div>
  );
}

/** The column beside the terminal. */
export function TerminalLogGutter() {
  const { terminalDesktopGutterActive } = useScreenFlags();
  if (!terminalDesktopGutterActive) return null;
  return (
    <aside className="vrl-terminal-log-gutter">
      <DesktopPanel className="vrl-terminal-log-gutter-panel" />
    </aside>
  );
}

/** The log over the map: a panel in a corner, or on touch screens a sheet that the player opens. */
export function GameLogPanel() {
  // All hooks run before the first return below, since React needs the same calls at each render
  // whichever layout applies.
  const { desktopHudActive, touchHudActive, tombstoneVisible, terminalDesktopGutterActive } =
    useScreenFlags();
  const hasGameLog = useHasGameLog();
  const isSheetOpen = useStore(appStore, (state) => state.mobileMessageLogOpen);
  const isStripWanted = useStore(
    appStore,
    (state) => state.appliedClientOptions.showPersistentMobileMessageLog,
  );

  // With the gutter active, the same panel already stands beside the terminal; a second one would
  // repeat the ids game-status and game-log in the page. Desktop ends here, so the conditions
  // below concern touch screens only.
  if (desktopHudActive) return terminalDesktopGutterActive ? null : <DesktopPanel />;
  // An open sheet shows even if the player doesn't want the permanent strip, but not when the log
  // as a whole is off or the tombstone is up.
  if (!touchHudActive || tombstoneVisible || !hasGameLog || !(isSheetOpen || isStripWanted)) return null;
  if (!isSheetOpen) {
    return (
      <div className="vrl-mobile-log vrl-overflow-glow-frame vrl-mobile-log-collapsed">
        <GameLog />
      </div>
    );
  }
  // The dialog is open for as long as it is rendered: closing clears the store's flag, and then
  // the strip or nothing takes its place.
  return (
    <AnimatedDialog className="vrl-mobile-log vrl-overflow-glow-frame" open onEscape={closeCommandPanels}>
      <GameLog />
    </AnimatedDialog>
  );
}
