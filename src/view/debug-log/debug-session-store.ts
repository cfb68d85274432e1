import { isPlainObject } from '../../config/plain-object';

// The last runs of the page in the browser's local storage. Nothing here may write to the console, which is logged
// itself.

export const DEBUG_SESSION_LOG_STORAGE_KEY = 'vrl:debug-session-logs:v1';
const MAX_DEBUG_SESSIONS = 6;
export const MAX_DEBUG_SESSION_ENTRIES = 320;

export interface DebugLogEntry {
  id: string;
  timestamp: string;
  level: string;
  source: string;
  message: string;
}

export interface DebugSession {
  id: string;
  startedAt: string;
  lastUpdatedAt: string;
  /** Null while the session is open. */
  endedAt: string | null;
  /** "active" while it is open. */
  closeReason: string;
  buildLabel: string;
  locationHref: string;
  userAgent: string;
  /** Oldest first. */
  entries: DebugLogEntry[];
}

interface DebugSessionLogStore {
  version: 1;
  /** Newest first. */
  sessions: DebugSession[];
}

export function isDebugLogStorageAvailable(): boolean {
  try {
    return typeof window !== 'undefined' && typeof window.localStorage?.getItem === 'function';
  } catch {
    return false;
  }
}

function readSessions(): DebugSession[] {
  try {
    const stored: unknown = JSON.parse(localStorage.getItem(DEBUG_SESSION_LOG_STORAGE_KEY) ?? '');
    const isReadable = isPlainObject(stored) && stored.version === 1 && Array.isArray(stored.sessions);
    return isReadable ? (stored.sessions as unknown[]).filter(isSession) : [];
  } catch {
    return [];
  }
}

function isSession(value: unknown): value is DebugSession {
  return isPlainObject(value) && typeof value.id === 'string' && Array.isArray(value.entries);
}

function writeDebugSessionLogStore(store: DebugSessionLogStore): void {
  try {
    localStorage.setItem(DEBUG_SESSION_LOG_STORAGE_KEY, JSON.stringify(store));
  } catch {
    // The storage is full or refused: the change is lost.
  }
}

export function updateDebugSessions(change: (sessions: DebugSession[]) => DebugSession[]): DebugSession[] {
  const sessions = change(readSessions()).slice(0, MAX_DEBUG_SESSIONS);
  writeDebugSessionLogStore({ version: 1, sessions });
  return sessions;
}

export function createDebugLogId(): string {
  const random = Math.floor(Math.random() * 36 ** 6);
  return `${Date.now().toString(36)}-${random.toString(36).padStart(6, '0')}`;
}
