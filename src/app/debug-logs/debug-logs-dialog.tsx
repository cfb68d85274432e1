/*
 * Lists the stored debug sessions, shows the text of one of them, and lets the player refresh or
 * clear them. Whether the dialog is open lies in the app store, so other components can open it
 * through the exported function. The list is a copy in component state: it is read at mounting and
 * again after a refresh or a clearing, and doesn't follow new entries by itself.
 */
import { useState } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import { formatDebugSession } from '../../view/debug-log/debug-log-text';
import {
  clearDebugSessionLogs,
  listDebugSessions,
  logDebugSessionEvent,
  startDebugSessionLog,
} from '../../view/debug-log/debug-session-log';
import type { DebugSession } from '../../view/debug-log/debug-session-store';
import { BUILD_LABEL } from '../app-constants';
import { appStore } from '../app-state';
import { ActionButton } from '../dialogs/action-button';
import { ScrollFrame } from '../dialogs/scroll-frame';
import { TitledDialog } from '../dialogs/titled-dialog';
import './debug-logs-dialog.css';

/**
 * The parameter bears the name of the store's field, so the shorthand below sets just that field.
 */
export function showDebugLogs(debugLogsDialogOpen: boolean): void {
  appStore.setState({ debugLogsDialogOpen });
}

/** What the console showed in the last runs of the page. */
export function DebugLogsDialog() {
  const isOpen = useStore(appStore, (state) => state.debugLogsDialogOpen);
  const { title, closeLabel } = getLocaleStrings().app.dialogs.debugLogs;
  return (
    <TitledDialog
      id="vrl-debug-log-dialog"
      className="vrl-debug-log-dialog"
      title={title}
      closeLabel={closeLabel}
      open={isOpen}
      onClose={() => showDebugLogs(false)}
    >
      <DebugLogs />
    </TitledDialog>
  );
}

function DebugLogs() {
  const { app, common } = getLocaleStrings();
  const texts = app.dialogs.debugLogs;
  // The function is passed without being called, so React reads the sessions only for the first
  // render.
  const [sessions, setSessions] = useState(listDebugSessions);
  // An id rather than a session, so that the choice holds when a refresh brings new objects.
  const [selectedId, setSelectedId] = useState('');
  // Falls back to the first session while nothing is chosen or when the chosen one is gone, as
  // after clearing. With no sessions it is undefined, and the text for an empty list is shown.
  const shown = sessions.find(({ id }) => id === selectedId) ?? sessions.at(0);

  // The order matters: a new session is started after the old ones are removed, so the note about
  // the clearing has a place to go, and the list is read last so that it contains both.
  const clear = () => {
    clearDebugSessionLogs();
    startDebugSessionLog({ buildLabel: BUILD_LABEL });
    logDebugSessionEvent('debug-log-clear', app.debugLogs.clearedLogEntry);
    setSessions(listDebugSessions());
  };

  return (
    <>
      <div className="vrl-question-text">{texts.hint}</div>
      {shown && (
        <>
          <div className="vrl-debug-log-sessions">
            {sessions.map((session) => (
              <button
                key={session.id}
                type="button"
                className={`vrl-debug-log-session-button ${session === shown ? 'is-active' : ''}`}
                aria-pressed={session === shown}
                onClick={() => setSelectedId(session.id)}
              >
                {formatDebugSessionLabel(session)}
              </button>
            ))}
          </div>
          <div>{texts.showingEntries(shown.entries.length, formatDebugSessionTime(shown.startedAt))}</div>
        </>
      )}
      <ScrollFrame className="vrl-debug-log-viewer">
        <pre>{shown ? formatDebugSession(shown) : texts.noneSaved}</pre>
      </ScrollFrame>
      <div className="vrl-menu-actions">
        <ActionButton onClick={() => setSessions(listDebugSessions())}>{texts.refresh}</ActionButton>
        <ActionButton kind="cancel" onClick={clear}>
          {texts.clearLogs}
        </ActionButton>
        <ActionButton data-vrl-first-focus="" onClick={() => showDebugLogs(false)}>
          {common.close}
        </ActionButton>
      </div>
    </>
  );
}

/**
 * Two reasons have translated texts. Another one is shown as it is with spaces for hyphens, so
 * 'some-reason' would become 'some reason'.
 */
function formatDebugSessionLabel({ startedAt, closeReason }: DebugSession): string {
  const texts = getLocaleStrings().app.debugSession;
  const reasons: Readonly<Record<string, string>> = {
    'abrupt-stop': texts.possibleCrash,
    active: texts.active,
  };
  const reason = reasons[closeReason] ?? String(closeReason).replaceAll('-', ' ');
  return `${formatDebugSessionTime(startedAt)} - ${reason}`;
}

/**
 * An empty time gives the text for an unknown one, and a time that can't be parsed is shown
 * unchanged. The format follows the browser's locale, not the language chosen for the interface.
 */
function formatDebugSessionTime(time: string): string {
  if (!time) return getLocaleStrings().app.unknownTime;
  const date = new Date(time);
  return Number.isNaN(date.getTime()) ? time : date.toLocaleString();
}
