/*
 * Copies console calls, uncaught errors and page changes into a stored session.
 * startDebugSessionLog has to come first: it closes sessions that were left open, installs the
 * hooks once and puts a new session at the front of the list. From then on every hook ends in
 * appendDebugSessionLogEntry, which turns the values into one line and replaces the active session
 * in the store. The module itself holds just the session's id and a few flags, which decide
 * whether an entry is dropped and whether leaving the page still has to close the session.
 */
import { formatDebugLogMessage } from './debug-log-text';
import {
  createDebugLogId,
  DEBUG_SESSION_LOG_STORAGE_KEY,
  type DebugLogEntry,
  type DebugSession,
  isDebugLogStorageAvailable,
  MAX_DEBUG_SESSION_ENTRIES,
  updateDebugSessions,
} from './debug-session-store';

// Records the console and what happens to the page, so that a player can read it later, even after a crash. It does
// nothing before a session is started.

const CONSOLE_LEVELS = ['log', 'info', 'warn', 'error', 'debug', 'trace'] as const;

/**
 * Null before the first start and after clearing. It lives in memory only, so after a reload an
 * open session in the store belongs to nobody.
 */
let activeDebugSessionId: string | null = null;
/** The player may be about to leave the page. The next entry opens the session again. */
let isActiveSessionClosed = false;
/** The page is unloaded, or kept by the browser for a way back. */
let isPageHidden = false;
/**
 * Clearing the logs does not reset this. A second installation would wrap the wrappers and record
 * each call twice.
 */
let areHooksInstalled = false;

export function startDebugSessionLog({ buildLabel = '' }: { buildLabel?: string } = {}): void {
  if (activeDebugSessionId !== null || !isDebugLogStorageAvailable()) return;
  // Must run before the new session is stored, which is open as well and would be closed as an
  // abrupt stop.
  closeAbandonedDebugSessions();
  if (!areHooksInstalled) {
    installConsoleHooks();
    installWindowHooks();
  }
  areHooksInstalled = true;
  const now = getTime();
  const session: DebugSession = {
    id: createDebugLogId(),
    startedAt: now,
    lastUpdatedAt: now,
    endedAt: null,
    closeReason: 'active',
    buildLabel: buildLabel.trim() || 'unknown',
    locationHref: window.location?.href ?? '',
    userAgent: window.navigator?.userAgent ?? '',
    entries: [],
  };
  updateDebugSessions((sessions) => [
    session,
    ...sessions.map((each) => (isOpen(each) ? closeSession(each, 'superseded') : each)),
  ]);
  // Set once the session is in the store, and before the first entry, which would be dropped
  // without it.
  activeDebugSessionId = session.id;
  logDebugSessionEvent('debug-session-log', `Session started for ${session.buildLabel}`);
}

/**
 * An array is taken as several values to be joined, anything else as a single one.
 */
export function logDebugSessionEvent(source: string, values: unknown, level = 'event'): void {
  appendDebugSessionLogEntry(level, source, Array.isArray(values) ? values : [values]);
}

function appendDebugSessionLogEntry(level: string, source: string, values: readonly unknown[]): void {
  if (activeDebugSessionId === null || isPageHidden) return;
  // Together with the fields reset below, this undoes the close at beforeunload when the player
  // stays after all.
  isActiveSessionClosed = false;
  const now = getTime();
  const entry: DebugLogEntry = {
    id: createDebugLogId(),
    timestamp: now,
    level,
    source: source || 'app',
    message: formatDebugLogMessage(values),
  };
  updateActiveSession((session) => ({
    ...session,
    entries: [...session.entries, entry].slice(-MAX_DEBUG_SESSION_ENTRIES),
    lastUpdatedAt: now,
    endedAt: null,
    closeReason: 'active',
  }));
}

export function listDebugSessions(): DebugSession[] {
  // Without an active session, whatever is open was abandoned and gets closed. With one, the list
  // is passed through unchanged, or reading it would close the session being written.
  return activeDebugSessionId === null ? closeAbandonedDebugSessions() : updateDebugSessions((all) => all);
}

export function clearDebugSessionLogs(): void {
  try {
    localStorage.removeItem(DEBUG_SESSION_LOG_STORAGE_KEY);
  } catch {
    // Then they stay.
  }
  // Happens even when the removal failed. Recording then rests until startDebugSessionLog is
  // called again.
  activeDebugSessionId = null;
}

/**
 * An entry about the reason must be logged before this call, since any later entry opens the
 * session again.
 */
function closeActiveDebugSession(reason: string): void {
  isActiveSessionClosed = true;
  updateActiveSession((session) => closeSession(session, reason));
}

/** The pages that wrote them ended without closing them. */
function closeAbandonedDebugSessions(): DebugSession[] {
  return updateDebugSessions((sessions) =>
    sessions.map((session) => (isOpen(session) ? closeSession(session, 'abrupt-stop') : session)),
  );
}

function updateActiveSession(change: (session: DebugSession) => DebugSession): void {
  // A session that is no longer in the list is not added again; the change is then lost.
  if (activeDebugSessionId === null) return;
  updateDebugSessions((sessions) =>
    sessions.map((session) => (session.id === activeDebugSessionId ? change(session) : session)),
  );
}

function isOpen({ endedAt, closeReason }: DebugSession): boolean {
  // One of the two is enough to count as open, so closing has to set both.
  return endedAt === null || closeReason === 'active';
}

function closeSession(session: DebugSession, closeReason: string): DebugSession {
  const now = getTime();
  return { ...session, lastUpdatedAt: now, endedAt: now, closeReason };
}

function getTime(): string {
  return new Date().toISOString();
}

// Hooks. They stay for the life of the page and only pass calls on while no session is written.

function installConsoleHooks(): void {
  for (const level of CONSOLE_LEVELS) {
    const original = console[level];
    // The entry is written before the original is called. Nothing on the way to the store may use
    // these console methods, or the wrapper would call itself without end.
    console[level] = (...values: unknown[]) => {
      appendDebugSessionLogEntry(level, `console.${level}`, values);
      original.apply(console, values);
    };
  }
  const { assert } = console;
  console.assert = (...values) => {
    // Only a failed assertion is recorded, without its condition: assert(false, 'x') gives the
    // message 'x'.
    if (!values[0]) appendDebugSessionLogEntry('assert', 'console.assert', values.slice(1));
    assert.apply(console, values);
  };
}

function installWindowHooks(): void {
  window.addEventListener('error', ({ message, filename, lineno, colno, error }) => {
    // Empty when the browser names no file, and then filtered out below like a missing error.
    // Otherwise a line reads like 'Boom @ app.js:3:7', followed by the error's stack.
    const place = filename && `@ ${filename}:${lineno}:${colno}`;
    const parts = [message || 'Unhandled window error', place, error instanceof Error && error];
    appendDebugSessionLogEntry('error', 'window.onerror', parts.filter(Boolean));
  });
  window.addEventListener('unhandledrejection', ({ reason }) => {
    appendDebugSessionLogEntry('error', 'window.unhandledrejection', [reason]);
  });
  document.addEventListener('visibilitychange', () => {
    logDebugSessionEvent('document.visibilitychange', `visibilityState=${document.visibilityState}`);
  });
  window.addEventListener('beforeunload', () => {
    logDebugSessionEvent('window.beforeunload', 'beforeunload');
    closeActiveDebugSession('beforeunload');
  });
  window.addEventListener('pagehide', ({ persisted }) => {
    // After beforeunload the session is closed already and keeps that reason, unless an entry has
    // opened it again in between.
    if (!isActiveSessionClosed) {
      logDebugSessionEvent('window.pagehide', `persisted=${persisted}`);
      closeActiveDebugSession('pagehide');
    }
    // Comes last, because it would drop the entry above.
    isPageHidden = true;
  });
  window.addEventListener('pageshow', () => {
    // The id was kept, so the next entry continues the same session.
    isPageHidden = false;
  });
}
