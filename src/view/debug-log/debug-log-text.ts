import type { DebugSession } from './debug-session-store';

// What was logged, as text.

/** Longer messages are cut, because every entry is written with all the others. */
const MAX_DEBUG_MESSAGE_LENGTH = 900;

export function formatDebugLogMessage(values: readonly unknown[]): string {
  const text = values.map(stringifyDebugLogValue).join(' ').replace(/\s+/g, ' ').trim();
  if (text === '') return '(empty)';
  return text.length > MAX_DEBUG_MESSAGE_LENGTH ? `${text.slice(0, MAX_DEBUG_MESSAGE_LENGTH)}...` : text;
}

function stringifyDebugLogValue(value: unknown): string {
  if (typeof value !== 'object' || value === null) return String(value);
  if (value instanceof Error) return value.stack || `${value.name}: ${value.message}`;
  if (typeof Event !== 'undefined' && value instanceof Event) {
    const target = value.target as { nodeName?: string } | null;
    return `[Event ${value.type} target=${target?.nodeName?.toLowerCase() ?? 'unknown'}]`;
  }
  try {
    return JSON.stringify(value, createReplacer()) ?? describeType(value);
  } catch {
    return describeType(value);
  }
}

function describeType(value: object): string {
  return Object.prototype.toString.call(value);
}

/** An object that comes a second time is not written again, whether it is a cycle or not. */
function createReplacer() {
  const written = new Set<object>();
  return (_key: string, value: unknown): unknown => {
    if (typeof value === 'function') return `[Function ${value.name || 'anonymous'}]`;
    if (typeof value !== 'object' || value === null) return value;
    if (written.has(value)) return '[Circular]';
    written.add(value);
    return value instanceof Error ? { name: value.name, message: value.message, stack: value.stack } : value;
  };
}

/** Any field may be missing: the stored text can come from another release. */
export function formatDebugSession(session: Partial<DebugSession>): string {
  const { entries = [] } = session;
  return [
    `Session: ${session.id}`,
    `Build: ${session.buildLabel || 'unknown'}`,
    `Started: ${session.startedAt}`,
    `Last Updated: ${session.lastUpdatedAt}`,
    `Ended: ${session.endedAt ?? '(not recorded)'}`,
    `Close Reason: ${session.closeReason}`,
    `Location: ${session.locationHref || '(unknown)'}`,
    `User Agent: ${session.userAgent || '(unknown)'}`,
    '',
    ...entries.map((entry) => {
      const { timestamp, level, source, message } = entry ?? {};
      return `[${timestamp}] ${String(level).toUpperCase()} ${source}: ${message}`;
    }),
  ].join('\n');
}
