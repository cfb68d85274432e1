import type { RuntimeStartFault } from '../../protocol';

/** Ends a start, and tells the page why. */
export class StartError extends Error {
  constructor(
    message: string,
    readonly fault: RuntimeStartFault,
  ) {
    super(message);
  }
}

/** What browsers say when a site may not keep anything, as in some private windows. */
const REFUSAL = /denied|not allow|insecure|disabled/i;

export function explainFailedLoad(error: unknown): StartError {
  const isRefused = nameOf(error) === 'SecurityError' || REFUSAL.test(describeStorageFault(error));
  return new StartError(describeStorageFault(error), isRefused ? 'storage_refused' : 'files_unreadable');
}

export function isStorageFull(error: unknown): boolean {
  return (
    nameOf(error) === 'QuotaExceededError' || /quota|no space|disk.*full/i.test(describeStorageFault(error))
  );
}

export function describeStorageFault(error: unknown): string {
  const message =
    error instanceof Error || error instanceof DOMException ? error.message : String(error ?? '');
  return message || nameOf(error) || 'The browser gives no reason.';
}

function nameOf(error: unknown): string {
  return String((error as { name?: unknown } | null | undefined)?.name ?? '');
}
