// What a failure says: an error, the exit record of a game build, or anything else that was thrown.

type FailureRecord = Record<string, unknown>;

export function extractExitStatus(value: unknown): number | null {
  const status = isFailureRecord(value) ? value.status : null;
  return typeof status === 'number' && Number.isFinite(status) ? status : null;
}

export function extractErrorText(value: unknown): string {
  if (typeof value === 'string') return value;
  if (!isFailureRecord(value)) return value === null || value === undefined ? '' : String(value);
  const inner = isFailureRecord(value.error) ? value.error : null;
  const texts = [value.message, value.reason, inner?.message, inner?.reason];
  const text = texts.find((candidate) => typeof candidate === 'string' && candidate.trim() !== '');
  return typeof text === 'string' ? text : String(value);
}

function isFailureRecord(value: unknown): value is FailureRecord {
  return typeof value === 'object' && value !== null;
}

/** The game's own program has failed, and can't go on: a trap, or no room left on its stack. */
export function isProgramFailure(value: unknown): boolean {
  const isStackFull = /call stack|recursion/i.test(extractErrorText(value));
  return value instanceof WebAssembly.RuntimeError || isStackFull;
}
